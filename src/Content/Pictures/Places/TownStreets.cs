using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The terraces between the castle and the water, each a sheet across the whole width, in plan coordinates.</summary>
static class TownStreets
{
    const float MIDDLE = 376;

    /// <summary>Roofs behind roofs, half lost in the evening.</summary>
    public static void UpperTown(Paper paper, float bottom)
    {
        var chance = new Chance(14);
        Street.Row(paper, TownSky.LEFT, TownSky.RIGHT, 628, 46, 74, 0.52f, chance, 318, 430);
        paper.Lay(TownSky.Ridge(chance, 622, 7, 9, bottom), Stock.Printed(Hue.Of("#C9747C"), Pattern.Scales, Hue.Of("#D2828A"), 1), 8);
        Street.Row(paper, TownSky.LEFT, TownSky.RIGHT, 668, 66, 100, 0.3f, chance, 286, 464);
        paper.Lay(TownSky.Ridge(chance, 664, 6, 9, bottom), Stock.Printed(Hue.Of("#B98A78"), Pattern.Scales, Hue.Of("#C59A84"), 1.1f), 8);
    }

    /// <summary>The green slope with the great stairs.</summary>
    public static void Slope(Paper paper, float bottom)
    {
        var chance = new Chance(19);
        paper.Lay(TownSky.Ridge(chance, 676, 9, 11, bottom), Stock.Printed(Hue.Of("#8FB27C"), Pattern.Waves, Hue.Of("#A0C08A"), 1.2f), 9);
        foreach (
            var (x, y, size) in new[]
            {
                (-500f, 700f, 1f),
                (-236f, 690f, 0.8f),
                (268f, 704f, 0.7f),
                (484f, 704f, 0.75f),
                (876f, 694f, 0.9f),
                (1216f, 700f, 1f),
            }
        )
            Tree(paper, x, y, size, Hue.Of("#4E9A78"), chance);
        const int steps = 12;
        for (int i = 0; i < steps; i++)
        {
            float y = 672 + i * 12.5f,
                half = 52 + i * 7.5f;
            paper.Lay(
                Shape.Box(MIDDLE - half, y, half * 2, 320 - i * 12.5f, 2),
                (i % 2 == 0 ? Hue.Of("#FFE7BE") : Hue.Of("#F3CE9C")),
                4,
                1.6f,
                0.05f
            );
        }
        foreach (int side in new[] { -1, 1 })
        {
            // Walls along the stairs, with lights.
            string wall =
                side < 0
                    ? $"{MIDDLE - 56},664! {MIDDLE - 46},664! {MIDDLE - 132},826! {MIDDLE - 152},826!"
                    : $"{MIDDLE + 46},664! {MIDDLE + 56},664! {MIDDLE + 152},826! {MIDDLE + 132},826!";
            paper.Lay(Shape.Blob(wall), Hue.Of("#D9A67E"), 5);
        }
        foreach (
            var (x, width, height, wall, roof, gable) in new[]
            {
                (-452f, 128f, 150f, "#F3DCE0", "#3E6C9E", Gable.Bell),
                (-130f, 120f, 138f, "#FFD9B0", "#7A4B96", Gable.Steps),
                (206f, 122f, 150f, "#FBD3AE", "#C8434A", Gable.Bell),
                (552f, 118f, 156f, "#EFDDEA", "#7A4B96", Gable.Bell),
                (882f, 124f, 134f, "#E9E0C8", "#E0803C", Gable.Steps),
                (1214f, 130f, 150f, "#FFE6C4", "#A8345C", Gable.Bell),
            }
        )
            using (paper.At(x, 812))
                new House(width, height, Hue.Of(wall), Hue.Of(roof), gable, 0.06f, IsTimbered: gable == Gable.Steps).Draw(paper, chance);
        for (float x = TownSky.LEFT; x < TownSky.RIGHT; x += 92)
            if (Math.Abs(x + 40 - MIDDLE) > 190)
                Bush(paper, x + chance.Between(20, 60), 826, chance.Between(0.7f, 1.1f), chance);
    }

    /// <summary>A round tree of three sheets.</summary>
    public static void Tree(Paper paper, float x, float y, float size, SKColor leaf, Chance chance)
    {
        using (paper.At(x, y, size))
        {
            paper.Lay(Strip.Of("0,4 3,-40 -4,-92", 11, 8, 5), Hue.Of("#7A4B44"), 5);
            paper.Lay(Strip.Of("0,-44 22,-66 34,-88", 5, 4, 2), Hue.Of("#7A4B44"), 3);
            foreach (
                var (dx, dy, radius, tone) in new[]
                {
                    (-34f, -92f, 42f, 0f),
                    (36f, -96f, 40f, 0.06f),
                    (0f, -132f, 50f, 0.14f),
                    (-8f, -98f, 44f, 0.22f),
                }
            )
            {
                var rim = new Knot[11];
                for (int i = 0; i < rim.Length; i++)
                    rim[i] = Knot.Around(dx, dy, radius * chance.Between(0.88f, 1.1f), i * 360f / rim.Length, i % 2 == 0);
                paper.Lay(Shape.Blob(rim), Stock.Printed(leaf.Lit(tone), Pattern.Scales, leaf.Lit(tone + 0.12f), 0.8f), 7);
            }
        }
    }

