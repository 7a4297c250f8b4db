/*
 * Loads and shows the picture for the current quest and refreshes the header for the current area.
 * Call Initialized first, so that mission points and item counts are heard, then
 * LoadNextQuestBackground, then SetQuestSelectBackground, which waits for the load. Showing also
 * requests the points and items, whose numbers arrive later through the store subscriptions.
 * Disabling drops the subscriptions, the wait and the picture, so the sequence has to be run again
 * afterwards.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Quest;

/// <summary>The picture behind the quest list and what stands above it: episode, time left, help, event missions and exchange.</summary>
public sealed partial class QuestBackgroundManager : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    QuestAction questAction = null!;

    [Inject]
    QuestStore questStore = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    public GameObject backgroundParent = null!,
        battleBackgroundParent = null!,
        titleObject = null!,
        missionMessage = null!,
        exchangeItem = null!;
    public Image battleBackgroundImage = null!,
        bannerBackgroundImage = null!,
        messageExchangeItemImage = null!,
        buttonExchangeItemImage = null!;
    public Text titleNumberText = null!,
        titleNameText = null!,
        missionMessageCaption = null!,
        missionMessageNumberText = null!,
        exchangeItemCountText = null!;
    public AreaCountdown timeLimit = null!;
    public StandardButton detailButton = null!,
        missionButton = null!,
        exchangeButton = null!;

    readonly CompositeDisposable subscriptions = [];
    /// <summary>
    /// Holds the waiting ShowBackground routine, so that hiding or disabling can stop it.
    /// </summary>
    readonly TaskSlot showing = new();
    Sprite? nextQuestSelectBackgroundSprite;

    /// <summary>The picture asked for last; it is held in the sprite cache.</summary>
    (string Bundle, string File)? asked;

    /// <summary>
    /// True once the picture asked for last has arrived; ShowBackground waits on it.
    /// </summary>
    public bool IsLoadEnd { get; private set; }

    /// <summary>
    /// Needs a current area in the store; the methods that refresh the header read it without a
    /// null check.
    /// </summary>
    Area Area => questStore.CurrentArea!;

    IEnumerable<EventMission> EventMissions =>
        EventMissionContainer.Array.Where(row => row.event_mission_tab_id == Area.event_mission_tab_id);

    protected override void OnStarted()
    {
        detailButton.OnClick(ShowDetailDialog);
        missionButton.OnClick(ShowMissionDialog);
    }

    /// <summary>
    /// Clears first, so calling it again doesn't leave two handlers for one event.
    /// </summary>
    public void Initialized()
    {
        subscriptions.Clear();
        subscriptions.Add(questStore.MissionSubject.Subscribe(SetEventPointMissionCount));
        subscriptions.Add(playerDataStore.ItemsLoaded.Subscribe(_ => SetExchangeItemCount()));
    }

    /// <summary>
    /// Forgetting the picture also makes a sprite that arrives late fail the comparison in the load
    /// callback, so it is ignored.
    /// </summary>
    protected override void OnDisabled()
    {
        subscriptions.Clear();
        showing.Stop();
        Hold(null);
        nextQuestSelectBackgroundSprite = null;
    }

    /// <summary>
    /// Releases the earlier picture from the sprite cache before noting the new one. The pattern
    /// doesn't match null, so the first call releases nothing; passing null just lets go.
    /// </summary>
    void Hold((string Bundle, string File)? picture)
    {
        if (asked is var (bundle, file))
            spriteLoader.Clear(bundle, file);
        asked = picture;
    }

    public void LoadNextQuestBackground()
    {
        int banner = questStore.CurrentQuest!.Banner;
        var picture = (
            string.Format(AssetConstant.QUEST_BACKGROUND_ASSET_BUNDLE, banner),
            string.Format(AssetConstant.QUEST_BACKGROUND_IMGAE_FILE, banner)
        );
        // The same picture is loaded or on its way. Going on would release it and start the load
        // again.
        if (asked == picture)
            return;
        Hold(picture);
        IsLoadEnd = false;
        spriteLoader.GetSprite(picture, sprite =>
        {
            // A slow answer for an earlier quest must not replace the newer picture, so the sprite
            // counts just while it is still the one asked for.
            if (asked == picture)
                (nextQuestSelectBackgroundSprite, IsLoadEnd) = (sprite, true);
        });
    }

    /// <summary>Shows the picture as soon as it has come, then calls back.</summary>
    public void SetQuestSelectBackground(Action? callback = null) => showing.Run(ShowBackground(callback));

    IEnumerator ShowBackground(Action? callback)
    {
        // Checks once a frame. Without an earlier LoadNextQuestBackground this keeps waiting.
        while (!IsLoadEnd)
            yield return null;
        // Main battles use the picture with spotlights; other quests, and no quest at all, use the
        // banner picture.
        bool isMainBattle = questStore.CurrentQuest is { QuestCategory: QuestCategory.Main, QuestType: QuestType.Battle };
        battleBackgroundParent.SetActive(isMainBattle);
        bannerBackgroundImage.GameObject.SetActive(!isMainBattle);
        (isMainBattle ? battleBackgroundImage : bannerBackgroundImage).Sprite = nextQuestSelectBackgroundSprite;
        SetActiveQuestSelectBackground(true);
        callback?.Invoke();
    }

    /// <summary>
    /// The header is refreshed when hiding too, so the store needs a current area in both cases.
    /// </summary>
    public void SetActiveQuestSelectBackground(bool active)
    {
        // Otherwise a routine still waiting for its sprite would show the background again after
        // it was hidden.
        if (!active)
            showing.Stop();
        backgroundParent.SetActive(active);
        SetActiveQuestTitle();
        detailButton.GameObject.SetActive(Area.quest_category != QuestCategory.Main);
        timeLimit.Show(Area);
        SetActiveEventMissionButton();
        SetActiveExchangeButton();
    }

    void SetActiveQuestTitle()
    {
        var quest = questStore.CurrentQuest;
        // Without a current quest the comparison is false, which hides the title and the
        // incomplete texts set below.
        titleObject.SetActive(quest?.QuestCategory == QuestCategory.Main);
        titleNumberText.Value = $"第{quest?.NumberOfStoryBanner}話";
        titleNameText.Value = quest?.QuestType == QuestType.Battle ? "Battle Quest" : "Story Quest";
    }

    void SetActiveEventMissionButton()
    {
        // Tab id 0 counts as having no missions, even if master rows carry 0 themselves.
        bool hasMissions = Area.event_mission_tab_id != 0 && EventMissions.Any();
        missionButton.GameObject.SetActive(hasMissions);
        missionMessage.SetActive(hasMissions);
        // Blanks the numbers of the previous area until SetEventPointMissionCount hears a total.
        missionMessageCaption.Value = missionMessageNumberText.Value = "";
        if (hasMissions)
            questAction.GetTotalEventPoint(Area.event_mission_tab_id);
    }

    void SetEventPointMissionCount(int total)
    {
        // Picks the lowest id among the goals still above the total, not the lowest goal, so it
        // relies on ids rising with the goals. With goals 100, 200 and 300 and a total of 120, it
        // finds 200.
        var next = EventMissions.Where(row => row.condition_type == "event_point" && row.condition_value2 > total).MinBy(row => row.id);
        missionMessageCaption.Value = next == null ? "最後の報酬まで" : "次の報酬まで";
        // The subtraction binds before ??, so a goal of 200 and a total of 120 give 80. When no
        // goal is left, the null carries through and becomes 0.
        missionMessageNumberText.Value = (next?.condition_value2 - total ?? 0).Grouped();
    }

    void SetActiveExchangeButton()
    {
        // Both ids are needed: the shop for the button's action, the point for the icon and the
        // count.
        bool hasShop = Area.shop_id != 0 && Area.event_point_id != 0;
        exchangeButton.GameObject.SetActive(hasShop);
        exchangeItem.SetActive(hasShop);
        if (!hasShop)
            return;
        exchangeButton.Need<OpenExchangeShopDialogButtonAction>().Initialize(Area.shop_id);
        // Stands in until ItemsLoaded fires and SetExchangeItemCount writes the amount.
        exchangeItemCountText.Value = "-";
        playerDataAction.GetItems();
        string bundle = string.Format(AssetConstant.ITEM_ASSET_BUNDLE, RewardType.EventPoint);
        string file = string.Format(AssetConstant.ITEM_EVENT_POINT_FILE, Area.event_point_id);
        // The same point icon appears beside the mission goal and beside the amount held.
        spriteLoader.Set(messageExchangeItemImage, bundle, file);
        spriteLoader.Set(buttonExchangeItemImage, bundle, file);
    }

    /// <summary>
    /// An item the player doesn't have counts as 0.
    /// </summary>
    void SetExchangeItemCount() =>
        exchangeItemCountText.Value = (playerDataStore.FindItem(RewardType.EventPoint, Area.event_point_id)?.Quantity ?? 0).Grouped();

    void ShowMissionDialog() =>
        dialogManager.OpenDialog<Home.MissionTopDialog, Home.MissionTopDialog.Argument>(
            new() { IsEvent = true, EventMissionTabId = Area.event_mission_tab_id }
        );

    /// <summary>
    /// Does nothing when the area's help id has no master row.
    /// </summary>
    void ShowDetailDialog()
    {
        if (ScreenInHelpContainer.Get(Area.screen_in_help_id) is { } help)
            HelpDialogHelper.OpenHelpDialogBySize(
                dialogManager,
                new() { title = help.title, helpIds = Tuple.Create(help.id, help.banners) },
                help.size
            );
    }
}
