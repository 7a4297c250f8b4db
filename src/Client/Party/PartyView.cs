/*
 * Loads the player's parties when the view opens, picks the latest one, and deals with the changed
 * ones when it closes. ViewPrepare subscribes to the list and requests it; ChooseLatestParty runs
 * once when it arrives and sets isLoaded, which ViewStartDelegate reports. ViewStart then follows
 * the current pane to change the background. OnViewFinished sends the changed parties or, after an
 * abort, hands them to PartyAction.KeepParty.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>The player's parties and all that belongs to them. What was changed is sent when the view is left.</summary>
[ViewManifest(nameof(OutGameScene), nameof(PartyView), "Party", PreLoadOrder = 1)]
public sealed class PartyView : ViewBase<PartyView>
{
    [Inject]
    PartyAction partyAction = null!;

    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    public PartyBackground background = null!;

    /// <summary>
    /// Assigning a new subscription disposes the one before it, and assigning null only disposes,
    /// so both can be used again at the next visit.
    /// </summary>
    readonly SerialDisposable loading = new(),
        paneObserver = new();
    bool isLoaded,
        isInterrupted;

    [Template]
    static GameObject Build()
    {
        var root = Screens.ViewWithPanes<PartyView>(
            PartyTopPane.Build(),
            PartyOrganizationPane.Build(),
            PartyStylePane.Build(),
            PartyEquipmentPane.Build(),
            PartyPositionPane.Build(),
            PartyFormationPane.Build(),
            PartySkillPane.Build(),
            StyleListPane.Build(),
            EquipmentListPane.Build(),
            FormationListPane.Build()
        );
        root.Add<PartyInstaller>();
        var view = root.Need<PartyView>();
        view.With(view.background = PartyBackground.Build());
        // The background is added after the panes, so it has to become the first sibling to lie
        // behind them.
        view.background.Transform.SetAsFirstSibling();
        return root;
    }

    protected override void ViewPrepare()
    {
        base.ViewPrepare();
        background.Initialize(PartyBackground.Type.BlueNormal);
        isLoaded = isInterrupted = false;
        ErrorManager.Aborting += Interrupt;
        // Subscribed before the request goes out, so that a quick answer isn't missed. Take(1)
        // keeps a later list from changing the current party during the visit.
        loading.Disposable = partyStore.GetPartyListSubject.Take(1).Subscribe(_ => ChooseLatestParty());
        partyAction.GetPartyList().IfRefusedGoBack(this);
    }

    protected override bool ViewStartDelegate() => isLoaded;

    /// <summary>
    /// FindIndex gives -1 when no party has the latest number, and Max turns that into 0. With
    /// party numbers 1, 2 and 4, a latest number of 4 gives index 2, while 3 gives -1 and so the
    /// first party. isLoaded comes last, when the index is set.
    /// </summary>
    void ChooseLatestParty()
    {
        // A player whose last party is gone starts with the first one.
        partyAction.SetCurrentPartyIndex(
            Math.Max(0, partyStore.PartyList!.FindIndex(party => party.PartyNumber == playerDataStore.LatestPartyNumber))
        );
        isLoaded = true;
    }

    public override void ViewStart()
    {
        base.ViewStart();
        paneObserver.Disposable = PaneManager!
            .Watch(static manager => manager.CurrentPane)
            .Subscribe(pane =>
            {
                // Without a living pane the background stays as it was.
                if (pane.IsAlive())
                    background.Initialize(
                        pane.PaneType switch
                        {
                            PaneConstant.PaneType.PARTY_TOP => PartyBackground.Type.BlueNormal,
                            PaneConstant.PaneType.PARTY_POSITION_CHANGE => PartyBackground.Type.RedNormal,
                            _ => PartyBackground.Type.RedBlur,
                        }
                    );
            });
    }

    public override void OnViewFinished()
    {
        // The handler of Aborting only sets the flag; the choice between keeping and sending is
        // made here. The list pattern below fails on an empty list, so without changes nothing is
        // sent and no marks are updated.
        if (isInterrupted)
            partyStore.ChangedParties.ForEach(PartyAction.KeepParty);
        else if (partyStore.ChangedParties is [_, ..] changed)
        {
            // A party that is refused comes back with the next visit, and is sent again.
            changed.ForEach(party => partyAction.UpdateParty(party).IfRefusedStay());
            playerDataAction.UpdateWornMarks();
        }
        Unsubscribe();
        base.OnViewFinished();
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        base.OnDestroyed();
    }

    /// <summary>A fatal error leads to the title.</summary>
    void Interrupt() => isInterrupted = true;

    /// <summary>
    /// Runs from OnViewFinished and again from OnDestroyed, which does no harm: disposing nothing
    /// and removing an absent handler have no effect. Aborting is static, so a handler left on it
    /// would keep a destroyed view reachable.
    /// </summary>
    void Unsubscribe()
    {
        loading.Disposable = paneObserver.Disposable = null;
        ErrorManager.Aborting -= Interrupt;
    }
}
