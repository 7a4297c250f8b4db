using Orvane.Manager;
using Orvane.Network;
using Orvane.Title;

namespace Orvane;

/// <summary>
/// What a screen does when the server refuses a request that it waits for. Each form shows the error dialog with the code:
/// <code>partyAction.GetPartyList().IfRefusedGoBack(this);</code>
/// </summary>
public static class Refusals
{
    /// <summary>For an operation on a shown screen, which stays. <paramref name="release"/> undoes the waiting: a flag, a mask, a held button.</summary>
    public static ApiTaskListener IfRefusedShowError(this ApiTaskListener request, Action? release = null) =>
        request.OnApplicationError(error =>
        {
            // The tutorial has no way back and no second try; its interrupted step begins again at the title.
            if (TutorialProgress.IsTutorial())
            {
                ErrorManager.FatalApiError(error);
                return;
            }
            var argument = new SystemErrorDialog.Argument { Body = ErrorManager.ApiErrorText(error) };
            Context.Project.Resolve<DialogManager>().OpenDialog<SystemErrorDialog, SystemErrorDialog.Argument>(argument);
            release?.Invoke();
        });

    /// <summary>For an operation on a shown screen that stays as it is, without a message. The refusal is only logged.</summary>
    public static ApiTaskListener IfRefusedStay(this ApiTaskListener request) => request.OnApplicationError(static _ => { });

    /// <summary>For a view that can't start: does what its back key does, unless the view has been left meanwhile.</summary>
    public static ApiTaskListener IfRefusedGoBack(this ApiTaskListener request, ViewBase view) =>
        request.IfRefusedShowError(() =>
        {
            if (IsShown(view))
                view.OnBack()?.Invoke();
        });

    /// <summary>For a pane that can't start: does what its back key does, or else its view's.</summary>
    public static ApiTaskListener IfRefusedGoBack(this ApiTaskListener request, PaneBase pane) =>
        request.IfRefusedShowError(() =>
        {
            if (IsShown(pane))
                (pane.OnBack() ?? pane.GetInParents<ViewBase>()!.OnBack())?.Invoke();
        });

    /// <summary>For a dialog that can't start: it closes without opening, whatever its start condition says.</summary>
    public static ApiTaskListener IfRefusedClose(this ApiTaskListener request, DialogBase dialog) =>
        request.IfRefusedShowError(() =>
        {
            if (IsShown(dialog))
                dialog.Close();
        });

    static bool IsShown(Component screen) => screen.IsAlive() && screen.GameObject.IsActive;
}
