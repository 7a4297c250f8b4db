using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;
using IEnumerator = System.Collections.IEnumerator;
using Tips = Orvane.Battle.BattleConstant.Tips;

namespace Orvane.Battle;

/// <summary>The result of a won quest, step by step: the player's rank, the styles' experience, the drops and the first clear.</summary>
[DialogManifest("Battle/BattleResultDialog")]
public sealed class BattleResultDialog : ResultDialog<BattleResultDialog, BattleResultDialog.Argument>
{
    public sealed class Argument : ResultArgument
    {
        public required QuestResult result;
        public BattleTips? tips;

        /// <summary>What was learned in the battle: on auto and at double speed it is easily overlooked there.</summary>
        public IReadOnlyList<MasteredSkill> learned = [];

        /// <summary>When the battle began, in Unix seconds: the event abilities of that moment count.</summary>
        public int questCreatedAt;
    }

    const int PARTY_SIZE = 5;
    const float NEWS_WIDTH = WIDTH - 60;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public Animator styleParts = null!;
    public PlayerRank playerRank = null!;
    public StyleExp[] styleExpList = [];
    public DropItemList dropItemList = null!;

    /// <summary>In place of the heading: what was learned and, for beginners, where the experience is spent.</summary>
    public Image news = null!;

    /// <summary>Taken before the player's data is loaded anew.</summary>
    FirstClearDialog.Argument? firstClearArgument;
    string[] newsLines = [];

    [Template]
    static GameObject BuildTemplate() =>
        Build(
            "クエストクリア",
            d => d.playerRank = PlayerRank.Build(),
            d =>
            {
                d.styleExpList = [.. Enumerable.Range(0, PARTY_SIZE).Select(_ => StyleExp.Build())];
                return d.styleParts = Group(
                    Card("スタイル強化EXP", 282, Stack.Row(0, [.. d.styleExpList]).Wide(WIDTH).At(Pin.Bottom, 0, 14))
                        .With(d.news = BattleLook.Tag("", Theme.Crimson, Theme.OnDark).Hemmed(4).Sized(NEWS_WIDTH, 0).At(Pin.Top, 0, -24)),
                    top: 408,
                    READING
                );
            },
            d => d.dropItemList = DropItemList.Build(WIDTH),
            READING
        );

    protected override void DialogPrepare(Argument argument)
    {
        base.DialogPrepare(argument);
        var result = argument.result;
        playerRank.Initialize(result.PlayerGrowth);
        foreach (var (i, slot) in styleExpList.Index())
        {
            slot.Show(i < result.StyleGrowths.Count);
            if (result.StyleGrowths.ElementAtOrDefault(i) is { } growth)
                slot.Initialize(growth, HasEventAbility(growth.Style.StyleId), CanEnhance(growth));
        }
        news.Show(false);
        newsLines = [.. News()];
        dropItemList.SetAcquireItems(result.DropRewards, result.StyleRewards);
        nextAction.retry.Show(!TutorialProgress.IsTutorial());
        if (result.FirstClear && nextAction.retry.Interactable && OpenedStage(argument.questId) is { } stage)
            nextAction.remark.Value = $"「{stage.Title()}」が開きました";

        firstClearArgument =
            result.FirstClear && QuestUtil.GetQuestFirstRewards(argument.questId) is { Count: > 0 } rewards
                ? new() { rewards = rewards, styles = [.. playerDataStore.StyleList] }
                : null;
        playerDataAction.GetPlayerData();
    }

    /// <summary>The better stage of a daily area: who fights this one again spends the day's wins on less.</summary>
    static IQuest? OpenedStage(int questId) =>
        DailyQuestContainer.Get(questId) is { } quest
            ? QuestUtil.GetRequirementQuests(questId).Find(next => next.AreaId == quest.area_id)
            : null;

