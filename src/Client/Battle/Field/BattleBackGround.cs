using System.Collections;
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;

namespace Orvane.Battle;

/// <summary>Shows the scenery of the current round.</summary>
public sealed class BattleBackGround : Component
{
    /// <summary>Of a scenery in units, less a sliver by which its copy overlaps.</summary>
    const float HEIGHT = 15.98f;

    [Inject]
    BattleStore store = null!;

    int backGroundID;
    GameObject? backGround;

    public bool IsLoaded { get; private set; }

    static string BundleOf(int id) => string.Format(AssetConstant.BATTLE_BG_ASSET_BUNDLE, id);

    public IEnumerator PreLoadAssetBundle()
    {
        if (backGroundID != store.CurrentRound!.bg)
            yield return AssetBundleManager.I.DownloadPreloadAssetBundles([BundleOf(store.CurrentRound.bg)]);
    }

    public void Initialize()
    {
        int id = store.CurrentRound!.bg;
        if (id == backGroundID)
            return;
        backGroundID = id;
        IsLoaded = false;
        AssetBundleManager.I.Take<GameObject>(this, BundleOf(id), string.Format(AssetConstant.BATTLE_BG_ASSET_FILE, id), template =>
        {
            if (id == backGroundID)
                Show(template);
        });
    }

    void Show(GameObject? template)
    {
        backGround?.Destroy();
        backGround = new GameObject("Scenery").SetParent(GameObject, false);
        IsLoaded = true;
        if (template == null)
            return;

        // Command input looks past the picture's lower edge; a mirrored copy continues it there.
        var copy = GameObject.Instantiate(template, backGround).Transform;
        copy.LocalPosition = new Vector3(0, -HEIGHT, 0);
        copy.LocalScale = new Vector3(1, -1, 1);
        GameObject.Instantiate(template, backGround);

        // A story on the battlefield may bring a scenery of its own, which covers this one.
        foreach (var layer in backGround.AllInChildren<SpriteRenderer>(true))
            layer.SortingOrder--;
    }
}
