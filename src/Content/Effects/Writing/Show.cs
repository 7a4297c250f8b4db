using Orvane.Animation;
using Orvane.Effect.Skill;
using Orvane.Effect.Skill.Timeline;
using Orvane.Model.Master;
using static Orvane.Content.Effects.EffectScore;
using static Orvane.TimelineConstant;

namespace Orvane.Content.Effects;

/// <summary>
/// Writes a skill's action and its effect together, beat by beat. Poses move the time on; everything else happens at the
/// present moment, or so many seconds early. The last hit is the one that counts.
/// <code>show.Approach().Strike(Slash(Steel)).AtFeet(Quake(Earth)).Shake()</code>
/// </summary>
sealed partial class Show(int id, BattleType type, float dot)
{
    /// <summary>The next combatant begins soon after an impact, so that is faster than other effects, and short.</summary>
    const float IMPACT_PACE = 1.5f,
        LONGEST_IMPACT = 0.4f;

    readonly List<Action> atEnd = [];

    /// <summary>How long the actor's timeline has stood still for a spell.</summary>
    float waited;
    float lastHit = -1;
    bool holdsStage;

    public int Id => id;
    public CutoutSet Cutouts { get; } = new();
    public ActionScore Act { get; } = new(Battle.BattleConstant.BATTLE_SKILL_HEAD + id, dot);
    public EffectScore Effect => field ??= new(id.ToString(), Cutouts);

    /// <summary>The actions and effects of its doubles.</summary>
    public List<(Timeline Action, GameObject Effect)> Doubles { get; } = [];

    /// <summary>In the effect's time.</summary>
    public float Now { get; private set; }

    /// <summary>In the time of the actor's timeline.</summary>
    public float ActNow => Now - waited;

    public Show Pose(float seconds, int frame, bool isMirrored = false)
    {
        Act.Frames(seconds, isMirrored, frame);
        (Now, lastPose) = (Now + seconds, (frame, isMirrored));
        return this;
    }

    /// <summary>Keeps the pose.</summary>
    public Show Hold(float seconds) => Pose(seconds, lastPose.Frame, lastPose.IsMirrored);

    /// <summary>For tracks that no beat covers.</summary>
    public Show Then(Action<Show> write)
    {
        write(this);
        return this;
    }

    /// <summary>The targets take a blow.</summary>
    public Show Hit(Fx? fx = null, string sound = "hit")
    {
        Act.Add<DamageTrack>(ActorAbstract.DAMAGE_TRACK, ActNow, MOMENT, new DamageClip());
        if (type >= BattleType.KaJutsu)
            Act.Add<SpellHitTrack>(ActorAbstract.SPELL_HIT_TRACK, ActNow, MOMENT, new SpellHitClip());
        Effect.Sound(Now, Cue(sound), isHit: true);
        lastHit = ActNow;
        return fx == null ? this : OnTargets(fx);
    }

    /// <summary>Help reaches the targets, at their feet.</summary>
    public Show Help(Fx fx)
    {
        lastHit = ActNow + 0.15f;
        return AtFeet(Impact(fx)).Sound("swing").Hold(0.3f);
    }

    public Show OnTargets(Fx fx, float early = 0) => OnTargets(fx, early, Anchor.Type.Center);

    public Show AtFeet(Fx fx, float early = 0) => OnTargets(fx, early, Anchor.Type.Bottom);

    Show OnTargets(Fx fx, float early, Anchor.Type anchor) =>
        Then(_ => Effect.OnTargets(Now - early, early == 0 && ActNow == lastHit ? Impact(fx) : fx, anchor));

    static Fx Impact(Fx fx) => fx.Hurried(IMPACT_PACE, LONGEST_IMPACT);

    public Show OnSelf(Fx fx, float early = 0, Anchor.Type anchor = Anchor.Type.Center, bool follows = false) =>
        Then(_ =>
            Effect.Play(
                Now - early,
                fx,
                new()
                {
                    TargetCharacter = true,
                    InitAnchor = anchor,
                    IsFollowActor = follows,
                }
            )
        );

    /// <summary>Once, around the middle of the battlefield; the targets stand around x = -1.8.</summary>
    public Show OnStage(Fx fx, float early = 0) => Then(_ => Effect.Play(Now - early, fx, new()));

