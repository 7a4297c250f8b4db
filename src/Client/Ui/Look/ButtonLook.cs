using System.Numerics;

namespace Orvane.UI;

/// <summary>Shows a control's state: normal, pressed with its content lowered, or disabled.</summary>
public sealed class ButtonLook : Component
{
    enum Look
    {
        None,
        Up,
        Pressed,
        Disabled,
    }

    public Control control = null!;
    public Image face = null!;
    public Sprite up = null!,
        pressed = null!;

    /// <summary>Null keeps the normal sprite and only fades the content.</summary>
    public Sprite? disabled;

    /// <summary>Fades the sprite too: for a button whose content is too small to show that it is disabled.</summary>
    public bool fadesFace;

    /// <summary>The button's content, and how far it is lowered while pressed.</summary>
    public CanvasGroup? content;
    public float depth = 5;

    /// <summary>Outlined captions, which would be unreadable on the disabled sprite: they turn to plain ink there.</summary>
    public Text[] lightCaptions = [];

    Look shown;
    (Color Color, float OutlineWidth)? lightStyle;

    protected override void OnEnabled() => shown = Look.None;

    protected override void OnLateUpdate()
    {
        var wanted =
            !control.IsInteractable ? Look.Disabled
            : control.IsPressed ? Look.Pressed
            : Look.Up;
        if (wanted == shown)
            return;
        shown = wanted;
        bool isLow = wanted == Look.Pressed || wanted == Look.Disabled && disabled != null;
        face.Sprite =
            wanted == Look.Up ? up
            : wanted == Look.Pressed ? pressed
            : disabled ?? up;
        if (fadesFace)
            face.Color = face.Color.WithAlpha(wanted == Look.Disabled ? 0.4f : 1);
        if (content == null)
            return;
        content.Alpha = wanted == Look.Disabled ? 0.55f : 1;
        content.Rect.AnchoredPosition = new Vector2(0, isLow ? -depth : 0);
        foreach (var caption in lightCaptions)
        {
            lightStyle ??= (caption.Color, caption.OutlineWidth);
            (caption.Color, caption.OutlineWidth) = wanted == Look.Disabled ? (Theme.Ink, 0) : lightStyle.Value;
        }
    }
}
