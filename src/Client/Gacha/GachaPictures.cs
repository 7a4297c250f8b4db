using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Gacha;

/// <summary>The pictures that the gacha screens share.</summary>
public static class GachaPictures
{
    public const string FOLDER = "Texture/Gacha";

    /// <summary>A built-in prop of the draw's theatre, at its own size.</summary>
    internal static Image Prop(string name) => Hall.Picture($"{FOLDER}/{name}").Named(name);

    internal static Image Scenery(string name) => Hall.Scenery($"{FOLDER}/{name}").Named(name);

    internal static void SetTicket(this SpriteLoader loader, Image image, int ticketId) =>
        loader.Set(
            image,
            string.Format(AssetConstant.ITEM_ASSET_BUNDLE, RewardType.GachaTicket),
            string.Format(AssetConstant.ITEM_GACHA_TICKET_FILE, ticketId)
        );

    /// <summary>The bundle and the file of one of a style's pictures.</summary>
    internal static (string Bundle, string File) OfStyle(string fileFormat, int styleId) =>
        (string.Format(AssetConstant.STYLE_ASSET_BUNDLE, styleId), string.Format(fileFormat, styleId));

    internal static (string Bundle, string File) OfPage(int banner) =>
        (
            string.Format(AssetConstant.GACHA_PAGE_BACKGROUND_ASSET_BUNDLE, banner),
            string.Format(AssetConstant.GACHA_PAGE_BACKGROUND_IMAGE_FILE, banner)
        );

    internal static void Set(this SpriteLoader loader, Image image, (string Bundle, string File) picture) =>
        loader.Set(image, picture.Bundle, picture.File);
}
