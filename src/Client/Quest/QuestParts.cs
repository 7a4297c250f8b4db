using System.Numerics;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>Template pieces that the area list, the quest list and their dialogs share.</summary>
static class QuestParts
{
    const float LIST_HEIGHT = 464,
        LIST_BOTTOM = 106,
        TARGET_RISE = 66,
        ROW_GAP = 10;

    /// <summary>The list of rows on the apron, with a pointer at each side of the chosen row.</summary>
    public static FitScrollView RowList()
    {
        var column = GameObject.Ui("Content").Add<ColumnLayout>();
        column.Spacing = ROW_GAP;
        var list = SnappingList(column, isVertical: true).Sized(Canvas.Width, LIST_HEIGHT).At(Pin.Bottom, 0, LIST_BOTTOM);
        column.Wide(QuestSkin.ROW_WIDTH - Canvas.Width);
        // Above the middle: the first row is chosen most often, and has no row above it.
        list.targetRect.At(Pin.Center, 0, TARGET_RISE).With(Pointer(-1), Pointer(1));
        return list;
    }

    static Image Pointer(int side)
    {
        var pointer = QuestSkin.Pointer.Make().Untouchable().At(Pin.Center, side * (QuestSkin.ROW_WIDTH / 2 + 22));
        pointer.Transform.LocalScale = new Vector3(-side, 1, 1);
        return pointer;
    }

    /// <summary>A list that comes to rest with a cell in its middle.</summary>
    public static FitScrollView SnappingList(LineLayout content, bool isVertical)
    {
        content.Rect.AnchorMin = isVertical ? new Vector2(0, 1) : Vector2.Zero;
        content.Rect.AnchorMax = isVertical ? Vector2.One : new Vector2(0, 1);
        content.Rect.Pivot = new Vector2(isVertical ? 0.5f : 0, 1);
        content.Rect.SizeDelta = Vector2.Zero;
        var window = Stack.Free("Viewport", content).Filling();
        window.GameObject.Add<RectMask>();
        var root = GameObject.Ui("List", window);
        root.Add<TouchArea>();
        var scroll = root.Add<ScrollRect>();
        (scroll.Horizontal, scroll.Vertical) = (!isVertical, isVertical);
        (scroll.Viewport, scroll.Content) = (window, content.Rect);
        var list = root.Add<FitScrollView>();
        (list.scrollRect, list.content) = (scroll, content.GameObject);
        return list.With(list.targetRect = Stack.Free("Target").Sized(0, 0).At(Pin.Center));
    }

    /// <summary>Names one place a line.</summary>
    public static Text Places() => Label.Lines(Theme.Proud with { Size = TextSize.Heading });

    /// <summary>A festival is announced anew each week, and would otherwise look like a place that was told before.</summary>
    public static string Place(Area area) =>
        Place(UnlockHelper.GetPlaceName(area), area.quest_category == QuestCategory.BattleFes ? $"今週の{area.name}" : area.name);

    /// <summary>A line that also says where the player finds it, unless its name does.</summary>
    public static string Place(string where, string name) =>
        name.EndsWith(where, StringComparison.Ordinal) ? name : $"<color={Theme.InkFaded.ToHex()}>{where}</color>　{name}";

    /// <summary>Tabs between the back button and the footer's handle.</summary>
    public static RowLayout TabRow(params TabButton[] tabs)
    {
        var row = Stack.Shared(4, [.. tabs]).Sized(552, 76).At(Pin.Bottom, 22).Named("Tabs");
        var group = row.GameObject.Add<ToggleGroup>();
        group.AllowsNone = true;
        foreach (var tab in tabs)
            tab.toggle!.Group = group;
        return row;
    }

    public static TabButton Tab(string name, string text)
    {
        var tab = GameObject.Ui(nameof(TabButton)).Add<TabButton>().High(76);
        tab.toggle = tab.GameObject.Add<Toggle>();
        tab.toggle.Interactable = false;
        var on = Label.Heading(text).Centered().Filling(8, 0, 8, 4);
        var off = Label.Of(Theme.OnDark, text, TextAlignment.MiddleCenter).Filling(8, 0, 8, 4);
        tab.activeButton = Skin.TabOn.Make(on).Filling(top: -10).GameObject.Add<StandardButton>();
        tab.inactiveButton = Buttons.Make(Skin.FooterTab, Skin.FooterTabPressed, null, 2, off).Filling().Named(name);
        tab.inactiveButton.buttonSEName = "se_select";
        tab.lockButton = Buttons.Padlock(Skin.Lock.Make().Sized(32, 32).At(Pin.TopRight, 2, -8));
        var open = Stack.Free("Open");
        (tab.inactiveButton.disabledObject, tab.inactiveButton.enabledObject) = (tab.lockButton.GameObject, open.GameObject);
        return tab.With(tab.inactiveButton.With(tab.lockButton, open), tab.activeButton);
    }

    /// <summary>A part of the screen that slides sideways as a whole.</summary>
    public static RectTransform Block(string name, out CanvasGroup group, params ReadOnlySpan<UiPart> content)
    {
        var block = Stack.Free(name, content).Filling();
        group = block.GameObject.Add<CanvasGroup>();
        return block;
    }

    /// <summary>A round button with its name below.</summary>
    public static StandardButton SideButton(SkinPiece icon, string text) =>
        Buttons.Round(icon).Named(text).With(Label.OnPicture(text).Sized(112, 28).At(Pin.Bottom, 0, -22));

    /// <summary>A small dark card with a row of icons and words.</summary>
    public static Image Chip(float width, params ReadOnlySpan<UiPart> content) =>
        Skin.DarkPanel.Make(Stack.Across(Theme.NarrowGap, content).Filling(16, 0, 16)).Sized(width, 52).Untouchable();
}
