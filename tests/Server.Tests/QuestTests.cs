using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Home;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

public class QuestTests(GameFixture game) : IClassFixture<GameFixture>
{
    [Fact]
    public async Task The_tutorial_s_battle_goes_on_and_leaves_the_player_alone()
    {
        var device = await game.NewPlayer();
        game.Server.Clock.Freeze();
        var before = ApiJson.Write(await device.Post(ApiPath.PLAYER_SUMMARY));
        var drawn = (await game.Server.Peek())!.Style(Model.TutorialRows.STYLE_ID)!;
        // Whatever is chosen: each skill, and each monster as the target.
        for (int choice = 0; choice < 9; choice++)
        {
            var battle = await device.Post(ApiPath.TUTORIAL_QUEST_CREATE);
            Assert.Equal((1, 1), (battle.Round, battle.Turn));
            for (int turn = 1; turn <= 2; turn++)
            {
                var commands = battle.Allies.Select(a => new
                {
                    actor_id = a.MemberId,
                    skill_id = a.Skills[Math.Min(choice % 3, a.Skills.Count - 1)].SkillId,
                    target_id = battle.Enemies[choice / 3].MemberId,
                    over_drive = false,
                });
                var reply = await device.Post(ApiPath.TUTORIAL_QUEST_ATTACK, new { turn, commands });
                Playback.Check(game.Server.World, reply, battle);
                Assert.Equal("continue", reply.Battle.LatestTurnResult);
                Assert.All(reply.Battle.Allies.Select(a => a.Hp).Concat(reply.Battle.Enemies.Select(e => e.Hp)), hp => Assert.True(hp > 0));

                var last = reply.TurnResult.ActionResults[^1];
                string course = string.Join(
                    ", ",
                    reply.TurnResult.ActionResults.Select(a => $"{a.ActorId}:{a.SkillId}{(a.Hirameki ? "!" : "")}{(a.Rush ? "+" : "")}")
                );
                Assert.True(
                    turn == 1 ? last.Hirameki : last.Rush && battle.Allies.Exists(a => a.MemberId == last.ActorId),
                    $"Choice {choice}, turn {turn}: {course}"
                );
                Assert.True(turn == 2 || last.SkillResults.Count == battle.Enemies.Count);
                // The player soon draws her, and has read that an inspiration is never forgotten.
                Assert.True(turn == 2 || drawn.SkillStatuses.Exists(skill => skill.SkillId == last.SkillId && skill.Mastered));
                Assert.All(last.SkillResults, result => Assert.True(result.Damage > 100, $"A blow of {result.Damage} counts for nothing."));
                battle = reply.Battle;
            }
        }
        Assert.Equal(Convert.ToBase64String(before), Convert.ToBase64String(ApiJson.Write(await device.Post(ApiPath.PLAYER_SUMMARY))));
        game.Server.Clock.Unfreeze();
    }

    [Fact]
    public async Task A_key_opens_a_closed_area_for_twenty_minutes()
    {
        var device = await game.RichPlayer();
        var world = game.Server.World;
        var area = world.Array<Area>().First(a => a.quest_category == QuestCategory.Daily && a.quest_key_id != 0);
        var clock = game.Server.Clock;
        while (area.open_days_of_week.Contains((int)GameDay.DayOfWeek(clock.Now)))
            clock.Shift(TimeSpan.FromDays(1));
        var quest = world.Array<DailyQuest>().First(q => q.area_id == area.id);
        object create = new { quest_id = quest.id, party_number = 1 };
        Task<int> RaiseRefused() => device.Refused(ApiPath.QUEST_DAILY_CLEAR_LIMIT_OVERFLOW, new { area_id = area.id });
        async Task<int> Jewels() => (await device.Post(ApiPath.PLAYER_SUMMARY)).Player.Free;

        Assert.Equal(4022, await device.Refused(ApiPath.QUEST_CREATE, create));
        int jewels = await Jewels();
        Assert.Equal((4000, jewels), (await RaiseRefused(), await Jewels()));
        var info = await device.Post(ApiPath.QUEST_DAILY_UNLOCK, new { area_id = area.id });
        Assert.Equal(20 * 60, info.ClosedAt - info.OpenedAt);
        await device.Post(ApiPath.QUEST_CREATE, create);
        Assert.Equal(1, (await device.Post(ApiPath.QUEST_DAILY_CLEAR_LIMIT_OVERFLOW, new { area_id = area.id })).OverflowCount);
        jewels = await Jewels();
        Assert.Equal(4000, await device.Refused(ApiPath.QUEST_DAILY_UNLOCK, new { area_id = area.id }));
        clock.Shift(TimeSpan.FromMinutes(21));
        Assert.Equal(4022, await device.Refused(ApiPath.QUEST_CREATE, create));
        Assert.Null((await device.Post(ApiPath.QUEST_INFO)).DailyAreas.Single(a => a.AreaId == area.id).ClosedAt);
        Assert.Equal((4000, jewels), (await RaiseRefused(), await Jewels()));
    }

