/*
 * Checks what is displayed over a fight: names, ribbons, the bars of a boss and of his helpers,
 * announcements, and the answer to a touch. Tests play to a suitable round with PlayedGame, then
 * change actors directly through the static BattleCharaManager and drive some frames before they
 * look at the interface. Touch and Fell stand in for a player's tap and a deadly blow, without
 * needing a screen place or a turn. Where a ribbon's duration matters, it is measured in unscaled
 * time, because the battle's speed changes the scaled clock.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.UI;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using StateDetail = Orvane.StateDetailExtension.StateDetail;

namespace Orvane.Tests;

/// <summary>What stands over the battlefield: names, bars and answers to touches.</summary>
public sealed class BattleDisplayTests
{
    const int THREE_ROUNDS = 100101051;

    static BattleCharaManager Field => BattleCharaManager.I;
    static BattleCommandState Commands => BattleCommandState.I;

    [Fact]
    public void Names_come_when_the_party_has_arrived_and_lie_beside_or_above_each_other()
    {
        using var game = new PlayedGame();
        game.Enter(THREE_ROUNDS);
        game.Quickly("fight COMMAND\nserver battle win\nfight NEXT_ROUND\nphase DISPLAY_PARAM");
        // The names are being shown in the second round here, so by now the allies must stand at
        // their places, give or take 0.05.
        Assert.All(Field.Characters, ally => Assert.InRange(ally.Transform.LocalPosition.X, -0.05f, 0.05f));

        // Puts all enemies almost on one cell, 0.05 apart in height, so that their names would
        // cover each other unless they are moved. They are then displayed anew to be laid out for
        // these places.
        foreach (var enemy in Field.Enemies)
            enemy.Root.LocalPosition = Field.Enemies[0].Cell + new Vector3(0, 0.05f * enemy.TeamIndex, 0);
        game.Drive("frames 2");
        Field.SetDisplayName(true);
        game.Drive("frames 2");
        float[] heights = [.. Field.Enemies.Select(HeightOfName).Order()];
        // With a single enemy there would be no pair to compare, and the check below would pass
        // without testing anything.
        Assert.True(heights.Length > 1);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > TextSize.Small));
    }

    /// <summary>
    /// The name hangs on the actor's interface root, so its height is the sum of both local
    /// offsets; either alone would miss part of the way.
    /// </summary>
    static float HeightOfName(BattleEnemyActor enemy)
    {
        var hanging = enemy.actor.UIRoot!;
        return hanging.Transform.LocalPosition.Y + hanging.GetInChildren<BattleEnemyName>()!.Transform.LocalPosition.Y;
    }

    [Fact]
    public void A_touch_on_whom_a_skill_cannot_reach_says_so_and_leaves_the_aim()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => Model.Master.EnemyFormationContainer.Get(round.formation_id)!.name == "五人・横並び");
        game.Quickly("fight COMMAND\nwait 1");
        // The last selectable enemy differs from the default aim where several are in reach, so an
        // aim that falls back would be noticed. Touching an ally with a skill for enemies then
        // brings the message and leaves the aim.
        var chosen = Field.Enemies.Last(Commands.IsSelectable);
        Touch(chosen);
        Touch(Field.Characters[3]);
        Assert.Equal(chosen, Commands.Target);
        game.Drive("see \"敵に使う技です\"");
    }

    /// <summary>
    /// Calls the actor's touch action directly, so neither its place on the screen nor what lies
    /// over it matters.
    /// </summary>
    static void Touch(BattleActorAbstract actor) => actor.Need<AddAction>().CallAction();

    /// <summary>The battle's double speed is for blows, not for readers.</summary>
    [Fact]
    public void Ribbons_stand_as_long_at_double_speed_and_a_touch_hurries_them()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND\nwait 1\ntap DoubleSpeed\nwait 0.5");
        Assert.Equal(2, Time.Scale);
        var ally = Field.Characters[0].Attachment;
        // These are real seconds at double speed. A ribbon that followed the battle's clock would
        // be gone in 0.6 instead of 1.2; a touch halves 1.5 to 0.75.
        Assert.Equal(1.2, Seconds(() => ally.PlayPopUp("暁の一閃", null, isReverse: false), isTouched: false), 0.1);
        Assert.Equal(1.5, Seconds(() => ally.CreateRankup("暁の一閃"), isTouched: false), 0.1);
        Assert.Equal(0.75, Seconds(() => ally.CreateRankup("暁の一閃"), isTouched: true), 0.1);

        // Measures from the call until no pop-up hangs on the first ally any more. The press lasts
        // two frames, so that it is noticed before it is released.
        double Seconds(Action show, bool isTouched)
        {
            double start = Time.UnscaledNow;
            show();
            if (isTouched)
            {
                Display.Window.Input.RecordMove(new(360, 300));
                Display.Window.Input.RecordButton(true);
            }
            game.Drive("frames 2");
            Display.Window.Input.RecordButton(false);
            game.Until(() => Field.Characters[0].actor.UIRoot!.GetInChildren<BattleUIPopUp>() == null);
            return Time.UnscaledNow - start;
        }
    }

    [Fact]
    public void A_boss_takes_its_bar_along_and_its_helpers_are_named()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round is { boss_order: > 0, opening_battle_drama: false });
        game.Quickly("phase COMMAND\nwait 1");
        var bar = game.Find<BattleDisplayBoss>().bar;
        Assert.True(bar.GameObject.IsActive);

        // Whom the marker points at is also whom the bar describes.
        var boss = Field.Boss!;
        var helperBar = game.Find<BattleUI>().displayEnemy;
        Touch(Field.Enemies.Last(Commands.IsSelectable));
        game.Drive("frames 2");
        Assert.Equal((false, true), (bar.GameObject.IsActive, helperBar.GameObject.IsActive));
        // Excluding the boss makes sure that the touched enemy is a helper, and the name ties the
        // bar shown to the current target.
        Assert.Equal(Commands.Target, Field.Enemies.Find(enemy => enemy != boss && enemy.EnemyData.Name == helperBar.enemyName.Value));
        Touch(boss);
        game.Drive("frames 2");
        Assert.Equal((true, false), (bar.GameObject.IsActive, helperBar.GameObject.IsActive));

        // After the boss's fall his bar has to go by itself, and touching a helper must still
        // bring up the other bar.
        Fell(boss);
        game.Drive("wait 1.5");
        Assert.False(bar.GameObject.IsActive);
        Touch(Field.Enemies.Last(Commands.IsSelectable));
        game.Drive("frames 2");
        Assert.True(helperBar.GameObject.IsActive);
    }

    [Fact]
    public void A_boss_who_cannot_act_as_he_has_announced_announces_nothing()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round.boss_order > 0);
        // One turn is played first, as the boss must have announced a chain before it can be
        // hidden.
        game.Quickly("fight COMMAND\nserver battle endure\nfight RUN\nfight COMMAND");
        var boss = Field.Boss!;
        string? chain = boss.NextChain;
        Assert.NotNull(chain);
        StateDetail[] ailments = [StateDetail.Mahi, StateDetail.Nemuri, StateDetail.Konran, StateDetail.Miryou, StateDetail.Kyousenshi];
        foreach (var ailment in ailments)
        {
            // The announcement disappears while the ailment lasts and comes back with the same
            // text afterwards, so it is withheld and not deleted.
            boss.SetStatusEffect(ailment);
            Assert.Null(boss.NextChain);
            boss.DeleteStatusEffect(ailment);
            Assert.Equal(chain, boss.NextChain);
        }

        // Stunned, he misses his turn.
        game.Quickly($"server battle Sutan {boss.MemberID}\nfight RUN");
        // Stun doesn't hide the announcement when the turn begins. It goes during RUN, which the
        // last check confirms: it ends with the missed turn and not with the next input.
        Assert.Equal(chain, boss.NextChain);
        var store = game.Get<BattleStore>();
        game.Until(() => boss.NextChain == null, seconds: 60);
        Assert.Equal(Sequence.RUN, store.Sequence.Value);
    }

    /// <summary>
    /// Deals exactly the hit points that are left and marks the blow as felling, which brings the
    /// enemy down without playing a turn.
    /// </summary>
    static void Fell(BattleEnemyActor enemy) =>
        enemy.ApllyDamage(
            new SkillResult
            {
                TargetId = enemy.MemberID,
                Damage = enemy.EnemyData.Hp,
                Kizetsu = true,
            },
            null,
            false,
            false
        );

    [Fact]
    public void Before_a_closing_drama_only_the_last_to_fall_stays_on_the_field()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round.ending_battle_drama);
        game.Quickly("fight COMMAND");
        // They fall one after another, with time for each to leave the field. The order decides
        // who counts as the last, here the end of the list.
        foreach (var enemy in Field.Enemies)
        {
            Fell(enemy);
            game.Drive("wait 2");
        }
        Assert.Equal([Field.Enemies[^1]], Field.Enemies.Where(enemy => enemy.GameObject.IsActive));
    }

    [Fact]
    public void Five_rewards_of_a_battle_need_no_scrolling()
    {
        using var game = new PlayedGame("rich");
        game.Drive("open BattleResultDialog\nsee EndButton");
        var list = game.Find<BattleResultDialog>().dropItemList.acquireItems;
        // The content must not be taller than the visible list, or it would scroll; half a unit is
        // allowed for rounding.
        Assert.True(list.parent.Size.Y <= list.Rect.Size.Y + 0.5f);
    }
}
