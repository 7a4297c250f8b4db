namespace Engine;

/// <summary>Adds up all that sounds. A loudspeaker pulls the mix; without one, time is only let pass.</summary>
public sealed class Mixer
{
    public const int Rate = 48000;

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    double rest;

    public CueSheets Sheets { get; } = new();

    /// <summary>What plays now, the oldest first, and how loud it is set.</summary>
    public (string Cue, float Volume)[] Playing
    {
        get
        {
            lock (gate)
                return [.. voices.Where(v => !v.IsLeaving && !v.IsPaused).Select(v => (v.Name, v.Volume))];
        }
    }

    internal void Add(Voice voice)
    {
        lock (gate)
            voices.Add(voice);
    }

    /// <summary>Fills a block with the next moment of the mix, left and right in turn. Called on the loudspeaker's thread.</summary>
    public void Render(Span<float> block)
    {
        block.Clear();
        lock (gate)
        {
            foreach (var voice in voices)
                voice.Mix(block);
            voices.RemoveAll(IsOver);
        }
        foreach (ref float sample in block)
            sample = Round(sample);
    }

    /// <summary>Lets time pass in silence.</summary>
    public void Advance(double seconds)
    {
        rest += seconds * Rate;
        int frames = (int)rest;
        rest -= frames;
        lock (gate)
        {
            foreach (var voice in voices)
                voice.Skip(frames);
            voices.RemoveAll(IsOver);
        }
    }

    static readonly Predicate<Voice> IsOver = v => v.IsOver;

    /// <summary>Bends what is too loud instead of cutting it: many effects at once grow dense, not harsh.</summary>
    static float Round(float sample)
    {
        const float KNEE = 0.8f;
        float size = MathF.Abs(sample);
        return size <= KNEE ? sample : MathF.CopySign(1 - (1 - KNEE) * (1 - KNEE) / (size + 1 - 2 * KNEE), sample);
    }
}
