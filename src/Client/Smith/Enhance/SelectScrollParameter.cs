using Orvane.Model;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>The base as it is, and as the selected materials would make it.</summary>
public abstract class SelectScrollParameter : SmithCard
{
    public void Initialize(EnhanceSelection selection)
    {
        Show(selection.Base, selection.Base);
        selection.Changed += () => SetLevelGauge(selection);
    }

    void SetLevelGauge(EnhanceSelection selection)
    {
        var piece = selection.Base;
        int shownLevel = piece.LevelOf(selection.Exp);
        // A selection that ends exactly where a level begins shows the level below, full.
        if (shownLevel != piece.Level && shownLevel < EquipmentConstant.MAX_LEVEL && selection.Exp == piece.ExpOf(shownLevel))
            shownLevel--;
        ShowLevel(piece, shownLevel);
        ShowGauge(piece, shownLevel, selection.Exp);
    }
}

public sealed class WeaponSelectScrollParameter : SelectScrollParameter
{
    public static WeaponSelectScrollParameter Build() => Build<WeaponSelectScrollParameter, SmithWeaponStatusEffect>(Page.WIDTH);
}

public sealed class ArmorSelectScrollParameter : SelectScrollParameter
{
    public static ArmorSelectScrollParameter Build() => Build<ArmorSelectScrollParameter, SmithResistanceAndStatusEffect>(Page.WIDTH);
}
