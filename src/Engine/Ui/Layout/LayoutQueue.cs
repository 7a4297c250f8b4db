using System.Numerics;

namespace Engine;

/// <summary>
/// Rectangles whose layout has to be done again. It is done before anybody reads a place or size, and at the latest before drawing.
/// </summary>
static class LayoutQueue
{
    const int MOST_STEPS = 20_000;

    static readonly List<RectTransform> due = [];
    static bool isRunning;

    /// <summary>The rectangle has another size, or its content wants one.</summary>
    public static void Resized(RectTransform rect)
    {
        Add(rect);
        if (rect.Parent is RectTransform { Group: not null } above)
            Add(above);
    }

    /// <summary>Other children, or another order of them.</summary>
    public static void Regrouped(RectTransform rect) => Add(rect);

    static void Add(RectTransform rect)
    {
        if (rect.IsLayoutDue || rect.IsBeingLaidOut || (rect.Group ?? (object?)rect.Fitter) == null)
            return;
        rect.IsLayoutDue = true;
        due.Add(rect);
    }

    public static void Run()
    {
        if (due.Count > 0 && !isRunning)
            RunDue();
    }

    static void RunDue()
    {
        isRunning = true;
        try
        {
            for (int i = 0; i < due.Count; i++)
            {
                if (i == MOST_STEPS)
                {
                    Log.Warning(
                        $"The layout of \"{due[i].GameObject.Path}\" never comes to rest: two of its groups or fitters set the same size."
                    );
                    break;
                }
                if (due[i].IsLayoutDue)
                    Settle(Outermost(due[i]));
            }
        }
        finally
        {
            foreach (var rect in due)
                rect.IsLayoutDue = false;
            due.Clear();
            isRunning = false;
        }
    }

    /// <summary>The size of a part may change that of the groups around it.</summary>
    static RectTransform Outermost(RectTransform rect)
    {
        while (rect.Parent is RectTransform above && (above.Group != null || above.Fitter != null))
            rect = above;
        return rect;
    }

    /// <summary>Gives a rectangle the size of its content where it wants that, and its children their places.</summary>
    public static void Settle(RectTransform rect)
    {
        var (group, fitter) = (rect.Group, rect.Fitter);
        if (group == null && fitter == null)
        {
            rect.IsLayoutDue = false;
            return;
        }
        rect.IsBeingLaidOut = true;
        if (fitter != null && (fitter.Width || !HasHeightFromParent(rect)))
        {
            // The height of a text depends on the width it has got.
            if (fitter.Width)
                rect.PutSize(0, Wanted(rect).X + fitter.Extra.X);
            if (fitter.Height)
                rect.PutSize(1, Wanted(rect).Y + fitter.Extra.Y);
        }
        else
            group?.Measure();
        group?.Place();
        rect.IsBeingLaidOut = rect.IsLayoutDue = false;
    }

    /// <summary>A part that grows in a column, or is stretched across a row, has the height it is given there.</summary>
    static bool HasHeightFromParent(RectTransform rect) =>
        rect.Parent is RectTransform { Group: { } group }
        && rect.Get<LayoutItem>() is var item and not { IsIgnored: true }
        && (group is RowLayout { FillsAcross: true } || group is ColumnLayout && item?.Grow > 0);

    static Vector2 Wanted(RectTransform rect)
    {
        if (rect.Group is { } group)
            return group.Measure();
        return rect.GameObject.Get<Graphic>()?.ContentSize ?? Vector2.Zero;
    }

    public static void Reset()
    {
        due.Clear();
        isRunning = false;
    }
}
