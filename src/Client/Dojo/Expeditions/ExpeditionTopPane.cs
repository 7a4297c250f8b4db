using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using Expedition = Orvane.Model.Api.Expedition;

namespace Orvane.Dojo;

/// <summary>All expeditions as cards: locked, idle, under way, or back and waiting to be collected.</summary>
[PaneManifest(nameof(ExpeditionTopPane), "Dojo/Expedition")]
public sealed class ExpeditionTopPane : PaneBase<ExpeditionTopPane>
{
    [Inject]
    ExpeditionStore expeditionStore = null!;

    [Inject]
    ExpeditionAction expeditionAction = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    ExpeditionTop.ExpeditionStage.Factory stageFactory = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public RichTextFormat capacity = null!;
    public ScrollRect scrollRect = null!;

    readonly CompositeDisposable disposables = [];
    List<ExpeditionTop.ExpeditionStage>? cards;
    Expedition? collecting;
    bool hasNewStage;

    /// <summary>How far the list was scrolled when an expedition was looked at.</summary>
    float scrolled;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_EXPEDITION_TOP;

    public override Action? OnBack() => () => PaneManager!.ChangePane<DojoTopPane>();

    /// <summary>The early returns of the day have come back.</summary>
    protected override void OnNewDay() => expeditionAction.UpdateExpeditionList().IfRefusedStay();

    internal static GameObject Build() =>
        Screens.Page<ExpeditionTopPane>(p =>
            [
                Hall.Scenery(DojoArt.ROUTE_MAP),
                p.scrollRect = Scroll.Down(0, 0, Stack.Column(Theme.Gap).Padded(Theme.WideGap, Theme.Gap).Rect).Growing(),
                Foot.Of(
                    Skin.DarkPanel.Make(p.capacity = Label.OnDark().Centered().Filling().Formatted("空いている遠征先　{0} / {1}"))
                        .Sized(400, 60)
                ),
            ]
        );

    protected override void PanePrepare()
    {
        expeditionStore.UpdateListSubject.Subscribe(Initialize).AddTo(disposables);
        expeditionStore.CompleteSubject.Subscribe(ShowResult).AddTo(disposables);
        expeditionAction.UpdateExpeditionList().IfRefusedGoBack(this);
    }

    public override bool PaneStartDelegate() => cards?.TrueForAll(static card => card.IsLoaded) == true;

    void Initialize(List<Expedition> expeditions)
    {
        capacity.SetStrings($"{expeditionStore.NumOfPossible}", $"{expeditionStore.NumOfReleased}");
        capacity.Label.Color = expeditionStore.NumOfPossible > 0 ? Color.White : Theme.LossOnDark;
        int freeCharacters = playerDataStore.CharacterList.Count - expeditionStore.ExpeditionList!.CharacterIds.Count;
        var known = ExpeditionKnownList.Load();
        var rows = ExpeditionContainer.Array.OrderByDescending(row => row.sort_order).ToList();
        if (cards == null)
        {
            cards = rows.ConvertAll(row => stageFactory.Create(scrollRect.Content!).Named($"Stage{row.id}"));
            (scrollRect.Scrolled, scrolled) = (scrolled, 0);
        }
        foreach (var (card, row) in cards.Zip(rows))
        {
            var expedition = expeditions.Find(one => one.ExpeditionId == row.id) ?? Expedition.NewLockedExpedition(row);
            if (!expedition.IsLocked)
            {
                hasNewStage |= !known.IsContains(row.id);
                known.Add(row.id);
                expedition.IsNew = !known.IsEntered(row.id);
            }
            card.Initialize(expedition, hasCharacterMargin: freeCharacters >= DojoConstant.EXPEDITION_CHARACTER_COUNT);
            card.button.OnClick(() =>
            {
                OnStageSelected(expedition);
                known.Enter(row.id);
                known.Save();
            });
        }
        known.Save();
    }

    void OnStageSelected(Expedition expedition)
    {
        if (expedition.IsCompleted)
            expeditionAction.CompleteExpedition(collecting = expedition).IfRefusedShowError();
        else if (!expedition.IsLocked)
        {
            if (expedition.CanGo)
                CallLastParty(expedition);
            scrolled = scrollRect.Scrolled;
            PaneManager!.ChangePane<ExpeditionStagePane, Expedition>(expedition);
        }
    }

    /// <summary>Those who went there last stand ready again, except who is away.</summary>
    void CallLastParty(Expedition expedition)
    {
        var away = expeditionStore.ExpeditionList!.GetImpossibleCharacterIds(expedition.ExpeditionId);
        var free = playerDataStore.CharacterList.Select(character => character.CharacterId).Except(away);
        expedition.CharacterIds = [.. ExpeditionParties.LastOf(expedition).Intersect(free)];
    }

    void ShowResult(Model.Api.ExpeditionResult result)
    {
        if (collecting != null)
            dialogManager.OpenDialog<ExpeditionResultDialog, ExpeditionResultDialog.Argument>(new(collecting, result));
        collecting = null;
        expeditionAction.UpdateExpeditionList();
        notifyAction.GetDojoNotifyInfo();
    }

    public override void PaneStart() =>
        HelpDialogHelper.OpenHelpDialogIfFirstAccess(dialogManager, static row => row.name.Contains("Dojo_Expedition"), TellOfNewStage);

    void TellOfNewStage()
    {
        if (!hasNewStage || !IsLive)
            return;
        hasNewStage = false;
        dialogManager.OpenMessage("新エリア解放", "新しい遠征先が解放されました。", "OK");
    }

    public override void OnPaneFinished()
    {
        disposables.Clear();
        scrollRect.Content!.DestroyChildren();
        cards = null;
    }
}
