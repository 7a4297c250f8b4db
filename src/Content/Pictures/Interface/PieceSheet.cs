using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Lays many small pictures on one texture, row by row, the highest first: the interface is then drawn in few steps.</summary>
static class PieceSheet
{
    const int Width = 2048, Gap = 4;

    /// <param name="folder">The resource folder; a piece's path may lead below it.</param>
    public static Sheet Of(string folder, IReadOnlyList<Piece> pieces)
    {
        var places = new List<(Piece Piece, SKRectI Area)>();
        int x = Gap, y = Gap, height = 0;
        foreach (var piece in pieces.OrderByDescending(piece => piece.Skin.PictureHeight).ThenBy(piece => piece.Skin.Path, StringComparer.Ordinal))
        {
            var skin = piece.Skin;
            if (x + skin.PictureWidth + Gap > Width)
                (x, y, height) = (Gap, y + height + Gap, 0);
            places.Add((piece, SKRectI.Create(x, y, skin.PictureWidth, skin.PictureHeight)));
            x += skin.PictureWidth + Gap;
            height = Math.Max(height, skin.PictureHeight);
        }
        string root = folder[PictureStage.BuiltIn.Length..] + "/";
        return new Sheet(folder, Width, y + height + Gap, canvas =>
        {
            foreach (var (piece, area) in places)
                Draw(canvas, piece, area);
        }, [.. places.Select(place => new Cut(place.Piece.Skin.Path[root.Length..], place.Area, BorderOf(place.Piece.Skin)))]);
    }

    static void Draw(SKCanvas canvas, Piece piece, SKRectI area)
    {
        var skin = piece.Skin;
        canvas.Save();
        // Patterns run on over their edges, so that no seam shows between two tiles.
        canvas.ClipRect(SKRect.Inflate(area, Gap / 2, Gap / 2));
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(SkinPiece.DENSITY);
        canvas.Translate(skin.Bleed, skin.Bleed);
        piece.Draw(new Paper(canvas), skin.Width, skin.Height);
        canvas.Restore();
    }

    static Border BorderOf(SkinPiece skin) => new(skin.PictureEdge.Left, skin.PictureEdge.Top, skin.PictureEdge.Right, skin.PictureEdge.Bottom);
}
