using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>Where expeditions lead, and what they bring home.</summary>
static class ExpeditionRows
{
    public static void Add(Draft draft)
    {
        int id = 0;
        foreach (string[] cells in TextTable.Read(QuestTexts.Expeditions, 6))
        {
            int hours = int.Parse(cells[2]),
                grade = int.Parse(cells[3]),
                area = int.Parse(cells[4]),
                number = ++id;
            var rarity = (Rarity)Math.Min(grade + 1, 5);
            draft.Add(
                new Expedition
                {
                    id = number,
                    name = cells[0],
                    flavor_text = cells[1],
                    required_quest_id = QuestRows.LastOfArea(area),
                    required_hours = hours,
                    difficulty = (Difficulty)Math.Min(grade, 3),
                    expedition_difficulty = (ExpeditionDifficulty)grade,
                    growth_difficulty = EnemyLevels.RankAt(area - QuestRows.FirstArea + 1),
                    jewel_cost = hours * 20,
                    ticket_cost = (hours + 3) / 4,
                    background_id = Atlas.Of(int.Parse(cells[5])).Scenery,
                    // The highest comes first, and the open places are to stand above the locked ones.
                    sort_order = 100 - number,
                    drop_group_ids =
                    [
                        DropRows.Add(
                            draft,
                            9000 + number,
                            (
                                RewardType.EquipmentMaterial,
                                // Hardly any evolution takes the other lines' finest.
                                ItemRows.MaterialId(number % 6 + 1, rarity == Rarity.Ss ? 1 : number % 3 + 1, rarity),
                                1,
                                45
                            ),
                            (RewardType.Food, ItemRows.FirstFood + Math.Min(grade - 1, 3), 1, 25),
                            (RewardType.GeneralPiece, Model.DojoFormula.GeneralPiece(Rarity.A + Math.Min(grade / 2, 2)), 1, 10)
                        ),
                    ],
                }
            );
        }
    }
}
