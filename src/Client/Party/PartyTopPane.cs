/*
 * Puts the current party's figures above four buttons, each of which leads to another pane of the
 * view. Build lays out the page and keeps the widgets in fields; PanePrepare then fills the lineup
 * from the injected store and wires the buttons, so a current party must be set by then. During
 * the tutorial PanePrepare also sets up a sequence, which PaneStart sets going. OnPaneFinished
 * clears the figures again.
 */
using Orvane.Flux;
using Orvane.Title;
using Orvane.Tutorial;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The menu of the party screens. The current party stands above it, in the dressing room.</summary>
[PaneManifest(nameof(PartyTopPane), "Party")]
public sealed class PartyTopPane : PaneBase<PartyTopPane>
{
    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    TutorialManager tutorialManager = null!;

    public PartyLineup lineup = null!;
    public StandardButton partyButton = null!,
        styleButton = null!,
        equipmentButton = null!,
        formationButton = null!;

    /// <summary>
    /// Set only when the pane is prepared during the tutorial. With none, the conditional call in
    /// PaneStart does nothing.
    /// </summary>
    TutorialPartyTopSequence? tutorial;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_TOP;

    internal static GameObject Build() =>
        Screens.Page<PartyTopPane>(p =>
            [
                p.lineup = PartyLineup.Build().Loose(),
                Stack.Space(),
                Hall.Menu(
                    p.partyButton = Hall.Button(Skin.People, "パーティ編成", "顔ぶれと装備を決める"),
                    p.styleButton = Hall.Button(Skin.Star, "スタイル一覧", "仲間の姿を見る"),
                    p.equipmentButton = Hall.Button(Skin.Equipment, "装備品一覧", "武器や防具を見る"),
                    p.formationButton = Hall.Button(Skin.Formation, "陣形一覧", "立ち位置を見る")
                ),
            ]
        );

    protected override void PanePrepare()
    {
        lineup.Show(partyStore.CurrentParty!);
        partyButton.OnClick(() => PaneManager!.ChangePane<PartyOrganizationPane>());
        styleButton.OnClick(() => PaneManager!.ChangePane<StyleListPane>());
        equipmentButton.OnClick(() => PaneManager!.ChangePane<EquipmentListPane>());
        formationButton.OnClick(() => PaneManager!.ChangePane<FormationListPane>());
        if (!TutorialProgress.IsTutorial())
            return;
        // The script is handed the footer and the party button here, before PaneStart starts it.
        tutorial = tutorialManager.SetupSequence<TutorialPartyTopSequence>(GameObject);
        tutorial.Initialize(Footer!);
        tutorial.PartyButton = partyButton.GameObject;
    }

    /// <summary>
    /// The sequence ends by going where the party button itself leads.
    /// </summary>
    public override void PaneStart() => tutorial.Alive()?.StartSequence(_ => PaneManager!.ChangePane<PartyOrganizationPane>());

    public override void OnPaneFinished() => lineup.Clear();
}
