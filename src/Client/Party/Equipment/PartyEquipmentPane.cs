/*
 * Lets the player try equipment on a clone of the current member and writes it to the party only
 * in Commit. PanePrepare makes the clone, and SelectTab shows one slot's list and hands it
 * Refresh, which redraws tabs and values after a choice. Decide leaves at once if nothing changed,
 * and asks first if a chosen piece belongs to someone else. OnPaneFinished drops the open question
 * and the shown slot, so that the next visit starts afresh.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>Changes what one member wears. The party changes only when the player decides.</summary>
[PaneManifest(nameof(PartyEquipmentPane), "Party")]
public sealed class PartyEquipmentPane : PaneBase<PartyEquipmentPane>
{
    const float LEFT = 222,
        RIGHT = 460;

    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public Portrait portrait = null!;
    public StyleName styleName = null!;
    public PartyEquipment.Parameters parameter = null!;

    /// <summary>Both in the order of <see cref="PartyEquipment.Mode"/>.</summary>
    public List<PartyEquipment.TabButton> buttons = [];
    public List<EquipmentSlot> slots = [];
    public SortAndFilterButton sortFilterButton = null!;
    public StandardButton decideButton = null!;

    /// <summary>
    /// Holds at most one open question: assigning a new subscription disposes the one before.
    /// </summary>
    readonly SerialDisposable confirming = new();
    EquipmentEdit edit = null!;
    /// <summary>
    /// The slot whose list is filled, or null between visits. SelectTab compares with it, so it
    /// must be reset when the pane finishes.
    /// </summary>
    EquipmentSlot? shownSlot;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_EQUIPMENT_CHANGE;

    public override Action? OnBack() => BackToParty;

    void BackToParty() => PaneManager!.ChangePane<PartyOrganizationPane>();

    internal static GameObject Build() =>
        Screens.Page<PartyEquipmentPane>(p =>
        {
            p.sortFilterButton = SortAndFilterButton.Make();
            p.buttons = [.. PartyEquipment.Slots.Select(PartyEquipment.TabButton.Build)];
            // In the order of Mode, because SelectTab uses the mode as index. All four share the
            // one sort button made above, which is why a slot is cleared before another is shown.
            p.slots =
            [
                EquipmentSlot.Build<PartyEquipment.Weapon>(Cells.Labeled, p.sortFilterButton),
                EquipmentSlot.Build<PartyEquipment.MainArmor>(Cells.Wide, p.sortFilterButton),
                EquipmentSlot.Build<PartyEquipment.SubArmor>(Cells.Wide, p.sortFilterButton),
                EquipmentSlot.Build<PartyEquipment.Accessory>(Cells.Wide, p.sortFilterButton),
            ];
            var values = Stack.Column(4, p.styleName = StyleName.Build(RIGHT), p.parameter = PartyEquipment.Parameters.Build(RIGHT));
            return
            [
                Frame.Panel(Stack.Row(Theme.NarrowGap, p.portrait = Portrait.Build(LEFT, 386), values.Wide(RIGHT))).Padded(8, 8),
                Stack.Column(0, [Stack.Shared(4, [.. p.buttons]), .. p.slots]).Growing(),
                Foot.Of(p.sortFilterButton, p.decideButton = Buttons.Main("決定")),
            ];
        });

    protected override void PanePrepare()
    {
        var member = partyStore.CurrentMember!;
        // Choices go to the clone, while the member itself stays as it was for the party.
        edit = new(partyStore.CurrentParty!, member, member.Clone());
        portrait.Show(member.StyledCharacter.Style);
        styleName.Initialize(member.StyledCharacter.Style.MasterStyle);
        // Needs the edit from above, which it passes to the slot. The Refresh after it gets null,
        // so the first view shows no differences.
        SelectTab(PartyEquipment.Mode.Weapon);
        Refresh(null);
    }

    public override void PaneStart()
    {
        foreach (var (tab, mode) in buttons.Zip(PartyEquipment.Slots))
        {
            tab.button.OnClick(() => SelectTab(mode));
            tab.button.OnLongPress(tab.worn.OpenDetail);
        }
        decideButton.OnClick(Decide);
    }

    public void SelectTab(PartyEquipment.Mode mode)
    {
        var chosen = slots[(int)mode];
        // Pressing the open tab again keeps its list as it is.
        if (chosen == shownSlot)
            return;
        // The old slot lets go before the new one takes over.
        shownSlot?.Clear();
        shownSlot = chosen;
        foreach (var (tab, slot) in buttons.Zip(slots))
        {
            tab.Toggle(slot == chosen);
            slot.GameObject.SetActive(slot == chosen);
        }
        chosen.Show(edit, Refresh);
        parameter.ShowFor(mode);
    }

    /// <param name="before">The member without the last choice, to show what that choice changes.</param>
    void Refresh(EquippedStyle? before)
    {
        // The pieces on all tabs are drawn from the clone, not just the one of the open slot.
        foreach (var tab in buttons)
            tab.worn.Show(edit.Changed);
        parameter.SetValues(edit.Changed, before);
    }

    /// <summary>A member who loses a piece gets this member's old one, if the player agrees.</summary>
    void Decide()
    {
        if (!edit.Changed.IsDirty)
        {
            BackToParty();
            return;
        }
        List<(string, string)> taken = [];
        // A slot without another owner gives null, which this pattern doesn't match. If only the
        // chosen sword is worn by someone else, taken holds one pair of piece and style name, and
        // the dialog opens.
        foreach (var slot in slots)
            if (slot.FindOwner(edit) is var (owner, name))
                taken.Add((name, owner.StyledCharacter.Style.MasterStyle.name));
        // A refusal is filtered out before Commit: the pane stays open with the choices kept.
        if (taken.Count == 0)
            Commit();
        else
            confirming.Disposable = dialogManager
                .OpenDialogAsObservable<PartyEquipmentConfirmDialog, PartyEquipmentConfirmDialog.Argument, bool>(new() { Taken = taken })
                .Where(static isAgreed => isAgreed)
                .Subscribe(_ => Commit());
    }

    void Commit()
    {
        partyStore.CurrentParty!.ChangeEquipment(edit.Changed);
        BackToParty();
    }

    public override void OnPaneFinished()
    {
        // Setting null disposes the open question, so a late answer can't commit, yet the holder
        // can be used again on the next visit. Dispose in OnDestroyed ends it for good.
        confirming.Disposable = null;
        shownSlot?.Clear();
        shownSlot = null;
        portrait.Clear();
    }

    protected override void OnDestroyed() => confirming.Dispose();
}
