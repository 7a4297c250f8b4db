using System.Globalization;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Shops;

/// <summary>Eight products drawn for each player at fixed hours; some are cheaper, each can be bought once.</summary>
static class DailyShop
{
    const int PRODUCTS = 8,
        CHANCE_OF_DISCOUNT = 20,
        DISCOUNT = 20;
    const string CHANGE = "yyyy-MM-dd H";

    public static DailyShopListResult List(Call call, ShopRequest request)
    {
        Counter.Open(call, request.ShopId, ShopType.Daily);
        Change(call);
        return new DailyShopListResult { Products = call.Player.Shop.Daily, RefreshCount = Refreshes(call) };
    }

    public static DailyShopPurchaseResult Purchase(Call call, ProductRequest request)
    {
        // A new line-up may hold the same product at a price that the player has not seen.
        Refusal.Unless(Drawn(call) >= DueAt(call.Now), "The line-up has changed.");
        var slot = call.Player.Shop.Daily.Find(slot => slot.ProductId == request.ProductId && !slot.SoldOut);
        Refusal.Unless(slot != null, "The product is not in the line-up.");
        var gift = Counter.Sell(call, call.World.Row<Model.Master.ShopProduct>(slot!.ProductId), slot.Price);
        slot.SoldOut = true;
        return new DailyShopPurchaseResult
        {
            PlayerStatus = PlayerView.Status(call),
            Products = call.Player.Shop.Daily,
            StyleRewards = gift.Styles,
        };
    }

    public static DailyShopRefreshResult Refresh(Call call)
    {
        // The player may still look at a line-up that has run out; the one that is due costs nothing.
        if (!Change(call))
        {
            int refreshes = Refreshes(call);
            Refusal.Unless(refreshes < ShopConstant.REFRESH_MAX_COUNT, "The shop was refreshed often enough today.");
            Wallet.Pay(call, Currency.Jewel, ShopConstant.REFRESH_PRICE);
            (call.Player.Shop.Refreshes, call.Player.Shop.RefreshDay) = (refreshes + 1, GameDay.Of(call.Now).DayNumber);
            Draw(call);
        }
        return new DailyShopRefreshResult
        {
            PlayerStatus = PlayerView.Status(call),
            Products = call.Player.Shop.Daily,
            RefreshCount = Refreshes(call),
        };
    }

    static int Refreshes(Call call) => call.Player.Shop.RefreshDay >= GameDay.Of(call.Now).DayNumber ? call.Player.Shop.Refreshes : 0;

    static DateTime DueAt(int time) => DailyLineup.Since(ServerClock.ToLocal(time));

    /// <summary>The change to which the player's line-up belongs. One that lies ahead goes on: the clock was set back since.</summary>
    static DateTime Drawn(Call call) =>
        DateTime.TryParseExact(call.Player.Shop.DailyChange, CHANGE, CultureInfo.InvariantCulture, DateTimeStyles.None, out var change)
            ? change
            : default;

    static void SetDrawn(Call call, DateTime change) =>
        call.Player.Shop.DailyChange = change.ToString(CHANGE, CultureInfo.InvariantCulture);

    /// <summary>A line-up from the future stays no longer than until this time.</summary>
    public static void MoveBack(Call call, int latest)
    {
        if (Drawn(call) > DueAt(latest))
            SetDrawn(call, DueAt(latest));
    }

    /// <summary>Draws the line-up that is due, and tells whether there was one.</summary>
    static bool Change(Call call)
    {
        if (Drawn(call) >= DueAt(call.Now))
            return false;
        SetDrawn(call, DueAt(call.Now));
        Draw(call);
        return true;
    }

    static void Draw(Call call)
    {
        int shop = call.World.Array<Shop>().First(shop => shop.shop_type == ShopType.Daily).id;
        var pool = Counter.Products(call, shop, ShopType.Daily).ToArray();
        call.Random.Shuffle(pool);
        var before = call.Player.Shop.Daily.Select(slot => slot.ProductId).ToHashSet();
        call.Player.Shop.Daily =
        [
            // All goods are to change, as long as there are enough others.
            .. pool.OrderBy(product => before.Contains(product.id))
                .Take(PRODUCTS)
                .Select(product =>
                {
                    bool isDiscounted = call.Random.Next(100) < CHANCE_OF_DISCOUNT;
                    return new DailyShopLineup
                    {
                        ProductId = product.id,
                        IsDiscounted = isDiscounted,
                        Price = isDiscounted ? Math.Max(1, product.price * (100 - DISCOUNT) / 100) : product.price,
                    };
                }),
        ];
    }
}
