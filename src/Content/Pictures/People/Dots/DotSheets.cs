using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>A dot figure's bundle: one texture with all frames as palette numbers, one with the colours.</summary>
static class DotSheets
{
    /// <summary>Frames stand apart, so that no shader finds a neighbour's dots at the edge.</summary>
    const int CELL = DotPaper.SIZE + 4,
        COLUMNS = 13,
        COLORS = 16;

    /// <param name="isCutOut">Shows the figure as one that was cut out of paper, with a white rim and a dashed line around it.</param>
    public static IEnumerable<Sheet> Of(string bundle, Look look, BattleType weapon, bool isCutOut = false)
    {
        var frames = DotPoses.Of(weapon);
        var figure = new DotFigure(look);
        var drawn = new Lazy<byte[][]>(() => [.. frames.Select(figure.Draw).Select(dots => isCutOut ? Rimmed(dots) : dots)]);
        Cut[] cuts =
        [
            .. frames.Select(
                (_, i) =>
                    new Cut(i.ToString(), SKRectI.Create(i % COLUMNS * CELL + 2, i / COLUMNS * CELL + 2, DotPaper.SIZE, DotPaper.SIZE))
            ),
        ];
        yield return new Sheet(
            bundle,
            COLUMNS * CELL,
            (frames.Length + COLUMNS - 1) / COLUMNS * CELL,
            canvas =>
            {
                for (int i = 0; i < cuts.Length; i++)
                    DotColors.Lay(
                        canvas,
                        [.. drawn.Value[i].Select(number => new SKColor(number, 0, 0, (byte)(number == 0 ? 0 : 255)))],
                        DotPaper.SIZE,
                        cuts[i].Area
                    );
            },
            cuts
        )
        {
            IsExact = true,
        };
        yield return Palette(bundle, () =>
        {
            // The palette is complete only when every frame has been drawn.
            _ = drawn.Value;
            return figure.Palette.Colors;
        });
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
