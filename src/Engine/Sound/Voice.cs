namespace Engine;

/// <summary>One playing of a cue, from its start to its end or until it was faded away.</summary>
sealed class Voice(Cue cue, bool loop, float volume)
{
    readonly CueInfo info = cue.Info;
    readonly bool loop = loop || cue.Info.Loops;
    Samples? samples;
    int position, tail = int.MaxValue;
    float gain = volume;

    public float Volume { get; set; } = volume;
    public bool IsPaused { get; set; }
    public bool IsOver { get; private set; }

    /// <summary>Fades out within the next block and ends.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>Adds this voice to a block of the mix. Changes of volume are spread over the block, so that none clicks.</summary>
    public void Mix(Span<float> block)
    {
        float target = IsPaused || IsLeaving ? 0 : Volume;
        if (target == 0 && gain == 0)
        {
            IsOver |= IsLeaving;
            return;
        }
        samples ??= cue.Decode();
        var data = samples.Data;
        int ready = samples.Ready, frames = block.Length / 2, end = loop ? info.LoopEnd : info.Frames;
        float step = (target - gain) / frames / short.MaxValue, level = gain / short.MaxValue;
        for (int i = 0; i < frames && position < ready; i++, level += step)
        {
            float left = data[position * 2], right = data[position * 2 + 1];
            if (tail < info.Frames)
            {
                left += data[tail * 2];
                right += data[tail * 2 + 1];
                tail++;
            }
            block[i * 2] += left * level;
            block[i * 2 + 1] += right * level;
            if (++position == end && !Repeat())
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
        int end = loop ? info.LoopEnd : info.Frames;
        for (; frames >= end - position && !IsOver; Repeat())
            frames -= end - position;
        position += frames;
    }

    bool Repeat()
    {
        if (!loop)
            return !(IsOver = true);
        tail = info.LoopEnd;
        position = info.LoopStart;
        return true;
    }
}
