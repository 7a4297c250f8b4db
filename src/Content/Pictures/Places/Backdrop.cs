using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A place as its battles, stories, banners and lists show it: sheets from the sky to the boards on which figures stand.</summary>
sealed record Backdrop
{
    /// <summary>Where the ground begins, and the part of the picture that every screen shows.</summary>
    public const int HORIZON = Scenery.Horizon,
        LEFT = 120,
        TOP = 160;

    const int WIDTH = Scenery.Width,
        HEIGHT = Scenery.Height;

    /// <summary>From above to the horizon.</summary>
    public required string Sky;

    /// <summary>Sun, clouds and what lies far out.</summary>
    public required Action<Paper> Distance;

    /// <summary>What stands at the edge of the ground, the landmark among it.</summary>
    public required Action<Paper> Middle;

    public required Action<Paper> Ground;

    /// <summary>The colour of the wings that frame the stage.</summary>
    public required SKColor Wing;

    /// <summary>From back to front, and between which heights each shows anything: the ground hides the foot of the world.</summary>
    public IEnumerable<(int Top, int Bottom, Action<SKCanvas> Draw)> Layers =>
        [
            (0, 700, canvas => DrawFar(new Paper(canvas))),
            (0, 700, canvas => Middle(new Paper(canvas))),
            (480, HEIGHT, canvas => Ground(new Paper(canvas))),
            (0, HEIGHT, canvas => DrawWings(new Paper(canvas))),
        ];

    /// <summary>The part that every screen shows, 720 x 1280, with its upper left corner at 0,0.</summary>
    public void Draw(Paper paper)
    {
        using (paper.At(-LEFT, -TOP))
            foreach (var (_, _, draw) in Layers)
                draw(paper.Canvas);
    }

    /// <summary>Only sky and distance: for banners that set something of their own before them.</summary>
    public void DrawFar(Paper paper)
    {
        DrawSky(paper.Canvas);
        Distance(paper);
    }

    void DrawSky(SKCanvas canvas)
    {
        using var sky = SKShader.CreateLinearGradient(
            new SKPoint(0, 60),
            new SKPoint(0, HORIZON + 30),
            [.. Sky.Split(' ').Select(Hue.Of)],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = sky, IsDither = true };
        canvas.DrawRect(0, 0, WIDTH, HEIGHT, paint);
    }

    void DrawWings(Paper paper)
    {
        // The light stays in the middle of the stage.
        using (
            var dusk = SKShader.CreateRadialGradient(
                new SKPoint(WIDTH / 2f, 680),
                760,
                [Wing.Fade(0), Wing.Fade(0), Wing.Shade(0.3f).Fade(0.62f)],
                [0, 0.5f, 1],
                SKShaderTileMode.Clamp
            )
        )
        using (var paint = new SKPaint { Shader = dusk })
            paper.Canvas.DrawRect(0, 0, WIDTH, HEIGHT, paint);
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? WIDTH : 0, 0, 1, 0, isRight))
                for (int sheet = 0; sheet < 3; sheet++)
                {
                    float edge = LEFT + 48 - sheet * 17;
                    Knot[] points =
                    [
                        new(-40, -40, true),
                        new(edge + 16, -40, true),
                        .. Enumerable
                            .Range(1, 11)
                            .Select(i => new Knot(edge + MathF.Sin(i * 1.9f + sheet * 1.4f + (isRight ? 2 : 0)) * 13, i * 146)),
                        new(-40, HEIGHT + 40, true),
                    ];
                    using var fold = Shape.Blob(points);
                    paper.Lay(fold, Wing.Shade(sheet * 0.2f), 11);
                    paper.Line(fold, Hue.Gold.Fade(0.5f), 1.6f);
                }
    }
}
