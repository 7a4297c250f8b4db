using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane;

/// <summary>What can keep a player from starting a quest.</summary>
public enum QuestObstacle
{
    /// <summary>The quest can't be cleared again.</summary>
    UsedUp,

    /// <summary>The area was cleared as often as it may be today.</summary>
    DayLimit,
    Closed,
    Stamina,
    Tickets,
}

/// <summary>Whether a quest may start. Each screen asks in its own order and tells the answer in its own words.</summary>
public static class QuestObstacles
{
    /// <summary>The first of the named obstacles that is there.</summary>
    /// <param name="today">The area's clears, when it counts them.</param>
    public static QuestObstacle? Find(
        IQuest quest,
        bool isClosed,
        DailyAreaInfo? today,
        PlayerDataStore player,
        params ReadOnlySpan<QuestObstacle> order
    )
    {
        foreach (var obstacle in order)
            if (
                obstacle switch
                {
                    QuestObstacle.UsedUp => quest.ClearLimit > 0 && quest.TotalClearCount >= quest.ClearLimit,
                    QuestObstacle.DayLimit => AreaContainer.Get(quest.AreaId) is { } area && !AreaRules.HasClearsLeft(area, today),
                    QuestObstacle.Closed => isClosed,
                    QuestObstacle.Stamina => player.PlayerStamina.Value < quest.StaminaNow(),
                    _ => quest.CostsTickets() && QuestUtil.IsItemShortage(quest.QuestTicketQuantity, player.TicketsFor(quest)),
                }
            )
                return obstacle;
        return null;
    }

    /// <summary>Whether an area that the map lists can't be played now. Areas that never close have no closing time, and closed ones neither.</summary>
    public static bool IsClosed(this Area area) => !area.IsOpen || IsOver(area.ClosedAt);

    public static bool IsOver(int? closesAt) => closesAt is > 0 and var time && time <= TimeManager.ClientTimeStamp;

    /// <summary>Whether the quest is paid with tickets instead of stamina.</summary>
    public static bool CostsTickets(this IQuest quest) => quest is { QuestCategory: QuestCategory.Explore, QuestTicketId: not 0 };

    /// <summary>The player's stack of the quest's tickets, if any.</summary>
    public static ItemRef? TicketsFor(this PlayerDataStore player, IQuest quest) =>
        player.FindItem(RewardType.QuestTicket, quest.QuestTicketId);
}
