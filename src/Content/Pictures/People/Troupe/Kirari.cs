/*
 * Holds two looks for one figure, keyed by number, the second made from the first by changing
 * pose, face, shovel, prop and headpiece. Hair, dress and build are shared, so an edit to them
 * shows in both. The looks store functions; run on a Puppet, these register callbacks by Depth,
 * which then draw on a Paper. Depth decides what lies in front of the body, and the order of calls
 * decides it within one callback. The colours must be declared before the looks that read them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Kirari, who feeds the engine with wishes: soot on the cheeks, star clips in wild hair, gloves twice her size.</summary>
static class Kirari
{
    static readonly SKColor lemon = Hue.Of("#F8D84A"), soot = Hue.Of("#4A4250"), denim = Hue.Of("#2F7F88"), orange = Hue.Of("#F08A34"), cream = Hue.Of("#FFF3D8");

    static readonly Look everyday = new()
    {
        Build = Build.Child with { Leg = 306, Hand = 1.75f }, Skin = Hue.Of("#FAD6B0"), Rim = orange, Zoom = 1.14f,
        Pose = Poses.Shoulder with { LeftArm = new(46, 140), LeftHeld = 18, RightArm = new(64, 132), Tilt = 8, Wind = 0.15f },
        Face = new Face { Eyes = new(Hue.Of("#E0782A"), Gaze.Star, 1.06f, Lash: 0.85f), Brows = new(lemon.Shade(0.5f), 1.2f, -8), Mouth = Mouth.Grin, Jaw = Jaw.Child, Marks = Soot },
        Hair = Hair,
        Dress = Overalls,
        Weapon = [puppet => puppet.InHand(Side.Left, paper => Shovel(paper, Stock.Silver))],
        Props = [Scuttle],
    };

    /// <summary>
    /// 410202 sits with short legs and a Lift of 230 because Ride draws a bucket around the hips
    /// that hides them. Ride draws nothing for a small puppet, and as Props is replaced whole, such
    /// a figure has no scuttle either.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [410201] = everyday,
        [410202] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Sit with { LeftArm = new(118, 158), LeftHand = Gesture.Grip, LeftHeld = 14, RightArm = new(58, 104), RightHand = Gesture.Open, Lift = 230, Wind = 0.45f, Draft = -0.35f, LeftLeg = new(8, 4, 0.4f, 0.4f), RightLeg = new(8, 4, 0.4f, 0.4f) },
            Face = everyday.Face with { Mouth = Mouth.Laugh, Eyes = everyday.Face.Eyes with { Gaze = Gaze.Laughing }, Brows = everyday.Face.Brows with { Rise = 6 } },
            Weapon = [puppet => puppet.InHand(Side.Left, paper => Shovel(paper, Stock.Gold))],
            Props = [Ride],
            Headpiece = Headpieces.Tiara(Stock.Gold, orange),
        },
    };

    /// <summary>
    /// Shirt and sleeves build the same striped stock separately, so a change to one has to be made
    /// to the other to keep them matching.
    /// </summary>
    static Part[] Overalls =>
    [
        Limbs.Legs(), Footwear.Boots(soot, orange, Hue.Ink, 1.44f, 1.24f), Trousers.Of(Stock.Printed(denim, Pattern.None), 1.56f, 1.5f, cream), Limbs.Arms(Stock.Printed(orange, Pattern.None)), Tops.Neck(), Tops.Shirt(Stock.Printed(cream, Pattern.Stripes, orange.Fade(0.6f)), grow: 5),
        Bib, Sleeves.Plain(Stock.Printed(cream, Pattern.Stripes, orange.Fade(0.6f)), 0.9f, 1.4f), Limbs.Band(soot, 1.66f, 1.98f, width: 1.7f),
    ];

    static void Soot(Paper paper)
    {
        paper.Flat(Shape.Blob("-78,44 -58,38 -46,50 -60,62 -76,58"), soot.Fade(0.42f));
        paper.Flat(Shape.Blob("50,62 66,52 80,60 70,72"), soot.Fade(0.42f));
        paper.Flat(Shape.Blob("-6,40 6,38 8,46 -4,48"), soot.Fade(0.35f));
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, lemon);
            hair.Sheet("0,-144 84,-128 130,-60 146,30 132,110 60,130 -60,130 -132,110 -146,30 -130,-60 -84,-128", hair.Dark, 8);
            // The paths run outwards on the positive x side, and the widths 30, 23 and 0 belong to
            // their three points, so each spike ends in a tip. They come after the sheet and lie
            // on top of it.
            foreach (string spike in new[] { "70,-90 140,-130 186,-120", "80,-30 160,-30 206,-2", "80,30 150,60 196,112", "60,70 110,120 126,176", "30,-120 70,-186 112,-206" })
                hair.Pair(spike, lemon.Shade(0.07f), 5, 30, 23, 0);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, lemon);
            Fringe.Spiky(hair);
            hair.Lock("0,-132 -26,-180 -6,-216", hair.Light, 4, 12, 14, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Shape.Star(-84, -84, 30, 5, 0.52f, -12), Stock.Gold, 5);
            paper.Lay(Shape.Star(-56, -114, 19, 5, 0.52f, 10), orange, 4);
            paper.Lay(Shape.Star(90, -86, 22, 5, 0.52f, 14), denim.Bright(0.3f), 4);
        });
    }

    static void Bib(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        puppet.Trim(paper, Shape.Blob("-38,66! 38,66! 44,130 60,180 60,246! -60,246! -60,180 -44,130"), denim, 2.4f);
        // The strap that still holds runs up from the button at 32,76 to the shoulder; its lower
        // end is laid first so that the button covers it.
        paper.Lay(Strip.Of("32,72 38,24 30,-4", 8, 8, 8), denim, 4);
        paper.Lay(Shape.Circle(32, 76, 8), Stock.Gold, 2);
        // One strap has slipped off.
        paper.Lay(Strip.Of("-34,74 -66,104 -84,150 -66,190", 8, 8, 8, 8), denim.Lit(0.08f), 4);
        paper.Lay(Shape.Box(-24, 96, 48, 44, 5), denim.Shade(0.14f), 3);
        paper.Lay(Shape.Star(0, 118, 15, 5), lemon, 2);
    });

    /// <summary>Shovel on one day, axe on the other.</summary>
    static void Shovel(Paper paper, Stock steel)
    {
        // The shaft goes first, since the blade laid later has to cover its upper end: the blade
        // starts at -222 and the shaft is given 230.
        Forge.Shaft(paper, 230, 170, Hue.Wood, orange, 8.5f, 3);
        paper.Lay(Strip.Of("-28,166 0,180 28,166", 8, 9, 8), Hue.Wood.Shade(0.2f), 4);
        paper.Lay(Shape.Blob("-50,-222! 50,-222! 66,-290 50,-366 0,-402! -50,-366 -66,-290"), steel, 8);
        paper.Lay(Shape.Blob("-36,-236! 36,-236! 46,-290 34,-346 0,-372! -34,-346 -46,-290"), steel.Color.Shade(0.14f), 1);
        // A gold blade gets a cream star, since lemon would hardly show on it; other steels get
        // lemon. The test reads the foil, not the colour.
        paper.Lay(Shape.Star(0, -296, 25, 5), steel.Foil == Foil.Gold ? cream : lemon, 3);
    }

    static void Scuttle(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        using (paper.At(590, 1050))
        {
            paper.Glow(0, -50, 120, lemon, 0.5f);
            // The star at x = 0 is the gold one, so moving it sideways would also turn it lemon.
            // The bucket is laid afterwards and hides the lower points, which makes the stars seem
            // to lie inside.
            foreach (var (starX, starY, size, turn) in new[] { (-44f, -44f, 24f, 10f), (0f, -62f, 30f, -8f), (44f, -46f, 25f, 20f), (-20f, -84f, 19f, 30f), (26f, -92f, 17f, 0f) })
                paper.Lay(Shape.Star(starX, starY, size, 5, 0.52f, turn), starX == 0 ? Stock.Gold : lemon, 4);
            paper.Lay(Shape.Blob("-78,-40! 78,-40! 62,62! 0,70 -62,62!"), Stock.Printed(soot, Pattern.None), 8);
            paper.Lay(Strip.Of("-80,-38 0,-26 80,-38", 7, 8, 7), Stock.Copper, 3);
            paper.Lay(Strip.Of("-66,34 0,44 66,34", 5, 6, 5), Stock.Copper, 3);
        }
    });

    /// <summary>She flies in the bucket itself, among her wishes, with a comet's tail behind it.</summary>
    static void Ride(Puppet puppet)
    {
        // Small figures walk.
        if (puppet.IsSmall)
            return;
        // Hips raised by 44, as y grows downwards. The tail and both halves of the bucket hang on
        // this one point, so they move together with the pose.
        SKPoint waist = puppet.Hips - new SKPoint(0, 44);
        puppet.Add(Depth.Cape, paper =>
        {
            // length scales the bend and the end but not the start, so the three ribbons leave one
            // point and the narrower ones stop sooner. Orange ends 330,410 from the waist, cream
            // at 0.74 about 244,303. The start, 190 down, is hidden by the bucket front.
            foreach (var (stock, width, length) in new (Stock, float, float)[] { (orange, 84, 1), (Stock.Printed(lemon, Pattern.Stars, cream), 56, 0.9f), (cream, 26, 0.74f) })
                paper.Lay(Strip.Of([waist + new SKPoint(0, 190), waist + new SKPoint(130 * length, 330 * length), waist + new SKPoint(330 * length, 410 * length)], [width, width * 0.8f, 0]), stock, 6);
        });
        puppet.Add(Depth.BehindBody, paper =>
        {
            // The back of the bucket goes behind the body and the front before it, which puts the
            // figure inside. Both use the same place and tilt of 8; if one changes alone, the rims
            // no longer meet.
            using (paper.At(waist.X, waist.Y, 1, 8))
            {
                paper.Lay(Strip.Of("-158,-4 -128,-128 0,-176 128,-128 158,-4", 6, 6, 6, 6, 6), Stock.Copper, 5);
                paper.Lay(Shape.Oval(0, 0, 164, 40), Stock.Copper, 6);
                paper.Lay(Shape.Oval(0, 2, 150, 31), soot.Shade(0.4f), 0);
            }
        });
        puppet.Add(Depth.Near, paper =>
        {
            using (paper.At(waist.X, waist.Y, 1, 8))
            {
                foreach (var (x, y, size, turn) in new[] { (-112f, -8f, 34f, 12f), (112f, -10f, 36f, -14f), (-66f, 10f, 38f, -8f), (66f, 12f, 34f, 20f), (0f, 18f, 36f, 4f) })
                    paper.Lay(Shape.Star(x, y, size, 5, 0.52f, turn), x == 0 ? Stock.Gold : lemon, 5);
                // The upper edge follows the lower half of the rim oval drawn behind the body,
                // from -164 to 164 and 42 deep against its 40. It also covers the lower points of
                // the stars laid just before.
                paper.Lay(Shape.Blob("-164,0! -100,32 0,42 100,32 164,0! 122,232! 0,258 -122,232!"), soot.Bright(0.08f), 9);
                paper.Lay(Strip.Of("-160,6 -98,38 0,48 98,38 160,6", 8, 9, 9, 9, 8), Stock.Copper, 4);
                paper.Lay(Strip.Of("-128,204 0,230 128,204", 8, 9, 8), Stock.Copper, 4);
                paper.Lay(Shape.Star(0, 138, 50, 5), Stock.Gold, 5);
                foreach (int side in new[] { -1, 1 })
                    paper.Lay(Shape.Circle(side * 156, 10, 17), Stock.Copper, 4);
            }
        });
    }
}
