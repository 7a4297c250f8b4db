/*
 * Builds a Timeline through chained calls, each of which places clips on a track and returns the
 * same score. Tracks lie in two groups: the figure's, made at once, and the weapon's, made on
 * first use. All clips go through Track, which keeps one track of a type in each group, so calls
 * that use the same type share it. Frames follow one another by themselves, while other clips
 * start at the time they are given. Finish comes last, because it stretches the figure's last
 * frame to the length that the timeline has by then.
 */
using System.Numerics;
using Orvane.Animation;

namespace Orvane;

/// <summary>
/// Writes the timeline of an action. Places count in dots of the figure, y upwards; a figure looks to the left.
/// <code>new ActionScore(ActorAction.Win, dot).Frames(0.3f, 21, 22, 21).Hop(0, 0.3f, 6).Finish()</code>
/// </summary>
/// <param name="dot">The size of a dot where the figure stands.</param>
public sealed class ActionScore
{
    /// <summary>
    /// Length in seconds of clips that mark a point in time, as in Strike and Call.
    /// </summary>
    const float MOMENT = 0.1f;

    readonly TrackGroup figure;
    /// <summary>
    /// Lengths given in dots are multiplied by this as the clips are made. Degrees, scales and
    /// times are not.
    /// </summary>
    readonly float dot;
    readonly Timeline timeline;
    /// <summary>
    /// Stays null until Wield or MoveWeapon is called, so an action without a weapon has no group
    /// for one.
    /// </summary>
    TrackGroup? weapon;

    /// <summary>
    /// The timeline is named after the enum's member, such as "Win".
    /// </summary>
    public ActionScore(ActorAction action, float dot)
        : this(action.ToString(), dot) { }

    public ActionScore(string name, float dot)
    {
        timeline = new Timeline(name);
        figure = timeline.Group(ActorAbstract.CHARACTER_TRACK_GROUP_NAME);
        this.dot = dot;
    }

    /// <summary>The last frame stays to the end: after it the figure would vanish.</summary>
    public Timeline Finish()
    {
        // Compares the parent because the weapon can have a sprite track too, which must keep its
        // own times. Three frames of 0.3 put the last start at 0.6; in a timeline of 1.5 that
        // frame then lasts 0.9. Without a sprite track of the figure nothing changes.
        if (timeline.Tracks.OfType<SpriteTrack>().FirstOrDefault(track => track.Parent == figure)?.Clips[^1] is { } last)
            last.Duration = timeline.Duration - last.Start;
        return timeline;
    }

    /// <summary>Frames one after the other, each as long.</summary>
    public ActionScore Frames(float each, params ReadOnlySpan<int> frames) => Frames(each, false, frames);

    /// <summary>
    /// Mirrored frames go on the same track as the others, so both kinds can be mixed in one
    /// sequence.
    /// </summary>
    public ActionScore Frames(float each, bool isMirrored, params ReadOnlySpan<int> frames)
    {
        var track = Track<SpriteTrack>(figure, "Sprite Track");
        // Goes on where the last clip ends, or starts at 0 on an empty track. After two frames of
        // 0.3, the next call starts at 0.6, whatever length its own frames have.
        float start = track.Clips is [.., var last] ? (float)last.End : 0;
        foreach (int frame in frames)
        {
            // A sprite is found by name, which here is the frame's number as text: 21 becomes
            // "21".
            track.Add((start, each, new SpriteClip { info = { SpriteName = frame.ToString(), IsFlipX = isMirrored } }));
            start += each;
        }
        return this;
    }

    /// <summary>Jumps in place.</summary>
    public ActionScore Hop(float at, float seconds, float height) =>
        Add<TweenAxisPosYTrack>(
            ActorAbstract.POS_Y_TRACK_NAME,
            at,
            seconds,
            new TweenAxisPosClip
            {
                info =
                {
                    IsJump = true,
                    JumpPower = height * dot,
                    JumpFactor = Curve.Hop,
                },
            }
        );

