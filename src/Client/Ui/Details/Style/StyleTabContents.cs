/*
 * Fills and shows the card that belongs to a style tab. Open hides all contents, picks a filling
 * method by the tab's type and switches on the component that the method returns. Skills and
 * abilities are built anew through the injected factories at each opening, while resistances and
 * the description are overwritten in place. StyleDescription turns master data into names, labels
 * and icons.
 */
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

using Style = Model.Style;

/// <summary>The card that tells about one skill of a style, its resistances, its abilities or who it is. It is filled as it opens.</summary>
public sealed class StyleTabContents : Component
{
    /// <summary>
    /// ABILITY is the pitch of the list, a row of 120 and the gap after it. At most 3.5 rows are
    /// visible, so a cut row hints that there is more.
    /// </summary>
    const float WIDTH = 600,
        ABILITY = 120 + Theme.Gap,
        MOST_ABILITIES = 3.5f;

    [Inject]
    SkillThumbnailWithDetailFactory skillFactory = null!;

    [Inject]
    SkillThumbnailFactory skillThumbnailFactory = null!;

    [Inject]
    AbilityListItemFactory abilityFactory = null!;

    [Inject]
    AbilityThumbnailFactory abilityThumbnailFactory = null!;

    public RectTransform skillDetail = null!;
    public AttributeResistanceNumber resistance = null!;
    public ScrollRect ability = null!;
    public Text noAbility = null!;
    public StyleDescription styleDescription = null!;

    public void Open(StyleTabs.Type type, StyledCharacter page)
    {
        // Without a tab the card itself goes, not just its content.
        GameObject.SetActive(type != StyleTabs.Type.None);
        foreach (var content in new Component[] { skillDetail, resistance, ability, noAbility, styleDescription })
            content.GameObject.SetActive(false);
        // Types without an arm of their own are skill tabs, and their number is the index into
        // SkillList. A new type that isn't a skill needs its own arm, and the skill types must
        // keep their numbers in the order of that list.
        Component? shown = type switch
        {
            StyleTabs.Type.None => null,
            StyleTabs.Type.Resistance => ShowResistance(page.Style),
            StyleTabs.Type.Ability => ShowAbilities(page.Style),
            StyleTabs.Type.Detail => styleDescription.Initialize(page),
            _ => ShowSkill(page.Style.SkillList[(int)type]),
        };
        shown?.GameObject.SetActive(true);
    }

    Component ShowSkill(StyleSkill skill)
    {
        var (master, status) = (skill.MasterSkill, skill.PlayerSkill);
        // Create adds a new child each time, so the skill shown before has to go.
        skillDetail.DestroyChildren();
        skillFactory.Initialize(Thumbnails.I.ListItem.SkillThumbnailWithDetail);
        // The outer factory makes the detailed row and calls the lambda with the place where the
        // large thumbnail belongs.
        skillFactory.Create(place => skillThumbnailFactory.CreateLarge(master, status, place), master, status, skillDetail);
        return skillDetail;
    }

    Component ShowResistance(Style style)
    {
        resistance.Initialize(style);
        return resistance;
    }

    Component ShowAbilities(Style style)
    {
        ability.Content!.DestroyChildren();
        ability.Content!.AnchoredPosition = default;
        foreach (var one in style.AbilityList)
            AddAbility(one.MasterAbility, one.PlayerAbility);
        // The event ability comes last and has no player status, which AddAbility treats as
        // unlocked.
        if (style.EventAbility is { } ofEvent)
            AddAbility(ofEvent.ConvertToAbilityMaster(), null);
        // HasEventAbility must agree with the test above, or the height won't fit the rows.
        int count = style.AbilityList.Count + (style.HasEventAbility ? 1 : 0);
        // Each row brings a gap but the last needs none, so one is taken off. Two abilities give
        // 240 plus one gap; five are capped at 3.5 rows, 420 plus 2.5 gaps.
        ability.Sized(WIDTH, MathF.Min(count, MOST_ABILITIES) * ABILITY - Theme.Gap);
        // Three rows fit whole; the bar appears from the fourth on.
        ability.VerticalBar!.GameObject.SetActive(count > MOST_ABILITIES);
        return count > 0 ? ability : noAbility;
    }

