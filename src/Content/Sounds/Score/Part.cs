using System.Globalization;

namespace Orvane.Content.Sounds;

/// <summary>One note; its time is counted in beats from the start of the song.</summary>
readonly record struct Note(double At, double Length, int Pitch, double Force);

/// <summary>What one player plays, and where the player sits.</summary>
sealed class Part(Song song, string name, Instrument instrument, double level, double side, double room, bool isDouble)
{
    readonly List<Note> notes = [];

    public string Name => name;
    public Instrument Instrument => instrument;

    /// <summary>How loud it is beside a leading voice, in decibels.</summary>
    public double Level => level;

    public double Side => side;

    /// <summary>How much of it the room gives back.</summary>
    public double Room => room;

    /// <summary>Played by two groups, one at each side.</summary>
    public bool IsDouble => isDouble;

    /// <summary>Drums and noises: their pitch is a tuning, not part of the harmony.</summary>
    public bool IsTuned { get; private set; } = true;

    public IReadOnlyList<Note> Notes => notes;

    /// <summary>
    /// Writes a melody from a bar on: "A4/1.5 D5/.5 C5 -/2 | ...", a note or rest with its beats, 1 where none are given.
    /// "!" behind a note makes it strong, "?" soft; "'" before it touches the tone above first. Each bar must be full.
    /// </summary>
    public Part Play(int bar, string melody, double force = 0.7, int shift = 0)
    {
        double at = bar * song.Beats;
        foreach (string text in melody.Split('|', StringSplitOptions.TrimEntries))
        {
            double start = at;
            foreach (string token in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] parts = token.Trim('!', '?', '\'').Split('/');
                double length = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
                double accent = token[^1] == '!' ? 1.25
                    : token[^1] == '?' ? 0.75
                    : 1,
                    touch = token[0] == '\'' ? 0.12 : 0;
                if (parts[0] != "-")
                {
                    int pitch = Pitch.Parse(parts[0]) + shift;
                    if (touch > 0)
                        notes.Add(new(at, touch, song.Next(pitch, 1), force * 0.7));
                    notes.Add(new(at + touch, length - touch, pitch, Math.Min(1, force * accent)));
                }
                at += length;
            }
            if (Math.Abs(at - start - song.Beats) > 0.001)
                throw new FormatException($"{song.Name}, {name}: the bar \"{text}\" has {at - start} beats instead of {song.Beats}");
        }
        return this;
    }

    /// <summary>Runs along the scale up or down to a note, which comes on this beat and rings.</summary>
    public Part Run(double beat, string from, string to, double length, double force = 0.45)
    {
        int first = Pitch.Parse(from),
            last = Pitch.Parse(to);
        int[] way = [.. Enumerable.Range(Math.Min(first, last), Math.Abs(last - first) + 1).Where(song.InKey)];
        if (last < first)
            Array.Reverse(way);
        for (int i = 0; i < way.Length; i++)
            notes.Add(
                new(
                    beat - length * (way.Length - 1 - i) / (way.Length - 1),
                    i == way.Length - 1 ? 2 : 0.3,
                    way[i],
                    force * (0.6 + 0.4 * i / way.Length)
                )
            );
        return this;
    }

    /// <summary>Holds the harmony in a few voices that move as little as they can.</summary>
    public Part Hold(int bar, int bars, int voices, string low, string high, double force = 0.5)
    {
        int[]? before = null;
        foreach (var chord in song.ChordsIn(bar, bars))
        {
            before = chord.Voicing(voices, Pitch.Parse(low), Pitch.Parse(high), before);
            notes.AddRange(before.Select(p => new Note(chord.At, chord.Length, p, force)));
        }
        return this;
    }

    /// <summary>
    /// Breaks each chord into a figure: "0 2 3 4 3 2" counts its voices from below, "-" rests, "02" strikes two at once.
    /// </summary>
    public Part Break(int bar, int bars, string figure, double step, int voices, string low, string high, double force = 0.5)
    {
        string[] steps = figure.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int[]? voicing = null;
        Chord? last = null;
        for (int i = 0; i * step < bars * song.Beats - 0.001; i++)
        {
            double at = bar * song.Beats + i * step;
            var chord = song.ChordAt(at);
            if (chord != last)
                voicing = (last = chord).Voicing(voices, Pitch.Parse(low), Pitch.Parse(high), voicing);
            bool isOnBeat = at % 1 < 0.001;
            foreach (char voice in steps[i % steps.Length])
                if (voice != '-')
                    notes.Add(new(at, step, voicing![voice - '0'], force * (isOnBeat ? 1 : 0.82)));
        }
        return this;
    }

    /// <summary>
    /// The bass: one sign a step. "R" the chord's bass, "5" its fifth, "8" the octave, "a" a step towards the next chord's bass,
    /// "-" holds on, "." rests.
    /// </summary>
    public Part Ground(int bar, int bars, string pattern, double step, string low = "E1", double force = 0.7)
    {
        pattern = pattern.Replace(" ", "");
        int lowest = Pitch.Parse(low);
        for (int i = 0; i * step < bars * song.Beats - 0.001; i++)
        {
            char sign = pattern[i % pattern.Length];
            double at = bar * song.Beats + i * step;
            if (sign == '-' && notes.Count > 0)
                notes[^1] = notes[^1] with { Length = notes[^1].Length + step };
            if (sign is '-' or '.')
                continue;
            var chord = song.ChordAt(at);
            int root = Above(chord.Bass, lowest),
                fifth = chord.Tones.FirstOrDefault(t => (t - chord.Root + 12) % 12 == 7, chord.Root);
            int pitch = sign switch
            {
                'R' => root,
                '5' => Above(fifth, lowest),
                '8' => root + 12,
                'a' => Above(song.ChordAt(at + step).Bass, lowest) is var next && root <= next ? song.Next(next, -1) : song.Next(next, 1),
                _ => throw new FormatException($"{song.Name}, {name}: \"{sign}\" is no sign of a bass"),
            };
            notes.Add(new(at, step, pitch, force * (at % song.Beats < 0.001 ? 1.1 : 0.9)));
        }
        return this;

        static int Above(int tone, int lowest) => lowest + ((tone - lowest) % 12 + 12) % 12;
    }

    /// <summary>
    /// A drum: one sign a step, "X" strong, "x" plain, "o" soft, anything else silent. <paramref name="tuning"/> in hertz. Each stroke
    /// lasts until the next.
    /// </summary>
    public Part Beat(int bar, int bars, string pattern, double step, double tuning, double force = 0.8)
    {
        IsTuned = false;
        pattern = pattern.Replace(" ", "");
        int pitch = (int)Math.Round(69 + 12 * Math.Log2(tuning / 440));
        for (int i = 0; i * step < bars * song.Beats - 0.001; i++)
        {
            double strength = pattern[i % pattern.Length] switch
            {
                'X' => 1,
                'x' => 0.72,
                'o' => 0.45,
                _ => 0,
            };
            if (strength == 0)
                continue;
            int rest = 1;
            while (rest * step < song.Beats && !"Xxo".Contains(pattern[(i + rest) % pattern.Length]))
                rest++;
            notes.Add(new(bar * song.Beats + i * step, rest * step, pitch, force * strength));
        }
        return this;
    }
}
