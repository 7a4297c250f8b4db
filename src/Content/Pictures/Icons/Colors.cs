/*
 * Keeps a fixed palette for rule concepts and translates a BattleType into a colour through Of,
 * which reuses palette fields for the jutsu types it names and its own values for the weapon
 * types.
 */
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Icons;

/// <summary>Which colour stands for which rule.</summary>
static class Colors
{
    public static readonly SKColor Slash = Hue.Of("#C93A42"),
        Strike = Hue.Of("#B9792B"),
        Thrust = Hue.Of("#3F8F5A"),
        Heat = Hue.Of("#E4682C"),
        Cold = Hue.Of("#4C9FD4"),
        Lightning = Hue.Of("#D9A21B"),
        Light = Hue.Of("#E8B53A"),
        Shadow = Hue.Of("#6A4AA0"),
        Arms = Hue.Of("#5A2F58"),
        Earth = Hue.Of("#9A6B3F"),
        Water = Hue.Of("#2F78B8"),
        Wind = Hue.Of("#3B9A86"),
        Rise = Hue.Of("#E07B39"),
        Fall = Hue.Of("#6B7FA8"),
        Stance = Hue.Of("#23808A"),
        Help = Hue.Of("#4FA865"),
        Ailment = Hue.Of("#7B4A9E");

    /// <summary>
    /// Ken and Yumi repeat the values of Slash and Thrust as literals, so changing those fields
    /// leaves them untouched. A type without an arm of its own gets the violet of the last arm
    /// instead of an exception, so a newly added one would go unnoticed here.
    /// </summary>
    public static SKColor Of(BattleType type) =>
        type switch
        {
            BattleType.KaJutsu => Heat,
            BattleType.SuiJutsu => Water,
            BattleType.DoJutsu => Earth,
            BattleType.FuuJutsu => Wind,
            BattleType.HikariJutsu => Light,
            BattleType.YamiJutsu => Shadow,
            BattleType.Ken => Hue.Of("#C93A42"),
            BattleType.Taiken => Hue.Of("#8E3A5E"),
            BattleType.Ono => Hue.Of("#A85A2E"),
            BattleType.Konbou => Hue.Of("#8A6A3A"),
            BattleType.Taijutsu => Hue.Of("#D0663A"),
            BattleType.Juu => Hue.Of("#4E5E8C"),
            BattleType.Shouken => Hue.Of("#5A7A3E"),
            BattleType.Yari => Hue.Of("#2E7F74"),
            BattleType.Yumi => Hue.Of("#3F8F5A"),
            _ => Hue.Of("#6A4E9C"),
        };
}
