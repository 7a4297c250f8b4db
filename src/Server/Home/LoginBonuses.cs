using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Home;

/// <summary>How far the player has come in each login bonus.</summary>
sealed class LoginLog
{
    /// <summary>The game day up to which bonuses have been given.</summary>
    public int LastDay;

    /// <summary>The start of the last login window whose ticket was sent, in Unix seconds.</summary>
    public int LastWindowAt;
    public int Visits;

    /// <summary>The last game days on which the player came, by the clock of that time.</summary>
    public List<int> RecentDays = [];

    /// <summary>The day reached in each bonus. Below 1, that many days are left of an earlier purchase, before the bonus begins anew.</summary>
    public Dictionary<int, int> Days = [];

    /// <summary>The run of its event, named by its start, to which the day of a bonus belongs.</summary>
    public Dictionary<int, int> Runs = [];

    /// <summary>The days reached in other runs: a date may have been wrong.</summary>
    public List<OtherRun> OtherRuns = [];

    public sealed class OtherRun
    {
        public int BonusId,
            Start,
            Day;
    }
}

/// <summary>Rewards for coming by, once a game day. Regular ones start again after their last day, the others end.</summary>
static class LoginBonuses
{
    const int ABSENCE = 14;

    /// <summary>Grants what today brings and lists it; later calls of the day list nothing.</summary>
    public static List<Model.Api.LoginBonus> Grant(Call call)
    {
        var log = call.Player.Logins;
        int today = GameDay.Of(call.Now).DayNumber;
        if (log.LastDay >= today)
            return [];
        if (log.LastDay != 0 && today - log.LastDay >= ABSENCE)
            Start(call, LoginBonusType.Comeback);
        foreach (var period in call.World.Data.LoginBonuses)
            if (period.StartAt <= call.Now)
                TurnTo(log, period.LoginBonusId, period.StartAt);
        log.OtherRuns.RemoveAll(run => ShelfLife.IsLongOver(call, GameDay.Of(run.Start).AddDays(Season.Days)));
        (log.LastDay, log.Visits) = (today, log.Visits + 1);

        return
        [
            .. call
                .World.Array<Model.Master.LoginBonus>()
                .Where(bonus => IsRunning(call, bonus))
                .OrderByDescending(bonus => bonus.display_priority)
                .Select(bonus => Advance(call, bonus))
                .OfType<Model.Api.LoginBonus>(),
        ];
    }

    /// <summary>Adds a bonus that was paid for to what is left of an earlier one.</summary>
    public static void Extend(Call call, int bonusId)
    {
        var reached = call.Player.Logins.Days;
        int last = Days(call, bonusId).Max(day => day.day);
        reached[bonusId] = Math.Min(0, reached.GetValueOrDefault(bonusId, last) - last);
    }

    /// <summary>Events return under the same ids. Each run begins anew, or goes on where it was left.</summary>
    static void TurnTo(LoginLog log, int bonusId, int start)
    {
        int last = log.Runs.GetValueOrDefault(bonusId);
        log.Runs[bonusId] = start;
        // Older saves don't name the run.
        if (last == 0 ? GameDay.Of(start).DayNumber <= log.LastDay : Season.IsSameRun(last, start))
            return;
        if (log.Days.Remove(bonusId, out int reached) && last != 0)
            log.OtherRuns.Add(
                new()
                {
                    BonusId = bonusId,
                    Start = last,
                    Day = reached,
                }
            );
        if (log.OtherRuns.Find(run => run.BonusId == bonusId && Season.IsSameRun(run.Start, start)) is not { } same)
            return;
        log.OtherRuns.Remove(same);
        log.Days[bonusId] = same.Day;
    }

    static void Start(Call call, LoginBonusType type)
    {
        foreach (var bonus in call.World.Array<Model.Master.LoginBonus>())
            if (bonus.login_bonus_type == type)
                call.Player.Logins.Days[bonus.id] = 0;
    }

    static List<LoginBonusDay> Days(Call call, int bonusId) =>
        [.. call.World.Array<LoginBonusDay>().Where(day => day.login_bonus_id == bonusId)];

    static bool IsRunning(Call call, Model.Master.LoginBonus bonus)
    {
        if (bonus.login_bonus_type is LoginBonusType.Comeback or LoginBonusType.Premium)
            return call.Player.Logins.Days.ContainsKey(bonus.id);
        return call.World.Data.LoginBonuses.Find(period => period.LoginBonusId == bonus.id) is not { } period
            || period.StartAt <= call.Now && call.Now < period.EndAt;
    }

    static Model.Api.LoginBonus? Advance(Call call, Model.Master.LoginBonus bonus)
    {
        var log = call.Player.Logins;
        var days = Days(call, bonus.id);
        bool isTotal = bonus.login_bonus_type == LoginBonusType.Total;
        int reached = isTotal ? log.Visits : log.Days.GetValueOrDefault(bonus.id) + 1;
        if (bonus.login_bonus_type == LoginBonusType.Regular && reached > days.Max(day => day.day))
            reached = 1;
        log.Days[bonus.id] = reached;
        while (reached < 1)
            reached += days.Max(day => day.day);

        var today = days.Find(day => day.day == reached);
        if (today == null)
            return null;
        Rewards.Give(call, today.rewards.Select(r => new Reward(r.type, r.id, r.quantity)));
        return new Model.Api.LoginBonus
        {
            LoginBonusId = bonus.id,
            DaysCount = reached,
            TotalDaysCount = log.Visits,
        };
    }
}
