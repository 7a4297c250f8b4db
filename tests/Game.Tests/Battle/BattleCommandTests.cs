/*
 * Plays battles by script lines, recorded touches and direct calls, and checks which commander,
 * skill, target, auto mode or speed comes of them. Every test owns a PlayedGame, brings it into a
 * fight with Enter, Reach or a script line, and then moves time on by Quickly, Drive or Until.
 * Lines of a script run in order, so a server line has to stand before the turn that is to show
 * its effect. Results are read from static instances such as BattleCommandState.I and
 * BattleCharaManager.I, which describe the fight in progress, and from the BattleStore. Where a
 * touch must fall into a certain phase or request, it is recorded straight into the window's input
 * and takes effect in the frames driven afterwards.
 */
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using AutoType = Orvane.Battle.BattleConstant.AutoType;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Tests;

/// <summary>Command input by touches.</summary>
public sealed class BattleCommandTests
{
    /// <summary>
    /// Plays out the current turn and stops a second into the next input. Tests put it behind
    /// server lines or a changed player, so that the following input opens with the new state.
    /// </summary>
    const string NEXT_TURN = "fight RUN\nfight COMMAND\nwait 1";

    static BattleCommandState Commands => BattleCommandState.I;

    [Fact]
    public void Input_passes_over_who_takes_no_commands_and_goes_back()
    {
        // Member 1 is given Mahi and member 3 Kyousenshi, so input opens with 2, who has nobody to
        // go back to. Confirming leads from 2 over 3 to 4, and going back leads from 4 over 3 to
        // 2.
        using var game = new PlayedGame();
        var store = game.Enter();
        game.Quickly($"phase COMMAND\nserver battle endure\nserver battle Mahi 1\nserver battle Kyousenshi 3\n{NEXT_TURN}");
        Assert.Equal((2, false), (Commands.Commander!.MemberID, Commands.CanPrev()));

        game.Drive("tap Skill0");
        Assert.Equal(4, Commands.Commander.MemberID);
        game.Drive("tap CommandPrevButton");
        Assert.Equal(2, Commands.Commander.MemberID);

        // A drag snaps to the next skill; repeat keeps what was chosen before it.
        game.Drive("drag SkillList 0 70\nwait 0.5");
        var chosen = Commands.Skill!;
        Assert.Equal(Commands.Commander.AllyData.Skills[1].SkillId, chosen.id);
        game.Drive("tap Skill1\ntap BattleStartButton\nphase RUN");
        // The start button fills in commands for whoever has not chosen yet; the skill that 2
        // confirmed by hand must survive that.
        Assert.Equal(chosen.id, Commands.GetCommand(2)!.SkillId);
        // Actors up to 5 are the party. Member 1 is missing because he could not act at all, while
        // 3 does act although he was never asked for a command.
        Assert.Equal([2, 3, 4, 5], store.TurnResult!.ActionResults.Select(action => action.ActorId).Where(id => id <= 5).Order());
    }

    [Fact]
    public void A_tapped_skill_stays_under_the_finger_for_the_second_tap()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        game.Quickly("phase COMMAND\nwait 1");
        // The screen place of the second row is noted before any touch. Had the first tap scrolled
        // the list, a second tap at the same place would hit another skill.
        var (commander, rows) = (Commands.Commander!, game.Find<SkillPanel>().listObject);
        Assert.True(commander.AllyData.Skills.Count > 2);
        var place = rows[1].Rect.ToScreen()!.Value;

        // The wheel leads on from there.
        game.Drive("tap Skill1\nwait 1\nwheel SkillList -1\nwait 1");
        Assert.Equal(commander.AllyData.Skills[2].SkillId, Commands.Skill!.id);
        // One step back leads from skill 2 to 1 and another to 0, so the next tap again selects
        // skill 1 from a different selection and must leave the row where it was.
        game.Drive("wheel SkillList 1\nwait 1\nwheel SkillList 1\nwait 1");

        game.Drive("tap Skill1\nwait 1");
        Assert.Equal((commander.AllyData.Skills[1].SkillId, place), (Commands.Skill!.id, rows[1].Rect.ToScreen()!.Value));

