/*
 * Describes Nejiko as a Look and paints what is special to her: screw-shaped locks, goggles, a
 * pocket of tools, a wrench and the capsule machine. Each part method hangs callbacks on the
 * puppet, and within a callback later shapes cover earlier ones, so the order of the calls
 * matters. Only the screws depend on the puppet's hair length; the other shapes here use fixed
 * numbers.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Doctor Nejiko, who built the machine that calls players from afar: hair turned like screws, a magnifier for every finger.</summary>
static class Nejiko
{
    static readonly SKColor violet = Hue.Of("#A45BC4"),
        white = Hue.Of("#FFF8EC"),
        teal = Hue.Of("#2E8F92"),
        brass = Hue.Of("#E2AC48"),
        rose = Hue.Of("#E0668A");

    /// <summary>
    /// Stays below the colours, which its initializer reads while static fields are being set in
    /// order.
    /// </summary>
    public static readonly Look Look = new()
    {
        Build = Build.Woman,
        Skin = Hue.Of("#FBDCC6"),
        Rim = brass,
        Pose = Poses.Stand with
        {
            LeftArm = new(48, 136),
            LeftHeld = 14,
            RightArm = new(44, -62, 1, 0.9f),
            Tilt = 6,
            Turn = -0.1f,
            Wind = 0.05f,
        },
        Face = new Face
        {
            Eyes = new(Hue.Of("#2E9AA0"), Tall: 0.94f, Slant: 3, Lash: 1.2f, Height: 18),
            Brows = new(violet.Shade(0.4f), 0.95f, 4, -4),
            Mouth = Mouth.Smile,
            Jaw = Jaw.Lady,
            Lips = rose,
            Marks = paper => paper.Flat(Shape.Blob("44,58 62,52 72,62 56,70"), Hue.Ink.Fade(0.28f)),
        },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(Stock.Printed(teal, Pattern.Stripes)),
            Footwear.Boots(Hue.Wood, brass, Hue.Ink, 1.4f),
            Limbs.Arms(Hue.Of("#C98A4A")),
            Tops.Neck(),
            Tops.Shirt(teal),
            Cloth.Panels([teal, teal, teal, teal], 0.7f, 34, Hem.Straight, isTrimmed: false),
            Cloth.Panels([white, white, null, white, white], 1.3f, 50, Hem.Straight, 0.78f),
            Tops.Jacket(white, 1.04f, 0.32f),
            Tops.Belt(Hue.Wood, 0.78f, 0.09f),
            Sleeves.Plain(white, 1.6f, 1.5f, rose),
            Tools,
        ],
        Weapon = [Wrench],
        Props = [Machine],
    };

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            // The screws come before the cropped hair, which can then cover their roots. They are
            // placed and tilted in opposite ways but not mirrored, so both threads slant alike.
            foreach (int side in new[] { -1, 1 })
                Screw(paper, side * 128, -6, side * -14, puppet.HairLength);
            Fall.Cropped(new Locks(paper, puppet, violet), 50);
        });
        puppet.OnHead(Depth.Fringe, paper => Fringe.Swept(new Locks(paper, puppet, violet)));
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Strip.Of("-119,-66 -60,-90 0,-97 60,-90 119,-66", 7, 8, 8, 8, 7), Hue.Wood, 4);
            foreach (var (x, size, tint) in new[] { (-34f, 36f, teal), (38f, 28f, rose) })
            {
                paper.Lay(Shape.Circle(x, -98, size), Stock.Gold, 6);
                // The glass has 0.74 of the frame's radius and is laid on top, so gold remains as
                // a rim: about 9 of 36 on the larger lens.
                paper.Lay(Shape.Circle(x, -98, size * 0.74f), Stock.Glass(tint, 0.85f), 1);
            }
            paper.Lay(Shape.Gear(96, -66, 24, 9), Stock.Copper, 4);
        });
    }

    /// <summary>A lock of hair with the thread of a screw.</summary>
    static void Screw(Paper paper, float x, float y, float turn, float length)
    {
        using (paper.At(x, y, 1, turn))
        {
            // Length 1 gives 8 turns, 0.5 gives 5.6 rounded to 6, and 0 still gives 3, which keeps
            // the division below away from zero.
            int turns = (int)MathF.Round(8 * (0.4f + 0.6f * length));
            // Works from the tip up to the root, so that upper pieces lie over lower ones. Both
            // ends count: 8 turns paint 9 pieces.
            for (int i = turns; i >= 0; i--)
            {
                // Half the width shrinks evenly from 30 at the root to 5 at the tip; with 8 turns,
                // the piece at i 4 gets 17.5.
                float half = 30 - i * 25f / turns;
                paper.Lay(
                    Shape.Blob([
                        new(-half, i * 24 + 8, true),
                        new(half, i * 24 - 10, true),
                        new(half * 0.9f, i * 24 + 12),
                        new(-half * 0.9f, i * 24 + 28),
                    ]),
                    i % 2 == 0 ? violet : violet.Bright(0.18f),
                    4
                );
            }
        }
    }

    static void Tools(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
        {
            foreach (int side in new[] { -1, 1 })
                paper.Lay(
                    Shape.Blob($"{side * 5},10! {side * 30},-20! {side * 58},4 {side * 46},50! {side * 20},74"),
                    white.Shade(0.05f),
                    5
                );
            paper.Bow(0, 24, 44, rose, Stock.Gold);
            // The tools stand at x 28, 37 and 46, within the pocket's 24 to 58.
            for (int i = 0; i < 3; i++)
                paper.Lay(Shape.Box(28 + i * 9, 96, 6, 26, 2), i == 1 ? Stock.Silver : Stock.Copper, 2);
            // Laid after the tools to hide their lower ends: they span y 96 to 122 and the pocket
            // starts at 110, so 14 of each shows.
            paper.Lay(Shape.Box(24, 110, 34, 26, 4), white.Shade(0.06f), 3);
        });

    static void Wrench(Puppet puppet) => puppet.InHand(Side.Left, paper =>
        {
            paper.Lay(Shape.Box(-10, -150, 20, 260, 6), Stock.Silver, 6);
            // The cut starts at y -226, above the circle's top at -216, so the jaw is open upwards
            // with no sliver left across the gap.
            using var jaw = Shape.Circle(0, -170, 46).Op(Shape.Box(-15, -226, 30, 52), SKPathOp.Difference);
            paper.Lay(jaw, Stock.Silver, 6);
            paper.Lay(Shape.Circle(0, -160, 12), rose, 3);
        });

    /// <summary>The machine: a glass ball of paper capsules with a crank.</summary>
    static void Machine(Puppet puppet) => puppet.Add(Depth.Air, paper =>
        {
            // Everything below is drawn around the centre of the glass ball, so this one line
            // moves or scales the whole machine.
            using (paper.At(598, 950, 1.05f))
            {
                paper.Lay(Shape.Blob("-66,56! 66,56! 80,170! -80,170!"), Hue.Crimson, 8);
                paper.Lay(Shape.Box(-24, 104, 48, 34, 6), Hue.Ink, 2);
                paper.Lay(Shape.Circle(0, 78, 15), Stock.Gold, 3);
                for (int i = 0; i < 11; i++)
                {
                    // The remainder is taken before the product, so the third argument runs 6, 21,
                    // 36, 51 and starts over, while the last grows by 77 a step. This scatters the
                    // capsules the same way at each painting.
                    var place = Knot.Around(0, 8, i % 4 * 15 + 6, i * 77);
                    paper.Lay(Shape.Circle(place.X, place.Y + 10, 17), new[] { rose, teal, brass, white, violet }[i % 5], 3);
                }
                // Comes after the capsules, so that they are seen through the tinted glass.
                paper.Lay(Shape.Circle(0, 0, 72), Stock.Glass(Hue.Sky, 0.32f), 6, 2);
                paper.Lay(Shape.Blob("-50,-58! 50,-58! 30,-84 -30,-84"), Stock.Gold, 4);
            }
        });
}
