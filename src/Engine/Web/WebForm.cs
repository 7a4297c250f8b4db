using AngleSharp.Dom;

namespace Engine;

/// <summary>What a page's fields, buttons and scroll bar are drawn with. All pictures have stretchable middles.</summary>
public sealed record WebControls(Sprite Field, Sprite Button, Sprite Track, Sprite Knob);

/// <summary>A page's form: its fields, and the button that sends them.</summary>
sealed class WebForm
{
    readonly List<Func<(string, string)>> fields = [];

    public Uri? Address { get; init; }
    public Action<string, IEnumerable<(string, string)>>? Post { get; init; }
    public WebControls? Controls { get; init; }

    public GameObject? Make(IElement element, WebStyle style)
    {
        string name = element.GetAttribute("name") ?? "",
            value = element.GetAttribute("value") ?? "";
        switch (element.GetAttribute("type"))
        {
            case "hidden":
                fields.Add(() => (name, value));
                return null;
            case "submit":
                return Button(element.LocalName == "button" ? element.TextContent.Trim() : value, style);
        }
        if (element.LocalName == "button")
            return Button(element.TextContent.Trim(), style);
        bool isLong = element.LocalName == "textarea";
        var field = Field(isLong, isLong && int.TryParse(element.GetAttribute("rows"), out int rows) ? Math.Clamp(rows, 2, 20) : 1, style);
        field.Value = isLong ? element.TextContent : value;
        field.Name = name;
        fields.Add(() => (name, field.Value));
        return field.GameObject;
    }

    GameObject Button(string words, WebStyle style)
    {
        var face = GameObject.Ui(words).Add<Image>();
        (face.Color, face.Rect.SizeDelta) = (style.Color, new(100, style.Size * 2.4f));
        if (Controls is { } look)
            (face.Sprite, face.Color, face.Rect.SizeDelta) = (look.Button, Color.White, new(100, style.Size * 3.3f));
        face.GameObject.Add<Button>().Clicked += () =>
        {
            if (Address != null)
                Post?.Invoke(Address.AbsoluteUri, [.. fields.Select(field => field())]);
        };
        Words(Font.Sans, style.Size, Color.White, TextAlignment.MiddleCenter, words).GameObject.SetParent(face.GameObject, false);
        return face.GameObject;
    }

    InputField Field(bool isLong, int rows, WebStyle style)
    {
        var rim = GameObject.Ui("Field").Add<Image>();
        (rim.Color, rim.Rect.SizeDelta) = (style.Color.WithAlpha(0.35f), new(100, style.Size * (rows * 1.25f + 1)));
        var paper = GameObject.Ui("Paper").Add<Image>();
        paper.Rect.Stretch(2, 2, 2, 2);
        paper.GameObject.Add<RectMask>();
        paper.GameObject.SetParent(rim.GameObject, false);
        if (Controls is { } look)
            (rim.Sprite, rim.Color, paper.Color) = (look.Field, Color.White, Color.Clear);
        var field = rim.GameObject.Add<InputField>();
        field.HasLines = isLong;
        field.TextPart = Words(Font.Plain, style.Size, style.Color, isLong ? TextAlignment.UpperLeft : TextAlignment.MiddleLeft, "");
        field.TextPart.Rect.Stretch(12, 10, 12, 10);
        field.TextPart.GameObject.SetParent(paper.GameObject, false);
        return field;
    }

    static Text Words(Font font, float size, Color color, TextAlignment alignment, string value)
    {
        var text = GameObject.Ui("Text").Add<Text>();
        (text.Font, text.Size, text.Color, text.Alignment, text.Value, text.IsTarget) = (font, size, color, alignment, value, false);
        text.Rect.Stretch();
        return text;
    }
}
