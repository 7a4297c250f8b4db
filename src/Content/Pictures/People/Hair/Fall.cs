/*
 * Cuts the hair that hangs behind the head, as outlines in head coordinates where y grows
 * downwards. The shapes go through `Locks`, which shifts their loose ends with the wind and
 * stretches what hangs below y 100 by the puppet's hair length. The lengths passed in are
 * therefore those before wind and stretching. The silhouettes use the dark shade, so that they
 * recede behind face and fringe; only `Long` lets the caller replace it and adds locks on top.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>What hangs behind the head.</summary>
static class Fall
{
    /// <summary>To the chin, curving inwards.</summary>
    public static void Bob(Locks hair, float length = 104) =>
        hair.Sheet(
            FormattableString.Invariant(
                $"0,-138 78,-122 122,-60 132,20 126,{length - 26} 92,{length + 8}! 50,{length - 6} 0,{length + 2} -50,{length - 6} -92,{length + 8}! -126,{length - 26} -132,20 -122,-60 -78,-122"
            ),
            hair.Dark,
            8
        );

    /// <summary>Rough and short.</summary>
    public static void Shaggy(Locks hair) =>
        hair.Sheet(
            "-10,-182! 24,-142 74,-172! 84,-120 146,-122! 122,-66 166,-34! 126,-6 142,52! 98,62 72,108 -72,108 -98,66 -144,70! -122,4 -164,-22! -122,-58 -150,-112! -90,-112 -88,-166! -36,-138",
            hair.Dark,
            9
        );

    /// <summary>Close to the skull.</summary>
    public static void Cropped(Locks hair, float low = 40) =>
        hair.Sheet(
            FormattableString.Invariant($"0,-138 76,-122 114,-62 112,{low} 92,{low + 22} -92,{low + 22} -112,{low} -114,-62 -76,-122"),
            hair.Dark,
            7
        );

    /// <summary>Straight down the back in overlapping locks; the length is that of the longest.</summary>
    public static void Long(Locks hair, float length, float wide = 1, SKColor? inside = null)
    {
        var under = inside ?? hair.Dark;
        // Widens x only: with `wide` 1.5, x 60 becomes 90 while y stays. Numbers become invariant
        // text here, so the strings built from them are safe in any culture.
        string At(float x, float y) => FormattableString.Invariant($"{x * wide},{y}");
        hair.Sheet(
            $"{At(0, -138)} {At(78, -122)} {At(120, -60)} {At(132, 60)} {At(140, length * 0.72f)} {At(100, length * 0.94f)}! {At(60, length * 0.8f)} {At(0, length * 0.9f)}! {At(-60, length * 0.8f)} {At(-100, length * 0.94f)}! {At(-140, length * 0.72f)} {At(-132, 60)} {At(-120, -60)} {At(-78, -122)}",
            under,
            8
        );
        // The locks hang past the sheet, whose tips end at 0.94 of the length. At length 300 the
        // sheet reaches 282, the longest lock 300 and the shortest 258. The brighter inner pair is
        // laid last.
        foreach (var (x, reach, bright) in new[] { (-112f, 0.86f, 0f), (112f, 0.9f, 0f), (-70f, 1f, 0.08f), (72f, 0.97f, 0.08f) })
            hair.Lock(
                $"{At(x * 0.7f, -90)} {At(x * 1.05f, 20)} {At(x * 1.02f, length * 0.55f)} {At(x * 0.9f, length * reach)}",
                hair.Color.Shade(0.14f).Bright(bright),
                6,
                14,
                30,
                25,
                0
            );
    }
}
