/*
 * Turns a reward's type and id into the action that draws it, or null when there is no picture.
 * Find splits the ids of equipment materials into digits, counts skill materials, potions and food
 * from a first id, and looks up everything else in a table. Material and Lesson bind a Grade to a
 * shared drawing, so one method serves several ranks. Nothing is painted until the caller runs the
 * action on a Paper.
 */
using Orvane.Content.Rows;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Things;

/// <summary>Finds an item's drawing by its kind and number.</summary>
static class Catalogue
{
    /// <summary>
    /// Holds items with a picture of their own. An initialiser written with indexers lets a
    /// repeated key silently replace the earlier entry, so check for the id before adding one.
    /// </summary>
    static readonly Dictionary<int, Action<Paper>> single = new()
    {
        [ItemRows.PaidJewel] = Purse.PaidJewel,
        [ItemRows.FreeJewel] = Purse.Jewel,
        [ItemRows.Aurum] = Purse.Aurum,
        [ItemRows.Stamina] = Purse.Stamina,
        [ItemRows.GuildPoint] = Purse.Beans,
        [103001] = paper => Purse.Piece(paper, "A", Stock.Copper, Hue.Of("#2E6F5C")),
        [104001] = paper => Purse.Piece(paper, "S", Stock.Silver, Hue.Of("#35508C")),
        [105001] = paper => Purse.Piece(paper, "SS", Stock.Gold, Hue.Of("#8E2436")),
        [ItemRows.ReturnTicket] = paper => Papers.Ticket(paper, Hue.Of("#5F9E8C"), Papers.HouseAtDusk),
        [ItemRows.TrapdoorTicket] = paper => Papers.Ticket(paper, Hue.Of("#4A2B5E"), Papers.Stairs, 10),
        [ItemRows.AtticTicket] = paper => Papers.Ticket(paper, Hue.Of("#35508C"), Papers.Rafters, 10),
        [ItemRows.DrawTicket] = paper => Papers.Invitation(paper, Hue.Of("#F4E4C8"), Stock.Copper, Hue.Crimson),
        [ItemRows.WeaponTicket] = paper => Papers.Invitation(paper, Hue.Of("#8E2436"), Stock.Gold, Stock.Gold),
        [ItemRows.PetalTicket] = paper => Papers.Invitation(paper, Hue.Of("#CFE8C4"), Hue.Of("#7FBF7A"), Hue.Of("#E4688C"), Papers.Petals),
        [ItemRows.FarewellTicket] = paper =>
            Papers.Invitation(paper, Hue.Of("#B9C4DC"), Hue.Of("#6E7FA8"), Hue.Of("#4A5A8C"), Papers.Hurry),
        [ItemRows.TreasureKey] = Papers.Key,
        [ItemRows.FairKey] = paper => Papers.Tag(paper, Hue.Of("#E4BE84"), Hue.Of("#2E7F74"), "", Papers.Lantern),
        [ItemRows.WhiteCrystal] = Papers.Crystal,
        [ItemRows.PharmacyPoint] = Papers.Prescription,
        [ItemRows.LaundryPoint] = Papers.Soap,
        [ItemRows.NightFairPoint] = paper => Papers.Tag(paper, Hue.Of("#D9A25E"), Hue.Crimson, "祭"),
    };

    public static Action<Paper>? Find(RewardType type, int id) =>
        type switch
        {
            RewardType.EquipmentMaterial => Material(id % 1000 / 100, id % 10, id / 1000 % 10),
            RewardType.SkillMaterial => Lesson(id - ItemRows.SkillMaterialId(0, 0)),
            RewardType.StaminaPotion => Pantry.Teas.ElementAtOrDefault(id - ItemRows.SmallPotion),
            RewardType.Food => Pantry.Meals.ElementAtOrDefault(id - ItemRows.FirstFood),
            _ => single.GetValueOrDefault(id),
        };

    /// <summary>Six families of three things each, in four grades.</summary>
    static Action<Paper>? Material(int family, int line, int rank)
    {
        Action<Paper, Grade>[]? lines = family switch
        {
            1 => PaperGoods.Papers,
            2 => PaperGoods.Threads,
            3 => MetalGoods.Fittings,
            4 => MetalGoods.Lights,
            5 => WildGoods.Dyes,
            6 => WildGoods.Finds,
            _ => null,
        };
        // Lines and ranks count from 1, arrays and grades from 0. An unknown family or line yields
        // null here instead of an action.
        return lines?.ElementAtOrDefault(line - 1) is { } draw ? paper => draw(paper, new Grade(rank - 1)) : null;
    }

    /// <summary>
    /// Four numbers in a row share one lesson and differ in grade: 6 gives lesson 1, grade 2.
    /// </summary>
    static Action<Paper>? Lesson(int number) =>
        Lessons.All.ElementAtOrDefault(number / 4) is { } draw ? paper => draw(paper, new Grade(number % 4)) : null;
}
