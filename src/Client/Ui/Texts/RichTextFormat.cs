using System.Globalization;

namespace Orvane.UI;

/// <summary>Fills its label from a format that the template sets: <c>Label.Number().Formatted("Lv.{0}/{1}")</c>.</summary>
public sealed class RichTextFormat : Component
{
    public string formatString = "{0}";
    public string[] inputStrings = [""];

    public Text Label => field ??= Need<Text>();

    protected override void OnCreated() => Format(formatString, inputStrings);

    public void SetStrings(params string[] inputs) => Format(formatString, inputs);

    /// <summary>A format that doesn't fit the inputs leaves the text as it is.</summary>
    public void Format(string format, params string[] inputs)
    {
        inputStrings = inputs;
        try
        {
            Label.Value = string.Format(CultureInfo.InvariantCulture, format, inputs);
        }
        catch (FormatException) { }
    }
}

/// <summary>Gives a label the component that writes its text.</summary>
public static class LabelFormats
{
    public static RichTextFormat Formatted(this Text label, string format)
    {
        var formatted = label.GameObject.Add<RichTextFormat>();
        formatted.formatString = format;
        formatted.inputStrings = [.. Enumerable.Repeat("", Math.Max(1, format.Count(letter => letter == '{')))];
        return formatted;
    }

    /// <summary>With its sign, green above zero and red below.</summary>
    public static RichTextColoredNumber Signed(this Text label, string format = "{0}", bool hidesZero = false)
    {
        var number = label.GameObject.Add<RichTextColoredNumber>();
        (number.format, number.hideWhenEqualBorder) = (format, hidesZero);
        return number;
    }
}
