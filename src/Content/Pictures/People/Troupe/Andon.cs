/*
 * Describes one figure as two Look values, listed by number in Guises, the second derived from the
 * first. A Look holds callbacks that take a Puppet and hang layers on its head, trunk or hands,
 * each at a Depth. Hair, Patches, Thorn, LampGun and Shadow are such callbacks, while Mask only
 * paints on a Paper that Hair has already placed. The colours at the top are shared by all of
 * them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Andon, who steals shadows: a mask pushed aside, a black coat that flashes orange.</summary>
static class Andon
{
    /// <summary>
    /// Static fields are set in the order they are written, so the colours stand above everyday,
    /// and everyday above Guises; lower down they would be read while still at their defaults.
    /// </summary>
    static readonly SKColor violet = Hue.Of("#8E86A8"), ink = Hue.Of("#2E2638"), orange = Hue.Of("#F0832E"), bone = Hue.Of("#F2E6CE");

    /// <summary>
    /// StylePictures replaces Rim with gold or silver for the rarities Ss and S, so the orange edge
    /// remains only on the others.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Slim, Skin = Hue.Of("#F7DCC4"), Rim = orange,
        Pose = Poses.Crouch with { RightHeld = 64, Wind = 0.55f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#D8762A"), Wide: 0.96f, Tall: 0.66f, Lid: 0.28f, Slant: 5, Lash: 0.75f, Apart: 40, Height: 16), Brows = new(violet.Shade(0.5f), 0.9f, 10, -10), Nose = Nose.Straight,
            Mouth = Mouth.Smirk, Jaw = Jaw.Slim, BlushStrength = 0.12f,
        },
        Hair = puppet => Hair(puppet, isMaskWorn: false),
        Dress = [.. coat],
        Weapon = [Thorn],
        WeaponHand = Side.Right,
        Props = [Shadow],
    };

    /// <summary>
    /// Both entries start from everyday, so a change there reaches 120202 wherever it sets no value
    /// of its own, as with the coat and the Shadow prop. Hair has to be given anew because the
    /// choice of mask is fixed inside the lambda.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [120201] = everyday,
        [120202] = everyday with
        {
            Pose = Poses.Aim with { LeftArm = new(44, 152, 0.95f), RightArm = new(34, -70, 0.95f, 0.82f), RightHand = Gesture.Grip, LeftHeld = -4, RightHeld = -84, NearArm = Side.Right, LeftLeg = new(22, 8), Wind = 0.7f, Tilt = 4 },
            Face = everyday.Face with { Mouth = Mouth.Flat },
            Hair = puppet => Hair(puppet, isMaskWorn: true),
            Weapon = [puppet => LampGun(puppet, Side.Left), puppet => LampGun(puppet, Side.Right)],
            WeaponHand = Side.Left,
        },
    };

    /// <summary>
    /// A property and not a field: it is evaluated when everyday spreads it into Dress, whereas a
    /// static field at this place would still be null then.
    /// </summary>
    static Part[] coat =>
    [
        Limbs.Legs(ink), Footwear.Boots(ink.Lit(0.12f), orange, Hue.Ink, 1.34f), Trousers.Of(Stock.Printed(violet.Shade(0.5f), Pattern.Stripes), 1.5f, 1.05f), Limbs.Arms(), Tops.Neck(),
        Capes.Cape(Stock.Printed(ink, Pattern.None), Stock.Printed(orange, Pattern.Scales), 0.66f, 0.92f, Hem.Ragged, 4),
        Tops.Shirt(bone), Cloth.Panels([ink, null, null, null, ink], 1.15f, 46, Hem.Pointed, 0.7f), Tops.Jacket(ink, 1.05f, 0.26f, 8), Tops.Belt(orange, 0.78f, 0.07f, 7),
        Sleeves.Plain(ink, 1.9f, 1.24f, orange), Patches,
    ];

    static void Patches(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        paper.Lay(Shape.Blob("-8,6! -34,-26! -66,6 -62,40! -38,34"), ink.Lit(0.08f), 5);
        paper.Lay(Shape.Blob("8,6! 34,-26! 66,6 62,40! 38,34"), ink.Lit(0.08f), 5);
        foreach (var (x, y, turn, color) in new[] { (-44f, 74f, 8f, violet), (46f, 120f, -12f, orange), (-42f, 176f, -6f, bone) })
        {
            // The patch is built around the origin, so the turn spins it about its own middle. Its
            // stitches run from 8 to 14 units out and straddle the cloth's edge at 11.
            using (paper.At(x, y, 1, turn))
            {
                paper.Lay(Shape.Box(-11, -12, 22, 24, 2), color, 2);
                paper.Line(Shape.Curve("-14,-6 -8,-6"), bone, 1.8f);
                paper.Line(Shape.Curve("8,7 14,7"), bone, 1.8f);
            }
        }
    });

    static void Hair(Puppet puppet, bool isMaskWorn)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, violet);
            hair.Lock("70,40 150,90 170,190 230,270", hair.Dark, 7, 14, 26, 22, 0);
            hair.Lock("66,30 160,60 196,150 250,176", violet, 6, 12, 24, 20, 0);
            paper.Lay(Shape.Oval(88, 44, 13, 18), orange, 4);
            Fall.Cropped(hair, 30);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, violet);
            hair.Pair("92,-50 112,10 100,70 108,112", violet, 5, 10, 13, 10, 0);
            Fringe.Parted(hair, 26);
            hair.Lock("4,-134 16,-90 -10,-50 6,2", hair.Light, 5, 8, 14, 11, 0);
        });
        // A worn mask moves to the near layer and follows the turn of the head by 17 units for
        // each whole Turn, so 0.2 shifts it by 3.4. Pushed aside, it sits at a fixed spot, smaller
        // and tilted, and gets a crimson cord.
        puppet.OnHead(isMaskWorn ? Depth.Near : Depth.Hat, paper =>
        {
            if (!isMaskWorn)
                paper.Line(Shape.Curve("-100,-70 -30,-120 60,-118 104,-74"), Hue.Crimson, 4);
            using (isMaskWorn ? paper.At(puppet.Pose.Turn * 17, 18, 1.1f) : paper.At(104, -92, 0.62f, 24))
                Mask(paper);
        });
    }

    static void Mask(Paper paper)
    {
        paper.Lay(Shape.Blob("0,-66 62,-78! 92,-40 84,10 46,52 0,74! -46,52 -84,10 -92,-40 -62,-78!"), bone, 7);
        // Both halves come from the same points, with side -1 mirrored. The mouth stays outside
        // the loop because it is lopsided.
        foreach (int side in new[] { 1, -1 })
        {
            using (paper.At(0, 0, isMirrored: side < 0))
            {
                paper.Flat(Shape.Blob("14,-6! 34,-24 66,-30! 56,-8 32,2"), Hue.Ink);
                paper.Flat(Shape.Circle(42, -13, 5.5f), orange);
                paper.Flat(Shape.Blob("18,-34! 46,-54 74,-52! 48,-44 24,-28"), Hue.Crimson);
                paper.Line(Shape.Curve("50,12 66,8 76,-4"), Hue.Crimson, 4);
            }
        }
        paper.Line(Shape.Curve("-24,36 -8,44 10,42 30,28"), Hue.Crimson, 4.5f);
    }

    static void Thorn(Puppet puppet) => puppet.InHand(Side.Right, paper =>
    {
        Forge.Blade(paper, 22, 300, 8, 14, new Stock(ink, Foil.Silver), bone);
        Forge.Hilt(paper, ink, orange, 24, 34);
    });

    static void LampGun(Puppet puppet, Side side) => puppet.InHand(side, paper =>
    {
        // A grip at right angles, a trigger, and a square paper lamp for a drum.
        var iron = new Stock(ink.Lit(0.1f), Foil.Copper);
        paper.Lay(Shape.Blob("-12,-22! 12,-22! 16,8 60,16! 62,42! -4,36! -14,10"), ink.Lit(0.2f), 5);
        paper.Line(Shape.Curve("12,-24 38,-20 36,8"), orange, 5);
        paper.Lay(Shape.Box(-13, -196, 26, 180, 4), iron, 5);
        paper.Glow(0, -92, 84, Hue.Amber, 0.6f);
        paper.Lay(Shape.Box(-34, -132, 68, 82, 5), Stock.Printed(Hue.Of("#FFD98A"), Pattern.None), 6);
        // The slats are 6 wide and reach from -34 to 34, flush with the lamp's box; the caps after
        // them stand out 5 more on both sides.
        foreach (float x in new[] { -34f, -3, 28 })
            paper.Lay(Shape.Box(x, -134, 6, 86, 1), ink, 2);
        foreach (float y in new[] { -138f, -52 })
            paper.Lay(Shape.Box(-39, y, 78, 10, 2), ink, 3);
        paper.Lay(Shape.Box(-18, -208, 36, 16, 4), iron, 3);
    });

    /// <summary>A folded shadow, carried like a newspaper.</summary>
    static void Shadow(Puppet puppet)
    {
        // The place is taken from the left arm's start, so the bundle moves along when a pose or
        // build shifts it.
        var arm = puppet.Arm(Side.Left);
        puppet.Add(Depth.Palm, paper =>
        {
            using (paper.At(arm.Start.X - 14, arm.Start.Y + 42, 1, -64))
            {
                paper.Lay(Shape.Blob("-74,-22! 78,-26! 88,-6! 84,22! -70,26!"), Hue.Of("#1C1426"), 6);
                paper.Lay(Shape.Blob("-66,-14! 74,-19! 80,6! -64,12!"), Hue.Of("#3A2E4C"), 2);
                paper.Flat(Shape.Circle(-44, -3, 6), bone.Fade(0.8f));
                paper.Flat(Shape.Circle(-26, -4, 6), bone.Fade(0.8f));
            }
        });
    }
}
