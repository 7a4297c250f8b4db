/*
 * Describes one figure as data, draws the pieces peculiar to him, and gives out three looks
 * through Guises under numeric keys. The base look, everyday, holds build, pose, face and lists of
 * parts; the other two copy it and replace what differs. A part takes a Puppet and hands it a
 * paint callback with a Depth, so layering comes from the Depth and from the order of calls inside
 * a callback. Halberd is shared by Planted, Bolt and the third look, which differ in where they
 * put its origin. Static fields fill from top to bottom, so the colours must stay above everyday,
 * and everyday above Guises.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Garai, who guards a gate that leads nowhere: dark skin, ivory hair, a key on his back as long as an oar.</summary>
static class Garai
{
    static readonly SKColor ivory = Hue.Of("#EFE6D2"), cobalt = Hue.Of("#2A5CB0"), sand = Hue.Of("#EBCF9E"), orange = Hue.Of("#EC8A2E"), skin = Hue.Of("#8A5A40");

    /// <summary>
    /// Hair, Key, Scar and Beard are stored here as delegates and run when a puppet or paper is
    /// handed to them, but Guard is a property and is read at once, so cobalt, sand and orange must
    /// already have their values.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Man with { Shoulder = 102, Chest = 96, Waist = 74, Hip = 66, Limb = 1.4f, Hand = 1.36f }, Skin = skin, Rim = orange, Zoom = 0.98f,
        Pose = Poses.Stand with { LeftArm = new(24, -84, 1, 1.5f), RightArm = new(24, -97, 1, 1.5f), NearArm = Side.Right, LeftHand = Gesture.Rest, RightHand = Gesture.Rest, LeftHeld = -2, Tilt = 3, Turn = 0.1f, Wind = 0.08f, LeftLeg = new(16, 8), RightLeg = new(18, 12) },
        Face = new Face
        {
            Eyes = new(Hue.Of("#4A9BE8"), Wide: 0.82f, Tall: 0.56f, Lid: 0.1f, Lash: 0.55f, Apart: 40, Height: 14), Brows = new(ivory.Shade(0.1f), 1.95f, 4, -14), Nose = Nose.Long, Mouth = Mouth.Flat, Jaw = Jaw.Broad with { Cheek = 92, Side = 80, Chin = 34 },
            BlushStrength = 0.2f, Blush = Hue.Of("#C24B3A"), Marks = Scar, Over = Beard,
        },
        Hair = Hair,
        Dress = Guard,
        Weapon = [puppet => Planted(puppet)],
        Props = [Key],
    };

    /// <summary>
    /// A list given in a copy replaces the whole list of everyday and adds nothing to it. The
    /// second look therefore has the gate and no key, and the third has empty Props, with Leaf
    /// following the halberd in Weapon. Both poses start from Poses.Guard, so settings such as
    /// LeftHeld = -2 do not carry over from everyday.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [310601] = everyday,
        [310602] = everyday with
        {
            Pose = Poses.Guard with { LeftArm = new(52, 38), RightArm = new(52, 38), LeftHand = Gesture.Open, RightHand = Gesture.Open, LeftLeg = new(36, 0), RightLeg = new(36, 6), Lean = 0, Tilt = -4, Turn = -0.2f, Wind = 0 },
            Face = everyday.Face with { Eyes = everyday.Face.Eyes with { Gaze = Gaze.Asleep }, Mouth = Mouth.Frown, Brows = everyday.Face.Brows with { Angle = 14 } },
            Weapon = [puppet => Bolt(puppet)],
            Props = [puppet => Gate(puppet, 0)],
            Headpiece = Headpieces.Band(orange),
        },
        [310603] = everyday with
        {
            Pose = Poses.Guard with { LeftArm = new(52, 146), LeftHand = Gesture.Open, RightArm = new(36, 58), RightHand = Gesture.Grip, RightHeld = 16, LeftLeg = new(40, -18), RightLeg = new(38, 42), IsRightFootFree = true, IsRightFootTurned = true, Lean = -25, Tilt = -6, Turn = 0.15f, Wind = 0.3f },
            Face = everyday.Face with { Mouth = Mouth.Grin },
            Dress = [Capes.Cape(Stock.Printed(cobalt, Pattern.Hemp), orange, 0.78f, 1, Hem.Straight, 4), .. Guard],
            Weapon = [puppet => puppet.InHand(Side.Right, paper => Halberd(paper, Stock.Gold)), Leaf],
            WeaponHand = Side.Right,
            Props = [],
            Headpiece = Headpieces.Tiara(Stock.Gold, cobalt),
        },
    };

    /// <summary>
    /// Builds a new array at each read: one for everyday, which the second look then shares, and
    /// one spread after the cape in the third look.
    /// </summary>
    static Part[] Guard =>
    [
        Limbs.Legs(), Footwear.Boots(cobalt.Shade(0.45f), orange, Hue.Ink, 1.32f, 1.02f), Trousers.Of(Stock.Printed(sand, Pattern.None), 1.42f, 1.4f), Limbs.Trunk(), Limbs.Arms(), Tops.Neck(),
        Tops.Shirt(sand, 0, 0.96f), Cloth.Panels([Blue, null, Blue], 0.9f, 22, Hem.Straight, 0.8f), Tops.Jacket(Blue, 1.04f, 0.2f, 10), Tops.Belt(orange, 0.74f, 0.12f, 10), Crest, Bandages,
    ];

    static Stock Blue => Stock.Printed(cobalt, Pattern.Hemp);

    /// <summary>
    /// Scar and Beard get a Paper and no Puppet, so their points are fixed numbers. Another Jaw
    /// does not move them; they have to be shifted by hand.
    /// </summary>
    static void Scar(Paper paper) => paper.Line(Shape.Curve("-66,26 -58,44 -62,62"), skin.Shade(0.35f), 3.4f);

    static void Beard(Paper paper) => paper.Lay(Shape.Blob("-20,104! 0,98 20,104! 17,126 0,136 -17,126"), ivory, 3, 1);

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper => Fall.Cropped(new Locks(paper, puppet, ivory), -4));
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, ivory);
            // The sheet goes down first as a ground, and the nine locks of the loop lie on top of
            // it.
            hair.Sheet("-106,-22! -116,-76 -74,-130 0,-146 74,-130 116,-76 106,-22! 92,-34 84,-74! 40,-90 0,-84 -40,-90 -84,-74! -92,-34", ivory, 6);
            // The locks fan out from the middle: i = 0 starts at 0,-128, and i = -4 at -76,-96
            // because 128 - 16 * 2 is 96. The minus sign is typed into the text, so that
            // difference must stay positive, or two signs would meet. Invariant formatting matters
            // because 1.5f yields fractions, and a decimal comma would split a coordinate in two.
            for (int i = -4; i <= 4; i++)
                hair.Lock(FormattableString.Invariant($"{i * 19},-{128 - i * i * 2} {i * 22 + 5},{-104 + i * i} {i * 22 + 12},{-76 + i * i * 1.5f}"), i % 2 == 0 ? ivory : ivory.Shade(0.08f), 3, 11, 13, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Circle(side * 99, 44, 8), Stock.Gold, 3);
        });
    }

    /// <summary>A gate between two towers.</summary>
    static void Crest(Puppet puppet)
    {
        puppet.OnTrunk(Depth.Belt, paper =>
        {
            paper.Lay(Shape.Blob("-22,54! 22,54! 22,90 0,112! -22,90"), orange, 4);
            paper.Lay(Shape.Blob("-15,92! -15,62! -7,62! -7,70! 7,70! 7,62! 15,62! 15,92! 7,96! 7,84 0,76 -7,84 -7,96!"), Hue.Cream, 1);
        });
        // The same part also lays the two blue shoulder pieces. They go to Depth.Collar, apart
        // from the badge at Depth.Belt, and side mirrors them by changing the sign of x.
        puppet.OnTrunk(Depth.Collar, paper =>
        {
            foreach (int side in new[] { -1, 1 })
                puppet.Trim(paper, Shape.Blob($"{side * 34},-6! {side * 60},-2 {side * 82},20 {side * 84},48! {side * 56},40 {side * 38},22!"), Blue, 2.6f, 5);
        });
    }

    static void Bandages(Puppet puppet)
    {
        foreach (var side in new[] { Side.Left, Side.Right })
        {
            // Bands are 0.14 long but start 0.125 apart, so neighbours overlap by 0.015 and leave
            // no skin between them: the first runs from 1.28 to 1.42, the fifth from 1.78 to 1.92.
            // The shade alternates between 0 and 0.07 to keep the turns apart. Limbs.Band returns
            // a part, which is applied to the puppet at once.
            for (int i = 0; i < 5; i++)
                Limbs.Band(Hue.Cream.Shade(i % 2 * 0.07f), 1.28f + i * 0.125f, 1.42f + i * 0.125f, only: side, width: 1.12f)(puppet);
        }
    }

    /// <summary>The halberd stands beside him while his arms are crossed; small figures hold it.</summary>
    static void Planted(Puppet puppet)
    {
        if (puppet.IsSmall)
            puppet.InHand(Side.Left, paper => Halberd(paper, Stock.Silver));
        else
            puppet.Add(Depth.BehindBody, paper =>
            {
                // Halberd is drawn around a point partway down its shaft, so the origin has to be
                // lifted 336 above the floor for the foot to come near the ground.
                using (paper.At(196, Puppet.FLOOR - 336, 1, -2))
                    Halberd(paper, Stock.Silver);
            });
    }

    /// <summary>The halberd keeps the gate shut.</summary>
    static void Bolt(Puppet puppet) => puppet.Add(Depth.Cape, paper =>
    {
        // A turn of 91 lays the upright weapon almost level, across the leaves that Gate puts on
        // the backdrop.
        using (paper.At(340, 800, 0.92f, 91))
            Halberd(paper, Stock.Silver);
    });

    /// <summary>
    /// Coordinates are relative to the grip: the head lies at negative y, with its tip at -452, and
    /// the blade points to negative x. Callers set place, scale and turn beforehand, and choose the
    /// steel.
    /// </summary>
    static void Halberd(Paper paper, Stock steel)
    {
        Forge.Shaft(paper, 330, 340, Hue.Wood, orange, 8.5f, 4);
        paper.Lay(Shape.Blob("-9,-312! -9,-210! -50,-190 -106,-150! -128,-254 -104,-352! -52,-320"), steel, 8);
        // This pale sliver follows the blade's outer edge and must come after the blade, or it
        // would be covered.
        paper.Lay(Shape.Blob("-100,-160! -116,-254 -96,-342! -106,-352 -128,-254 -108,-150!"), Hue.Of("#F4F7FF"), 1);
        paper.Lay(Shape.Blob("9,-300! 9,-228! 60,-256 74,-290!"), steel, 6);
        paper.Lay(Shape.Blob("0,-452! 16,-384 11,-318! -11,-318! -16,-384"), steel, 6);
        paper.Lay(Strip.Of("8,-216 40,-180 24,-130 56,-86", 6, 13, 11, 0), orange, 4);
    }

    static void Key(Puppet puppet) => puppet.Add(Depth.Cape, paper =>
    {
        // Tied to the neck, so the key moves with the body when the pose changes.
        using (paper.At(puppet.Neck.X + 20, puppet.Neck.Y + 90, 1.06f, 38))
        {
            // Subtracting the circle cuts a real hole through the bow, so whatever lies behind
            // shows there. The path is disposed when the callback ends, after it has been laid.
            using var bow = Shape.Flower(0, -250, 78, 4, 45).Op(Shape.Circle(0, -250, 30), SKPathOp.Difference);
            paper.Lay(Shape.Box(-13, -190, 26, 470, 5), Stock.Copper, 8);
            paper.Lay(bow, Stock.Copper, 7);
            paper.Lay(Shape.Corners(10, 180, 74, 180, 74, 206, 48, 206, 48, 226, 74, 226, 74, 264, 10, 264), Stock.Copper, 6);
            foreach (float y in new[] { -182f, 150 })
                paper.Lay(Shape.Box(-20, y, 40, 16, 4), Stock.Gold, 3);
        }
    });

    /// <summary>The leaf of the gate that gives way under his hand.</summary>
    static void Leaf(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // The origin is the left palm's x at floor height, so the leaf stays under the hand if the
        // arm is moved, while its foot stays on the ground.
        using (paper.At(Hands.Palm(puppet, Side.Left).X, Puppet.FLOOR))
        {
            paper.Lay(Shape.Blob("-120,-1040! 34,-950! 34,6! -120,44!"), Stock.Printed(Hue.Of("#8A5238"), Pattern.Stripes, Hue.Of("#74432F"), 3), 10);
            paper.Lay(Shape.Blob("34,-950! 58,-940! 58,0! 34,6!"), Hue.Of("#C98A55"), 2);
            foreach (float y in new[] { -850f, -420, -90 })
            {
                paper.Lay(Shape.Blob(FormattableString.Invariant($"-120,{y - 22}! 40,{y}! 40,{y + 30}! -120,{y + 14}!")), Stock.Copper, 4);
                // Each nail sits 54 further right and 6 lower than the last, in keeping with the
                // slant of the strap, whose top edge falls 22 over a width of 160.
                for (int i = 0; i < 3; i++)
                    paper.Lay(Shape.Circle(-94 + i * 54, y + 1 + i * 6, 8), Stock.Gold, 2);
            }
        }
    });

    /// <summary>Two leaves of a great gate; the gap between them in dots.</summary>
    static void Gate(Puppet puppet, float gap) => puppet.Add(Depth.Backdrop, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            // The leaf is drawn to the right of x = 0, and the last argument, true for side -1,
            // turns it into its mirror image. Both origins stand at 360 when gap is 0, so the
            // leaves meet; a gap of 20 would put them at 340 and 380.
            using (paper.At(360 + side * gap, 0, 1, 0, side < 0))
            {
                paper.Lay(Shape.Blob("0,190! 120,212 236,300 262,420! 262,1150! 0,1150!"), Stock.Printed(Hue.Of("#8A5238"), Pattern.Stripes, Hue.Of("#74432F"), 3), 10);
                foreach (float y in new[] { 400f, 720, 1020 })
                {
                    paper.Lay(Shape.Box(0, y, 250, 30, 4), Stock.Copper, 4);
                    // Nails fall at 34, 96, 158 and 220, inside the strap's width of 250, and y +
                    // 15 is the middle of its height of 30.
                    for (int i = 0; i < 4; i++)
                        paper.Lay(Shape.Circle(34 + i * 62, y + 15, 9), Stock.Gold, 2);
                }
            }
        }
    });
}
