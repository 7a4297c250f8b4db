/*
 * Describes shops, the products they sell and the pages of the draw as rows of three tables. The
 * abstract bases hold the fields and the walk that sends them through a RowStream in a fixed
 * order, for writing and reading alike; the sealed classes are the row types by which the
 * containers tell the tables apart. A product names its shop by shop_id, a plain number that
 * nothing here looks up.
 */
namespace Orvane.Model.Master;

public abstract class ShopBase : MasterModel
{
    public ShopType shop_type;
    public int banner,
        ribbon_type,
        ribbon_start_at,
        ribbon_end_at;
    public Currency currency;
    public List<int> currency_item_ids = [];
    public int priority,
        start_at,
        end_at;

    /// <summary>
    /// Nine numbers and one list: 36 bytes, then 4 for the count and 4 for each item id, so a shop
    /// with two ids takes 48 bytes in this walk.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref shop_type)
            .Field(ref banner)
            .Field(ref ribbon_type)
            .Field(ref ribbon_start_at)
            .Field(ref ribbon_end_at)
            .Field(ref currency)
            .Field(currency_item_ids)
            .Field(ref priority)
            .Field(ref start_at)
            .Field(ref end_at);
}

/// <summary>A shop and the time when it is open.</summary>
public sealed class Shop : ShopBase;

public sealed class ShopContainer : ArrayContainer<Shop>;

public abstract class ShopProductBase : MasterModel
{
    /// <summary>What a purchase gives.</summary>
    public sealed class Reward : IRecord
    {
        public int type,
            id,
            quantity;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref quantity);
    }

    /// <summary>
    /// Texts start empty and must not become null, because writing counts their UTF-8 bytes first
    /// and would throw.
    /// </summary>
    public string name = "",
        description = "";
    public int icon,
        shop_id;
    public Currency currency;
    public int currency_item_id,
        price;
    public PurchaseLimitType purchase_limit_type;
    public int purchase_limit_reset_day,
        purchase_limit_count,
        start_at,
        end_at,
        original_price,
        ribbon_type,
        priority;
    public string itunes_product_id = "",
        googleplay_product_id = "";
    public int premium_login_bonus_id;
    public List<Reward> rewards = [];

    /// <summary>
    /// The rewards come last, as a count followed by 12 bytes for each.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref description)
            .Field(ref icon)
            .Field(ref shop_id)
            .Field(ref currency)
            .Field(ref currency_item_id)
            .Field(ref price)
            .Field(ref purchase_limit_type)
            .Field(ref purchase_limit_reset_day)
            .Field(ref purchase_limit_count)
            .Field(ref start_at)
            .Field(ref end_at)
            .Field(ref original_price)
            .Field(ref ribbon_type)
            .Field(ref priority)
            .Field(ref itunes_product_id)
            .Field(ref googleplay_product_id)
            .Field(ref premium_login_bonus_id)
            .Records(rewards);
}

/// <summary>Something that a shop sells.</summary>
public sealed class ShopProduct : ShopProductBase
{
    /// <summary>
    /// A shallow copy: prices, dates and texts can be changed on the copy alone, but rewards is the
    /// same list in both. Give the copy a list of its own before adding or removing rewards, or the
    /// row it came from changes too.
    /// </summary>
    public ShopProduct Clone() => (ShopProduct)MemberwiseClone();
}

public sealed class ShopProductContainer : ArrayContainer<ShopProduct>;

public abstract class GachaBase : MasterModel
{
    public int gacha_banner;

    internal override RowStream Fields(RowStream s) => s.Field(ref gacha_banner);
}

/// <summary>A page of the draw.</summary>
public sealed class Gacha : GachaBase;

public sealed class GachaContainer : ArrayContainer<Gacha>;