    [Theory]
    [InlineData(0, 1), InlineData(1, 0)]
    public async Task A_clear_that_was_bought_and_not_used_is_paid_back_the_next_day(int used, int paidBack)
    {
        var device = await game.RichPlayer();
        var clock = game.Server.Clock;
        Area? area = null;
        while ((area = game.Server.World.Array<Area>().FirstOrDefault(IsOpenToday)) == null)
            clock.Shift(TimeSpan.FromDays(1));
        await device.Post(ApiPath.QUEST_DAILY_CLEAR_LIMIT_OVERFLOW, new { area_id = area.id });
        int presents = 0;
        await game.Server.Act(call =>
        {
            int quest = call.World.Array<DailyQuest>().First(quest => quest.area_id == area.id).id;
            for (int i = 0; i < area.daily_clear_limit + used; i++)
                Quests.QuestProgress.Count(call, quest);
            presents = call.Player.Presents.Boxes.Count;
        });

        for (int day = 1; day <= 2; day++)
        {
            clock.Shift(TimeSpan.FromDays(1));
            await game.Server.Act(call =>
                Assert.Equal(
                    Enumerable.Repeat(area.overflow_jewel, paidBack),
                    call.Player.Presents.Boxes.Skip(presents).Select(box => box.Quantity)
                )
            );
        }

        bool IsOpenToday(Area area) => area.daily_clear_limit > 0 && area.open_days_of_week.Contains((int)GameDay.DayOfWeek(clock.Now));
    }

    [Fact]
    public async Task A_new_month_ends_the_trials_and_pays_for_the_old_ones()
    {
        var device = await game.RichPlayer();
        var clock = game.Server.Clock;
        int area = game.Server.World.Array<TrialQuest>()[0].area_id;
        Assert.Single((await device.Post(ApiPath.QUEST_TRIAL_INFO, new { area_id = area })).TrialQuests);
        await game.Server.Act(call => Quests.QuestProgress.Count(call, call.World.Array<TrialQuest>()[0].id));
        Assert.Equal(2, (await device.Post(ApiPath.QUEST_TRIAL_INFO, new { area_id = area })).TrialQuests.Count);

        clock.Shift(TimeSpan.FromDays(31));
        var reset = await device.Post(ApiPath.QUEST_TRIAL_INFO, new { area_id = area });
        Assert.True(reset.TrialReset);
        Assert.Single(reset.TrialQuests);
        Assert.NotEmpty(reset.Rewards);
        Assert.False((await device.Post(ApiPath.QUEST_TRIAL_INFO, new { area_id = area })).TrialReset);

        // Who has won none hears nothing.
        clock.Shift(TimeSpan.FromDays(31));
        Assert.False((await device.Post(ApiPath.QUEST_TRIAL_INFO, new { area_id = area })).TrialReset);
        clock.Shift(TimeSpan.FromDays(-62));
    }

    [Fact]
    public async Task An_episode_pays_once()
    {
        var device = await game.RichPlayer();
        var episode = (await device.Post(ApiPath.PLAYER_STYLE_EPISODE_LIST)).StyleEpisodes[0];
        Assert.Null(episode.LastClearedAt);
        Assert.NotEmpty((await device.Post(ApiPath.PLAYER_STYLE_EPISODE_CLEAR, new { style_episode_id = episode.StyleEpisodeId })).Rewards);
        Assert.Empty((await device.Post(ApiPath.PLAYER_STYLE_EPISODE_CLEAR, new { style_episode_id = episode.StyleEpisodeId })).Rewards);
        Assert.NotNull((await device.Post(ApiPath.PLAYER_STYLE_EPISODE_LIST)).StyleEpisodes[0].LastClearedAt);
    }

    [Fact]
    public async Task Login_bonuses_come_once_a_day_and_the_regular_one_starts_again()
    {
        var device = await game.NewPlayer();
        var regular = game.Server.World.Array<Model.Master.LoginBonus>().Single(b => b.login_bonus_type == LoginBonusType.Regular).id;
        async Task<List<Model.Api.LoginBonus>> Visit() => (await device.Post(ApiPath.HOME_INFO)).LoginBonus;
        for (int day = 1; day <= 31; day++)
        {
            var bonuses = await Visit();
            Assert.Equal(day == 31 ? 1 : day, bonuses.Single(b => b.LoginBonusId == regular).DaysCount);
            if (day == 1)
                Assert.Empty(await Visit());
            game.Server.Clock.Shift(TimeSpan.FromDays(1));
        }
        game.Server.Clock.Shift(TimeSpan.FromDays(20));
        int comeback = game.Server.World.Array<Model.Master.LoginBonus>().Single(b => b.login_bonus_type == LoginBonusType.Comeback).id;
        Assert.Contains(await Visit(), b => b.LoginBonusId == comeback && b.DaysCount == 1);
        game.Server.Clock.Shift(TimeSpan.FromDays(-51));
    }

    [Fact]
    public async Task A_second_advance_ticket_adds_its_days_to_those_left_of_the_first()
    {
        await game.NewPlayer();
        var paid = new List<int>();
        await game.Server.Act(call =>
        {
            int ticket = call.World.Array<Model.Master.LoginBonus>().Single(b => b.login_bonus_type == LoginBonusType.Premium).id;
            void Buy() => LoginBonuses.Extend(call, ticket);
            void Visit(int days)
            {
                for (int day = 0; day < days; day++)
                {
                    call.Player.Logins.LastDay = 0;
                    paid.AddRange(LoginBonuses.Grant(call).Where(bonus => bonus.LoginBonusId == ticket).Select(bonus => bonus.DaysCount));
                }
            }
            Buy();
            Visit(3);
            Buy();
            Visit(40);
            Buy();
            Visit(1);
        });
        Assert.Equal([.. Enumerable.Range(1, 14), .. Enumerable.Range(1, 14), 1], paid);
    }
}
