using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Quests;

/// <summary>Lets players into quests: whether one is open, and what it costs.</summary>
static class QuestGate
{
    /// <summary>The quest, when this player may start it now.</summary>
    public static QuestModel Enter(Call call, int questId)
    {
        var quest = call.World.Quests.GetValueOrDefault(questId);
        Refusal.Unless(quest != null && QuestProgress.IsAvailable(call, quest), $"Quest {questId} is not open.", Code.NoBattle);
        var area = call.World.Get<Area>(quest!.area_id);
        Refusal.Unless(area == null || IsOpen(call, area), "The area is closed.", Code.NoBattle);
        Refusal.Unless(
            quest.clear_limit == 0 || QuestProgress.Clears(call, quest.id) < quest.clear_limit,
            "The quest is used up.",
            Code.NoBattle
        );
        return quest;
    }

    public static void Pay(Call call, QuestModel quest)
    {
        if (quest.QuestCategory == QuestCategory.Explore && quest.quest_ticket_id != 0)
            Wallet.Pay(call, RewardType.QuestTicket, quest.quest_ticket_id, quest.quest_ticket_quantity);
        else
            Wallet.PayStamina(call, QuestFormula.Stamina(quest, CampaignEffects(call, quest.area_id), call.World.Array<CampaignEffect>()));
    }

    /// <summary>The effects in force for an area; the first campaign that names it decides, even when it is over.</summary>
    public static IReadOnlyList<int> CampaignEffects(Call call, int areaId) =>
        call.World.Array<Campaign>().FirstOrDefault(campaign => campaign.area_ids.Contains(areaId)) is { } campaign
        && campaign.start_at <= call.Now
        && call.Now <= campaign.end_at
            ? campaign.campaign_effect_ids
            : [];

    static bool IsOpen(Call call, Area area) =>
        area.quest_category switch
        {
            QuestCategory.Event => AreaRules.IsInWindow(area.start_at, area.end_at, call.Now),
            QuestCategory.Daily => DailyAreas.IsOpen(call, area) && DailyAreas.HasClearsLeft(call, area),
            _ => true,
        };
}
