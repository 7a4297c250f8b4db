using System.Text.Json;
using System.Text.RegularExpressions;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Gachas;
using Orvane.Server.Home;
using Orvane.Server.Missions;
using Orvane.Server.Players;
using Orvane.Server.Quests;
using Orvane.Server.Shops;

namespace Orvane.Server.Tests;

using Orvane.Model.Master;

/// <summary>Days that begin, events that return, and clocks that are set back.</summary>
public class ClockTests(GameFixture game) : IClassFixture<GameFixture>
{
    const int HOUR = 3600,
        DAY = 24 * HOUR,
        EVENT_SEASON = 28 * DAY;

    [Fact]
    public async Task A_daily_mission_counts_once_also_while_a_daily_event_runs()
    {
        SetClock(game.Server.World.Array<EventMissionTab>().First(tab => tab.is_daily).start_at + HOUR);
        await game.NewPlayer();

        await game.Server.Act(call => call.Did(Deed.QuestClear));

        Assert.Equal(1, await Reached(Deed.QuestClear));
    }

    [Fact]
    public async Task Only_daily_missions_count_for_the_mission_of_daily_missions()
    {
        var device = await game.NewPlayer();
        await game.Server.Act(call =>
        {
            Switches.BattleStaging.Unlock(call, 100102041);
            foreach (var deed in Enum.GetValues<Deed>())
                call.Did(deed, times: 5);
            call.Player.Missions.Pages.ForEach(page => page.Counts.Remove($"{(int)Deed.MissionReceive}:{MissionGoal.DAILY}"));
        });
        var missions = await device.Post(ApiPath.MISSION_LIST);

        await Receive(missions.WeeklyMissions.Concat(missions.TotalMissions));
        Assert.Equal(0, await Reached(Deed.MissionReceive));
        await Receive(missions.DailyMissions.Where(mission => mission.IsCleared).Take(2));
        Assert.Equal(2, await Reached(Deed.MissionReceive));

        Task Receive(IEnumerable<Model.Api.Mission> reached) =>
            device.Post(
                ApiPath.MISSION_RECEIVE,
                new { ids = reached.Where(mission => mission.IsCleared).Select(mission => mission.Id), force = true }
            );
    }

    [Fact]
    public async Task Each_run_of_an_event_is_new()
    {
        var world = game.Server.World;
        var quest = world.Quests.Values.OfType<EventQuest>().First(quest => quest.clear_limit == 1);
        var area = world.Row<Area>(quest.area_id);
        var tab = world.Array<EventMissionTab>().First(tab => !tab.is_daily && tab.start_at > Content.Rows.Calendar.AlwaysFrom);
        SetClock(Math.Max(area.start_at, tab.start_at) + HOUR);
        (area.end_at, tab.end_at) = (area.start_at + 10 * DAY, tab.start_at + 10 * DAY);
        await game.NewPlayer();
        await game.Server.Act(call =>
        {
            call.Did(Deed.QuestClear, times: 20);
            QuestProgress.Count(call, quest.id);
            Assert.Equal((1, 20), (QuestProgress.Clears(call, quest.id), EventCount(call)));
            // Earlier versions stored only the tab.
            call.Player.Profile.SaveVersion = 0;
            var book = call.Player.Missions;
            book.Rename(book.Pages.Find(page => page.Stretch.StartsWith($"tab {tab.id} "))!.Stretch, $"tab {tab.id}");
        });

        SetClock(game.Server.Clock.Now + DAY);
        await game.Server.Act(call => Assert.Equal(20, EventCount(call)));

        // A visit with a wrong date forgets nothing.
        const int TWO_YEARS = 26;
        MoveOn(TWO_YEARS);
        await game.Server.Act(call => Assert.Equal(0, EventCount(call)));
        MoveOn(-TWO_YEARS);
        await game.Server.Act(call => Assert.Equal(20, EventCount(call)));

        MoveOn(1);
        await game.Server.Act(call =>
        {
            Assert.Equal((0, 0), (QuestProgress.Clears(call, quest.id), EventCount(call)));
            Assert.True(QuestProgress.Count(call, quest.id));
        });

        void MoveOn(int seasons)
        {
            int time = seasons * EVENT_SEASON;
            SetClock(game.Server.Clock.Now + time);
            (area.start_at, area.end_at) = (area.start_at + time, area.end_at + time);
            (tab.start_at, tab.end_at) = (tab.start_at + time, tab.end_at + time);
        }

        int EventCount(Call call) =>
            MissionBoard
                .All(call)
                .Where(entry => entry.Row is EventMission row && row.event_mission_tab_id == tab.id && entry.Goal.Deed == Deed.QuestClear)
                .Max(entry => entry.Count);
    }

