using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>A style as the player has it, with its skills, abilities and the bonuses of its levels.</summary>
public sealed class Style : IAttributeResistance, IStatusPromotion
{
    /// <summary>From here on a bonus on all stats changes what a party can beat.</summary>
    const int LEAP = 50;

    readonly StyleBonusEffect bonus;
    List<GrowthTrend>? growthTrends;

    public Style(Master.Style masterStyle, StyleDetail playerStyle)
    {
        (MasterStyle, PlayerStyle) = (masterStyle, playerStyle);
        SkillList = [.. (playerStyle.SkillStatuses ?? []).Select(skill => new StyleSkill(SkillContainer.Get(skill.SkillId), skill))];
        Master.StyleBonus[] rows =
        [
            .. StyleBonusContainer.Array.Where(row => row.style_id == masterStyle.id).OrderBy(row => row.reached_level),
        ];
        foreach (var row in rows)
            if (row.style_bonus_type.IsAbility() && AbilityContainer.Get(row.style_bonus_value) is { } ability)
                AbilityList.Add(new StyleAbility(ability, row.reached_level, playerStyle.Level));
        BonusList = [.. rows.Select(row => new StyleBonus(row, playerStyle.Level))];
        bonus = StyleBonusEffect.At(playerStyle.Level, rows);
        EventAbility = EventAbility.Find(masterStyle.id);
    }

    public Master.Style MasterStyle { get; }
    public StyleDetail PlayerStyle { get; private set; }
    public List<StyleSkill> SkillList { get; }
    public List<StyleAbility> AbilityList { get; } = [];

    /// <summary>Those that are still locked stand here too.</summary>
    public List<StyleBonus> BonusList { get; }

    /// <summary>The next level at which all stats leap, if there is one.</summary>
    public int? NextLeap =>
        BonusList
            .Find(static bonus =>
                !bonus.IsUnlocked && bonus.MasterBonus is { style_bonus_type: StyleBonusType.AddAllParameter, style_bonus_value: >= LEAP }
            )
            ?.MasterBonus.reached_level;

    /// <summary>The one in force when this was made.</summary>
    public EventAbility? EventAbility { get; }
    public bool HasEventAbility => EventAbility != null;

    public int Lp => MasterStyle.lp;
    public int InitialBp => StyleConstant.INITIAL_BP;
    public int MaxBp => StyleConstant.MAX_BP;
    public int RecoveryBp => StyleConstant.RECOVERY_BP + BonusRecoverBp;
    public int BonusRecoverBp => bonus.RecoverBp;

    /// <summary>In percent, as the server sends it.</summary>
    public float GetBonusRate(Status status) => Stats.Rates(PlayerStyle)[(int)status];

    public int GetPromotion(Status status) => Stats.Promotion(MasterStyle)[(int)status];

    public int GetSumBonusParam(Status status) => bonus.Stats[(int)status];

    public int GetSumBonusResist(ResistAttribute resist) => bonus.Resists[(int)resist - 1];

    /// <summary>Without the bonuses of its levels.</summary>
    public int GetResist(ResistAttribute attribute) => Stats.Resists(MasterStyle)[(int)attribute - 1];

    public List<GrowthTrend> GrowthTrends =>
        growthTrends ??= [.. Stats.Promotion(MasterStyle).Select((value, status) => new GrowthTrend((Status)status, value))];

    /// <summary>With a copy of the player's record; all else is shared.</summary>
    public Style Clone()
    {
        var copy = (Style)MemberwiseClone();
        copy.PlayerStyle = PlayerStyle.Clone();
        return copy;
    }

    /// <summary>How well one stat grows.</summary>
    public sealed record GrowthTrend(Status Status, int Value)
    {
        public bool IsHigh => Master.Style.IsPromoteHigh(Value);
        public bool IsMiddle => Master.Style.IsPromoteMiddle(Value);
    }
}

/// <summary>One skill of a style or character. A skill that the tables lack has no master row.</summary>
public sealed class StyleSkill(Skill? masterSkill, SkillStatus playerSkill)
{
    public StyleSkill(Skill masterSkill, CharacterSkillStatus characterSkill, bool mastered)
        : this(
            masterSkill,
            new SkillStatus
            {
                SkillId = characterSkill.SkillId,
                Rank = characterSkill.Rank,
                Kakusei = characterSkill.Kakusei,
                Mastered = mastered,
            }
        ) { }

    public Skill? MasterSkill => masterSkill;
    public SkillStatus PlayerSkill => playerSkill;
}

/// <summary>Whether an ability is in force, and from which level on.</summary>
public sealed class AbilityStatus
{
    public int AbilityId { get; set; }
    public bool IsMastered { get; set; }
    public int UnlockLevel { get; set; }
}

/// <summary>One ability that a style gains by its level.</summary>
public sealed class StyleAbility(Ability masterAbility, int unlockLevel, int styleLevel)
{
    public Ability MasterAbility => masterAbility;
    public AbilityStatus PlayerAbility { get; } =
        new()
        {
            AbilityId = masterAbility.id,
            IsMastered = styleLevel >= unlockLevel,
            UnlockLevel = unlockLevel,
        };

    public bool IsMastered => PlayerAbility.IsMastered;
    public int UnlockLevel => PlayerAbility.UnlockLevel;
}

public sealed class StyleBonusStatus
{
    public int StyleBonusId { get; set; }
    public bool IsUnlocked { get; set; }
}

/// <summary>What a style gains at one level; it adds nothing until that level is reached.</summary>
public sealed class StyleBonus(Master.StyleBonus masterBonus, int level)
{
    readonly StyleBonusEffect effect = StyleBonusEffect.At(level, [masterBonus]);

    public Master.StyleBonus MasterBonus => masterBonus;
    public StyleBonusStatus PlayerBonus { get; } = new() { StyleBonusId = masterBonus.id, IsUnlocked = level >= masterBonus.reached_level };

    public bool IsUnlocked => PlayerBonus.IsUnlocked;
    public int RecoverBp => effect.RecoverBp;

    public int GetAddParam(Status status) => effect.Stats[(int)status];

    public int GetAddResist(ResistAttribute resist) => effect.Resists[(int)resist - 1];

    // What the row is about, unlocked or not.
    public bool IsAbilityRelease1 => masterBonus.style_bonus_type == StyleBonusType.AbilityRelease1;
    public bool IsAbilityRelease2 => masterBonus.style_bonus_type == StyleBonusType.AbilityRelease2;
    public bool IsAbilityRelease3 => masterBonus.style_bonus_type == StyleBonusType.AbilityRelease3;
    public bool IsAbilityUpgrade1 => masterBonus.style_bonus_type == StyleBonusType.AbilityUpgrade1;
    public bool IsAbilityUpgrade2 => masterBonus.style_bonus_type == StyleBonusType.AbilityUpgrade2;
    public bool IsAbilityUpgrade3 => masterBonus.style_bonus_type == StyleBonusType.AbilityUpgrade3;
}
