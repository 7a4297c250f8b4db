/*
 * Shows the needed and held counts of one kind of piece; Set renews the counts and the frame on
 * each call, but rebuilds the picture only when the piece id changes.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>One kind of piece: how many a limit break needs, and how many the player has. It is framed when it will be used.</summary>
public sealed class RequireAndHavePiece : Component
{
    sealed class UsingPieceEffect : IMarkable
    {
        public bool IsMarked { get; set; } = true;
    }

    [Inject]
    ItemCells items = null!;

    public RectTransform itemParent = null!;
    public Text requirePieceCountText = null!;
    public RichTextColoredNumber havePieceCountText = null!;

    /// <summary>
    /// The picture's cursor is given this one object, so Set can change the mark without building
    /// the cell again.
    /// </summary>
    readonly UsingPieceEffect effect = new();
    int shownId;

    public static RequireAndHavePiece Build()
    {
        var row = Stack.Column(0).Wide(150).GameObject.Add<RequireAndHavePiece>();
        row.With(
            row.itemParent = Stack.Free("Piece").High(Cells.Labeled.Y + Theme.NarrowGap),
            Amounts.Line("必要", out row.requirePieceCountText).Padded(Theme.Gap, 0),
            Amounts.Line("所持", out var have).Padded(Theme.Gap, 0)
        );
        row.havePieceCountText = have.Compared();
        return row;
    }

    public void Set(int require, int have, RewardType type, int pieceId)
    {
        requirePieceCountText.Value = $"{require}";
        havePieceCountText.SetBorder(require);
        havePieceCountText.SetNumber(have);
        // Needing 3 and holding 3 marks the piece; needing 0 does not, although any stock would
        // cover it.
        effect.IsMarked = require > 0 && have >= require;
        // Only the id is compared, so one box must keep to one reward type.
        if (pieceId == shownId)
            return;
        shownId = pieceId;
        itemParent.DestroyChildren();
        var cell = items.Labeled(type, pieceId, 1, itemParent);
        cell.Root.Need<LabeledThumbnail>().WriteWholeNameBelow();
        Helper.AddSelectionCursor(cell.Thumbnail, effect);
    }
}
