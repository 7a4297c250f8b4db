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
            return Fetch<HomeResult>(nameof(HomeStore.OnLoadHomeInfo), info);
        return Connect([new Network.Home.GuestRequest(), info])
            .OnSuccess(responses =>
            {
                Read<HomeGuestResult>(responses[0], guests => Trigger(nameof(HomeStore.OnLoadHomeGuest), guests));
                Read<HomeResult>(responses[1], home => Trigger(nameof(HomeStore.OnLoadHomeInfo), home));
            });
    }

    public ApiTaskListener GetUnOpenedPresentBox() =>
        Fetch<PresentBoxList>(nameof(HomeStore.OnUnOpendPresentList), With(new Network.PresentBox.ListRequest(), "filter", "unopened"));

    public ApiTaskListener GetOpenedPresentBox() =>
        Fetch<PresentBoxList>(nameof(HomeStore.OnOpendPresentList), With(new Network.PresentBox.ListRequest(), "filter", "opened"));

    public ApiTaskListener ReceivePresent(int[] ids) =>
        Fetch<PresentBoxOpenResult>(nameof(HomeStore.OnReceivePresent), With(new Network.PresentBox.OpenRequest(), "present_box_ids", ids))
            .OnApplicationError(_ => Trigger(nameof(HomeStore.OnExpiredPresentError)));

    public ApiTaskListener ExcuteSellItem(int id, int quantity) =>
        Fetch<ItemSellResult>(nameof(HomeStore.OnExcuteSellItem), With(With(new Item.SellRequest(), "id", id), "quantity", quantity));

    public ApiTaskListener ExcuteConvertPiece(int id, int quantity) =>
        Fetch<ItemRefs>(nameof(HomeStore.OnExcuteConvertPiece), With(With(new Item.Piece.SellRequest(), "id", id), "quantity", quantity));

    public ApiTaskListener ExcuteBulkSellItem(List<int> ids) =>
        Fetch<ItemSellResult>(nameof(HomeStore.OnExcuteBulkSellItem), With(new Item.SellAllRequest(), "ids", ids));

    public ApiTaskListener ExcuteBulkConvertPiece(List<int> ids) =>
        Fetch<ItemRefs>(nameof(HomeStore.OnExcuteBulkConvertPiece), With(new Item.Piece.SellAllRequest(), "ids", ids));

    public ApiTaskListener GetStyleEpisodeList() =>
        Fetch<StyleEpisodeList>(nameof(HomeStore.OnGetStyleEpisodeList), new Network.Player.Style.Episode.ListRequest());

    public ApiTaskListener ClearStyleEpisode(int styleEpisodeId) =>
        Fetch<StyleEpisodeResult>(
            nameof(HomeStore.OnClearStyleEpisode),
            With(new Network.Player.Style.Episode.ClearRequest(), "style_episode_id", styleEpisodeId)
        );

    public ApiTaskListener GetQuestInfo() => Fetch<QuestInfoResult>(nameof(HomeStore.OnGetQuestInfo), new Network.Quest.InfoRequest());

    // The items that the player picks for a sale.

    public void InitializeSellItemList() => Trigger(nameof(HomeStore.OnInitializeSellItemList));

    public void CheckSellItemList() => Trigger(nameof(HomeStore.OnCheckSellItemList));

    public void AddSellItem(ItemRef info) => Trigger(nameof(HomeStore.OnAddSellItem), info);

    public void RemoveSellItem(ItemRef info) => Trigger(nameof(HomeStore.OnRemoveSellItem), info);

    public void ClearSellItemList() => Trigger(nameof(HomeStore.OnClearSellItemList));

    public void SetGainResult(int gainResult) => Trigger(nameof(HomeStore.OnSetGainResult), gainResult);
}
