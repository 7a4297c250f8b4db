/*
 * Wraps the player's stored records in list entries, joining equipment with its master data. The
 * sequences are lazy: records are read while enumerating, and a second enumeration makes new
 * entries, so a caller that must keep the same objects has to hold them in a list. Entries start
 * without a row, which SetItem supplies later.
 */
using Orvane.Flux;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>What the player owns as new list entries, in the order of the store.</summary>
public static class OwnedEntries
{
    extension(PlayerDataStore store)
    {
        public IEnumerable<SortableFilterableStyle> StyleEntries() =>
            store.StyleList.Select(record => new SortableFilterableStyle(null, store.GetStyledCharacter(record)));

        // Relies on master data knowing the weapon id of the record.
        public IEnumerable<SortableFilterableWeapon> WeaponEntries() =>
            store.WeaponList.Select(record => new SortableFilterableWeapon(null, new(WeaponContainer.Get(record.WeaponId)!, record)));

        /// <param name="isMain">Main armours, or else sub armours.</param>
        public IEnumerable<SortableFilterableArmor> ArmorEntries(bool isMain) =>
            store
                .ArmorList.Where(record => isMain ? record.IsMainArmor : record.IsSubArmor)
                .Select(record => new SortableFilterableArmor(null, new(ArmorContainer.Get(record.ArmorId)!, record)));

        public IEnumerable<SortableFilterableAccessory> AccessoryEntries() =>
            store.AccessoryList.Select(record => new SortableFilterableAccessory(
                null,
                new(AccessoryContainer.Get(record.AccessoryId)!, record)
            ));
    }
}
