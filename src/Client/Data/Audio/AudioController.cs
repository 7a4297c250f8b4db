using System.Collections;
using Orvane.Model.Master;

namespace Orvane.Manager;

/// <summary>Plays cues by name: music on two cross-fading sources, one voice, and the pool of effects.</summary>
public sealed partial class AudioController
{
    /// <summary>The theme of the town. A story or a fight only interrupts it.</summary>
    public const string TOWN_THEME = "bgm_110001";

    /// <summary>For so many seconds the town's theme waits to go on; any other piece only over the gap between two scenes.</summary>
    const double ABSENCE = 600,
        GAP = 1;

    /// <summary>The length of a cross-fade in seconds.</summary>
    readonly float fadeTime = 1;

    readonly SESource seSource;
    readonly SoundSource[] bgmSources;
    readonly SoundSource voiceSource;
    int currentBgmSourceIndex;
    bool isBgmPaused;
    TaskHandle fade = TaskHandle.None;

    public AudioController(GameObject parentObject)
    {
        CopyInternalCueSheets();
        var saved = new AudioSetting();
        seSource = parentObject.Add<SESource>();
        SetSeVolume(saved.SeVolume);
        bgmSources = [NewSource(SoundKind.Music, saved.BgmVolume), NewSource(SoundKind.Music, saved.BgmVolume)];
        voiceSource = NewSource(SoundKind.Speech, saved.VoiceVolume);

        static SoundSource NewSource(SoundKind kind, float volume) => new(Loudspeaker.Mixer, kind) { Volume = volume };
    }

    SoundSource CurrentBgm => bgmSources[currentBgmSourceIndex];

    public void PlaySE(string cueName, bool isLoop, double from) => seSource.Play(FindCueSheet(cueName), cueName, isLoop, from);

    public void StopSE(string cueName) => seSource.Stop(cueName);

    public void StopSEAll() => seSource.StopAll();

    public void PlayBGM(string cueName)
    {
        string cueSheet = FindCueSheet(cueName);
        var current = CurrentBgm;
        // A piece that a scene has paused is heard again, from where it stopped.
        PauseBGM(false);
        if (current.Status == SoundStatus.Playing && current.CueSheet == cueSheet && current.CueName == cueName)
            return;
        bool isInOtherSheet = current.CueSheet != cueSheet;
        if (isInOtherSheet)
        {
            EndFade();
            currentBgmSourceIndex = 1 - currentBgmSourceIndex;
        }
        (CurrentBgm.CueSheet, CurrentBgm.CueName) = (cueSheet, cueName);
        CurrentBgm.GoesOnWithin = cueName == TOWN_THEME ? ABSENCE : GAP;
        if (isInOtherSheet)
            fade = Tasks.Run(CrossFade(current, CurrentBgm));
        else
            current.Play();
        RemoveUnusedCueSheets();
    }

    public bool IsBGMPlaying => CurrentBgm.Status == SoundStatus.Playing;

    public void StopBGM() => Silence(CurrentBgm);

    public void PauseBGM(bool isPaused) => CurrentBgm.Pause(isBgmPaused = isPaused);

    public void PlayVoice(string cueName)
    {
        (voiceSource.CueSheet, voiceSource.CueName) = (FindCueSheet(cueName), cueName);
        voiceSource.Play();
    }

    public void StopVoice() => Silence(voiceSource);

    /// <summary>Of all effects, also those that presentations play from their timelines.</summary>
    public void SetSeVolume(float volume) => seSource.Volume = AudioTrack.Volume = volume;

    public void SetBgmVolume(float volume) => SetVolume(CurrentBgm, volume);

    public void SetVoiceVolume(float volume) => SetVolume(voiceSource, volume);

    /// <summary>
    /// Pauses or resumes music and effects with the application, also a piece that is fading out. The voice is not paused, and music
    /// that was paused before stays so.
    /// </summary>
    public void Pause(bool isPaused)
    {
        foreach (var source in bgmSources)
            source.Pause(isPaused || isBgmPaused && source == CurrentBgm);
        seSource.Pause(isPaused);
    }

    public void FinalizeAll() { }

    /// <summary>Looked up at each use: this is made before the first master data is loaded.</summary>
    static string FindCueSheet(string cueName) => Array.Find(SoundContainer.Array, row => row.cueName == cueName)?.cueSheetName ?? "";

    static void Silence(SoundSource source)
    {
        source.Stop();
        source.CueSheet = source.CueName = "";
    }

    static void SetVolume(SoundSource source, float volume)
    {
        source.Volume = volume;
        source.Update();
    }

    IEnumerator CrossFade(SoundSource old, SoundSource next)
    {
        float volume = old.Volume;
        next.Volume = volume;
        next.Play();
        for (float time = 0; time < fadeTime; )
        {
            yield return null;
            time += Time.Delta;
            SetVolume(old, Math.Max(0, (1 - time / fadeTime) * volume));
        }
        old.Stop();
    }

    /// <summary>The source that is still fading out is the next one to play.</summary>
    void EndFade()
    {
        if (!fade.IsRunning)
            return;
        fade.Dispose();
        bgmSources[1 - currentBgmSourceIndex].Stop();
    }
}
