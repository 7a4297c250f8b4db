/*
 * Asks for one line of profile text, refuses blank input itself and lets the server judge the
 * rest. The abstract base runs the flow: the set button or the field's Entered callback subscribes
 * to the success and refusal streams and then calls SetNewValue. Success closes the dialog with
 * true, while a refusal opens an error dialog and leaves the input open. The subclasses supply the
 * layout, the limit, the error code, the refusal stream and the request.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Changes a text of the player's profile. Closes with true once the server has taken it.</summary>
public abstract class TextInputDialog : DialogBase<TextInputDialog, TextInputDialog.Argument, bool>
{
    public sealed class Argument
    {
        public string InitialInput = "";

        /// <summary>The player must enter something.</summary>
        public bool OKOnly;
    }

    /// <summary>
    /// Handled alike for all texts, unlike the length code, which differs per subclass.
    /// </summary>
    const int HAS_NG_WORD_ERROR_CODE = 4009;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    protected PlayerDataAction playerDataAction = null!;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    public InputField inputField = null!;
    public StandardButton setButton = null!,
        cancelButton = null!;

    /// <summary>
    /// Assigning a new subscription disposes the one before it, so pressing the button twice leaves
    /// one pair of listeners, not two.
    /// </summary>
    readonly SerialDisposable success = new(),
        failure = new();

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// While the cancel button is hidden, going back runs an empty action, so the back key cannot
    /// get round a text that must be entered.
    /// </summary>
    public override Action? OnBack() => cancelButton.GameObject.ActiveSelf ? base.OnBack() : static () => { };

    /// <summary>What the text is called in messages.</summary>
    protected abstract string InputName { get; }
    protected abstract int GetInputMax();

    /// <summary>The server's code for a text that is too long.</summary>
    protected abstract int LengthErrorCode { get; }
    /// <summary>
    /// Must carry the errors of the request that SetNewValue sends; a refusal on another stream
    /// would go unnoticed here.
    /// </summary>
    protected abstract Observable<Error> Refusals { get; }
    protected abstract void SetNewValue(string newValue);

    protected override void DialogPrepare(Argument argument)
    {
        inputField.Filter = Fields.WithoutEmoji;
        inputField.Value = argument.InitialInput;
        // OnBack reads this same state, so hiding the button also turns off going back.
        cancelButton.GameObject.SetActive(!argument.OKOnly);
    }

    protected override void DialogStart()
    {
        setButton.OnClick(SetCurrentInput);
        cancelButton.OnClick(() => Close(false));
        inputField.Entered = SetCurrentInput;
    }

    void SetCurrentInput()
    {
        string text = inputField.Value;
        // Null, empty and space-only texts stop here, before any subscription or request is made.
        if (string.IsNullOrWhiteSpace(text))
        {
            AskForText();
            return;
        }
        // Both listeners are in place before the request is sent, so that its answer cannot be
        // missed. The one that does not fire is replaced by the next attempt or dropped on
        // closing.
        success.Disposable = playerDataStore.PlayerDetailResultLoaded.Take(1).Subscribe(_ => Close(true));
        failure.Disposable = Refusals.Take(1).Subscribe(ProcessInputError);
        SetNewValue(text);
    }

    /// <summary>
    /// Picks the message by the server's code. For a name, 4067 tells the limit and 4009 reports
    /// forbidden wording; any other code is treated as a text that looks empty.
    /// </summary>
    void ProcessInputError(Error error)
    {
        if (error.Code == LengthErrorCode)
            OpenErrorDialog($"最大文字数を超えています。\n{GetInputMax()}文字以内で入力し直してください。");
        else if (error.Code == HAS_NG_WORD_ERROR_CODE)
            OpenErrorDialog("使用できない文言が含まれています。");
        else
            // Only the server knows which characters are drawn blank.
            AskForText();
    }

    void AskForText() => OpenErrorDialog(InputName + "を入力してください。");

    void OpenErrorDialog(string bodyText) =>
        dialogManager.OpenDialog<OKDialog, OKDialog.Argument>(
            new()
            {
                title = "エラー",
                body = bodyText,
                buttonLabel = "OK",
                isSortingLayerDialog = true,
            }
        );

    protected override void OnClosed()
    {
        base.OnClosed();
        // Null ends the subscriptions, so a late answer cannot act on a closed dialog, yet leaves
        // the holders usable for the next opening, which Dispose would not.
        success.Disposable = failure.Disposable = null;
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { InitialInput = "ハル" });
}

/// <summary>The player's name. In the tutorial it must be chosen.</summary>
[DialogManifest("Home/PlayerNameDialog")]
public sealed class PlayerNameDialog : TextInputDialog
{
    /// <summary>
    /// The limit feeds the rules line, the field and the error message, so the three agree.
    /// </summary>
    const int MAX_NAME_LENGTH = Model.TextLimits.NAME,
        INVALID_LENGTH_ERROR_CODE = 4067;

    public GameObject cautionTextObject = null!;

    [Template]
    static GameObject Build() => Frame.Dialog<PlayerNameDialog>("名前を決める", d => [
                Fields.Rules(MAX_NAME_LENGTH),
                d.inputField = Fields.OnlyLine("プレイヤー名", MAX_NAME_LENGTH),
                // What a dialog switches stands one level deeper than its own children.
                Stack.Column(0, d.cautionTextObject = Label.Body("名前は、あとから変えられます。").GameObject),
                Buttons.YesNo(out d.setButton, out d.cancelButton, "決定", "やめる"),
            ]);

    protected override string InputName => "プレイヤー名";

    protected override int GetInputMax() => MAX_NAME_LENGTH;

    protected override int LengthErrorCode => INVALID_LENGTH_ERROR_CODE;
    protected override Observable<Error> Refusals => playerDataStore.PlayerNameInputError;

    /// <summary>
    /// Overrides the overload without an argument; the base's overload, which fills the field and
    /// sets the cancel button, stays in force.
    /// </summary>
    protected override void DialogPrepare() => cautionTextObject.SetActive(Title.TutorialProgress.IsTutorial());

    protected override void SetNewValue(string newValue) => playerDataAction.UpdatePlayerName(newValue);
}

/// <summary>The line below the player's name.</summary>
[DialogManifest("Home/PlayerCommentDialog")]
public sealed class PlayerCommentDialog : TextInputDialog
{
    const int MAX_COMMENT_LENGTH = Model.TextLimits.COMMENT,
        INVALID_LENGTH_ERROR_CODE = 4068;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PlayerCommentDialog>("ひとこと", d =>
            [
                Fields.Rules(MAX_COMMENT_LENGTH),
                d.inputField = Fields.OnlyLine("コメント", MAX_COMMENT_LENGTH),
                Buttons.YesNo(out d.setButton, out d.cancelButton, "決定", "やめる"),
            ]
        );

    protected override string InputName => "コメント";

    protected override int GetInputMax() => MAX_COMMENT_LENGTH;

    protected override int LengthErrorCode => INVALID_LENGTH_ERROR_CODE;
    /// <summary>
    /// Belongs to UpdatePlayerComment as the name's stream belongs to UpdatePlayerName; the two
    /// must be exchanged together.
    /// </summary>
    protected override Observable<Error> Refusals => playerDataStore.PlayerCommentInputError;

    protected override void SetNewValue(string newValue) => playerDataAction.UpdatePlayerComment(newValue);
}
