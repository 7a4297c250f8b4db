/*
 * Shows the rewards won in a battle as a list of cells, with a notice in its place when there are
 * none. A subclass's SetAcquireItems wraps the raw rewards, looks up the style entry that belongs
 * to each with StyleOf, and hands the result to Show, which fills the shared AcquireItems.
 * PlayAnimation plays on that same AcquireItems, so the rewards have to be set before it.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>The rewards on a result, revealed one by one.</summary>
public abstract class ResultRewardList : Component
{
    const int LINES_IN_SIGHT = 2;

    public AcquireItems acquireItems = null!;
    public Text noRewardText = null!;

    protected static T Build<T>(float width)
        where T : ResultRewardList, new()
    {
        // The fields are assigned inside the argument list, so they are set before With receives
        // the parts as children.
        var list = Stack.Free("").Filling().As<T>();
        return list.With(
            list.acquireItems = AcquireItems.Build(width - 100).At(Pin.Top, 10, 30),
            list.noRewardText = Label.Notice("獲得した報酬はありません。").Filling()
        );
    }

    public IEnumerator PlayAnimation() => acquireItems.PlayAnimation();

    protected List<LabeledThumbnailWithAnimation> Show(IReadOnlyList<IAcquireReward> rewards)
    {
        noRewardText.Show(rewards.Count == 0);
        acquireItems.FitTo(rewards.Count, LINES_IN_SIGHT);
        return acquireItems.Initialize(rewards);
    }

    /// <summary>
    /// Null for a reward that is no style, for a missing list and for an id without an entry; with
    /// duplicate ids the first entry wins.
    /// </summary>
    protected static QuestStyleReward? StyleOf(int type, int id, List<QuestStyleReward>? styles) =>
        type == (int)RewardType.Style ? styles?.Find(style => style.StyleId == id) : null;
}

/// <summary>The drops of a quest. Those that a bonus has multiplied carry its rate.</summary>
public sealed class DropItemList : ResultRewardList
{
    public BonusFactorLabel bonusFactorLabelPrefab = null!;

    internal static DropItemList Build(float width)
    {
        var list = Build<DropItemList>(width);
        // A hidden template: SetAcquireItems copies it onto the thumbnails, so it is never given a
        // rate itself.
        list.bonusFactorLabelPrefab = BonusFactorLabel.Build().At(Pin.TopLeft, -2, 12).Hidden();
        return list.With(list.bonusFactorLabelPrefab);
    }

    public void SetAcquireItems(List<RewardWithFactor> rewards, List<QuestStyleReward>? styles)
    {
        var drops = rewards.ConvertAll(reward => new AcquireRewardWithFactor(reward, StyleOf(reward.Type, reward.Id, styles)));
        // Cells and drops are paired by position, so Show must return the cells in the order of
        // the rewards. A drop whose factor does not exceed NO_BONUS gets no label; otherwise both
        // thumbnails of the cell get one, as far as they exist.
        foreach (var (cell, drop) in Show(drops).Zip(drops).Where(pair => pair.Second.Factor > BonusFactorLabel.NO_BONUS))
        foreach (var thumbnail in new[] { cell.Thumbnail, cell.ChangedThumbnail }.OfType<ThumbnailBase>())
            GameObject.Instantiate(bonusFactorLabelPrefab, thumbnail.GameObject).SetFactorRate(drop.Factor);
    }
}

/// <summary>What the rounds of the festival have brought.</summary>
public sealed class BattleFesRewardList : ResultRewardList
{
    internal static BattleFesRewardList Build(float width) => Build<BattleFesRewardList>(width);

    public void SetAcquireItems(List<Reward> rewards, List<QuestStyleReward>? styles) =>
        Show(rewards.ConvertAll(reward => new AcquireReward(reward, Converted(StyleOf(reward.Type, reward.Id, styles)))));

    /// <summary>
    /// Null stays null, which leaves the reward without a style conversion.
    /// </summary>
    static StyleReward? Converted(QuestStyleReward? won) =>
        won == null
            ? null
            : new()
            {
                StyleId = won.StyleId,
                NewStyle = won.NewStyle,
                AdditionalStylePieceQuantity = won.AdditionalStylePieceQuantity,
            };
}
