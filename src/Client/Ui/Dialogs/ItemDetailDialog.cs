using Orvane.Model;

namespace Orvane.UI;

/// <summary>What an item is and what it is for.</summary>
[DialogManifest("ItemDetailDialog")]
public sealed class ItemDetailDialog : DialogBase<ItemDetailDialog, CommonItemDetail>
{
    public Image itemImage = null!;
    public Text itemNameText = null!,
        itemFlavorText = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ItemDetailDialog>("詳細", d =>
            [
                Stack.Row(0, ThumbnailLook.Square(160, out _, out d.itemImage, out _)).Sized(568, 160),
                d.itemNameText = Label.Of(Theme.Name with { Size = TextSize.Heading }, "", TextAlignment.MiddleCenter),
                Frame.Divider(),
                d.itemFlavorText = Label.Body(),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(CommonItemDetail detail)
    {
        itemImage.GameObject.SetActive(detail.SetIcon != null);
        detail.SetIcon?.Invoke(itemImage);
        itemNameText.Value = detail.ItemName;
        itemFlavorText.Value = detail.ItemFlavorText;
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    public override void PrepareArgumentForDebug(Action<CommonItemDetail> callback) =>
        callback(
            new()
            {
                ItemName = "灯まつりのおにぎり",
                ItemFlavorText = "修行のあとにふたつ、旅のまえにみっつ。",
                SetIcon = image => image.Sprite = Skin.Bag.Sprite,
            }
        );
}
