/*
 * Holds two dialogs about the size of the base download, and the row that displays it in both.
 * AssetDownloadConfirmDialog offers only the way forward and handles its size and button itself.
 * ConfirmDownloadBackGroundDialog can be refused, so it derives from DownloadQuestion and supplies
 * just its layout, button and size. Both get their size display from SizeRow.Make while they are
 * built, and its text is set when the dialog is prepared.
 */
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Tells how large the download before the game is. It follows whatever the player does.</summary>
[DialogManifest("Download/DownloadConfirmDialog")]
public sealed class AssetDownloadConfirmDialog : DialogBase<AssetDownloadConfirmDialog, Unit, bool>
{
    public StandardButton downloadButton = null!;
    public DownloadSize downloadSize = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<AssetDownloadConfirmDialog>("大道具の搬入", d =>
            [
                Label.Body("舞台の準備に、データのダウンロードが\n必要です。通信環境の良いところで\nおすすみください。"),
                SizeRow.Make(out d.downloadSize, DownloadSize.DownloadType.BASE_DOWNLOAD),
                d.downloadButton = Buttons.Main("ダウンロード"),
            ]
        );

    /// <summary>
    /// A stray touch must not close the dialog, since the button is what answers true.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// Done here because this dialog doesn't derive from DownloadQuestion, which does the same for
    /// its subclasses.
    /// </summary>
    protected override void DialogPrepare() => downloadSize.SetDownloadSizeText();

    protected override void DialogStart() => downloadButton.OnClick(() => Close(true));
}

/// <summary>Asks whether the base content may come while the tutorial plays.</summary>
[DialogManifest("Download/ConfirmDownloadBackGroundDialog")]
public sealed class ConfirmDownloadBackGroundDialog : DownloadQuestion<ConfirmDownloadBackGroundDialog>
{
    public StandardButton okButton = null!;
    public DownloadSize backGroundDownloadSize = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ConfirmDownloadBackGroundDialog>("大道具の搬入", d =>
            [
                Label.Body("お話をすすめるあいだに、\n残りのデータをダウンロードします。\nよろしいですか？"),
                SizeRow.Make(out d.backGroundDownloadSize, DownloadSize.DownloadType.BASE_DOWNLOAD),
                Buttons.YesNo(out d.okButton, out d.cancelButton, "はじめる", "やめる"),
            ]
        );

    /// <summary>
    /// The base attaches the closing action to this button. The cancel button needs no such
    /// property, because it is a field of the base that Build fills directly.
    /// </summary>
    protected override StandardButton BeginButton => okButton;
    protected override DownloadSize Size => backGroundDownloadSize;
}

static class SizeRow
{
    /// <summary>
    /// Hands out the size component through an out parameter, so a dialog can store it in its own
    /// field in the middle of its list of parts.
    /// </summary>
    public static Image Make(out DownloadSize size, DownloadSize.DownloadType type)
    {
        var row = Row.Pair("データの大きさ", out var text);
        // The component sits on the row and is given its text and type before anyone can call
        // SetDownloadSizeText on it.
        size = row.GameObject.Add<DownloadSize>();
        (size.downloadSizeText, size.downloadType) = (text, type);
        // The caller gets the frame around the row, not the row itself, to place in the dialog.
        return Frame.Inset(row);
    }
}
