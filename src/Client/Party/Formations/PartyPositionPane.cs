using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>
/// Lets two members exchange their places. The party changes only when the player decides so. The argument is the edited copy that the
/// formation pane hands back; without one a new copy is made.
/// </summary>
[PaneManifest(nameof(PartyPositionPane), "Party")]
public sealed class PartyPositionPane : PaneBase<PartyPositionPane, Party?>
{
    [Inject]
    PartyStore partyStore = null!;

    public FormationInfo info = null!;
    public PositionChanger positionChanger = null!;
    public StandardButton decideButton = null!;

    Party changedParty = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_POSITION_CHANGE;

    public override Action? OnBack() => BackToParty;

    void BackToParty() => PaneManager!.ChangePane<PartyOrganizationPane>();

    internal static GameObject Build() =>
        Screens.Page<PartyPositionPane>(p =>
            [
                p.info = FormationInfo.Build(),
                p.positionChanger = PositionChanger.Build().Growing(),
                Foot.Of(p.decideButton = Buttons.Main("決定")),
            ]
        );

    protected override void PanePrepare(Party? edited)
    {
        changedParty = edited ?? partyStore.CurrentParty!.Clone();
        positionChanger.Initialize(changedParty);
        info.SetFormation(changedParty.Formation!.MasterFormation, () => PaneManager!.ChangePane<PartyFormationPane, Party?>(changedParty));
    }

    public override void PaneStart() => decideButton.OnClick(Decide);

    void Decide()
    {
        if (changedParty.IsDirty)
            partyStore.CurrentParty!.Copy(changedParty);
        BackToParty();
    }

    public override void OnPaneFinished()
    {
        positionChanger.Clear();
    }
}
