using Orvane.Model;

namespace Orvane.UI;

/// <summary>
/// Named numbers in columns: what all panels of stats, resistances and power are made of. A panel shows its model as it is at
/// the call, also while it is hidden, and does not follow it.
/// </summary>
public abstract class StatTable : Component
{
    public const float LINE = 32;

    protected static readonly Status[] Statuses = [.. Enum.GetValues<Status>().Where(static status => status != Status.MAX)];
    protected static IEnumerable<string> StatusNames => Statuses.Select(static status => status.ToDisplayName());

    public List<Cell> cells = [];

    /// <summary>One name with its value. A value with a coloured number beside its label is written by that.</summary>
    public sealed class Cell
    {
        public Text name = null!,
            value = null!;

        /// <summary>What a change adds or takes; only tables that compare have it.</summary>
        public RichTextColoredNumber? change;

        public void Show(int? number, int difference = 0)
        {
            var colored = value.Get<RichTextColoredNumber>();
            if (colored == null)
                value.Value = number?.ToString() ?? "-";
            else if (number == null)
                colored.SetInvalidValue("-");
            else
                colored.SetNumber(number.Value);
            change?.SetNumber(difference);
        }
    }

    /// <summary>The cell of this name: "HP", "腕力".</summary>
    public Cell this[string name] => cells.First(cell => cell.name.Value == name);

    /// <param name="now">None shows "-" everywhere.</param>
    /// <param name="before">What the values were, to show the differences.</param>
    /// <param name="read">The value of the cell with this index.</param>
    protected void Show<TModel>(TModel? now, TModel? before, Func<TModel, int, int> read)
        where TModel : class
    {
        for (int i = 0; i < cells.Count; i++)
            cells[i].Show(now == null ? null : read(now, i), now == null || before == null ? 0 : read(now, i) - read(before, i));
    }

    /// <param name="line">The height of a line; the letters grow with it.</param>
    /// <param name="isSigned">Values have a sign.</param>
    /// <param name="isColored">Values above zero are green. What equipment gives is dark: on its cards green tells a rise.</param>
    /// <param name="icons">One before each name.</param>
    protected static T Build<T>(
        IEnumerable<string> names,
        float width,
        float line,
        bool compares = false,
        bool isSigned = false,
        bool isColored = false,
        int columns = 2,
        Sprite?[]? icons = null
    )
        where T : StatTable, new()
    {
        float gap = line / 2,
            cellWidth = (width - gap * (columns - 1)) / columns;
        var table = Stack.Free(typeof(T).Name).GameObject.Add<T>();
        foreach (var (i, name) in names.Index())
        {
            var cell = BuildCell(name, icons?[i], line, compares, out var place);
            if (isSigned)
                cell.value.Signed().changePlusColor = isColored;
            table.cells.Add(cell);
            table.With(place.Sized(cellWidth, line).At(0, 1, i % columns * (cellWidth + gap), -(i / columns) * line));
        }
        return table.Sized(width, (table.cells.Count + columns - 1) / columns * line);
    }

    static Cell BuildCell(string name, Sprite? icon, float line, bool compares, out RectTransform place)
    {
        float size = MathF.Min(27, 10 + line * 0.375f),
            smallSize = Math.Max(TextSize.Tiny, size - 3),
            iconWidth = icon == null ? 0 : size + 8,
            changeWidth = compares ? size * 2.5f : 0;
        var cell = new Cell
        {
            name = Label.Of(Theme.Remark with { Size = smallSize }, name).Filling(iconWidth),
            value = Label.Of(Theme.Number with { Size = size }, "", TextAlignment.MiddleRight).Filling(right: changeWidth),
        };
        var rule = Frame.Divider().Filling(-8, -1, -8, line - 2);
        rule.Color = Theme.CreamFaded;
        place = Stack.Free(name, rule, cell.name, cell.value);
        if (compares)
        {
            var label = Label.Of(Theme.Number with { Size = smallSize }).Sized(changeWidth - 6, line).At(1, 0.5f);
            place.With(cell.change = label.Signed(hidesZero: true));
        }
        if (icon != null)
        {
            var mark = ThumbnailLook.Mark("Icon", size + 4).At(0, 0.5f);
            mark.Sprite = icon;
            place.With(mark);
        }
        place.Untouchable();
        return cell;
    }
}
