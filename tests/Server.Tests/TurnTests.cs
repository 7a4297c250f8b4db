using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Battles;
using Orvane.Server.Calls;
using Orvane.Server.Organization;

namespace Orvane.Server.Tests;

/// <summary>Single rules of the battle, each in a fight that is set up for it.</summary>
public class TurnTests(GameFixture game) : IClassFixture<GameFixture>
{
    const int Fight = 100101031;

    async Task In(Action<Call, BattleState> scene)
    {
        await game.RichPlayer();
        game.Server.Switches.Seed = 1;
        await game.Server.Act(call =>
        {
            var battle = BattleSetup.Begin(call, Fight, call.World.Quests[Fight].battle_id, PartyCalls.Number(call, 1));
            foreach (var fighter in battle.All)
                (fighter.MaxHp, fighter.Hp, fighter.Effects, fighter.Abilities) = (5000, 5000, [], []);
            scene(call, battle);
        });
    }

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

    static List<BattleRequestCommand> Blows(BattleState battle, bool overDrive = false, int row = 0) =>
        battle.Allies.ConvertAll(a => new BattleRequestCommand
        {
            ActorId = a.MemberId,
            SkillId = a.Skills[row].SkillId,
            TargetId = 11,
            OverDrive = overDrive,
        });

    [Fact]
    public Task Poison_is_told_once_each_turn_and_can_decide_the_battle() =>
        In(
            (call, battle) =>
            {
                foreach (var enemy in battle.Enemies)
                {
                    Put(enemy, StateDetail.Doku);
                    Put(enemy, StateDetail.Nemuri);
                    (enemy.MaxHp, enemy.Hp) = (5000, 100);
                }
                var turn = new Turn(call, battle).Run([]);
                Assert.Empty(turn.ActionResults);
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
                var actions = new Turn(call, battle).Run(Blows(battle)).ActionResults.FindAll(a => a.ActorId < 10);
                Assert.True(actions.Single(a => a.ActorId == 1).Disabled);
                Assert.DoesNotContain(actions, a => a.ActorId == 2);
                Assert.InRange(actions.Single(a => a.ActorId == 3).MainTargetId, 1, 5);
                Assert.InRange(actions.Single(a => a.ActorId == 4).MainTargetId, 11, 15);
                Assert.False(battle.Allies[0].Has(StateDetail.Sutan));
            }
        );

    [Fact]
    public Task Overdrives_need_a_full_gauge_and_come_as_one_chain() =>
        In(
            (call, battle) =>
            {
                battle.Allies[0].Gauge = 99;
                foreach (var ally in battle.Allies.Skip(1))
                    ally.Gauge = 100;
                foreach (var ally in battle.Allies)
                    ally.Bp = 20;
                int row = battle.Allies.TrueForAll(a => call.World.Row<Skill>(a.Skills[1].SkillId).skill_motion != SkillMotion.Defence)
                    ? 1
                    : 2;
                var drives = new Turn(call, battle).Run(Blows(battle, overDrive: true, row)).ActionResults.FindAll(a => a.OverDrive);
                Assert.Equal([1, 2, 3, 4], drives.Select(a => a.RushIndex));
                Assert.DoesNotContain(drives, a => a.ActorId == 1);
                Assert.All(drives, a => Assert.True(a.OverDriveReset));
            }
        );

    [Fact]
    public Task Stances_guard_protect_and_strike_back() =>
        In(
            (call, battle) =>
            {
                foreach (var ally in battle.Allies)
                    Put(ally, StateDetail.CounterGuardState);
                Put(battle.Allies[4], StateDetail.ProtectState);
                for (int i = 0; i < 30 && battle.Outcome == BattleState.CONTINUE; i++)
                {
                    foreach (var fighter in battle.All)
                        fighter.Hp = fighter.MaxHp;
                    foreach (var ally in battle.Allies)
                    foreach (var effect in ally.Effects)
                        effect.Turns = 3;
                    var actions = new Turn(call, battle).Run([]).ActionResults;
                    foreach (var blow in actions.Where(a => a.ActorId > 10 && !a.Counter))
                    {
                        if (blow.Protection != null)
                            Assert.Equal(5, blow.SkillResults.Single().TargetId);
                        Assert.All(blow.SkillResults.Where(r => r.Damage > 0), r => Assert.True(r.Guard));
                    }
                    Assert.All(actions.Where(a => a.ActorId < 10), a => Assert.True(a.Counter));
                    if (actions.Exists(a => a.Protection != null) && actions.Exists(a => a.Counter))
                        return;
                }
                Assert.Fail("Nobody was protected, or nobody struck back.");
            }
        );

    [Fact]
    public Task Who_braces_itself_survives_once_and_the_fallen_lose_life_points() =>
        In(
            (call, battle) =>
            {
                var victim = battle.Allies[0];
                (victim.Hp, victim.Lp) = (10, 3);
                foreach (var ally in battle.Allies.Skip(1))
                    (ally.Hp, ally.Lp) = (0, 0);
                foreach (var enemy in battle.Enemies)
                    enemy.Stats = [.. enemy.Stats.Select(_ => 9999)];
                Put(victim, StateDetail.Brace, 1);
                var results = new Turn(call, battle)
                    .Run([])
                    .ActionResults.SelectMany(a => a.SkillResults)
                    .Where(r => r.TargetId == 1 && r.Damage > 0)
                    .ToList();
                Assert.Equal((9, false), (results[0].Damage, results[0].Kizetsu));
                Assert.Equal((1, true), (results[1].Damage, results[1].Kizetsu));
                Assert.Equal((2, BattleState.LOST), (victim.Lp, battle.Outcome));
            }
        );
}
