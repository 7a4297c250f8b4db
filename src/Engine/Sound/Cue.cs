namespace Engine;

/// <summary>One sound of a cue sheet: its name, its length in frames, and from where it repeats.</summary>
/// <param name="Loops">Repeats by itself, whatever its player asks: music.</param>
/// <param name="LoopStart">Where a repeated sound goes on after its end.</param>
public sealed record CueInfo(string Name, int Frames, bool Loops = false, int LoopStart = 0)
{
    public TimeSpan Length => TimeSpan.FromSeconds(Frames / (double)Mixer.Rate);
}

/// <summary>A cue and where its packets lie.</summary>
public sealed class Cue(CueInfo info, Func<Stream> open, bool isStreamed)
{
    /// <summary>The longest part of a stream that is decoded at once.</summary>
    const int PART_FRAMES = Mixer.Rate * 5;

    readonly Lock gate = new();
    Samples? samples;
    bool isReported;
    int lastPosition;
    double lastHeard;

    public CueInfo Info => info;

    /// <summary>The whole sound, which a worker goes on filling.</summary>
    public Samples Decode()
    {
        lock (gate)
            return samples ??= Begin(0, info.Frames);
    }

    /// <summary>
    /// The sound from this frame on: of streamed music only the next seconds, which nobody else uses. They may take over the memory of
    /// a part that is <paramref name="past"/>.
    /// </summary>
    internal Samples DecodeFrom(int start, Samples? past)
    {
        if (!isStreamed)
            return Decode();
        // All parts are about as long, so that each leaves the worker time for the next.
        int left = info.Frames - start,
            parts = (left + PART_FRAMES - 1) / PART_FRAMES;
        return Begin(start, (left + parts - 1) / parts, past);
    }

    /// <summary>Notes where a piece of music is now.</summary>
    internal void Remember(int position) => (lastPosition, lastHeard) = (position, Time.Real);

    /// <summary>Where it was left, if that was less than so many seconds ago; otherwise its beginning.</summary>
    internal int LeftWithin(double seconds) => Time.Real < lastHeard + seconds ? lastPosition : 0;

    Samples Begin(int start, int frames, Samples? past = null)
    {
        var begun = Samples.Decode(info, open, start, frames, past);
        begun.Decoded.ContinueWith(t => Report(t.Exception!.InnerException!), TaskContinuationOptions.OnlyOnFaulted);
        return begun;
    }

    void Report(Exception fault)
    {
        if (!Interlocked.Exchange(ref isReported, true))
            Log.Warning($"The cue \"{info.Name}\" is damaged and falls silent: {fault.Message}");
    }
}
