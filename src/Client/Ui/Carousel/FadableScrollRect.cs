using R3;

namespace Orvane.UI;

/// <summary>A carousel that fades the outgoing and the incoming page while they move.</summary>
public class FadableScrollRect : HorizontalDraggableScrollRect
{
    /// <summary>The fraction of a page's width after which the fade begins.</summary>
    public float fadeStartRate;

    protected override void OnStarted()
    {
        base.OnStarted();
        Observable.EveryUpdate(FrameStreams.Late).Subscribe(_ => Fade()).AddTo(this);
    }

    public override void Initialize(int max, int index)
    {
        base.Initialize(max, index);
        Rest();
    }

    void Fade()
    {
        if (!IsLive || Get<IFadePageHandler>() is not { } handler)
            return;
        float x = contentContainer.AnchoredPosition.X,
            way = MathF.Abs(x) / PageStep;
        if (way <= fadeStartRate)
            return;
        float value = MathF.Min(1, (way - fadeStartRate) / (1 - fadeStartRate));
        handler.OnPageFade(AllPage[x > 0 ? 0 : 2], value);
        handler.OnPageFade(CurrentPage, 1 - value);
    }

    void Rest()
    {
        if (Get<IFadePageHandler>() is not { } handler)
            return;
        for (int i = 0; i < AllPage.Length; i++)
            handler.OnPageFade(AllPage[i], i == 1 ? 1 : 0);
    }

    protected override void OnEndPageScroll()
    {
        base.OnEndPageScroll();
        Rest();
        Get<IFadePageHandler>()?.OnFadeFinished();
    }
}
