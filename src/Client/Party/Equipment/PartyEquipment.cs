/*
 * Supplies the four concrete slots for the generic EquipmentSlot base, which calls their
 * overrides. FindPieces turns the player's records into models, MakeEntry wraps a model for
 * sorting and filtering, and PieceOf takes it out again. RecordOf leads back to the record from
 * which thumbnails are drawn. Within a slot, ShowWorn and MakeThumbnail share one injected
 * thumbnail factory, so each of them initializes it with its own prefab before creating anything.
 * A static Build per slot fixes the size of its cells.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The four places for equipment.</summary>
public static class PartyEquipment
{
    /// <summary>Weapons of the kind that the member's style can hold.</summary>
    public sealed class Weapon : EquipmentSlot<SortableFilterableWeapon, Model.Weapon, WeaponDetail>
    {
        /// <summary>
        /// Used for the cells of the list alone; the worn weapon is drawn without a label.
        /// </summary>
        [Inject]
        LabeledThumbnailFactory labeledThumbnailFactory = null!;

        /// <summary>
        /// Shared by the small worn picture and the larger list cells. It works with the prefab of
        /// the last Initialize, so a create call without one in front could come out in the wrong
        /// size.
        /// </summary>
        [Inject]
        WeaponThumbnailFactory thumbnailFactory = null!;

        protected override SortAndFilterConfig LoadConfig() => SortAndFilterConfig.Load("weapon_change", SortAndFilterConfig.Target.Weapon);

        /// <summary>
        /// Filters by type on the plain records first, so that models are looked up only for
        /// weapons that fit. Whether a weapon is material is read from its master, hence the second
        /// filter after the lookup. An id from the list is expected to be found; a null model would
        /// fail in that last filter.
        /// </summary>
        protected override IEnumerable<Model.Weapon> FindPieces(EquippedStyle member) =>
            playerDataStore
                .WeaponList.Where(weapon => weapon.WeaponType == member.StyledCharacter.Style.MasterStyle.weapon_type)
                .Select(weapon => playerDataStore.GetWeapon(weapon.Id)!)
                .Where(weapon => !weapon.MasterWeapon.is_material);

        /// <summary>
        /// Takes the type from the same master field as FindPieces, so an empty place matches the
        /// weapons on offer.
        /// </summary>
        protected override Model.Weapon MakeEmpty(EquippedStyle member) => new(member.StyledCharacter.Style.MasterStyle.weapon_type);

        /// <summary>
        /// PieceOf must give back the very piece that is wrapped here, since the base moves between
        /// entry and piece through these two.
        /// </summary>
        protected override SortableFilterableWeapon MakeEntry(Model.Weapon piece) => new(null, piece);

        protected override Model.Weapon PieceOf(SortableFilterableWeapon entry) => entry.Weapon;

        protected override WeaponDetail RecordOf(Model.Weapon piece) => piece.PlayerWeapon;

        protected override (int Id, string Name) MasterOf(Model.Weapon piece) => (piece.MasterWeapon.id, piece.MasterWeapon.name);

        protected override Model.Weapon WornBy(EquippedStyle style) => style.Weapon;

        protected override void Wear(EquippedStyle style, Model.Weapon piece) => style.ChangeWeapon(piece);

        protected override bool IsEquipped(EquippedStyle style, WeaponDetail record) => style.IsEquipped(record);

        /// <summary>
        /// Draws the worn weapon into the given place with the 96x96 prefab. Initialize has to come
        /// first, because MakeThumbnail sets the same factory to 128x128.
        /// </summary>
        public override void ShowWorn(EquippedStyle style, UiPart place)
        {
            thumbnailFactory.Initialize(Thumbnails.I.WeaponThumbnail96x96);
            thumbnailFactory.CreateWithPlayerData(style.Weapon.PlayerWeapon, place);
        }

        /// <summary>
        /// Gives two things: the thumbnail as the result, and in cell the whole labelled item
        /// around it. If the item can't be created, both are null.
        /// </summary>
        protected override ThumbnailBase? MakeThumbnail(WeaponDetail record, SortableFilterableWeapon entry, out GameObject? cell)
        {
            labeledThumbnailFactory.Initialize(Thumbnails.I.ListItem.LabeledThumbnail);
            thumbnailFactory.Initialize(Thumbnails.I.WeaponThumbnail128x128);
            // The outer factory makes the labelled frame and hands its inner place to the
            // callback, where the weapon's own factory draws. Both must therefore be initialized
            // before this call.
            var item = labeledThumbnailFactory.Create(place => thumbnailFactory.CreateWithPlayerData(record, place));
            cell = item?.GameObject;
            return item?.Thumbnail;
        }

        /// <summary>
        /// Labelled cells, because MakeThumbnail wraps each weapon in a labelled item.
        /// </summary>
        public static Weapon Build() => Build<Weapon>(Cells.Labeled);
    }

    /// <summary>What main and sub armour have in common.</summary>
    public abstract class ArmorSlot : EquipmentSlot<SortableFilterableArmor, Model.Armor, ArmorDetail>
    {
        [Inject]
        ArmorThumbnailFactory thumbnailFactory = null!;

        /// <summary>
        /// Tells whether a record belongs to this place. It is asked before the model is looked up,
        /// so it can rely on nothing but the record.
        /// </summary>
        protected abstract bool IsFor(ArmorDetail armor);

        /// <summary>
        /// The member is not consulted, as any style can wear any armour. IsFor splits main from
        /// sub on the records, then the models are looked up and material is dropped.
        /// </summary>
        protected override IEnumerable<Model.Armor> FindPieces(EquippedStyle member) =>
            playerDataStore
                .ArmorList.Where(IsFor)
                .Select(armor => playerDataStore.GetArmor(armor.Id)!)
                .Where(armor => !armor.MasterArmor.is_material);

        protected override SortableFilterableArmor MakeEntry(Model.Armor piece) => new(null, piece);

        protected override Model.Armor PieceOf(SortableFilterableArmor entry) => entry.Armor;

        protected override ArmorDetail RecordOf(Model.Armor piece) => piece.PlayerArmor;

        protected override (int Id, string Name) MasterOf(Model.Armor piece) => (piece.MasterArmor.id, piece.MasterArmor.name);

        protected override bool IsEquipped(EquippedStyle style, ArmorDetail record) => style.IsEquipped(record);

        /// <summary>
        /// Reads the piece through WornBy, so this one method serves both armour places.
        /// </summary>
        public override void ShowWorn(EquippedStyle style, UiPart place)
        {
            thumbnailFactory.Initialize(Thumbnails.I.ArmorThumbnail96x96);
            thumbnailFactory.CreateWithPlayerData(WornBy(style).PlayerArmor, place);
        }

        /// <summary>
        /// Armour has no labelled frame, so the cell is the thumbnail's own object. Both are null
        /// when nothing could be created.
        /// </summary>
        protected override ThumbnailBase? MakeThumbnail(ArmorDetail record, SortableFilterableArmor entry, out GameObject? cell)
        {
            thumbnailFactory.Initialize(Thumbnails.I.ArmorThumbnail230x80);
            var thumbnail = thumbnailFactory.CreateWithPlayerData(record);
            cell = thumbnail?.GameObject;
            return thumbnail;
        }
    }

    public sealed class MainArmor : ArmorSlot
    {
        /// <summary>
        /// Has its own key, apart from that of the sub armour, although the target is the same.
        /// </summary>
        protected override SortAndFilterConfig LoadConfig() =>
            SortAndFilterConfig.Load("main_armor_change", SortAndFilterConfig.Target.Armor);

        protected override bool IsFor(ArmorDetail armor) => armor.IsMainArmor;

        /// <summary>
        /// The empty piece needs an armour type even though nothing is worn.
        /// </summary>
        protected override Model.Armor MakeEmpty(EquippedStyle member) => new(ArmorType.Zenshinyoroi);

        protected override Model.Armor WornBy(EquippedStyle style) => style.MainArmor;

        protected override void Wear(EquippedStyle style, Model.Armor piece) => style.ChangeMainArmor(piece);

        /// <summary>
        /// Wide, low cells: 80 is the height of the 230x80 thumbnail that MakeThumbnail draws.
        /// </summary>
        public static MainArmor Build() => Build<MainArmor>(new(214, 80));
    }

    public sealed class SubArmor : ArmorSlot
    {
        protected override SortAndFilterConfig LoadConfig() =>
            SortAndFilterConfig.Load("sub_armor_change", SortAndFilterConfig.Target.Armor);

        protected override bool IsFor(ArmorDetail armor) => armor.IsSubArmor;

        protected override Model.Armor MakeEmpty(EquippedStyle member) => new(ArmorType.Kabuto);

        protected override Model.Armor WornBy(EquippedStyle style) => style.SubArmor;

        /// <summary>
        /// Has to change the place that WornBy reads, or the slot would show one piece and change
        /// another.
        /// </summary>
        protected override void Wear(EquippedStyle style, Model.Armor piece) => style.ChangeSubArmor(piece);

        public static SubArmor Build() => Build<SubArmor>(new(214, 80));
    }

    public sealed class Accessory : EquipmentSlot<SortableFilterableAccessory, Model.Accessory, AccessoryRef>
    {
        [Inject]
        AccessoryThumbnailFactory thumbnailFactory = null!;

        protected override SortAndFilterConfig LoadConfig() =>
            SortAndFilterConfig.Load("accessory_change", SortAndFilterConfig.Target.Accessory);

        /// <summary>
        /// Neither the member nor a material flag narrows the list: each accessory of the player is
        /// offered to any member.
        /// </summary>
        protected override IEnumerable<Model.Accessory> FindPieces(EquippedStyle member) =>
            playerDataStore.AccessoryList.Select(accessory => playerDataStore.GetAccessory(accessory.Id)!);

        protected override Model.Accessory MakeEmpty(EquippedStyle member) => new();

        protected override SortableFilterableAccessory MakeEntry(Model.Accessory piece) => new(null, piece);

        protected override Model.Accessory PieceOf(SortableFilterableAccessory entry) => entry.Accessory;

        protected override AccessoryRef RecordOf(Model.Accessory piece) => piece.PlayerAccessory;

        protected override (int Id, string Name) MasterOf(Model.Accessory piece) => (piece.MasterAccessory.id, piece.MasterAccessory.name);

        protected override Model.Accessory WornBy(EquippedStyle style) => style.Accessory;

        protected override void Wear(EquippedStyle style, Model.Accessory piece) => style.ChangeAccessory(piece);

        protected override bool IsEquipped(EquippedStyle style, AccessoryRef record) => style.IsEquipped(record);

        /// <summary>
        /// Sets the factory back to the small prefab, as the list cells leave it at 230x80.
        /// </summary>
        public override void ShowWorn(EquippedStyle style, UiPart place)
        {
            thumbnailFactory.Initialize(Thumbnails.I.AccessoryThumbnail96x96);
            thumbnailFactory.CreateWithPlayerData(style.Accessory.PlayerAccessory, place);
        }

        /// <summary>
        /// As with armour, the thumbnail is itself the cell, and both are null together.
        /// </summary>
        protected override ThumbnailBase? MakeThumbnail(AccessoryRef record, SortableFilterableAccessory entry, out GameObject? cell)
        {
            thumbnailFactory.Initialize(Thumbnails.I.AccessoryThumbnail230x80);
            var thumbnail = thumbnailFactory.CreateWithPlayerData(record);
            cell = thumbnail?.GameObject;
            return thumbnail;
        }

        public static Accessory Build() => Build<Accessory>(new(214, 80));
    }
}
