/*
 * Builds two looks for a judge with an owl's features, one drowsy and one roused, and a table that
 * finds them by number. The robe is the same in both, while Hair and Gavel take arguments for the
 * nightcap, the size and the metal. Much of the plumage comes from loops that lay rows of tapering
 * strips, so the order of the rows decides which feathers overlap. The scales take their place
 * from the posed hand as they are drawn, whereas the loose feathers circle a fixed point. Colours,
 * base look and table are static fields and must be set in this order.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Mimizuku, a judge who sleeps in court: owl's tufts, enormous round glasses, a robe of feathers.</summary>
static class Mimizuku
{
    /// <summary>
    /// Robe and Plume read these as soon as the base look is built, so they have to be set first.
    /// </summary>
    static readonly SKColor walnut = Hue.Of("#7A5138"), cream = Hue.Of("#FBEBCB"), bottle = Hue.Of("#1F5A47"), brass = Hue.Of("#D9A441"), skin = Hue.Of("#EDBE94");

    /// <summary>
    /// Nose and mouth are switched off because Glasses, laid over the face, also draws the beak and
    /// the pale plumes that take their place. Removing that overlay would leave the lower face
    /// empty.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Stout with { Leg = 262, Waist = 130, Hip = 116 }, Skin = skin, Rim = brass, Zoom = 1.12f,
        Pose = Poses.Stand with { LeftArm = new(40, 100, 0.95f), LeftHeld = -10, RightArm = new(42, 104), RightHand = Gesture.Offer, Tilt = -7, Turn = -0.15f, Wind = 0 },
        Face = new Face
        {
            Eyes = new(Hue.Of("#D08A22"), Lid: 0.62f, Lash: 0.55f), Brows = new(walnut.Shade(0.2f), 2.2f, 6, -8), Nose = Nose.None, Mouth = Mouth.Hidden, Jaw = Jaw.Round, HasEars = false, Over = Glasses, Age = 0.35f,
        },
        Hair = puppet => Hair(puppet, hasNightcap: true),
        Dress = Robe,
        Weapon = [puppet => Gavel(puppet, 1, brass)],
        Props = [Scales],
    };

    /// <summary>
    /// 230102 does not name its clothes, so it wears the robe of the base. The brows are copied
    /// with a new angle and thickness, while the eyes are built from scratch.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [230101] = everyday,
        [230102] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Smash with { LeftArm = new(126, 164), LeftHeld = 30, RightArm = new(58, 126), RightHand = Gesture.Point, Wind = 0.2f },
            Face = everyday.Face with { Eyes = new(Hue.Of("#E89A1E"), Lid: 0.1f, Slant: 6, Lash: 0.6f) { LookX = -5 }, Brows = everyday.Face.Brows with { Angle = 26, Thick = 2.8f } },
            Hair = puppet => Hair(puppet, hasNightcap: false),
            Weapon = [puppet => Gavel(puppet, 1.5f, Stock.Gold)],
            Props = [Feathers],
        },
    };

    /// <summary>
    /// A property, so it can stand below the looks that need it. Breast and Bands sit among the
    /// bought-in parts as ordinary entries and choose their own depth.
    /// </summary>
    static Part[] Robe =>
    [
        Limbs.Legs(brass), Footwear.Round(brass, walnut), Limbs.Arms(), Tops.Neck(), Capes.Cape(Plume(walnut), bottle, 0.92f, 0.94f, Hem.Pointed, 6),
        Cloth.Panels([bottle, bottle, bottle, bottle, bottle], 1.62f, 40, Hem.Pointed, 0.5f), Tops.Shirt(bottle, grow: 8), Breast, Sleeves.Bell(Plume(walnut), bottle.Shade(0.4f), 50, 1.7f), Bands,
    ];

    static Stock Plume(SKColor color) => Stock.Printed(color, Pattern.Scales, cream.Fade(0.5f), 1.15f);

    /// <summary>Rows of feathers down the front.</summary>
    static void Breast(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        // From the bottom row up, so that each row covers the tops of the one below. A feather is
        // 58 long and the rows are 38 apart, which gives an overlap of 20.
        for (int row = 5; row >= 0; row--)
        {
            float y = 34 + row * 38;
            for (int i = -2; i <= 2; i++)
            {
                // Odd rows shift by half a step, 8.5, to fill the gaps of the row below. Their
                // last feather would stand at 42.5 and is dropped by the test, so even rows have
                // five feathers and odd rows four.
                float x = (i + (row % 2) * 0.5f) * 17;
                if (MathF.Abs(x) < 40)
                    paper.Lay(Strip.Of([new(x, y - 12), new(x, y + 18), new(x, y + 46)], [8, 11.5f, 0]), (row + i) % 2 == 0 ? cream : Hue.Of("#E8C79A"), 3);
            }
        }
    });

    static void Bands(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        // The feathered collar goes down first, and the two white bands then hang over it from the
        // same point at 0, 28.
        paper.Lay(Shape.Blob("-64,6 -36,-18 0,0 36,-18 64,6 70,30 36,46 0,50 -36,46 -70,30"), Plume(walnut), 6);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Blob($"0,28! {side * 20},34! {side * 25},92! {side * 6},96!"), Hue.Cream, 4);
    });

    static void Glasses(Paper paper)
    {
        // The beak is laid before the glasses, so their rims and lenses pass over it.
        paper.Lay(Shape.Blob("-13,40! 0,34 13,40! 7,62 0,74! -7,62"), brass, 5);
        foreach (int side in new[] { -1, 1 })
        {
            // A rim from 38 to 46. The lens of 40 reaches 2 under it, so no gap is left, and with
            // the centres at 46 either side the two rims touch in the middle.
            using var frame = Shape.Circle(side * 46, 20, 46).Op(Shape.Circle(side * 46, 20, 38), SKPathOp.Difference);
            paper.Lay(Shape.Circle(side * 46, 20, 40), Stock.Glass(Hue.Of("#DDF0E4"), 0.2f), 0);
            paper.Lay(frame, Stock.Gold, 4);
            // The glint is offset from each lens's centre without the side, so it falls on the
            // left of both, as from one light.
            paper.Flat(Strip.Of([new(side * 46 - 25, 12), new(side * 46 - 14, -7), new(side * 46 + 2, -14)], [0, 4, 0]), SKColors.White.Fade(0.85f));
            paper.Lay(Strip.Of($"{side * 8},72 {side * 40},80 {side * 70},100 {side * 96},92", 8, 17, 13, 0), cream, 5);
        }
    }

    static void Hair(Puppet puppet, bool hasNightcap)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, walnut);
            hair.Sheet("0,-136 78,-120 126,-60 140,20! 118,30 132,72! 104,76 104,112! 60,104 0,112 -60,104 -104,112! -104,76 -132,72! -118,30 -140,20! -126,-60 -78,-120", hair.Dark, 8);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, walnut);
            // The cap of hair comes first as a ground for the feathers, which do not cover it
            // completely.
            hair.Dome(walnut, -24, -74);
            // The lower row is laid second and overlaps the upper. Adding the row to i swaps the
            // two colours from one row to the next, like a chessboard.
            foreach (int row in new[] { 0, 1 })
            {
                for (int i = -3; i <= 3; i++)
                    paper.Lay(Strip.Of([new(i * 18, -118 + row * 20), new(i * 27, -84 + row * 18), new(i * 30, -48 + row * 16 - MathF.Abs(i) * 3)], [11, 16, 0]), (i + row) % 2 == 0 ? walnut.Bright(0.14f) : cream.Shade(0.1f), 3);
            }
            // The tufts stand like ears.
            hair.Pair("60,-110 92,-160 140,-214", walnut, 7, 26, 22, 0);
            // A paler, narrower tuft inside the dark one, 12 wide against 26, so it must follow
            // it.
            hair.Pair("66,-112 100,-154 132,-190", cream.Shade(0.1f), 3, 12, 12, 0);
        });
        // Hair and tufts are already registered at this point; the nightcap is only an addition on
        // top of them.
        if (!hasNightcap)
            return;
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Shape.Blob("-84,-104! -60,-186 10,-232 96,-214 150,-150 158,-92! 128,-130 92,-150 78,-104! 0,-122"), Stock.Printed(bottle, Pattern.Stripes), 8);
            paper.Lay(Strip.Of("-88,-104 0,-126 84,-104", 13, 15, 13), cream, 5);
            // The bobble sits over the cap's drooping tip at 158, -92 and has to move with it.
            paper.Lay(Shape.Circle(156, -84, 20), cream, 5);
        });
    }

    static void Gavel(Puppet puppet, float size, Stock metal) => puppet.InHand(Side.Left, paper =>
    {
        // The handle grows with the square root of the size while the head takes all of it. At 1.5
        // the handle is about 269 long instead of 220, and the head half as large again, so it
        // looks heavier.
        Forge.Shaft(paper, 220 * MathF.Sqrt(size), 120, walnut, metal, 9, 3);
        // Uses the same root as the handle, which keeps the head on its end at any size.
        using (paper.At(0, -224 * MathF.Sqrt(size), size))
        {
            paper.Lay(Shape.Blob("-86,-44! 86,-44! 94,0 86,44! -86,44! -94,0"), walnut, 9);
            // Three bands 20 wide. Starting at -76, -10 and 56 puts the middle one on the centre
            // and the others at equal distance from it.
            foreach (float x in new[] { -76f, -10, 56 })
                paper.Lay(Shape.Blob(FormattableString.Invariant($"{x},-47! {x + 20},-47! {x + 22},0 {x + 20},47! {x},47! {x - 2},0")), metal, 3);
        }
    });

    static void Scales(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // Asked for while drawing, so the scales stand on the open right hand in whatever pose it
        // has.
        var hand = Hands.Palm(puppet, Side.Right);
        using (paper.At(hand.X + 6, hand.Y - 26))
        {
            paper.Lay(Shape.Box(-4, -112, 8, 112, 3), Stock.Gold, 4);
            paper.Lay(Strip.Of("-78,-92 0,-112 78,-126", 4, 5, 4), Stock.Gold, 4);
            // These are the two ends of the beam above and must match it. The left end hangs at
            // -92, lower than -126 on the right, so the left pan is the heavier.
            foreach (var (x, y) in new[] { (-78f, -92f), (78f, -126f) })
            {
                paper.Line(Shape.Corners(x, y, x + 30, y + 62, x - 30, y + 62), brass.Shade(0.2f), 2);
                paper.Lay(Shape.Blob(FormattableString.Invariant($"{x - 34},{y + 60}! {x + 34},{y + 60}! {x + 18},{y + 78} {x - 18},{y + 78}")), Stock.Gold, 4);
            }
            // The mouse sleeps in the heavier pan.
            paper.Lay(Strip.Of("-56,-36 -30,-48 -34,-66", 3, 2.6f, 1), Hue.Rose, 2);
            // Rests on the left pan, whose top is at -92 + 60 = -32. It follows the tail so that
            // the body hides where that begins.
            paper.Lay(Shape.Blob("-104,-34! -102,-54 -80,-64 -58,-52 -54,-34!"), Hue.Of("#CFC3D0"), 4);
            paper.Lay(Shape.Circle(-96, -56, 9), Hue.Of("#E8B5BE"), 2);
            paper.Line(Shape.Curve("-98,-43 -94,-40 -90,-43"), Hue.Ink, 2);
        }
    });

    static void Feathers(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // Created within the callback from a fixed number, so each drawing begins its own series.
        // A further Between call in the loop would shift the values of the feathers after it.
        var chance = new Chance(8);
        for (int i = 0; i < 13; i++)
        {
            // Thirteen steps of 28 degrees end at 336, so the ring is nearly closed. The random
            // radius keeps it from looking like a drawn circle.
            var place = Knot.Around(360, 640, chance.Between(265, 335), i * 28);
            // Stretches the ring to 1.4 times its height about the centre at 640: a feather 300
            // above it moves to 420 above. Only its place is stretched, not its shape.
            using (paper.At(place.X, 640 + (place.Y - 640) * 1.4f, chance.Between(0.7f, 1.3f), chance.Between(-70, 70)))
            {
                paper.Lay(Strip.Of("0,-34 5,0 0,36", 2, 11, 0), i % 3 == 0 ? cream : Plume(walnut), 4);
                paper.Line(Shape.Curve("0,-30 3,0 0,34"), Hue.Cream.Fade(0.7f), 1.5f);
            }
        }
    });
}
