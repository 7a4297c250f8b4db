/*
 * Builds and fills the block that presents one stack, used in list rows and in the detail dialog.
 * `Build` lays out the parts once, and `Show` can then be called again for another stack. Callers
 * read `Detail` and `Thumbnail` afterwards, since `Show` replaces both.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>A stack's thumbnail, name, count and the time until it expires: the content of a row, and the head of the item dialogs.</summary>
public sealed class ItemSummary : Component
{
    [Inject]
    RewardThumbnails thumbnails = null!;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public RectTransform thumbnailParent = null!;
    public Text itemName = null!,
        itemStock = null!;
    public RemainTimeConverter remainTimeConverter = null!;
    public GameObject limitNoneText = null!;

    /// <summary>
    /// An empty detail until the first `Show`.
    /// </summary>
    public CommonItemDetail Detail { get; private set; } = new();
    /// <summary>
    /// Null until the first `Show`. Handlers attached to an earlier thumbnail do not carry over to
    /// the new one.
    /// </summary>
    public ThumbnailBase? Thumbnail { get; private set; }

    internal static ItemSummary Build()
    {
        var summary = Stack.Across(Theme.WideGap).High(128).GameObject.Add<ItemSummary>();
        var figures = Stack.Row(
            Theme.Gap,
            summary.remainTimeConverter = RemainTimeConverter.Build(),
            summary.limitNoneText = Label.Remark("期限なし").Wide(150).GameObject,
            Stack.Space(),
            Label.Remark("所持数").Wide(70),
            summary.itemStock = Label.Number().Wide(110)
        );
        return summary.With(
            summary.thumbnailParent = HomeParts.ThumbnailPlace(),
            Stack
                .Column(Theme.Gap, summary.itemName = Label.Of(Theme.Name with { Size = TextSize.Large }), Frame.Divider(), figures)
                .Wide(0)
                .Growing()
        );
    }

    public void Show(ItemRef item)
    {
        // The count of 1 describes a single piece; the stack's real quantity appears only in
        // `itemStock`.
        Detail = commonItemHelper.ConvertFromRewardType((RewardType)item.ItemType, item.ItemId, 1);
        // Without this a second `Show` would leave the old thumbnail beside the new one.
        thumbnailParent.DestroyChildren();
        Thumbnail = thumbnails.CreateItem((RewardType)item.ItemType, item.ItemId, 1, thumbnailParent);
        itemName.Value = Detail.ItemName;
        itemStock.Value = item.Quantity.Grouped();
        // An `ExpiredAt` of 0 means no expiry, so either the fixed label or the countdown is
        // visible, never both.
        limitNoneText.SetActive(item.ExpiredAt == 0);
        remainTimeConverter.GameObject.SetActive(item.ExpiredAt != 0);
        if (item.ExpiredAt != 0)
            remainTimeConverter.SetFromUnixTime(item.ExpiredAt);
    }
}
