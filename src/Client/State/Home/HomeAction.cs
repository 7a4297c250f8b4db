using Orvane.Model.Api;
using Orvane.Network;
using Item = Orvane.Network.Item;

namespace Orvane.Flux;

/// <summary>What the town, the present box, the item lists and the style episodes ask of the server.</summary>
public sealed class HomeAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener GetHomeInfo(bool withGuest)
    {
        var info = new Network.Home.InfoRequest();
        if (!withGuest)
            return Fetch<HomeResult>("LoadHomeInfo", info);
        return Connect([new Network.Home.GuestRequest(), info])
            .OnSuccess(responses =>
            {
                Read<HomeGuestResult>(responses[0], guests => Trigger("LoadHomeGuest", guests));
                Read<HomeResult>(responses[1], home => Trigger("LoadHomeInfo", home));
            });
    }

    public ApiTaskListener GetUnOpenedPresentBox() =>
        Fetch<PresentBoxList>("UnOpendPresentList", With(new Network.PresentBox.ListRequest(), "filter", "unopened"));

    public ApiTaskListener GetOpenedPresentBox() =>
        Fetch<PresentBoxList>("OpendPresentList", With(new Network.PresentBox.ListRequest(), "filter", "opened"));

    public ApiTaskListener ReceivePresent(int[] ids) =>
        Fetch<PresentBoxOpenResult>("ReceivePresent", With(new Network.PresentBox.OpenRequest(), "present_box_ids", ids))
            .OnApplicationError(_ => Trigger("ExpiredPresentError"));

    public ApiTaskListener ExcuteSellItem(int id, int quantity) =>
        Fetch<ItemSellResult>("ExcuteSellItem", With(With(new Item.SellRequest(), "id", id), "quantity", quantity));

    public ApiTaskListener ExcuteConvertPiece(int id, int quantity) =>
        Fetch<ItemRefs>("ExcuteConvertPiece", With(With(new Item.Piece.SellRequest(), "id", id), "quantity", quantity));

    public ApiTaskListener ExcuteBulkSellItem(List<int> ids) =>
        Fetch<ItemSellResult>("ExcuteBulkSellItem", With(new Item.SellAllRequest(), "ids", ids));

    public ApiTaskListener ExcuteBulkConvertPiece(List<int> ids) =>
        Fetch<ItemRefs>("ExcuteBulkConvertPiece", With(new Item.Piece.SellAllRequest(), "ids", ids));

    public ApiTaskListener GetStyleEpisodeList() =>
        Fetch<StyleEpisodeList>("GetStyleEpisodeList", new Network.Player.Style.Episode.ListRequest());

    public ApiTaskListener ClearStyleEpisode(int styleEpisodeId) =>
        Fetch<StyleEpisodeResult>(
            "ClearStyleEpisode",
            With(new Network.Player.Style.Episode.ClearRequest(), "style_episode_id", styleEpisodeId)
        );

    public ApiTaskListener GetQuestInfo() => Fetch<QuestInfoResult>("GetQuestInfo", new Network.Quest.InfoRequest());

    // The items that the player picks for a sale.

    public void InitializeSellItemList() => Trigger("InitializeSellItemList");

    public void CheckSellItemList() => Trigger("CheckSellItemList");

    public void AddSellItem(ItemRef info) => Trigger("AddSellItem", info);

    public void RemoveSellItem(ItemRef info) => Trigger("RemoveSellItem", info);

    public void ClearSellItemList() => Trigger("ClearSellItemList");

    public void SetGainResult(int gainResult) => Trigger("SetGainResult", gainResult);
}
