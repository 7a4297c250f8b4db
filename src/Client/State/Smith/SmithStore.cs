using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.Flux;

/// <summary>What the blacksmith has made last, and of which materials.</summary>
public sealed class SmithStore : StoreBase
{
    public SmithStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<SmithAction>();

    public List<WeaponDetail> WeaponMaterialList { get; private set; } = [];
    public List<ArmorDetail> ArmorMaterialList { get; private set; } = [];

    /// <summary>The blacksmith has just been entered.</summary>
    public ReactiveProperty<bool> isFirstTopView { get; } = new(false);

    public OrderedSubject<WeaponEnhanceResult> EnhanceWeapon { get; } = new();
    public OrderedSubject<ArmorEnhanceResult> EnhanceArmor { get; } = new();
    public OrderedSubject<WeaponEvolveResult> EvolveWeapon { get; } = new();
    public OrderedSubject<ArmorEvolveResult> EvolveArmor { get; } = new();

    public void OnEnhanceWeapon(List<WeaponDetail> weaponMaterialList, WeaponEnhanceResult result)
    {
        if (WeaponMaterialList != weaponMaterialList)
            WeaponMaterialList.Clear();
        WeaponMaterialList = weaponMaterialList;
        EnhanceWeapon.OnNext(result);
    }

    public void OnEnhanceArmor(List<ArmorDetail> armorMaterialList, ArmorEnhanceResult result)
    {
        if (ArmorMaterialList != armorMaterialList)
            ArmorMaterialList.Clear();
        ArmorMaterialList = armorMaterialList;
        EnhanceArmor.OnNext(result);
    }

    public void OnEvolveWeapon(WeaponEvolveResult result) => EvolveWeapon.OnNext(result);

    public void OnEvolveArmor(ArmorEvolveResult result) => EvolveArmor.OnNext(result);

    public void OnChangeFirstViewState(bool isFirst) => isFirstTopView.Value = isFirst;

    /// <summary>The experience with which a level begins.</summary>
    public int GetWeaponExp(int level, int rarity) => GetExp(WeaponExpTableContainer.Get(level), rarity);

    public int GetArmorExp(int level, int rarity) => GetExp(ArmorExpTableContainer.Get(level), rarity);

    static int GetExp(ExpTableModel? row, int rarity)
    {
        if (rarity is < (int)Rarity.B or > (int)Rarity.Ss)
            Log.Warning("[SmithStore]rarity");
        return row == null ? 0 : Levels.Exp(row, (Rarity)rarity);
    }

    public Model.Master.Weapon? GetWeaponInfo(int weaponId) => WeaponContainer.Get(weaponId);

    public Model.Master.Armor? GetArmorInfo(int armorId) => ArmorContainer.Get(armorId);
}
