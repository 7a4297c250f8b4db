using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using Expedition = Orvane.Model.Api.Expedition;

namespace Orvane.Dojo;

/// <summary>One expedition: its party is chosen and sent off here, can be called back early, and is collected when its time is up.</summary>
[PaneManifest(nameof(ExpeditionStagePane), "Dojo/Expedition")]
public sealed partial class ExpeditionStagePane : PaneBase<ExpeditionStagePane, Expedition>
{
    const float JUMP_POWER = 30,
        JUMP_SECONDS = 1;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    [Inject]
    ExpeditionAction expeditionAction = null!;

    [Inject]
    ExpeditionStore expeditionStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    readonly CompositeDisposable disposables = [];
    readonly SerialDisposable finishDisposable = new();
    readonly List<UICharacter> characters = [];
    Expedition playerExpedition = null!;
    Model.Master.Expedition masterExpedition = null!;
    LoadingViewHandler? loadingViewHandler;
    Tween? departure;

    /// <summary>The server has been asked for the result. A list that was sent before still names the expedition.</summary>
    bool isEnding;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_EXPEDITION_STAGE;

    public override Action? OnBack() => Back;

    void Back() => PaneManager!.ChangePane<ExpeditionTopPane>();

    /// <summary>The early returns of the day have come back.</summary>
    protected override void OnNewDay() => expeditionAction.UpdateExpeditionList().IfRefusedStay();

    protected override void PanePrepare(Expedition expedition)
    {
        isEnding = false;
        Initialize(expedition);
        UpdateRewardItems();
        UpdateCharacters();
        expeditionStore.UpdateListSubject.Subscribe(TakeFromList).AddTo(disposables);
        expeditionStore.StartSubject.Subscribe(_ => Depart()).AddTo(disposables);
        expeditionStore.CompleteSubject.Subscribe(ShowResult).AddTo(disposables);
        characterAnimator.SetBool(IS_PREPARATION, !expedition.IsDuringExpedition);
        background.Show(masterExpedition.background_id);
        background.IsDrifting = expedition.IsDuringExpedition;
    }

    public override bool PaneStartDelegate() => background.IsLoaded;

    public override void PaneStart()
    {
        characterSelectionButton.OnClick(() => PaneManager!.ChangePane<ExpeditionCharacterSelectionPane, Expedition>(playerExpedition));
        startButton.OnClick(() => expeditionAction.StartExpedition(playerExpedition).IfRefusedShowError());
        returnButton.OnClick(OfferReturn);
        AwaitEnd();
    }

    void Initialize(Expedition expedition)
    {
        playerExpedition = expedition;
        masterExpedition = ExpeditionContainer.Get(expedition.ExpeditionId)!;
        UpdateContent();
    }

    /// <summary>Each list brings new objects, and only those count down.</summary>
    void TakeFromList(List<Expedition> expeditions)
    {
        if (expeditions.Find(one => one.ExpeditionId == playerExpedition.ExpeditionId) is not { } entry)
            return;
        // The server doesn't know yet who stands ready.
        if (entry.CanGo && playerExpedition.CanGo)
            entry.CharacterIds = playerExpedition.CharacterIds;
        Initialize(entry);
        AwaitEnd();
    }

    void UpdateContent()
    {
        bool isIdle = playerExpedition.CanGo;
        stageName.Value = $"【{masterExpedition.expedition_difficulty.ToDisplayName()}】{masterExpedition.name}";
        timer.Initialize(isIdle ? null : playerExpedition);
        if (isIdle)
            timer.SetTime(ExpeditionFormula.Seconds(masterExpedition));
        description.Value = masterExpedition.flavor_text;
        characterSelectionButton.GameObject.SetActive(isIdle);
        duringExpeditionLabel.SetActive(!isIdle);
        startButton.GameObject.SetActive(isIdle);
        startButton.Interactable = playerExpedition.IsReady;
        returnButton.GameObject.SetActive(!isIdle);
    }

    void UpdateRewardItems() =>
        rewardItems.Initialize<Reward>([
            .. masterExpedition
                .drop_group_ids.SelectMany(id => DropGroupContainer.Get(id)!.rewards)
                .DistinctBy(drop => (drop.type, drop.id))
                .Select(drop => new Reward(drop.type, drop.id, drop.quantity)),
        ]);

    void UpdateCharacters()
    {
        ClearCharacters();
        var action = playerExpedition.IsDuringExpedition ? ActorAction.WalkLeft : ActorAction.ReadyFinish;
        foreach (var (id, place) in playerExpedition.CharacterIds.Zip(characterRects))
            characters.Add(characterFactory.Show(CharacterContainer.Get(id)!.dot_id, UICharacter.Size.Small, action, place));
        foreach (var (i, shadow) in shadows.Index())
            shadow.Enabled = i < characters.Count;
    }

