using System.Text;
using System.Text.Json;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Home;
using Orvane.Server.Players;
using Orvane.Server.Storage;
using Orvane.Server.Switches;

namespace Orvane.Server.Shops;

/// <summary>
/// Jewels for money. Only a purchase that the store has signed counts, and each only once;
/// what the client says of prices is never believed.
/// </summary>
sealed class JewelShop(Database database, ServerSwitches switches, StoreKey storeKey)
{
    const int SESSIONS = 50,
        EVENTS_PER_SESSION = 10,
        MAX_EVENT_TEXT = 100;

    public void Add(Endpoints endpoints)
    {
        endpoints.Read(ApiPath.SHOP_JEWEL_PRODUCT_LIST, (call, request) => List(call, request.ShopId));
        endpoints.Do(ApiPath.SHOP_JEWEL_PRODUCT_CHECK, Check);
        endpoints.Change(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_START, StartSession);
        endpoints.Do(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_PUBLISH, Publish);
        endpoints.Change(ApiPath.SHOP_JEWEL_PRODUCT_VERIFY, Verify);
        endpoints.Read(ApiPath.PLAYER_BILLING_MONTHLY, call =>
        {
            var now = ServerClock.ToLocal(call.Now);
            return new MonthlyBillingResult
            {
                Year = now.Year,
                Month = now.Month,
                Currency = "JPY",
                BillingAmount = call.Player.Shop.Billing.GetValueOrDefault(Month(call)),
            };
        });
    }

    static string Month(Call call) => $"{ServerClock.ToLocal(call.Now):yyyy-MM}";

    static ShopProductList List(Call call, int shopId) =>
        new() { Products = Counter.Products(call, shopId, ShopType.Jewel).ConvertAll(product => ProductLimits.Record(call, product)) };

    void Check(Call call, ProductRequest request)
    {
        Refusal.Unless(!switches.Areas.Jewel, "", Code.Maintenance);
        var product = Counter.Product(call, request.ProductId, ShopType.Jewel);
        var profile = call.Player.Profile;
        long paid = product.rewards.Where(r => r.id == RewardConstant.PAID_JEWEL_ID).Sum(r => r.quantity);
        long all = paid + product.rewards.Where(r => r.id == RewardConstant.FREE_JEWEL_ID).Sum(r => r.quantity);
        Refusal.Unless(!ProductLimits.IsSoldOut(call, product), "The product is sold out.", Code.ProductLimit);
        Refusal.Unless(
            profile.PaidJewels + paid <= RewardConstant.MAX_PAID_JEWELS,
            "There is no room for paid jewels.",
            Code.PaidJewelsFull
        );
        Refusal.Unless(
            profile.PaidJewels + profile.FreeJewels + all <= RewardConstant.MAX_AMOUNT,
            "There is no room for jewels.",
            Code.JewelsFull
        );
    }

    static JewelPurchaseSessionStartResult StartSession(Call call)
    {
        string session = Guid.NewGuid().ToString();
        var sessions = call.Player.Shop.Sessions;
        sessions.Add(session);
        if (sessions.Count > SESSIONS)
            sessions.RemoveAt(0);
        return new JewelPurchaseSessionStartResult { PurchaseSessionId = session };
    }

    /// <summary>Records what became of a session. Further events of a session that has had its share are dropped.</summary>
    void Publish(Call call, JewelPurchaseSessionPublishRequest request)
    {
        Refusal.Unless(call.Player.Shop.Sessions.Contains(request.PurchaseSessionId), "The session is not this player's.");
        Refusal.Unless(request.EventType is "BILLING_SUCCESS" or "BILLING_FAILED", "There is no such event.");
        Refusal.Unless(
            request is { ProductId.Length: <= MAX_EVENT_TEXT, FailureReason.Length: <= MAX_EVENT_TEXT },
            "The event is too long."
        );
        long? recorded = database.Number("SELECT COUNT(*) FROM purchase_events WHERE session = $1", request.PurchaseSessionId);
        if (recorded >= EVENTS_PER_SESSION)
            return;
        call.AlsoSave(() =>
            database.Run(
                "INSERT INTO purchase_events VALUES ($1, $2, $3, $4, $5, $6)",
                call.Account,
                request.PurchaseSessionId,
                request.EventType,
                request.ProductId,
                request.FailureReason,
                call.Now
            )
        );
    }

    ShopPurchaseResult Verify(Call call, JewelShopPurchaseRequest request)
    {
        var purchase = Read(request);
        Refusal.Unless(call.Player.Shop.Sessions.Contains(request.PurchaseSessionId), "The session is not this player's.");
        var product = call.World.Array<Model.Master.ShopProduct>().FirstOrDefault(p => p.googleplay_product_id == purchase.ProductId);
        Refusal.Unless(product != null, "The product is unknown.");

        long? owner = database.Number("SELECT account FROM purchases WHERE id = $1", purchase.OrderId);
        Refusal.Unless(owner == null, "The receipt was used.", owner == call.Account ? Code.ReceiptUsed : Code.ReceiptOfAnother);
        call.AlsoSave(() => database.Run("INSERT INTO purchases VALUES ($1, $2)", purchase.OrderId, call.Account));

        var gift = Rewards.Give(call, product!.rewards.Select(r => new Reward(r.type, r.id, r.quantity)));
        ProductLimits.Count(call, product, 1);
        call.Player.Shop.Billing[Month(call)] = call.Player.Shop.Billing.GetValueOrDefault(Month(call)) + product.price;
        if (product.premium_login_bonus_id != 0)
            LoginBonuses.Extend(call, product.premium_login_bonus_id);
        call.Did(Deed.Purchase, product.shop_id);
        return new ShopPurchaseResult
        {
            PlayerStatus = PlayerView.Status(call),
            Products = List(call, product.shop_id).Products,
            StyleRewards = gift.Styles,
        };
    }

    (string OrderId, string ProductId) Read(JewelShopPurchaseRequest request)
    {
        try
        {
            byte[] receipt = Convert.FromBase64String(request.Receipt);
            Refusal.Unless(storeKey.HasSigned(receipt, Convert.FromBase64String(request.Signature)), "The store has not signed this.");
            using var json = JsonDocument.Parse(Encoding.UTF8.GetString(receipt));
            return (json.RootElement.GetProperty("orderId").GetString()!, json.RootElement.GetProperty("productId").GetString()!);
        }
        catch (Exception e) when (e is FormatException or JsonException or KeyNotFoundException or InvalidOperationException)
        {
            throw new Refusal(Code.Refused, "The receipt cannot be read.");
        }
    }
}
