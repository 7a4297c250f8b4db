using System.Collections;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>What the events of a show's clip call: its sounds, and the card of the finished piece.</summary>
public sealed class SmithOpenComplete : Component
{
    public SmithComplete smithWeaponComplete = null!,
        smithArmorComplete = null!;

    SmithShowArgument argument = null!;
    bool isEvolution;

    SmithComplete Card => argument.After is WeaponDetail ? smithWeaponComplete : smithArmorComplete;

    public void Initialize(SmithShowArgument argument, bool isEvolution)
    {
        (this.argument, this.isEvolution) = (argument, isEvolution);
        smithWeaponComplete.GameObject.SetActive(false);
        smithArmorComplete.GameObject.SetActive(false);
    }

    [EventOperation]
    public void OpenComplete()
    {
        if (Card.GameObject.ActiveSelf)
            return;
        Card.GameObject.SetActive(true);
        if (isEvolution)
            Card.SetEvolve(argument);
        else
            Card.SetEnhance(argument);
    }

    /// <summary>Shows the card with its final values.</summary>
    public void Skip()
    {
        OpenComplete();
        Card.smithCompleteGauge.SkipRankEffect();
    }

    [EventOperation]
    public void PlaySoundPowerupWord() => MediaManager.I.PlaySE("se_weapon_powerup_words");

    [EventOperation]
    public void PlaySoundEvolveRising() => MediaManager.I.PlaySE("se_weapon_evolve_rising");

    [EventOperation]
    public void PlaySoundEvolveInhale() => MediaManager.I.PlaySE("se_weapon_evolve_Inhale");
}

/// <summary>The card of a piece that has just been enhanced or evolved.</summary>
public abstract class SmithComplete : SmithCard
{
    public SmithCompleteGauge smithCompleteGauge = null!;

    protected static T WithGauge<T>(T card)
        where T : SmithComplete
    {
        card.smithCompleteGauge = card.GameObject.Add<SmithCompleteGauge>();
        return card;
    }

    public void SetEnhance(SmithShowArgument argument)
    {
        Show(argument.Before, null);
        smithCompleteGauge.Initialize(argument.Before, argument.After.LevelExp);
        StartTask(smithCompleteGauge.Play());
    }

    public virtual void SetEvolve(SmithShowArgument argument) => Show(argument.After, null);
}

public sealed class SmithWeaponComplete : SmithComplete
{
    public static SmithWeaponComplete Build() => WithGauge(Build<SmithWeaponComplete, SmithWeaponStatusEffect>(Page.WIDTH - 16));
}

/// <summary>An evolved armour's resistances are compared with those that it had.</summary>
public sealed class SmithArmorComplete : SmithComplete
{
    public static SmithArmorComplete Build() => WithGauge(Build<SmithArmorComplete, SmithResistanceAndStatusEffect>(Page.WIDTH - 16));

    public override void SetEvolve(SmithShowArgument argument)
    {
        base.SetEvolve(argument);
        figures.Show(argument.Before, argument.After);
    }
}

/// <summary>Runs the gauge of its card from the old experience to the new, and raises the values at each level that it passes.</summary>
public sealed class SmithCompleteGauge : Component
{
    public const float GAUGE_TIME = 0.9f;

    /// <summary>The piece before its enhancement; none when the gauge is at rest.</summary>
    IGrowingEquipment? before;
    int afterExp,
        nowLv;

    SmithCard Card => Need<SmithCard>();

    public void Initialize(IGrowingEquipment before, int afterExp)
    {
        (this.before, this.afterExp, nowLv) = (before, afterExp, before.LevelOf(before.LevelExp));
        Card.ShowLevel(before, nowLv);
    }

    /// <summary>A touch ends the run.</summary>
    public IEnumerator Play()
    {
        for (
            float elapsed = 0;
            elapsed < GAUGE_TIME && before != null && nowLv < EquipmentConstant.MAX_LEVEL && !Hurry.IsTouched(this);
            elapsed += Time.Delta
        )
        {
            float now = float.Lerp(before.LevelExp, afterExp, elapsed / GAUGE_TIME);
            if (now >= before.ExpOf(nowLv + 1))
                Card.ShowLevel(before, ++nowLv);
            Card.ShowGauge(before, nowLv, now);
            yield return null;
        }
        SkipRankEffect();
    }

    /// <summary>Ends a run on the final level and values.</summary>
    public void SkipRankEffect()
    {
        if (before == null)
            return;
        int level = before.LevelOf(afterExp);
        Card.ShowLevel(before, level);
        Card.ShowGauge(before, level, afterExp);
        before = null;
    }
}
