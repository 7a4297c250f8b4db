using System.Collections;
using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Title;
using Tips = Orvane.Battle.BattleConstant.Tips;

namespace Orvane.Battle;

/// <summary>Shows each battle tip once in a player's life, and none while the battle plays by itself.</summary>
public sealed class BattleTips(DialogManager dialogManager, BattlePause pause, BattleStore store)
{
    /// <summary>Fell due on auto. What still waits when the battle ends could not be tried out any more: it falls due again.</summary>
    readonly Queue<Tips> waiting = [];

    /// <summary>The battle goes on after a tip, and what lay behind it can be touched.</summary>
    public event Action? Closed;

    static BattleSetting Setting => PlayerSetting.I.BattleSetting;

    bool IsAuto => store.AutoType != BattleConstant.AutoType.None;

    static int Bit(Tips id) => 1 << (id - Tips.HEAD);

    public static bool IsOpened(Tips id) => (Setting.Tips & Bit(id)) != 0;

    /// <summary>The tutorial shows only its own tips; one without a row is never shown.</summary>
    static bool IsDue(Tips id) =>
        !IsOpened(id) && (id <= Tips.TUTORIAL || !TutorialProgress.IsTutorial()) && ScreenInHelpContainer.Get((int)id) != null;

    /// <param name="onClose">Called when the tip closes, or at once when it is not shown.</param>
    /// <returns>Whether it is shown.</returns>
    public bool OpenHelpDialog(Tips id, Action? onClose)
    {
        if (!IsDue(id))
        {
            onClose?.Invoke();
            return false;
        }
        var row = ScreenInHelpContainer.Get((int)id)!;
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

    /// <summary>The same, with the battle paused while the tip is open. On auto the tip waits, and the callback comes at once.</summary>
    public void OpenPaused(Tips id, Action? onClose = null)
    {
        if (!IsDue(id) || IsAuto)
        {
            if (IsDue(id) && !waiting.Contains(id))
                waiting.Enqueue(id);
            onClose?.Invoke();
            return;
        }
        var hold = pause.Hold();
        OpenHelpDialog(id, () =>
        {
            hold.Dispose();
            Closed?.Invoke();
            onClose?.Invoke();
        });
    }

    /// <summary>The player chooses commands again and can try out what has waited: it is shown, one tip after the other.</summary>
    public void OpenWaiting()
    {
        if (!IsAuto && waiting.TryDequeue(out var id))
            OpenPaused(id, OpenWaiting);
    }

    /// <summary>Opens a tip as a step of a task, which goes on when it is closed.</summary>
    public IEnumerator Offer(Tips id) => Wait.ForCallback(closed => OpenHelpDialog(id, closed));
}
