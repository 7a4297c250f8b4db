namespace Orvane.Content.Sounds;

/// <summary>A piece of music as written: its harmony, its parts, and from where it repeats.</summary>
/// <param name="name">The cue that plays it.</param>
/// <param name="tempo">Beats a minute.</param>
/// <param name="scale">The tones that its melodies may use, beginning with the tonic: "D E F G A Bb C".</param>
sealed class Song(string name, double tempo, int beats, string scale, int bars, int loopBar = 0)
{
    readonly List<Part> parts = [];
    readonly List<Chord> chords = [];
    readonly int[] tones = [.. scale.Split(' ').Select(t => Pitch.Class(t, out _))];

    public string Name => name;
    public int Beats => beats;
    public int Bars => bars;
    public int LoopBar => loopBar;
    public IReadOnlyList<Part> Parts => parts;

    /// <summary>Its loudness: fights stand before menus, menus before scenes that are told.</summary>
    public double Level { get; init; } = -18;

    /// <summary>How long the room rings.</summary>
    public double Echo { get; init; } = 1.8;

    /// <summary>By how much every second half of a beat comes late, in beats.</summary>
    public double Swing { get; init; }

    public double Seconds(double beat) => beat * 60 / tempo;

    public bool InKey(int pitch) => tones.Contains(pitch % 12);

    /// <summary>The next tone of the scale in a direction, 1 or -1.</summary>
    public int Next(int pitch, int direction)
    {
        do pitch += direction;
        while (!InKey(pitch));
        return pitch;
    }

    /// <summary>
    /// A player. <paramref name="level"/>: how loud beside a leading voice, in decibels; <paramref name="side"/>: -1 left, 1 right;
    /// <paramref name="isDouble"/>: two groups, one at each side.
    /// </summary>
    public Part Add(string player, Instrument instrument, double level, double side = 0, double room = 0.25, bool isDouble = false)
    {
        var part = new Part(this, player, instrument, level, side, room, isDouble);
        parts.Add(part);
        return part;
    }

    /// <summary>Writes the harmony from a bar on: "Dm | Bb C | ...". The chords of a bar share it evenly.</summary>
    public void Harmony(int bar, string text)
    {
        foreach (string inBar in text.Split('|', StringSplitOptions.TrimEntries))
        {
            string[] names = inBar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            double length = beats / (double)names.Length;
            chords.AddRange(names.Select((n, i) => Chord.Parse(n, bar * beats + i * length, length)));
            bar++;
        }
    }

    /// <summary>The chord at a beat; past the end, that of the repeat.</summary>
    public Chord ChordAt(double beat)
    {
        beat = beat >= bars * beats ? beat - (bars - loopBar) * beats : beat;
        return chords.Find(c => beat >= c.At - 0.001 && beat < c.At + c.Length - 0.001)
            ?? throw new FormatException($"{name}: no harmony at bar {beat / beats:0.##}");
    }

    public IEnumerable<Chord> ChordsIn(int bar, int count) =>
        chords.Where(c => c.At >= bar * beats - 0.001 && c.At < (bar + count) * beats - 0.001);
}
