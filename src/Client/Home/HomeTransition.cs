/*
 * Turns a tap on a town button into one of six ways out, picked by `type` when the component
 * starts. Menu, presents and guild go through `Leave`, which raises the mask and hands the screen
 * change to the callback given to `Initialize`. Information and missions open dialogs over the
 * town, and quests change the view directly. The mission way also listens for received rewards, so
 * that the present and mission badges stay current.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>A button of the town that leads elsewhere.</summary>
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

    [Inject]
    MissionStore missionStore = null!;

    [Inject]
    HomeAction homeAction = null!;

    [Inject]
    HomeStore homeStore = null!;

    /// <summary>
    /// Set this before `OnStarted`, which evaluates `Way` once; a later change does not alter the
    /// tap.
    /// </summary>
    public TransitionType type;

    Action<Action>? allinAction;
    ScreenCover? blockMask;

    /// <summary>
    /// Quests are the default arm, so a value outside the enum leads there too.
    /// </summary>
    Action Way =>
        type switch
        {
            TransitionType.MENU => () => Leave(() => paneManager.ChangePane<HomeMenuPane>()),
            TransitionType.INFORMATION => () => informationAction.OpenInformationDialog(WebAssetDialog.PageType.Information),
            TransitionType.PRESENT => () => Leave(() => paneManager.ChangePane<HomePresentPane>()),
            TransitionType.MISSION => OpenMissions,
            TransitionType.GUILD => () => Leave(() => viewManager.ChangeView<Guild.GuildView>()),
            _ => GoToQuests,
        };

    /// <summary>
    /// May follow `OnStarted` but must precede the tap: `Leave` reads both fields then, and without
    /// the callback the change never runs.
    /// </summary>
    public void Initialize(Action<Action> allinAction, ScreenCover blockMask) =>
        (this.allinAction, this.blockMask) = (allinAction, blockMask);

    protected override void OnStarted() => Need<StandardButton>().OnClick(Way);

    /// <summary>Nothing else can be touched until the bars have moved and the next screen is there.</summary>
    void Leave(Action change)
    {
        blockMask?.Set(true);
        allinAction?.Invoke(change);
    }

    void OpenMissions()
    {
        // Equipment that has no room goes to the present box, whose badge stays in sight behind the dialog.
        var receipts = missionStore.MissionReceivedResultSubject.Subscribe(_ =>
        {
            if (missionStore.MissionReceivedResult!.SendToPresentBox)
                CountPresents();
        });
        // Closing the dialog ends the subscription; tying it to the button covers the button being
        // destroyed first.
        receipts.AddTo(this);
        dialogManager.OpenDialog<MissionTopDialog, MissionTopDialog.Argument>(
            new()
            {
                OnClose = () =>
                {
                    receipts.Dispose();
                    notifyAction.GetMissionNotifyInfo();
                },
            }
        );
    }

    /// <summary>
    /// The list is read only after the request succeeds. Three boxes give a badge count of 3.
    /// </summary>
    void CountPresents() =>
        homeAction
            .GetUnOpenedPresentBox()
            .OnSuccess(_ => notifyAction.SetPresentNotifyInfo(new() { Count = homeStore.UnOpenedPresentList!.PresentBoxes.Count }));

    void GoToQuests()
    {
        using var loading = LoadingViewManager.I.Show(LoadingType.Diamond);
        viewManager.ChangeView<Quest.QuestView>();
    }
}
