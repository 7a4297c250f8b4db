using System.Numerics;
using Orvane.Model;

namespace Orvane.Home;

/// <summary>Looks up cells of the town's walk grid.</summary>
public sealed class HomeGrid
{
    public static HomeGrid I { get; } = new();

    public HomeGridData GridData { get; private set; } = new();

    /// <summary>The town has been loaded; from then on its cells are only read, by workers too.</summary>
    public bool IsInitialized { get; private set; }

    public void Initialize(HomeGridData data) => (GridData, IsInitialized) = (data, true);

    /// <summary>The cell at a place; beside the field that of its first column or row.</summary>
    public int GetPositionIdx(Vector2 pos)
    {
        int column = 0,
            row = 0;
        for (int c = 0; c < GridData.Split.x; c++)
            if (IsWithin(pos.X, GridData.StartPosition.X + GridData.Grid[c].Position.X))
            {
                column = c;
                break;
            }
        for (int r = 0; r < GridData.Split.y; r++)
            if (IsWithin(pos.Y, GridData.StartPosition.Y + GridData.Grid[r * GridData.Split.x].Position.Y))
            {
                row = r;
                break;
            }
        return column + row * GridData.Split.x;
    }

    bool IsWithin(float value, float start) => value >= start && value < start + GridData.CellSize;

    public Vector2 GetPosition(int idx) => GridData.StartPosition + GridData.Grid[idx].Position;

    public bool IsCollition(int idx) => idx < 0 || idx >= GridData.Grid.Length || GridData.Grid[idx].NoEntry;
}
