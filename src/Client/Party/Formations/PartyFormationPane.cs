using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>Chooses the party's formation among those that the player knows.</summary>
[PaneManifest(nameof(PartyFormationPane), "Party")]
public sealed class PartyFormationPane : PaneBase<PartyFormationPane>
{
    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public FormationInfo info = null!;
    public FormationGrid grid = null!;
    public StandardButton decideButton = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_FORMATION_CHANGE;

    public override Action? OnBack() => BackToPositions;

    void BackToPositions() => PaneManager!.ChangePane<PartyPositionPane>();

    internal static GameObject Build() =>
        Screens.Page<PartyFormationPane>(p =>
            [p.info = FormationInfo.Build(), p.grid = FormationGrid.Build().Growing(), Foot.Of(p.decideButton = Buttons.Main("決定"))]
        );

    protected override void PanePrepare()
    {
        base.PanePrepare();
        var current = partyStore.CurrentParty!.Formation!.PlayerFormation;
        current.IsEquippedByOwn = true;
        grid.Show(current, UpdateInformation);
    }

    void UpdateInformation(FormationRef record)
    {
        var master = FormationContainer.Get(record.FormationId)!;
        info.SetFormation(master, dialogManager.ShowFormation);
        decideButton.OnClick(() =>
        {
            partyStore.CurrentParty!.SetFormation(new Model.Formation(master, record));
            BackToPositions();
        });
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        grid.Clear();
    }
}
