using System.Numerics;
using Orvane.Model;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Where the town's people can walk: the square, around what stands on it.</summary>
static class TownGrid
{
    const int COLUMNS = 36,
        ROWS = 17;

    /// <summary>People are where their middle is; they stand on their feet.</summary>
    const float CELL = 0.5f,
        LEFT = -9,
        BOTTOM = -4.8f,
        FEET = -0.66f;

    public static HomeGridData Make()
    {
        var cells = new HomeGridData.PositionData[COLUMNS * ROWS];
        for (int i = 0; i < cells.Length; i++)
        {
            int column = i % COLUMNS,
                row = i / COLUMNS;
            var corner = new Vector2(column, row) * CELL;
            var middle = TownStage.ToPlan(new Vector2(LEFT, BOTTOM) + corner + new Vector2(CELL / 2, CELL / 2 + FEET));
            // The first and the last column are closed: a step beyond them would come out in the next row.
            bool isClosed =
                column is 0 or COLUMNS - 1 || TownStage.Obstacles.Any(area => SKRect.Inflate(area, 26, 16).Contains(middle.X, middle.Y));
            cells[i] = new HomeGridData.PositionData { Position = corner, NoEntry = isClosed };
        }
        return new HomeGridData
        {
            StartPosition = new(LEFT, BOTTOM),
            CellSize = CELL,
            Split = new(COLUMNS, ROWS),
            Grid = cells,
        };
    }
}
