using Orvane.Flux;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>
/// Where auto gives a turn back to the player, and why. It has no plan for a new boss of the story, and full auto spends what a friend
/// advises to save for him. Who wants it all the same switches it on again.
/// </summary>
public sealed class AutoStop(BattleStore store, BattleAction action)
{
    /// <summary>The chains of the first chapter's bosses seldom fell anybody who has a larger share of HP left, and mostly those who have less.</summary>
    const float ENDANGERED = 0.6f;

    string? reason;

    /// <summary>What the player has yet to be told.</summary>
    public string? News => store.AutoType == AutoType.None ? reason : null;

    static BattleCharaManager Field => BattleCharaManager.I;

    bool IsBossRound => store.CurrentRound!.boss_order > 0;

    public void AtRound()
    {
        if (IsBossRound || store.CurrentRound!.opening_battle_drama && store.AutoType == AutoType.FullAttack)
            Stop("ここは、あなたの番！　");
    }

    /// <summary>Nor does auto heal before somebody is about to fall, which the announced chain may well do to the weakened.</summary>
    public void AtTurn()
    {
        if (Field.Boss?.NextChain != null && Field.Characters.Exists(ally => !ally.IsDead && ally.HpRate < ENDANGERED))
            Stop(Field.Characters.Exists(ally => ally.CanHeal) ? "手当てか、一気に倒すか。" : "大技の前に、一気に攻めよう。");
    }

    void Stop(string why)
    {
        if (store.AutoType == AutoType.None && reason == null)
            return;
        if (store.IsReplay || store.Quest is not { QuestCategory: QuestCategory.Main, Difficulty: Difficulty.Normal })
            return;
        reason = why;
        action.ChangeAutoType(AutoType.None);
    }

    public void Told() => reason = null;
}
