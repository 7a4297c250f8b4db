/*
 * Writes the stock timelines of people and of enemies as arrays with one slot per ActorAction, Max
 * left out. OfPeople and OfEnemies each hand Collect a switch; Collect runs it once per action
 * with a fresh ActionScore and finishes the score that comes back. Where the switch yields null
 * the slot stays null, which for people is any action not listed and for enemies only None.
 * Casting is shared: Cast adds the wait, the hit track, the strike and the chain call at fixed
 * distances from one start time.
 */
namespace Orvane;

/// <summary>What every person and every enemy can do without any skill.</summary>
static class BasicActions
{
    /// <summary>
    /// Passed to Call as a method name, so nameof keeps it in step when Chain is renamed. It comes
    /// after the strike in each score: a person's attack strikes at 0.44 and chains at 0.6, an
    /// enemy's at 0.26 and 0.42.
    /// </summary>
    const string CHAIN = nameof(Animation.ActorAnimator.Chain);
    /// <summary>
    /// Times for each single frame, not for a whole row. A person's attack adds up to 0.26 + 2 *
    /// SWING + 2 * 0.14 + 0.26 = 0.96 before the closing pose, and its way back, Go(0.72f, 0.24f),
    /// ends at that same 0.96. Changing SWING therefore shifts the later frames, while the written
    /// strike, chain and return times stay where they are.
    /// </summary>
    const float STEP = 0.14f,
        RUN = 0.075f,
        POSE = 0.1f,
        SWING = 0.08f;

    /// <summary>
    /// Each cycle passes its middle frame twice, so it can loop without a jump: 0, 1, 2, 1 and then
    /// 0 again. The middle frames 1, 4 and 7 are also the standing poses. There is no row for the
    /// right; those actions reuse the side frames with the extra true argument.
    /// </summary>
    static readonly int[] down = [0, 1, 2, 1],
        side = [3, 4, 5, 4],
        up = [6, 7, 8, 7];
    static readonly Color gold = new(0.6f, 0.45f, 0.15f);

    /// <summary>The timelines of dot figures, by their actions.</summary>
    /// <param name="dot">The size of a dot where the figure stands.</param>
    public static Timeline?[] OfPeople(float dot) => Collect(dot, static (action, act) => action switch
            {
                ActorAction.WalkDown => act.Frames(STEP, down),
                ActorAction.WalkRight => act.Frames(STEP, true, side),
                ActorAction.WalkUp => act.Frames(STEP, up),
                ActorAction.WalkLeft => act.Frames(STEP, side),
                ActorAction.DashDown => act.Frames(RUN, down),
                ActorAction.DashRight => act.Frames(RUN, true, side),
                ActorAction.DashUp => act.Frames(RUN, up),
                ActorAction.DashLeft => act.Frames(RUN, side),
                ActorAction.StopDown => act.Frames(POSE, 1),
                ActorAction.StopRight => act.Frames(POSE, true, 4),
                ActorAction.StopUp => act.Frames(POSE, 7),
                ActorAction.StopLeft or ActorAction.Idle => act.Frames(POSE, 4),
                ActorAction.JumpLeft => act.Frames(0.4f, 14).Frames(POSE, 4),
                ActorAction.JumpRight => act.Frames(0.4f, true, 14).Frames(POSE, true, 4),
                ActorAction.Ready => act.Frames(0.16f, 9).Hop(0, 0.16f, 3),
                ActorAction.ReadyFinish => act.Frames(POSE, 9),
                ActorAction.SpellReady => act.Frames(0.16f, 16).Hop(0, 0.16f, 3),
                ActorAction.SpellReadyFinish => act.Frames(POSE, 16),
                ActorAction.SpellCast => act.Frames(0.35f, 16).Frames(0.5f, 17).Frames(POSE, 4).Cast(0.3f),
                ActorAction.StatusUp => act.Frames(0.56f, 21).Frames(POSE, 4).Hop(0, 0.28f, 9).Hop(0.28f, 0.24f, 4).Glow(0, 0.5f, gold),
                ActorAction.Win => act.Frames(0.3f, 21, 22, 21, 22, 21).Hop(0, 0.3f, 8).Hop(0.6f, 0.3f, 8).Hop(1.2f, 0.3f, 5),
                ActorAction.Damage => act.Frames(0.36f, 18).Lean(0, 0.3f, -16).Glow(0, 0.12f, Color.White),
                ActorAction.Dying => act.Frames(POSE, 19),
                ActorAction.Dead => act.Frames(POSE, 20),
                ActorAction.JumpIn => act.Frames(0.42f, 14).Frames(0.12f, 15).Frames(POSE, 4).Go(0, 0.42f, jump: 18),
                ActorAction.FormationJump => act.Frames(0.3f, 14).Frames(POSE, 4).Go(0, 0.3f, jump: 10),
                ActorAction.Run => act.Frames(RUN, [.. side, .. side]).GoToTarget(0, RUN * 8, Anchor.Type.Center),
                ActorAction.Attack or ActorAction.Skill => act.Frames(0.26f, 14)
                    .Frames(SWING, 10, 11)
                    .Frames(0.14f, 12, 13)
                    .Frames(0.26f, 15)
                    .Frames(POSE, 4)
                    .GoToTarget(0, 0.26f, Anchor.Type.BottomRight, x: 8, y: 22, jump: 8)
                    .Strike(0.44f)
                    .Call(0.6f, CHAIN)
                    .Go(0.72f, 0.24f, jump: 8),
                ActorAction.StepIn => act.Frames(RUN, 3, 5).Frames(POSE, 9).Go(0, RUN * 2, x: -16),
                ActorAction.StepOut => act.Frames(0.16f, 15).Frames(POSE, 4).Go(0, 0.16f, jump: 6),
                ActorAction.Training => act.Frames(0.12f, 9, 10, 11, 12, 13, 9),
                ActorAction.Playing => act.Frames(0.8f, 22).Lean(0, 0.4f, 5).Lean(0.4f, 0.4f, -5),
                _ => null,
            });

