/*
 * Builds three Looks for one figure, all grown from everyday, and the callbacks that paint their
 * parts. Hair, Front, Epaulette and the props hang layers on a Puppet, on the head or trunk or
 * free in the picture with Add; Curl, Wrapped, Heirloom, Band and Ermine paint on a Paper that is
 * already placed. Within one callback later shapes cover earlier ones, so the order of calls is
 * part of the drawing. Uniform, Heirloom and Crown take arguments so that the guises can share
 * them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Arge, the prince who ran from his coronation: fair curls, a white uniform with rust stains, boots too large.</summary>
static class Arge
{
    /// <summary>
    /// Uniform runs while everyday is being initialised and reads blue and rust, so these colours
    /// have to be set before it.
    /// </summary>
    static readonly SKColor honey = Hue.Of("#EDBE5C"), white = Hue.Of("#FBF7EE"), rust = Hue.Of("#B8603A"), blue = Hue.Of("#2F55A8"), gold = Hue.Of("#E2AE48");

    static readonly Look everyday = new()
    {
        Build = Build.Slim with { Leg = 452, Trunk = 240, Shoulder = 70 }, Skin = Hue.Of("#FCE2CB"), Rim = rust,
        Pose = Poses.Shoulder with { LeftHeld = 12, LeftArm = new(40, 132), RightArm = new(48, 128), RightHand = Gesture.Rest, Wind = 0.3f, RightLeg = new(22, 30), LeftLeg = new(12, -4) },
        Face = new Face { Eyes = new(Hue.Of("#3F78D0"), Tall: 0.86f, Lash: 0.8f, Height: 18), Brows = new(honey.Shade(0.4f), 1, -9), Mouth = Mouth.Smile, Jaw = Jaw.Slim with { ChinHeight = 112 }, Nose = Nose.Soft },
        Hair = Hair,
        Dress = Uniform(white),
        Weapon = [puppet => puppet.InHand(Side.Left, Wrapped)],
        Props = [puppet => Crown(puppet, isHeld: false)],
    };

    /// <summary>
    /// A nested with changes one value and copies its neighbours: 310102 alters only the Angle of
    /// the brows and keeps their colour and thickness. 310103 builds Dress as a new list around a
    /// spread of Uniform, with the cape ahead of it and the ermine after it.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [310101] = everyday,
        [310102] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Smash with { LeftArm = new(100, 150), LeftHeld = 48, RightArm = new(46, 40), RightHand = Gesture.Fist, Wind = 0.5f, Turn = -0.35f },
            Face = everyday.Face with { Mouth = Mouth.Shout, Brows = everyday.Face.Brows with { Angle = 11 } },
            Weapon = [puppet => puppet.InHand(Side.Left, paper => Heirloom(paper, 380))],
            Props = [puppet => Crown(puppet, isHeld: false), Flakes],
            Headpiece = Headpieces.Laurel(Stock.Silver),
        },
        [310103] = everyday with
        {
            Pose = Poses.Offer with { LeftArm = new(18, 10), LeftHand = Gesture.Grip, LeftHeld = 188, RightArm = new(52, 120), RightHand = Gesture.Offer, Wind = 0.25f, Tilt = 4, Turn = 0.2f },
            Face = everyday.Face with { Mouth = Mouth.Calm },
            Dress =
            [
                Capes.Cape(Stock.Printed(Hue.Of("#A8324A"), Pattern.Hemp), Hue.Of("#FFF7E8"), 0.98f, 1.25f, Hem.Round, 5), .. Uniform(white),
                puppet => puppet.OnTrunk(Depth.Collar, Ermine),
            ],
            Weapon = [puppet => puppet.InHand(Side.Left, paper => Heirloom(paper, 330))],
            Props = [puppet => Crown(puppet, isHeld: true), Knights],
            Headpiece = Headpieces.Laurel(Stock.Gold),
        },
    };

    static Part[] Uniform(SKColor cloth) =>
    [
        Limbs.Legs(), Trousers.Of(cloth.Shade(0.04f), 1.5f, 1.08f), Footwear.Boots(blue.Shade(0.4f), rust, Hue.Ink, 1.22f, 1.36f), Limbs.Arms(white), Tops.Neck(),
        Cloth.Panels([cloth, null, null, cloth], 0.8f, 34, Hem.Pointed, 0.86f), Tops.Shirt(cloth, grow: 6, isTrimmed: true), Front, Tops.Belt(blue.Shade(0.3f), 0.76f, 0.08f), Sleeves.Plain(cloth, 1.84f, 1.16f, blue), Epaulette,
    ];

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, honey);
            Fall.Cropped(hair, 44);
            foreach (var (x, y, size) in new[] { (104f, -40f, 30f), (116f, 4f, 27f), (102f, 46f, 26f), (-104f, -40f, 30f), (-116f, 4f, 27f), (-102f, 46f, 26f), (70f, -104f, 32f), (-70f, -104f, 32f), (0f, -126f, 34f) })
                Curl(paper, x, y, size, honey.Shade(0.12f), x < 0);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, honey);
            hair.Dome(honey, -40, -82);
            // The lighter curls are picked by position: x + y must be divisible by 3, as with -86
            // and -58, which make -144. Three of the eight qualify, and moving a curl may change
            // its colour.
            foreach (var (x, y, size) in new[] { (-86f, -58f, 28f), (86f, -58f, 28f), (-52f, -72f, 30f), (56f, -76f, 29f), (-20f, -92f, 29f), (22f, -66f, 28f), (-66f, -108f, 25f), (42f, -114f, 27f) })
                Curl(paper, x, y, size, (x + y) % 3 == 0 ? honey.Bright(0.2f) : honey, x < 0);
        });
    }

    internal static void Curl(Paper paper, float x, float y, float size, SKColor color, bool isMirrored)
    {
        // The curl is drawn with radius 30 and scaled by size / 30, so size is its final radius in
        // the caller's units: 27 gives a scale of 0.9. The spiral inside scales along with it.
        using (paper.At(x, y, size / 30, 0, isMirrored))
        {
            paper.Lay(Shape.Circle(0, 0, 30), color, 5);
            paper.Lay(Strip.Of("-16,16 -20,-10 2,-20 17,-4 7,10 -4,2", 2, 4.5f, 5, 4, 3, 0), color.Bright(0.34f), 1, 0.7f);
        }
    }

    static void Front(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        paper.Lay(Shape.Blob("-10,24! 10,24! 12,200! -12,200!"), blue, 2);
        for (int i = 0; i < 5; i++)
        {
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Circle(side * 21, 46 + i * 28, 5.5f), Stock.Gold, 2);
        }
        // Rust has eaten into the cloth.
        foreach (string stain in new[] { "-58,120 -38,112 -30,128 -40,146 -56,142", "30,176 48,168 56,186 42,204 30,194", "36,60 50,54 54,70 42,78" })
            paper.Flat(Shape.Blob(stain), rust.Fade(0.5f));
        // The sash comes after the buttons and stains and covers those in its way. Its gold line
        // follows the same four points, so both strings have to change together.
        paper.Lay(Strip.Of("-56,12 -10,84 34,150 56,196", 15, 16, 16, 15), blue.Bright(0.1f), 4);
        paper.Lay(Strip.Of("-56,12 -10,84 34,150 56,196", 4, 4, 4, 4), gold, 1);
    });

    static void Epaulette(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        puppet.Trim(paper, Shape.Blob("-36,-16! 0,2 36,-16! 38,14! 0,28 -38,14!"), blue, 2.4f, 4);
        // Seven threads fan outwards: their tops go from x -50 to -86, their ends from -55 to
        // -100. They are laid before the shoulder plate, which hides the tops.
        for (int i = 0; i < 7; i++)
            paper.Lay(Strip.Of([new(-50 - i * 6, 16 - i * 1.5f), new(-55 - i * 7, 34), new(-55 - i * 7.5f, 54)], [3.4f, 3.8f, 3]), Stock.Gold, 3);
        paper.Lay(Shape.Blob("-36,-4 -60,-6 -88,6 -94,22! -66,22 -40,16"), Stock.Gold, 4);
    });

    /// <summary>The heirloom still in its cloth, tied with string.</summary>
    static void Wrapped(Paper paper)
    {
        paper.Lay(Shape.Blob("-24,-40! 24,-40! 32,-200 26,-330 6,-388! -22,-340 -32,-200"), Stock.Printed(Hue.Of("#CFA27A"), Pattern.Checks, Hue.Of("#E4C09A")), 9);
        foreach (float y in new[] { -96f, -182, -268 })
        {
            paper.Lay(Strip.Of([new(-33, y - 8), new(0, y + 3), new(33, y - 4)], [4, 4, 4]), rust, 3);
            paper.Bow(2, y, 34, rust, rust);
        }
        Forge.Hilt(paper, blue, Stock.Gold, 42, 64);
    }

    /// <summary>
    /// The blue inlay grows with the blade and ends at 0.8 of its length, 304 for 380 and 264 for
    /// 330. The rust spots stay put, the farthest reaching to 281, so a blade much shorter than
    /// these would leave it hanging in the air.
    /// </summary>
    static void Heirloom(Paper paper, float length)
    {
        Forge.Blade(paper, 30, length, 27);
        // Invariant formatting keeps the point as decimal mark; a culture that writes a comma
        // there would split one coordinate in two.
        paper.Lay(Shape.Blob(FormattableString.Invariant($"-5,-50! 5,-50! 3,{-length * 0.7f} 0,{-length * 0.8f}! -3,{-length * 0.7f}")), blue, 1);
        foreach (var (x, y) in new[] { (-16f, -120f), (12f, -210f), (-12f, -270f) })
            paper.Flat(Shape.Oval(x, y, 7, 11), rust.Fade(0.7f));
        Forge.Hilt(paper, blue, Stock.Gold, 50, 66);
        paper.Lay(Shape.Circle(0, -27, 9), Hue.Crimson, 3);
    }

    static void Crown(Puppet puppet, bool isHeld)
    {
        // The held crown returns at once, so the rusty one at the belt is not drawn as well. Its
        // centre is 42 above the palm, and at 1.5 times its size the base reaches 36 down, which
        // leaves a gap of about 6.
        if (isHeld)
        {
            puppet.Add(Depth.Air, paper =>
            {
                var hand = Hands.Palm(puppet, Side.Right);
                paper.Glow(hand.X + 8, hand.Y - 50, 130, gold, 0.6f);
                using (paper.At(hand.X + 8, hand.Y - 42, 1.5f, 5))
                    Band(paper, Stock.Gold);
            });
            return;
        }
        puppet.OnTrunk(Depth.Belt, paper =>
        {
            using (paper.At(-44, 206, 0.95f, -14))
                Band(paper, new Stock(rust, Foil.Copper));
        });
    }

    static void Band(Paper paper, Stock metal)
    {
        paper.Lay(Shape.Blob("-38,18! -44,-24! -22,-4! 0,-36! 22,-4! 44,-24! 38,18! 0,24"), metal, 5);
        foreach (int i in new[] { -1, 0, 1 })
            paper.Lay(Shape.Circle(i * 22, 8, 5), i == 0 ? Hue.Crimson : blue, 2);
    }

    static void Ermine(Paper paper)
    {
        paper.Lay(Shape.Blob("-92,18 -46,-24 0,-2 46,-24 92,18 98,56 50,80 0,88 -50,80 -98,56"), white, 8);
        foreach (var (x, y) in new[] { (-70f, 34f), (-36f, 54f), (0f, 62f), (36f, 54f), (70f, 34f), (-50f, 14f), (50f, 14f) })
            paper.Flat(Shape.Blob(FormattableString.Invariant($"{x},{y - 9}! {x + 4},{y + 4} {x},{y + 10}! {x - 4},{y + 4}")), Hue.Ink);
    }

    static void Flakes(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        var chance = new Chance(12);
        // The flakes follow a slope that rises to the right, around y 997 at x 30 and 502 at x
        // 690, with up to 260 added or taken away. Those with x between 250 and 510 are passed
        // over, as y stays above 377 there, which keeps the middle free. So at most 22 are laid,
        // and i counts the skipped ones too when it picks copper.
        for (int i = 0; i < 22; i++)
        {
            float x = chance.Between(30, 690), y = 1020 - x * 0.75f + chance.Between(-260, 260);
            if (MathF.Abs(x - 380) < 130 && y > 240)
                continue;
            using (paper.At(x, y, chance.Between(0.6f, 1.5f), chance.Between(0, 360)))
                paper.Lay(Shape.Blob("-16,0! 0,-9 16,2! 2,10"), i % 3 == 0 ? Stock.Copper : rust, 4);
        }
    });

    /// <summary>Paper knights who kneel to both sides.</summary>
    static void Knights(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        // The two stand 264 to either side of x 360, the second mirrored, so both shafts are on
        // the inner side. They are drawn upwards from y 0, so the scale leaves their feet on the
        // line at 1130.
        foreach (var (x, scale, isMirrored) in new[] { (96f, 0.9f, false), (624f, 0.9f, true) })
        {
            using (paper.At(x, 1130, scale, 0, isMirrored))
            {
                paper.Lay(Shape.Box(58, -300, 7, 300, 2), Stock.Silver, 4);
                paper.Lay(Shape.Blob("-60,0! -70,-70 -44,-150 4,-176 40,-140 60,-60 82,0!"), Hue.Of("#8B93B5"), 8);
                paper.Lay(Shape.Blob("-20,-150! -26,-206 4,-232 40,-216 50,-176! 20,-150!"), Stock.Silver, 5);
                paper.Lay(Shape.Blob("14,-196! 48,-198! 48,-188! 14,-184!"), Hue.Ink, 0);
                paper.Lay(Strip.Of("4,-230 -20,-262 -52,-250", 6, 13, 0), Hue.Crimson, 4);
            }
        }
    });
}
