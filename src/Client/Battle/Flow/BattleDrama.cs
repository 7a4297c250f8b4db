using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Storyloom;
using R3;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>Plays a round's scenes on the battlefield, with the combatants as their figures, and knows which the player has heard.</summary>
public sealed class BattleDrama(StoryloomMainInstaller installer, BattleStore store)
{
    public const string OPENING = "start",
        ENDING = "end";

    public static StoryloomEngine? Running => StoryloomEngine.I is { HasEnded: false } story ? story : null;

    static UnseenStories Unseen => PlayerSetting.I.UnseenStories;

    Round Round => store.CurrentRound!;

    /// <summary>Auto goes past what the player knows: whoever has won the quest knows its boss and its scenes.</summary>
    public bool IsPassingKnown => store.IsReplay && store.AutoType != AutoType.None;

    /// <summary>Scenes that were kept are yet to be heard.</summary>
    public bool IsLeftOut(string scene) =>
        IsPassingKnown
        && !Unseen.Scenes.Contains(KeyOf(scene))
        // Earlier versions kept a last scene under its round's number.
        && !(scene == ENDING && Unseen.Ids.Contains(Round.id));

    /// <summary>Counts as unheard until it has been played to its end or skipped, also when the quest was won meanwhile.</summary>
    public void Keep(string scene) => Unseen.Begin(KeyOf(scene));

    /// <summary>A new version of the game may number its rounds anew, but not its quests.</summary>
    string KeyOf(string scene) => $"{store.StatusQuest?.Id}-{scene}";

    /// <summary>The scene advances by itself while an auto mode is on.</summary>
    /// <param name="uncover">See <see cref="StoryloomArgument"/>, also for the next.</param>
    public IEnumerator Play(string scene, Action? uncover = null, Action<Action>? cover = null)
    {
        bool hasEnded = false;
        LoadingViewManager.I.CloseTip();
        installer
            .GetStarter()
            .Start(
                $"{Round.id}-{scene}",
                new()
                {
                    InBattle = true,
                    IsAuto = store.AutoType != AutoType.None,
                    TargetTransforms = [BattleCharaManager.I.CharaRoot.Transform],
                    FinishCallback = () => hasEnded = true,
                    Uncover = uncover,
                    Cover = cover,
                }
            );
        using var auto = store.Watch(static store => store.AutoType != AutoType.None).Skip(1).Subscribe(SetAutoTap);
        yield return Wait.Until(() => hasEnded);
        Unseen.End(KeyOf(scene));
        if (scene == ENDING)
            Unseen.End(Round.id);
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
