using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>Changes what one member wears. The party changes only when the player decides so.</summary>
[PaneManifest(nameof(PartyEquipmentPane), "Party")]
public sealed partial class PartyEquipmentPane : PaneBase<PartyEquipmentPane>
{
    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    readonly SerialDisposable confirming = new();
    EquippedStyle changedStyle = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_EQUIPMENT_CHANGE;

    public override Action? OnBack() => BackToParty;

    void BackToParty() => PaneManager!.ChangePane<PartyOrganizationPane>();

    protected override void PanePrepare()
    {
        base.PanePrepare();
        var originalStyle = partyStore.CurrentMember!;
        changedStyle = originalStyle.Clone();
        picture.Show(originalStyle.StyleId);
        styleName.Initialize(originalStyle.StyledCharacter.Style.MasterStyle);
        foreach (var slot in slots)
            slot.Show(partyStore.CurrentParty!, originalStyle, changedStyle, Refresh);
        Refresh(null);
    }

    /// <param name="before">The member before the last change, to tell what it does.</param>
    void Refresh(EquippedStyle? before)
    {
        wornRect.Clear();
        foreach (var slot in slots)
            slot.ShowWorn(changedStyle, wornRect);
        status.Initialize(changedStyle, before);
        attributeResistance.Initialize(changedStyle, before);
        stateResistance.Initialize(changedStyle, before);
    }

    public override void PaneStart()
    {
        base.PaneStart();
        decideButton.OnClick(Decide);
        HelpDialogHelper.OpenHelpDialogIfFirstAccess(dialogManager, static help => help.name.Contains("Organization_Equipment"), null);
    }

    /// <summary>Who loses a piece to this member gets its old one, if the player agrees.</summary>
    void Decide()
    {
        if (!changedStyle.IsDirty)
        {
            BackToParty();
            return;
        }
        var taken = slots
            .Select(slot => slot.FindOwner(partyStore.CurrentParty!, changedStyle))
            .Where(piece => piece.Owner != null && piece.Owner.StyleId != changedStyle.StyleId)
            .Select(piece => (piece.Name, piece.Owner!.StyledCharacter.Style.MasterStyle.name))
            .ToList();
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
        partyStore.CurrentParty!.ChangeEquipment(changedStyle);
        BackToParty();
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        confirming.Disposable = null;
        foreach (var slot in slots)
            slot.Clear();
        wornRect.Clear();
        picture.Clear();
    }

    protected override void OnDestroyed() => confirming.Dispose();
}
