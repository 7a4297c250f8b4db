namespace Engine;

/// <summary>Adds up all that sounds. A loudspeaker pulls the mix; without one, time is only let pass.</summary>
public sealed class Mixer
{
    public const int Rate = 48000;

    /// <summary>What the music keeps of its level while somebody speaks, and the seconds that it takes to step back and to return.</summary>
    const float BEHIND_SPEECH = 0.4f,
        STEP_BACK = 0.1f,
        RETURN = 0.5f;

    /// <summary>Sounds of one name that begin within this time pile up: each is softer than the one before, and all together stay below 11 dB.</summary>
    const int PILE_FRAMES = Rate / 4;
    const float PILED = 0.7f;

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    float musicLevel = 1;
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
        {
            foreach (var other in voices)
                if (voice.Kind == SoundKind.Effect && other.Name == voice.Name && other.HasJustBegun(PILE_FRAMES))
                    voice.Share *= PILED;
            voices.Add(voice);
        }
    }

    /// <summary>Fills a block with the next moment of the mix, left and right in turn. Called on the loudspeaker's thread.</summary>
    public void Render(Span<float> block) => Render(block, null);

    /// <summary>For a recording, also fills a block with each kind of sound alone, and waits for what is not decoded yet.</summary>
    internal void Render(Span<float> block, float[][]? kinds)
    {
        block.Clear();
        foreach (float[] kind in kinds ?? [])
            Array.Clear(kind);
        lock (gate)
        {
            MoveMusic(block.Length / 2);
            foreach (var voice in voices)
                voice.Mix(
                    kinds == null ? block : kinds[(int)voice.Kind].AsSpan(0, block.Length),
                    voice.Kind == SoundKind.Music ? musicLevel : 1,
                    waitsForDecoding: kinds != null
                );
            voices.RemoveAll(IsOver);
        }
        foreach (float[] kind in kinds ?? [])
            for (int i = 0; i < block.Length; i++)
                block[i] += kind[i];
        foreach (ref float sample in block)
            sample = Round(sample);
    }

    /// <summary>Lets time pass in silence.</summary>
    public void Advance(double seconds)
    {
        int frames = FramesIn(seconds);
        lock (gate)
        {
            foreach (var voice in voices)
                voice.Skip(frames);
            voices.RemoveAll(IsOver);
        }
    }

    /// <summary>Whole frames; what is left over counts the next time.</summary>
    internal int FramesIn(double seconds)
    {
        rest += seconds * Rate;
        int frames = (int)rest;
        rest -= frames;
        return frames;
    }

    void MoveMusic(int frames)
    {
        bool isBehind = false;
        foreach (var voice in voices)
            isBehind |= voice.Speaks;
        float way = (1 - BEHIND_SPEECH) * frames / Rate;
        musicLevel = isBehind ? Math.Max(BEHIND_SPEECH, musicLevel - way / STEP_BACK) : Math.Min(1, musicLevel + way / RETURN);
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
