/*
 * Lays out one row about a skill and fills it on request. Build creates the row with empty
 * widgets; Show then writes a skill's values into them. Show can be called again for another
 * skill, because it overwrites the texts, sets both icons anew and clears the old thumbnail. It
 * uses the injected factory, so injection has to be done before the first Show.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>A skill's picture beside its name, costs and attack attributes.</summary>
public sealed class SkillSummary : Component
{
    [Inject]
    SkillThumbnailFactory thumbnailFactory = null!;

    public RectTransform thumbnailParent = null!;
    public Text skillName = null!,
        bpCost = null!,
        lpCost = null!;
    public Image firstAttackAttributeIcon = null!,
        secondAttackAttributeIcon = null!;

    /// <param name="bpStyle">A preview writes the lowered cost in another colour.</param>
    public static SkillSummary Build(TextStyle bpStyle)
    {
        var summary = Stack.Across(Theme.WideGap).High(128).GameObject.Add<SkillSummary>();
        var costs = Stack.Across(
            Theme.Gap,
            Label.Remark("BP").Fitted(),
            summary.bpCost = Label.Of(bpStyle).Wide(60),
            Label.Remark("LP").Fitted(),
            summary.lpCost = Label.Of(Theme.Number).Wide(60).Growing(),
            summary.firstAttackAttributeIcon = Images.EmptyIcon(44),
            summary.secondAttackAttributeIcon = Images.EmptyIcon(44)
        );
        return summary.With(
            summary.thumbnailParent = Stack.Free("Skill").Sized(128, 128),
            Stack
                .Column(2, summary.skillName = Label.Of(Theme.Name with { Size = TextSize.Heading }), Frame.Divider(), costs.High(44))
                .Growing()
        );
    }

    public SkillThumbnail Show(SkillStatus skill)
    {
        var master = SkillContainer.Get(skill.SkillId)!;
        skillName.Value = master.name;
        // The shown cost is the master's BP less the skill's Kakusei: 9 with a Kakusei of 2 reads
        // 7.
        bpCost.Value = $"{master.consume_bp - skill.Kakusei}";
        lpCost.Value = master.consume_lp == 0 ? "-" : $"{master.consume_lp}";
        ShowAttribute(firstAttackAttributeIcon, master.attack_attributes, 0);
        ShowAttribute(secondAttackAttributeIcon, master.attack_attributes, 1);
        // The new thumbnail goes under the same parent, so without this a second Show would leave
        // two pictures on top of each other.
        thumbnailParent.DestroyChildren();
        thumbnailFactory.Initialize(Thumbnails.I.SkillThumbnail128x128);
        return thumbnailFactory.Create(master, skill, thumbnailParent)!;
    }

    static void ShowAttribute(Image icon, List<int> attributes, int index)
    {
        // Icons appear only for one or two attributes. A list of one lights the first icon alone,
        // a list of two lights both, and an empty list or one of three hides both.
        bool isShown = index < attributes.Count && attributes.Count <= 2;
        icon.GameObject.SetActive(isShown);
        if (isShown)
            icon.Sprite = AttackAttributeIcon.I.Get((AttackAttribute)attributes[index]);
    }
}
