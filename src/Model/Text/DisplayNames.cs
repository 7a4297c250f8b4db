/*
 * Turns enum values of the master data into the short labels that players read, and sorts armour
 * types and style bonuses into groups. There is one static class for each enum, except that both
 * kinds of difficulty share one. The methods are extensions without state, so the compiler picks
 * the right ToDisplayName from the static type of the value, and the calls need no order. Labels
 * are matched by member name, whereas most of the group tests compare the numbers behind the
 * members and so depend on how the enum is numbered.
 */
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane;

// The labels under which screens show the kinds of master data. A value without a label gives the empty text.

public static class DifficultyExtension
{
    /// <summary>
    /// Expeditions have their own five grades with Japanese labels. The overload below serves the
    /// other enum, so the declared type of a variable decides which set of labels appears.
    /// </summary>
    public static string ToDisplayName(this ExpeditionDifficulty value) =>
        value switch
        {
            ExpeditionDifficulty.Shokyu => "初級",
            ExpeditionDifficulty.Chukyu => "中級",
            ExpeditionDifficulty.Jokyu => "上級",
            ExpeditionDifficulty.Chokyu => "超級",
            ExpeditionDifficulty.Jigoku => "地獄級",
            _ => "",
        };

    public static string ToDisplayName(this Difficulty value) =>
        value switch
        {
            Difficulty.Normal => "Normal",
            Difficulty.Hard => "Hard",
            Difficulty.VeryHard => "Very Hard",
            _ => "",
        };
}

public static class GenderExtension
{
    /// <summary>
    /// Other reads as "unknown" here. The members called Other in Classes and Species have
    /// different labels, so the three texts are not interchangeable.
    /// </summary>
    public static string ToDisplayName(this Gender value) =>
        value switch
        {
            Gender.Male => "男",
            Gender.Female => "女",
            Gender.Other => "不明",
            _ => "",
        };
}

public static class EventAbilityExtension
{
    public static string ToDisplayName(this EventAbilityType value) =>
        value switch
        {
            EventAbilityType.DropReward => "ドロップ",
            EventAbilityType.StyleExp => "EXP",
            EventAbilityType.CharacterGrowth => "能力成長",
            _ => "",
        };
}

public static class SkillMotionExtension
{
    public static string ToDisplayName(this SkillMotion value) =>
        value switch
        {
            SkillMotion.Attack => "攻撃",
            SkillMotion.Heal => "回復",
            SkillMotion.Support => "補助",
            SkillMotion.Defence => "防御",
            _ => "",
        };
}

public static class ResistAttributeExtension
{
    /// <summary>
    /// Each label is a single character. The resistance bonuses in StyleBonusTypeExtension write
    /// the same character followed by 耐性, for example 斬 and 斬耐性, so a changed label has to be
    /// changed there as well.
    /// </summary>
    public static string ToDisplayName(this ResistAttribute value) =>
        value switch
        {
            ResistAttribute.Zan => "斬",
            ResistAttribute.Da => "打",
            ResistAttribute.Totsu => "突",
            ResistAttribute.Netsu => "熱",
            ResistAttribute.Rei => "冷",
            ResistAttribute.Rai => "雷",
            ResistAttribute.You => "陽",
            ResistAttribute.Inn => "陰",
            _ => "",
        };
}

public static class StatusExtension
{
    /// <summary>
    /// The same eight words stand again in StyleBonusTypeExtension for the bonuses that raise these
    /// stats. They are separate literals, so rewording one here leaves the other as it was.
    /// </summary>
    public static string ToDisplayName(this Status value) =>
        value switch
        {
            Status.Wanryoku => "腕力",
            Status.Tairyoku => "体力",
            Status.Kiyousa => "器用さ",
            Status.Subayasa => "素早さ",
            Status.Chiryoku => "知力",
            Status.Seishin => "精神",
            Status.Ai => "愛",
            Status.Miryoku => "魅力",
            _ => "",
        };
}

