/*
 * Supplies the building blocks of the battle info pages: shared measures, a tab page, coloured
 * numbers, and the grid with its captioned cells. A panel makes its numbers with Number, wraps
 * them in Cell, lays them out with Grid and later writes to them through Show or ShowBuffed.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>What the pages of the info dialogs are made of.</summary>
static class InfoParts
{
    public const float DIALOG_WIDTH = 700,
        WIDTH = DIALOG_WIDTH - 2 * Theme.Inside,
        PAGE_WIDTH = WIDTH - 40,
        PAGE_HEIGHT = 440;

    /// <summary>
    /// Of the 32 added to the height, 16 lie above the panel through its offset and 16 remain below
    /// a full page.
    /// </summary>
    public static Tab Page(string title, Component panel) =>
        Tabs.Tab(title, Skin.Inset.Make(panel.Wide(PAGE_WIDTH).At(Pin.Top, 0, 16)).Sized(WIDTH, PAGE_HEIGHT + 32)).Wide(0);

    /// <summary>A number that takes its colour from how it compares with a border.</summary>
    public static RichTextColoredNumber Number(float size = TextSize.Large, bool showSign = false)
    {
        var number = Label.Of(Theme.Number with { Size = size }, "", TextAlignment.MiddleRight).Signed();
        number.showSign = showSign;
        return number;
    }

    public static void Show(this RichTextColoredNumber number, int value, int border)
    {
        // Set ahead of the number, which is coloured by comparison with it.
        number.border = border;
        number.SetNumber(value);
    }

    /// <summary>Shows the base value, in the colour of what a buff does to it.</summary>
    public static void ShowBuffed(this RichTextColoredNumber number, int value, int buff) => number.Show(value, border: value - buff);

    public static GridLayout Grid(int columns, float height, IEnumerable<Component> cells)
    {
        // Fewer columns get wider gaps: two are 60 apart, four are 30 apart. The cell width below
        // subtracts these gaps, so a row fills PAGE_WIDTH exactly.
        float gap = 120f / columns;
        var grid = Stack.Free("Grid", [.. cells]).GameObject.Add<GridLayout>();
        grid.CellSize = new Vector2((PAGE_WIDTH - (columns - 1) * gap) / columns, height);
        grid.Spacing = new Vector2(gap, 0);
        grid.Constraint = GridConstraint.FixedColumns;
        grid.ConstraintCount = columns;
        grid.GameObject.Add<SizeFitter>().Height = true;
        return grid;
    }

    public static RowLayout Cell(string caption, Component value) =>
        Stack.Across(Theme.NarrowGap, Label.Remark(caption).Wide(0).Growing(), value.Wide(160));

    /// <summary>
    /// The value gets 50 here instead of 160, since the icon takes room and these cells stand three
    /// or more to a row.
    /// </summary>
    public static RowLayout Cell(Sprite? icon, string caption, Component value)
    {
        var picture = Images.EmptyIcon(34);
        picture.Sprite = icon;
        return Stack.Across(Theme.NarrowGap, picture, Label.Remark(caption).Wide(0).Growing(), value.Wide(50));
    }
}
