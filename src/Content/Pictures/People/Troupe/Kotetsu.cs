/*
 * Builds the pictures of one figure as data: a base look, and a table that turns a number into
 * that look or a changed copy of it. Clothes, hair, props and weapons are parts, methods that take
 * a puppet and register drawing callbacks with it at a chosen depth, on the head or in a hand. The
 * callbacks receive the paper and do the drawing, so a part only says what goes where. The static
 * fields depend on each other in order: colours first, then the base look, then the table.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Kotetsu, the workshop's scissors: spiky hair, a plaster on the nose, half a pair in each hand.</summary>
static class Kotetsu
{
    /// <summary>
    /// Static fields are set from top to bottom, so the colours must stay above the looks. A look
    /// built earlier would read default colours, which are fully transparent.
    /// </summary>
    static readonly SKColor plum = Hue.Of("#503C74"), amber = Hue.Of("#F0B33C"), cream = Hue.Of("#FFF1D6"), vermilion = Hue.Of("#E0452F"), green = Hue.Of("#2F6B5E"), skin = Hue.Of("#F8CFA4");

    /// <summary>
    /// The base that each entry of the table starts from. The weapon list holds one blade part per
    /// hand, and Plaster is handed to the face, not to the clothes, so it follows whatever the face
    /// does with its Over drawing.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Boy, Skin = skin, Rim = vermilion, Zoom = 1.06f,
        Pose = Poses.Run with { LeftArm = new(66, 118), LeftHeld = -40, RightArm = new(60, 40), RightHeld = 128, Wind = 0.5f },
        Face = new Face { Eyes = new(Hue.Of("#E08A1E"), Tall: 0.94f, Slant: 3, Lash: 0.55f), Brows = new(plum.Shade(0.45f), 1.25f, 13), Mouth = Mouth.Grin, Jaw = Jaw.Boy, Marks = null, Over = Plaster },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(), Footwear.Boots(vermilion, cream, Hue.Ink, 1.5f, 1.05f), Trousers.Of(Stock.Printed(green, Pattern.Stripes, green.Bright(0.12f)), 1.12f, 1.42f, cream), Limbs.Arms(), Tops.Neck(),
            Tops.Shirt(cream), Tops.Jacket(Stock.Printed(amber, Pattern.Checks, amber.Lit(0.35f)), 1.02f, 0.26f, 14), Tops.Belt(green.Shade(0.2f), 0.76f, 0.11f, 8, Depth.Torso), Sleeves.Plain(amber, 0.66f, 1.4f, cream),
            Limbs.Band(vermilion, 1.36f, 1.88f), Capes.Scarf(vermilion, isRight: true),
        ],
        Weapon = [puppet => Blade(puppet, Side.Left), puppet => Blade(puppet, Side.Right)],
    };

    /// <summary>
    /// Each with-expression copies the base and replaces only what it names. 210502 therefore keeps
    /// the clothes and both blades, while 210503 names its own Weapon list and so holds the joined
    /// scissors alone. Hair is replaced in neither, so a change to it shows in all three.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [210501] = everyday,
        [210502] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Leap with { LeftArm = new(132, 156), LeftHeld = 20, RightArm = new(96, 120), RightHand = Gesture.Grip, RightHeld = 66, Wind = 0.45f, Draft = -0.4f, Lean = 8 },
            Face = everyday.Face with { Mouth = Mouth.Shout },
            Props = [Cut],
            Headpiece = Headpieces.Band(cream),
        },
        [210503] = everyday with
        {
            Zoom = 1.3f,
            Pose = Poses.Smash with { LeftArm = new(112, 132), LeftHeld = -8, RightArm = new(48, 22), RightHand = Gesture.Rest, LeftLeg = new(12, 84), RightLeg = new(84, -12, 0.95f), IsLeftFootFree = true, Wind = 0.35f, Draft = -0.4f, Lean = 9, Tilt = 4, Turn = -0.2f },
            Face = everyday.Face with { Eyes = everyday.Face.Eyes with { Color = Hue.Of("#F0A11E"), Lid = 0.1f }, Mouth = Mouth.Smirk },
            Dress =
            [
                Tails, Limbs.Legs(), Footwear.Boots(plum.Shade(0.2f), Stock.Gold, Hue.Ink, 1.32f, 1.05f),
                Trousers.Of(Stock.Printed(green, Pattern.Hemp), 1.3f, 1.42f), Kneepads, Limbs.Arms(), Tops.Neck(), Tops.Shirt(cream),
                Tops.Jacket(Night, 1.02f, 0.24f, 14), Tops.Belt(vermilion, 0.76f, 0.12f, 9), Sleeves.Plain(Night, 0.9f, 1.46f, Stock.Gold), Limbs.Band(vermilion, 1.3f, 1.88f), Capes.Scarf(vermilion, 330, isRight: true),
            ],
            Weapon = [Joined],
            Headpiece = Headpieces.Band(vermilion, Stock.Gold),
        },
    };

    /// <summary>
    /// A property, not a field: the stock is built on each read, so its place below the table does
    /// no harm. It needs only plum and amber, which are set by then.
    /// </summary>
    static Stock Night => Stock.Printed(plum, Pattern.Stars, amber);

    static void Kneepads(Puppet puppet)
    {
        // The knee is declared inside the loop, so each pair of callbacks keeps its own point even
        // though they run later. Declared outside, both would end up drawing at the right knee.
        foreach (var side in new[] { Side.Left, Side.Right })
        {
            var knee = puppet.Leg(side).Middle;
            puppet.Add(Depth.Shoes, paper => puppet.Trim(paper, Shape.Circle(knee.X, knee.Y, 42), vermilion, 3, 4));
            // The star of 22 sits on the same centre as the disc of 42, which leaves a red rim
            // about 20 wide around it.
            puppet.Add(Depth.Shoes, paper => paper.Lay(Shape.Star(knee.X, knee.Y, 22), Stock.Gold, 2));
        }
    }

    /// <summary>The tails of his coat, still flung up by the stroke.</summary>
    static void Tails(Puppet puppet)
    {
        // Four fifths of the way from neck to hips. The tails hang from this point, so they follow
        // the pose.
        var waist = puppet.Neck.Towards(puppet.Hips, 0.8f);
        puppet.Add(Depth.Cape, paper =>
        {
            // Moves the origin to the waist until the block ends, so the strips are written as
            // offsets from it. Each strip takes one width per point: four points, four widths, and
            // a last width of 0 draws the end out to a tip.
            using (paper.At(waist.X, waist.Y))
            {
                puppet.Trim(paper, Strip.Of("-20,0 -110,34 -196,30 -286,-26", 16, 36, 42, 40), Night, 3, 8);
                puppet.Trim(paper, Strip.Of("20,6 120,44 214,22 300,-62", 16, 40, 36, 0), Night, 3, 8);
                puppet.Trim(paper, Strip.Of("20,0 112,4 186,-34 236,-112", 12, 20, 18, 0), vermilion, 3, 6);
            }
        });
    }

    static void Plaster(Paper paper)
    {
        // The origin goes to the middle of the plaster before the turn of -8. Both boxes are
        // centred on it, from -21 to 21 and from -8 to 8, so they tilt together about that middle.
        using (paper.At(0, 42, 1, -8))
        {
            paper.Lay(Shape.Box(-21, -7, 42, 14, 6), Hue.Of("#F7E3C0"), 1.4f, 0.8f);
            paper.Flat(Shape.Box(-8, -7, 16, 14, 1), Hue.Of("#E9C898"));
        }
    }

    static void Hair(Puppet puppet)
    {
        // Hair is split over two depths so that the head can come between the back spikes and the
        // fringe. Locks wraps the paper it draws on, so each callback needs its own.
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, plum);
            Fall.Shaggy(hair);
            // Each string must hold three points, to match the widths 26, 17 and 0 given below;
            // the 0 makes the sharp tip.
            foreach (string spike in new[] { "-60,-110 -110,-150 -166,-158", "60,-110 118,-150 170,-146", "-80,-40 -140,-50 -186,-26", "84,-40 146,-44 190,-12", "10,-120 30,-170 14,-206", "84,20 130,40 158,84" })
                hair.Lock(spike, plum, 4, 26, 17, 0);
        });
        puppet.OnHead(Depth.Fringe, paper => Fringe.Spiky(new Locks(paper, puppet, plum)));
    }

    /// <summary>One half of a pair of scissors as tall as he is.</summary>
    static void Half(Paper paper, bool isMirrored, float length)
    {
        // Zero is the grip: the blade runs up into negative y and the finger ring hangs below.
        // Mirroring swaps the cutting side, so one drawing serves both halves.
        using (paper.At(0, 0, isMirrored: isMirrored))
        {
            // The points go through text, so the format must be invariant. A culture with a
            // decimal comma would write -202.96 as -202,96 and split one number in two. At length
            // 236 the widest point lies at -118 and the tip at -236.
            paper.Lay(Shape.Blob(FormattableString.Invariant($"-14,-24! 15,-24! 18,{-length * 0.5f} 12,{-length * 0.86f} -12,{-length}! -17,{-length * 0.5f}")), Stock.Silver, 6);
            // The same right edge as the blade, but the left edge starts at 2 instead of -14, so
            // only the right part gets the pale sheen. Change both outlines together.
            paper.Lay(Shape.Blob(FormattableString.Invariant($"2,-24! 15,-24! 18,{-length * 0.5f} 12,{-length * 0.86f} -12,{-length}! 4,{-length * 0.5f}")), Hue.Of("#F7F9FF"), 1);
            paper.Lay(Shape.Circle(0, -36, 10), Stock.Gold, 3);
            paper.Lay(Strip.Of("0,-30 2,10 -4,34", 9, 8, 8), vermilion, 4);
            // The inner oval is cut from the outer one, leaving a band 13 wide all round. The cut
            // path is released at the end of the block, after it has been laid.
            using var ring = Shape.Oval(-8, 66, 31, 37).Op(Shape.Oval(-8, 66, 18, 24), SKPathOp.Difference);
            paper.Lay(ring, vermilion, 5);
        }
    }

    static void Blade(Puppet puppet, Side side) => puppet.InHand(side, paper => Half(paper, side == Side.Right, 236));

    static void Joined(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        // The glow comes first so that the steel is laid over it.
        paper.Glow(0, -260, 150, amber, 0.45f);
        // The tip of a half lies 12 to the left of its own middle. Shifted by 12 it lands on 0,
        // and the mirrored half, shifted by -12, lands there too. A new offset must match the -12
        // in Half.
        foreach (int side in new[] { -1, 1 })
        {
            // Side by side, the two points meet in one.
            using (paper.At(side * 12, 0))
                Half(paper, side < 0, 450);
        }
        paper.Lay(Shape.Circle(0, -36, 15), Stock.Gold, 4);
        paper.Lay(Strip.Of("0,-30 56,0 40,60 90,96", 6, 13, 10, 0), amber, 4);
    });

    static void Cut(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        paper.Lay(Strip.Of("30,980 220,760 430,560 700,250", 0, 34, 40, 0), Stock.Printed(vermilion, Pattern.Waves), 9);
        paper.Lay(Strip.Of("30,980 220,768 430,572 700,250", 0, 9, 12, 0), cream, 2);
        // Made inside the callback with a fixed number, so no drawing picks up where another left
        // off. Adding or reordering the Between calls below would rearrange the splinters.
        var chance = new Chance(4);
        for (int i = 0; i < 11; i++)
        {
            // The splinters follow the stroke: x 60 gives a base y of 927.6 and x 670 gives 268.8,
            // close to the strip's own line. The last term then scatters them up to 150 either
            // way.
            float x = chance.Between(60, 670), y = 960 - (x - 30) * 1.08f + chance.Between(-150, 150);
            paper.Lay(Shape.Corners(x, y, x + chance.Between(14, 34), y + chance.Between(-12, 12), x + chance.Between(0, 22), y + chance.Between(16, 34)), i % 2 == 0 ? amber : cream, 4);
        }
    });
}
