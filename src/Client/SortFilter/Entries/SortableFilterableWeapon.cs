/*
 * Presents an owned weapon to sorting and filtering and captions it. Id, level and locks belong to
 * the player's record, while type, rarity, evolution stage and material flag belong to the master
 * weapon. Weapon power and added stats are asked of the weapon object. SetCaption in the base
 * class takes its text from CaptionOf, and the weapon helpers supply the comparisons and the
 * filter test.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>An owned weapon in a list.</summary>
public sealed class SortableFilterableWeapon(GameObject? go, Weapon weapon)
    : CaptionedEntry(go),
        ISortableWeapon,
        IFilterableWeapon,
        IListEntry<SortableFilterableWeapon>
{
    public Weapon Weapon => weapon;
    public WeaponDetail PlayerWeapon => weapon.PlayerWeapon;
    public Master.Weapon Master => weapon.MasterWeapon;

    public override int Id => PlayerWeapon.Id;
    public int WeaponId => Master.id;
    public int WeaponType => Master.weapon_type;
    public int JutsuType => Master.jutsu_type;
    public Rarity Rarity => Master.rarity;
    public int Evolution => Master.evolution_stage;
    public bool IsMaterial => Master.is_material;
    public int WeaponPower => weapon.Power;
    public int GetAt => PlayerWeapon.AcquireAt;
    public int Level => PlayerWeapon.Level;
    public bool IsLevelMax => Level == EquipmentConstant.MAX_LEVEL;
    public bool IsLock => PlayerWeapon.Lock || PlayerWeapon.SoftLock;

    public int GetAdd(Status status) => weapon.GetAdd(status);

    /// <summary>
    /// Acquisition time, rarity, weapon type and evolution borrow the level as their caption. A
    /// weapon adds to stats and has none of its own, so it asks ToAdded and leaves the shared stat
    /// captions aside. Null keeps the caption from before.
    /// </summary>
    protected override string? CaptionOf(SortConfig.Element element) =>
        element switch
        {
            SortConfig.Element.GetAt
            or SortConfig.Element.Rarity
            or SortConfig.Element.WeaponType
            or SortConfig.Element.Level
            or SortConfig.Element.Evolution => $"Lv. {Level}",
            SortConfig.Element.WeaponPower => $"武器威力 {WeaponPower}",
            _ when element.ToAdded() is { } status => $"{status.ToDisplayName()} {GetAdd(status)}",
            _ => null,
        };

    public static IEnumerable<Comparison<SortableFilterableWeapon>> GetComparisions(SortConfig config) =>
        SortableWeaponHelper.GetComparisionList(config);

    public static Func<SortableFilterableWeapon, bool> GetIsFiltered(FilterConfig config) => FilterableWeaponHelper.GetIsFiltered(config);
}
