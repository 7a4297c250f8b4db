using Orvane.UI;

namespace Orvane.Quest;

/// <summary>A question of the quest screens: yes acts and closes, no only closes.</summary>
public abstract class QuestionDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
    where TDialog : QuestionDialog<TDialog, TArgument>, new()
{
    public StandardButton yesButton = null!,
        noButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    /// <param name="yes">The verb of what it does.</param>
    protected static GameObject Build(string title, string yes, Func<TDialog, UiPart[]> content, string no = "やめる") =>
        Frame.Dialog<TDialog>(title, d => [.. content(d), Buttons.YesNo(out d.yesButton, out d.noButton, yes, no)]);

    /// <summary>The thing that would be spent: its icon and its name.</summary>
    protected static RowLayout ItemLine(Image icon, out Text name) =>
        Stack.Row(Theme.Gap, icon.Sized(72, 72), name = Label.Of(Theme.Proud with { Size = TextSize.Heading }).Fitted());

    protected abstract void Submit();

    protected override void DialogStart()
    {
        yesButton.OnClick(() =>
        {
            Submit();
            Close();
        });
        noButton.OnClick(Close);
    }
}

/// <summary>A notice with an emblem and an OK button. Its close action runs however it is closed.</summary>
public abstract class NoticeDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
    where TDialog : NoticeDialog<TDialog, TArgument>, new()
{
    public StandardButton okButton = null!;

    public override bool ClosableOnBackgroundTouch => true;

    protected abstract Action? CloseAction { get; }

    protected static GameObject Build(string title, SkinPiece icon, Func<TDialog, UiPart[]> content) =>
        Frame.Dialog<TDialog>(title, d => [Images.Emblem(icon), .. content(d), d.okButton = Buttons.Main(QuestContent.DIALOG_OK_LABEL)]);

    protected override void DialogStart() => okButton.OnClick(Close);

    protected override void OnClosed()
    {
        base.OnClosed();
        CloseAction?.Invoke();
    }
}
