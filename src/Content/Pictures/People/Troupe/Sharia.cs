/*
 * Draws a veiled dancer in two variants, both built on one base look. Veils turns three colours
 * into the full list of dress parts, so the second guise is mostly a recolouring with a new pose,
 * a cape and a pool of light. Top, Sash and Bells are the parts of that dress made here, Hair uses
 * Drop for its hanging beads, and the sickle and props are attached as callbacks that receive the
 * puppet.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Sharia, whose dance melted a desert: a high platinum knot, veils like panes of glass, bells at the ankles.</summary>
static class Sharia
{
    /// <summary>
    /// Keep these ahead of the looks, which read them during static initialisation:
    /// Veils(turquoise, plum, sand) is evaluated while the base look is being created.
    /// </summary>
    static readonly SKColor platinum = Hue.Of("#F1E7CF"), turquoise = Hue.Of("#2BAFA9"), plum = Hue.Of("#6B2D63"), skin = Hue.Of("#9A6244"), sand = Hue.Of("#E7B377");

    static readonly Look everyday = new()
    {
        Build = Build.Woman, Skin = skin, Rim = Stock.Copper,
        Pose = Poses.Dance,
        Face = new Face
        {
            Eyes = new(Hue.Of("#21C1B4"), Wide: 1.02f, Tall: 0.86f, Slant: 5, Lash: 1.35f, Apart: 41, Height: 17) { Shadow = turquoise.Fade(0.55f) }, Brows = new(Hue.Of("#5B3A2E"), 0.85f, 6, -4), Mouth = Mouth.Calm,
            Jaw = Jaw.Lady, Lips = Hue.Of("#C9505A"), Blush = Hue.Of("#D9553F"), BlushStrength = 0.35f, Marks = paper => paper.Flat(Shape.Blob("0,-62! 6,-52 0,-42! -6,-52"), turquoise.Bright(0.4f)),
        },
        Hair = Hair,
        Dress = Veils(turquoise, plum, sand),
        Weapon = [puppet => Sickle(puppet, Stock.Silver)],
        Props = [Rose],
    };

    /// <summary>
    /// Lists are replaced whole, which is why 130102 names Rose again beside Moon; leaving it out
    /// would drop the flower. Its face is a copy of a copy: the eyes change only their lid and keep
    /// the colour and shadow of the base.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [130101] = everyday,
        [130102] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Dance with { LeftArm = new(112, 150), LeftHeld = -20, RightArm = new(92, 124), RightHand = Gesture.Open, Lift = 34, Wind = 0.5f, Draft = -0.2f, LeftLeg = new(6, 2), RightLeg = new(62, -58), IsLeftFootFree = true },
            Face = everyday.Face with { Mouth = Mouth.Smile, Eyes = everyday.Face.Eyes with { Lid = 0.42f } },
            Dress = [.. Veils(Hue.Of("#8FD8F0"), Hue.Of("#3B2A6B"), Hue.Of("#E9D9FF")), Capes.Bands(Stock.Glass(Hue.Of("#9BE3F2"), 0.55f), Stock.Glass(Hue.Of("#C7A6F0"), 0.6f))],
            Weapon = [puppet => Sickle(puppet, Stock.Glass(Hue.Of("#BFF1FF"), 0.7f))],
            Props = [Rose, Moon],
            Headpiece = Headpieces.Tiara(Stock.Gold, Hue.Of("#9BE3F2")),
        },
    };

    /// <summary>
    /// The first colour leads on the top, the upper panels and the outer veils, the second makes
    /// the trousers, and the third the inner veils and the long sash. The null keeps the middle
    /// place of the five veils, so the colours stay symmetrical around it. Top and Sash need
    /// colours besides the puppet and are therefore wrapped in lambdas, while Bells fits as it is.
    /// </summary>
    static Part[] Veils(SKColor one, SKColor two, SKColor three) =>
    [
        Limbs.Legs(), Footwear.Bare(), Limbs.Trunk(), Limbs.Arms(), Tops.Neck(),
        Trousers.Of(Stock.Printed(two, Pattern.Stars, three.Fade(0.7f)), 1.72f, 1.5f, one), Limbs.Band(Stock.Gold, 1.82f, 1.93f, true, width: 1.2f, depth: Depth.UnderSkirt),
        Cloth.Panels([Stock.Glass(one, 0.6f), Stock.Glass(three, 0.6f), null, Stock.Glass(three, 0.6f), Stock.Glass(one, 0.6f)], 1.42f, 92, Hem.Pointed, 0.88f),
        Cloth.Panels([Stock.Printed(one, Pattern.Scales), Stock.Printed(one, Pattern.Scales), Stock.Printed(one, Pattern.Scales)], 0.36f, 26, Hem.Pointed, 0.86f, Depth.Front),
        puppet => Top(puppet, one), Limbs.Band(Stock.Gold, 0.5f, 0.62f, width: 1.15f), Limbs.Band(Stock.Gold, 1.62f, 1.84f), puppet => Sash(puppet, one, three), Bells,
    ];

    static void Top(Puppet puppet, SKColor color)
    {
        puppet.OnTrunk(Depth.Torso, paper =>
        {
            puppet.Trim(paper, Shape.Blob("-56,40! -30,34 0,54! 30,34 56,40! 60,72 46,98! 0,88 -46,98! -60,72"), Stock.Printed(color, Pattern.Scales), 3);
            // Five gold drops, 18 apart and 10 wide, hang from y 96 to 116 and so cover the lower
            // edge of the top. Whole numbers keep the text free of decimal signs.
            foreach (int x in new[] { -36, -18, 0, 18, 36 })
                paper.Lay(Shape.Blob($"{x},96! {x + 5},108 {x},116 {x - 5},108"), Stock.Gold, 2);
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Strip.Of($"{side * 40},42 {side * 30},14 {side * 14},-6", 4, 4, 4), color, 3);
        });
        // The collar goes to its own depth instead of following the top in the same callback, so
        // the two can be layered separately.
        puppet.OnTrunk(Depth.Collar, paper => puppet.Trim(paper, Shape.Blob("-24,-12 0,2 24,-12 30,6 0,24 -30,6"), Stock.Gold, 1));
    }

    /// <summary>A long veil over both arms.</summary>
    static void Sash(Puppet puppet, SKColor one, SKColor three)
    {
        SKPoint left = puppet.Arm(Side.Left).At(1.5f), right = puppet.Arm(Side.Right).At(1.4f);
        // Only the loose ends take the wind; the points on the arms and the low middle stay put.
        // At a wind of 0.5 the shift is 45, so the left end of the wide veil moves from 60 left of
        // the arm point to 15 left of it.
        float wind = puppet.Pose.Wind * 90;
        puppet.Add(Depth.Cape, paper =>
        {
            var low = puppet.Neck + new SKPoint(0, 150);
            // Seven points need seven widths, and the zeros close both ends. The narrower strip
            // after it hangs 40 lower in the middle, so both layers remain visible.
            paper.Lay(Strip.Of([left + new SKPoint(-60 + wind, 250), left + new SKPoint(-20, 90), left, low, right, right + new SKPoint(50, 120), right + new SKPoint(60 + wind, 320)], [0, 30, 22, 34, 22, 32, 0]), Stock.Glass(three, 0.65f), 6);
            paper.Lay(Strip.Of([left + new SKPoint(-20 + wind, 200), left, low + new SKPoint(0, 40), right, right + new SKPoint(90 + wind, 250)], [0, 16, 24, 16, 0]), Stock.Glass(one, 0.6f), 5);
        });
    }

    static void Bells(Puppet puppet)
    {
        foreach (var side in new[] { Side.Left, Side.Right })
        {
            Footwear.OnFoot(puppet, side, Depth.UnderSkirt, paper =>
            {
                // A spacing of 12 with a radius of 6 makes the three bells just touch.
                foreach (int x in new[] { -12, 0, 12 })
                    paper.Lay(Shape.Circle(x, -4, 6), Stock.Gold, 2);
            });
        }
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, platinum);
            hair.Lock("10,-190 120,-210 176,-90 168,60 214,220 196,330", hair.Dark, 8, 16, 34, 40, 34, 20, 0);
            hair.Lock("10,-190 104,-200 150,-90 146,60 178,200 156,290", platinum, 7, 14, 26, 30, 26, 16, 0);
            hair.Lock("-6,-180 40,-250 96,-200", hair.Light, 5, 10, 22, 8);
            Fall.Cropped(hair, 24);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, platinum);
            Fringe.Parted(hair, 44);
            // The knot is painted after the parted fringe and covers its top. The light lock then
            // goes on the knot, and the gold band last, over the knot's foot.
            paper.Lay(Shape.Blob("-44,-144 -54,-186 -34,-226 4,-236 40,-222 54,-184 42,-144 0,-134"), platinum, 7);
            hair.Lock("-30,-150 -34,-196 4,-222", hair.Light, 3, 8, 15, 6);
            paper.Lay(Shape.Blob("-46,-142 0,-156 46,-142 44,-126 0,-138 -44,-126"), Stock.Gold, 4);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Line(Shape.Curve("-100,-66 -50,-86 0,-72 50,-86 100,-66"), Hue.Gold, 2.6f);
            // The drops start on or close to the gold chain drawn just before. Places and lengths
            // mirror each other around the middle one, so change them in pairs.
            foreach (var (x, y, length) in new[] { (-100f, -62f, 46f), (-72f, -76f, 20f), (-26f, -80f, 14f), (0f, -72f, 24f), (26f, -80f, 14f), (72f, -76f, 20f), (100f, -62f, 46f) })
                Drop(paper, x, y, length, turquoise);
            Drop(paper, -52, -136, 34, Hue.Rose);
            Drop(paper, 54, -136, 40, turquoise);
        });
    }

    /// <summary>
    /// The thread stops 8 short of the bead's centre, and the bead reaches 12 up, so they overlap
    /// by 4. From y -62 with length 46, the thread ends at -24 and the bead begins at -28. A length
    /// of 8 or less would leave no thread.
    /// </summary>
    static void Drop(Paper paper, float x, float y, float length, SKColor color)
    {
        paper.Line(Shape.Curve([new(x, y), new(x, y + length - 8)]), Hue.Gold, 1.6f);
        using (paper.At(x, y + length))
            paper.Lay(Shape.Blob("0,-12! 8,4 0,13 -8,4"), Stock.Glass(color.Bright(0.3f), 0.9f), 3);
    }

    static void Sickle(Puppet puppet, Stock steel) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Blob("-12,-24! 12,-24! 24,-110 6,-210 -66,-286! -48,-206 -26,-120"), steel, 7);
        // The bright edge repeats the blade's outer points exactly and returns inside it, so both
        // shapes must be changed together. See-through steel gets a see-through white edge,
        // because a solid one would spoil the glass; any other steel gets the solid pale colour.
        paper.Lay(Shape.Blob("12,-24! 24,-110 6,-210 -66,-286! -10,-210 6,-116 4,-24!"), steel.Opacity < 1 ? Stock.Glass(SKColors.White, 0.6f) : Hue.Of("#F4F7FF"), 1);
        Forge.Hilt(paper, plum, Stock.Copper, 28, 34);
        paper.Lay(Strip.Of("0,44 20,70 8,104 30,130", 3, 7, 6, 0), turquoise, 3);
    });

    static void Rose(Puppet puppet) => puppet.OnHead(Depth.Near, paper =>
    {
        // The rings shrink from 36 through 28 and 20 to 12, largest first, so that each later one
        // leaves the one below showing. Each turns 30 degrees further and mixes in 0.2 more
        // crimson, ending at 0.6.
        for (int ring = 0; ring < 4; ring++)
            paper.Lay(Shape.Flower(100, -108, 36 - ring * 8, 5, ring * 30), Stock.Glass(Hue.Of("#FF8FA8").Mix(Hue.Crimson, ring * 0.2f), 0.8f), 3);
    });

    /// <summary>
    /// The paler oval is smaller and set 8 left and 6 up, which leaves a thicker rim at the lower
    /// right. The ripples are given by left end and width: 180 and 90 run from x 180 to 270.
    /// </summary>
    static void Moon(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        paper.Lay(Shape.Oval(360, 1126, 270, 62), Hue.Of("#BFE9F7"), 8);
        paper.Lay(Shape.Oval(352, 1120, 236, 50), Hue.Of("#F2FBFF"), 1);
        foreach (var (x, width, y) in new[] { (180f, 90f, 1150f), (500f, 120f, 1106f), (330f, 150f, 1172f) })
            paper.Lay(Strip.Of([new(x, y), new(x + width / 2, y + 3), new(x + width, y)], [0, 5, 0]), Hue.Of("#8FC8E8"), 1);
    });
}
