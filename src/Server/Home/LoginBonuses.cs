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
    public Dictionary<int, int> Days = [];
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

    /// <summary>Starts a bonus that a purchase or a return brings.</summary>
    public static void Start(Call call, int bonusId) => call.Player.Logins.Days[bonusId] = 0;

    static void Start(Call call, LoginBonusType type)
    {
        foreach (var bonus in call.World.Array<Model.Master.LoginBonus>())
            if (bonus.login_bonus_type == type)
                Start(call, bonus.id);
    }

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
        var days = call.World.Array<LoginBonusDay>().Where(day => day.login_bonus_id == bonus.id).ToList();
        bool isTotal = bonus.login_bonus_type == LoginBonusType.Total;
        int reached = isTotal ? log.Visits : log.Days.GetValueOrDefault(bonus.id) + 1;
        if (bonus.login_bonus_type == LoginBonusType.Regular && reached > days.Max(day => day.day))
            reached = 1;
        log.Days[bonus.id] = reached;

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
