/*
 * Defines a seated everyday look and two grander ones, and paints the beard, hat, staff, stars and
 * cushions they wear or use. Guises maps numeric keys to these looks, each a copy of everyday with
 * changes. Hat, Staff and Stars take a size, a count or a flag, so the looks wrap them in lambdas;
 * parts without settings, such as Tea, are listed directly. Stars and MilkyWay both leave the
 * single star to Folded. The parts read Face, Hips or the palm from the puppet, which keeps them
 * attached when a pose changes.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Gensai, who folds stars from old scores: a hat of star points, a beard down to the belt, a robe of night.</summary>
static class Gensai
{
    /// <summary>
    /// These must stay above everyday and Guises: static fields are filled in the order written,
    /// and a colour read too early would be the empty default without any error.
    /// </summary>
    static readonly SKColor white = Hue.Of("#F3F0F4"), indigo = Hue.Of("#4A3C98"), pale = Hue.Of("#8FB7E8"), gold = Hue.Of("#F0B545"), skin = Hue.Of("#F6CFA8");

    /// <summary>
    /// Cushion belongs to this Dress and is missing from Robe, so the looks that swap the sitting
    /// pose for Poses.Conjure lose the seat along with it.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Old, Skin = skin, Rim = pale, Zoom = 1.14f,
        Pose = Poses.Sit with { LeftArm = new(30, 60, 0.95f, 0.9f), LeftHand = Gesture.Offer, RightArm = new(40, 116), RightHand = Gesture.Grip, RightHeld = 6 },
        Face = new Face { Eyes = new(Hue.Ink, Gaze.Laughing, Lash: 0.5f, Height: 18), Brows = new(white, 2.6f, -10, -15), Nose = Nose.Bulb, Mouth = Mouth.Hidden, Jaw = Jaw.Old, Age = 0.8f, Over = Beard, BlushStrength = 0.45f },
        Hair = puppet => Hat(puppet, isGrand: false),
        Dress =
        [
            Limbs.Legs(), Footwear.Clogs(Hue.Of("#C99A5A"), indigo), Limbs.Arms(), Tops.Neck(), Cushion,
            Tops.Wrap(Stock.Printed(indigo, Pattern.Stripes), white, pale), Cloth.Panels([Plain, Plain, Plain], 1.5f, 40, Hem.Round, 0.7f), Tops.Belt(gold, 0.74f, 0.1f), Sleeves.Plain(indigo, 1.7f, 1.6f, pale),
        ],
        Weapon = [puppet => Staff(puppet, 0.86f)],
        WeaponHand = Side.Right,
        Props = [Tea, puppet => Stars(puppet, 1)],
    };

    /// <summary>
    /// WeaponHand comes over from everyday and agrees with Staff, which asks for Side.Right.
    /// Weapon, Props and Dress are replaced whole, so the tea cup is gone from both grander looks.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [220301] = everyday,
        [220302] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Conjure with { LeftArm = new(30, 150, 0.95f, 0.85f), LeftHand = Gesture.Point, Tilt = -6 },
            Face = everyday.Face with { OtherEye = new(Hue.Of("#6EA0F0"), Wide: 0.9f, Tall: 0.8f, Lash: 0.5f, Height: 17) },
            Hair = puppet => Hat(puppet, isGrand: true),
            Dress = Robe(Stock.Printed(indigo, Pattern.Stars, Hue.Of("#BFD0F4"), 1.2f), Stock.Printed(pale, Pattern.Waves), Stock.Printed(gold, Pattern.Hemp)),
            Weapon = [puppet => Staff(puppet, 1)],
            Props = [puppet => Stars(puppet, 7)],
        },
        [220303] = everyday with
        {
            Pose = Poses.Conjure with { LeftArm = new(96, 136), LeftHand = Gesture.Open, RightArm = new(58, 112), Lift = 40, Wind = 0.3f, Draft = -0.2f, Tilt = -5 },
            Face = everyday.Face with { Eyes = new(Hue.Of("#6EA0F0"), Gaze.Star, 0.94f, 0.86f, Lash: 0.5f, Height: 17), Brows = everyday.Face.Brows with { Rise = -9 } },
            Hair = puppet => Hat(puppet, isGrand: true),
            Dress =
            [
                Capes.Cape(Stock.Printed(indigo, Pattern.Stars, gold), pale, 0.96f, 1.4f, Hem.Pointed, 6),
                .. Robe(Stock.Printed(Hue.Of("#2B2770"), Pattern.Stars, gold, 1.2f), Stock.Printed(pale, Pattern.Hemp), Stock.Gold),
            ],
            Weapon = [puppet => Staff(puppet, 1.1f)],
            Props = [puppet => Stars(puppet, 7), MilkyWay],
        },
    };

    static Stock Plain => Stock.Printed(indigo, Pattern.Stripes);

    /// <summary>
    /// The three stocks are the outer robe, the skirt beneath it and the strip down the front. The
    /// under panels are cut wider and longer, 1.94 and 108 against 1.66 and 96, and go to
    /// Depth.UnderSkirt, so they show below the robe's hem.
    /// </summary>
    static Part[] Robe(Stock cloth, Stock under, Stock front) =>
    [
        Limbs.Legs(), Footwear.Round(gold, indigo), Limbs.Arms(), Tops.Neck(), Cloth.Panels([under, under, under, under, under], 1.94f, 108, Hem.Round, 0.4f, Depth.UnderSkirt),
        Tops.Shirt(cloth, grow: 10), Cloth.Panels([cloth, cloth, cloth, cloth], 1.66f, 96, Hem.Pointed, 0.5f), Cloth.Tabard(front, 1.5f, 32), Tops.Belt(Stock.Printed(indigo.Shade(0.3f), Pattern.None), 0.74f, 0.1f, 13),
        Sleeves.Bell(cloth, indigo.Shade(0.6f), 60),
    ];

    static void Beard(Paper paper)
    {
        // The darkest shape is the ground for the whole beard; the side strands, middle strand and
        // moustache are laid over it, each lighter than the one before.
        paper.Lay(Shape.Blob("-100,20! -84,66 -50,76 0,80 50,76 84,66 100,20! 118,100 96,170 60,230 20,290 -6,330! -30,280 -66,226 -98,168 -118,100"), white.Shade(0.2f), 8);
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Strip.Of($"{side * 92},22 {side * 90},104 {side * 66},170 {side * 62},216", 0, 28, 20, 0), white.Shade(0.1f), 6);
            paper.Lay(Strip.Of($"{side * 56},54 {side * 58},136 {side * 32},210 {side * 30},262", 0, 28, 20, 0), white.Shade(0.1f), 6);
        }
        paper.Lay(Strip.Of("0,76 6,150 -8,230 4,296", 22, 34, 24, 0), white, 6);
        // Mouth is set to Hidden in the face, so the mouth is painted here, after the beard that
        // would cover it and before the moustache that hangs over it.
        paper.Flat(Shape.Blob("-16,82! 0,86 16,82! 8,98 -8,98"), Hue.Of("#8E2438"));
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of($"{side * 4},66 {side * 40},66 {side * 74},88 {side * 104},74", 9, 19, 14, 0), white.Lit(0.3f), 6);
        // Last on purpose: the moustache strips start at y 66, where the nose ends, and would
        // otherwise cut across its tip.
        paper.Lay(Shape.Blob("-9,18 9,18 19,46 12,62 0,66 -12,62 -19,46"), skin.Mix(Hue.Of("#F08A6A"), 0.4f), 5);
    }

    /// <summary>
    /// Fills the Hair slot of the look, so it paints the white back hair as well as the hat; a look
    /// without it would have neither.
    /// </summary>
    static void Hat(Puppet puppet, bool isGrand)
    {
        puppet.OnHead(Depth.BackHair, paper => paper.Lay(Shape.Blob("-104,-60 104,-60 126,30 112,110 134,140! 60,150 -60,150 -134,140! -112,110 -126,30"), white.Shade(0.18f), 7));
        puppet.OnHead(Depth.Hat, paper =>
        {
            var print = Stock.Printed(indigo.Bright(0.1f), Pattern.Stars, Hue.Of("#BFD0F4"), 1.2f);
            float tall = isGrand ? 262 : 214;
            paper.Lay(Shape.Corners(0, -tall, -138, -62, 0, -62), print, 9);
            // The cone is two triangles meeting at x = 0, one lit and one dark. Copying the print
            // and changing its Color keeps the same star pattern on both halves.
            paper.Lay(Shape.Corners(0, -tall, 138, -62, 0, -62), print with { Color = indigo.Shade(0.16f) }, 3);
            if (isGrand)
            {
                foreach (int side in new[] { -1, 1 })
                {
                    paper.Lay(Shape.Corners(side * 14, -104, side * 214, -262, side * 132, -74), puppet.Rim, 9);
                    // This shares two corners with the wing beneath and stops at x 88 instead of
                    // 132, so a border of the rim stock stays visible.
                    paper.Lay(Shape.Corners(side * 14, -104, side * 214, -262, side * 88, -82), Stock.Printed(pale, Pattern.Waves), 2);
                }
            }
            // The brim comes after cone and wings, because it hides their lower edges.
            puppet.Trim(paper, Shape.Corners(-176, -34, -134, -112, 0, -92, 134, -112, 176, -34, 0, -62), indigo, 3.4f, 8);
            paper.Lay(Shape.Corners(-176, -34, 0, -62, 176, -34, 150, -52, 0, -78, -150, -52), gold, 3);
            paper.Lay(Shape.Star(0, -116, isGrand ? 36 : 24, 8, 0.5f), Stock.Gold, 6);
            foreach (int side in new[] { -1, 1 })
            {
                paper.Line(Shape.Curve($"{side * 170},-36 {side * 168},16"), gold, 2.4f);
                paper.Lay(Shape.Star(side * 168, 30, 17, 5, 0.5f, 10), Stock.Gold, 4);
            }
        });
    }

    /// <summary>
    /// The scale lengthens the upper staff and enlarges its head, while the part below the hand
    /// keeps its size.
    /// </summary>
    static void Staff(Puppet puppet, float scale) => puppet.InHand(Side.Right, paper =>
    {
        // The top of the shaft is multiplied by hand because the scaled paper is opened
        // afterwards. At 0.86 it ends near -203, and the scaled head begins near -191, so they
        // overlap; at 1.1 the two are about -260 and -244. Without the factor, head and shaft
        // would drift apart or run through each other.
        paper.Lay(Strip.Of([new(0, 330), new(-6, 200), new(6, 40), new(-4, -120), new(6, -236 * scale)], [8, 8, 9, 10, 8]), Hue.Wood, 6);
        using (paper.At(0, 0, scale))
        {
            paper.Lay(Shape.Blob("6,-222! 60,-230 92,-280 84,-340 44,-374! 58,-320 40,-278 4,-266 -30,-286 -42,-326! -60,-270 -30,-228"), puppet.Rim.Foil == Foil.None ? Stock.Copper : puppet.Rim, 7);
            paper.Lay(Shape.Star(10, -332, 36, 5, 0.5f, 6), Stock.Gold, 6);
            paper.Lay(Strip.Of("0,-210 30,-180 20,-130 46,-90", 6, 12, 10, 0), gold, 5);
        }
    });

    /// <summary>
    /// One star hangs beside the face; more are spread in an arch over the head. A count of 0
    /// paints nothing.
    /// </summary>
    static void Stars(Puppet puppet, int count)
    {
        puppet.Add(Depth.Air, paper =>
        {
            for (int i = 0; i < count; i++)
            {
                // A count of 1 has its own case because count - 1 would be 0 and the angle would
                // not be a number. For 7 the step is 30 degrees, from 180 at the left, through 270
                // above the head, to 360 at the right.
                var place = count == 1 ? new Knot(puppet.Face.X - 190, puppet.Face.Y - 70) : Knot.Around(puppet.Face.X, puppet.Face.Y - 70, 1, 180 + i * 180f / (count - 1));
                // The arch is first taken on a circle of radius 1, then stretched to 262 across
                // and 236 up. The + 70 undoes the shift given to Knot.Around. With 7 stars the
                // first lands at 262 left of the face and 40 above it, the fourth 276 above it.
                float x = count == 1 ? place.X : puppet.Face.X + (place.X - puppet.Face.X) * 262, y = count == 1 ? place.Y : puppet.Face.Y - 40 + (place.Y - puppet.Face.Y + 70) * 236;
                Folded(paper, x, y, 27 + i % 3 * 5, i * 17, i % 3 == 1 ? pale : i % 3 == 2 ? Hue.Cream : gold);
            }
        });
    }

    /// <summary>A star folded from a strip, each point with a light and a dark half.</summary>
    static void Folded(Paper paper, float x, float y, float radius, float turn, SKColor color)
    {
        paper.Lay(Shape.Star(x, y, radius, 5, 0.52f, turn), color, 6);
        for (int i = 0; i < 5; i++)
        {
            // Tips are 72 degrees apart and each notch follows its tip by 36, half a step. The
            // triangle of centre, tip and notch is one half of a point. The 5 and the 0.52 must
            // match those given to Shape.Star, or the shading would leave the star's outline.
            Knot tip = Knot.Around(x, y, radius, turn - 90 + i * 72), notch = Knot.Around(x, y, radius * 0.52f, turn - 54 + i * 72);
            paper.Flat(Shape.Corners(x, y, tip.X, tip.Y, notch.X, notch.Y), color.Shade(0.2f).Fade(0.55f));
        }
    }

    static void Cushion(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        float y = puppet.Hips.Y + 30;
        paper.Lay(Shape.Blob([new(puppet.Hips.X - 150, y - 26), new(puppet.Hips.X, y - 44), new(puppet.Hips.X + 150, y - 26), new(puppet.Hips.X + 164, y + 66), new(puppet.Hips.X, y + 94), new(puppet.Hips.X - 164, y + 66)]), Stock.Printed(Hue.Of("#B5457A"), Pattern.Hemp), 9);
        // The lower cushion is laid second and covers the bottom of the upper one. Its top follows
        // the hips and its base the floor, so it stretches to fill whatever height the pose
        // leaves.
        paper.Lay(Shape.Blob([new(puppet.Hips.X - 176, y + 60), new(puppet.Hips.X, y + 40), new(puppet.Hips.X + 176, y + 60), new(puppet.Hips.X + 186, Puppet.FLOOR - 18), new(puppet.Hips.X, Puppet.FLOOR - 4), new(puppet.Hips.X - 186, Puppet.FLOOR - 18)]), Stock.Printed(gold, Pattern.Waves), 8);
    });

    static void Tea(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // Set by the left palm: the cup's base, at 28 in its own coordinates, ends up 6 above the
        // palm point.
        var hand = Hands.Palm(puppet, Side.Left);
        using (paper.At(hand.X - 8, hand.Y - 34))
        {
            paper.Lay(Shape.Blob("-26,-16! 26,-16! 22,20 12,28 -12,28 -22,20"), pale, 5);
            paper.Lay(Shape.Oval(0, -16, 26, 7), Hue.Of("#B9D08A"), 0);
            paper.Lay(Strip.Of("-6,-30 6,-52 -8,-72 6,-96", 0, 5, 5, 0), Stock.Glass(Hue.Cream, 0.8f), 2);
        }
    });

    static void MilkyWay(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        paper.Lay(Strip.Of("-20,980 150,760 330,560 500,330 740,120", 10, 74, 96, 80, 20), Stock.Printed(Hue.Of("#35307E"), Pattern.Stars, Hue.Cream), 10);
        // The generator is made afresh inside the callback from a constant seed, so the sky looks
        // the same at each painting. Values are drawn in a fixed order; an extra draw would move
        // all the stars after it.
        var chance = new Chance(77);
        for (int i = 0; i < 26; i++)
        {
            float way = chance.Next(), aside = chance.Between(-70, 70);
            // A way of 0 gives 20,940 and a way of 1 gives 710,140, which follows the band from
            // lower left to upper right. Adding aside to x and y alike pushes a star down and
            // right, across the band and not along it.
            Folded(paper, 20 + way * 690 + aside * 0.7f, 940 - way * 800 + aside * 0.7f, chance.Between(7, 19), chance.Between(0, 72), chance.Pick([gold, Hue.Cream, pale]));
        }
    });
}
