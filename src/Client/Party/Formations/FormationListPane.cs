using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The formations that the player knows, to look at.</summary>
[PaneManifest(nameof(FormationListPane), "Party")]
public sealed class FormationListPane : PaneBase<FormationListPane>
{
    [Inject]
    DialogManager dialogManager = null!;

    public FormationInfo info = null!;
    public FormationGrid grid = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_FORMATION_LIST;

    public override Action? OnBack() => () => PaneManager!.ChangePane<PartyTopPane>();

    internal static GameObject Build() =>
        Screens.Page<FormationListPane>(p => [p.info = FormationInfo.Build(), p.grid = FormationGrid.Build().Growing()]);

    protected override void PanePrepare()
    {
        base.PanePrepare();
        grid.Show(null, record => info.SetFormation(FormationContainer.Get(record.FormationId)!, dialogManager.ShowFormation));
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        grid.Clear();
    }
}
