/*
 * Shows a set of numbers in two columns, each with its difference from an earlier set. A factory
 * such as OfStatus builds the lines and fills the values and changes lists; the Show methods later
 * turn a model into an array and write it into those labels by index. Names and numbers are
 * matched by position alone, so a table must be filled by the method of its own kind.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>Names and values in columns, each with what a change adds or takes.</summary>
public sealed class StatTable : Component
{
    const float LINE = 32,
        CHANGE = 62;

    /// <summary>
    /// Gives both the names in OfStatus and the numbers in Of their order, after HP and LP.
    /// </summary>
    static readonly Status[] stats = [.. Enum.GetValues<Status>().Where(status => status != Status.MAX)];
    static readonly ResistAttribute[] attributes = Enum.GetValues<ResistAttribute>();
    static readonly State[] states = Enum.GetValues<State>();

    public List<Text> values = [],
        changes = [];

    /// <param name="before">What the values were, to show the difference.</param>
    public void ShowStatus(IStatus now, IStatus? before = null) => Show(Of(now), before == null ? null : Of(before));

    public void ShowResistance(IAttributeResistance now, IAttributeResistance? before = null) =>
        Show(Of(now), before == null ? null : Of(before));

    public void ShowResistance(IStateResistance now, IStateResistance? before = null) => Show(Of(now), before == null ? null : Of(before));

    static int[] Of(IStatus status) => [status.Hp, status.Lp, .. stats.Select(status.GetStatus)];

    static int[] Of(IAttributeResistance resistance) => [.. attributes.Select(resistance.GetResist)];

    static int[] Of(IStateResistance resistance) => [.. states.Select(resistance.GetResist)];

    /// <summary>
    /// The labels set the count: a shorter array throws, and surplus numbers are ignored.
    /// </summary>
    void Show(int[] numbers, int[]? before)
    {
        for (int i = 0; i < values.Count; i++)
        {
            values[i].Value = $"{numbers[i]}";
            int change = before == null ? 0 : numbers[i] - before[i];
            // From 100 to 120 reads "+20", from 100 to 97 "-3"; no change, or no earlier set,
            // leaves it empty.
            changes[i].Value = change == 0 ? "" : $"{change:+0;-0}";
            changes[i].Color = change > 0 ? Theme.Gain : Theme.Loss;
        }
    }

    public static StatTable OfStatus(float width) => Build(["HP", "LP", .. stats.Select(status => status.ToDisplayName())], width);

    public static StatTable OfAttributes(float width) => Build([.. attributes.Select(attribute => attribute.ToDisplayName())], width);

    public static StatTable OfStates(float width) => Build([.. states.Select(state => state.ToDisplayName())], width);

    static StatTable Build(string[] names, float width)
    {
        float column = width / 2;
        // Rounds up to whole rows: 7 names need 4 rows, 128 high.
        var table = Stack.Free("Stats").Sized(width, (names.Length + 1) / 2 * LINE).GameObject.Add<StatTable>();
        for (int i = 0; i < names.Length; i++)
        {
            var value = Label.Of(Theme.Number with { Size = 22 }, "", TextAlignment.MiddleRight).Filling(70, 0, CHANGE);
            var change = Label.Of(Theme.Number with { Size = 19 }).Sized(CHANGE - 6, LINE).At(1, 0.5f);
            // Fills row by row: index 3 lands in the right column of the second row, at y -32.
            table.With(
                Stack
                    .Free("Line", Label.Of(Theme.Remark with { Size = 19 }, names[i]).Sized(90, LINE).At(0, 0.5f), value, change)
                    .Sized(column - 8, LINE)
                    .At(0, 1, i % 2 * column, -(i / 2) * LINE)
            );
            table.values.Add(value);
            table.changes.Add(change);
        }
        return table;
    }
}
