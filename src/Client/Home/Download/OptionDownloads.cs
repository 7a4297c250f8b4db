using System.Collections;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Confirms the full download.</summary>
[DialogManifest("Home/ConfirmDownloadDialog")]
public sealed class ConfirmDownloadDialog : DownloadQuestion<ConfirmDownloadDialog>
{
    public StandardButton downloadButton = null!;
    public DownloadSize downloadSize = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ConfirmDownloadDialog>("データ一括ダウンロード", d =>
            [
                Label.Body("すべてのデータを、まとめて\nダウンロードします。よろしいですか？"),
                SizeRow.Make(out d.downloadSize, DownloadSize.DownloadType.FULL_DOWNLOAD),
                Buttons.YesNo(out d.downloadButton, out d.cancelButton, "はじめる", "やめる"),
            ]
        );

    protected override StandardButton BeginButton => downloadButton;
    protected override DownloadSize Size => downloadSize;
}

/// <summary>Reports that the full download is complete.</summary>
[DialogManifest("Home/DownloadCompleteDialog")]
public sealed class DownloadCompleteDialog : DialogBase<DownloadCompleteDialog>
{
    public StandardButton okButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<DownloadCompleteDialog>("確認", d => [Label.Body("ダウンロードが終わりました。"), d.okButton = Buttons.Main("OK")]);

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogStart() => okButton.OnClick(Close);
}

/// <summary>Reports that the downloaded data has been deleted.</summary>
[DialogManifest("Home/DataDeleteDialog")]
public sealed class DataDeleteDialog : DialogBase<DataDeleteDialog, Unit, bool>
{
    public StandardButton okButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<DataDeleteDialog>("確認", d =>
            [Label.Body("データを片づけました。\nタイトルへ戻って、あらためて\nダウンロードします。"), d.okButton = Buttons.Main("OK")]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogStart() => okButton.OnClick(() => Close(true));
}

/// <summary>Deletes the downloaded bundles, and answers with their names.</summary>
[DialogManifest("Home/OptionDataRestorationDialog")]
public sealed class OptionDataRestorationDialog : DialogBase<OptionDataRestorationDialog, Unit, string[]?>
{
    [Inject]
    DialogManager dialogManager = null!;

    public StandardButton restoreButton = null!,
        cancelButton = null!;
    public DownloadSize downloadSize = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<OptionDataRestorationDialog>("データの修復", d =>
            [
                Label.Body("ダウンロードしたデータをすべて消して、\nもう一度ダウンロードします。\nよろしいですか？"),
                SizeRow.Make(out d.downloadSize, DownloadSize.DownloadType.RESTORATION_DOWNLOAD),
                Buttons.YesNo(out d.restoreButton, out d.cancelButton, "修復する", "やめる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>Once the repair has begun, only its end closes the dialog: the way to the title begins with the names.</summary>
    public override Action? OnBack() => restoreButton.Interactable ? base.OnBack() : static () => { };

    protected override void DialogPrepare()
    {
        downloadSize.SetDownloadSizeText();
        restoreButton.Interactable = cancelButton.Interactable = true;
        cancelButton.OnClick(() => Close([]));
    }

    protected override void DialogStart() =>
        restoreButton.OnClick(() =>
        {
            restoreButton.Interactable = cancelButton.Interactable = false;
            StartTask(Restore());
        });

    IEnumerator Restore()
    {
        yield return Wait.While(() => AssetBundleManager.I.IsLoading);
        var names = AssetBundleManager.I.GetCachedAssetBundleNames();
        AssetBundleManager.I.ReleaseAll();
        Vorn.Standard.AssetBundleManager.ClearCache();
        dialogManager.OpenDialogAsObservable<DataDeleteDialog, Unit, bool>(default).Subscribe(_ => { }, _ => Close(names)).AddTo(this);
    }
}
