using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>How the dojo's screens write what the player holds and pays.</summary>
static class Amounts
{
    /// <summary>Red while something is short.</summary>
    public static void MarkShortage(this Text label, bool isShort) =>
        (isShort ? FontMaterials.I.InsufficientResourceAmount : FontMaterials.I.ResourceAmount)?.Apply(label);

    /// <summary>A number without a sign, coloured by how it compares with its border.</summary>
    public static RichTextColoredNumber Compared(this Text label)
    {
        var number = label.Signed("{0:#,0}");
        number.showSign = false;
        return number;
    }

    /// <summary>A small caption and its value, for narrow places.</summary>
    public static RowLayout Line(string caption, out Text value) =>
        Stack.Row(
            Theme.NarrowGap,
            Label.Remark(caption).Fitted(),
            value = Label.Of(Theme.Number with { Size = TextSize.Body }, "", TextAlignment.MiddleRight).Wide(0).Growing()
        );
}
