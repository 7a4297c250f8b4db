using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Storyloom;
using R3;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>Plays a story scene on the battlefield, with the combatants as its figures.</summary>
public sealed class BattleDrama(StoryloomMainInstaller installer, BattleStore store)
{
    public static StoryloomEngine? Running => StoryloomEngine.I is { HasEnded: false } story ? story : null;

    /// <summary>
    /// The scene advances by itself while an auto mode is on. A new one does so only once auto is switched on during it: whoever has left
    /// the fight to auto may be looking elsewhere, and would miss how it ends.
    /// </summary>
    /// <param name="uncover">See <see cref="StoryloomArgument"/>, also for the next.</param>
    public IEnumerator Play(string episodeScript, bool isKnown, Action? uncover = null, Action<Action>? cover = null)
    {
        bool hasEnded = false;
        LoadingViewManager.I.CloseTip();
        installer
            .GetStarter()
            .Start(
                episodeScript,
                new()
                {
                    InBattle = true,
                    IsAuto = isKnown && store.AutoType != AutoType.None,
                    TargetTransforms = [BattleCharaManager.I.CharaRoot.Transform],
                    FinishCallback = () => hasEnded = true,
                    Uncover = uncover,
                    Cover = cover,
                }
            );
        using var auto = store.Watch(static store => store.AutoType != AutoType.None).Skip(1).Subscribe(SetAutoTap);
        yield return Wait.Until(() => hasEnded);
    }

    static void SetAutoTap(bool isAuto)
    {
        if (isAuto)
            Running?.State.EnableAutoTap();
        else
            Running?.State.DisableAutoTap();
    }

    /// <summary>Stops a running scene where it stands.</summary>
    /// <returns>Its stage; none when no scene was running.</returns>
    public static GameObject? Abandon()
    {
        var story = Running;
        story?.Abandon();
        return story?.StoryloomRoot.GameObject;
    }
}
