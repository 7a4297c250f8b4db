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

    public static IEnumerable<Sheet> Of(string bundle, Look look, BattleType weapon)
    {
        var frames = DotPoses.Of(weapon);
        var figure = new DotFigure(look);
        var drawn = new Lazy<byte[][]>(() => [.. frames.Select(figure.Draw)]);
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

    /// <summary>The colours that a bundle's numbers stand for, 256 of them.</summary>
    public static Sheet Palette(string bundle, Func<IReadOnlyList<SKColor>> colors) =>
        Sheet.Single(bundle, "base_clut", COLORS, COLORS, canvas =>
            DotColors.Lay(canvas, [.. colors()], COLORS, new(0, 0, COLORS, COLORS))
        ) with
        {
            IsExact = true,
        };
}
