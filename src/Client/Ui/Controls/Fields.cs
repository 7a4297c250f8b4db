namespace Orvane.UI;

/// <summary>Fields that the player types into.</summary>
public static class Fields
{
    /// <summary>One line, with a hint that is shown while it is empty.</summary>
    public static InputField Line(string hint = "", int limit = 0)
    {
        var paper = Skin.Field.Make().Sized(400, 64).Named("Field");
        var field = paper.GameObject.Add<InputField>();
        field.Limit = limit;
        field.TextPart = Label.Of(Theme.Body with { Size = TextSize.Large }).Filling(4, 0, 4);
        field.Placeholder = Label.Of(Theme.Remark with { Size = TextSize.Body }, hint).Filling(4, 0, 4);
        var window = GameObject.Ui("Window").Add<RectMask>().Filling(14, 4, 14, 4);
        return field.With(window.With(field.Placeholder, field.TextPart));
    }

    /// <summary>The only line of a dialog, which can be typed into as soon as the dialog is open.</summary>
    public static InputField OnlyLine(string hint, int limit = 0)
    {
        var field = Line(hint, limit);
        field.GameObject.Add<KeyboardFocus>();
        return field;
    }

    /// <summary>What a name or comment may be; stands above its field, which has the filter <see cref="WithoutEmoji"/>.</summary>
    public static Text Rules(int longest) => Label.Body($"{longest}文字以内で入力してください。\n絵文字や一部の漢字は使えません。");

    /// <summary>Refuses characters beyond the basic plane, which most emoji are, and those that would show as a box.</summary>
    public static char? WithoutEmoji(char typed) => char.IsSurrogate(typed) || !Font.Sans.Has(typed) ? null : typed;
}
