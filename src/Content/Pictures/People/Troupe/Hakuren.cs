/*
 * Builds two looks for one figure, the second a mirrored copy of the first with another weapon,
 * pose and headpiece, and offers them by number through Guises. Robe assembles the clothes from
 * shared parts and two drawn here, Collar and Icicles. The remaining methods paint glasses, hair,
 * weapons and loose paper, placed by the puppet's palm, arm or face where they must follow the
 * pose. Written is the script-covered stock that ties the robe's panels and sleeves to the flying
 * pages.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Hakuren, librarian of frozen letters: silver hair to the knees, half-moon glasses, a robe of pages.</summary>
static class Hakuren
{
    static readonly SKColor silver = Hue.Of("#CDD3E4"), ice = Hue.Of("#BFE0F2"), ink = Hue.Of("#2F3157"), gold = Hue.Of("#E2B650"), page = Hue.Of("#FFFBF0");

    /// <summary>
    /// WeaponHand has to name the same side as the InHand call of the weapon: Bookmark uses the
    /// right, and the second look changes both weapon and side, because Opener uses the left.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Slim with { Shoulder = 66, Chest = 60 }, Skin = Hue.Of("#FBE8DC"), Rim = gold,
        Pose = Poses.Conjure with { LeftArm = new(44, 112), LeftHand = Gesture.Pinch, RightHeld = 3, Tilt = -3, Turn = -0.25f, Wind = 0.12f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#4E86C8"), Wide: 0.96f, Tall: 0.74f, Lid: 0.3f, Lash: 1.05f, Apart: 40, Height: 17), Brows = new(silver.Shade(0.35f), 0.8f, 2, -8), Nose = Nose.Straight, Mouth = Mouth.Calm, Jaw = Jaw.Slim,
            BlushStrength = 0.1f, Over = Glasses,
        },
        Hair = Hair,
        Dress = Robe(ink),
        Weapon = [Bookmark],
        WeaponHand = Side.Right,
        Props = [Letters],
    };

    /// <summary>
    /// Dress and Hair are not named in the second look, so it keeps those of everyday. Letters is
    /// listed again in Props because a new list replaces the old one.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [150201] = everyday,
        [150202] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Guard with { LeftArm = new(30, 158, 0.95f, 0.8f), LeftHeld = -3, RightArm = new(30, -40), RightHand = Gesture.Rest, FarArm = Side.Right, Wind = 0.3f, Draft = -0.1f, LeftLeg = new(6, 2), RightLeg = new(10, 8), Lean = 0, Tilt = 3 },
            Face = everyday.Face with { Mouth = Mouth.Flat, Eyes = everyday.Face.Eyes with { Lid = 0.08f }, Brows = everyday.Face.Brows with { Angle = 10 } },
            Weapon = [Opener],
            WeaponHand = Side.Left,
            Props = [Letters, Pages],
            Headpiece = Headpieces.Plume(page, Stock.Gold),
        },
    };

    static Stock Written => Stock.Printed(page, Pattern.Script, ink.Fade(0.4f), 0.8f);

    /// <summary>
    /// The cloth argument colours the shirt and tabard; legs and shoes stay ink whatever is passed.
    /// Skirt layers go from the longer ice panels, 74 at Depth.UnderSkirt, to the shorter written
    /// ones, 62, so ice points show beneath the pages.
    /// </summary>
    static Part[] Robe(SKColor cloth) =>
    [
        Limbs.Legs(ink), Footwear.Shoes(ink, Stock.Gold), Limbs.Arms(), Tops.Neck(),
        Cloth.Panels([ice, ice, ice, ice, ice, ice], 1.92f, 74, Hem.Pointed, 0.5f, Depth.UnderSkirt),
        Cloth.Panels([Written, Written, Written, Written, Written], 1.66f, 62, Hem.Straight, 0.5f),
        Tops.Shirt(cloth), Cloth.Tabard(Stock.Printed(cloth, Pattern.Hemp), 1.62f, 36), Tops.Belt(gold, 0.7f, 0.07f, 7),
        Sleeves.Bell(Written, ice, 50), Collar, Icicles,
    ];

    static void Glasses(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // Lenses are centred at 41 on either side, flat on top at y 34 and rounded down to 64.
            // Glass is laid first and the wire drawn over it on the same outline, so a change to
            // one string must be made in the other too.
            paper.Lay(Shape.Blob($"{side * 41 - 27},34! {side * 41 + 27},34! {side * 41 + 22},56 {side * 41},64 {side * 41 - 22},56"), Stock.Glass(ice, 0.35f), 2);
            paper.Line(Shape.Blob($"{side * 41 - 27},34! {side * 41 + 27},34! {side * 41 + 22},56 {side * 41},64 {side * 41 - 22},56"), gold.Shade(0.12f), 3);
            // The side pieces begin at 68, which is 41 + 27, the outer corner of the lens. The
            // bridge likewise spans -14 to 14, the inner corners.
            paper.Line(Shape.Curve($"{side * 68},34 {side * 94},26"), gold.Shade(0.12f), 2.6f);
        }
        paper.Line(Shape.Curve("-14,36 0,30 14,36"), gold.Shade(0.12f), 2.8f);
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper => Fall.Long(new Locks(paper, puppet, silver), 620, 1.02f));
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, silver);
            // The side locks go first, so that the parted fringe covers their roots; the shine is
            // added once the hair beneath it is complete.
            hair.Pair("92,-50 114,60 104,190 122,330", silver, 6, 14, 19, 17, 0);
            Fringe.Parted(hair, 18);
            hair.Shine(-100, 66);
        });
    }

    static void Collar(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        foreach (int side in new[] { -1, 1 })
            puppet.Trim(paper, Shape.Blob($"{side * 3},24! {side * 40},-44! {side * 62},-34! {side * 74},14 {side * 38},34"), page, 2.4f);
        paper.Lay(Shape.Blob("0,6! 13,22 0,44! -13,22"), Stock.Glass(Hue.Of("#5FB4E0"), 0.9f), 4);
    });

    /// <summary>Letters frozen in icicles along the sleeves.</summary>
    static void Icicles(Puppet puppet)
    {
        foreach (var side in new[] { Side.Left, Side.Right })
        {
            var arm = puppet.Arm(side);
            puppet.Add(Depth.Cuff, paper =>
            {
                for (int i = 0; i < 3; i++)
                {
                    // Three places along the arm, at 1.18, 1.42 and 1.66, each hung 7 lower than
                    // the last. The small turn comes from the pose's wind: 0.3 gives -3.6.
                    var place = arm.At(1.18f + i * 0.24f) + new SKPoint(0, 26 + i * 7);
                    using (paper.At(place.X, place.Y, 1, puppet.Pose.Wind * -12))
                    {
                        paper.Lay(Shape.Box(-7, 14, 14, 20, 1), page, 1);
                        paper.Lay(Shape.Circle(0, 24, 3), Hue.Crimson, 0, 0);
                        // The ice is laid over letter and seal, so they show through it. Lengths
                        // alternate 66, 88, 66 to avoid an even row.
                        paper.Lay(Shape.Blob($"-13,0! 13,0! 11,34 0,{66 + i % 2 * 22}! -11,34"), Stock.Glass(ice, 0.62f), 4);
                    }
                }
            }, side);
        }
    }

    static void Bookmark(Puppet puppet) => puppet.InHand(Side.Right, paper =>
    {
        Forge.Shaft(paper, 120, 340, ink, Stock.Gold, 6, 3);
        // The middle of the lower edge is at -122 and its corners at -92, which cuts the notch of
        // a ribbon end.
        puppet.Trim(paper, Shape.Blob("-36,-330! 36,-330! 36,-92! 0,-122! -36,-92!"), Stock.Printed(ink, Pattern.Hemp), 5, 8);
        paper.Lay(Shape.Circle(0, -296, 13), Stock.Gold, 3);
        paper.Lay(Shape.Star(0, -212, 30, 6, 0.4f), ice, 4);
        paper.Lay(Strip.Of("0,-300 48,-350 74,-290 66,-200 84,-130", 4, 7, 9, 8, 0), Hue.Crimson, 5);
    });

    static void Opener(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        Forge.Blade(paper, 24, 320, 9, 0);
        using (paper.At(0, -8))
        {
            // The smaller circle is taken out of the larger, leaving a ring 10 wide through which
            // the blade can be seen.
            using var guard = Shape.Circle(0, 0, 30).Op(Shape.Circle(0, 0, 20), SKPathOp.Difference);
            paper.Lay(guard, Stock.Gold, 4);
        }
        Forge.Hilt(paper, ink, Stock.Gold, 22, 36);
    });

    static void Letters(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // A gripping left hand is taken to be busy, so the letter moves to the right palm. In
        // everyday the left hand pinches and keeps it.
        var hand = Hands.Palm(puppet, puppet.Pose.LeftHand == Gesture.Grip ? Side.Right : Side.Left);
        Envelope(paper, hand.X - 26, hand.Y - 60, 1.15f, -14);
    });

    static void Pages(Puppet puppet)
    {
        foreach (var depth in new[] { Depth.Backdrop, Depth.Air })
        {
            puppet.Add(depth, paper =>
            {
                // Adding the depth to the seed gives each layer its own scatter. The scatter thus
                // depends on the numeric values of Depth.
                var chance = new Chance(31 + (int)depth);
                for (int i = 0; i < 7; i++)
                {
                    // Seven steps of 51 degrees make 357, nearly a full ring. The Air layer is
                    // turned by 25, about half a step, so its pages fall between those behind.
                    var place = Knot.Around(360, 620, chance.Between(290, 340), i * 51 + (depth == Depth.Air ? 25 : 0));
                    // Pages closer than 190 to the face are left out to keep it clear. The test
                    // repeats the stretch of y used for drawing, and both must agree. A skipped
                    // page does not draw its size and turn, so moving the face can also change the
                    // pages after it.
                    if ((new SKPoint(place.X, place.Y * 1.2f - 110) - puppet.Face).Length < 190)
                        continue;
                    using (paper.At(place.X, place.Y * 1.2f - 110, chance.Between(0.7f, 1.2f), chance.Between(-50, 50)))
                        paper.Lay(Shape.Blob("-28,-38! 24,-42! 28,36! -24,40!"), Written, 6);
                }
            });
        }
    }

    static void Envelope(Paper paper, float x, float y, float scale, float turn)
    {
        using (paper.At(x, y, scale, turn))
        {
            paper.Lay(Shape.Box(-36, -24, 72, 48, 3), page, 5);
            paper.Lay(Shape.Corners(-34, -23, 34, -23, 0, 8), page.Shade(0.06f), 2);
            paper.Lay(Shape.Circle(0, 4, 9), Hue.Crimson, 3);
            // The ice comes last, over paper, flap and seal, and stands out 6 beyond the envelope
            // on all four sides.
            paper.Lay(Shape.Box(-42, -30, 84, 60, 8), Stock.Glass(ice, 0.4f), 3);
        }
    }
}
