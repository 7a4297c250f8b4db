using System.Collections;

namespace Orvane.Manager;

/// <summary>The pool of sound effects: sixteen at once, the next one takes the place of the oldest.</summary>
public sealed class SESource : Component
{
    const int PLAYERS = 16;

    /// <summary>How often each cue was asked for in this frame.</summary>
    readonly Dictionary<string, int> asked = [];
    readonly HashSet<string> reported = [];
    SEPlayer[] players = [];
    float volume = 1;
    bool needToPlayerUpdateAll = true;

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            ApplyVolume();
        }
    }

    /// <summary>The sheets that its players name; "" for those that name none.</summary>
    public List<string> CueSheets => [.. players.Select(player => player.CueSheet).Distinct()];

    protected override void OnCreated() => players = [.. Enumerable.Range(0, PLAYERS).Select(_ => new SEPlayer())];

    protected override void OnEnabled() => ApplyVolume();

    public void SetNeedToPlayerUpdateAll() => needToPlayerUpdateAll = true;

    /// <summary>A cue that is asked for more often in one frame than there are players sounds no different for it.</summary>
    public void Play(string cueSheet, string cueName, bool loop, double from = 0)
    {
        int times = asked[cueName] = asked.GetValueOrDefault(cueName) + 1;
        if (times > PLAYERS)
        {
            if (reported.Add(cueName))
                Log.Warning($"The cue \"{cueName}\" was asked for more than {PLAYERS} times in a frame.");
            return;
        }
        var player = players.FirstOrDefault(one => one.CanPlay) ?? players.MinBy(one => one.PlayAt);
        player?.Play(cueSheet, cueName, loop, from);
        RunTied(ForgetEnded());
    }

    public void Stop(string cueName) => players.FirstOrDefault(player => player.CueName == cueName && !player.CanPlay)?.Stop();

    public void StopAll()
    {
        foreach (var player in players)
            player.Stop();
    }

    public void Pause(bool isPaused)
    {
        foreach (var player in players)
            player.Pause(isPaused);
    }

    protected override void OnLateUpdate()
    {
        asked.Clear();
        if (!needToPlayerUpdateAll)
            return;
        foreach (var player in players)
            player.UpdateAll();
        needToPlayerUpdateAll = false;
    }

    protected override void OnDestroyed()
    {
        foreach (var player in players)
            player.Dispose();
    }

    void ApplyVolume()
    {
        foreach (var player in players)
            player.SetVolume(volume);
        SetNeedToPlayerUpdateAll();
    }

    IEnumerator ForgetEnded()
    {
        yield return null;
        foreach (var player in players)
            player.Reflesh();
    }
}
