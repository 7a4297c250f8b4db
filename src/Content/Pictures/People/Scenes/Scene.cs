using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>The world behind a figure: nested frames of paper with light behind them, as in a lantern box.</summary>
public sealed record Scene
{
    const int WIDTH = Figure.WIDTH,
        HEIGHT = Figure.HEIGHT;

    static readonly SKPoint heart = new(360, 520);

    /// <summary>From the light in the middle to the dark wings.</summary>
    public required SKColor[] Shades;

    public required Rim Rim;

    /// <summary>What stands in the distance, seen around the figure.</summary>
    public Action<Paper> Landmark = _ => { };

    /// <summary>A small thing on a string, also scattered in front of the figure: drawn around 0,0 with a radius of 20.</summary>
    public required Action<Paper, Stock> Trinket;

    /// <summary>What grows at the front edge of the stage: a blade, leaf or wave that rises from 0,0 to this height.</summary>
    public Action<Paper, float, Stock> Growth = (paper, height, color) =>
        paper.Lay(Strip.Of([new(0, 0), new(height * 0.05f, -height * 0.55f), new(height * 0.24f, -height)], [10, 20, 0]), color, 6);

    public Pattern Ground = Pattern.Waves;

    public Scene(int seed) => Seed = seed;

    public int Seed { get; init; }

    static SKColor[] Colors(string hexes) => [.. hexes.Split(' ').Select(SKColor.Parse)];

    public static SKColor[] Shade(string hexes) => Colors(hexes);

