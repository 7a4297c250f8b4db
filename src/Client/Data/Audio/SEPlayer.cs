namespace Orvane.Manager;

/// <summary>One voice of the pool of sound effects.</summary>
public sealed class SEPlayer : IDisposable
{
    readonly SoundSource player = new(Loudspeaker.Mixer);

    public string CueSheet { get; private set; } = "";
    public string CueName { get; private set; } = "";

    /// <summary>Real time at its last start.</summary>
    public double PlayAt { get; private set; }

    public SoundStatus Status => player.Status;
    public bool CanPlay => Status != SoundStatus.Playing;

    public void Play(string cueSheet, string cueName, bool loop, double from = 0)
    {
        player.CueSheet = CueSheet = cueSheet;
        player.CueName = CueName = cueName;
        player.Loop = loop;
        PlayAt = Time.Real;
        player.Play(from);
    }

    public void Stop() => player.Stop();

    public void Pause(bool isPaused) => player.Pause(isPaused);

    public void SetVolume(float volume) => player.Volume = volume;

    /// <summary>Applies changed parameters to the playing sound.</summary>
    public void UpdateAll() => player.Update();

    /// <summary>Forgets a sound that has ended, so that it no longer keeps its sheet in use.</summary>
    public void Reflesh()
    {
        if (CanPlay)
            CueSheet = CueName = "";
    }

    public void Dispose() => Stop();
}
