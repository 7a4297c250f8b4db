using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.UI;
using R3;
using static Orvane.MissionConstant;

namespace Orvane.Home;

/// <summary>The player's missions in four tabs, and the receipt of their rewards.</summary>
[DialogManifest("Mission/MissionTopDialog")]
public sealed class MissionTopDialog : DialogBase<MissionTopDialog, MissionTopDialog.Argument>
{
    public sealed class Argument
    {
        /// <summary>Opens on the event tab, with the sub-tab of EventMissionTabId.</summary>
        public bool IsEvent;
        public int EventMissionTabId;
        public Action? OnClose;
    }

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    MissionAction missionAction = null!;

    [Inject]
    MissionStore missionStore = null!;

    [Inject]
    ReceiveDialogSelector receiveDialogSelector = null!;

    /// <summary>All three in the order of <see cref="MissionType"/>.</summary>
    public Tab[] missionTabs = [];
    public GameObject[] tabBadges = [];
    public MissionCommonTab[] lists = [];
    public MissionEventTabContainer missionEventTab = null!;
    public StandardButton allGetButton = null!,
        closeButton = null!;

    MissionPage[] commonPages = [];
    List<MissionPage> eventPages = [];
    MissionType shownType;
    int eventMissionTabId;

    /// <summary>The game's day whose missions are shown.</summary>
    DateOnly day;

    /// <summary>The shown tab has no badge, except after a receipt that has left something on it.</summary>
    bool hasReceivedOnTab;
    bool isCreateComplete;

    /// <summary>What the last receive request asked for.</summary>
    (MissionPage Page, List<int> Ids, bool IsForced) receipt;

    MissionPage ShownPage =>
        shownType == MissionType.EVENT
            ? eventPages.Find(page => page.EventTabId == eventMissionTabId) ?? eventPages[0]
            : commonPages[(int)shownType];

    /// <summary>Everything that can be received is received at once, on whatever tab it stands.</summary>
    MissionPage WholeBook => new(MissionType.ALL, [.. commonPages.Concat(eventPages).SelectMany(page => page.Missions)]);

    [Template]
    static GameObject Build() =>
        Frame.Dialog<MissionTopDialog>(
            "ミッション",
            d =>
            {
                d.missionEventTab = MissionEventTabContainer.Build();
                d.lists = [MissionCommonTab.Build(), MissionCommonTab.Build(), MissionCommonTab.Build(), d.missionEventTab.list];
                d.missionTabs =
                [
                    Tabs.Tab("デイリー", d.lists[0]),
                    Tabs.Tab("ウィークリー", d.lists[1]),
                    Tabs.Tab("累計", d.lists[2]),
                    Tabs.Tab("イベント", d.missionEventTab),
                ];
                d.tabBadges = Array.ConvertAll(d.missionTabs, HomeParts.Badge);
                var book = Tabs.Book(d.missionTabs).High(880);
                book.Need<SizeFitter>().Enabled = false;
                return [book, Buttons.YesNo(out d.allGetButton, out d.closeButton, "一括受取", "閉じる")];
            },
            width: 716
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        isCreateComplete = hasReceivedOnTab = false;
        shownType = argument.IsEvent ? MissionType.EVENT : MissionType.DAILY;
        eventMissionTabId = argument.EventMissionTabId;
        for (var type = MissionType.DAILY; (int)type < MISSION_TAB_COUNT; type++)
        {
            var own = type;
            missionTabs[(int)type].AddValueChangedAction(() => OnTabChanged(own));
        }
        missionStore.MissionListSubject.Subscribe(_ => RefreshMissionList()).AddTo(UntilClosed);
        missionStore.MissionReceivedResultSubject.Subscribe(_ => OnReceived(missionStore.MissionReceivedResult!)).AddTo(UntilClosed);
        missionAction.GetAllMissionList().IfRefusedClose(this);
    }

    protected override void OnNewDay() => missionAction.GetAllMissionList().IfRefusedStay();

    protected override bool DialogStartDelegate() => isCreateComplete;

    protected override void DialogStart()
    {
        allGetButton.OnClick(() => Receive(WholeBook, WholeBook.ReceivableIds()));
        closeButton.OnClick(Close, "se_decision_normal");
    }

