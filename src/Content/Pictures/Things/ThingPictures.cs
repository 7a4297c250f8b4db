using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Things;

/// <summary>Pictures of everything that can be owned: a thing of paper on its backing, 128 dots wide.</summary>
public static class ThingPictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) => Weapons(tables);

    static IEnumerable<Sheet> Weapons(Tables tables) => tables.Array<Weapon>().Select(row => row.illust).Distinct().Order()
        .Select(illust => (illust, Draw: Arsenal.Find(illust))).Where(weapon => weapon.Draw is not null)
        .Select(weapon => Sheet.Single(string.Format(AssetConstant.WEAPON_ASSET_BUNDLE, weapon.illust), string.Format(AssetConstant.WEAPON_ASSET_FILE, weapon.illust),
            Showcase.Size, Showcase.Size, canvas => Showcase.Show(canvas, weapon.Draw!)));
}
