using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>Days on which an area costs less or gives more.</summary>
static class CampaignRows
{
    public static void Add(Draft draft)
    {
        var day = draft.Calendar;
        int id = 0;
        foreach (
            var (type, rate, reward) in new[]
            {
                (CampaignType.Stamina, 2f, ItemRows.Stamina),
                (CampaignType.Reward, 2f, ItemRows.Aurum),
                (CampaignType.DropReward, 3f, ItemRows.SmallPotion),
                (CampaignType.AdditionalDrop, 2f, ItemRows.DrawTicket),
            }
        )
            draft.Add(
                new CampaignEffect
                {
                    id = ++id,
                    ribbon = id,
                    campaign_type = type,
                    rate = rate,
                    reward_type =
                        type == CampaignType.DropReward ? RewardType.StaminaPotion
                        : type == CampaignType.AdditionalDrop ? RewardType.GachaTicket
                        : RewardType.GeneralResource,
                    reward_id = reward,
                    drop_group_ids =
                        type == CampaignType.AdditionalDrop ? [DropRows.Add(draft, 9900, (RewardType.GachaTicket, reward, 1, 8))] : [],
                }
            );
        draft.AddFrom(
            1,
            [
                new Campaign
                {
                    area_ids = [102, 103],
                    campaign_effect_ids = [1],
                    start_at = day.Morning(-2),
                    end_at = day.Morning(5),
                },
                new Campaign
                {
                    area_ids = [201],
                    campaign_effect_ids = [2, 4],
                    start_at = day.Morning(-4),
                    end_at = day.Morning(10),
                },
                new Campaign
                {
                    area_ids = [301],
                    campaign_effect_ids = [3],
                    start_at = day.Morning(-1),
                    end_at = day.Morning(1),
                },
                new Campaign
                {
                    area_ids = [104],
                    campaign_effect_ids = [1, 2],
                    start_at = day.Morning(-9),
                    end_at = day.Morning(0),
                },
            ]
        );
    }
}
