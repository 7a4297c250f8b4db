/*
 * Defines the four kinds of quest banner, each with its own template and a nested Factory that
 * clones it, fills it and returns it ready for the list. They differ in what they charge and
 * announce: battles take tickets or campaign stamina, stories show no cost, trials ignore stamina
 * campaigns, and the festival counts rounds. Campaign marks of battles and trials stay hidden
 * until StartCampaignAnimation is called on the finished banner.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>A battle: costs tickets, or stamina that a campaign may lower.</summary>
public sealed class QuestBannerBattleButton : QuestBannerButton
{
    const string PATH = "Prefab/Quest/BannerBattle";

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image requireResourceImage = null!;
    public Text requireCountText = null!;
    public RichTextFormat campainStaminaText = null!;
    public Animator campainStaminaAnimator = null!;

    /// <summary>
    /// Stays false for a quest paid with tickets, because SetUseResourceCount returns before
    /// setting it; the stamina mark then never shows.
    /// </summary>
    bool isCampaignStamina;

    [Template(PATH)]
    static GameObject Build() => Build<QuestBannerBattleButton>(QuestSkin.BattleBanner, b =>
        {
            b.campainStaminaText = Label.Of(Theme.Small).Formatted("消費スタミナ{0}%");
            // Takes place 1, leaving place 0 to the reward mark, since a battle can have both
            // campaigns at once.
            b.campainStaminaAnimator = CampaignMark(1, Theme.Gain, b.campainStaminaText.Need<Text>());
            b.rewardUpTextAnimator = RewardUpMark();
            return [Rewards(b), Cost(out b.requireResourceImage, out b.requireCountText), b.rewardUpTextAnimator, b.campainStaminaAnimator];
        });

    public void SetUseResourceCount(IQuest quest, List<int> campaignEffectIds)
    {
        if (quest.CostsTickets())
        {
            spriteLoader.SetTicketIcon(requireResourceImage, quest.QuestTicketId);
            // A player with no entry for this ticket counts as holding 0, so any positive cost
            // gets the insufficient colour.
            int held = playerDataStore.TicketsFor(quest)?.Quantity ?? 0;
            ShowCost(requireCountText, quest.QuestTicketQuantity, held);
            return;
        }
        // The cost shown already includes the campaigns. It is worked out once here, while its
        // colour keeps following the player's stamina.
        ShowStamina(requireCountText, QuestFormula.Stamina(quest, campaignEffectIds, CampaignEffectContainer.Array));
        isCampaignStamina = QuestFormula.StaminaEffect(campaignEffectIds, CampaignEffectContainer.Array) != null;
        // Running the formula on a base cost of 100 turns its result into a percentage: a campaign
        // that halves the cost gives 50, and the mark reads 消費スタミナ50%.
        campainStaminaText.SetStrings(QuestFormula.Stamina(100, campaignEffectIds, CampaignEffectContainer.Array).ToString());
    }

    /// <summary>
    /// The base class handles the reward mark and this adds the stamina mark. Both flags come from
    /// the setters that Create calls, so a banner made by the factory is ready for this.
    /// </summary>
    public override void StartCampaignAnimation()
    {
        base.StartCampaignAnimation();
        campainStaminaAnimator.GameObject.SetActive(isCampaignStamina);
    }

    public sealed class Factory(Context container)
    {
        public QuestBannerBattleButton Create(IQuest quest, List<int> campaignEffectIds)
        {
            var made = Instantiate<QuestBannerBattleButton>(container, PATH, quest, quest.IsClear);
            made.SetUseResourceCount(quest, campaignEffectIds);
            made.SetItem(quest, campaignEffectIds);
            return made;
        }
    }
}

/// <summary>A story: free, and without campaigns.</summary>
public sealed class QuestBannerStoryButton : QuestBannerButton
{
    const string PATH = "Prefab/Quest/BannerStory";

    /// <summary>
    /// No campaign mark is built, so rewardUpTextAnimator stays null and StartCampaignAnimation
    /// does nothing for a story.
    /// </summary>
    [Template(PATH)]
    static GameObject Build() =>
        Build<QuestBannerStoryButton>(QuestSkin.StoryBanner, b =>
            [Rewards(b), Label.Remark("ストーリー").Aligned(TextAlignment.MiddleRight).At(Pin.BottomRight, 30, 26)]
        );

    public sealed class Factory(Context container)
    {
        public QuestBannerStoryButton Create(IQuest quest)
        {
            var made = Instantiate<QuestBannerStoryButton>(container, PATH, quest, quest.IsClear);
            // The empty effect list means that no campaign is passed on to the reward icons.
            made.SetItem(quest, []);
            return made;
        }
    }
}

/// <summary>A trial: always costs its full stamina.</summary>
public sealed class QuestBannerTrialButton : QuestBannerButton
{
    const string PATH = "Prefab/Quest/BannerTrial";

    public Text staminaText = null!;

    [Template(PATH)]
    static GameObject Build() =>
        Build<QuestBannerTrialButton>(QuestSkin.TrialBanner, b =>
            [Rewards(b), Cost(out _, out b.staminaText), b.rewardUpTextAnimator = RewardUpMark()]
        );

    public sealed class Factory(Context container)
    {
        public QuestBannerTrialButton Create(IQuest quest, List<int> campaignEffectIds)
        {
            var made = Instantiate<QuestBannerTrialButton>(container, PATH, quest, quest.IsClear);
            // Uses the quest's plain stamina instead of QuestFormula, so campaign effects reach
            // only the rewards of a trial, through SetItem below.
            made.ShowStamina(made.staminaText, quest.Stamina);
            made.SetItem(quest, campaignEffectIds);
            return made;
        }
    }
}

/// <summary>The festival: shows the rounds won this week in place of rewards.</summary>
public sealed class QuestBannerBattleFesButton : QuestBannerButton
{
    const string PATH = "Prefab/Quest/BannerBattleFes";

    public Text staminaText = null!,
        nowClearRoundText = null!,
        maxClearRoundText = null!;
    public GameObject completeObject = null!;

    [Template(PATH)]
    static GameObject Build() => Build<QuestBannerBattleFesButton>(QuestSkin.FestivalBanner, b =>
        {
            // This row takes the place and size that Rewards uses in the other banners. As Rewards
            // isn't called, the captions stay null and rewardItems stays empty.
            var rounds = Stack.Across(
                Theme.NarrowGap,
                Label.Remark("クリアラウンド").Wide(160),
                b.nowClearRoundText = Label.Of(Theme.Proud).Fitted().Named("ClearRound"),
                Label.Remark("/").Fitted(),
                b.maxClearRoundText = Label.Heading().Fitted()
            );
            // No seal stands beside its long name.
            b.questNameText.Wide(450);
            // Uses the look of a campaign mark, but SetClearCount switches it, not
            // StartCampaignAnimation.
            b.completeObject = CampaignMark(1, Theme.Crimson, Label.Of(Theme.Small, "COMPLETE")).GameObject;
            return [rounds.Sized(330, 54).At(Pin.BottomLeft, LEFT, 17), Cost(out _, out b.staminaText), b.completeObject];
        });

    /// <summary>
    /// The mark needs equal counts: 3 of 10 rounds hides it, 10 of 10 shows it. Calling this again
    /// updates both numbers and the mark together.
    /// </summary>
    public void SetClearCount(int now, int max)
    {
        nowClearRoundText.Value = now.ToString();
        maxClearRoundText.Value = max.ToString();
        completeObject.SetActive(now == max);
    }

    public sealed class Factory(Context container)
    {
        public QuestBannerBattleFesButton Create(IQuest quest, int clearCount)
        {
            // The festival passes false whatever the quest's state, so the clear seal stays off
            // and the COMPLETE mark reports progress instead.
            var made = Instantiate<QuestBannerBattleFesButton>(container, PATH, quest, isClear: false);
            made.ShowStamina(made.staminaText, quest.Stamina);
            // The upper number is the battle's round count, looked up by the quest's BattleId;
            // without an entry it falls back to 0.
            made.SetClearCount(clearCount, BattleContainer.Get(quest.BattleId)?.round_count ?? 0);
            return made;
        }
    }
}
