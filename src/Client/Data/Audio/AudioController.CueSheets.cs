/*
 * Brings cue sheets into the mixer's collection and takes them out again. A load runs as a
 * coroutine that starts one bundle request for each missing sheet and counts the answers; Register
 * adds what arrives. Music also needs its stream as a file on disk, which a worker writes before
 * registration returns to the main thread. Unloading only marks names: PlayBGM later calls
 * RemoveUnusedCueSheets, which drops the marked sheets that no source uses. The two built-in
 * sheets take a path of their own, started by the constructor, and can't be marked.
 */
using System.Collections;
using System.Security.Cryptography;
using Orvane.Model.Master;
using R3;

namespace Orvane.Manager;

/// <summary>Loads and unloads cue sheets: two are built in, all others come from bundles.</summary>
partial class AudioController
{
    const string BGM_INTERNAL = "bgm_internal",
        SE_INTERNAL = "se_internal",
        BGM_TYPE = "BGM";

    /// <summary>
    /// Names marked by UnloadCueSheet. Asking for a sheet again takes its mark away, and
    /// RemoveUnusedCueSheets empties the set.
    /// </summary>
    readonly HashSet<string> unusedCueSheetList = [];
    /// <summary>
    /// Must equal the number of coroutines that CopyInternalCueSheets starts. Each counts down once
    /// at its end, after a failure too; a higher number would keep InternalCuesheetLoaded false for
    /// ever.
    /// </summary>
    int internalCueSheetsLeft = 2;

    /// <summary>Both built-in sheets are registered, as empty ones where loading failed.</summary>
    public bool InternalCuesheetLoaded => internalCueSheetsLeft == 0;

    static CueSheets Sheets => Loudspeaker.Mixer.Sheets;

    public Observable<Unit> LoadCueSheetsAsObservable(string[] cueSheetNames) =>
        new ColdStream<Unit>(observer => Tasks.Run(LoadCueSheets(cueSheetNames, observer)));

    IEnumerator LoadCueSheets(string[] cueSheetNames, Observer<Unit> observer)
    {
        // With three names of which one is loaded already, requested becomes 2, and the wait ends
        // at two completed or at the first failed.
        int requested = 0,
            completed = 0,
            failed = 0;
        foreach (string name in cueSheetNames)
        {
            // Comes before the check for loaded sheets: a sheet that is present but marked would
            // otherwise vanish at the next change of music, although it was just asked for.
            unusedCueSheetList.Remove(name);
            if (Sheets.Find(name) != null)
                continue;
            // A name given twice is requested twice if its sheet is still missing. The later
            // Register finds the sheet and reports success, so the count still comes out.
            requested++;
            LoadCueSheet(name, isLoaded => _ = isLoaded ? completed++ : failed++);
        }
        // At least one frame passes, even when nothing had to be requested. A failure ends the
        // wait at once, while the other requests go on and may still register their sheets.
        do yield return null;
        while (failed == 0 && completed < requested);
        if (failed > 0)
        {
            // The message lists all requested names, not just those that failed.
            observer.OnCompleted(
                Result.Failure(
                    new InvalidOperationException($"Not all of these cue sheets were loaded: {string.Join(", ", cueSheetNames)}")
                )
            );
            yield break;
        }
        observer.OnNext(Unit.Default);
        observer.OnCompleted();
    }

    /// <summary>
    /// Each outcome has to reach onEnd, because LoadCueSheets waits until the answers match its
    /// requests or one of them is a failure.
    /// </summary>
    static void LoadCueSheet(string name, Action<bool> onEnd)
    {
        if (Array.Find(SoundContainer.Array, row => row.cueSheetName == name) is not { } row)
        {
            // While the table is empty every name would look unknown, so the warning is kept for a
            // table that has rows.
            if (SoundContainer.Array.Length > 0)
                Log.Warning($"The cue sheet \"{name}\" is unknown: no row of the sound table names it.");
            onEnd(false);
            return;
        }
        string bundle = GetBundleName(name);
        bool isStreamed = row.type == BGM_TYPE;
        if (isStreamed)
            Log.Info("audio" + bundle);
        AssetBundleManager.I.Take(bundle, handle =>
        {
            var sheet = handle.Get<TextAsset>(name + ".acb");
            var stream = handle.Get<TextAsset>(name + ".awb");
            // A missing ".acb" fails any sheet, a missing ".awb" only music. Other sheets are
            // registered from memory, without a stream path.
            if (sheet == null || isStreamed && stream == null)
                onEnd(false);
            else if (!isStreamed)
                onEnd(Register(name, sheet.Bytes, null));
            else
                // Hashing and writing megabytes takes too long for the main thread.
                Workers.Run(() =>
                {
                    string path = GetStreamPath(stream!.Bytes.Span);
                    bool isWritten = WriteFile(stream.Bytes.Span, path);
                    // Registration goes back to the main thread, where the sheets are looked up
                    // and the counters kept. If the file wasn't written, the sheet isn't
                    // registered.
                    MainThread.Post(() => onEnd(isWritten && Register(name, sheet.Bytes, path)));
                });
        });
    }

