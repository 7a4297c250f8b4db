/*
 * Lays out children in equal cells, line by line. Measure and Place both count the children that
 * take part and let Shape turn the count into columns and rows, so the measured size matches what
 * is placed. A changed setting goes through Put, which queues a new layout if the group is live.
 */
using System.Numerics;

namespace Engine;

/// <summary>How many cells a grid puts into a line: as many as fit, or a fixed number of columns or rows.</summary>
public enum GridConstraint
{
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>Children in cells of one size, from the upper left corner.</summary>
public sealed class GridLayout : LayoutGroup
{
    [field: Serialized]
    public Vector2 CellSize
    {
        get;
        set => Put(ref field, value);
    } = new(100);

    [field: Serialized]
    public Vector2 Spacing
    {
        get;
        set => Put(ref field, value);
    }

    [field: Serialized]
    public GridConstraint Constraint
    {
        get;
        set => Put(ref field, value);
    }

    [field: Serialized]
    public int ConstraintCount
    {
        get;
        set => Put(ref field, value);
    } = 1;

    /// <summary>Whether cells fill a column before the next one begins.</summary>
    [field: Serialized]
    public bool FillsColumns
    {
        get;
        set => Put(ref field, value);
    }

    internal override Vector2 Measure()
    {
        var (columns, rows) = Shape(Count());
        // The settled size less the inner one is just the padding.
        return new Vector2(Extent(columns, 0), Extent(rows, 1)) + Rect.SettledSize - Inner;
    }

    internal override void Place()
    {
        int count = Count(),
            index = 0;
        var (columns, rows) = Shape(count);
        // Negative when the cells need more than there is: centred content then sticks out on both
        // sides.
        var start = (Inner - new Vector2(Extent(columns, 0), Extent(rows, 1))) * Shares;
        foreach (var child in Transform.Children)
        {
            if (!TakesPart(child, out var rect))
                continue;
            // With 3 columns, index 4 lands in column 1, row 1; filling columns of 2 rows, in
            // column 2, row 0.
            int column = FillsColumns ? index / rows : index % columns,
                row = FillsColumns ? index % rows : index / columns;
            rect.PutSize(0, CellSize.X);
            rect.PutSize(1, CellSize.Y);
            // Must follow the new size and precede PlaceChild, which reads the settled size.
            LayoutQueue.Settle(rect);
            PlaceChild(
                rect,
                Padding.Left + start.X + column * (CellSize.X + Spacing.X),
                Padding.Top + start.Y + row * (CellSize.Y + Spacing.Y)
            );
            index++;
        }
    }

    int Count()
    {
        int count = 0;
        foreach (var child in Transform.Children)
            if (TakesPart(child, out _))
                count++;
        return count;
    }

    (int Columns, int Rows) Shape(int count)
    {
        // Rounds up: 7 children at 3 per line give 3 lines. At least 1, even without children, so
        // Place never divides by zero.
        int Lines(int perLine) => Math.Max(1, (count + perLine - 1) / perLine);
        int fixedCount = Math.Max(1, ConstraintCount);
        if (Constraint == GridConstraint.FixedColumns)
            return (fixedCount, Lines(fixedCount));
        if (Constraint == GridConstraint.FixedRows)
            return (Lines(fixedCount), fixedCount);
        int axis = FillsColumns ? 1 : 0;
        // The last cell needs no gap after it, hence one spacing more: 320 of room, cells of 100
        // and gaps of 10 give 330.01 / 110, so 3. The 0.01 absorbs rounding errors.
        int fitting = Math.Max(1, (int)((Inner[axis] + Spacing[axis] + 0.01f) / MathF.Max(1, CellSize[axis] + Spacing[axis])));
        return FillsColumns ? (Lines(fitting), fitting) : (fitting, Lines(fitting));
    }

    float Extent(int cells, int axis) => cells * CellSize[axis] + (cells - 1) * Spacing[axis];
}