    public static void Bush(Paper paper, float x, float y, float size, Chance chance)
    {
        using (paper.At(x, y, size))
        {
            paper.Lay(
                Shape.Blob("-44,16! -48,-10 -20,-36 2,-26 24,-38 48,-8 44,16!"),
                Stock.Printed(Hue.Of("#3C8F72"), Pattern.Scales, Hue.Of("#4FA384"), 0.7f),
                6
            );
            for (int i = 0; i < 7; i++)
                paper.Lay(
                    Shape.Flower(chance.Between(-36, 36), chance.Between(-22, 6), 6, 5, i * 13),
                    i % 3 == 0 ? Hue.Of("#FFF0D8") : Hue.Of("#FFB3B8"),
                    1.5f,
                    0.8f
                );
        }
    }

    /// <summary>The paved square, seen from above, down to the quay.</summary>
    public static void Square(Paper paper, float top, float bottom)
    {
        var chance = new Chance(3);
        paper.Lay(
            TownSky.Ridge(chance, top + 12, 4, 9, bottom),
            Stock.Printed(Hue.Of("#EDB883"), Pattern.Scales, Hue.Of("#DFA26E"), 1.7f),
            10,
            light: 0.1f
        );
        // The broad way from the stairs to the water, crossed by the street of the craftsmen.
        paper.Lay(
            Shape.Blob(
                $"{TownSky.LEFT - 30},1160! 0,1120 {MIDDLE},1104 760,1120 {TownSky.RIGHT + 30},1150! {TownSky.RIGHT + 30},1330! 760,1350 {MIDDLE},1366 0,1350 {TownSky.LEFT - 30},1330!"
            ),
            Stock.Printed(Hue.Of("#F5CE9B"), Pattern.Scales, Hue.Of("#E9BA84"), 1.7f),
            3,
            light: 0.06f
        );
        paper.Lay(
            Shape.Blob($"112,{bottom}! 204,1120 258,930 270,{top + 6}! 482,{top + 6}! 494,930 548,1120 640,{bottom}!"),
            Stock.Printed(Hue.Of("#FBDDAA"), Pattern.Scales, Hue.Of("#EEC88F"), 1.7f),
            4,
            light: 0.06f
        );
        // A wind rose of coloured stones before the fountain.
        using (paper.At(MIDDLE, 1236))
        {
            paper.Lay(Shape.Oval(0, 0, 132, 50), Hue.Of("#D98C6E"), 1.5f);
            paper.Lay(Shape.Oval(0, 0, 122, 45), Stock.Printed(Hue.Of("#FCE6BD"), Pattern.Hemp, Hue.Of("#F1CE98"), 1), 0);
            using var rose = Shape.Star(0, 0, 112, 8, 0.42f);
            paper.Lay(rose.Scaled(1, 0.37f), Hue.Of("#C4545C"), 1);
            using var inner = Shape.Star(0, 0, 66, 8, 0.5f, 22.5f);
            paper.Lay(inner.Scaled(1, 0.37f), Stock.Gold, 1);
        }
        foreach (var (x, y, width) in new[] { (-420f, 1440f, 250f), (930f, 1450f, 260f), (-120f, 1500f, 150f), (800f, 1010f, 0f) })
            if (width > 0)
                Lawn(paper, x, y, width, chance);
        for (int i = 0; i < 60; i++)
        {
            float x = chance.Between(TownSky.LEFT, TownSky.RIGHT),
                y = chance.Between(top + 60, bottom - 30);
            paper.Lay(
                Shape.Blob($"{x - 5},{y}! {x},{y - 2.6f} {x + 6},{y}! {x},{y + 2.8f}"),
                chance.Is(0.5f) ? Hue.Of("#E8717A") : Hue.Of("#F6A64C"),
                1,
                0.6f
            );
        }
    }

    static void Lawn(Paper paper, float x, float y, float width, Chance chance)
    {
        float half = width / 2,
            high = width * 0.2f;
        using var rim = Shape.Oval(x, y + 5, half + 9, high + 7);
        paper.Lay(rim, Hue.Of("#D39A78"), 3);
        using var grass = Shape.Oval(x, y, half, high);
        paper.Lay(grass, Stock.Printed(Hue.Of("#6FAF84"), Pattern.Waves, Hue.Of("#80BD92"), 1), 2);
        for (int i = 0; i < width / 9; i++)
        {
            float angle = chance.Between(0, MathF.Tau),
                reach = MathF.Sqrt(chance.Next()) * 0.86f;
            paper.Lay(
                Shape.Flower(x + MathF.Cos(angle) * half * reach, y + MathF.Sin(angle) * high * reach, chance.Between(5, 8), 5, i * 11),
                chance.Pick([Hue.Of("#FFD1D6"), Hue.Of("#FFF0D0"), Hue.Of("#F48C9E"), Hue.Of("#FBD36B")]),
                2,
                0.8f
            );
        }
    }
}