public static class StateExtension
{
    public static string ToDisplayName(this State value) =>
        value switch
        {
            State.Doku => "毒",
            State.Kurayami => "暗闇",
            State.Sutan => "スタン",
            State.Mahi => "マヒ",
            State.Nemuri => "眠り",
            State.Sekika => "石化",
            State.Konran => "混乱",
            State.Miryou => "魅了",
            State.Kyousenshi => "狂戦士",
            State.Kizetsu => "気絶",
            _ => "",
        };
}

/// <summary>
/// Besides the label, this class divides armour into main armour, sub armour and accessories. The
/// three tests do not overlap as long as the enum keeps the main types, the sub types and
/// Soushokuhin in separate stretches of numbers.
/// </summary>
public static class ArmorTypeExtension
{
    public static string ToDisplayName(this ArmorType value) =>
        value switch
        {
            ArmorType.Zenshinyoroi => "全身鎧",
            ArmorType.Juuyoroi => "重鎧",
            ArmorType.Keiyoroi => "軽鎧",
            ArmorType.Robu => "ローブ",
            ArmorType.Fuku => "服",
            ArmorType.Kabuto => "兜",
            ArmorType.Kote => "小手",
            ArmorType.Gusoku => "具足",
            ArmorType.Soushokuhin => "装飾品",
            _ => "",
        };

    /// <summary>
    /// Compares numbers, both ends included. A new member numbered between Zenshinyoroi and Robu
    /// would count as main armour at once, and moving either end shifts the group without any
    /// compile error.
    /// </summary>
    public static bool IsMainArmor(this ArmorType value) => value is >= ArmorType.Zenshinyoroi and <= ArmorType.Robu;

    /// <summary>
    /// Clothes (Fuku) open this range, so they count as sub armour, while the robe (Robu) closes
    /// the range of main armour. A new kind of sub armour must be numbered from Fuku to Gusoku to
    /// be recognised.
    /// </summary>
    public static bool IsSubArmor(this ArmorType value) => value is >= ArmorType.Fuku and <= ArmorType.Gusoku;

    /// <summary>
    /// Tests one member alone, so a second kind of accessory would have to be added here by name.
    /// </summary>
    public static bool IsAccessory(this ArmorType value) => value == ArmorType.Soushokuhin;
}

public static class BattleTypeExtension
{
    /// <summary>
    /// Weapons and the six schools of magic share this one enum, so a caller gets 剣 or 火術 from the
    /// same call.
    /// </summary>
    public static string ToDisplayName(this BattleType value) =>
        value switch
        {
            BattleType.Ken => "剣",
            BattleType.Taiken => "大剣",
            BattleType.Ono => "斧",
            BattleType.Konbou => "棍棒",
            BattleType.Taijutsu => "体術",
            BattleType.Juu => "銃",
            BattleType.Shouken => "小剣",
            BattleType.Yari => "槍",
            BattleType.Yumi => "弓",
            BattleType.Tue => "杖",
            BattleType.KaJutsu => "火術",
            BattleType.SuiJutsu => "水術",
            BattleType.DoJutsu => "土術",
            BattleType.FuuJutsu => "風術",
            BattleType.HikariJutsu => "光術",
            BattleType.YamiJutsu => "闇術",
            _ => "",
        };
}

public static class EnemyClassExtension
{
    /// <summary>
    /// Classes is a different division from Species below, and the labels differ even where the
    /// members look alike: reptiles and amphibians share one label here but have two there, and
    /// Devil reads 魔族 while Demon there reads 悪魔.
    /// </summary>
    public static string ToDisplayName(this Classes value) =>
        value switch
        {
            Classes.Human => "人間",
            Classes.BeastHuman => "獣人",
            Classes.Beast => "獣",
            Classes.WingedHuman => "有翼",
            Classes.Plant => "植物",
            Classes.Insect => "虫",
            Classes.Aquatic => "水棲",
            Classes.Fish => "魚",
            Classes.Snake => "蛇",
            Classes.ReptilesAmphibian => "爬虫類・両生類",
            Classes.Devil => "魔族",
            Classes.Undead => "不死",
            Classes.Skeleton => "骸骨",
            Classes.Spirit => "精霊",
            Classes.Inorganic => "無機質",
            Classes.Machine => "メカ",
            Classes.Yoma => "妖魔",
            Classes.Other => "その他",
            _ => "",
        };
}

