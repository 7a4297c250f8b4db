/*
 * Describes one character in three guises, built from an everyday look and copies of it. Guises is
 * the table by style id that Wardrobe reads; the private methods are the parts, props and weapon
 * that the looks refer to, and they register paper callbacks on the puppet they are given. Nearly
 * all the scenery goes through Lantern, which Staff, River, Circle and the looks themselves call
 * with their own place and size. Static fields are set in textual order, so the colours have to
 * come first.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Yuzuha, keeper of the thousand lanterns: hair over one eye, a camellia, sleeves like lantern paper.</summary>
static class Yuzuha
{
    static readonly SKColor indigo = Hue.Of("#3A3872"), rose = Hue.Of("#E4688C"), cream = Hue.Of("#FFF3E2"), violet = Hue.Of("#7A4FB0"), glow = Hue.Of("#FFC65A");

    /// <summary>
    /// The lambdas under Weapon and Props only fix arguments, such as one lamp for Staff; nothing
    /// is drawn while this look is built.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Girl with { Leg = 424, Waist = 42 }, Skin = Hue.Of("#FFE6D2"), Rim = rose,
        Pose = Poses.Conjure with { LeftArm = new(40, 100, 0.95f), LeftHand = Gesture.Grip, RightArm = new(38, 118), LeftHeld = 0, RightHeld = 4, Tilt = 6, Wind = -0.1f },
        Face = new Face { Eyes = new(Hue.Of("#C2487E"), Gaze.Asleep), Brows = new(indigo.Shade(0.3f), 0.9f, -10), Mouth = Mouth.Calm, Lips = Hue.Of("#E0607A") },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(cream), Footwear.Clogs(Hue.Of("#8A3F3A"), rose, cream), Limbs.Arms(), Tops.Neck(),
            Tops.Wrap(cream, rose, violet.Lit(0.4f)), Sleeves.Hanging(cream, rose, 150),
            Cloth.Panels([Hakama, Hakama, Hakama, Hakama, Hakama], 1.62f, 54, Hem.Straight, 0.7f), Tops.Belt(rose.Shade(0.25f), 0.66f, 0.12f), Sash,
        ],
        Weapon = [puppet => Staff(puppet, 1)],
        WeaponHand = Side.Right,
        Props = [puppet => puppet.InHand(Side.Left, paper => Lantern(paper, 0, 74, 1.05f, isSmiling: true, hasHandle: true), Depth.Near)],
    };

    /// <summary>
    /// Members not named in a with block come from everyday, among them build, skin, hair and
    /// WeaponHand. The guise 120103 lists its whole Dress afresh, so a change to the everyday
    /// clothes doesn't reach it. Staff gets 1, 2 and 3 lamps across the three guises.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [120101] = everyday,
        [120102] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Dance with { LeftArm = new(82, 104), RightArm = new(104, 148), LeftHand = Gesture.Open, RightHand = Gesture.Grip, RightHeld = 18, Wind = 0.45f, RightLeg = new(18, -16) },
            Face = everyday.Face with { Eyes = new(Hue.Of("#C2487E"), Lid: 0.42f, Lash: 1.2f), Mouth = Mouth.Smile },
            Dress = [.. everyday.Dress.Where(part => part != sleeves), Sleeves.Hanging(Stock.Printed(cream, Pattern.Flowers, rose.Fade(0.5f)), glow, 196)],
            Weapon = [puppet => Staff(puppet, 2)],
            Props = [Circle],
            Headpiece = Headpieces.Pins(Stock.Silver, paper => Lantern(paper, 0, 0, 0.6f)),
        },
        [120103] = everyday with
        {
            Pose = Poses.Float with { LeftArm = new(92, 128), RightArm = new(60, 112), RightHand = Gesture.Grip, RightHeld = 10, Wind = -0.3f, Draft = -0.25f },
            Face = everyday.Face with { Eyes = new(Hue.Of("#E0508C"), Lash: 1.25f) { Shadow = rose.Fade(0.35f) }, Mouth = Mouth.Sing },
            Dress =
            [
                Limbs.Legs(cream), Footwear.Clogs(Stock.Gold, rose, cream), Limbs.Arms(), Tops.Neck(),
                Tops.Wrap(Stock.Printed(indigo, Pattern.Stars, glow), cream, rose), Sleeves.Hanging(Stock.Printed(indigo, Pattern.Stars, glow), glow, 206),
                Cloth.Panels([glow, glow.Lit(0.3f), cream, glow.Lit(0.3f), glow, cream, glow], 1.7f, 122, Hem.Pointed, 0.7f, Depth.UnderSkirt),
                Cloth.Panels([Night, Night, null, Night, Night], 1.4f, 112, Hem.Round, 0.7f), Tops.Belt(Stock.Printed(rose, Pattern.Hemp), 0.62f, 0.17f), Sash,
            ],
            Weapon = [puppet => Staff(puppet, 3)],
            Props = [River],
            Headpiece = Headpieces.Tiara(Stock.Gold, rose),
        },
    };

    static readonly Part sleeves = everyday.Dress[5];

    /// <summary>
    /// Computed on each read, so it needs only the colour fields above, whichever look asks for it.
    /// </summary>
    static Stock Hakama => Stock.Printed(rose, Pattern.Stripes, rose.Shade(0.12f), 1.3f);

    static Stock Night => Stock.Printed(indigo, Pattern.Stars, glow);

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper => Fall.Long(new Locks(paper, puppet, indigo), 330, 0.98f));
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var hair = new Locks(paper, puppet, indigo);
            hair.Pair("96,-40 116,50 104,130 112,214", indigo, 6, 14, 17, 13, 0);
            Fringe.OverEye(hair);
            hair.Shine(-98, 60);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            // Both leaves start within 5 units of the flower's centre at -94,-78, so the petals
            // laid afterwards cover their roots.
            paper.Lay(Strip.Of("-96,-74 -130,-54 -142,-20", 4, 13, 0), Hue.Jade, 4);
            paper.Lay(Strip.Of("-96,-80 -128,-96 -150,-88", 4, 13, 0), Hue.Jade.Shade(0.15f), 4);
            // Petal radii shrink from 38 to 27 to 16 as the colour gets lighter. Each ring turns
            // 26 degrees on, which keeps its petals off those below, as six petals repeat every 60
            // degrees.
            for (int ring = 0; ring < 3; ring++)
                paper.Lay(Shape.Flower(-94, -78, 38 - ring * 11, 6, ring * 26), Hue.Crimson.Lit(ring * 0.1f), 4);
            paper.Lay(Shape.Circle(-94, -78, 8), Stock.Gold, 3);
        });
    }

    static void Sash(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
    {
        paper.Lay(Strip.Of("0,168 -14,230 -8,300", 7, 12, 10), violet, 5);
        paper.Lay(Strip.Of("0,168 18,222 20,284", 7, 12, 10), violet.Lit(0.1f), 5);
        // Laid last and centred 2 above the point where both tails begin, so the knot hides their
        // upper ends.
        paper.Bow(0, 166, 66, violet, glow);
    });

    /// <summary>
    /// Puts itself in the right hand, so it has to change together with WeaponHand. One lamp hangs
    /// on the right, a second adds the mirrored hook and its lantern, and a third stands on top;
    /// counts below 1 draw the same as 1.
    /// </summary>
    static void Staff(Puppet puppet, int lamps) => puppet.InHand(Side.Right, paper =>
    {
        // The shaft runs from -300 to 330, and its three rings start at -274, 11 and 296.
        Forge.Shaft(paper, 300, 330, Hue.Of("#8A3F3A"), lamps > 1 ? puppet.Rim : glow, 6, 3);
        paper.Lay(Strip.Of("0,-290 4,-340 42,-362 72,-330", 7, 8, 7, 4), Hue.Of("#8A3F3A"), 5);
        if (lamps > 1)
            paper.Lay(Strip.Of("0,-290 -4,-340 -42,-362 -72,-330", 7, 8, 7, 4), Hue.Of("#8A3F3A"), 5);
        paper.Line(Shape.Curve("72,-332 73,-300"), glow, 4);
        // At scale 0.8 the top ring begins 40 above the centre, at -302, so it meets the cord that
        // ends at -300.
        Lantern(paper, 72, -262, 0.8f);
        if (lamps > 1)
            Lantern(paper, -72, -270, 0.8f);
        // The tassel reaches 84 below the centre, to -336, and so hangs between the two hooks.
        if (lamps > 2)
            Lantern(paper, 0, -420, 1);
    });

    /// <summary>Lanterns that float past behind her, smaller and smaller, on a river of night.</summary>
    static void River(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Eight points go with eight widths, the last of them 0 so that the river runs out to a
        // tip. Add or remove both together.
        paper.Lay(Strip.Of("-20,1170 210,1110 560,1010 640,800 470,640 120,560 70,380 240,250", 62, 74, 66, 56, 44, 36, 26, 0), Stock.Printed(indigo.Lit(0.12f), Pattern.Waves, violet), 9);
        // Sizes fall from 1.35 to 0.5 as the lanterns climb, and only the first passes the 1.3
        // needed for a smile. Each tilts by its distance from x 360: 90 gives -6.75 degrees and
        // 668 gives 7.7.
        foreach (var (x, y, size) in new[] { (90f, 1120f, 1.35f), (640f, 1000f, 1.2f), (668f, 770f, 1.05f), (600f, 640f, 0.9f), (84f, 560f, 0.8f), (60f, 400f, 0.66f), (150f, 290f, 0.5f) })
            Lantern(paper, x, y, size, isSmiling: size > 1.3f, turn: (x - 360) / 40);
    });

    static void Circle(Puppet puppet)
    {
        puppet.Add(Depth.Backdrop, paper =>
        {
            Lantern(paper, 132, 340, 1.15f, turn: -8);
            Lantern(paper, 604, 250, 0.9f, turn: 10);
        });
        // This pair is drawn larger than the Backdrop pair, 1.3 and 1.1 against 1.15 and 0.9,
        // which sets the two depths apart.
        puppet.Add(Depth.Air, paper =>
        {
            Lantern(paper, 112, 840, 1.3f, isSmiling: true, turn: 8);
            Lantern(paper, 622, 900, 1.1f, turn: -10);
        });
    }

    /// <summary>A paper lantern hanging from its upper ring.</summary>
    internal static void Lantern(Paper paper, float x, float y, float scale, bool isSmiling = false, bool hasHandle = false, float turn = 0)
    {
        // The point x,y is the middle of the paper body, not the ring, whose top lies 50 * scale
        // higher. Callers that hang a lantern from something must allow for that.
        using (paper.At(x, y, scale, turn))
        {
            // Goes first because its radius of 92 is far larger than the body, about 44 to each
            // side, which then covers the middle of the glow.
            paper.Glow(0, 0, 92, glow, 0.55f);
            // The handle ends 74 above the centre. The everyday lantern sits at y 74 with scale
            // 1.05, so its handle reaches about -4, right at the fist.
            if (hasHandle)
                paper.Line(Shape.Curve("0,-74 0,-40"), Hue.Ink, 4);
            paper.Lay(Shape.Blob("-22,-42! 22,-42! 40,-20 44,2 38,26 22,44! -22,44! -38,26 -44,2 -40,-20"), Hue.Of("#FF9A4A"), 6);
            paper.Lay(Shape.Blob("-12,-42! 12,-42! 22,0 12,44! -12,44! -22,0"), Hue.Of("#FFD98A"), 0.6f);
            // The invariant format keeps a decimal point in a fractional rib; a decimal comma
            // would read as another separator between coordinates. The middle point hangs 5 lower
            // to suggest a round belly.
            foreach (float rib in new[] { -22f, -2, 20 })
                paper.Line(Shape.Curve(FormattableString.Invariant($"-40,{rib} 0,{rib + 5} 40,{rib}")), Hue.Wine.Fade(0.3f), 1.6f);
            paper.Lay(Shape.Box(-25, -50, 50, 11, 3), Hue.Wine, 3);
            paper.Lay(Shape.Box(-25, 40, 50, 11, 3), Hue.Wine, 3);
            paper.Lay(Strip.Of("0,50 2,66 -2,84", 3, 5, 2), Hue.Crimson, 2);
            // Leaving here still disposes the placement, so later drawing isn't shifted.
            if (!isSmiling)
                return;
            paper.Flat(Shape.Circle(-11, -4, 4), Hue.Wine);
            paper.Flat(Shape.Circle(11, -4, 4), Hue.Wine);
            paper.Line(Shape.Curve("-7,8 0,13 7,8"), Hue.Wine, 2.8f);
        }
    }
}
