using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Shop.Daily.Product
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(ShopRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_DAILY_PRODUCT_LIST;
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        public PurchaseRequest(ProductRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_DAILY_PRODUCT_PURCHASE;
    }

    public sealed class RefreshRequest : ApiRequest
    {
        protected override string path => ApiPath.SHOP_DAILY_PRODUCT_REFRESH;
    }
}

namespace Orvane.Network.Shop.Weekly.Product
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(ShopRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_WEEKLY_PRODUCT_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        public PurchaseRequest(ProductRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE;
    }
}

namespace Orvane.Network.Shop.Special.Product
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(ShopRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_SPECIAL_PRODUCT_LIST;
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        public PurchaseRequest(ProductRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_SPECIAL_PRODUCT_PURCHASE;
    }
}

namespace Orvane.Network.Shop.Event.Product
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(ShopRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_EVENT_PRODUCT_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        public PurchaseRequest(ExchangeRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_EVENT_PRODUCT_PURCHASE;
    }
}

namespace Orvane.Network.Shop.Bag
{
    public sealed class PurchaseRequest : ApiRequest
    {
        public PurchaseRequest(BagRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_BAG_PURCHASE;
    }
}

namespace Orvane.Network.Shop.Stamina
{
    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => ApiPath.SHOP_STAMINA_PURCHASE;
    }

    public sealed class ItemRequest : ApiRequest
    {
        public ItemRequest(ItemAmountRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_STAMINA_ITEM;
    }
}

namespace Orvane.Network.Shop.Jewel.Product
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(ShopRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_JEWEL_PRODUCT_LIST;
    }

    public sealed class CheckRequest : ApiRequest
    {
        public CheckRequest(ProductRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_JEWEL_PRODUCT_CHECK;
    }

    public sealed class VerifyRequest : ApiRequest
    {
        public VerifyRequest(JewelShopPurchaseRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_JEWEL_PRODUCT_VERIFY;
    }
}

namespace Orvane.Network.Shop.Jewel.Purchase.Session
{
    public sealed class StartRequest : ApiRequest
    {
        protected override string path => ApiPath.SHOP_JEWEL_PURCHASE_SESSION_START;
    }

    public sealed class PublishRequest : ApiRequest
    {
        public PublishRequest(JewelPurchaseSessionPublishRequest body) => AddBody(body);

        protected override string path => ApiPath.SHOP_JEWEL_PURCHASE_SESSION_PUBLISH;
    }
}
