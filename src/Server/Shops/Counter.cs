/*
 * Looks up shops and products for the other shop code and carries out sales. Open checks the
 * shop's kind and times, and both Products and Product go through it before they look at the
 * product's own times. Sell checks neither, so callers must have settled that the product may be
 * sold, and at which price.
 */
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Shops;

/// <summary>Finds shops and their products, and sells. Whatever has no room for its rewards is not sold.</summary>
static class Counter
{
    /// <summary>What a shop of this kind sells now.</summary>
    public static List<ShopProduct> Products(Call call, int shopId, ShopType type)
    {
        Open(call, shopId, type);
        return
        [
            .. call
                .World.Array<ShopProduct>()
                .Where(product => product.shop_id == shopId && IsInTime(call, product.start_at, product.end_at)),
        ];
    }

    public static ShopProduct Product(Call call, int productId, ShopType type)
    {
        var product = call.World.Get<ShopProduct>(productId) ?? throw new Refusal(Code.Refused, $"There is no product {productId}.");
        // The shop comes from the product itself, so a product of another kind of shop is refused.
        Open(call, product.shop_id, type);
        Refusal.Unless(IsInTime(call, product.start_at, product.end_at), "The product is not on sale.");
        return product;
    }

    public static Shop Open(Call call, int shopId, ShopType type)
    {
        var shop = call.World.Get<Shop>(shopId);
        Refusal.Unless(shop != null && shop.shop_type == type, $"There is no such shop {shopId}.");
        // Only special and event shops have their times checked; for the others they are ignored.
        Refusal.Unless(
            type is not (ShopType.Special or ShopType.Event) || IsInTime(call, shop!.start_at, shop.end_at),
            "The shop is closed."
        );
        return shop!;
    }

    /// <summary>Sells so many of a product, each at this price.</summary>
    public static Gift Sell(Call call, ShopProduct product, int price, int times = 1)
    {
        // Multiplies as long, since int would wrap: 1,000,000 * 3,000 is above 2,147,483,647 and
        // is refused. The same holds for the price below, and makes the int products further down
        // exact.
        Refusal.Unless(product.rewards.TrueForAll(r => (long)r.quantity * times <= int.MaxValue), "There is no room for it.", Code.NoRoom);
        Refusal.Unless((long)price * times <= int.MaxValue, "Nobody can pay for so many.");
        List<Model.Api.Reward> rewards = product.rewards.ConvertAll(r => new Model.Api.Reward(r.type, r.id, r.quantity * times));
        // Must precede the payment, or the player could pay for rewards that don't fit.
        Refusal.Unless(Rewards.HasRoom(call, rewards), "There is no room for it.", Code.NoRoom);
        Wallet.Pay(call, product.currency, price * times, product.currency_item_id);
        call.Did(Deed.Purchase, product.shop_id, times);
        return Rewards.Give(call, rewards);
    }

    /// <summary>
    /// Two zeros mean no limit. Otherwise both ends belong to the window, and a start with an end
    /// of 0 is never in time.
    /// </summary>
    static bool IsInTime(Call call, int startAt, int endAt) => startAt == 0 && endAt == 0 || startAt <= call.Now && call.Now <= endAt;
}
