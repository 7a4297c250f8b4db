using Orvane.Content.Cast;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Offers the pictures of the world's places.</summary>
static class WorldPictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [.. Atlas.Places.Where(place => place.HasOwnScenery).SelectMany(Sceneries), .. Atlas.Places.Select(Background)];

    static IEnumerable<Sheet> Sceneries(Place place) => Gazetteer.BackdropOf(place).Layers
        .Select((layer, number) => Sheet.Single(Scenery.Folder + place.Scenery, number.ToString(), Scenery.Width, Scenery.Height, layer));

    /// <summary>Behind an area's list of quests.</summary>
    static Sheet Background(Place place) => Sheet.Single($"texture/quest/background/{place.Area}", $"tex_banner_quest_{place.Area}", 720, 1280, canvas =>
    {
        canvas.Translate(-Backdrop.LEFT, -Backdrop.TOP);
        foreach (var layer in Gazetteer.BackdropOf(place).Layers)
            layer(canvas);
    });
}