    /// <summary>Whoever comes back after weeks is asked whether to go on with it, when the rows already speak of the next run.</summary>
    [Fact]
    public async Task A_battle_that_is_finished_after_its_event_takes_nothing_from_the_next_run()
    {
        var world = game.Server.World;
        var quest = world.Quests.Values.OfType<EventQuest>().First(quest => quest is { clear_limit: 1, quest_type: QuestType.Battle });
        var area = world.Row<Area>(quest.area_id);
        var times = (area.start_at, area.end_at);
        SetClock(area.start_at + HOUR);
        var device = await game.RichPlayer();
        await Begin();

        (area.start_at, area.end_at) = (area.start_at + EVENT_SEASON, area.end_at + EVENT_SEASON);
        SetClock(area.start_at - DAY);
        AttackQuest turn;
        do
        {
            await device.Post(ApiPath.QUEST_STATUS);
            await Switches.ServerCommands.Run(game.Server, "battle win");
            turn = await device.Post(ApiPath.QUEST_ATTACK, new { commands = Enumerable.Range(1, 5).Select(Strike) });
        } while (turn.BattleResult == null);
        Assert.True(turn.QuestResult!.FirstClear);

        SetClock(area.start_at + HOUR);
        await Begin();
        (area.start_at, area.end_at) = times;

        Task Begin() => device.Post(ApiPath.QUEST_CREATE, new { quest_id = quest.id, party_number = 1 });
        static object Strike(int actor) =>
            new
            {
                actor_id = actor,
                skill_id = 0,
                target_id = 0,
                over_drive = false,
            };
    }

    [Fact]
    public async Task Draws_goods_and_login_bonuses_of_an_event_return_with_it()
    {
        var world = game.Server.World;
        var limited = world.Data.Gachas.First(plan => plan.Buttons.Exists(button => button.LimitCount == 3));
        var button = limited.Buttons.First(button => button.LimitCount == 3);
        var steps = world.Data.Gachas.First(plan => plan.Steps.Count > 0);
        var product = world.Array<ShopProduct>().First(product => product.shop_id == 11 && product.purchase_limit_count == 1);
        var shop = world.Row<Shop>(product.shop_id);
        var bonus = world.Data.LoginBonuses.First(period => period.StartAt > Content.Rows.Calendar.AlwaysFrom);
        int start = new[] { limited.Gacha.StartAt, steps.Gacha.StartAt, shop.start_at, bonus.StartAt }.Max();
        SetClock(start + HOUR);
        var device = await game.RichPlayer();
        await device.Post(ApiPath.GACHA_BUTTON_DRAW, new { gacha_button_id = button.GachaButtonId, gacha_version = 1 });
        await device.Post(
            ApiPath.GACHA_STEP_UP_BUTTON_DRAW,
            new { gacha_step_up_button_id = steps.Steps[0].Button.GachaStepUpButtonId, gacha_version = 1 }
        );
        await device.Post(ApiPath.SHOP_EVENT_PRODUCT_PURCHASE, new { product_id = product.id, purchase_count = 1 });
        await game.Server.Act(call => call.Player.Logins.LastDay = call.Player.Profile.Day - 1);
        await device.Post(ApiPath.HOME_INFO);
        Assert.Equal((1, 2, 1, 1), await Used());
        SetClock(start + DAY + HOUR);
        await device.Post(ApiPath.HOME_INFO);
        Assert.Equal((1, 2, 1, 2), await Used());

        SetClock(start + EVENT_SEASON + HOUR);
        foreach (var gacha in new[] { limited.Gacha, steps.Gacha })
            (gacha.StartAt, gacha.EndAt) = (gacha.StartAt + EVENT_SEASON, gacha.EndAt + EVENT_SEASON);
        (shop.start_at, shop.end_at) = (shop.start_at + EVENT_SEASON, shop.end_at + EVENT_SEASON);
        (bonus.StartAt, bonus.EndAt) = (bonus.StartAt + EVENT_SEASON, bonus.EndAt + EVENT_SEASON);
        await device.Post(ApiPath.HOME_INFO);
        Assert.Equal((0, 1, 0, 1), await Used());

        async Task<(int Draws, int Step, int Purchases, int BonusDay)> Used()
        {
            var used = (0, 0, 0, 0);
            await game.Server.Act(call =>
                used = (
                    GachaBoard.Drawn(call, limited, button),
                    GachaBoard.NextStep(call, steps).Button.StepNumber,
                    ProductLimits.Bought(call, product),
                    call.Player.Logins.Days[bonus.LoginBonusId]
                )
            );
            return used;
        }
    }

