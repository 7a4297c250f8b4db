using Orvane.Model;

namespace Orvane.UI;

/// <summary>The power of a weapon's blows and of its spells.</summary>
public class PowerRichText : StatTable
{
    protected static readonly string[] Names = ["武器威力", "術威力"];

    /// <param name="before">For tables that compare.</param>
    public void Initialize(IPower power, IPower? before = null) =>
        Show(power, before, static (one, i) => i == 0 ? one.WeaponPower : one.JutsuPower);

    public static PowerRichText Build(float width, float line = LINE) => Build<PowerRichText>(Names, width, line);
}

/// <summary>The same with room for what a change adds or takes.</summary>
public sealed class PowerNumber : PowerRichText
{
    public static new PowerNumber Build(float width, float line = LINE) => Build<PowerNumber>(Names, width, line, compares: true);
}

/// <summary>What a piece of equipment adds to the eight stats.</summary>
public sealed class StatusEffectRichText : StatTable
{
    public void Initialize(IStatusEffect effect) => Show(effect, null, static (one, i) => one.GetAdd(Statuses[i]));

    public static StatusEffectRichText Build(float width, float line = LINE, int columns = 2) =>
        Build<StatusEffectRichText>(StatusNames, width, line, isSigned: true, columns: columns);
}

/// <summary>What a weapon adds to the eight stats, four to a line.</summary>
public sealed class WeaponStatusEffect : StatTable
{
    public void Initialize(Model.Weapon weapon) => Show(weapon, null, static (one, i) => one.GetAdd(Statuses[i]));

    public static WeaponStatusEffect Build(float width, float line) =>
        Build<WeaponStatusEffect>(StatusNames, width, line, isSigned: true, columns: 4);
}

/// <summary>What all that a member wears adds to the eight stats.</summary>
public sealed class EquipmentStatus : StatTable
{
    public void Initialize(EquippedStyle member) => Show(member, null, static (one, i) => one.GetEquipmentAdd(Statuses[i]));

    public static EquipmentStatus Build(float width, float line = LINE) => Build<EquipmentStatus>(StatusNames, width, line, isSigned: true);
}
