/*
 * Draws a jointed figure in code and shows it twice, once moving and once paused. `Lantern` paints
 * the outlines side by side on one texture with `Cut`, makes a sprite of each, and joins them into
 * a tree of pieces with two clips. Names hold it together: a piece finds its sprite and its parent
 * by name, and the clips address pieces by name, so a rename must be made in each of these places.
 * `Build` only sets up the controls; `PuppetSampleStart` has each figure built when it starts.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Gallery;

/// <summary>A paper lantern spirit: pieces on one sheet, held together by pins, that sway, blink and glow.</summary>
public static class PuppetSample
{
    /// <summary>
    /// Outlines are SVG path data with Y running down, while a pin is a fraction of the sprite with
    /// Y running up: the tail hangs from 0.98, near its top, and the hat stands on 0, its foot. The
    /// order gives each piece its place on the sheet. An outline must fit its cell of 256 pixels
    /// together with the margins used below.
    /// </summary>
    static readonly (string Name, string Outline, uint Color, Vector2 Pin)[] pieces =
    [
        (
            "tail",
            "M30 0 C10 40 50 70 25 120 C15 150 40 170 30 200 L50 165 C60 130 20 100 52 60 C62 40 50 15 50 0 Z",
            0xFF2A7F7F,
            new(0.5f, 0.98f)
        ),
        ("body", "M40 10 L160 10 C215 60 215 190 160 240 L40 240 C-15 190 -15 60 40 10 Z", 0xFFB0263A, new(0.5f, 0.5f)),
        ("face", "M20 60 C20 10 130 10 130 60 C130 110 20 110 20 60 Z", 0xFFFFF3D6, new(0.5f, 0.5f)),
        ("eye", "M12 0 C22 0 24 30 12 30 C0 30 2 0 12 0 Z", 0xFF4A1E3A, new(0.5f, 0.5f)),
        ("arm", "M6 10 C30 -6 90 20 110 60 L98 70 C80 40 40 30 10 34 Z", 0xFFF2BE5A, new(0.05f, 0.8f)),
        ("hat", "M0 40 L75 0 L150 40 Z", 0xFF4A1E3A, new(0.5f, 0)),
    ];

    public static PuppetProject Lantern()
    {
        // Each piece has a square of this side, so the six make a sheet of 1536 by 256 pixels.
        const int cell = 256;
        var texture = PaintedTexture.Make(cell * pieces.Length, cell, canvas =>
        {
            // Piece i starts 8 pixels into its square: the tail at 8, the body at 264, the face at
            // 520. The rectangles below repeat this sum, so both must change together.
            for (int i = 0; i < pieces.Length; i++)
                Cut(canvas, pieces[i].Outline, pieces[i].Color, i * cell + 8);
        });
        var cells = pieces
            .Select(
                (piece, i) =>
                {
                    using var outline = SKPath.ParseSvgPathData(piece.Outline);
                    // Measures the curve itself and not its control points. The body has control
                    // points at -15 but reaches only to about -1; with the wider box its rectangle
                    // would begin inside the square of the tail.
                    var box = outline.TightBounds;
                    // Turns the box over, because the canvas counts from the top and the rectangle
                    // from the bottom. For the body, whose box ends at 240, the lower edge is 256
                    // - 8 - 240 - 6 = 2 and the height 230 + 12 = 242. The 6 pixels on each side
                    // leave room for the shadow.
                    var rect = new Rect(i * cell + 8 + box.Left - 6, cell - 8 - box.Bottom - 6, box.Width + 12, box.Height + 12);
                    // At one pixel to the unit, places and moves of the pieces can be given in
                    // pixels of the sheet; the figure is scaled down as a whole later.
                    return new Sprite(piece.Name, texture, rect) { Pivot = piece.Pin, PixelsPerUnit = 1 };
                }
            )
            .ToArray();
        // Throws when no piece bears the name, so a misspelt name fails here and not as a missing
        // picture.
        Sprite Cell(string name) => cells.First(one => one.Name == name);
        // Places count from the parent: "hang" has no picture and carries the whole figure, so
        // turning it swings everything. The arm is used twice, turned by 200 and by -30 degrees.
        // The glow takes its picture from `PaperScraps` and not from the sheet.
        return new PuppetProject
        {
            Name = "lantern",
            CellMaps =
            [
                new CellMap
                {
                    Name = "lantern",
                    Width = 220,
                    Height = 300,
                    Cells = cells,
                },
            ],
            Pieces =
            [
                new PuppetPiece { Name = "hang" },
                new PuppetPiece
                {
                    Name = "tail",
                    Parent = "hang",
                    Cell = Cell("tail"),
                    Place = new(0, -110),
                },
                new PuppetPiece
                {
                    Name = "left",
                    Parent = "hang",
                    Cell = Cell("arm"),
                    Place = new(-88, 10),
                    Angle = 200,
                },
                new PuppetPiece
                {
                    Name = "body",
                    Parent = "hang",
                    Cell = Cell("body"),
                },
                new PuppetPiece
                {
                    Name = "right",
                    Parent = "hang",
                    Cell = Cell("arm"),
                    Place = new(88, 10),
                    Angle = -30,
                },
                new PuppetPiece
                {
                    Name = "face",
                    Parent = "body",
                    Cell = Cell("face"),
                    Place = new(0, 10),
                },
                new PuppetPiece
                {
                    Name = "eyeL",
                    Parent = "face",
                    Cell = Cell("eye"),
                    Place = new(-24, 0),
                },
                new PuppetPiece
                {
                    Name = "eyeR",
                    Parent = "face",
                    Cell = Cell("eye"),
                    Place = new(24, 0),
                },
                new PuppetPiece
                {
                    Name = "hat",
                    Parent = "body",
                    Cell = Cell("hat"),
                    Place = new(0, 108),
                },
                new PuppetPiece
                {
                    Name = "glow",
                    Parent = "body",
                    Cell = new Sprite("glow", PaperScraps.Spark.Texture, PaperScraps.Spark.Rect) { PixelsPerUnit = 0.35f },
                    IsLight = true,
                },
            ],
            Clips = [Sway, Greet],
        };
    }

    /// <summary>
    /// Every track ends on the value it began with, so the clip can repeat without a jump. The tail
    /// turns against "hang", 12 to its -5, which makes it trail behind. Both eyes need the same
    /// keys to blink together, shut at 1.7 and open again at 1.8.
    /// </summary>
    static Clip Sway =>
        new Clip("sway", 2)
            .Turn("hang", (0, -5), (1, 5, Ease.InOutSine), (2, -5, Ease.InOutSine))
            .Turn("tail", (0, 12), (1, -12, Ease.InOutSine), (2, 12, Ease.InOutSine))
            .MoveY("hang", (0, 0), (0.5f, 12, Ease.InOutSine), (1, 0, Ease.InOutSine), (1.5f, 12, Ease.InOutSine), (2, 0, Ease.InOutSine))
            .Stretch("eyeL", (0, 1, 1), (1.6f, 1, 1), (1.7f, 1, 0.1f), (1.8f, 1, 1))
            .Stretch("eyeR", (0, 1, 1), (1.6f, 1, 1), (1.7f, 1, 0.1f), (1.8f, 1, 1))
            .Alpha("glow", (0, 0.35f), (0.7f, 0.6f, Ease.InOutSine), (2, 0.35f, Ease.InOutSine));

    /// <summary>
    /// Starts and ends at -30, the resting angle of the "right" piece in `Lantern`; change both
    /// together or the arm will jump.
    /// </summary>
    static Clip Greet =>
        new Clip("greet", 1).Turn("right", (0, -30), (0.25f, 60, Ease.OutBack), (0.5f, 30), (0.75f, 60), (1, -30, Ease.InOutQuad));

    /// <summary>
    /// Fills the outline with its shadow, then draws a light and a dark edge inside it to make it
    /// look like cut paper.
    /// </summary>
    static void Cut(SKCanvas canvas, string outline, uint color, float x)
    {
        using var shape = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true };
        // Paired with `Restore` at the end: without it the shift and the clip would carry over to
        // the next piece.
        canvas.Save();
        canvas.Translate(x, 8);
        using (var shadow = SKImageFilter.CreateDropShadow(2, 3, 2, 2, new SKColor(0x60301028)))
        {
            paint.ImageFilter = shadow;
            paint.Color = new SKColor(color);
            canvas.DrawPath(shape, paint);
            // Taken off again so that the edges cast no shadows of their own.
            paint.ImageFilter = null;
        }
        // Only now, since an earlier clip would cut off the shadow. From here on, the half of each
        // stroke that falls outside the shape is hidden.
        canvas.ClipPath(shape, antialias: true);
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, 5);
        paint.Color = new SKColor(0x50FFFFFF);
        // Moved down and right, the light stroke stays visible mostly along the upper left edge.
        canvas.Translate(1.5f, 1.5f);
        canvas.DrawPath(shape, paint);
        paint.Color = new SKColor(0x40301028);
        // Shifts add up: 1.5 - 3 leaves -1.5, which puts the dark stroke along the lower right
        // edge.
        canvas.Translate(-3, -3);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>Built by its control when it starts; a second one stands still.</summary>
    [Sample("Puppet")]
    static GameObject Build()
    {
        var root = new GameObject();
        root.Add<PuppetDrawManager>();
        // Shared by both figures, so the sheet is painted once.
        var project = Lantern();
        Add(new Vector3(-1.6f, 1, 0), false);
        Add(new Vector3(1.6f, -1, 0), true);
        return root;

        void Add(Vector3 place, bool isStill)
        {
            var thing = new GameObject("lantern").SetParent(root, false);
            thing.Transform.LocalPosition = place;
            // Brings pixels down to units: the body, 230 pixels high, becomes 2.76 units.
            thing.Transform.LocalScale = new Vector3(0.012f);
            thing.Add<PuppetControl>().Project = project;
            thing.Add<PuppetSampleStart>().IsStill = isStill;
        }
    }
}

/// <summary>Asks for its figure when it is shown.</summary>
sealed class PuppetSampleStart : Component
{
    /// <summary>
    /// Read once, when the component starts; set it before then.
    /// </summary>
    public bool IsStill;

    protected override void OnStarted()
    {
        var control = Need<PuppetControl>();
        // The figure is built before `Pause` is called on it. `Pause` also runs with false, which
        // is the case for the moving figure and for the one in `TimelineSample`.
        control.Build();
        control.Pause(IsStill);
    }
}
