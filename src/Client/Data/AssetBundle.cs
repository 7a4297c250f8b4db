/*
 * Holds bundle names only and loads nothing itself; the home background's name comes from
 * AssetConstant.
 */
namespace Orvane;

/// <summary>Bundles that the whole game uses.</summary>
public static class AssetBundle
{
    public static readonly string[] GlobalPreloadAssetBundles =
    [
        "sound/bgmmenucommon",
        "sound/bgmbattlecommon",
        "sound/seepisodecommon",
        "prefab/background/quest/10000",
        AssetConstant.HOME_BG_ASSET_BUNDLE,
    ];
}
