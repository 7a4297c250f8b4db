/*
 * Draws a sleepy pharmacist in two variants, one with a syringe and one with two bottles. The
 * dress is written out once in the base look and both guises use it. Callbacks attach hair, vials,
 * winged sleeves, the watch and the held things to the puppet, each at its own depth. Butterfly is
 * the shared motif for the hair ornament and the swarm; the sleeve wings are separate shapes.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Shiori, pharmacist of dreams: a mint bob, dark rings under half-closed eyes, sleeves like butterflies.</summary>
static class Shiori
{
    /// <summary>
    /// The looks below read these while the class is being initialised, in the order of
    /// declaration, so new colours belong up here as well.
    /// </summary>
    static readonly SKColor mint = Hue.Of("#8ED8B4"), white = Hue.Of("#FBFAF6"), lilac = Hue.Of("#B59BDC"), poison = Hue.Of("#7CC242"), ink = Hue.Of("#3C3558");

    static readonly Look everyday = new()
    {
        Build = Build.Woman with { Leg = 440 }, Skin = Hue.Of("#FBE7DC"), Rim = lilac,
        Pose = Poses.Stand with { LeftArm = new(46, 122), LeftHeld = -16, RightArm = new(30, -128, 0.9f, 0.72f), RightHand = Gesture.Rest, NearArm = Side.Right, Tilt = -9, Turn = -0.25f, Wind = 0.08f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#5FA83A"), Tall: 0.88f, Lid: 0.46f, Lash: 0.95f, Height: 17), Brows = new(mint.Shade(0.45f), 0.85f, -9, -4), Mouth = Mouth.Yawn, Jaw = Jaw.Lady, BlushStrength = 0.12f, Marks = Rings,
        },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(Stock.Printed(lilac, Pattern.Stripes), 0), Footwear.Shoes(ink, mint, true), Limbs.Arms(), Tops.Neck(), Tops.Shirt(Stock.Printed(lilac.Lit(0.35f), Pattern.None)),
            Cloth.Panels([ink, ink, ink, ink], 0.74f, 18, Hem.Straight, isTrimmed: false), Cloth.Panels([white, white, null, white, white], 1.18f, 40, Hem.Straight, 0.8f), Tops.Jacket(white, 1.04f, 0.34f), Vials, Tops.Belt(ink, 0.8f, 0.06f, 9), Butterflies,
        ],
        Weapon = [puppet => Syringe(puppet, Side.Left)],
        Props = [Watch],
    };

    /// <summary>
    /// The second guise replaces the syringe with one bottle per hand, so its pose sets a held
    /// angle for both. Watch is repeated because the new list of props takes the place of the old
    /// one.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [320101] = everyday,
        [320102] = everyday with
        {
            Pose = Poses.Dance with { LeftArm = new(56, 104), LeftHeld = -158, RightArm = new(48, 66), RightHand = Gesture.Grip, RightHeld = 152, RightLeg = new(14, 2), LeftLeg = new(8, 0), IsRightFootFree = false, Tilt = 7, Turn = -0.4f, Wind = 0.15f },
            Face = everyday.Face with { Mouth = Mouth.Smirk },
            Weapon = [puppet => Bottle(puppet, Side.Left, poison, Hue.Of("#D8F08C")), puppet => Bottle(puppet, Side.Right, lilac.Shade(0.15f), Hue.Of("#F2B6E0"))],
            Props = [Watch, Swarm],
            Headpiece = Headpieces.Tiara(Stock.Silver, poison),
        },
    };

    /// <summary>
    /// One half is written with positive x and multiplied by -1 or 1, which keeps the rings even
    /// under both eyes.
    /// </summary>
    static void Rings(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
            paper.Flat(Shape.Blob($"{side * 20},42 {side * 44},50 {side * 66},38! {side * 62},54 {side * 42},62 {side * 24},54"), lilac.Shade(0.15f).Fade(0.55f));
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, mint);
            hair.Sheet("0,-138 78,-122 122,-60 134,30 142,104! 0,112 -142,104! -134,30 -122,-60 -78,-122", hair.Dark, 8);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, mint);
            // The two side sheets have the same outline, but the one with positive x is shaded by
            // 0.08. Both come before the blunt fringe, which therefore lies over their upper ends.
            foreach (int side in new[] { -1, 1 })
                hair.Sheet($"{side * 84},-70! {side * 118},-60 {side * 128},20 {side * 138},108! {side * 92},112! {side * 88},40 {side * 92},-20", side < 0 ? mint : mint.Shade(0.08f), 6);
            Fringe.Blunt(hair, -2);
            hair.Lock("10,-136 -8,-170 -34,-166", mint, 4, 6, 8, 0);
        });
        puppet.OnHead(Depth.Hat, paper => Butterfly(paper, 96, -92, 0.62f, 18, lilac, ink));
    }

    static void Vials(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Blob($"{side * 6},12! {side * 30},-20! {side * 60},0 {side * 52},44! {side * 26},62"), white.Shade(0.05f), 5);
        // Each vial is placed by one point: for y 128 the glass spans 108 to 140 and the stopper
        // 102 to 110, overlapping by 2 so that no gap shows.
        foreach (var (x, y, color) in new[] { (-48f, 128f, poison), (-34f, 132f, lilac), (36f, 128f, Hue.Rose), (50f, 126f, mint) })
        {
            paper.Lay(Shape.Box(x - 6, y - 20, 12, 32, 5), Stock.Glass(color, 0.85f), 2);
            paper.Lay(Shape.Box(x - 5, y - 26, 10, 8, 2), Hue.Wood.Lit(0.3f), 1.5f);
        }
        // The pockets must follow the vials. Their upper edge at y 130 hides the ends of the
        // glass, which reach 138 to 144, so the vials seem to stand inside.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Box(side * 42 - 17, 130, 34, 34, 4), white.Shade(0.03f), 3);
    });

    /// <summary>Sleeves that open into wings.</summary>
    static void Butterflies(Puppet puppet)
    {
        // Plain returns a part, which is called on the puppet straight away so that the sleeves
        // are added before their wings.
        Sleeves.Plain(white, 1.7f, 1.24f)(puppet);
        foreach (var side in new[] { Side.Left, Side.Right })
        {
            // Declared inside the loop, so each callback holds the arm of its own side.
            var arm = puppet.Arm(side);
            puppet.Add(Depth.Sleeve, paper =>
            {
                var wrist = arm.At(1.74f);
                // The wing pair is uneven and drawn for one side only; the last argument flips it
                // for the left arm. Inside this block the wrist is the origin, which is why the
                // wing shapes start near 0,0.
                using (paper.At(wrist.X, wrist.Y, 1.1f, (int)side * 8, side == Side.Left))
                {
                    paper.Lay(Shape.Blob("0,-8! 44,10 66,58 42,84 16,62 -4,16!"), Stock.Printed(mint, Pattern.Dots, white), 6);
                    paper.Lay(Shape.Blob("4,2! -6,48 -34,86 -54,66 -40,26 -12,0!"), Stock.Printed(lilac, Pattern.Dots, white), 5);
                    paper.Lay(Shape.Circle(40, 50, 9), ink.Lit(0.2f), 1);
                    paper.Lay(Shape.Circle(-34, 56, 7), ink.Lit(0.2f), 1);
                }
                // Back in the puppet's own coordinates, the cuff runs along the arm from 1.62 to
                // 1.84. It encloses the wrist point at 1.74 and, being laid last, hides the roots
                // of the wings.
                paper.Lay(Tube.Of(puppet, arm, 1.62f, 1.84f, 16, 17), mint, 3);
            }, side);
        }
    }

    /// <summary>
    /// The hand's origin lies near the lower end of the barrel: barrel and needle point to negative
    /// y, the plunger to positive y. The needle is laid first so that the barrel covers its base.
    /// </summary>
    static void Syringe(Puppet puppet, Side side) => puppet.InHand(side, paper =>
    {
        Forge.Blade(paper, 130, 230, 4.5f);
        paper.Lay(Shape.Box(-17, -136, 34, 140, 7), Stock.Glass(poison, 0.8f), 5);
        // The marks sit 24 apart and run from x -15 to -3, inside the barrel whose edge is at -17.
        foreach (float y in new[] { -112f, -88, -64 })
            paper.Line(Shape.Curve([new(-15, y), new(-3, y)]), white, 2.4f);
        paper.Lay(Shape.Box(-22, -142, 44, 12, 4), Stock.Silver, 3);
        paper.Lay(Shape.Box(-26, 0, 52, 11, 4), Stock.Silver, 3);
        // The rod spans y 8 to 52 and so reaches under the flange, which ends at 11, and under the
        // thumb rest, which starts at 48.
        paper.Lay(Shape.Box(-4, 8, 8, 44, 2), Stock.Silver, 3);
        paper.Lay(Shape.Box(-17, 48, 34, 10, 4), Stock.Silver, 3);
    });

    static void Bottle(Puppet puppet, Side side, SKColor glass, SKColor drop) => puppet.InHand(side, paper =>
    {
        // Shifts the canvas itself rather than opening a block, so it holds for the rest of this
        // callback: the neck at y -70 is painted at -82. Keep it ahead of the shapes.
        paper.Canvas.Translate(0, -12);
        paper.Lay(Shape.Blob("-12,-70! 12,-70! 14,-34 40,-8 44,40 28,62 -28,62 -44,40 -40,-8 -14,-34"), Stock.Glass(glass, 0.85f), 6);
        // The liquid starts at y 4 and stays within the glass, leaving the shoulders of the bottle
        // clear. The label covers it, with the star at the label's centre, y 28.
        paper.Lay(Shape.Blob("-38,4! 38,4! 40,40 26,56 -26,56 -40,40"), glass.Shade(0.1f), 1);
        paper.Lay(Shape.Box(-20, 14, 40, 28, 3), white, 2);
        paper.Flat(Shape.Star(0, 28, 9, 6, 0.4f), glass.Shade(0.2f));
        paper.Lay(Strip.Of("0,-74 -4,-130 6,-210 -8,-290", 9, 8, 7, 0), Stock.Glass(drop, 0.9f), 3);
    });

    static void Watch(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        paper.Line(Shape.Curve("-30,184 4,214 36,232"), Hue.Gold, 3);
        // Laid after the chain, whose end at 36,232 disappears under the case; that reaches up to
        // y 225.
        paper.Lay(Shape.Circle(40, 250, 25), Stock.Gold, 5);
        paper.Lay(Shape.Circle(40, 250, 19), white, 1);
        // All five pills fit the dial of radius 19: the furthest centre is about 12 from the
        // middle, and a pill adds 5.
        foreach (var (x, y, color) in new[] { (33f, 246f, Hue.Rose), (46f, 243f, mint), (41f, 257f, lilac), (50f, 256f, poison), (31f, 258f, Hue.Gold) })
            paper.Lay(Shape.Oval(x, y, 5, 4), color, 1, 0.6f);
    });

    /// <summary>
    /// Places are fixed in the picture, not tied to the pose. The flag picks mint or lilac, three
    /// of each.
    /// </summary>
    static void Swarm(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        foreach (var (x, y, scale, turn, isMint) in new[] { (120f, 240f, 1.1f, -24f, true), (210f, 130f, 0.8f, 16f, false), (630f, 230f, 1.1f, 22f, false), (520f, 120f, 0.7f, -10f, true), (60f, 880f, 0.7f, 14f, false), (664f, 900f, 0.75f, -18f, true) })
            Butterfly(paper, x, y, scale, turn, isMint ? mint : lilac, ink);
    });

    /// <summary>
    /// Size and turn apply to the whole insect: at 0.62 the upper wings, 66 wide at scale 1, reach
    /// about 41. Lower wings come first, upper wings over them, and the body last to hide where
    /// they all meet.
    /// </summary>
    internal static void Butterfly(Paper paper, float x, float y, float scale, float turn, SKColor color, SKColor body)
    {
        using (paper.At(x, y, scale, turn))
        {
            foreach (int side in new[] { -1, 1 })
            {
                paper.Lay(Shape.Blob($"0,4! {side * 34},10 {side * 44},40 {side * 24},52 {side * 8},34"), color.Shade(0.12f), 4);
                paper.Lay(Shape.Blob($"0,4! {side * 18},-34 {side * 58},-48 {side * 66},-18 {side * 40},8"), color, 4);
                paper.Lay(Shape.Circle(side * 46, -24, 8), body.Lit(0.25f), 1);
                paper.Line(Shape.Curve($"0,-10 {side * 6},-30 {side * 16},-38"), body, 2);
            }
            paper.Lay(Shape.Oval(0, 8, 5, 21), body, 2);
        }
    }
}
