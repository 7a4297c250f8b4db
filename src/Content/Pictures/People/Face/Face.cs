using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>A face: its cut, its features and what it feels.</summary>
public sealed record Face
{
    /// <summary>How far the features move when the face looks to one side.</summary>
    const float TURN = 17;

    public required Eye Eyes;

    /// <summary>The eye on the viewer's right, where it differs.</summary>
    public Eye? OtherEye;

    public Brow Brows = new();
    public Nose Nose = Nose.Soft;
    public Mouth Mouth = Mouth.Smile;
    public Jaw Jaw = Jaw.Girl;
    public SKColor Blush = Hue.Of("#F4766A");
    public float BlushStrength = 0.4f;
    public SKColor Lips;
    public bool HasEars = true;

    /// <summary>Lines of age: 0 none to 1 deep.</summary>
    public float Age;

    /// <summary>Drawn on the skin, below eyes and hair: freckles, soot, plasters.</summary>
    public Action<Paper>? Marks;

    /// <summary>Drawn over the features, below the hair: glasses, moustaches, beards.</summary>
    public Action<Paper>? Over;

    /// <summary>Draws the brows faintly over the fringe too, which would hide what they say.</summary>
    public bool HasBrowsOnHair;

    /// <summary>Hangs the face on a puppet; a blank one has no eyes, brows and mouth.</summary>
    public void Wear(Puppet puppet, bool isBlank = false)
    {
        puppet.OnHead(Depth.Head, paper => Draw(paper, puppet, isBlank));
        if (HasBrowsOnHair)
            puppet.OnHead(Depth.Fringe, paper => OnEyes(paper, puppet.Pose.Turn, (_, side) => Faint().Draw(paper, side)), isLast: true);
    }

    /// <summary>On black hair only a lighter brow is seen.</summary>
    Brow Faint() => Brows with { Color = (Brows.Color.Luminance() < 0.2f ? Brows.Color.Lit(0.3f) : Brows.Color).Fade(0.55f) };

    void Draw(Paper paper, Puppet puppet, bool isBlank)
    {
        float turn = puppet.Pose.Turn,
            shift = turn * TURN;
        var skin = puppet.Skin;
        var low = skin.Mix(Hue.Of("#D9694F"), 0.34f);
        if (HasEars)
        {
            foreach (int side in new[] { -1, 1 })
            {
                paper.Lay(Shape.Oval(side * 95 + turn * 3, 22, 14, 21), skin.Shade(0.05f), 3);
                paper.Line(Shape.Curve($"{side * 97 + turn * 3:F1},12 {side * 101 + turn * 3:F1},20 {side * 96 + turn * 3:F1},29"), low, 2);
            }
        }
        using var outline = Jaw.Outline(turn);
        paper.Lay(outline, skin, 9, light: 0.07f);
        using (paper.Within(outline))
        {
            paper.Flat(Shape.Oval(shift - 60, 59, 21, 13), Blush.Fade(BlushStrength));
            paper.Flat(Shape.Oval(shift + 60, 59, 21, 13), Blush.Fade(BlushStrength));
            if (Age > 0)
                DrawAge(paper, shift, low);
            using (paper.At(shift, 0))
                Marks?.Invoke(paper);
        }
        if (!isBlank)
            DrawFeatures(paper, turn, shift, skin, low);
        using (paper.At(shift, 0))
            Over?.Invoke(paper);
    }

    /// <summary>Draws something at the place of each eye, which is narrower where the face turns away.</summary>
    void OnEyes(Paper paper, float turn, Action<Eye, int> draw)
    {
        float shift = turn * TURN,
            squeeze = 1 - Math.Abs(turn) * 0.16f;
        foreach (int side in new[] { -1, 1 })
        {
            var eye = side > 0 && OtherEye != null ? OtherEye : Eyes;
            float width = turn * side > 0 ? squeeze : 1;
            using (paper.At(shift + side * eye.Apart * (width < 1 ? 0.97f : 1), eye.Height))
            {
                paper.Canvas.Scale(width, 1);
                draw(eye, side);
            }
        }
    }

    void DrawFeatures(Paper paper, float turn, float shift, SKColor skin, SKColor low)
    {
        OnEyes(paper, turn, (eye, side) =>
        {
            eye.Draw(paper, side, turn, skin);
            Brows.Draw(paper, side);
        });
        Features.Draw(paper, Nose, shift * 1.15f, low);
        using (paper.At(shift * 1.08f, Jaw.MouthHeight))
            Features.Draw(paper, Mouth, Lips, low);
    }

    void DrawAge(Paper paper, float shift, SKColor low)
    {
        foreach (int side in new[] { -1, 1 })
        {
            using (paper.At(shift, 0, isMirrored: side < 0))
            {
                paper.Line(Shape.Curve("25,50 33,62 35,74"), low.Fade(0.9f * Age), 2.4f);
                paper.Line(Shape.Curve("26,44 42,49 56,44"), low.Fade(0.75f * Age), 2);
                paper.Line(Shape.Curve("70,18 78,14 84,15"), low.Fade(0.75f * Age), 2);
            }
        }
        paper.Line(Shape.Curve($"{shift - 26:F1},-46 {shift:F1},-49 {shift + 26:F1},-46"), low.Fade(0.5f * Age), 2);
    }
}

/// <summary>The cut of cheeks and chin.</summary>
public readonly record struct Jaw(
    float Cheek,
    float Side,
    float SideHeight,
    float Chin,
    float ChinHeight,
    float MouthHeight = 78,
    float Crown = -104
)
{
    public static readonly Jaw Child = new(98, 73, 74, 22, 102, 75),
        Girl = new(91, 62, 76, 16, 109),
        Lady = new(87, 57, 78, 13, 116, 82),
        Boy = new(94, 67, 78, 22, 105),
        Man = new(88, 68, 84, 25, 120, 85),
        Broad = new(98, 86, 88, 42, 124, 86),
        Round = new(106, 90, 80, 42, 113, 80),
        Old = new(96, 74, 80, 30, 108, 80),
        Slim = new(88, 60, 80, 16, 119, 83);

    public SKPath Outline(float turn)
    {
        float chin = turn * 10,
            side = chin * 0.6f;
        return Shape.Blob([
            new(0, Crown),
            new(72, Crown + 18),
            new(98, -18),
            new(Cheek, 32),
            new(Side + side, SideHeight),
            new(Chin + chin, ChinHeight - 4),
            new(chin, ChinHeight),
            new(-Chin + chin, ChinHeight - 4),
            new(-Side + side, SideHeight),
            new(-Cheek, 32),
            new(-98, -18),
            new(-72, Crown + 18),
        ]);
    }
}
