using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// A virtualized grid of equal cells. The content's grid layout gives sizes and spacing. Use Show, or add the cells
/// in order with AddObject, later ones when OnRequestCellAdd asks.
/// </summary>
public class GridScrollView : CellList
{
    /// <summary>As a cell's width: one cell a line, as wide as the list.</summary>
    public const float FULL_WIDTH = -1;

    public GridLayout? gridLayoutGroup;

    /// <summary>Visible while the list shows no cells.</summary>
    public GameObject? emptyMessage;

    /// <summary>What it usually says.</summary>
    public string emptyText = "";

    readonly List<GameObject?> objectList = [];
    Func<int, GameObject?>? makeCell;
    (int x, int y) cellMaxNum;
    float firstPosition,
        firstWay;

    /// <summary>Cells in a line, and lines in the window with its margin.</summary>
    int PerLine => Math.Max(1, IsVertical ? cellMaxNum.x : cellMaxNum.y);
    int Lines => IsVertical ? cellMaxNum.y : cellMaxNum.x;
    int AllLines => (cellRealNum + PerLine - 1) / PerLine;
    float LineStep => gridLayoutGroup!.CellSize[Axis] + gridLayoutGroup.Spacing[Axis];
    float Lead => IsVertical ? gridLayoutGroup!.Padding.Top : gridLayoutGroup!.Padding.Left;
    float Trail => IsVertical ? gridLayoutGroup!.Padding.Bottom : gridLayoutGroup!.Padding.Right;

    /// <summary>How far the list is scrolled. Set after Show, it begins there.</summary>
    public float Way
    {
        get => initializeContent ? Scrolled - firstPosition : firstWay;
        set => firstWay = value;
    }

    public override int GetFirstNeedCellNum() => (int)MathF.Ceiling(needCellRate * GetCellMaxNum(false));

    /// <summary>The number of visible cells, or of all cells in the window.</summary>
    int GetCellMaxNum(bool visible) => (Lines - (visible ? MARGIN_CELL_NUM : 0)) * PerLine;

    protected override void OnCreated()
    {
        gridLayoutGroup ??= content.Get<GridLayout>();
        if (gridLayoutGroup != null)
            gridLayoutGroup.Enabled = false;
        if (content.Get<SizeFitter>() is { } fitter)
            fitter.Enabled = false;
    }

    protected override void OnStarted()
    {
        CalculateScrollArea();
        base.OnStarted();
    }

    void CalculateScrollArea()
    {
        if (scrollRect == null || gridLayoutGroup is not { } grid)
            return;
        var room = (scrollRect.Viewport ?? scrollRect.Rect).Size;
        if (grid.CellSize.X == FULL_WIDTH)
            grid.CellSize = grid.CellSize with { X = room.X - grid.Padding.Left - grid.Padding.Right };
        if (grid.Constraint != GridConstraint.FixedColumns)
            room[1 - Axis] = contentRectTransform.Size[1 - Axis] - (IsVertical ? grid.Padding.Left : grid.Padding.Top);
        int columns = CalculateCellNum(room.X, grid.CellSize.X, grid.Spacing.X, !IsVertical);
        int rows = CalculateCellNum(room.Y, grid.CellSize.Y, grid.Spacing.Y, IsVertical);
        int wanted = grid.ConstraintCount;
        if (grid.Constraint == GridConstraint.FixedColumns && wanted < columns)
            (columns, rows) = (wanted, rows + (int)MathF.Ceiling(rows * (columns - wanted) / (float)wanted));
        cellMaxNum = IsVertical ? (columns, rows + MARGIN_CELL_NUM) : (columns + MARGIN_CELL_NUM, rows);
    }

    /// <summary>How many cells fit into the room; with isPartly one that is only partly seen counts, too.</summary>
    internal static int CalculateCellNum(float range, float size, float spacing, bool isPartly)
    {
        if (size <= 0 || range <= 0)
            return -1;
        int fit = (int)((range + spacing + 0.001f) / (size + spacing));
        return isPartly ? fit + 1 : fit;
    }

    /// <summary>Shows a cell for each item, in place of the earlier ones.</summary>
    public void Show<T>(IReadOnlyList<T> items, Func<T, UiPart> makeCell) => Show(items.Count, index => makeCell(items[index]).Object);

    /// <summary>Shows this many cells. Each is created when it enters the window and destroyed when it leaves.</summary>
    public void Show(int count, Func<int, GameObject?> makeCell)
    {
        RemoveAll();
        Init(count);
        this.makeCell = makeCell;
        emptyMessage?.SetActive(count == 0);
        objectList.AddRange(Enumerable.Repeat<GameObject?>(null, count));
        StartInitContent();
    }

