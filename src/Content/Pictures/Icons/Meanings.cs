/*
 * Maps weapon types and state details to symbols, and state details to colours, so that
 * NumberedIcons and RuleIcons draw the same rule alike. The overload for BattleType gives a symbol
 * for whatever value it gets, while the one for StateDetail returns null for details without one,
 * which callers use to leave the icon out. ColorOf is independent of that lookup and goes mostly
 * by the numeric value of the detail. Both puts two symbols together for states that combine two
 * rules.
 */
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Icons;

/// <summary>Which symbol stands for which rule; one thing has the same symbol wherever it appears.</summary>
static class Meanings
{
    /// <summary>
    /// The last arm catches YamiJutsu, which RuleIcons asks for as a spell, and also numbers
    /// outside the enum: NumberedIcons.Skill casts number / 10 without a check, so an unknown type
    /// shows the eye instead of failing.
    /// </summary>
    public static SKPath Of(BattleType type) =>
        type switch
        {
            BattleType.Ken => WeaponSymbols.Sword(),
            BattleType.Taiken => WeaponSymbols.GreatSword(),
            BattleType.Ono => WeaponSymbols.Axe(),
            BattleType.Konbou => WeaponSymbols.Club(),
            BattleType.Taijutsu => WeaponSymbols.Fist(),
            BattleType.Juu => WeaponSymbols.Pistol(),
            BattleType.Shouken => WeaponSymbols.Dagger(),
            BattleType.Yari => WeaponSymbols.Spear(),
            BattleType.Yumi => WeaponSymbols.Bow(),
            BattleType.Tue => WeaponSymbols.Staff(),
            BattleType.KaJutsu => ElementSymbols.Flame(),
            BattleType.SuiJutsu => ElementSymbols.Drop(),
            BattleType.DoJutsu => ElementSymbols.Rock(),
            BattleType.FuuJutsu => ElementSymbols.Gust(),
            BattleType.HikariJutsu => ElementSymbols.Sparkle(),
            _ => ElementSymbols.Eye(),
        };

    /// <summary>Null where no symbol exists yet.</summary>
    public static SKPath? Of(StateDetail detail) =>
        detail switch
        {
            StateDetail.WanryokuChange => FateSymbols.Arm(),
            StateDetail.TairyokuChange => FateSymbols.Tree(),
            StateDetail.KiyousaChange => FateSymbols.Needle(),
            StateDetail.SubayasaChange => FateSymbols.Wing(),
            StateDetail.ChiryokuChange => FateSymbols.Book(),
            StateDetail.SeishinChange => FateSymbols.Lotus(),
            StateDetail.AiChange => FateSymbols.Heart(),
            StateDetail.MiryokuChange => FateSymbols.Blossom(),
            StateDetail.Doku or StateDetail.DokuChange => FateSymbols.Skull(),
            StateDetail.Kurayami or StateDetail.KurayamiChange => FateSymbols.ClosedEye(),
            StateDetail.Sutan or StateDetail.SutanChange => FateSymbols.Stars(),
            StateDetail.Mahi or StateDetail.MahiChange => ElementSymbols.Bolt(),
            StateDetail.Nemuri or StateDetail.NemuriChange => FateSymbols.Sleep(),
            StateDetail.Sekika or StateDetail.SekikaChange => ElementSymbols.Rock(),
            StateDetail.Konran or StateDetail.KonranChange => FateSymbols.Spiral(),
            StateDetail.Miryou or StateDetail.MiryouChange => FateSymbols.Struck(),
            StateDetail.Kyousenshi or StateDetail.KyousenshiChange => FateSymbols.Mask(),
            StateDetail.Kizetsu or StateDetail.KizetsuChange => FateSymbols.Faint(),
            StateDetail.Ridatsu => FateSymbols.Door(),
            StateDetail.SokushiInvalid => FateSymbols.Candle(),
            StateDetail.GuardState => WeaponSymbols.Shield(),
            StateDetail.DodgeState => FateSymbols.Feather(),
            StateDetail.MikiriState => ElementSymbols.Eye(),
            StateDetail.CounterState => FateSymbols.Return(),
            StateDetail.CounterGuardState => Both(WeaponSymbols.Shield(), FateSymbols.Return()),
            StateDetail.CounterDodgeState => Both(FateSymbols.Feather(), FateSymbols.Return()),
            StateDetail.ProtectState => FateSymbols.Umbrella(),
            StateDetail.ProtectGuardState => Both(WeaponSymbols.Shield(), FateSymbols.Umbrella()),
            StateDetail.ProtectDodgeState => FateSymbols.Doll(),
            StateDetail.Hate => FateSymbols.Target(),
            StateDetail.AttackChange => FateSymbols.Burst(),
            StateDetail.HpRecovery => FateSymbols.Cross(),
            StateDetail.BpRecovery => FateSymbols.Breath(),
            StateDetail.AllNegativeRelease => FateSymbols.Cleansed(),
            StateDetail.Brace => FateSymbols.Sprout(),
            _ => null,
        };

    /// <summary>
    /// The arms are tried from the top, so the numeric ranges win over the names below them: values
    /// up to 8 get Rise, 9 to 41 Ailment, and only values from 42 on are told apart by name, with
    /// Stance for the rest. Ability icon 105 is detail 5 and gets Rise; 130 is detail 30 and gets
    /// Ailment. Renumbering StateDetail therefore changes colours here.
    /// </summary>
    public static SKColor ColorOf(StateDetail detail) =>
        (int)detail switch
        {
            <= 8 => Colors.Rise,
            <= 41 => Colors.Ailment,
            _ => detail
                is StateDetail.HpRecovery
                    or StateDetail.BpRecovery
                    or StateDetail.AllNegativeRelease
                    or StateDetail.Brace
                    or StateDetail.SokushiInvalid
                ? Colors.Help
            : detail is StateDetail.AttackChange or StateDetail.Hate ? Colors.Slash
            : Colors.Stance,
        };

    /// <summary>The second, smaller, in front of the first.</summary>
    static SKPath Both(SKPath first, SKPath second)
    {
        // Scaling comes before moving, so the offset stays 9: a symbol with a radius of 20 shrinks
        // to 12.8 and then sits around (9, 9), to the lower right.
        using var front = second.Scaled(0.64f, 0.64f).Moved(9, 9);
        // Shares the centre of the front symbol; a radius of 15 against 12.8 leaves a rim of about
        // 2 that keeps the two silhouettes apart.
        using var gap = Shape.Circle(9, 9, 15);
        // The gap is cut from the first symbol alone, before the join. Cutting afterwards would
        // remove the front symbol too.
        return Scissors.Join(first.Scaled(0.9f, 0.9f).Moved(-4, -4).Without(gap), front);
    }
}
