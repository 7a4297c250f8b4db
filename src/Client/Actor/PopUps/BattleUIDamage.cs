/*
 * Queues pop-ups over an actor and plays them in order. Damage and AbilityEffect pick templates
 * from a result; Enqueue makes the pop-up under this object, fills it in, hides it, and starts
 * Play if it is not running. Play runs Show and Pause for one pop-up after the other, so the next
 * may start while the last still rises. Show destroys a pop-up when its animation is over.
 * Initialize must come before an effect with a status, which is given the actor's transform.
 */
using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Battle;

/// <summary>Shows what happens to an actor, one thing after the other: numbers, marks, states.</summary>
public sealed class BattleUIDamage : Component
{
    const int DEAD_DAMAGE = 1;
    const float PLAY_POPUP_WAIT = 0.5f;

    /// <summary>From the middle of the ribbon that names a skill to the middle of a word above it.</summary>
    const float ABOVE_RIBBON = 52;

    public GameObject damage = null!,
        odDamage = null!,
        odHeal = null!,
        status = null!,
        weak = null!,
        resist = null!,
        miss = null!,
        critical = null!,
        guard = null!,
        defrect = null!,
        counter = null!,
        invalid = null!;

    readonly Queue<GameObject> playObjectQueue = [];
    Transform charaTransform = null!;
    TaskHandle? playing;

    /// <summary>Something still rises, or waits for its turn.</summary>
    public bool IsShowing => Transform.Children.Count > 0;

    public void Initialize(Transform t) => charaTransform = t;

    public void Damage(SkillResult result, bool isEnemy, bool isOverDrive)
    {
        // A miss shuts out the other marks. Otherwise the order of these checks is the order on
        // screen, and a loss takes precedence over a heal in the same result.
        if (result.Miss)
            Enqueue(miss);
        else
        {
            if (result.Damage is { } lost)
                Number(isOverDrive ? odDamage : damage, number => number.SetDamage(lost, false));
            else if (result.Heal is { } gained)
                Number(isOverDrive ? odHeal : damage, number => number.SetHeal(gained));
            if (result.Weak)
                Mark(weak, result.Attribute);
            if (result.Resist)
                Mark(resist, result.Attribute);
            if (result.Critical)
                Enqueue(critical);
            if (result.Deflect)
                Enqueue(defrect);
            if (result.Guard)
                Enqueue(guard);
        }
        // Stands outside the miss branch, so it is queued last whatever came before.
        if (result.Kizetsu && !isEnemy)
            DeadDamage();
    }

    /// <param name="ribbon">Names the skill that the actor has used on itself: the word stands above it.</param>
    public void AbilityEffect(AdditionalEffect effect, Transform? ribbon)
    {
        foreach (var amount in (ReadOnlySpan<int?>)[effect.HpDamage, effect.HpHeal, effect.BpHeal])
            if (amount is { } number)
                Number(damage, shown => shown.SetHeal(number));
        if (effect.Invalid)
            Enqueue(invalid);
        else if (SpecialEffectContainer.Get(effect.SpecialEffectId) != null)
            Enqueue(status, made =>
            {
                made.Need<DamageStatus>().SetEffect(effect.SpecialEffectId, charaTransform);
                // Turns the ribbon's height into one relative to this object, which assumes that
                // both hang under the same parent: a ribbon at 100 and this object at 20 give 132
                // less RISE. If the result is below zero, the word stays at 0.
                float place = ribbon == null ? 0 : ribbon.LocalPosition.Y + ABOVE_RIBBON - PopUps.RISE - Transform.LocalPosition.Y;
                made.Transform.LocalPosition = new Vector3(0, MathF.Max(0, place), 0);
            });
    }

    public void DeadDamage() => Number(damage, static number => number.SetDamage(DEAD_DAMAGE, true));

    public void Counter() => Enqueue(counter);

    void Number(GameObject template, Action<Damage> set) => Enqueue(template, made => set(made.Need<Damage>()));

    void Mark(GameObject template, int? attribute) => Enqueue(template, made =>
        {
            // Without an attribute the template's own icon stays.
            if (attribute is { } kind)
                made.Need<DamageAttribute>().SetIcon(kind);
        });

    public void Enqueue(GameObject template, Action<GameObject>? init = null)
    {
        if (GameObjectManager.I.InstantiateWithParent(template, GameObject) is not { } made)
            return;
        // Filled in before it is queued, because Play may take it as soon as it starts.
        init?.Invoke(made);
        made.SetActive(false);
        playObjectQueue.Enqueue(made);
        // Started here, so that a number shows in the frame of its hit.
        if (playing is not { IsRunning: true })
            playing = RunTied(Play());
    }

    IEnumerator Play()
    {
        while (playObjectQueue.TryDequeue(out var next))
        {
            var shown = RunTied(Show(next));
            var pause = RunTied(Pause(next));
            // Whichever ends first lets the next pop-up start; Show is a task of its own and goes
            // on after that.
            while (shown.IsRunning && pause.IsRunning)
                yield return null;
        }
    }

    static IEnumerator Show(GameObject popUp)
    {
        popUp.SetActive(true);
        var animator = popUp.Need<Animator>();
        // Gives the animator a frame to start before its state is read.
        yield return null;
        // NormalizedTime reaches 1 after one pass; the check for life ends the wait if the pop-up
        // is destroyed meanwhile.
        while (animator.IsAlive() && animator.GetCurrentState().NormalizedTime < 1)
            yield return null;
        popUp.Alive()?.Destroy();
    }

    static IEnumerator Pause(GameObject popUp)
    {
        // Divided by the animator's speed, so that faster pop-ups also follow each other faster:
        // speed 2 gives 0.25 s.
        yield return Wait.Seconds(PLAY_POPUP_WAIT / popUp.Need<Animator>().Speed);
    }
}
