using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Quest;

/// <summary>An enemy's picture with its palette.</summary>
sealed record EnemyPicture(Sprite Sprite, Texture? Palette)
{
    /// <param name="loaded">Gets null when the bundle lacks the picture.</param>
    public static void Load(int illustId, Action<EnemyPicture?> loaded) =>
        Load(string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, illustId), string.Format(AssetConstant.ENEMY_ASSET_FILE, illustId), loaded);

    /// <summary>A person on the enemies' side is shown as their dot figure.</summary>
    public static void Load(BaseEnemy enemy, Action<EnemyPicture?> loaded)
    {
        if (enemy.pc_flag)
            Load(string.Format(AssetConstant.CHARACTER_ASSET_BUNDLE, enemy.illust), $"{AssetConstant.CHARACTER_LEFT_POSE}", loaded);
        else
            Load(enemy.illust, loaded);
    }

    static void Load(string bundle, string file, Action<EnemyPicture?> loaded) => AssetBundleManager.I.Take(bundle, handle =>
        {
            var palette = handle.Get<Sprite>(AssetConstant.CLUT_ASSET_FILE)?.Texture;
            loaded(handle.Get<Sprite>(file) is { } sprite ? new EnemyPicture(sprite, palette) : null);
        });

    public void ShowOn(Image image)
    {
        image.Sprite = Sprite;
        image.Material = new Material("Orvane/IndexColorSprite");
        image.Material.Set(ActorConstant.CLUT_MATERIAL_PATH, Palette);
        image.Enabled = true;
    }
}
