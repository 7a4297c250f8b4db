using System.Collections;
using Orvane.Manager;
using Orvane.Title;
using static Orvane.Battle.BattleConstant;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Winning, losing and retiring, up to the dialog that asks what comes next.</summary>
partial class Battle
{
    /// <summary>Stays behind the dialog until the view leaves or the festival is tried again.</summary>
    GameObject? loseObject;

    IEnumerator PlayWin()
    {
        Field.DeleteEffect();
        hud.SetVisible(false);
        using (HurryByTouch())
            yield return CelebrateWin();
        action.ChangeSeuquence(Sequence.RESULT);
    }

    IEnumerator CelebrateWin()
    {
        yield return Wait.Seconds(PLAY_WIN_WAIT);
        music.PlayBGM(BattleMusic.WIN);
        if (!store.IsFestival)
            RefreshStaminaAfterWin();
        yield return Announcements.Play(winPrefab, RootUI, "se_win");

        Field.SetActionAll(ActorAction.Win);
        yield return Wait.Seconds(TimeUtil.DelayTime(LEVELUP_DELAY_SEC));
        pause.Reset();
        yield return new GrowthShow(store.BattleResult!, Field.Characters, tips).Play();
    }

    void RefreshStaminaAfterWin()
    {
        var growth = store.QuestResult!.PlayerGrowth;
        bool hasGrown = growth.BeforeMaxStamina != growth.AfterMaxStamina;
        playerDataAction.BattleWin(hasGrown ? growth.AfterStamina : growth.BeforeStamina, growth.AfterMaxStamina);
    }

    void CreateResultDialog()
    {
        pause.Reset();
        if (store.IsFestival)
            CreateBattleFesResultDialog(Sequence.WIN_END);
        else
            CreateCommonResultDialog();
    }

    void CreateCommonResultDialog() =>
        dialogManager.OpenDialog<BattleResultDialog, BattleResultDialog.Argument>(
            new()
            {
                questId = store.StatusQuest!.Id,
                result = store.QuestResult!,
                tips = tips,
                learned = [.. store.BattleResult!.MasteredSkills.Waza, .. store.BattleResult.MasteredSkills.Jutsu],
                questCreatedAt = store.QuestCreatedAt,
                isAgainPossible = IsAgainPossible(),
                onNext = () => Leave(Sequence.WIN_END),
                onAgain = CheckAgain,
            }
        );

    void CreateBattleFesResultDialog(Sequence exit) =>
        dialogManager.OpenDialog<BattleFesResultDialog, BattleFesResultDialog.Argument>(
            new()
            {
                questId = store.StatusQuest!.Id,
                result = store.BattleFesResult!,
                isAgainPossible = IsAgainPossible(),
                onNext = () => Leave(exit),
                onAgain = CheckStaminaBeforeRestart,
            }
        );

    /// <summary>Only the first choice counts.</summary>
    void Leave(Sequence exit)
    {
        if (store.Sequence.Value is Sequence.RESULT or Sequence.LOSE or Sequence.RETIRE)
            action.ChangeSeuquence(exit);
    }

    IEnumerator PlayLose()
    {
        Field.DeleteEffect();
        hud.SetVisible(false);
        music.PlayBGM(BattleMusic.LOSE);
        loseObject = GameObject.Instantiate(losePrefab, RootUI.GameObject);
        yield return loseObject.Need<Animator>().Ended();
        pause.Reset();
        if (store.IsFestival)
            CreateBattleFesResultDialog(Sequence.LOSE_END);
        else
            CreateLoseDialog();
    }

    void CreateLoseDialog()
    {
        ReloadAfterDefeat();
        bool showTips = store.BattleResult?.ShowTips ?? false;
        // They promise that the advice can be heard again.
        if (showTips)
            drama.Keep(BattleDrama.OPENING);
        dialogManager.OpenDialog<BattleLoseDialog, BattleLoseDialog.Argument>(
            new()
            {
                showTips = showTips,
                canEnhanceStyle = CanEnhanceParty(),
                isAgainstBoss = Field.Boss != null,
                onClose = () => Leave(Sequence.LOSE_END),
                onGacha = () => Leave(Sequence.GO_GACHA),
                onStyle = () => Leave(Sequence.GO_DOJO),
                onEquip = () => Leave(Sequence.GO_SMITH),
            }
        );
    }

    /// <summary>The tutorial leads nobody to the dojo.</summary>
    bool CanEnhanceParty() =>
        !TutorialProgress.IsTutorial()
        && playerDataStore.StyleList.Exists(style =>
            Field.Characters.Exists(ally => ally.AllyData.Style.StyleId == style.StyleId) && playerDataStore.CanEnhance(style)
        );

    /// <summary>The stamina is spent, and skills that were learnt or ranked up are kept.</summary>
    void ReloadAfterDefeat() => playerDataAction.GetPlayerData();

    void PlayRetire()
    {
        hud.SetVisible(false);
        music.PlayBGM(BattleMusic.LOSE);
        var stage = BattleDrama.Abandon();
        if (store.IsFestival && store.BattleFesResult != null)
        {
            stage?.Destroy();
            pause.Reset();
            Field.SetDisplayName(false);
            Field.SetDisplayParam(false);
            CreateBattleFesResultDialog(Sequence.LOSE_END);
            return;
        }

        ReloadAfterDefeat();
        // A story's cameras draw over the UI camera's picture.
        foreach (var camera in stage?.AllInChildren<Camera>() ?? [])
            FadeOut(camera, null);
        FadeOut(CameraUtil.UICamera!, () =>
        {
            Field.DeleteCharaRootForRetire();
            pause.Reset();
            Leave(Sequence.LOSE_END);
        });
    }

    /// <summary>Covers all that the camera and those below it show.</summary>
    internal static void FadeOut(Camera camera, Action? onEnd) =>
        camera.GameObject.GetOrAdd<ImageEffectManager>().StartFade(null, FadeShaderType.Fade, RETIRE_FADE, onEnd, isReverse: false);

    /// <summary>When the view leaves, whichever way.</summary>
    public void StartBattleEndProcess()
    {
        StopTasks();
        playback.FinalizeCommand();
        BattleEffectInfo.I.Clear();
        Field.DeleteAllCharacter();
        Field.DeleteAllEnemy();
    }
}
