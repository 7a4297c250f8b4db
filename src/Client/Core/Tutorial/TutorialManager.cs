using Orvane.Home;
using Orvane.Manager;
using Orvane.Quest;
using Sequence = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Title;

/// <summary>Tracks tutorial progress. The stored step lags by one, so that a restart repeats the interrupted step.</summary>
public sealed class TutorialManager
{
    const string FINISHED = "Tutorial finished";

    static Sequence sequence;
    static bool isInitialized;

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    Context container = null!;

    public static bool IsTutorial() => isInitialized && sequence < Sequence.END;

    public static bool IsTutorial(Sequence seq) => sequence == seq;

    /// <summary>Where a player begins who has no stored step: after the tutorial, until its stories and battles are there.</summary>
    const Sequence FIRST_STEP = Sequence.END;

    /// <summary>The step that the next start begins with, whatever is stored.</summary>
    public static Sequence? StartAt { get; set; }

    /// <summary>Called once the player is known.</summary>
    public void Initialize()
    {
        sequence = (Sequence)Preferences.Player.GetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)FIRST_STEP);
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
        while (IsTutorial())
        {
            NextSequence();
            switch (sequence)
            {
                case Sequence.TITLE_LOGO:
                    Open<TitleLogoView>(LoadingType.Pinhole);
                    return;
                case Sequence.HOME_1:
                    Open<HomeView>(LoadingType.Pinhole);
                    return;
                case Sequence.GACHA_2 or Sequence.HOME_2 or Sequence.HOME_3 or Sequence.HOME_4:
                    Open<HomeView>(LoadingType.Default);
                    return;
                case Sequence.QUEST_1 or Sequence.QUEST_2:
                    Open<QuestView>(LoadingType.Default);
                    return;
                case Sequence.END:
                    Finish();
                    return;
            }
        }
    }

    void Open<TView>(LoadingType overlay)
        where TView : ViewBase
    {
        using var loading = LoadingViewManager.I.Show(overlay);
        viewManager.ChangeView<TView>(force: true);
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
    public Component SetupSequence(Type type, GameObject target)
    {
        var script = target.Add(type);
        container.Inject(script);
        return script;
    }

    static void TellAssets() => AssetBundleManager.I.SetTutorialMode(IsTutorial());
}
