// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Item
{
    public sealed class SellRequest : ApiRequest
    {
        protected override string path => "/item/sell";
    }

    public sealed class SellAllRequest : ApiRequest
    {
        protected override string path => "/item/sell_all";
    }
}

namespace Orvane.Network.Item.Piece
{
    public sealed class SellRequest : ApiRequest
    {
        protected override string path => "/item/piece/sell";
    }

    public sealed class SellAllRequest : ApiRequest
    {
        protected override string path => "/item/piece/sell_all";
    }
}
