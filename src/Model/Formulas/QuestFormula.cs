using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>What a quest costs and what it gives more during campaigns, as banners show it and the server reckons.</summary>
public static class QuestFormula
{
    /// <summary>How long a key keeps a closed area open.</summary>
    public const int KEY_MINUTES = 20;

    /// <summary>The stamina that a quest costs; the first stamina effect of the table counts.</summary>
    public static int Stamina(int stamina, IReadOnlyList<int> campaignEffectIds, IEnumerable<CampaignEffect> effects) =>
        StaminaEffect(campaignEffectIds, effects) is { } campaign ? (int)MathF.Floor(stamina / campaign.rate) : stamina;

    /// <summary>What playing a quest takes. Trials and festivals have no campaigns.</summary>
    public static int Stamina(IQuest quest, IReadOnlyList<int> campaignEffectIds, IEnumerable<CampaignEffect> effects) =>
        quest.QuestCategory is QuestCategory.Trial or QuestCategory.BattleFes
            ? quest.Stamina
            : Stamina(quest.Stamina, campaignEffectIds, effects);

    public static CampaignEffect? StaminaEffect(IReadOnlyList<int> campaignEffectIds, IEnumerable<CampaignEffect> effects) =>
        effects.FirstOrDefault(effect => campaignEffectIds.Contains(effect.id) && effect.campaign_type == CampaignType.Stamina);

    /// <summary>The percentage of a reward that a campaign gives; 0 without one.</summary>
    public static int CampaignBonus(int rewardId, IReadOnlyList<int> campaignEffectIds, IEnumerable<CampaignEffect> effects)
    {
        var campaign = effects.FirstOrDefault(effect => campaignEffectIds.Contains(effect.id) && effect.reward_id == rewardId);
        return campaign == null ? 0 : (int)(campaign.rate * 100f);
    }

    /// <summary>The percentage of a reward that the quest gives for its first clears of a day; 0 when they are used up.</summary>
    public static int DailyBonus(IReadOnlyList<QuestModel.PointBonus> bonuses, int rewardId, int dailyClearCount)
    {
        var bonus = bonuses.FirstOrDefault(b => b.reward_id == rewardId);
        return bonus == null || dailyClearCount >= bonus.daily_limit ? 0 : (int)(bonus.bonus_rate * 100f);
    }
}
