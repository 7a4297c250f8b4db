using System.Numerics;

namespace Orvane.Model;

/// <summary>Where in the town one can walk: a field of square cells, row by row from the lower left corner.</summary>
public sealed class HomeGridData : Asset
{
    public sealed class PositionData
    {
        public bool NoEntry;

        /// <summary>The cell's lower left corner, counted from the start position.</summary>
        public Vector2 Position;
    }

    public Vector2 StartPosition;
    public float CellSize;

    /// <summary>The numbers of columns and rows.</summary>
    public Size Split;
    public PositionData[] Grid = [];

    public record struct Size(int x, int y);
}
