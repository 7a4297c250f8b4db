using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Quests;

/// <summary>What the player did for a daily area: extra clears bought today, and the window that a key has opened.</summary>
sealed class AreaRecord
{
    public int Overflow,
        OverflowDay;
    public int? OpenedAt,
        ClosedAt;
}

/// <summary>Areas that open by weekday or key, for so many clears a day.</summary>
static class DailyAreas
{
    const int KEY_SECONDS = Model.QuestFormula.KEY_MINUTES * 60;

    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.QUEST_DAILY_UNLOCK, Unlock);
        endpoints.Change(ApiPath.QUEST_DAILY_CLEAR_LIMIT_OVERFLOW, Overflow);
    }

    // A window that is over would bar the area, so it is no longer told.
    public static DailyAreaInfo Info(Call call, Area area)
    {
        var record = call.Player.Quests.Areas.GetValueOrDefault(area.id);
        bool isOpenByKey = record?.ClosedAt > call.Now;
        return new DailyAreaInfo
        {
            AreaId = area.id,
            OverflowCount = Bought(call, area),
            ClearCount = call
                .World.Array<DailyQuest>()
                .Where(quest => quest.area_id == area.id)
                .Sum(quest => QuestProgress.ClearsToday(call, quest.id)),
            OpenedAt = isOpenByKey ? record!.OpenedAt : null,
            ClosedAt = isOpenByKey ? record!.ClosedAt : null,
        };
    }

    public static bool IsOpen(Call call, Area area)
    {
        var record = call.Player.Quests.Areas.GetValueOrDefault(area.id);
        return AreaRules.IsDailyOpen(area, record?.OpenedAt, record?.ClosedAt, GameDay.DayOfWeek(call.Now), call.Now);
    }

    public static bool HasClearsLeft(Call call, Area area) => AreaRules.HasClearsLeft(area, Info(call, area));

    static int Bought(Call call, Area area) =>
        call.Player.Quests.Areas.GetValueOrDefault(area.id) is { } record && record.OverflowDay >= GameDay.Of(call.Now).DayNumber
            ? record.Overflow
            : 0;

    /// <summary>Gives back what was paid for clears to which the player didn't come before the area closed for the day.</summary>
    public static void BeginDay(Call call, DateOnly today)
    {
        foreach (var (id, record) in call.Player.Quests.Areas)
        {
            if (record.Overflow == 0 || record.OverflowDay >= today.DayNumber || call.World.Get<Area>(id) is not { } area)
                continue;
            var cleared = call
                .World.Array<DailyQuest>()
                .Where(quest => quest.area_id == id)
                .Select(quest => call.Player.Quests.Cleared.GetValueOrDefault(quest.id))
                .OfType<QuestRecord>()
                .ToLookup(quest => GameDay.Of(quest.LastClearedAt).DayNumber - record.OverflowDay, quest => quest.Today);
            int unused = Math.Min(record.Overflow, area.daily_clear_limit + record.Overflow - cleared[0].Sum());
            record.Overflow = 0;
            // Clears of a later day hide those of its own: after a journey to the east, or in a save of an earlier version.
            if (unused > 0 && !cleared.Any(day => day.Key > 0))
                Presents.Send(
                    call,
                    new Reward(RewardType.GeneralResource, RewardConstant.FREE_JEWEL_ID, unused * area.overflow_jewel),
                    "使わなかったクリア回数のジュエルを、お返しします。"
                );
        }
    }

    static (Area Area, AreaRecord Record) Find(Call call, int areaId)
    {
        var area = call.World.Get<Area>(areaId);
        Refusal.Unless(area?.quest_category == QuestCategory.Daily, "This is no daily area.");
        var records = call.Player.Quests.Areas;
        if (!records.TryGetValue(areaId, out var record))
            records[areaId] = record = new AreaRecord();
        return (area!, record);
    }

    static DailyAreaInfo Unlock(Call call, AreaRequest request)
    {
        var (area, record) = Find(call, request.AreaId);
        Refusal.Unless(area.quest_key_id != 0 && !IsOpen(call, area), "The area needs no key.");
        Wallet.Pay(call, RewardType.QuestKey, area.quest_key_id, area.quest_key_quantity);
        (record.OpenedAt, record.ClosedAt) = (call.Now, call.Now + KEY_SECONDS);
        return Info(call, area);
    }

    static DailyAreaInfo Overflow(Call call, AreaRequest request)
    {
        var (area, record) = Find(call, request.AreaId);
        int bought = Bought(call, area);
        Refusal.Unless(IsOpen(call, area), "The area is closed.");
        Refusal.Unless(bought < area.overflow_limit, "No more clears are sold today.");
        Wallet.Pay(call, Currency.Jewel, area.overflow_jewel);
        (record.Overflow, record.OverflowDay) = (bought + 1, GameDay.Of(call.Now).DayNumber);
        return Info(call, area);
    }
}
