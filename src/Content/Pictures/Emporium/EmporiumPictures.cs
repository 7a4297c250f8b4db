/*
 * Builds two picture sheets in one bundle, each with a callback that wraps the canvas it receives
 * in a Paper and hands it to the drawing method.
 */
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.UI;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Emporium;

/// <summary>The built-in pictures of the shops: the merchant's store, and the stamp on what is sold out.</summary>
static class EmporiumPictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            BuiltIn(ShopView.INTERIOR, Hall.SCENERY_WIDTH, Hall.SCENERY_HEIGHT, Interior.Draw),
            BuiltIn(Orvane.Shop.ShopProduct.SOLD_OUT_STAMP, 400, 240, SoldOutStamp),
        ];

    static Sheet BuiltIn(string path, int width, int height, Action<Paper> draw) =>
        Sheet.Single(PictureStage.BuiltIn + "Shop", Path.GetFileName(path), width, height, canvas => draw(new Paper(canvas)));

    static void SoldOutStamp(Paper paper)
    {
        using var _ = paper.At(200, 120, 1, -10);
        paper.Lay(Ticket(-168, -66, 336, 132, 18), Hue.Cream, 6);
        // The origin is the middle of the 400 by 240 picture, so shapes start at minus half their
        // size. Cutting the 300 wide ticket out of the 316 wide one leaves a frame 8 wide on
        // either side.
        paper.Flat(Ticket(-158, -56, 316, 112, 14).Without(Ticket(-150, -48, 300, 96, 11)), Hue.Crimson);
        paper.Flat(Lettering.Outline("売り切れ", -Lettering.Width("売り切れ", 68, true) / 2, 25, 68), Hue.Crimson);
    }
}
