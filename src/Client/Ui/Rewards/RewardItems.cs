using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>A row of reward thumbnails.</summary>
public sealed class RewardItems : Component
{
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
        var row = Stack.Row(Theme.Gap).Sized(width, 128);
        row.Alignment = TextAlignment.MiddleLeft;
        var items = row.GameObject.Add<RewardItems>();
        (items.parent, items.showItemCount) = (row.Rect, showItemCount);
        return items;
    }
}
