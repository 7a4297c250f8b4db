using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Title;

namespace Orvane.Help;

/// <summary>Opens a screen's help on request, and automatically on the first visit.</summary>
public static class HelpDialogHelper
{
    public static void OpenHelpDialogBySize(DialogManager dialogManager, HelpDialogBase.Argument helpDialogArgument, int dialogSize)
    {
        if (dialogSize == (int)CommonConstant.HelpDialogType.SMALL_DIALOG)
            dialogManager.OpenDialog<HelpDialogSmall, HelpDialogBase.Argument>(helpDialogArgument);
        else if (dialogSize == (int)CommonConstant.HelpDialogType.MEDIUM_DIALOG)
            dialogManager.OpenDialog<HelpDialogMedium, HelpDialogBase.Argument>(helpDialogArgument);
        else
            dialogManager.OpenDialog<HelpDialogLarge, HelpDialogBase.Argument>(helpDialogArgument);
    }

    /// <summary>The action runs after the help has closed, or at once when there is no help to show.</summary>
    public static void OpenHelpDialogIfFirstAccess(
        DialogManager dialogManager,
        Func<ScreenInHelp, bool> screenInHelpPredicate,
        Action? onCloseAction
    )
    {
        var row = ScreenInHelpContainer.Array.FirstOrDefault(screenInHelpPredicate);
        if (IsFirstAccess(row))
            OpenFirstAccessHelpDialog(dialogManager, row!, onCloseAction);
        else
            onCloseAction?.Invoke();
    }

    /// <summary>A visit during the tutorial doesn't count.</summary>
    public static bool IsFirstAccess(ScreenInHelp? screenInHelp) =>
        screenInHelp != null && !TutorialProgress.IsTutorial() && !PlayerSetting.I.HelpSetting.DisplayedHelpIds.Contains(screenInHelp.id);

    public static void OpenFirstAccessHelpDialog(DialogManager dialogManager, ScreenInHelp screenInHelp, Action? onCloseAction)
    {
        OpenHelpDialogBySize(
            dialogManager,
            new()
            {
                isForceOpened = true,
                title = screenInHelp.title,
                helpIds = Tuple.Create(screenInHelp.id, screenInHelp.banners),
                onClose = onCloseAction,
            },
            screenInHelp.size
        );
        MarkSeen(screenInHelp);
    }

    /// <summary>It no longer opens by itself.</summary>
    public static void MarkSeen(ScreenInHelp screenInHelp)
    {
        if (PlayerSetting.I.HelpSetting.DisplayedHelpIds.Contains(screenInHelp.id))
            return;
        PlayerSetting.I.HelpSetting.DisplayedHelpIds.Add(screenInHelp.id);
        PlayerSetting.I.HelpSetting.Save();
    }
}
