/*
 * Provides three small parts for showing gacha results: an icon cell for a drawn style, a row for
 * a bonus item, and a card with a walking figure. In each class a static Build makes the template
 * and stores the child parts in public fields, and an instance method later fills those fields
 * from data. The bonus item and the card have a nested Factory that instantiates the template by
 * its path, finds the component and fills it before returning it. The icon cell shares its path
 * and size inside the assembly instead, and takes its marks through SetInfo.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Gacha;

/// <summary>The cell of one drawn style, with its marks.</summary>
public sealed class GachaDrawStyleIcon : Component
{
    internal const string PATH = "Prefab/Gacha/GachaDrawStyleIcon";
    internal const float WIDTH = 140,
        HEIGHT = 160;

    /// <summary>
    /// An empty place that fills the cell. In child order it comes after the empty frame and before
    /// the two tags.
    /// </summary>
    public RectTransform thumbnailParent = null!;
    public GameObject newIcon = null!,
        storyReleaseLabel = null!;

    [Template(PATH)]
    static GameObject Build()
    {
        var cell = Stack.Free("Cell").Sized(WIDTH, HEIGHT).GameObject.Add<GachaDrawStyleIcon>();
        return cell.With(
            Skin.ThumbnailEmpty.Make().Sized(120, 120).At(Pin.Center, 0, 4),
            cell.thumbnailParent = Stack.Free("Place").Filling(),
            cell.newIcon = Tags.Make("NEW", Theme.Crimson, 68, 28).At(Pin.TopRight, 0, -2).GameObject,
            cell.storyReleaseLabel = Tags.Make("物語解放", Theme.Teal, 100, 26).At(Pin.Bottom).GameObject
        ).GameObject;
    }

    /// <summary>
    /// Sets both marks, whatever the template left active. The story label is switched off each
    /// time, so a caller that wants it must activate it after this call.
    /// </summary>
    public void SetInfo(bool isNew)
    {
        newIcon.SetActive(isNew);
        storyReleaseLabel.SetActive(false);
    }
}

/// <summary>An item that comes with a draw.</summary>
public sealed class GachaBonusItem : Component
{
    const string PATH = "Prefab/Gacha/GachaBonusItem";

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public Image itemImage = null!;
    public Text countText = null!;
    public StandardButton button = null!;

    [Template(PATH)]
    static GameObject Build()
    {
        // Made first and kept in variables, because the component that has to hold them is added
        // only once the button around them exists.
        var (picture, count) = (Images.Empty(68, 68), Label.Number().Fitted());
        var line = Stack.Row(4, Tags.Make("おまけ", Theme.Teal, 76, 30), picture, Label.Remark("×").Fitted(), count);
        var button = Buttons.Row(line.Wide(220).At(Pin.Center, 0, 3)).Sized(240, 84);
        var item = button.GameObject.Add<GachaBonusItem>();
        (item.itemImage, item.countText, item.button) = (picture, count, button);
        return item.GameObject;
    }

    /// <summary>
    /// The detail is converted for a quantity of 1, and the real quantity goes only to the count
    /// text. For 3 of an item the dialog gets the detail of one, while the row shows 3 after the
    /// "×".
    /// </summary>
    public void Set(Reward reward)
    {
        var detail = commonItemHelper.ConvertFromRewardType((RewardType)reward.Type, reward.Id, 1);
        // A kind of reward without an icon setter leaves the picture as the template made it.
        detail.SetIcon?.Invoke(itemImage);
        countText.Value = reward.Quantity.Grouped();
        button.OnClick(() => dialogManager.OpenDetail(detail));
    }

    public sealed class Factory(Context container)
    {
        public GachaBonusItem Create(Reward reward, UiPart parent)
        {
            // Set uses the injected helpers right after this, so the item has to be instantiated
            // through the container.
            var item = container.Instantiate(Templates.Get(PATH)!, parent.Object).Need<GachaBonusItem>();
            item.Set(reward);
            return item;
        }
    }
}

/// <summary>A card with a style's names and its walking figure.</summary>
public sealed class GachaCharacter : Component
{
    const string PATH = "Prefab/Gacha/GachaCharacter";

    [Inject]
    UICharacter.Factory uiCharacter = null!;

    public Text nickName = null!,
        styleName = null!;
    public RectTransform characterParent = null!;

    [Template(PATH)]
    static GameObject Build()
    {
        var card = Skin.Panel.Make().Sized(220, 200).GameObject.Add<GachaCharacter>();
        return card.With(
            card.characterParent = Stack.Free("Figure").Sized(96, 96).At(Pin.Top, 0, 16),
            card.nickName = Label.Small().Centered().At(Pin.Bottom, 0, 52),
            card.styleName = Label.Heading().Centered().At(Pin.Bottom, 0, 18)
        ).GameObject;
    }

    /// <summary>
    /// The style gives only the two names and the figure comes from dotId alone, so the caller must
    /// pass a pair that belongs together.
    /// </summary>
    public void Setup(Model.Master.Style style, int dotId)
    {
        var figure = uiCharacter.Create(UICharacter.Size.Small);
        figure.Setup(dotId, ActorAction.WalkLeft);
        characterParent.With(figure);
        nickName.Value = style.another_name;
        styleName.Value = style.name;
    }

    public sealed class Factory(Context container)
    {
        public GameObject Create(Model.Master.Style style, int dotId)
        {
            // No parent is given here, unlike for the bonus item, so the caller has to place the
            // returned card.
            var card = container.Instantiate(Templates.Get(PATH)!);
            card.Need<GachaCharacter>().Setup(style, dotId);
            return card;
        }
    }
}
