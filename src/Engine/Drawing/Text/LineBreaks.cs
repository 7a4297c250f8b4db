using System.Buffers;

namespace Engine;

/// <summary>Where a line may end: Japanese almost anywhere, words of letters and digits only at their ends.</summary>
static class LineBreaks
{
    static readonly SearchValues<char> neverFirst = SearchValues.Create(
        "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝」』〉》】〕〟’”ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ…‥〜～％℃,.!?:;)]}%"
    );
    static readonly SearchValues<char> neverLast = SearchValues.Create("（［｛「『〈《【〔〝‘“([{￥＄¥$#＃");

    public static bool Allowed(int before, int after)
    {
        if (before == ' ')
            return after != ' ';
        if (after == ' ' || Is(neverFirst, after) || Is(neverLast, before))
            return false;
        return !(IsWord(before) && IsWord(after));
    }

    public static bool EndsClause(int before, int after) =>
        before is '、' or '。' or '！' or '？' or '\u3000' && after != '\u3000' && Allowed(before, after);

    static bool Is(SearchValues<char> set, int rune) => rune < 0x10000 && set.Contains((char)rune);

    // Everything before the first kana and signs of Japanese print belongs to scripts with spaces.
    static bool IsWord(int rune) => rune is > ' ' and < 0x2000;
}
