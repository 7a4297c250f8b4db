namespace Orvane.Content.Sounds;

/// <summary>Notes as numbers, a half-tone apart: 60 is C4, 69 the A of 440 hertz.</summary>
static class Pitch
{
    static readonly string[] names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    public static double Frequency(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    public static string Name(int pitch) => names[pitch % 12] + (pitch / 12 - 1);

    /// <summary>The tone within its octave, 0 to 11, of a text that begins with it: "C", "F#m", "Bb".</summary>
    public static int Class(string text, out int length)
    {
        int tone = text[0] switch
        {
            'C' => 0,
            'D' => 2,
            'E' => 4,
            'F' => 5,
            'G' => 7,
            'A' => 9,
            'B' => 11,
            _ => throw new FormatException($"no note: \"{text}\""),
        };
        length = text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;
        return (
                tone
                + (
                    length == 1 ? 0
                    : text[1] == '#' ? 1
                    : -1
                )
                + 12
            ) % 12;
    }

    public static int Parse(string text)
    {
        int tone = Class(text, out int length),
            octave = int.Parse(text[length..]);
        // "Cb5" lies in the octave below, "B#4" in the one above.
        int shift =
            text.StartsWith("Cb") ? -1
            : text.StartsWith("B#") ? 1
            : 0;
        return (octave + 1 + shift) * 12 + tone;
    }
}