    /// <summary>The layer behind a figure of the highest rarity.</summary>
    public void DrawBehind(SKCanvas canvas)
    {
        var paper = new Paper(canvas);
        var chance = new Chance(Seed);
        DrawLight(canvas, new SKRect(0, 0, WIDTH, HEIGHT), heart, 520);
        for (int i = 0; i < 20; i++)
        {
            Knot one = Knot.Around(heart.X, heart.Y, 1100, i * 18 + 4),
                other = Knot.Around(heart.X, heart.Y, 1100, i * 18 + 13);
            paper.Lay(Shape.Corners(heart.X, heart.Y, one.X, one.Y, other.X, other.Y), Stock.Gold, 4, 0);
        }
        paper.Lay(Shape.Circle(heart.X, heart.Y - 110, 262), Stock.Gold, 10);
        paper.Lay(Shape.Circle(heart.X, heart.Y - 110, 248), Stock.Printed(Shades[0], Pattern.Hemp, Shades[1], 1.6f), 3);
        Landmark(paper);
        for (int i = 0; i < 4; i++)
        {
            float way = i / 3f;
            using var frame = Rim.Frame(heart + new SKPoint(0, 20), 312 + way * 90, 496 + way * 176, chance);
            paper.Lay(frame, Shades[2 + i], 11);
            using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 4.4f };
            using var edge = pen.GetFillPath(frame);
            paper.Lay(edge, Stock.Gold, 0, 0.8f);
        }
        foreach (
            var (x, y, scale) in new[]
            {
                (84f, 150f, 1.15f),
                (158f, 74f, 0.7f),
                (640f, 186f, 1.2f),
                (566f, 92f, 0.75f),
                (38f, 300f, 0.65f),
                (690f, 350f, 0.65f),
            }
        )
        {
            paper.Line(Shape.Curve([new(x, -5), new(x, y)]), Shades[0].Fade(0.6f), 1.6f);
            using (paper.At(x, y, scale))
                Trinket(paper, Stock.Gold);
        }
        for (int i = 0; i < 3; i++)
        {
            float y = 1058 + i * 58;
            var hill = new List<Knot> { new(-30, HEIGHT + 30, true), new(-30, y + chance.Between(-10, 22), true) };
            for (int x = 1; x < 6; x++)
                hill.Add(new Knot(x * 120 + chance.Between(-20, 20), y + chance.Between(-14, 14) - MathF.Sin(x / 6f * MathF.PI) * 22));
            hill.AddRange([new(WIDTH + 30, y + chance.Between(-10, 22), true), new(WIDTH + 30, HEIGHT + 30, true)]);
            var color = Shades[3 + i].Lit(i == 0 ? 0.12f : 0);
            paper.Trim(Shape.Blob(hill), i == 2 ? Stock.Printed(color, Ground, color.Bright(0.14f), 1.7f) : color, Stock.Gold, 1.6f, 9);
        }
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), 360, 480, 620, 0.42f, 0.5f);
    }

    /// <summary>The layer in front of a figure: growth at the lower corners, small things in the air.</summary>
    public void DrawBefore(SKCanvas canvas, Stock foil)
    {
        var paper = new Paper(canvas);
        var chance = new Chance(Seed * 7 + 1);
        foreach (bool isRight in new[] { false, true })
        {
            for (int i = 0; i < 8; i++)
            {
                float height = 250 - i * 26 + chance.Between(-20, 20);
                using (paper.At(isRight ? WIDTH + 10 - i * 26 : i * 26 - 10, HEIGHT + 12, 1, isRight ? -i * 3 : i * 3, isRight))
                    Growth(paper, height, i % 3 == 1 ? foil : Shades[5].Mix(Shades[2], chance.Between(0.1f, 0.65f)));
            }
        }
        // In the air they keep to the sides, the nearer to the edge the larger, as if some were close to the viewer.
        for (int i = 0; i < 26; i++)
        {
            float y = 60 + i * 44 + chance.Between(-16, 16),
                aside = chance.Next(),
                size = 0.34f + aside * aside * 0.72f;
            float x = i % 2 == 0 ? 150 - aside * 130 : 570 + aside * 130;
            using (paper.At(x, y, size, chance.Between(0, 360)))
                Trinket(paper, i % 3 == 0 ? Shades[1] : foil);
        }
    }

    /// <summary>A strip of the world, for pictures that show only a part of the figure.</summary>
    public void DrawStrip(SKCanvas canvas, float width, float height, SKPoint focus, Stock foil)
    {
        var paper = new Paper(canvas);
        var area = new SKRect(0, 0, width, height);
        float longest = Math.Max(width, height);
        DrawLight(canvas, area, focus, longest * 0.5f);
        for (int i = 0; i < 18; i++)
        {
            Knot one = Knot.Around(focus.X, focus.Y, longest * 1.5f, i * 20 + 4),
                other = Knot.Around(focus.X, focus.Y, longest * 1.5f, i * 20 + 12);
            paper.Lay(
                Shape.Corners(focus.X, focus.Y, one.X, one.Y, other.X, other.Y),
                foil.Foil == Foil.None ? Shades[1].Mix(Shades[2], 0.5f) : foil,
                3,
                0
            );
        }
        var chance = new Chance(Seed + 3);
        for (int i = 0; i < 3; i++)
        {
            canvas.Save();
            // The frames were cut for the full picture; here they are drawn smaller and around the face.
            float scale = Math.Max(width / WIDTH, height / HEIGHT) * (1.02f + i * 0.14f);
            canvas.Translate(focus.X, focus.Y);
            canvas.Scale(Math.Max(scale, width / WIDTH * 1.1f), scale * (width > height ? 0.62f : 1));
            canvas.Translate(-heart.X, -heart.Y);
            using var frame = Rim.Frame(heart, 330 + i * 46, 470 + i * 90, chance);
            paper.Lay(frame, Shades[3 + i], 10);
            canvas.Restore();
        }
        paper.Shine(area, focus.X, focus.Y, longest * 0.7f, 0.35f, 0.35f);
    }

    void DrawLight(SKCanvas canvas, SKRect area, SKPoint middle, float radius)
    {
        using var light = SKShader.CreateRadialGradient(
            middle,
            radius,
            [SKColors.White, Shades[0], Shades[1]],
            [0, 0.4f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(area, paint);
    }
}
