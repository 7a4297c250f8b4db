/*
 * Gathers the sheets for the world's places: stage layers, backgrounds, list banners, map symbols,
 * and what Banners and WorldMap add. The pictures themselves come from the Gazetteer by place or
 * area, and the methods here set size, name, pivot and clipping. Drawing happens in the callbacks
 * given to each Sheet. Landmarks go through DrawLandmark, on the map as well as on borrowed
 * backgrounds.
 */
using Orvane.Content.Cast;
using Orvane.Content.Pictures.Quests;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Offers the pictures of the world's places.</summary>
static class WorldPictures
{
    const int SYMBOL = 200;

    /// <summary>
    /// Only the map symbols follow the tables, one for each Symbol of the category Object; the
    /// places, rooms and stages come from the Atlas.
    /// </summary>
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            .. Atlas.Stages.SelectMany(Sceneries),
            .. Atlas.Places.Concat(Atlas.Rooms).Select(Background),
            .. Atlas.Places.Select(ListBanner),
            .. tables
                .Array<Symbol>()
                .Where(symbol => symbol.illust_category == IllustCategory.Object)
                .Select(symbol => MapSymbol(symbol.illust)),
            .. Banners.Sheets(tables),
            .. WorldMap.Sheets(),
        ];

    static IEnumerable<Sheet> Sceneries(Place place) =>
        Gazetteer
            .BackdropOf(place)
            .Layers.Select(
                (layer, number) =>
                {
                    int height = layer.Bottom - layer.Top;
                    // The pivot is the middle of the whole scenery, expressed in the layer's own
                    // height from its bottom. If the scenery were 1000 high, a layer from 600 to
                    // 1000 would get 500 / 400 = 1.25, a point above its own top. Layers put at
                    // one position thus fall into place.
                    var middle = new System.Numerics.Vector2(0.5f, (layer.Bottom - Scenery.Height / 2f) / height);
                    return new Sheet(
                        Scenery.Folder + place.Scenery,
                        Scenery.Width,
                        height,
                        canvas =>
                        {
                            // A layer draws in the scenery's coordinates, so its top is moved to
                            // the top of its own smaller sheet.
                            canvas.Translate(0, -layer.Top);
                            layer.Draw(canvas);
                        },
                        new Cut(number.ToString(), SKRectI.Create(Scenery.Width, height)) { Pivot = middle }
                    );
                }
            );

    /// <summary>Behind an area's list of quests.</summary>
    static Sheet Background(Place place) =>
        Sheet.Single($"texture/quest/background/{place.Area}", $"tex_banner_quest_{place.Area}", 720, 1280, canvas =>
        {
            Gazetteer.BackdropOf(place).Draw(new Paper(canvas));
            // Whoever plays on another's stage brings a landmark along.
            if (!place.HasOwnScenery)
                DrawLandmark(canvas, place.Area, 5, 360, 750, 1.7f);
        });

    /// <summary>On an area's button, which writes the name upon it. Its corners are cut as those of the button's frame.</summary>
    static Sheet ListBanner(Place place) =>
        Sheet.Single($"texture/quest/listbanner/{place.Area}", $"tex_list_banner_{place.Area}", Banners.WIDTH, Banners.HEIGHT, canvas =>
        {
            var paper = new Paper(canvas);
            using var window = QuestPictures.BannerWindow(Banners.WIDTH, Banners.HEIGHT);
            using (paper.Within(window))
                Banners.Place(paper, place);
        });

    /// <summary>It stands on its place.</summary>
    static Sheet MapSymbol(int area) =>
        new(
            $"texture/quest/spotsymbol/{area}",
            SYMBOL,
            SYMBOL,
            canvas => DrawLandmark(canvas, area, 4, SYMBOL / 2f, SYMBOL - 16, 0.8f),
            new Cut($"tex_spotsymbol_{area}", SKRectI.Create(SYMBOL, SYMBOL)) { Pivot = new(0.5f, 0) }
        );

    /// <summary>
    /// Both papers share one canvas: the first moves and scales it, and the landmark drawn through
    /// the second follows. The using puts the canvas back afterwards.
    /// </summary>
    static void DrawLandmark(SKCanvas canvas, int area, float card, float x, float y, float size) =>
        Backing.Draw(canvas, card, Hue.Cream, layer =>
        {
            using (new Paper(layer).At(x, y, size))
                Gazetteer.LandmarkOf(area)(new Paper(layer));
        });
}
