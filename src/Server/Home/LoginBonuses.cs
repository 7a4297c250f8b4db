using Orvane.Model.Api;
using Orvane.Model.Master;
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

    /// <summary>The game day on which the player began each event's bonus.</summary>
    public Dictionary<int, int> Begun = [];
}

/// <summary>
/// Rewards for coming by, once a game day. Regular ones start again after their last day, the others end. An event's begins for
/// whoever comes while it is open, and then runs for him alone: long enough for all of its days if he comes on three days of four.
/// A new player's first day has the regular ones only: an event's begins for him on the next.
/// </summary>
static class LoginBonuses
{
    const int ABSENCE = 14;

    /// <summary>
    /// Grants what today brings and lists it; later calls of the day list nothing. First come the days on which the player was there without
    /// entering the town.
    /// </summary>
    public static List<Model.Api.LoginBonus> Grant(Call call)
    {
        var log = call.Player.Logins;
        int today = GameDay.Of(call.Now).DayNumber;
        if (log.LastDay >= today)
            return [];
        return
        [
            .. MissedDays(log, today).SelectMany(day => GrantDay(call, GameDay.StartOf(DateOnly.FromDayNumber(day)))),
            .. GrantDay(call, call.Now),
        ];
    }

    /// <summary>Those since the last bonuses. A new player has none: his begin with the town.</summary>
    static int[] MissedDays(LoginLog log, int today) =>
        log.LastDay == 0
            ? []
            :
            [
                // After a clock was set back, days that were paid before it look as if they came later.
                .. Enumerable.Reverse(log.RecentDays).TakeWhile(day => day > log.LastDay).Where(day => day < today).Distinct().Order(),
            ];

    /// <param name="time">On the day whose bonuses are given.</param>
    static List<Model.Api.LoginBonus> GrantDay(Call call, int time)
    {
        var log = call.Player.Logins;
        int today = GameDay.Of(time).DayNumber;
        bool isFirstDay = log.LastDay == 0;
        if (!isFirstDay && today - log.LastDay >= ABSENCE)
            Start(call, LoginBonusType.Comeback);
        foreach (var bonus in call.World.Array<Model.Master.LoginBonus>())
            if (bonus.login_bonus_type == LoginBonusType.Event)
                BeginIfOpen(call, bonus.id, time, isFirstDay ? today + 1 : today);
        (log.LastDay, log.Visits) = (today, log.Visits + 1);

        return
        [
            .. call
                .World.Array<Model.Master.LoginBonus>()
                .Where(bonus => IsRunning(call, bonus) && !(isFirstDay && bonus.login_bonus_type == LoginBonusType.Event))
                .OrderByDescending(bonus => bonus.display_priority)
                .Select(bonus => Advance(call, bonus, time))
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

    // Events return under the same ids.
    static void BeginIfOpen(Call call, int bonusId, int time, int firstDay)
    {
        var log = call.Player.Logins;
        int today = GameDay.Of(time).DayNumber;
        var period = call.World.Data.LoginBonuses.Find(period => period.LoginBonusId == bonusId);
        if (period == null || time < period.StartAt || time >= period.EndAt || today < EndOf(call, bonusId))
            return;
        // A first day that lies ahead was named by a wrong clock.
        int begun = log.Begun.GetValueOrDefault(bonusId);
        if (begun < GameDay.Of(period.StartAt).DayNumber || begun > today)
            (log.Begun[bonusId], log.Days[bonusId]) = (firstDay, 0);
    }

    /// <summary>The game day before which an event's bonus ends for the player, also when all of it was given.</summary>
    static int EndOf(Call call, int bonusId)
    {
        var log = call.Player.Logins;
        int days = Days(call, bonusId).Count;
        return log.Days.GetValueOrDefault(bonusId) < days ? log.Begun.GetValueOrDefault(bonusId) + (days * 4 + 2) / 3 : 0;
    }

    static void Start(Call call, LoginBonusType type)
    {
        foreach (var bonus in call.World.Array<Model.Master.LoginBonus>())
            if (bonus.login_bonus_type == type)
                call.Player.Logins.Days[bonus.id] = 0;
    }

    static List<LoginBonusDay> Days(Call call, int bonusId) =>
        [.. call.World.Array<LoginBonusDay>().Where(day => day.login_bonus_id == bonusId)];

    static bool IsRunning(Call call, Model.Master.LoginBonus bonus) =>
        bonus.login_bonus_type switch
        {
            LoginBonusType.Comeback or LoginBonusType.Premium => call.Player.Logins.Days.ContainsKey(bonus.id),
            LoginBonusType.Event => call.Player.Logins.LastDay < EndOf(call, bonus.id),
            _ => true,
        };

    static Model.Api.LoginBonus? Advance(Call call, Model.Master.LoginBonus bonus, int time)
    {
        var log = call.Player.Logins;
        var days = Days(call, bonus.id);
        int ends = bonus.login_bonus_type == LoginBonusType.Event ? EndOf(call, bonus.id) : 0;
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
        var result = new Model.Api.LoginBonus
        {
            LoginBonusId = bonus.id,
            DaysCount = reached,
            TotalDaysCount = log.Visits,
            GivenAt = time,
            EndAt = ends > 0 ? GameDay.StartOf(DateOnly.FromDayNumber(ends)) : null,
            StyleRewards = [],
        };
        foreach (var reward in today.rewards.Select(r => new Reward(r.type, r.id, r.quantity)))
            // Nobody can be asked whether what has no room may be lost.
            if (Rewards.IsEquipment(reward.GetType()) || Rewards.HasRoom(call, [reward]))
            {
                var gift = Rewards.Give(call, reward);
                result.StyleRewards.AddRange(gift.Styles);
                result.SendToPresentBox |= gift.SendToPresentBox;
            }
            else
            {
                Presents.Send(call, reward, "持ちきれなかったログインボーナスです。");
                result.SendToPresentBox = true;
            }
        return result;
    }
}
