/*
 * Plays the normal quests up to a fixed area as a client would, by requests to the server, and
 * fails if a battle is lost or takes too long. Stories are cleared by one call; battles go through
 * Win, which sends one attack per turn and picks skills with Strongest. After each battle the
 * starters are levelled as far as the server allows, so later quests meet a party that has grown
 * only from earlier ones.
 */
using Orvane.Content.Cast;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

public class BalanceTests(GameFixture game) : IClassFixture<GameFixture>
{
    const int LastAreaOfFirstAct = 104,
        MostTurns = 25;

    /// <summary>Plays as somebody who taps the strongest skill and spends experience, but never buys, draws or forges.</summary>
    [Fact]
    public async Task The_five_starters_win_the_first_act_with_what_they_were_given()
    {
        var device = await game.NewPlayer();
        await ServerCommands.Run(game.Server, "seed 3");
        foreach (
            var quest in game
                .Server.World.Array<MainQuest>()
                .Where(q => q.difficulty == Difficulty.Normal && q.area_id <= LastAreaOfFirstAct)
        )
        {
            // Stamina is refilled before each quest, so that its cost can't end the run; only
            // strength is on trial.
            await game.Server.Act(call => call.Player.Profile.Stamina = 100);
            if (quest.quest_type == QuestType.Story)
                await device.Post<QuestResult>("/quest/story/clear", new { quest_id = quest.id });
            else
            {
                // The limit is checked once the battle is over and includes its ends: 25 turns
                // pass, 26 fail. Win itself has no limit.
                Assert.InRange(await Win(device, quest), 1, MostTurns);
                // Each request buys one level, and the first refusal, whatever its reason, moves
                // on to the next starter.
                foreach (int style in Troupe.Starters)
                    while ((await device.Send("/dojo/enhance", $$"""{"style_id":{{style}},"additional_level":1}""")).IsSuccessStatusCode)
                    { }
            }
        }
    }

    async Task<int> Win(Device device, MainQuest quest)
    {
        var battle = (await device.Post<CreatedQuest>("/quest/create", new { quest_id = quest.id, party_number = 1 })).Battle;
        for (int turn = 1; ; turn++)
        {
            // The nearest living enemy is aimed at, and the weakest of those equally near: of
            // distance 2 with 50 HP, 1 with 300 and 1 with 120, it is the last.
            int target = battle
                .Enemies.Where(enemy => enemy.Hp > 0)
                .OrderBy(enemy => enemy.Distance)
                .ThenBy(enemy => enemy.Hp)
                .First()
                .MemberId;
            var reply = await device.Post<AttackQuest>(
                "/quest/attack",
                new
                {
                    commands = battle
                        .Allies.Where(ally => ally.Hp > 0)
                        .Select(ally => new
                        {
                            actor_id = ally.MemberId,
                            skill_id = Strongest(ally),
                            target_id = target,
                            over_drive = ally.OdGauge >= 100,
                        }),
                }
            );
            battle = reply.Battle;
            Assert.True(battle.LatestTurnResult != "lost", $"The starters lose \"{quest.name}\" after {turn} turns.");
            if (battle.LatestTurnResult == "completed")
                return turn;
            // A won round leaves no enemy to aim at. The status call brings the next round,
            // without which First would throw on the next turn.
            if (battle.LatestTurnResult == "won")
                battle = (await device.Post<CreatedQuest>("/quest/status")).Battle;
        }
    }

    /// <summary>
    /// Cost stands for strength: with 5 BP and attacks for 0, 4 and 7, the one for 4 is taken. At
    /// least one attack must be affordable, or there is no skill to read the id from.
    /// </summary>
    int Strongest(Ally ally) =>
        ally
            .Skills.Select(skill => game.Server.World.Get<Skill>(skill.SkillId)!)
            .Where(skill => skill.consume_bp <= ally.Bp && skill.skill_motion == SkillMotion.Attack)
            .MaxBy(skill => skill.consume_bp)!
            .id;
}
