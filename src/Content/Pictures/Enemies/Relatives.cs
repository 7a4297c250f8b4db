namespace Orvane.Content.Pictures.Enemies;

/// <summary>Kinds that have taken on the colours of another place.</summary>
static class Relatives
{
    /// <summary>Made to cut others out of the sky.</summary>
    public static readonly Creature FightingKite = WindTown.Painted(Hue.Of("#E2413B"), Hue.Of("#2A2562"), Hue.Of("#FFCF5A"), Hue.Ink);

    /// <summary>It mends the night with its own thread, stars and all.</summary>
    public static readonly Creature NightSpider = TailorStreet.Tangled(
        Hue.Of("#40409A"),
        Hue.Of("#FFE48A"),
        Hue.Of("#7A6ED0"),
        Hue.Of("#2A2562")
    );

    /// <summary>It fell asleep in the desert on the night that melted.</summary>
    public static readonly Creature GlassRaccoon = ForestCourt.Raccoon(
        Hue.Of("#4FB8C4"),
        Hue.Of("#2F4C8E"),
        Hue.Of("#D6F6F0"),
        Hue.Of("#B77BE0")
    );

    /// <summary>The tower's letters are postmarked in red, everything else is snow.</summary>
    public static readonly Creature SnowCrow = ForestCourt.Clerk(Hue.Of("#DCEBF8"), Hue.Of("#9CC4E8"), Hue.Of("#4A6CB8"));

    /// <summary>Its tongue says stop.</summary>
    public static readonly Creature SignalLantern = LanternShrine.Torn(Hue.Of("#2FA37C"), Hue.Of("#F0564A"), Hue.Of("#4FC3D9"));

    /// <summary>What falls off the castle folds itself and flies.</summary>
    public static readonly Creature RustBat = SnowTower.Folded(Hue.Of("#CC7A45"), Hue.Of("#7E3F3A"), Hue.Of("#FFD98A"), Hue.Of("#E8B070"));

    /// <summary>A voice of the opera's choir, one eye on the conductor.</summary>
    public static readonly Creature PaperMoon = WastePaper.Ball(Hue.Of("#FFD766"), Hue.Of("#241C4E"), Hue.Of("#6F5BD0"), "月");
}