    /// <summary>It begins on a new player's second day, also when it is open only on the first.</summary>
    [Theory, InlineData(0), InlineData(17)]
    public async Task Whoever_comes_on_three_days_of_four_gets_all_of_an_events_calendar(int daysLate)
    {
        var world = game.Server.World;
        int Days(LoginBonus bonus) => world.Array<LoginBonusDay>().Count(day => day.login_bonus_id == bonus.id);
        var longest = world.Array<LoginBonus>().Where(bonus => bonus.login_bonus_type == LoginBonusType.Event).MaxBy(Days)!;
        var period = world.Data.LoginBonuses.First(period => period.LoginBonusId == longest.id);
        int start = period.StartAt + daysLate * DAY + HOUR,
            days = Days(longest);
        SetClock(start);
        var device = await game.NewPlayer();
        var first = await device.Post(ApiPath.HOME_INFO);
        int regular = world.Array<LoginBonus>().Single(bonus => bonus.login_bonus_type == LoginBonusType.Regular).id;
        Assert.Equal((regular, false), (Assert.Single(first.LoginBonus).LoginBonusId, first.HasNews));
        start += DAY;
        var given = new List<Model.Api.LoginBonus>();
        for (int day = 0; day < 2 * days; day++)
        {
            SetClock(start + day * DAY);
            if (day % 4 != 3)
                await game.Server.Act(call =>
                    given.AddRange(LoginBonuses.Grant(call).Where(one => one.LoginBonusId == period.LoginBonusId))
                );
        }
        Assert.Equal(Enumerable.Range(1, days), given.Select(one => one.DaysCount));
        Assert.All(given, one => Assert.Equal(start - HOUR + days * 4 / 3 * DAY, one.EndAt));
    }

    /// <param name="visits">Days from the first on, and whether they led into the town: "+" if so.</param>
    /// <param name="given">The days whose bonuses the last visit brought.</param>
    [Theory]
    [InlineData("0+ 1 3+", "1 3"), InlineData("0+ 1 2 3+", "1 2 3"), InlineData("0+ 3+", "3"), InlineData("0 1+", "1")]
    // With the clock set back for a day, ahead for a visit, and back by years.
    [InlineData("0+ 2 1 2 3+", "1 2 3"), InlineData("0+ 5 1+ 6+", "6"), InlineData("0+ 1+ 2+ -2300 3+", "3")]
    public async Task A_day_played_outside_the_town_brings_its_login_bonuses_with_the_next_visit(string visits, string given)
    {
        var world = game.Server.World;
        int regular = world.Array<LoginBonus>().Single(bonus => bonus.login_bonus_type == LoginBonusType.Regular).id;
        var calendar = world.Data.LoginBonuses.First(period => period.StartAt > Content.Rows.Calendar.AlwaysFrom);
        int start = calendar.StartAt + HOUR;
        SetClock(start);
        var device = await game.NewPlayer();
        List<Model.Api.LoginBonus> last = [];
        foreach (string visit in visits.Split(' '))
        {
            SetClock(start + int.Parse(visit.TrimEnd('+')) * DAY);
            await device.Post(ApiPath.PLAYER_INFO);
            if (visit.EndsWith('+'))
                last = (await device.Post(ApiPath.HOME_INFO)).LoginBonus;
        }
        Assert.Equal(given, Days(regular));
        // A new player's calendar begins on the day after his first in the town.
        Assert.Equal(visits.StartsWith("0+") ? given : "", Days(calendar.LoginBonusId));
        Assert.Empty((await device.Post(ApiPath.HOME_INFO)).LoginBonus);

        string Days(int id) =>
            string.Join(
                ' ',
                last.Where(one => one.LoginBonusId == id).Select(one => GameDay.Of(one.GivenAt).DayNumber - GameDay.Of(start).DayNumber)
            );
    }

