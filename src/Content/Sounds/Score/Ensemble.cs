namespace Orvane.Content.Sounds;

/// <summary>Plays songs as people do: nobody is quite in time, no note is quite like the one before.</summary>
static class Ensemble
{
    /// <summary>As long as anything may ring.</summary>
    const double RING = 4;

    /// <summary>
    /// The song, and the frame from which it repeats. Its beginning follows once more after its end until nothing of the end rings:
    /// from there on both rounds are the same, and the repeat joins without a seam.
    /// </summary>
    public static (Tape Sound, int LoopStart) Perform(Song song, int seed)
    {
        int round = Tone.Frames(song.Seconds((song.Bars - song.LoopBar) * song.Beats)),
            end = Tone.Frames(song.Seconds(song.Bars * song.Beats) + RING);
        var all = new Tape();
        var echoing = new Tape();
        // The same for all parts: a minute of sound fills 23 MB, and songs are played on all cores at once.
        var tape = new Tape();
        foreach (var part in song.Parts)
        {
            tape.Wipe();
            Perform(song, part, seed, round, tape);
            double gain = Math.Pow(10, (part.Level - 20 - Loudness.OfMusic(tape.ToArray())) / 20);
            all.Lay(tape, gain);
            echoing.Lay(tape, gain * part.Room);
        }
        all.Lay(Room.Echo(echoing, song.Echo));
        return (all.Until(end), end - round);
    }

    static void Perform(Song song, Part part, int seed, int round, Tape tape)
    {
        const int STROKES = 3,
            FORCES = 12;
        double again = song.Seconds(song.LoopBar * song.Beats);
        foreach (double side in part.IsDouble ? [-0.7, 0.7] : new[] { part.Side })
        {
            var chance = Dice.For(seed, $"{song.Name} {part.Name} {side}");
            // The same note comes back many times: three ways to play it are enough for the ear.
            var played = new Dictionary<(int Pitch, double Length, int Force, int Stroke), float[]>();
            foreach (var note in part.Notes)
            {
                double late = Math.Abs(note.At % 1 - 0.5) < 0.01 ? song.Swing : 0,
                    start = song.Seconds(note.At);
                int frame = Math.Max(0, Tone.Frames(song.Seconds(note.At + late) + (chance.NextDouble() - 0.4) * 0.012));
                double force = Math.Clamp(note.Force * (0.94 + chance.NextDouble() * 0.12), 0.05, 1);
                int step = (int)Math.Ceiling(force * FORCES);
                var key = (note.Pitch, Math.Round(note.Length, 3), step, chance.Next(STROKES));
                if (!played.TryGetValue(key, out var sound))
                    played[key] = sound = part.Instrument(
                        Pitch.Frequency(note.Pitch),
                        song.Seconds(note.Length) * 0.96,
                        step / (double)FORCES,
                        chance
                    );
                double gain = force * FORCES / step * (part.IsDouble ? 0.7 : 1);
                tape.Lay(sound, frame, gain, side);
                if (start > again - 0.01 && start < again + RING)
                    tape.Lay(sound, frame + round, gain, side);
            }
        }
    }
}
