namespace Engine;

/// <summary>One playing of a cue, from its start to its end or until it was faded away.</summary>
sealed class Voice(Cue cue, bool loop, float volume)
{
    readonly CueInfo info = cue.Info;
    readonly bool loop = loop || cue.Info.Loops;
    Samples? samples;
    int position;
    float gain = volume;

    public string Name => info.Name;
    public float Volume { get; set; } = volume;
    public bool IsPaused { get; set; }
    public bool IsOver { get; private set; }

    /// <summary>Fades out within the next block and ends.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>Adds this voice to a block of the mix. Changes of volume are spread over the block, so that none clicks.</summary>
    public void Mix(Span<float> block)
    {
        float target = IsPaused || IsLeaving ? 0 : Volume;
        int frames = block.Length / 2;
        if (target == 0 && gain == 0)
        {
            Skip(frames);
            return;
        }
        samples ??= cue.Decode();
        int ready = samples.Ready;
        var data = samples.Data;
        float step = (target - gain) / frames / short.MaxValue,
            level = gain / short.MaxValue;
        for (int i = 0; i < frames && position < ready; i++, level += step)
        {
            block[i * 2] += data[position * 2] * level;
            block[i * 2 + 1] += data[position * 2 + 1] * level;
            if (++position == info.Frames && !Repeat())
                break;
        }
        gain = target;
        IsOver |= IsLeaving;
    }

    /// <summary>Goes on in time without being heard.</summary>
    public void Skip(int frames)
    {
        IsOver |= IsLeaving;
        if (IsPaused)
            return;
        for (; frames >= info.Frames - position && !IsOver; Repeat())
            frames -= info.Frames - position;
        position += frames;
    }

    bool Repeat()
    {
        IsOver |= !loop;
        position = info.LoopStart;
        return loop;
    }
}
