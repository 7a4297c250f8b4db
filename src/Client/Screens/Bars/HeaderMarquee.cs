using System.Numerics;

namespace Orvane;

/// <summary>One line of news. A text that doesn't fit scrolls in a loop.</summary>
public sealed class HeaderMarquee : Component
{
    const float PAUSE = 2,
        SECONDS_PER_UNIT = 0.02f,
        GAP = 50;

    public Text text = null!;

    Vector2 startPos;
    float initialSizeX;
    Tween? sequence;
    bool isInitialized;

    void Initialize()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        (startPos, initialSizeX) = (text.Rect.AnchoredPosition, text.Rect.Size.X);
    }

    public void SetMessage(string message)
    {
        Initialize();
        Stop();
        text.Value = message;
        text.Rect.AnchorMin = text.Rect.AnchorMax = text.Rect.Pivot = new Vector2(0, 0.5f);
        text.Rect.SizeDelta = text.Rect.SizeDelta with { X = text.PreferredWidth };
        text.Rect.AnchoredPosition = startPos;
        if (message != "")
            Scroll(text.PreferredWidth);
    }

    void Scroll(float width)
    {
        if (width < initialSizeX)
            return;
        sequence = new Sequence(text)
            .Wait(PAUSE)
            .Then(text.Rect.SlideXTo(startPos.X - width - GAP, width * SECONDS_PER_UNIT).Eased(Ease.Linear))
            .Looped();
    }

    void Stop()
    {
        sequence?.Kill();
        sequence = null;
    }

    protected override void OnDisabled() => Stop();
}
