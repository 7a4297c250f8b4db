/*
 * Draws a reward or item from a CommonItemDetail, which carries its rarity, quantity and a
 * callback that sets the icon. The generic Build makes the parts both kinds share; ItemThumbnail
 * adds a count, while the quest variant has none and overrides ShowRarity to hide the mark. The
 * factories differ only in the thumbnail type and share Create.
 */
using System.Numerics;
using Orvane.Model;

namespace Orvane.UI;

/// <summary>Any reward or item, with its number where there are several.</summary>
public class ItemThumbnail : ThumbnailBase
{
    public Image background = null!,
        icon = null!,
        frame = null!,
        rarityIcon = null!;
    /// <summary>
    /// Null in the quest variant, whose Build does not add it.
    /// </summary>
    public Text? count;

    public CommonItemDetail? Detail { get; private set; }

    protected override Image? Picture => icon;

    public void Initialize(CommonItemDetail detail)
    {
        Detail = detail;
        // Without a rarity the background and frame keep the sprites they already have.
        if (detail.HasRarity)
        {
            background.Sprite = ThumbnailBackground.I.item.Get(detail.Rarity);
            frame.Sprite = ThumbnailFrame.I.item.Get(detail.Rarity);
        }
        ShowRarity(detail);
        // With no callback the icon is left as it is.
        detail.SetIcon?.Invoke(icon);
        count?.Value = $"x{detail.ItemQuantity.Grouped()}";
        // A quantity of 1 hides the number, 2 shows "x2".
        count?.GameObject.SetActive(detail.ItemQuantity > 1);
        Initialize();
    }

    protected virtual void ShowRarity(CommonItemDetail detail) => rarityIcon.Show(detail.HasRarity, RarityIcon.I.Small.Get(detail.Rarity));

    public override string FullName => Detail?.ItemName ?? "";

    public static ItemThumbnail Build(float size)
    {
        var thumbnail = Build<ItemThumbnail>(size);
        var count = thumbnail.count = ThumbnailLook.Words(27, TextAlignment.MiddleRight).Sized(100, 32).At(1, 0, -9, 5).Untouchable();
        // The square is already finished inside the generic Build, so the count is attached
        // afterwards to the object that holds the frame.
        thumbnail.frame.GameObject.Parent!.Rect.With(count);
        return thumbnail;
    }

    protected static T Build<T>(float size)
        where T : ItemThumbnail, new()
    {
        var rarity = ThumbnailLook.Rarity();
        var thumbnail = ThumbnailLook.Root<T>(size, size, ThumbnailLook.Square(size, out var ground, out var icon, out var frame, rarity));
        (thumbnail.background, thumbnail.icon, thumbnail.frame, thumbnail.rarityIcon) = (ground, icon, frame, rarity);
        return thumbnail;
    }
}

/// <summary>The small picture of a reward on quest banners: without rarity and count.</summary>
public sealed class QuestSelectRewardThumbnail : ItemThumbnail
{
    const float SIZE = 54;

    protected override void ShowRarity(CommonItemDetail detail) => rarityIcon.GameObject.SetActive(false);

    public static QuestSelectRewardThumbnail Build() => Build<QuestSelectRewardThumbnail>(SIZE);
}

/// <summary>Creates thumbnails of rewards from their master data.</summary>
public abstract class ItemThumbnailFactoryBase<T>(Context container) : TemplateFactory<T>(container)
    where T : ItemThumbnail
{
    public T? Create(CommonItemDetail detail, UiPart parent = default)
    {
        var made = Make(made => made.Initialize(detail), parent);
        // Only a copy with a parent is moved to its anchor; one without keeps its position.
        if (parent.Object != null)
            made?.Rect.AnchoredPosition = Vector2.Zero;
        return made;
    }
}

public sealed class ItemThumbnailFactory(Context container) : ItemThumbnailFactoryBase<ItemThumbnail>(container);

public sealed class QuestSelectRewardThumbnailFactory(Context container) : ItemThumbnailFactoryBase<QuestSelectRewardThumbnail>(container);
