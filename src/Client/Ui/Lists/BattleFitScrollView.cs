/*
 * When a drag ends, the active item nearest to the target slides onto it, and the onSelect
 * callback gets its index once that slide completes. SetScrollIndex and SetSelectIndexPosition use
 * the same offset calculation but do not call back. Adding, inserting and sorting go through the
 * base list first and then put the decorations back at both ends.
 */
namespace Orvane.UI;

/// <summary>A short list that snaps one of its items to a target position.</summary>
public class BattleFitScrollView : BattleScrollView, IDragTarget
{
    const float SCROLL_FIT_DURATION = 0.2f;

    /// <summary>Decorations that stay the first and the last child.</summary>
    public GameObject? head,
        tail;
    public RectTransform targetRect = null!;

    ScrollRect scrollRect = null!;
    Action<int>? onSelect;

    public void OnSelect(Action<int> action) => onSelect = action;

    protected override void OnCreated() => scrollRect = Need<ScrollRect>();

    /// <summary>
    /// Left empty so that the base class does not gather the content's children as items, which
    /// would include head and tail if they are among them.
    /// </summary>
    protected override void OnStarted() { }

    protected override void OnDestroyed() => onSelect = null;

    public override void SetObject(GameObject go, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        base.SetObject(go, onInit, onClick);
        go.Get<FitScrollViewItem>()?.Initialize(targetRect);
    }

    public override void AddObject(GameObject go, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        base.AddObject(go, onInit, onClick);
        FrameItems();
    }

    public override void InsertObject(int index, GameObject go, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        base.InsertObject(index, go, onInit, onClick);
        FrameItems();
    }

    public override void Sort(IComparer<GameObject> comparer)
    {
        base.Sort(comparer);
        FrameItems();
    }

    void FrameItems()
    {
        head?.Transform.SetAsFirstSibling();
        tail?.Transform.SetAsLastSibling();
    }

    /// <summary>Slides an item onto the target.</summary>
    public void SetScrollIndex(int index) => TweenScroll(index, false);

    /// <summary>Puts an item onto the target at once.</summary>
    public void SetSelectIndexPosition(int index) => scrollRect.Scrolled = PlaceOf(index);

    /// <summary>
    /// WayTo is what remains from the current offset, so the sum is an absolute offset: at 120 with
    /// -30 to go, the result is 90.
    /// </summary>
    float PlaceOf(int index) => scrollRect.Scrolled + WayTo(index);

    float WayTo(int index) => scrollRect.WayTo(objectList[index].Transform, targetRect);

    void TweenScroll(int index, bool isAction)
    {
        var tween = scrollRect.ScrollTo(PlaceOf(index), SCROLL_FIT_DURATION);
        if (isAction)
            tween.OnCompleted(() => onSelect?.Invoke(index));
    }

    void IDragTarget.OnBeginDrag(PointerEvent drag) { }

    void IDragTarget.OnDrag(PointerEvent drag) { }

    void IDragTarget.OnEndDrag(PointerEvent drag)
    {
        scrollRect.StopMovement();
        // Stays -1 when no item is active, and then nothing slides or is reported. On equal
        // distances the strict comparison keeps the lower index.
        int nearest = -1;
        for (int i = 0; i < objectList.Count; i++)
            if (objectList[i].ActiveSelf && (nearest < 0 || MathF.Abs(WayTo(i)) < MathF.Abs(WayTo(nearest))))
                nearest = i;
        if (nearest >= 0)
            TweenScroll(nearest, true);
    }
}
