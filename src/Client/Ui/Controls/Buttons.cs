namespace Orvane.UI;

/// <summary>
/// Buttons with their pressed and disabled looks. One main button a screen. A screen binds their handlers with OnClick when it
/// starts: templates are copied, and a copy has no handlers.
/// </summary>
public static class Buttons
{
    public const float HEIGHT = 86;

    const float FOOT = 8;

    public static StandardButton Main(string text) => Card(Skin.MainButton, Skin.MainButtonPressed, Theme.MainButton, text);

    public static StandardButton Plain(string text) => Card(Skin.PlainButton, Skin.PlainButtonPressed, Theme.PlainButton, text);

    /// <summary>For irreversible actions.</summary>
    public static StandardButton Danger(string text) => Card(Skin.DangerButton, Skin.DangerButtonPressed, Theme.DangerButton, text);

    /// <summary>Returns the button's label, for buttons whose text changes.</summary>
    public static StandardButton Captioned(this StandardButton button, out Text caption)
    {
        caption = button.GetInChildren<Text>(true)!;
        return button;
    }

    /// <summary>
    /// The two buttons of a question, the negative one on the left. It sounds like a refusal; where it refuses nothing, its OnClick names
    /// another sound.
    /// </summary>
    public static RowLayout YesNo(out StandardButton yes, out StandardButton no, string yesText = "はい", string noText = "いいえ")
    {
        no = Plain(noText).Growing().Named("NoButton");
        no.buttonSEName = "se_cancel";
        return Stack.Row(Theme.WideGap, no, yes = Main(yesText).Growing().Named("YesButton"));
    }

    /// <summary>A round card with an icon, for the edges of a screen.</summary>
    public static StandardButton Round(SkinPiece icon)
    {
        var button = Make(Skin.RoundButton, Skin.RoundButtonPressed, null, 2, icon.Make().Sized(46, 46));
        return button.Sized(Skin.RoundButton.Width, Skin.RoundButton.Height);
    }

    /// <summary>A round button of the size of a line of text, for help and information.</summary>
    public static StandardButton Icon(SkinPiece icon) =>
        Make(Skin.RoundButton, Skin.RoundButtonPressed, null, 2, icon.Make().Sized(34, 34)).Sized(52, 52);

    /// <summary>A plain card with any content, as the rows of lists are.</summary>
    public static StandardButton Row(params ReadOnlySpan<UiPart> content) => Make(Skin.Row, Skin.RowPressed, null, 4, content);

    /// <summary>A small crimson card for plus, minus and arrows.</summary>
    public static StandardButton Small(SkinPiece icon)
    {
        var sign = icon.Make().Sized(34, 34);
        sign.Color = Theme.Cream;
        var button = Make(Skin.SmallButton, Skin.SmallButtonPressed, null, 3, sign.At(0.5f, 0.5f, 0, 2)).Sized(56, 56);
        button.Need<ButtonLook>().fadesFace = true;
        return button;
    }

    /// <summary>A button for the right end of a card.</summary>
    public static StandardButton OnCard(bool isMain, params ReadOnlySpan<UiPart> content)
    {
        var line = Stack.Across(4, content).Filling(10, 8, 10);
        line.Alignment = TextAlignment.MiddleCenter;
        var (up, pressed) = isMain ? (Skin.MainButton, Skin.MainButtonPressed) : (Skin.PlainButton, Skin.PlainButtonPressed);
        return Make(up, pressed, Skin.DisabledButton, 5, line).Sized(168, 76).InkedWhenDisabled();
    }

    public static Text OnCardText(bool isMain, string text = "") =>
        Label.Of((isMain ? Theme.MainButton : Theme.PlainButton) with { Size = TextSize.Body }, text, TextAlignment.MiddleCenter).Fitted();

    public static StandardButton Close() => Make(Skin.CloseButton, Skin.CloseButtonPressed, null, 0).Sized(64, 64).Named("CloseButton");

    /// <summary>Lies over a locked control and takes its touches, so that a tap can tell what opens it.</summary>
    public static StandardButton Padlock(Image sign) =>
        GameObject.Ui("Locked").Add<TouchArea>().Filling().With(sign.Untouchable()).GameObject.Add<StandardButton>();

    static StandardButton Card(SkinPiece up, SkinPiece pressed, TextStyle style, string text)
    {
        var label = Label.Of(style, text, TextAlignment.MiddleCenter).Filling(24, FOOT, 24);
        return Make(up, pressed, Skin.DisabledButton, 5, label).Sized(264, HEIGHT).InkedWhenDisabled();
    }

    static StandardButton InkedWhenDisabled(this StandardButton button)
    {
        button.Need<ButtonLook>().lightCaptions = [.. button.AllInChildren<Text>(true).Where(text => text.OutlineWidth > 0)];
        return button;
    }

    /// <summary>Any sprite as a button; its content is lowered by the depth while it is pressed.</summary>
    public static StandardButton Make(
        SkinPiece up,
        SkinPiece pressed,
        SkinPiece? disabled,
        float depth,
        params ReadOnlySpan<UiPart> content
    )
    {
        var face = up.Make().Named("Button");
        var button = face.GameObject.Add<StandardButton>();
        var look = face.GameObject.Add<ButtonLook>();
        (look.control, look.face, look.up, look.pressed, look.disabled, look.depth) = (
            button,
            face,
            up.Sprite,
            pressed.Sprite,
            disabled?.Sprite,
            depth
        );
        if (content.Length > 0)
        {
            look.content = Stack.Free("Content", content).GameObject.Add<CanvasGroup>().Filling();
            button.With(look.content);
        }
        return button;
    }
}
