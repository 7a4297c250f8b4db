/*
 * Reads the style attribute of single elements and turns it into text looks, a background colour
 * or a margin. Inside goes through the declarations in order and hands back a changed copy, so the
 * caller decides what is inherited by choosing the style it starts from. Background and Margin
 * each look up one property instead, through the same splitting and number reading.
 */
using System.Globalization;
using AngleSharp.Dom;

namespace Engine;

/// <summary>How a stretch of a page looks. Inner elements keep what they don't name themselves.</summary>
readonly record struct WebStyle(Color Color, float Size, float LineHeight, TextAlignment Alignment, bool IsBold = false)
{
    public static readonly WebStyle Plain = new(Color.Black, 24, 1.5f, TextAlignment.UpperLeft);

    /// <summary>What the element's own style attribute changes.</summary>
    public WebStyle Inside(IElement element)
    {
        // Each declaration builds on the result of the last, so a later one wins. Relative sizes
        // still count from the outer Size: at 24, "font-size:50%;font-size:2em" ends at 48.
        var style = this;
        foreach (var (name, value) in Declarations(element))
            style = name switch
            {
                "color" when Color.TryParse(value, out var color) => style with { Color = color },
                "font-size" when Pixels(value, Size) is { } size => style with { Size = size },
                "line-height" when Number(value) is { } height => style with { LineHeight = height },
                "text-align" => style with
                {
                    Alignment = value switch
                    {
                        "center" => TextAlignment.UpperCenter,
                        "right" => TextAlignment.UpperRight,
                        _ => TextAlignment.UpperLeft,
                    },
                },
                _ => style,
            };
        return style;
    }

    public static Color? Background(IElement? element) =>
        element != null && Value(element, "background-color") is { } value && Color.TryParse(value, out var color) ? color : null;

    public static float Margin(IElement? element, float otherwise) =>
        element != null && Value(element, "margin") is { } value && Pixels(value, otherwise) is { } margin ? margin : otherwise;

    /// <summary>
    /// The default of the tuple holds null, which is how a missing property comes out as null.
    /// </summary>
    static string? Value(IElement element, string name) => Declarations(element).FirstOrDefault(one => one.Name == name).Value;

    static IEnumerable<(string Name, string Value)> Declarations(IElement element)
    {
        // Only pieces with exactly one colon count; the empty piece after a last semicolon drops
        // out here.
        foreach (var declaration in (element.GetAttribute("style") ?? "").Split(';'))
            if (declaration.Split(':') is [var name, var value])
                yield return (name.Trim(), value.Trim());
    }

    /// <summary>
    /// The whole is what 100% or 1em stands for: "150%" of 24 gives 36. A number without a unit
    /// gives null.
    /// </summary>
    static float? Pixels(string text, float whole) =>
        text.EndsWith("px") ? Number(text[..^2])
        : text.EndsWith('%') ? Number(text[..^1]) * whole / 100
        : text.EndsWith("em") ? Number(text[..^2]) * whole
        : null;

    /// <summary>
    /// The range applies to the number as written, before any scaling, and also turns away NaN.
    /// </summary>
    static float? Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && number is >= 0 and < 1000
            ? number
            : null;
}
