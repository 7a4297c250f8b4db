using System.Collections;
using Orvane.Effect;
using Orvane.Manager;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane.Battle;

/// <summary>The effects that battles, stories and previews have loaded, by name.</summary>
public sealed class BattleEffectInfo
{
    const string COMMON_EFFECTS = "prefab/effect/common";

    static BattleEffectInfo? instance;

    public static BattleEffectInfo I => instance ??= new();

    public Dictionary<string, EffectInfo> EffectInfoDict { get; } = new(StringComparer.Ordinal);

    /// <summary>The effects that every battle uses are there.</summary>
    public bool IsLoaded { get; private set; }
    public bool IsSkillEffectLoaded { get; private set; }

    public IEnumerator Load()
    {
        LoadCommonEffectInfo();
        while (!IsLoaded)
            yield return null;
    }

    public void LoadCommonEffectInfo() => AssetBundleManager.I.Take(COMMON_EFFECTS, handle =>
        {
            foreach (var (name, template) in Templates(handle))
                Add(name, template);
            IsLoaded = true;
        });

    /// <param name="path">The folder of the bundles, each named like its effect.</param>
    public IEnumerator PrepareSkillEffectLoad(string path, IEnumerable<string> names)
    {
        string[] missing = [.. names.Where(name => !Contains(name))];
        if (missing.Length == 0)
        {
            // With nothing to wait for, a new cache has all that was asked of it.
            IsSkillEffectLoaded = true;
            yield break;
        }
        IsSkillEffectLoaded = false;
        AssetBundleManager
            .I.MultiLoadAsync([.. missing.Select(name => path + name)])
            .OnCompleted(handles =>
            {
                foreach (var (handle, name) in handles.Zip(missing))
                {
                    if (handle.Get<GameObject>(name) is { } effect)
                    {
                        Add(name, effect);
                        foreach (var (clone, template) in Templates(handle))
                            if (clone.Contains(BattleConstant.BATTLE_SKILL_CLONE_IDENTIFIER))
                                Add(clone, template);
                    }
                    handle.Release();
                }
                IsSkillEffectLoaded = true;
            });
        while (!IsSkillEffectLoaded)
            yield return null;
    }

    static IEnumerable<(string, GameObject)> Templates(AssetHandle handle) =>
        handle.AssetDict.Values.OfType<GameObject>().Select(static template => (template.Name, template));

    void Add(string name, GameObject template)
    {
        // A load may end after the cache was cleared; nobody would dispose its pools.
        if (instance != this || Contains(name))
            return;
        var info = new EffectInfo(name);
        info.Load(template);
        EffectInfoDict[name] = info;
    }

    public bool Contains(string name) => EffectInfoDict.ContainsKey(name);

    public EffectInfo GetEffectInfo(string name) => EffectInfoDict[name];

    /// <summary>Takes up an effect that is built into the application.</summary>
    public void Resist(string name)
    {
        if (Contains(name))
            return;
        var info = new EffectInfo(name);
        info.Load();
        EffectInfoDict[name] = info;
    }

    /// <summary>Also disposes the pools, which would keep their templates and pictures for ever.</summary>
    public void Clear()
    {
        foreach (var info in EffectInfoDict.Values)
            info.Dispose();
        EffectInfoDict.Clear();
        IsLoaded = false;
        instance = null;
    }
}
