namespace Engine;

public enum SoundStatus
{
    Stopped,
    Playing,
    Finished,
}

/// <summary>What a sound is to the mix: music steps back behind speech.</summary>
public enum SoundKind
{
    Effect,
    Music,
    Speech,
}

/// <summary>Plays one cue at a time. What is set here counts from the next <see cref="Play"/>, or at once with <see cref="Update"/>.</summary>
public sealed class SoundSource(Mixer mixer, SoundKind kind = SoundKind.Effect)
{
    Voice? voice;

    /// <summary>The sheet that holds the cue; empty to search all of them.</summary>
    public string CueSheet { get; set; } = "";
    public string CueName { get; set; } = "";
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>Music that was left less than so many seconds ago goes on from there; after a longer time it begins anew.</summary>
    public double GoesOnWithin { get; set; }

    /// <summary>A paused sound counts as playing; an unknown cue is silence and never starts.</summary>
    public SoundStatus Status =>
        voice == null ? SoundStatus.Stopped
        : voice.IsOver ? SoundStatus.Finished
        : SoundStatus.Playing;

    /// <param name="from">So many seconds of it are left out.</param>
    public void Play(double from = 0)
    {
        Stop();
        if (mixer.Sheets.Find(CueSheet, CueName) is { } cue)
        {
            int start = Math.Max(cue.LeftWithin(GoesOnWithin), Math.Min((int)(from * Mixer.Rate), cue.Info.Frames - 1));
            mixer.Add(voice = new Voice(cue, kind, Loop, Volume, start));
        }
        else
            mixer.Sheets.ReportMissing(CueSheet, CueName);
    }

    public void Stop()
    {
        if (voice != null)
            voice.IsLeaving = true;
        voice = null;
    }

    public void Pause(bool isPaused)
    {
        if (voice != null)
            voice.IsPaused = isPaused;
    }

    /// <summary>Hands the volume to what already plays.</summary>
    public void Update()
    {
        if (voice != null)
            voice.Volume = Volume;
    }
}
