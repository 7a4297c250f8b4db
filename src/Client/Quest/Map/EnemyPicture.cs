using Orvane.Manager;

namespace Orvane.Quest;

/// <summary>An enemy's picture with its palette.</summary>
sealed record EnemyPicture(Sprite Sprite, Texture? Palette)
{
    /// <param name="loaded">Gets null when the bundle lacks the picture.</param>
    public static void Load(int illustId, Action<EnemyPicture?> loaded) =>
        AssetBundleManager
            .I.LoadAsync(string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, illustId))
            .OnCompleted(handle =>
            {
                var sprite = handle.Get<Sprite>(string.Format(AssetConstant.ENEMY_ASSET_FILE, illustId));
                var palette = handle.Get<Sprite>(AssetConstant.CLUT_ASSET_FILE)?.Texture;
                handle.Release();
                loaded(sprite == null ? null : new EnemyPicture(sprite, palette));
            });

    public void ShowOn(Image image)
    {
        image.Sprite = Sprite;
        image.Material = new Material("Orvane/IndexColorSprite");
        image.Material.Set(ActorConstant.CLUT_MATERIAL_PATH, Palette);
        image.Enabled = true;
    }
}
