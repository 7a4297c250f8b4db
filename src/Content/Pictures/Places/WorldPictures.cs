using Orvane.Content.Cast;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Offers the pictures of the world's places.</summary>
static class WorldPictures
{
    const int SYMBOL = 200;

    public static IEnumerable<Sheet> Sheets(Tables tables) =>
    [
        .. Atlas.Places.Where(place => place.HasOwnScenery).SelectMany(Sceneries), .. Atlas.Places.Select(Background), .. Atlas.Places.Select(ListBanner),
        .. tables.Array<Symbol>().Where(symbol => symbol.illust_category == IllustCategory.Object).Select(symbol => MapSymbol(symbol.illust)),
        .. Banners.Sheets(tables), .. WorldMap.Sheets(),
    ];

    static IEnumerable<Sheet> Sceneries(Place place) => Gazetteer.BackdropOf(place).Layers
        .Select((layer, number) => Sheet.Single(Scenery.Folder + place.Scenery, number.ToString(), Scenery.Width, Scenery.Height, layer));

    /// <summary>Behind an area's list of quests.</summary>
    static Sheet Background(Place place) => Sheet.Single($"texture/quest/background/{place.Area}", $"tex_banner_quest_{place.Area}", 720, 1280, canvas =>
    {
        canvas.Translate(-Backdrop.LEFT, -Backdrop.TOP);
        foreach (var layer in Gazetteer.BackdropOf(place).Layers)
            layer(canvas);
    });

    /// <summary>On an area's button, which writes the name upon it.</summary>
    static Sheet ListBanner(Place place) => Sheet.Single($"texture/quest/listbanner/{place.Area}", $"tex_list_banner_{place.Area}", Banners.WIDTH, Banners.HEIGHT, canvas =>
        Banners.Place(new Paper(canvas), place));

    /// <summary>It stands on its place.</summary>
    static Sheet MapSymbol(int area) => new($"texture/quest/spotsymbol/{area}", SYMBOL, SYMBOL, canvas => Backing.Draw(canvas, 4, Hue.Cream, layer =>
    {
        using (new Paper(layer).At(SYMBOL / 2f, SYMBOL - 12, 0.8f))
            Gazetteer.LandmarkOf(area)(new Paper(layer));
    }), new Cut($"tex_spotsymbol_{area}", SKRectI.Create(SYMBOL, SYMBOL)) { Pivot = new(0.5f, 0) });
}
