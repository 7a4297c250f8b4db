/*
 * Builds two looks for one figure, a quiet one and a crowned one, and a table that finds them by
 * number. Hair and Sword are shared and take arguments for what differs: the crown or the hairpin,
 * the length and the metal of the edge. Sun and Corona are backdrops that read the puppet's pose
 * when they are drawn, so the string reaches the wrist and the great disc stays behind the face.
 * Round pieces are built throughout by laying larger shapes first and smaller ones on top, so the
 * order of the calls is part of the drawing. The colours must be set before the looks, and the
 * base look before the table.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Mikage, the eclipse: hair to the knees, red within, a golden ring for a crown, a kimono that opens like petals.</summary>
static class Mikage
{
    /// <summary>
    /// Read while the looks below are being built, so these must remain the first static fields.
    /// </summary>
    static readonly SKColor black = Hue.Of("#2A2032"), crimson = Hue.Of("#C2273C"), gold = Hue.Of("#E9B44C"), plum = Hue.Of("#5B2B5C"), cream = Hue.Of("#FFEFD6");

    /// <summary>
    /// The sword is placed behind the body here; the second look leaves that argument out and takes
    /// the default depth. The outer Work panels fill only the first and last of five places, so the
    /// plum ones show between them.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Woman, Skin = Hue.Of("#FFEADC"), Rim = crimson,
        Pose = Poses.Stand with { LeftArm = new(26, 18), LeftHeld = -166, RightArm = new(30, -130, 0.9f, 0.72f), RightHand = Gesture.Rest, NearArm = Side.Right, Tilt = -6, Turn = -0.4f, Wind = 0.1f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#D9323F"), Wide: 1, Tall: 0.84f, Lid: 0.4f, Slant: 5, Lash: 1.4f, Apart: 41, Height: 17) { Shadow = crimson.Fade(0.4f) }, Brows = new(black, 0.85f, 5, -6, 0.8f), Mouth = Mouth.Pout, Jaw = Jaw.Lady,
            Lips = crimson, BlushStrength = 0.15f,
        },
        Hair = puppet => Hair(puppet, isCrowned: false),
        Dress =
        [
            Limbs.Legs(black), Footwear.Clogs(black, crimson, cream), Limbs.Arms(), Tops.Neck(), Tops.Wrap(plum, crimson, cream), Cloth.Panels([plum, plum, plum, plum], 1.7f, 34, Hem.Straight, 0.7f),
            Tops.Belt(black, 0.66f, 0.14f), Cloth.Panels([Work, null, null, null, Work], 1.02f, 40, Hem.Straight, 0.62f), Tops.Jacket(Work, 1.06f, 0.42f), Sleeves.Plain(Work, 1.66f, 1.7f, crimson),
        ],
        Weapon = [puppet => puppet.InHand(Side.Left, paper => Sword(paper, 360, crimson), Depth.BehindBody)],
        Props = [Sun],
    };

    /// <summary>
    /// 221711 replaces clothes, hair, weapon and backdrop but copies the eyes, changing just their
    /// colour and lid, so their shape stays that of the base. The rows of panels narrow their
    /// spread from 176 and 142 to 112 and 20, which gives the opened petals.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [221701] = everyday,
        [221711] = everyday with
        {
            Pose = Poses.Stand with { LeftArm = new(50, 126), LeftHeld = -4, RightArm = new(72, 108), RightHand = Gesture.Open, Tilt = -5, Turn = -0.35f, Wind = 0.28f, Draft = -0.16f, Lift = 30, LeftLeg = new(6, 0), RightLeg = new(12, -10) },
            Face = everyday.Face with { Eyes = everyday.Face.Eyes with { Color = Hue.Of("#F0402E"), Lid = 0.08f }, Mouth = Mouth.Smirk },
            Hair = puppet => Hair(puppet, isCrowned: true),
            Dress =
            [
                Capes.Bands(Stock.Printed(crimson, Pattern.Waves), Stock.Gold), Limbs.Legs(cream), Footwear.Clogs(Stock.Gold, crimson, cream), Limbs.Arms(), Tops.Neck(),
                Cloth.Panels([crimson, plum, crimson, plum, crimson, plum, crimson], 1.86f, 176, Hem.Pointed, 0.66f, Depth.Legs), Cloth.Panels([Night, Night, null, null, Night, Night], 1.7f, 142, Hem.Pointed, 0.66f, Depth.Legs),
                Cloth.Panels([cream, Stock.Printed(crimson, Pattern.Hemp), cream], 1.3f, 20, Hem.Pointed, 0.7f), Cloth.Panels([Night, null, null, null, null, Night], 1.3f, 112, Hem.Pointed, 0.66f),
                Tops.Wrap(Night, crimson, cream), Sleeves.Hanging(Night, crimson, 230), Tops.Belt(Stock.Printed(crimson, Pattern.Scales), 0.6f, 0.2f), Knot,
            ],
            Weapon = [puppet => puppet.InHand(Side.Left, paper => Sword(paper, 520, Stock.Gold))],
            Props = [Corona],
        },
    };

    /// <summary>
    /// Built on each read, so these two properties may stand below the table that uses them. As
    /// static fields down here they would still be null when the looks are made.
    /// </summary>
    static Stock Night => Stock.Printed(black, Pattern.Flowers, crimson.Fade(0.75f));

    static Stock Work => Stock.Printed(Hue.Of("#463A52"), Pattern.None);

    static void Hair(Puppet puppet, bool isCrowned)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            // The same tone as in the fringe callback below. Change both or the back hair and the
            // front will not match.
            var hair = new Locks(paper, puppet, black.Bright(0.05f));
            Fall.Long(hair, 600, 1.16f, crimson);
            hair.Pair("70,-60 150,80 140,300 196,500", hair.Color, 7, 20, 40, 34, 0);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, black.Bright(0.05f));
            // Plain draws exactly the points it is given, so the left and right strands are
            // written out with the sign of x turned. Alter both lines alike. They come before the
            // dark pair, which then leaves the red showing as a lining.
            hair.Plain("-88,-40 -122,60 -112,170 -134,290", crimson, 5, 12, 22, 19, 0);
            hair.Plain("88,-40 122,60 112,170 134,290", crimson, 5, 12, 22, 19, 0);
            hair.Pair("92,-50 112,50 100,150 112,262", hair.Color, 5, 14, 20, 17, 0);
            Fringe.Blunt(hair, -8);
            // Gold clasps on the front strands at ear height, laid last so that no hair covers
            // them.
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Blob($"{side * 96},44! {side * 122},44! {side * 118},58 {side * 100},58"), Stock.Gold, 3);
        });
        // The depth is chosen when the part is added, the shape when it is drawn. Both tests must
        // agree, or the pin would land at the crown's depth.
        puppet.OnHead(isCrowned ? Depth.Hat : Depth.Near, paper =>
        {
            if (!isCrowned)
            {
                paper.Lay(Strip.Of("40,-128 96,-176 130,-190", 4, 5, 5), Stock.Gold, 4);
                // The bead covers the end of the pin at 130, -190. The return keeps the crown from
                // being drawn as well.
                paper.Lay(Shape.Circle(132, -190, 13), crimson, 4);
                return;
            }
            paper.Lay(Shape.Blob("-74,-108 0,-132 74,-108 70,-92 0,-114 -70,-92"), Stock.Gold, 4);
            // Seven rays. The squares lower the outer ones equally on both sides: the middle tip
            // is at -176, the outermost at -176 + 9 * 5 = -131.
            for (int i = -3; i <= 3; i++)
                paper.Lay(Strip.Of([new(i * 19, -114), new(i * 25, -146 + i * i), new(i * 31, -176 + i * i * 5)], [7, 6, 0]), Stock.Gold, 4);
            paper.Lay(Shape.Circle(0, -114, 15), black, 4);
            // A ring from 12 to 17 covers the rim of the black disc, whose edge is at 15, so no
            // seam shows.
            using var ring = Shape.Circle(0, -114, 17).Op(Shape.Circle(0, -114, 12), SKPathOp.Difference);
            paper.Lay(ring, Stock.Gold, 2);
        });
    }

    /// <summary>
    /// Both cords start at 0, 160, and the disc is laid there afterwards to hide the join. The ring
    /// from 18 to 25 then covers the disc's edge at 22.
    /// </summary>
    static void Knot(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        paper.Lay(Strip.Of("0,160 -22,230 -16,320", 8, 15, 13), Stock.Gold, 5);
        paper.Lay(Strip.Of("0,160 26,226 32,300", 8, 15, 13), Stock.Gold, 5);
        paper.Lay(Shape.Circle(0, 160, 22), black, 5);
        using var ring = Shape.Circle(0, 160, 25).Op(Shape.Circle(0, 160, 18), SKPathOp.Difference);
        paper.Lay(ring, Stock.Gold, 2);
    });

    /// <summary>A black blade as broad as a door, with a red edge.</summary>
    static void Sword(Paper paper, float length, Stock metal)
    {
        // The full outline in the edge's metal; the black laid next is a little smaller, so the
        // metal stays visible as a rim. At length 360 the tip is at -360 and the black ends at
        // -344.
        paper.Lay(Shape.Blob(FormattableString.Invariant($"-34,-36! 34,-36! 46,{-length * 0.5f} 52,{-length * 0.86f} 10,{-length}! -52,{-length * 0.9f}! -40,{-length * 0.5f}")), metal, 9);
        paper.Lay(Shape.Blob(FormattableString.Invariant($"-28,-40! 28,-40! 38,{-length * 0.5f} 43,{-length * 0.84f} 8,{-length + 16}! -44,{-length * 0.88f}! -33,{-length * 0.5f}")), black, 2);
        // Four moons at 0.24, 0.41, 0.58 and 0.75 of the length, so they spread with the blade.
        for (int i = 0; i < 4; i++)
        {
            // The cutting circle moves from -14 to 13 in steps of 9. At -14 it leaves a broad
            // crescent on the right, at 4 a thin one on the left, so the moons change phase along
            // the blade.
            using var phase = Shape.Circle(0, -length * (0.24f + i * 0.17f), 19).Op(Shape.Circle(-14 + i * 9, -length * (0.24f + i * 0.17f), 17), SKPathOp.Difference);
            paper.Lay(phase, Stock.Gold, 2);
        }
        Forge.Hilt(paper, crimson, Stock.Gold, 46, 66);
    }

    static void Sun(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Read at drawing time from the posed arm. The sun itself stands at a fixed place, so a
        // new pose only moves the lower end of the string.
        var wrist = puppet.Arm(Side.Right).End;
        float x = 600, y = 300;
        // Ends at y + 54, just inside the black disc of 55, and is drawn first so that the sun
        // covers its upper end.
        paper.Line(Shape.Curve([new(wrist.X, wrist.Y), new(x - 26, y + 150), new(x, y + 54)]), gold, 2.6f);
        paper.Glow(x, y, 110, Hue.Amber, 0.5f);
        paper.Lay(Shape.Star(x, y, 74, 16, 0.82f), Stock.Gold, 5);
        paper.Lay(Shape.Circle(x, y, 55), black, 3);
    });

    static void Corona(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Centred on the face and not on the picture, so the corona follows when the figure is
        // lifted or leans.
        float x = puppet.Face.X, y = puppet.Face.Y + 6;
        // 24 rays at steps of 15 degrees close the circle exactly; a new count needs a new step.
        for (int i = 0; i < 24; i++)
        {
            // Even rays are gold and reach 318, odd ones are crimson and reach 280. They bend to
            // opposite sides, because the middle x is -5 for even and 5 for odd.
            using (paper.At(x, y, 1, i * 15))
                paper.Lay(Strip.Of([new(0, -190), new(i % 2 * 10 - 5, -236), new(0, i % 2 == 0 ? -318 : -280)], [13, 10, 0]), i % 2 == 0 ? Stock.Gold : crimson, 5);
        }
        // Covers the feet of the rays, which start at 190, inside its edge of 216. The dark disc
        // of 200 then leaves a gold rim 16 wide.
        paper.Lay(Shape.Circle(x, y, 216), Stock.Gold, 8);
        paper.Lay(Shape.Circle(x, y, 200), Stock.Printed(black, Pattern.Waves, plum), 3);
    });
}
