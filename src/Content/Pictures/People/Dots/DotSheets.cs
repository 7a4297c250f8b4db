using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>
/// A dot figure's bundles: one texture with frames as palette numbers and one with the colours, and another texture with the frames
/// that only stories show, for the same colours.
/// </summary>
static class DotSheets
{
    /// <summary>Frames stand apart, so that no shader finds a neighbour's dots at the edge.</summary>
    const int CELL = DotPaper.SIZE + 4,
        ROWS = 2,
        COLORS = 16;

    public static IEnumerable<Sheet> Of(string bundle, Look look, BattleType weapon)
    {
        var frames = DotPoses.Of(weapon);
        var figure = new DotFigure(look);
        var drawn = new Lazy<byte[][]>(() => [.. frames.Select(figure.Draw)]);
        yield return Frames(bundle, drawn, 0, ActorConstant.FIRST_MOOD_SPRITE);
        yield return Frames(bundle + AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX, drawn, ActorConstant.FIRST_MOOD_SPRITE, frames.Length);
        yield return Palette(bundle, () =>
        {
            // The palette is complete only when every frame has been drawn.
            _ = drawn.Value;
            return figure.Palette.Colors;
        });
    }

    static Sheet Frames(string bundle, Lazy<byte[][]> drawn, int from, int to)
    {
        int columns = (to - from + ROWS - 1) / ROWS;
        Cut[] cuts =
        [
            .. Enumerable
                .Range(0, to - from)
                .Select(i => new Cut(
                    $"{from + i}",
                    SKRectI.Create(i % columns * CELL + 2, i / columns * CELL + 2, DotPaper.SIZE, DotPaper.SIZE)
                )),
        ];
        return new Sheet(
            bundle,
            columns * CELL,
            ROWS * CELL,
            canvas =>
            {
                for (int i = 0; i < cuts.Length; i++)
                    DotColors.Lay(
                        canvas,
                        [.. drawn.Value[from + i].Select(number => new SKColor(number, 0, 0, (byte)(number == 0 ? 0 : 255)))],
                        DotPaper.SIZE,
                        cuts[i].Area
                    );
            },
            cuts
        )
        {
            IsExact = true,
        };
    }

    /// <summary>The colours that a bundle's numbers stand for, 256 of them.</summary>
    public static Sheet Palette(string bundle, Func<IReadOnlyList<SKColor>> colors) =>
        Sheet.Single(bundle, "base_clut", COLORS, COLORS, canvas =>
            DotColors.Lay(canvas, [.. colors()], COLORS, new(0, 0, COLORS, COLORS))
        ) with
        {
            IsExact = true,
        };
}
