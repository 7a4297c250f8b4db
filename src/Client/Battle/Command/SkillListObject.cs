/*
 * Builds and fills the rows of the skill list. Build makes a row once, Set fills it for a skill
 * and may be called again for another, and OnSelect marks it as chosen or not. Set and OnSelect
 * both hand on to the row's two attribute icons. Each icon remembers its attribute and whether it
 * is selected, and redraws from these and the battle's current target when one of the three
 * changes.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Battle;

/// <summary>A row of the skill list: name, attributes and costs.</summary>
public sealed class SkillListObject : Component
{
    public const float HEIGHT = 82;

    const string TAP = "Tap";

    public Text skillName = null!,
        bp = null!,
        lp = null!;
    public GameObject bpObj = null!,
        lpObj = null!,
        newIcon = null!;
    public Image kindIcon = null!;
    public StandardButton infoBtn = null!;
    public SkillListAttributeIcon[] attributeIcon = [];

    internal static SkillListObject Build()
    {
        var row = Buttons.Make(Skin.Row, Skin.RowPressed, null, 0).Sized(498, HEIGHT).As<SkillListObject>();
        // The clip scales the child called "Kind", the name given to kindIcon below, so the two
        // must stay the same. The state and its trigger share the name in TAP.
        row.Animated(new AnimatorModel().State("Still").State(TAP, new Clip(TAP).Scale("Kind", (0, 1.35f), (0.25f, 1, Ease.OutBack))));
        row.attributeIcon = [SkillListAttributeIcon.Build(), SkillListAttributeIcon.Build()];
        row.newIcon = BattleLook.Tag("NEW", Theme.Crimson).Sized(58, 26).At(Pin.TopLeft, 6, 2).GameObject;
        var line = Stack.Across(
            Theme.Gap,
            row.skillName = Label.Of(Theme.Name with { Size = TextSize.Large }).Wide(100).Growing(),
            row.attributeIcon[0],
            row.attributeIcon[1],
            row.lpObj = Cost("LP", out row.lp),
            row.bpObj = Cost("BP", out row.bp),
            row.infoBtn = Buttons.Round(Skin.Information).Sized(54, 54).Named("InfoButton")
        );
        return row.With(row.kindIcon = Images.EmptyIcon(52).At(Pin.Center, -208, 3).Named("Kind"), line.Filling(78, 6, 12), row.newIcon);

        static GameObject Cost(string caption, out Text amount) =>
            Stack
                .Free(
                    caption,
                    BattleLook.Centered(Theme.Small with { Color = Theme.InkFaded }, caption).Wide(40).At(Pin.Top),
                    amount = BattleLook.Centered(Theme.Number).Wide(40).At(Pin.Bottom)
                )
                .Sized(46, 58)
                .GameObject;
    }

    public void Set(Skill data, SkillRef playerSkill, bool isUsable, bool isNew)
    {
        skillName.Value = data.name;
        skillName.Color = isUsable ? Theme.Ink : Theme.InkFaded.WithAlpha(0.55f);
        kindIcon.Sprite = BattleTypeIcon.I.Large.Get(data.battle_type);
        kindIcon.Enabled = kindIcon.Sprite != null;
        // The BP cost comes from the player's own copy of the skill, the LP cost from the master
        // data. A cost of 0 hides its whole box below.
        bp.Value = playerSkill.ConsumeBp.ToString();
        lp.Value = data.consume_lp.ToString();
        bp.Color = lp.Color = isUsable ? Theme.Ink : Theme.Loss;
        bpObj.SetActive(playerSkill.ConsumeBp > 0);
        lpObj.SetActive(data.consume_lp > 0);
        newIcon.SetActive(isNew);
        // A skill with one attribute has no entry for the second icon. ElementAtOrDefault then
        // gives the default value instead of throwing, and Setup hides the icon if that value has
        // no sprite.
        foreach (var (i, icon) in attributeIcon.Index())
            icon.Setup((AttackAttribute)data.attack_attributes.ElementAtOrDefault(i));
    }

    public void OnSelect(bool isSelected)
    {
        if (isSelected)
            Need<Animator>().SetTrigger(TAP);
        foreach (var icon in attributeIcon)
            icon.Select(isSelected);
    }
}

/// <summary>An attribute of a skill, marked by how the current target takes it.</summary>
public sealed class SkillListAttributeIcon : Component
{
    public AttributeIcon icon = null!;

    AttackAttribute attribute;
    bool isSelected;

    internal static SkillListAttributeIcon Build()
    {
        var icon = AttributeIcon.Build(null);
        var listed = icon.As<SkillListAttributeIcon>();
        listed.icon = icon;
        return listed;
    }

    /// <summary>Outside a battle there is no target.</summary>
    static BattleActorAbstract? Target => BattleCommandState.Exists ? BattleCommandState.I.Target : null;

    /// <summary>
    /// Redraws when the target changes, without a call from the row. The subscription ends with
    /// this component.
    /// </summary>
    protected override void OnStarted() => this.Watch(static _ => Target).Subscribe(_ => Refresh()).AddTo(this);

    /// <summary>Hides itself for a value that is no attribute.</summary>
    public void Setup(AttackAttribute type)
    {
        attribute = type;
        icon.normal.Sprite = AttackAttributeIcon.I.Get(type);
        this.Show(icon.normal.Sprite != null);
        // This also redraws, so the attribute must be stored before it. A refilled row starts out
        // unselected.
        Select(false);
    }

    public void Select(bool isSelected)
    {
        this.isSelected = isSelected;
        Refresh();
    }

    void Refresh()
    {
        // No target, or one that is not an enemy, becomes null here and counts as a resist of 0.
        var target = Target as BattleEnemyActor;
        icon.Show(target.Alive()?.GetResist(attribute) ?? 0, isUsed: isSelected);
        icon.normal.Color = Color.White;
    }
}