    [Fact]
    public async Task A_login_bonus_for_which_there_is_no_room_waits_among_the_presents()
    {
        await game.NewPlayer();
        await game.Server.Act(call =>
        {
            int regular = call.World.Array<LoginBonus>().Single(bonus => bonus.login_bonus_type == LoginBonusType.Regular).id;
            var day = call
                .World.Array<LoginBonusDay>()
                .First(day => day.login_bonus_id == regular && day.rewards[0].type == (int)RewardType.StaminaPotion);
            var potion = day.rewards[0];
            Rewards.Give(call, new Reward(potion.type, potion.id, int.MaxValue));
            int held = Wallet.Held(call, RewardType.StaminaPotion, potion.id);
            call.Player.Logins.Days[regular] = day.day - 1;
            call.Player.Presents.Boxes.Clear();

            var given = LoginBonuses.Grant(call).Single(bonus => bonus.LoginBonusId == regular);
            Assert.Equal((day.day, true), (given.DaysCount, given.SendToPresentBox));
            var box = Assert.Single(Presents.Waiting(call));
            Assert.Equal((potion.type, potion.id, potion.quantity), (box.RewardType, box.RewardId, box.Quantity));
            Assert.Equal(held, Wallet.Held(call, RewardType.StaminaPotion, potion.id));
        });
    }

    [Fact]
    public async Task Rewards_that_were_earned_and_not_collected_wait_among_the_presents_when_their_day_is_over()
    {
        SetClock(Content.Rows.Calendar.AlwaysFrom + EVENT_SEASON);
        await game.NewPlayer();
        string[] daily = [.. game.Server.World.Array<DailyMission>().Select(mission => mission.summary).Order()];
        int before = 0;
        await game.Server.Act(call =>
        {
            foreach (var deed in Enum.GetValues<Deed>().Except([Deed.MissionReceive]))
                call.Did(deed, times: 30);
            before = Presents.Waiting(call).Count;
        });
        for (int day = 0; day < 2; day++)
        {
            SetClock(game.Server.Clock.Now + DAY);
            await game.Server.Act(call =>
                Assert.Equal(
                    daily,
                    Presents.Waiting(call).OrderBy(box => box.Id).Skip(before).Select(box => box.Message.Split('「', '」')[1]).Order()
                )
            );
        }
        SetClock(game.Server.Clock.Now + 7 * DAY);
        await game.Server.Act(call =>
            Assert.Contains(Presents.Waiting(call), box => box.Message.Contains(call.World.Array<WeeklyMission>()[0].summary))
        );
    }

