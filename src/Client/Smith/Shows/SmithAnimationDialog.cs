using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

public class SmithShowArgument
{
    /// <summary>Runs after the dialog has closed.</summary>
    public Action? PaneAction;
    public IGrowingEquipment Before = null!,
        After = null!;
}

/// <summary>The show at the anvil, which ends on the finished piece and its card. A tap skips to that picture.</summary>
public abstract class SmithAnimationDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
    where TDialog : SmithAnimationDialog<TDialog, TArgument>, new()
    where TArgument : SmithShowArgument
{
    [Inject]
    protected SmithThumbnails thumbnails = null!;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    public ForgeStage stage = null!;

    /// <summary>Covers the screen while the show runs, so that a touch skips it and does not close the dialog.</summary>
    public StandardButton backgroundMask = null!;

    bool isSkipped;

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>The back key skips the show like a tap.</summary>
    public override Action? OnBack() => backgroundMask.GameObject.ActiveSelf ? Skip : Close;

    protected abstract string StartSound { get; }

    protected static GameObject Build(ForgeStage stage) =>
        Frame.FullDialog<TDialog>(
            d =>
                [
                    d.stage = stage,
                    d.backgroundMask = GameObject.Ui("BackgroundMask").Add<TouchArea>().Filling().GameObject.Add<StandardButton>(),
                ],
            DialogMotions.Fading
        );

    protected override void DialogPrepare(TArgument argument)
    {
        thumbnails.Show(argument.Before, stage.beforePlace).Bare();
        thumbnails.Show(argument.After, stage.afterPlace).Bare();
        backgroundMask.GameObject.SetActive(true);
        isSkipped = false;
    }

    protected override void DialogStart()
    {
        stage.closeButton.Silent();
        stage.closeButton.OnClick(() =>
        {
            // Played by the button itself, its sound would be stopped, too.
            MediaManager.I.StopSEAll();
            MediaManager.I.PlaySE("se_decision_normal");
            Close();
        });
        backgroundMask.Silent().OnClick(Skip);
        MediaManager.I.PlaySE(StartSound);
        stage.animator.Play(ForgeStage.SHOW);
        StartTask(UnmaskAtEnd());
    }

    IEnumerator UnmaskAtEnd()
    {
        yield return stage.animator.Ended();
        // Whoever has tapped the show away may still tap.
        if (isSkipped)
            yield return Wait.UnscaledSeconds(TapPause.REACTION);
        backgroundMask.GameObject.SetActive(false);
    }

    void Skip()
    {
        isSkipped = true;
        stage.animator.Play(ForgeStage.SHOW, normalizedTime: 1);
        stage.smithOpenComplete.Skip();
    }

    protected override void OnClosed() => Arg.PaneAction?.Invoke();
}

[DialogManifest("Smith/SmithEnhanceAnimationDialog")]
public sealed class SmithEnhanceAnimationDialog : SmithAnimationDialog<SmithEnhanceAnimationDialog, SmithEnhanceAnimationDialog.Argument>
{
    public sealed class Argument : SmithShowArgument
    {
        /// <summary>What was fed.</summary>
        public IReadOnlyList<IGrowingEquipment> MaterialDetails = [];
    }

    protected override string StartSound => "se_weapon_powerup_absorption";

    [Template]
    static GameObject Build() => Build(ForgeStage.Enhancing());

    protected override void DialogPrepare(Argument argument)
    {
        base.DialogPrepare(argument);
        stage.ShowMaterials(argument.MaterialDetails, (piece, place) => thumbnails.Show(piece, place).Bare());
        stage.smithOpenComplete.Initialize(argument, isEvolution: false);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        IGrowingEquipment before = playerDataStore.WeaponList.MinBy(weapon => weapon.Level)!;
        var after = (WeaponDetail)before.RaisedTo(EquipmentConstant.MAX_LEVEL);
        after.LevelExp = before.ExpOf(after.Level);
        callback(
            new()
            {
                Before = before,
                After = after,
                MaterialDetails = playerDataStore.WeaponList,
            }
        );
    }
}

[DialogManifest("Smith/SmithEvolveAnimationDialog")]
public sealed class SmithEvolveAnimationDialog : SmithAnimationDialog<SmithEvolveAnimationDialog, SmithShowArgument>
{
    protected override string StartSound => "se_weapon_evolve_absorption";

    [Template]
    static GameObject Build() => Build(ForgeStage.Evolving());

    protected override void DialogPrepare(SmithShowArgument argument)
    {
        base.DialogPrepare(argument);
        stage.ShowMaterials(argument.After.Materials, (material, place) => thumbnails.ShowMaterial(material.id, place).Bare());
        stage.ShowStars(argument.After);
        stage.smithOpenComplete.Initialize(argument, isEvolution: true);
    }

    public override void PrepareArgumentForDebug(Action<SmithShowArgument> callback)
    {
        var before = playerDataStore.ArmorList.Last<IGrowingEquipment>(armor => armor.Targets.Any());
        callback(new() { Before = before, After = before.Targets.First() });
    }
}
