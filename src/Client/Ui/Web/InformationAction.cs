using Orvane.Manager;
using R3;

namespace Orvane.Title;

/// <summary>Opens the pages of the information server and of the support. Each handler completes when the player is back.</summary>
public sealed class InformationAction
{
    [Inject]
    DialogManager dialogManager = null!;

    public AsyncHandler OpenInformationDialog(WebAssetDialog.PageType pageType) =>
        Open(() => dialogManager.OpenDialogAsObservable<WebAssetDialog, WebAssetDialog.PageType, bool>(pageType));

    /// <param name="playerId">0 means whoever plays.</param>
    public AsyncHandler OpenInquiryDialog(long playerId) =>
        Open(() => dialogManager.OpenDialogAsObservable<InquiryDialog, long, Unit>(playerId));

    public Observable<bool> OpenNetworkErrorDialogAsObservable() =>
        dialogManager.OpenDialogAsObservable<SystemErrorDialog, SystemErrorDialog.Argument, bool>(
            new()
            {
                Title = "ネットワークエラー",
                Body = "通信環境の良いところで\n再度おためしください。",
                OkButtonLabel = "OK",
            }
        );

    AsyncHandler Open<T>(Func<Observable<T>> page)
    {
        var handler = new AsyncHandler(out var complete);
        if (Machine.HasNetwork())
            page().Subscribe(_ => { }, _ => complete());
        else
            OpenNetworkErrorDialogAsObservable().Subscribe(_ => { }, _ => complete());
        return handler;
    }
}
