/*
 * Ties each shop call to its path constant, its body type and its result type, all of which go to
 * the base class ApiRequest. The class names repeat from one namespace to the next, so it is the
 * namespace that tells a daily PurchaseRequest from a weekly one, and a caller that imports two of
 * them has to qualify the name. A call with a body hands it on through its primary constructor,
 * while a call without one uses the form of ApiRequest that takes only the result type.
 */
using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Shop.Daily.Product
{
    public sealed class ListRequest(ShopRequest body) : ApiRequest<ShopRequest, DailyShopListResult>(ApiPath.SHOP_DAILY_PRODUCT_LIST, body);

    public sealed class PurchaseRequest(ProductRequest body)
        : ApiRequest<ProductRequest, DailyShopPurchaseResult>(ApiPath.SHOP_DAILY_PRODUCT_PURCHASE, body);

    /// <summary>
    /// Has no body, so its single type argument is the result.
    /// </summary>
    public sealed class RefreshRequest() : ApiRequest<DailyShopRefreshResult>(ApiPath.SHOP_DAILY_PRODUCT_REFRESH);
}

namespace Orvane.Network.Shop.Weekly.Product
{
    public sealed class ListRequest(ShopRequest body) : ApiRequest<ShopRequest, ShopProductList>(ApiPath.SHOP_WEEKLY_PRODUCT_LIST, body)
    {
        /// <summary>
        /// Overrides the base class's setting for this call alone; the daily list, with the same
        /// body type, leaves it as it is.
        /// </summary>
        protected override bool withRequestId => false;
    }

    public sealed class PurchaseRequest(ProductRequest body)
        : ApiRequest<ProductRequest, ShopPurchaseResult>(ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE, body);
}

namespace Orvane.Network.Shop.Special.Product
{
    public sealed class ListRequest(ShopRequest body) : ApiRequest<ShopRequest, ShopProductList>(ApiPath.SHOP_SPECIAL_PRODUCT_LIST, body);

    public sealed class PurchaseRequest(ProductRequest body)
        : ApiRequest<ProductRequest, ShopPurchaseResult>(ApiPath.SHOP_SPECIAL_PRODUCT_PURCHASE, body);
}

namespace Orvane.Network.Shop.Event.Product
{
    public sealed class ListRequest(ShopRequest body) : ApiRequest<ShopRequest, EventShopListResult>(ApiPath.SHOP_EVENT_PRODUCT_LIST, body)
    {
        protected override bool withRequestId => false;
    }

    /// <summary>
    /// The body is an ExchangeRequest here, not the ProductRequest of the daily, weekly and special
    /// purchases.
    /// </summary>
    public sealed class PurchaseRequest(ExchangeRequest body)
        : ApiRequest<ExchangeRequest, EventShopPurchaseResult>(ApiPath.SHOP_EVENT_PRODUCT_PURCHASE, body);
}

namespace Orvane.Network.Shop.Bag
{
    public sealed class PurchaseRequest(BagRequest body) : ApiRequest<BagRequest, BagShopPurchaseResult>(ApiPath.SHOP_BAG_PURCHASE, body);
}

namespace Orvane.Network.Shop.Stamina
{
    /// <summary>
    /// Answers with a PlayerStatus instead of a purchase result of its own.
    /// </summary>
    public sealed class PurchaseRequest() : ApiRequest<PlayerStatus>(ApiPath.SHOP_STAMINA_PURCHASE);

    public sealed class ItemRequest(ItemAmountRequest body)
        : ApiRequest<ItemAmountRequest, ConsumeStaminaPotionResult>(ApiPath.SHOP_STAMINA_ITEM, body);
}

namespace Orvane.Network.Shop.Jewel.Product
{
    public sealed class ListRequest(ShopRequest body) : ApiRequest<ShopRequest, ShopProductList>(ApiPath.SHOP_JEWEL_PRODUCT_LIST, body);

    /// <summary>
    /// Takes the same body as a purchase but yields EmptyJSON; the ShopPurchaseResult comes from
    /// VerifyRequest.
    /// </summary>
    public sealed class CheckRequest(ProductRequest body) : ApiRequest<ProductRequest, EmptyJSON>(ApiPath.SHOP_JEWEL_PRODUCT_CHECK, body);

    public sealed class VerifyRequest(JewelShopPurchaseRequest body)
        : ApiRequest<JewelShopPurchaseRequest, ShopPurchaseResult>(ApiPath.SHOP_JEWEL_PRODUCT_VERIFY, body);
}

namespace Orvane.Network.Shop.Jewel.Purchase.Session
{
    public sealed class StartRequest() : ApiRequest<JewelPurchaseSessionStartResult>(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_START);

    public sealed class PublishRequest(JewelPurchaseSessionPublishRequest body)
        : ApiRequest<JewelPurchaseSessionPublishRequest, EmptyJSON>(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_PUBLISH, body);
}
