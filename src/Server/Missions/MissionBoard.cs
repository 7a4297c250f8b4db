using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Dojo;
using Orvane.Server.Organization;
using Orvane.Server.Players;
using Orvane.Server.Quests;

namespace Orvane.Server.Missions;

/// <summary>The missions that a player sees, with their progress.</summary>
static class MissionBoard
{
    const string EVER = "ever";

    // Records of missions have ids of their own.
    const int FIRST_RECORD = 1_000_000;

    /// <summary>A mission as it stands now, with the stretch of time that it counts.</summary>
    public sealed record Entry(MissionModel Row, MissionGoal Goal, string Stretch, int Count, bool Received)
    {
        public bool IsReceivable => Count >= Goal.Count && !Received;

        public Model.Api.Mission Record =>
            new()
            {
                Id = FIRST_RECORD + Row.id,
                MissionId = Row.id,
                IsCleared = Count >= Goal.Count,
                GaveRewards = Received,
                // The quest list reads an event's total points from its first mission, also when that is long cleared.
                Count = Goal.Deed == Deed.EventPoint ? Count : Math.Min(Count, Goal.Count),
                MaxCount = Goal.Count,
            };

        public Reward Reward =>
            new()
            {
                Type = (int)Row.reward_type,
                Id = Row.reward_id,
                Quantity = Row.reward_quantity,
            };
    }

    /// <summary>Counts something that the player has done.</summary>
    public static void Count(Call call, Deed deed, int subject, int times) =>
        call.Player.Missions.Count(Stretches(call), deed, subject, times);

    /// <summary>
    /// Begins the player's day. Forgets the days and weeks that are over, and runs of events when no clock can bring them back.
    /// </summary>
    public static void BeginDay(Call call, DateOnly day)
    {
        // Receiving some may earn another.
        while (Ending(call, day).FindAll(entry => entry.IsReceivable) is { Count: > 0 } earned)
        {
            foreach (var entry in earned)
                Presents.Send(call, entry.Reward, $"「{entry.Row.summary}」の分を、お預かりしていました。");
            MarkReceived(call, earned);
        }
        call.Player.Profile.Day = day.DayNumber;
        var present = Stretches(call).ToList();
        call.Player.Missions.Keep(stretch =>
            present.Contains(stretch) || RunStart(stretch) is { } start && !ShelfLife.IsLongOver(call, start.AddDays(Season.Days))
        );
    }

    /// <summary>Brings the names of stored runs up to date.</summary>
    public static void NameRuns(Call call)
    {
        foreach (var tab in call.World.Array<Model.Master.EventMissionTab>().Where(tab => !tab.is_daily))
        {
            var start = GameDay.Of(tab.start_at);
            // What never ends began at one moment for everybody, which is a day earlier or later in another time zone. Other runs are
            // named by another day when an update has moved them.
            call.Player.Missions.Rename(TabStretch(tab, start.AddDays(-1)), TabStretch(tab, start));
            call.Player.Missions.Rename(TabStretch(tab, start.AddDays(1)), TabStretch(tab, start));
        }
    }

    /// <summary>The missions of the days, weeks and events that are over when this day begins.</summary>
    static List<Entry> Ending(Call call, DateOnly day)
    {
        var last = Today(call);
        List<Entry> ending =
        [
            .. Entries(call, call.World.Array<DailyMission>(), Day(call)),
            .. GameDay.Monday(day) == GameDay.Monday(last) ? [] : Entries(call, call.World.Array<WeeklyMission>(), Week(call)),
        ];
        foreach (var tab in call.World.Array<Model.Master.EventMissionTab>())
        {
            var (start, end) = RunAt(tab, last);
            // The last day may be one that began after a run's end: by a clock that was then set back, the event went on.
            if (start <= last && (tab.is_daily ? last < end : end <= day))
                ending.AddRange(Entries(call, OfTab(call, tab), tab.is_daily ? Day(call) : TabStretch(tab, start)));
        }
        return ending;
    }

    /// <summary>
    /// The latest run of an event that had begun on a day. Its row may speak of a later one by now: they are whole seasons apart.
    /// </summary>
    static (DateOnly Start, DateOnly End) RunAt(Model.Master.EventMissionTab tab, DateOnly day)
    {
        DateOnly start = GameDay.Of(tab.start_at),
            end = GameDay.Of(tab.end_at);
        int back = Math.Max(0, start.DayNumber - day.DayNumber + Season.Days - 1) / Season.Days * Season.Days;
        return (start.AddDays(-back), end.AddDays(-back));
    }

    /// <summary>The stretch of the last run of an event that the player saw.</summary>
    public static string LastStretch(Call call, Model.Master.EventMissionTab tab) => TabStretch(tab, RunAt(tab, Today(call)).Start);

    /// <summary>Receiving counts for missions too.</summary>
    public static void MarkReceived(Call call, List<Entry> entries)
    {
        foreach (var entry in entries)
            call.Player.Missions.Received[entry.Row.id] = entry.Stretch;
        foreach (var kind in entries.GroupBy(entry => entry.Row is DailyMission))
            call.Did(Deed.MissionReceive, kind.Key ? MissionGoal.DAILY : 0, kind.Count());
    }

