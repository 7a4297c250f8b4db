/*
 * Tests battles from their creation to their end: winning, replaying a request, giving up, and
 * going on after the rounds have changed. Most tests send requests through a Device to the server
 * of the shared fixture, with Command building the body of a turn and Fight repeating turns until
 * the battle is decided. Playback then checks a single reply against the state before it. The test
 * of changed rounds works on a Session instead, because it has to alter the stored battle by hand.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Battles;
using Orvane.Server.Switches;
using Orvane.Server.Tests.Balance;

namespace Orvane.Server.Tests;

public class BattleTests(GameFixture game) : IClassFixture<GameFixture>
{
    /// <summary>
    /// LongBattle has to outlast one turn of plain blows, since the restart test asks for its
    /// status afterwards.
    /// </summary>
    const int FirstBattle = 100101031,
        LongBattle = 100304051;

    /// <summary>
    /// Each living ally gets one command, at the first living enemy in list order. The query is
    /// lazy, so the skill is chosen when the body is enumerated and not when this method returns.
    /// </summary>
    static object Command(StatusBattle battle, Func<Ally, SkillRef> skill, bool overDrive = false) =>
        new
        {
            commands = battle
                .Allies.Where(a => a.Hp > 0)
                .Select(a => new
                {
                    actor_id = a.MemberId,
                    skill_id = skill(a).SkillId,
                    target_id = battle.Enemies.First(e => e.Hp > 0).MemberId,
                    over_drive = overDrive,
                }),
        };

    /// <summary>
    /// Returns the deciding reply for a loss as well as for a win, so a caller who needs a win must
    /// check for it. The check runs on every turn, the last included, and before the state is
    /// replaced, so it sees the reply beside what the turn started from.
    /// </summary>
    static async Task<AttackQuest> Fight(
        Device device,
        StatusBattle battle,
        Func<Ally, SkillRef> skill,
        bool overDrive = false,
        Action<AttackQuest, StatusBattle>? check = null
    )
    {
        for (int turn = 0; turn < 200; turn++)
        {
            var reply = await device.Post(ApiPath.QUEST_ATTACK, Command(battle, skill, overDrive));
            check?.Invoke(reply, battle);
            if (reply.Battle.LatestTurnResult is "completed" or "lost")
                return reply;
            // After a won round the next enemies come only with the status call; otherwise the
            // reply already holds the state for the next turn.
            battle = reply.Battle.LatestTurnResult == "won" ? (await device.Post(ApiPath.QUEST_STATUS)).Battle : reply.Battle;
        }
        throw new InvalidOperationException("The battle does not end.");
    }

    [Fact]
    public async Task A_new_party_wins_its_first_battle_with_plain_blows()
    {
        for (int seed = 1; seed <= 5; seed++)
        {
            var device = await game.NewPlayer();
            foreach (int story in new[] { 100101011, 100101021 })
                await device.Post(ApiPath.QUEST_STORY_CLEAR, new { quest_id = story });
            // The seed is set after the player's preparations and right before the battle, so each
            // of the five runs starts its battle from a known point.
            await ServerCommands.Run(game.Server, $"seed {seed}");
            var created = await device.Post(ApiPath.QUEST_CREATE, new { quest_id = FirstBattle, party_number = 1 });
            Assert.Equal(("continue", 1, 1), (created.Battle.LatestTurnResult, created.Battle.Turn, created.Battle.Round));
            Assert.Equal(FirstBattle, (await device.Post(ApiPath.QUEST_RESUME)).ResumableQuestId);

            var end = await Fight(device, created.Battle, ally => ally.Skills[0]);
            Assert.Equal("completed", end.Battle.LatestTurnResult);
            Assert.True(end.QuestResult!.FirstClear);
            Assert.Equal(5, end.QuestResult.StyleGrowths.Count);
            Assert.Null((await device.Post(ApiPath.QUEST_RESUME)).ResumableQuestId);
            Assert.Equal(150, (await device.Post(ApiPath.PLAYER_INFO)).Free);
        }
    }

    [Fact]
    public async Task A_party_that_has_fought_stays_as_it_was()
    {
        var device = await game.NewPlayer();
        foreach (int story in new[] { 100101011, 100101021 })
            await device.Post(ApiPath.QUEST_STORY_CLEAR, new { quest_id = story });
        // Creating the quest is enough for party 3 to count as having fought; no turn is played.
        await device.Post(ApiPath.QUEST_CREATE, new { quest_id = FirstBattle, party_number = 3 });
        var parties = (await device.Post(ApiPath.PARTY_SUMMARY)).Parties;
        int? sword = parties[0].Members[0].WeaponSlot1;
        parties[0].Members[0].WeaponSlot1 = null;
        await device.Post(ApiPath.PARTY_UPDATE, PartyTests.Update(parties[0]));
        var after = (await device.Post(ApiPath.PARTY_SUMMARY)).Parties;
        // Party 1 was edited, and parties 2 and 4 follow it. Only party 3, at index 2, keeps the
        // sword.
        Assert.Equal([null, null, sword, null], after.Take(4).Select(party => party.Members[0].WeaponSlot1));
    }

    [Fact]
    public async Task Every_turn_can_be_played_back()
    {
        var device = await game.RichPlayer();
        var battles = game.Server.World.Array<MainQuest>().Where(q => q.quest_type == QuestType.Battle && q.id > FirstBattle).ToList();
        // One generator picks both quests and skills, so a battle that takes more or fewer turns
        // shifts all later picks.
        var random = new Random(5);
        bool chained = false,
            inspired = false,
            ailing = false,
            fell = false;
        for (int i = 0; i < 25; i++)
        {
            await game.Server.Act(call => call.Player.Profile.Stamina = 100);
            var quest = battles[random.Next(battles.Count)];
            var created = await device.Post(ApiPath.QUEST_CREATE, new { quest_id = quest.id, party_number = 1 });
            await Fight(
                device,
                created.Battle,
                ally => ally.Skills[random.Next(ally.Skills.Count)],
                overDrive: true,
                (reply, before) =>
                {
                    Playback.Check(game.Server.World, reply, before);
                    var actions = reply.TurnResult.ActionResults;
                    chained |= actions.Exists(a => a.Rush && a.ActorId < 10);
                    inspired |= actions.Exists(a => a.Hirameki);
                    ailing |= actions.Exists(a => a.AdditionalEffects.Exists(e => !e.Invalid));
                    fell |= reply.Battle.Allies.Exists(a => a.Hp == 0);
                }
            );
        }
        // Guards against a run that proves nothing: over the 25 battles an ally chain, an effect
        // that took hold and a fallen ally must have occurred. Inspiration is only reported, not
        // required.
        Assert.True(chained && ailing && fell, $"chained {chained}, inspired {inspired}, ailing {ailing}, fell {fell}");
    }

    [Fact]
    public async Task A_battle_survives_a_restart_and_is_given_up_without_refund()
    {
        var device = await game.RichPlayer();
        int stamina = (await device.Post(ApiPath.PLAYER_INFO)).Stamina;
        var created = await device.Post(ApiPath.QUEST_CREATE, new { quest_id = LongBattle, party_number = 2 });
        var turn = await device.Post(ApiPath.QUEST_ATTACK, Command(created.Battle, a => a.Skills[0]), "turn-1");
        await game.Restart();
        // The same key with the same commands must bring back the first reply byte for byte, even
        // after the restart.
        Assert.Equal(
            Convert.ToBase64String(ApiJson.Write(turn)),
            Convert.ToBase64String(
                ApiJson.Write(await device.Post(ApiPath.QUEST_ATTACK, Command(created.Battle, a => a.Skills[0]), "turn-1"))
            )
        );
        // An equal turn number shows that the repeated request did not play a second turn.
        Assert.Equal(turn.Battle.Turn, (await device.Post(ApiPath.QUEST_STATUS)).Battle.Turn);
        Assert.NotNull((await device.Post(ApiPath.QUEST_RETIRE)).BattleResult);
        // Giving up twice is not refused; the second reply just has no result. Asking for the
        // status of the ended battle is refused.
        Assert.Null((await device.Post(ApiPath.QUEST_RETIRE)).BattleResult);
        Assert.Equal(4022, await device.Refused(ApiPath.QUEST_STATUS));
        Assert.Equal(4022, await device.Refused(ApiPath.QUEST_CREATE, new { quest_id = -1, party_number = 1 }));
        // The stamina was read before the battle was created, so a refund on giving up would make
        // the two values equal.
        Assert.True((await device.Post(ApiPath.PLAYER_INFO)).Stamina < stamina);
    }

    /// <summary>Who had reached him goes on as he has left off.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void A_battle_left_in_a_round_that_an_update_took_away_goes_on_with_the_boss(int left, bool isBossThere)
    {
        const int Boss = 100102061;
        var session = new FreePlayer(Habits.All, 1).PlayUntil(1).Session;
        session.Post(ApiPath.DEBUG_QUEST_CREATE, new { QuestId = Boss, PartyNumber = 1 });
        var battle = session.Player.Quests.Battle!;
        // The ids are noted before the battle is altered, as the list that must stand there again
        // in each case.
        var enemies = battle.Enemies.ConvertAll(enemy => enemy.EnemyId);
        (battle.Round, battle.Turn, battle.Enemies[0].Hp, battle.Allies[0].Hp) = (left, 5, 7, 1);
        // Without its first enemy the battle looks like one left in a round before the boss; with
        // it, like one left at the boss under a round number that no longer exists.
        if (!isBossThere)
            battle.Enemies.RemoveAt(0);

        var status = session.Post(ApiPath.QUEST_STATUS).Battle;
        // The round becomes 1 in each case, and the ally's 1 HP stays. With the boss present, turn
        // 5 and his 7 HP stay too; without him, the turn starts again at 1 and he comes with other
        // HP.
        Assert.Equal((1, isBossThere ? 5 : 1, 1), (status.Round, status.Turn, status.Allies[0].Hp));
        Assert.Equal(isBossThere, battle.Enemies[0].Hp == 7);
        Assert.Equal(enemies, battle.Enemies.ConvertAll(enemy => enemy.EnemyId));
    }
}

/// <summary>What the client's playback relies on, turn by turn.</summary>
static class Playback
{
    /// <summary>
    /// Replays the turn in the order of its actions and keeps the set of fallen enemies. Say 11 lay
    /// dead before and an action fells 12: a later action by or at 12 fails, and the reply must
    /// show 0 HP for exactly 11 and 12. Ids below 10 are allies, those above 10 enemies.
    /// </summary>
    public static void Check(World world, AttackQuest reply, StatusBattle before)
    {
        Assert.Equal(before.Allies.Select(a => a.MemberId), reply.Battle.Allies.Select(a => a.MemberId));
        Assert.Equal(before.Enemies.Select(e => e.MemberId), reply.Battle.Enemies.Select(e => e.MemberId));
        var fallen = before.Enemies.Where(e => e.Hp == 0).Select(e => e.MemberId).ToHashSet();
        CheckChains(reply.TurnResult.ActionResults);
        foreach (var action in reply.TurnResult.ActionResults.Where(a => !a.Disabled))
        {
            // Tested before this action's own kills are added, so an action may fell its main
            // target but not aim at one already down.
            Assert.DoesNotContain(action.ActorId, fallen);
            Assert.DoesNotContain(action.MainTargetId, fallen);
            Assert.NotNull(world.Get<Skill>(action.SkillId));
            Assert.Equal(action.AdditionalEffects.Count, action.AdditionalEffects.DistinctBy(e => e.TargetId).Count());
            foreach (var result in action.SkillResults)
                if (result.Kizetsu && result.TargetId > 10)
                    fallen.Add(result.TargetId);
            foreach (var effect in action.AdditionalEffects)
                if (effect.Kizetsu && effect.TargetId > 10)
                    fallen.Add(effect.TargetId);
        }
        // Effects at the end of the turn can also fell an enemy, so they are added before the
        // final comparison.
        foreach (var effect in reply.TurnResult.TurnEffects)
            if (effect.Kizetsu && effect.MemberId > 10)
                fallen.Add(effect.MemberId);
        // The fallen are sorted but the reply's enemies are not, so this also requires the reply
        // to list dead enemies by ascending id.
        Assert.Equal(fallen.Order(), reply.Battle.Enemies.Where(e => e.Hp == 0).Select(e => e.MemberId));
        Assert.All(reply.Battle.Allies, a => Assert.True(a.Bp is >= 0 and <= 20 && a.Lp >= 0 && a.Hp >= 0 && a.OdGauge is >= 0 and <= 100));
        // While the round goes on, a living enemy must stand at distance 1, so the front may not
        // stay empty once those in it have died.
        if (reply.Battle.LatestTurnResult == "continue")
            Assert.Contains(reply.Battle.Enemies, e => e.Hp > 0 && e.Distance == 1);
    }

    // At most one plain and one overdrive chain of allies, each numbered from 1 without a gap; no chain of one.
    static void CheckChains(List<CommandAction> actions)
    {
        // Numbers 1, 2, 3 in a row pass; 1, 2, 4 fail at the 4, whose predecessor would have to be
        // 3. A lone 1 fails as well: what follows is not 2, or the index runs past the list.
        // Chains of enemies are held to the same numbering.
        for (int i = 0; i < actions.Count; i++)
        {
            if (!actions[i].Rush)
                continue;
            if (actions[i].RushIndex > 1)
                Assert.Equal(actions[i].RushIndex - 1, actions[i - 1].RushIndex);
            else
                Assert.Equal(2, actions[i + 1].RushIndex);
        }
        // Chains are counted by their first link, and only those that an ally starts.
        var heads = actions.Where(a => a.Rush && a.RushIndex == 1 && a.ActorId < 10).ToList();
        Assert.True(heads.Count(a => a.OverDrive) <= 1 && heads.Count(a => !a.OverDrive) <= 1);
    }
}
