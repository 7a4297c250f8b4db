using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Switches;

namespace Orvane.Server.Shops;

/// <summary>The shops that take what the player has in the game.</summary>
static class ShopCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        Func<Call, TBody, TReply> WhileOpen<TBody, TReply>(Func<Call, TBody, TReply> run) =>
            (call, body) =>
            {
                Refusal.Unless(!switches.Areas.Shop, "", Code.Maintenance);
                return run(call, body);
            };
        void Read<TBody, TReply>(ApiPath<TBody, TReply> path, Func<Call, TBody, TReply> run)
            where TBody : class
            where TReply : class => endpoints.Read(path, WhileOpen(run));
        void Change<TBody, TReply>(ApiPath<TBody, TReply> path, Func<Call, TBody, TReply> run)
            where TBody : class
            where TReply : class => endpoints.Change(path, WhileOpen(run));

        Change(ApiPath.SHOP_DAILY_PRODUCT_LIST, DailyShop.List);
        Change(ApiPath.SHOP_DAILY_PRODUCT_PURCHASE, DailyShop.Purchase);
        Change(ApiPath.SHOP_DAILY_PRODUCT_REFRESH, (call, _) => DailyShop.Refresh(call));
        Read(ApiPath.SHOP_WEEKLY_PRODUCT_LIST, (call, body) => List(call, body.ShopId, ShopType.Weekly));
        Change(ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE, (call, body) => Purchase(call, body.ProductId, ShopType.Weekly));
        Read(ApiPath.SHOP_SPECIAL_PRODUCT_LIST, (call, body) => List(call, body.ShopId, ShopType.Special));
        Change(ApiPath.SHOP_SPECIAL_PRODUCT_PURCHASE, (call, body) => Purchase(call, body.ProductId, ShopType.Special));
        Read(ApiPath.SHOP_EVENT_PRODUCT_LIST, Exchange);
        Change(ApiPath.SHOP_EVENT_PRODUCT_PURCHASE, PurchaseByExchange);
        Change(ApiPath.SHOP_BAG_PURCHASE, ExtendBag);
        Change(ApiPath.SHOP_STAMINA_PURCHASE, (call, _) => RefillStamina(call));
        Change(ApiPath.SHOP_STAMINA_ITEM, DrinkPotion);
    }

    static ShopProductList List(Call call, int shopId, ShopType type) =>
        new() { Products = Counter.Products(call, shopId, type).ConvertAll(product => ProductLimits.Record(call, product)) };

    static ShopPurchaseResult Purchase(Call call, int productId, ShopType type)
    {
        var product = Counter.Product(call, productId, type);
        Refusal.Unless(!ProductLimits.IsSoldOut(call, product), "The product is sold out.");
        var gift = Counter.Sell(call, product, product.price);
        ProductLimits.Count(call, product, 1);
        return new ShopPurchaseResult
        {
            PlayerStatus = PlayerView.Status(call),
            Products = List(call, product.shop_id, type).Products,
            StyleRewards = gift.Styles,
        };
    }

    static EventShopListResult Exchange(Call call, ShopRequest request) =>
        new() { CurrencyItems = CurrencyItems(call, request.ShopId), Products = List(call, request.ShopId, ShopType.Event).Products };

    // The client pairs these with the shop's own list by their place, so that none may be left out.
    static List<ItemRef> CurrencyItems(Call call, int shopId) =>
        Counter
            .Open(call, shopId, ShopType.Event)
            .currency_item_ids.ConvertAll(id =>
                call.Player.Bag.Items.Find(item => item.ItemType == (int)RewardType.EventPoint && item.ItemId == id)
                ?? new ItemRef { ItemType = (int)RewardType.EventPoint, ItemId = id }
            );

    static EventShopPurchaseResult PurchaseByExchange(Call call, ExchangeRequest request)
    {
        var product = Counter.Product(call, request.ProductId, ShopType.Event);
        Refusal.Unless(request.PurchaseCount is >= 1 and <= RewardConstant.MAX_AMOUNT, "So many cannot be bought.");
        Refusal.Unless(!ProductLimits.IsSoldOut(call, product, request.PurchaseCount), "There are not so many left.");
        var gift = Counter.Sell(call, product, product.price, request.PurchaseCount);
        ProductLimits.Count(call, product, request.PurchaseCount);
        return new EventShopPurchaseResult
        {
            CurrencyItems = CurrencyItems(call, product.shop_id),
            Products = List(call, product.shop_id, ShopType.Event).Products,
            StyleRewards = gift.Styles,
        };
    }

    static BagShopPurchaseResult ExtendBag(Call call, BagRequest request)
    {
        var gear = call.Player.Gear;
        ref int size = ref gear.WeaponBagSize;
        switch (request.Type)
        {
            case "weapon":
                break;
            case "armor":
                size = ref gear.ArmorBagSize;
                break;
            case "sub_armor":
                size = ref gear.SubArmorBagSize;
                break;
            case "accessory":
                size = ref gear.AccessoryBagSize;
                break;
            default:
                throw new Refusal(Code.Refused, "There is no such bag.");
        }
        Refusal.Unless(
            size + ShopConstant.INVENTORY_INCREASEMENT_VALUE <= ShopConstant.MAX_INVENTORY_COUNT,
            "The bag cannot grow any more."
        );
        Wallet.Pay(call, Currency.Jewel, ShopConstant.INVENTORY_EXTENSION_PRICE);
        call.Did(Deed.Purchase);
        size += ShopConstant.INVENTORY_INCREASEMENT_VALUE;
        return new BagShopPurchaseResult { PlayerStatus = PlayerView.Status(call), EquipmentBag = PlayerView.EquipmentBag(call) };
    }

    static PlayerStatus RefillStamina(Call call)
    {
        var profile = call.Player.Profile;
        int maximum = Stamina.MaximumAtRank(PlayerView.Rank(call));
        Refusal.Unless(profile.Stamina < Stamina.Cap(maximum), "The stamina is full.");
        Wallet.Pay(call, Currency.Jewel, ShopConstant.RECOVERY_JEWEL_COST);
        call.Did(Deed.Purchase);
        profile.Stamina = Stamina.AfterRefill(profile.Stamina, maximum);
        return PlayerView.Status(call);
    }

    static ConsumeStaminaPotionResult DrinkPotion(Call call, ItemAmountRequest request)
    {
        var profile = call.Player.Profile;
        var potion = call.World.Get<StaminaPotion>(request.ItemId);
        Refusal.Unless(potion != null && request.Quantity >= 1, "This is no potion.");
        long after = profile.Stamina + (long)potion!.value * request.Quantity;
        Refusal.Unless(after <= Stamina.Cap(Stamina.MaximumAtRank(PlayerView.Rank(call))), "That is too much to drink.");
        Wallet.Pay(call, RewardType.StaminaPotion, potion.id, request.Quantity);
        profile.Stamina = (int)after;
        return new ConsumeStaminaPotionResult { PlayerStatus = PlayerView.Status(call), Items = call.Player.Bag.Items };
    }
}
