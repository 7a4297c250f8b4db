/*
 * Draws one figure as layers of coloured paper shapes, from settings held in a Look and from
 * methods the Look points to. Static fields build it in order: colours, then the Look, then the
 * table that offers it under 130201. Beard, Turban, Pockets, Shop and Blunderbuss sit in the Look
 * as delegates, so they draw only when called through it. Beard paints straight onto the paper it
 * is given, while the others register a drawing with the puppet at a depth or in a hand. Within a
 * drawing, later shapes cover earlier ones, so the order of calls matters.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Rakudai, who sells water by the word: a striped turban, a curled beard, a whole shop on his back.</summary>
static class Rakudai
{
    /// <summary>
    /// Static initialisers run from top to bottom, so these colours must stay above the Look that
    /// reads them; below it they would still be transparent defaults when it is built.
    /// </summary>
    static readonly SKColor black = Hue.Of("#33283A"), saffron = Hue.Of("#F0A52E"), crimson = Hue.Of("#C23A3F"), teal = Hue.Of("#1F7F80"), wood = Hue.Of("#9A6340"), skin = Hue.Of("#C98C5C");

    static readonly Look everyday = new()
    {
        Build = Build.Stout, Skin = skin, Rim = saffron, Zoom = 1.04f,
        Pose = Poses.Guard with { LeftArm = new(34, 70, 0.9f), LeftHeld = -68, RightArm = new(50, 132), RightHand = Gesture.Open, LeftLeg = new(20, 4), RightLeg = new(16, 30), Lean = -4, Tilt = 5, Turn = -0.3f, Wind = 0.3f },
        Face = new Face
        {
            Eyes = new(Hue.Of("#4A3A2A"), Wide: 0.86f, Tall: 0.74f, Lash: 0.5f, Apart: 42, Height: 16), Brows = new(black, 1.7f, -16, -8), Nose = Nose.Bulb, Mouth = Mouth.Hidden, Jaw = Jaw.Round, Over = Beard, BlushStrength = 0.45f,
        },
        Hair = Turban,
        Dress =
        [
            Limbs.Legs(), Footwear.Shoes(crimson, Stock.Gold), Trousers.Of(Stock.Printed(saffron, Pattern.Stripes, saffron.Shade(0.2f), 1.4f), 1.72f, 1.45f, teal), Limbs.Arms(), Tops.Neck(),
            Tops.Shirt(Hue.Of("#FFF0D2"), to: 1.12f), Cloth.Panels([teal, null, null, teal], 0.9f, 36, Hem.Straight, 0.9f), Tops.Jacket(Stock.Printed(teal, Pattern.Lattice), 1.12f, 0.32f, 6),
            Tops.Belt(Stock.Printed(crimson, Pattern.Stripes), 0.62f, 0.15f, 8, Depth.Torso), Sleeves.Plain(Stock.Printed(teal, Pattern.Lattice), 1.86f, 1.34f, saffron), Pockets, Shop,
        ],
        Weapon = [Blunderbuss],
    };

    /// <summary>
    /// Has to follow everyday, or the entry would be filled before the Look exists.
    /// </summary>
    public static readonly Guises Guises = new() { [130201] = everyday };

    /// <summary>
    /// Runs as the face's Over layer. The face is set to Mouth.Hidden, so the lips are painted
    /// here, on top of the beard.
    /// </summary>
    static void Beard(Paper paper)
    {
        paper.Lay(Shape.Blob("-104,10! -88,60 -50,70 0,74 50,70 88,60 104,10! 116,84 92,136 52,152 30,176 0,160 -30,176 -52,152 -92,136 -116,84"), black, 8);
        foreach (int side in new[] { 1, -1 })
        {
            // The coordinates inside are written for positive x only; the mirrored frame reuses
            // them for the other half, so one edit changes both.
            using (paper.At(0, 0, isMirrored: side < 0))
            {
                foreach (var (x, y, size) in new[] { (84f, 78f, 20f), (66f, 116f, 21f), (30f, 138f, 21f) })
                {
                    paper.Lay(Shape.Circle(x, y, size), black.Lit(0.1f), 4);
                    // The curl's line scales with its circle: for (84, 78, 20) it runs from (74,
                    // 84) over (86, 68) and (93, 80) back to (84, 82), staying inside the radius.
                    paper.Line(Shape.Curve([new(x - size * 0.5f, y + size * 0.3f), new(x + size * 0.1f, y - size * 0.5f), new(x + size * 0.45f, y + size * 0.1f), new(x, y + size * 0.2f)]), black.Lit(0.28f), 2.6f);
                }
                paper.Lay(Strip.Of("2,66 32,60 66,76 84,62 78,48 68,54", 8, 14, 11, 7, 4, 0), black.Lit(0.04f), 5);
            }
        }
        paper.Flat(Shape.Blob("-14,82! 0,86 14,82! 8,96 -8,96"), Hue.Of("#8E2438"));
        // The nose comes after both moustache strips, which start at y 66, so its lower end at y
        // 68 lies over them.
        paper.Lay(Shape.Blob("-9,20 9,20 20,46 13,64 0,68 -13,64 -20,46"), skin.Mix(Hue.Of("#E06A50"), 0.35f), 4);
        // The pipe.
        paper.Lay(Strip.Of("-12,92 -58,112 -92,116", 4, 4, 5), wood.Shade(0.3f), 4);
        paper.Lay(Shape.Blob("-112,92! -84,92! -86,124 -98,130 -110,124"), wood, 4);
        // Puffs above the pipe bowl, growing from radius 10 to 18 as they rise; the lowest ends at
        // y 80, 12 above the rim at 92.
        foreach (var (x, y, size) in new[] { (-100f, 70f, 10f), (-116f, 46f, 14f), (-102f, 14f, 18f) })
            paper.Lay(Shape.Circle(x, y, size), Stock.Glass(Hue.Cream, 0.75f), 3);
    }

    static void Turban(Puppet puppet)
    {
        // Hair and turban are registered at separate depths, so other layers of the figure can
        // come between them.
        puppet.OnHead(Depth.BackHair, paper => paper.Lay(Shape.Blob("0,-138 76,-122 114,-62 112,40 -112,40 -114,-62 -76,-122"), black, 7));
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Shape.Blob("-126,-34! -158,-96 -128,-178 -50,-226 50,-228 130,-180 160,-98 126,-34! 70,-62 0,-70 -70,-62"), crimson, 9);
            foreach (var (line, color) in new[]
            {
                ("-128,-48 -60,-150 60,-216", saffron), ("-148,-92 -110,-180 -20,-222", crimson.Lit(0.1f)), ("-92,-44 10,-140 128,-172", crimson.Lit(0.08f)),
                ("-40,-56 60,-116 152,-112", saffron), ("20,-60 84,-80 144,-62", crimson.Lit(0.08f)),
            })
                paper.Lay(Strip.Of(line, 17, 21, 16), color, 3);
            // Jewel and plume follow the winding bands, which would otherwise run across them.
            paper.Lay(Shape.Blob("0,-128! 26,-98 0,-68! -26,-98"), Stock.Gold, 6);
            paper.Lay(Shape.Circle(0, -98, 11), teal.Bright(0.4f), 2);
            paper.Lay(Strip.Of("0,-122 26,-176 4,-236 40,-272", 5, 16, 13, 0), Hue.Cream, 5);
        });
    }

    static void Pockets(Puppet puppet) => puppet.OnTrunk(Depth.Collar, paper =>
    {
        foreach (var (x, y, color) in new[] { (-42f, 76f, saffron), (42f, 76f, crimson), (-46f, 206f, crimson), (46f, 206f, saffron) })
        {
            // The shape text separates numbers with commas, so it is formatted invariantly; a
            // culture's own decimal or minus sign could change how it reads. The pocket at (-42,
            // 76) spans x -53 to -31 and y 64 to 93.
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{x - 11},{y - 12}! {x + 11},{y - 12}! {x + 10},{y + 14} {x},{y + 17} {x - 10},{y + 14}")), color, 3);
            // The flap is one unit wider than the pocket on each side and starts two units higher,
            // so it hides the pocket's top edge.
            paper.Lay(Shape.Blob(FormattableString.Invariant($"{x - 12},{y - 14}! {x + 12},{y - 14}! {x},{y - 2}!")), color.Lit(0.2f), 2);
        }
    });

    /// <summary>Shelves, drawers and an awning, taller than he is.</summary>
    static void Shop(Puppet puppet) => puppet.Add(Depth.Backdrop, paper =>
    {
        // Places the shop relative to the neck, so it moves with the pose, and tilts it by 5
        // degrees. Everything up to the end of the block is measured in this frame.
        using (paper.At(puppet.Neck.X + 46, puppet.Neck.Y - 60, 1, 5))
        {
            paper.Lay(Shape.Box(-164, -250, 328, 560, 8), wood.Shade(0.35f), 10);
            paper.Lay(Shape.Box(-152, -238, 304, 536, 5), wood, 2);
            for (int row = 0; row < 4; row++)
            {
                for (int column = 0; column < 4; column++)
                {
                    // Below the top row only the outer columns are filled, which leaves 10 of the
                    // 16 cells; the middle ones lie behind the figure.
                    if (column is 1 or 2 && row > 0)
                        continue;
                    // Cells are 66 wide at a step of 74, leaving gaps of 8 and running from -144
                    // to 144 inside the 304-wide back panel. The first row starts at -160, just
                    // under the awning.
                    float x = -144 + column * 74, y = -160 + row * 112;
                    paper.Lay(Shape.Box(x, y, 66, 100, 4), wood.Shade(0.42f), 0);
                    // Row plus column picks the goods, so neighbours differ. The sum is 0, 3, 3
                    // and 6 at the four corners, which all get a jar: teal in row 0, saffron in
                    // row 3.
                    switch ((row + column) % 3)
                    {
                        case 0:
                            paper.Lay(Shape.Blob(FormattableString.Invariant($"{x + 20},{y + 22}! {x + 46},{y + 22}! {x + 58},{y + 58} {x + 48},{y + 94} {x + 18},{y + 94} {x + 8},{y + 58}")), row % 2 == 0 ? teal.Bright(0.25f) : saffron, 3);
                            break;
                        case 1:
                            paper.Lay(Shape.Box(x + 4, y + 52, 58, 42, 3), saffron.Shade(0.14f), 3);
                            paper.Lay(Shape.Circle(x + 33, y + 73, 5), Stock.Gold, 2);
                            break;
                        default:
                            // Stacks the rolls as a small pyramid: the outer two at y + 82, the
                            // middle one 16 higher, since roll % 2 is 1 only for it.
                            foreach (int roll in new[] { 0, 1, 2 })
                                paper.Lay(Shape.Circle(x + 17 + roll * 16, y + 82 - roll % 2 * 16, 11), roll == 1 ? Hue.Cream : crimson, 2);
                            break;
                    }
                }
            }
            // Six strips of 62 cover -186 to 186, 22 beyond the case on each side. Their tips
            // reach -166, 6 above the first shelf row.
            for (int i = 0; i < 6; i++)
                paper.Lay(Shape.Blob(FormattableString.Invariant($"{-186 + i * 62},-250! {-124 + i * 62},-250! {-124 + i * 62},-186 {-155 + i * 62},-166 {-186 + i * 62},-186")), i % 2 == 0 ? crimson : Hue.Cream, 5);
            // Laid last so that its lower edge at -252 meets the strips' tops at -250 and its
            // outline covers the joint.
            paper.Lay(Shape.Blob("-190,-252! -150,-298! 150,-298! 190,-252!"), saffron, 5);
        }
    });

    static void Blunderbuss(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Blob("-12,-30! 14,-30! 26,40 44,92! 16,104! 0,50"), wood.Shade(0.45f), 6);
        // The barrel reaches down to y -20 while the stock starts at -30, and this overlap of 10
        // keeps a gap from showing between them.
        paper.Lay(Shape.Blob("-11,-20! 13,-20! 12,-130 30,-186! -28,-186! -10,-130"), Stock.Gold, 6);
        // Centred on x 1 because the flared muzzle runs from -28 to 30; with a radius of 30 the
        // dark opening fills it.
        paper.Lay(Shape.Oval(1, -186, 30, 9), black, 2);
        paper.Lay(Shape.Box(-14, -66, 30, 13, 3), Stock.Copper, 2);
    });
}
