using R3;

namespace Orvane.UI;

/// <summary>
/// A virtualized list of equal rows. The content's row or column layout gives padding and spacing, the first row its size.
/// Only rows that were active when they were added are counted.
/// </summary>
public class ScrollView : CellList
{
    /// <summary>Every row, in order.</summary>
    [RuntimeOnly]
    public List<GameObject> objectList = [];

    readonly List<int> activeObjectList = [];
    readonly List<GameObject> waitHideObjectList = [];
    float cellSize,
        spacingSize;
    int cellMaxNum;
    bool childForceExpand;

    /// <summary>Keeps new rows hidden even after the window is set up, until SetActiveHideObject.</summary>
    protected bool forceWaitHideObject { get; set; }

    protected Border cellPadding { get; set; }

    public GameObject Content => content;

    /// <summary>Whether the window is set up.</summary>
    public ReactiveProperty<bool> IsInitializeContent { get; } = new(false);

    protected int Count => activeObjectList.Count;

    /// <summary>The distance from one row to the next.</summary>
    protected float Step => cellSize + spacingSize;

    public override int GetFirstNeedCellNum() => (int)MathF.Ceiling(cellMaxNum * needCellRate);

    protected bool IsScrollRect() => (scrollRect ??= GetInParents<ScrollRect>()) != null;

    /// <summary>Measures a sample row to find how many rows are visible. False without a scroll view.</summary>
    public virtual bool ForceCalculateCellMaxNum(GameObject cell)
    {
        if (!IsScrollRect())
            return false;
        ReadLayoutGroup();
        CalculateScrollArea(cell);
        return true;
    }

    /// <summary>Appends a row. A click reports its index among all rows.</summary>
    public virtual void AddObject(GameObject cell, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        SetObject(cell, onInit, onClick);
        if (initializeContent)
            Park(cell);
        if (cell.ActiveSelf)
            activeObjectList.Add(objectList.Count);
        objectList.Add(cell);
        if (initializeContent && !forceWaitHideObject || !cell.ActiveSelf)
            return;
        cell.SetActive(false);
        waitHideObjectList.Add(cell);
    }

    public virtual void SetObject(GameObject cell, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        cell.Transform.LocalScale = System.Numerics.Vector3.One;
        onInit?.Invoke(cell);
        if (onClick != null)
            cell.GetOrAdd<StandardButton>()
                .OnClick(() =>
                {
                    int index = objectList.IndexOf(cell);
                    if (this.IsAlive() && index >= 0)
                        onClick(index);
                });
        StartInitContent();
    }

    /// <summary>Removes every row.</summary>
    /// <param name="destroy">Whether the rows are destroyed; otherwise they can be added again.</param>
    public virtual void RemoveAll(bool destroy = true)
    {
        if (destroy)
            foreach (var cell in objectList)
                cell.Destroy();
        else
            SetActiveHideObject();
        activeObjectList.Clear();
        objectList.Clear();
        waitHideObjectList.Clear();
        forceWaitHideObject = false;
        IsScrollRect();
        ForgetWindow();
    }

    /// <summary>Shows the rows that waited for the window.</summary>
    public virtual void SetActiveHideObject()
    {
        foreach (var cell in waitHideObjectList)
            if (cell.IsAlive())
                cell.SetActive(true);
        waitHideObjectList.Clear();
    }

    /// <summary>The row with this number among the active ones.</summary>
    public GameObject? GetCellGameObject(int index) => CellAt(index);

    protected override GameObject? CellAt(int index) =>
        index >= 0 && index < activeObjectList.Count ? objectList[activeObjectList[index]].Alive() : null;

    public override void StopInitContent()
    {
        base.StopInitContent();
        IsInitializeContent.Value = false;
    }

    protected virtual void PreInitContent() { }

    protected override void FinishInitContent() => IsInitializeContent.Value = true;

    protected override bool FillWindow()
    {
        if (!IsScrollRect())
            return false;
        ReadLayoutGroup();
        PreInitContent();
        if (!forceWaitHideObject)
            SetActiveHideObject();
        foreach (var cell in objectList)
            if (cell.IsAlive())
                Park(cell);
        if (CellAt(0) is not { } first)
            return false;
        if (cellSize == 0)
            CalculateScrollArea(first);
        int count = OnRequestCellAdd != null ? cellRealNum : Count;
        SetContentLength(count * Step - spacingSize + (IsVertical ? cellPadding.Top : cellPadding.Left));
        ResetContentPosition();
        ShowWindow(0);
        return true;
    }

    void ReadLayoutGroup()
    {
        if (content.Get<LineLayout>() is { } layout)
        {
            (cellPadding, spacingSize, childForceExpand) = (layout.Padding, layout.Spacing, layout.FillsAcross);
            layout.Enabled = false;
        }
        if (content.Get<SizeFitter>() is { } fitter)
            fitter.Enabled = false;
    }

    void CalculateScrollArea(GameObject cell)
    {
        cellSize = cell.Rect.Size[Axis];
        cellMaxNum = (int)MathF.Ceiling(scrollRect!.Rect.Size[Axis] / Step) + MARGIN_CELL_NUM;
    }

    protected override void SetCellPosition(GameObject cell, int index)
    {
        if (childForceExpand)
        {
            var size = cell.Rect.Size;
            size[1 - Axis] = contentRectTransform.Size[1 - Axis];
            cell.Rect.Size = size;
        }
        float along = index * Step;
        Hang(cell, cellPadding.Left + (IsVertical ? 0 : along), cellPadding.Top + (IsVertical ? along : 0));
    }

    protected override bool CheckUpdate() => IsScrollRect() && base.CheckUpdate();

    protected override bool IsAllInView => Count <= cellMaxNum - MARGIN_CELL_NUM;

    protected override int FirstLineAt(float scrolled) =>
        scrolled <= 0 ? 0 : Math.Min(Math.Max(Count - cellMaxNum, 0), (int)(scrolled / Step));

    protected override (int From, int To) WindowAt(int firstLine) => (firstLine, Math.Min(firstLine + cellMaxNum, Count));

    protected override bool CheckScroll(int firstLine)
    {
        if (OnRequestCellAdd == null || Count == cellRealNum)
            return true;
        int missing = Math.Min(cellRealNum, firstLine + GetFirstNeedCellNum()) - Count;
        if (missing > 0)
            OnRequestCellAdd(missing);
        return missing <= 0;
    }
}
