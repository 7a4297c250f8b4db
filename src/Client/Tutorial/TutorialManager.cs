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

/// <summary>Tracks tutorial progress. The stored step lags by one, so that a restart repeats the interrupted step.</summary>
public sealed class TutorialManager : IDisposable
{
    const string FINISHED = "Tutorial finished";

    static Sequence sequence;
    static bool isInitialized;

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    NetworkManager networkManager = null!;

    [Inject]
    Context container = null!;

    public static bool IsTutorial() => isInitialized && sequence < Sequence.END;

    public static bool IsTutorial(Sequence seq) => sequence == seq;

    public static Sequence Current => sequence;

    /// <summary>The step that the next start begins with, whatever is stored.</summary>
    public static Sequence? StartAt { get; set; }

    /// <summary>
    /// Gives a device without a stored step its first one. Only the server's newcomer gets the tutorial; any other player
    /// has an older save, or has lost the preferences.
    /// </summary>
    public static void StoreFirstStep(bool isNewcomer)
    {
        if (Preferences.Player.HasKey(PlayerPrefsKey.TUTORIAL_SEQUENCE))
            return;
        Preferences.Player.SetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)(isNewcomer ? Sequence.CREATE : Sequence.END));
        Preferences.Player.Flush();
    }

    /// <summary>Called once the player is known.</summary>
    public void Initialize()
    {
        sequence = (Sequence)Preferences.Player.GetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE);
        if (StartAt is { } wanted)
        {
            // The title continues with the step after the stored one.
            sequence = wanted is Sequence.CREATE or Sequence.END ? wanted : wanted - 1;
            StartAt = null;
            Save();
        }
        isInitialized = true;
        TellAssets();
    }

    /// <summary>The step is static, and must not reach a client that starts later in the same process.</summary>
    public void Dispose() => (sequence, isInitialized) = (default, false);

    public void Save()
    {
        Preferences.Player.SetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)sequence);
        Preferences.Player.Flush();
    }

    public bool CheckBeforeEnd()
    {
        if (sequence != Sequence.END_BEFORE)
            return false;
        sequence = Sequence.END;
        return true;
    }

    public void NextSequence()
    {
        Save();
        if (!CheckBeforeEnd())
        {
            sequence++;
            CheckBeforeEnd();
        }
        TellAssets();
    }

    /// <summary>Advances to the next step that has a screen, and opens it.</summary>
    public void NextView()
    {
        if (!IsTutorial())
            return;
        NextSequence();
        switch (sequence)
        {
            case Sequence.SENARIO_1:
                OpenStory("90000-010");
                break;
            case Sequence.BATTLE_INTRO_TURN_1 or Sequence.BATTLE_INTRO_TURN_2:
                sequence = Sequence.BATTLE_INTRO_TURN_1;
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
            case Sequence.BATTLE_WIN:
                NextView();
                break;
            case Sequence.END:
                Finish();
                break;
            default:
                Log.Error(this, new InvalidOperationException($"The tutorial has no screen for step {(int)sequence}, and ends here."));
                Skip();
                break;
        }
    }

    void OpenFirstQuest()
    {
        int scenario = QuestUtil.GetQuest(TutorialConstant.STORY_QUEST_ID)!.ScenarioId;
        OpenStory(ScenarioContainer.Get(scenario)!.scenario_script_name);
        networkManager.Connect(new Network.Quest.Story.ClearRequest(new() { QuestId = TutorialConstant.STORY_QUEST_ID }));
    }

    void OpenStory(string script) =>
        Open(new ViewInfo<ViewArgument>(typeof(StoryloomView), new() { script = script, FinishCallback = NextView }), LoadingType.Pinhole);

    void Open<TView>(LoadingType overlay = LoadingType.Default)
        where TView : ViewBase => Open(new ViewInfo(typeof(TView)), overlay);

    void Open(ViewInfo view, LoadingType overlay)
    {
        using var loading = LoadingViewManager.I.Show(overlay);
        viewManager.ChangeView(view, force: true);
    }

    void Finish()
    {
        Save();
        foreach (string service in (ReadOnlySpan<string>)["attribution", "push", "crash reports"])
            Outside.Tell(service, FINISHED);
        if (!TutorialBackGroundDownloader.IsDownload() || TutorialBackGroundDownloader.IsCompleted())
        {
            bool isHome = viewManager.CurrentView.Alive() is HomeView;
            viewManager.ChangeView<HomeView>(isHome ? LoadingType.Pinhole : LoadingType.Freeze, force: isHome);
            return;
        }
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
        sequence = Sequence.END_BEFORE;
        NextView();
        TellAssets();
    }

    /// <summary>Marks the tutorial as finished for this account, without changing the screen.</summary>
    public void ForceFinish()
    {
        sequence = Sequence.END;
        Save();
        AssetBundleManager.I.SetTutorialMode(false);
    }

    /// <summary>Adds a tutorial script to the screen that it guides.</summary>
    public T SetupSequence<T>(GameObject target)
        where T : Component, new()
    {
        var script = target.Add<T>();
        container.Inject(script);
        return script;
    }

    static void TellAssets() => AssetBundleManager.I.SetTutorialMode(IsTutorial());
}
