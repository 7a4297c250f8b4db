/*
 * Lets the player try a style's skills on a PreviewStage, with the commands of GachaSkillCommandUI
 * below it. PanePrepare builds the stage, subscribes to the commands and loads the sounds; the
 * pane starts once sounds and stage are ready. A selected skill moves the pointers through
 * RefreshPointerStatus, and a played one runs the coroutine PlaySkill, which hides the commands,
 * plays the effect and brings the commands back. OnPaneFinished takes all this down again, so each
 * visit starts with a new stage.
 */
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using static Orvane.Battle.BattleConstant;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Gacha;

/// <summary>Tries the skills of a pickup style on a small battle stage, without the server and without damage.</summary>
[PaneManifest(nameof(GachaSkillDetailPane), "Gacha")]
public sealed class GachaSkillDetailPane : PaneBase<GachaSkillDetailPane, GachaSkillDetailPane.Argument>
{
    public new sealed class Argument
    {
        public required StyledCharacter StyledCharacter;
    }

    [Inject]
    UIPointer.Factory pointerFactory = null!;

    public RectTransform uiRoot = null!;
    public GachaSkillCommandUI commandUI = null!;
    public StandardButton backButton = null!;

    readonly CompositeDisposable totalDisposable = [];
    TargetArea currentSkillTargetArea = TargetArea.EnemySingle;
    string[] loadedCueSheetList = [];
    bool isLoadSE,
        isBackTapped;

    internal PreviewStage? Stage { get; private set; }

    public override Header.Mode HeaderMode => Header.Mode.None;
    public override Footer.Mode FooterMode => Footer.Mode.None;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.GACHA_TOP;

    internal static GameObject Build() =>
        Screens.Free<GachaSkillDetailPane>(p =>
            [
                p.uiRoot = Stack.Free("ActorUI").Filling().Untouchable(),
                SafeAreaCanvas.Around(p.commandUI = GachaSkillCommandUI.Build().At(Pin.Bottom), p.backButton = Bars.BackButton().Silent()),
            ]
        );

    public static void Open(PaneManager panes, StyledCharacter style) =>
        panes.ChangePane<GachaSkillDetailPane, Argument>(new() { StyledCharacter = style });

    protected override void PanePrepare(Argument argument)
    {
        var style = argument.StyledCharacter;
        // The stage has to exist before commandUI.Initialize, which selects a skill and so calls
        // RefreshPointerStatus.
        Stage = new PreviewStage(style.DotId, uiRoot, pointerFactory);
        // The last visit may have ended in the middle of PlaySkill, with the commands hidden.
        ShowCommands(true);
        commandUI.GetTargetAreaObservable().Subscribe(RefreshPointerStatus).AddTo(totalDisposable);
        commandUI.GetPlaySkillObservable().Subscribe(_ => StartTask(PlaySkill())).AddTo(totalDisposable);
        commandUI.Initialize(style, Stage.Performer);
        LoadSounds(style.Style.MasterStyle);
    }

    void LoadSounds(Model.Master.Style style)
    {
        var sheets = style
            .skill_ids.Select(id => SkillContainer.Get(id)?.skill_se_cue_sheet_name)
            .Where(name => !string.IsNullOrEmpty(name));
        // Skills may share a sheet or have none: "a", null and "a" give the single name "SEa".
        loadedCueSheetList = [.. sheets.Select(name => "SE" + name).Distinct()];
        // Cleared before the load starts, so that a callback which comes at once is not undone.
        isLoadSE = false;
        MediaManager.I.LoadCueSheets(loadedCueSheetList, () => isLoadSE = true).AddTo(totalDisposable);
    }

    public override bool PaneStartDelegate() => isLoadSE && Stage is { IsLoaded: true };

    public override void PaneStart()
    {
        backButton.OnClick(() =>
        {
            isBackTapped = true;
            ChangeStyleDetailsPane();
        });
        // StandIdle includes the performer, so its ready pose has to follow.
        Stage!.StandIdle();
        Stage.Performer.Action(ActorAction.Ready);
        Stage.CameraWork(isDefault: false);
    }

    /// <summary>The way back stands on the commands. Without them it would hang among the enemies, and goes down.</summary>
    void ShowCommands(bool isShown)
    {
        commandUI.GameObject.SetActive(isShown);
        // With the commands the button stands 500 above Theme.Gap, without them at Theme.Gap
        // itself.
        backButton.At(Pin.BottomLeft, Bars.BACK_LEFT, Theme.Gap + (isShown ? GachaSkillCommandUI.HEIGHT : 0));
    }

    void RefreshPointerStatus(TargetArea area)
    {
        // Kept for PlaySkill, which needs the area for the targets and again to relight the
        // pointers it has put out.
        currentSkillTargetArea = area;
        Stage!.PointAt(Stage.JudgeTarget(area));
    }

    IEnumerator PlaySkill()
    {
        var stage = Stage!;
        var performer = stage.Performer;
        stage.OffAllPointer();
        stage.CameraWork(isDefault: true);
        ShowCommands(false);
        // As long as the camera's move in CameraWork, so the effect does not begin in a moving
        // picture.
        yield return Wait.Seconds(CAMERA_MOVE_TIME);

        var skill = commandUI.GetSkill;
        yield return BattleEffectInfo.I.PrepareSkillEffectLoad(SKILL_EFFECT_PREFAB_EXTERNAL_PATH, [skill.skill_effect.ToString()]);
        yield return Wait.ForCallback(end => performer.Attachment.PlayPopUp(skill.name, end, isReverse: false));
        performer.actor.PlayTargets = stage.JudgeTarget(currentSkillTargetArea).ConvertAll(target => target.actor);
        // A skill whose motion is not Attack shows its targets as healed. The type is set before
        // the play begins.
        foreach (var target in performer.actor.PlayTargets)
            target.hitType = skill.skill_motion == SkillMotion.Attack ? HitType.HIT : HitType.HEAL;
        yield return Wait.ForCallback(end => performer.PlayAattack(skill.skill_effect, null, end, isChain: false));

        performer.ReadyCancel();
        performer.Action(ActorAction.Ready);
        stage.CameraWork(isDefault: false);
        ShowCommands(true);
        stage.StandIdle();
        RefreshPointerStatus(currentSkillTargetArea);
    }

    /// <summary>
    /// This way back does not set isBackTapped, so OnPaneFinished plays no cancel sound for it.
    /// </summary>
    public override Action? OnBack() => ChangeStyleDetailsPane;

    void ChangeStyleDetailsPane() => PaneManager!.ChangePane<GachaStyleDetailsPane>();

    public override void OnPaneFinished()
    {
        // Stopped first, or PlaySkill could go on with a stage that has been disposed.
        StopTasks();
        // Clear, unlike Dispose, leaves the collection usable for the next visit.
        totalDisposable.Clear();
        Stage?.Dispose();
        Stage = null;
        BattleEffectInfo.I.Clear();
        MediaManager.I.StopSEAll();
        // Played by the button itself, it would be stopped, too.
        if (isBackTapped)
            MediaManager.I.PlaySE("se_cancel");
        isBackTapped = false;
        MediaManager.I.UnloadCueSheet(loadedCueSheetList);
        loadedCueSheetList = [];
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { StyledCharacter = GachaStyleDetailsPane.Unowned(StyleContainer.Array[0]) });
}
