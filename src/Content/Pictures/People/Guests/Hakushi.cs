/*
 * Describes Hakushi as a Look made almost wholly of blank paper colour, with features switched off
 * and creases in their place. Folds goes in as the face's Marks, while Hair, Scraps, Scissors and
 * Endings hang their painting on the puppet's head, trunk, left hand and the air. Ending supplies
 * the script-printed stock shared by cape and scraps.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Hakushi, the play that was never written: blank paper in the shape of a child, with golden scissors and a cloak of stolen endings.</summary>
static class Hakushi
{
    static readonly SKColor blank = Hue.Of("#FDFBF5"),
        fold = Hue.Of("#D5CEDC"),
        pencil = Hue.Of("#8A8198");

    static Stock Ending(string color) => Stock.Printed(Hue.Of(color), Pattern.Script, Hue.Ink.Fade(0.4f), 0.8f);

    /// <summary>
    /// Reads blank, fold and pencil, so it must stay below them. No single setting empties the
    /// face: gaze, brow thickness, nose, mouth, ears and blush are each turned off on their own.
    /// </summary>
    public static readonly Look Look = new()
    {
        Build = Build.Child with { Leg = 300 },
        Skin = blank,
        Rim = fold,
        Zoom = 1.12f,
        Pose = Poses.Stand with
        {
            LeftArm = new(34, 40),
            LeftHeld = -150,
            RightArm = new(20, -60, 0.95f, 0.8f),
            RightHand = Gesture.Rest,
            Tilt = -7,
            Turn = 0,
            Wind = 0.2f,
        },
        Face = new Face
        {
            Eyes = new(pencil, Gaze.None),
            Brows = new(Thick: 0),
            Nose = Nose.None,
            Mouth = Mouth.Hidden,
            Jaw = Jaw.Child,
            HasEars = false,
            BlushStrength = 0,
            Marks = Folds,
        },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(),
            Footwear.Round(blank, fold),
            Limbs.Arms(),
            Tops.Neck(),
            Capes.Cape(Ending("#F3C9B8"), Ending("#C9D9EE"), 0.9f, 1.2f, Hem.Ragged, 6),
            Cloth.Panels([blank, blank, blank, blank], 1.34f, 56, Hem.Ragged, 0.4f),
            Tops.Shirt(blank, grow: 8),
            Sleeves.Plain(blank, 1.7f, 1.7f, fold),
            Scraps,
        ],
        Weapon = [Scissors],
        Props = [Endings],
    };

    /// <summary>
    /// Face calls this inside the clip of its outline, so the folds may overshoot. The upright one
    /// runs to y 104, and Jaw.Child's chin at 102 trims it.
    /// </summary>
    static void Folds(Paper paper)
    {
        paper.Line(Shape.Curve("-96,-30 0,4 96,-12"), fold, 2.4f);
        paper.Line(Shape.Curve("-14,-104 4,0 -6,104"), fold, 2.4f);
        // A face was begun once and rubbed out.
        paper.Line(Shape.Curve("-52,30 -42,34 -32,30"), pencil.Fade(0.4f), 3);
        paper.Line(Shape.Curve("32,30 42,34 52,30"), pencil.Fade(0.4f), 3);
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper => Fall.Bob(new Locks(paper, puppet, Hue.Of("#EFEAF2")), 96));
        puppet.OnHead(Depth.Fringe, paper =>
        {
            // Hair of pages, one corner turned down.
            foreach (
                var (points, shade) in new[]
                {
                    ("-116,10! -124,-74 -70,-136! -20,-146! -46,-60! -80,-8!", 0.03f),
                    ("116,4! 124,-74 70,-136! 20,-146! 50,-70! 88,-14!", 0.05f),
                    ("-60,-138! 30,-150! 62,-132! 40,-40! -10,-52! -50,-24!", 0f),
                }
            )
                paper.Lay(Shape.Blob(points), blank.Shade(shade), 6);
            // Lies over the top right corner of the middle page, which is laid last of the three
            // and overlaps both others.
            paper.Lay(Shape.Corners(30, -150, 84, -122, 36, -104), fold, 4);
        });
    }

    static void Scraps(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
        {
            // Counts inside the callback, so each painting starts again at the first colour and
            // the scraps keep theirs.
            int i = 0;
            // Heights of 14, 26, 30, 22 and 8 hang the scraps in an arc, and the growing turn fans
            // them out along it. The remainder by 5 keeps the colour index in range if more are
            // added.
            foreach (var (x, y, turn) in new[] { (-58f, 14f, -24f), (-26f, 26f, -8f), (8f, 30f, 6f), (42f, 22f, 20f), (66f, 8f, 34f) })
            {
                using (paper.At(x, y, 1, turn))
                    paper.Lay(
                        Shape.Blob("-20,-16! 18,-20! 22,18! -2,26! -18,16!"),
                        Ending(new[] { "#F3C9B8", "#FBE3A8", "#C9E2D0", "#C9D9EE", "#DCCBEA" }[i++ % 5]),
                        4
                    );
            }
        });

    static void Scissors(Puppet puppet) => puppet.InHand(Side.Left, paper =>
        {
            // One half is drawn twice, the second time mirrored and turned by -9 instead of 9, so
            // the blades cross at the pivot 0,-40.
            foreach (int side in new[] { -1, 1 })
            {
                using (paper.At(0, -40, 1, side * 9, side < 0))
                {
                    paper.Lay(Shape.Blob("-4,0! 12,0! 12,-130 2,-220! -8,-120"), Stock.Gold, 6);
                    // Cutting the smaller oval out of the larger leaves an open finger ring, 11
                    // wide at the sides and 12 at top and bottom.
                    using var ring = Shape.Oval(18, 52, 24, 32).Op(Shape.Oval(18, 52, 13, 20), SKPathOp.Difference);
                    paper.Lay(ring, Stock.Gold, 5);
                }
            }
            // Follows both halves, outside their turns, so that the rivet covers the crossing.
            paper.Lay(Shape.Circle(0, -42, 8), Hue.Crimson, 2);
        });

    static void Endings(Puppet puppet) => puppet.Add(Depth.Air, paper =>
        {
            foreach (
                var (x, y, scale, turn) in new[]
                {
                    (100f, 350f, 1f, -18f),
                    (616f, 300f, 1.1f, 16f),
                    (84f, 720f, 0.9f, 22f),
                    (640f, 700f, 1f, -14f),
                }
            )
            {
                using (paper.At(x, y, scale, turn))
                {
                    // Outline and word share the moved paper, so scale and turn apply to both
                    // alike.
                    paper.Lay(Shape.Blob("-50,-28! 44,-34! 54,24! 10,32! -46,26!"), blank, 6);
                    paper.Write("おしまい", 0, 8, 22, pencil, 0.5f, true);
                }
            }
        });
}
