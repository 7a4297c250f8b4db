using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;

namespace Orvane.Server.Shops;

/// <summary>How often a product may be bought, and since when that counts.</summary>
static class ProductLimits
{
    const int FIRST_HOUR = ShopConstant.REFRESH_TIME;

    public static int Bought(Call call, Model.Master.ShopProduct product) =>
        call.Player.Shop.ByProduct.GetValueOrDefault(ShopConstant.ProductOf(product.id)) is { } purchases
        && ServerClock.ToLocal(purchases.LastAt) >= LastReset(product, ServerClock.ToLocal(call.Now))
        && Season.IsSameRun(purchases.Run, EventStart(call, product))
            ? purchases.Count
            : 0;

    public static bool IsSoldOut(Call call, Model.Master.ShopProduct product, int more = 1) =>
        product.purchase_limit_count > 0 && Bought(call, product) + more > product.purchase_limit_count;

    public static void Count(Call call, Model.Master.ShopProduct product, int times) =>
        call.Player.Shop.ByProduct[ShopConstant.ProductOf(product.id)] = new ShopLog.Purchases
        {
            Count = Bought(call, product) + times,
            LastAt = call.Now,
            Run = EventStart(call, product),
        };

    public static Model.Api.ShopProduct Record(Call call, Model.Master.ShopProduct product) =>
        new()
        {
            ProductId = product.id,
            PurchaseCount = Bought(call, product),
            SoldOut = IsSoldOut(call, product),
        };

    /// <summary>An event's exchange returns with the event, and then has all its goods again. 0 for other shops.</summary>
    public static int EventStart(Call call, Model.Master.ShopProduct product) =>
        call.World.Row<Shop>(product.shop_id) is { shop_type: ShopType.Event } shop ? Math.Max(shop.start_at, product.start_at) : 0;

    // Daily limits start afresh at midnight, as the shop counts down to it; the others at four on their day.
    public static DateTime LastReset(Model.Master.ShopProduct product, DateTime now)
    {
        switch (product.purchase_limit_type)
        {
            case PurchaseLimitType.Daily:
                return now.Date;
            case PurchaseLimitType.Weekly:
                int today = ((int)now.AddHours(-FIRST_HOUR).DayOfWeek + 6) % 7 + 1;
                int since = (today - Math.Clamp(product.purchase_limit_reset_day, 1, 7) + 7) % 7;
                return now.AddHours(-FIRST_HOUR).Date.AddDays(-since).AddHours(FIRST_HOUR);
            case PurchaseLimitType.Monthly:
                var reset = ResetIn(now.Year, now.Month);
                return reset <= now ? reset : ResetIn(now.AddMonths(-1).Year, now.AddMonths(-1).Month);
            default:
                return DateTime.MinValue;
        }

        // A month that lacks the day resets on its last.
        DateTime ResetIn(int year, int month) =>
            new DateTime(year, month, Math.Clamp(product.purchase_limit_reset_day, 1, DateTime.DaysInMonth(year, month))).AddHours(
                FIRST_HOUR
            );
    }
}
