/*
 * Make builds a table with HP above two columns of stats, and Initialize writes a status into its
 * texts, which pair with the stats by index.
 */
using Orvane.Model;

namespace Orvane.UI;

/// <summary>The life and the eight stats of a character. What only styles have is left out.</summary>
public sealed class StatusRichText : Component
{
    const float LINE = 64;

    static readonly Status[] stats = [.. Enum.GetValues<Status>().Where(static status => status != Status.MAX)];

    public Text hp = null!;
    public List<Text> values = [];

    public void Initialize(IStatus status)
    {
        hp.Value = status.Hp.ToString();
        for (int i = 0; i < values.Count; i++)
            values[i].Value = status.GetStatus(stats[i]).ToString();
    }

    public static StatusRichText Make(float width)
    {
        // Leaves twice the wide gap free between the two columns.
        float half = (width - Theme.WideGap * 2) / 2;
        var panel = Stack.Free("Status", Line("HP", width, out var hp).At(0, 1)).Sized(width, LINE * 5).GameObject.Add<StatusRichText>();
        panel.hp = hp;
        for (int i = 0; i < stats.Length; i++)
        {
            // Four rows to a column, below the HP row: i = 5 gives column 1 and row 2, so the line
            // hangs from the right edge at -128.
            panel.With(Line(stats[i].ToDisplayName(), half, out var value).At(i / 4, 1, 0, -LINE * (i % 4 + 1)));
            panel.values.Add(value);
        }
        return panel;
    }

    static RectTransform Line(string name, float width, out Text value) =>
        Stack
            .Free(
                name,
                Label.Remark(name).Filling(8),
                (value = Label.Number()).Filling(right: 8),
                Frame.Divider().Sized(width, 4).At(0.5f, 0)
            )
            .Sized(width, LINE);
}
