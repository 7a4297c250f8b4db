/*
 * Builds three looks of one figure and publishes them in a table keyed by number. The looks share
 * a two-coloured suit, which a method puts together from garment parts for a given lining, and
 * vary in pose, face, weapon and props. The drawing methods are handed over as callbacks and paint
 * once they are given a puppet or a paper. Left and right are coloured separately in shoes,
 * sleeves, coat fronts and lapels, so a change to one half has to be carried through these places.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Nocto, tenor without an audience: a tailcoat half black, half white, stars for freckles.</summary>
static class Nocto
{
    static readonly SKColor black = Hue.Of("#29243A"), white = Hue.Of("#F7F4F0"), midnight = Hue.Of("#2E3F86"), silver = Hue.Of("#C9D3E6");

    static readonly Look everyday = new()
    {
        Build = Build.Slim with { Leg = 506 }, Skin = Hue.Of("#F9E3D2"), Rim = silver,
        Pose = Poses.Bow with { LeftArm = new(56, 74), LeftHand = Gesture.Grip, LeftHeld = -172, Lean = -12, Tilt = -14, NearArm = Side.Right },
        Face = new Face
        {
            Eyes = new(Hue.Of("#4A6BE0"), Wide: 0.96f, Tall: 0.72f, Lid: 0.22f, Slant: 2, Lash: 0.85f, Apart: 40, Height: 17), Brows = new(black, 0.9f, -4, -9), Nose = Nose.Straight, Mouth = Mouth.Calm, Jaw = Jaw.Slim,
            BlushStrength = 0.1f, Marks = Stars,
        },
        Hair = Hair,
        Dress = Tails(midnight),
        Weapon = [Cane],
        Props = [Stand],
    };

    /// <summary>
    /// 220103 spreads a fresh suit with a gold lining after its cape. Its sword moves to the right
    /// hand, so WeaponHand and the side passed to InHand must agree. Its eyes are built anew and
    /// not copied with with, so the base values for Lid and Slant do not carry over.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [220101] = everyday,
        [220102] = everyday with
        {
            Pose = Poses.Shoulder with { LeftArm = new(44, 136), LeftHeld = 14, RightArm = new(30, -118, 0.9f, 0.72f), RightHand = Gesture.Rest, NearArm = Side.Right, Wind = 0.35f, Turn = 0.2f },
            Face = everyday.Face with { Mouth = Mouth.Sing, Brows = everyday.Face.Brows with { Angle = -14 } },
            Weapon = [puppet => Lid(puppet, 1)],
            Props = [Notes],
            Headpiece = Headpieces.Laurel(Stock.Silver),
        },
        [220103] = everyday with
        {
            Pose = Poses.Float with { LeftArm = new(86, 116), RightArm = new(58, 96), RightHand = Gesture.Grip, RightHeld = 20, Lift = 54, Wind = 0.3f, Draft = -0.25f, Tilt = 7 },
            Face = everyday.Face with { Eyes = new(Hue.Of("#4A6BE0"), Gaze.Asleep, 0.96f, 0.8f, Lash: 1, Apart: 40, Height: 17), Mouth = Mouth.Laugh },
            Dress = [Capes.Cape(black, Stock.Printed(midnight, Pattern.Stars, silver), 0.86f, 1.1f, Hem.Pointed), .. Tails(Stock.Gold)],
            Weapon = [puppet => puppet.InHand(Side.Right, paper => LidShape(paper, 1.1f, Stock.Gold))],
            WeaponHand = Side.Right,
            Props = [Moons, Notes],
            Headpiece = Headpieces.Laurel(Stock.Gold),
        },
    };

    /// <summary>
    /// Returns a new array on each call, so one look's suit can be extended without touching
    /// another's. The lining goes to the middle coat tail, between the black and the white one.
    /// </summary>
    static Part[] Tails(Stock lining) =>
    [
        Limbs.Legs(black), Footwear.Shoes(white, Hue.Of("#2E3F86"), only: Side.Left), Footwear.Shoes(black, Hue.Of("#2E3F86"), only: Side.Right), Trousers.Of(black, 1.94f, 1.06f, other: white), Limbs.Arms(white), Tops.Neck(),
        Tops.Shirt(white, to: 0.84f), Vest, Cloth.Panels([black, lining, white], 1.56f, 46, Hem.Pointed, 0.74f, Depth.BehindBody, overlap: 0.04f),
        puppet =>
        {
            // The two fronts cover -1 to -0.34 and 0.34 to 1. The stretch between them stays open,
            // so the shirt and the vest can be seen.
            puppet.Add(Depth.Front, paper => puppet.Trim(paper, Tops.Around(puppet, 0, 0.82f, 7, 4, -1, -0.34f), black));
            puppet.Add(Depth.Front, paper => puppet.Trim(paper, Tops.Around(puppet, 0, 0.82f, 7, 4, 0.34f, 1), white));
        },
        Sleeves.Plain(black, 1.88f, 1.16f, white, Side.Left), Sleeves.Plain(white, 1.88f, 1.16f, black, Side.Right), Lapels,
    ];

    static void Vest(Puppet puppet) => puppet.OnTrunk(Depth.Torso, paper =>
    {
        paper.Lay(Shape.Blob("-34,56! 0,118! 34,56! 40,120 30,196! 0,186! -30,196! -40,120"), Stock.Printed(midnight, Pattern.Stars, silver), 3);
        foreach (float y in new[] { 132f, 152, 172 })
            paper.Lay(Shape.Circle(0, y, 4.5f), Stock.Silver, 1.5f);
    });

    static void Lapels(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        // Lightening the black and darkening the white sets each lapel off from the coat front of
        // the same colour beneath it.
        paper.Lay(Shape.Blob("-10,0! -34,-24! -60,8 -48,70! -20,104!"), black.Lit(0.12f), 4);
        paper.Lay(Shape.Blob("10,0! 34,-24! 60,8 48,70! 20,104!"), white.Shade(0.08f), 4);
        // Each frill is 3 narrower on both sides and 20 lower than the one before. The first
        // covers y 10 to 50, the second 30 to 70 and the third 50 to 90, so neighbours overlap by
        // 20 and leave no gap.
        for (int i = 0; i < 3; i++)
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{-20 + i * 3},{18 + i * 20}! 0,{10 + i * 20} {20 - i * 3},{18 + i * 20}! {14 - i * 3},{42 + i * 20} 0,{50 + i * 20} {-14 + i * 3},{42 + i * 20}")), white, 3);
        paper.Lay(Shape.Blob("0,-8! 11,4 0,17! -11,4"), midnight.Bright(0.35f), 3);
    });

    static void Stars(Paper paper)
    {
        foreach (var (x, y, size) in new[] { (-62f, 52f, 6f), (-48f, 60f, 4.5f), (-74f, 62f, 4f), (62f, 52f, 6f), (48f, 60f, 4.5f), (74f, 62f, 4f) })
            paper.Flat(Shape.Star(x, y, size, 4, 0.35f), midnight.Bright(0.2f));
    }

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, black.Bright(0.06f));
            hair.Lock("50,60 128,130 116,250 178,380", hair.Dark, 8, 18, 36, 30, 0);
            hair.Lock("44,56 104,130 84,240 132,350", hair.Color, 6, 14, 26, 22, 0);
            // The bow sits at (92, 96), almost halfway between the long lock's first two points,
            // (50, 60) and (128, 130). It has to come after the locks to look tied around them.
            paper.Bow(92, 96, 74, midnight, Stock.Silver);
            Fall.Cropped(hair, 56);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, black.Bright(0.06f));
            hair.Lock("-90,-60 -112,10 -100,76 -114,130", hair.Color, 5, 12, 18, 13, 0);
            Fringe.Combed(hair);
            // Drawn after the combed fringe, or the pale streak would be covered by it.
            hair.Lock("52,-132 4,-100 -26,-50 -20,18", Hue.Of("#E9E6EE"), 5, 6, 13, 11, 0);
            hair.Shine(-104, 62);
        });
    }

    static void Cane(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        Forge.Blade(paper, 8, 330, 7, 0);
        paper.Lay(Shape.Box(-6, -30, 12, 70, 4), black, 4);
        paper.Lay(Shape.Blob("-13,36! 13,36! 16,52 0,66 -16,52"), Stock.Silver, 4);
        paper.Lay(Shape.Circle(0, -28, 10), Stock.Silver, 3);
    });

    /// <summary>
    /// Fixes the left hand and silver. The gold version needs the other hand and calls LidShape
    /// directly.
    /// </summary>
    static void Lid(Puppet puppet, float scale) => puppet.InHand(Side.Left, paper => LidShape(paper, scale, Stock.Silver));

    /// <summary>A great sword in the curve of a grand piano's lid, with its keys along the edge.</summary>
    static void LidShape(Paper paper, float scale, Stock metal)
    {
        using (paper.At(0, 0, scale))
        {
            paper.Lay(Shape.Blob("-34,-34! 44,-34! 58,-120 30,-220 46,-330 10,-440! -34,-440!"), metal, 9);
            // The black face is inset by about 6 at the sides and 10 at the top, which leaves the
            // metal showing as a rim.
            paper.Lay(Shape.Blob("-28,-42! 38,-42! 48,-118 22,-220 36,-328 6,-430! -28,-430!"), black, 2);
            // Keys are 19 high at a step of 22, so 3 separates them. The last one starts at -66 -
            // 16 * 22 = -418, still inside the black face that ends at -430.
            for (int i = 0; i < 17; i++)
            {
                paper.Lay(Shape.Box(-30, -66 - i * 22, 27, 19, 2), white, 1, 1);
                // Seven white keys make an octave with five black ones. Remainders 2 and 6 are the
                // places where a piano has none, which gives the usual groups of two and three.
                // The 17th key has i = 16, remainder 2, so the row ends without a black key.
                if (i % 7 is not (2 or 6))
                    paper.Lay(Shape.Box(-30, -72 - i * 22, 16, 10, 2), black, 1, 0);
            }
            Forge.Hilt(paper, midnight, metal, 44, 60);
        }
    }

    static void Stand(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        using (paper.At(610, 820))
        {
            paper.Lay(Shape.Box(-4, 0, 8, 270, 2), black, 4);
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Strip.Of($"0,260 {side * 30},290 {side * 62},306", 4, 4, 3), black, 4);
            // A second scope inside the first tilts the desk and its pages by -7 while the post
            // and feet stay upright.
            using (paper.At(0, 0, 1, -7))
            {
                paper.Lay(Shape.Blob("-72,-84! 72,-84! 64,14! -64,14!"), black, 6);
                paper.Lay(Shape.Blob("-60,-76! -2,-70! -2,8! -54,4!"), white, 2);
                paper.Lay(Shape.Blob("60,-76! 2,-70! 2,8! 54,4!"), white, 2);
                foreach (float y in new[] { -58f, -44, -30, -16 })
                {
                    paper.Line(Shape.Curve(FormattableString.Invariant($"-50,{y} -8,{y + 3}")), midnight.Fade(0.5f), 1.6f);
                    paper.Line(Shape.Curve(FormattableString.Invariant($"50,{y} 8,{y + 3}")), midnight.Fade(0.5f), 1.6f);
                }
            }
        }
    });

    static void Notes(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        foreach (var (x, y, scale, turn) in new[] { (110f, 300f, 1f, -10f), (60f, 700f, 0.8f, 14f), (650f, 620f, 1.1f, 8f), (598f, 200f, 0.8f, -14f), (664f, 960f, 0.8f, 0f) })
        {
            using (paper.At(x, y, scale, turn))
            {
                // The turn is made about the oval's own centre, (-14, 26), so the note head tilts
                // without leaving the stem.
                paper.Lay(Shape.Oval(-14, 26, 15, 11).Turned(-18, -14, 26), Stock.Silver, 4);
                paper.Lay(Shape.Box(-2, -40, 6, 66, 2), Stock.Silver, 3);
                paper.Lay(Strip.Of("2,-38 26,-24 24,0", 4, 9, 0), Stock.Silver, 3);
            }
        }
    });

    static void Moons(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // The inner oval is 24 narrower and 14 lower in radius, so the ring is thicker at its
        // sides than at top and bottom, as if seen at an angle.
        using var ring = Shape.Oval(360, 150, 250, 64).Op(Shape.Oval(360, 150, 226, 50), SKPathOp.Difference);
        paper.Glow(360, 150, 260, silver, 0.35f);
        paper.Lay(ring, Stock.Gold, 7);
        foreach (var (x, y, size, turn) in new[] { (96f, 300f, 42f, -20f), (630f, 320f, 46f, 200f), (70f, 560f, 34f, 10f), (652f, 600f, 36f, 170f) })
        {
            // A circle of 0.84 the size, shifted right by half the size, bites out a crescent. It
            // is built around (0, 0) so that the turn below spins it in place before it is moved
            // to x, y.
            using var moon = Shape.Circle(0, 0, size).Op(Shape.Circle(size * 0.5f, -size * 0.1f, size * 0.84f), SKPathOp.Difference);
            using (paper.At(x, y, 1, turn))
                paper.Lay(moon, white, 6);
        }
    });
}