    [Fact]
    public async Task The_days_episode_is_asked_for_while_one_is_unread_and_its_reward_waits_on_the_day_of_the_last()
    {
        var device = await game.NewPlayer();
        int[] episodes = [.. (await device.Post(ApiPath.PLAYER_STYLE_EPISODE_LIST)).StyleEpisodes.Select(one => one.StyleEpisodeId)];
        Assert.NotEmpty(episodes);
        Assert.Equal((0, false), await Asked());
        foreach (int episode in episodes)
            await device.Post(ApiPath.PLAYER_STYLE_EPISODE_CLEAR, new { style_episode_id = episode });
        Assert.Equal((1, false), await Asked());
        await Receive(Mission());
        Assert.Equal((1, true), await Asked());
        SetClock(game.Server.Clock.Now + DAY);
        Assert.Null(await Asked());

        // A mission that gives somebody with a story names only what follows it in its own list.
        var healer = game.Server.World.Array<EventMission>().First(row => row.reward_type == RewardType.Style);
        await game.Server.Act(call => call.Did(Deed.Draw, times: 10));
        Assert.Empty((await Receive(healer)).NewMissions);
        Assert.Equal((0, false), await Asked());

        MissionGoal GoalOf(int mission) => game.Server.World.MissionGoals[mission];
        MissionModel Mission() => game.Server.World.Array<DailyMission>().First(row => GoalOf(row.id).Deed == Deed.Episode);
        async Task<(int, bool)?> Asked() =>
            (await device.Post(ApiPath.MISSION_LIST)).DailyMissions.Find(one => one.MissionId == Mission().id) is { } asked
                ? (asked.Count, asked.GaveRewards)
                : null;
        async Task<MissionReceiveResult> Receive(MissionModel mission)
        {
            var list = await device.Post(ApiPath.MISSION_LIST);
            var listed = list.DailyMissions.Concat(list.EventMissionTabs.SelectMany(tab => tab.Missions));
            int id = listed.First(one => one.MissionId == mission.id).Id!.Value;
            return await device.Post(ApiPath.MISSION_RECEIVE, new { ids = new[] { id }, force = true });
        }
    }

    /// <summary>Also when the player comes back so late that the rows already speak of the next run.</summary>
    [Theory, InlineData(false, 0), InlineData(false, 1), InlineData(false, 3), InlineData(true, 0), InlineData(true, 1)]
    public async Task Rewards_of_an_event_that_were_not_collected_wait_among_the_presents_when_it_is_over(bool isDaily, int seasonsOn)
    {
        var world = game.Server.World;
        var tab = world.Array<EventMissionTab>().First(tab => tab.is_daily == isDaily);
        MissionModel[] missions = isDaily ? [.. world.Array<EventDailyMission>()] : [.. world.Array<EventMission>()];
        var mission = missions.First(one => world.MissionGoals[one.id] is { Deed: Deed.QuestClear });
        SetClock(tab.start_at + HOUR);
        await game.NewPlayer();
        await game.Server.Act(call => call.Did(Deed.QuestClear, times: world.MissionGoals[mission.id].Count));

        int run = seasonsOn * EVENT_SEASON;
        SetClock(tab.end_at + HOUR + run);
        (tab.start_at, tab.end_at) = (tab.start_at + run, tab.end_at + run);
        for (int day = 0; day < 3; day++)
        {
            await game.Server.Act(call => Assert.Single(Presents.Waiting(call), box => box.Message.Contains($"「{mission.summary}」")));
            SetClock(game.Server.Clock.Now + DAY);
        }
        (tab.start_at, tab.end_at) = (tab.start_at - run, tab.end_at - run);
    }

    /// <summary>The day on which the event ends had begun already, by a clock that was nine hours ahead.</summary>
    [Fact]
    public async Task Rewards_of_an_events_last_evening_wait_among_the_presents_after_the_clock_was_set_back()
    {
        var world = game.Server.World;
        var tab = world.Array<EventMissionTab>().First(tab => !tab.is_daily);
        var mission = world.Array<EventMission>().First(one => world.MissionGoals[one.id] is { Deed: Deed.QuestClear });
        SetClock(tab.end_at + HOUR);
        await game.NewPlayer();
        SetClock(tab.end_at - 8 * HOUR);
        await game.Server.Act(call => call.Did(Deed.QuestClear, times: world.MissionGoals[mission.id].Count));

        SetClock(tab.end_at + HOUR);
        await game.Server.Act(_ => { });
        for (int day = 1; day < 3; day++)
        {
            SetClock(tab.end_at + HOUR + day * DAY);
            await game.Server.Act(call => Assert.Single(Presents.Waiting(call), box => box.Message.Contains($"「{mission.summary}」")));
        }
    }

