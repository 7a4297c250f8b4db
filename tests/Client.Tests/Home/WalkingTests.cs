using System.Numerics;
using Engine.Tests;
using Orvane.Calc;
using Orvane.Home;
using Orvane.Model;

namespace Orvane.Tests.Home;

/// <summary>Ways through a small town: "#" is closed.</summary>
public sealed class WalkingTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    static AStarSearch Town(params string[] rows)
    {
        int width = rows[0].Length;
        HomeGrid.I.Initialize(
            new HomeGridData
            {
                CellSize = 1,
                Split = new(width, rows.Length),
                // The first row of the text is the highest one.
                Grid =
                [
                    .. Enumerable
                        .Range(0, width * rows.Length)
                        .Select(i => new HomeGridData.PositionData
                        {
                            NoEntry = rows[rows.Length - 1 - i / width][i % width] == '#',
                            Position = new Vector2(i % width, i / width),
                        }),
                ],
            }
        );
        return new GameObject("walker").Place().Add<AStarSearch>();
    }

    static int Cell(int x, int y) => x + y * HomeGrid.I.GridData.Split.x;

    [Fact]
    public void A_free_line_is_walked_at_once()
    {
        var search = Town("#......#", "#......#");
        search.Search(Cell(1, 0), Cell(6, 0), default);
        Assert.Equal([Cell(6, 0)], search.Result);
        search.Search(Cell(2, 0), Cell(2, 0), default);
        Assert.Equal([Cell(2, 0)], search.Result);
    }

    [Fact]
    public void A_wall_is_gone_around_with_turns_only()
    {
        var search = Town("#......#", "#..##..#", "#..##..#");
        search.Search(Cell(1, 0), Cell(6, 0), default);
        Assert.Equal([Cell(2, 0), Cell(2, 2), Cell(6, 2), Cell(6, 0)], search.Result);
    }

    [Fact]
    public void No_way_and_a_cancelled_search_leave_nothing()
    {
        var search = Town("#..#..#", "#..#..#");
        search.Search(Cell(1, 0), Cell(5, 0), default);
        Assert.Empty(search.Result);
        search.Search(Cell(1, 0), Cell(2, 1), new CancellationToken(true));
        Assert.Empty(search.Result);
    }

    [Fact]
    public void Smoothing_keeps_the_ends_and_the_turns()
    {
        List<int> way = [.. Enumerable.Range(0, 10), 29, 49, 69, 89, 109];
        Town("#.#").CleanResultList(way);
        Assert.Equal([0, 9, 109], way);
    }
}
