/*
 * Presents an owned accessory to sorting and filtering by joining its player record with its
 * master data. Values are read through on access, and the comparisons and the filter test come
 * from the accessory helpers. It builds on ListEntry directly, so SetCaption does nothing here.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>An owned accessory in a list.</summary>
public sealed class SortableFilterableAccessory(GameObject? go, Accessory accessory)
    : ListEntry(go),
        ISortableAccessory,
        IFilterableAccessory,
        IListEntry<SortableFilterableAccessory>
{
    public Accessory Accessory => accessory;
    public AccessoryRef PlayerAccessory => accessory.PlayerAccessory;

    /// <summary>
    /// Taken from the player's record, so two copies of the same accessory differ here while
    /// sharing AccessoryId.
    /// </summary>
    public override int Id => PlayerAccessory.Id;
    public int AccessoryId => accessory.MasterAccessory.id;
    public Rarity Rarity => accessory.MasterAccessory.rarity;
    public int GetAt => PlayerAccessory.AcquireAt;
    public bool IsLock => PlayerAccessory.Lock || PlayerAccessory.SoftLock;

    public int GetAdd(Status status) => accessory.GetAdd(status);

    public int GetResist(ResistAttribute attribute) => accessory.GetResist(attribute);

    public int GetResist(State state) => accessory.GetResist(state);

    public static IEnumerable<Comparison<SortableFilterableAccessory>> GetComparisions(SortConfig config) =>
        SortableAccessoryHelper.GetComparisionList(config);

    public static Func<SortableFilterableAccessory, bool> GetIsFiltered(FilterConfig config) =>
        FilterableAccessoryHelper.GetIsFiltered(config);
}
