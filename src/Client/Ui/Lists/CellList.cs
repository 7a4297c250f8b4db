using System.Collections;
using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// Base of the virtualized lists: only a window of cells is parented to the scrolled content. The others are parked outside every
/// canvas, where they are not drawn. The screen creates cells on request.
/// </summary>
public abstract class CellList : Component
{
    /// <summary>Lines of the window in addition to the visible ones.</summary>
    public const int MARGIN_CELL_NUM = 2;
    const float NEED_CELL_RATE = 2;

    public GameObject content = null!;
    public ScrollRect? scrollRect;

    /// <summary>The parent of parked cells; created when none is set.</summary>
    public GameObject? outsideCanvas;

    readonly List<int> cellShowList = [],
        cellHideList = [];
    GameObject? madeOutside;
    bool start,
        wasTried,
        wasFilled,
        isVeiled;
    int shownFrom,
        shownTo;
    TaskHandle? initTask;

    protected bool initializeContent { get; private set; }
    protected bool waitInitializeContent { get; private set; }
    protected int cellRealNum { get; private set; }
    protected float needCellRate { get; private set; } = NEED_CELL_RATE;

    /// <summary>The first line of the window.</summary>
    protected int currentCellIndex { get; private set; }
    protected float lastPosition { get; private set; }

    /// <summary>Requests this many more cells from the screen.</summary>
    public Action<int>? OnRequestCellAdd { get; set; }

    /// <summary>Report the indices that entered and left the window in one update. The lists are reused.</summary>
    public Action<List<int>>? OnCellShow { get; set; }
    public Action<List<int>>? OnCellHide { get; set; }

    /// <summary>How many windows of cells are made in advance.</summary>
    public float NeedCellRate
    {
        get => needCellRate;
        set => needCellRate = MathF.Max(value, 1);
    }

    protected RectTransform contentRectTransform => content.Rect;
    protected bool IsVertical => scrollRect!.Vertical;
    protected int Axis => IsVertical ? 1 : 0;

    protected float Scrolled
    {
        get => scrollRect!.Scrolled;
        set => scrollRect!.Scrolled = value;
    }

    /// <summary>Whether the list's first cells are still being made or drawn, so that it looks empty.</summary>
    public bool IsAppearing => isVeiled || !wasTried && initTask is { IsStopped: false };

    /// <summary>Whether the list has started and can measure itself.</summary>
    public virtual bool IsStart() => start;

    /// <summary>Sets the total number of cells, including those not yet created.</summary>
    public virtual void Init(int cellRealNum) => this.cellRealNum = cellRealNum;

    /// <summary>How many cells are to be made before the list is first shown.</summary>
    public abstract int GetFirstNeedCellNum();

    protected abstract GameObject? CellAt(int index);

    /// <summary>The cell that is to be shown now.</summary>
    protected virtual GameObject? TakeCell(int index) => CellAt(index);

    /// <summary>The cell has left the window.</summary>
    protected virtual void LeaveCell(int index, GameObject cell) => Park(cell);

    protected abstract void SetCellPosition(GameObject cell, int index);

    /// <summary>Whether all cells are visible at once, so that the window never moves.</summary>
    protected abstract bool IsAllInView { get; }
    protected abstract int FirstLineAt(float scrolled);

    /// <summary>The cells of a window that begins with this line.</summary>
    protected abstract (int From, int To) WindowAt(int firstLine);

    /// <summary>Whether enough cells exist for a window that begins with this line; asks for the missing ones.</summary>
    protected abstract bool CheckScroll(int firstLine);

    /// <summary>Places the first cells and sizes the content. False when there is nothing to show.</summary>
    protected abstract bool FillWindow();

    protected override void OnStarted() => start = true;

    protected override void OnLateUpdate() => UpdateScrollView();

    protected override void OnDestroyed()
    {
        StopInitContent();
        OnRequestCellAdd = null;
        OnCellShow = OnCellHide = null;
        if (madeOutside.IsAlive())
            madeOutside.Destroy();
    }

    /// <summary>Starts setting up the window as soon as the list is active. Runs once until StopInitContent.</summary>
    public virtual void StartInitContent()
    {
        if (initTask is { IsStopped: false })
            return;
        waitInitializeContent = !IsLive;
        if (IsLive)
            initTask = StartTask(InitContent());
    }

    public virtual void StopInitContent()
    {
        initializeContent = waitInitializeContent = false;
        initTask?.Dispose();
        initTask = null;
    }

