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
    readonly Lock gate = new();
    Samples? samples;
    bool isReported;

    public CueInfo Info => info;

    /// <summary>The decoded sound, which a worker goes on filling. Streamed music is decoded for each playing and kept by nobody else.</summary>
    public Samples Decode()
    {
        if (isStreamed)
            return Begin();
        lock (gate)
            return samples ??= Begin();
    }

    Samples Begin()
    {
        var begun = Samples.Decode(info, open);
        begun.Decoded.ContinueWith(t => Report(t.Exception!.InnerException!), TaskContinuationOptions.OnlyOnFaulted);
        return begun;
    }

    void Report(Exception fault)
    {
        if (!Interlocked.Exchange(ref isReported, true))
            Log.Warning($"The cue \"{info.Name}\" is damaged and falls silent: {fault.Message}");
    }
}
