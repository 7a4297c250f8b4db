/*
 * Plays the awakening of one skill and then returns to the skill pane at the style it came from.
 * PanePrepare fills pictures and texts and holds the director at speed 0; once the style picture
 * is loaded, PaneStart sets the director, the material tweens and the two sound tasks going
 * together. The state is derived from the director's time, so a jump to the end changes at once
 * what OnTap does and what OnUpdate shows.
 */
using System.Collections;
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>The awakening itself, played by a timeline. A tap jumps to its end, and a tap after the end leads back.</summary>
[PaneManifest(nameof(DojoSkillAwakeningResultPane), "Dojo")]
public sealed partial class DojoSkillAwakeningResultPane : PaneBase<DojoSkillAwakeningResultPane, DojoSkillAwakeningResultPane.Argument>
{
    /// <param name="SkillStatus">As it was before the awakening.</param>
    public new sealed record Argument(int StyleId, SkillStatus SkillStatus, KakuseiMaterialSet AwakeningMaterialSet, int ReturnIndex);

    public enum State
    {
        Playing,
        End,
    }

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    [Inject]
    DojoAction dojoAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    Argument argument = null!;

    public State CurrentState => director.Time >= director.Duration ? State.End : State.Playing;

    public override Header.Mode HeaderMode => Header.Mode.None;
    public override Footer.Mode FooterMode => Footer.Mode.None;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_SKILL_AWAKENING_RESULT;

    public override Action? OnBack() => OnTap;

    protected override void OnCreated() => tapArea.OnDuringPress(OnTap, static () => { });

    protected override void PanePrepare(Argument argument)
    {
        this.argument = argument;
        // A Skip that was stopped during its pause would have left the button off.
        tapArea.Interactable = true;
        var skillMaster = SkillContainer.Get(argument.SkillStatus.SkillId)!;
        styleImage.Show(argument.StyleId);
        skillThumbnail.Initialize(skillMaster, argument.SkillStatus);
        SetMaterialsThumbnail(argument.AwakeningMaterialSet.materials);
        SetResultText(skillMaster, argument.SkillStatus.Kakusei);
        // The first picture stands until the overlay has gone, so that pictures and sounds start together.
        director.Speed = 0;
        director.Play();
    }

    /// <summary>The materials come from beyond the screen and spread evenly around the style, none of them in front of its face.</summary>
    void SetMaterialsThumbnail(List<KakuseiMaterialSetBase.Material> materials)
    {
        // Angles count from straight down, so the top, where the face is, lies at half a turn. An
        // even count starts half a step off and an odd one at a quarter turn, which both miss the
        // top: four materials stand at 45, 135, 225 and 315 degrees, three at 90, 210 and 330. An
        // empty set gives infinity here, which goes unused because the loop skips every slot.
        float first = materials.Count % 2 == 0 ? MathF.PI / materials.Count : MathF.PI / 2;
        foreach (var (i, slot) in materialThumbnailParents.Index())
        {
            slot.GameObject.SetActive(i < materials.Count);
            if (i >= materials.Count)
                continue;
            materialThumbnails[i].Initialize(commonItemHelper.ConvertFromRewardType(RewardType.SkillMaterial, materials[i].id, 1));
            var (sin, cos) = MathF.SinCos(first + MathF.Tau * i / materials.Count);
            slot.__to = new Vector3(sin, -cos, 0) * ORBIT;
            // The position is written to the transform as well, because the tween stays disabled
            // until PaneStart and the slot must wait off screen until then.
            slot.Transform.LocalPosition = slot.__from = slot.__to * 4;
            slot.Enabled = false;
        }
    }

    /// <summary>
    /// Each stage takes one BP off the cost: a skill of 8 BP at stage 2 shows 6 before and 5 after.
    /// </summary>
    void SetResultText(Skill skillMaster, int kakusei)
    {
        skillName.Value = skillMaster.name;
        beforeAwakenStatusText.Value = $"{kakusei}";
        afterAwakenStatusText.SetNumber(kakusei + 1);
        beforeBpCostText.Value = $"{skillMaster.consume_bp - kakusei}";
        afterBpCostText.SetNumber(skillMaster.consume_bp - kakusei - 1);
    }

    public override bool PaneStartDelegate() => styleImage.IsLoaded;

    public override void PaneStart()
    {
        director.Speed = 1;
        foreach (var slot in materialThumbnailParents)
            slot.Restart();
        StartTask(PlayMaterialSE());
        StartTask(PlaySE());
    }

    /// <summary>
    /// One cue per material, at the middle of the flight of its slot.
    /// </summary>
    IEnumerator PlayMaterialSE() =>
        Cues.Play([.. argument.AwakeningMaterialSet.materials.Select((_, i) => (SHOT * (i + 1), "se_skill_awakening_shot"))]);

    static IEnumerator PlaySE() =>
        Cues.Play(
            (LIGHT, "se_skill_kakusei_right"),
            (SHINE, "se_skill_kakusei_icon_shine"),
            (WORDS, "se_skill_kakusei_words"),
            (STAGE, "se_enhancement_bonus"),
            (COST, "se_enhancement_bonus")
        );

    protected override void OnUpdate()
    {
        // The old stage is the index of the star being gained: from stage 2 it is the third icon.
        // Since the time is compared on every update, a skip lights the star too. The argument is
        // null until the first PanePrepare.
        if (argument != null)
            skillThumbnail.awakeIcons[argument.SkillStatus.Kakusei].Toggle(director.Time >= SHINE);
    }

    void OnTap()
    {
        // The back action also ends here without passing through the button, so its Interactable
        // has to be checked by hand.
        if (PaneManager!.StartedPane != this || !tapArea.Interactable)
            return;
        if (CurrentState == State.Playing)
        {
            // Ends the sound tasks first, or their remaining cues would still play after the jump.
            StopTasks();
            StartTask(Skip());
            return;
        }
        MediaManager.I.PlaySE("se_decision_normal");
        PaneManager.ChangePane<DojoSkillAwakeningPane, DojoSkillAwakeningPane.Argument>(new(argument.ReturnIndex));
    }

    /// <summary>
    /// Taps are off for a moment after the jump, so that a hasty second tap does not leave before
    /// the results are seen. The wait is unscaled and thus independent of the game's time scale.
    /// </summary>
    IEnumerator Skip()
    {
        director.Time = director.Duration;
        MediaManager.I.StopSEAll();
        tapArea.Interactable = false;
        yield return Wait.UnscaledSeconds(TapPause.REACTION);
        tapArea.Interactable = true;
    }

    public override void OnPaneFinished()
    {
        StopTasks();
        styleImage.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        dojoAction.SetTargetStyles([.. playerDataStore.StyleList]);
        var style = playerDataStore.StyleList[0];
        var skill = new SkillStatus(style.SkillStatuses[^1].SkillId);
        callback(new(style.StyleId, skill, Awakening.Next(skill)!.Materials, 0));
    }
}
