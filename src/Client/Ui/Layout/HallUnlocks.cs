using System.Collections;

namespace Orvane.UI;

/// <summary>
/// The locks on a hall's buttons. A feature that has opened since the last visit keeps its lock until <see cref="Play"/> breaks it.
/// <code>
/// unlocks.Prepare(trainingButton, FeatureToUnlock.DOJO_LESSON, ShowBadge);     // when the screen is prepared
/// unlocks.Play(this, cover);                                                   // when it starts
/// unlocks.Stop();                                                              // when it is finished
/// </code>
/// </summary>
public sealed class HallUnlocks
{
    const float BEFORE = 1,
        APART = 0.3f;

    readonly List<(LockableButton Button, string Feature, Action? OnOpen)> newlyUnlocked = [];
    TaskHandle? playing;

    static UnlockSetting Setting => PlayerSetting.I.UnlockSetting;

    /// <summary>The effects play in the order of these calls.</summary>
    /// <param name="onOpen">Runs once the button is usable: at once, or after its effect.</param>
    public void Prepare(LockableButton button, UnlockHelper.FeatureToUnlock feature, Action? onOpen = null)
    {
        string name = UnlockHelper.GetMasterName(feature)!;
        bool isUnlocked = Setting.IsUnlocked(name);
        if (UnlockHelper.GetTriggerQuest(name) is { } quest && !(isUnlocked && Setting.IsUnlockEffect(name)))
        {
            button.LockByQuest(quest);
            if (isUnlocked)
                newlyUnlocked.Add((button, name, onOpen));
            return;
        }
        button.Unlock();
        onOpen?.Invoke();
    }

    /// <summary>Plays the effects that are due on the covered screen, then uncovers it.</summary>
    public void Play(Component owner, ScreenCover cover)
    {
        if (newlyUnlocked.Count == 0)
            cover.Set(false);
        else
            playing = owner.StartTask(PlayUnlockEffect(cover));
    }

    /// <summary>Effects that have not ended play again at the next visit.</summary>
    public void Stop()
    {
        playing?.Dispose();
        foreach (var (button, _, _) in newlyUnlocked)
            button.Alive()?.GetInChildren<UnlockEffect>(true)?.GameObject.Destroy();
        newlyUnlocked.Clear();
    }

    IEnumerator PlayUnlockEffect(ScreenCover cover)
    {
        cover.Set(true);
        try
        {
            yield return Wait.Seconds(BEFORE);
            foreach (var one in newlyUnlocked.ToArray())
            {
                one.Button.UnlockWithEffect(() =>
                {
                    one.OnOpen?.Invoke();
                    Setting.MarkUnlockEffect(one.Feature);
                    newlyUnlocked.Remove(one);
                });
                yield return Wait.Seconds(APART);
            }
            yield return Wait.Until(() => newlyUnlocked.Count == 0);
            Setting.Save();
        }
        finally
        {
            cover.Alive()?.Set(false);
        }
    }
}
