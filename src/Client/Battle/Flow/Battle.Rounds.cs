using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Setting a battle up, and carrying it from round to round.</summary>
partial class Battle
{
    const float CURTAIN_CLOSED_SECONDS = 0.15f;

    static readonly Vector3 outsidePicture = new(100, 0, 0);

    public bool IsSetupComplete { get; private set; }

    public void BattleStart() => StartTask(CreateBattle());

    void BattleRestart() => StartTask(ReCreateBattle());

    IEnumerator CreateBattle()
    {
        yield return BeginSetUp();
        yield return Field.MakeCharacters();
        yield return FinishSetUp();
        if (!IsFirstTurn && store.StatusBattle!.Turn == 1 && Round.round_effect == RoundEffect.Move)
            Field.RunAll(isIn: true);
    }

    /// <summary>The allies stay; they take the new battle's records.</summary>
    IEnumerator ReCreateBattle()
    {
        music.Forget();
        yield return BeginSetUp();
        Field.UpdateAllies(isRestart: true);
        yield return FinishSetUp();
        dialogManager.DeleteAll();
        loadingHandler?.Dispose();
        loadingHandler = null;
        pause.ApplySpeed();
        action.ChangeSeuquence(Sequence.READY);
    }

    IEnumerator BeginSetUp()
    {
        IsSetupComplete = false;
        pause.Reset();
        hud.SetVisible(false);
        roundChangeWipeAnimator.GameObject.SetActive(false);
        yield return backGround.PreLoadAssetBundle();
        yield return Field.PreloadEnemies();
        yield return BattleMusic.PreloadBGM(Round.bgm);
    }

    IEnumerator FinishSetUp()
    {
        yield return SetUpRound();
        while (!hud.IsLoaded)
            yield return null;
        BattleCommandState.I.Initialize();
        if (!IsFirstTurn)
            MoveCurtain(Announcements.CLOSED);
        IsSetupComplete = true;
    }

    IEnumerator SetUpRound()
    {
        backGround.Initialize();
        music.PlayBGM(Round.bgm);
        yield return Field.MakeEnemies();
        yield return Wait.Until(() => Field.IsLoaded() && backGround.IsLoaded && !music.IsBGMWait);
        Field.SetupFormation();
    }

    bool IsFirstTurn => store.StatusBattle is { Round: FIRST_ROUND, Turn: 1 };

    /// <summary>The round's opening drama, the party's entry, the start presentation and the boss warning, where they apply.</summary>
    IEnumerator Ready()
    {
        if (IsFirstTurn)
            yield return Field.JumpInAll();
        // A battle resumed in a later turn has shown it already.
        if (store.StatusBattle!.Turn == 1 && Round.opening_battle_drama && !drama.IsLeftOut(BattleDrama.OPENING))
            yield return PlayOpeningDrama();
        if (IsCurtainClosed)
            yield return OpenCurtain();
        autoStop.AtRound();
        if (IsFirstTurn)
            yield return Announcements.Play(startPrefab, RootUI, "se_battle_start");
        // In a battle that is resumed, the boss may have fallen before its helpers.
        if (Field.Boss != null)
        {
            action.Proceed(Sequence.WARNING);
            using (HurryByTouch())
            {
                if (!drama.IsPassingKnown)
                    yield return warning.PlayAnimation();
                yield return Field.DropBoss();
            }
            pause.ApplySpeed();
        }
        action.Proceed(Sequence.TURN_UPDATE);
    }

    /// <summary>The party sets off behind the closed curtain, so that it arrives soon after it has opened.</summary>
    IEnumerator OpenCurtain()
    {
        Wait? arrival = null;
        if (Round.round_effect == RoundEffect.NotMove || store.ResumeRound == store.StatusBattle!.Round)
            Field.SetActionAll(ActorAction.Idle);
        else
            arrival = Field.RunAll(isIn: true);
        yield return Wait.Seconds(CURTAIN_CLOSED_SECONDS);
        yield return MoveCurtain(Announcements.OUT);
        roundChangeWipeAnimator.GameObject.SetActive(false);
        yield return arrival;
    }

    bool IsCurtainClosed => roundChangeWipeAnimator.GameObject.IsActive;

    Wait MoveCurtain(string trigger)
    {
        roundChangeWipeAnimator.GameObject.SetActive(true);
        roundChangeWipeAnimator.SetTrigger(trigger);
        return roundChangeWipeAnimator.Ended();
    }

    /// <summary>Names and parameters stand for a moment, or until a tap.</summary>
    IEnumerator DisplayWait()
    {
        Field.SetDisplayParam(true);
        Field.SetDisplayName(true);
        autoStop.AtTurn();
        for (float elapsed = 0; elapsed <= DISPLAY_NAME_WAIT; elapsed += Time.Delta)
        {
            yield return null;
            if (Hurry.IsTapped(this))
                break;
        }
        Field.SetDisplayName(false);
        action.Proceed(Sequence.COMMAND);
        Field.SetPcEnemyAction();
    }

    IEnumerator EndDrama()
    {
        if (!drama.IsLeftOut(BattleDrama.ENDING))
            yield return PlayDrama(BattleDrama.ENDING);
        // They fall in the scene, unless it was skipped or left out.
        Field.FellBeaten();
        action.EndRound(store.IsCompleted);
    }

    /// <summary>The store already holds the next round.</summary>
    IEnumerator NextRound()
    {
        Field.UpdateAllies(false);
        MediaManager.I.PlaySE("se_battle_move");
        if (Round.round_effect != RoundEffect.NotMove)
            Field.RunAll(isIn: false);
        yield return MoveCurtain(Announcements.IN);
        Field.DeleteAllEnemy();
        yield return SetUpRound();
        BattleCommandState.I.EnterRound();
        action.Proceed(Sequence.READY);
    }

    /// <summary>
    /// The curtain opens on the story and closes after it, so that the round itself is seen only once. The combatants wait outside the
    /// picture: the story brings its own figures.
    /// </summary>
    IEnumerator PlayOpeningDrama()
    {
        if (!IsCurtainClosed)
            yield return MoveCurtain(Announcements.IN);
        Field.CharaRoot.Transform.LocalPosition = outsidePicture;
        yield return PlayDrama(BattleDrama.OPENING, () => MoveCurtain(Announcements.OUT), onClosed => StartTask(CloseCurtain(onClosed)));
    }

    IEnumerator CloseCurtain(Action onClosed)
    {
        yield return MoveCurtain(Announcements.IN);
        onClosed();
    }

    IEnumerator PlayDrama(string scene, Action? uncover = null, Action<Action>? cover = null)
    {
        music.Forget();
        yield return drama.Play(scene, uncover, cover);

        // A scene that was skipped leaves them where it had sent them.
        Field.CharaRoot.Transform.LocalPosition = Vector3.Zero;
        // A story sets its own speed, and may have stopped the music.
        pause.ApplySpeed();
        if (!MediaManager.I.IsBGMPlaying)
            music.PlayBGM(Round.bgm);
    }
}
