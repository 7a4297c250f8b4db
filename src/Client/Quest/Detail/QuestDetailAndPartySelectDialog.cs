/*
 * Prepares the last choice before a battle and starts it. DialogPrepare fills in the rewards, the
 * boss and the party pages; from then on the scroll view reports each party it shows to
 * DisplayPartyInfo, which updates the header and the advice. A tap on the start button goes
 * through QuestStart, which may renew the view, send the player home or ask about tickets before
 * ChangeQuestView opens the battle. The party that fights is the one selected in the scroll view
 * at that moment, so the list order must match the pages.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using ItemRef = Orvane.Model.Api.ItemRef;

namespace Orvane.Quest;

/// <summary>The last screen before a battle: its boss and rewards, and the party that is to fight.</summary>
[DialogManifest("Quest/QuestDetailAndPartySelectDialog")]
public sealed partial class QuestDetailAndPartySelectDialog
    : DialogBase<QuestDetailAndPartySelectDialog, QuestDetailAndPartySelectDialog.Argument>
{
    public sealed class Argument
    {
        /// <summary>
        /// Pages and list share their order: DisplayPartyInfo and ChangeQuestView both look parties
        /// up here by position.
        /// </summary>
        public List<Model.Party> PartyList = [];
        public Area Area = null!;
        public IQuest Quest = null!;
        /// <summary>
        /// Only handed on to the battle; whether the area is closed now is asked of Area itself.
        /// </summary>
        public int? AreaClosedAt;
        /// <summary>
        /// Called when the area turns out to be closed at the tap on start. When null, that tap
        /// only plays its sound.
        /// </summary>
        public Action? BackHomeAction;

        /// <summary>Gets the number of tickets, the player's stack, and what to do on yes.</summary>
        public Action<int, ItemRef, Action>? ShowTicketUseDialogAction;
    }

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public StandardButton cancelButton = null!,
        questStartButton = null!,
        bossInfoButton = null!;
    public Text questName = null!,
        partyNo = null!,
        partyName = null!,
        combatCapabilityText = null!,
        weakPartyText = null!,
        bossNameText = null!,
        bossSpeciesText = null!;
    public QuestPartySelectDialogScrollRect scrollRect = null!;
    public Image bossIconImage = null!;
    public GameObject bossParent = null!,
        dropItemsParent = null!,
        firstRewardParent = null!;
    public RewardItems dropItems = null!,
        firstRewards = null!;

    public StandardButton QuestStartButton => questStartButton;

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>Other campaigns run now. The map behind it opens anew, on the same quest.</summary>
    protected override void OnNewDay() => Close();

    protected override void DialogPrepare(Argument argument)
    {
        questName.Value = argument.Quest.Name;
        DisplayDropRewardIcon(argument.Quest, argument.Area.CampaignEffectIds);
        DisplayFirstRewardIcon(argument.Quest);
        DisplayBoss(argument.Quest);
        // The line is shown for a quest that asks for power, even while its text is empty.
        // DisplayPartyInfo writes the text and colour per party.
        weakPartyText.Show(argument.Quest.PowerAsked() > 0);
        // FindIndex gives -1 when no party has the number used last, and Math.Max turns that into
        // the first page.
        int latest = argument.PartyList.FindIndex(party => party.PartyNumber == playerDataStore.LatestPartyNumber);
        // Assigned before Initialize, so that a page reported while the pages are being set up
        // already reaches the header.
        scrollRect.ScrollAddAction = DisplayPartyInfo;
        scrollRect.Initialize(argument.PartyList, Math.Max(0, latest), argument.Area.id);
    }

    protected override bool DialogStartDelegate() => scrollRect.pager.FillNeighbour();

    protected override void DialogStart()
    {
        cancelButton.OnClick(Close);
        questStartButton.OnClick(QuestStart);
        EarlyTouch.PassOn(questStartButton.GameObject);
    }

    /// <summary>
    /// The number counts from 1, so party 3 is shown as "03" and read from PartyList[2].
    /// </summary>
    void DisplayPartyInfo(int no, string name, int combatCapability)
    {
        partyNo.Value = no.ToString("D2");
        partyName.Value = name;
        combatCapabilityText.Value = combatCapability.Grouped();
        // The total and the advice share one colour. A power equal to the one asked for is enough:
        // with 5,000 asked, 4,999 is marked as a loss and 5,000 is not.
        combatCapabilityText.Color = weakPartyText.Color = combatCapability < Arg.Quest.PowerAsked() ? Theme.Loss : Theme.Ink;
        weakPartyText.Value = new PartyAdvice(Arg.PartyList[no - 1], playerDataStore).Before(Arg.Quest, combatCapability);
    }

    /// <summary>All that a clear may bring, each thing once: drops, guaranteed rewards, and what a campaign adds.</summary>
    internal static List<PromisedReward> DropRewards(IQuest quest, List<int> campaignEffectIds)
    {
        // A quest without drop groups promises nothing here, even if it has guaranteed rewards or
        // a campaign would add some.
        if (quest.DropGroupIds.Count == 0)
            return [];
        // Takes only effects that add drops and that are among the given ids. The query is lazy
        // and runs once, when the list below is built.
        var added = CampaignEffectContainer
            .Array.Where(effect => effect.campaign_type == CampaignType.AdditionalDrop && campaignEffectIds.Contains(effect.id))
            .SelectMany(effect => effect.drop_group_ids);
        var guaranteed = PromisedReward.Of(quest.GuaranteedRewardTypes, quest.GuaranteedRewardIds, quest.GuaranteedRewardQuantities);
        // DistinctBy keeps the first of equal keys, so the order decides which entry survives: a
        // thing that both drops and is guaranteed appears as the drop, with that entry's data.
        return
        [
            .. Drops(quest.DropGroupIds).Concat(guaranteed).Concat(Drops(added)).DistinctBy(reward => (reward.GetId(), reward.GetType())),
        ];

        // A group id without a row contributes nothing instead of failing.
        static IEnumerable<PromisedReward> Drops(IEnumerable<int> groupIds) =>
            groupIds.SelectMany(id => DropGroupContainer.Get(id)?.rewards ?? []).Select(drop => new PromisedReward(drop));
    }

    void DisplayDropRewardIcon(IQuest quest, List<int> campaignEffectIds)
    {
        var rewards = DropRewards(quest, campaignEffectIds);
        dropItemsParent.SetActive(rewards.Count > 0);
        // The callback runs per reward with its thumbnail and adds the factor label only for a
        // rate above 0, so ordinary drops stay unmarked.
        dropItems.Initialize(rewards, (reward, thumbnail) =>
        {
            if (quest.BonusRate(reward.GetId(), campaignEffectIds) is not (> 0 and int rate))
                return;
            var label = BonusFactorLabel.Build().At(Pin.TopLeft, -2, -6);
            thumbnail.With(label);
            label.SetFactorRate(rate);
        });
        FitRow(dropItems);
    }

    void DisplayFirstRewardIcon(IQuest quest)
    {
        // Unlike the drops, these are not merged: two equal entries stay two.
        var rewards = PromisedReward.Of(quest.FirstRewardTypes, quest.FirstRewardIds, quest.FirstRewardQuantities);
        firstRewardParent.SetActive(rewards.Count > 0);
        // A cleared quest keeps showing its first rewards, but each under the mark for received
        // ones.
        firstRewards.Initialize(rewards, (_, thumbnail) => thumbnail.With(quest.IsClear ? ObtainedMark() : null));
        FitRow(firstRewards);
    }

    /// <summary>The quest's typical enemy, when one of its rounds has a boss.</summary>
    static (Enemy Enemy, BaseEnemy Kind)? FindBoss(IQuest quest) =>
        BattleContainer.Get(quest.BattleId)?.round_ids.Exists(id => RoundContainer.Get(id)?.boss_order == 1) == true
        && EnemyContainer.Get(quest.TypicalEnemyId) is { } enemy
        && BaseEnemyContainer.Get(enemy.base_enemy_id) is { } kind
            ? (enemy, kind)
            : null;

    /// <summary>
    /// Hides the whole panel without a boss and returns before anything is loaded. With one, the
    /// panel and the detail dialog use the same Argument, so both show the same name and species.
    /// </summary>
    void DisplayBoss(IQuest quest)
    {
        var boss = FindBoss(quest);
        bossParent.SetActive(boss != null);
        if (boss is not var (enemy, kind))
            return;
        var detail = QuestEnemyDetailDialog.Argument.Of(enemy, kind);
        bossNameText.Value = detail.BossName;
        bossSpeciesText.Value = detail.Species;
        // Both the bundle and the file name are formed from the kind's illustration number, not
        // from the enemy's id.
        spriteLoader.Set(
            bossIconImage,
            string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, kind.illust),
            string.Format(AssetConstant.BOSS_ICON_ASSET_FILE, kind.illust)
        );
        bossInfoButton.OnClick(() => dialogManager.OpenDialog<QuestEnemyDetailDialog, QuestEnemyDetailDialog.Argument>(detail));
    }

    void QuestStart()
    {
        // The seconds until the new day is noticed: the server already takes another price than the quest was shown with.
        if (!Arg.Area.CampaignEffectIds.SequenceEqual(QuestUtil.CampaignEffectsOf(Arg.Area.id)))
        {
            // Stops here without a battle or a sound: the view is rebuilt with the current
            // campaigns and the player has to choose again.
            viewManager.CurrentView!.Renew();
            return;
        }
        var quest = Arg.Quest;
        // Asked anew at the tap, because the area may have closed while the dialog was open.
        var obstacle = QuestObstacles.Find(quest, Arg.Area.IsClosed(), null, playerDataStore, QuestObstacle.Closed, QuestObstacle.Tickets);
        if (obstacle == QuestObstacle.Closed)
            Arg.BackHomeAction?.Invoke();
        else if (obstacle == null && quest.CostsTickets())
            Arg.ShowTicketUseDialogAction?.Invoke(quest.QuestTicketQuantity, playerDataStore.TicketsFor(quest)!, ChangeQuestView);
        else
        {
            ChangeQuestView();
            return;
        }
        // Reached only when no battle starts at once. ChangeQuestView plays the start sound
        // itself, so its branch returns first and the two never overlap.
        MediaManager.I.PlaySE("se_decision_normal");
    }

    /// <summary>The dialog stays open; the change of view removes it.</summary>
    void ChangeQuestView()
    {
        MediaManager.I.PlaySE("se_quest_start");
        // The battle gets the party's own number, not its position: the page at index 0 may hold a
        // party with any number.
        var battle = new BattleSceneArgument
        {
            questId = Arg.Quest.Id,
            partyNumber = Arg.PartyList[scrollRect.SelectIndex].PartyNumber,
            closedAt = Arg.AreaClosedAt,
        };
        LoadingViewManager.I.SetPlayerRank(playerDataStore.PlayerRank.Value);
        // Held until the method ends, so the loading screen is up while the view change is
        // requested.
        using var loading = LoadingViewManager.I.Show(LoadingType.BattleStart);
        viewManager.ChangeView<BattleTopView, BattleSceneArgument>(battle, LoadingType.Freeze);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        // The store and the action are resolved from the current view's context, as the dialog has
        // no such fields injected.
        var services = Context.For(viewManager.CurrentView!.GameObject);
        var store = services.Resolve<QuestStore>();
        var quest = MainQuestContainer.Array.First(quest => FindBoss(quest) != null);
        // Subscribes before the list is requested below, so that a quick answer is not missed.
        // Take(1) keeps a later reload from calling back again.
        store
            .PartyListLoadSubject.Take(1)
            .Subscribe(_ =>
                callback(
                    new()
                    {
                        PartyList = store.PartyList!,
                        Area = QuestUtil.GetArea(quest.id)!,
                        Quest = quest,
                    }
                )
            );
        services.Resolve<QuestAction>().GetPartyList();
    }
}
