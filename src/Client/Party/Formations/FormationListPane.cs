/*
 * Shows formations with the current party's members standing in them, without a button to decide
 * on one. PanePrepare fills the chooser, OnPaneFinished empties it, and going back leads to the
 * party's top pane.
 */
using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The formations that the player owns, to look at.</summary>
[PaneManifest(nameof(FormationListPane), "Party")]
public sealed class FormationListPane : PaneBase<FormationListPane>
{
    [Inject]
    PartyStore partyStore = null!;

    public FormationChooser formations = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_FORMATION_LIST;

    public override Action? OnBack() => () => PaneManager!.ChangePane<PartyTopPane>();

    internal static GameObject Build() => Screens.Page<FormationListPane>(p => [p.formations = FormationChooser.Build().Growing()]);

    /// <summary>
    /// Needs a current party. Unlike PartyFormationPane, it names no formation as the present one.
    /// </summary>
    protected override void PanePrepare() => formations.Show(partyStore.CurrentParty!.Members);

    public override void OnPaneFinished() => formations.Clear();
}
