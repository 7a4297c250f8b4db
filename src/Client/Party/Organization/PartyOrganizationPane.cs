/*
 * Runs the screen on which the player turns through his parties, renames and copies them.
 * PanePrepare subscribes to the store's answers, shows the parties and sends what is still
 * unsaved; PaneStart then begins to follow the carousel. ShowParties fills the carousel, and
 * Initialize fills the header above it, again at each turn of the page. Changes are made on the
 * party objects first and sent afterwards, with ChangedParties as the list of what is still to be
 * sent. Subscriptions are gathered in disposables and end with the pane.
 */
using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>The player's parties. What was changed on the screens behind this one is sent when it is shown again.</summary>
[PaneManifest(nameof(PartyOrganizationPane), "Party")]
public sealed partial class PartyOrganizationPane : PaneBase<PartyOrganizationPane>
{
    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    PartyAction partyAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    public PartyOrganization.ScrollRect scrollRect = null!;
    public Text partyNumber = null!,
        partyName = null!,
        combatPower = null!;
    public StandardButton partyNameDisplayArea = null!,
        partyNameEditButton = null!,
        partyCopyButton = null!;

    /// <summary>
    /// Cleared when the pane finishes, so that it can be filled again by the next PanePrepare, and
    /// disposed of only when the pane is destroyed.
    /// </summary>
    readonly CompositeDisposable disposables = new();

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_ORGANIZATION;

    public override Action? OnBack() => () => PaneManager!.ChangePane<PartyTopPane>();

    internal static GameObject Build() =>
        Screens.Page<PartyOrganizationPane>(p =>
        {
            var name = Stack.Column(
                0,
                p.partyNumber = Label.Small(),
                p.partyName = Label.Of(Theme.Name with { Size = TextSize.Large }).Typed()
            );
            var power = Stack.Column(0, Label.Small("総合力").Aligned(TextAlignment.MiddleRight), p.combatPower = Label.Number());
            p.partyNameDisplayArea = Buttons.Row(Stack.Across(0, name.Growing(), power.Wide(110)).Filling(20, 4, 20)).Named("PartyName");
            return
            [
                Stack.Row(
                    Theme.NarrowGap,
                    p.partyNameDisplayArea.Growing(),
                    p.partyNameEditButton = Buttons.Plain("改名").Wide(112),
                    p.partyCopyButton = Buttons.Plain("コピー").Wide(136)
                ),
                p.scrollRect = PartyOrganization.ScrollRect.Build(),
            ];
        });

    protected override void PanePrepare()
    {
        // The tutorial comes first because it sets the current party and may change a member, and
        // both have to be settled before the parties are shown and sent.
        if (TutorialProgress.IsTutorial())
            SetUpTutorial();
        // An answer replaces the party object, and may come before the pane has started.
        disposables.Add(partyStore.GetPartyListSubject.Merge(partyStore.UpdatePartySubject).Subscribe(_ => ShowParties(isStarting: false)));
        ShowParties(isStarting: true);
        // Sent only after the subscription above, so that the answers find a listener.
        if (partyStore.ChangedParties.Count > 0)
            SaveWithEquipment();
    }

    /// <summary>
    /// Fills the neighbouring pages that ShowParties put off when the pane was being prepared.
    /// </summary>
    public override bool PaneStartDelegate() => scrollRect.PartyScrollRect.FillNeighbour();

    /// <summary>Parties that the player has not made yet follow his first one, so their list is asked for, too.</summary>
    void SaveWithEquipment()
    {
        // The changes are sent before the list is asked for. The other way round, the list could
        // come back without them.
        Save();
        playerDataAction.UpdateWornMarks();
        partyAction.GetPartyList().IfRefusedStay();
    }

    /// <summary>A refused party stays changed, and is sent again at the next occasion. Only the one that is being edited is told of.</summary>
    void Save()
    {
        foreach (var party in partyStore.ChangedParties)
        {
            var update = partyAction.UpdateParty(party);
            if (party == partyStore.CurrentParty)
                update.IfRefusedShowError();
            else
                update.IfRefusedStay();
        }
    }

    void ShowParties(bool isStarting)
    {
        // The current index is passed along, so a refresh after an answer stays on the same page.
        // Neighbours are put off only at the start.
        scrollRect.Initialize(partyStore.PartyList!, partyStore.CurrentPartyIndex, fillsNeighboursLater: isStarting);
        Initialize();
    }

    /// <summary>Shows name and power of the current party.</summary>
    void Initialize()
    {
        // The click handlers below hold on to this party object. They have to be set anew after
        // each turn of the page and each answer that replaces the object, or they would edit the
        // former one.
        var party = partyStore.CurrentParty!;
        // Two digits at least: party 3 reads PARTY 03.
        partyNumber.Value = $"PARTY {party.PartyNumber:D2}";
        partyName.Value = party.Name;
        combatPower.Value = party.CombatPower.Grouped();
        partyNameDisplayArea.OnClick(() => OpenPartyNameEditDialog(party));
        partyNameEditButton.OnClick(() => OpenPartyNameEditDialog(party));
        partyCopyButton.OnClick(() => OpenPartyCopyDialog(party));
    }

    void OpenPartyNameEditDialog(Party party) =>
        disposables.Add(
            dialogManager
                .OpenDialogAsObservable<PartyNameEditDialog, PartyNameEditDialog.Argument, PartyNameEditDialog.ReturnValue?>(
                    new()
                    {
                        Name = party.Name,
                        PartyStore = partyStore,
                        PartyAction = partyAction,
                    }
                )
                .Subscribe(answer =>
                {
                    // A missing answer, a cancelled dialog and a missing name all end here.
                    if (answer is not { IsChanged: true, Name: { } name })
                        return;
                    partyName.Value = name;
                    // Has to be read before SetName, which puts this party among the changed ones
                    // itself. Anything found here is left from an earlier attempt and may include
                    // equipment, so everything is sent again; otherwise the name alone needs only
                    // Save.
                    bool wasRefused = partyStore.ChangedParties.Count > 0;
                    party.SetName(name);
                    if (wasRefused)
                        SaveWithEquipment();
                    else
                        Save();
                })
        );

    /// <summary>
    /// Offers the other parties as sources, leaving out the one with the same number. A copy can
    /// change what is worn, so it is saved together with the equipment marks.
    /// </summary>
    void OpenPartyCopyDialog(Party party) =>
        disposables.Add(
            dialogManager
                .OpenDialogAsObservable<PartyCopyDialog, PartyCopyDialog.Argument, bool>(
                    new()
                    {
                        CurrentParty = party,
                        OriginalPartyList = partyStore.PartyList!.FindAll(other => other.PartyNumber != party.PartyNumber),
                    }
                )
                .Subscribe(isCopied =>
                {
                    if (isCopied)
                        SaveWithEquipment();
                })
        );

    public override void PaneStart()
    {
        // The header follows when a turn begins, not when it ends.
        disposables.Add(scrollRect.ScrollStarted.Subscribe(_ => Initialize()));
        // There is no sequence outside the tutorial, and the call is then skipped.
        tutorial.Alive()?.StartSequence(_ => OnTutorialEnd());
        HelpDialogHelper.OpenHelpDialogIfFirstAccess(dialogManager, static help => help.name.Contains("Organization_Party"), null);
    }

    public override void OnPaneFinished()
    {
        disposables.Clear();
    }

    protected override void OnDestroyed() => disposables.Dispose();
}
