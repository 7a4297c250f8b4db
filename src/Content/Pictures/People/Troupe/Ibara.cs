/*
 * Builds a table of looks for one figure, keyed by number: a base look, and two made from it by
 * with expressions. A look holds pose and face values plus functions that take a Puppet. When such
 * a function runs, it hands the puppet a drawing callback under a Depth, and the callback lays
 * shapes on a Paper, later ones over earlier ones. Painters such as Rose and Ringlet take the
 * Paper directly and are called from inside those callbacks.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Ibara, who woke after a hundred years and keeps accounts: ringlets with real roses, a corset of armour over a nightgown.</summary>
static class Ibara
{
    /// <summary>
    /// Static fields are set from top to bottom, so these colours must stay above everyday, and
    /// everyday above Guises; otherwise the looks would read values not yet set.
    /// </summary>
    static readonly SKColor wine = Hue.Of("#8E2440"), ivory = Hue.Of("#FFF6E6"), thorn = Hue.Of("#3F7A44"), rosegold = Hue.Of("#E0A08C"), red = Hue.Of("#D8324E");

    static readonly Look everyday = new()
    {
        Build = Build.Girl with { Leg = 430, Waist = 41 }, Skin = Hue.Of("#FFE7D8"), Rim = rosegold,
        Pose = Poses.Guard with { LeftArm = new(66, 118), LeftHeld = -28, RightArm = new(30, -52, 0.9f, 0.6f), RightHand = Gesture.Rest, Tilt = -6, Wind = 0.15f, LeftLeg = new(14, 6), RightLeg = new(16, 16) },
        Face = new Face { Eyes = new(Hue.Of("#3FB050"), Tall: 0.9f, Slant: 6, Lash: 1.2f, Lid: 0.12f), Brows = new(wine.Shade(0.4f), 1, 15, -2), Mouth = Mouth.Frown, Jaw = Jaw.Girl, Lips = red },
        Hair = puppet => Hair(puppet, roses: 2),
        Dress =
        [
            Limbs.Legs(), Footwear.Round(Hue.Of("#F2B8C0"), ivory), Limbs.Arms(), Tops.Neck(), Cloth.Panels([Lace, Lace, Lace, Lace, Lace], 1.36f, 66, Hem.Round, 0.6f), Tops.Shirt(Lace), Sleeves.Puffed(Lace), Sleeves.Plain(Lace, 1.6f, 1.3f, rosegold), Ruffle,
        ],
        Weapon = [puppet => puppet.InHand(Side.Left, paper => Sword(paper, 330))],
        Props = [Pillow],
    };

    /// <summary>
    /// What a guise leaves out comes from everyday: 510102 sets no Hair and keeps two roses, while
    /// 510103 passes seven. Lists are replaced whole, so the pillow is gone from both guises that
    /// set Props.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [510101] = everyday,
        [510102] = everyday with
        {
            Pose = Poses.Guard with { LeftArm = new(74, 124), LeftHeld = -20, RightArm = new(56, 116), RightHand = Gesture.Grip, RightHeld = 0, Tilt = -5, Wind = 0.3f },
            Face = everyday.Face with { Mouth = Mouth.Smirk, Eyes = everyday.Face.Eyes with { Lid = 0.34f } },
            Dress = Armour(wine),
            Weapon = [puppet => puppet.InHand(Side.Left, paper => Sword(paper, 350))],
            Props = [Bill, Alarm],
            Headpiece = Headpieces.Tiara(Stock.Copper, thorn),
        },
        [510103] = everyday with
        {
            Pose = Poses.Sit with { LeftArm = new(44, 132), LeftHand = Gesture.Grip, LeftHeld = -6, RightArm = new(34, -118, 0.95f, 0.7f), RightHand = Gesture.Rest, NearArm = Side.Right, Tilt = 7, Turn = 0.25f, LeftLeg = new(30, 4, 0.62f), RightLeg = new(26, -26, 0.62f) },
            Face = everyday.Face with { Mouth = Mouth.Flat, Eyes = everyday.Face.Eyes with { Lid = 0.5f, Shadow = red.Fade(0.35f) } },
            Hair = puppet => Hair(puppet, roses: 7),
            Dress = [.. Armour(red), Capes.Cape(Stock.Printed(wine, Pattern.Flowers, red), thorn, 0.7f, 1.2f, Hem.Pointed, 6)],
            Weapon = [puppet => puppet.InHand(Side.Left, Stem)],
            Props = [Throne, Alarm],
        },
    };

    /// <summary>
    /// Computed at each use, so it may stand below the looks that read it; a field in this place
    /// would still be unset when everyday is built.
    /// </summary>
    static Stock Lace => Stock.Printed(ivory, Pattern.Flowers, rosegold.Fade(0.35f), 0.8f);

    /// <summary>
    /// cloth colours the overskirt and the puffed sleeves, while the boots keep wine. The null is
    /// the third of five panels, so the middle of the overskirt has no stock of its own.
    /// </summary>
    static Part[] Armour(SKColor cloth) =>
    [
        Limbs.Legs(ivory), Footwear.Boots(Stock.Copper, ivory, wine, 1.3f), Limbs.Arms(thorn), Tops.Neck(), Cloth.Panels([Lace, Lace, Lace, Lace, Lace, Lace], 1.5f, 82, Hem.Round, 0.7f, Depth.UnderSkirt),
        Cloth.Panels([Stock.Printed(cloth, Pattern.Flowers), Stock.Printed(cloth, Pattern.Flowers), null, Stock.Printed(cloth, Pattern.Flowers), Stock.Printed(cloth, Pattern.Flowers)], 1.24f, 92, Hem.Pointed, 0.8f),
        Tops.Shirt(Lace), Corset, Sleeves.Puffed(cloth, ivory), Gauntlets, Ruffle,
    ];

    /// <summary>
    /// roses may run from 0 to 7, the length of places below; 8 would index past its end when the
    /// hat layer is painted.
    /// </summary>
    static void Hair(Puppet puppet, int roses)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            foreach (var (x, y, turns, shade) in new[] { (-84f, 30f, 8, 0.24f), (84f, 30f, 8, 0.24f), (-120f, -10f, 9, 0.08f), (120f, -10f, 9, 0.08f), (-150f, -30f, 7, 0f), (150f, -30f, 7, 0f) })
                Ringlet(paper, puppet, x, y, turns, wine.Shade(shade));
            Fall.Cropped(new Locks(paper, puppet, wine), 60);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, wine);
            // These two ringlets start at the points where the first two locks below end, 98 to
            // either side and 30 down, so the locks cover their tops. Move them together.
            Ringlet(paper, puppet, -98, 30, 6, wine);
            Ringlet(paper, puppet, 98, 30, 6, wine);
            hair.Dome(wine);
            hair.Lock("-30,-134 50,-118 106,-56 98,30", wine, 6, 12, 29, 21, 0);
            hair.Lock("-30,-134 -84,-106 -108,-50 -98,30", wine, 6, 12, 27, 20, 0);
            hair.Lock("-34,-134 16,-100 52,-54 54,-8", hair.Light, 6, 12, 28, 20, 0);
            hair.Lock("-34,-134 -58,-96 -70,-48 -58,-6", wine.Bright(0.1f), 6, 12, 26, 19, 0);
            hair.Lock("-36,-134 -18,-96 -8,-54 -18,-18", wine, 6, 10, 23, 17, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            (float X, float Y, float Size)[] places = [(96, -84, 34), (-98, -80, 27), (62, -122, 25), (-64, -120, 25), (24, -142, 28), (-24, -142, 24), (118, -46, 22)];
            // Places are taken from the front of the list, and even indexes are red, odd ones
            // pale: seven roses give four red and three pale.
            for (int i = 0; i < roses; i++)
                Rose(paper, places[i].X, places[i].Y, places[i].Size, i % 2 == 0 ? red : ivory.Mix(red, 0.25f));
        });
    }

    /// <summary>A corkscrew of hair.</summary>
    static void Ringlet(Paper paper, Puppet puppet, float x, float y, int turns, SKColor color)
    {
        // HairLength scales the coils from 40 percent at 0 to the full count at 1: eight turns
        // become 3 at 0 and 6 at 0.5.
        turns = (int)MathF.Round(turns * (0.4f + 0.6f * puppet.HairLength));
        // Runs from the tip up to the root, so each coil overlaps the one under it. With zero
        // turns the body, and its division by turns, is not reached.
        for (int i = turns - 1; i >= 0; i--)
        {
            float way = i / (float)turns, width = 25 - way * 12;
            // The wind shift grows with the square of way, so the root stays on the head while the
            // tip swings. For the last of eight coils way is 0.875, which at Wind 0.15 gives about
            // 10 units.
            using (paper.At(x + puppet.Pose.Wind * way * way * 90, y + i * 25, 1, x < 0 ? -18 : 18))
            {
                // Invariant formatting keeps the point in a width such as 14.5; a culture with a
                // decimal comma would write 14,5 and break the pairs.
                paper.Lay(Shape.Blob(FormattableString.Invariant($"{-width},-4 0,-17 {width},-4 {width * 0.9f},13 0,20 {-width * 0.9f},13")), color, 3, 1);
                paper.Flat(Strip.Of([new(-width * 0.6f, 2), new(0, -6), new(width * 0.6f, 1)], [0, 3, 0]), color.Bright(0.3f));
            }
        }
    }

    internal static void Rose(Paper paper, float x, float y, float size, SKColor color)
    {
        // The shapes are drawn for a size of 30 and scaled from there, so size 15 turns the outer
        // 31 into 15.5.
        using (paper.At(x, y, size / 30))
        {
            foreach (int turn in new[] { 30, 150 })
                paper.Lay(Strip.Of("8,0 30,5 46,0", 4, 11, 0).Turned(turn), thorn, 3);
            paper.Lay(Shape.Flower(0, 0, 31, 5, 0), color.Shade(0.14f), 4);
            // Turned by 36 degrees, half of the 72 between five petals, so these fall into the
            // gaps of the outer ring.
            paper.Lay(Shape.Flower(0, 0, 25, 5, 36), color, 3);
            paper.Lay(Shape.Circle(0, 0, 14), color.Bright(0.2f), 2);
            paper.Line(Shape.Curve("-6,5 -8,-4 0,-8 7,-2 3,5 -2,1"), color.Shade(0.3f), 2.2f);
        }
    }

    static void Ruffle(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        // Nine pleats fan out, 9 units apart at the neck and 13 at the hem, hanging lowest in the
        // middle: the tip is at 38 for i = 0 and at 22 for i = 4.
        for (int i = -4; i <= 4; i++)
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{i * 9 - 7},{-8 + 3 * (4 - MathF.Abs(i))}! {i * 9 + 7},{-8 + 3 * (4 - MathF.Abs(i))}! {i * 13 + 11},{30 - i * i} {i * 13},{38 - i * i} {i * 13 - 11},{30 - i * i}")), i % 2 == 0 ? ivory : ivory.Shade(0.06f), 3);
        paper.Bow(0, 26, 42, red, Stock.Copper);
    });

    static void Corset(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        paper.Lay(Shape.Blob("-56,60! -28,48 0,66! 28,48 56,60! 50,120 44,150 56,210! 0,232! -56,210! -44,150 -50,120"), Stock.Copper, 7);
        foreach (int side in new[] { -1, 1 })
            paper.Line(Shape.Curve($"{side * 30},56 {side * 24},130 {side * 32},214"), wine, 3);
        for (int i = 0; i < 5; i++)
            paper.Line(Shape.Corners(-11, 82 + i * 24, 11, 96 + i * 24, -11, 96 + i * 24, 11, 82 + i * 24), ivory, 2.4f);
    });

    static void Gauntlets(Puppet puppet)
    {
        foreach (var side in new[] { Side.Left, Side.Right })
        {
            var arm = puppet.Arm(side);
            puppet.Add(Depth.Cuff, paper =>
            {
                paper.Lay(Tube.Of(puppet, arm, 1.1f, 1.94f, 21, 17, 16), Stock.Copper, 4);
                for (int i = 0; i < 3; i++)
                {
                    // Thorns sit at 1.24, 1.48 and 1.72 along the arm, inside the copper tube's
                    // 1.1 to 1.94; a fourth, at 1.96, would fall off its end.
                    var place = arm.At(1.24f + i * 0.24f);
                    using (paper.At(place.X, place.Y, 1, arm.Heading))
                        paper.Lay(Shape.Blob("-8,-12! 8,-12! 3,-30!"), thorn, 3);
                }
            }, side);
        }
    }

    static void Sword(Paper paper, float length)
    {
        Forge.Blade(paper, 26, length, 13);
        Forge.Hilt(paper, wine, Stock.Copper, 34, 42);
        Rose(paper, 0, -24, 15, red);
    }

    /// <summary>A rapier grown from a stem.</summary>
    static void Stem(Paper paper)
    {
        Forge.Blade(paper, 60, 350, 6.5f);
        paper.Lay(Strip.Of("0,50 -5,0 4,-60 -3,-130 2,-190", 7, 7, 6, 5, 0), thorn, 4);
        foreach (var (y, side) in new[] { (-74f, 1), (-108f, -1), (-146f, 1) })
            paper.Lay(Shape.Blob($"0,{y - 8}! 0,{y + 8}! {side * 18},{y - 8}!"), thorn, 2);
        Rose(paper, 0, -36, 38, red);
    }

    static void Pillow(Puppet puppet)
    {
        var arm = puppet.Arm(Side.Right);
        puppet.Add(Depth.Palm, paper =>
        {
            using (paper.At(arm.Middle.X + 18, arm.Middle.Y + 22, 1.1f, 24))
            {
                paper.Lay(Shape.Blob("-62,-46! 0,-38 62,-46! 54,0 62,48! 0,40 -62,48! -54,0"), Stock.Printed(Hue.Of("#F6C9CF"), Pattern.Dots, ivory), 7);
                paper.Lay(Shape.Circle(0, 0, 7), red, 2);
            }
        });
    }

    /// <summary>The bill is as long as the stairs.</summary>
    static void Bill(Puppet puppet)
    {
        // It would hide the feet of a small figure.
        if (puppet.IsSmall)
            return;
        var hand = Hands.Palm(puppet, Side.Right);
        // The first four points are offsets from the right palm and the last four are fixed
        // places, so the strip starts in the hand in any pose yet ends at the same spot. Each of
        // the eight points has its own width.
        puppet.Add(Depth.BehindBody, paper => paper.Lay(
            Strip.Of([hand + new SKPoint(0, -70), hand + new SKPoint(6, 60), hand + new SKPoint(40, 230), hand + new SKPoint(-30, 400), new(470, 1106), new(300, 1146), new(120, 1120), new(40, 1170)], [33, 34, 35, 36, 36, 34, 33, 32]),
            Stock.Printed(ivory, Pattern.Script, wine.Fade(0.55f)), 7));
    }

    /// <summary>An alarm clock on a chain, swung like a morning star.</summary>
    static void Alarm(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        // Each link sits 4 left of and 15 below the one before, ending at -62,259, just where the
        // bells of the clock begin.
        for (int i = 0; i < 4; i++)
            paper.Line(Shape.Oval(-50 - i * 4, 214 + i * 15, 4, 8), Hue.Of("#8793B4"), 3);
        using (paper.At(-64, 302, 0.9f, 8))
        {
            paper.Lay(Shape.Circle(-22, -32, 15), Stock.Copper, 4);
            paper.Lay(Shape.Circle(22, -32, 15), Stock.Copper, 4);
            paper.Lay(Shape.Circle(0, 0, 37), red, 6);
            paper.Lay(Shape.Circle(0, 0, 28), ivory, 1);
            paper.Line(Shape.Curve("0,0 0,-18"), wine, 4);
            paper.Line(Shape.Curve("0,0 12,7"), wine, 4);
            for (int i = 0; i < 8; i++)
                paper.Lay(Shape.Blob("-6,-34! 6,-34! 0,-50!").Turned(i * 45 + 22), Stock.Copper, 2);
        }
    });

    static void Throne(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // The back, stems and roses are placed from the hips, but the foot of the seat is tied to
        // Puppet.FLOOR, so a change of hip height stretches the seat and keeps it on the ground.
        float x = puppet.Hips.X, y = puppet.Hips.Y;
        puppet.Trim(paper, Shape.Blob([new(x - 150, y + 30, true), new(x - 176, y - 330), new(x - 70, y - 420), new(x, y - 540, true), new(x + 70, y - 420), new(x + 176, y - 330), new(x + 150, y + 30, true)]), Stock.Printed(wine, Pattern.Flowers), 5, 10);
        foreach (int side in new[] { -1, 1 })
        {
            SKPoint At(float aside, float rise) => new(x + side * aside, y + rise);
            paper.Lay(Strip.Of([At(130, 290), At(200, 120), At(150, -60), At(214, -240), At(130, -400), At(50, -470)], [17, 16, 15, 13, 10, 0]), thorn, 8);
            paper.Lay(Strip.Of([At(210, 290), At(150, 170), At(230, 20), At(180, -130), At(250, -280)], [14, 14, 13, 11, 0]), thorn.Shade(0.16f), 7);
            // These places follow the bends of the first stem, such as 194,110 beside 200,120, so
            // they have to move when it does.
            foreach (var (aside, rise, size) in new[] { (194f, 110f, 34f), (156f, -64f, 28f), (208f, -236f, 36f), (126f, -396f, 30f) })
                Rose(paper, x + side * aside, y + rise, size, side < 0 ? red : ivory.Mix(red, 0.2f));
        }
        paper.Lay(Shape.Blob([new(x - 176, y + 16, true), new(x + 176, y + 16, true), new(x + 160, y + 110, true), new(x + 150, Puppet.FLOOR - 6, true), new(x - 150, Puppet.FLOOR - 6, true), new(x - 160, y + 110, true)]), Stock.Printed(wine.Shade(0.2f), Pattern.Hemp), 8);
    });
}