    void RefreshMissionList()
    {
        commonPages = MissionPage.Common(missionStore.MissionList!);
        eventPages = MissionPage.Events(missionStore.MissionList!);
        day = Season.DayAt(TimeManager.Now);
        if (shownType == MissionType.EVENT && eventPages.Count == 0)
            shownType = MissionType.DAILY;
        missionTabs[(int)MissionType.EVENT].SetInteractable(eventPages.Count > 0);
        missionTabs[(int)shownType].SelectAlone();
        Refresh();
        isCreateComplete = true;
    }

    void OnTabChanged(MissionType type)
    {
        if (type == shownType)
            return;
        (shownType, eventMissionTabId, hasReceivedOnTab) = (type, 0, false);
        Refresh();
    }

    void ViewSubTab(int id)
    {
        if (id == ShownPage.EventTabId)
            return;
        eventMissionTabId = id;
        Refresh();
    }

    void Refresh()
    {
        var page = ShownPage;
        if (shownType == MissionType.EVENT)
            missionEventTab.Show(eventPages, page, ViewSubTab);
        lists[(int)shownType].SetMissionList(page, Receive);
        allGetButton.Interactable = WholeBook.HasReceivable;
        foreach (var common in commonPages)
            tabBadges[(int)common.Type].SetActive(common.HasReceivable && (common.Type != shownType || hasReceivedOnTab));
        tabBadges[(int)MissionType.EVENT].SetActive(shownType != MissionType.EVENT && eventPages.Exists(one => one.HasReceivable));
    }

    void Receive(MissionPage page, List<int> ids)
    {
        receipt = (page, ids, IsForced: false);
        missionAction.SoftReceiveMissionReward(page.Type, ids, page.EventTabId).OnApplicationError(_ => TellNothingReceived());
    }

    void ForceReceive()
    {
        receipt.IsForced = true;
        missionAction
            .ForceReceiveMissionReward(receipt.Page.Type, receipt.Ids, receipt.Page.EventTabId)
            .OnApplicationError(_ => TellNothingReceived());
    }

    void OnReceived(MissionReceiveResult result)
    {
        if (result.OverflowedIds is { Count: > 0 } && !receipt.IsForced)
            OpenOverflowDialog(result.OverflowedIds);
        else if (result.Rewards is { Count: > 0 })
            OpenReceiveDialog(result);
        else
            TellNothingReceived();
    }

    void OpenOverflowDialog(List<int> overflowedIds) =>
        dialogManager.OpenDialog<MissionRewardOverflowDialog, MissionRewardOverflowDialog.Argument>(
            new(receipt.Page.Type, receipt.Page.IsEventDaily, receipt.Page.ConvertMissionIdsFromIds(overflowedIds), ForceReceive)
        );

    void OpenReceiveDialog(MissionReceiveResult result)
    {
        hasReceivedOnTab = true;
        playerDataAction.UpdateAfterAllReceive(result.Rewards);
        // Receiving counts towards other missions, on any tab; only the server knows which it has completed.
        missionAction.GetAllMissionList().OnApplicationError(_ => RefreshMissionList());
        var arrived = result.Rewards.FindAll(reward => reward.Quantity > 0);
        receiveDialogSelector.OpenReceiveResultDialog(
            new()
            {
                RewardList = arrived,
                StyleRewardList = result.StyleRewards,
                FailedCount = result.Rewards.Count - arrived.Count,
            }
        );
    }

    void TellNothingReceived()
    {
        var asked = day;
        // The new list tells whether the day has ended, which sends its rewards to the present box.
        missionAction.GetAllMissionList().OnSuccess(_ => RunTied(Tell())).OnApplicationError(_ => RunTied(Tell()));

        IEnumerator Tell()
        {
            // The list makes its cells in the next frame, and the message covers it with a picture of what is there.
            yield return null;
            if (day > asked)
                dialogManager.OpenMessage("日付の変更", "受け取っていない報酬は、\nプレゼントボックスへ送りました。", "OK");
            else
                dialogManager.OpenMessage("受取失敗", "報酬を受け取れませんでした。\nミッションの一覧を、もう一度ご確認ください。", "OK");
        }
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        foreach (var list in lists)
            list.Clear();
        Arg.OnClose?.Invoke();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
