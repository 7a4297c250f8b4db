using System.Numerics;
using R3;

namespace Orvane.UI;

/// <summary>
/// Turns pages sideways with only three page objects: the shown page in the middle and its neighbours. The screen fills them
/// through the page handlers on this object. Add this component after the object's ScrollRect.
/// </summary>
public class HorizontalDraggableScrollRect : Component, IDragTarget, IKeepsTweens
{
    public enum Direction
    {
        Right = -1,
        Default = 0,
        Left = 1,
    }

    const float TURN_SECONDS = 0.5f,
        FLICK = 5;
    const int LEFT = 0,
        CENTER = 1,
        RIGHT = 2;

    /// <summary>Wraps around from the last page to the first.</summary>
    public bool repeat;

    /// <summary>The fraction of a page that its neighbours overlap.</summary>
    public float overlapRate;

    /// <summary>The fraction of a page that a slow drag must pass to turn it.</summary>
    public float cancelMoveRange = 0.3f;
    public GameObject defaultContent = null!;
    public StandardButton? arrowL,
        arrowR;
    public Pager? pager;
    public string slideSEName = "se_slide";

    ScrollRect? scrollRectComponent;
    Rect contentSize;
    readonly ScrollablePage[] pages = [new(), new(), new()];
    GameObject emptyPageL = null!,
        emptyPageR = null!;
    int max;
    Vector2 defaultAnchoredPosition;
    bool isContentsCreated,
        isEnding;
    Tween? tweener;

    /// <summary>The pages beside the first one that are still to be filled, and the frame in which the last page was.</summary>
    readonly Queue<ScrollablePage> neighbours = new();
    int lastFilled;

    public ReactiveProperty<int> CurrentIndex { get; } = new(0);
    public ScrollablePage CurrentPage => pages[CENTER];
    public ScrollablePage[] AllPage => pages;

    /// <summary>Initialize fills only the shown page. The screen then waits for <see cref="FillNeighbour"/> before it starts.</summary>
    public bool FillsNeighboursLater { get; set; }

    protected ScrollRect scrollRect => scrollRectComponent ??= Need<ScrollRect>();
    protected RectTransform contentContainer => scrollRect.Content!;
    protected RectTransform? centerContentRect => pages[CENTER].Content?.Rect;

    /// <summary>The distance from one page to the next.</summary>
    protected float PageStep => contentSize.Width * (1 - overlapRate);

