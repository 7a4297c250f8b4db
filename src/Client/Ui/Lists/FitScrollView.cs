using System.Numerics;

namespace Orvane.UI;

/// <summary>A list that snaps one of its rows to a target position and reports which. It clamps its own scroll range.</summary>
public class FitScrollView : ScrollView, IDragTarget
{
    const float SCROLL_FIT_DURATION = 0.3f,
        SCROLL_FIT_EPSILON = 0.001f;

    /// <summary>The position that the chosen row snaps to.</summary>
    public RectTransform targetRect = null!;

    Action<int>? onSelect;
    float scrollFitDuration = SCROLL_FIT_DURATION;
    float firstPosition;
    bool isFirstPosition,
        isScrollClamped;
    (int Index, bool IsTween)? asked;
    Tween? tweener;
    int draggedFrom,
        tappedAhead;

    /// <summary>The row that was chosen by a tap, to which the target itself has gone, and where the target belongs.</summary>
    (int Index, Vector2 Home)? tapped;

    public bool IsDraging { get; private set; }
    public float ScrollFitDuration
    {
        set => scrollFitDuration = value;
    }

    /// <summary>Called with the row that a drag has chosen.</summary>
    public void OnSelect(Action<int> action) => onSelect = action;

    /// <summary>Slides a row onto the target, once the list is ready.</summary>
    public void SetScrollIndex(int index) => Ask(index, true);

    /// <summary>
    /// Takes the target to a row that was tapped, until the list is dragged: the next tap there meets the same row, even if the player has
    /// been elsewhere meanwhile.
    /// </summary>
    public void SetTappedIndex(int index)
    {
        if (!isFirstPosition)
            return;
        tweener?.Kill();
        tapped = (index, tapped?.Home ?? targetRect.AnchoredPosition);
        FollowTapped();
    }

    /// <summary>Puts a row onto the target at once, once the list is ready.</summary>
    public void SetSelectIndexPosition(int index) => Ask(index, false);

    void Ask(int index, bool isTween)
    {
        asked = (index, isTween);
        if (IsLive && isFirstPosition)
            Answer();
    }

    void Answer()
    {
        if (asked is not { } wish)
            return;
        asked = null;
        if (GetCellGameObject(wish.Index) == null)
            return;
        tweener?.Kill();
        if (wish.IsTween)
            TweenScroll(wish.Index, false);
        else
            Scrolled = PlaceOf(wish.Index);
    }

    public override void SetObject(GameObject cell, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        base.SetObject(cell, onInit, onClick);
        cell.Get<FitScrollViewItem>()?.Initialize(targetRect);
    }

    void FollowTapped()
    {
        if (tapped is not var (index, home))
            return;
        float away = PlaceOf(index) - Scrolled;
        targetRect.AnchoredPosition = home + (scrollRect!.Vertical ? new Vector2(0, -away) : new Vector2(away, 0));
        if (MathF.Abs(away) < SCROLL_FIT_EPSILON)
            tapped = null;
    }

    void ReturnTarget()
    {
        if (tapped is var (_, home))
            targetRect.AnchoredPosition = home;
        tapped = null;
    }

    public override void RemoveAll(bool destroy = true)
    {
        ReturnTarget();
        tweener?.Kill();
        asked = null;
        isFirstPosition = isScrollClamped = false;
        base.RemoveAll(destroy);
        forceWaitHideObject = true;
    }

    protected override void PreInitContent()
    {
        scrollRect!.Mode = ScrollMode.Unrestricted;
        cellPadding = default;
    }

    /// <summary>A hidden list never hears the end of its drag.</summary>
    protected override void OnDisabled() => IsDraging = false;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        onSelect = null;
        tweener?.Kill();
    }

    /// <summary>The scroll offset at which this row is on the target.</summary>
    float PlaceOf(int index) => firstPosition + Step * index;

    protected override void UpdateScrollView()
    {
        if (!CheckUpdate() || !CheckFirstPosition())
            return;
        if (tweener == null)
            Clamp();
        FollowTapped();
        base.UpdateScrollView();
    }

    /// <summary>Puts the first row onto the target, as soon as there is one, and shows the rows in their places.</summary>
    bool CheckFirstPosition()
    {
        if (isFirstPosition)
            return true;
        if (GetCellGameObject(0) is not { } first)
            return false;
        Scrolled = firstPosition = Scrolled + scrollRect!.WayTo(first.Transform, targetRect);
        isFirstPosition = true;
        Answer();
        forceWaitHideObject = false;
        SetActiveHideObject();
        return true;
    }

    void Clamp()
    {
        float now = Scrolled,
            last = PlaceOf(Count - 1);
        isScrollClamped = now < firstPosition - SCROLL_FIT_EPSILON || now > last + SCROLL_FIT_EPSILON;
        if (!isScrollClamped)
            return;
        scrollRect!.StopMovement();
        Scrolled = Math.Clamp(now, firstPosition, last);
    }

    void IDragTarget.OnBeginDrag(PointerEvent drag)
    {
        IsDraging = true;
        draggedFrom = GetNearestObjectIndex();
        tappedAhead = tapped is var (index, _) ? index - draggedFrom : 0;
        ReturnTarget();
        // A drag cancels the snap; its end chooses a row again.
        tweener?.Kill();
    }

    void IDragTarget.OnDrag(PointerEvent drag) { }

    void IDragTarget.OnEndDrag(PointerEvent drag)
    {
        IsDraging = false;
        int nearest = GetNearestObjectIndex();
        if (nearest < 0 || !isFirstPosition)
            return;
        if (drag.IsWheel && scrollRect!.Vertical && !isScrollClamped)
        {
            // One step of the wheel is less than half of a tall row, which would snap back. It leads on from a row that was tapped.
            int step = nearest == draggedFrom ? Math.Sign(drag.Position.Y - drag.PressPosition.Y) : 0;
            nearest = Math.Clamp(nearest + step + tappedAhead, 0, Count - 1);
        }
        if (isScrollClamped)
            onSelect?.Invoke(nearest);
        else if (Count > 1)
        {
            scrollRect!.StopMovement();
            TweenScroll(nearest, true);
        }
    }

    /// <summary>The first of the shown rows that are nearest to the target, or -1.</summary>
    int GetNearestObjectIndex()
    {
        int nearest = -1;
        float best = float.MaxValue,
            now = Scrolled;
        for (int i = 0; i < Count; i++)
            if (GetCellGameObject(i) is { ActiveSelf: true } && MathF.Abs(PlaceOf(i) - now) is var distance && distance < best)
                (nearest, best) = (i, distance);
        return nearest;
    }

    void TweenScroll(int index, bool isAction)
    {
        tweener = scrollRect!.ScrollTo(PlaceOf(index), scrollFitDuration).OnKilled(() => tweener = null);
        if (isAction)
            tweener.OnCompleted(() => onSelect?.Invoke(index));
    }
}
