/*
 * Joins a character's own values with those of its style: Hp and base stats come from the
 * character, Lp, Bp, growth and resistances from the style. Stats run through one unrounded
 * formula, which GetStatus rounds down and CombatPower uses as it is.
 */
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>A character in one of its styles. Every value is computed when it is read.</summary>
public sealed class StyledCharacter(Character character, Style style) : IStatus, IStatusPromotion, IAttributeResistance
{
    public Style Style { get; set; } = style;
    public Character Character { get; set; } = character;

    public int CharacterId => Character.CharacterId;
    public int StyleId => Style.MasterStyle.id;
    /// <summary>
    /// A style's id below 1 means it has no figure of its own, and the character's is taken.
    /// </summary>
    public int DotId => Style.MasterStyle.dot_id is >= 1 and int own ? own : Character.DotId;

    public int Hp => Character.Hp;
    public int Lp => Style.Lp;
    public int InitialBp => Style.InitialBp;
    public int MaxBp => Style.MaxBp;
    public int RecoveryBp => Style.RecoveryBp;

    public int GetStatus(Status status) => (int)MathF.Floor(GetTmpStatus(status));

    public int GetPromotion(Status status) => Style.GetPromotion(status);

    public int GetResist(ResistAttribute attribute) => Style.GetResist(attribute) + Style.GetSumBonusResist(attribute);

    /// <summary>Not yet rounded: so it counts for the combat power.</summary>
    float GetTmpStatus(Status status) =>
        Model.CombatPower.StyledStat(Character.GetStatus(status), Style.GetBonusRate(status), Style.GetSumBonusParam(status));

    /// <summary>
    /// Stats are passed in the numeric order of Status, from 0 up to but without MAX; resistances
    /// follow in enum order.
    /// </summary>
    public int CombatPower =>
        Model.CombatPower.Of(
            Hp,
            [.. Enumerable.Range(0, (int)Status.MAX).Select(status => GetTmpStatus((Status)status))],
            [.. Enum.GetValues<ResistAttribute>().Select(GetResist)]
        );

    public StyledCharacter Clone() => new(Character.Clone(), Style.Clone());
}
