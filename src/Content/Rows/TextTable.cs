namespace Orvane.Content.Rows;

/// <summary>Written texts with their figures: one row a line, cells parted by bars, blank lines free.</summary>
public static class TextTable
{
    public static IEnumerable<string[]> Read(string table, int columns)
    {
        foreach (string line in table.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] cells = line.Split('|', StringSplitOptions.TrimEntries);
            if (cells.Length != columns)
                throw new FormatException($"\"{line}\" has {cells.Length} cells in place of {columns}.");
            yield return cells;
        }
    }
}
