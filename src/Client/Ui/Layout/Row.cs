namespace Orvane.UI;

/// <summary>Rows of dialogs and lists.</summary>
public static class Row
{
    /// <summary>A caption and its value.</summary>
    public static RowLayout Pair(string caption, out Text value) =>
        Stack.Row(Theme.Gap, Label.Remark(caption).Sized(160, 36).Growing(), value = Label.Number().Sized(220, 36));

    /// <summary>A caption, the value before and after; the arrow points at the new one.</summary>
    public static RowLayout BeforeAfter(string caption, out Text before, out Text after) =>
        BeforeAfter(Label.Remark(caption).Sized(120, 44), out before, out after);

    static RowLayout BeforeAfter(Component caption, out Text before, out Text after) =>
        Stack.Row(
            Theme.Gap,
            caption.Growing(),
            before = Label.Number().Sized(140, 44),
            Skin.ChangeArrow.Make().Sized(42, 42),
            after = Label.Of(Theme.Raised, "", TextAlignment.MiddleRight).Sized(140, 44)
        );

    /// <summary>A balance before and after paying; the new one is not coloured as a gain.</summary>
    public static RowLayout Spending(string caption, out Text before, out Text after) =>
        Spending(Label.Remark(caption).Sized(120, 44), out before, out after);

    public static RowLayout Spending(Component caption, out Text before, out Text after)
    {
        var row = BeforeAfter(caption, out before, out after);
        after.Color = Theme.Crimson;
        return row;
    }

    /// <summary>A card of a list that can be pressed.</summary>
    public static StandardButton Item(out StandardButton button, params ReadOnlySpan<UiPart> content)
    {
        var line = Stack.Row(Theme.Gap, content).Filling(18, 5, 18);
        line.Alignment = TextAlignment.MiddleLeft;
        line.Need<SizeFitter>().Enabled = false;
        return button = Buttons.Make(Skin.Row, Skin.RowPressed, null, 4, line).Sized(560, 92).Named("Row");
    }
}