    /// <summary>Goes on with the present missions on an earlier day.</summary>
    public static void MoveBack(Call call, DateOnly day)
    {
        var (oldDay, oldWeek) = (Day(call), Week(call));
        call.Player.Profile.Day = day.DayNumber;
        call.Player.Missions.Rename(oldDay, Day(call));
        call.Player.Missions.Rename(oldWeek, Week(call));
    }

    public static MissionList List(Call call) =>
        new()
        {
            DailyMissions = Records(call, call.World.Array<DailyMission>(), Day(call)),
            WeeklyMissions = Records(call, call.World.Array<WeeklyMission>(), Week(call)),
            TotalMissions = Records(call, call.World.Array<TotalMission>(), EVER),
            EventMissionTabs =
            [
                .. RunningTabs(call)
                    .Select(tab => new Model.Api.EventMissionTab
                    {
                        EventMissionTabId = tab.id,
                        Missions = Records(call, OfTab(call, tab), TabStretch(call, tab)),
                    }),
            ],
        };

    public static List<Entry> All(Call call) =>
        [
            .. Entries(call, call.World.Array<DailyMission>(), Day(call)),
            .. Entries(call, call.World.Array<WeeklyMission>(), Week(call)),
            .. Entries(call, call.World.Array<TotalMission>(), EVER),
            .. RunningTabs(call).SelectMany(tab => Entries(call, OfTab(call, tab), TabStretch(call, tab))),
        ];

    static List<Model.Api.Mission> Records(Call call, IEnumerable<MissionModel> rows, string stretch) =>
        [.. Entries(call, rows, stretch).Select(entry => entry.Record)];

    static IEnumerable<Entry> Entries(Call call, IEnumerable<MissionModel> rows, string stretch)
    {
        var book = call.Player.Missions;
        bool IsReceived(int mission) => book.Received.GetValueOrDefault(mission) == stretch;
        foreach (var row in rows.OrderByDescending(row => row.priority))
        {
            if (call.World.MissionGoals.GetValueOrDefault(row.id) is not { } goal)
                continue;
            if (goal.PreviousMissionId != 0 && !IsReceived(goal.PreviousMissionId))
                continue;
            int count = book.Reached(stretch, goal.Deed, goal.Subject);
            // What was done all the same has earned its reward.
            if (count >= goal.Count || CanBeDone(call, row, goal))
                yield return new Entry(row, goal, stretch, count, IsReceived(row.id));
        }
    }

    static bool CanBeDone(Call call, MissionModel row, MissionGoal goal) =>
        (goal.OpenerQuestId == 0 || QuestProgress.Clears(call, goal.OpenerQuestId) > 0)
        // The long roads go on with the next companion or battle, a day's mission ends with the day.
        && (
            row is not DailyMission
            || goal.Deed switch
            {
                Deed.Episode => EpisodeCalls.HasUnread(call),
                Deed.StyleLevel => StyleCalls.CanEnhance(call),
                Deed.PlaceFilled => EmptyPlaces.CanBeFilled(call),
                _ => true,
            }
        );

    static IEnumerable<MissionModel> OfTab(Call call, Model.Master.EventMissionTab tab) =>
        tab.is_daily
            ? call.World.Array<EventDailyMission>().Where(mission => mission.event_mission_tab_id == tab.id)
            : call.World.Array<EventMission>().Where(mission => mission.event_mission_tab_id == tab.id);

    static IEnumerable<Model.Master.EventMissionTab> RunningTabs(Call call) =>
        call.World.Array<Model.Master.EventMissionTab>().Where(tab => tab.start_at <= call.Now && call.Now < tab.end_at);

    static IEnumerable<string> Stretches(Call call) =>
        RunningTabs(call).Select(tab => TabStretch(call, tab)).Concat([EVER, Day(call), Week(call)]).Distinct();

    static string Day(Call call) => $"day {Today(call):yyyy-MM-dd}";

    static string Week(Call call) => $"week {GameDay.Monday(Today(call)):yyyy-MM-dd}";

    static DateOnly Today(Call call) => DateOnly.FromDayNumber(call.Player.Profile.Day);

    /// <summary>Events return under the same ids, so the day on which a run begins tells it from others, in any time zone.</summary>
    static string TabStretch(Call call, Model.Master.EventMissionTab tab) =>
        tab.is_daily ? Day(call) : TabStretch(tab, GameDay.Of(tab.start_at));

    static string TabStretch(Model.Master.EventMissionTab tab, DateOnly start) => $"tab {tab.id} {start:yyyy-MM-dd}";

    /// <summary>When the run of an event began that this stretch counts; none for others.</summary>
    static DateOnly? RunStart(string stretch) =>
        stretch.Split(' ') is ["tab", _, var start] ? DateOnly.ParseExact(start, "yyyy-MM-dd") : null;
}
