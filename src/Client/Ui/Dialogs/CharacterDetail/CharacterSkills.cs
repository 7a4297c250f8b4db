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

    static readonly SkillThumbnailWithDescription row = SkillRowLook.Row<SkillThumbnailWithDescription>(ROW);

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
            .Skills.Select(skill => SkillContainer.Get(skill.SkillId).OrWarn(skill.SkillId))
            .OfType<Skill>()
            .OrderBy(skill => skill.battle_type)
            .ThenBy(skill => skill.consume_bp)
            .ThenBy(skill => skill.id)
            .GroupBy(skill => skill.battle_type);
        foreach (var group in groups)
        {
            scrollRect.Content!.With(Heading(group.Key));
            foreach (var skill in group)
            {
                var item = listItemFactory.Create(place => thumbnailFactory.CreateWithMasterData(skill, place), skill, scrollRect.Content!);
                item?.OnClick(() => dialogManager.OpenDetail(skill));
                item?.OnInfoButtonClick(() => dialogManager.OpenDetail(skill));
            }
        }
        scrollRect.Content!.AnchoredPosition = default;
    }

    static RowLayout Heading(BattleType type)
    {
        var icon = GameObject.Ui("Icon").Add<Image>().Sized(36, 36);
        icon.Sprite = BattleTypeIcon.I.Small.Get(type);
        return Stack.Row(Theme.Gap, icon, Label.Heading(type.ToDisplayName()).Growing());
    }

    public void Clear() => scrollRect.Content!.DestroyChildren();
}
