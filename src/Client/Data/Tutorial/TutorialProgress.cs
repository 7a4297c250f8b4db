using Orvane.Manager;
using Sequence = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Title;

/// <summary>The player's step in the tutorial. The stored step lags by one, so that a restart repeats the interrupted step.</summary>
public static class TutorialProgress
{
    static bool isInitialized;

    public static Sequence Current { get; internal set; }

    /// <summary>The step that the next start begins with, whatever is stored.</summary>
    public static Sequence? StartAt { get; set; }

    public static bool IsTutorial() => isInitialized && Current < Sequence.END;

    public static bool IsTutorial(Sequence seq) => Current == seq;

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
    public static void Initialize()
    {
        Current = (Sequence)Preferences.Player.GetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE);
        if (StartAt is { } wanted)
        {
            // The title continues with the step after the stored one.
            Current = wanted is Sequence.CREATE or Sequence.END ? wanted : wanted - 1;
            StartAt = null;
            Save();
        }
        isInitialized = true;
        TellAssets();
    }

    /// <summary>Forgets the step, which must not reach a client that starts later in the same process.</summary>
    public static void Reset() => (Current, isInitialized) = (default, false);

    public static void Save()
    {
        Preferences.Player.SetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)Current);
        Preferences.Player.Flush();
    }

    public static bool CheckBeforeEnd()
    {
        if (Current != Sequence.END_BEFORE)
            return false;
        Current = Sequence.END;
        return true;
    }

    /// <summary>Advances without changing the screen.</summary>
    public static void NextSequence()
    {
        Save();
        if (!CheckBeforeEnd())
        {
            Current++;
            CheckBeforeEnd();
        }
        TellAssets();
    }

    /// <summary>Marks the tutorial as finished for this account.</summary>
    public static void ForceFinish()
    {
        Current = Sequence.END;
        Save();
        AssetBundleManager.I.SetTutorialMode(false);
    }

    static void TellAssets() => AssetBundleManager.I.SetTutorialMode(IsTutorial());
}
