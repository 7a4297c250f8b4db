using System.Collections;
using Orvane.Flux;
using Orvane.Manager;

namespace Orvane.Battle;

/// <summary>Shows the scenery of the current round.</summary>
public sealed class BattleBackGround : Component
{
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
        AssetBundleManager
            .I.LoadAsync(BundleOf(id))
            .OnCompleted(handle =>
            {
                if (this.IsAlive() && id == backGroundID)
                    Show(handle.Get<GameObject>(string.Format(AssetConstant.BATTLE_BG_ASSET_FILE, id)));
                handle.Release();
            });
    }

    void Show(GameObject? template)
    {
        backGround?.Destroy();
        backGround = template == null ? null : GameObject.Instantiate(template, GameObject);
        IsLoaded = true;
    }
}
