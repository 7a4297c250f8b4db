// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Shop.Daily.Product
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/shop/daily/product/list";
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/shop/daily/product/purchase";
    }

    public sealed class RefreshRequest : ApiRequest
    {
        protected override string path => "/shop/daily/product/refresh";
    }
}

namespace Orvane.Network.Shop.Weekly.Product
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/shop/weekly/product/list";
        protected override bool withRequestId => false;
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/shop/weekly/product/purchase";
    }
}

namespace Orvane.Network.Shop.Special.Product
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/shop/special/product/list";
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/shop/special/product/purchase";
    }
}

namespace Orvane.Network.Shop.Event.Product
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/shop/event/product/list";
        protected override bool withRequestId => false;
    }

    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/shop/event/product/purchase";
    }
}

namespace Orvane.Network.Shop.Bag
{
    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/shop/bag/purchase";
    }
}

namespace Orvane.Network.Shop.Stamina
{
    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/shop/stamina/purchase";
    }

    public sealed class ItemRequest : ApiRequest
    {
        protected override string path => "/shop/stamina/item";
    }
}

namespace Orvane.Network.Shop.Jewel.Product
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/shop/jewel/product/list";
    }

    public sealed class CheckRequest : ApiRequest
    {
        protected override string path => "/shop/jewel/product/check";
    }

    public sealed class VerifyRequest : ApiRequest
    {
        protected override string path => "/shop/jewel/product/verify";
    }
}

namespace Orvane.Network.Shop.Jewel.Purchase.Session
{
    public sealed class StartRequest : ApiRequest
    {
        protected override string path => "/shop/jewel/purchase/session/start";
    }

    public sealed class PublishRequest : ApiRequest
    {
        protected override string path => "/shop/jewel/purchase/session/publish";
    }
}
