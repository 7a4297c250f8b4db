using System.Collections;
using System.Numerics;
using Orvane.Battle;
using Orvane.Manager;
using static Orvane.StateDetailExtension;
using static Orvane.SystemDefine;

namespace Orvane;

/// <summary>The effects of the actor's ailments, shown in turn.</summary>
partial class ActorAttachment
{
    static readonly Dictionary<StateDetail, string> effectNames = new()
    {
        [StateDetail.Doku] = "Poison",
        [StateDetail.Kurayami] = "Darkness",
        [StateDetail.Mahi] = "Paralysis",
        [StateDetail.Nemuri] = "Sleep",
        [StateDetail.Konran] = "Confusion",
        [StateDetail.Miryou] = "Fascination",
        [StateDetail.Kyousenshi] = "Berserker",
    };

    /// <summary>How far above their own middle the effects for a head have their sign.</summary>
    public const float HEAD = 0.2f;

    /// <summary>From an enemy's pointer down to such a sign, in pixels: it hangs above the face.</summary>
    const float BELOW_POINTER = 11;

    static readonly string[] overHead = ["Darkness", "Sleep", "Confusion", "StunStars"];

    readonly GameObject?[] statusEffect = new GameObject?[EnumLength];

    /// <summary>States whose effects are still being loaded.</summary>
    readonly HashSet<StateDetail> awaited = [];
    TaskHandle? statusEffectLoop;
    bool statusEffectStop,
        isEffectVisible = true;

    /// <summary>Whether the sign of an ailment hangs between an enemy's head and its pointer.</summary>
    public bool HasSignOverHead =>
        offsetData != null && effectNames.Any(pair => overHead.Contains(pair.Value) && statusEffect[pair.Key.ToIndex()].IsAlive());

    public void SetEffectVisible(bool isVisible) => isEffectVisible = isVisible;

    public void CreateStatusEffect(StateDetail state)
    {
        if (statusEffect[state.ToIndex()].IsAlive() || !effectNames.TryGetValue(state, out string? name) || !awaited.Add(state))
            return;
        AssetBundleManager.I.Take<GameObject>(this, BattleConstant.STATUS_EFFECT_EXTERNAL_PATH + name.ToLowerInvariant(), name, template =>
        {
            // Healed meanwhile, it is not awaited any more.
            if (awaited.Remove(state) && template != null)
                Show(state, Attach(template, name, Transform.LocalPosition));
        });
    }

    /// <summary>Shows an effect around the actor, or over its head.</summary>
    /// <param name="place">Where it stands on an ally, who has no places of his own.</param>
    public GameObject Attach(GameObject template, string name, Vector3 place)
    {
        var effect = GameObject.Instantiate(template, attachmentRoot.GameObject);
        if (offsetData is { } offset)
        {
            float overHeadY = (offset.offset_cursor_y - BELOW_POINTER) / PIXEL_PER_UNIT / ActorConstant.DEFAULT_SCALE.Y - HEAD;
            place = new Vector3(offset.offset_effect_x, overHead.Contains(name) ? overHeadY : offset.offset_effect_y, 0);
        }
        effect.Transform.LocalPosition = place;
        return effect;
    }

    void Show(StateDetail state, GameObject effect)
    {
        effect.SetActive(false);
        statusEffect[state.ToIndex()] = effect;
        if (statusEffectLoop is { IsRunning: true })
            return;
        statusEffectStop = enemyName != null;
        statusEffectLoop = RunTied(Cycle());
    }

    public void DeleteStatusEffect(StateDetail state)
    {
        awaited.Remove(state);
        ref var effect = ref statusEffect[state.ToIndex()];
        if (effect == null && state == StateDetail.Sekika)
            Get<BattleActorAbstract>()?.SetStatusSekika(false);
        effect.Alive()?.Destroy();
        effect = null;
    }

    GameObject? StatusEffectAfter(GameObject? current)
    {
        int index = current == null ? -1 : Array.IndexOf(statusEffect, current);
        for (int step = 1; step <= statusEffect.Length; step++)
            if (statusEffect[(index + step) % statusEffect.Length].Alive() is { } effect)
                return effect;
        return null;
    }

    IEnumerator Cycle()
    {
        var fighter = Get<BattleActorAbstract>();
        GameObject? chosen = null;
        while (fighter.IsAlive() && !fighter.IsBreakDown() && StatusEffectAfter(chosen) is { } next)
        {
            chosen.Alive()?.SetActive(false);
            chosen = next;
            // The sleeper's letter reads the same way on both sides.
            ActorAbstract.InvertScale(attachmentRoot.ToWorld.M11 < 0, chosen.Transform);
            chosen.SetActive(isEffectVisible);
            float left = chosen.GetInChildren<ParticleSystem>(true)?.Duration ?? 0;
            do
            {
                if (statusEffectStop)
                {
                    chosen.Alive()?.SetActive(false);
                    chosen = null;
                    while (statusEffectStop)
                        yield return null;
                    break;
                }
                left -= Time.Delta;
                yield return null;
            } while (left > 0);
        }
        statusEffectLoop = null;
        yield return null;
    }
}