    /// <summary>By nine hours as between two systems on one machine, and by years after a wrong date.</summary>
    [Theory]
    [InlineData(9 * HOUR)]
    [InlineData(10 * DAY)]
    [InlineData(730 * DAY)]
    public async Task After_the_clock_was_set_back_all_goes_on_and_nothing_is_given_twice(int ahead)
    {
        // Eight in the evening, so that nine hours lead into the next game day.
        var evening = new DateTimeOffset(DateTime.Today.AddHours(20));
        int now = (int)evening.ToUnixTimeSeconds();
        SetClock(now + ahead);
        var device = await game.RichPlayer();
        int[] party = [.. (await device.Post(ApiPath.PLAYER_CHARACTER_LIST)).Characters.Take(5).Select(c => c.CharacterId)];
        int expedition = (await device.Post(ApiPath.DOJO_EXPEDITION_LIST)).Expeditions[0].ExpeditionId;
        int daily = game.Server.World.Array<Shop>().First(shop => shop.shop_type == ShopType.Daily).id;
        int style = (await device.Post(ApiPath.PLAYER_STYLE_LIST)).Styles[0].StyleId;
        await device.Post(ApiPath.DOJO_EXPEDITION_START, new { expedition_id = expedition, character_ids = party });
        await device.Post(ApiPath.DOJO_TRAINING_ASSIGN, new { trainings = new[] { new { style_id = style, position = 1 } } });
        await LineUp();
        int length = 0;
        var draw = game.Server.World.Data.Gachas.SelectMany(plan => plan.Buttons).First(button => button.IsDaily);
        await game.Server.Act(call =>
        {
            length = Length(call);
            call.Player.Shop.Daily.ForEach(slot => slot.SoldOut = true);
            call.Player.Logins.LastDay = 0;
            call.Player.Gachas.ByButton[draw.GachaButtonId] = new GachaLog.Uses { Count = 1, LastAt = call.Now };
            ProductLimits.Count(call, call.World.Array<ShopProduct>()[0], 1);
            Assert.NotEmpty(LoginBonuses.Grant(call));
            call.Player.Profile.Stamina = 10;
            call.Did(Deed.QuestClear);
            foreach (var entry in MissionBoard.All(call).Where(entry => entry.IsReceivable))
                call.Player.Missions.Received[entry.Row.id] = entry.Stretch;
        });

        // What goes on from now is saved with the first call, also when that only reads.
        SetClock(now);
        await device.Post(ApiPath.PLAYER_STYLE_LIST);
        Assert.Equal(now, (await game.Server.Peek())!.Dojo.Expeditions[0].StartAt);
        string state = JsonSerializer.Serialize(await game.Server.Peek(), new JsonSerializerOptions { IncludeFields = true });
        Assert.All(Regex.Matches(state, "\"Last\\w*At\":(\\d+)"), at => Assert.InRange(int.Parse(at.Groups[1].Value), 0, now + DAY));
        await game.Server.Act(call =>
        {
            Assert.Equal((10, now), (call.Player.Profile.Stamina, call.Player.Profile.StaminaUpdatedAt));
            Assert.Equal((now, length), (call.Player.Dojo.Expeditions[0].StartAt, Length(call)));
            Assert.Empty(LoginBonuses.Grant(call));
            Assert.DoesNotContain(MissionBoard.All(call), entry => entry.IsReceivable);
            Assert.Contains(MissionBoard.All(call), entry => entry.Row is WeeklyMission && entry.Count > 0);
        });

        Assert.All(await LineUp(), slot => Assert.True(slot.SoldOut));

        SetClock(now + HOUR);
        await game.Server.Act(call => Assert.Equal(10 + HOUR / Stamina.SECONDS_PER_POINT, call.Player.Profile.Stamina));
        Assert.Equal(HOUR, (await device.Post(ApiPath.DOJO_TRAINING_RESULT)).TrainingTime);

        // The day after tomorrow brings new gifts, however far ahead the clock was.
        SetClock(now + 2 * DAY);
        Assert.All(await LineUp(), slot => Assert.False(slot.SoldOut));
        await game.Server.Act(call =>
        {
            Assert.NotEmpty(LoginBonuses.Grant(call));
            call.Did(Deed.QuestClear);
            Assert.Contains(MissionBoard.All(call), entry => entry.IsReceivable && entry.Row is DailyMission);
        });

        async Task<List<DailyShopLineup>> LineUp() =>
            (await device.Post(ApiPath.SHOP_DAILY_PRODUCT_LIST, new { shop_id = daily })).Products;

        static int Length(Call call) => call.Player.Dojo.Expeditions[0] is var one ? one.EndAt!.Value - one.StartAt!.Value : 0;
    }

