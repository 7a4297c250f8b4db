using System.Buffers;

namespace Engine;

/// <summary>Where a line may end: Japanese almost anywhere but in a number with its counter, words of letters only at their ends.</summary>
public static class LineBreaks
{
    static readonly SearchValues<char> neverFirst = SearchValues.Create(
        "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝」』〉》】〕〟’”ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ…‥〜～％℃,.!?:;)]}%"
    );
    static readonly SearchValues<char> neverLast = SearchValues.Create("（［｛「『〈《【〔〝‘“([{￥＄¥$#＃");

    static readonly SearchValues<char> numerals = SearchValues.Create("0123456789０１２３４５６７８９〇一二三四五六七八九十百千万億数何幾"),
        counters = SearchValues.Create(
            "つ人個本枚匹頭羽台回度階番日月年時分秒歳円冊杯着軒足通章幕段歩夜晩泊週点名位倍組粒滴問話頁曲行色輪面周里尺寸丁玉"
        ),
        followCounters = SearchValues.Create("目間分半");

    public static bool Allowed(int before, int after)
    {
        if (before == ' ')
            return after != ' ';
        if (after == ' ' || Is(neverFirst, after) || Is(neverLast, before))
            return false;
        return !(IsWord(before) && IsWord(after) || IsOneCount(before, after));
    }

    /// <summary>Whether both belong to one number with its counter: 十五枚, 3ターン, みっつ分.</summary>
    public static bool IsOneCount(int before, int after) =>
        Is(numerals, before) && (Is(numerals, after) || Is(counters, after) || after is >= 'ァ' and <= 'ヺ')
        || Is(counters, before) && Is(followCounters, after);

    public static bool EndsClause(int before, int after) =>
        before is '、' or '。' or '！' or '？' or '\u3000' && after != '\u3000' && Allowed(before, after);

    static bool Is(SearchValues<char> set, int rune) => rune < 0x10000 && set.Contains((char)rune);

    // Everything before the first kana and signs of Japanese print belongs to scripts with spaces.
    static bool IsWord(int rune) => rune is > ' ' and < 0x2000;
}
