using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Item
{
    public sealed class SellRequest : ApiRequest
    {
        public SellRequest(ItemSellRequest body) => AddBody(body);

        protected override string path => ApiPath.ITEM_SELL;
    }

    public sealed class SellAllRequest : ApiRequest
    {
        public SellAllRequest(ItemSellAllRequest body) => AddBody(body);

        protected override string path => ApiPath.ITEM_SELL_ALL;
    }
}

namespace Orvane.Network.Item.Piece
{
    public sealed class SellRequest : ApiRequest
    {
        public SellRequest(ItemSellRequest body) => AddBody(body);

        protected override string path => ApiPath.ITEM_PIECE_SELL;
    }

    public sealed class SellAllRequest : ApiRequest
    {
        public SellAllRequest(ItemSellAllRequest body) => AddBody(body);

        protected override string path => ApiPath.ITEM_PIECE_SELL_ALL;
    }
}
