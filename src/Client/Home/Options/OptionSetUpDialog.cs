/*
 * Shows the options dialog and hands its caller a Result that tells what to do after closing.
 * DialogPrepare pins the scroll view to the top, registers the saving of settings and wires the
 * buttons; DialogStart then releases the scroll view. A download passes from a size check through
 * a confirmation to a progress dialog and leaves this dialog open, while a restoration that
 * returns names closes it.
 */
using LocalNotification;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Volumes, reminders, and the game's data on this device.</summary>
[DialogManifest("Home/OptionSetUpDialog")]
public sealed class OptionSetUpDialog : DialogBase<OptionSetUpDialog, Unit, OptionSetUpDialog.Result?>
{
    const float TOP = 1;

    public enum OnCloseAction
    {
        NONE = 0,
        TO_TITLE_AFTER_DATA_DELETE = 1,
        TO_HOME = 2,
    }

    /// <summary>
    /// AssetBundlesToRestore is empty with NONE and holds at least one name with
    /// TO_TITLE_AFTER_DATA_DELETE, because empty answers of the restoration dialog are filtered
    /// out.
    /// </summary>
    public sealed record Result(OnCloseAction OnCloseAction, string[] AssetBundlesToRestore);

    [Inject]
    DialogManager dialogManager = null!;

    public ScrollRect scrollRect = null!;
    public StandardButton closeButton = null!,
        permissionButton = null!,
        dataDownloadButton = null!,
        dataRestoreButton = null!;

    readonly SerialDisposable scrollPositionDisposable = new();

    [Template]
    static GameObject Build() =>
        Frame.Dialog<OptionSetUpDialog>("オプション", d =>
            [
                d.scrollRect = Scroll.Down(
                    856,
                    Label.Heading("音の大きさ"),
                    VolumeSliders.Make(),
                    Label.Heading("お知らせの通知"),
                    PushNotificationToggle.Make("スタミナが満タンになったとき", PushNotificationToggle.PushNotificationType.STAMINA),
                    PushNotificationToggle.Make("訓練のエネルギーが切れたとき", PushNotificationToggle.PushNotificationType.ENERGY),
                    PushNotificationToggle.Make("遠征から帰ったとき", PushNotificationToggle.PushNotificationType.EXPEDITION),
                    d.permissionButton = Buttons.Plain("端末の通知設定"),
                    Label.Heading("データ"),
                    d.dataDownloadButton = Buttons.Plain("データ一括ダウンロード"),
                    d.dataRestoreButton = Buttons.Plain("データの修復")
                ),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Unit argument)
    {
        // Written again on every frame until DialogStart, so whatever moves the view while the
        // dialog opens is overridden; a single assignment would hold only until the next change.
        scrollPositionDisposable.Disposable = Observable.EveryUpdate().Subscribe(_ => scrollRect.VerticalPosition = TOP);
        // Tied to UntilClosed and not to closeButton, so that closing by a background touch or
        // after a restoration saves too.
        Disposable.Create(Save).AddTo(UntilClosed);
        closeButton.OnClick(() => Close(new Result(OnCloseAction.NONE, [])));
        permissionButton.OnClick(LocalNotificationManager.OpenAppSetting);
        dataDownloadButton.OnClick(() =>
        {
            // A size of 0 means there is nothing left to fetch and opens the message; from 1
            // upwards the player is asked first.
            if (AssetBundleManager.I.GetDownloadSize(AssetBundleManager.DownloadType.FULL_DOWNLOAD, false) < 1)
                dialogManager.OpenDialogByMaster("Option_Dl_Complete");
            else
                OpenConfirmDownloadDialog();
        });
        dataRestoreButton.OnClick(OpenDataRestorationDialog);
    }

    protected override void DialogStart()
    {
        base.DialogStart();
        // Assigning null ends the subscription, and from here on the player can scroll.
        scrollPositionDisposable.Disposable = null;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Covers a dialog that is destroyed before DialogStart, whose subscription would otherwise
        // keep writing to scrollRect.
        scrollPositionDisposable.Dispose();
    }

    static void Save()
    {
        PlayerSetting.I.AudioSetting.Save();
        PlayerSetting.I.PushNotificationSetting.Save();
    }

    void OpenConfirmDownloadDialog() =>
        ConfirmDownloadDialog
            .Ask(dialogManager, isDownload =>
            {
                if (isDownload)
                    OpenDownloadProgressDialog();
            })
            .AddTo(this);

    void OpenDownloadProgressDialog() =>
        dialogManager
            .OpenDialogAsObservable<DownloadProgressDialog, DownloadProgressDialog.Argument, bool>(
                new() { DownloadType = DownloadProgressDialog.DownloadKind.FULL_DOWNLOAD }
            )
            .Subscribe(isFailed =>
            {
                // True means failure here, the opposite sense of isDownload in the confirmation.
                if (isFailed)
                    ErrorManager.FatalError(null);
                else
                    dialogManager.OpenDialog<DownloadCompleteDialog>();
            })
            .AddTo(this);

    /// <summary>
    /// A null or empty answer changes nothing and the options stay open. The same filter is what
    /// allows names! in the subscription.
    /// </summary>
    void OpenDataRestorationDialog() =>
        dialogManager
            .OpenDialogAsObservable<OptionDataRestorationDialog, Unit, string[]?>(default)
            .Where(static names => names is { Length: > 0 })
            .Subscribe(names => Close(new Result(OnCloseAction.TO_TITLE_AFTER_DATA_DELETE, names!)))
            .AddTo(this);
}
