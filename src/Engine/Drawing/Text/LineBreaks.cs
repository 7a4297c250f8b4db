using System.Buffers;

namespace Engine;

/// <summary>
/// Where a line may end, and how well it reads there: Japanese parts almost anywhere but best between phrases, words of letters only
/// at their ends.
/// </summary>
public static class LineBreaks
{
    /// <summary>The cost of a place where no line may end.</summary>
    public const float NEVER = float.PositiveInfinity;

    const float AT_SENTENCE = 0,
        AT_CLAUSE = 20,
        AT_PHRASE = 40,
        BEFORE_NOUN = 80,
        IN_PHRASE = 150,
        IN_COMPOUND = 250,
        IN_WORD = 400,
        IN_NAME = 800;

    enum Kind
    {
        SentenceEnd,
        Comma,
        Dots,
        Opening,
        Closing,
        Letter,
        Hiragana,
        Katakana,
        Kanji,
        Sign,
    }

    static readonly SearchValues<char> neverFirst = SearchValues.Create(
        "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝」』〉》】〕〟’”ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ…‥〜～％℃,.!?:;)]}%"
    );
    static readonly SearchValues<char> neverLast = SearchValues.Create("（［｛「『〈《【〔〝‘“([{￥＄¥$#＃");

    static readonly SearchValues<char> halfBlank = SearchValues.Create("、。，．」』）】〉》〕");

    static readonly SearchValues<char> numerals = SearchValues.Create("0123456789０１２３４５６７８９〇一二三四五六七八九十百千万億数何幾"),
        counters = SearchValues.Create(
            "つ人個本枚匹頭羽台回度階番日月年時分秒歳円冊杯着軒足通章幕段歩夜晩泊週点名位倍組粒滴問話頁曲行色輪面周里尺寸丁玉"
        ),
        followCounters = SearchValues.Create("目間分半"),
        particles = SearchValues.Create("とはがをにでものへやか"),
        leadOn = SearchValues.Create("のたなるいうりみびちきぎ"),
        neverBeginWord = SearchValues.Create("らりるれろをん");

    /// <summary>How badly a line ends between two characters: from 0 behind a sentence to <see cref="NEVER"/>.</summary>
    public static float Cost(int before, int after)
    {
        if (IsSpace(after))
            return NEVER;
        if (IsSpace(before))
            return before == ' ' ? AT_PHRASE : AT_SENTENCE;
        if (Is(neverFirst, after) || Is(neverLast, before) || IsOneCount(before, after))
            return NEVER;
        return (KindOf(before), KindOf(after)) switch
        {
            (Kind.Letter, Kind.Letter) => NEVER,
            (Kind.SentenceEnd, _) => AT_SENTENCE,
            // The particle belongs to the quotation.
            (Kind.Closing, Kind.Hiragana) when Is(particles, after) => IN_PHRASE,
            (Kind.Comma or Kind.Closing, _) => AT_CLAUSE,
            (Kind.Dots, _) => IN_PHRASE,
            // Phrases end with a particle in hiragana, and the next one mostly begins with another script.
            (Kind.Hiragana, Kind.Hiragana) => before == 'を' ? AT_PHRASE
            : before == 'っ' || Is(neverBeginWord, after) ? IN_WORD
            : IN_PHRASE,
            (Kind.Hiragana, _) => before is 'お' or 'ご' ? IN_WORD
            : LeadsOn(before) ? BEFORE_NOUN
            : AT_PHRASE,
            (_, Kind.Opening) => AT_CLAUSE,
            (Kind.Sign, _) or (_, Kind.Sign) => AT_PHRASE,
            (_, Kind.Hiragana) or (Kind.Kanji, Kind.Kanji) => IN_WORD,
            (Kind.Katakana, Kind.Katakana) => IN_NAME,
            _ => IN_COMPOUND,
        };
    }

    /// <summary>Whether both belong to one number with its counter: 十五枚, 3ターン, みっつ分.</summary>
    public static bool IsOneCount(int before, int after) =>
        Is(numerals, before) && (Is(numerals, after) || Is(counters, after) || after is >= 'ァ' and <= 'ヺ')
        || Is(counters, before) && Is(followCounters, after);

    /// <summary>Whether a phrase that ends so mostly describes the noun behind it: この子, 裂けた晩, 貼り紙.</summary>
    public static bool LeadsOn(int before) => Is(leadOn, before);

    public static bool IsSpace(int rune) => rune is ' ' or '\u3000';

    /// <summary>How much of a character is blank at its end. At the end of a line that may stand beyond the edge.</summary>
    public static float BlankEnd(int rune) => Is(halfBlank, rune) ? 0.5f : 0;

    static bool Is(SearchValues<char> set, int rune) => rune < 0x10000 && set.Contains((char)rune);

    static Kind KindOf(int rune) =>
        rune switch
        {
            '。' or '！' or '？' => Kind.SentenceEnd,
            '、' or '，' or '：' or '・' => Kind.Comma,
            '」' or '』' or '）' or '】' or '〉' or '》' or '〕' => Kind.Closing,
            '「' or '『' or '（' or '【' or '〈' or '《' or '〔' => Kind.Opening,
            '…' or '‥' => Kind.Dots,
            >= 'ぁ' and <= 'ゟ' => Kind.Hiragana,
            >= 'ァ' and <= 'ヿ' => Kind.Katakana,
            '々' or >= '㐀' and <= '鿿' or >= 0x20000 => Kind.Kanji,
            // Everything before the first kana and signs of Japanese print belongs to scripts with spaces.
            < 0x2000 => Kind.Letter,
            // Wide letters, digits and signs are as closely joined.
            >= '！' and <= '～' => Kind.Katakana,
            _ => Kind.Sign,
        };
}