    IEnumerator InitContent()
    {
        do yield return null;
        while (!start);
        ClearContent();
        (shownFrom, shownTo) = (0, 0);
        wasTried = true;
        if (!FillWindow())
            yield break;
        lastPosition = Scrolled;
        initializeContent = true;
        if (!wasFilled && content.Get<CanvasGroup>() == null)
            RunTied(DrawFromNextFrame());
        wasFilled = true;
        FinishInitContent();
    }

    /// <summary>A list's first cells load their classes, and their first drawing makes their glyphs: too much for one frame.</summary>
    IEnumerator DrawFromNextFrame()
    {
        var veil = content.Add<CanvasGroup>();
        (veil.Alpha, isVeiled) = (0, true);
        yield return null;
        yield return GlyphsAhead.Draw(content);
        (veil.Alpha, isVeiled) = (1, false);
    }

    protected virtual void FinishInitContent() { }

    /// <summary>Whether the window is set up. A set-up that waited for the list to be shown begins here.</summary>
    protected virtual bool CheckUpdate()
    {
        if (!initializeContent && (waitInitializeContent || initTask is { IsStopped: true, Error: null }))
            StartInitContent();
        return initializeContent;
    }

    /// <summary>Moves the window to follow the scroll position, once a frame.</summary>
    protected virtual void UpdateScrollView()
    {
        if (!CheckUpdate() || IsAllInView)
            return;
        float scrolled = Scrolled;
        int first = FirstLineAt(scrolled);
        if (!CheckScroll(first))
        {
            Scrolled = lastPosition;
            return;
        }
        ShowWindow(first);
        lastPosition = scrolled;
    }

    protected void ShowWindow(int firstLine)
    {
        currentCellIndex = firstLine;
        var (from, to) = WindowAt(firstLine);
        if ((from, to) == (shownFrom, shownTo))
            return;
        cellHideList.Clear();
        cellShowList.Clear();
        for (int i = shownFrom; i < shownTo; i++)
            if ((i < from || i >= to) && CellAt(i) is { } cell)
            {
                LeaveCell(i, cell);
                cellHideList.Add(i);
            }
        for (int i = from; i < to; i++)
            if ((i < shownFrom || i >= shownTo) && TakeCell(i) is { } cell)
            {
                cell.SetParent(content, false);
                SetCellPosition(cell, i);
                cellShowList.Add(i);
            }
        (shownFrom, shownTo) = (from, to);
        if (initializeContent && cellHideList.Count > 0)
            OnCellHide?.Invoke(cellHideList);
        if (initializeContent && cellShowList.Count > 0)
            OnCellShow?.Invoke(cellShowList);
    }

    protected void Park(GameObject cell) =>
        cell.SetParent(outsideCanvas.IsAlive() ? outsideCanvas : outsideCanvas = madeOutside = MakeOutside(), false);

    /// <summary>A sibling of the outermost canvas, so that it is destroyed with the screen.</summary>
    GameObject MakeOutside()
    {
        GameObject outermost = GameObject;
        for (var at = GameObject; at != null; at = at.Parent)
            if (at.Get<Canvas>() != null)
                outermost = at;
        var outside = new GameObject(GameObject.Parent?.Name ?? Name);
        return outermost.Parent is { } parent ? outside.SetParent(parent, false) : outside.Place(outermost.Scene);
    }

    /// <summary>Parks all children of the content.</summary>
    protected void ClearContent()
    {
        if (GameObject.Scene == null)
            return;
        for (int i = content.Transform.ChildCount; i-- > 0; )
            Park(content.Transform.Child(i));
    }

    protected void ForgetWindow()
    {
        StopInitContent();
        ClearContent();
        (shownFrom, shownTo) = (0, 0);
        if (scrollRect == null)
            return;
        SetContentLength(0);
        ResetContentPosition();
    }

    protected void SetContentLength(float length)
    {
        var size = contentRectTransform.Size;
        size[Axis] = length;
        contentRectTransform.Size = size;
    }

    protected virtual void ResetContentPosition()
    {
        scrollRect!.StopMovement();
        if (IsVertical)
            scrollRect.VerticalPosition = 1;
        else
            scrollRect.HorizontalPosition = 0;
        currentCellIndex = 0;
    }

    /// <summary>Anchors a cell to the content's upper left corner, at this offset.</summary>
    protected static void Hang(GameObject cell, float left, float top)
    {
        var rect = cell.Rect;
        var size = rect.Size;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0, 1);
        rect.SizeDelta = size;
        rect.AnchoredPosition = new Vector2(left + size.X * rect.Pivot.X, -top - size.Y * (1 - rect.Pivot.Y));
    }
}
