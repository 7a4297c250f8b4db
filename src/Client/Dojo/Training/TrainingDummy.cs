/*
 * Runs one training slot: shows it broken, idle or busy, loops the figure's hits, counts down to
 * the next piece and plays the repair. Initialize clears the former state and, for a busy slot,
 * subscribes to the shared training time; CheckAnimation then starts or stops the hit loop as that
 * time leaves or reaches zero. The coroutines share characterState: the loop pauses while a piece
 * is cheered and goes on when the cheer ends. Each coroutine is held by a SerialDisposable, so
 * starting it again ends the former run and null stops it.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>One slot of the training yard: a broken dummy to buy, an idle one, or one that a style is hitting.</summary>
public sealed partial class TrainingDummy : Component
{
    enum CharacterState
    {
        /// <summary>
        /// No figure, or no energy left. A new or cleared slot is in this state.
        /// </summary>
        Stop,
        Training,

        /// <summary>Cheering at a piece.</summary>
        Kick,
    }

    public const int DUMMY_REPAIR_PRICE = TrainingFormula.PLACE_JEWELS;
    const float TRAINING_ANIMATION_DURATION = 2.5f;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PaneManager paneManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    TrainingAction trainingAction = null!;

    [Inject]
    TrainingStore trainingStore = null!;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    readonly SerialDisposable timeDisposable = new(),
        loopDisposable = new(),
        pieceGetDisposable = new(),
        repairDisposable = new();
    /// <summary>
    /// Null while the slot has no figure. characterState leaves Stop only while a figure is set,
    /// and the coroutines rely on that when they use this without a check.
    /// </summary>
    UICharacter? currentCharacter;
    CharacterState characterState;
    int index,
        remainSeconds,
        pieceSeconds;

    /// <summary>
    /// An empty slot counts as set up, since it has no figure to load.
    /// </summary>
    public bool IsSetup => currentCharacter == null || currentCharacter.actor.IsLoaded;

    protected override void OnCreated()
    {
        trainingButton.OnClick(ChangeStyleListPane);
        expandedTrainingButton.OnClick(ChangeStyleListPane);
        repairButton.OnClick(RepairDummyDialog);
    }

    /// <param name="trainingTime">The seconds that the shared energy still lasts.</param>
    public void Initialize(
        int index,
        bool isRepaired,
        bool isRepairable,
        Model.Api.Training? trainingInfo,
        ReactiveProperty<int> trainingTime
    )
    {
        // Without this, a slot initialized again would keep its old figure, loop and subscription.
        Clear();
        this.index = index;
        ShowDummy(isRepaired);
        remainTimeObject.SetActive(isRepaired);
        trainingButton.GameObject.SetActive(isRepaired && trainingInfo == null);
        repairButton.GameObject.SetActive(isRepairable);
        expandedTrainingButton.GameObject.SetActive(trainingInfo != null);
        // An idle slot has no subscription to CheckAnimation, so a mark left from earlier must be
        // removed here.
        remainTimeText.timeLeft.Label.MarkShortage(false);
        if (trainingInfo == null)
        {
            remainTimeText.SetNoTime();
            return;
        }

        // With 100 seconds remaining and 20 already gone in the step, the count starts at 80.
        SetRemainTimeText(trainingInfo.RemainingSeconds - trainingStore.SecondsIntoStep);
        var style = StyleContainer.Get(trainingInfo.StyleId)!;
        pieceSeconds = TrainingFormula.PieceSeconds(style.rarity);
        // The first pose is chosen here because CheckAnimation plays Dying only on leaving another
        // state, and Clear has just set Stop.
        currentCharacter = characterFactory.Show(
            style.DotId,
            UICharacter.Size.Small,
            trainingTime.Value > 0 ? ActorAction.Training : ActorAction.Dying,
            characterPlace
        );
        // Subscribing calls CheckAnimation at once, so the figure and pieceSeconds must be set
        // before.
        timeDisposable.Disposable = trainingTime.Subscribe(CheckAnimation);
    }

    /// <summary>Stops everything and removes the figure.</summary>
    public void Clear()
    {
        // The time subscription ends first, so that no update can start the loop again while the
        // slot is being cleared. A repair cut short here can't hide its own animation, hence the
        // line for it below.
        timeDisposable.Disposable = repairDisposable.Disposable = null;
        StopTraining();
        repairAnimation.GameObject.SetActive(false);
        dustParticle.Stop(clears: true);
        characterPlace.DestroyChildren();
        currentCharacter = null;
    }

    void ShowDummy(bool isRepaired)
    {
        brokenDummy.SetActive(!isRepaired);
        trainingAnimation.GameObject.SetActive(isRepaired);
    }

    /// <summary>
    /// Acts only on a change: 3, 2, 1 leave the loop alone, 0 stops it and the figure drops, and a
    /// refill to 100 starts it again.
    /// </summary>
    void CheckAnimation(int remainTime)
    {
        remainTimeText.timeLeft.Label.MarkShortage(remainTime < 1);
        if (remainTime < 1 && characterState != CharacterState.Stop)
        {
            StopTraining();
            currentCharacter!.PlayAnimation(ActorAction.Dying, isForce: false);
        }
        else if (remainTime > 0 && characterState == CharacterState.Stop)
        {
            characterState = CharacterState.Training;
            loopDisposable.Disposable = StartTask(TrainingLoopAnimation());
        }
    }

    /// <summary>
    /// Ending the cheer's coroutine also skips the line that hides the popup, so it is hidden here.
    /// </summary>
    void StopTraining()
    {
        characterState = CharacterState.Stop;
        loopDisposable.Disposable = pieceGetDisposable.Disposable = null;
        pieceGet.GameObject.SetActive(false);
    }

    IEnumerator TrainingLoopAnimation()
    {
        while (true)
        {
            // Checked just before each swing: a swing under way when a piece comes still raises
            // its dust.
            while (!IsSetup || characterState != CharacterState.Training)
                yield return null;
            currentCharacter!.PlayAnimation(ActorAction.Training, isForce: true);
            yield return Wait.Seconds(dustAppearTime);
            trainingAnimation.Play(HIT_STATE);
            dustParticle.Play();
            MediaManager.I.PlaySE("se_training_hit");
            // The wait before the hit and this one add up to the full cycle: 0.3 + 2.2 = 2.5 s.
            yield return Wait.Seconds(TRAINING_ANIMATION_DURATION - dustAppearTime);
        }
    }

    void SetRemainTimeText(int seconds) => remainTimeText.SetTime(remainSeconds = seconds);

    /// <summary>Counts one second towards the next piece.</summary>
    public void CountRemainTimeText()
    {
        // With pieceSeconds at 60 the count runs 2, 1, 0, 59: the call that finds 0 earns the
        // piece, once in 60 calls. Meant for a busy slot, as only there Initialize sets
        // pieceSeconds.
        bool isEarned = remainSeconds == 0;
        SetRemainTimeText((isEarned ? pieceSeconds : remainSeconds) - 1);
        if (isEarned && characterState != CharacterState.Stop)
            pieceGetDisposable.Disposable = StartTask(CheckPieceGetAnimation());
    }

    /// <summary>
    /// If the energy ends during the cheer, StopTraining disposes this coroutine, so the last line
    /// can't turn Stop back into Training.
    /// </summary>
    IEnumerator CheckPieceGetAnimation()
    {
        characterState = CharacterState.Kick;
        currentCharacter!.PlayAnimation(ActorAction.StatusUp, isForce: false);
        pieceGet.GameObject.SetActive(true);
        yield return pieceGet.Ended();
        pieceGet.GameObject.SetActive(false);
        characterState = CharacterState.Training;
    }

    void ChangeStyleListPane() => paneManager.ChangePane<TrainingStyleListPane, TrainingStyleListPane.Argument>(new(index));

    /// <summary>
    /// A balance equal to the price is enough. The purchase is passed on as an action and runs
    /// after the confirmation dialog's yes.
    /// </summary>
    void RepairDummyDialog()
    {
        if (playerDataStore.PlayerTotalCoin.Value < DUMMY_REPAIR_PRICE)
            dialogManager.OpenDialog<TrainingSpacePurchaseShortageDialog>();
        else
            dialogManager.OpenDialog<TrainingSpacePurchaseDialog, TrainingSpacePurchaseDialog.Argument>(
                new(trainingStore.TrainingState.MokujinCount, DUMMY_REPAIR_PRICE, () =>
                    trainingAction.PurchaseTrainingSpace().IfRefusedShowError()
                )
            );
    }

    public void EnableRepairButton() => repairButton.GameObject.SetActive(true);

    public void RepairStart() => repairDisposable.Disposable = StartTask(RepairAnimation());

    IEnumerator RepairAnimation()
    {
        MediaManager.I.PlaySE("se_training_buy1");
        repairButton.GameObject.SetActive(false);
        repairAnimation.GameObject.SetActive(true);
        // The dummy is swapped at the moment the clip flashes.
        yield return Wait.Seconds(SPRITE_CHANGE_DELAY);
        MediaManager.I.PlaySE("se_training_buy2");
        ShowDummy(isRepaired: true);
        yield return repairAnimation.Ended();
        repairAnimation.GameObject.SetActive(false);
        remainTimeObject.SetActive(true);
        trainingButton.GameObject.SetActive(true);
        // The receipt waits until no other dialog is open.
        while (dialogManager.CurrentDialog != null)
            yield return null;
        dialogManager.OpenDialog<TrainingSpacePurchaseResultDialog, TrainingSpacePurchaseResultDialog.Argument>(new(DUMMY_REPAIR_PRICE));
    }
}
