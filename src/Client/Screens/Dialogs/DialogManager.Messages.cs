using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.Manager;

/// <summary>Message dialogs whose texts come from the master data.</summary>
public sealed partial class DialogManager
{
    const string NEW_LINE_TAG = "<br>";

    /// <summary>A message with a fixed text and one button.</summary>
    public void OpenMessage(string title, string body, string buttonLabel, Action? onSubmit = null) =>
        OpenDialog<OKDialog, OKDialog.Argument>(
            new()
            {
                title = title,
                body = body,
                buttonLabel = buttonLabel,
                onSubmit = onSubmit,
            }
        );

    public void OpenDialogByMaster(string name)
    {
        if (DialogContainer.GetByName(name) is { } master)
            OpenDialogByMaster(master);
        else
            Log.Warning($"There is no message \"{name}\" in the master table Dialog; nothing opens.");
    }

    public void OpenDialogByMaster(Dialog master)
    {
        if (master.dialog_type == DialogType.OneButton)
            OpenDialog<OKDialog, OKDialog.Argument>(GetOKDialogArgumentForMasterDialog(master));
        else
            OpenDialog<YesNoDialog, YesNoDialog.Argument>(GetYesNoDialogArgumentForMasterDialog(master));
    }

    public Observable<bool> OpenDialogByMasterAsObservable(int id) => Answer(DialogContainer.Get(id), id);

    /// <param name="needsButton">The back key doesn't answer a question.</param>
    public Observable<bool> OpenDialogByMasterAsObservable(string name, bool needsButton = false) =>
        Answer(DialogContainer.GetByName(name), name, needsButton);

    /// <summary>True for the first button.</summary>
    public Observable<bool> OpenDialogByMasterAsObservable(Dialog master, bool needsButton = false) =>
        master.dialog_type == DialogType.OneButton
            ? OpenDialogAsObservable<OKDialog, OKDialog.Argument, bool>(GetOKDialogArgumentForMasterDialog(master))
            : OpenDialogAsObservable<YesNoDialog, YesNoDialog.Argument, bool>(GetYesNoDialogArgumentForMasterDialog(master, needsButton));

    public Observable<bool> OpenApiErrorDialogAsObservable(Error err) =>
        OpenDialogAsObservable<OKDialog, OKDialog.Argument, bool>(
            new OKDialog.Argument
            {
                title = "エラー",
                body = ErrorManager.ApiErrorText(err),
                buttonLabel = "OK",
            }
        );

    Observable<bool> Answer(Dialog? master, object key, bool needsButton = false)
    {
        if (master != null)
            return OpenDialogByMasterAsObservable(master, needsButton);
        Log.Warning($"There is no message {key} in the master table Dialog; it counts as answered with no.");
        return Observable.Return(false);
    }

    static OKDialog.Argument GetOKDialogArgumentForMasterDialog(Dialog master) =>
        new()
        {
            title = master.title,
            body = TextConvert(master.text),
            buttonLabel = master.button1,
        };

    static YesNoDialog.Argument GetYesNoDialogArgumentForMasterDialog(Dialog master, bool needsButton = false) =>
        new()
        {
            title = master.title,
            body = TextConvert(master.text),
            yesButtonLabel = master.button1,
            noButtonLabel = master.button2,
            needsButton = needsButton,
        };

    static string TextConvert(string text) => text.Replace(NEW_LINE_TAG, "\n");
}
