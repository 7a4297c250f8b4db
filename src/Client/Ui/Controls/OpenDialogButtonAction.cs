using Orvane.Manager;

namespace Orvane.UI;

/// <summary>Makes its button open dialogs, named in the template by their whole class names; "None" leaves a gesture out.</summary>
public sealed class OpenDialogButtonAction : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    public string target = "",
        longpressTarget = "";

    protected override void OnStarted()
    {
        if (target == "" || Get<StandardButton>() is not { } button)
            return;
        if (TypeExtensions.FindScreen<DialogBase>(target) is { } onTap)
            button.OnClick(() => dialogManager.OpenDialog(new DialogInfo(onTap)));
        if (longpressTarget != "" && TypeExtensions.FindScreen<DialogBase>(longpressTarget) is { } onHold)
            button.OnLongPress(() => dialogManager.OpenDialog(new DialogInfo(onHold)));
    }
}

public static class DialogButtons
{
    /// <summary>A tap opens this dialog, which takes no argument.</summary>
    public static StandardButton Opening<TDialog>(this StandardButton button)
        where TDialog : DialogBase
    {
        button.GameObject.Add<OpenDialogButtonAction>().target = typeof(TDialog).FullName!;
        return button;
    }
}
