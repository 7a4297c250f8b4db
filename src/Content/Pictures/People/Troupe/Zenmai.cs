/*
 * Describes a jointed doll in three guises and the parts that make her look built rather than
 * born. Festival makes the clothes for a given cloth colour, Seams marks the face, and Hinges and
 * Arms share Ball for their joints. The methods get a puppet, read positions from it and register
 * callbacks by depth, and Arms goes further by drawing whole second puppets that wear nothing but
 * arms. The colours must stay above everyday, because static fields are set in textual order and
 * Festival reads them while that look is built.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Zenmai, a wooden doll who hired a human to wind her up: visible joints, one painted eye, a key in the back.</summary>
static class Zenmai
{
    static readonly SKColor lacquer = Hue.Of("#2B2430"), vermilion = Hue.Of("#E24A2E"), bamboo = Hue.Of("#A9B55E"), brass = Hue.Of("#D9A441"), wood = Hue.Of("#EBC595");

    static readonly Look everyday = new()
    {
        Build = Build.Child with { Leg = 300, Limb = 0.86f, Arm = 172 }, Skin = wood, Rim = brass, Zoom = 1.14f,
        Pose = Poses.Sit with { LeftArm = new(56, 104), LeftHand = Gesture.Offer, RightArm = new(20, 4), RightHand = Gesture.Rest, LeftLeg = new(34, 14, 0.66f), RightLeg = new(34, 10, 0.66f), Tilt = 9, Turn = -0.1f },
        Face = new Face { Eyes = new(Hue.Of("#C8452E"), Wide: 0.98f, Lash: 1), OtherEye = new(Hue.Ink, Gaze.Blank, 0.94f, 0.94f), Brows = new(lacquer, 1, 0, 0, 0.7f), Mouth = Mouth.Calm, Jaw = Jaw.Child, HasEars = false, BlushStrength = 0.75f, Blush = vermilion, Marks = Seams },
        Hair = Hair,
        Dress = Festival(vermilion),
        Props = [Key, Crate],
    };

    /// <summary>
    /// Setting Props replaces the whole list, so neither of the later guises has the key or the
    /// crate. The nested with on Eyes and Brows changes single values and keeps the rest of the
    /// everyday face.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [520101] = everyday,
        [520102] = everyday with
        {
            Pose = Poses.Box with { LeftArm = new(84, 92), RightArm = new(30, -100, 0.9f, 0.72f), NearArm = Side.Right, LeftLeg = new(52, 4), RightLeg = new(34, 42), Lean = -14, Wind = 0.35f, Turn = -0.4f },
            Face = everyday.Face with { Mouth = Mouth.Flat, Eyes = everyday.Face.Eyes with { Lid = 0.42f, Slant = 6 }, Brows = everyday.Face.Brows with { Angle = 14 } },
            Props = [puppet => Arms(puppet, [(118, 128), (50, 62)], wood, Gesture.Fist), Spring],
            Headpiece = Headpieces.Band(vermilion),
        },
        [520103] = everyday with
        {
            Pose = Poses.Offer with { LeftArm = new(28, -94, 0.9f, 0.72f), RightArm = new(28, -94, 0.9f, 0.72f), LeftHand = Gesture.Rest, RightHand = Gesture.Rest, Lift = 44, LeftLeg = new(26, -34, 0.9f), RightLeg = new(26, -34, 0.9f), IsLeftFootFree = true, IsRightFootFree = true, Tilt = 0, Turn = 0 },
            Face = everyday.Face with { OtherEye = new(Hue.Of("#F0A92E"), Gaze.Star, 0.98f, Lash: 1), Mouth = Mouth.Smile },
            Dress = [.. Festival(Hue.Of("#B8283A"))],
            Props = [puppet => Arms(puppet, [(40, 60), (64, 88), (88, 116), (112, 142), (138, 166)], Stock.Gold), Halo],
            Headpiece = Headpieces.Tiara(Stock.Gold, vermilion),
        },
    };

    /// <summary>
    /// Returns a new array on each call, with jacket, sleeves and skirt panels cut from the same
    /// cloth. The parts depend on static colours only, so it can run during static set-up once
    /// those are assigned.
    /// </summary>
    static Part[] Festival(SKColor cloth) =>
    [
        Limbs.Legs(), Footwear.Clogs(lacquer, cloth), Hinges, Trousers.Of(Hue.Cream, 0.7f, 1.24f), Limbs.Arms(), Tops.Neck(), Tops.Wrap(Hue.Cream, lacquer, bamboo), Tops.Belt(bamboo, 0.66f, 0.16f, 7),
        Cloth.Panels([Gears(cloth), null, null, Gears(cloth)], 0.6f, 34, Hem.Straight, 0.8f), Tops.Jacket(Gears(cloth), 1.04f, 0.36f, 14), Sleeves.Plain(Gears(cloth), 1.06f, 1.9f, lacquer), Lapels,
    ];

    static Stock Gears(SKColor cloth) => Stock.Printed(cloth, Pattern.Gears, brass.Fade(0.75f));

    static void Seams(Paper paper)
    {
        // The two jaw lines are mirrored by side, whereas the grain on the cheeks below is given
        // separately for left and right, so that it stays uneven like real wood.
        foreach (int side in new[] { -1, 1 })
            paper.Line(Shape.Curve($"{side * 17},70 {side * 18},88 {side * 14},108"), wood.Shade(0.4f), 2.6f);
        paper.Line(Shape.Curve("-80,-40 -60,-20 -84,6"), wood.Shade(0.18f), 2);
        paper.Line(Shape.Curve("84,-30 70,-8 88,16"), wood.Shade(0.18f), 2);
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            // The same brightening of 0.06 is used for the fringe; change both, or the front and
            // back hair no longer match.
            var hair = new Locks(paper, puppet, lacquer.Bright(0.06f));
            hair.Sheet("0,-140 80,-124 126,-60 134,30 134,88! 0,96 -134,88! -134,30 -126,-60 -80,-124", hair.Dark, 8);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, lacquer.Bright(0.06f));
            foreach (int side in new[] { -1, 1 })
                hair.Sheet($"{side * 84},-70! {side * 120},-60 {side * 128},20 {side * 131},92! {side * 88},94! {side * 86},30 {side * 92},-20", hair.Color, 6);
            Fringe.Blunt(hair, -16);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Shape.Gear(92, -98, 36, 10), Stock.Gold, 5);
            // The centres are 44 apart and the radii add up to 57, so the small gear overlaps the
            // large one, with its teeth turned by 10.
            paper.Lay(Shape.Gear(64, -132, 21, 8, 10), Stock.Copper, 4);
            paper.Lay(Strip.Of("84,-74 96,-34 88,0", 3, 6, 4), vermilion, 3);
        });
    }

    /// <summary>Ball joints at knees and elbows.</summary>
    static void Hinges(Puppet puppet)
    {
        foreach (var side in new[] { Side.Left, Side.Right })
        {
            // Joint positions are read now, when the part is put on, and not when the paper is
            // drawn. Each callback captures the knee or elbow of its own pass, as the variables
            // are declared inside the loop.
            var knee = puppet.Leg(side).Middle;
            puppet.Add(Depth.UnderSkirt, paper => Ball(paper, knee, 19));
            var elbow = puppet.Arm(side).At(1.08f);
            puppet.Add(Depth.Cuff, paper => Ball(paper, elbow, 14), side);
        }
    }

    static void Ball(Paper paper, SKPoint place, float radius)
    {
        paper.Lay(Shape.Circle(place.X, place.Y, radius), wood.Shade(0.16f), 3);
        // The brass pin scales with the ball: 6.8 for a knee of 19, 5 for an elbow of 14.
        paper.Lay(Shape.Circle(place.X, place.Y, radius * 0.36f), brass, 1.4f);
    }

    static void Lapels(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Strip.Of($"{side * 22},-10 {side * 32},60 {side * 28},150 {side * 32},226", 9, 10, 10, 10), lacquer, 4);
            // Studs sit 34 apart at x 30 on either side, within the lapel's run from y -10 to 226.
            foreach (float y in new[] { 40f, 74, 108, 142 })
                paper.Flat(Shape.Star(side * 30, y, 5, 4, 0.4f), brass);
        }
    });

    static void Key(Puppet puppet)
    {
        // Draws the same key twice: here beside the neck, turned by 66 degrees, and below,
        // smaller, over the left palm.
        puppet.Add(Depth.Cape, paper =>
        {
            using (paper.At(puppet.Neck.X + 96, puppet.Neck.Y + 74, 0.84f, 66))
                Winder(paper);
        });
        puppet.Add(Depth.Air, paper =>
        {
            var hand = Hands.Palm(puppet, Side.Left);
            // The stem ends 68 below the key's origin, about 49 after scaling. Raised by 40, its
            // lower end comes to rest just past the palm, so the key seems to stand in the hand.
            using (paper.At(hand.X - 14, hand.Y - 40, 0.72f, -12))
                Winder(paper);
        });
    }

    static void Winder(Paper paper)
    {
        paper.Lay(Shape.Box(-7, -6, 14, 74, 3), Stock.Gold, 4);
        foreach (int side in new[] { -1, 1 })
        {
            // Each oval is 33 wide from a centre 33 off the middle, so the two loops touch at x 0.
            // The copper disc laid afterwards covers that point.
            using var ring = Shape.Oval(side * 33, -34, 33, 30).Op(Shape.Oval(side * 33, -34, 17, 15), SKPathOp.Difference);
            paper.Lay(ring, Stock.Gold, 5);
        }
        paper.Lay(Shape.Circle(0, -22, 14), Stock.Copper, 3);
    }

    static void Crate(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Hangs on the hips, so the seat follows the pose, while the height is worked out to end 6
        // above Puppet.FLOOR. Hips so low that y + 6 reaches the floor would leave no height for
        // the box.
        float x = puppet.Hips.X, y = puppet.Hips.Y + 26;
        paper.Lay(Shape.Box(x - 132, y, 264, Puppet.FLOOR - y - 6, 6), Stock.Printed(Hue.Wood.Lit(0.14f), Pattern.Stripes, Hue.Wood, 2.4f), 9);
        // The lid is 8 wider on each side and starts 8 higher, so it covers the upper edge of the
        // box.
        paper.Lay(Shape.Box(x - 140, y - 8, 280, 26, 4), Hue.Wood, 5);
        paper.Write("人形", x, y + 96, 52, vermilion, 0.5f, true);
    });

    /// <summary>More pairs of arms, each given by its two angles.</summary>
    static void Arms(Puppet puppet, (float Upper, float Lower)[] pairs, Stock stock, Gesture hands = Gesture.Open)
    {
        foreach (var (upper, lower) in pairs)
        {
            // Both arms get the same two angles, and NearArm is cleared because the posing guise
            // may have set it, as 520102 does. Each pair yields two arms, so the five pairs of
            // 520103 make ten.
            var pose = puppet.Pose with { LeftArm = new(upper, lower, 1.16f, 1.2f), RightArm = new(upper, lower, 1.16f, 1.2f), LeftHand = hands, RightHand = hands, NearArm = null };
            var other = new Puppet(puppet.Build, pose, puppet.Skin, puppet.Rim);
            // Limbs.Arms returns a part, which is called at once to register the arms on the
            // second puppet. No other clothes are put on it, so only arms and joint balls appear.
            Limbs.Arms(stock, stock)(other);
            foreach (var side in new[] { Side.Left, Side.Right })
                other.Add(Depth.Near, paper => Ball(paper, other.Arm(side).Middle, 14));
            // The second puppet is drawn whole inside one Cape callback. Its own depths therefore
            // order only its own pieces, and its balls at Near don't rise above the main figure's
            // layers.
            puppet.Add(Depth.Cape, paper => other.Draw(paper));
        }
    }

    static void Spring(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // The colour follows the size: 54 and 46 become gold, 42 and 36 copper.
        foreach (var (x, y, size, turn) in new[] { (80f, 300f, 42f, 0f), (640f, 260f, 54f, 8f), (660f, 900f, 36f, 4f), (58f, 960f, 46f, 12f) })
            paper.Lay(Shape.Gear(x, y, size, 10, turn), size > 45 ? Stock.Gold : Stock.Copper, 6);
    });

    static void Halo(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Gear and disc share a centre 10 below that of the face, so move them together. With
        // radii of 262 and 196, a copper band up to 66 wide stays visible.
        paper.Lay(Shape.Gear(puppet.Face.X, puppet.Face.Y + 10, 262, 22), Stock.Copper, 10);
        paper.Lay(Shape.Circle(puppet.Face.X, puppet.Face.Y + 10, 196), Stock.Printed(lacquer, Pattern.Gears, vermilion), 3);
    });
}
