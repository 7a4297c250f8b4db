using System.Collections;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Title;
using Tips = Orvane.Battle.BattleConstant.Tips;

namespace Orvane.Battle;

/// <summary>Shows each battle tip once in a player's life.</summary>
public sealed class BattleTips(DialogManager dialogManager, BattlePause pause)
{
    static BattleSetting Setting => PlayerSetting.I.BattleSetting;

    static int Bit(Tips id) => 1 << (id - Tips.HEAD);

    public static bool IsOpened(Tips id) => (Setting.Tips & Bit(id)) != 0;

    /// <summary>The tutorial shows only its own tips.</summary>
    static bool IsDue(Tips id) => !IsOpened(id) && (id <= Tips.TUTORIAL || !TutorialProgress.IsTutorial());

    /// <param name="onClose">Called when the tip closes, or at once when it is not shown.</param>
    /// <returns>Whether it is shown.</returns>
    public bool OpenHelpDialog(Tips id, Action? onClose)
    {
        if (!IsDue(id) || ScreenInHelpContainer.Get((int)id) is not { } row)
        {
            onClose?.Invoke();
            return false;
        }
        Setting.Tips |= Bit(id);
        Setting.SaveTips();
        HelpDialogHelper.OpenHelpDialogBySize(
            dialogManager,
            new()
            {
                isForceOpened = true,
                title = row.title,
                helpIds = Tuple.Create(row.id, row.banners),
                onClose = onClose,
            },
            row.size
        );
        return true;
    }

    /// <summary>The same, with the battle paused while the tip is open.</summary>
    public void OpenPaused(Tips id, Action? onClose = null)
    {
        var hold = IsDue(id) ? pause.Hold() : null;
        OpenHelpDialog(id, () =>
        {
            hold?.Dispose();
            onClose?.Invoke();
        });
    }

    /// <summary>The same as a step of a task, which goes on when the tip is closed.</summary>
    public IEnumerator Offer(Tips id) => Wait.ForCallback(closed => OpenHelpDialog(id, closed));
}
