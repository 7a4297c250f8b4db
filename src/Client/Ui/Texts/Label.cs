namespace Orvane.UI;

/// <summary>Builds labels in the theme's styles. Each is one line high unless it says otherwise.</summary>
public static class Label
{
    public static Text Title(string text = "") => Of(Theme.Title, text, TextAlignment.MiddleCenter);

    public static Text Heading(string text = "") => Of(Theme.Heading, text);

    public static Text Name(string text = "") => Of(Theme.Name, text);

    public static Text Remark(string text = "") => Of(Theme.Remark, text);

    /// <summary>A remark in the smallest size.</summary>
    public static Text Small(string text = "") => Of(Theme.Remark with { Size = TextSize.Tiny }, text);

    /// <summary>A centred remark: a hint, or in red what is missing.</summary>
    public static Text Notice(string text, Color? color = null) =>
        Of(Theme.Remark with { Color = color ?? Theme.InkFaded }, text, TextAlignment.MiddleCenter);

    /// <summary>Light text with an outline, readable on any picture.</summary>
    public static Text OnPicture(string text = "") => Of(Theme.OnPicture, text, TextAlignment.MiddleCenter);

    public static Text Number(string text = "") => Of(Theme.Number, text, TextAlignment.MiddleRight);

    public static Text OnDark(string text = "") => Of(Theme.OnDark, text);

    /// <summary>Body text: wraps, and grows downwards with its lines.</summary>
    public static Text Body(string text = "") => Lines(Theme.Body, text);

    /// <summary>Wraps, and grows downwards with its lines, which are centred.</summary>
    public static Text Lines(TextStyle style, string text = "")
    {
        var label = Of(style, text, TextAlignment.UpperCenter);
        label.Wraps = true;
        label.MinSize = 0;
        label.LineSpacing = 1.15f;
        label.GameObject.Add<SizeFitter>().Height = true;
        return label;
    }

    /// <summary>One line, which shrinks to fit its width while it can be read.</summary>
    public static Text Of(TextStyle style, string text = "", TextAlignment alignment = TextAlignment.MiddleLeft)
    {
        var label = GameObject.Ui("Label").Add<Text>();
        style.Apply(label);
        label.Value = text;
        label.Alignment = alignment;
        label.Wraps = false;
        label.MinSize = TextSize.Tiny;
        label.IsTarget = false;
        return label.Sized(200, style.Size * 1.4f);
    }

    public static Text Centered(this Text label) => label.Aligned(TextAlignment.MiddleCenter);

    public static Text Aligned(this Text label, TextAlignment alignment)
    {
        label.Alignment = alignment;
        return label;
    }

    /// <summary>Breaks its lines within the size it is given, and becomes smaller when they don't fit.</summary>
    public static Text Wrapping(this Text label)
    {
        label.Wraps = true;
        return label.Aligned(TextAlignment.UpperLeft);
    }

    /// <summary>For player input: rich text tags are shown literally.</summary>
    public static Text Typed(this Text label)
    {
        label.HasTags = false;
        return label;
    }

    /// <summary>As wide as its text, for labels in a row.</summary>
    public static Text Fitted(this Text label)
    {
        label.MinSize = 0;
        label.GameObject.GetOrAdd<SizeFitter>().Width = true;
        return label;
    }
}
