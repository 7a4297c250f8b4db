using System.Runtime.CompilerServices;
using Orvane.Manager;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane;

/// <summary>The one cache of pictures from bundles: shares each sprite between all who show it and drops it with the last.</summary>
public sealed class SpriteLoader : IInitializable
{
    /// <summary>The transparent picture that is shown until the real one has come.</summary>
    public const string LOADING_IMAGE = "Texture/tex_loading_transparent-1x1";

    public readonly record struct SpriteCache(Sprite sprite, int refCount);

    readonly Dictionary<string, SpriteCache> spriteCache = [];
    readonly Dictionary<string, UnderWay> underWay = [];
    readonly ConditionalWeakTable<Component, string> lastAsked = [];
    HashSet<string> lasting = [];
    Sprite? loadingImage;

    /// <summary>The keys of the sprites that somebody holds now.</summary>
    internal IEnumerable<string> Held => spriteCache.Keys;

    public void Initialize() => loadingImage = ResourceManager.I.LoadAsset<Sprite>(LOADING_IMAGE);

    public string GetKeyName(string handleName, string fileName) => $"{handleName}_{fileName}";

    public string GetKeyName((string, string) pair) => GetKeyName(pair.Item1, pair.Item2);

    /// <summary>The cached sprite, or the placeholder while it is being loaded. Each sprite that is found counts until <see cref="Clear(string, string)"/>.</summary>
    /// <param name="callback">Gets the sprite, or null when the bundle lacks it.</param>
    public Sprite? GetSprite(string handleName, string fileName, Action<Sprite?>? callback = null)
    {
        if (Reuse(GetKeyName(handleName, fileName)) is { } cached)
        {
            callback?.Invoke(cached);
            return cached;
        }
        Expect(handleName, fileName);
        AssetBundleManager
            .I.LoadAsync(handleName, fileName)
            .OnCompleted(handle =>
            {
                var sprite = Take(handle, handleName, fileName);
                handle.Release();
                callback?.Invoke(sprite);
            });
        return loadingImage;
    }

    public Sprite? GetSprite((string, string) pair, Action<Sprite?>? callback = null) => GetSprite(pair.Item1, pair.Item2, callback);

    /// <summary>Shows the placeholder at once and the sprite when it is there, unless the target shows or awaits another by then.</summary>
    /// <param name="finishCallback">Runs once the sprite has come, while the target lives.</param>
    /// <param name="placeholder">What to show until then; nothing unless told otherwise.</param>
    public void Set<T>(T image, string handleName, string fileName, Action? finishCallback = null, Sprite? placeholder = null)
        where T : Component, IPictured
    {
        string key = GetKeyName(handleName, fileName);
        lastAsked.AddOrUpdate(image, key);
        image.Sprite = placeholder ?? loadingImage;
        GetSprite(handleName, fileName, sprite =>
        {
            if (!image.IsAlive())
                return;
            if (lastAsked.TryGetValue(image, out string? asked) && asked == key)
                image.Sprite = sprite;
            finishCallback?.Invoke();
        });
    }

    /// <summary>Several sprites of one bundle, in the order of their names.</summary>
    public Sprite?[] GetSprites(string handleName, string[] fileNames, Action<Sprite?[]>? callback = null)
    {
        if (fileNames.All(name => spriteCache.ContainsKey(GetKeyName(handleName, name))))
        {
            Sprite?[] cached = [.. fileNames.Select(name => Reuse(GetKeyName(handleName, name)))];
            callback?.Invoke(cached);
            return cached;
        }
        foreach (string name in fileNames)
            Expect(handleName, name);
        AssetBundleManager.I.Take(handleName, handle =>
        {
            Sprite?[] sprites = [.. fileNames.Select(name => Take(handle, handleName, name))];
            callback?.Invoke(sprites);
        });
        return [.. fileNames.Select(_ => loadingImage)];
    }

