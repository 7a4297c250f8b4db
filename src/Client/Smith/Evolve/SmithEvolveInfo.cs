using Orvane.Model.Api;

namespace Orvane.Smith;

/// <summary>The card of a base or of a target of evolution.</summary>
public abstract class SmithEvolveInfo : SmithCard
{
    public void SetInfoByDetail(IGrowingEquipment owned) => Show(owned, owned);

    /// <param name="target">At level 1.</param>
    public virtual void SetInfoByTarget(IGrowingEquipment target, IGrowingEquipment before) => Show(target, before);
}

public sealed class SmithEvolveWeaponInfo : SmithEvolveInfo
{
    public static SmithEvolveWeaponInfo Build(float width) => Build<SmithEvolveWeaponInfo, SmithWeaponStatusEffect>(width);
}

/// <summary>A target's resistances are compared with those of the base.</summary>
public sealed class SmithEvolveArmorInfo : SmithEvolveInfo
{
    public static SmithEvolveArmorInfo Build(float width) => Build<SmithEvolveArmorInfo, SmithResistanceAndStatusEffect>(width);

    public override void SetInfoByTarget(IGrowingEquipment target, IGrowingEquipment before)
    {
        base.SetInfoByTarget(target, before);
        figures.Show(before, target);
    }
}