    /// <summary>By hours as after a flight to the west, by years after a flat battery or a wrong date.</summary>
    [Theory]
    [InlineData(-9 * HOUR), InlineData(-2300 * DAY), InlineData(40 * DAY), InlineData(730 * DAY)]
    public async Task A_wrong_clock_costs_neither_event_points_nor_presents(int error)
    {
        var point = game.Server.World.Array<EventPoint>().First(row => row.expired_at > 0);
        int end = point.expired_at,
            now = end - 12 * DAY,
            presents = 0;
        SetClock(now);
        await game.NewPlayer();
        await game.Server.Act(call =>
        {
            Give(call, 10);
            presents = Presents.Waiting(call).Count;
        });

        SetClock(now + error);
        point.expired_at += (int)Math.Floor((double)error / EVENT_SEASON) * EVENT_SEASON;
        await game.Server.Act(call =>
        {
            Assert.Equal(0, Wallet.Held(call, RewardType.EventPoint, point.id));
            Give(call, 3);
            Presents.Tidy(call, 0);
        });

        SetClock(now + HOUR);
        point.expired_at = end;
        await game.Server.Act(call =>
        {
            Assert.Equal(10, Wallet.Held(call, RewardType.EventPoint, point.id));
            Assert.Equal(presents, Presents.Waiting(call).Count);
        });

        // What a player has left when the run is over is kept for a month of play.
        for (int day = 0; day <= 50; day++)
        {
            SetClock(end + day * DAY);
            await game.Server.Act(call =>
            {
                Presents.Tidy(call, 0);
                Assert.Equal(0, Wallet.Held(call, RewardType.EventPoint, point.id));
                Assert.Equal(day < 30, call.Player.Bag.Hidden.Exists(hidden => hidden.End == end));
            });
        }
        await game.Server.Act(call => Assert.Empty(call.Player.Presents.Boxes));

        void Give(Call call, int points) => Rewards.Give(call, new Reward(RewardType.EventPoint, point.id, points));
    }

    /// <summary>By years after a flat battery or a wrong date. After a flight to the west an event begins later.</summary>
    [Theory]
    [InlineData(-2300 * DAY, 0), InlineData(40 * DAY, 0), InlineData(730 * DAY, 0), InlineData(0, 19 * HOUR)]
    public async Task A_wrong_clock_costs_no_progress_in_an_event(int error, int flight)
    {
        var world = game.Server.World;
        var quest = world.Quests.Values.OfType<EventQuest>().First(quest => quest.clear_limit == 1);
        var area = world.Row<Area>(quest.area_id);
        var steps = world.Data.Gachas.First(plan => plan.Steps.Count > 0);
        var bonus = world.Data.LoginBonuses.First(period => period.StartAt > Content.Rows.Calendar.AlwaysFrom);
        var startDash = world.Data.Gachas.SelectMany(plan => plan.Buttons).First(button => button.StartDashHours > 0);
        var product = world.Array<ShopProduct>().First(product => product.shop_id == 11 && product.purchase_limit_count == 1);
        var shop = world.Row<Shop>(product.shop_id);
        int shopStart = shop.start_at;
        var (areaTimes, stepTimes, bonusTimes) = (
            (area.start_at, area.end_at),
            (steps.Gacha.StartAt, steps.Gacha.EndAt),
            (bonus.StartAt, bonus.EndAt)
        );
        int start = new[] { area.start_at, steps.Gacha.StartAt, bonus.StartAt, shop.start_at, product.start_at }.Max();
        area.start_at = steps.Gacha.StartAt = bonus.StartAt = shop.start_at = start;
        area.end_at = steps.Gacha.EndAt = bonus.EndAt = area.start_at + 10 * DAY;
        int now = area.start_at + HOUR;
        SetClock(now);
        var device = await game.RichPlayer();
        await game.Server.Act(call =>
        {
            QuestProgress.Count(call, quest.id);
            ProductLimits.Count(call, product, 1);
            call.Player.Logins.LastDay = call.Player.Profile.Day - 1;
        });
        await device.Post(
            ApiPath.GACHA_STEP_UP_BUTTON_DRAW,
            new { gacha_step_up_button_id = steps.Steps[0].Button.GachaStepUpButtonId, gacha_version = 1 }
        );
        await device.Post(ApiPath.HOME_INFO);
        Assert.Equal((1, 1, 2, 1), await Reached());

        int otherRun = (int)Math.Floor((double)error / EVENT_SEASON) * EVENT_SEASON;
        MoveRuns(otherRun);
        SetClock(now + error);
        await device.Post(ApiPath.HOME_INFO);
        MoveRuns(flight - otherRun);
        SetClock(now + DAY);
        await device.Post(ApiPath.HOME_INFO);
        Assert.Equal((1, 1, 2, 2), await Reached());

        // The other tests use these rows, too.
        (area.start_at, area.end_at) = areaTimes;
        (steps.Gacha.StartAt, steps.Gacha.EndAt) = stepTimes;
        (bonus.StartAt, bonus.EndAt) = bonusTimes;
        shop.start_at = shopStart;

        void MoveRuns(int seconds)
        {
            (area.start_at, area.end_at) = (area.start_at + seconds, area.end_at + seconds);
            (steps.Gacha.StartAt, steps.Gacha.EndAt) = (steps.Gacha.StartAt + seconds, steps.Gacha.EndAt + seconds);
            (bonus.StartAt, bonus.EndAt) = (bonus.StartAt + seconds, bonus.EndAt + seconds);
            shop.start_at += seconds;
        }

        async Task<(int Clears, int Bought, int Step, int BonusDay)> Reached()
        {
            var reached = (0, 0, 0, 0);
            await game.Server.Act(call =>
            {
                Assert.InRange(GachaBoard.LeftSeconds(call, startDash)!.Value, 1, startDash.StartDashHours!.Value * HOUR);
                reached = (
                    QuestProgress.Clears(call, quest.id),
                    ProductLimits.Bought(call, product),
                    GachaBoard.NextStep(call, steps).Button.StepNumber,
                    call.Player.Logins.Days[bonus.LoginBonusId]
                );
            });
            return reached;
        }
    }

