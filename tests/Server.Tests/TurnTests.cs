/*
 * Checks the battle rules one at a time, mostly by running a single Turn on a prepared BattleState
 * and reading its ActionResults. In starts a battle, strips the fighters down to equal health
 * without effects or abilities, and hands it to the scene of the test. The scene then adds what
 * its rule needs, with Put for states and Blows for commands. Allies have the member ids 1 to 5
 * and enemies count from 11, which is how the tests tell the sides apart. A few tests call
 * Targets, EffectRule or DamageRule directly, to measure a rule over many tries or without a turn
 * around it.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Battles;
using Orvane.Server.Calls;
using Orvane.Server.Organization;

namespace Orvane.Server.Tests;

/// <summary>Single rules of the battle, each in a fight that is set up for it.</summary>
public class TurnTests(GameFixture game) : IClassFixture<GameFixture>
{
    const int Fight = 100101031,
        BossFight = 100102061;

    /// <summary>
    /// Runs the scene inside Act, on the server's own player, and an assertion that fails in it
    /// must come back through the returned task. Tests therefore return that task or await it.
    /// </summary>
    async Task In(Action<Call, BattleState> scene, int quest = Fight)
    {
        await game.RichPlayer();
        // Must be set before Act, so that the call that runs the scene already sees it and chance
        // falls the same way in each run.
        game.Server.Switches.Seed = 1;
        await game.Server.Act(call =>
        {
            var battle = BattleSetup.Begin(call, quest, call.World.Quests[quest].battle_id, PartyCalls.Number(call, 1));
            // Stats, skills and resistances stay as the party and the quest give them; a scene
            // that depends on these sets them itself.
            foreach (var fighter in battle.All)
                (fighter.MaxHp, fighter.Hp, fighter.Effects, fighter.Abilities) = (5000, 5000, [], []);
            scene(call, battle);
        });
    }

    [Theory, InlineData(false), InlineData(true)]
    public Task A_boss_announces_his_chain_a_turn_ahead_acts_last_then_and_misses_it_when_he_is_stopped(bool isStopped) =>
        In(
            (call, battle) =>
            {
                var boss = battle.Enemies.Find(enemy => enemy.IsBoss)!;
                // Makes him faster than the party, so that coming last in the turn of the chain
                // cannot be due to his speed.
                boss.Stats[(int)Status.Subayasa] *= 10;
                // Enough health to outlast six turns of blows from the whole party.
                boss.Hp = boss.MaxHp = 1_000_000;
                var blows = battle
                    .Allies.Select(ally => new BattleRequestCommand
                    {
                        ActorId = ally.MemberId,
                        SkillId = ally.Skills[0].SkillId,
                        TargetId = boss.MemberId,
                    })
                    .ToList();
                List<string> turns = [];
                for (int turn = 1; turn <= 6; turn++)
                {
                    // Turn 2 is the one after the first announcement, so the stop hits exactly the
                    // chain.
                    if (isStopped && turn == 2)
                        Put(boss, StateDetail.Mahi);
                    var all = new Turn(call, battle).Run(blows).ActionResults;
                    var actions = all.FindAll(action => action.ActorId == boss.MemberId);
                    // Sorts the boss's turn into one word. Only actions of a chain have a
                    // SkillSlot; the chain counts as such if his actions are the tail of the turn,
                    // and as "early" if anyone acts after or between them.
                    turns.Add(
                        actions.Count == 0 ? "-"
                        : actions.Exists(action => action.SkillSlot != null)
                            ? (all[^actions.Count..].SequenceEqual(actions) ? "chain" : "early")
                        : call.World.Row<Skill>(actions[0].SkillId).skill_motion == SkillMotion.Defence ? "announced"
                        : "blow"
                    );
                    // Put gives three turns, but only turn 2 is meant to be lost.
                    boss.Effects.RemoveAll(effect => effect.Detail == StateDetail.Mahi);
                }
                // The pattern repeats every three turns. A stopped chain is lost, not postponed:
                // turn 3 is a blow either way, and the next chain waits for the announcement in
                // turn 4.
                Assert.Equal(["announced", isStopped ? "-" : "chain", "blow", "announced", "chain", "blow"], turns);
            },
            BossFight
        );

    /// <summary>
    /// Writes the state straight into the list, past any chance or resistance, so it is certain to
    /// be there. The value matters only for states that carry an amount, such as Brace and Hate.
    /// </summary>
    static void Put(Fighter fighter, StateDetail detail, int value = 0) =>
        fighter.Effects.Add(
            new ActiveEffect
            {
                SpecialEffectId = 1001,
                Detail = detail,
                Value = value,
                Turns = 3,
            }
        );

    /// <summary>
    /// One command for each ally against the first enemy. The row is the index in the ally's own
    /// skill list, so the skills may differ from ally to ally.
    /// </summary>
    static List<BattleRequestCommand> Blows(BattleState battle, bool overDrive = false, int row = 0) =>
        battle.Allies.ConvertAll(a => new BattleRequestCommand
        {
            ActorId = a.MemberId,
            SkillId = a.Skills[row].SkillId,
            TargetId = 11,
            OverDrive = overDrive,
        });

    [Fact]
    public Task An_ailment_is_shown_before_older_changes() =>
        In(
            (call, battle) =>
            {
                // The view answers with ids of special effects, so the shared id that Put uses
                // would not tell the two apart. This finds a real row for the state, and one with
                // an icon.
                ActiveEffect Effect(StateDetail detail) =>
                    new()
                    {
                        Detail = detail,
                        Turns = 3,
                        SpecialEffectId = call
                            .World.Array<SpecialEffect>()
                            .First(row =>
                                row.state_icon != 0 && call.World.Get<Model.Master.StateChange>(row.state_change_id)?.state_detail == detail
                            )
                            .id,
                    };
                var (rise, poison) = (Effect(StateDetail.WanryokuChange), Effect(StateDetail.Doku));
                // The rise comes first in the list, as the older one; the view has to turn the
                // order round.
                battle.Allies[0].Effects = [rise, poison];
                Assert.Equal([poison.SpecialEffectId, rise.SpecialEffectId], BattleView.Of(call.World, battle).Allies[0].SpecialEffectIds);
            }
        );

    [Fact]
    public Task Poison_is_told_once_each_turn_and_can_decide_the_battle() =>
        In(
            (call, battle) =>
            {
                foreach (var enemy in battle.Enemies)
                {
                    Put(enemy, StateDetail.Doku);
                    // Keeps the enemies from acting. Together with the empty command list this
                    // leaves a turn without any action, in which only the poison can decide.
                    Put(enemy, StateDetail.Nemuri);
                    (enemy.MaxHp, enemy.Hp) = (5000, 100);
                }
                var turn = new Turn(call, battle).Run([]);
                Assert.Empty(turn.ActionResults);
                // The poison takes 5 percent of the highest health, 250 of 5000, and is told in
                // full although only 100 were left.
                Assert.All(turn.TurnEffects, effect => Assert.Equal(("doku", 250, true), (effect.Effect, effect.Damage, effect.Kizetsu)));
                Assert.Equal(BattleState.COMPLETED, battle.Outcome);
            }
        );

    [Fact]
    public Task States_take_the_command_away() =>
        In(
            (call, battle) =>
            {
                Put(battle.Allies[0], StateDetail.Sutan);
                Put(battle.Allies[1], StateDetail.Mahi);
                Put(battle.Allies[2], StateDetail.Miryou);
                Put(battle.Allies[3], StateDetail.Kyousenshi);
                // Single further down also checks that a state does not give its bearer a second
                // action.
                var actions = new Turn(call, battle).Run(Blows(battle)).ActionResults.FindAll(a => a.ActorId < 10);
                // The two ways of losing a turn look different to the player: Sutan leaves a
                // disabled action in the list, Mahi leaves none.
                Assert.True(actions.Single(a => a.ActorId == 1).Disabled);
                Assert.DoesNotContain(actions, a => a.ActorId == 2);
                // Miryou turns the blow on the own side, ids 1 to 5, while Kyousenshi keeps it on
                // the enemies.
                Assert.InRange(actions.Single(a => a.ActorId == 3).MainTargetId, 1, 5);
                Assert.InRange(actions.Single(a => a.ActorId == 4).MainTargetId, 11, 15);
                // It was put on for three turns but is gone after the one it cost.
                Assert.False(battle.Allies[0].Has(StateDetail.Sutan));
            }
        );

    [Fact]
    public Task Overdrives_need_a_full_gauge_and_come_as_one_chain() =>
        In(
            (call, battle) =>
            {
                // One point short of the 100 that the others get, to test the limit itself.
                battle.Allies[0].Gauge = 99;
                foreach (var ally in battle.Allies.Skip(1))
                    ally.Gauge = 100;
                foreach (var ally in battle.Allies)
                    ally.Bp = 20;
                // A defence skill does not suit this test, so the whole party moves on to the
                // third skill if anyone has one in second place.
                int row = battle.Allies.TrueForAll(a => call.World.Row<Skill>(a.Skills[1].SkillId).skill_motion != SkillMotion.Defence)
                    ? 1
                    : 2;
                var drives = new Turn(call, battle).Run(Blows(battle, overDrive: true, row)).ActionResults.FindAll(a => a.OverDrive);
                // Four of the five allies qualify, and the numbering starts at 1 with the first
                // who really takes part.
                Assert.Equal([1, 2, 3, 4], drives.Select(a => a.RushIndex));
                Assert.DoesNotContain(drives, a => a.ActorId == 1);
                Assert.All(drives, a => Assert.True(a.OverDriveReset));
            }
        );

    /// <summary>
    /// The places are the first, a middle and the last one in the order of action.
    /// </summary>
    [Theory, InlineData(0), InlineData(2), InlineData(4)]
    public Task An_overdrive_chain_is_numbered_without_a_gap_around_a_stunned_member(int place) =>
        In(
            (call, battle) =>
            {
                // Halving the speed at each step gives 9000, 4500, 2250, 1125 and 562, so the
                // allies act in the order of the list and the place is also the place in the
                // chain.
                foreach (var (i, ally) in battle.Allies.Index())
                    (ally.Gauge, ally.Bp, ally.Stats[(int)Model.Status.Subayasa]) = (100, 20, 9000 >> i);
                Put(battle.Allies[place], StateDetail.Sutan);
                var actions = new Turn(call, battle).Run(Blows(battle, overDrive: true, row: 1)).ActionResults;
                // Takes four neighbours from the first overdrive on, so an action that slipped in
                // between would show up in the numbers.
                Assert.Equal([1, 2, 3, 4], actions.SkipWhile(a => !a.OverDrive).Take(4).Select(a => a.RushIndex));
            }
        );

    [Fact]
    public Task A_party_heal_with_an_effect_names_its_caster_once() =>
        In(
            (call, battle) =>
            {
                // It needs an additional effect as well as the whole party as its target, since
                // only then could the caster be listed twice.
                var heal = call
                    .World.Array<Skill>()
                    .First(s => s is { skill_motion: SkillMotion.Heal, attack_area: (int)TargetArea.AllyAll, additional_effect_id: > 0 });
                var caster = battle.Allies[0];
                (caster.Hp, caster.Skills) = (1, [new() { SkillId = heal.id, Rank = 1 }]);
                // Without this the enemies would add actions of their own, and the list would not
                // hold just the heal.
                battle.Enemies.ForEach(enemy => Put(enemy, StateDetail.Mahi));
                var action = Assert.Single(new Turn(call, battle).Run(Blows(battle)[..1]).ActionResults);
                // The caster is missing here because its share is told among the additional
                // effects instead.
                Assert.Equal([2, 3, 4, 5], action.SkillResults.Select(result => result.TargetId));
                // It started with 1 point, so what it gained is its health now less 1: a caster
                // that ends at 801 was healed by 800.
                Assert.Equal(caster.Hp - 1, action.AdditionalEffects.Single(effect => effect.TargetId == 1).HpHeal);
            }
        );

    [Fact]
    public Task Who_is_charmed_in_mid_turn_makes_a_normal_attack_instead_of_its_overdrive() =>
        In(
            (call, battle) =>
            {
                // A skill names a special effect, which names a state change, which holds the
                // state; this follows the two steps.
                StateDetail Detail(int effect) =>
                    call.World.Row<Model.Master.StateChange>(call.World.Row<SpecialEffect>(effect).state_change_id).state_detail;
                var charm = call
                    .World.Array<Skill>()
                    .First(s => s.additional_effect_id > 0 && Detail(s.additional_effect_id) == StateDetail.Miryou);
                // The charmer has to act before the victim for the charm to fall in mid turn,
                // hence the speed of 9000. The strongly negative resistance lets the charm take
                // hold, and the full gauge and the points make the overdrive possible.
                var (charmer, victim) = (battle.Allies[0], battle.Allies[1]);
                (charmer.Skills, charmer.Stats[(int)Model.Status.Subayasa]) = ([new() { SkillId = charm.id, Rank = 1 }], 9000);
                (victim.Gauge, victim.Bp, victim.StateResists[(int)Model.State.Miryou]) = (100, 20, -1000);
                battle.Enemies.ForEach(enemy => Put(enemy, StateDetail.Mahi));

                // A charmed ally aims its first skill at its own side, where only the victim is left.
                Put(charmer, StateDetail.Miryou);
                battle.Allies.RemoveRange(2, 3);
                // Only the victim gets a command. The charmer acts without one, driven by the
                // state it bears.
                var commands = new List<BattleRequestCommand>
                {
                    new()
                    {
                        ActorId = 2,
                        SkillId = victim.Skills[1].SkillId,
                        TargetId = 11,
                        OverDrive = true,
                    },
                };
                var action = new Turn(call, battle).Run(commands).ActionResults.Single(a => a.ActorId == 2);
                // The command asked for the second skill as an overdrive on 11. What comes is the
                // first skill, no overdrive, aimed at 1, the only other member of its side.
                Assert.Equal((victim.Skills[0].SkillId, 1, false), (action.SkillId, action.MainTargetId, action.OverDrive));
            }
        );

    [Fact]
    public async Task The_same_seed_and_commands_give_the_same_turn()
    {
        await game.RichPlayer();
        var turns = new List<int[]>();
        // The repeated 5 checks that a seed gives the same result again, and the 6 that the seed
        // matters at all.
        foreach (int seed in new[] { 5, 5, 6 })
            await game.Server.Act(call =>
            {
                // Attack receives only the call and the commands, so it has to find the battle on
                // the player.
                var battle = call.Player.Quests.Battle = BattleSetup.Begin(
                    call,
                    Fight,
                    call.World.Quests[Fight].battle_id,
                    PartyCalls.Number(call, 1)
                );
                // Set after Begin and before Attack, so that the turn draws on this seed and not
                // on the one of the setup.
                battle.Seed = seed;
                battle.Allies.ForEach(ally => (ally.Effects, ally.Abilities, ally.Skills) = ([], [], ally.Skills[..1]));
                // Health high enough that the enemies outlast the turn and the damage shows in
                // full in their remaining points.
                battle.Enemies.ForEach(enemy => enemy.Hp = enemy.MaxHp = 90_000);
                battle.IsRehearsal = true;
                BattleCalls.Attack(call, Blows(battle));
                // The health of both sides, in a fixed order, stands for the whole course of the
                // turn.
                turns.Add([.. battle.All.Select(fighter => fighter.Hp)]);
            });
        Assert.Equal(turns[0], turns[1]);
        Assert.NotEqual(turns[0], turns[2]);
    }

    [Fact]
    public Task Stances_guard_protect_and_strike_back() =>
        In(
            (call, battle) =>
            {
                foreach (var ally in battle.Allies)
                    Put(ally, StateDetail.CounterGuardState);
                // Only the last ally, member 5, protects the others, so each protected blow must
                // end on that one.
                Put(battle.Allies[4], StateDetail.ProtectState);
                // Chance decides whether anyone is protected or strikes back, so turns are
                // repeated until one shows both, at most 30 times.
                for (int i = 0; i < 30 && battle.Outcome == BattleState.CONTINUE; i++)
                {
                    // Without refilling, health would run out over the turns and end the battle
                    // too early.
                    foreach (var fighter in battle.All)
                        fighter.Hp = fighter.MaxHp;
                    // Keeps the stances from expiring while the loop goes on.
                    foreach (var ally in battle.Allies)
                    foreach (var effect in ally.Effects)
                        effect.Turns = 3;
                    var actions = new Turn(call, battle).Run([]).ActionResults;
                    // The enemies' own attacks; counters are left out because the stances of the
                    // party do not bear on them in the same way.
                    foreach (var blow in actions.Where(a => a.ActorId > 10 && !a.Counter))
                    {
                        if (blow.Protection != null)
                            Assert.Equal(5, blow.SkillResults.Single().TargetId);
                        // Results without damage are passed over, since a blow that misses need
                        // not be guarded.
                        Assert.All(blow.SkillResults.Where(r => r.Damage > 0), r => Assert.True(r.Guard));
                    }
                    // No commands were given, so whatever an ally does must be an answer to a
                    // blow.
                    Assert.All(actions.Where(a => a.ActorId < 10), a => Assert.True(a.Counter));
                    if (actions.Exists(a => a.Protection != null) && actions.Exists(a => a.Counter))
                        return;
                }
                Assert.Fail("Nobody was protected, or nobody struck back.");
            }
        );

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public Task Who_braces_itself_survives_once_and_the_fallen_lose_life_points(int left) =>
        In(
            (call, battle) =>
            {
                var victim = battle.Allies[0];
                (victim.Hp, victim.Lp) = (10, 3);
                // Takes the others out of the fight, so that the blows can only go to the victim
                // and its fall loses the battle.
                foreach (var ally in battle.Allies.Skip(1))
                    (ally.Hp, ally.Lp) = (0, 0);
                // Makes each hit deadly, so that nothing but Brace can save the victim.
                foreach (var enemy in battle.Enemies)
                    enemy.Stats = [.. enemy.Stats.Select(_ => 9999)];
                Put(victim, StateDetail.Brace, left);
                var results = new Turn(call, battle)
                    .Run([])
                    .ActionResults.SelectMany(a => a.SkillResults)
                    .Where(r => r.TargetId == 1 && r.Damage > 0)
                    .ToList();
                // With a value of 5 the first hit takes 10 - 5 = 5 and leaves the victim standing;
                // with 1 it takes 9. The damage told is what was really lost, not the strength of
                // the blow.
                Assert.Equal((10 - left, false), (results[0].Damage, results[0].Kizetsu));
                // The second hit takes the points that were left, which shows that Brace works
                // only once.
                Assert.Equal((left, true), (results[1].Damage, results[1].Kizetsu));
                // The fall costs one of the three life points.
                Assert.Equal((2, BattleState.LOST), (victim.Lp, battle.Outcome));
            }
        );

    [Fact]
    public Task Who_draws_blows_is_aimed_at_as_many_times_as_the_ability_says() =>
        In(
            (call, battle) =>
            {
                const int BLOWS = 5000;
                var pair = battle.Allies[..2];
                // Equal weights, so that any difference between the two comes from the effect.
                pair.ForEach(ally => ally.Hate = 10);
                // A fixed seed keeps the counts the same in each run.
                call.Random = new Random(1);
                int Drawn(int times)
                {
                    // An effect from an earlier measurement would otherwise add to the new one.
                    pair[0].Effects.Clear();
                    Put(pair[0], StateDetail.Hate, times);
                    var skill = call.World.Row<Skill>(pair[0].Skills[0].SkillId);
                    return Enumerable.Range(0, BLOWS).Count(_ => Targets.Choose(call, battle, battle.Enemies[0], skill, pair) == pair[0]);
                }
                // Drawing three times as many blows means 3 of 4, or 0.75; drawing five times as
                // many means 5 of 6, or about 0.83. The ranges leave a little room for chance.
                Assert.InRange(Drawn(3), 0.73 * BLOWS, 0.77 * BLOWS);
                Assert.InRange(Drawn(5), 0.81 * BLOWS, 0.86 * BLOWS);
            }
        );

    [Fact]
    public Task A_skill_takes_life_points_but_never_the_last() =>
        In(
            (call, battle) =>
            {
                var actor = battle.Allies[0];
                var skill = call.World.Array<Skill>().First(row => row.consume_lp > 0);
                actor.Skills[1] = Players.Skills.Ref(call, actor.CharacterId, skill.id);
                (int Before, int After)[] cases = [(skill.consume_lp + 1, 1), (skill.consume_lp, skill.consume_lp)];
                foreach (var (before, after) in cases)
                {
                    // The points for the skill are filled up in each case, so that only the life
                    // points can stand in its way.
                    battle.Enemies.ForEach(enemy => Put(enemy, StateDetail.Mahi));
                    (actor.Lp, actor.Bp) = (before, StyleConstant.MAX_BP);
                    int used = new Turn(call, battle)
                        .Run([
                            new()
                            {
                                ActorId = actor.MemberId,
                                SkillId = skill.id,
                                TargetId = 11,
                            },
                        ])
                        .ActionResults.Single()
                        .SkillId;
                    // The life points fall only if the skill was used, so before > after is also
                    // the answer to whether the skill id must be the chosen one.
                    Assert.Equal((after, before > after), (actor.Lp, used == skill.id));
                }
            }
        );

    [Fact]
    public Task Charm_makes_ailments_stick_and_spirit_keeps_them_off() =>
        In(
            (call, battle) =>
            {
                Fighter actor = battle.Allies[0],
                    target = battle.Enemies[0];
                // A middling chance leaves room to rise and to fall without being cut off at
                // either end.
                int poison = call
                    .World.Effects.Values.First(effect =>
                        effect.Chance is > 20 and < 60
                        && call.World.Row<SpecialEffect>(effect.SpecialEffectId).state_change_id == (int)StateDetail.Doku
                    )
                    .SpecialEffectId;
                int plain = Poisoned(charm: 300, spirit: 300);
                // The bounds are relative to the plain count: if 1000 tries stick there, more
                // charm must give over 1100 and more spirit between 500 and 900.
                Assert.True(Poisoned(charm: 600, spirit: 300) > plain * 1.1);
                Assert.InRange(Poisoned(charm: 300, spirit: 1300), plain * 0.5, plain * 0.9);

                int Poisoned(int charm, int spirit)
                {
                    (actor.Stats[(int)Status.Miryoku], target.Stats[(int)Status.Seishin]) = (charm, spirit);
                    // Apply returns null when the effect does not take hold, so this counts the
                    // successes among 3000 tries.
                    return Enumerable.Range(0, 3000).Count(_ => EffectRule.Apply(call, actor, target, poison) != null);
                }
            }
        );

    [Fact]
    public Task Each_kind_of_skill_draws_on_its_own_stat() =>
        In(
            (call, battle) =>
            {
                Fighter actor = battle.Allies[0],
                    target = battle.Enemies[0];
                // One skill for each battle type is enough; those with a coefficient of zero do no
                // damage that could be compared.
                var skills = call.World.Array<Skill>().Where(s => DamageRule.Coefficient(s) > 0).DistinctBy(s => s.battle_type).ToList();
                // Makes sure that the branch for Kiyousa below is tested at all.
                Assert.Contains(skills, skill => skill.battle_type == BattleType.Yumi);
                foreach (var skill in skills)
                {
                    // Being a spell is asked first and outweighs the battle type.
                    var stat =
                        skill.IsSpell ? Status.Chiryoku
                        : skill.battle_type is BattleType.Yumi or BattleType.Juu or BattleType.Shouken ? Status.Kiyousa
                        : Status.Wanryoku;
                    // Raises each stat in turn and takes the one that gives the most damage. The
                    // name is compared only so that a failure says which skill it was.
                    Assert.Equal((skill.name, stat), (skill.name, Enum.GetValues<Status>().MaxBy(raised => Damage(skill, raised))));
                }

                int Damage(Skill skill, Status raised)
                {
                    // The raised stat is ten times the others, so its effect stands out from any
                    // chance in the damage. Resistances are set to zero so as not to distort the
                    // comparison.
                    actor.Stats = [.. actor.Stats.Select((_, i) => i == (int)raised ? 1000 : 100)];
                    target.Resists = [.. target.Resists.Select(_ => 0)];
                    var result = new SkillResult();
                    DamageRule.Strike(call, actor, skill, target, new(1, 1, false, false), result);
                    return result.Damage ?? 0;
                }
            }
        );

    [Fact]
    public Task Rank_and_overdrive_strengthen_a_heal_as_they_do_an_attack() =>
        In(
            (call, battle) =>
            {
                var heal = call.World.Array<Skill>().First(row => row is { skill_motion: SkillMotion.Heal, power_grade: "D" });
                var (healer, wounded) = (battle.Allies[0], battle.Allies[1]);
                int plain = Healed(rank: 1, isOverDrive: false);
                // Ten ranks above the first add a fifth: a heal of 500 becomes 600, and 750 as an
                // overdrive. The tolerance takes in the rounding to whole points.
                Assert.Equal(1.2, (double)Healed(rank: 11, isOverDrive: false) / plain, 0.01);
                Assert.Equal(1.5, (double)Healed(rank: 1, isOverDrive: true) / plain, 0.01);

                // Restores skill, gauge and wound before each measurement, because the turn before
                // has healed the wounded and may have spent the gauge. From 1 point there is ample
                // room below 5000, so the heal is not cut short.
                int Healed(int rank, bool isOverDrive)
                {
                    (healer.Skills, healer.Gauge, wounded.Hp) = ([new() { SkillId = heal.id, Rank = rank }], 100, 1);
                    battle.Enemies.ForEach(enemy => Put(enemy, StateDetail.Mahi));
                    var command = new BattleRequestCommand
                    {
                        ActorId = healer.MemberId,
                        SkillId = heal.id,
                        TargetId = wounded.MemberId,
                        OverDrive = isOverDrive,
                    };
                    return new Turn(call, battle).Run([command]).ActionResults.Single().SkillResults.Single().Heal!.Value;
                }
            }
        );

    [Fact]
    public async Task The_bonus_of_a_days_first_clears_comes_as_often_as_the_quest_says()
    {
        await game.RichPlayer();
        await game.Server.Act(call =>
        {
            // Exactly one bonus, and one whose reward the quest also gives ordinarily, so that the
            // reward still appears once the bonus has run out and the two can be compared.
            var quest = call.World.Quests.Values.First(q => q.point_bonuses is [var b] && q.rewards.Exists(r => r.id == b.reward_id));
            var bonus = quest.point_bonuses[0];
            // Ends the battle right after its start, since the rewards depend on the clear and not
            // on how it was fought.
            int Clear()
            {
                var battle = BattleSetup.Begin(call, quest.id, quest.battle_id, PartyCalls.Number(call, 1));
                return BattleEnd
                    .Clear(call, battle)
                    .DropRewards.Single(r => (r.Type, r.Id) == ((int)bonus.reward_type, bonus.reward_id))
                    .Factor;
            }
            // Two clears more than the limit, so the last one is sure to be without the bonus and
            // gives the ordinary factor. With a limit of 3 there are five clears, and three must
            // exceed the fifth.
            var factors = Enumerable.Range(0, bonus.daily_limit + 2).Select(_ => Clear()).ToList();
            Assert.Equal(bonus.daily_limit, factors.Count(factor => factor > factors[^1]));
        });
    }
}
