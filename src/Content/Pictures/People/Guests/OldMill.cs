/*
 * Builds the look of a windmill that stands as a person, from the same kind of parts as a human
 * figure. Skin and shirt share the wall colour, so that face and body read as one tower, and
 * `Sails` fills the place of hair with sails behind the head and a roof before it. `Beard`,
 * `Sails` and `Door` are callbacks that run only when the figure is drawn. Their shapes are laid
 * directly on the paper without `Locks`, so wind does not bend them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>The oldest windmill of the town, which speaks in creaks and has hidden the wind's child among its sails.</summary>
static class OldMill
{
    /// <summary>
    /// These must be initialised before `Look`, which reads them directly and, for `wall`, also
    /// through `Bricks`.
    /// </summary>
    static readonly SKColor wall = Hue.Of("#F6E6C8"),
        roof = Hue.Of("#B8603F"),
        wood = Hue.Of("#8A5A3C"),
        moss = Hue.Of("#8FA35A"),
        white = Hue.Of("#FBF6EA");

    /// <summary>
    /// The build widens downwards like a tower: shoulder 80, chest 92, waist 104, hip 112.
    /// </summary>
    public static readonly Look Look = new()
    {
        Build = Build.Old with { Leg = 360, Trunk = 240, Chest = 92, Waist = 104, Hip = 112, Shoulder = 80 },
        Skin = wall,
        Rim = wood,
        Zoom = 1.04f,
        Pose = Poses.Stand with
        {
            LeftArm = new(44, 70),
            LeftHeld = -3,
            RightArm = new(38, 26),
            RightHand = Gesture.Rest,
            Tilt = 3,
            Turn = 0,
            Wind = 0,
        },
        Face = new Face
        {
            Eyes = new(Hue.Of("#6E8A4A"), Wide: 0.86f, Tall: 0.74f, Lid: 0.36f, Lash: 0.5f, Height: 18),
            Brows = new(moss, 2.6f, -10, -15),
            Nose = Nose.Bulb,
            Mouth = Mouth.Hidden,
            Jaw = Jaw.Broad,
            Age = 0.7f,
            HasEars = false,
            BlushStrength = 0.3f,
            Over = Beard,
        },
        Hair = Sails,
        Dress =
        [
            Limbs.Legs(wood),
            Footwear.Round(wood, Hue.Ink),
            Limbs.Arms(wood, wood),
            Tops.Neck(),
            Cloth.Panels([Bricks, Bricks, Bricks], 1.72f, 70, Hem.Straight, 0.2f),
            Tops.Shirt(Bricks, grow: 10),
            Door,
        ],
        Weapon = [puppet => puppet.InHand(Side.Left, paper => Forge.Shaft(paper, 210, 300, wood, moss, 9, 2))],
    };

    /// <summary>
    /// A property, so each read prints a new stock; building `Look` reads it four times. It needs
    /// only `wall` to be set beforehand.
    /// </summary>
    static Stock Bricks => Stock.Printed(wall, Pattern.Lattice, Hue.Of("#E3C79C"), 1.5f);

    static void Beard(Paper paper)
    {
        // Multiplying x by the side mirrors the moustache: its outer tips land at -104,98 and
        // 104,98.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of($"{side * 4},70 {side * 44},74 {side * 78},104 {side * 104},98", 9, 21, 16, 0), moss, 6);
        // The chin strip is laid last, over the inner ends of the moustache, and its final half
        // width of 0 brings it to a point at y 176.
        paper.Lay(Strip.Of("0,92 8,130 -6,176", 24, 26, 0), moss.Shade(0.12f), 5);
    }

    static void Sails(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            // The sails turn about 0,-40 at 20, 110, 200 and 290 degrees. Each is drawn pointing
            // straight up, and the placement does the turning.
            for (int i = 0; i < 4; i++)
            {
                using (paper.At(0, -40, 1, 20 + i * 90))
                {
                    // The spar keeps its full length of 280 under the broken sail too, so bare
                    // wood shows where the cloth ends at 150 instead of 272.
                    paper.Lay(Shape.Box(-7, -280, 14, 280, 3), wood, 6);
                    // One sail is broken off.
                    if (i == 2)
                        paper.Lay(
                            Shape.Blob("7,-150! 60,-130! 44,-112! 58,-90! 54,-66! 7,-60!"),
                            Stock.Printed(white, Pattern.Checks, Hue.Of("#F2B265")),
                            6
                        );
                    else
                        paper.Lay(
                            Shape.Blob("7,-272! 66,-258! 60,-70! 7,-60!"),
                            Stock.Printed(white, i % 2 == 0 ? Pattern.Stripes : Pattern.Checks, Hue.Of("#F2B265")),
                            6
                        );
                }
            }
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            // The roof sits in the fringe layer, so it covers the hub where the spars meet. Its
            // lower edge rises to -62 in the middle to leave the face free.
            paper.Lay(Shape.Blob("-126,-36! 0,-196! 126,-36! 0,-62"), Stock.Printed(roof, Pattern.Scales), 8);
            paper.Lay(Shape.Circle(0, -100, 17), Stock.Copper, 4);
            // Each tuple is the centre of a moss clump: -84,-52 gives a foot from x -100 to -68 at
            // y -42. Invariant formatting keeps a decimal comma from being read as the comma
            // between x and y.
            foreach (var (x, y) in new[] { (-84f, -52f), (-60f, -76f), (78f, -56f) })
                paper.Lay(
                    Shape.Blob(
                        FormattableString.Invariant($"{x - 16},{y + 10}! {x - 10},{y - 8} {x},{y - 14} {x + 12},{y - 6} {x + 16},{y + 10}!")
                    ),
                    moss,
                    3
                );
        });
    }

    /// <summary>
    /// Takes a `Puppet` so that it can stand in the `Dress` list beside the garments.
    /// </summary>
    static void Door(Puppet puppet) => puppet.OnTrunk(Depth.Belt, paper =>
        {
            paper.Lay(Shape.Blob("-26,250! -26,176 0,150 26,176 26,250!"), wood, 4);
            paper.Lay(Shape.Circle(14, 206, 5), Stock.Gold, 1);
            // The two bars below span this window exactly: centre 84 with radius 21 gives 63 to
            // 105. Move or resize the three together.
            paper.Lay(Shape.Circle(0, 84, 21), Hue.Of("#5E9A7C"), 2);
            paper.Line(Shape.Curve("-21,84 21,84"), white, 4);
            paper.Line(Shape.Curve("0,63 0,105"), white, 4);
        });
}
