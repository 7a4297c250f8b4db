/*
 * Provides the common body of all quest banners: the layout, the quest's name and state, the
 * reward icons and the colouring of costs. A derived class registers a template through Build,
 * passing a function that adds its own parts, and its factory calls Instantiate and then the
 * setters it needs. Parts that a kind of banner leaves out stay null or empty, and the shared
 * methods skip them. SetItem works out whether a reward is raised, and StartCampaignAnimation
 * shows that later.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Quest;

/// <summary>A quest in the list: a ticket with its name, some of its rewards, and a mark once it is cleared.</summary>
public abstract class QuestBannerButton : SlidingRow
{
    /// <summary>Where the ticket's stub ends.</summary>
    protected const float LEFT = 124;

    /// <summary>
    /// Further rewards are dropped, since SetItem pairs icons with rewards and stops at the shorter
    /// list.
    /// </summary>
    const int REWARD_SLOTS = 3;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    public Text questNameText = null!,
        conditionsText = null!;
    public GameObject clearIcon = null!,
        conditions = null!;
    public RewardIcon[] rewardItems = [];

    /// <summary>What kind of rewards the icons show.</summary>
    public GameObject? firstClearText,
        dropItemText;
    public Animator? rewardUpTextAnimator;

    /// <summary>
    /// Written by SetItem and read by StartCampaignAnimation, so SetItem has to run first.
    /// </summary>
    bool isRewardUp;

    /// <param name="own">What this kind of banner adds.</param>
    protected static GameObject Build<T>(SkinPiece ticket, Func<T, UiPart[]> own)
        where T : QuestBannerButton, new()
    {
        var b = Build<T>(ticket, slideFrom: Canvas.Width);
        // The name is made before own runs, because a derived banner may adjust it, as the
        // festival does with its width.
        b.questNameText = Label.Of(Theme.Name with { Size = TextSize.Large }).Wide(390).At(Pin.TopLeft, LEFT, 17);
        b.conditionsText = Label.Of(Theme.OnDark with { Size = TextSize.Body }).Centered().Filling();
        b.button.With(b.questNameText)
            .With(own(b))
            .With(
                b.conditions = QuestSkin
                    .RowShade.Make(Skin.DarkPanel.Make(b.conditionsText).Sized(344, 56).At(Pin.BottomLeft, LEFT - 6, 16))
                    .GameObject,
                b.clearIcon = QuestSkin.ClearSeal.Make().At(Pin.TopRight, -6, -6).GameObject
            );
        return b.GameObject;
    }

    protected static RowLayout Rewards(QuestBannerButton b)
    {
        b.rewardItems = [.. Enumerable.Range(0, REWARD_SLOTS).Select(_ => RewardIcon.Build())];
        // Both captions start inactive; SetItem turns on at most one of them, which then takes its
        // place in the row before the icons.
        b.firstClearText = Caption("初回報酬", Theme.Crimson);
        b.dropItemText = Caption("ドロップ", Theme.Teal);
        var row = Stack.Across(Theme.Gap + 2, [b.firstClearText, b.dropItemText, .. b.rewardItems]);
        return row.Sized(330, 54).At(Pin.BottomLeft, LEFT, 17);

        static GameObject Caption(string text, Color color) =>
            Skin.Tag.Make(Label.Of(Theme.Small, text).Centered().Filling()).Tinted(color).Sized(92, 32).Inactive();
    }

    protected static Image Cost(out Image icon, out Text amount)
    {
        icon = Skin.Stamina.Make().Sized(40, 40).At(Pin.Left, 8);
        amount = Label.Number().Filling(48, 0, 14).Named("Cost");
        return Skin.Inset.Make(icon, amount).Sized(116, 52).At(Pin.BottomRight, 22, 18);
    }

    /// <summary>A waving mark on the banner's upper edge; the place counts from the left.</summary>
    protected static Animator CampaignMark(int place, Color color, Text words)
    {
        // Places are 192 apart, starting at 136: place 0 sits at x 136, place 1 at x 328, so two
        // marks can stand side by side.
        var flag = QuestSkin.CampaignFlag.Make(words.Centered().Filling(8, 0, 18)).Tinted(color).At(Pin.TopLeft, 136 + place * 192, -24);
        flag.Inactive();
        // The swing runs from -1.5 to 1.5 degrees and back in 1.4 seconds. First and last key are
        // equal, so the loop repeats without a jump.
        return flag.Looping(new Clip("Wave").Turn("", (0, -1.5f), (0.7f, 1.5f, Ease.InOutSine), (1.4f, -1.5f, Ease.InOutSine)));
    }

    protected static Animator RewardUpMark() => CampaignMark(0, Theme.Crimson, Label.Of(Theme.Small, "報酬アップ中"));

    protected static T Instantiate<T>(Context container, string path, IQuest quest, bool isClear)
        where T : QuestBannerButton
    {
        var made = container.Instantiate(Templates.Get(path)!).Need<T>();
        made.Name = $"Quest{quest.Id}";
        made.SetQuestName(quest.Name);
        // This also resets the conditions, so a caller that wants to shade the banner must call
        // SetConditions after Instantiate or SetQuestState.
        made.SetQuestState(isClear);
        return made;
    }

    public void SetQuestName(string name) => questNameText.Value = name;

    public void SetQuestState(bool isClear)
    {
        clearIcon.SetActive(isClear);
        SetConditions(false, "");
    }

    /// <summary>Shades a banner that can't be started, and says why.</summary>
    public void SetConditions(bool enable, string conditionsText)
    {
        this.conditionsText.Value = conditionsText;
        conditions.SetActive(enable);
    }

    public void SetItem(IQuest quest, List<int> campaignEffectIds)
    {
        var category = quest.TypicalRewardsCategory;
        // First rewards carry quantities, whereas drops are passed with an empty quantity list.
        // Any other category yields no rewards, which leaves both captions hidden and the icons
        // unset.
        var rewards = category switch
        {
            TypicalRewardsCategory.FirstReward => PromisedReward.Of(
                quest.FirstRewardTypes,
                quest.FirstRewardIds,
                quest.FirstRewardQuantities
            ),
            TypicalRewardsCategory.DropReward => PromisedReward.Of(quest.TypicalRewardTypes, quest.TypicalRewardIds, []),
            _ => [],
        };
        bool isFirst = category == TypicalRewardsCategory.FirstReward;
        firstClearText?.SetActive(rewards.Count > 0 && isFirst);
        dropItemText?.SetActive(rewards.Count > 0 && !isFirst);
        isRewardUp = false;
        // All icons are cleared first because the loop below may not reach each one: with two
        // rewards, the third icon stays unset.
        foreach (var icon in rewardItems)
            icon.UnSet();
        foreach (var (icon, reward) in rewardItems.Zip(rewards))
        {
            icon.SetInfo(reward.GetId(), (int)reward.GetType(), reward.GetQuantity());
            // Only first-clear rewards can be used up, so a cleared quest ticks those and never
            // its drops.
            icon.SetActiveCheckMark(isFirst && quest.IsClear);
            // The |= operator doesn't short-circuit, so SetActiveBonusRate still runs for later
            // icons once one of them has reported a raised reward.
            isRewardUp |= icon.SetActiveBonusRate(reward.GetId(), quest, campaignEffectIds);
        }
    }

    public virtual void StartCampaignAnimation() => rewardUpTextAnimator?.GameObject.SetActive(isRewardUp);

    /// <summary>The cost keeps the colour that fits the player's stamina.</summary>
    protected void ShowStamina(Text text, int cost) =>
        playerDataStore.PlayerStamina.Subscribe(held => ShowCost(text, cost, held)).AddTo(this);

    /// <summary>
    /// Having exactly the cost is enough: for a cost of 10, holding 10 gives the normal colour and
    /// holding 9 the insufficient one. ShowStamina calls this again for each stamina value it
    /// receives, until the banner is destroyed.
    /// </summary>
    protected static void ShowCost(Text text, int cost, int held)
    {
        text.Value = cost.ToString();
        (held < cost ? FontMaterials.I.InsufficientResourceAmount : FontMaterials.I.ResourceAmount)?.Apply(text);
    }
}