    /// <summary>Somebody else may have loaded the sheet meanwhile. A damaged one is named in the log, and its cues stay silent.</summary>
    static bool Register(string name, ReadOnlyMemory<byte> sheet, string? streamPath)
    {
        if (Sheets.Find(name) != null)
            return true;
        try
        {
            Sheets.Add(CueSheet.Read(name, sheet.ToArray(), streamPath));
            return true;
        }
        catch (InvalidDataException fault)
        {
            Log.Warning(fault.Message);
            return false;
        }
    }

    /// <summary>
    /// Bundle names have no underscores: "bgm_12" becomes "sound/bgm12", which is also the form
    /// that the music pattern in AssetBundleManager matches.
    /// </summary>
    static string GetBundleName(string cueSheetName) => ("sound/" + cueSheetName).Replace("_", "");

    /// <summary>Music with the same content shares one file.</summary>
    static string GetStreamPath(ReadOnlySpan<byte> stream) =>
        Path.Join(Folders.Data, "AssetBundles", "Sound", Convert.ToHexStringLower(MD5.HashData(stream)) + ".awb");

    /// <summary>An undamaged file is left alone, because it may be playing.</summary>
    static bool WriteFile(ReadOnlySpan<byte> data, string path) => Holds(path, data) || Write(data, path);

    /// <summary>
    /// Compares hashes of the whole content. A file that is missing or can't be read counts as
    /// different, so WriteFile goes on to write it.
    /// </summary>
    static bool Holds(string path, ReadOnlySpan<byte> data)
    {
        try
        {
            using var file = File.OpenRead(path);
            return MD5.HashData(file).SequenceEqual(MD5.HashData(data));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    static bool Write(ReadOnlySpan<byte> data, string path)
    {
        try
        {
            // Needn't be forced to disk: a stream from a bundle is compared again at its next
            // load, and the built-in files are written anew whenever the controller is created.
            SafeFile.Write(path, data, flushToDisk: false);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A sound file can't be stored: {fault.Message}");
            return false;
        }
    }

    public void UnloadCueSheet(IEnumerable<string> cueSheetNames) =>
        unusedCueSheetList.UnionWith(cueSheetNames.Where(name => !IsInternal(name)));

    /// <summary>A sheet that is still in use stays loaded, and is no longer marked for unloading.</summary>
    void RemoveUnusedCueSheets()
    {
        if (unusedCueSheetList.Count == 0)
            return;
        // Both music sources count, because the old piece may still be fading out when PlayBGM
        // calls this.
        string[] inUse = [.. seSource.CueSheets, .. bgmSources.Select(source => source.CueSheet), voiceSource.CueSheet];
        foreach (string name in unusedCueSheetList.Except(inUse))
            Sheets.Remove(name);
        unusedCueSheetList.Clear();
    }

    /// <summary>
    /// Id 110001 looks for the cue "bgm_110001" and takes the sheet of that row. The query is lazy,
    /// so an unknown id throws when the coroutine runs, not at this call.
    /// </summary>
    public IEnumerator PreloadCueSheets(IEnumerable<int> playIds) =>
        PreloadCueSheets(
            playIds.Select(id =>
                Array.Find(SoundContainer.Array, row => row.cueName == $"bgm_{id}")?.cueSheetName
                ?? throw new InvalidOperationException($"There is no music \"bgm_{id}\" in the sound table.")
            )
        );

    public IEnumerator PreloadCueSheets(IEnumerable<string> cueSheetNames)
    {
        yield return AssetBundleManager.I.DownloadPreloadAssetBundles([
            .. cueSheetNames.Where(name => !IsInternal(name)).Select(GetBundleName),
        ]);
    }

    static bool IsInternal(string cueSheetName) => cueSheetName is BGM_INTERNAL or SE_INTERNAL;

    void CopyInternalCueSheets()
    {
        Tasks.Run(CopyInternalCueSheet(BGM_INTERNAL, hasStream: true));
        Tasks.Run(CopyInternalCueSheet(SE_INTERNAL, hasStream: false));
    }

    /// <summary>Music can only be streamed from a file of its own, not from inside the application.</summary>
    IEnumerator CopyInternalCueSheet(string name, bool hasStream)
    {
        string path = Path.Join(Folders.Cache, "AssetBundles", "Sound", name);
        string? error = null;
        ReadOnlyMemory<byte> sheet = default;
        // The order matters: sheet keeps the last file written, which has to be the ".acb" that
        // Register reads. An error in either file stays set, so one failure is enough to register
        // the sheet empty.
        foreach (string ending in hasStream ? [".awb", ".acb"] : new[] { ".acb" })
        {
            string source = "StreamingAssets/" + name + ending;
            var load = Resources.LoadAsync(source);
            yield return load;
            if (load.Objects?.OfType<TextAsset>().FirstOrDefault() is not { } file)
                error = "not built in";
            else if (Write(file.Bytes.Span, path + ending))
                sheet = file.Bytes;
            else
                error = "not written";
            Log.Info($"fileName:{name + ending}\nsourcePath:{source}\ndistPath:{path + ending}{(error == null ? "" : "\nerror:" + error)}");
        }
        // A failed sheet is registered empty, so that the title doesn't wait for ever.
        if (error != null || !Register(name, sheet, hasStream ? path + ".awb" : null))
            Sheets.Add(CueSheet.Empty(name));
        internalCueSheetsLeft--;
    }
}
