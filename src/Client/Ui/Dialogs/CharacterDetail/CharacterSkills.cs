using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane;

/// <summary>What a character has learned, by weapon and school.</summary>
public sealed class CharacterSkills : Component
{
    const float ROW = 560;

    static readonly SkillThumbnailWithDescription row = SkillRowLook.Row<SkillThumbnailWithDescription>(ROW, hasCost: true, hasRank: true);

    [Inject]
    SkillThumbnailWithDescriptionFactory listItemFactory = null!;

    [Inject]
    SkillThumbnailFactory thumbnailFactory = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public ScrollRect scrollRect = null!;

    public static CharacterSkills Make(float height)
    {
        var scroll = Scroll.Down(height);
        var skills = scroll.GameObject.Add<CharacterSkills>();
        skills.scrollRect = scroll;
        return skills;
    }

    public void Initialize(CharacterDetail record)
    {
        Clear();
        listItemFactory.Initialize(row);
        thumbnailFactory.Initialize(Thumbnails.I.SkillThumbnail70x70);
        var groups = record
            .Skills.Select(skill => (Row: SkillContainer.Get(skill.SkillId).OrWarn(skill.SkillId), Record: skill))
            .Where(pair => pair.Row != null)
            .Select(pair => new StyleSkill(pair.Row!, pair.Record, mastered: true))
            .OrderBy(skill => skill.MasterSkill!.battle_type)
            .ThenBy(skill => skill.MasterSkill!.consume_bp)
            .ThenBy(skill => skill.MasterSkill!.id)
            .GroupBy(skill => skill.MasterSkill!.battle_type);
        foreach (var group in groups)
        {
            var label = SkillLabel.Build();
            label.Initialize(group.Key);
            scrollRect.Content!.With(label);
            foreach (var skill in group)
            {
                var learned = skill.PlayerSkill;
                var item = listItemFactory.Create(
                    place => thumbnailFactory.CreateWithPlayerData(learned, place),
                    learned,
                    scrollRect.Content!
                );
                item?.OnClick(() => dialogManager.OpenDetail(learned));
                item?.OnInfoButtonClick(() => dialogManager.OpenDetail(learned));
            }
        }
        scrollRect.Content!.AnchoredPosition = default;
    }

    public void Clear() => scrollRect.Content!.DestroyChildren();
}

/// <summary>The heading of the skills of one weapon or school.</summary>
public sealed class SkillLabel : Component
{
    public Image icon = null!;
    public Text typeName = null!;

    public static SkillLabel Build()
    {
        var label = Stack.Row(Theme.Gap).GameObject.Add<SkillLabel>();
        return label.With(label.icon = Images.Empty(36, 36), label.typeName = Label.Heading().Growing());
    }

    public void Initialize(BattleType type)
    {
        icon.Sprite = BattleTypeIcon.I.Small.Get(type);
        typeName.Value = type.ToDisplayName();
    }
}
