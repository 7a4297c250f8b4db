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
    public int Tonic => tones[0];
    public IReadOnlyList<Part> Parts => parts;
    public IReadOnlyList<Chord> Chords => chords;

    /// <summary>How long the room rings.</summary>
    public double Echo { get; init; } = 1.8;

    /// <summary>By how much every second half of a beat comes late, in beats.</summary>
    public double Swing { get; init; }

    public double Seconds(double beat) => beat * 60 / tempo;

    public bool InKey(int pitch) => tones.Contains(pitch % 12);

    /// <summary>A player. <paramref name="side"/>: -1 left, 1 right; <paramref name="isDouble"/>: two groups, one at each side.</summary>
    public Part Add(string player, Instrument instrument, double gain, double side = 0, double room = 0.25, bool isDouble = false)
    {
        var part = new Part(this, player, instrument, gain, side, room, isDouble);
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

    /// <summary>
    /// Plays the song: people, so no two notes are quite alike. Its beginning follows once more after its end, as long as anything may
    /// ring: from there on both rounds are the same, and the repeat joins without a seam.
    /// </summary>
    public (Tape Sound, int LoopStart) Perform(int seed)
    {
        const double RING = 4;
        int round = Tone.Frames(Seconds((bars - loopBar) * beats));
        double first = Seconds(loopBar * beats), end = Seconds(bars * beats);
        var all = new Tape();
        var echoing = new Tape();
        foreach (var part in parts)
        {
            var tape = new Tape();
            foreach (double side in part.IsDouble ? [-0.7, 0.7] : new[] { part.Side })
            {
                var chance = Dice.For(seed, $"{name} {part.Name} {side}");
                foreach (var note in part.Notes)
                {
                    double late = Math.Abs(note.At % 1 - 0.5) < 0.01 ? Swing : 0, start = Seconds(note.At);
                    int frame = Math.Max(0, Tone.Frames(Seconds(note.At + late) + (chance.NextDouble() - 0.4) * 0.012));
                    double force = Math.Clamp(note.Force * (0.94 + chance.NextDouble() * 0.12), 0.05, 1);
                    var sound = part.Instrument(Pitch.Frequency(note.Pitch), Seconds(note.Length) * 0.96, force, chance);
                    tape.Lay(sound, frame, part.IsDouble ? 0.7 : 1, side);
                    if (start > first - 0.01 && start < first + RING)
                        tape.Lay(sound, frame + round, part.IsDouble ? 0.7 : 1, side);
                }
            }
            all.Lay(tape, part.Gain);
            echoing.Lay(tape, part.Gain * part.Room);
        }
        all.Lay(Room.Echo(echoing, Echo));
        return (all.Until(Tone.Frames(end + RING)), Tone.Frames(end + RING) - round);
    }
}
