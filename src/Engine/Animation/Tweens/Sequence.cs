/*
 * Plays tweens and calls from one list sorted by start second. Adding an item can lengthen
 * Seconds; while running, Apply gets a share of that line and GoTo hands each started tween its
 * local position through Conduct. Tweens stay running past their own end, so later rounds and
 * Revive can rewind them, until Ended kills them.
 */
namespace Engine;

/// <summary>
/// Tweens and calls on one line of time:
/// <code>new Sequence().Then(card.ScaleTo(1.2f, 0.1f)).Then(card.ScaleTo(1, 0.2f)).Call(ShowName).At(0.5f, flash.FadeTo(0, 0.3f));</code>
/// </summary>
public sealed class Sequence : Tween
{
    readonly record struct Item(double From, Tween? Tween, Action? Call);

    readonly List<Item> items = [];
    double at,
        lastStart;
    int round;

    internal IEnumerable<Tween> Parts => items.Select(item => item.Tween).OfType<Tween>();

    public Sequence(EngineObject? owner = null)
    {
        (Owner, Target) = (owner, owner);
        Tweens.Add(this);
    }

    /// <summary>Follows what is there already.</summary>
    public Sequence Then(Tween tween) => At(Seconds, tween);

    /// <summary>Starts together with the tween before it.</summary>
    public Sequence With(Tween tween) => At((float)lastStart, tween);

    public Sequence At(float second, Tween tween)
    {
        if (double.IsInfinity(tween.Length))
            throw new InvalidOperationException("An endless tween would never let its sequence end. Loop the sequence instead.");
        Tweens.Release(tween);
        tween.Conductor = this;
        lastStart = second;
        Put(new Item(second, tween, null));
        // The length is read only here, so set delay and loops before adding the tween. A 0.3 s
        // tween at 0.5 stretches a 0.3 s line to 0.8 s.
        Seconds = MathF.Max(Seconds, second + (float)tween.Length);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        Seconds += seconds;
        return this;
    }

    public Sequence Call(Action call) => Call(Seconds, call);

    /// <summary>Called whenever the sequence passes this second forwards.</summary>
    public Sequence Call(float second, Action call)
    {
        Put(new Item(second, null, call));
        Seconds = MathF.Max(Seconds, second);
        return this;
    }

    void Put(Item item)
    {
        // Searching from the back keeps items with equal seconds in the order they were added.
        int place = items.Count;
        while (place > 0 && items[place - 1].From > item.From)
            place--;
        items.Insert(place, item);
    }

    /// <summary>
    /// Below zero, so that a call at second 0 counts as passed.
    /// </summary>
    protected override void Begin() => at = -1;

    protected override float Share(float p) => Ease == Ease.Unset ? p : base.Share(p);

    protected override void Apply(float share, int round)
    {
        if (round != this.round)
        {
            // The old round is finished first: in a step from 0.9 to 0.1 of the next, a call at
            // 0.95 would otherwise be skipped.
            bool wasForward = LoopType != LoopType.Yoyo || this.round % 2 == 0;
            GoTo(wasForward ? Seconds : 0);
            if (LoopType != LoopType.Yoyo)
            {
                // Rewinds the tweens without running calls; the -1 then lets calls at 0 run again.
                GoTo(0);
                at = -1;
            }
            this.round = round;
        }
        GoTo(share * Seconds);
    }

    /// <summary>
    /// Backwards, later items go first, so that where tweens share a value the earliest writes
    /// last. Calls run only forwards.
    /// </summary>
    void GoTo(double second)
    {
        double before = at;
        at = second;
        if (second >= before)
            for (int i = 0; i < items.Count && items[i].From <= second; i++)
            {
                var (from, tween, call) = items[i];
                if (tween is { Owner: not { IsDoomed: true } })
                    tween.Conduct(second - from, true);
                else if (call != null && from > before)
                    call();
            }
        else
            for (int i = items.Count - 1; i >= 0; i--)
                if (items[i].Tween is { Owner: not { IsDoomed: true } } tween && items[i].From <= before)
                    tween.Conduct(second - items[i].From, false);
    }

    internal override void Revive()
    {
        // The last first, so that each thing ends where its first movement found it.
        foreach (var part in Parts.Reverse())
            part.Revive();
        (at, round) = (-1, 0);
        // May apply round 0 at once, so the round must be reset before this, or Apply would finish
        // the old one.
        base.Revive();
    }

    protected override void Ended()
    {
        foreach (var item in items)
            item.Tween?.Kill();
    }
}
