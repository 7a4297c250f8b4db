using System.Collections;
using Orvane.Manager;
using Orvane.Model.Master;
using R3;

namespace Orvane.Battle;

/// <summary>The music of a battle: loads a piece's cue sheet, plays it, and gives all sheets back at the end.</summary>
public sealed class BattleMusic : Component
{
    public const int WIN = 120003,
        LOSE = 120004;

    readonly HashSet<string> cueSheetNameList = [];
    readonly SerialDisposable loading = new();
    int currentBgmID;

    /// <summary>The sheet of the piece asked for last is still loading.</summary>
    public bool IsBGMWait { get; private set; }

    public static IEnumerator PreloadBGM(int playId) => MediaManager.I.PreloadCueSheets([playId]);

    /// <summary>The piece that was asked for last goes on undisturbed.</summary>
    public void PlayBGM(int playId)
    {
        if (playId == currentBgmID)
            return;
        currentBgmID = playId;
        string cue = $"bgm_{playId}";
        if (Array.Find(SoundContainer.Array, row => row.cueName == cue) is not { } sound)
        {
            Log.Warning($"The master table Sound has no cue {cue}; the music stays as it is.");
            return;
        }
        cueSheetNameList.Add(sound.cueSheetName);
        IsBGMWait = true;
        loading.Disposable = MediaManager
            .I.LoadCueSheetsAsObservable(sound.cueSheetName)!
            .Subscribe(_ => MediaManager.I.PlayBGM(cue), _ => IsBGMWait = false);
    }

    /// <summary>Lets the next request through, whatever was asked for before.</summary>
    public void Forget() => currentBgmID = 0;

    protected override void OnDestroyed()
    {
        loading.Dispose();
        if (MediaManager.Exists)
            MediaManager.I.UnloadCueSheet(cueSheetNameList);
    }
}
