/*
 * Base for dialogs that show a download's size and ask whether to begin, with a static Ask that
 * runs the whole exchange. A subclass supplies the begin button and the size display, and its
 * Build must also assign the cancel button. Ask opens the dialog, compares the answered size with
 * the free space, and on a shortage offers to ask again.
 */
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Tells how large a download is and asks whether it shall begin.</summary>
public abstract class DownloadQuestion<TDialog> : DialogBase<TDialog, Unit, DownloadQuestion<TDialog>.Result?>
    where TDialog : DownloadQuestion<TDialog>
{
    /// <summary>
    /// Carries the size along, so that Ask can check the space after the dialog has closed.
    /// </summary>
    public sealed record Result(bool IsDownload, int DownloadByteSize);

    public StandardButton cancelButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    protected abstract StandardButton BeginButton { get; }
    protected abstract DownloadSize Size { get; }

    protected override void DialogPrepare() => Size.SetDownloadSizeText();

    protected override void DialogStart()
    {
        int bytes = Size.DownloadByteSize;
        BeginButton.OnClick(() => Close(new Result(true, bytes)));
        cancelButton.OnClick(() => Close(new Result(false, bytes)));
    }

    /// <summary>Asks again for as long as the player wants to and the device lacks room.</summary>
    /// <param name="onAnswer">Gets whether the download begins.</param>
    public static IDisposable Ask(DialogManager dialogs, Action<bool> onAnswer)
    {
        // Holds whichever dialog is being waited for, the question or the shortage notice. A
        // caller that disposes it stops the exchange, and onAnswer is then no longer called.
        var question = new SerialDisposable();
        Open();
        return question;

        void Open() =>
            question.Disposable = dialogs
                .OpenDialogAsObservable<TDialog, Unit, Result?>(default)
                .Subscribe(result =>
                {
                    // Covers both a refusal and a null result, which a dialog closed without an
                    // answer gives. Otherwise space that fits exactly is enough: 500 free bytes
                    // for 500 begin the download, 499 lead to the shortage notice.
                    if (result is not { IsDownload: true })
                        onAnswer(false);
                    else if (Storage.GetNativeCacheFreeByteSize() >= result.DownloadByteSize)
                        onAnswer(true);
                    else
                        question.Disposable = dialogs.OpenDialogByMasterAsObservable("Load_Dl_Shortage").Subscribe(OpenOrEnd);
                });

        // Opening the question again also means checking the free space again after the next yes,
        // so the player can make room in between.
        void OpenOrEnd(bool isAgain)
        {
            if (isAgain)
                Open();
            else
                onAnswer(false);
        }
    }
}
