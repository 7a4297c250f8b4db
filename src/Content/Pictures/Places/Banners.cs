using Orvane.Content.Cast;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The broad strips of lists: a place in one glance, its landmark at the right, room for words at the left.</summary>
static class Banners
{
    public const int WIDTH = 620,
        HEIGHT = 160;

    public static IEnumerable<Sheet> Sheets(Tables tables)
    {
        foreach (var row in tables.Array<Expedition>())
        {
            var place = Atlas.Places.First(place => place.Scenery == row.background_id);
            yield return Sheet.Single($"texture/expedition/{row.id}", $"tex_bg_expedition_{row.id}", WIDTH, HEIGHT, canvas =>
                Place(new Paper(canvas), place)
            );
            yield return Sheet.Single($"texture/expedition/{row.id}", $"tex_banner_expedition_{row.id}", WIDTH, HEIGHT, canvas =>
                Title(new Paper(canvas), row.name, 30)
            );
        }
        foreach (var row in tables.Array<Model.Master.Shop>().Where(row => row.shop_type == ShopType.Event))
        {
            var area = tables.Array<Area>().FirstOrDefault(area => area.shop_id == row.id);
            yield return Sheet.Single($"texture/shop/banner/{row.banner}", $"shop_banner_{row.banner}", WIDTH, HEIGHT, canvas =>
            {
                var paper = new Paper(canvas);
                Place(paper, Atlas.Of(area?.id ?? 101));
                Title(paper, Titles.OfShop(row.id), 36);
            });
        }
    }

    public static void Place(Paper paper, Place place)
    {
        var backdrop = Gazetteer.BackdropOf(place);
        using (paper.At(0, 0, WIDTH / (float)Scenery.Width))
        {
            paper.Canvas.Translate(0, -345);
            backdrop.DrawFar(paper);
        }
        // The words lie on wings that have been drawn in.
        foreach (var (x, tone) in new[] { (34f, 0.34f), (12f, 0.18f), (-14f, 0.02f) })
        {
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
        using (paper.At(494, 154, 0.72f))
            Gazetteer.LandmarkOf(place.Area)(paper);
    }

    static void Title(Paper paper, string text, float size) =>
        paper.Write(text, 26, 92, size, Hue.Cream, isSerif: true, border: Hue.Wine.Shade(0.4f), rim: 4, lift: 4, widest: 274);
}
