using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>A row that describes one skill. Its subclasses differ in which optional parts their templates have.</summary>
public class SkillThumbnailWithDescription : ListItemBase<Skill, SkillStatus>
{
    public Text skillName = null!;
    public List<Image> attributes = [];
    public StandardButton infoButton = null!;
    public Color masteredNameColor = Theme.Ink,
        notMasteredNameColor = Theme.Ink;
    public SkillCost? cost;
    public Text? rank,
        power,
        category,
        description,
        learning;

    public override void Initialize(Func<RectTransform, ThumbnailBase?> create, Skill masterData, SkillStatus? playerData)
    {
        base.Initialize(create, masterData, playerData);
        skillName.Value = masterData.name;
        if (playerData != null)
            skillName.Color = playerData.Mastered ? masteredNameColor : notMasteredNameColor;
        attributes.ShowAttributes(masterData);
        cost?.Show(masterData, playerData);
        rank?.Value = $"{playerData?.Rank ?? 1}";
        power?.Value = masterData.power_grade is "" ? "なし" : masterData.power_grade;
        category?.Value = masterData.skill_motion.ToDisplayName();
        description?.Value = masterData.flavor_text;
        if (learning == null)
            return;
        learning.GameObject.SetActive(playerData is { Mastered: false });
        learning.Value = HowToLearn(masterData);
    }

    static string HowToLearn(Skill skill) =>
        skill switch
        {
            { IsSpell: true } => "バトルに勝つと、習得することがあります。",
            { skill_motion: SkillMotion.Defence } => "バトルで攻撃されると、ひらめくことがあります。",
            _ => "バトルで攻撃すると、ひらめくことがあります。",
        };

    public void OnInfoButtonClick(Action callback) => infoButton.OnClick(callback);
}

public sealed class SkillThumbnailWithCost : SkillThumbnailWithDescription;

public sealed class SkillThumbnailWithRank : SkillThumbnailWithDescription;

public sealed class SkillThumbnailWithRankCost : SkillThumbnailWithDescription;

public sealed class SkillThumbnailWithDetail : SkillThumbnailWithDescription;

/// <summary>A skill's cost: one line for BP, one for LP, one for both. One of them is shown.</summary>
public sealed class SkillCost
{
    public List<Text> bpCosts = [],
        lpCosts = [];
    public GameObject bplp = null!,
        bp = null!,
        lp = null!;

    /// <summary>Each awakening lowers the BP cost of the master row by one.</summary>
    public void Show(Skill master, SkillStatus? player)
    {
        foreach (var label in bpCosts)
            label.Value = $"{master.consume_bp - (player?.Kakusei ?? 0)}";
        foreach (var label in lpCosts)
            label.Value = $"{master.consume_lp}";
        bool hasBp = master.consume_bp >= 1,
            hasLp = master.consume_lp > 0;
        bplp.SetActive(hasBp && hasLp);
        bp.SetActive(hasBp && !hasLp);
        lp.SetActive(hasLp && !hasBp);
    }
}

public abstract class SkillRowFactory<T>(Context container) : ListItemFactoryBase<T, Skill, SkillStatus>(container)
    where T : SkillThumbnailWithDescription
{
    protected override Skill? GetMasterData(SkillStatus playerData) => SkillContainer.Get(playerData.SkillId).OrWarn(playerData.SkillId);
}

public sealed class SkillThumbnailWithDescriptionFactory(Context container) : SkillRowFactory<SkillThumbnailWithDescription>(container);

public sealed class SkillThumbnailWithCostFactory(Context container) : SkillRowFactory<SkillThumbnailWithCost>(container);

public sealed class SkillThumbnailWithRankFactory(Context container) : SkillRowFactory<SkillThumbnailWithRank>(container);

public sealed class SkillThumbnailWithRankCostFactory(Context container) : SkillRowFactory<SkillThumbnailWithRankCost>(container);

public sealed class SkillThumbnailWithDetailFactory(Context container) : SkillRowFactory<SkillThumbnailWithDetail>(container);
