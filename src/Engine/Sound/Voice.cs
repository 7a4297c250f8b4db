namespace Engine;

/// <summary>One playing of a cue, from its start to its end or until it was faded away.</summary>
/// <param name="start">The frame of the cue with which it begins.</param>
sealed class Voice(Cue cue, SoundKind kind, bool loop, float volume, int start = 0)
{
    /// <summary>In how many seconds music sinks when it is stopped, and rises when it begins in its middle.</summary>
    const float MUSIC_FADE = 0.35f;

    readonly CueInfo info = cue.Info;
    readonly bool loop = loop || cue.Info.Loops;
    readonly int start = start;
    Samples? samples,
        next;
    int position = start;
    float? gain = start > 0 ? 0 : null;
    float presence = start > 0 ? 0 : 1;

    public string Name => info.Name;
    public SoundKind Kind => kind;
    public float Volume { get; set; } = volume;

    /// <summary>How much of its volume is left to it among others of its name.</summary>
    public float Share { get; set; } = 1;

    public bool IsPaused { get; set; }
    public bool IsOver { get; private set; }

    /// <summary>Fades out and ends: an effect within the next block, music more slowly.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>Whether it can be heard and makes others step back.</summary>
    public bool Speaks => kind == SoundKind.Speech && Volume > 0 && !IsPaused && !IsLeaving;

    public bool HasJustBegun(int frames) => position - start < frames && !IsLeaving;

    /// <summary>
    /// Adds this voice to a block of the mix. Changes of volume are spread over the block, so that none clicks.
    /// <paramref name="level"/> is what the mix leaves to sounds of its kind.
    /// </summary>
    public void Mix(Span<float> block, float level, bool waitsForDecoding)
    {
        int frames = block.Length / 2;
        float way = kind == SoundKind.Music ? frames / (Mixer.Rate * MUSIC_FADE) : 1;
        // What was stopped before it was heard has nothing to sink from.
        presence = IsLeaving && gain == null ? 0 : Math.Clamp(presence + (IsLeaving ? -way : way), 0, 1);
        float target = IsPaused ? 0 : Volume * Share * level * presence,
            from = gain ?? target;
        if (target == 0 && from == 0)
        {
            gain = 0;
            Skip(frames);
            return;
        }
        float step = (target - from) / frames;
        int i = 0;
        while (i < frames && !IsOver)
        {
            var part = FindSamples();
            if (waitsForDecoding)
                Task.WaitAny(part.Decoded);
            int first = position - part.Start,
                count = Math.Min(frames - i, part.Ready - first);
            if (count <= 0)
                break;
            Add(part.Data.Slice(first * 2, count * 2), block.Slice(i * 2, count * 2), from + i * step, step);
            i += count;
            position += count;
            if (position == info.Frames)
                Repeat();
        }
        // What is not decoded yet has not begun to rise.
        if (i > 0)
            gain = target;
        IsOver |= IsLeaving && target == 0;
        Remember();
    }

    static void Add(ReadOnlySpan<short> sound, Span<float> block, float volume, float step)
    {
        volume /= short.MaxValue;
        step /= short.MaxValue;
        for (int i = 0; i + 1 < sound.Length && i + 1 < block.Length; i += 2, volume += step)
        {
            block[i] += sound[i] * volume;
            block[i + 1] += sound[i + 1] * volume;
        }
    }

    /// <summary>Those of this moment. What follows them in a stream is decoded meanwhile.</summary>
    Samples FindSamples()
    {
        if (samples != null && samples.Holds(position))
            return samples;
        var past = samples;
        samples = next != null && next.Holds(position) ? next : cue.DecodeFrom(position, null);
        int end = samples.Start + samples.Frames;
        if (end < info.Frames || loop)
            next = cue.DecodeFrom(end < info.Frames ? end : info.LoopStart, past);
        return samples;
    }

    /// <summary>Goes on in time without being heard.</summary>
    public void Skip(int frames)
    {
        IsOver |= IsLeaving;
        if (IsPaused || IsOver)
            return;
        for (; frames >= info.Frames - position && !IsOver; Repeat())
            frames -= info.Frames - position;
        position += frames;
        Remember();
    }

    void Remember()
    {
        if (kind == SoundKind.Music)
            cue.Remember(position);
    }

    void Repeat()
    {
        IsOver |= !loop;
        position = info.LoopStart;
    }
}
