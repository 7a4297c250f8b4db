/*
 * Turns pieces into scraps of a collage, each with its name below the folder, its size, its border
 * and a callback that draws it.
 */
using Orvane.UI;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Lays pieces of the theme on one texture.</summary>
static class PieceSheet
{
    /// <param name="bundle">The resource folder; a piece's path may lead below it.</param>
    public static Sheet Of(string bundle, IEnumerable<Piece> pieces)
    {
        // The folder must begin with the built-in prefix and each path with this root, as both are
        // cut off by length alone.
        string root = bundle[PictureStage.BuiltIn.Length..] + "/";
        return Collage.Of(
            bundle,
            pieces.Select(piece => new Scrap(
                piece.Skin.Path[root.Length..],
                piece.Skin.PictureWidth,
                piece.Skin.PictureHeight,
                canvas =>
                {
                    var skin = piece.Skin;
                    canvas.Scale(SkinPiece.DENSITY);
                    // Moving after scaling measures the bleed in screen pixels, like the piece
                    // itself.
                    canvas.Translate(skin.Bleed, skin.Bleed);
                    piece.Draw(new Paper(canvas), skin.Width, skin.Height);
                },
                BorderOf(piece.Skin)
            ))
        );
    }

    static Border BorderOf(SkinPiece skin) =>
        new(skin.PictureEdge.Left, skin.PictureEdge.Top, skin.PictureEdge.Right, skin.PictureEdge.Bottom);
}
