/*
 * Sets up three looks around one seamstress and paints her hair, cape, apron, needle, spool, seam
 * and thread wings. Guises lists them by number: everyday, and two copies that swap pose, face
 * details, clothes and props. Festive supplies the clothes of both copies, and the last adds
 * panels in the colours of Dawn, which Seam and Wings use as well. Needle and Spool take their
 * metal or position as arguments and are wrapped in lambdas. Stitches is a small helper for dashed
 * lines, drawn on the canvas directly.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Hiyori, seamstress of the dawn: a side ponytail with a flower, a needle as long as she is, a spool that follows her.</summary>
static class Hiyori
{
    static readonly SKColor coral = Hue.Of("#EE6B48"), teal = Hue.Of("#14606B"), cream = Hue.Of("#FFF1D6"), red = Hue.Of("#D93A4A"), dark = Hue.Of("#3B2A50"), thread = Hue.Of("#FFD45E");

    static readonly Look everyday = new()
    {
        Build = Build.Girl, Pose = Poses.Shoulder with { LeftArm = new(36, 130), LeftHeld = -7, RightArm = new(52, 142), Tilt = 6 }, Skin = Hue.Of("#FFE0C2"), Rim = cream,
        Face = new Face { Eyes = new(Hue.Of("#1E9C94")), Brows = new(coral.Shade(0.45f)), Mouth = Mouth.Laugh },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(dark), Footwear.Boots(cream, red, dark, 1.4f), Limbs.Arms(), Tops.Neck(), Tops.Shirt(cream),
            Cloth.Panels([cream, cream, cream, cream, cream, cream], 1.02f, 62, Hem.Round, depth: Depth.UnderSkirt),
            Cloth.Panels([Waves, Waves, Waves, Waves, Waves], 0.82f, 52, Hem.Straight), Apron, Tops.Belt(red, 0.74f, 0.11f), Sleeves.Plain(cream, 0.8f, 1.36f, teal), Cape, Limbs.Band(red, 1.6f, 1.9f),
        ],
        Weapon = [puppet => Needle(puppet, Stock.Silver)],
        Props = [puppet => Spool(puppet, 596, 380)],
    };

    /// <summary>
    /// The third look spreads Festive into a longer list, while the second uses it as it is. Hair,
    /// Skin and Rim stay those of everyday in both.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [210101] = everyday,
        [210102] = everyday with
        {
            Pose = Poses.Leap with { LeftArm = new(104, 138), LeftHeld = -52, RightArm = new(66, 92), RightHand = Gesture.Pinch, Lean = -4, Wind = 0.55f, Draft = -0.35f, Turn = -0.35f, Tilt = -5 },
            Face = everyday.Face with { Mouth = Mouth.Pout, Brows = everyday.Face.Brows with { Angle = 9 } },
            Dress = Festive(Stock.Printed(teal, Pattern.Waves), cream, red),
            Props = [puppet => Spool(puppet, 610, 300), Seam],
            Headpiece = Headpieces.Pins(Stock.Silver, paper => paper.Lay(Shape.Star(0, 0, 16), thread, 3), -1),
        },
        [210103] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Stand with { Lift = 26, LeftLeg = new(10, -8), RightLeg = new(20, -22), IsLeftFootFree = true, IsRightFootFree = true, Wind = 0.2f, Draft = -0.12f, LeftHeld = -6 },
            Face = everyday.Face with { Mouth = Mouth.Calm, Eyes = new(Hue.Of("#19B3A6"), Lash: 1.2f, Lid: 0.16f) },
            Dress =
            [
                .. Festive(Stock.Printed(teal, Pattern.Hemp), thread, red),
                Cloth.Panels([Dawn(0), Dawn(1), Dawn(2), Dawn(3), Dawn(3), Dawn(2), Dawn(1), Dawn(0)], 1.46f, 128, Hem.Pointed, depth: Depth.Legs),
            ],
            Weapon = [puppet => Needle(puppet, Stock.Gold)],
            Props = [Wings, puppet => Spool(puppet, 610, 330)],
            Headpiece = Headpieces.Tiara(Stock.Gold, red),
        },
    };

    static Stock Waves => Stock.Printed(teal, Pattern.Waves);

    /// <summary>
    /// Takes 0 to 3, from purple to yellow; any other hour throws an index error. Callers have to
    /// keep their arithmetic inside that range, as Wings does.
    /// </summary>
    static Stock Dawn(int hour) => new[] { Hue.Of("#7A3F7E"), Hue.Of("#C94F6D"), Hue.Of("#F0824F"), Hue.Of("#FFC765") }[hour];

    /// <summary>
    /// The ribbon colour is used for boots, belt, bow and leg band together, so they change as one.
    /// The last two list entries before the band dress the arms and shoulders.
    /// </summary>
    static Part[] Festive(Stock cloth, Stock under, SKColor ribbon) =>
    [
        Limbs.Legs(dark), Footwear.Boots(cream, ribbon, dark), Limbs.Arms(), Tops.Neck(), Tops.Shirt(cloth),
        Cloth.Panels([under, cream, under, cream, under, cream, under], 0.96f, 76, depth: Depth.UnderSkirt), Cloth.Panels([cloth, cloth, cloth, cloth, cloth], 0.7f, 64),
        Bodice, Tops.Belt(ribbon, 0.72f, 0.13f), puppet => puppet.OnTrunk(Depth.Belt, paper => paper.Bow(32, 182, 84, ribbon, Stock.Gold)), Sleeves.Puffed(cloth, cream), Cape, Limbs.Band(ribbon, 1.6f, 1.9f),
    ];

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, coral);
            // The ponytail is three locks from nearly the same root, laid from wide and dark to
            // narrow and light, which gives it depth. Fall.Cropped follows and covers the root.
            hair.Plain("70,-96 178,-120 236,-10 214,130 262,250 236,330", hair.Dark, 8, 18, 44, 50, 40, 22, 0);
            hair.Lock("70,-96 160,-104 206,0 180,140 208,250 176,318", coral, 7, 14, 34, 38, 30, 16, 0);
            hair.Lock("74,-100 158,-128 226,-40 226,90 272,190 290,212", hair.Light, 5, 8, 18, 22, 18, 9, 0);
            Fall.Cropped(hair, 60);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, coral);
            hair.Lock("-92,-50 -110,30 -98,110 -112,190", coral, 6, 14, 17, 13, 0);
            hair.Lock("92,-50 110,30 98,110 112,190", hair.Dark, 6, 14, 17, 13, 0);
            Fringe.Swept(hair);
            hair.Lock("20,-136 -2,-168 -34,-176 -52,-160", coral, 4, 7, 8, 6, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            foreach (float turn in new[] { 30f, 150 })
                paper.Lay(Strip.Of("0,0 28,8 60,0", 4, 13, 0).Turned(turn).Moved(92, -92), teal.Lit(0.15f), 4);
            paper.Lay(Shape.Flower(92, -92, 42, 5, 20), red, 6);
            paper.Lay(Shape.Flower(92, -92, 25, 5, 50), Hue.Of("#FF9C86"), 4);
            paper.Lay(Shape.Circle(92, -92, 8), Stock.Gold, 3);
        });
    }

    /// <summary>
    /// Both teal halves are finished with their stitches before the cream collar is laid over them,
    /// and the red brooch closes the gap at the centre.
    /// </summary>
    static void Cape(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            puppet.Trim(paper, Shape.Blob($"0,2! {side * 30},-16! {side * 76},6 {side * 92},56! {side * 58},62 {side * 24},44!"), teal, 2.8f, 6);
            Stitches(paper, $"{side * 28},34 {side * 56},50 {side * 82},46");
        }
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Blob($"{side * 3},16! {side * 24},-20! {side * 52},-12 {side * 58},18! {side * 26},30"), cream, 4);
        paper.Lay(Shape.Oval(0, 18, 11, 13), red, 4);
        paper.Flat(Shape.Oval(-3, 14, 4, 5), Hue.Cream);
    });

    static void Apron(Puppet puppet)
    {
        // Tabard returns a part, so it is called with the puppet here to add the cloth; the pocket
        // goes to a depth of its own.
        Cloth.Tabard(cream, 0.86f, 40, 0.72f, isPointed: false, Depth.Front)(puppet);
        puppet.OnTrunk(Depth.Belt, paper =>
        {
            paper.Lay(Shape.Blob("-24,208! 24,208! 22,246 0,252 -22,246"), red.Lit(0.1f), 3);
            Stitches(paper, "-18,216 0,218 18,216");
            // Scissors peep out of the pocket.
            paper.Line(Shape.Circle(-6, 198, 7), Hue.Plum, 3);
            paper.Line(Shape.Circle(9, 199, 7), Hue.Plum, 3);
        });
    }

    static void Bodice(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        puppet.Trim(paper, Shape.Blob("-34,10! 0,64! 34,10! 44,50 30,116 28,160! 0,170 -28,160! -30,116 -44,50"), cream, 2.4f, 3);
        for (int i = 0; i < 3; i++)
            paper.Lay(Shape.Star(0, 92 + i * 22, 7, 4, 0.5f), Stock.Gold, 2);
    });

    /// <summary>
    /// Lays a red dashed line, 7 on and 5 off, through the points of the text. It uses a paint of
    /// its own to carry the dash effect, and both are disposed on leaving, the paint before the
    /// effect it refers to.
    /// </summary>
    static void Stitches(Paper paper, string line)
    {
        using var dash = SKPathEffect.CreateDash([7, 5], 0);
        using var pen = new SKPaint { IsAntialias = true, Color = red, Style = SKPaintStyle.Stroke, StrokeWidth = 2.2f, PathEffect = dash };
        paper.Canvas.DrawPath(Shape.Curve(line), pen);
    }

    static void Needle(Puppet puppet, Stock metal) => puppet.InHand(Side.Left, paper =>
    {
        // Drawn around the grip, 500 up and 420 down. The oval is cut out as the eye, from -440 to
        // -360, and the thread further down starts at its middle, -400.
        using var needle = Shape.Blob("0,-500! 12,-380 11,-60 9,300 3,420! -3,420! -9,300 -11,-60 -12,-380").Op(Shape.Oval(0, -400, 4.5f, 40), SKPathOp.Difference);
        paper.Lay(needle, metal, 7);
        foreach (float y in new[] { -250f, -30, 22, 210 })
            paper.Lay(Shape.Box(-13, y, 26, 13, 4), red, 2);
        paper.Lay(Strip.Of("0,-400 54,-380 40,-300 88,-250 64,-190", 3, 4, 4, 4, 2), thread, 4);
        paper.Lay(Strip.Of("0,-390 -44,-350 -36,-290 -70,-250", 5, 13, 10, 0), red, 4);
    });

    static void Spool(Puppet puppet, float x, float y) => puppet.Add(Depth.Air, paper =>
    {
        // The glow is painted first and in the puppet's coordinates, at the same x and y that then
        // become the origin of the spool.
        paper.Glow(x, y, 100, thread, 0.6f);
        using (paper.At(x, y, 0.92f, 14))
        {
            paper.Lay(Shape.Box(-34, -42, 68, 14, 4), Hue.Wood.Lit(0.2f), 5);
            paper.Lay(Shape.Box(-34, 28, 68, 14, 4), Hue.Wood.Lit(0.2f), 5);
            paper.Lay(Shape.Blob("-24,-28! 24,-28! 29,0 24,28! -24,28! -29,0"), thread, 4);
            // Each winding sags 5 in the middle. The numbers are floats, so they are written with
            // invariant formatting to keep the comma as the separator between x and y.
            foreach (float line in new[] { -18f, -8, 2, 12, 21 })
                paper.Line(Shape.Curve(FormattableString.Invariant($"-26,{line} 0,{line + 5} 26,{line - 1}")), Hue.Amber.Fade(0.7f), 2);
            paper.Lay(Strip.Of("24,16 60,40 40,90 84,130", 2.5f, 3, 3, 1.5f), thread, 3);
        }
    });

    static void Seam(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        paper.Lay(Strip.Of("20,300 190,420 340,700 520,820 710,840", 0, 26, 34, 26, 0), Stock.Printed(Dawn(2).Color, Pattern.Waves), 8);
        paper.Lay(Strip.Of("20,300 190,414 340,690 520,808 710,834", 0, 7, 10, 7, 0), thread, 2);
        for (int i = 0; i < 9; i++)
        {
            // The squared term makes the descent gentler towards the right: y goes from 350 at i =
            // 0 to about 756 at i = 8, where a straight line would reach 846.
            var place = new SKPoint(90 + i * 66, 350 + i * 62 - i * i * 1.4f);
            paper.Lay(Strip.Of([place + new SKPoint(-26, 30), place, place + new SKPoint(26, -30)], [3.6f, 5, 3.6f]), red, 4);
        }
    });

    /// <summary>Thread that has made itself into wings.</summary>
    static void Wings(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            for (int i = 0; i < 6; i++)
            {
                // Upper strands are longer and rise, lower ones are shorter and fall: i = 0 has
                // reach 330 and rise -260, i = 5 has 180 and 220.
                float reach = 330 - i * 30, rise = -260 + i * 96;
                // Turns a share of the strand's length into a point relative to the neck. For i =
                // 0 on side 1 the tip, at way 1 and up 26, lies 330 right of the neck and 174
                // above it.
                SKPoint At(float way, float up) => puppet.Neck + new SKPoint(side * reach * way, 60 + rise * way + up);
                // Even strands are gold; odd ones take Dawn 3, 2 and 1 for i = 1, 3 and 5. More
                // strands need care: i = 9 would ask for hour -1 and throw.
                paper.Lay(Strip.Of([At(0.08f, 0), At(0.45f, -44), At(0.8f, -24), At(1, 26)], [4, 15, 17, 0]), i % 2 == 0 ? Stock.Gold : Dawn(3 - i / 2), 6);
            }
        }
    });
}
