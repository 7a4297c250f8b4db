/*
 * Puts together a single Look and lists it under one number. Nose, mouth, brows and ears of the
 * common face are switched off; Snout paints its own features over it, and Horns fills the place
 * of hair. Belly and Knot draw in the trunk's coordinates and Brush in the hand's, while Wings and
 * Duck use Add and place themselves in the picture, Wings by the neck and hips, Duck at fixed
 * spots.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Awamaru, the smallest dragon: pearl scales, tiny wings, a towel for a cape and a bubble on the snout.</summary>
static class Awamaru
{
    static readonly SKColor pearl = Hue.Of("#F2EEF0"), pink = Hue.Of("#F59AB0"), jade = Hue.Of("#4DB79A"), soap = Hue.Of("#8FD0EA");

    /// <summary>
    /// The brows vanish through a thickness of 0, and Nose.None and Mouth.Hidden make room for
    /// Snout; without Over the face would have neither nostrils nor mouth.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Child with { Leg = 196, Trunk = 190, Arm = 134, Head = 1.16f, Shoulder = 60, Chest = 82, Waist = 108, Hip = 90, Limb = 1.3f, Neck = 30 }, Skin = pearl, Rim = pink, Zoom = 1.3f,
        Pose = Poses.Stand with { LeftArm = new(56, 120, 0.9f), LeftHeld = -12, RightArm = new(66, 118), RightHand = Gesture.Open, LeftLeg = new(14, 4), RightLeg = new(16, 10), Tilt = 7, Turn = 0.05f },
        Face = new Face { Eyes = new(Hue.Of("#48B7C8"), Gaze.Bead, 1.24f, 1.16f, Apart: 54, Height: 0), Brows = new(Thick: 0), Nose = Nose.None, Mouth = Mouth.Hidden, Jaw = new Jaw(108, 92, 78, 46, 106, Crown: -112), HasEars = false, Blush = pink, BlushStrength = 0.75f, Over = Snout },
        Hair = Horns,
        Dress = [Limbs.Legs(), Footwear.Round(pearl, pink), Limbs.Trunk(Stock.Printed(pearl, Pattern.Scales, soap.Fade(0.55f))), Limbs.Arms(), Tops.Neck(), Belly, Capes.Cape(Stock.Printed(jade, Pattern.Checks, jade.Lit(0.3f)), Hue.Cream, 0.74f, 1.02f, Hem.Straight, 4), Knot, Wings],
        Weapon = [Brush],
        Props = [Duck],
    };

    public static readonly Guises Guises = new() { [610201] = everyday };

    static void Snout(Paper paper)
    {
        paper.Lay(Shape.Blob("-46,52 -28,32 0,28 28,32 46,52 40,82 0,92 -40,82"), pearl.Lit(0.3f), 5);
        foreach (int side in new[] { -1, 1 })
            paper.Flat(Shape.Oval(side * 16, 47, 4.5f, 3.4f), pink.Shade(0.25f));
        paper.Line(Shape.Curve("-22,68 -10,76 0,70 10,76 22,68"), Hue.Of("#8A3A55"), 3.4f);
        paper.Lay(Shape.Blob("14,74! 22,72! 19,84!"), SKColors.White, 1);
        // The bubble follows the other features because it overlaps the right end of the snout,
        // and its white glint has to come after it.
        paper.Lay(Shape.Circle(44, 28, 31), Stock.Glass(soap, 0.5f), 4, 2);
        paper.Flat(Strip.Of("24,16 32,6 42,2", 0, 4, 0), SKColors.White);
    }

    static void Horns(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            foreach (int side in new[] { -1, 1 })
            {
                // One string serves both sides, since side flips the sign of each x. The paler
                // shape repeats the outline in a smaller size and must follow it.
                paper.Lay(Shape.Blob($"{side * 88},-30! {side * 150},-72! {side * 146},-22! {side * 164},10! {side * 92},30!"), pink, 7);
                paper.Lay(Shape.Blob($"{side * 90},-18! {side * 132},-46! {side * 130},-14! {side * 140},4! {side * 92},18!"), pink.Lit(0.4f), 2);
                paper.Lay(Strip.Of($"{side * 46},-98 {side * 66},-146 {side * 54},-184", 17, 13, 0), Hue.Of("#FFE3A6"), 6);
            }
        });
        // Each spike is worked out from its size: 34 at y -116 puts the base at -102, 23.8 to
        // either side, and the tip at -163.6. Such fractions are why the text is formatted
        // invariantly. The big spike is last, so it stands in front of the two whose bases it
        // overlaps.
        puppet.OnHead(Depth.Hat, paper =>
        {
            // A crest of three soft spikes, and scales that shine.
            foreach (var (x, y, size) in new[] { (-25f, -106f, 24f), (25f, -106f, 24f), (0f, -116f, 34f) })
                paper.Lay(Shape.Blob(FormattableString.Invariant($"{x - size * 0.7f},{y + 14}! {x - size * 0.3f},{y - size * 0.7f} {x},{y - size * 1.4f}! {x + size * 0.3f},{y - size * 0.7f} {x + size * 0.7f},{y + 14}!")), jade, 4);
            foreach (var (x, y) in new[] { (-64f, -66f), (-46f, -76f), (-74f, -46f), (64f, -66f), (46f, -76f), (74f, -46f) })
                paper.Line(Shape.Curve([new(x - 8, y), new(x, y + 6), new(x + 8, y)]), soap.Fade(0.8f), 2.6f);
        });
    }

    static void Belly(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        paper.Lay(Shape.Blob("-34,16! 34,16! 62,110 62,190 34,238 0,248 -34,238 -62,190 -62,110"), pink.Lit(0.45f), 3);
        foreach (float y in new[] { 62f, 104, 146, 188 })
            paper.Line(Shape.Curve([new(-52, y), new(0, y + 10), new(52, y)]), pink.Fade(0.7f), 3);
    });

    static void Knot(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        // The stock repeats that of the cape in Dress, which makes knot and cape one towel; change
        // both together.
        paper.Lay(Shape.Blob("-58,-8 0,16 58,-8 62,20 0,44 -62,20"), Stock.Printed(jade, Pattern.Checks, jade.Lit(0.3f)), 6);
        paper.Bow(0, 26, 54, jade, jade.Lit(0.2f));
    });

    /// <summary>
    /// The wing is outlined around its root at 0,0 and then moved to 64 beside and 70 below the
    /// neck, so it follows the build and pose.
    /// </summary>
    static void Wings(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Blob($"0,0! {side * 80},-84! {side * 150},-76! {side * 128},-30! {side * 146},16! {side * 104},20! {side * 92},58! {side * 50},36!").Moved(puppet.Neck.X + side * 64, puppet.Neck.Y + 70), pink, 7);
        // The tail leaves the hips on one side only and thins from 34 to 0, with one width for
        // each of its four points. The jade tip shares the last point's x and spans from 42 above
        // the hips to 12 below, hiding the thin end.
        paper.Lay(Strip.Of([puppet.Hips + new SKPoint(40, 60), puppet.Hips + new SKPoint(130, 120), puppet.Hips + new SKPoint(186, 66), puppet.Hips + new SKPoint(176, 0)], [34, 27, 17, 0]), Stock.Printed(pearl, Pattern.Scales, soap), 7);
        paper.Lay(Shape.Blob("0,-34! 22,-8 0,20! -22,-8").Moved(puppet.Hips.X + 176, puppet.Hips.Y - 8), jade, 4);
    });

    static void Brush(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Blob("-9,100! 9,100! 11,-80 40,-122 44,-206 26,-238 -26,-238 -44,-206 -40,-122 -11,-80"), Hue.Of("#E3B36B"), 7);
        // The bristles start 12 apart but their middles are 13 apart, so the row bulges slightly
        // outwards. The foam is laid last, over the end of the brush.
        for (int i = 0; i < 6; i++)
            paper.Lay(Strip.Of([new(-30 + i * 12, -216), new(-32 + i * 13, -170), new(-30 + i * 12, -130)], [4.6f, 5.4f, 4.6f]), Hue.Cream, 3);
        paper.Lay(Shape.Circle(0, 82, 5), jade, 1);
        foreach (var (x, y, size) in new[] { (-36f, -222f, 19f), (-12f, -240f, 23f), (18f, -232f, 19f) })
            paper.Lay(Shape.Circle(x, y, size), SKColors.White, 3);
    });

    static void Duck(Puppet puppet)
    {
        puppet.Add(Depth.Air, paper =>
        {
            using (paper.At(570, 1072, 1.3f))
            {
                paper.Lay(Shape.Blob("-50,4! -44,44 0,54 46,40 58,-10! 30,4 10,0"), Hue.Of("#FFD34E"), 7);
                paper.Lay(Shape.Circle(-26, -16, 29), Hue.Of("#FFD34E"), 5);
                paper.Lay(Shape.Blob("-50,-16! -76,-8! -50,2!"), Hue.Amber, 3);
                paper.Flat(Shape.Circle(-34, -22, 4.5f), Hue.Ink);
                paper.Lay(Shape.Blob("-4,16! 30,8 34,26 12,36"), Hue.Of("#FFE48A"), 3);
            }
            // These bubbles are outside the scaled block, so their numbers are picture coordinates
            // and not the duck's.
            foreach (var (x, y, size) in new[] { (560f, 330f, 34f), (626f, 260f, 20f), (600f, 410f, 15f), (130f, 960f, 26f), (90f, 1040f, 16f) })
                paper.Lay(Shape.Circle(x, y, size), Stock.Glass(soap, 0.5f), 4);
        });
    }
}
