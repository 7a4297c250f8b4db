using Orvane.UI;
using R3;

namespace Orvane.Help;

/// <summary>Shows the pictures of a help text as pages.</summary>
public sealed class HelpScrollRect : Component, IBeginPageScrollHandler, IInitializePageHandler, IFinalizePageHandler, IFadePageHandler
{
    int initialIndex,
        helpId;
    List<int> list = [];
    FadableScrollRect? scrollRect;
    bool isInitialized;
    OrderedSubject<int>? onScrollStartSubject,
        onFadeFinishedSubject;
    OrderedSubject<(int, float)>? onFadeSubject;

    public int CurrentIndex => scrollRect?.CurrentIndex.Value ?? 0;

    /// <param name="info">The help's id, and those of its pages in order.</param>
    public void Initialize(Tuple<int, List<int>> info, int index)
    {
        (helpId, list) = info;
        initialIndex = index;
        isInitialized = true;
        scrollRect = Get<FadableScrollRect>();
        scrollRect?.Initialize(list.Count, initialIndex);
    }

    public void Clear() => scrollRect?.FinalizeScroll();

    public void ScrollRight() => scrollRect?.ScrollTo(HorizontalDraggableScrollRect.Direction.Right);

    public Observable<int> OnScrollStartAsObservable() => onScrollStartSubject ??= new();

    public Observable<int> OnFadeFinishedAsObservable() => onFadeFinishedSubject ??= new();

    public Observable<(int, float)> OnFadeAsObservable() => onFadeSubject ??= new();

    public void OnBeginPageScroll(ScrollablePage page) => onScrollStartSubject?.OnNext(page.Index);

    public void OnInitializePage(ScrollablePage page)
    {
        if (isInitialized && ContentOf(page) is { } content)
            content.Initialize(helpId, list[page.Index]);
    }

    public void OnFinalizePage(ScrollablePage page) => ContentOf(page)?.Clear(helpId, list[page.Index]);

    HelpScrollContent? ContentOf(ScrollablePage page) =>
        page.Index >= 0 && page.Index < list.Count ? page.Content.Get<HelpScrollContent>() : null;

    public void OnPageFade(ScrollablePage page, float val)
    {
        if (!isInitialized)
            return;
        if (page.Index != CurrentIndex)
            onFadeSubject?.OnNext((page.Index, val));
        page.Content.Get<HelpScrollContent>()?.Fade(val);
    }

    public void OnFadeFinished() => onFadeFinishedSubject?.OnNext(CurrentIndex);

    protected override void OnDisabled() => isInitialized = false;
}
