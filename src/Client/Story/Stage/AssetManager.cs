using System.Collections;
using Orvane.Battle;
using Orvane.Manager;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane.Storyloom;

/// <summary>The bundles and sound effects of one story. A script first names what it needs, then has all of it loaded at once.</summary>
public sealed class AssetManager : Component
{
    /// <summary>By the bundle's name; none while it is loading.</summary>
    public readonly Dictionary<string, AssetHandle?> handles = [];

    readonly HashSet<string> loadRequestAssetList = [];
    readonly HashSet<string> loadRequestSkillAssetList = [];
    readonly HashSet<string> seList = [];
    bool isUseBattleEffect;

    public void LoadRequest(IEnumerable<string> assets) => loadRequestAssetList.UnionWith(assets.Select(name => Known("", name)));

    public void LoadSkillRequest(IEnumerable<string> assets)
    {
        loadRequestSkillAssetList.UnionWith(assets.Select(name => Known(BattleConstant.SKILL_EFFECT_PREFAB_EXTERNAL_PATH, name)));
        isUseBattleEffect |= loadRequestSkillAssetList.Count > 0;
    }

    /// <summary>A misspelt name is the script's fault; downloading it would look like a broken connection.</summary>
    static string Known(string folder, string name) =>
        AssetBundleManager.I.Offers(folder + name)
            ? name
            : throw new StoryloomException($"[AssetManager] asset: \"{folder}{name}\" not found");

    public TaskHandle AllLoaded(Action onComplete) => StartTask(LoadProcess(onComplete));

    /// <summary>A bundle that fails to open ends the wait too; the command that uses it reports it.</summary>
    IEnumerator LoadProcess(Action onComplete)
    {
        yield return AssetBundleManager.I.DownloadPreloadAssetBundles([
            .. loadRequestSkillAssetList.Select(name => BattleConstant.SKILL_EFFECT_PREFAB_EXTERNAL_PATH + name),
            .. loadRequestAssetList,
        ]);
        foreach (string name in loadRequestAssetList)
            if (handles.TryAdd(name, null))
                AssetBundleManager.I.LoadAsync(name).OnCompleted(handle => Keep(name, handle));
        if (isUseBattleEffect)
            yield return BattleEffectInfo.I.PrepareSkillEffectLoad(
                BattleConstant.SKILL_EFFECT_PREFAB_EXTERNAL_PATH,
                loadRequestSkillAssetList
            );
        yield return Wait.While(() => handles.ContainsValue(null));
        onComplete();
    }

    /// <summary>What arrives after a clear is given back.</summary>
    void Keep(string name, AssetHandle handle)
    {
        if (handles.TryGetValue(name, out var present) && present == null)
            handles[name] = handle;
        else
            handle.Release();
    }

    public void AddSE(string name) => seList.Add(name);

    public void RemoveSE(string name) => seList.Remove(name);

    /// <param name="inBattle">The effect cache is the battle's then.</param>
    public void Clear(bool inBattle)
    {
        StopTasks();
        ReleaseHandles();
        if (isUseBattleEffect && !inBattle)
            BattleEffectInfo.I.Clear();
        foreach (string name in seList)
            MediaManager.I.StopSE(name);
        loadRequestAssetList.Clear();
        loadRequestSkillAssetList.Clear();
    }

    protected override void OnDestroyed() => ReleaseHandles();

    void ReleaseHandles()
    {
        foreach (var handle in handles.Values)
            handle?.Release();
        handles.Clear();
    }
}
