/*
 * Builds the looks of one figure as data and publishes them in a table keyed by number. The base
 * look holds body, pose, face and clothes, and takes drawing methods such as the hair, spectacles
 * and crossbow as delegates, so their shapes are painted only when a puppet or paper is passed in.
 * The second look is a copy of the first with some parts swapped. Static fields initialise from
 * top to bottom, so the colours must stay above the looks that read them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Monza, inventor of things that work once: wild ginger hair around a bald top, three pairs of spectacles.</summary>
static class Monza
{
    static readonly SKColor ginger = Hue.Of("#E0763A"), yellow = Hue.Of("#C99A34"), moss = Hue.Of("#6B7F3E"), copper = Hue.Of("#C57A4A"), skin = Hue.Of("#F3C49C"), cream = Hue.Of("#FFF1D8");

    /// <summary>
    /// Methods that already fit go in by name, while Bird needs a lambda to fix its scale. The eye
    /// spacing of 41 is repeated in Spectacles, so the eyes and lenses have to move together.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Man with { Leg = 426, Trunk = 250, Shoulder = 74, Chest = 74, Waist = 76, Hip = 64, Limb = 1.02f }, Skin = skin, Rim = copper,
        Pose = Poses.Aim with { LeftArm = new(66, 98), LeftHeld = -80, RightArm = new(58, 148), RightHand = Gesture.Point, Tilt = 6, Turn = -0.15f, Wind = 0.15f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#5F8A3A"), Wide: 0.94f, Tall: 0.82f, Lash: 0.5f, Apart: 41, Height: 16), Brows = new(ginger.Shade(0.2f), 1.9f, -14, -12), Nose = Nose.Long, Mouth = Mouth.Grin, Jaw = Jaw.Man with { Crown = -126 }, Age = 0.35f, Over = Spectacles,
        },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(), Footwear.Boots(Hue.Wood, copper, Hue.Ink, 1.4f, 1.05f), Trousers.Of(Stock.Printed(moss, Pattern.Stripes), 1.54f, 1.2f), Limbs.Arms(), Tops.Neck(), Tops.Shirt(cream), Waistcoat,
            Cloth.Panels([yellow, null, null, yellow], 1, 36, Hem.Ragged, 0.8f), Tops.Jacket(yellow, 1.04f, 0.34f, 12), Sleeves.Plain(yellow, 1.5f, 1.36f, cream), Tools,
        ],
        Weapon = [Crossbow],
        Props = [puppet => Bird(puppet, 0.95f)],
    };

    /// <summary>
    /// What a with expression leaves out is kept, so 520202 still has the base hair and dress. A
    /// list that is named replaces the old one whole, which is why Bird is listed again beside
    /// Plans. The 30, 212 given to the bow lies close to the tips Clockwork draws at 32, ±216.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [520201] = everyday,
        [520202] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Draw with { LeftArm = new(88, 98), LeftHeld = 4, Wind = 0.5f, Tilt = 2 },
            Face = everyday.Face with { Mouth = Mouth.Smirk, OtherEye = everyday.Face.Eyes with { Gaze = Gaze.Asleep } },
            Weapon = [Bow.Drawn(Clockwork, new(30, 212), cream, Bow.Arrow(copper, moss, paper => paper.Lay(Shape.Gear(0, -16, 21, 8), Stock.Gold, 3)))],
            Props = [puppet => Bird(puppet, 1), Plans],
            Headpiece = Headpieces.Plume(moss, Stock.Gold, 70, -112),
        },
    };

    static void Spectacles(Paper paper)
    {
        foreach (var (y, size, metal, tint) in new[] { (-74f, 27f, Stock.Copper, moss), (-38f, 30f, Stock.Silver, Hue.Sky), (18f, 35f, Stock.Gold, cream) })
        {
            foreach (int side in new[] { -1, 1 })
            {
                // Cutting out a circle 6 smaller leaves a ring 6 wide, a new path disposed after
                // each lens.
                using var frame = Shape.Circle(side * 41, y, size).Op(Shape.Circle(side * 41, y, size - 6), SKPathOp.Difference);
                // The lens reaches 2 under the ring, so no gap shows between them. The pair at y
                // 18 sits over the eyes, whose height is 16, and gets the faint 0.16 tint so that
                // they show through; the two pairs higher up take 0.5.
                paper.Lay(Shape.Circle(side * 41, y, size - 4), Stock.Glass(tint, y > 0 ? 0.16f : 0.5f), 0);
                paper.Lay(frame, metal, 3);
            }
            paper.Lay(Strip.Of([new(-12, y), new(0, y - 5), new(12, y)], [2.4f, 2.4f, 2.4f]), metal, 2);
        }
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of($"{side * 3},70 {side * 30},68 {side * 52},80 {side * 66},66", 5, 9, 7, 0), ginger, 4);
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, ginger);
            // The colour depends on the length of the text, not on its place in the list. The
            // first spike has 22 characters and is ginger, the third has 17 and is dark, so adding
            // a digit to a coordinate can switch its colour.
            foreach (string spike in new[] { "80,-60 140,-96 196,-92", "86,-30 160,-50 222,-30", "88,0 164,0 218,30", "84,30 146,50 186,96", "70,54 114,86 130,132", "74,-84 112,-136 158,-156" })
                hair.Pair(spike, spike.Length % 2 == 0 ? ginger : hair.Dark, 6, 26, 25, 0);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            paper.Flat(Shape.Blob("-46,-108 -26,-119 -4,-120 -18,-111 -38,-100"), SKColors.White.Fade(0.5f));
            var hair = new Locks(paper, puppet, ginger);
            hair.Lock("6,-124 18,-160 46,-164", ginger, 3, 4, 6, 0);
            hair.Pair("98,-34 124,-20 130,16", ginger, 4, 13, 15, 0);
            hair.Pair("96,0 116,22 112,58", ginger.Bright(0.1f), 4, 13, 14, 0);
        });
    }

    static void Waistcoat(Puppet puppet) => puppet.OnTrunk(Depth.Torso, paper =>
    {
        paper.Lay(Shape.Blob("-46,60! 0,112! 46,60! 56,150 52,214! 0,200! -52,214! -56,150"), Stock.Printed(moss, Pattern.Lattice), 3);
        paper.Lay(Shape.Blob("0,16! 16,30 10,52 20,86! 0,100! -20,86! -10,52 -16,30"), Hue.Crimson, 3);
        for (int i = 0; i < 3; i++)
            paper.Lay(Shape.Gear(0, 130 + i * 24, 8, 7), Stock.Gold, 1.5f);
    });

    static void Tools(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        puppet.Trim(paper, Shape.Blob("-72,186! 0,198 72,186! 73,210! 0,222 -73,210!"), Hue.Wood, 1.6f, 5);
        paper.Lay(Shape.Box(-58, 204, 24, 44, 4), Hue.Wood.Lit(0.12f), 4);
        paper.Lay(Shape.Box(-51, 176, 8, 40, 2), Stock.Silver, 2);
        paper.Lay(Shape.Box(26, 206, 34, 34, 5), Hue.Wood.Lit(0.12f), 4);
        // The box is 12 wide and runs from above the circle's top at 168 down to its centre at
        // 182, so the difference leaves an open jaw facing up.
        using var wrench = Shape.Circle(44, 182, 14).Op(Shape.Box(38, 162, 12, 20), SKPathOp.Difference);
        paper.Lay(wrench, Stock.Silver, 3);
        // A burnt corner from the last proof.
        paper.Flat(Shape.Blob("54,150 66,140 74,160 66,180 54,172"), Hue.Ink.Fade(0.5f));
    });

    static void Crossbow(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Blob("-12,-190! 12,-190! 13,40 26,110! -2,116! -13,40"), Hue.Wood, 7);
        paper.Lay(Strip.Of("-132,-104 -78,-152 0,-168 78,-152 132,-104", 4, 9, 11, 9, 4), Stock.Copper, 6);
        // The path goes back to the middle after the second tip, so even a closing segment would
        // retrace the string and not run straight from tip to tip.
        paper.Line(Shape.Corners(-130, -104, 0, -60, 130, -104, 0, -60), cream, 2.6f);
        // Each spring is five ovals, every one 2 further right and 8 higher than the last: from
        // (-40, -104) it climbs to (-32, -136).
        foreach (var (x, y) in new[] { (-40f, -104f), (44f, -112f), (30f, -30f), (-28f, -10f), (-60f, -150f) })
        {
            for (int i = 0; i < 5; i++)
                paper.Line(Shape.Oval(x + i * 2, y - i * 8, 10, 4.5f), Hue.Of("#A8B2CC"), 3);
        }
        paper.Lay(Shape.Gear(0, -72, 24, 9), Stock.Gold, 4);
        paper.Lay(Shape.Blob("0,-252! 12,-210! -12,-210!"), Stock.Silver, 3);
        paper.Lay(Shape.Box(-3, -212, 6, 140, 1), cream, 2);
    });

    static void Clockwork(Paper paper)
    {
        paper.Lay(Strip.Of("32,-216 -4,-150 -14,0 -4,150 32,216", 5, 10, 12, 10, 5), Stock.Copper, 7);
        // The gears mirror each other about the grip at y 0. Passing y again as the last argument
        // gives each gear a different value there.
        foreach (var (y, size) in new[] { (-150f, 27f), (-78f, 21f), (78f, 21f), (150f, 27f) })
            paper.Lay(Shape.Gear(-8, y, size, 9, y), Stock.Gold, 4);
        paper.Lay(Shape.Box(-18, -28, 24, 56, 5), Hue.Wood, 4);
    }

    /// <summary>The mechanical bird that corrects him.</summary>
    static void Bird(Puppet puppet, float scale) => puppet.Add(Depth.Air, paper =>
    {
        // The place is measured from the face, so the bird follows when a pose moves the head.
        // Inside the scope its own origin applies, and the tail comes before the body and the wing
        // after it, which decides the overlaps.
        using (paper.At(puppet.Face.X + 196, puppet.Face.Y - 88, scale, 6))
        {
            paper.Lay(Shape.Blob("20,-6! 74,-34! 66,-8! 78,8! 26,18!"), Stock.Copper, 5);
            paper.Lay(Shape.Blob("-52,-14 -30,-42 6,-40 34,-8 22,28 -12,36 -40,18"), Stock.Gold, 6);
            paper.Lay(Shape.Blob("-6,-14! 34,-74! 50,-36! 26,6!"), Stock.Copper, 5);
            paper.Lay(Shape.Blob("-48,-12! -82,-2! -46,6!"), Hue.Ink, 3);
            paper.Lay(Shape.Circle(-30, -14, 11), cream, 2);
            paper.Flat(Shape.Circle(-31, -14, 5), Hue.Ink);
            paper.Lay(Shape.Gear(4, 8, 15, 8), Stock.Silver, 2);
            paper.Line(Shape.Curve("-4,34 -8,56 -18,58"), copper, 3.4f);
            paper.Line(Shape.Curve("8,32 8,56 -2,60"), copper, 3.4f);
        }
    });

    static void Plans(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        foreach (var (x, y, scale, turn) in new[] { (110f, 250f, 1.2f, -16f), (600f, 760f, 1.3f, 12f), (120f, 860f, 1.1f, 14f), (640f, 1010f, 1f, -18f) })
        {
            using (paper.At(x, y, scale, turn))
            {
                paper.Lay(Shape.Blob("-62,-44! 58,-50! 64,44! -56,48!"), Stock.Printed(Hue.Of("#2F6FA8"), Pattern.Lattice, Hue.Sky.Fade(0.35f), 0.7f), 7);
                paper.Line(Shape.Gear(-14, 0, 27, 9), cream, 2);
                paper.Line(Shape.Curve("18,-20 34,0 18,24"), cream, 2.2f);
                paper.Line(Shape.Curve("24,-26 46,-26"), cream, 2);
            }
        }
    });
}