public static class SpeciesExtension
{
    /// <summary>
    /// None has a visible label of its own, なし, and Other says that the division does not apply.
    /// Only a value outside the listed members yields the empty text, so a check for emptiness does
    /// not detect None.
    /// </summary>
    public static string ToDisplayName(this Species value) =>
        value switch
        {
            Species.Human => "人間",
            Species.BeastHuman => "獣人",
            Species.Giant => "巨人",
            Species.Beast => "獣",
            Species.Dragon => "竜",
            Species.Plant => "植物",
            Species.Insect => "虫",
            Species.Aquatic => "水棲",
            Species.Fish => "魚",
            Species.Reptiles => "爬虫類",
            Species.Amphibian => "両生類",
            Species.Demon => "悪魔",
            Species.Undead => "不死",
            Species.FireSpirit => "火精",
            Species.AquaSpirit => "水棲",
            Species.WindSpirit => "風精",
            Species.EarthSpirit => "土精",
            Species.Machine => "メカ",
            Species.Youma => "妖魔",
            Species.Bird => "鳥",
            Species.Frog => "カエル",
            Species.Float => "浮遊",
            Species.Rock => "岩石",
            Species.Bone => "骨",
            Species.Male => "男性",
            Species.Female => "女性",
            Species.Other => "適用不能",
            Species.None => "なし",
            _ => "",
        };
}

public static class StyleBonusTypeExtension
{
    /// <summary>
    /// The labels name what is raised or unlocked but hold no amount. The place of the digit tells
    /// the two ability kinds apart: アビリティ解放1 releases the first ability, アビリティ1グレードアップ upgrades it.
    /// </summary>
    public static string ToDisplayName(this StyleBonusType value) =>
        value switch
        {
            StyleBonusType.AddWanryoku => "腕力",
            StyleBonusType.AddTairyoku => "体力",
            StyleBonusType.AddKiyousa => "器用さ",
            StyleBonusType.AddSubayasa => "素早さ",
            StyleBonusType.AddChiryoku => "知力",
            StyleBonusType.AddSeishin => "精神",
            StyleBonusType.AddAi => "愛",
            StyleBonusType.AddMiryoku => "魅力",
            StyleBonusType.AddAllParameter => "全能力値",
            StyleBonusType.AddResistZan => "斬耐性",
            StyleBonusType.AddResistDa => "打耐性",
            StyleBonusType.AddResistTotsu => "突耐性",
            StyleBonusType.AddResistNetsu => "熱耐性",
            StyleBonusType.AddResistRei => "冷耐性",
            StyleBonusType.AddResistRai => "雷耐性",
            StyleBonusType.AddResistYou => "陽耐性",
            StyleBonusType.AddResistInn => "陰耐性",
            StyleBonusType.RecoverBp => "回復BP",
            StyleBonusType.AbilityRelease1 => "アビリティ解放1",
            StyleBonusType.AbilityRelease2 => "アビリティ解放2",
            StyleBonusType.AbilityRelease3 => "アビリティ解放3",
            StyleBonusType.AbilityUpgrade1 => "アビリティ1グレードアップ",
            StyleBonusType.AbilityUpgrade2 => "アビリティ2グレードアップ",
            StyleBonusType.AbilityUpgrade3 => "アビリティ3グレードアップ",
            StyleBonusType.MasterLevelExp => "マスターレベル経験値",
            _ => "",
        };

    /// <summary>
    /// True for the three releases and the three upgrades, provided that their numbers lie
    /// together, with AbilityRelease1 lowest and AbilityUpgrade3 highest. A bonus of another kind
    /// numbered in between would be taken for an ability, and a fourth upgrade numbered after the
    /// third would not.
    /// </summary>
    public static bool IsAbility(this StyleBonusType value) =>
        value is >= StyleBonusType.AbilityRelease1 and <= StyleBonusType.AbilityUpgrade3;
}
