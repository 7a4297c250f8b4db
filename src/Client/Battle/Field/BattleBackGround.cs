using System.Collections;
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;

namespace Orvane.Battle;

/// <summary>Shows the scenery of the current round.</summary>
public sealed class BattleBackGround : Component
{
    /// <summary>Of a scenery in units, less a sliver by which its copies overlap.</summary>
    static readonly Vector2 size = new(9.58f, 15.98f);

    static readonly Vector2[] tiles = [new(-1, -1), new(0, -1), new(1, -1), new(-1, 0), new(1, 0), new(0, 0)];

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

        // Command input and close-ups look past the picture's sides and lower edge; mirrored copies continue it there.
        foreach (var tile in tiles)
        {
            var copy = GameObject.Instantiate(template, backGround).Transform;
            copy.LocalPosition = new Vector3(tile * size, 0);
            copy.LocalScale = new Vector3(tile.X == 0 ? 1 : -1, tile.Y == 0 ? 1 : -1, 1);
        }
    }
}
