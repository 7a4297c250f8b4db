/*
 * Tells the generic EquipmentSlot base what is special about weapons, main armour, sub armour and
 * accessories. Each class answers the same questions: which entries to list, what an empty place
 * holds, how to read and change that place on a style, and how to draw a cell. ArmorSlot answers
 * those that both armours share. The classes keep no state of their own; the player's data and the
 * cell factory are inherited. Mode, Slots and SlotNames share one order, which serves as an index.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

using Target = SortAndFilterConfig.Target;

/// <summary>The parts of the equipment pane. Here: what differs between the lists of the four slots.</summary>
public static partial class PartyEquipment
{
    /// <summary>
    /// The numbers are used as indexes, as in SlotNames[(int)slot], so they must stay gapless from
    /// 0. Max is the count of the slots and is itself no slot, which is why Slots leaves it out.
    /// </summary>
    public enum Mode
    {
        Weapon = 0,
        MainArmor = 1,
        SubArmor = 2,
        Accessory = 3,
        Max = 4,
    }

    /// <summary>
    /// Must keep the order of Mode, as must SlotNames: Mode.SubArmor is 2 and finds its label at
    /// index 2. Moving an element in one array alone would mislabel a tab.
    /// </summary>
    public static readonly Mode[] Slots = [Mode.Weapon, Mode.MainArmor, Mode.SubArmor, Mode.Accessory];
    public static readonly string[] SlotNames = ["武器", "主防具", "副防具", "装飾品"];

    /// <summary>Weapons of the type that the member's style can hold.</summary>
    public sealed class Weapon : EquipmentSlot<SortableFilterableWeapon, Model.Weapon, WeaponDetail>
    {
        /// <summary>
        /// Read from the style's master data and not from the worn weapon, so the type is known
        /// even when no weapon is worn.
        /// </summary>
        static int TypeOf(EquippedStyle member) => member.StyledCharacter.Style.MasterStyle.weapon_type;

        protected override SortAndFilterConfig LoadConfig() => SortAndFilterConfig.Load("weapon_change", Target.Weapon);

        protected override IEnumerable<SortableFilterableWeapon> FindEntries(EquippedStyle member) => Find(playerDataStore, TypeOf(member));

        /// <summary>
        /// The one rule for what counts as a usable weapon: right type and no material. The list,
        /// the message for a missing type and the search for a free weapon all go through it, so a
        /// change here reaches all three. It is evaluated lazily, and each enumeration asks the
        /// store again.
        /// </summary>
        static IEnumerable<SortableFilterableWeapon> Find(PlayerDataStore store, int type) =>
            store.WeaponEntries().Where(weapon => weapon.WeaponType == type && !weapon.IsMaterial);

        /// <summary>
        /// If the player owns no usable weapon of the type, the text names that type. If there is
        /// at least one, TellMissing gives null and the general NOTHING is used.
        /// </summary>
        protected override string TellNothing(EquippedStyle member) => TellMissing(playerDataStore, TypeOf(member)) ?? NOTHING;

        /// <summary>That the player owns no weapon of this type, and where there are some.</summary>
        public static string? TellMissing(PlayerDataStore store, int type) =>
            Find(store, type).Any()
                ? null
                : $"{((BattleType)type).ToDisplayName()}は、まだ持っていません。\nプレゼントかクエストで見つかります。";

        /// <summary>The strongest weapon that the member can hold and nobody in the party wears, or none.</summary>
        public static Model.Weapon? FindFree(PlayerDataStore store, Model.Party party, EquippedStyle member) =>
            Find(store, TypeOf(member))
                .Select(entry => entry.Weapon)
                .Where(weapon => !party.IsEquipped(weapon.PlayerWeapon))
                .MaxBy(weapon => weapon.CombatPower);

        /// <summary>
        /// Even an empty weapon has a type, here the one that the list is filtered by.
        /// </summary>
        protected override Model.Weapon MakeEmpty(EquippedStyle member) => new(TypeOf(member));

        protected override Model.Weapon PieceOf(SortableFilterableWeapon entry) => entry.Weapon;

        protected override WeaponDetail RecordOf(Model.Weapon piece) => piece.PlayerWeapon;

        protected override (int Id, string Name) MasterOf(Model.Weapon piece) => (piece.MasterWeapon.id, piece.MasterWeapon.name);

        protected override Model.Weapon WornBy(EquippedStyle style) => style.Weapon;

        protected override void Wear(EquippedStyle style, Model.Weapon piece) => style.ChangeWeapon(piece);

        protected override bool IsEquipped(EquippedStyle style, WeaponDetail record) => style.IsEquipped(record);

        protected override Cell MakeCell(WeaponDetail record) => cells.Weapon(record);

        /// <summary>
        /// Makes the cell that takes the weapon off. It is an ordinary marked cell of the
        /// placeholder record, but its click runs detach, and a fixed caption is laid over it.
        /// </summary>
        protected override UiPart MakeDetachCell(WeaponDetail placeholder, Action detach)
        {
            var cell = MakeMarkedCell(placeholder);
            cell.Thumbnail.Named("DetachButton").OnClick(detach, SELECT_SOUND);
            Helper.AddCaptionLabel128(cell.Thumbnail, new FixedCaption("外す"));
            return cell;
        }

        /// <summary>
        /// Wraps a constant text, because the caption helper takes an ICaptionable and not a
        /// string.
        /// </summary>
        sealed record FixedCaption(string Caption) : ICaptionable;
    }

    /// <summary>What main and sub armour have in common.</summary>
    public abstract class ArmorSlot : EquipmentSlot<SortableFilterableArmor, Model.Armor, ArmorDetail>
    {
        /// <summary>
        /// The subclass decides which half of the armour is listed: MainArmor asks for main pieces,
        /// and any other subclass gets the sub pieces. A third kind of armour would need its own
        /// case here.
        /// </summary>
        protected override IEnumerable<SortableFilterableArmor> FindEntries(EquippedStyle member) =>
            playerDataStore.ArmorEntries(isMain: this is MainArmor).Where(armor => !armor.IsMaterial);

        protected override Model.Armor PieceOf(SortableFilterableArmor entry) => entry.Armor;

        protected override ArmorDetail RecordOf(Model.Armor piece) => piece.PlayerArmor;

        protected override (int Id, string Name) MasterOf(Model.Armor piece) => (piece.MasterArmor.id, piece.MasterArmor.name);

        protected override bool IsEquipped(EquippedStyle style, ArmorDetail record) => style.IsEquipped(record);

        protected override Cell MakeCell(ArmorDetail record) => cells.Armor(record);
    }

    public sealed class MainArmor : ArmorSlot
    {
        /// <summary>
        /// Main and sub armour load under different keys although both have the target Armor.
        /// </summary>
        protected override SortAndFilterConfig LoadConfig() => SortAndFilterConfig.Load("main_armor_change", Target.Armor);

        /// <summary>
        /// An empty place still needs an armour type, and this is the one given for the main place.
        /// </summary>
        protected override Model.Armor MakeEmpty(EquippedStyle member) => new(ArmorType.Zenshinyoroi);

        protected override Model.Armor WornBy(EquippedStyle style) => style.MainArmor;

        /// <summary>
        /// Must write the same place that WornBy reads. If the two disagreed, a choice would land
        /// in the other armour place while this slot went on reporting the old piece.
        /// </summary>
        protected override void Wear(EquippedStyle style, Model.Armor piece) => style.ChangeMainArmor(piece);
    }

    public sealed class SubArmor : ArmorSlot
    {
        protected override SortAndFilterConfig LoadConfig() => SortAndFilterConfig.Load("sub_armor_change", Target.Armor);

        /// <summary>
        /// The type given for an empty sub place, as Zenshinyoroi is for the main one.
        /// </summary>
        protected override Model.Armor MakeEmpty(EquippedStyle member) => new(ArmorType.Kabuto);

        protected override Model.Armor WornBy(EquippedStyle style) => style.SubArmor;

        protected override void Wear(EquippedStyle style, Model.Armor piece) => style.ChangeSubArmor(piece);
    }

    public sealed class Accessory : EquipmentSlot<SortableFilterableAccessory, Model.Accessory, AccessoryRef>
    {
        protected override SortAndFilterConfig LoadConfig() => SortAndFilterConfig.Load("accessory_change", Target.Accessory);

        /// <summary>
        /// The member plays no part: accessories are bound to no style, and none are left out as
        /// material.
        /// </summary>
        protected override IEnumerable<SortableFilterableAccessory> FindEntries(EquippedStyle member) => playerDataStore.AccessoryEntries();

        /// <summary>
        /// Unlike weapons and armour, an empty accessory needs no type.
        /// </summary>
        protected override Model.Accessory MakeEmpty(EquippedStyle member) => new();

        protected override Model.Accessory PieceOf(SortableFilterableAccessory entry) => entry.Accessory;

        protected override AccessoryRef RecordOf(Model.Accessory piece) => piece.PlayerAccessory;

        protected override (int Id, string Name) MasterOf(Model.Accessory piece) => (piece.MasterAccessory.id, piece.MasterAccessory.name);

        protected override Model.Accessory WornBy(EquippedStyle style) => style.Accessory;

        protected override void Wear(EquippedStyle style, Model.Accessory piece) => style.ChangeAccessory(piece);

        protected override bool IsEquipped(EquippedStyle style, AccessoryRef record) => style.IsEquipped(record);

        protected override Cell MakeCell(AccessoryRef record) => cells.Accessory(record);
    }
}
