using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Draws the theme's pieces: those that are stretched on one texture, those that keep their size on another.</summary>
public static class InterfacePictures
{
    const string Folder = PictureStage.BuiltIn + "Ui";

    static readonly Piece[] pieces =
    [
        .. Cards.All,
        .. Ribbons.All,
        .. ButtonCards.All,
        .. Controls.All,
        .. Thumbnails.All,
        .. Edges.All,
        .. Lights.All,
        .. Signs.All,
    ];

    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [.. pieces.GroupBy(piece => piece.Skin.IsSliced).Select(group => PieceSheet.Of(Folder, group)), .. BuiltInSigns.Sheets()];
}

/// <summary>A piece of the theme and how it is drawn: in pixels of the screen, from the paper's upper left corner.</summary>
public sealed record Piece(SkinPiece Skin, Action<Paper, float, float> Draw);