        // Nor does the list move while the player aims at an enemy.
        Display.Window.Input.RecordMove(new(360, 900));
        game.Drive("wait 1");
        Assert.Equal(place, rows[1].Rect.ToScreen()!.Value);
        // Skill 1 is already selected here, so this tap confirms it and input passes to the next
        // commander.
        game.Drive("tap Skill1\nframes 2");
        Assert.NotEqual(commander, Commands.Commander);
    }

    [Fact]
    public void Pointers_stand_on_whom_each_attack_area_meets()
    {
        // Each case sets a skill of one area, touches one actor and compares who then carries a
        // pointer. The touched actor need not be among them: Self is tried by a touch on enemy 11,
        // yet the pointer stands on 1, the commander.
        using var game = new PlayedGame("rich");
        game.Reach(round => EnemyFormationContainer.Get(round.formation_id)!.name == "五人・くさび");
        game.Quickly("fight COMMAND\nwait 1");
        (TargetArea Area, int Target, int[] Met)[] cases =
        [
            (TargetArea.EnemySingle, 14, [14]),
            (TargetArea.EnemyAll, 12, [11, 12, 13, 14, 15]),
            (TargetArea.SideLine, 13, [13, 15]),
            (TargetArea.VerticalLine, 14, [14, 15]),
            (TargetArea.Self, 11, [1]),
            (TargetArea.AllySingle, 3, [3]),
            (TargetArea.AllyAll, 11, [1, 2, 3, 4, 5]),
        ];
        foreach (var (area, target, met) in cases)
        {
            // Near skills are left out, because limited reach would refuse some of the targets and
            // the case would then test reach instead of area.
            Commands.SetSkill(
                SkillContainer.Array.First(skill => skill.attack_area == (int)area && skill.attack_distance != AttackDistance.Near)
            );
            BattleCharaManager.I.GetActor(target)!.Need<AddAction>().CallAction();
            game.Drive("frames 2");
            Assert.Equal(
                met,
                BattleCharaManager
                    .I.All.Where(member => member.actor.UIRoot!.GetInChildren<BattleUIPointer>() != null)
                    .Select(member => member.MemberID)
            );
        }

        // With a near skill 15 is out of reach. The touch answers with a message, and a direct
        // SelectTarget is refused as well, so the aim remains on 11.
        Commands.SetSkill(
            SkillContainer.Array.First(skill => skill is { attack_area: (int)TargetArea.EnemySingle, attack_distance: AttackDistance.Near })
        );
        BattleCharaManager.I.GetActor(15)!.Need<AddAction>().CallAction();
        game.Drive("see \"届きません\"");
        Commands.SelectTarget(BattleCharaManager.I.GetActor(15)!);
        Assert.Equal(11, Commands.Target!.MemberID);
    }

    [Fact]
    public void A_wide_skill_lights_all_whom_it_meets_and_nobody_else()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => EnemyFormationContainer.Get(round.formation_id)!.name == "五人・くさび");
        game.Quickly("fight COMMAND\nwait 1");
        // Members 4 and 5 both fall, but 5 does so with a single life point. The heal still lights
        // 4 and no longer 5, while support lights neither of them.
        var allies = BattleCharaManager.I.Characters;
        allies[4].AllyData.Lp = 1;
        foreach (var fallen in allies[3..])
            fallen.ApllyDamage(new() { TargetId = fallen.MemberID, Damage = fallen.AllyData.Hp }, null, false, false);

        Assert.Equal([1, 2, 3, 4], Lit(TargetArea.AllyAll, SkillMotion.Heal));
        Assert.Equal([1, 2, 3], Lit(TargetArea.AllyAll, SkillMotion.Support));

        // Some of them stand too far away to be aimed at.
        Assert.Equal([1, 11, 12, 13, 14, 15], Lit(TargetArea.EnemyAll, SkillMotion.Attack));
        // Without this check the attack case would prove little: at least one of the lit enemies
        // must be out of reach for the difference between lit and selectable to show.
        Assert.Contains(BattleCharaManager.I.Enemies, enemy => !Commands.IsSelectable(enemy));

        // Sets the first skill that fits and lets two frames pass for the colours to follow. A
        // member counts as lit when all its materials are plain white; the sequence keeps the
        // order of All, so allies come before enemies in the expected numbers. The commander is
        // lit even when the skill goes to the enemies.
        IEnumerable<int> Lit(TargetArea area, SkillMotion motion)
        {
            // An attack must also be a near one, since the caller needs enemies that are lit
            // without being selectable.
            Commands.SetSkill(
                SkillContainer.Array.First(skill =>
                    skill.attack_area == (int)area
                    && skill.skill_motion == motion
                    && (motion != SkillMotion.Attack || skill.attack_distance == AttackDistance.Near)
                )
            );
            game.Drive("frames 2");
            return BattleCharaManager
                .I.All.Where(member => member.actor.GetMaterialList().TrueForAll(material => material.Color == Color.White))
                .Select(member => member.MemberID);
        }
    }

    [Fact]
    public void The_first_blow_of_a_round_is_aimed_at_its_boss_whoever_was_hit_last()
    {
        const int BOSS_QUEST = 100101061;
        using var game = new PlayedGame("rich");
        var store = game.Enter(BOSS_QUEST);
        game.Quickly("phase COMMAND");
        // In each round before the boss's the last selectable enemy is aimed at, which leaves a
        // remembered aim that would lead away from the boss if it were carried over.
        while (store.CurrentRound!.boss_order == 0)
        {
            Commands.SelectTarget(BattleCharaManager.I.Enemies.Last(Commands.IsSelectable));
            game.Quickly("server battle win\nfight NEXT_ROUND\nfight COMMAND");
        }
        Assert.True(Commands.Target is BattleEnemyActor { EnemyData.Boss: true });
    }

    [Fact]
    public void Whom_the_player_chose_stays_the_aim_of_those_who_choose_after()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => EnemyFormationContainer.Get(round.formation_id)!.name == "五人・くさび");
        game.Quickly("fight COMMAND\nserver battle endure\nwait 1");
        // Three skills that accept different targets: one reaches every place, one is bound by
        // distance and one is for allies. Switching between them shows whether a chosen aim
        // outlives a skill that cannot use it.
        var anywhere = SkillContainer.Array.First(skill =>
            skill is { attack_area: (int)TargetArea.EnemySingle, attack_distance: not AttackDistance.Near }
        );
        var nearby = SkillContainer.Array.First(skill =>
            skill is { attack_area: (int)TargetArea.EnemySingle, attack_distance: AttackDistance.Near }
        );
        var heal = SkillContainer.Array.First(skill =>
            skill is { attack_area: (int)TargetArea.AllySingle, skill_motion: SkillMotion.Heal }
        );
        var enemies = BattleCharaManager.I.Enemies;
        var hurt = BattleCharaManager.I.Characters[3];
        // With one hit point left he is the one a heal turns to, so the expected target of the
        // heal is known.
        hurt.AllyData.Hp = 1;
        // Sets the skill for the current commander and returns the target that the command state
        // settles on by itself.
        int Aim(Skill skill)
        {
            Commands.SetSkill(skill);
            return Commands.Target!.MemberID;
        }

        // The first commander's aim is noted while the player has chosen nobody, to be compared
        // after others have chosen.
        int first = Aim(anywhere);
        Commands.Next();
        Aim(anywhere);
        Commands.SelectTarget(enemies[4]);
        // The second commander chose enemy index 4. The near skill falls back to index 0 and the
        // heal to the hurt ally, but the choice is not lost: the far skill returns to index 4.
        Assert.Equal([enemies[0].MemberID, hurt.MemberID, enemies[4].MemberID], [Aim(nearby), Aim(heal), Aim(anywhere)]);
        // The third commander has no aim of his own yet and takes over index 4 from the player's
        // last choice.
        Commands.Next();
        Assert.Equal(enemies[4].MemberID, Aim(anywhere));

        // Who has an aim of its own keeps it, and going back changes nobody's.
        Commands.SelectTarget(enemies[2]);
        Commands.Prev();
        Assert.Equal(enemies[4].MemberID, Aim(anywhere));
        Commands.Prev();
        Assert.Equal(first, Aim(anywhere));
        Commands.SelectTarget(enemies[3]);
        // The steps depend on their order, as every Next moves the shared command state.
        // Commanders two and three keep their own 4 and 2. Four and five get 3, which the first
        // commander chose last: what counts is the latest choice, not that of the nearest
        // predecessor.
        int[] aims =
        [
            .. Enumerable
                .Range(0, 4)
                .Select(_ =>
                {
                    Commands.Next();
                    return Aim(anywhere);
                }),
        ];
        Assert.Equal([enemies[4].MemberID, enemies[2].MemberID, enemies[3].MemberID, enemies[3].MemberID], aims);
    }

    [Fact]
    public void A_heal_begins_with_who_has_lost_most_and_keeps_whom_the_player_chose_when_input_comes_back()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        game.Quickly("phase COMMAND\nwait 1");
        var heal = SkillContainer.Array.First(skill =>
            skill is { attack_area: (int)TargetArea.AllySingle, skill_motion: SkillMotion.Heal }
        );
        var allies = BattleCharaManager.I.Characters;
        (allies[1].AllyData.Hp, allies[1].AllyData.MaxHp) = (200, 200);
        (allies[3].AllyData.Hp, allies[3].AllyData.MaxHp) = (300, 600);
        // Index 1 has 200 of 200 and index 3 has 300 of 600. The heal takes index 3 although he
        // has more points left, so it goes by what is missing.
        Commands.SetSkill(heal);
        Assert.Equal(allies[3], Commands.Target);

        // The chosen ally lacks nothing, so a target worked out anew on return would be index 3.
        // Two steps forward and two back must bring the heal and the choice back together.
        Commands.SelectTarget(allies[1]);
        Commands.Next();
        Commands.Next();
        Commands.Prev();
        Commands.Prev();
        Assert.Equal((heal, allies[1]), (Commands.Skill, Commands.Target));
    }

    [Fact]
    public void All_overdrives_go_off_as_one_chain_and_auto_fires_none()
    {
        using var game = new PlayedGame("rich");
        var store = game.Enter();
        // The button for all switches five on, and the commander's own button then takes his off
        // again, which leaves four.
        game.Quickly($"phase COMMAND\nserver battle endure\nserver battle gauges\n{NEXT_TURN}\ntap AllOverDrive\ntap OverDriveButton");
        Assert.Equal(4, BattleCharaManager.I.Characters.Count(ally => ally.ODState.Value == OverDriveEffect.State.STANDBY));

        // Four overdrives are still standing by when auto takes over the turn, yet none may be
        // fired. Auto is switched off again so that the next input waits for touches.
        game.Quickly("tap NormalAuto\nphase RUN\ntap NormalAuto");
        Assert.DoesNotContain(store.TurnResult!.ActionResults, action => action.OverDrive);

        game.Quickly("phase COMMAND\nwait 1\ntap AllOverDrive");
        // The first commander needs two taps, one to select and one to confirm. The pause between
        // them is part of the input.
        game.Drive("tap Skill1\nwait 0.4\ntap Skill1\nwait 0.6");
        // The others' frames stand on an attack that carries the overdrive: it is only confirmed.
        for (int i = 0; i < 4; i++)
            game.Drive($"tap Skill{Commands.Commander!.AllyData.Skills.FindIndex(own => own.SkillId == Commands.Skill!.id)}\nwait 0.6");
        game.Drive("phase RUN\nsee \"オーバードライブ！\"");
        // RushIndex is the place in a chain. Running from 1 to 5 without a restart, it shows a
        // single chain of five.
        Assert.Equal([1, 2, 3, 4, 5], store.TurnResult.ActionResults.Where(action => action.OverDrive).Select(action => action.RushIndex));
    }

    [Fact]
    public void Who_goes_back_to_choose_all_overdrives_loses_none_by_confirming_and_keeps_a_plain_blow_that_was_chosen_after_it()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        game.Quickly($"phase COMMAND\nserver battle endure\nserver battle gauges\n{NEXT_TURN}");
        var allies = BattleCharaManager.I.Characters;
        // Two members confirm plain commands first, so that the switch for all has to act on
        // commands that already exist.
        Commands.Next();
        Commands.Next();
        Assert.False(allies[1].WillFireOverDrive);

        Commands.Prev();
        Commands.Prev();
        game.Drive("tap AllOverDrive");
        // Confirming the first commander again must not take away the overdrive that the switch
        // has just given to the second.
        Commands.Next();
        Assert.True(allies[1].WillFireOverDrive);

        // Chosen after the switch, his first skill is the newer decision. Going on and back must
        // show it again and not a skill that carries the overdrive.
        Commands.SetSkill(SkillContainer.Get(allies[1].FirstSkillID)!);
        Commands.Next();
        Commands.Prev();
        Assert.Equal((allies[1], allies[1].FirstSkillID), (Commands.Commander, Commands.Skill!.id));
    }

    [Fact]
    public void The_button_for_all_overdrives_counts_who_can_pay_for_one()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure\nserver battle gauges");
        // The change is made to the player on the server, so a turn has to be played before the
        // button can show it. One of five cannot pay, hence the count of 4.
        game.ChangePlayer(call => call.Player.Quests.Battle!.Allies[1].Bp = 0);
        game.Quickly($"{NEXT_TURN}\nwait 0.2");
        // The first tap switches the four on and names the lack of points; the label then offers
        // to release them, and a second tap brings the count back.
        game.Drive("see \"4人OD\"\ntap AllOverDrive\nsee \"BPが足りません\"\nsee \"OD解除\"\ntap AllOverDrive\nsee \"4人OD\"");

        // Now nobody can pay. The tap gives the reason but switches nothing on, so the label to
        // release must not appear, and the commander's own button does not arm either.
        game.ChangePlayer(call => call.Player.Quests.Battle!.Allies.ForEach(ally => ally.Bp = 0));
        game.Quickly($"server battle gauges\n{NEXT_TURN}\nwait 0.2");
        game.Drive("see \"BP不足\"\ntap AllOverDrive\nsee \"BPが足りません\"\nunseen \"OD解除\"\ntap OverDriveButton\nunseen \"発動\"");
    }

    [Fact]
    public void Only_who_will_fire_a_chosen_overdrive_burns()
    {
        using var game = new PlayedGame("rich");
        var store = game.Enter();
        // Member 5 is given Mahi and so never counts among those who burn, although the switch for
        // all is on.
        game.Quickly($"phase COMMAND\nserver battle endure\nserver battle gauges\nserver battle Mahi 5\n{NEXT_TURN}");
        // The commander's own button is tried on and off first. After the switch for all he still
        // doesn't burn, because the skill he has selected carries no overdrive.
        game.Drive("tap OverDriveButton\nsee \"技を選ぶと発動\"\ntap OverDriveButton\nunseen \"技を選ぶと発動\"\ntap AllOverDrive");
        // The others will be offered a skill that carries it.
        Assert.Equal([2, 3, 4], Burning());
        game.Drive("see \"技を選ぶと発動\"\nsee \"いまは使えません\"\ntap Skill1\nwait 0.4");
        Assert.Equal([1, 2, 3, 4], Burning());

        // Repeat takes the skill of the last turn, not the one that is only selected.
        game.Drive("tap BattleStartButton\nsee \"前の技はOD不可\"");
        Assert.Empty(Burning());
        // The next turn tells both cases apart: member 1 confirms a fitting skill by hand, and the
        // start button gives the others their earlier skills. Only 1 burns, and only he fires.
        game.Quickly("phase RUN\nfight COMMAND\nwait 1\ntap AllOverDrive\ntap Skill1\nwait 0.4");
        game.Drive("tap Skill1\ntap BattleStartButton\nphase RUN");
        Assert.Equal([1], Burning());
        Assert.Equal([1], store.TurnResult!.ActionResults.Where(action => action.OverDrive).Select(action => action.ActorId));

        // The effect may be missing for a member; the pattern then doesn't match, and he counts as
        // not burning.
        static IEnumerable<int> Burning() =>
            BattleCharaManager
                .I.Characters.Where(ally => ally.Root.GetInChildren<OverDriveEffect>() is { standby.IsActive: true })
                .Select(ally => ally.MemberID);
    }

    [Fact]
    public void Auto_shows_its_tip_once_and_is_kept_for_the_next_battle()
    {
        using var game = new PlayedGame("new help-unseen");
        var store = game.Enter();
        game.Quickly("phase COMMAND\ntap NormalAuto\nwait 1");
        // The first tap opens the tip instead of switching auto on: time stands still and the mode
        // is unchanged. The second tap, made during RUN, works at once.
        Assert.Equal((0, AutoType.None), (Time.Scale, store.AutoType));

        game.Quickly("fight RUN\ntap FullAuto\nframes 3");
        Assert.Equal((1, AutoType.FullAttack), (Time.Scale, store.AutoType));
        // The gauges would call for the tip on overdrives, but under auto it must not interrupt
        // the fight. It is shown once auto has been switched off.
        game.Quickly("server battle endure\nserver battle gauges\nphase DISPLAY_PARAM\nphase RUN\nphase DISPLAY_PARAM");
        Assert.False(BattleTips.IsOpened(BattleConstant.Tips.OVERDRIVE));
        game.Quickly("tap FullAuto\ndialog HelpDialogLarge\nsee \"オーバードライブ\"");
        Assert.Equal(0, Time.Scale);

        // The second half of a double click chooses nothing.
        game.Drive("wait 0.5\ntap button\nwait 0.5\ntap button");
        // Pressing again where the last button of the tip was hits what lies beneath it. Member 1
        // must still be the commander afterwards.
        var place = Pointer.LastPress.Place;
        game.Drive($"unseen HelpDialogLarge\npress {place.X} {place.Y}\nwait 0.5");
        Assert.Equal((1, 1), (Time.Scale, Commands.Commander!.MemberID));

        game.Quickly("fight RUN\ntap FullAuto\nserver battle win");

        game.Quickly("fight\ntap EndButton\nview QuestView");
        // The restart shows that the mode is stored and not just held in memory. The last line
        // then reaches RUN without any touch, so auto really plays and is not merely displayed.
        game.Restart();
        Assert.Equal(AutoType.FullAttack, game.Enter().AutoType);
        game.Quickly("phase RUN");
    }

    [Fact]
    public void Auto_that_a_boss_has_stopped_stays_off_under_a_late_touch_and_says_so_also_after_a_tip()
    {
        const int BOSS_QUEST = 100102061;
        using var game = new PlayedGame("new help-unseen");
        var store = game.Enter(BOSS_QUEST);
        game.Quickly(
            "fight COMMAND\nserver battle endure\nserver battle wounds\nserver battle gauges\nserver battle Nemuri 11\nwait 1\ntap FullAuto\nfight RUN"
        );
        Assert.Equal(AutoType.FullAttack, store.AutoType);
        // Noted early because the later touch is recorded by place, so that it falls into the
        // phase before input.
        var button = game.Find<AutoButton>().fullButton.Rect.ToScreen()!.Value;

        // Asleep in the first turn, he announces nothing before the fourth.
        game.Quickly("phase DISPLAY_PARAM\nphase RUN\nphase DISPLAY_PARAM\nphase RUN\nphase DISPLAY_PARAM\nphase RUN\nphase DISPLAY_PARAM");
        // Each DISPLAY_PARAM after a RUN belongs to the next turn: four of them lead from turn 1
        // to turn 5.
        Assert.Equal(5, store.StatusBattle!.Turn);

        // Who wants to switch it off before he is told that it has stopped doesn't switch it on.
        game.Drive("wait 0.6");
        // Guards the timing: were the fight already in COMMAND, the touch would no longer be the
        // late one that is meant here.
        Assert.Equal(Sequence.DISPLAY_PARAM, store.Sequence.Value);
        Display.Window.Input.RecordMove(button);
        Display.Window.Input.RecordButton(true);
        Display.Window.Input.RecordButton(false);
        game.Drive("phase COMMAND\ndialog HelpDialogLarge");
        // Auto has already been stopped when the touch arrives. Taken as a plain toggle, it would
        // switch auto on again.
        Assert.Equal(AutoType.None, store.AutoType);

        // The tip stays open for six seconds, and the notice must still be there when it closes.
        // It therefore has to wait for the tip and not run out behind it.
        game.Drive("wait 6\ntap button\nwait 0.5\ntap button\nunseen HelpDialogLarge\nsee \"オートを止めました\" 0.1");

        // It is stopped at each announcement.
        game.Quickly("tap FullAuto\nphase RUN\nphase DISPLAY_PARAM\nphase RUN\nphase DISPLAY_PARAM\nphase RUN");
        // Switched on in turn 5, auto plays 5, 6 and 7 and is stopped before the input of turn 8.
        Assert.Equal(AutoType.FullAttack, store.AutoType);
        game.Quickly("phase COMMAND");
        Assert.Equal((8, AutoType.None), (store.StatusBattle!.Turn, store.AutoType));
    }

    /// <summary>Who has LP left can be raised before the boss's chain.</summary>
    [Theory, InlineData(0, AutoType.FullAttack), InlineData(9, AutoType.None)]
    public void Auto_stops_for_a_fallen_friend_only_while_he_can_be_helped(int lp, AutoType auto)
    {
        const int BOSS_QUEST = 100102061;
        using var game = new PlayedGame();
        var store = game.Enter(BOSS_QUEST);
        game.Quickly("fight COMMAND\nserver battle endure");
        // Fells the first member on the server. With 9 life points he can still be raised and auto
        // stops for him; with 0 nothing can be done for him, and auto goes on.
        game.ChangePlayer(call => (call.Player.Quests.Battle!.Allies[0].Hp, call.Player.Quests.Battle.Allies[0].Lp) = (0, lp));
        game.Quickly("wait 1\ntap FullAuto\nfight RUN\nphase DISPLAY_PARAM\nwait 0.2");
        // The boss must have announced his chain in both cases, or auto that goes on would say
        // nothing about the life points.
        Assert.NotNull(BattleCharaManager.I.Boss!.NextChain);
        Assert.Equal(auto, store.AutoType);
    }

    [Theory, InlineData("new", "大技の前に、一気に攻めよう。"), InlineData("rich", "手当てか、一気に倒すか。")]
    public void Only_a_party_with_a_healer_is_told_to_heal_before_a_bosss_chain(string player, string advice)
    {
        using var game = new PlayedGame(player);
        game.Enter(100102061);
        game.Quickly("fight COMMAND\nserver battle endure\nserver battle wounds\nwait 1\ntap FullAuto\nfight RUN\nphase DISPLAY_PARAM");
        // Advice and notice are looked for as one text, so the advice has to stand directly before
        // the notice.
        game.Drive($"see \"{advice}オートを止めました\"\nwait 1");
        var (news, omen) = (game.Find<AutoButton>().stopped.Rect.ToScreen()!.Value, game.Find<BattleOmen>().Rect.ToScreen()!.Value);
        Assert.True(news.Y - omen.Y > BattleOmen.HEIGHT, "The news lies on what the boss has announced.");
    }

    [Theory, InlineData(AutoType.Attack, AutoType.Attack), InlineData(AutoType.FullAttack, AutoType.None)]
    public void Advice_to_save_battle_points_stops_only_the_auto_that_spends_them(AutoType before, AutoType after)
    {
        using var game = new PlayedGame();
        // Set before the battle is entered, as the fight takes its auto mode from this setting
        // when it opens.
        PlayerSetting.I.BattleSetting.AutoBattle = (int)before;
        var store = game.Enter(100201061);
        game.Quickly("fight DISPLAY_PARAM");
        Assert.Equal(after, store.AutoType);
    }

    [Theory, InlineData(Sequence.WARNING, 1), InlineData(Sequence.DISPLAY_PARAM, 0.2)]
    public void Auto_that_a_boss_stops_as_he_enters_stays_off_until_the_player_is_told(Sequence phase, double seconds)
    {
        const int BOSS_QUEST = 100102061;
        using var game = new PlayedGame();
        PlayerSetting.I.BattleSetting.AutoBattle = (int)AutoType.FullAttack;
        var store = game.Enter(BOSS_QUEST);
        game.Quickly($"fight {phase}");
        game.Drive($"wait {seconds}");
        // Auto has been stopped, but the player has not been told yet. Checking the phase along
        // with it makes sure that the touch below still falls into that gap.
        Assert.Equal((phase, AutoType.None), (store.Sequence.Value, store.AutoType));
        Display.Window.Input.RecordMove(game.Find<AutoButton>().fullButton.Rect.ToScreen()!.Value);
        Display.Window.Input.RecordButton(true);
        Display.Window.Input.RecordButton(false);
        game.Drive("see \"オートを止めました\"");
        // The touch neither switched auto back on nor let a turn pass. A tap after the notice does
        // work, and that turn starts without a confirmed command.
        Assert.Equal((1, AutoType.None), (store.StatusBattle!.Turn, store.AutoType));

        game.Drive("wait 1\ntap FullAuto\nphase RUN");
    }

    [Fact]
    public void Double_speed_ends_with_the_battle_and_is_kept_like_auto()
    {
        using var game = new PlayedGame("middle");
        // The game is killed in the middle of the fight and resumed from the start screen; the
        // speed has to return without another tap.
        game.Quickly($"battle {Fight.FIRST}\nphase COMMAND\ntap DoubleSpeed\nkill\ntap gameStartButton\ntap yesButton\nphase COMMAND");
        Assert.Equal(2, Time.Scale);
        // Winning and losing both bring time back to 1, while the wish for double speed is kept.
        // The retry and a quest of another category show it by running at 2 untouched.
        game.Win();
        Assert.Equal(1, Time.Scale);

        game.Quickly("tap RetryButton\nphase COMMAND");
        Assert.Equal(2, Time.Scale);
        game.Lose();
        Assert.Equal(1, Time.Scale);
        game.Drive("tap closeButton\nview QuestView");
        game.Enter(Fight.Quests.First(quest => quest.QuestCategory == QuestCategory.BattleFes).Id);
        game.Quickly("phase COMMAND");
        Assert.Equal(2, Time.Scale);
    }

    [Fact]
    public void A_touch_during_a_rounds_request_still_switches_the_speed()
    {
        using var game = new PlayedGame("middle");
        var store = game.Enter(100102051);
        game.Quickly("phase COMMAND\nwait 1\nserver delay 300 /quest/status\nserver battle win\ntap FullAuto\nphase RUN");
        // The delayed answer keeps the loading view open, so the touch is sure to arrive while a
        // request is under way.
        game.Until(() => LoadingViewManager.I.CurrentView is NetworkLoadingView);
        Display.Window.Input.RecordMove(game.Find<AutoButton>().speedButton.Rect.ToScreen()!.Value);
        Display.Window.Input.RecordButton(true);
        Display.Window.Input.RecordButton(false);
        game.Drive("frames 3");
        // The touch has not worked yet three frames later: it is held back and takes effect
        // afterwards, which the last line waits for.
        Assert.False(store.SpeedUpEnabled.Value);
        game.Until(() => store.SpeedUpEnabled.Value);
    }

    [Fact]
    public void Auto_can_be_switched_off_while_a_turn_is_asked_for_also_by_a_press_that_began_before()
    {
        using var game = new PlayedGame("middle");
        var store = game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure\nwait 1\ntap FullAuto\nphase DISPLAY_PARAM");
        var input = Display.Window.Input;
        input.RecordMove(game.Find<AutoButton>().fullButton.Rect.ToScreen()!.Value);

        // The delay holds the turn's request open long enough for a whole press and release to
        // fall inside it.
        game.Drive("server delay 300 /quest/attack");
        game.Until(() => LoadingViewManager.I.CurrentView is IconAnimationLoadingView);
        input.RecordButton(true);
        input.RecordButton(false);
        game.Until(() => store.AutoType == AutoType.None, 1);

        // Auto is switched on again for the second half, in which the press begins before the
        // request and the release comes during it.
        game.Drive("phase DISPLAY_PARAM 60\nphase COMMAND\nwait 1\ntap FullAuto\nphase DISPLAY_PARAM 60");
        input.RecordMove(game.Find<AutoButton>().fullButton.Rect.ToScreen()!.Value);
        game.Drive("wait 0.7");
        // Makes sure that the request has not begun when the button goes down; otherwise this
        // would repeat the first half.
        Assert.Equal(Sequence.DISPLAY_PARAM, store.Sequence.Value);
        input.RecordButton(true);
        game.Until(() => LoadingViewManager.I.CurrentView is IconAnimationLoadingView);
        game.Drive("frames 3");
        input.RecordButton(false);
        game.Until(() => store.AutoType == AutoType.None, 1);
    }

    [Fact]
    public void Who_taps_a_talk_and_an_entrance_away_does_not_start_a_turn()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round.opening_battle_drama);
        game.Until(() => BattleDrama.Running != null);
        TapOnUntilCommand(game);
    }

    [Fact]
    public void Who_taps_while_auto_fights_does_not_start_the_turn_for_which_it_stops()
    {
        const int BOSS_QUEST = 100102061;
        using var game = new PlayedGame();
        var store = game.Enter(BOSS_QUEST);
        game.Quickly("fight COMMAND\nserver battle endure\nwait 1\ntap FullAuto\nphase RUN");
        TapOnUntilCommand(game);
        Assert.Equal(AutoType.None, store.AutoType);
    }

    /// <summary>Where the arrow that leads on in a talk lies, and then the repeat button.</summary>
    static void TapOnUntilCommand(PlayedGame game)
    {
        var store = game.Get<BattleStore>();
        Display.Window.Input.RecordMove(new(670, 115));
        // COMMAND alone is not enough to end the loop, since auto passes through it as well. It
        // ends when input is really left to the player.
        while (store.Sequence.Value != Sequence.COMMAND || store.AutoType != AutoType.None)
            Tap();
        // These two taps fall on the repeat button just after input has opened, and the turn must
        // not start from them. The tap further down does start it, so the button was merely deaf
        // for a moment.
        Tap();
        Tap();
        game.Drive("wait 0.5");
        Assert.Equal(Sequence.COMMAND, store.Sequence.Value);
        game.Drive("tap BattleStartButton\nphase RUN");

        void Tap()
        {
            // Press and release are recorded together, and the wait lets them be handled. The
            // pointer has been placed once and stays there.
            Display.Window.Input.RecordButton(true);
            Display.Window.Input.RecordButton(false);
            game.Drive("wait 0.35");
        }
    }

    [Fact]
    public void Who_double_clicks_the_names_away_chooses_nothing()
    {
        using var game = new PlayedGame("middle");
        game.Enter();
        game.Quickly("phase DISPLAY_PARAM");
        // The first press sends the names away and opens input; a second one a quarter of a second
        // later is ignored. After another half second the same place confirms the selected skill,
        // and input moves from 1 to 2.
        game.Drive("wait 0.4\npress 250 223\nwait 0.25");
        Assert.Equal(Sequence.COMMAND, game.Get<BattleStore>().Sequence.Value);
        game.Drive("press 250 223\nwait 0.5");
        Assert.Equal(1, Commands.Commander!.MemberID);
        game.Drive("press 250 223\nframes 2");
        Assert.Equal(2, Commands.Commander!.MemberID);
    }

    [Fact]
    public void A_drama_keeps_its_own_speed()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round.opening_battle_drama);
        game.Until(() => BattleDrama.Running != null);
        // The tap is remembered but not applied during the drama, and closing a dialog, which sets
        // the speed again, must not apply it either. It shows once the fight reaches COMMAND.
        game.Drive("tap DoubleSpeed\nframes 2");
        Assert.Equal(1, Time.Scale);
        game.Drive("back\ndialog BattleRetireDialog\ntap noButton\nframes 2");
        Assert.Equal(1, Time.Scale);
        game.Quickly("fight COMMAND");
        Assert.Equal(2, Time.Scale);
    }

    [Fact]
    public void Double_speed_comes_back_after_the_last_pause()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND\ntap DoubleSpeed");
        // Two pauses overlap, the one held here and that of the dialog. Closing the dialog ends
        // just one, so time stays at 0; disposing the other restores 2 and not 1.
        var tip = game.Get<BattlePause>().Hold();
        game.Drive("back\ndialog BattleRetireDialog\ntap noButton");
        Assert.Equal(0, Time.Scale);
        tip.Dispose();
        Assert.Equal(2, Time.Scale);
    }

    [Fact]
    public void A_skill_that_costs_life_points_takes_them_and_is_refused_when_too_few_are_left()
    {
        using var game = new PlayedGame("rich", call =>
        {
            // Finds the first style that owns a skill paid in life points, masters it and puts
            // that style in the first place of the party. Member 1 and Allies[0] below are
            // therefore its bearer. First throws if there is no such skill.
            var (style, skill) = (
                from one in call.Player.Figures.Styles
                from status in one.SkillStatuses
                where call.World.Row<Skill>(status.SkillId).consume_lp > 0
                select (one, status.SkillId)
            ).First();
            Server.Players.Skills.Master(call, style.StyleId, skill);
            call.Player.Parties.Parties[0].Members[0] = new() { StyleId = style.StyleId };
        });
        var store = game.Enter();
        game.Quickly("phase COMMAND");
        Give(lp: 5);
        game.Quickly(NEXT_TURN);
        var (row, skill) = Commands.Commander!.AllyData.Skills.Index().First(own => SkillContainer.Get(own.Item.SkillId)!.consume_lp > 0);
        int cost = skill.ConsumeLp;
        // The drag is 86 for each row, so a skill in row 2 needs 172, and one in row 0 needs none.
        game.Drive($"drag SkillList 0 {86 * row}\nwait 1");
        Assert.Equal(skill.SkillId, Commands.Skill!.id);
        game.Drive($"tap Skill{row}\ntap BattleStartButton\nphase RUN");
        Assert.Contains(store.TurnResult!.ActionResults, action => action.ActorId == 1 && action.SkillId == skill.SkillId);
        game.Quickly("fight COMMAND\nwait 1");
        Assert.Equal(5 - cost, Commands.Commander.AllyData.Lp);

        // The remembered skill gives way to the plain blow, and neither a tap nor auto uses it again.
        Give(lp: cost);
        game.Quickly(NEXT_TURN);
        Assert.True(Commands.Skill!.normal_attack);
        game.Drive($"drag SkillList 0 {86 * row}\nwait 1\ntap Skill{row}\nwait 1");
        // The tap would have confirmed the skill and passed input on, so the unchanged commander
        // shows the refusal.
        Assert.Equal(1, Commands.Commander.MemberID);
        game.Quickly("tap FullAuto\nphase RUN");
        Assert.DoesNotContain(store.TurnResult.ActionResults, action => action.ActorId == 1 && action.SkillId == skill.SkillId);

        // Sets life points on the server and battle points to 20, so that a refusal cannot come
        // from a lack of the latter. Callers play a turn afterwards for the new values to arrive.
        void Give(int lp)
        {
            game.Drive("server battle endure");
            game.ChangePlayer(call => (call.Player.Quests.Battle!.Allies[0].Lp, call.Player.Quests.Battle.Allies[0].Bp) = (lp, 20));
        }
    }
}
