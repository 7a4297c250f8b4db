/*
 * Finds a route over the cells of HomeGrid and leaves it in Result as cell indexes. Search lets
 * SearchBeforeAstar go straight first, then runs A* from where that ended: openList holds cells
 * still to expand, closeList the expanded ones, and the FromIndex links lead back from the end.
 * The lists, both end nodes and Result are reused by each search, so one must be over before the
 * next starts or Result is read.
 */
using System.Numerics;
using Orvane.Home;

namespace Orvane.Calc;

/// <summary>A cell on the way of a search.</summary>
public sealed class Node
{
    /// <summary>
    /// Cells are numbered row by row, so a step of one row changes the index by the grid's width.
    /// FromIndex is -1 for the cell where the search begins.
    /// </summary>
    public int Index,
        FromIndex;

    /// <summary>Of the whole way through this cell, as far as it is known.</summary>
    public float Cost;
    public Vector2 Position;

    /// <summary>Where one can go from here.</summary>
    public List<int> EdgeIndexList = [];

    public Node() { }

    public Node(int idx, int from) => Set(idx, from);

    public void Set(int idx, int from)
    {
        var grid = HomeGrid.I;
        int width = grid.GridData.Split.x;
        (Index, FromIndex, Cost, Position) = (idx, from, float.MaxValue, grid.GetPosition(idx));
        EdgeIndexList.Clear();
        // With a width of 10, cell 25 leads to 35, 15, 24 and 26, less the cell it was reached
        // from and those that IsCollition reports.
        foreach (int next in (ReadOnlySpan<int>)[idx + width, idx - width, idx - 1, idx + 1])
            if (next != from && !grid.IsCollition(next))
                EdgeIndexList.Add(next);
    }
}

/// <summary>Finds routes with few turns. It runs on a worker and sleeps often, to keep CPU use low.</summary>
public sealed class AStarSearch : Component
{
    const int STEPS_A_PAUSE = 10,
        PAUSE = 5,
        FAILURE_PAUSE = 300;

    readonly List<Node> openList = [],
        closeList = [];
    readonly Node startNode = new(),
        endNode = new();

    /// <summary>The cells of the way; empty when there is none. To be read when the search is over.</summary>
    public List<int> Result { get; } = [];

    public void Search(int start, int end, CancellationToken token)
    {
        Reset();
        startNode.Set(start, -1);
        endNode.Set(end, -1);
        SearchBeforeAstar();
        // Must follow SearchBeforeAstar, which may move startNode and whose Set puts the cost back
        // to float.MaxValue.
        startNode.Cost = Heuristic(startNode);
        openList.Add(startNode);
        if (CheckCancel(token))
            return;

        Node? found = null;
        for (int steps = 1; openList.Count > 0; steps++)
        {
            var current = openList.MinBy(static node => node.Cost)!;
            if (current.Index == endNode.Index)
            {
                found = current;
                break;
            }
            openList.Remove(current);
            closeList.Add(current);
            foreach (int next in current.EdgeIndexList)
                Visit(current, next);
            if (steps % (STEPS_A_PAUSE + 1) == 0)
                Rest(PAUSE, token);
            if (CheckCancel(token))
                return;
        }
        Rest(PAUSE, token);
        if (CheckCancel(token))
            return;
        if (found == null)
        {
            // The straight part may have left cells here already; without clearing, a figure would
            // set out on a way that doesn't arrive.
            Result.Clear();
            Rest(FAILURE_PAUSE, token);
            return;
        }
        // The way begins at the cell where the straight part ended, which may be in Result
        // already.
        foreach (int cell in WayTo(found))
            if (!Result.Contains(cell))
                Result.Add(cell);
        CleanResultList(Result);
    }

    /// <summary>
    /// Waiting on the token's handle, unlike a plain sleep, ends as soon as the token is cancelled.
    /// </summary>
    static void Rest(int milliseconds, CancellationToken token) => token.WaitHandle.WaitOne(milliseconds);

