using System.Numerics;
using Orvane.Model;
using R3;

namespace Orvane.UI;

/// <summary>Cross-fades between the illustrations of styles and their backdrops. Only the shown one and its neighbours are loaded.</summary>
public sealed class StylePager
    : Component,
        IInitializePageHandler,
        IFinalizePageHandler,
        IBeginPageScrollHandler,
        IBeginPageDragHandler,
        IEndPageDragHandler,
        IFadePageHandler
{
    public FadableScrollRect scrollRect = null!;
    public StyleBackdrop background = null!;
    public GameObject arrows = null!;

    List<StyledCharacter> list = [];
    Action<int>? onScrollStart;
    StyleImage? zoomed;
    bool isDragged,
        isSwiping;

    public int CurrentIndex => scrollRect.CurrentIndex.Value;
    public StyleImage CurrentImage => ImageOf(scrollRect.CurrentPage);
    public bool IsMoving => isDragged || isSwiping;

    /// <param name="onScrollStart">Told the page that comes, as it begins to.</param>
    public void Initialize(List<StyledCharacter> list, int index, Action<int> onScrollStart)
    {
        (this.list, this.onScrollStart) = (list, onScrollStart);
        isDragged = isSwiping = false;
        scrollRect.Initialize(list.Count, index);
        background.Initialize(list[index].Style.MasterStyle.rarity);
        CurrentImage.ToggleEffect(true);
    }

    /// <summary>Lifts the illustration out of the pages, where no drag reaches it, until it is tapped. The stream emits that tap.</summary>
    public Observable<Unit> Zoom(RectTransform over)
    {
        zoomed = CurrentImage;
        over.With(zoomed);
        zoomed.StartAnimation();
        arrows.SetActive(false);
        return zoomed.OnClickAsObservable().Take(1).Do(_ => EndZoom());
    }

    void EndZoom()
    {
        if (zoomed == null)
            return;
        zoomed.StopAnimation();
        scrollRect.CurrentPage.Content.Rect.With(zoomed);
        zoomed = null;
        arrows.SetActive(true);
    }

    /// <summary>Gives all pictures back.</summary>
    public void Clear()
    {
        EndZoom();
        scrollRect.FinalizeScroll();
    }

    StyleImage ImageOf(ScrollablePage page) => page.Content.GetInChildren<StyleImage>(true) ?? zoomed!;

    void IInitializePageHandler.OnInitializePage(ScrollablePage page)
    {
        ImageOf(page).Initialize(list[page.Index].Style.MasterStyle);
        ImageOf(page).ToggleEffect(false);
    }

    // While the dialog is destroyed the illustrations are gone first; they clear themselves.
    void IFinalizePageHandler.OnFinalizePage(ScrollablePage page) => page.Content.GetInChildren<StyleImage>(true)?.Clear();

    void IBeginPageScrollHandler.OnBeginPageScroll(ScrollablePage page)
    {
        isSwiping = true;
        onScrollStart?.Invoke(page.Index);
        CurrentImage.ToggleEffect(false);
        ImageOf(page).ToggleEffect(true);
    }

    void IBeginPageDragHandler.OnBeginPageDrag() => isDragged = true;

    void IEndPageDragHandler.OnEndPageDrag() => isDragged = false;

    void IFadePageHandler.OnPageFade(ScrollablePage page, float value)
    {
        page.Content.Need<CanvasGroup>().Alpha = value;
        if (page != scrollRect.CurrentPage && page.Content.ActiveSelf)
            background.Fade(list[page.Index].Style.MasterStyle.rarity, value);
    }

    void IFadePageHandler.OnFadeFinished()
    {
        isSwiping = false;
        background.Initialize(list[CurrentIndex].Style.MasterStyle.rarity);
    }

    public static StylePager Build()
    {
        var page = Stack.Free("Page", StyleImage.Build()).Sized(Canvas.Width, Canvas.Height).GameObject.Add<CanvasGroup>();
        var scroll = Pages.Make<FadableScrollRect>(page, hasDots: false).Filling();
        scroll.overlapRate = 0.6f;
        // Above the low cards of the tabs, and wholly behind the high one.
        scroll.arrowL!.Rect.AnchoredPosition = new Vector2(36, 220);
        scroll.arrowR!.Rect.AnchoredPosition = new Vector2(-36, 220);
        var pager = scroll.GameObject.Add<StylePager>();
        pager.scrollRect = scroll;
        pager.arrows = Stack.Free("Arrows", scroll.arrowL, scroll.arrowR).Filling().GameObject;
        pager.With(pager.background = StyleBackdrop.Build(), pager.arrows);
        pager.background.Transform.SetAsFirstSibling();
        return pager;
    }
}