    /// <summary>The timelines of enemies, who have one picture: they lunge, shake and glow.</summary>
    public static Timeline?[] OfEnemies(float dot) => Collect(dot, static (action, act) => action switch
            {
                ActorAction.Damage => act.Lean(0, 0.3f, 7).Glow(0, 0.14f, Color.White),
                ActorAction.Attack or ActorAction.Skill => act.Go(0, 0.16f, x: -5)
                    .Go(0.16f, 0.12f, x: 26)
                    .Strike(0.26f)
                    .Call(0.42f, CHAIN)
                    .Go(0.5f, 0.3f),
                ActorAction.SpellCast => act.Glow(0, 0.5f, new Color(0.3f, 0.15f, 0.5f)).Cast(0.3f),
                ActorAction.StatusUp => act.Hop(0, 0.3f, 6).Glow(0, 0.5f, gold),
                ActorAction.None => null,
                _ => act.Pause(POSE),
            });

    /// <summary>Waits until the spell's effect lands, then the spell strikes.</summary>
    static ActionScore Cast(this ActionScore act, float at) =>
        act.Call(at, nameof(Animation.ActorAnimator.SpellWait))
            .Add<Animation.SpellHitTrack>(ActorAbstract.SPELL_HIT_TRACK, at + 0.1f, 0.3f, new Animation.SpellHitClip())
            .Strike(at + 0.1f)
            .Call(at + 0.4f, CHAIN);

    /// <summary>
    /// The place in the array is the place in the sorted enum, not the value itself. Looking a
    /// timeline up by (int)action thus works only while the values run from 0 without gaps or
    /// duplicates and Max follows the last of them. Enum.GetValues sorts by unsigned value, so a
    /// negative member would come at the end.
    /// </summary>
    static Timeline?[] Collect(float dot, Func<ActorAction, ActionScore, ActionScore?> write) =>
        [
            .. Enum.GetValues<ActorAction>()
                .Where(action => action != ActorAction.Max)
                .Select(action => write(action, new ActionScore(action, dot))?.Finish()),
        ];
}