    void ClearCharacters()
    {
        departure?.Kill();
        characters.ForEach(character => character.GameObject.Destroy());
        characters.Clear();
    }

    void Depart()
    {
        startButton.Interactable = false;
        ExpeditionParties.Keep(playerExpedition);
        expeditionAction.UpdateExpeditionList().IfRefusedGoBack(this);
        ExecuteStartAnimation();
        MediaManager.I.PlaySE("se_enseishutugeki");
    }

    void ExecuteStartAnimation()
    {
        characterAnimator.SetBool(IS_PREPARATION, false);
        characterAnimator.SetTrigger(START_EXPEDITION);
        PlayAll(ActorAction.StatusUp);
        MediaManager.I.PlaySE("se_jump");
        var jumps = new Sequence(this);
        foreach (var place in characters.Select(character => character.Transform))
            jumps.At(0, place.JumpTo(place.LocalPosition, JUMP_POWER, 1, JUMP_SECONDS));
        departure = jumps.OnCompleted(() =>
        {
            PlayAll(ActorAction.WalkLeft);
            background.IsDrifting = true;
        });
    }

    void PlayAll(ActorAction action) => characters.ForEach(character => character.PlayAnimation(action, isForce: false));

    /// <summary>The expedition ends by its time or by an early return; whichever is asked for first shuts out the other.</summary>
    void AwaitEnd()
    {
        if (isEnding)
            return;
        returnButton.Interactable = true;
        finishDisposable.Disposable = playerExpedition
            .OnFinishAsObservable()
            .Subscribe(_ => finishDisposable.Disposable = StartTask(Complete()));
    }

    /// <summary>Closes the offer of an early return. Whatever else is open, such as a shop in which the player is paying, is left to him.</summary>
    IEnumerator Complete()
    {
        while (dialogManager.CurrentDialog is not (null or ExpeditionReturnDialog or ExpeditionReturnConfirmDialog))
            yield return null;
        dialogManager.CloseAll();
        isEnding = true;
        returnButton.Interactable = false;
        expeditionAction.CompleteExpedition(playerExpedition).IfRefusedGoBack(this);
        notifyAction.SetForceDojoExpeditionBadgeInfo();
    }

    void OfferReturn()
    {
        returnButton.Interactable = false;
        dialogManager
            .OpenDialogAsObservable<ExpeditionReturnDialog, ExpeditionReturnDialog.Argument, ExpeditionReturnDialog.Return>(
                new(masterExpedition, expeditionStore.ExpeditionList!.ExpeditionReturnState)
            )
            .Subscribe(answer =>
            {
                if (playerExpedition.LeftTime > 0 && (answer.IsJewel || answer.IsTicket))
                {
                    StartTask(Return(answer));
                    return;
                }
                answer.LoadingViewHandler?.Dispose();
                returnButton.Interactable = playerExpedition.LeftTime > 0;
            })
            .AddTo(disposables);
    }

    IEnumerator Return(ExpeditionReturnDialog.Return answer)
    {
        isEnding = true;
        finishDisposable.Disposable = null;
        loadingViewHandler = answer.LoadingViewHandler;
        yield return loadingViewHandler?.WaitForShown();
        var request = answer.IsJewel
            ? expeditionAction.ReturnExpeditionByJewel(playerExpedition)
            : expeditionAction.ReturnExpeditionByTicket(playerExpedition);
        request.IfRefusedShowError(() =>
        {
            ReleaseLoadingView();
            isEnding = false;
            if (IsLive)
                AwaitEnd();
        });
    }

    void ReleaseLoadingView()
    {
        loadingViewHandler?.Dispose();
        loadingViewHandler = null;
    }

    void ShowResult(Model.Api.ExpeditionResult result)
    {
        ReleaseLoadingView();
        notifyAction.GetDojoNotifyInfo();
        dialogManager
            .OpenDialogAsObservable<ExpeditionResultDialog, ExpeditionResultDialog.Argument, Unit>(new(playerExpedition, result))
            .Subscribe(_ => Back())
            .AddTo(disposables);
    }

    public override void OnPaneFinished()
    {
        ClearCharacters();
        disposables.Clear();
        finishDisposable.Disposable = null;
        background.Clear();
        ReleaseLoadingView();
    }

    public override void PrepareArgumentForDebug(Action<Expedition> callback) =>
        expeditionAction.UpdateExpeditionList().OnSuccess(_ => callback(expeditionStore.Expeditions![0]));
}
