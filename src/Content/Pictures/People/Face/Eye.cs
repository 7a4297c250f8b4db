/*
 * Draws eyes and brows around a local origin, as vector shapes on a Paper. Eye.Draw mirrors the
 * frame for the left side, scales it and either finishes a simple gaze itself or hands over to
 * DrawOpen, which builds the white, iris, lashes and lights in turn. Because of the mirror,
 * anything that must point the same way in both eyes is multiplied by side, which is 1 or -1, or
 * drawn in a frame mirrored back.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>
/// Open, Cat and Star share the full drawing in DrawOpen and differ only in the pupil. Each other
/// value has its own branch in Draw, where Lid, Slant and the look have no effect.
/// </summary>
public enum Gaze
{
    Open,
    Laughing,
    Asleep,
    Bead,
    Cat,
    Star,
    Blank,
    None,
}

/// <summary>An eye, drawn for the viewer's right; the other is its mirror image.</summary>
/// <param name="Lid">How far the upper lid has sunk, 0 to 1.</param>
/// <param name="Slant">How much the outer corner rises.</param>
/// <param name="Lash">Strength of the lashes: 0.5 for men, 1 for women, more on the stage.</param>
public sealed record Eye(
    SKColor Color,
    Gaze Gaze = Gaze.Open,
    float Wide = 1,
    float Tall = 1,
    float Lid = 0,
    float Slant = 0,
    float Lash = 1,
    float Apart = 42,
    float Height = 20
)
{
    /// <summary>Paint around the eye, as on the stage.</summary>
    public SKColor Shadow { get; init; }

    public SKColor Line { get; init; } = Hue.Ink;

    /// <summary>
    /// Positive values move the gaze to the viewer's right in both eyes.
    /// </summary>
    public float LookX { get; init; }

    public float LookY { get; init; }

    /// <summary>Smaller than 1 in a fright.</summary>
    public float Iris { get; init; } = 1;

    public void Draw(Paper paper, int side, float turn, SKColor skin)
    {
        if (Gaze == Gaze.None)
            return;
        using (paper.At(0, 0, isMirrored: side < 0))
        {
            paper.Canvas.Scale(Wide * 1.06f, Tall * 1.06f);
            // An unset colour is the default of SKColor, which stands for no paint.
            if (Shadow != default)
                paper.Flat(Shape.Blob("-24,-8 -10,-34 12,-42 36,-32 50,-14! 34,-10 10,-24 -10,-20"), Shadow);
            switch (Gaze)
            {
                case Gaze.Laughing:
                    paper.Flat(Shape.Blob("-25,8! -16,-9 2,-15 20,-9 29,9! 18,0 2,-6 -14,0"), Line);
                    if (Lash >= 1)
                        paper.Flat(Shape.Blob("20,-8! 36,-8! 27,2!"), Line);
                    return;
                case Gaze.Asleep:
                    paper.Flat(Shape.Blob("-25,0! -14,10 2,14 18,10 29,0! 19,16 2,20 -15,15"), Line);
                    if (Lash >= 1)
                        paper.Flat(Shape.Blob("14,14! 30,20! 22,8!"), Line);
                    return;
                case Gaze.Bead:
                    paper.Flat(Shape.Oval(2, 2, 17, 21), Line);
                    paper.Flat(Shape.Oval(2, 12, 12, 9), Color);
                    // Multiplying by side cancels the mirror: at side -1 the 4 lands at -4 on the
                    // paper, as it does for the other eye.
                    paper.Flat(Shape.Oval(-4 * side, -7, 6, 7), SKColors.White);
                    paper.Flat(Shape.Oval(6 * side, 7, 3, 3.4f), SKColors.White);
                    return;
                case Gaze.Blank:
                    paper.Line(Shape.Oval(2, 1, 21, 25), Line.Fade(0.8f), 3);
                    return;
            }
            DrawOpen(paper, side, turn, skin);
        }
    }

    void DrawOpen(Paper paper, int side, float turn, SKColor skin)
    {
        // Places a point of the upper lid. Lid pulls it towards y = 5, where a Lid of 1 would
        // bring all of them: -28 at 0.5 becomes -11.5. Slant lifts the outer end and lowers the
        // inner one, by its full value at x = 25 and -25.
        Knot Top(float x, float y, float grow = 0) => new(x, y - (y - 5) * Lid - Slant * x / 25 - grow);
        using var white = Shape.Blob([
            Top(-21, -4),
            Top(-10, -24),
            Top(7, -28),
            Top(21, -18),
            Top(26, 2),
            new(18, 22 - Slant * 0.4f),
            new(2, 28),
            new(-13, 21),
            new(-21, 8),
        ]);
        paper.Flat(white, Hue.Of("#FFFBF2"));
        // Iris and shadow are clipped to the white, so a sinking lid also cuts off the iris.
        using (paper.Within(white))
        {
            // Times side, turn and look shift both irises the same way on the paper; a positive
            // turn moves them left.
            DrawIris(paper, 1 - side * turn * 1.5f + side * LookX, 1 + LookY);
            // The lashes' shadow.
            paper.Flat(
                Shape.Blob([Top(-32, -42), Top(42, -42), Top(34, -7), Top(20, -13), Top(4, -16), Top(-12, -12), Top(-26, 1)]),
                Hue.Of("#3A1A40").Fade(0.3f)
            );
        }
        // Lash 0.5 gives a thickness of 4.3 and no flick; 1 gives 6.1 and a flick of 1, which
        // moves the outer tip from 32,-11 to 41,-18 before lid and slant.
        float thick = 2.5f + 3.6f * Lash,
            flick = Math.Max(0, Lash - 0.5f) * 2;
        // Runs outwards along the upper edge and back along the lower one. It is drawn after the
        // clip has ended, as the tips reach beyond the white.
        using var lash = Shape.Blob([
            Top(-25, -4) with
            {
                IsSharp = true,
            },
            Top(-13, -25, thick * 0.4f),
            Top(6, -29, thick * 0.8f),
            Top(24, -21, thick),
            Top(32 + 9 * flick, -11 - 7 * flick) with
            {
                IsSharp = true,
            },
            Top(28 + 2 * flick, -6) with
            {
                IsSharp = true,
            },
            Top(30 + 6 * flick, 0) with
            {
                IsSharp = true,
            },
            Top(25, -2),
            Top(20, -14),
            Top(6, -23),
            Top(-10, -18),
        ]);
        paper.Flat(lash, Line);
        paper.Line(Shape.Curve("5,29.5 14,27 21,20"), Line.Mix(skin, 0.35f), 2.1f);
        if (Lid > 0.15f || Lash > 1.1f)
            paper.Line(Shape.Curve([Top(-14, -36), Top(5, -41), Top(22, -34)]), skin.Mix(Hue.Of("#A8484A"), 0.5f), 2);
        // Mirroring a second time undoes the first, so LookX is added here without side.
        using (paper.At(0, 0, isMirrored: side < 0))
        {
            // Catch lights sit on the same side of both eyes.
            paper.Flat(Shape.Oval(-5 + LookX, -9 + Lid * 12, 6, 7 * (1 - Lid * 0.45f)), SKColors.White);
            paper.Flat(Shape.Oval(7 + LookX, 12, 3.1f, 3.5f), SKColors.White.Fade(0.92f));
        }
    }

    void DrawIris(Paper paper, float x, float y)
    {
        using var place = paper.At(x, y);
        // The origin has already moved to the iris, so it shrinks around its own middle; the
        // shapes below then count from 0,0.
        paper.Canvas.Scale(Iris);
        (x, y) = (0, 0);
        using var iris = Shape.Oval(x, y, 18.2f, 26);
        paper.Flat(iris, Color.Shade(0.55f));
        // The lighter ovals reach past the bottom of the iris and need this clip.
        using (paper.Within(iris))
        {
            paper.Flat(Shape.Oval(x, y + 11, 16.4f, 20), Color);
            paper.Flat(Shape.Oval(x, y + 20, 13, 11.5f), Color.Bright(0.7f));
            using var pupil = Gaze switch
            {
                Gaze.Cat => Shape.Oval(x, y, 4.4f, 19),
                Gaze.Star => Shape.Star(x, y + 1, 13, 5, 0.5f),
                _ => Shape.Oval(x, y - 1, 7.5f, 11.5f),
            };
            paper.Flat(pupil, Gaze == Gaze.Star ? Hue.Of("#FFF3B8") : Hue.Ink);
        }
    }
}

/// <summary>An eyebrow above an eye.</summary>
/// <param name="Angle">Degrees by which the inner end drops: stern above 0, worried below.</param>
public sealed record Brow(SKColor Color = default, float Thick = 1, float Angle = -3, float Rise = 0, float Length = 1)
{
    /// <summary>
    /// The turn changes sign with side, so that the inner end drops on both brows when Angle is
    /// positive.
    /// </summary>
    public void Draw(Paper paper, int side)
    {
        if (Thick <= 0)
            return;
        using (paper.At(0, -48 - Rise, 1, side * -Angle, side < 0))
        {
            // Scaling inside the turned frame stretches the brow along its own length, not along
            // the face.
            paper.Canvas.Scale(Length, Thick);
            // Heavy brows get a ragged shape of their own. A mood can cross this limit: 1.8 in
            // anger becomes 2.16.
            if (Thick > 2)
                paper.Lay(Shape.Blob("-24,4! -18,-5 2,-8 24,-5 42,5! 26,4 34,9! 14,6 -8,7"), Color, 3, 1);
            else
                paper.Flat(Shape.Blob("-22,4! -16,-4 4,-7.5 29,2! 6,0 -13,6"), Color);
        }
    }
}
