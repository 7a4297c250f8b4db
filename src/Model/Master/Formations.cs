/*
 * Holds party formations, the stat factors of their places, and the widths used to find who stands
 * on a line. A formation has a list of positions, each with a cell and the id of its bonus.
 * Formation turns a cell into a world position with one formula for both sides, fed with the start
 * and size of that side. FormationBonus turns its factors into a list of effects on first use and
 * keeps that list.
 */
using System.Numerics;

namespace Orvane.Model.Master;

public abstract class FormationBase : MasterModel
{
    /// <summary>One place: its cell, how much it draws enemies, and its bonus.</summary>
    public sealed class Position : IRecord
    {
        /// <summary>
        /// A position has no id of its own, as it is stored inside its formation's row and not in a
        /// table.
        /// </summary>
        public int x,
            y,
            hate,
            formation_bonus_id;

        public RowStream Fields(RowStream s) => s.Field(ref x).Field(ref y).Field(ref hate).Field(ref formation_bonus_id);
    }

    public string name = "",
        flavor_text = "";
    public List<Position> positions = [];

    internal override RowStream Fields(RowStream s) => s.Field(ref name).Field(ref flavor_text).Records(positions);
}

/// <summary>A party formation that the player can own.</summary>
public sealed class Formation : FormationBase
{
    /// <summary>
    /// The number of steps that a side's width and height are divided into, so one step in x is 260
    /// / 50 = 5.2 pixels for players and 6 for enemies. GetPosition takes it as a float, which
    /// makes its 20 / separate 0.4; with an int it would be 0 and all depths would be equal.
    /// </summary>
    public const int SEPARATE_PLAYER = 50,
        SEPARATE_ENEMY = 50;
    /// <summary>
    /// X and Y are pixels and Z is in world units. Player cell (0, 0) lies at (0.7, 2.2, 0.05), and
    /// cell (10, 10) at (1.22, 1.08, -3.95), as y leads downwards and lowers Z.
    /// </summary>
    public static readonly Vector3 BTL_PLAYER_START_POS = new(70, 220, 0.05f),
        BTL_ENEMY_START_POS = new(-330, 220, 0.05f);
    /// <summary>
    /// With x from 0 to 50, players span 0.7 to 3.3 and enemies -3.3 to -0.3, so the sides do not
    /// overlap.
    /// </summary>
    public static readonly Vector2 BTL_PLAYER_SIZE = new(260, 560),
        BTL_ENEMY_SIZE = new(300, 560);

    /// <summary>The world position of a cell on the players' side.</summary>
    public static Vector3 GetPlayerPosition(int xIdx, int yIdx) =>
        GetPosition(xIdx, yIdx, SEPARATE_PLAYER, BTL_PLAYER_START_POS, BTL_PLAYER_SIZE);

    /// <summary>The world position of a cell on the enemies' side.</summary>
    public static Vector3 GetEnemyPosition(int xIdx, int yIdx) =>
        GetPosition(xIdx, yIdx, SEPARATE_ENEMY, BTL_ENEMY_START_POS, BTL_ENEMY_SIZE);

    // Canvas pixels become world units of 100 pixels; the depth is in world units already.
    static Vector3 GetPosition(int x, int y, float separate, Vector3 start, Vector2 size) =>
        new((size.X / separate * x + start.X) / 100, (start.Y - size.Y / separate * y) / 100, start.Z - 20 / separate * y);
}

public sealed class FormationContainer : ArrayContainer<Formation>;

public abstract class FormationBonusBase : MasterModel
{
    public string flavor_text = "";
    public int wanryoku_coefficient,
        tairyoku_coefficient,
        kiyousa_coefficient,
        subayasa_coefficient,
        chiryoku_coefficient,
        seishin_coefficient,
        ai_coefficient,
        miryoku_coefficient;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref flavor_text)
            .Field(
                ref wanryoku_coefficient,
                ref tairyoku_coefficient,
                ref kiyousa_coefficient,
                ref subayasa_coefficient,
                ref chiryoku_coefficient,
                ref seishin_coefficient,
                ref ai_coefficient,
                ref miryoku_coefficient
            );

    /// <summary>
    /// The factor that leaves a stat as it is.
    /// </summary>
    public const int THRESHOLD = 100;

    /// <summary>How one stat changes on this place.</summary>
    public sealed class Effect
    {
        public string name = "";
        public int percentage;
        /// <summary>
        /// Both are false when the factor is exactly THRESHOLD.
        /// </summary>
        public bool up,
            down;
    }
}

/// <summary>Stat factors of one place of a formation, in percent.</summary>
public sealed class FormationBonus : FormationBonusBase
{
    /// <summary>
    /// Null until EffectList is first read. It is not rebuilt afterwards, so the factors must be
    /// filled before that.
    /// </summary>
    List<Effect>? effectList;

    /// <summary>
    /// Returns the same list at every read, so a caller that changes it changes it for the others
    /// too.
    /// </summary>
    public List<Effect> EffectList => effectList ??= CreateEffectList();

    List<Effect> CreateEffectList() =>
        [
            CreateEffect("腕力", wanryoku_coefficient),
            CreateEffect("体力", tairyoku_coefficient),
            CreateEffect("器用さ", kiyousa_coefficient),
            CreateEffect("素早さ", subayasa_coefficient),
            CreateEffect("知力", chiryoku_coefficient),
            CreateEffect("精神", seishin_coefficient),
            CreateEffect("愛", ai_coefficient),
            CreateEffect("魅力", miryoku_coefficient),
        ];

    /// <summary>
    /// The percentage has no sign, so the flags tell the direction: 120 gives 20 with up, 85 gives
    /// 15 with down, 100 gives 0 with neither.
    /// </summary>
    static Effect CreateEffect(string name, int value) =>
        new()
        {
            name = name,
            percentage = Math.Abs(value - THRESHOLD),
            up = value > THRESHOLD,
            down = value < THRESHOLD,
        };
}

public sealed class FormationBonusContainer : ArrayContainer<FormationBonus>;

public abstract class CollisionBase : MasterModel
{
    public int horizontal_attack_width_to_enemy,
        vertical_attack_width_to_enemy,
        horizontal_attack_width_to_pc,
        vertical_attack_width_to_pc,
        horizontal_line_check_width;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref horizontal_attack_width_to_enemy)
            .Field(ref vertical_attack_width_to_enemy)
            .Field(ref horizontal_attack_width_to_pc)
            .Field(ref vertical_attack_width_to_pc)
            .Field(ref horizontal_line_check_width);
}

/// <summary>Widths that decide who else stands on a target's line.</summary>
public sealed class Collision : CollisionBase;

/// <summary>
/// GetData returns null while the table is empty and ignores rows behind the first.
/// </summary>
public sealed class CollisionContainer : ArrayContainer<Collision>
{
    /// <summary>The installed table's one row.</summary>
    public static Collision? GetData() => Array.FirstOrDefault();
}