    protected override void OnCreated()
    {
        scrollRect.Inertia = false;
        contentSize = defaultContent.Rect.Area;
        var row = contentContainer;
        (row.AnchorMin, row.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        row.AnchoredPosition = defaultAnchoredPosition = Vector2.Zero;
        row.SizeDelta = new Vector2(contentSize.Width + PageStep * 2, 0);
        if (row.Get<RowLayout>() is { } layout)
            (layout.Padding, layout.Spacing, layout.Alignment) = (default, -contentSize.Width * overlapRate, TextAlignment.UpperCenter);
        if (!isContentsCreated)
            CreateContents();
    }

    protected override void OnStarted()
    {
        arrowL?.OnClick(() => ScrollTo(Direction.Left));
        arrowR?.OnClick(() => ScrollTo(Direction.Right));
    }

    /// <param name="max">The number of pages; without any, nothing is shown.</param>
    public virtual void Initialize(int max, int index)
    {
        if (!isContentsCreated)
            CreateContents();
        tweener?.Kill();
        if (pager != null)
        {
            pager.Create(max);
            pager.GameObject.SetActive(max > 1);
            pager.SetPage(index);
        }
        this.max = max;
        // A single page doesn't follow drags.
        Enabled = scrollRect.Enabled = max > 1;
        contentContainer.AnchoredPosition = Vector2.Zero;
        CurrentIndex.Value = index;
        UpdatePages(Direction.Default, index);
        UpdateArrows(index);
        neighbours.Clear();
        if (max == 0)
            return;
        bool isPair = max == 2 && !repeat;
        if (max > 1 && !(isPair && index == 0))
            InitializeNeighbour(pages[LEFT]);
        OnInitializePage(pages[CENTER]);
        if (max > 1 && !(isPair && index == 1))
            InitializeNeighbour(pages[RIGHT]);
        lastFilled = Time.FrameCount;
    }

    void InitializeNeighbour(ScrollablePage page)
    {
        if (FillsNeighboursLater)
            neighbours.Enqueue(page);
        else
            OnInitializePage(page);
    }

    /// <summary>Fills one page a frame, beginning with the frame after Initialize. True when none is left.</summary>
    public bool FillNeighbour()
    {
        if (Time.FrameCount > lastFilled && neighbours.TryDequeue(out var page))
        {
            lastFilled = Time.FrameCount;
            OnInitializePage(page);
        }
        return neighbours.Count == 0;
    }

    protected virtual void CreateContents()
    {
        var row = contentContainer.GameObject;
        pages[LEFT].Content = Copy();
        pages[CENTER].Content = defaultContent;
        pages[RIGHT].Content = Copy();
        emptyPageL = Placeholder();
        emptyPageR = Placeholder();
        emptyPageL.Transform.SetAsFirstSibling();
        isContentsCreated = true;

        GameObject Copy()
        {
            var copy = GameObject.Instantiate(defaultContent, row);
            copy.Transform.LocalScale = Vector3.One;
            return copy;
        }

        GameObject Placeholder()
        {
            var empty = GameObject.Ui("EmptyPage");
            empty.SetActive(false);
            empty.SetParent(row, false);
            CopyRectTransform(defaultContent.Rect, empty.Rect);
            return empty;
        }
    }

    protected static void CopyRectTransform(RectTransform from, RectTransform to)
    {
        (to.AnchorMin, to.AnchorMax, to.Pivot, to.SizeDelta) = (from.AnchorMin, from.AnchorMax, from.Pivot, from.SizeDelta);
        (to.LocalScale, to.LocalRotation) = (from.LocalScale, from.LocalRotation);
        to.AnchoredPosition = from.AnchoredPosition;
    }

    protected static int Repeat(int value, int max) => max > 0 ? (value + max) % max : 0;

    /// <summary>Rotates the three objects after a turn, numbers them anew, and leaves a blank where there is no neighbour.</summary>
    protected virtual void UpdatePages(Direction direction, int index)
    {
        var (left, center, right) = (pages[LEFT].Content, pages[CENTER].Content, pages[RIGHT].Content);
        (pages[LEFT].Content, pages[CENTER].Content, pages[RIGHT].Content) = direction switch
        {
            Direction.Left => (right, left, center),
            Direction.Right => (center, right, left),
            _ => (left, center, right),
        };
        for (int i = 0; i < pages.Length; i++)
        {
            pages[i].Index = Repeat(index + i - 1, max);
            pages[i].Content.Transform.SiblingIndex = i + 1;
        }
        var (hasPrev, hasNext) = NeighboursOf(index);
        pages[CENTER].Content.SetActive(max > 0);
        emptyPageL.SetActive(!hasPrev);
        pages[LEFT].Content.SetActive(hasPrev);
        emptyPageR.SetActive(!hasNext);
        pages[RIGHT].Content.SetActive(hasNext);
    }

    void UpdateArrows(int index)
    {
        if (arrowL == null || arrowR == null)
            return;
        var (hasPrev, hasNext) = NeighboursOf(index);
        arrowL.GameObject.SetActive(hasPrev);
        arrowR.GameObject.SetActive(hasNext);
    }

    /// <summary>A single page is no neighbour of itself, also where the pages repeat.</summary>
    (bool HasPrev, bool HasNext) NeighboursOf(int index) => (max > 1 && (repeat || index > 0), max > 1 && (repeat || index < max - 1));

    /// <summary>Turns one page, or springs back where there is none. True when another page is shown.</summary>
    public bool ScrollTo(Direction direction)
    {
        // Killing the tween finishes the previous turn, so that this one starts at rest.
        tweener?.Kill();
        int previous = CurrentIndex.Value;
        var (hasPrev, hasNext) = NeighboursOf(previous);
        if (!(direction == Direction.Left ? hasPrev : hasNext))
            direction = Direction.Default;
        int next = Repeat(previous - (int)direction, max);
        CurrentIndex.Value = next;
        if (direction != Direction.Default)
        {
            var (coming, going) = direction == Direction.Left ? (pages[LEFT], pages[RIGHT]) : (pages[RIGHT], pages[LEFT]);
            OnBeginPageScroll(coming);
            if (going.Index != coming.Index)
                OnFinalizePage(going);
        }
        if (max > 1)
            pager?.SetPage(next);
        UpdateArrows(next);
        tweener = StartScrollAnimation(direction, () => Finish(direction, next));
        return next != previous;
    }

    void Finish(Direction direction, int index)
    {
        tweener = null;
        if (isEnding)
            return;
        UpdatePages(direction, index);
        contentContainer.AnchoredPosition = defaultAnchoredPosition;
        if (direction != Direction.Default)
            OnInitializePage(pages[direction == Direction.Right ? RIGHT : LEFT]);
        OnEndPageScroll();
    }

    /// <summary>Calls onFinish once, whether the movement completes or is killed.</summary>
    protected virtual Tween StartScrollAnimation(Direction direction, Action onFinish) =>
        contentContainer
            .SlideXTo((int)direction * centerContentRect!.SizeDelta.X * (1 - overlapRate), TURN_SECONDS)
            .Eased(Ease.OutQuart)
            .Unscaled()
            .OnKilled(onFinish);

    /// <summary>Lets go of all three pages. A turn ends first: it would fill one again.</summary>
    public void FinalizeScroll()
    {
        tweener?.Kill();
        if (isContentsCreated)
            foreach (var page in pages)
                OnFinalizePage(page);
    }

    protected override void OnDestroyed()
    {
        isEnding = true;
        FinalizeScroll();
    }

    void IDragTarget.OnBeginDrag(PointerEvent drag) => OnBeginDrag(drag);

    void IDragTarget.OnDrag(PointerEvent drag) => OnDrag(drag);

    void IDragTarget.OnEndDrag(PointerEvent drag) => OnEndDrag(drag);

    protected virtual void OnBeginDrag(PointerEvent drag)
    {
        tweener?.Kill();
        OnBeginPageDrag();
    }

    protected virtual void OnDrag(PointerEvent drag)
    {
        if (MathF.Abs(contentContainer.AnchoredPosition.X) > contentSize.Width)
            scrollRect.StopMovement();
    }

    protected virtual void OnEndDrag(PointerEvent drag)
    {
        OnEndPageDrag();
        float pulled = drag.Delta.X;
        if (MathF.Abs(pulled) < FLICK)
        {
            pulled = contentContainer.AnchoredPosition.X / PageStep;
            if (MathF.Abs(pulled) < cancelMoveRange)
            {
                ScrollTo(Direction.Default);
                return;
            }
        }
        if (ScrollTo(pulled > 0 ? Direction.Left : Direction.Right))
            StandardButton.PlaySE(slideSEName);
    }

    protected virtual void OnBeginPageDrag() => Get<IBeginPageDragHandler>()?.OnBeginPageDrag();

    protected virtual void OnEndPageDrag() => Get<IEndPageDragHandler>()?.OnEndPageDrag();

    protected virtual void OnBeginPageScroll(ScrollablePage page) => Get<IBeginPageScrollHandler>()?.OnBeginPageScroll(page);

    protected virtual void OnEndPageScroll() => Get<IEndPageScrollHandler>()?.OnEndPageScroll();

    protected virtual void OnInitializePage(ScrollablePage page) => Get<IInitializePageHandler>()?.OnInitializePage(page);

    protected virtual void OnFinalizePage(ScrollablePage page) => Get<IFinalizePageHandler>()?.OnFinalizePage(page);
}
