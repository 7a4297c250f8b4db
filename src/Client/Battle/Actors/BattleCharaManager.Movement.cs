using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>Where the combatants stand, and how the party enters and leaves a round.</summary>
partial class BattleCharaManager
{
    const float MILLISECOND = 0.001f,
        ALMOST_THERE = 0.02f;

    public void SetupFormation()
    {
        foreach (var chara in All)
        {
            chara.Root.LocalPosition = chara.Cell;
            chara.Action(ActorAction.Idle);
        }
        foreach (var enemy in Enemies)
        {
            enemy.SetActiveWithShadow(!enemy.IsDead);
            // Who was beaten before the battle was resumed would still take touches.
            enemy.GameObject.SetActive(!enemy.IsDead);
        }
        HoldBoss();
        foreach (var chara in Characters)
        {
            chara.SetActiveWithShadow(true);
            chara.Transform.LocalPosition = EntryOffset(chara);
        }
    }

    /// <summary>Where an ally waits, off the screen, to jump or run in.</summary>
    Vector3 EntryOffset(BattleCharacterActor chara) =>
        chara.IsBreakDown() || Status.Turn != 1 ? Vector3.Zero
        : Status.Round == FIRST_ROUND ? CHARA_JUMP_IN_START_POSITION
        : store.CurrentRound!.round_effect == RoundEffect.Move ? new Vector3(ROUND_START_CHARA_POSITION_X, 0, 0)
        : Vector3.Zero;

    public void SetActionAll(ActorAction action) => Characters.ForEach(chara => chara.Action(action));

    public IEnumerator JumpInAll()
    {
        yield return OneByOne(CHARA_JUMP_IN_INTERVAL, chara =>
        {
            MediaManager.I.PlaySE("se_jump");
            chara.Action(ActorAction.JumpIn);
        });
        yield return Wait.Seconds((CHARA_JUMP_IN_INTERVAL + COMMANDS_DISPLAY_INTERVAL) * MILLISECOND);
    }

    /// <summary>Runs in from the right to the cells, or from the cells out to the left.</summary>
    /// <returns>Ends when the last has come in.</returns>
    public Wait RunAll(bool isIn)
    {
        SetActionAll(ActorAction.Idle);
        MediaManager.I.PlaySE("se_retire");
        var setOff = RunTied(OneByOne(CHARA_ROUND_RUN_INTERVAL, chara =>
            {
                chara.Transform.LocalPosition = new Vector3(isIn ? ROUND_START_CHARA_POSITION_X : 0, 0, 0);
                chara.actor.ActorAnimator.SetTarget([], new Vector3(isIn ? 0 : ROUND_END_CHARA_POSITION_X, 0, 0));
                chara.Action(ActorAction.Run);
            }));
        return Wait.While(() =>
            setOff.IsRunning || Characters.Exists(chara => chara.IsRunning && chara.Transform.LocalPosition.X > ALMOST_THERE)
        );
    }

    /// <summary>In a random order. A fallen ally uses up its moment without moving.</summary>
    IEnumerator OneByOne(int milliseconds, Action<BattleCharacterActor> move)
    {
        var order = Characters.ToArray();
        Randomness.Shuffle<BattleCharacterActor>(order);
        foreach (var chara in order)
        {
            yield return Wait.Seconds(milliseconds * MILLISECOND);
            if (chara.IsAlive() && !chara.IsBreakDown())
                move(chara);
        }
    }
}
