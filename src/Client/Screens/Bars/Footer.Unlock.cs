using System.Collections;

namespace Orvane;

// The blacksmith's tab stays locked until its unlock effect has played.
partial class Footer
{
    const float BETWEEN_EFFECTS = 0.3f;

    TaskHandle? unlocking;

    public void LockButtons()
    {
        var tab = buttons[(int)ButtonType.Smith];
        var unlocks = PlayerSetting.I.UnlockSetting;
        tab.Lock(!unlocks.BlacksmithStrengthenUnlocked || !unlocks.BlacksmithUnlockEffect);
        // The effect brings a padlock of its own.
        tab.lockObject?.SetActive(!unlocks.BlacksmithStrengthenUnlocked);
        // Whoever was led into the smithy has no padlock left to see break.
        if (unlocks.BlacksmithUnlockEffect && unlocking is not { IsRunning: true })
        {
            unlockEffects.ForEach(effect => effect.Alive()?.GameObject.Destroy());
            unlockEffects.Clear();
        }
        // Views change often before the home screen plays the effect; one is enough.
        if (
            !unlocks.BlacksmithStrengthenUnlocked
            || unlocks.BlacksmithUnlockEffect
            || unlockEffects.Exists(effect => effect.IsAlive() && effect.GameObject.Parent == tab.GameObject)
        )
            return;
        unlockEffects.Add(unlockEffectFactory.Create(tab.GameObject, () =>
            {
                tab.Lock(false);
                unlocks.BlacksmithUnlockEffect = true;
                unlocks.Save();
            }));
    }

    /// <summary>
    /// In the town, and wherever else the player raises the tabs. Takes no touches away: a tab opens when its padlock breaks.
    /// </summary>
    public void StartUnlockAnimation()
    {
        if (unlocking is { IsRunning: true })
            return;
        // It may have opened on this very view.
        LockButtons();
        unlocking = StartTask(PlayUnlocks());
    }

    /// <summary>Opens the tabs whose padlocks are still breaking.</summary>
    public void EndUnlockAnimation()
    {
        if (unlocking is not { IsRunning: true })
            return;
        unlocking.Dispose();
        foreach (var effect in unlockEffects.FindAll(effect => effect.IsAlive()))
        {
            effect.OnUnLockAction();
            effect.GameObject.Destroy();
        }
        unlockEffects.Clear();
    }

    IEnumerator PlayUnlocks()
    {
        var waiting = unlockEffects.FindAll(effect => effect.IsAlive());
        foreach (var effect in waiting)
        {
            effect.ResetAnchor();
            effect.StartEffect();
            yield return Wait.Seconds(BETWEEN_EFFECTS);
        }
        if (waiting is [.., var last])
            yield return Wait.Until(() => !last.IsAlive());
        unlockEffects.RemoveAll(effect => !effect.IsAlive());
    }
}
