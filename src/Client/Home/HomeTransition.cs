using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>A button of the town that leads elsewhere. It is out of sight while there is nothing at the other end.</summary>
public sealed class HomeTransition : Component
{
    public enum TransitionType
    {
        MENU = 0,
        INFORMATION = 1,
        PRESENT = 2,
        MISSION = 3,
        GUILD = 4,
        QUEST = 5,
    }

    [Inject]
    PaneManager paneManager = null!;

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    InformationAction informationAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    public TransitionType type;

    Action<Action>? allinAction;
    GameObject? blockMask;

    Action? Way =>
        type switch
        {
            TransitionType.MENU => () => Leave(() => paneManager.ChangePane<HomeMenuPane>()),
            TransitionType.INFORMATION => () => informationAction.OpenInformationDialog(WebAssetDialog.PageType.Information),
            TransitionType.PRESENT => () => Leave(() => paneManager.ChangePane<HomePresentPane>()),
            TransitionType.MISSION => () =>
                dialogManager.OpenDialog<MissionTopDialog, MissionTopDialog.Argument>(
                    new() { OnClose = () => notifyAction.GetMissionNotifyInfo() }
                ),
            TransitionType.GUILD => () => Leave(() => viewManager.ChangeView<Guild.GuildView>()),
            TransitionType.QUEST when ScreenDirectory.Find(ScreenDirectory.QUEST) is { } quest => () => GoToQuests(quest),
            _ => null,
        };

    public void Initialize(Action<Action> allinAction, GameObject blockMask) =>
        (this.allinAction, this.blockMask) = (allinAction, blockMask);

    protected override void OnStarted()
    {
        GameObject.SetActive(Way != null);
        Need<StandardButton>().OnClick(() => Way?.Invoke());
    }

    /// <summary>Nothing else can be touched until the bars have moved and the next screen is there.</summary>
    void Leave(Action change)
    {
        blockMask?.SetActive(true);
        allinAction?.Invoke(change);
    }

    void GoToQuests(ViewInfo quest)
    {
        using var loading = LoadingViewManager.I.Show(LoadingType.Diamond);
        viewManager.ChangeView(quest);
    }
}
