/*
 * Builds three looks of one figure and publishes them in a table keyed by number. Every look
 * starts from the base one, which names body, pose and face and passes the hair, clothes, weapon
 * and props as drawing callbacks. Those run later, when they receive a puppet, and place their
 * shapes at a depth, on the head or trunk, or in a hand. The colours are shared by the looks and
 * the callbacks, and must be declared before the looks because static fields initialise in text
 * order.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Nagisa, who dives into the sky: a wet cowlick, bare feet, a goldfish in a bubble.</summary>
static class Nagisa
{
    static readonly SKColor aqua = Hue.Of("#46C3C6"), coral = Hue.Of("#FF7A5C"), navy = Hue.Of("#24406E"), sand = Hue.Of("#F3DDB0"), skin = Hue.Of("#E3A472");

    static readonly Look everyday = new()
    {
        Build = Build.Girl with { Leg = 410, Limb = 1.06f, Shoulder = 64 }, Skin = skin, Rim = sand,
        Pose = Poses.Guard with { LeftArm = new(58, 122), RightArm = new(58, 132), LeftLeg = new(44, -20, 0.96f), RightLeg = new(34, 8), LeftHeld = -34, Lean = -6, Tilt = -4, Wind = 0.2f },
        Face = new Face { Eyes = new(Hue.Of("#2474C4"), Slant: 2, Lash: 0.95f), Brows = new(aqua.Shade(0.5f), 1.15f, 8), Mouth = Mouth.Grin, Marks = Stripe },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(), Footwear.Bare(), Limbs.Arms(), Tops.Neck(), Limbs.Trunk(),
            Trousers.Of(Stock.Printed(navy, Pattern.Waves), 0.62f, 1.1f, coral), Tops.Shirt(navy, 0, 0.9f, 4), Vest,
            Cloth.Panels([Net, Net, Net], 0.78f, 40, Hem.Ragged, 0.84f), Shells, Tops.Belt(coral, 0.78f, 0.1f), Limbs.Band(sand, 1.5f, 1.88f), Limbs.Band(coral, 1.5f, 1.62f, true, width: 1.1f, depth: Depth.Front),
        ],
        Weapon = [Harpoon],
        Props = [puppet => Bubble(puppet, 600, 300, 1)],
    };

    /// <summary>
    /// 140102 names no dress or weapon and so keeps the base clothes and the harpoon. 140103 gives
    /// a new Dress, and since a list is replaced and not merged, Vest, Shells and the limbs have to
    /// be listed again. OtherEye copies the base eye and changes its gaze alone, so colour and
    /// lashes still match.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [140101] = everyday,
        [140102] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Leap with { LeftArm = new(104, 168), LeftHeld = 8, RightArm = new(96, 130), Wind = -0.35f, Draft = -0.8f, Lean = 6, LeftLeg = new(70, -62, 0.92f), RightLeg = new(22, 12) },
            Face = everyday.Face with { Mouth = Mouth.Shout, Brows = everyday.Face.Brows with { Angle = 20, Rise = -4 } },
            Props = [puppet => Bubble(puppet, 610, 420, 1), Spray],
            Headpiece = Headpieces.Band(coral),
        },
        [140103] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.DrawHigh with { Wind = 0.5f, Draft = -0.45f, Lift = 40, LeftLeg = new(36, -30), RightLeg = new(20, 26), IsLeftFootFree = true, IsRightFootFree = true },
            Face = everyday.Face with { Mouth = Mouth.Pout, OtherEye = everyday.Face.Eyes with { Gaze = Gaze.Asleep } },
            Dress =
            [
                Limbs.Legs(), Footwear.Bare(), Limbs.Arms(), Tops.Neck(), Limbs.Trunk(),
                Capes.Cape(Stock.Printed(navy, Pattern.Waves), coral, 0.6f, 1.05f, Hem.Round, 5),
                Trousers.Of(navy, 0.62f, 1.1f), Tops.Shirt(Stock.Printed(navy, Pattern.Scales, aqua), 0, 0.9f), Vest,
                Cloth.Panels([Wave(aqua), Wave(sand), Wave(aqua), Wave(sand), Wave(aqua)], 1.05f, 84, Hem.Round, 0.84f), Shells, Tops.Belt(coral, 0.76f, 0.12f), Limbs.Band(Stock.Gold, 1.5f, 1.88f),
            ],
            Weapon = [Bow.Drawn(Whalebone, new(34, 214), aqua.Lit(0.6f), Bow.Arrow(coral, aqua, paper => paper.Lay(Shape.Blob("0,-40! 14,-10 10,6! 0,0 -10,6! -14,-10"), Stock.Gold, 3)))],
            Props = [puppet => Bubble(puppet, 628, 860, 0.9f), Whales, Spray],
            Headpiece = Headpieces.Tiara(Stock.Gold, coral),
        },
    };

    /// <summary>
    /// A property, so it is worked out at the moment of use. The base look above reads it during
    /// static initialisation, when a field declared down here would still hold its default value.
    /// </summary>
    static Stock Net => Stock.Printed(sand, Pattern.Lattice, coral.Fade(0.8f), 0.9f);

    /// <summary>
    /// The wave colour is derived from the ground colour, so a caller picks one colour and gets a
    /// matching pair.
    /// </summary>
    static Stock Wave(SKColor color) => Stock.Printed(color, Pattern.Waves, color.Lit(0.5f));

    static void Stripe(Paper paper)
    {
        paper.Flat(Strip.Of("-14,50 0,46 14,50", 5, 6, 5), Hue.Of("#FFF6E6").Fade(0.75f));
        paper.Flat(Shape.Box(-72, 48, 20, 5, 2), Hue.Of("#FFF6E6").Fade(0.75f));
        paper.Flat(Shape.Box(52, 48, 20, 5, 2), Hue.Of("#FFF6E6").Fade(0.75f));
    }

    /// <summary>
    /// The hair is split over three depths: a dark sheet behind the head, the strands in front of
    /// it, and the star clip at hat depth. Each strand callback makes its own Locks for the paper
    /// it is given.
    /// </summary>
    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, aqua);
            hair.Sheet("0,-138 78,-122 122,-60 128,10 150,60! 116,66 124,112! 82,92 40,110 0,96 -40,110 -82,92 -124,112! -116,66 -150,60! -128,10 -122,-60 -78,-122", hair.Dark, 8);
            hair.Pair("88,-20 120,30 112,70 142,104", aqua, 5, 12, 20, 15, 0);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, aqua);
            hair.Dome(aqua, -6);
            // With four points, the last four numbers are the widths along the strand, and the
            // closing 0 tapers it to a tip. The side strands start within 20 of the middle, and
            // the centre strand is drawn after them to cover where they meet.
            hair.Lock("-20,-134 -84,-104 -112,-40 -100,44", aqua, 6, 12, 26, 20, 0);
            hair.Lock("-16,-134 -60,-96 -74,-44 -54,-2", hair.Color.Bright(0.1f), 6, 12, 26, 20, 0);
            hair.Lock("20,-134 86,-104 112,-40 100,44", aqua, 6, 12, 26, 20, 0);
            hair.Lock("14,-134 56,-98 74,-50 66,-6", hair.Light, 6, 12, 25, 18, 0);
            hair.Lock("-4,-136 10,-96 20,-52 4,-10", aqua, 6, 12, 26, 19, 0);
            // The cowlick that never dries, with its drops.
            hair.Lock("0,-134 -10,-186 30,-214 70,-194 74,-166", aqua, 5, 10, 17, 15, 10, 0);
            paper.Lay(Shape.Blob("84,-164! 93,-146 84,-136 75,-146"), Stock.Glass(Hue.Sky, 0.9f), 2);
            paper.Lay(Shape.Blob("62,-232! 69,-219 62,-212 55,-219"), Stock.Glass(Hue.Sky, 0.9f), 2);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Shape.Star(-88, -72, 24, 5, 0.52f, 12), coral, 4);
            paper.Lay(Shape.Circle(-88, -72, 5), sand, 1);
        });
    }

    static void Vest(Puppet puppet) => puppet.OnTrunk(Depth.Front, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            puppet.Trim(paper, Shape.Blob($"{side * 20},-4! {side * 58},10 {side * 64},70 {side * 52},150! {side * 12},150! {side * 14},60"), coral, 2.6f);
            // A box is placed by its left edge, so the sides cannot be mirrored by multiplying
            // with side. At width 28 the pockets cover -50 to -22 and 22 to 50; a plain -22 would
            // have run to 6, across the opening.
            paper.Lay(Shape.Box(side < 0 ? -50 : 22, 84, 28, 24, 4), coral.Shade(0.18f), 3);
        }
        foreach (float y in new[] { 52f, 96, 136 })
        {
            paper.Lay(Shape.Box(-16, y, 32, 9, 3), navy.Lit(0.12f), 2);
            paper.Lay(Shape.Box(-7, y - 2, 14, 13, 3), Stock.Gold, 2);
        }
    });

    static void Shells(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        foreach (var (x, y) in new[] { (-46f, 216f), (0f, 226f), (46f, 216f) })
        {
            // The invariant culture keeps the decimal mark a dot. A comma already separates x from
            // y here, so a value such as 46.5 written with a decimal comma would be read as
            // different coordinates.
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{x},{y + 16}! {x - 18},{y} {x - 12},{y - 14} {x},{y - 18} {x + 12},{y - 14} {x + 18},{y}")), Hue.Of("#FFE9D8"), 4);
            foreach (int ray in new[] { -7, 0, 7 })
                paper.Line(Shape.Curve([new(x, y + 12), new(x + ray, y - 12)]), coral.Fade(0.7f), 1.6f);
        }
    });

    static void Harpoon(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        // The 280 and 300 agree with what is attached below: the head has its notch at y -280 and
        // the cord starts at 296. Change the shaft and both have to follow.
        Forge.Shaft(paper, 280, 300, Hue.Of("#8A5A3C"), sand, 6.5f, 5);
        paper.Lay(Shape.Blob("0,-392! 18,-330 12,-300 40,-262! 8,-280! -8,-280! -18,-250! -16,-310 -16,-336"), Stock.Silver, 6);
        paper.Lay(Strip.Of("0,296 40,330 20,370 60,392 30,420", 3, 4, 4, 4, 3), sand, 3);
    });

    static void Bubble(Puppet puppet, float x, float y, float scale) => puppet.Add(Depth.Air, paper =>
    {
        // The place is fixed in the picture and does not follow the puppet, so each look passes
        // its own. The fish is drawn first, the glass of radius 66 over it and the highlight last;
        // the fish spans x -34 to 50 and so stays inside the glass.
        using (paper.At(x, y, scale))
        {
            paper.Lay(Shape.Blob("16,2! 34,-16 50,-18 44,0 50,18 34,14"), coral.Lit(0.2f), 3);
            paper.Lay(Shape.Blob("-34,2 -14,-18 14,-14 24,2 12,16 -14,18"), coral, 4);
            paper.Lay(Shape.Blob("-6,-16! 8,-30 16,-12"), coral.Lit(0.15f), 2);
            paper.Flat(Shape.Circle(-20, -3, 5), SKColors.White);
            paper.Flat(Shape.Circle(-21, -3, 2.8f), Hue.Ink);
            paper.Lay(Shape.Circle(4, 0, 66), Stock.Glass(Hue.Of("#A8E4F5"), 0.32f), 5, 2);
            paper.Flat(Strip.Of("-44,-20 -28,-42 -6,-52", 0, 5, 0), SKColors.White.Fade(0.9f));
        }
    });

    static void Spray(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // One width belongs to each point, and the 0 at both ends lets the water run out to
        // nothing. A new point needs a new width.
        paper.Lay(Strip.Of("90,1180 250,1040 330,820 230,640 280,430 220,300", 0, 46, 58, 44, 30, 0), Wave(aqua.Lit(0.2f)), 8);
        paper.Lay(Strip.Of("650,1160 520,1010 520,840 610,690 560,520", 0, 40, 46, 30, 0), Wave(navy.Bright(0.3f)), 8);
        foreach (var (x, y, size) in new[] { (150f, 560f, 15f), (200f, 460f, 9f), (620f, 560f, 13f), (580f, 470f, 8f), (110f, 760f, 10f), (646f, 900f, 12f) })
            paper.Lay(Shape.Circle(x, y, size), Stock.Glass(Hue.Sky, 0.8f), 3);
    });

    static void Whalebone(Paper paper)
    {
        paper.Lay(Strip.Of("44,-220 -4,-196 -22,-110 -4,0 -22,110 -4,196 44,220", 0, 9, 13, 11, 13, 9, 0), Hue.Of("#FFF7E8"), 7);
        // The bow is symmetrical about y 0, and taking 8 off y centres each 16 high band on ±120.
        foreach (float y in new[] { -120f, 120 })
            paper.Lay(Shape.Box(-36, y - 8, 28, 16, 4), Stock.Gold, 3);
        paper.Lay(Shape.Box(-14, -30, 20, 60, 5), coral, 3);
    }

    static void Whales(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        foreach (var (x, y, scale, mirrored) in new[] { (556f, 168f, 1f, false), (150f, 110f, 0.6f, true) })
        {
            using (paper.At(x, y, scale, -8, mirrored))
            {
                paper.Lay(Shape.Blob("96,10! 130,-34 158,-42! 140,-8 156,26! 128,26"), navy.Bright(0.18f), 6);
                paper.Lay(Shape.Blob("-128,12 -112,-38 -40,-58 50,-36 120,6! 60,40 -40,50 -110,40"), Stock.Printed(navy.Bright(0.22f), Pattern.Waves), 8);
                // The belly lies on top of the body and shares its lower points, such as -40,50
                // and -110,40. Reshaping the body's underside means reshaping this as well.
                paper.Lay(Shape.Blob("-126,18! -40,26 60,18 104,10! 56,40 -40,50 -110,40"), Hue.Cream, 1);
                paper.Lay(Shape.Blob("-30,30! 6,36 22,72! -10,62"), navy.Bright(0.1f), 4);
                paper.Flat(Shape.Circle(-92, 2, 5), Hue.Ink);
            }
        }
    });
}