    void Visit(Node current, int next)
    {
        var node = new Node(next, current.Index);
        // Coming from 24 to 25, going on to 26 repeats the step of 1 and is straight, while 35 is
        // a turn. The first cell has no direction yet, so no first step counts as a turn.
        bool isStraight = current.FromIndex == -1 || next - current.Index == current.Index - current.FromIndex;
        // Cost includes the estimate to the end, so the current cell's estimate is taken off
        // first. With a cost of 7 and an estimate of 5, the way so far is 2; a neighbour with an
        // estimate of 4 gets 2 + 4 + 1 = 7 straight on, or 8 after a turn.
        float cost = current.Cost - Heuristic(current) + Heuristic(node) + (isStraight ? 1 : 2);
        if (openList.Find(one => one.Index == next) is { } open)
        {
            if (cost < open.Cost)
                (open.Cost, open.FromIndex) = (cost, current.Index);
        }
        else if (closeList.Find(one => one.Index == next) is { } closed)
        {
            if (cost >= closed.Cost)
                return;
            (closed.Cost, closed.FromIndex) = (cost, current.Index);
            // Reopened, so that its neighbours are weighed again with the lower cost.
            closeList.Remove(closed);
            openList.Add(closed);
        }
        else
        {
            node.Cost = cost;
            openList.Add(node);
        }
    }

    List<int> WayTo(Node end)
    {
        List<int> way = [end.Index];
        // A predecessor was closed when it was expanded but may have been reopened since, hence
        // the second lookup.
        for (var at = end; at.FromIndex != -1; way.Add(at.Index))
            at = closeList.Find(one => one.Index == at.FromIndex) ?? openList.First(one => one.Index == at.FromIndex);
        way.Reverse();
        return way;
    }

    float Heuristic(Node node) => Vector2.Distance(node.Position, endNode.Position);

    /// <summary>Goes straight as far as that leads, along the longer side first; the search begins where that ends.</summary>
    void SearchBeforeAstar()
    {
        int width = HomeGrid.I.GridData.Split.x,
            from = startNode.Index,
            at = from;
        // With a width of 10, going from 23 to 58 gives 3 rows and 58 - 23 - 30 = 5 columns, so
        // columns go first: to 28, then to 58. If neither leg is blocked, the search ends on its
        // first cell.
        int rows = endNode.Index / width - from / width,
            columns = endNode.Index - from - rows * width;
        bool isColumnsFirst = Math.Abs(rows) < Math.Abs(columns);
        Go(isColumnsFirst);
        Go(!isColumnsFirst);
        startNode.Set(at, -1);

        void Go(bool isAlongRow)
        {
            var (count, step) = isAlongRow ? (columns, Math.Sign(columns)) : (rows, Math.Sign(rows) * width);
            for (int i = 0; i < Math.Abs(count) && !HomeGrid.I.IsCollition(at + step); i++)
                at += step;
            // A leg that is blocked at once or has no length adds nothing.
            if (at != from && !Result.Contains(at))
                Result.Add(at);
        }
    }

    /// <summary>Leaves the ends and the turns.</summary>
    public void CleanResultList(List<int> resultList)
    {
        // Cells may lie more than one step apart, so equal differences mark a straight run.
        // Removing cells creates a new difference that may match the one before it, hence the
        // restart: [1, 3, 4, 5] becomes [1, 3, 5] and only then [1, 5].
        for (int i = 0; i + 2 < resultList.Count; )
        {
            int step = resultList[i + 1] - resultList[i],
                end = i + 1;
            while (end + 1 < resultList.Count && resultList[end + 1] - resultList[end] == step)
                end++;
            if (end == i + 1)
                i++;
            else
            {
                resultList.RemoveRange(i + 1, end - i - 1);
                i = 0;
            }
        }
    }

    public void Reset()
    {
        openList.Clear();
        closeList.Clear();
        Result.Clear();
    }

    public bool CheckCancel(CancellationToken token)
    {
        // Result is emptied too, so a cancelled search leaves no partial way behind.
        if (token.IsCancellationRequested)
            Reset();
        return token.IsCancellationRequested;
    }
}
