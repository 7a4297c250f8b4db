/*
 * Turns the tutorial's current step into a screen. NextView is the hub: it advances
 * TutorialProgress, then opens whatever the new step needs, and stories call it again when they
 * finish. At END, Finish saves, reports and leads to the town, or to the title if a download is
 * still open. Skip takes the same road from any step. SetupSequence attaches the guiding scripts
 * to the screens.
 */
using Orvane.Battle;
using Orvane.Gacha;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Party;
using Orvane.Quest;
using Orvane.Storyloom;
using Sequence = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Title;

/// <summary>Opens the screen of each step. The step itself is in <see cref="TutorialProgress"/>.</summary>
public sealed class TutorialManager : IDisposable
{
    const string FINISHED = "Tutorial finished";

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    NetworkManager networkManager = null!;

    [Inject]
    Context container = null!;

    /// <summary>
    /// The progress is static and would outlive this object, so it is reset here.
    /// </summary>
    public void Dispose() => TutorialProgress.Reset();

    /// <summary>Advances to the next step that has a screen, and opens it.</summary>
    public void NextView()
    {
        if (!TutorialProgress.IsTutorial())
            return;
        TutorialProgress.NextSequence();
        switch (TutorialProgress.Current)
        {
            case Sequence.SENARIO_1:
                OpenStory("90000-010");
                break;
            // The battle starts from its first turn whichever of the two steps was reached:
            // arriving at BATTLE_INTRO_TURN_2 sets the step back to BATTLE_INTRO_TURN_1.
            case Sequence.BATTLE_INTRO_TURN_1 or Sequence.BATTLE_INTRO_TURN_2:
                TutorialProgress.Current = Sequence.BATTLE_INTRO_TURN_1;
                Open(new ViewInfo<BattleSceneArgument>(typeof(BattleTopView), new()), LoadingType.Pinhole);
                break;
            case Sequence.SENARIO_2:
                OpenStory("90000-020");
                break;
            case Sequence.TITLE_LOGO:
                Open<TitleLogoView>(LoadingType.Pinhole);
                break;
            case Sequence.SENARIO_3:
                OpenFirstQuest();
                break;
            case Sequence.HOME_1:
                Open<HomeView>(LoadingType.Pinhole);
                break;
            case Sequence.GACHA_1:
                Open<GachaView>();
                break;
            case Sequence.GACHA_2 or Sequence.HOME_2 or Sequence.HOME_3 or Sequence.HOME_4:
                Open<HomeView>();
                break;
            case Sequence.PARTY_1 or Sequence.PARTY_2:
                Open<PartyView>();
                break;
            case Sequence.QUEST_1 or Sequence.QUEST_2:
                Open<QuestView>();
                break;
            // This step has no screen, so the call repeats and moves on to the following one.
            case Sequence.BATTLE_WIN:
                NextView();
                break;
            case Sequence.END:
                Finish();
                break;
            // A step without a case would leave the player stuck, so the error is logged and the
            // tutorial ended through Skip.
            default:
                Log.Error(
                    this,
                    new InvalidOperationException($"The tutorial has no screen for step {(int)TutorialProgress.Current}, and ends here.")
                );
                Skip();
                break;
        }
    }

    void OpenFirstQuest()
    {
        int scenario = QuestUtil.GetQuest(TutorialConstant.STORY_QUEST_ID)!.ScenarioId;
        OpenStory(ScenarioContainer.Get(scenario)!.scenario_script_name);
        // Sent as soon as the story opens, without waiting for its end. An application error goes
        // to the fatal handler.
        networkManager
            .Connect(new Network.Quest.Story.ClearRequest(new() { QuestId = TutorialConstant.STORY_QUEST_ID }))
            .OnApplicationError(ErrorManager.FatalApiError);
    }

    /// <summary>
    /// NextView as the callback is what keeps the chain going: the story's end opens the next step.
    /// </summary>
    void OpenStory(string script) =>
        Open(new ViewInfo<ViewArgument>(typeof(StoryloomView), new() { script = script, FinishCallback = NextView }), LoadingType.Pinhole);

    void Open<TView>(LoadingType overlay = LoadingType.Default)
        where TView : ViewBase => Open(new ViewInfo(typeof(TView)), overlay);

    void Open(ViewInfo view, LoadingType overlay)
    {
        // The overlay is held until ChangeView has returned.
        using var loading = LoadingViewManager.I.Show(overlay);
        viewManager.ChangeView(view, force: true);
    }

    void Finish()
    {
        // NextView comes here only at END, so that is the step stored, before any report or change
        // of screen.
        TutorialProgress.Save();
        Outside.Tell("attribution", $"event {GameSettings.I.attributionTutorialEvent}");
        Outside.Tell("push", FINISHED);
        Outside.Tell("crash reports", FINISHED);
        // The town opens if no background download was begun or it has completed. Otherwise the
        // title must finish the download.
        if (!TutorialBackGroundDownloader.IsDownload() || TutorialBackGroundDownloader.IsCompleted())
        {
            // If the town is already showing, as after a skip there, it replaces itself, so the
            // change is forced.
            bool isHome = viewManager.CurrentView.Alive() is HomeView;
            viewManager.ChangeView<HomeView>(isHome ? LoadingType.Pinhole : LoadingType.Freeze, force: isHome);
            return;
        }
        // The background download is stopped before the title takes over. MoveToAssetDownload
        // sends its StatusCheckPane straight to the AssetDownloadPane, and the empty list asks for
        // no bundle to be restored.
        TutorialBackGroundDownloader.Cancel();
        using var loading = LoadingViewManager.I.Show(LoadingType.Pinhole);
        viewManager.ChangeView<TitleTopView, TitleTopView.Argument>(
            new() { AssetBundlesToBeRestored = [], MoveToAssetDownload = true },
            force: true
        );
    }

    /// <summary>Skips the tutorial at the player's request.</summary>
    public void Skip()
    {
        // NextView advances before it looks at the step, so the step is set just short of END for
        // Finish to run.
        TutorialProgress.Current = Sequence.END_BEFORE;
        NextView();
    }

    /// <summary>Adds a tutorial script to the screen that it guides.</summary>
    public T SetupSequence<T>(GameObject target)
        where T : Component, new()
    {
        // Fields marked Inject, such as the NotificationManager of TutorialHomeSequence, are
        // filled only by the next line. The caller then sets the script's buttons and actions on
        // the returned object.
        var script = target.Add<T>();
        container.Inject(script);
        return script;
    }
}
