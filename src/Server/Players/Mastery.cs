/*
 * Maps a weapon type to its field in the experience record, so that callers can read or change it
 * without a switch of their own.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Server.Players;

/// <summary>The mastery experience of each weapon type.</summary>
static class Mastery
{
    public static int Of(MasterLevelExp exp, BattleType weapon) => Ref(exp, weapon);

    /// <summary>
    /// Returns the field itself, not a copy: Ref(exp, BattleType.Ken) += 5 raises exp.Ken. This
    /// needs fields, as a property cannot be returned by reference. A type without a case here
    /// lands on Tue and does not throw.
    /// </summary>
    public static ref int Ref(MasterLevelExp exp, BattleType weapon)
    {
        switch (weapon)
        {
            case BattleType.Ken:
                return ref exp.Ken;
            case BattleType.Taiken:
                return ref exp.Taiken;
            case BattleType.Ono:
                return ref exp.Ono;
            case BattleType.Konbou:
                return ref exp.Konbou;
            case BattleType.Taijutsu:
                return ref exp.Taijutsu;
            case BattleType.Juu:
                return ref exp.Juu;
            case BattleType.Shouken:
                return ref exp.Shouken;
            case BattleType.Yari:
                return ref exp.Yari;
            case BattleType.Yumi:
                return ref exp.Yumi;
            default:
                return ref exp.Tue;
        }
    }
}
