/*
 * Draws a railway conductor in three variants: a long coat with flying tickets, a cream cap with
 * watch and steam, and a caped uniform striding over clouds. Coat and Uniform build the two
 * dresses and share Buttons, while Hair and Signal take parameters so that each guise can choose
 * its cap and the size of the signal pistol. The base look is copied and partly replaced for the
 * others, and the props are placed either from a hand or foot or at fixed points in the picture.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Tenma, conductor of the star railway: a cap, a monocle, a long coat without a crease.</summary>
static class Tenma
{
    /// <summary>
    /// Must be declared before the looks: Coat(navy) runs during static initialisation and reads
    /// petrol, gold and cream too.
    /// </summary>
    static readonly SKColor navy = Hue.Of("#26356E"), petrol = Hue.Of("#1C6B78"), gold = Hue.Of("#E8B647"), cream = Hue.Of("#FFF3DC");

    /// <summary>
    /// Hair and Signal need more than a puppet, so they are wrapped in lambdas that fix the
    /// remaining arguments; Monocle, Tickets and Whistle already have the right form.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Slim with { Leg = 492, Shoulder = 76 }, Skin = Hue.Of("#F8DCC2"), Rim = gold,
        Pose = Poses.Stand with { LeftArm = new(50, 152, 0.95f, 0.92f), LeftHeld = 6, RightArm = new(24, -118, 0.92f, 0.7f), RightHand = Gesture.Pinch, Tilt = 2, Turn = -0.15f, Wind = 0.1f, LeftLeg = new(12, 6), RightLeg = new(12, 8) },
        Face = new Face
        {
            Eyes = new(Hue.Of("#2E9AA0"), Wide: 0.9f, Tall: 0.63f, Lid: 0.12f, Lash: 0.65f, Apart: 40, Height: 17), Brows = new(navy.Shade(0.3f), 1.05f, 4, -9), Nose = Nose.Straight, Mouth = Mouth.Calm, Jaw = Jaw.Man, BlushStrength = 0.12f, Over = Monocle,
        },
        Hair = puppet => Hair(puppet, navy, petrol),
        Dress = Coat(navy),
        Weapon = [puppet => Signal(puppet, 1)],
        Props = [Tickets, Whistle],
    };

    /// <summary>
    /// 410102 leaves Dress alone and so keeps the navy coat, whereas 410103 puts a cape in front of
    /// the Uniform list. The changed brows and eyes are copied from the base face, so only the
    /// named values differ.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [410101] = everyday,
        [410102] = everyday with
        {
            Pose = Poses.Aim with { RightArm = new(32, -128, 0.95f, 0.66f), RightHand = Gesture.Grip, RightHeld = 0, NearArm = Side.Right, LeftArm = new(48, 150, 0.95f), LeftHeld = -4, Wind = 0.4f, Turn = 0.3f, Tilt = 8, LeftLeg = new(8, 4), RightLeg = new(12, 10) },
            IsMirrored = true,
            Face = everyday.Face with { Mouth = Mouth.Flat, Eyes = everyday.Face.Eyes with { Lid = 0.3f, LookY = 7 } },
            Weapon = [puppet => Signal(puppet, 1.15f), Watch],
            Props = [Steam],
            Hair = puppet => Hair(puppet, cream, navy),
        },
        [410103] = everyday with
        {
            Pose = Poses.Aim with { LeftArm = new(122, 138), LeftHeld = -34, RightArm = new(138, 205), RightHand = Gesture.Pinch, NearArm = Side.Right, LeftLeg = new(72, -4, 0.9f), RightLeg = new(14, 34), IsRightFootFree = true, IsRightFootTurned = true, Lean = -9, Tilt = -6, Turn = -0.3f, Wind = 0.7f, Draft = -0.2f },
            Face = everyday.Face with { Mouth = Mouth.Shout, Brows = everyday.Face.Brows with { Angle = 12 } },
            Dress = [Capes.Cape(Stock.Printed(navy, Pattern.Stars, gold), petrol, 0.82f, 1.08f, Hem.Pointed), .. Uniform(Hue.Of("#1E2A5E"))],
            Weapon = [puppet => Signal(puppet, 1.5f)],
            Props = [Steps],
            Hair = puppet => Hair(puppet, Stock.Printed(Hue.Of("#1E2A5E"), Pattern.Stars, gold), Stock.Gold),
        },
    };

    /// <summary>
    /// Two shirts lie one over the other: the cream one first, then the coat cloth grown by 7 so
    /// that it covers it. The petrol panels go behind the body as a lining, and the null leaves the
    /// middle of the five coat panels without a cloth of its own.
    /// </summary>
    static Part[] Coat(SKColor cloth) =>
    [
        Limbs.Legs(), Footwear.Shoes(Hue.Ink, Stock.Gold), Trousers.Of(Stock.Printed(cloth.Shade(0.25f), Pattern.None), 1.94f, 1.06f), Limbs.Arms(cream), Tops.Neck(), Tops.Shirt(cream),
        Cloth.Panels([petrol, petrol, petrol], 1.26f, 46, Hem.Straight, 0.78f, Depth.BehindBody), Cloth.Panels([cloth, cloth, null, cloth, cloth], 1.2f, 50, Hem.Straight, 0.78f, overlap: 0.02f), Tops.Shirt(cloth, grow: 7, isTrimmed: true), Tops.Belt(petrol, 0.74f, 0.08f), Sleeves.Plain(cloth, 1.86f, 1.18f, gold), Buttons,
    ];

    /// <summary>A short jacket, and trousers with a stripe, which leave room for great steps.</summary>
    static Part[] Uniform(SKColor cloth) =>
    [
        Limbs.Legs(Hue.Ink), Footwear.Shoes(Hue.Ink, Stock.Gold), Trousers.Of(cloth, 1.94f, 1.28f), Stripes, Limbs.Arms(cream), Tops.Neck(), Tops.Shirt(cream),
        Tops.Shirt(cloth, to: 1.04f, grow: 8, isTrimmed: true), Tops.Belt(petrol, 0.74f, 0.08f), Sleeves.Plain(cloth, 1.86f, 1.18f, gold), Buttons,
    ];

    static void Stripes(Puppet puppet)
    {
        // Each pass has its own side, so the callback it creates keeps the right leg. Four equal
        // widths make an even stripe, which ends at 1.92, just short of the trouser hem at 1.94.
        foreach (var side in new[] { Side.Left, Side.Right })
            puppet.Add(Depth.Shoes, paper => paper.Lay(Tube.Of(puppet, puppet.Leg(side), 0.1f, 1.92f, 3.4f, 3.4f, 3.4f, 3.4f), Stock.Gold, 1));
    }

    static void Monocle(Paper paper)
    {
        // Cutting a circle of radius 27 out of one of 32 leaves a ring 5 wide. The glass has
        // radius 28, so it reaches 1 under the ring and no gap shows. The ring is disposed when
        // the method ends, after it has been laid.
        using var frame = Shape.Circle(40, 18, 32).Op(Shape.Circle(40, 18, 27), SKPathOp.Difference);
        paper.Lay(Shape.Circle(40, 18, 28), Stock.Glass(Hue.Sky, 0.22f), 0);
        paper.Lay(frame, Stock.Gold, 3);
        paper.Line(Shape.Curve("70,28 92,70 84,112"), gold, 2);
    }

    /// <summary>
    /// The arguments colour only the cap and its band; the hair itself is navy in each guise. The
    /// band can therefore be gold, or the cap patterned, without touching the locks.
    /// </summary>
    static void Hair(Puppet puppet, Stock cap, Stock band)
    {
        puppet.OnHead(Depth.BackHair, paper => Fall.Cropped(new Locks(paper, puppet, navy), 34));
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, navy);
            hair.Pair("88,-60 108,-10 98,44", navy, 5, 14, 16, 0);
            hair.Dome(navy, -30, -80);
            hair.Lock("40,-120 -10,-98 -60,-60 -84,-12", navy, 5, 12, 23, 18, 0);
            hair.Lock("44,-120 20,-88 -16,-56 -40,-28", hair.Light, 5, 10, 20, 15, 0);
            hair.Lock("40,-120 78,-84 92,-50 84,-14", navy, 5, 10, 18, 14, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            // From here the order builds the cap upwards: crown, band, gold edge, peak, badge. The
            // gold edge uses the same three points as the band's upper rim, and the peak begins 2
            // above the band's lower rim to cover it, so these shapes have to move together.
            paper.Lay(Shape.Blob("-112,-70! -146,-144 -90,-196 0,-206 90,-196 146,-144 112,-70! 0,-96"), cap, 9);
            paper.Lay(Shape.Blob("-116,-62! -112,-106! 0,-132 112,-106! 116,-62! 0,-92"), band, 5);
            paper.Lay(Strip.Of("-112,-106 0,-132 112,-106", 3, 3, 3), Stock.Gold, 2);
            paper.Lay(Shape.Blob("-118,-64! 0,-94 118,-64! 96,-40 0,-58 -96,-40"), Hue.Ink.Lit(0.08f), 6);
            // Star and wings.
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Blob($"{side * 8},-152! {side * 40},-172 {side * 70},-164! {side * 54},-146 {side * 20},-136"), Stock.Gold, 3);
            // Comes after the wings, whose inner ends at x 8 and 20 vanish beneath it.
            paper.Lay(Shape.Star(0, -150, 26, 5), Stock.Gold, 5);
        });
    }

    static void Buttons(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            puppet.Trim(paper, Shape.Blob($"{side * 4},16! {side * 30},-20! {side * 58},2 {side * 50},40! {side * 24},52"), petrol, 2.4f, 4);
            // Two rows of four stars, at x -25 and 25, stand at y 76, 106, 136 and 166.
            for (int i = 0; i < 4; i++)
                paper.Lay(Shape.Star(side * 25, 76 + i * 30, 9, 5), Stock.Gold, 2);
        }
        paper.Lay(Shape.Blob("0,14! 13,30 0,62! -13,30"), Hue.Crimson, 3);
    });

    static void Signal(Puppet puppet, float scale) => puppet.InHand(Side.Left, paper =>
    {
        // Scaling about the origin keeps the grip in the hand while the rest grows: the muzzle at
        // y -166 moves to -249 at scale 1.5.
        using (paper.At(0, 0, scale))
        {
            paper.Lay(Shape.Blob("-10,-24! 13,-24! 24,34 32,72! 12,78! 0,36"), Hue.Wood, 5);
            paper.Lay(Shape.Blob("-13,-18! 17,-18! 14,-128 22,-166! -20,-166! -11,-128"), Stock.Silver, 6);
            paper.Lay(Shape.Box(-16, -72, 36, 16, 4), Stock.Gold, 3);
            paper.Lay(Shape.Oval(1, -166, 21, 7), Hue.Ink, 0);
            // The glow goes before the star so that it shines around it without tinting it.
            paper.Glow(1, -186, 62, Hue.Of("#FF7A5C"), 0.8f);
            paper.Lay(Shape.Star(1, -190, 23, 8, 0.5f), Hue.Of("#FF8A5C"), 3);
        }
    });

    static void Tickets(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // One ticket follows the right palm, set 40 left and 16 up, so it stays with the hand when
        // the pose changes. The other three have fixed places.
        var hand = Hands.Palm(puppet, Side.Right);
        Mataza.Ticket(paper, hand.X - 40, hand.Y - 16, -16);
        foreach (var (x, y, turn) in new[] { (606f, 330f, 18f), (650f, 470f, -12f), (592f, 600f, 26f) })
            Mataza.Ticket(paper, x, y, turn);
    });

    static void Whistle(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        paper.Line(Shape.Curve("-30,6 -22,54 -6,78"), gold, 3);
        // The offset joins whistle and cord: the top edge, 9 above the origin at scale 1.1, comes
        // to about y 78, where the cord ends.
        using (paper.At(-4, 88, 1.1f, 16))
        {
            paper.Lay(Shape.Blob("-20,-9! 26,-9! 26,3! 8,4 4,16 -10,18 -20,8"), Stock.Gold, 4);
            paper.Flat(Shape.Box(-2, -9, 8, 5, 1), navy);
        }
    });

    static void Watch(Puppet puppet) => puppet.InHand(Side.Right, paper =>
    {
        paper.Line(Shape.Curve("0,0 -20,60 -10,110"), gold, 3);
        paper.Lay(Shape.Circle(0, -50, 44), Stock.Gold, 6);
        paper.Lay(Shape.Circle(0, -50, 34), cream, 1);
        // One dot, 29 above the dial's centre at 0,-50, is turned in steps of 30 degrees. Those
        // with i 0, 3, 6 and 9 are larger, which marks the quarters; i 3 lands at 29,-50.
        for (int i = 0; i < 12; i++)
            paper.Flat(Shape.Circle(0, -79, i % 3 == 0 ? 3.4f : 2).Turned(i * 30, 0, -50), navy);
        paper.Line(Shape.Curve("0,-50 0,-72"), navy, 4);
        paper.Line(Shape.Curve("0,-50 14,-42"), Hue.Crimson, 4);
    });

    /// <summary>Clouds like a flight of stairs, each foot on its own.</summary>
    static void Steps(Puppet puppet)
    {
        // Foot, side and scale belong to one pass, so both clouds of a pass refer to the same
        // foot.
        foreach (var (side, scale) in new[] { (Side.Left, 1.3f), (Side.Right, 1.5f) })
        {
            var foot = puppet.Leg(side).End;
            // A bigger cloud is set lower in proportion, 97.2 below the foot at scale 1.3 and 106
            // at 1.5, so that its top does not rise over the foot. The half-size cloud in front is
            // shifted the other way and flipped the opposite way.
            puppet.Add(Depth.Backdrop, paper => Toys.Cloud(paper, foot.X + (int)side * 16, foot.Y + 40 + 44 * scale, scale, cream, side == Side.Right));
            puppet.Add(Depth.Air, paper => Toys.Cloud(paper, foot.X - (int)side * 50, foot.Y + 76, scale * 0.5f, cream, side == Side.Left));
        }
    }

    static void Steam(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // The clouds shrink with height, from 1.5 and 1.6 near y 1100 to 0.55 and 0.6 near 800,
        // and so read as rising steam. The two in each layer are mirrored differently, so they do
        // not look like copies.
        foreach (var (x, y, scale, isMirrored) in new[] { (150f, 1090f, 1.5f, false), (600f, 1100f, 1.6f, true), (70f, 930f, 0.9f, true), (660f, 920f, 1f, false), (84f, 800f, 0.55f, false), (646f, 770f, 0.6f, true) })
            Toys.Cloud(paper, x, y, scale, cream, isMirrored);
    });
}
