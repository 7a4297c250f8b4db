using Orvane.Content.Cast;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Who paints which place of the atlas.</summary>
static class Gazetteer
{
    static readonly Dictionary<int, Backdrop> backdrops = new()
    {
        [101] = GreatTheatre.Backdrop, [102] = WindTown.Backdrop, [103] = TailorStreet.Backdrop, [104] = LanternShrine.Backdrop,
        [105] = HangingSea.Backdrop, [106] = ForestCourt.Backdrop, [107] = GlassDesert.Backdrop, [108] = SnowTower.Backdrop,
        [109] = StarRailway.Backdrop, [110] = RustKingdom.Backdrop, [111] = EclipseOpera.Backdrop, [112] = Interlude.Backdrop,
        [201] = ClockworkAlley.Backdrop, [202] = DreamPharmacy.Backdrop, [203] = DragonLaundry.Backdrop,
    };

    public static Backdrop BackdropOf(Place place) => backdrops[place.HasOwnScenery ? place.Area : place.SceneryOf];
}
