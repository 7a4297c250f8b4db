/*
 * Builds two looks for a cat in uniform, one at work and one bowing, and a table that finds them
 * by number. The cat's features come in through the hooks of an ordinary face: the muzzle as its
 * marks, the whiskers as its overlay, the ears as its hair. Cap and Ticket draw around their own
 * origin and leave the place to the caller, which lets the cap sit on the head in one look and in
 * the hand in the other. The static fields must keep their order, since each look reads the
 * colours and the second copies the first.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Mataza, the cat who shows the seats: white chin and gloves, an usher's red jacket, a lamp on the tip of his tail.</summary>
static class Mataza
{
    /// <summary>
    /// Must be set before the looks, which read these colours as they are built.
    /// </summary>
    static readonly SKColor fur = Hue.Of("#3A3048"), white = Hue.Of("#FFFAF0"), crimson = Hue.Of("#C4313E"), brass = Hue.Of("#E2AE48");

    /// <summary>
    /// The face's own ears are switched off because Ears draws the cat's, and brows of thickness 0
    /// leave the forehead to the fur. In the panel list only the first and last of five places are
    /// filled, which gives the jacket its two tails.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Slim with { Leg = 430, Trunk = 236, Head = 0.98f }, Skin = fur, Rim = brass,
        Pose = Poses.Aim with { LeftArm = new(52, 124), LeftHeld = 0, RightArm = new(36, -50, 1, 0.9f), Tilt = 5, Turn = -0.25f, Wind = 0.1f, Lean = -3, LeftLeg = new(6, 2), RightLeg = new(18, 14) },
        Face = new Face
        {
            Eyes = new(Hue.Of("#F2C230"), Gaze.Cat, Tall: 0.84f, Slant: 5, Lash: 0.6f), Brows = new(Thick: 0), Nose = Nose.Cat, Mouth = Mouth.Cat, Jaw = Jaw.Child with { Crown = -122 }, HasEars = false, BlushStrength = 0, Marks = Muzzle, Over = Whiskers,
        },
        Hair = Ears,
        Dress =
        [
            Limbs.Legs(), Footwear.Shoes(Hue.Ink, Stock.Gold), Trousers.Of(Stock.Printed(fur.Shade(0.3f), Pattern.Stripes, crimson.Fade(0.7f), 1.4f), 1.92f, 1.1f), Limbs.Arms(white, fur), Tops.Neck(),
            Tops.Shirt(crimson, to: 1.02f, grow: 6, isTrimmed: true), Cloth.Panels([crimson, null, null, null, crimson], 0.44f, 20, Hem.Pointed, 0.9f), Buttons, Sleeves.Plain(crimson, 1.84f, 1.18f, brass), Tail,
        ],
        Weapon = [Punch],
        Props = [Tickets],
    };

    /// <summary>
    /// 230702 takes EarsOnly because the cap is now in the left hand; with Ears it would show
    /// twice. Its eyes are made anew and not copied, so Tall and Slant fall back to their defaults
    /// and Lash has to be given again.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [230701] = everyday,
        [230702] = everyday with
        {
            Pose = Poses.Bow with { LeftArm = new(66, 72), LeftHand = Gesture.Grip, LeftHeld = 24, RightArm = new(34, -92, 0.85f, 0.66f), RightHand = Gesture.Rest, NearArm = Side.Right, Lean = -24, Tilt = -14 },
            Face = everyday.Face with { Eyes = new(Hue.Of("#F2C230"), Gaze.Laughing, Lash: 0.6f) { Line = Hue.Of("#F7D77A") } },
            Hair = puppet => EarsOnly(puppet),
            Weapon = [puppet => puppet.InHand(Side.Left, paper => { using (paper.At(0, 34, 0.95f)) Cap(paper); })],
            Props = [Carpet],
        },
    };

    static void Muzzle(Paper paper)
    {
        // The white goes down first, so the lighter bridge of the nose can run into it from above.
        paper.Flat(Shape.Blob("0,34 26,44 62,66 50,112 0,124 -50,112 -62,66 -26,44"), white);
        paper.Flat(Shape.Blob("0,-30! 9,6 0,44! -9,6"), fur.Bright(0.12f));
    }

    static void Whiskers(Paper paper)
    {
        // The side multiplies only x, so one set of numbers gives both cheeks. The loops over -1
        // and 1 in the ears and buttons work the same way.
        foreach (int side in new[] { -1, 1 })
        {
            paper.Line(Shape.Curve($"{side * 46},62 {side * 90},54 {side * 124},56"), white, 2.4f);
            paper.Line(Shape.Curve($"{side * 46},72 {side * 90},74 {side * 122},84"), white, 2.4f);
        }
    }

    static void EarsOnly(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            foreach (int side in new[] { -1, 1 })
            {
                // The outer ear comes before the pink one, whose points all lie inside it: its
                // peak is at -180 against -206.
                paper.Lay(Shape.Blob($"{side * 22},-106! {side * 82},-206! {side * 112},-176 {side * 104},-52!"), fur, 8);
                paper.Lay(Shape.Blob($"{side * 48},-114! {side * 82},-180! {side * 98},-152 {side * 92},-76!"), Hue.Of("#D98A92"), 2);
            }
            // The cheek fur, with two sharp tufts on each side. It is laid at the back depth so
            // that the head can cover its middle.
            paper.Lay(Shape.Blob("-96,10! -136,34! -108,44 -132,72! -90,80 90,80 132,72! 108,44 136,34! 96,10!"), fur, 7);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            // Three stripes on the forehead, fanning out from 16 to 25 apart. The square shortens
            // the outer two alike: they end at -76, the middle one at -70.
            foreach (int i in new[] { -1, 0, 1 })
                paper.Lay(Strip.Of([new(i * 16, -118), new(i * 22, -96), new(i * 25, -70 - i * i * 6)], [8, 7, 0]), fur.Bright(0.16f), 2);
        });
    }

    static void Ears(Puppet puppet)
    {
        // Adds to the bare ears instead of repeating them, so both looks share the same ears and
        // the cap is the only difference.
        EarsOnly(puppet);
        puppet.OnHead(Depth.Hat, paper =>
        {
            // Sets the cap right of the middle and turns it by 12. The place and the tilt belong
            // here, not in Cap, which is also drawn in the hand.
            using (paper.At(22, -128, 1, 12))
                Cap(paper);
        });
    }

    static void Cap(Paper paper)
    {
        // Crown, top, band and badge go from back to front; the gold band is slightly wider than
        // the crown, 57 against 56, and so covers its lower edge.
        paper.Lay(Shape.Blob("-52,-46! 0,-56 52,-46! 56,12! 0,22 -56,12!"), crimson, 7);
        paper.Lay(Shape.Oval(0, -48, 52, 10), crimson.Lit(0.16f), 1);
        paper.Lay(Shape.Blob("-57,-4! 0,8 57,-4! 57,12! 0,23 -57,12!"), Stock.Gold, 3);
        paper.Lay(Shape.Star(0, -20, 13, 5), Stock.Gold, 2);
    }

    static void Buttons(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        paper.Lay(Shape.Blob("-34,-12! 0,4 34,-12! 36,12! 0,26 -36,12!"), crimson.Shade(0.2f), 4);
        paper.Lay(Shape.Blob("0,22! 14,14! 20,28! 0,24 -20,28! -14,14!"), Hue.Ink, 3);
        // Five rows, 28 apart, from 52 to 164. Each cord sags by 4 in the middle, and the buttons
        // at its ends are laid after it to hide where it stops.
        for (int i = 0; i < 5; i++)
        {
            paper.Line(Shape.Curve(FormattableString.Invariant($"-30,{52 + i * 28} 0,{56 + i * 28} 30,{52 + i * 28}")), brass, 4);
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Circle(side * 30, 52 + i * 28, 6.5f), Stock.Gold, 2);
        }
    });

    static void Tail(Puppet puppet)
    {
        // Turns an offset from the hips into a place on the picture, so the whole tail moves with
        // the body.
        SKPoint At(float x, float y) => puppet.Hips + new SKPoint(x, y);
        puppet.Add(Depth.Cape, paper =>
        {
            // Six points need six widths, here thickest near the root and down to 9 at the tip.
            paper.Lay(Strip.Of([At(0, -10), At(90, 80), At(180, 40), At(196, -80), At(150, -170), At(190, -236)], [12, 14, 14, 13, 11, 9]), fur, 7);
            // Hangs 26 above the tail's last point at 190, -236. If the tip moves, this offset has
            // to move with it.
            Yuzuha.Lantern(paper, At(196, -262).X, At(196, -262).Y, 0.82f, isSmiling: true);
        });
    }

    static void Punch(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Blob("-12,-20! 12,-20! 24,34 30,70! 10,76! -2,30"), Hue.Ink.Lit(0.14f), 5);
        // Overlaps the handles by a little, from -22 to -20, so that no gap opens between the two
        // pieces.
        paper.Lay(Shape.Blob("-14,-22! 18,-22! 20,-100 30,-112! 30,-132! -14,-132!"), Stock.Silver, 6);
        paper.Lay(Shape.Circle(6, -118, 7), Hue.Ink, 0);
        paper.Lay(Strip.Of("22,-84 40,-54 34,-14", 4, 6, 5), Stock.Gold, 4);
    });

    static void Tickets(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // Fixed places on the picture, not tied to the hand, so a new pose leaves the tickets
        // where they are.
        foreach (var (x, y, turn) in new[] { (610f, 600f, -18f), (650f, 730f, 14f), (596f, 850f, 30f) })
            Ticket(paper, x, y, turn);
    });

    /// <summary>
    /// Open to other classes, hence a plain drawing with place and turn as arguments and no puppet.
    /// </summary>
    internal static void Ticket(Paper paper, float x, float y, float turn)
    {
        using (paper.At(x, y, 1, turn))
        {
            // Centred on the origin, from -38 to 38 and -21 to 21, so the turn spins the ticket
            // about its middle. The star at -8 is the centre of the red field, which runs from -28
            // to 12.
            paper.Lay(Shape.Ticket(-38, -21, 76, 42, 8), Hue.Card, 5);
            paper.Lay(Shape.Box(-28, -12, 40, 24, 2), Hue.Crimson, 0);
            paper.Flat(Shape.Star(-8, 0, 9), Hue.Card);
            paper.Flat(Shape.Circle(24, 0, 4.5f), Hue.Ink.Fade(0.7f));
        }
    }

    static void Carpet(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        paper.Lay(Shape.Blob("30,1110! 520,1090! 690,1190! 60,1200!"), Stock.Printed(crimson, Pattern.Hemp), 5);
        // A gold border just inside the near edge of the carpet, so it follows that edge's slight
        // slope.
        paper.Lay(Strip.Of("56,1188 360,1186 676,1180", 5, 5, 5), Stock.Gold, 1);
    });
}
