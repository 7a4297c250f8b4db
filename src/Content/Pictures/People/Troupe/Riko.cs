/*
 * Draws one figure in two guises, from a base Look and a second one copied from it with some
 * settings replaced. The Look holds delegates, which register drawings at the depths they name
 * when they are called with a puppet. Cards serves both guises and chooses its layout by the
 * number asked for; Card paints a single card for it and for Case. Hair, Tails and the clothing
 * methods are shared, because the second guise does not replace Hair or Dress. Case belongs to the
 * first guise only, and Whirl takes its place in the second.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Riko, fox and advocate for both sides: ears, a fang, two tails of paper strips, objections on cards.</summary>
static class Riko
{
    /// <summary>
    /// Read while everyday is being built, so these must stay above it in the text.
    /// </summary>
    static readonly SKColor russet = Hue.Of("#C75B2E"), cream = Hue.Of("#FFF0D8"), petrol = Hue.Of("#1D5566"), lemon = Hue.Of("#F6D24A");

    /// <summary>
    /// HasEars is false because Hair draws the fox ears itself. The lambda in Weapon fixes the card
    /// count and depth, since the list takes methods with only a puppet as argument.
    /// </summary>
    static readonly Look everyday = new()
    {
        Build = Build.Girl with { Leg = 432 }, Skin = Hue.Of("#FBDABB"), Rim = lemon,
        Pose = Poses.Kick with { LeftLeg = new(84, 74), RightArm = new(62, 118), Lean = 12 },
        Face = new Face { Eyes = new(Hue.Of("#D69A12"), Gaze.Cat, Tall: 0.88f, Slant: 6, Lash: 1.1f), Brows = new(russet.Shade(0.45f), 1, 10), Mouth = Mouth.Fang, Jaw = Jaw.Girl, HasEars = false },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(Stripes, 0.5f), Footwear.Shoes(petrol.Shade(0.3f), Stock.Gold, true), Limbs.Arms(), Tops.Neck(), Tops.Shirt(cream), Tie,
            Cloth.Panels([Pleat, Pleat, Pleat, Pleat, Pleat, Pleat], 0.52f, 42, Hem.Straight, isTrimmed: false), Tops.Jacket(petrol, 0.86f, 0.28f, 8), Sleeves.Plain(petrol, 1.86f, 1.14f, lemon), Lapels, Tails,
        ],
        Weapon = [puppet => Cards(puppet, 7, Depth.Air)],
        Props = [Case],
    };

    /// <summary>
    /// What the with expression does not name is carried over, so a change to Hair, Dress, Build or
    /// Skin in everyday reaches both guises. Weapon and Props are replaced whole, not added to.
    /// </summary>
    public static readonly Guises Guises = new()
    {
        [230201] = everyday,
        [230202] = everyday with
        {
            IsMirrored = true,
            Pose = Poses.Kick with { LeftArm = new(104, 132), RightArm = new(96, 76), LeftLeg = new(118, 112), RightLeg = new(8, -16), Lean = 18, Lift = 70, Wind = 0.8f, Draft = -0.25f, IsRightFootFree = true, Turn = -0.5f },
            Face = everyday.Face with { Mouth = Mouth.Grin, OtherEye = everyday.Face.Eyes with { Gaze = Gaze.Laughing } },
            Weapon = [puppet => Cards(puppet, 14, Depth.Air), puppet => Cards(puppet, 9, Depth.Backdrop)],
            Props = [Whirl],
            Headpiece = Headpieces.Plume(lemon, Stock.Silver, 70, -110),
        },
    };

    /// <summary>
    /// A property, not a field: it is worked out when everyday asks for it, so it may stand below
    /// everyday, where a static field would still be unset. The with part has the last word, giving
    /// stripes at scale 1.25.
    /// </summary>
    static Stock Stripes => Stock.Printed(cream, Pattern.Checks, petrol, 1) with { Pattern = Pattern.Stripes, Scale = 1.25f };

    static Stock Pleat => Stock.Printed(petrol, Pattern.Stripes, lemon.Fade(0.7f), 1.5f);

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var hair = new Locks(paper, puppet, russet);
            foreach (int side in new[] { -1, 1 })
            {
                // Multiplying x by side mirrors the ear, so (84, -226) becomes (-84, -226). Ear,
                // lining and dark tip are laid in that order, the tip covering the lining's peak.
                paper.Lay(Shape.Blob($"{side * 30},-112! {side * 84},-226! {side * 128},-190 {side * 122},-64!"), russet, 8);
                paper.Lay(Shape.Blob($"{side * 54},-120! {side * 88},-200! {side * 112},-170 {side * 108},-82!"), cream, 2);
                paper.Lay(Shape.Blob($"{side * 66},-186! {side * 84},-228! {side * 128},-190! {side * 110},-170!"), petrol.Shade(0.5f), 2);
            }
            // Follows the ears so that the sheet of hair covers their lower ends.
            hair.Sheet("0,-138 78,-122 122,-60 130,20 146,90! 118,92 112,134! 74,104 0,112 -74,104 -112,134! -118,92 -146,90! -130,20 -122,-60 -78,-122", hair.Dark, 8);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            // Locks is tied to the paper it was made with, so each of the two depths needs its
            // own.
            var hair = new Locks(paper, puppet, russet);
            hair.Pair("94,-40 120,30 104,90 128,140", russet, 5, 13, 20, 15, 0);
            hair.Dome(russet);
            // The locks start near the crown and follow the dome, so they lie over it; the cream
            // one comes last and stays on top where they meet.
            hair.Lock("0,-134 70,-110 106,-50 96,36", russet, 6, 10, 27, 20, 0);
            hair.Lock("0,-134 -70,-110 -106,-50 -96,36", russet, 6, 10, 27, 20, 0);
            hair.Lock("-4,-134 -44,-98 -58,-50 -40,-6", russet.Bright(0.1f), 6, 10, 25, 19, 0);
            hair.Lock("4,-134 44,-98 60,-54 56,-8", hair.Light, 6, 10, 24, 18, 0);
            hair.Lock("0,-136 10,-96 6,-54 -10,-16", cream, 5, 8, 17, 14, 0);
        });
    }

    static void Tie(Puppet puppet) => puppet.OnTrunk(Depth.Torso, paper =>
    {
        paper.Lay(Shape.Blob("-9,20! 9,20! 17,104 0,126! -17,104"), Stock.Printed(russet, Pattern.Stripes, lemon), 3);
        // The knot reaches down to y 26 and hides the top of the tie, which starts at 20.
        paper.Lay(Shape.Blob("-11,8! 11,8! 8,26! -8,26!"), russet, 3);
    });

    static void Lapels(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Shape.Blob($"{side * 10},4! {side * 32},-20! {side * 56},6 {side * 44},50! {side * 18},86!"), petrol.Bright(0.14f), 4);
            // The shirt collar goes over the jacket lapel; in the other order the lapel would hide
            // most of its outer part.
            paper.Lay(Shape.Blob($"{side * 2},6! {side * 26},-16! {side * 38},4! {side * 18},26!"), cream, 3);
        }
        // The advocate's badge: a golden scale in a flower.
        paper.Lay(Shape.Flower(-38, 66, 11, 8), Stock.Gold, 3);
    });

    static void Tails(Puppet puppet) => puppet.Add(Depth.Cape, paper =>
    {
        float wind = puppet.Pose.Wind, draft = puppet.Pose.Draft;
        foreach (var (rise, tip) in new[] { (-150f, 40f), (-20f, 90f) })
        {
            // Wind stretches a point in proportion to its distance from the hips, while draft
            // moves the whole tail up or down. With wind 0.8 and draft -0.25, (236, -150) becomes
            // (264.3, -167.5).
            SKPoint At(float x, float y) => puppet.Hips + new SKPoint(x + wind * x * 0.15f, y + draft * 70);
            SKPoint[] line = [At(0, -10), At(110, 30), At(190, rise * 0.5f), At(236, rise), At(262, rise - tip)];
            // The offset grows with the point's index, from nothing at the root to (20, 36) at the
            // end, so the three strands share a root and fan out. The middle one keeps the plain
            // russet.
            for (int strand = -1; strand <= 1; strand++)
                paper.Lay(Strip.Of([.. line.Select((point, i) => point + new SKPoint(strand * i * 5, strand * i * 9))], [10, 27, 36, 29, 0]), strand == 0 ? russet : russet.Shade(0.14f + strand * 0.05f), 6);
            // The cream tip follows the same centre line but ends 4 further out and 14 higher than
            // the middle strand, so it covers that strand's point.
            paper.Lay(Strip.Of([At(206, rise * 0.74f), At(240, rise - 14), At(266, rise - tip - 14)], [14, 23, 0]), cream, 4);
        }
    });

    /// <summary>
    /// Below 8 the cards fall in a column on one side; from 8 on they are scattered over the
    /// picture, and fewer than count may appear because some places are skipped.
    /// </summary>
    static void Cards(Puppet puppet, int count, Depth depth) => puppet.Add(depth, paper =>
    {
        // Starts from 21, 42 or 27 for the counts in use, so the two scatters of the second guise
        // do not begin alike.
        var chance = new Chance(count * 3);
        for (int i = 0; i < count; i++)
        {
            float x = count < 8 ? chance.Between(30, 230) : chance.Between(40, 690), y = count < 8 ? 760 + i * 52 : chance.Between(140, 1120);
            // Keeps scattered cards off the figure: x between 190 and 570 with y between 200 and
            // 1000, or within 200 of the face. A skipped card draws no scale or angle from chance,
            // so changing these limits also shifts the cards after it.
            if (count >= 8 && (MathF.Abs(x - 380) < 190 && y is > 200 and < 1000 || (new SKPoint(x, y) - puppet.Face).Length < 200))
                continue;
            using (paper.At(x, y, chance.Between(0.85f, 1.2f), chance.Between(-60, 60)))
                Card(paper, i);
        }
    });

    static void Card(Paper paper, int kind)
    {
        // The card is centred on the origin, so callers place and turn it about its middle. The
        // inner box leaves a cream border of 5.
        paper.Lay(Shape.Box(-22, -31, 44, 62, 5), cream, 5);
        paper.Lay(Shape.Box(-17, -26, 34, 52, 3), kind % 2 == 0 ? petrol : russet, 0);
        paper.Write("異", 0, 9, 26, Hue.Cream, 0.5f, true);
    }

    static void Case(Puppet puppet) => puppet.Add(Depth.Air, paper =>
    {
        using (paper.At(616, 1060, 1, 6))
        {
            // The handle goes first; its feet end at y -44, just below the case's top edge at -46,
            // which hides them.
            paper.Lay(Shape.Blob("-24,-56 0,-68 24,-56 24,-44! 14,-44! 12,-54 -12,-54 -14,-44! -24,-44!"), russet.Shade(0.5f), 4);
            paper.Lay(Shape.Box(-74, -46, 148, 104, 10), russet.Shade(0.2f), 7);
            paper.Lay(Shape.Box(-74, -4, 148, 9, 2), lemon, 2);
            paper.Lay(Shape.Box(-13, -13, 26, 27, 4), Stock.Gold, 3);
            // Nested in the case's frame, so the card's turn of -14 adds to the case's 6, and it
            // moves along if the case is moved.
            using (paper.At(-48, -58, 0.7f, -14))
                Card(paper, 0);
        }
    });

    static void Whirl(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Uses fixed picture coordinates and ignores the pose, so a figure moved elsewhere would
        // leave the whirl behind. Both strips taper to nothing at their ends.
        paper.Lay(Strip.Of("60,640 170,880 420,930 640,790 690,560", 0, 32, 42, 34, 0), Stock.Printed(lemon, Pattern.Waves), 8);
        paper.Lay(Strip.Of("110,560 220,790 420,850 600,730", 0, 16, 22, 0), russet, 6);
    });
}
