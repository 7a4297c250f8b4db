/*
 * Serves main and sub armour alike as a list entry, with ArmorType telling them apart. Rarity,
 * evolution stage and the material flag come from master data and are the same for every copy of
 * an armour, while level, locks and acquisition time come from the player's record. Comparisons
 * and the filter test are left to the armour helpers.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>An owned main or sub armour in a list.</summary>
public sealed class SortableFilterableArmor(GameObject? go, Armor armor)
    : ListEntry(go),
        ISortableArmor,
        IFilterableArmor,
        IListEntry<SortableFilterableArmor>
{
    public Armor Armor => armor;
    public ArmorDetail PlayerArmor => armor.PlayerArmor;
    public Master.Armor Master => armor.MasterArmor;

    /// <summary>
    /// Identifies the owned piece; ArmorId names its kind and can repeat within a list.
    /// </summary>
    public override int Id => PlayerArmor.Id;
    public int ArmorId => Master.id;
    public ArmorType ArmorType => Master.armor_type;
    public Rarity Rarity => Master.rarity;
    public int Evolution => Master.evolution_stage;
    public bool IsMaterial => Master.is_material;
    public int GetAt => PlayerArmor.AcquireAt;
    public int Level => PlayerArmor.Level;
    public bool IsLevelMax => Level == EquipmentConstant.MAX_LEVEL;
    public bool IsLock => PlayerArmor.Lock || PlayerArmor.SoftLock;

    public int GetAdd(Status status) => armor.GetAdd(status);

    public int GetResist(ResistAttribute attribute) => armor.GetResist(attribute);

    public int GetResist(State state) => armor.GetResist(state);

    public static IEnumerable<Comparison<SortableFilterableArmor>> GetComparisions(SortConfig config) =>
        SortableArmorHelper.GetComparisionList(config);

    public static Func<SortableFilterableArmor, bool> GetIsFiltered(FilterConfig config) => FilterableArmorHelper.GetIsFiltered(config);
}