    void AddAbility(Ability master, AbilityStatus? status)
    {
        // Null doesn't match the pattern, so a missing status counts as unlocked.
        bool isLocked = status is { IsMastered: false };
        var rows = Thumbnails.I.ListItem;
        // The template depends on this row's lock, so it is chosen anew before each Create.
        abilityFactory.Initialize(isLocked ? rows.AbilityListItemLocked : rows.AbilityListItemUnlocked);
        abilityThumbnailFactory.Initialize(Thumbnails.I.AbilityThumbnail96x96);
        var row = abilityFactory.Create(place => abilityThumbnailFactory.Create(master, status, place), master, status, ability.Content!);
        // The lock is added only if a row came back and its thumbnail is of the expected type.
        if (isLocked && row?.Thumbnail is AbilityThumbnail thumbnail)
            Helper.AddLockedAbility96(thumbnail);
    }

    public static StyleTabContents Build()
    {
        // The extra 56 is the left and right padding of 28 each, which leaves WIDTH for the
        // content.
        var card = Frame.Panel().Sized(WIDTH + 56, 0).Named("TabContents").GameObject.Add<StyleTabContents>();
        card.Need<Image>().Sprite = Skin.GoldPanel.Sprite;
        card.Need<ColumnLayout>().Padding = new Border(28, 26, 28, 30);
        return card.With(
            card.skillDetail = Stack.Column(0).Rect,
            card.resistance = AttributeResistanceNumber.Build(WIDTH, line: 50),
            card.ability = Scroll.Down(ABILITY),
            card.noAbility = Label.Body("アビリティはありません。"),
            card.styleDescription = StyleDescription.Build()
        );
    }
}

/// <summary>Who a style is: names, weapon, role and its story.</summary>
public sealed class StyleDescription : Component
{
    public Text characterName = null!,
        styleName = null!,
        weaponTypeLabel = null!,
        roleLabel = null!,
        description = null!;
    public Image weaponTypeIcon = null!;
    public List<Image> propers = [];

    /// <summary>
    /// Returns itself so that Open can fill and show it in one switch arm, like the other contents.
    /// </summary>
    public StyleDescription Initialize(StyledCharacter page)
    {
        var style = page.Style.MasterStyle;
        (characterName.Value, styleName.Value) = (page.Character.MasterCharacter.name, style.another_name);
        weaponTypeIcon.Sprite = WeaponTypeIcon.I.Small.Get(style.weapon_type);
        weaponTypeLabel.Value = WeaponTypeToDisplayName(style.weapon_type);
        propers.ShowPropers(style, BattleTypeIcon.I.Small);
        roleLabel.Value = RoleToDisplayName(style.role);
        description.Value = style.flavor_text;
        return this;
    }

    /// <summary>
    /// Numbers past BattleType.Tue get an empty label instead of a name.
    /// </summary>
    public static string WeaponTypeToDisplayName(int type) => type <= (int)BattleType.Tue ? ((BattleType)type).ToDisplayName() : "";

    public static string RoleToDisplayName(int role) =>
        role switch
        {
            1 => "アタッカー",
            2 => "ディフェンダー",
            3 => "サポーター",
            4 => "ジャマー",
            _ => "",
        };

    public static StyleDescription Build()
    {
        var card = Stack.Column(Theme.Gap).GameObject.Add<StyleDescription>();
        // Build places these two icons by index, so a third has to be added in the line below as
        // well.
        card.propers = [Images.EmptyIcon(36), Images.EmptyIcon(36)];
        card.description = Label.Body();
        card.description.Alignment = TextAlignment.UpperLeft;
        return card.With(
            Line(
                SkillRowLook.Value("キャラ", Theme.Teal, out card.characterName),
                SkillRowLook.Value("スタイル", Theme.Teal, out card.styleName)
            ),
            Line(
                SkillRowLook.Value("ロール", Theme.Plum, out card.roleLabel),
                SkillRowLook.Value("武器", Theme.Plum, out card.weaponTypeLabel),
                card.weaponTypeIcon = Images.EmptyIcon(36),
                card.propers[0],
                card.propers[1]
            ),
            Frame.Divider(),
            card.description
        );
    }

    static RowLayout Line(params ReadOnlySpan<UiPart> parts)
    {
        var line = Stack.Row(Theme.Gap, parts);
        line.Alignment = TextAlignment.MiddleLeft;
        return line;
    }
}