    /// <summary>A projectile for each target that arrives now.</summary>
    public Show Shot(Fx missile, float flight, float lob = 0) =>
        Then(_ => Effect.Nested(Now - flight, nested => nested.Shoot(missile, flight, lob)));

    /// <summary>Of the weapon's or element's sheet: swing, hit, cast or burst.</summary>
    public Show Sound(string kind, float early = 0) => Then(_ => Effect.Sound(Now - early, Cue(kind), swell: Swell(kind)));

    public string Cue(string kind) => $"se_skill_{(int)type:00}_{kind}";

    public Show Shake(float strength = 0.12f, float seconds = 0.3f) =>
        Then(_ =>
            Effect.Track<ShakeCameraTrack>(
                null,
                (
                    Now,
                    seconds,
                    new ShakeCameraClip
                    {
                        info =
                        {
                            Strength = strength,
                            Vibrato = 30,
                            Randomness = 60,
                        },
                    }
                )
            )
        );

    /// <summary>Covers the screen just before the present moment, so that the numbers of its hit rise when the view is clear again.</summary>
    public Show Flash(Ink ink) =>
        Then(_ =>
            Effect.Screen<FadeTrack>(
                MathF.Max(0, Now - 0.1f),
                0.16f,
                new()
                {
                    Color = ink.Glare,
                    ToFactor = 0.85f,
                    FactorCurve = Curves.Slowing,
                    PositionType = ImageEffectPositionType.Custom,
                }
            )
        );

    /// <summary>Streaks away from the first target that die down.</summary>
    public Show Blur() => Then(_ => Effect.Screen<RadialBlurTrack>(Now, 0.26f, new() { FromFactor = 0.09f, Center = new(0, 60, 0) }));

    /// <summary>The great moment: the burst's sound, a flash, streaks and a strong shake.</summary>
    public Show Climax(Ink ink) => Sound("burst").Flash(ink).Blur().Shake(0.26f, 0.5f);

    /// <summary>Dims the scenery behind the figures from now until after the last hit.</summary>
    public Show Dim(Ink ink)
    {
        float from = Now;
        atEnd.Add(() => Effect.Play(from, Fx.One(Pieces.Gauze, ink, 24, lastHit + waited + 0.4f - from).Softly().Behind(6), new()));
        return this;
    }

    /// <summary>The camera closes in on the actor and is back after so many seconds.</summary>
    public Show CloseUp(float seconds)
    {
        const float BACK = 0.25f;
        var closer = new OperateCameraBehaviour
        {
            MoveToMarkType = MarkType.CHARACTER,
            MoveTo = new(-1.3f, 0),
            ZoomTo = 4.4f,
        };
        var back = new OperateCameraBehaviour { MoveToMarkType = MarkType.INITIAL, ZoomToType = SettingType.INITIAL };
        foreach (var move in new[] { closer, back })
        {
            (move.IsMove, move.MoveFromMarkType, move.MoveFunctionCurve) = (true, MarkType.CURRENT, Curves.Slowing);
            (move.IsZoom, move.ZoomFromType, move.ZoomFrom, move.ZoomFunctionCurve) = (true, SettingType.CURRENT, 0, Curves.Slowing);
        }
        Effect.Track<OperateCameraTrack>(
            null,
            (Now, 0.4f, new OperateCameraClip { info = closer }),
            (Now + seconds - BACK, BACK, new OperateCameraClip { info = back })
        );
        return HoldStage();
    }

    /// <summary>The next member of a chain waits to the end: this one moves the camera or hides actors.</summary>
    public Show HoldStage()
    {
        holdsStage = true;
        return this;
    }

    /// <summary>Brings the actor home, and marks the hit that counts and the point at which a chain goes on.</summary>
    public Timeline Finish()
    {
        Leave();
        foreach (var write in atEnd)
            write();
        if (holdsStage && Effect.Seconds > Now)
            Hold(MathF.Max(MOMENT, Effect.Seconds - Now));
        return Act.Add<DamagePopUpTrack>(ActorAbstract.DAMAGE_POP_UP_TRACK, lastHit, MOMENT, new DamagePopUpClip())
            .Call(holdsStage ? ActNow - MOMENT : MathF.Min(lastHit + MOMENT, ActNow - MOMENT), nameof(ActorAnimator.Chain))
            .Finish();
    }
}
