using System.Numerics;

namespace Orvane.Gallery;

/// <summary>Backgrounds and large enemies, loaded from their bundles.</summary>
static class PlaceSamples
{
    [Sample]
    static UiPart WorldMap() => Place("prefab/background/quest/10000", 0.14f);

    [Sample]
    static UiPart Battlefield() => Place("prefab/background/battle/700000040", 1);

    [Sample]
    static UiPart Boss() => Place("prefab/spriteanim/enemy/110001", 0.033f);

    /// <summary>A place, or an enemy as large as one, from the bundle that bears its number.</summary>
    static UiPart Place(string bundle, float size)
    {
        string name = bundle[(bundle.LastIndexOf('/') + 1)..];
        var stage = new GameObject(name);
        stage.Transform.LocalScale = new Vector3(size, size, 1);
        Manager
            .AssetBundleManager.I.LoadAsync(bundle)
            .OnCompleted(handle =>
            {
                if (stage.IsAlive() && handle.Get<GameObject>(name) is { } template)
                    GameObject.Instantiate(template).SetParent(stage, false).Get<PuppetControl>()?.Build();
                handle.Release();
            });
        return stage;
    }
}
