/*
 * Preloads asset bundles behind a progress dialog, and has a second dialog that reports a finished
 * restoration. DialogPrepare chooses the bundle names and starts the Download coroutine, which
 * passes Show to the bundle manager as its progress callback. When the preload is over, the
 * coroutine frees unused assets and closes the dialog with the outcome.
 */
using System.Collections;
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>Downloads a list of bundles. Answers with true when that has failed.</summary>
[DialogManifest("Home/DownloadProgressDialog")]
public sealed class DownloadProgressDialog : DialogBase<DownloadProgressDialog, DownloadProgressDialog.Argument, bool>
{
    /// <summary>
    /// A full download takes all names from the bundle manager and ignores those in the argument. A
    /// restoration takes just the names in the argument.
    /// </summary>
    public enum DownloadKind
    {
        FULL_DOWNLOAD,
        RESTORATION_DOWNLOAD,
    }

    public sealed class Argument
    {
        public DownloadKind DownloadType;
        /// <summary>
        /// Read only for a restoration. Left empty, it gives the preload no names.
        /// </summary>
        public string[] AssetBundlesToDownload = [];
    }

    public Text titleText = null!,
        percentageText = null!;
    public Gauge progressSlider = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<DownloadProgressDialog>(
            "データダウンロード",
            d =>
                [
                    Label.Body("ダウンロードしています。\nそのままお待ちください。"),
                    d.progressSlider = Gauge.Make(Theme.Crimson, 560, 30),
                    d.percentageText = Label.Of(Theme.Number, "", TextAlignment.MiddleCenter),
                ],
            titled: (d, label) => d.titleText = label
        );

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>The key does nothing while the download runs.</summary>
    public override Action? OnBack() => static () => { };

    protected override void DialogPrepare(Argument argument)
    {
        bool isAll = argument.DownloadType == DownloadKind.FULL_DOWNLOAD;
        titleText.Value = isAll ? "データ一括ダウンロード" : "データダウンロード";
        // Set before the coroutine starts, because the template leaves the percentage text empty.
        Show(0);
        RunTied(Download(isAll ? AssetBundleManager.I.GetAllAssetBundleNames() : [.. argument.AssetBundlesToDownload]));
    }

    /// <summary>
    /// Unused assets are unloaded whether or not the preload worked. Its result is true for success
    /// and is negated for Close, so a failed download answers true.
    /// </summary>
    IEnumerator Download(string[] names)
    {
        var download = AssetBundleManager.I.MultiPreloadAsync(names, false, Show);
        yield return download;
        yield return SceneManager.UnloadUnused();
        Close(!download.Result);
    }

    /// <summary>
    /// Takes a fraction from 0 to 1. The cast cuts off decimals, so 0.996 shows 99% and 100%
    /// appears only at the end. The clamp covers the text alone; the gauge gets the value as it
    /// comes.
    /// </summary>
    void Show(float progress)
    {
        progressSlider.Value = progress;
        percentageText.Value = $"{Math.Clamp((int)(progress * 100), 0, 100)}%";
    }

    /// <summary>
    /// Names no bundles, so the dialog can be opened without choosing any data.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { DownloadType = DownloadKind.RESTORATION_DOWNLOAD });
}

/// <summary>Reports that the deleted data has been downloaded again.</summary>
[DialogManifest("Home/DataRestorationCompleteDialog")]
public sealed class DataRestorationCompleteDialog : DialogBase<DataRestorationCompleteDialog>
{
    public StandardButton okButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<DataRestorationCompleteDialog>("データの修復", d =>
            [Label.Body("データの修復が終わりました。"), d.okButton = Buttons.Main("OK")]
        );

    /// <summary>
    /// There is nothing to answer here, so a touch beside the dialog may close it, unlike during
    /// the download.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogStart() => okButton.OnClick(Close);
}
