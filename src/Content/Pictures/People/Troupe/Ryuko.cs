/*
 * Draws a washerwoman in three variants from hand-placed vector shapes. A base look names her
 * build, pose, face, hair, dress, weapon and props, and the guise table copies that look with some
 * of those replaced. Work assembles the dress for a given cloth colour, while the remaining
 * methods hang shapes on a puppet at chosen depths or paint a motif on the paper they are given.
 * Peg, Suds and Dragon are such motifs, shared by several callers. Colours and looks sit in static
 * fields, and nothing else is kept between calls.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Ryuko, who washes dragons: strong arms, a steel-blue topknot held by clothes pegs, small dragons on her line.</summary>
static class Ryuko
{
    /// <summary>
    /// These colours must stay above the looks. Static fields are filled from top to bottom, and
    /// the base look calls Work(peach) while it is being built, so a colour declared further down
    /// would still be the default transparent value when read.
    /// </summary>
    static readonly SKColor steel = Hue.Of("#4C6C94"), white = Hue.Of("#FBF8F2"), peach = Hue.Of("#F7B491"), jade = Hue.Of("#35A184"), peg = Hue.Of("#E3B36B"), skin = Hue.Of("#F3C6A0");

    /// <summary>
    /// Work(peach) runs at once and yields a list of parts, whereas Hair and Line are only named
    /// here and wait for a puppet. What a copy does not replace comes from this look, so a change
    /// to Hair reaches the other guises too.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Woman with { Limb = 1.24f, Shoulder = 74, Chest = 68, Waist = 52, Hip = 60, Hand = 1.28f }, Skin = skin, Rim = jade,
        Pose = Poses.Shoulder with { LeftArm = new(46, 138), LeftHeld = -14, RightArm = new(44, -66, 1, 0.9f), RightHand = Gesture.Fist, Tilt = 5, Wind = 0.1f, LeftLeg = new(14, 6), RightLeg = new(18, 14) },
        Face = new Face { Eyes = new(Hue.Of("#2FA287"), Tall: 0.84f, Slant: 4, Lash: 0.95f, Height: 17), Brows = new(steel.Shade(0.4f), 1.35f, 8, -4), Mouth = Mouth.Grin, Jaw = Jaw.Lady with { Side = 62, Chin = 17 } },
        Hair = Hair,
        Dress = Work(peach),
        Weapon = [puppet => puppet.InHand(Side.Left, paper => Paddle(paper, jade))],
        Props = [Line],
    };

    /// <summary>
    /// A copy replaces a property whole, not entry by entry. 610102 lists only Foam as its props,
    /// so the washing line is gone there, while the peach dress stays because Dress is not
    /// mentioned.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [610101] = everyday,
        [610102] = everyday with
        {
            Pose = Poses.Smash with { LeftArm = new(122, 162), LeftHeld = 26, RightArm = new(72, 60), RightHand = Gesture.Fist, Wind = 0.45f },
            Face = everyday.Face with { Mouth = Mouth.Shout },
            Weapon = [puppet => puppet.InHand(Side.Left, paper => Paddle(paper, Stock.Silver))],
            Props = [Foam],
            Headpiece = Headpieces.Band(white),
        },
        [610103] = everyday with
        {
            Pose = Poses.Guard with { LeftArm = new(40, 160), LeftHeld = 84, RightArm = new(40, 160), RightHand = Gesture.Grip, RightHeld = 84, LeftLeg = new(48, -30), RightLeg = new(-2, 3), IsLeftFootTurned = true, Lean = 4, Wind = 0.25f, Turn = -0.2f, Tilt = -7 },
            Face = everyday.Face with { Mouth = Mouth.Laugh, OtherEye = everyday.Face.Eyes with { Gaze = Gaze.Laughing } },
            Dress = [.. Work(jade)],
            Weapon = [Yoke],
            Props = [Splash],
            Headpiece = Headpieces.Tiara(Stock.Gold, jade),
        },
    };

    /// <summary>
    /// The same cloth colour makes both the wrap and its sleeves, with checks lightened by 0.25, so
    /// the two match whatever colour comes in. Trousers, belt and clogs keep their fixed colours.
    /// </summary>
    static Part[] Work(SKColor cloth) =>
    [
        Limbs.Legs(), Footwear.Clogs(peg.Shade(0.2f), jade), Trousers.Of(Stock.Printed(steel, Pattern.Waves), 1.12f, 1.4f, white), Limbs.Arms(), Tops.Neck(), Tops.Wrap(Stock.Printed(cloth, Pattern.Checks, cloth.Lit(0.25f)), white, jade),
        Sleeves.Plain(Stock.Printed(cloth, Pattern.Checks, cloth.Lit(0.25f)), 0.56f, 1.44f, white), Cloth.Tabard(white, 1.06f, 48, 0.56f, false), Tops.Belt(jade, 0.7f, 0.1f), Cords, Wet,
    ];

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, steel);
            // Five points are followed, after the colour, by one separate number and then one
            // number per point: 16, 30, 33, 22, 0. Keep that count in step when a point is added
            // or removed.
            hair.Lock("20,-160 90,-210 150,-160 166,-60 214,-10", hair.Dark, 7, 16, 30, 33, 22, 0);
            hair.Lock("10,-160 70,-222 124,-190 136,-96", steel, 6, 14, 25, 25, 0);
            hair.Lock("-10,-160 -50,-214 -96,-206", steel, 5, 12, 17, 0);
            Fall.Cropped(hair, 20);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, steel);
            hair.Pair("92,-44 112,10 100,58 108,92", steel, 5, 10, 14, 10, 0);
            hair.Dome(steel, -20, -100);
            // This lock and the next are mirror images, with the same y and the sign of x
            // reversed, so move them together. The light lock after them breaks the symmetry.
            hair.Lock("-20,-138 -78,-112 -106,-58 -100,4", steel, 5, 10, 22, 16, 0);
            hair.Lock("20,-138 78,-112 106,-58 100,4", steel, 5, 10, 22, 16, 0);
            hair.Lock("6,-140 40,-108 62,-64 34,-16", hair.Light, 6, 8, 17, 14, 0);
            paper.Lay(Shape.Blob("-30,-138 -34,-166 0,-178 34,-166 30,-138 0,-130"), white, 5);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            // Each peg gets its own place and turn, and the using block ends before the next one
            // starts, so the offsets do not add up from peg to peg.
            foreach (var (x, y, turn) in new[] { (-92f, -84f, -34f), (-70f, -110f, -24f), (96f, -80f, 40f), (40f, -170f, 30f) })
            {
                using (paper.At(x, y, 1, turn))
                    Peg(paper);
            }
        });
    }

    /// <summary>
    /// Without a stock the peg takes the plain wood colour; the axe passes gold. The shape runs
    /// from 24 above its origin to 28 below, which callers rely on when they clip it over
    /// something.
    /// </summary>
    static void Peg(Paper paper, Stock? stock = null)
    {
        paper.Lay(Shape.Blob("-8,-24! -1,-24! 0,4 1,-24! 8,-24! 7,20 4,28! -4,28! -7,20"), stock ?? peg, 3);
        paper.Line(Shape.Curve("-8,2 8,2"), Hue.Of("#8793B4"), 3);
    }

    /// <summary>Cords that tie the sleeves up.</summary>
    static void Cords(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        // Each cord starts on one side and ends on the other, so the pair crosses. For side 1 it
        // goes from 20,60 to -26,106, which meets the middle at about y 80.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of($"{side * 52},4 {side * 20},60 {-side * 26},106 {-side * 56},130", 5, 5.5f, 5.5f, 5), Hue.Crimson, 3);
    });

    static void Wet(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        // The coordinates are floats written into text, so the invariant culture is needed: a size
        // of 5 at y 226 gives a top of 218.5, and a decimal comma would be mixed up with the comma
        // between x and y.
        foreach (var (x, y, size) in new[] { (-22f, 236f, 8f), (14f, 262f, 6f), (26f, 226f, 5f), (-8f, 284f, 7f) })
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{x},{y - size * 1.5f}! {x + size},{y} {x},{y + size} {x - size},{y}")), Stock.Glass(Hue.Sky, 0.85f), 1.5f, 1);
        paper.Lay(Shape.Box(-24, 196, 48, 30, 4), white.Shade(0.08f), 3);
    });

    /// <summary>
    /// The handle lies around the origin, from y 90 to -60, and the blade stretches up to -410, so
    /// the paddle turns about the hand that holds it.
    /// </summary>
    static void Paddle(Paper paper, Stock band)
    {
        paper.Lay(Shape.Blob("-13,90! 13,90! 12,-60 54,-116 60,-380 40,-410! -40,-410! -60,-380 -54,-116 -12,-60"), peg, 9);
        // Eight ridges 31 apart, from y -138 down to -355 in value, stay inside the blade. Each
        // dips by 7 in the middle.
        for (int i = 0; i < 8; i++)
            paper.Lay(Strip.Of([new(-46, -138 - i * 31), new(0, -131 - i * 31), new(46, -138 - i * 31)], [6, 7, 6]), peg.Shade(0.18f), 2);
        foreach (float y in new[] { -60f, 76 })
            paper.Lay(Shape.Box(-18, y, 36, 14, 4), band, 3);
        Suds(paper, 40, -400, 0.6f);
    }

    static void Axe(Paper paper)
    {
        Forge.Shaft(paper, 300, 300, peg.Shade(0.1f), Stock.Gold, 9, 4);
        paper.Lay(Shape.Blob("-10,-290! -10,-190! -60,-160 -112,-120! -126,-240 -104,-350! -56,-320"), Stock.Gold, 8);
        paper.Lay(Shape.Blob("10,-290! 10,-190! 60,-160 112,-120! 126,-240 104,-350! 56,-320"), Stock.Gold, 8);
        // Laid after both blades, so the peg covers the gap between them. At scale 1.9 it reaches
        // from about y -376 to -277, over their inner corners at -290.
        using (paper.At(0, -330, 1.9f))
            Peg(paper, Stock.Gold);
    }

    /// <summary>The axe lies across her shoulders with the day's washing on it; small figures hold it.</summary>
    static void Yoke(Puppet puppet)
    {
        if (puppet.IsSmall)
        {
            puppet.InHand(Side.Left, Axe);
            return;
        }
        // Gives the direction from left palm to right with length 1, so later offsets count in
        // plain drawing units. The palms must not coincide, since their distance is the divisor.
        SKPoint left = Hands.Palm(puppet, Side.Left),
            right = Hands.Palm(puppet, Side.Right),
            along = (right - left).Times(1 / (right - left).Length);
        puppet.Add(Depth.BehindBody, paper =>
        {
            var middle = left.Towards(right, 0.5f);
            // The axe is drawn with its head upwards, hence the extra 90 degrees. With the palms
            // level and the right one further along x, the head then points along x, past the
            // right palm.
            using (paper.At(middle.X, middle.Y, 1, along.Degrees() + 90))
                Axe(paper);
            // Negative distances lead away from the right palm, so the dragons hang on the shaft
            // beyond the left one. With the left palm at 200,300 and a level shaft they land at
            // 84,344 and 140,344. The drop of 44 lets each dragon's peg, 56 to 4 above its origin,
            // straddle the shaft.
            foreach (var (way, color) in new[] { (-116f, jade), (-60f, peach) })
                Dragon(paper, left.X + along.X * way, left.Y + along.Y * way + 44, color);
        });
    }

    /// <summary>Each of her steps leaves suds.</summary>
    static void Splash(Puppet puppet)
    {
        // Suds and bubbles are all placed from the end of the right leg, so they follow the foot
        // if the pose changes.
        var foot = puppet.Leg(Side.Right).End;
        puppet.Add(Depth.Backdrop, paper =>
        {
            Suds(paper, foot.X - 74, foot.Y + 30, 0.9f);
            Suds(paper, foot.X + 92, foot.Y + 36, 0.7f);
        });
        puppet.Add(Depth.Air, paper =>
        {
            foreach (var (x, y, size) in new[] { (-150f, -40f, 22f), (-196f, -130f, 14f), (150f, -70f, 26f), (196f, -170f, 15f), (-110f, 20f, 11f) })
                paper.Lay(Shape.Circle(foot.X + x, foot.Y + y, size), Stock.Glass(Hue.Sky.Lit(0.3f), 0.5f), 4);
        });
    }

    /// <summary>
    /// Positions and sizes are scaled together about x, y: the largest bubble, 32 at scale 1,
    /// becomes 19.2 on the paddle, which asks for 0.6.
    /// </summary>
    static void Suds(Paper paper, float x, float y, float scale)
    {
        using (paper.At(x, y, scale))
        {
            foreach (var (bubbleX, bubbleY, size) in new[] { (-34f, 8f, 24f), (0f, -12f, 32f), (36f, 8f, 25f), (-12f, 24f, 20f), (18f, 26f, 18f) })
                paper.Lay(Shape.Circle(bubbleX, bubbleY, size), white, 4);
        }
    }

    /// <summary>
    /// Wave and bubbles have fixed picture coordinates and do not follow the pose. The first suds,
    /// at 630,500, cover the tip where the wave runs out to width 0.
    /// </summary>
    static void Foam(Puppet puppet)
    {
        puppet.Add(Depth.Backdrop, paper =>
        {
            paper.Lay(Strip.Of("20,1090 160,1010 350,1050 540,950 660,720 610,520", 0, 50, 64, 60, 44, 0), Stock.Printed(Hue.Sky, Pattern.Waves, white), 9);
            foreach (var (x, y, scale) in new[] { (630f, 500f, 1f), (670f, 620f, 1.1f), (650f, 760f, 1.2f), (590f, 880f, 1.1f), (120f, 1050f, 1.1f) })
                Suds(paper, x, y, scale);
        });
        puppet.Add(Depth.Air, paper =>
        {
            foreach (var (x, y, size) in new[] { (80f, 620f, 24f), (50f, 760f, 16f), (120f, 860f, 30f), (300f, 120f, 18f), (560f, 220f, 26f) })
                paper.Lay(Shape.Circle(x, y, size), Stock.Glass(Hue.Sky.Lit(0.3f), 0.5f), 4);
        });
    }

    static void Line(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        paper.Line(Shape.Curve("-10,300 360,390 730,292"), white, 4);
        // The heights are matched by hand to the rope, which climbs to the right, so that the pegs
        // grip it. Move the rope and these must move as well.
        foreach (var (x, y, color) in new[] { (540f, 362f, jade), (646f, 330f, peach) })
            Dragon(paper, x, y, color);
    });

    /// <summary>
    /// Hangs from the peg at its head, which is laid last so that it lies over the head. The body
    /// strip comes before the head, which hides its blunt start.
    /// </summary>
    static void Dragon(Paper paper, float x, float y, SKColor color)
    {
        using (paper.At(x, y, 1, -6))
        {
            paper.Lay(Strip.Of("0,0 30,40 -22,84 26,128 -6,170 16,196", 13, 20, 19, 16, 11, 0), Stock.Printed(color, Pattern.Scales), 6);
            paper.Lay(Shape.Blob("-26,-2 -20,-26 0,-32 20,-26 26,-2 14,24 0,32 -14,24"), color, 5);
            foreach (int side in new[] { -1, 1 })
            {
                paper.Lay(Strip.Of($"{side * 12},-26 {side * 22},-44 {side * 16},-58", 4, 4, 0), white, 2);
                paper.Line(Shape.Curve($"{side * 15},-4 {side * 10},0 {side * 5},-4"), Hue.Ink, 2.4f);
            }
            paper.Flat(Shape.Oval(0, 16, 7, 4), Hue.Ink.Fade(0.5f));
            using (paper.At(0, -32))
                Peg(paper);
        }
    }
}