    /// <summary>From where it stands to a place of its cell.</summary>
    public ActionScore Go(float at, float seconds, float x = 0, float y = 0, float jump = 0) =>
        Add<TweenAxisPosXYTrack>(
            ActorAbstract.POS_XY_TRACK_NAME,
            at,
            seconds,
            new TweenAxisPosClip
            {
                info =
                {
                    IsFromAddCurrent = true,
                    To = new Vector3(x, y, 0) * dot,
                    IsJump = jump > 0,
                    JumpPower = jump * dot,
                },
            }
        );

    /// <summary>From where it stands to its target.</summary>
    public ActionScore GoToTarget(
        float at,
        float seconds,
        Anchor.Type anchor,
        float x = 0,
        float y = 0,
        float jump = 0,
        bool staysOnScreen = false
    ) =>
        Add<TweenAxisPosXYTrack>(
            ActorAbstract.POS_XY_TRACK_NAME,
            at,
            seconds,
            new TweenAxisPosClip
            {
                info =
                {
                    IsFromAddCurrent = true,
                    ToTarget = true,
                    ToTargetAnchor = anchor,
                    ToTargetAnchorOffset = new Vector3(x, y, 0) * dot,
                    StaysOnScreen = staysOnScreen,
                    IsJump = jump > 0,
                    JumpPower = jump * dot,
                },
            }
        );

    /// <summary>Leans over and comes back.</summary>
    public ActionScore Lean(float at, float seconds, float degrees) =>
        Add<TweenRotateTrack>(
            ActorAbstract.ROTATE_TRACK_NAME,
            at,
            seconds,
            new TweenRotateClip { info = { To = new Vector3(0, 0, degrees), FunctionCurve = Curve.Hop } }
        );

    /// <summary>A somersault.</summary>
    public ActionScore Spin(float at, float seconds, float degrees) =>
        Add<TweenRotateTrack>(
            ActorAbstract.ROTATE_TRACK_NAME,
            at,
            seconds,
            new TweenRotateClip { info = { To = new Vector3(0, 0, degrees) } }
        );

    /// <summary>Sideways from where it stands, and back.</summary>
    public ActionScore Nudge(float at, float seconds, float x) =>
        Add<TweenAxisPosXTrack>(
            ActorAbstract.POS_X_TRACK_NAME,
            at,
            seconds,
            new TweenAxisPosClip
            {
                info =
                {
                    IsFromAddCurrent = true,
                    IsToAddCurrent = true,
                    To = new Vector3(x * dot, 0, 0),
                    FunctionCurve = Curve.Hop,
                },
            }
        );

    /// <summary>To this width and height, and back.</summary>
    public ActionScore Squash(float at, float seconds, float width, float height) =>
        Add<TweenAxisScaleXYTrack>(
            ActorAbstract.SCALE_XY_TRACK_NAME,
            at,
            seconds,
            new TweenAxisScaleClip
            {
                info =
                {
                    From = Vector3.One,
                    To = new Vector3(width, height, 1),
                    FunctionCurve = Curve.Hop,
                },
            }
        );

    /// <summary>Lights up and fades.</summary>
    public ActionScore Glow(float at, float seconds, Color color) =>
        Add<TweenEmissiveColorTrack>(
            ActorAbstract.EMISSIVE_COLOR_TRACK_NAME,
            at,
            seconds,
            new TweenEmissiveColorClip { info = { From = color } }
        );

    /// <summary>Leaves a trail of images.</summary>
    public ActionScore Trail(float at, float seconds, int count = 5) =>
        Add<GhostTrack>(
            "Ghost Track",
            at,
            seconds,
            new GhostClip
            {
                info =
                {
                    Type = GhostType.Trail,
                    Time = seconds,
                    Count = count,
                    SkipFrame = 3,
                },
            }
        );

    /// <summary>Nothing happens.</summary>
    public ActionScore Pause(float seconds) => Add<FreeTrack>("Pause", 0, seconds, new ActivationClip());

    /// <summary>The targets take the blow, and it counts.</summary>
    public ActionScore Strike(float at) =>
        Add<DamageTrack>(ActorAbstract.DAMAGE_TRACK, at, MOMENT, new DamageClip())
            .Add<DamagePopUpTrack>(ActorAbstract.DAMAGE_POP_UP_TRACK, at, MOMENT, new DamagePopUpClip());

