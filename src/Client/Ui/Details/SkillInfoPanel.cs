/*
 * Fills a scrolling column with one row per skill, for an ally or for an enemy. Build makes the
 * panel along with two row objects that later serve as templates. InitializeAlly and
 * InitializeEnemy empty the column, then clone the matching template for each skill, fill it and
 * hang a small thumbnail in it. An ally's row extends the plain one with costs and a button that
 * opens the skill's details. Build and the injection have to be done before either fill method
 * runs.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>The skills of an ally or an enemy, as a list. An ally's rows lead to their details.</summary>
public sealed class SkillInfoPanel : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    SkillThumbnailFactory skillThumbnailFactory = null!;

    public ScrollRect scrollRect = null!;
    public BattleAllySkillListItem allySkillListItemPrefab = null!;
    public BattleSkillListItem enemySkillListItemPrefab = null!;

    public static SkillInfoPanel Build(float width, float height)
    {
        var panel = Scroll.Down(width, height, Stack.Column(0).Rect).GameObject.Add<SkillInfoPanel>();
        panel.scrollRect = panel.Need<ScrollRect>();
        panel.allySkillListItemPrefab = BattleAllySkillListItem.Build();
        panel.enemySkillListItemPrefab = BattleSkillListItem.Build<BattleSkillListItem>();
        return panel;
    }

    public void InitializeAlly(Ally ally)
    {
        // The panel can be filled again and again, so the rows of the last ally or enemy go first.
        Clear();
        foreach (var (i, entry) in ally.Skills.Index())
        {
            // The pattern fails for null as well as for a normal attack, so an id without master
            // data is passed over silently here, while InitializeEnemy sends it through OrWarn.
            if (SkillContainer.Get(entry.SkillId) is not { normal_attack: false } skill)
                continue;
            var status = new SkillStatus(entry);
            var row = GameObject.Instantiate(allySkillListItemPrefab, scrollRect.Content!.GameObject);
            row.Setup(skill, entry.Kakusei, isLastSkill: i == ally.Skills.Count - 1);
            var thumbnail = skillThumbnailFactory.CreateSmall(skill, status, row.GetThumbnailParent);
            if (entry.Inherited)
                Helper.AddInheritSkillIcon70(thumbnail, new InheritedSkill(skill, status));
            // The lambda captures the status and entry of this turn of the loop, so each button
            // opens the skill of its own row.
            row.OnClickInfoButton(() => dialogManager.OpenDetail(status, entry.Inherited));
        }
    }

    public void InitializeEnemy(int enemyId)
    {
        Clear();
        var master = Model.Master.EnemyContainer.Get(enemyId);
        // An unknown enemy gives an empty array, so the loop never runs and master can be taken as
        // present inside it. Repeated ids shrink to one row: 5, 7, 5 becomes 5, 7.
        int[] ids = [.. master?.skills.Select(entry => entry.id).Distinct() ?? []];
        foreach (int id in ids)
        {
            if (SkillContainer.Get(id).OrWarn(id) is not { } skill)
                continue;
            var row = GameObject.Instantiate(enemySkillListItemPrefab, scrollRect.Content!.GameObject);
            // The ids are distinct, so comparing by value can match one row at most.
            row.Setup(skill, isLastSkill: id == ids[^1]);
            // By this name a boss announces his chain once he has drawn himself up.
            if (skill.skill_motion == SkillMotion.Defence && master!.skill_slots.Find(slot => slot.combo_count > 1) is { } chain)
                row.nameText.Value += $" → {chain.combo_name}";
            skillThumbnailFactory.CreateSmall(skill, null, row.GetThumbnailParent);
        }
    }

    public void Clear()
    {
        scrollRect.Content!.DestroyChildren();
        // Without this a list that was scrolled down would open its next content at the old
        // offset.
        scrollRect.Content!.AnchoredPosition = default;
    }
}

/// <summary>A skill's picture, name and attributes, with a line to the next row.</summary>
public class BattleSkillListItem : Component
{
    public RectTransform thumbnailParent = null!;
    public List<Image> skillTypeIcons = [];
    public Text nameText = null!;
    public GameObject partitionLine = null!;

    public RectTransform GetThumbnailParent => thumbnailParent;

    public void Setup(Skill skillInfo, bool isLastSkill)
    {
        skillTypeIcons.ShowAttributes(skillInfo);
        nameText.Value = skillInfo.name;
        partitionLine.SetActive(!isLastSkill);
    }

    /// <summary>
    /// Lays out what both kinds of row share and returns the concrete type, so that
    /// BattleAllySkillListItem can add its own parts to the same object.
    /// </summary>
    internal static T Build<T>()
        where T : BattleSkillListItem, new()
    {
        var row = Stack.Free(typeof(T).Name).Sized(540, 84).GameObject.Add<T>();
        // The row is 84 high, so an inset of 80 from the top leaves a strip of 4 at the bottom for
        // the line.
        row.partitionLine = Frame.Divider().Filling(top: 80).GameObject;
        return row.With(
            row.thumbnailParent = Stack.Free("Thumbnail").Sized(70, 70).At(0, 0.5f, 4, 2),
            row.nameText = Label.Heading().Filling(86, 42, 70, 6),
            SkillRowLook.Attributes(out row.skillTypeIcons).At(0, 0, 86, 12),
            row.partitionLine
        );
    }
}

/// <summary>The same with its costs and the button for more.</summary>
public sealed class BattleAllySkillListItem : BattleSkillListItem
{
    public Text bpText = null!,
        lpText = null!;
    public GameObject lpObject = null!;
    public StandardButton infoButton = null!;

    public void Setup(Skill skillInfo, int kakusei, bool isLastSkill)
    {
        Setup(skillInfo, isLastSkill);
        // Each point of kakusei takes one off the BP shown: a cost of 10 with kakusei 3 reads 7.
        // The LP cost below is not reduced.
        bpText.Value = $"{skillInfo.consume_bp - kakusei}";
        lpText.Value = $"{skillInfo.consume_lp}";
        // Most of the row stays as it is; a skill that costs no LP merely loses its LP label, not
        // its BP one.
        lpObject.SetActive(skillInfo.consume_lp != 0);
    }

    public void OnClickInfoButton(Action action) => infoButton.OnClick(action);

    internal static BattleAllySkillListItem Build()
    {
        var row = Build<BattleAllySkillListItem>();
        row.lpObject = SkillRowLook.Value("LP", Theme.Night, out row.lpText).GameObject;
        var costs = Stack.Row(10, SkillRowLook.Value("BP", Theme.Crimson, out row.bpText), row.lpObject).Sized(200, 28).At(1, 0, -72, 12);
        costs.Alignment = TextAlignment.MiddleRight;
        return row.With(costs, row.infoButton = Buttons.Round(Skin.Information).Sized(58, 58).At(1, 0.5f, -4, 2).Named("InfoButton"));
    }
}