    /// <summary>Two lines have room above the figures.</summary>
    IEnumerable<string> News()
    {
        var learners = Arg.learned.GroupBy(own => CharacterContainer.Get(own.CharacterId)?.name).ToList();
        bool leadsToDojo = playerDataStore.IsNewToDojo && Arg.result.StyleGrowths.Exists(CanEnhance);
        if (Arg.learned.Count > 2 || learners.Count > 1 && leadsToDojo)
            yield return $"{string.Join('、', learners.Select(skills => skills.Key))}が新しい技を覚えました！";
        else
            foreach (var skills in learners)
                yield return $"{skills.Key}が{string.Concat(skills.Select(own => $"「{SkillContainer.Get(own.SkillId)?.name}」"))}を覚えました！";
        if (leadsToDojo)
            yield return "道場でレベルを上げられます！";
    }

    /// <summary>The player's records don't hold the gain yet.</summary>
    bool CanEnhance(StyleGrowth growth) =>
        !TutorialProgress.IsTutorial()
        && playerDataStore.StyleList.Find(style => style.StyleId == growth.Style.StyleId) is { } owned
        && playerDataStore.CanEnhance(owned, growth.AfterExp);

    bool HasEventAbility(int styleId) =>
        Array.Exists(StyleEventAbilityContainer.Array, row =>
            row.start_at <= Arg.questCreatedAt
            && Arg.questCreatedAt < row.end_at
            && row.area_ids.Contains(QuestUtil.GetAreaId(Arg.questId))
            && row.style_ids.Contains(styleId)
        );

    protected override IEnumerator Play()
    {
        yield return ShowTitle();
        yield return WithSound("se_exp_up", playerRank.Play());
        if (playerRank.IsLevelUp)
            yield return RankUp();

        yield return Enter(styleParts);
        foreach (var slot in styleExpList.Where(slot => slot.IsLive))
            StartTask(slot.Play());
        yield return WithSound("se_parameter_up_2", Wait.Seconds(RESULT_GAUGE_TIME));
        if (newsLines.Length > 0)
        {
            news.GetInChildren<Text>(true)!.Value = string.Join('\n', newsLines);
            news.Sized(NEWS_WIDTH, 26 + 28 * newsLines.Length).Show(true);
            news.Transform.PunchScale(new(0.2f), 0.4f, vibrato: 2);
        }
        yield return Arg.tips?.Offer(Tips.ENHANCE_EXP);

        yield return ShowRewards(dropItemList);
        if (firstClearArgument != null)
            yield return FirstClear(firstClearArgument);
        yield return Finish(Arg.result.SendToPresentBox, Arg.result.QuantityOverflow);
    }

    IEnumerator RankUp()
    {
        MediaManager.I.PlaySE("se_player_lv_up");
        return Wait.ForCallback(closed =>
            dialogManager.OpenDialog<BattleRankUpDialog, BattleRankUpDialog.Argument>(new(Arg.result.PlayerGrowth, closed))
        );
    }

    IEnumerator FirstClear(FirstClearDialog.Argument argument) =>
        Wait.ForCallback(submitted =>
        {
            argument.onSubmit = submitted;
            dialogManager.OpenDialog<FirstClearDialog, FirstClearDialog.Argument>(argument);
        });

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                result = new()
                {
                    PlayerGrowth = new() { AfterExp = 10, Factor = 150 },
                    StyleGrowths =
                    [
                        .. StyleContainer
                            .Array.Take(PARTY_SIZE)
                            .Select(style => new StyleGrowth
                            {
                                AfterExp = 300,
                                Factor = 120,
                                Style = new() { StyleId = style.id },
                            }),
                    ],
                    DropRewards =
                    [
                        new()
                        {
                            Type = (int)RewardType.Weapon,
                            Id = WeaponContainer.Array[0].id,
                            Quantity = 2,
                            Factor = 200,
                        },
                        .. FoodContainer
                            .Array.Take(4)
                            .Select(food => new RewardWithFactor
                            {
                                Type = (int)RewardType.Food,
                                Id = food.id,
                                Quantity = 3,
                            }),
                    ],
                },
            }
        );
}
