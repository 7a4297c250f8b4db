using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>A row of reward thumbnails.</summary>
public sealed class RewardItems : Component
{
    const float CELL = 128;

    [Inject]
    RewardThumbnails rewardThumbnails = null!;

    public RectTransform parent = null!;
    public bool showItemCount = true;

    readonly List<ThumbnailBase> thumbnailList = [];

    /// <param name="decorate">Adds marks to the thumbnail of a reward.</param>
    /// <returns>The row's own list, which later calls fill anew.</returns>
    public List<ThumbnailBase> Initialize<T>(List<T> rewards, Action<T, ThumbnailBase>? decorate = null)
        where T : IReward
    {
        Clear();
        foreach (var reward in FilterOutDuplicateIcons(rewards))
            if (CreateThumbnail(reward) is { } thumbnail)
            {
                thumbnailList.Add(thumbnail);
                decorate?.Invoke(reward, thumbnail);
            }
        return thumbnailList;
    }

    /// <summary>Scales the thumbnails so that all are seen within the width; a long row is broken into two lines first.</summary>
    /// <returns>The height that they take.</returns>
    public float FitInto(float width, float largestScale)
    {
        const int LONGEST_SINGLE_LINE = 8;
        int lines = thumbnailList.Count > LONGEST_SINGLE_LINE ? 2 : 1;
        int columns = Math.Max(1, (thumbnailList.Count + lines - 1) / lines);
        var grid = Need<GridLayout>();
        (grid.Constraint, grid.ConstraintCount) = (GridConstraint.FixedColumns, columns);
        float scale = MathF.Min(largestScale, width / Extent(columns));
        this.Sized(width / scale, Extent(lines)).Transform.LocalScale = new(scale);
        foreach (var thumbnail in thumbnailList)
        {
            if (thumbnail is ItemThumbnail { count: { } count })
                count.Size = MathF.Max(count.Size, TextSize.Tiny / scale);
            if (thumbnail.GameObject.GetInChildren<BonusFactorLabel>(inactiveToo: true) is { } bonus)
                bonus.KeepSize(scale, CELL);
        }
        return Extent(lines) * scale;

        static float Extent(int cells) => cells * (CELL + Theme.Gap) - Theme.Gap;
    }

    public void Clear()
    {
        foreach (var thumbnail in thumbnailList)
            thumbnail.GameObject.Destroy();
        thumbnailList.Clear();
    }

    /// <summary>Weapons of one line look alike: the first stands for all.</summary>
    static IEnumerable<T> FilterOutDuplicateIcons<T>(List<T> rewards)
        where T : IReward
    {
        var seen = new HashSet<int>();
        return rewards.Where(reward =>
            reward.GetType() != RewardType.Weapon || WeaponContainer.Get(reward.GetId()) is not { } weapon || seen.Add(weapon.illust)
        );
    }

    ThumbnailBase? CreateThumbnail(IReward reward)
    {
        var (type, quantity) = (reward.GetType(), showItemCount ? reward.GetQuantity() : 0);
        return type == RewardType.Style
            ? rewardThumbnails.CreateItem(type, reward.GetId(), quantity, parent)
            : rewardThumbnails.Create(type, reward.GetId(), quantity, parent);
    }

    public static RewardItems Build(float width, bool showItemCount = true)
    {
        var row = Stack.Free("RewardItems").Sized(width, CELL).GameObject.Add<GridLayout>();
        (row.CellSize, row.Spacing, row.Alignment) = (new(CELL), new(Theme.Gap), TextAlignment.MiddleLeft);
        (row.Constraint, row.ConstraintCount) = (GridConstraint.FixedRows, 1);
        var items = row.GameObject.Add<RewardItems>();
        (items.parent, items.showItemCount) = (row.Rect, showItemCount);
        return items;
    }
}
