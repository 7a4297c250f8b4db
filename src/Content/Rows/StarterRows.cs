using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>What a new player brings along, who strolls through the town, and what a trial season pays.</summary>
static class StarterRows
{
    public static void Add(Draft draft)
    {
        var starter = draft.Server.Starter;
        foreach (int style in Troupe.Starters)
        {
            var guise = Array.Find(Troupe.Guises, g => g.Id == style)!;
            var armor = guise.Part switch
            {
                Part.Defender => ArmorType.Juuyoroi,
                Part.Supporter => ArmorType.Robu,
                _ => ArmorType.Keiyoroi,
            };
            starter.Members.Add(
                new()
                {
                    StyleId = style,
                    WeaponId = EquipmentRows.WeaponId((int)guise.Weapon, Rarity.B, 0),
                    ArmorId = EquipmentRows.ArmorId(armor, Rarity.B, 0),
                }
            );
        }
        AddPrologue(draft);
        for (int size = 0; size < 3; size++)
            starter.Items.Add(Reward(RewardType.StaminaPotion, ItemRows.SmallPotion + size, 3));
        for (int food = 0; food < 5; food++)
            starter.Items.Add(Reward(RewardType.Food, ItemRows.FirstFood + food, 10));
        starter.Presents.Add(
            new()
            {
                Reward = Reward(RewardType.GeneralResource, ItemRows.FreeJewel, 3000),
                Message = "ご入場ありがとうございます。一座より。",
            }
        );
        starter.Presents.Add(
            new()
            {
                Reward = Reward(RewardType.GachaTicket, ItemRows.DrawTicket, 5),
                Message = "お仲間をどうぞ。お話を持つ仲間が来たら、「メニュー」の「エピソード」で読めます。",
            }
        );
        // The first companions of a draw come with empty hands, and so does the starter whose sword the tutorial's drawn style takes.
        for (var kind = BattleType.Ken; kind <= BattleType.Tue; kind++)
            starter.Presents.Add(
                new()
                {
                    Reward = Reward(RewardType.Weapon, EquipmentRows.WeaponId((int)kind, Rarity.B, 0), 1),
                    Message = $"{kind.ToDisplayName()}を使う仲間に。「編成」で持たせてください。",
                }
            );

        foreach (string[] c in TextTable.Read(MessageTexts.Visitors, 2))
            draft.Server.Visitors.Add(new() { NickName = c[0], StyleId = int.Parse(c[1]) });
        for (int clears = 1; clears <= 10; clears++)
            draft.Server.TrialRewards.Add(
                new()
                {
                    ClearCount = clears,
                    Rewards =
                    [
                        clears % 5 == 0
                            ? Reward(RewardType.GeneralPiece, Model.DojoFormula.GeneralPiece(Rarity.Ss), clears / 5 * 3)
                            : Reward(RewardType.GeneralResource, ItemRows.FreeJewel, clears * 10),
                    ],
                }
            );
    }

    /// <summary>
    /// The two whom the first story leaves on the stage. Nocto knows all his skills; Mikage knows one, so that it is she to whom
    /// the next comes in battle, and that one strikes everybody. The player draws her soon after, and she has not forgotten it.
    /// </summary>
    static void AddPrologue(Draft draft)
    {
        const int NOCTO = 220101;
        int mikage = draft.Server.Starter.DrawnStyleId;
        draft.Server.Starter.DrawnSkillIds = draft.Get<Style>(mikage).skill_ids[..2];
        draft.Server.Prologue = new()
        {
            FormationId = draft.All<Formation>().Find(formation => formation.name == "二丁拍子木")!.id,
            Members = [Guest(NOCTO, skills: 3), Guest(mikage, skills: 1)],
        };

        Model.ServerData.GuestStyle Guest(int id, int skills)
        {
            var style = draft.Get<Style>(id);
            return new()
            {
                StyleId = id,
                WeaponId = EquipmentRows.WeaponId(style.weapon_type, Rarity.Ss, 0),
                SkillIds = style.skill_ids[..skills],
            };
        }
    }

    static Model.Api.Reward Reward(RewardType type, int id, int quantity) =>
        new()
        {
            Type = (int)type,
            Id = id,
            Quantity = quantity,
        };
}
