namespace Orvane.Model;

/// <summary>The limits of equipment, and the ids of the rows that are made to be fed to it.</summary>
public static class EquipmentConstant
{
    public const int MAX_LEVEL = EquipmentGrowth.MAX_LEVEL;

    public const int MAX_EVOLUTION_STAGE_B = 1,
        MAX_EVOLUTION_STAGE_A = 2,
        MAX_EVOLUTION_STAGE_S = 3,
        MAX_EVOLUTION_STAGE_SS = 4;

    /// <summary>Of a weapon of any rarity: the sign on its picture counts to three.</summary>
    const int MAX_EVOLUTION_STAGE_WEAPON = 3;

    public const int WEAPON_MATERIAL_A_ID = 501300100,
        WEAPON_MATERIAL_S_ID = 501400100,
        WEAPON_MATERIAL_SS_ID = 501500100,
        MAIN_ARMOR_MATERIAL_A_ID = 502300100,
        MAIN_ARMOR_MATERIAL_S_ID = 502400100,
        MAIN_ARMOR_MATERIAL_SS_ID = 502500100,
        SUB_ARMOR_MATERIAL_A_ID = 503300100,
        SUB_ARMOR_MATERIAL_S_ID = 503400100,
        SUB_ARMOR_MATERIAL_SS_ID = 503500100;

    public static int LastStage(Master.Rarity rarity) =>
        rarity switch
        {
            Master.Rarity.B => MAX_EVOLUTION_STAGE_B,
            Master.Rarity.A => MAX_EVOLUTION_STAGE_A,
            Master.Rarity.S => MAX_EVOLUTION_STAGE_S,
            Master.Rarity.Ss => MAX_EVOLUTION_STAGE_SS,
            _ => 0,
        };

    /// <summary>How often the piece can evolve.</summary>
    public static int LastStage(Master.EquipmentModel row) =>
        row is Master.Weapon ? Math.Min(LastStage(row.rarity), MAX_EVOLUTION_STAGE_WEAPON) : LastStage(row.rarity);
}
