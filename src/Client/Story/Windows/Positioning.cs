using System.Numerics;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>A part that several windows share. It moves into the window that shows it, and so follows, shakes and blurs with that.</summary>
public class Positioning : Component
{
    public void MoveTo(RectTransform place)
    {
        GameObject.SetParent(place.GameObject, false);
        Rect.Stretch();
    }

    public bool IsAt(RectTransform place) => Transform.Parent == place;
}

/// <summary>A name or a message.</summary>
public sealed class MessageText : Positioning
{
    public Text Text => Need<Text>();

    public void SetText(string text) => Text.Value = text;
}

/// <summary>The bobbing mark that asks for a tap, for as long as one would go on.</summary>
public sealed class Prompt : Positioning
{
    public const float SIZE = 40;
    const float BOB = 4;
    const float SPEED = 7;

    public Image arrow = null!;

    internal static Prompt Build()
    {
        var arrow = Skin.ArrowDown.Make().Sized(SIZE, SIZE);
        var prompt = Stack.Free(nameof(Prompt), arrow).GameObject.Add<Prompt>();
        prompt.arrow = arrow;
        return prompt;
    }

    protected override void OnLateUpdate()
    {
        arrow.Enabled = StoryloomEngine.Running.State is { Input: true, Pause: false };
        arrow.Rect.AnchoredPosition = new Vector2(0, BOB * (float)Math.Sin(Time.Now * SPEED));
    }
}
