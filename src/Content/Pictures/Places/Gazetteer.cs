/*
 * Links the numbers of places and areas to the code that paints them. One table holds whole
 * backdrops, the other the drawing methods for map landmarks, and the two lookups only read them.
 * Both tables are filled when the class is initialised, which stores callbacks and paints nothing.
 */
using Orvane.Content.Cast;

namespace Orvane.Content.Pictures.Places;

/// <summary>Who paints which place of the atlas.</summary>
static class Gazetteer
{
    /// <summary>
    /// Keys are set through the indexer, so a number entered twice would silently keep the later
    /// backdrop instead of throwing.
    /// </summary>
    static readonly Dictionary<int, Backdrop> backdrops = new()
    {
        [101] = GreatTheatre.Backdrop,
        [102] = WindTown.Backdrop,
        [103] = TailorStreet.Backdrop,
        [104] = LanternShrine.Backdrop,
        [105] = HangingSea.Backdrop,
        [106] = ForestCourt.Backdrop,
        [107] = GlassDesert.Backdrop,
        [108] = SnowTower.Backdrop,
        [109] = StarRailway.Backdrop,
        [110] = RustKingdom.Backdrop,
        [111] = EclipseOpera.Backdrop,
        [112] = Interlude.Backdrop,
        [192] = MillRoom.Backdrop,
        [201] = ClockworkAlley.Backdrop,
        [202] = DreamPharmacy.Backdrop,
        [203] = DragonLaundry.Backdrop,
    };

    /// <summary>
    /// Covers areas without a backdrop here, such as 204, but not 192. Entry 301 reads Layers[0]
    /// while the table is built, so that list must already hold a layer.
    /// </summary>
    static readonly Dictionary<int, Action<Paper>> landmarks = new()
    {
        [101] = GreatTheatre.House,
        [102] = WindTown.Mill,
        [103] = TailorStreet.Spool,
        [104] = LanternShrine.Gate,
        [105] = HangingSea.Ship,
        [106] = ForestCourt.Oak,
        [107] = GlassDesert.MoonDune,
        [108] = SnowTower.Tower,
        [109] = StarRailway.Engine,
        [110] = RustKingdom.Castle,
        [111] = EclipseOpera.Dome,
        [112] = Interlude.BlankSheet,
        [201] = ClockworkAlley.Stall,
        [202] = DreamPharmacy.GreenBottle,
        [203] = DragonLaundry.Laundry,
        [204] = SideStages.Beds,
        [205] = SideStages.Platform,
        [301] = Enemies.WindTown.Dummy.Layers[0].Draw,
        [302] = SideStages.Trunk,
        [303] = SideStages.Stall,
        [401] = SideStages.Drum,
        [501] = SideStages.Stool,
        [601] = SideStages.Trapdoor,
        [602] = SideStages.RopeLadder,
    };

    /// <summary>
    /// A place without its own scenery borrows that of the area in SceneryOf. A number missing from
    /// the table throws KeyNotFoundException.
    /// </summary>
    public static Backdrop BackdropOf(Place place) => backdrops[place.HasOwnScenery ? place.Area : place.SceneryOf];

    /// <summary>What stands for an area on the map. It is about 200 high and stands centred on 0,0.</summary>
    public static Action<Paper> LandmarkOf(int area) => landmarks[area];
}
