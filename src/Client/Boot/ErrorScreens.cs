/*
 * Implements the error screens with the dialog and view managers: two methods open a dialog and
 * return its answer as a stream, the third changes to the title view.
 */
using Orvane.Manager;
using Orvane.Title;
using R3;

namespace Orvane;

/// <summary>Tells the player of errors from outside, and leads back to the title.</summary>
public sealed class ErrorScreens : IErrorScreens
{
    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public Observable<bool> Tell(string title, string message) =>
        dialogManager.OpenDialogAsObservable<SystemErrorDialog, SystemErrorDialog.Argument, bool>(new() { Title = title, Body = message });

    public Observable<bool> AskRetry(ErrorType errorType) =>
        dialogManager.OpenDialogAsObservable<NetworkErrorDialog, ErrorType, bool>(errorType);

    public void ReturnToTitle(Action? callback)
    {
        // Disposed when the method ends, after the view change has been requested; the callback is
        // therefore attached before that.
        using var loading = LoadingViewManager.I.Show(LoadingType.Pinhole);
        if (callback != null)
            loading.SetOnHiddenCallback(callback);
        viewManager.ChangeView<TitleTopView>(LoadingType.Freeze, force: true);
    }
}
