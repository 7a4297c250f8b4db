using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>The player's parties. What was changed on the screens behind this one is sent when it is shown again.</summary>
[PaneManifest(nameof(PartyOrganizationPane), "Party")]
public sealed class PartyOrganizationPane : PaneBase<PartyOrganizationPane>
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
        partyCopyButton = null!;

    readonly CompositeDisposable disposables = new();

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_ORGANIZATION;

    public override Action? OnBack() => () => PaneManager!.ChangePane<PartyTopPane>();

    internal static GameObject Build() =>
        Screens.Free<PartyOrganizationPane>(p =>
        {
            p.partyNameDisplayArea = Buttons
                .Make(
                    Skin.Row,
                    Skin.RowPressed,
                    null,
                    4,
                    p.partyNumber = Label.Of(Theme.Remark with { Size = 19 }).Sized(130, 26).At(0, 1, 22, -9),
                    p.partyName = Label.Of(Theme.Name with { Size = 29 }).Typed().Sized(330, 40).At(0, 0, 22, 8),
                    Label.Of(Theme.Remark with { Size = 19 }, "総合力", TextAlignment.MiddleRight).Sized(150, 26).At(1, 1, -22, -9),
                    p.combatPower = Label.Of(Theme.Number with { Size = 29 }, "", TextAlignment.MiddleRight).Sized(170, 40).At(1, 0, -22, 8)
                )
                .Sized(556, 88)
                .Named("PartyName");
            return
            [
                p.partyNameDisplayArea.At(0, 1, 8, -86),
                p.partyCopyButton = Buttons.Plain("コピー").Sized(140, 86).At(1, 1, -8, -88),
                p.scrollRect = PartyOrganization.ScrollRect.Build().At(0.5f, 1, 0, -186),
            ];
        });

    protected override void PanePrepare()
    {
        base.PanePrepare();
        ShowParties();
        if (partyStore.CurrentParty is not { IsDirty: true } party)
            return;
        partyAction.UpdateParty(party);
        playerDataAction.GetWeapons();
        playerDataAction.GetArmors();
        playerDataAction.GetAccessories();
    }

    void ShowParties()
    {
        scrollRect.Initialize(partyStore.PartyList!, partyStore.CurrentPartyIndex);
        Initialize();
    }

    /// <summary>Tells of the present party.</summary>
    void Initialize()
    {
        var party = partyStore.CurrentParty!;
        partyNumber.Value = $"PARTY {party.PartyNumber:D2}";
        partyName.Value = party.Name;
        combatPower.Value = string.Format("{0:#,0}", party.CombatPower);
        partyNameDisplayArea.OnClick(() => OpenPartyNameEditDialog(party));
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
                    if (answer is not { IsChanged: true, Name: { } name })
                        return;
                    partyName.Value = name;
                    party.SetName(name);
                    partyAction.UpdateParty(party);
                })
        );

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
                        partyAction.UpdateParty(party);
                })
        );

    public override void PaneStart()
    {
        base.PaneStart();
        disposables.Add(scrollRect.ScrollStarted.Subscribe(_ => Initialize()));
        // The answer brings a new party object; the members shown must be those.
        disposables.Add(partyStore.GetPartyListSubject.Merge(partyStore.UpdatePartySubject).Subscribe(_ => ShowParties()));
        HelpDialogHelper.OpenHelpDialogIfFirstAccess(dialogManager, static help => help.name.Contains("Organization_Party"), null);
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        disposables.Clear();
    }

    protected override void OnDestroyed() => disposables.Dispose();
}
