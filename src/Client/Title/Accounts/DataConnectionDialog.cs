using Orvane.UI;

namespace Orvane.Title;

/// <summary>Asks on the first start whether the player has played before, on another device.</summary>
[DialogManifest("DataConnectionDialog")]
public sealed class DataConnectionDialog : DialogBase<DataConnectionDialog, DataConnectionDialog.Argument, bool>
{
    public sealed class Argument
    {
        public Action? onSubmit,
            onCancel;
    }

    public StandardButton yesButton = null!,
        noButton = null!;
    public string yesButtonSEName = "se_decision_normal",
        noButtonSEName = "se_cancel";
    Action? onSubmit,
        onCancel;

    // Nearly everybody who is asked this is new.
    [Template]
    static GameObject Build() =>
        Frame.Dialog<DataConnectionDialog>("データ連携", d =>
            [
                Label.Body("この端末で、前に連携したデータが\nありますか？\nデータ連携をすると、続きから遊べます。"),
                Stack.Row(
                    Theme.WideGap,
                    d.yesButton = Buttons.Plain("連携する").Growing(),
                    d.noButton = Buttons.Main("はじめて遊ぶ").Growing()
                ),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    public override Action? OnBack() => () => Answer(onCancel, false);

    protected override void DialogPrepare(Argument argument) => (onSubmit, onCancel) = (argument.onSubmit, argument.onCancel);

    protected override void DialogStart()
    {
        yesButton.OnClick(() => Answer(onSubmit, true), yesButtonSEName);
        noButton.OnClick(() => Answer(onCancel, false), noButtonSEName);
    }

    void Answer(Action? action, bool answer)
    {
        action?.Invoke();
        Close(answer);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
