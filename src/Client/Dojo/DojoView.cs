/*
 * Builds the dojo's root from its panes, their shared installer and one background picture, and
 * looks after what lasts for a whole visit. ViewPrepare opens the visit: it informs the style
 * list, sets the first-view flag that DojoTopPane reads and resets, and watches the current pane
 * to hide the background where a pane brings its own. OnViewFinished sets the flag again and ends
 * the watch.
 */
using Orvane.Flux;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>The dojo: styles grow, train and go on expeditions. Everything it shows is one of its panes.</summary>
[ViewManifest(nameof(OutGameScene), nameof(DojoView), "Dojo", PreLoadOrder = 3)]
public sealed class DojoView : ViewBase<DojoView>
{
    [Inject]
    DojoAction action = null!;

    public GameObject backgroundObject = null!;

    /// <summary>
    /// Assigning a new subscription disposes the former one, so a repeated ViewPrepare leaves no
    /// second watcher. Assigning null ends the watch but keeps the holder usable for the next
    /// visit, which Dispose would not.
    /// </summary>
    readonly SerialDisposable backgroundDisposable = new();

    [Template]
    static GameObject Build()
    {
        var root = Screens.ViewWithPanes<DojoView>(
            DojoTopPane.Build(),
            DojoStyleListPane.Build(),
            StyleEnhancePane.Build(),
            DojoStyleLimitBreakPane.Build(),
            DojoLimitBreakAnimationPane.Build(),
            DojoSkillAwakeningPane.Build(),
            DojoSkillAwakeningResultPane.Build(),
            TrainingTopPane.Build(),
            TrainingStyleListPane.Build(),
            ExpeditionTopPane.Build(),
            ExpeditionStagePane.Build(),
            ExpeditionCharacterSelectionPane.Build()
        );
        root.Add<DojoInstaller>();
        var view = root.Need<DojoView>();
        view.With(view.backgroundObject = Hall.Scenery(DojoArt.HALL).GameObject);
        // The scenery is added after the panes, so it has to move to the front of the sibling
        // order to be drawn behind them.
        view.backgroundObject.Transform.SetAsFirstSibling();
        return root;
    }

    protected override void ViewPrepare()
    {
        base.ViewPrepare();
        GetInChildren<DojoStyleListPane>(true)!.BeginVisit();
        action.ChangeFirstViewState(true);
        backgroundDisposable.Disposable = PaneManager!
            .Watch(static manager => manager.CurrentPane)
            .Subscribe(pane =>
            {
                // A pane that is missing or already destroyed leaves the background as it was.
                if (pane.IsAlive())
                    backgroundObject.SetActive(!HasOwnBackground(pane));
            });
    }

    static bool HasOwnBackground(PaneBase pane) =>
        pane.PaneType
            is PaneConstant.PaneType.DOJO_EXPEDITION_TOP
                or PaneConstant.PaneType.DOJO_EXPEDITION_STAGE
                or PaneConstant.PaneType.DOJO_EXPEDITION_CHARACTER
                or PaneConstant.PaneType.DOJO_SKILL_AWAKENING_RESULT;

    public override void OnViewFinished()
    {
        base.OnViewFinished();
        action.ChangeFirstViewState(true);
        backgroundDisposable.Disposable = null;
    }

    protected override void OnDestroyed()
    {
        backgroundDisposable.Dispose();
        base.OnDestroyed();
    }
}
