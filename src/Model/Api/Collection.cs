using System.Text.Json.Serialization;
using Orvane.Model.Master;

namespace Orvane.Model.Api;

partial class Records
{
    public CharacterDetails CharacterDetails;
    public PlayerSummary PlayerSummary;
    public SkillRefs SkillRefs;
    public StyleDetails StyleDetails;
}

public class PlayerSummaryBase
{
    public PlayerStatus Player;
    public List<Party> Parties;
    public LatestParty LatestParty;
    public List<CharacterDetail> Characters;
    public List<StyleDetail> Styles;
    public List<WeaponDetail> Weapons;
    public List<ArmorDetail> Armors;
    public List<AccessoryRef> Accessories;
    public EquipmentBag EquipmentBag;
    public List<ItemRef> Items;
    public List<FormationRef> Formations;
    public QuestResumeResult QuestResume;
    public QuestInfoResult QuestInfo;
}

/// <summary>Everything about the player that the client loads at its start.</summary>
public class PlayerSummary : PlayerSummaryBase;

public class CharacterDetailsBase
{
    public List<CharacterDetail> Characters;
}

public class CharacterDetails : CharacterDetailsBase
{
    public CharacterDetail? Get(int id) => Characters.Find(c => c.Id == id);
}

public class CharacterDetailBase
{
    public int Id,
        CharacterId;
    public List<CharacterSkillStatus> Skills;
    public int GrowedHp,
        GrowedWanryoku,
        GrowedTairyoku,
        GrowedKiyousa,
        GrowedSubayasa,
        GrowedChiryoku,
        GrowedSeishin,
        GrowedAi,
        GrowedMiryoku;
    public int TotalStyleExp,
        AcquireAt;
}

/// <summary>One owned character; its growth is added to its master values.</summary>
public class CharacterDetail : CharacterDetailBase, IMarkable
{
    public CharacterDetail() { }

    /// <summary>A character that the player does not own.</summary>
    public CharacterDetail(int characterId)
    {
        CharacterId = characterId;
        Skills = [];
    }

    [JsonIgnore]
    public bool IsMarked { get; set; }

    public CharacterDetail Clone() => (CharacterDetail)MemberwiseClone();
}

public class CharacterSkillStatusBase
{
    public int Id,
        SkillId,
        CharacterId,
        Rank,
        Kakusei;
}

/// <summary>Rank and awakening of a skill; they belong to the character, not to its styles.</summary>
public class CharacterSkillStatus : CharacterSkillStatusBase;

public class StyleDetailsBase
{
    public List<StyleDetail> Styles;
}

public class StyleDetails : StyleDetailsBase
{
    public StyleDetail? Get(int id) => Styles.Find(s => s.Id == id);
}

public class StyleDetailBase
{
    public int Id,
        StyleId,
        LimitBreakCount,
        LevelExp,
        Level,
        MaxLevel;
    public float BonusRateWanryoku,
        BonusRateTairyoku,
        BonusRateKiyousa,
        BonusRateSubayasa,
        BonusRateChiryoku,
        BonusRateSeishin,
        BonusRateAi,
        BonusRateMiryoku;
    public List<SkillStatus> SkillStatuses;
}

/// <summary>One owned style of a character.</summary>
public class StyleDetail : StyleDetailBase, ISelectable, IMarkable, IOrganizable, ITrainable, IDisable, IWarnable, IPossible
{
    // Shown in the place of a skill that the table lacks.
    const int STAND_IN_SKILL = 11080008;

    public StyleDetail() { }

    /// <summary>A style that the player does not own.</summary>
    public StyleDetail(int styleId)
    {
        StyleId = styleId;
        SkillStatuses = [];
    }

    [JsonIgnore]
    public bool IsSelected { get; set; }

    [JsonIgnore]
    public bool IsMarked { get; set; }

    [JsonIgnore]
    public bool IsOrganized { get; set; }

    [JsonIgnore]
    public bool IsTraining { get; set; }

    [JsonIgnore]
    public bool IsDisabled { get; set; }

    [JsonIgnore]
    public string? WarningMessage { get; set; }

    [JsonIgnore]
    public bool IsPossible { get; set; }

    [JsonIgnore]
    public bool IsCursored;

    /// <summary>A style as one that was just obtained, from the client's installed tables.</summary>
    public static StyleDetail NewMinLevelStyle(int styleId) => AtFirstLevel(StyleContainer.Get(styleId)!, SkillContainer.Get);

    public static StyleDetail AtFirstLevel(Style master, Func<int, Skill?> skill)
    {
        var style = new StyleDetail(master.id) { Level = 1, MaxLevel = 30 };
        Stats.SetRates(style, [.. Stats.MinRates(master).Select(rate => (float)rate)]);
        foreach (int id in master.skill_ids)
        {
            style.SkillStatuses.Add(new SkillStatus { SkillId = (skill(id) ?? skill(STAND_IN_SKILL)!).id, Rank = 1 });
        }
        return style;
    }

    public StyleDetail Clone() => (StyleDetail)MemberwiseClone();
}

public class SkillStatusBase
{
    public int SkillId;
    public bool Mastered;
    public int Rank,
        Kakusei;
}

/// <summary>One skill of a style; locked until the style has mastered it.</summary>
public class SkillStatus : SkillStatusBase, IMarkable, IWarnable, IDisable
{
    public SkillStatus() { }

    /// <summary>The skill that a party member has inherited.</summary>
    public SkillStatus(int skillId)
    {
        SkillId = skillId;
        Mastered = true;
    }

    public SkillStatus(SkillRef skill)
        : this(skill.SkillId)
    {
        Rank = skill.Rank;
        Kakusei = skill.Kakusei;
    }

    [JsonIgnore]
    public bool IsMarked { get; set; }

    [JsonIgnore]
    public string? WarningMessage { get; set; }

    [JsonIgnore]
    public bool IsDisabled { get; set; }

    public static SkillStatus NewNotInheritedSkill() => new();

    public SkillStatus Clone() => (SkillStatus)MemberwiseClone();
}

public class SkillRefsBase
{
    public List<SkillRef> Skills;
}

public class SkillRefs : SkillRefsBase;

public class SkillRefBase
{
    public int Id,
        SkillId,
        Rank,
        Kakusei,
        ConsumeBp,
        ConsumeLp;
    public bool Inherited;
}

/// <summary>A usable skill with its costs.</summary>
public class SkillRef : SkillRefBase
{
    [JsonIgnore]
    public bool IsEquipped,
        IsSelected;
}
