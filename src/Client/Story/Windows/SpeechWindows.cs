using System.Numerics;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>A box of speech. It can follow a figure up and down, and points at it with its tail.</summary>
public abstract class SpeechWindow : StoryWindow
{
    public const float TEXT_SIZE_MAX = 640;

    public RectTransform tail = null!;
    public RectTransform floatingPos = null!;

    /// <summary>From the followed figure, in units of the canvas.</summary>
    public float offsetY;

    Transform? targetTransform;

    /// <summary>How far the tail may go to either side.</summary>
    protected abstract float TailReach { get; }
    protected abstract MessageText Words { get; }
    public override Text Text => Words.Text;

    /// <summary>From the figure to the middle of the box.</summary>
    protected abstract float Distance();

    public void SetHeight(float y) => Transform.LocalPosition = Transform.LocalPosition with { Y = y };

    public override void Open()
    {
        base.Open();
        Words.MoveTo(floatingPos);
        Words.GameObject.SetActive(true);
    }

    /// <summary>Clears the shared texts, unless another box has taken them meanwhile.</summary>
    public override void Close()
    {
        foreach (var shared in AllInChildren<MessageText>(true))
        {
            shared.Get<TypeWriter>()?.SetText("");
            shared.SetText("");
            shared.GameObject.SetActive(false);
        }
        targetTransform = null;
        tail.GameObject.SetActive(false);
        base.Close();
    }

    public void Follow(Transform target)
    {
        targetTransform = target;
        UpdatePosition();
    }

    public Tween ShakePosition(float duration, Vector3 strength, int vibrato, float randomness) =>
        Transform.ShakePosition(duration, strength, vibrato, randomness);

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        UpdatePosition();
    }

    /// <summary>When the figure is gone the box stays where it is, and loses its tail.</summary>
    void UpdatePosition()
    {
        var place = GetTargetPosition();
        tail.GameObject.SetActive(place != null);
        if (place is not { } point)
            return;
        Rect.AnchoredPosition = new Vector2(0, point.Y + Distance());
        tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(point.X, -TailReach, TailReach) };
    }

    Vector2? GetTargetPosition()
    {
        if (!targetTransform.IsAlive() || Camera.Main is not { } camera)
            return null;
        var point = camera.WorldToScreen(targetTransform.Position);
        return Ui.UICanvas.Rect.FromScreen(new Vector2(point.X, point.Y));
    }
}

/// <summary>Speech with a name and, if wanted, a face. The upper box stands above its figure, the lower one below.</summary>
public sealed class FloatingMessageWindow : SpeechWindow
{
    public enum UpDown
    {
        Up,
        Down,
    }

    public const float TEXT_SIZE_MIN = 430;
    public const float UP_TEXT_X = -106;
    public const float DOWN_TEXT_X = 116;
    const float BEZEL_MARGIN = 35;

    public UpDown UpOrDown;
    public Image thumbnail = null!;
    public RectTransform speakerPos = null!;

    public Image Thumbnail => thumbnail;
    public override Text? SpeakerText => Ui.Speaker.IsAt(speakerPos) ? Ui.Speaker.Text : null;
    protected override MessageText Words => Ui.FloatingText;
    protected override float TailReach => 270;

    public void Open(string speaker, Sprite? portrait, float y)
    {
        SetHeight(y);
        thumbnail.Sprite = portrait;
        SetupTextSize(portrait != null);
        Open();
        Ui.Speaker.MoveTo(speakerPos);
        Ui.Speaker.SetText(speaker);
        Ui.Speaker.GameObject.SetActive(true);
    }

    /// <summary>Name and words make room for the face.</summary>
    void SetupTextSize(bool isThumbnail)
    {
        thumbnail.GameObject.Parent!.SetActive(isThumbnail);
        float x =
            !isThumbnail ? 0
            : UpOrDown == UpDown.Up ? UP_TEXT_X
            : DOWN_TEXT_X;
        float width = isThumbnail ? TEXT_SIZE_MIN : TEXT_SIZE_MAX;
        floatingPos.AnchoredPosition = floatingPos.AnchoredPosition with { X = x };
        floatingPos.Width = width;
        namePlate!.Rect.AnchoredPosition = namePlate.Rect.AnchoredPosition with { X = x + (namePlate.Rect.Width - width) / 2 - Theme.Gap };
        promptPos.AnchoredPosition = promptPos.AnchoredPosition with { X = x + (width - Prompt.SIZE) / 2 };
    }

    protected override float Distance()
    {
        float margin = ResolutionUtil.IsBezelless() ? BEZEL_MARGIN : 0;
        float distance =
            UpOrDown == UpDown.Up
                ? offsetY - (SafeAreaCanvas.GetOffSetTop() + margin)
                : -(offsetY + SafeAreaCanvas.GetOffSetBottom() - margin);
        return distance * Transform.WorldScale.Y * Sprite.DefaultPixelsPerUnit;
    }
}

/// <summary>A balloon over a figure's head, without name or face.</summary>
public sealed class BalloonMessageWindow : SpeechWindow
{
    protected override MessageText Words => Ui.BalloonText;
    protected override float TailReach => 260;

    public void SetOffsetY(float y) => offsetY = y;

    protected override float Distance() => Rect.SizeDelta.Y + offsetY;
}
