using Orvane.Manager;
using Sequence = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Title;

/// <summary>Keeps a new player's place in the tutorial. What is stored lags one step, so that a restart repeats the interrupted one.</summary>
public sealed class TutorialManager
{
    static Sequence sequence;
    static bool isInitialized;

    public static bool IsTutorial() => isInitialized && sequence < Sequence.END;
    public static bool IsTutorial(Sequence seq) => sequence == seq;

    /// <summary>Once the player is known. A new player starts at the given step.</summary>
    public void Initialize()
    {
        sequence = (Sequence)Preferences.Player.GetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)FirstStep);
        isInitialized = true;
        TellAssets();
    }

    /// <summary>Where a player begins who has no stored step: after the tutorial, until its screens are there.</summary>
    public static Sequence FirstStep { get; set; } = Sequence.END;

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

    public void ForceFinish()
    {
        sequence = Sequence.END;
        Save();
        AssetBundleManager.I.SetTutorialMode(false);
    }

    static void TellAssets() => AssetBundleManager.I.SetTutorialMode(IsTutorial());
}