    /// <summary>Appends a cell.</summary>
    /// <param name="delay">Parks it until the window reaches it; for cells that the list has requested.</param>
    public virtual void AddObject(GameObject cell, bool delay = false)
    {
        SetObject(cell);
        if (delay && initializeContent)
            Park(cell);
        objectList.Add(cell);
    }

    public virtual void SetObject(GameObject cell)
    {
        if (gridLayoutGroup == null)
            return;
        Fit(cell);
        StartInitContent();
    }

    void Fit(GameObject cell)
    {
        cell.Transform.LocalScale = Vector3.One;
        cell.Rect.Size = gridLayoutGroup!.CellSize;
    }

    /// <summary>Removes every cell. Those created for Show are destroyed; those added with AddObject can be added again.</summary>
    public virtual void RemoveAll()
    {
        if (makeCell != null)
            objectList.ForEach(cell => cell.Alive()?.Destroy());
        emptyMessage?.SetActive(false);
        objectList.Clear();
        makeCell = null;
        ForgetWindow();
    }

    protected override bool FillWindow()
    {
        if (scrollRect == null || gridLayoutGroup == null)
            return false;
        // Cells may have another size than the last ones.
        CalculateScrollArea();
        // So that drags between the cells reach the scroll view.
        (scrollRect.Viewport ?? scrollRect.Rect).GameObject.GetOrAdd<ScreenTouch>();
        foreach (var cell in objectList)
            if (cell.IsAlive())
                Park(cell);
        if (cellRealNum > 0)
            SetContentLength(LineStep * AllLines - gridLayoutGroup.Spacing[Axis] + Lead + Trail);
        ResetContentPosition();
        firstPosition = Scrolled;
        float longest = contentRectTransform.Size[Axis] - (scrollRect.Viewport ?? scrollRect.Rect).Size[Axis];
        Scrolled += Math.Clamp(firstWay, 0, MathF.Max(0, longest));
        ShowWindow(FirstLineAt(Scrolled));
        return true;
    }

    protected override GameObject? CellAt(int index) => index < objectList.Count ? objectList[index].Alive() : null;

    protected override GameObject? TakeCell(int index)
    {
        if (CellAt(index) is { } cell)
            return cell;
        if (makeCell?.Invoke(index) is not { } made)
            return null;
        Fit(made);
        return objectList[index] = made;
    }

    protected override void LeaveCell(int index, GameObject cell)
    {
        if (makeCell == null)
        {
            Park(cell);
            return;
        }
        objectList[index] = null;
        cell.Destroy();
    }

    /// <summary>Lines are centered across the scroll direction; a single short line only where the layout is.</summary>
    protected override void SetCellPosition(GameObject cell, int index)
    {
        var grid = gridLayoutGroup!;
        var (along, across) = (index / PerLine, index % PerLine);
        var step = grid.CellSize + grid.Spacing;
        var place = IsVertical ? new Vector2(across, along) * step : new Vector2(along, across) * step;
        var (near, far) = IsVertical ? (grid.Padding.Left, grid.Padding.Right) : (grid.Padding.Top, grid.Padding.Bottom);
        int cells = grid.Alignment == TextAlignment.UpperCenter ? Math.Min(PerLine, cellRealNum) : PerLine;
        float free = contentRectTransform.Size[1 - Axis] - near - (step[1 - Axis] * cells - grid.Spacing[1 - Axis]);
        place[1 - Axis] += (free > far ? free - far : free) / 2;
        Hang(cell, place.X + grid.Padding.Left, place.Y + grid.Padding.Top);
    }

    protected override bool IsAllInView => GetCellMaxNum(true) >= cellRealNum;

    protected override int FirstLineAt(float scrolled)
    {
        float beyond = scrolled - firstPosition - Lead;
        return beyond <= 0 ? 0 : Math.Min(Math.Max(AllLines - Lines, 0), (int)(beyond / LineStep));
    }

    protected override (int From, int To) WindowAt(int firstLine) =>
        (firstLine * PerLine, Math.Min((firstLine + Lines) * PerLine, objectList.Count));

    protected override bool CheckScroll(int firstLine)
    {
        int missing = Math.Min(cellRealNum, (int)MathF.Ceiling(needCellRate * PerLine * (firstLine + Lines))) - objectList.Count;
        if (missing > 0)
            OnRequestCellAdd?.Invoke(missing);
        return missing <= 0;
    }
}
