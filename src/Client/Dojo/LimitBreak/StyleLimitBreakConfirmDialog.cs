/*
 * Asks the player to confirm a limit break and shows the pieces it will use. DialogPrepare works
 * only from its Argument: it picks the wording by the number of limit breaks, then adds a cell for
 * each kind of piece in use. The OK button closes the dialog and runs NextAction, while the cancel
 * button just closes it, so the request itself stays with the caller.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>Lists the pieces that a limit break will take, and asks.</summary>
[DialogManifest("Dojo/StyleLimitBreakConfirmDialog")]
public sealed class StyleLimitBreakConfirmDialog : DialogBase<StyleLimitBreakConfirmDialog, StyleLimitBreakConfirmDialog.Argument>
{
    public sealed class Argument
    {
        /// <summary>
        /// A StylePieceCount of 0 or an AlmightyPieceId of 0 means that this kind is not used, and
        /// its cell is left out.
        /// </summary>
        public int StylePieceId,
            StylePieceCount,
            AlmightyPieceId,
            AlmightyPieceCount,
            LimitBreakCount;
        public Action? NextAction;
    }

    [Inject]
    ItemCells items = null!;

    public GameObject excuteSingleTextObject = null!,
        useAlmightyPieceText = null!;
    public RichTextFormat excuteMultipleText = null!;
    public StandardButton okButton = null!,
        cancelButton = null!;
    public RectTransform pieceParent = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<StyleLimitBreakConfirmDialog>("限界突破", d =>
            [
                d.excuteSingleTextObject = Label.Body("このピースを使って限界突破しますか？").GameObject,
                d.excuteMultipleText = Label.Body().Formatted("このピースを使って{0}回限界突破しますか？"),
                Frame.Inset(d.pieceParent = Stack.Row(Theme.Inside).Rect),
                d.useAlmightyPieceText = Label.Notice("足りない分には汎用ピースを使います。", Theme.Loss).GameObject,
                Buttons.YesNo(out d.okButton, out d.cancelButton, "限界突破", "やめる"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        SetNoticeText(argument.LimitBreakCount);
        // Cells are added below, never replaced, so any left from an earlier preparation must go
        // first.
        pieceParent.DestroyChildren();
        if (argument.StylePieceCount != 0)
            ShowPiece(RewardType.StylePiece, argument.StylePieceId, argument.StylePieceCount);
        useAlmightyPieceText.SetActive(argument.AlmightyPieceId != 0);
        if (argument.AlmightyPieceId != 0)
            ShowPiece(RewardType.GeneralPiece, argument.AlmightyPieceId, argument.AlmightyPieceCount);
        okButton.OnClick(OkButtonAction);
        cancelButton.OnClick(Close);
    }

    /// <summary>There are two at most, so each has room for its whole name.</summary>
    void ShowPiece(RewardType type, int id, int count) =>
        items.Labeled(type, id, count, pieceParent).Root.Need<LabeledThumbnail>().WriteWholeName(LabeledThumbnail.ALONE / 2);

    /// <summary>
    /// A count of 1 shows the plain question and 2 or more the one that names the number; below 1,
    /// neither is shown.
    /// </summary>
    void SetNoticeText(int count)
    {
        excuteSingleTextObject.SetActive(count == 1);
        excuteMultipleText.GameObject.SetActive(count > 1);
        excuteMultipleText.SetStrings($"{count}");
    }

    /// <summary>
    /// The dialog is told to close before the action runs, so anything the action opens comes after
    /// that. Without a NextAction, OK only closes.
    /// </summary>
    void OkButtonAction()
    {
        Close();
        Arg.NextAction?.Invoke();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                StylePieceId = StyleContainer.Array[0].id,
                StylePieceCount = 3,
                AlmightyPieceId = DojoConstant.SILVER_GENERAL_PIECE_ID,
                AlmightyPieceCount = 2,
                LimitBreakCount = 2,
            }
        );
}