    /// <summary>The moment at which it began is on another day there, and the game's rows name it by the same second.</summary>
    [Theory, InlineData(-9), InlineData(9)]
    public async Task A_journey_costs_nothing_in_an_event_that_never_ends(int hours)
    {
        var world = game.Server.World;
        var tab = world.Array<EventMissionTab>().Single(tab => tab.start_at == Content.Rows.Calendar.AlwaysFrom);
        int start = tab.start_at,
            home = start + (hours < 0 ? 9 * HOUR : 0);
        var mission = world
            .Array<EventMission>()
            .First(one => one.event_mission_tab_id == tab.id && world.MissionGoals[one.id].Deed == Deed.BattleWin);
        tab.start_at = home;
        await game.NewPlayer();
        await game.Server.Act(call =>
        {
            call.Did(Deed.BattleWin, times: 30);
            MissionBoard.MarkReceived(call, [Entry(call)]);
        });

        for (int trip = 1; trip <= 2; trip++)
        {
            tab.start_at = trip % 2 == 0 ? home : home + hours * HOUR;
            await game.Server.Act(call =>
            {
                Assert.Equal(
                    (29 + trip, true),
                    (call.Player.Missions.Reached(Entry(call).Stretch, Deed.BattleWin, 0), Entry(call).Received)
                );
                call.Did(Deed.BattleWin);
            });
        }
        tab.start_at = start;

        MissionBoard.Entry Entry(Call call) => MissionBoard.All(call).Single(entry => entry.Row.id == mission.id);
    }

    /// <summary>It stands still, so that a slow machine's seconds don't count.</summary>
    void SetClock(int time)
    {
        game.Server.Clock.Freeze();
        game.Server.Clock.Set(DateTimeOffset.FromUnixTimeSeconds(time));
    }

    /// <summary>How far the newest player's daily missions of this deed are.</summary>
    async Task<int> Reached(Deed deed)
    {
        int count = 0;
        await game.Server.Act(call =>
            count = MissionBoard.All(call).Where(entry => entry.Row is DailyMission && entry.Goal.Deed == deed).Max(entry => entry.Count)
        );
        return count;
    }
}
