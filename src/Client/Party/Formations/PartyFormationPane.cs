/*
 * Lets the player pick a formation, then returns to the position pane with the same edited copy it
 * was given. PanePrepare shows the copy's members if there is one, else those of the current
 * party. Decide stores the chosen formation, while going back stores nothing.
 */
using Orvane.Flux;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>
/// Chooses the party's formation among those that the player owns. The argument is the copy of the party whose members are changing
/// their places.
/// </summary>
[PaneManifest(nameof(PartyFormationPane), "Party")]
public sealed class PartyFormationPane : PaneBase<PartyFormationPane, Party?>
{
    [Inject]
    PartyStore partyStore = null!;

    public FormationChooser formations = null!;
    public StandardButton decideButton = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_FORMATION_CHANGE;

    public override Action? OnBack() => BackToPositions;

    void BackToPositions() => PaneManager!.ChangePane<PartyPositionPane, Party?>(Argument);

    internal static GameObject Build() =>
        Screens.Page<PartyFormationPane>(p =>
            [p.formations = FormationChooser.Build().Growing(), Foot.Of(p.decideButton = Buttons.Main("決定"))]
        );

    protected override void PanePrepare(Party? edited) =>
        formations.Show((edited ?? partyStore.CurrentParty!).Members, partyStore.CurrentParty!.Formation!.PlayerFormation);

    public override void PaneStart() => decideButton.OnClick(Decide);

    void Decide()
    {
        // With nothing chosen, the parties stay as they are. Otherwise the current party and the
        // copy each get a Formation object of their own. Setting the copy keeps the position pane
        // in step; setting the current party makes the choice hold even if the player then leaves
        // that pane without deciding. A missing copy is skipped.
        if (formations.Chosen is { } record)
            foreach (var party in new[] { partyStore.CurrentParty, Argument })
                party?.SetFormation(new Model.Formation(FormationContainer.Get(record.FormationId)!, record));
        BackToPositions();
    }

    public override void OnPaneFinished() => formations.Clear();
}
