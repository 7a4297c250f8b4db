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
                Run(day.Run(-2, 5), [102, 103], [1]),
                Run(day.Fair, [201], [2, 4]),
                Run(day.Run(-3, 1), [301], [3]),
                Run(day.Run(-9, 0), [104], [1, 2]),
            ]
        );

        static Campaign Run((int From, int To) run, List<int> areas, List<int> effects) =>
            new()
            {
                area_ids = areas,
                campaign_effect_ids = effects,
                start_at = run.From,
                end_at = run.To,
            };
    }
}
