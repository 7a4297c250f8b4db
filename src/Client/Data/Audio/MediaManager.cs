using System.Collections;
using R3;

namespace Orvane.Manager;

/// <summary>Plays music, voices and sound effects. Created on first access, at the latest with the first asset manifest.</summary>
public sealed class MediaManager : PersistentSingleton<MediaManager>
{
    AudioController? audioController;

    /// <summary>Whether the built-in sheets, which the title needs, are registered.</summary>
    public bool InternalCueSheetLoaded => audioController is { InternalCuesheetLoaded: true };

    /// <summary>Once, after the first scene has loaded.</summary>
    public static void MediaManagerInitialize() => AssetBundleManager.I.OnManifestUpdated += static () => _ = I;

    protected override void OnCreated()
    {
        base.OnCreated();
        Initialize();
    }

    void Initialize()
    {
        if (
            ResourceManager.I.LoadAsset<TextAsset>("orvane.acf") is { } configuration
            && !configuration.Bytes.Span.SequenceEqual(CueSheet.Configuration)
        )
            Log.Warning("The built-in sounds have another format than this program plays. Make the content again.");
        audioController = new AudioController(GameObject);
    }

    /// <param name="from">So many seconds of its beginning are left out.</param>
    public void PlaySE(string name, bool isLoop = false, double from = 0) => audioController?.PlaySE(name, isLoop, from);

    /// <summary>Stops the first player of this cue.</summary>
    public void StopSE(string name) => audioController?.StopSE(name);

    public void StopSEAll() => audioController?.StopSEAll();

    public void PlayBGM(string name) => audioController?.PlayBGM(name);

    public bool IsBGMPlaying => audioController?.IsBGMPlaying ?? false;

    public void StopBGM() => audioController?.StopBGM();

    public void PauseBGM() => audioController?.PauseBGM(true);

    public void ResumeBGM() => audioController?.PauseBGM(false);

    public void PlayVoice(string name) => audioController?.PlayVoice(name);

    public void StopVoice() => audioController?.StopVoice();

    public void SetSeVolume(float volume) => audioController?.SetSeVolume(volume);

    public void SetBgmVolume(float volume) => audioController?.SetBgmVolume(volume);

    public void SetVoiceVolume(float volume) => audioController?.SetVoiceVolume(volume);

    /// <summary>Sends one value when all sheets are there, or ends with an error. Nothing is loaded until somebody subscribes.</summary>
    public Observable<Unit>? LoadCueSheetsAsObservable(params IEnumerable<string> cueSheetNames) =>
        audioController?.LoadCueSheetsAsObservable([.. cueSheetNames]);

    /// <summary>Calls back when the load is over, also after a failure: screens start without their sounds. Disposing cancels.</summary>
    public IDisposable LoadCueSheets(IEnumerable<string> cueSheetNames, Action onEnd) =>
        (LoadCueSheetsAsObservable(cueSheetNames) ?? Observable.Empty<Unit>()).Subscribe(static _ => { }, _ => onEnd());

    /// <summary>Marks sheets for unloading; the next change of music removes them.</summary>
    public void UnloadCueSheet(params IEnumerable<string> cueSheetNames) => audioController?.UnloadCueSheet(cueSheetNames);

    /// <summary>Downloads what these pieces of music need. Nothing is loaded yet.</summary>
    public IEnumerator PreloadCueSheets(IEnumerable<int> playIds) => audioController?.PreloadCueSheets(playIds) ?? Nothing();

    public IEnumerator PreloadCueSheets(IEnumerable<string> cueSheetNames) => audioController?.PreloadCueSheets(cueSheetNames) ?? Nothing();

    public void FinalizeAll() => audioController?.FinalizeAll();

    protected override void OnPause(bool paused) => audioController?.Pause(paused);

    protected override void OnDestroyed() => FinalizeAll();

    static IEnumerator Nothing()
    {
        yield break;
    }
}
