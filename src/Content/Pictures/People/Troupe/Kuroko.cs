/*
 * Builds two looks for one figure, veiled and unveiled, and a table that finds them by number.
 * Both share the clothes from Blacks and the head covering from Hood; the arguments of these two
 * decide the cloth colour and whether the veil is down. The other parts register drawing callbacks
 * on the trunk or in a hand, and the bow is handed over as a plain drawing for Bow.Drawn to place.
 * Colours, base look and table are static fields that must be set in that order.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Kuroko, the stagehand nobody sees: all in black behind a veil, one pink lock, a small curtain on a stick.</summary>
static class Kuroko
{
    /// <summary>
    /// These stay first: the looks below call Blacks while they are being set up, and it reads
    /// these colours at once.
    /// </summary>
    static readonly SKColor black = Hue.Of("#27222E"), coal = Hue.Of("#413949"), pink = Hue.Of("#F58AB4"), white = Hue.Of("#FAF6F0");

    /// <summary>
    /// Both hands are filled: Curtain draws in the left and Spare in the right. The hair is a
    /// lambda because Hood needs its second argument fixed before it can serve as a part.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Girl with { Leg = 416, Shoulder = 58 }, Skin = Hue.Of("#FBE0CE"), Rim = coal.Bright(0.16f),
        Pose = Poses.Stand with { LeftArm = new(52, 140), LeftHeld = 4, RightArm = new(30, -100, 0.9f, 0.66f), RightHand = Gesture.Grip, RightHeld = 118, Tilt = -4, Turn = -0.3f, Wind = 0, LeftLeg = new(8, 4), RightLeg = new(8, 4) },
        Face = new Face { Eyes = new(Hue.Of("#B8487C"), Lash: 0.9f), Brows = new(black, 0.9f, -10), Mouth = Mouth.Flat, BlushStrength = 0.5f },
        Hair = puppet => Hood(puppet, isLifted: false),
        Dress = Blacks(black),
        Weapon = [Curtain, Spare],
    };

    /// <summary>
    /// 710402 puts two capes in front of the list and spreads the usual clothes after them, with
    /// coal as the cloth. Its Weapon list replaces the old one whole, so curtain and sword are gone
    /// and only the drawn bow is left.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [710401] = everyday,
        [710402] = everyday with
        {
            Pose = Poses.Draw with { Wind = 0.35f, Turn = -0.35f, Tilt = -2 },
            Face = everyday.Face with { Eyes = new(Hue.Of("#E0568E"), Lash: 1.1f) { Shadow = pink.Fade(0.3f) }, Mouth = Mouth.Sing, BlushStrength = 0.65f },
            Hair = puppet => Hood(puppet, isLifted: true),
            Dress = [Capes.Bands(Stock.Printed(pink, Pattern.Flowers, white), Stock.Gold), Capes.Cape(Stock.Printed(black, Pattern.Hemp, coal), Stock.Printed(pink, Pattern.Stars, white), 0.82f, 1.1f, Hem.Pointed), .. Blacks(coal)],
            Weapon = [Bow.Drawn(Prop, new(30, 210), pink, Bow.Arrow(white, pink, paper => paper.Lay(Shape.Star(0, -14, 25, 5), Stock.Gold, 3)))],
        },
    };

    /// <summary>
    /// The cloth colours only the trousers, the wrap and the sleeves. Legs, shoes and neck stay
    /// black whatever is passed, so the second look is lighter in its outer clothes alone. A fresh
    /// array is built on each call.
    /// </summary>
    static Part[] Blacks(SKColor cloth) =>
    [
        Limbs.Legs(black), Footwear.Shoes(black, coal), Trousers.Of(Stock.Printed(cloth, Pattern.None), 1.66f, 1.42f, coal), Limbs.Arms(white), Tops.Neck(black), Tops.Wrap(cloth, coal.Bright(0.1f), black), Tops.Belt(coal.Bright(0.12f), 0.7f, 0.12f),
        Sleeves.Plain(cloth, 1.88f, 1.5f, coal.Bright(0.12f)), Pendants,
    ];

    static void Hood(Puppet puppet, bool isLifted)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, pink);
            // Long hair appears only with the veil up, and goes down before the hood so that the
            // black cloth covers its roots.
            if (isLifted)
                Fall.Long(hair, 250, 0.98f);
            paper.Lay(Shape.Blob("0,-146 88,-128 132,-60 136,40 116,120! 0,142 -116,120! -136,40 -132,-60 -88,-128"), black, 8);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, pink);
            // Locks and fringe must precede the hood's rim, which then overlaps them and makes the
            // hair seem to come from inside.
            if (isLifted)
            {
                hair.Pair("90,-50 112,30 100,110 114,190", pink, 6, 12, 18, 14, 0);
                Fringe.Swept(hair);
            }
            // One outline runs over the outside of the hood and back along the inside, leaving the
            // face open. At the crown it goes from -152 to -112, a rim 40 deep.
            paper.Lay(Shape.Blob("-126,30! -134,-60 -88,-134 0,-152 88,-134 134,-60 126,30! 108,-30 84,-84 0,-112 -84,-84 -108,-30"), black.Bright(0.05f), 7);
            // With the veil down, the pink lock is laid after it and so hangs in front. With the
            // veil up, the glass is drawn above the brow instead, between about -78 and -206.
            if (!isLifted)
            {
                // The veil hides the face and still lets it be guessed.
                paper.Lay(Shape.Blob("-102,-74! 0,-96 102,-74! 112,10 104,112! 52,128 0,120 -52,128 -104,112! -112,10"), Stock.Glass(Hue.Of("#2A2233"), 0.8f), 7);
                paper.Lay(Strip.Of("-104,-74 0,-98 104,-74", 6, 7, 6), coal.Bright(0.15f), 3);
                hair.Lock("56,-92 98,-40 86,40 116,118", pink, 6, 7, 16, 13, 0);
                // A narrower streak in the lighter tone over the lock just laid, to give it a
                // shine.
                hair.Lock("60,-92 112,-30 104,50", hair.Light, 4, 6, 10, 0);
            }
            else
                paper.Lay(Shape.Blob("-110,-78! 0,-104 110,-78! 132,-140 90,-206! 0,-182 -90,-206! -132,-140"), Stock.Glass(coal, 0.72f), 6);
        });
    }

    /// <summary>
    /// Each cord ends near the top of its ornament: the moon's cord at 214, with the moon's edge at
    /// 232 - 19 = 213. Move a cord and its ornament together.
    /// </summary>
    static void Pendants(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        // Moon, flower and mask wait for their scenes.
        paper.Line(Shape.Curve("-48,186 -48,214"), white, 2);
        // A crescent: the smaller circle is shifted 8 right and 5 up before it is cut away, so the
        // thick side is left at the lower left.
        using (var moon = Shape.Circle(-48, 232, 19).Op(Shape.Circle(-40, 227, 16), SKPathOp.Difference))
            paper.Lay(moon, Stock.Gold, 4);
        paper.Line(Shape.Curve("46,186 46,206"), white, 2);
        paper.Lay(Shape.Flower(46, 222, 19), pink, 4);
        paper.Line(Shape.Curve("18,188 18,226"), white, 2);
        paper.Lay(Shape.Blob("4,228! 32,228! 30,248 18,260 6,248"), white, 4);
        paper.Flat(Shape.Circle(12, 240, 2.4f), black);
        paper.Flat(Shape.Circle(24, 240, 2.4f), black);
    });

    static void Curtain(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        Forge.Shaft(paper, 250, 300, Hue.Wood, Stock.Gold, 6, 3);
        paper.Lay(Shape.Box(-92, -258, 184, 15, 6), Stock.Gold, 5);
        // Six strips of cloth start 29 apart and are 30 wide at the top, so neighbours overlap by
        // 1 and no gap shows. They run from -86 to 89, within the rail's -92 to 92.
        for (int i = 0; i < 6; i++)
        {
            float x = -86 + i * 29;
            // Odd strips end 10 lower and are lighter, which reads as folds. x is a float, so the
            // text must be invariant to keep a decimal comma out of the point list.
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{x},-244! {x + 30},-244! {x + 34},-130 {x + 31},{-44 + i % 2 * 10}! {x - 2},{-44 + i % 2 * 10}! {x - 4},-130")), i % 2 == 0 ? Hue.Crimson : Hue.Crimson.Lit(0.1f), 4);
        }
        // Four swags of 45 span -90 to 90. They come after the strips to hide their upper ends.
        for (int i = 0; i < 4; i++)
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{-90 + i * 45},-250! {-45 + i * 45},-250! {-47 + i * 45},-222 {-67 + i * 45},-212 {-88 + i * 45},-222")), Stock.Gold, 4);
    });

    /// <summary>A sword for somebody else, under the arm.</summary>
    static void Spare(Puppet puppet) => puppet.InHand(Side.Right, paper =>
    {
        // Shrinks blade and hilt together about the hand, so the two still fit each other.
        using (paper.At(0, 0, 0.9f))
        {
            Forge.Blade(paper, 20, 210, 12);
            Forge.Hilt(paper, Hue.Crimson, Stock.Gold, 30, 36);
        }
    });

    /// <summary>
    /// The bow's wood, drawn about the grip at 0. Its tips at 32 and 214 up or down lie close to
    /// the point 30, 210 given to Bow.Drawn, so change the two together.
    /// </summary>
    static void Prop(Paper paper)
    {
        paper.Lay(Strip.Of("32,-214 0,-150 -12,0 0,150 32,214", 4, 8, 10, 8, 4), black.Bright(0.1f), 7);
        // Squaring drops the sign, so both ends get the same flower: 170 gives 28900 and is gold,
        // 100 gives 10000 and is pink.
        foreach (float y in new[] { -170f, -100, 100, 170 })
            paper.Lay(Shape.Flower(-2, y, 17), y * y > 20000 ? Stock.Gold : pink, 3);
        paper.Lay(Shape.Box(-17, -28, 22, 56, 4), Hue.Crimson, 4);
    }
}
