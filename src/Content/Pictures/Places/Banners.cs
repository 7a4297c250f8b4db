/*
 * Draws the 620 x 160 strips for expeditions and event shops. Sheets goes through both tables and
 * offers sheets whose painting runs only when they are pressed. Place lays down sky and distance
 * from the Backdrop, then three wings at the left, then a landmark or a subject at the right;
 * Title writes on the wings and so has to come after it.
 */
using Orvane.Content.Cast;
using Orvane.Content.Pictures.StageProps;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The broad strips of lists: a place in one glance, its landmark at the right, room for words at the left.</summary>
static class Banners
{
    public const int WIDTH = 620,
        HEIGHT = 160;

    /// <summary>What expeditions show in place of the landmark, by their names.</summary>
    static readonly Dictionary<string, Action<Paper>> subjects = new() { ["駅前のチラシくばり"] = Leaflets, ["近所の犬の散歩"] = DogWalk };

    /// <summary>
    /// Each expedition gets two pictures in one bundle: the place without words and the words
    /// alone. A shop gets both in one picture.
    /// </summary>
    public static IEnumerable<Sheet> Sheets(Tables tables)
    {
        foreach (var row in tables.Array<Expedition>())
        {
            // First throws when no place has this scenery, so each expedition's background_id must
            // occur in the Atlas.
            var place = Atlas.Places.First(place => place.Scenery == row.background_id);
            // The subject is found by the expedition's exact name. A name that is not in the table
            // gives null, and Place falls back to the landmark.
            yield return Sheet.Single($"texture/expedition/{row.id}", $"tex_bg_expedition_{row.id}", WIDTH, HEIGHT, canvas =>
                Place(new Paper(canvas), place, subjects.GetValueOrDefault(row.name))
            );
            yield return Sheet.Single($"texture/expedition/{row.id}", $"tex_banner_expedition_{row.id}", WIDTH, HEIGHT, canvas =>
                Title(new Paper(canvas), row.name, 30)
            );
        }
        foreach (var row in tables.Array<Model.Master.Shop>().Where(row => row.shop_type == ShopType.Event))
        {
            // A shop knows no place of its own; it is found through the area that points to it.
            // Without such an area the strip shows place 101.
            var area = tables.Array<Area>().FirstOrDefault(area => area.shop_id == row.id);
            yield return Sheet.Single($"texture/shop/banner/{row.banner}", $"shop_banner_{row.banner}", WIDTH, HEIGHT, canvas =>
            {
                var paper = new Paper(canvas);
                Place(paper, Atlas.Of(area?.id ?? 101));
                Title(paper, Titles.OfShop(row.id), 36);
            });
        }
    }

    /// <param name="subject">The place's landmark when there is none.</param>
    public static void Place(Paper paper, Place place, Action<Paper>? subject = null)
    {
        var backdrop = Gazetteer.BackdropOf(place);
        // Shrinks the scenery to the strip's width. The shift comes after the scale and so counts
        // in the scenery's own pixels: the strip starts 345 below its top.
        using (paper.At(0, 0, WIDTH / (float)Scenery.Width))
        {
            paper.Canvas.Translate(0, -345);
            backdrop.DrawFar(paper);
        }
        // The words lie on wings that have been drawn in.
        foreach (var (x, tone) in new[] { (34f, 0.34f), (12f, 0.18f), (-14f, 0.02f) })
        {
            // The widest wing comes first, so that each narrower one leaves a strip of it visible.
            // The edges swing between 334 and 366 for the first and between 286 and 318 for the
            // last, which is also the darkest and carries the words.
            using var wing = Shape.Blob($"-60,-20! {300 + x},-20! {326 + x},34 {306 + x},80 {332 + x},126 {310 + x},180! -60,180!");
            paper.Lay(
                wing,
                Stock.Printed(backdrop.Wing.Bright(tone), Pattern.Waves, backdrop.Wing.Bright(tone + 0.2f), 1.1f),
                8,
                light: 0.2f
            );
            paper.Line(wing, Hue.Gold.Fade(0.8f), 1.8f);
        }
        paper.Glow(486, 96, 120, Hue.Of("#FFE9B0"), 0.5f);
        // Outside the scaled block, so these are pixels of the strip. Landmark and subject are
        // drawn around their foot, which stands at 494,154.
        using (paper.At(494, 154, 0.72f))
            (subject ?? Gazetteer.LandmarkOf(place.Area))(paper);
    }

    /// <summary>Somebody hands out leaflets; those that nobody wants fly.</summary>
    static void Leaflets(Paper paper)
    {
        using (paper.At(66, 0, 1.3f))
            Creatures.Extra(paper, Hue.Crimson, hasBun: true);
        foreach (var (x, y, turn) in new[] { (10f, -62f, -14f), (-44f, -34f, 16f), (-96f, -96f, -24f), (122f, -70f, 10f) })
            using (paper.At(x, y, 1, turn))
            {
                paper.Lay(Shape.Box(-19, -26, 38, 52, 2), Hue.Cream, 4);
                paper.Flat(Shape.Box(-13, -20, 26, 18), Hue.Gold);
                foreach (int line in new[] { 6, 14 })
                    paper.Flat(Shape.Box(-13, line, 26, 3), Hue.Crimson);
            }
        foreach (var (x, y, size) in new[] { (-130f, -40f, 0.8f), (-62f, -158f, 1f) })
            using (paper.At(x, y, size, 12))
            {
                paper.Lay(Shape.Corners(-44, 4, 34, -26, 12, 16), Hue.Cream, 4);
                paper.Lay(Shape.Corners(-44, 4, 34, -26, -6, 30), Hue.Cream.Shade(0.14f), 2);
            }
    }

    /// <summary>Five dogs take somebody for a walk.</summary>
    static void DogWalk(Paper paper)
    {
        // Where the leashes meet, in the coordinates of the whole group. The figure is placed
        // separately below, so moving it means moving this point too.
        const float HAND_X = 78,
            HAND_Y = -62;
        (float X, float Y, float Size, string Fur)[] dogs =
        [
            (-116, -34, 0.8f, "#8A5A3C"),
            (-22, -38, 0.75f, "#F0D9B4"),
            (-168, -2, 0.9f, "#FFF6E6"),
            (-74, 0, 0.95f, "#E0964A"),
            (14, 4, 0.8f, "#6E6678"),
        ];
        using (paper.At(112, 0, 1.15f, 14))
            Creatures.Extra(paper, Hue.Teal, hasBun: false);
        // The two dogs further back come first, so that those in front cover them.
        foreach (var (x, y, size, fur) in dogs)
        {
            using (paper.At(x, y, size))
                Creatures.Dog(paper, Hue.Of(fur));
            // Starts at the point -14,-54 of the dog, worked out by hand because the dog's own
            // scale has ended. For the first dog that is -127.2,-77.2; the line then passes
            // -19,-83 on its way to the hand.
            paper.Line(
                Shape.Curve($"{x - 14 * size},{y - 54 * size} {(x + HAND_X) / 2},{y / 2 - 66} {HAND_X},{HAND_Y}"),
                Hue.Crimson,
                2.6f
            );
        }
    }

    /// <summary>
    /// Starts at 26 and may be 274 wide, so it ends at 300 at most, about where the front wing
    /// does.
    /// </summary>
    static void Title(Paper paper, string text, float size) =>
        paper.Write(text, 26, 92, size, Hue.Cream, isSerif: true, border: Hue.Wine.Shade(0.4f), rim: 4, lift: 4, widest: 274);
}
