/*
 * Lets the player pick another style for the current member and settles what follows from it.
 * PanePrepare marks the owned styles and fills a sorted grid, whose cells come from MakeCell. A
 * tap goes through Pick, which turns down a second style of a character in the party, to
 * SelectStyle, which only remembers the choice. DecideMember applies it: it swaps two members, or
 * has ChangeStyle replace the style, see to the weapons and report the losses. The marks are flags
 * on the store's styles, so OnPaneFinished resets them.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Title;
using Orvane.Tutorial;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>Chooses the style of one member. A style that another member wears changes places with this one's.</summary>
[PaneManifest(nameof(PartyStylePane), "Party")]
public sealed class PartyStylePane : PaneBase<PartyStylePane>
{
    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    Cells cells = null!;

    [Inject]
    TutorialManager tutorialManager = null!;

    public StyleInformation information = null!;
    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;
    public StandardButton decideButton = null!;

    SortedGrid<SortableFilterableStyle> styles = null!;
    /// <summary>
    /// Null until a style is picked; DecideMember then goes back without a change.
    /// </summary>
    StyledCharacter? selectedStyle;
    TutorialPartyStyleSequence? tutorial;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_STYLE_CHANGE;

    public override Action? OnBack() => BackToParty;

    void BackToParty() => PaneManager!.ChangePane<PartyOrganizationPane>();

    internal static GameObject Build() =>
        Screens.Page<PartyStylePane>(p =>
            [
                p.information = StyleInformation.Build(),
                p.gridScrollView = ListSheet.Grid(Cells.Labeled).Growing(),
                Foot.Of(p.sortFilterButton = SortAndFilterButton.Make(), p.decideButton = Buttons.Main("決定")),
            ]
        );

    protected override void OnCreated() => styles = new(gridScrollView, sortFilterButton, MakeCell);

    protected override void PanePrepare()
    {
        var current = partyStore.CurrentMember!;
        foreach (var style in playerDataStore.StyleList)
        {
            style.IsSelected = style.IsMarked = style.StyleId == current.StyleId;
            // The current member's own style counts as selected, not as organized, though
            // IsInParty is true for it as well.
            style.IsOrganized = !style.IsSelected && IsInParty(style.StyleId);
        }
        // The grid outlives a visit, so an order left by the tutorial has to be taken off before
        // the list is shown again.
        styles.Outranking = null;
        if (TutorialProgress.IsTutorial())
            StartTask(SetUpTutorial());
        styles.Show(playerDataStore.StyleEntries(), SortAndFilterConfig.Load("style_change", SortAndFilterConfig.Target.StyleCombatPower));
        information.Show(current.StyledCharacter);
    }

    /// <summary>
    /// Brings one style to the front of the grid and gives the script its cell. In the comparison,
    /// if b is that style and a isn't, true.CompareTo(false) is 1, so a goes behind b.
    /// </summary>
    IEnumerator SetUpTutorial()
    {
        var script = tutorial = tutorialManager.SetupSequence<TutorialPartyStyleSequence>(GameObject);
        script.Initialize(Footer!);
        // There must be a style that no member wears, as First throws when it finds none.
        var drawn = playerDataStore.StyleList.First(style => !IsInParty(style.StyleId));
        script.ThumbnailAction = () => SelectStyle(playerDataStore.GetStyledCharacter(drawn));
        script.DecideButton = decideButton.GameObject;
        // The list makes only the cells in sight, so the style to pick comes first.
        styles.Outranking = _ => [(a, b) => (b.PlayerStyle == drawn).CompareTo(a.PlayerStyle == drawn)];
        // The script needs the first cell's object, which exists only after the grid has made it.
        yield return Wait.Until(() => styles.Shown is [{ Item: not null }, ..]);
        script.ThumbnailButton = styles.Shown[0].Item;
    }

    public override void PaneStart()
    {
        tutorial
            .Alive()
            ?.StartSequence(_ =>
            {
                DecideMember();
                TutorialProgress.NextSequence();
            });
        decideButton.OnClick(DecideMember);
    }

    public override void OnPaneFinished()
    {
        // SelectStyle and MakeCell set some of these flags after PanePrepare, so all four are
        // reset here. They would otherwise stay on the styles after the pane is left.
        foreach (var style in playerDataStore.StyleList)
            style.IsOrganized = style.IsSelected = style.IsMarked = style.IsDisabled = false;
        selectedStyle = null;
        styles.Clear();
        information.Clear();
    }

    bool IsInParty(int styleId) => partyStore.CurrentParty!.Members.Exists(member => member.StyleId == styleId);

    /// <summary>A character can't be in a party twice, unless the new style takes the place of its other one.</summary>
    bool IsRefused(StyledCharacter style) =>
        style.CharacterId != partyStore.CurrentMember!.CharacterId
        && !IsInParty(style.StyleId)
        && partyStore.CurrentParty!.Members.Exists(member => member.CharacterId == style.CharacterId);

    UiPart MakeCell(SortableFilterableStyle entry)
    {
        var style = entry.PlayerStyle;
        var (cell, thumbnail) = cells.Style(style);
        // Worked out as the cell is made, before the overlays that are given the style are added.
        style.IsDisabled = IsRefused(entry.StyledCharacter);
        Helper.AddSelectionCursor(thumbnail, style);
        Helper.AddSelectedIcon(thumbnail, style);
        Helper.AddOrganizedIcon(thumbnail, style);
        Helper.AddColorChanger(thumbnail, style);
        thumbnail.OnClick(() => Pick(entry.StyledCharacter));
        thumbnail.DetailOnLongPress(styles.Shown.Select(one => one.PlayerStyle));
        return cell;
    }

    /// <summary>
    /// Say the current member is character 1 and another member wears style 20 of character 2.
    /// Style 21 of character 2 is refused, as that character would be there twice. Style 20 is
    /// allowed because the two members change places, and so is another style of character 1.
    /// </summary>
    void Pick(StyledCharacter style)
    {
        if (IsRefused(style))
            dialogManager.OpenMessage("エラー", "同一キャラクターが編成されています。", "OK");
        else
            SelectStyle(style);
    }

    /// <summary>
    /// Moves only IsMarked; IsSelected stays on the style that the member wears. The party doesn't
    /// change before DecideMember.
    /// </summary>
    void SelectStyle(StyledCharacter style)
    {
        foreach (var owned in playerDataStore.StyleList)
            owned.IsMarked = owned.StyleId == style.StyleId;
        selectedStyle = style;
        information.Show(style);
    }

    void DecideMember()
    {
        if (selectedStyle is not { } style)
            BackToParty();
        else if (IsInParty(style.StyleId))
        {
            // IsInParty has just found the style, so FindIndex can't give -1. If it is the
            // member's own style, both positions are the same.
            var party = partyStore.CurrentParty!;
            party.ChangeMemberPosition(partyStore.CurrentMemberIndex, party.Members.FindIndex(member => member.StyleId == style.StyleId));
            BackToParty();
        }
        else
            ChangeStyle(partyStore.CurrentMember!, style);
    }

    /// <summary>Puts a free weapon into the new member's empty hand, reports what had to be taken off, then goes back.</summary>
    void ChangeStyle(EquippedStyle member, StyledCharacter style)
    {
        // ChangeStyle alters the member in place, so the checks below need a copy of what it wore
        // before.
        var before = member.Clone();
        member.ChangeStyle(style);
        ArmEmptyHand(member);
        // The weapon that has become free may be the one that somebody else came too early for.
        if (before.Weapon.WeaponId != null && before.Weapon.WeaponId != member.Weapon.WeaponId)
            partyStore.CurrentParty!.Members.FindAll(other => WeaponTypeOf(other) == WeaponTypeOf(before)).ForEach(ArmEmptyHand);

        List<string> notices = [];
        // Weapon 7 before and 9 or none now gives a notice; no weapon before gives none, even if
        // one was found. TrimEnd removes the line break that is left when TellNewWeapon has
        // nothing to add.
        if (before.Weapon.WeaponId != null && before.Weapon.WeaponId != member.Weapon.WeaponId)
            notices.Add($"武器種が異なるスタイルを編成したため、\n武器を外しました。\n{TellNewWeapon(member)}".TrimEnd());
        // Asks the copy, which still has the old skill and character. Another style of the same
        // character gives no notice.
        if (before.InheritedSkill.IsInherited && before.CharacterId != member.CharacterId)
            notices.Add("異なるキャラクターのスタイルを編成したため、\n継承技を外しました。");
        Tell(notices, 0);
    }

    /// <summary>
    /// A weapon in hand is never replaced here, and the hand stays empty when FindFree finds
    /// nothing. That makes it fit to run on members whose style didn't change.
    /// </summary>
    void ArmEmptyHand(EquippedStyle member)
    {
        if (member.Weapon.WeaponId == null && PartyEquipment.Weapon.FindFree(playerDataStore, partyStore.CurrentParty!, member) is { } free)
            member.ChangeWeapon(free);
    }

    static int WeaponTypeOf(EquippedStyle member) => member.StyledCharacter.Style.MasterStyle.weapon_type;

    /// <summary>
    /// Called after ArmEmptyHand, so a hand that is still empty means that no free weapon was
    /// found.
    /// </summary>
    string? TellNewWeapon(EquippedStyle member) =>
        member.Weapon.WeaponId == null
            ? PartyEquipment.Weapon.TellMissing(playerDataStore, WeaponTypeOf(member))
            : $"かわりに「{member.Weapon.MasterWeapon.name}」を装備しました。";

    /// <summary>
    /// Each OK opens the next message, so they never overlap. Two notices make calls with next at
    /// 0, 1 and 2, the last of which goes back; with no notices the first call goes back at once.
    /// </summary>
    void Tell(List<string> notices, int next)
    {
        if (next == notices.Count)
            BackToParty();
        else
            dialogManager.OpenMessage("確認", notices[next], "OK", () => Tell(notices, next + 1));
    }
}
