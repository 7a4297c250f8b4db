using Orvane.Model.Api;
using R3;

namespace Orvane.Flux;

/// <summary>The town's latest news, the present box, and the sale that is being put together.</summary>
public sealed class HomeStore : StoreBase
{
    [Inject]
    PlayerStore playerStore = null!;

    public HomeStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<HomeAction>();

    public HomeResult? HomeResult { get; private set; }
    public PresentBoxList? UnOpenedPresentList { get; private set; }
    public PresentBoxList? OpenedPresentList { get; private set; }
    public StyleEpisodeList? StyleEpisodeList { get; private set; }

    /// <summary>Marks a return from a style's episode: the town only leads on to the list of episodes.</summary>
    public bool ChangeEpisodePane { get; private set; }

    /// <summary>None until a selection begins.</summary>
    public ReactiveCollection<ItemRef>? SellItemList { get; private set; }

    /// <summary>The yield that the result dialog shows.</summary>
    public int GainResult { get; private set; }

    public PlayerStatus? SellResultPlayerStatus { get; private set; }
    public ItemRefs SellResultItemRefs { get; private set; } = new();

    public OrderedSubject<HomeResult> LoadHomeInfoSubject { get; } = new();
    public OrderedSubject<HomeGuestResult> LoadHomeGuestSubject { get; } = new();
    public OrderedSubject<PresentBoxList> UnOpenedPresentSubject { get; } = new();
    public OrderedSubject<PresentBoxList> OpenedPresentSubject { get; } = new();
    public OrderedSubject<PresentBoxOpenResult> ReceivePresentSubject { get; } = new();
    public OrderedSubject<Unit> ExpiredPresentSubject { get; } = new();

    /// <summary>Whether one more item may be picked.</summary>
    public OrderedSubject<bool> SellItemListCheckResultSubject { get; } = new();

    /// <summary>True after a sale, which changes the player's balances too; false after a conversion of pieces.</summary>
    public OrderedSubject<bool> RefreshSellResultSubject { get; } = new();

    public OrderedSubject<Unit> StyleEpisodeListLoadSubject { get; } = new();
    public OrderedSubject<StyleEpisodeResult> StyleEpisodeResult { get; } = new();
    public OrderedSubject<QuestInfoResult> QuestInfoLoadedSubject { get; } = new();

    /// <summary>Null for a style without an episode.</summary>
    public StyleEpisode? EpisodeOf(int styleId) => StyleEpisodeList?.StyleEpisodes.Find(record => record.Id == styleId);

    public void ChangeEpisodeClear(bool clear) => ChangeEpisodePane = clear;

    public void OnLoadHomeInfo(HomeResult value)
    {
        PlayerSetting.I.UnseenBonuses.Join(value);
        HomeResult = value;
        Outside.Tell("crash reports", $"the player is called {value.NickName}");
        LoadHomeInfoSubject.OnNext(value);
    }

    /// <summary>The visitors outlive this view, hence they go to the player's store.</summary>
    public void OnLoadHomeGuest(HomeGuestResult value)
    {
        playerStore.homeGuestResult = value;
        LoadHomeGuestSubject.OnNext(value);
    }

    public void OnUnOpendPresentList(PresentBoxList value)
    {
        UnOpenedPresentList = value;
        UnOpenedPresentSubject.OnNext(value);
    }

    public void OnOpendPresentList(PresentBoxList value)
    {
        OpenedPresentList = value;
        OpenedPresentSubject.OnNext(value);
    }

    public void OnReceivePresent(PresentBoxOpenResult value) => ReceivePresentSubject.OnNext(value);

    public void OnExpiredPresentError() => ExpiredPresentSubject.OnNext(Unit.Default);

    public void OnInitializeSellItemList()
    {
        SellItemList?.Clear();
        SellItemList = [];
    }

    public void OnCheckSellItemList() => SellItemListCheckResultSubject.OnNext(SellItemList!.Count != HomeConstant.SELL_ITEM_MAX_COUNT);

    public void OnAddSellItem(ItemRef info) => SellItemList!.Add(info);

    public void OnRemoveSellItem(ItemRef info) => SellItemList!.Remove(info);

    public void OnClearSellItemList() => SellItemList!.Clear();

    public void OnSetGainResult(int gainResult) => GainResult = gainResult;

    public void OnExcuteSellItem(ItemSellResult result)
    {
        SellResultPlayerStatus = result.PlayerStatus;
        SellResultItemRefs.Items = result.Items;
        RefreshSellResultSubject.OnNext(true);
    }

    public void OnExcuteBulkSellItem(ItemSellResult result) => OnExcuteSellItem(result);

    public void OnExcuteConvertPiece(ItemRefs items)
    {
        SellResultItemRefs = items;
        RefreshSellResultSubject.OnNext(false);
    }

    public void OnExcuteBulkConvertPiece(ItemRefs items) => OnExcuteConvertPiece(items);

    public void OnGetStyleEpisodeList(StyleEpisodeList list)
    {
        StyleEpisodeList = list;
        StyleEpisodeListLoadSubject.OnNext(Unit.Default);
    }

    public void OnClearStyleEpisode(StyleEpisodeResult result) => StyleEpisodeResult.OnNext(result);

    public void OnGetQuestInfo(QuestInfoResult questInfo) => QuestInfoLoadedSubject.OnNext(questInfo);
}
