using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>Pieces that the templates of the town's lists and dialogs share.</summary>
static class HomeParts
{
    /// <summary>The height of a row that begins with a thumbnail.</summary>
    public const float ROW_HEIGHT = 156;

    /// <summary>The longest names of things take two lines of this width.</summary>
    const float NAME_WIDTH = 190;

    /// <summary>Dims the town behind a page.</summary>
    public static Image Shade()
    {
        var shade = GameObject.Ui("Shade").Add<Image>().Loose().Filling();
        (shade.Sprite, shade.Color, shade.IsTarget) = (Sprite.White, Theme.Night.WithAlpha(0.28f), false);
        return shade;
    }

    /// <summary>Puts the sky behind the header and the castle above the menu's entries.</summary>
    public static void RaiseCamera()
    {
        if (Camera.Main is { } camera)
            camera.Transform.LocalPosition = new(0, 6.8f, 0);
    }

    public static RectTransform ThumbnailPlace() => Stack.Free("Thumbnail").Sized(128, 128);

    /// <summary>Lays out the parts of a row from the left.</summary>
    public static RowLayout RowContent(params ReadOnlySpan<UiPart> parts) => Stack.Across(Theme.Gap, parts).Filling(12, 6, 14);

    /// <summary>A button that fits into a row.</summary>
    public static StandardButton Compact(this StandardButton button, string name, float height = 66)
    {
        button.Captioned(out var caption);
        caption.Filling(10, 8, 10).Size = TextSize.Body;
        return button.Sized(136, height).Named(name);
    }

    /// <summary>The mark of a tab on which something waits. Hidden at first.</summary>
    public static GameObject Badge(Tab tab)
    {
        var badge = Skin.Badge.Make(Label.Of(Theme.Small, "!").Centered().Filling()).At(Pin.TopRight, 0, -10).Named("Badge");
        badge.IsTarget = false;
        tab.With(badge);
        badge.GameObject.SetActive(false);
        return badge.GameObject;
    }

    /// <summary>Replaces the list's cells by an item thumbnail with its whole name for each of these things, whatever their type.</summary>
    public static void ShowAsItems(this GridScrollView list, IReadOnlyList<Reward> things, Cells cells, RewardThumbnails thumbnails)
    {
        bool isAlone = things.Count == 1;
        float width = isAlone ? LabeledThumbnail.ALONE : NAME_WIDTH;
        list.content.Need<GridLayout>().CellSize = Cells.Labeled with { X = width };
        list.Show(things, one =>
        {
            var cell = cells.WithLabel(place => thumbnails.CreateItem((RewardType)one.Type, one.Id, one.Quantity, place));
            var item = cell.Root.Need<LabeledThumbnail>();
            if (isAlone)
                item.WriteWholeName();
            else
                item.WriteWholeNameBelow(width);
            return cell;
        });
    }

    /// <summary>A list for a dialog: three things a line, fewer in its middle.</summary>
    public static GridScrollView ItemGrid()
    {
        var list = ListSheet.Grid(Cells.Labeled);
        list.content.Need<GridLayout>().Alignment = TextAlignment.UpperCenter;
        return list;
    }

    /// <summary>One line high where that is enough, else a little over two.</summary>
    public static void FitTo(this GridScrollView list, int count) => list.High(count <= 3 ? 220 : 440);
}
