/*
 * Plays whole battles through a scripted PlayedGame and judges them with a TurnAudit, which
 * gathers faults and the kinds of events met. Play takes quests one after another in one game: it
 * enters, a subscription answers the COMMAND phase, and the nested WatchStep keeps the script busy
 * until the battle is decided. The staged tests prepare a situation by server commands or
 * ChangePlayer, then move turn by turn with "fight RUN" and "fight COMMAND". RUN leaves the reply
 * in the store, where a test can read or edit it before COMMAND plays it out. The remaining tests
 * call the chain reader, the pop-ups and the damage rules directly.
 */
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Play;
using R3;
using Ailment = Orvane.StateDetailExtension.StateDetail;
using AutoType = Orvane.Battle.BattleConstant.AutoType;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Tests;

/// <summary>The client plays what the server has computed, and ends every turn where the server stands.</summary>
public sealed class BattlePlaybackTests(ITestOutputHelper output)
{
    /// <summary>
    /// In Play 30 turns get commands, and the 31st request retires the battle. Other tests use it
    /// as the bound of their loops, so that an event that fails to come ends in a failed assertion
    /// instead of an endless run.
    /// </summary>
    const int MOST_TURNS = 30;

    /// <summary>
    /// Takes the quests at the indices 9, 79, 149 and so on, a sample small enough for the ordinary
    /// run.
    /// </summary>
    [Fact]
    public void Some_quests_play_to_their_end() => Play(isAuto: false, quests => quests.Where((_, i) => i % 70 == 9));

    /// <summary>Takes minutes: Game.Tests.dll -explicit only -method "*Every_quest*" -showLiveOutput</summary>
    [Fact(Explicit = true)]
    public void Every_quest_plays_on_auto() => Play(isAuto: true, quests => quests);

    /// <summary>Auto takes no stance and fires no overdrive; this run meets everything that a turn can hold.</summary>
    [Fact(Explicit = true)]
    public void Every_quest_plays_with_changing_parties_and_random_commands()
    {
        // Range(2, 4) counts four values from 2, which gives "chain 2" to "chain 5". The ailments
        // are those whose enum value lies below Kizetsu, which has its own test further down.
        string[] expected =
        [
            .. Enumerable.Range(2, 4).Select(length => $"chain {length}"),
            "overdrive",
            "inspiration",
            "counter",
            "protection",
            "revival",
            "expiry",
            .. Enum.GetValues<Ailment>().Where(ailment => ailment < Ailment.Kizetsu).Select(ailment => $"{ailment}"),
        ];
        // Except works in one direction: anything met beyond the expected names is fine, and only
        // names that are missing from the run fail.
        Assert.Empty(expected.Except(Play(isAuto: false, quests => quests)));
    }

    /// <returns>What the turns have contained.</returns>
    SortedSet<string> Play(bool isAuto, Func<IEnumerable<int>, IEnumerable<int>> choose)
    {
        using var game = new PlayedGame("rich");
        // The fixed seed makes a run repeatable, as long as parties and commands draw from it in
        // the same order. A new draw anywhere shifts all choices after it.
        var random = new Random(1);
        List<string> faults = [];
        SortedSet<string> met = [];
        // Counts the finished quests and also picks the mode of the next one: odd values save
        // overdrives. The quests that ask for gauges have the values 1, 11, 21 and so on, all odd,
        // so full gauges coincide with saving.
        int played = 0;
        foreach (int quest in choose(Fight.Quests.Select(quest => quest.Id)))
        {
            // The party has to be changed before the quest is entered, since it is the player's
            // first party that PickParty rewrites.
            if (!isAuto)
                game.ChangePlayer(call => Fight.PickParty(call, random));
            var store = game.Enter(quest);
            // Few fights last until five gauges are full.
            if (!isAuto && played % 10 == 1)
                game.Quickly("server battle gauges");
            // Declared inside the loop, so each battle has its own audit and turn count, and both
            // the audit and the subscription are disposed before the next quest is entered.
            using var audit = new TurnAudit(game);
            int turns = 0;
            // Commands are given from here while the "watch" step below is running. Without the
            // subscription nobody would answer the COMMAND phase and "watch" would not come to its
            // end.
            using var commands = store
                .Watch(store => store.Sequence.Value)
                .Where(state => state == Sequence.COMMAND)
                .Subscribe(_ =>
                {
                    // Retiring leads to a phase that "watch" accepts as an end, so an undecided
                    // battle doesn't hold up the quests behind it.
                    if (++turns > MOST_TURNS)
                        game.Get<BattleAction>().RetireBattle();
                    else if (isAuto)
                        BattleCommandState.I.Auto(AutoType.FullAttack);
                    else
                        Fight.CommandAtRandom(random, savesOverDrives: played % 2 == 1);
                });
            // Quickly speeds up only lines that start with one of its known words, so "change
            // HomeView" goes through as it stands. The way back to HomeView leaves the battle
            // before the next Enter.
            game.Quickly("watch\nwait 6\nchange HomeView Freeze force\nview HomeView");
            // Faults are collected over all quests and asserted after the loop, so that one bad
            // battle doesn't hide those after it.
            faults.AddRange(audit.Faults);
            met.UnionWith(audit.Met);
            played++;
            audit.Faults.ForEach(output.WriteLine);
        }
        output.WriteLine($"{played} quests; met {string.Join(", ", met)}");
        Assert.Empty(faults);
        return met;
    }

