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

    /// <param name="isCutOut">Shows the figure as one that was cut out of paper, with a white rim and a dashed line around it.</param>
    public static IEnumerable<Sheet> Of(string bundle, Look look, BattleType weapon, bool isCutOut = false)
    {
        var frames = DotPoses.Of(weapon);
        var figure = new DotFigure(look);
        var drawn = new Lazy<byte[][]>(() => [.. frames.Select(figure.Draw).Select(dots => isCutOut ? Rimmed(dots) : dots)]);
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

    /// <summary>The outline of ink becomes white, and a dashed line runs around it.</summary>
    static byte[] Rimmed(byte[] dots)
    {
        const int WIDTH = DotPaper.SIZE,
            DASH = 3;
        byte[] rimmed = [.. dots];
        for (int at = 0; at < dots.Length; at++)
        {
            int x = at % WIDTH,
                y = at / WIDTH,
                neighbours = Solid(x - 1, y) + Solid(x + 1, y) + Solid(x, y - 1) + Solid(x, y + 1);
            if (dots[at] != 0 && neighbours < 4)
                rimmed[at] = DotPalette.WHITE;
            else if (dots[at] == 0 && neighbours > 0)
                rimmed[at] = (x + y) / DASH % 2 == 0 ? DotPalette.INK : DotPalette.WHITE;
        }
        return rimmed;

        int Solid(int x, int y) => x >= 0 && y >= 0 && x < WIDTH && y < WIDTH && dots[y * WIDTH + x] != 0 ? 1 : 0;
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
