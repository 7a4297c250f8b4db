using Orvane.Model.Api;
using Orvane.Network;
using Item = Orvane.Network.Item;

namespace Orvane.Flux;

/// <summary>What the town, the present box, the item lists and the style episodes ask of the server.</summary>
public sealed class HomeAction(Dispatcher dispatcher) : QuestInfoAction(dispatcher)
{
    public ApiTaskListener GetHomeInfo(bool withGuest, bool showLoading = true)
    {
        var info = new Network.Home.InfoRequest { Id = PlayerSetting.I.UnseenBonuses.RequestId };
        if (!withGuest)
            return Fetch(nameof(HomeStore.OnLoadHomeInfo), info, showLoading);
        return Send(
            (new Network.Home.GuestRequest(), guests => Trigger(nameof(HomeStore.OnLoadHomeGuest), guests)),
            (info, home => Trigger(nameof(HomeStore.OnLoadHomeInfo), home))
        );
    }

    public ApiTaskListener GetUnOpenedPresentBox() =>
        Fetch(nameof(HomeStore.OnUnOpendPresentList), new Network.PresentBox.ListRequest(new() { Filter = PresentFilterRequest.UNOPENED }));

    public ApiTaskListener GetOpenedPresentBox() =>
        Fetch(nameof(HomeStore.OnOpendPresentList), new Network.PresentBox.ListRequest(new() { Filter = PresentFilterRequest.OPENED }));

    public ApiTaskListener ReceivePresent(int[] ids) =>
        Fetch(nameof(HomeStore.OnReceivePresent), new Network.PresentBox.OpenRequest(new() { PresentBoxIds = [.. ids] }))
            .OnApplicationError(_ => Trigger(nameof(HomeStore.OnExpiredPresentError)));

    public ApiTaskListener ExcuteSellItem(int id, int quantity) =>
        Fetch(nameof(HomeStore.OnExcuteSellItem), new Item.SellRequest(new() { Id = id, Quantity = quantity }));

    public ApiTaskListener ExcuteConvertPiece(int id, int quantity) =>
        Fetch(nameof(HomeStore.OnExcuteConvertPiece), new Item.Piece.SellRequest(new() { Id = id, Quantity = quantity }));

    public ApiTaskListener ExcuteBulkSellItem(List<int> ids) =>
        Fetch(nameof(HomeStore.OnExcuteBulkSellItem), new Item.SellAllRequest(new() { Ids = ids }));

    public ApiTaskListener ExcuteBulkConvertPiece(List<int> ids) =>
        Fetch(nameof(HomeStore.OnExcuteBulkConvertPiece), new Item.Piece.SellAllRequest(new() { Ids = ids }));

    /// <summary>An episode that was cut off doesn't count as seen.</summary>
    public ApiTaskListener GetStyleEpisodeList() => Send(new Network.Player.Style.Episode.ListRequest(), list =>
        {
            foreach (var episode in list.StyleEpisodes)
                if (PlayerSetting.I.UnseenStories.Counted(episode.StyleEpisodeId, episode.LastClearedAt == null ? 0 : 1) == 0)
                    episode.LastClearedAt = null;
            Trigger(nameof(HomeStore.OnGetStyleEpisodeList), list);
        });

    public ApiTaskListener ClearStyleEpisode(int styleEpisodeId) =>
        Fetch(
            nameof(HomeStore.OnClearStyleEpisode),
            new Network.Player.Style.Episode.ClearRequest(new() { StyleEpisodeId = styleEpisodeId })
        );

    public ApiTaskListener GetQuestInfo() => AskForQuests(info => Trigger(nameof(HomeStore.OnGetQuestInfo), info));

    // The items that the player picks for a sale.

    public void InitializeSellItemList() => Trigger(nameof(HomeStore.OnInitializeSellItemList));

    public void CheckSellItemList() => Trigger(nameof(HomeStore.OnCheckSellItemList));

    public void AddSellItem(ItemRef info) => Trigger(nameof(HomeStore.OnAddSellItem), info);

    public void RemoveSellItem(ItemRef info) => Trigger(nameof(HomeStore.OnRemoveSellItem), info);

    public void ClearSellItemList() => Trigger(nameof(HomeStore.OnClearSellItemList));

    public void SetGainResult(int gainResult) => Trigger(nameof(HomeStore.OnSetGainResult), gainResult);
}