    [Theory]
    [InlineData("chain", "chain 5")]
    [InlineData("inspire", "inspiration")]
    [InlineData("CounterState 1 2 3 4 5", "counter")]
    [InlineData("ProtectState 5", "protection")]
    public void A_staged_turn_is_shown_and_cleared_away(string staged, string shown)
    {
        using var game = new PlayedGame();
        game.Enter();
        // One ordinary turn is played before the audit starts, so that it sees a battle already
        // under way.
        game.Quickly("phase COMMAND\nserver battle endure\nfight RUN\nfight COMMAND");
        using var audit = new TurnAudit(game);
        // The script goes on to the RUN of the following turn, so the audit still listens when the
        // staged turn has ended and its traces should be gone.
        game.Quickly($"server battle {staged}\nfight RUN\nfight COMMAND\nfight RUN");
        Assert.Contains(shown, audit.Met);
        Assert.Empty(audit.Faults);
    }

    [Fact]
    public void Ailments_last_as_long_as_on_the_server()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure");
        game.Drive(
            "server battle Miryou 1 11\nserver battle Sekika 2 12\nserver battle Doku 3 13\nserver battle Nemuri 4\nserver battle Mahi 3"
        );
        game.Quickly("fight RUN\nfight COMMAND");
        using var audit = new TurnAudit(game);
        // Three whole turns and the start of a fourth, after the one played before the audit. At
        // least one ailment has to run out within them for "expiry" to be met.
        game.Quickly(string.Concat(Enumerable.Repeat("fight RUN\nfight COMMAND\n", 3)) + "fight RUN");
        Assert.Contains("expiry", audit.Met);
        Assert.Empty(audit.Faults);
    }

    [Fact]
    public void Ailment_effects_take_turns_and_start_over_after_an_overdrive()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND");
        var marks = BattleCharaManager.I.Characters[0].Need<ActorAttachment>();
        // Compares the start of the name only, so an object may carry a suffix, and counts only
        // active children, since a hidden effect may still exist.
        bool Shows(string name) =>
            marks.attachmentRoot.Children.Any(child =>
                child.GameObject.ActiveSelf && child.Name.StartsWith(name, StringComparison.Ordinal)
            );
        void Await(string name)
        {
            // Polls up to 100 times at 0.1 seconds, which gives an effect about 10 seconds to have
            // its turn.
            for (int i = 0; i < 100 && !Shows(name); i++)
                game.Drive("wait 0.1");
            Assert.True(Shows(name), name);
        }
        marks.CreateStatusEffect(Ailment.Doku);
        marks.CreateStatusEffect(Ailment.Nemuri);
        // Sleep was created second but is awaited first. Poison has to be visible after it, so the
        // display must come round to the first effect again.
        Await("Sleep");
        Await("Poison");

        marks.SetOverDrive(OverDriveEffect.State.STANDBY);
        game.Drive("frames 3");
        Assert.False(Shows("Poison") || Shows("Sleep"));
        // Three frames are too short for a full round of effects, so Poison shows here only if the
        // order begins anew with the first one.
        marks.SetOverDrive(OverDriveEffect.State.OFF);
        game.Drive("frames 3");
        Assert.True(Shows("Poison"));
    }

    /// <summary>Too rare for the run over all quests: such skills fell weak enemies by their damage, and bosses are immune.</summary>
    [Fact]
    public void A_knockout_fells_its_target_whatever_its_hit_points()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure\nfight RUN\nfight COMMAND");
        // The pattern passes over skills without a special effect; a special effect is expected to
        // have its state change row.
        var knockout = SkillContainer.Array.First(skill =>
            SpecialEffectContainer.Get(skill.additional_effect_id) is { } effect
            && StateChangeContainer.Get(effect.state_change_id)!.state_detail == StateDetail.Kizetsu
        );
        game.ChangePlayer(call =>
        {
            // With this as their only skill the allies can't choose another. Resistances of -900
            // for the first enemy and 1000 for the others steer the knockout to the first.
            call.Player.Quests.Battle!.Allies.ForEach(ally => ally.Skills = [new() { SkillId = knockout.id, Rank = 1 }]);
            // One falls in the first turn: for a second one the client would choose skills that it no longer finds in the list.
            foreach (var (place, enemy) in call.Player.Quests.Battle.Enemies.Index())
                Array.Fill(enemy.StateResists, place == 0 ? -900 : 1000);
        });
        using var audit = new TurnAudit(game);
        for (int turn = 0; turn < MOST_TURNS && !audit.Met.Contains("Kizetsu"); turn++)
            game.Quickly("fight RUN\nfight COMMAND");
        Assert.Contains(BattleCharaManager.I.Enemies, enemy => enemy.IsDead);
        Assert.Empty(audit.Faults);
    }

    [Fact]
    public void A_fallen_ally_loses_no_life_point_to_a_blow_that_it_is_immune_to()
    {
        using var game = new PlayedGame();
        game.Drive("server enemy 千灯をのむ鯰 100303022");
        game.Enter(100303022);
        game.ChangePlayer(call => call.Player.Quests.Battle!.Allies.ForEach(ally => Array.Fill(ally.Resists, 100)));
        game.Quickly("phase COMMAND");
        // Set after COMMAND is reached and followed by a whole turn, so that the client has taken
        // over the fallen ally before the audit begins.
        game.ChangePlayer(call => call.Player.Quests.Battle!.Allies[0].Hp = 0);
        game.Quickly("fight RUN\nfight COMMAND");
        using var audit = new TurnAudit(game);
        var fallen = BattleCharaManager.I.Characters[0];
        bool wasHit = false;
        for (int turn = 0; turn < MOST_TURNS && !wasHit; turn++)
        {
            game.Quickly("fight RUN");
            // The result is read between RUN and COMMAND, while it still belongs to the turn that
            // is about to be shown.
            wasHit = game.Get<BattleStore>()
                .TurnResult!.ActionResults.Exists(action => action.SkillResults.Exists(hit => hit.TargetId == fallen.MemberID));
            game.Quickly("fight COMMAND");
        }
        // Without wasHit the test could pass although nobody had struck the fallen ally.
        Assert.True(wasHit && fallen.IsKnockOut);
        Assert.Empty(audit.Faults);
    }

    [Fact]
    public void A_reply_with_unknown_names_is_logged_and_the_turn_ends()
    {
        using var game = new PlayedGame();
        var store = game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure\nfight RUN");
        // The reply is changed in place before the client plays it. Each of the first four actions
        // gets a single unknown name, so every message can be traced to one cause, and the turn
        // needs at least four actions.
        var actions = store.TurnResult!.ActionResults;
        actions[0].SkillId = 1;
        actions[1].ActorId = 99;
        actions[2].SkillResults[0].TargetId = 98;
        actions[3].AdditionalEffects.Add(new() { TargetId = actions[3].MainTargetId, SpecialEffectId = 7 });
        // The expectations stand before "fight COMMAND" because that step plays the actions which
        // log the messages.
        game.Quickly("expect \"skill 1,\"\nexpect \"member 99\"\nexpect \"member 98\"\nexpect \"special effect 7,\"\nfight COMMAND");
    }

    [Fact]
    public void A_turn_of_plain_attacks_takes_at_most_10_seconds()
    {
        using var game = new PlayedGame();
        var store = game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure");
        game.Drive("fight RUN");
        // The limit of 10 seconds is meant for this number of actions; another count would make
        // the measurement say something else.
        Assert.Equal(8, store.TurnResult!.ActionResults.Count);
        foreach (var action in store.TurnResult.ActionResults)
            (action.Hirameki, action.Rush, action.RushIndex) = (false, false, 0);

        double start = Time.Real;
        // Drive and not Quickly, which would turn this line into "quickly phase" and play it in
        // long frames.
        game.Drive("phase DISPLAY_PARAM");
        output.WriteLine($"{Time.Real - start:F1} s");
        Assert.InRange(Time.Real - start, 0, 10);
    }

    [Fact]
    public void A_chain_is_read_from_its_own_place_when_an_actor_acts_twice()
    {
        List<CommandAction> actions =
        [
            new() { ActorId = 1, Counter = true },
            new() { ActorId = 11 },
            new()
            {
                ActorId = 1,
                Rush = true,
                RushIndex = 1,
            },
            new()
            {
                ActorId = 2,
                Rush = true,
                RushIndex = 2,
            },
            new()
            {
                ActorId = 11,
                Rush = true,
                RushIndex = 1,
            },
            new()
            {
                ActorId = 11,
                Rush = true,
                RushIndex = 2,
            },
        ];
        // Only the actions 2 and 4 are followed by a RushIndex that continues theirs. A search by
        // ActorId would take action 2 for action 0, which has the same actor and is followed by a
        // plain attack, and would answer false.
        Assert.Equal([false, false, true, false, true, false], actions.Select(action => Chains.IsNextCommandRush(actions, action)));
        // The chain of action 2 ends with action 3, because action 4 starts a new one at RushIndex
        // 1.
        Assert.Equal(actions[2..4], Chains.Members(actions, actions[2]));
    }

    [Fact]
    public void The_longest_pop_ups_stay_on_the_screen_at_both_edges()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND\nwait 2");
        var field = BattleCharaManager.I;
        var longest = SpecialEffectContainer.Array.MaxBy(effect => effect.text_pop.Length)!;
        foreach (var (member, x) in new (BattleActorAbstract, float)[] { (field.Characters[0], 3.3f), (field.Enemies[0], -3.3f) })
        {
            // Only X is moved to the edge; the other coordinates stay those of the member's own
            // cell.
            member.Root.LocalPosition = member.Cell with { X = x };
            member.Attachment.CreateAbilityEffect(new() { SpecialEffectId = longest.id });
            member.Attachment.CreateRankup("天井桟敷の雷");
            member.Attachment.PlayPopUp("天井桟敷の雷を習得！", null, isReverse: true);
            game.Drive("wait 0.4");

            var texts = member.actor.UIRoot!.AllInChildren<Text>();
            // Proves that the long text is really among those measured, as the loop below would
            // pass with no texts at all.
            Assert.Contains(texts, text => text.Value == longest.text_pop);
            // Distance of the text's centre from the middle plus half its width. A centre at 250
            // with a width of 200 reaches 350 and passes; with a width of 240 it reaches 370 and
            // fails.
            foreach (var text in texts)
                Assert.InRange(MathF.Abs(field.uiRoot.WorldToLocal(text.Transform.Position).X) + text.PreferredWidth / 2, 0, 360);
        }
    }

    [Fact]
    public void The_fallen_lose_life_points_and_can_be_raised()
    {
        using var game = new PlayedGame();
        game.Enter();
        var ally = BattleCharaManager.I.Characters[0];
        (ally.AllyData.Hp, ally.AllyData.Lp) = (10, 4);
        (SkillResult Result, int Hp, int Lp, bool IsDown, bool IsDead)[] course =
        [
            (new() { Damage = 10 }, 0, 3, true, false),
            (new() { Damage = 50 }, 0, 2, true, false),
            (new() { Heal = 30 }, 30, 2, false, false),
            (new() { Damage = 1, Kizetsu = true }, 0, 1, true, false),
            (new() { Damage = 1 }, 0, 0, true, true),
            (new() { Heal = 30 }, 0, 0, true, true),
        ];
        foreach (var (result, hp, lp, isDown, isDead) in course)
        {
            ally.ApllyDamage(result, null, false, false);
            Assert.Equal((hp, lp, isDown, isDead), (ally.AllyData.Hp, ally.AllyData.Lp, ally.IsKnockOut, ally.IsDead));
        }

        // Nobody can help him any more, and full auto doesn't try.
        int Of(SkillMotion motion) => SkillContainer.Array.First(skill => skill.skill_motion == motion && skill.consume_lp == 0).id;
        var (attack, heal) = (Of(SkillMotion.Attack), Of(SkillMotion.Heal));
        Assert.Equal("もう倒れています", ally.WhyNoTarget(SkillContainer.Get(heal)!));
        var healer = BattleCharaManager.I.Characters[1];
        // Five BP pay for either skill, so the choice depends on need alone: attack while the dead
        // ally is the only one without hit points, heal as soon as the healer himself is down to
        // 1.
        healer.AllyData.Skills = [new() { SkillId = attack, ConsumeBp = 1 }, new() { SkillId = heal, ConsumeBp = 2 }];
        healer.AllyData.Bp = 5;
        Assert.Equal(attack, healer.GetAutoSkillID(AutoType.FullAttack));
        healer.AllyData.Hp = 1;
        Assert.Equal(heal, healer.GetAutoSkillID(AutoType.FullAttack));
    }

    /// <summary>"watch" reads the dramas of a battle that commands itself, until it is decided.</summary>
    sealed class WatchStep : Step
    {
        public override string Name => "watch";
        public override int Needs => 0;

        public override System.Collections.IEnumerator Run(ScriptLine line, Driver driver)
        {
            while (PhaseStep.Current is not (Sequence.RESULT or Sequence.LOSE or Sequence.RETIRE))
            {
                driver.Waiting = $"the battle is in {PhaseStep.Current}";
                // A running drama is read by a nested step; with no engine or an ended story the
                // step just yields null and looks at the phase again.
                yield return Storyloom.StoryloomEngine.I is { HasEnded: false } ? driver.Run("read") : null;
            }
        }
    }
}
