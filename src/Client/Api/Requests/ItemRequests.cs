using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Item
{
    public sealed class SellRequest(ItemSellRequest body) : ApiRequest<ItemSellRequest, ItemSellResult>(ApiPath.ITEM_SELL, body);

    public sealed class SellAllRequest(ItemSellAllRequest body)
        : ApiRequest<ItemSellAllRequest, ItemSellResult>(ApiPath.ITEM_SELL_ALL, body);
}

namespace Orvane.Network.Item.Piece
{
    public sealed class SellRequest(ItemSellRequest body) : ApiRequest<ItemSellRequest, ItemRefs>(ApiPath.ITEM_PIECE_SELL, body);

    public sealed class SellAllRequest(ItemSellAllRequest body)
        : ApiRequest<ItemSellAllRequest, ItemRefs>(ApiPath.ITEM_PIECE_SELL_ALL, body);
}