    /// <summary>Loads what is not cached yet. Nothing is counted twice for pairs that were there before.</summary>
    public void PreLoadSprites(IEnumerable<(string, string)> pairs, Action callback)
    {
        var missing = pairs.Where(pair => !spriteCache.ContainsKey(GetKeyName(pair))).ToArray();
        foreach (var (bundle, file) in missing)
            Expect(bundle, file);
        // A bundle that several pictures come from is loaded once, and wholly.
        var bundles = missing.GroupBy(pair => pair.Item1, pair => pair.Item2).ToArray();
        AssetBundleManager
            .I.MultiLoadAsync([.. bundles.Select(files => (files.Key, files.Count() == 1 ? files.First() : null))])
            .OnCompleted(handles =>
            {
                foreach (var (handle, files) in handles.Zip(bundles))
                {
                    foreach (string file in files)
                        Take(handle, files.Key, file);
                    handle.Release();
                }
                callback();
            });
    }

    /// <summary>Loads a figure's picture together with the palette beside it.</summary>
    public void PreLoadDotSprite((string, string) pair, Action callback)
    {
        if (spriteCache.ContainsKey(GetKeyName(pair)))
        {
            callback();
            return;
        }
        Expect(pair.Item1, pair.Item2);
        Expect(pair.Item1, AssetConstant.CLUT_ASSET_FILE);
        // The whole bundle: the palette's name differs from the picture's.
        AssetBundleManager.I.Take(pair.Item1, handle =>
        {
            Take(handle, pair.Item1, pair.Item2);
            Take(handle, pair.Item1, AssetConstant.CLUT_ASSET_FILE);
            callback();
        });
    }

    /// <summary>Gives one reference back.</summary>
    public void Clear(string handleName, string fileName) => Clear(GetKeyName(handleName, fileName));

    public void Clear(string key)
    {
        if (!spriteCache.TryGetValue(key, out var entry))
        {
            if (underWay.TryGetValue(key, out var loads) && loads.GivenBack < loads.Count)
                underWay[key] = loads with { GivenBack = loads.GivenBack + 1 };
            return;
        }
        // The engine frees a sprite, and a texture with its last sprite, when nothing refers to them any more.
        if (entry.refCount > 1)
            spriteCache[key] = entry with { refCount = entry.refCount - 1 };
        else
            spriteCache.Remove(key);
    }

    /// <summary>Names the pictures that stay cached from scene to scene, in place of those named before.</summary>
    public void KeepAcrossScenes(IEnumerable<(string, string)> pairs) => lasting = [.. pairs.Select(GetKeyName)];

    /// <summary>Gives back the references of a scene that has ended. Few screens do so themselves, so the cache would only grow.</summary>
    public void ForgetScene()
    {
        foreach (string key in spriteCache.Keys)
            if (!lasting.Contains(key))
                spriteCache.Remove(key);
    }

    Sprite? Reuse(string key)
    {
        if (!spriteCache.TryGetValue(key, out var entry))
            return null;
        spriteCache[key] = entry with { refCount = entry.refCount + 1 };
        return entry.sprite;
    }

    void Expect(string handleName, string fileName)
    {
        string key = GetKeyName(handleName, fileName);
        var loads = underWay.GetValueOrDefault(key);
        underWay[key] = loads with { Count = loads.Count + 1 };
    }

    /// <summary>Counts a sprite that came in meanwhile, or takes it out of the handle.</summary>
    Sprite? Take(AssetHandle handle, string handleName, string fileName)
    {
        string key = GetKeyName(handleName, fileName);
        var sprite = Reuse(key) ?? handle.Get<Sprite>(fileName);
        if (sprite != null)
            spriteCache.TryAdd(key, new SpriteCache(sprite, 1));
        var loads = underWay[key];
        if (loads.Count == 1)
            underWay.Remove(key);
        else
            underWay[key] = new UnderWay(loads.Count - 1, Math.Max(loads.GivenBack - 1, 0));
        if (loads.GivenBack > 0 && sprite != null)
            Clear(key);
        return sprite;
    }

    /// <summary>Loads of one sprite, and how many of them were given back before they came.</summary>
    readonly record struct UnderWay(int Count, int GivenBack);
}
