namespace Orvane.Content.Sounds;

/// <summary>An effect in the making: strokes of instruments, gliding tones, air and paper, each at its time in seconds.</summary>
/// <param name="take">Which way of playing it this is: the first as written, the others a little higher or lower.</param>
sealed class Sketch(Random chance, int take = 0)
{
    readonly Tape tape = new();

    /// <summary>Bodies and air may differ by much; notes only as much as stays in tune with the music.</summary>
    readonly double body = Tone.Cents(Turn(take) * 45),
        note = Tone.Cents(Turn(take) * 9);

    double room = 0.22,
        echo = 0.7,
        round;

    /// <summary>What this take has of its own: a cue that is heard often keeps its character and ends differently.</summary>
    public string Own(params ReadOnlySpan<string> ofTakes) => ofTakes[take];

    public bool IsRound => round > 0;

    /// <summary>How much of the effect the room gives back, and how many seconds it rings.</summary>
    public Sketch In(double room = 0.22, double echo = 0.7)
    {
        (this.room, this.echo) = (room, echo);
        return this;
    }

    /// <summary>For what repeats while something lasts: the length of a round. Its end rings into its beginning.</summary>
    public Sketch Every(double seconds)
    {
        round = seconds;
        return this;
    }

    /// <summary>Lets an instrument play notes, "D5 A5", one every <paramref name="step"/> seconds; a step of 0 strikes them together.</summary>
    public Sketch Play(
        Instrument instrument,
        string notes,
        double at = 0,
        double step = 0.08,
        double force = 0.7,
        double hold = 0.2,
        double level = 1
    )
    {
        foreach (string name in notes.Split(' '))
        {
            if (name != "-")
                tape.Lay(instrument(Pitch.Frequency(Pitch.Parse(name)) * note, hold, force, chance), at, level);
            at += step;
        }
        return this;
    }

    /// <summary>Strikes at each of these times: drums, wood, metal tuned to a frequency.</summary>
    public Sketch Strike(Instrument instrument, double hertz, double force, params ReadOnlySpan<double> times)
    {
        foreach (double at in times)
            tape.Lay(
                instrument(
                    hertz * body * Tone.Cents(chance.NextDouble() * 30 - 15),
                    0.4,
                    force * (0.92 + 0.16 * chance.NextDouble()),
                    chance
                ),
                at,
                1,
                chance.NextDouble() * 0.4 - 0.2
            );
        return this;
    }

    /// <summary>A tone that glides. <paramref name="peak"/>: where in it the tone is strongest, 0 to 1; <paramref name="edge"/>: its sharpness.</summary>
    public Sketch Glide(
        double from,
        double to,
        double at,
        double seconds,
        double level,
        double peak = 0.1,
        double edge = 0.3,
        double shake = 0
    )
    {
        var sound = new float[Tone.Frames(seconds)];
        double phase = 0;
        Span<double> tones = [1, edge * 0.7, edge * 0.6, edge * edge * 0.5, edge * edge * 0.4];
        for (int i = 0; i < sound.Length; i++)
        {
            double way = i / (double)sound.Length;
            double pitch = from * body * Math.Pow(to / from, way) * (1 + shake * Math.Sin(Tone.Turn * 11 * i / Tone.Rate));
            phase += pitch / Tone.Rate;
            sound[i] = (float)(Tone.Overtones(phase, tones) * Swell(way, peak) * level * 0.5);
        }
        tape.Lay(sound, at);
        return this;
    }

    /// <summary>Moving air: noise whose colour wanders from one frequency to another, from one side to the other.</summary>
    public Sketch Air(double from, double to, double at, double seconds, double level, double peak = 0.4, double width = 1, double pan = 0)
    {
        var left = new float[Tone.Frames(seconds)];
        var right = new float[left.Length];
        var band = new Filter(from, 1.4 / width);
        for (int i = 0; i < left.Length; i++)
        {
            double way = i / (double)left.Length;
            if (i % 16 == 0)
                band.Move(from * body * Math.Pow(to / from, way));
            double sound = band.Band(Tone.Noise(chance)) * Swell(way, peak) * level;
            double place = Math.Clamp(0.5 + pan * (way - 0.5), 0, 1);
            left[i] = (float)(sound * Math.Sqrt(1 - place));
            right[i] = (float)(sound * Math.Sqrt(place));
        }
        tape.Lay(left, at, 1, -1);
        tape.Lay(right, at, 1, 1);
        return this;
    }

    /// <summary>Paper that is touched, folded or torn: many small cracks.</summary>
    public Sketch Paper(double at, double seconds, double level, double peak = 0.3, double cracks = 400, double colour = 3200)
    {
        var sound = new float[Tone.Frames(seconds)];
        colour *= body;
        var sheet = new Filter(colour, 0.9);
        double crack = 0,
            sink = Tone.Decay(0.006);
        for (int i = 0; i < sound.Length; i++, crack *= sink)
        {
            double way = i / (double)sound.Length;
            if (chance.NextDouble() < cracks / Tone.Rate)
            {
                crack = 0.3 + chance.NextDouble() * 0.9;
                sheet.Move(colour * (0.6 + chance.NextDouble()));
            }
            sound[i] = (float)(sheet.Band(Tone.Noise(chance)) * (crack + 0.06) * Swell(way, peak) * level * 2);
        }
        tape.Lay(sound, at, 1, chance.NextDouble() * 0.4 - 0.2);
        return this;
    }

    /// <summary>Scattered strokes over a stretch of time: sparks, coins, drops, splinters.</summary>
    public Sketch Scatter(Instrument instrument, string notes, int count, double at, double seconds, double force, double crowd = 1)
    {
        string[] choice = notes.Split(' ');
        for (int i = 0; i < count; i++)
        {
            double time = at + seconds * Math.Pow((i + chance.NextDouble() * 0.8) / count, crowd);
            double pitch = Pitch.Parse(choice[choice.Length > count ? chance.Next(choice.Length) : i * choice.Length / count]);
            tape.Lay(
                instrument(Pitch.Frequency(pitch) * note, 0.25, force * (0.6 + 0.4 * chance.NextDouble()), chance),
                time,
                1,
                chance.NextDouble() * 1.4 - 0.7
            );
        }
        return this;
    }

    /// <summary>The whole effect in its room, cut where nothing more is heard.</summary>
    public Tape Finish()
    {
        const double LONGEST = 2.95,
            LONG_FADE = 0.6;
        var all = new Tape();
        all.Lay(tape);
        all.Lay(Room.Echo(tape, echo, firstEcho: 0.008), room);
        if (round > 0)
            return all.Around(Tone.Frames(round));
        var sound = all.ToArray();
        float quiet = sound.Max(Math.Abs) / 400;
        int end = Array.FindLastIndex(sound, s => Math.Abs(s) > quiet) / 2 + 1,
            longest = Tone.Frames(LONGEST);
        return end > longest ? all.Until(longest).Faded(LONG_FADE) : all.Until(end).Faded(0.04);
    }

    static int Turn(int take) => take == 0 ? 0 : take % 2 * 2 - 1;

    static double Swell(double way, double peak) =>
        way < peak ? Math.Pow(Math.Sin(Math.PI / 2 * way / peak), 2) : Math.Pow(Math.Cos(Math.PI / 2 * (way - peak) / (1 - peak)), 2);
}