    /// <summary>
    /// The operation is passed on as the event's name; nothing here checks that anyone listens for
    /// it.
    /// </summary>
    public ActionScore Call(float at, string operation) =>
        Add<EventTrack>("Event Track", at, MOMENT, new EventClip { info = { EventName = operation } });

    /// <summary>
    /// Puts any clip on a track of the figure; the methods above for movement, colour and blows are
    /// built on it. The name only counts when the group has no track of type T yet. Times are taken
    /// as they are: overlapping clips are neither moved nor refused.
    /// </summary>
    public ActionScore Add<T>(string track, float at, float seconds, ClipAsset clip)
        where T : TimelineTrack, new()
    {
        Track<T>(figure, track).Add((at, seconds, clip));
        return this;
    }

    /// <summary>Shows the figure's paper weapon.</summary>
    public ActionScore Wield(float at, float seconds, int frame)
    {
        // Unlike Frames, this doesn't queue: the picture shows from the given time, for the given
        // time. Finish doesn't lengthen it either, so it must be given its full length here.
        WeaponTrack<SpriteTrack>("Sprite Track").Add((at, seconds, new SpriteClip { info = { SpriteName = frame.ToString() } }));
        return this;
    }

    /// <summary>
    /// Moves, scales and turns the weapon at once, with three clips that share start, length and
    /// curve. Both ends are given in full, so a following move has to start from the values where
    /// this one ended to look continuous.
    /// </summary>
    public ActionScore MoveWeapon(
        float at,
        float seconds,
        (Vector2 Place, float Size, float Degrees) from,
        (Vector2 Place, float Size, float Degrees) to,
        Curve curve
    )
    {
        // Places are in dots, like those of the figure: with a dot of 2, (3, 4) becomes (6, 8, 0).
        WeaponTrack<TweenAxisPosXYTrack>(ActorAbstract.POS_XY_TRACK_NAME)
            .Add(
                (
                    at,
                    seconds,
                    new TweenAxisPosClip
                    {
                        info =
                        {
                            From = new(from.Place * dot, 0),
                            To = new(to.Place * dot, 0),
                            FunctionCurve = curve,
                        },
                    }
                )
            );
        // One number scales all three axes alike, so the weapon keeps its proportions. It is a
        // factor and not a length, hence no dot.
        WeaponTrack<TweenAxisScaleXYTrack>(ActorAbstract.SCALE_XY_TRACK_NAME)
            .Add(
                (
                    at,
                    seconds,
                    new TweenAxisScaleClip
                    {
                        info =
                        {
                            From = new(from.Size),
                            To = new(to.Size),
                            FunctionCurve = curve,
                        },
                    }
                )
            );
        // Turns about the z axis only, which keeps the weapon flat in the picture's plane.
        WeaponTrack<TweenRotateTrack>(ActorAbstract.ROTATE_TRACK_NAME)
            .Add(
                (
                    at,
                    seconds,
                    new TweenRotateClip
                    {
                        info =
                        {
                            From = new(0, 0, from.Degrees),
                            To = new(0, 0, to.Degrees),
                            FunctionCurve = curve,
                        },
                    }
                )
            );
        return this;
    }

    /// <summary>
    /// Makes the weapon's group on the first call and keeps it for later ones. The head in front of
    /// the name tells its tracks from those of the figure, which otherwise use the same names.
    /// </summary>
    T WeaponTrack<T>(string name)
        where T : TimelineTrack, new() =>
        Track<T>(weapon ??= timeline.Group(ActorAbstract.WEAPON_TRACK_GROUP_NAME), ActorAbstract.TRACK_NAME_WEAPON_HEAD + name);

    /// <summary>
    /// Looks for the type and the group, not for the name. Lean and Spin therefore write to one
    /// rotation track, and the figure's sprite track is never mistaken for the weapon's. A new
    /// track is added only if none is found, and it alone takes the name.
    /// </summary>
    T Track<T>(TrackGroup group, string name)
        where T : TimelineTrack, new() => timeline.Tracks.OfType<T>().FirstOrDefault(track => track.Parent == group) ?? group.Add<T>(name);
}
