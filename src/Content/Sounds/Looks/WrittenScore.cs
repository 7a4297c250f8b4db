/*
 * Renders a song as plain text for reading, one line for the chords and one for each tuned part,
 * with bars split by a vertical stroke.
 */
using System.Text;

namespace Orvane.Content.Sounds;

/// <summary>A song as one reads it: its chords, and below them each part bar by bar.</summary>
static class WrittenScore
{
    public static string Of(Song song)
    {
        var text = new StringBuilder($"{song.Name}\n");
        Line("chords", bar => song.ChordsIn(bar, 1).Select(c => c.Name));
        // A note is listed in the bar where it begins. The 0.001 rescues rounding: in four-beat
        // bars, 7.9999 beats still counts as bar 2. A length of one beat goes unwritten, others
        // follow a slash, as in A4/1.5.
        foreach (var part in song.Parts.Where(p => p.IsTuned))
            Line(part.Name, bar =>
                part.Notes.Where(n => (int)(n.At / song.Beats + 0.001) == bar)
                    .OrderBy(n => n.At)
                    .ThenBy(n => n.Pitch)
                    .Select(n => n.Length == 1 ? Pitch.Name(n.Pitch) : $"{Pitch.Name(n.Pitch)}/{n.Length:0.##}")
            );
        return text.ToString();

        void Line(string name, Func<int, IEnumerable<string>> bar) =>
            text.AppendLine($"  {name, -12} {string.Join(" | ", Enumerable.Range(0, song.Bars).Select(i => string.Join(' ', bar(i))))}");
    }
}
