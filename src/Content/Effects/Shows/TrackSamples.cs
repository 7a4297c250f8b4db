/*
 * Writes shows that need tracks beyond what the chained calls of Show offer. Each public method
 * takes a Show and mixes two levels: the chained calls, which follow the show's running clock, and
 * raw tracks added to s.Act for the actor or s.Effect for the effect, which carry explicit times.
 * Where a raw track must follow the chained calls, its time is read from s.Now for effects or
 * s.ActNow for the actor, so moving such a line past a call that advances the clock shifts it in
 * time. ThousandHands also builds extra timelines through Double, which registers them in
 * s.Doubles.
 */
using System.Numerics;
using Orvane.Animation;
using Orvane.Battle;
using Orvane.Effect.Skill;
using Orvane.Effect.Skill.Timeline;
using static Orvane.ActorAbstract;
using static Orvane.Battle.BattleConstant;
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;

namespace Orvane.Content.Effects;

/// <summary>Seven shows that together use every kind of track, of actors and of effects. Look here for how a track is written.</summary>
static class TrackSamples
{
    /// <summary>The pattern that the mask effect lays over a figure.</summary>
    public const string WAVE_MASK = "waves";

    /// <summary>Weapon tracks, and particles that follow the weapon.</summary>
    public static void SwallowCut(Show s)
    {
        s.Leap(24);
        // The start is read from the clock here, after the leap and before the strikes, so this
        // call has to stay between them.
        s.Effect.Play(
            s.Now,
            Trail(Feather, Steel, 14, 0.5f, 0.5f),
            new()
            {
                TargetCharacter = true,
                IsFollowWeapon = true,
                InitAnchorOffset = new(0, 0.8f, 0),
            }
        );
        // The angles -40 and 140 are half a turn apart, so the second cut runs back along the line
        // of the first. The hold of 0.2 keeps the two from landing at once.
        s.GreatStrike(Slash(Steel, 3.4f, -40))
            .Hold(0.2f)
            .Strike(Slash(Water, 3.6f, 140) + Scatter(Crane, Cream, 3, 0.7f, 8).Upright())
            .Shake();
    }

    /// <summary>Every axis of the actor and of an object; the pillar has a twin for the mirrored side.</summary>
    public static void FallingPillar(Show s)
    {
        // These times are fixed numbers, not taken from the clock. The squash fills 0 to 0.3 and
        // the two axis scales 0.4 to 0.7, so they never work on the figure's size together, and
        // the hop shares the window of the axis scales. The Z move and the shadow's absence both
        // begin at 0.8, but the shadow is back at 1.22 while the move lasts until 1.5.
        s.Act.Add<SpriteColorTrack>(
                "Sprite Color Track",
                0,
                0.7f,
                new SpriteColorClip { info = { Color = new(1, 0.6f, 0.5f), Curve = Curve.Hop } }
            )
            .Squash(0, 0.3f, 1.15f, 0.85f)
            .Add<TweenAxisScaleXTrack>(SCALE_X_TRACK_NAME, 0.4f, 0.3f, Scale(0.85f))
            .Add<TweenAxisScaleYTrack>(SCALE_Y_TRACK_NAME, 0.4f, 0.3f, Scale(1.2f))
            .Nudge(0.1f, 0.5f, 6)
            .Hop(0.4f, 0.3f, 6)
            .Add<TweenAxisPosZTrack>(
                POS_Z_TRACK_NAME,
                0.8f,
                0.7f,
                new TweenAxisPosClip { info = { To = new(0, 0, -3), FunctionCurve = Curve.Hop } }
            )
            .Add<ShadowDisableTrack>("Shadow Disable Track", 0.8f, 0.42f, new ShadowDisableClip());
        s.Overture(Crimson);

        var pillar = s.Effect.Prop("vfx_0pillar", Pillar, Crimson, 1.5f, lift: 2.3f);
        // The two props differ in the digit of their names, in ink and in the sign of x. The
        // tracks below are bound to the first one only.
        var twin = s.Effect.Prop("vfx_1pillar", Pillar, Night, 1.5f, lift: 2.3f);
        pillar.Transform.LocalPosition = new Vector3(2, 5, 0);
        twin.Transform.LocalPosition = new Vector3(-2, 5, 0);
        // Read after the overture, so the pillar waits for it. The times below hang on these two:
        // the pillar arrives by at + 0.4, begins to tip at at + 0.7 and lies down by at + 1.
        float at = s.Now,
            fall = at + 0.7f;
        // Each axis heads for its own anchor, so the end point is a mix: the right side in X, the
        // bottom in Y, the centre in Z. The three clips share start and length, or the path would
        // bend. The height shrinks from fall + 0.55 for 0.25, that is from at + 1.25 to at + 1.5,
        // which is just when the active clip ends; lengthen one and the pillar either vanishes at
        // full height or lingers flat.
        s.Effect.Track<ActiveGameObjectTrack>(pillar, (at, 1.5f, new ActiveGameObjectClip()))
            .Track<PositionXTrack>(pillar, (at, 0.4f, ToTarget(Anchor.Type.Right)))
            .Track<PositionYTrack>(pillar, (at, 0.4f, ToTarget(Anchor.Type.Bottom)))
            .Track<PositionZTrack>(pillar, (at, 0.4f, ToTarget(Anchor.Type.Center)))
            .Range<ScaleXTrack>(pillar, at, 0.3f, 0.3f, 1)
            .Range<ScaleZTrack>(pillar, at, 0.3f, 0.3f, 1)
            .Range<ScaleYTrack>(pillar, fall + 0.55f, 0.25f, 1, 0)
            .Track<RotationXTrack>(pillar, (at, 0.4f, Turn(50, 0)))
            .Track<RotationYTrack>(pillar, (at, 0.4f, Turn(70, 0)))
            .Track<RotationZTrack>(pillar, (fall, 0.3f, Turn(0, 84)));
        // The caster's blow is timed by the show's clock and not by fall, so after a change to
        // either, compare the two by hand.
        s.Leap().GreatStrike(Slash(Crimson, 5, 0)).Hold(0.22f).Hit(Smash(Gold, 3)).AtFeet(Quake(Earth, 4.6f)).Climax(Gold).Hold(0.3f);

        // Fills all three components with the same number and leaves the choice of axis to the
        // track, so one helper serves both X and Y. Scale(0.85f) gives a To of (0.85, 0.85, 0.85).
        static TweenAxisScaleClip Scale(float to) =>
            new()
            {
                info =
                {
                    From = Vector3.One,
                    To = new(to),
                    FunctionCurve = Curve.Hop,
                },
            };

        // Gives no coordinate for the end: it comes from the anchor on the target, so the pillar
        // finds its place wherever the target stands.
        static PositionBaseClip ToTarget(Anchor.Type anchor) =>
            new()
            {
                info =
                {
                    ToTargetEnemy = true,
                    ToAnchor = anchor,
                    FunctionCurve = Curves.Hastening,
                },
            };

        // Angles are in degrees. Turn(50, 0) and Turn(70, 0) take the slant out of X and Y while
        // the pillar flies in, and Turn(0, 84) on Z then tips it to just short of lying flat.
        static RotationBaseClip Turn(float from, float to) =>
            new()
            {
                info =
                {
                    From = from,
                    To = to,
                    FunctionCurve = Curves.Hastening,
                },
            };
    }

    /// <summary>The archer bounds about the screen and scatters arrows.</summary>
    public static void Cloudburst(Show s)
    {
        // Bounding and ghosts share the window from 0.1 to 0.7, and the loop of arrows below stops
        // at the same 0.7. Change the three together, or arrows appear without an archer in
        // flight.
        s.Act.Add<RandomBoundTrack>("Random Bound Track", 0.1f, 0.6f, new RandomBoundClip { info = { BoundCount = 3 } })
            .Add<GhostTrack>(
                "Ghost Track",
                0.1f,
                0.6f,
                new GhostClip
                {
                    info =
                    {
                        Type = GhostType.Copy,
                        Time = 0.6f,
                        Count = 5,
                        SkipFrame = 3,
                    },
                }
            );
        // Made once, outside the loop, because each clip below refers to this same prop.
        var arrow = s.Effect.Prop("arrow", Arrow, Water, 1.4f, degrees: 180);
        // Runs four times, at 0.15, 0.3, 0.45 and 0.6, with three arrows and one swing each,
        // twelve arrows in all. The limit lies well between 0.6 and the next step of 0.75, so
        // rounding in the float sum can't add or drop a pass.
        for (float at = 0.15f; at < 0.7f; at += 0.15f)
            s.Effect.Track<RandomArrowTrack>(
                    arrow,
                    (
                        at,
                        0.1f,
                        new RandomArrowClip
                        {
                            info =
                            {
                                CreateCount = 3,
                                RangeMin = 1,
                                RangeMax = 4,
                            },
                        }
                    )
                )
                .Sound(at, s.Cue("swing"));
        // The 0.1 of the ready pose matches the 0.1 at which the bounding begins. Shoot takes the
        // impact as its last argument, so no separate Hit follows.
        s.Pose(0.1f, Show.READY)
            .Pose(0.7f, Show.JUMPING)
            .OnTargets(Hail(Arrow, Water, 8, 1.3f, 0.3f))
            .Shoot(Missile(Arrow, Ice, 1.6f, 0.2f, Drop), 0.2f, Pierce(Ice) + Splash(Water, 1.6f))
            .Sound("burst")
            .Shake();
    }

    /// <summary>A second camera looks at the caster while all others are hidden; then a nested effect burns each target.</summary>
    public static void SunsDressingRoom(Show s)
    {
        var camera = s.Effect.Camera("close camera", 2.6f);
        // All three clips run from 0.1 to 0.8 and must keep equal times: actors hidden for longer
        // than the close camera is on would be missing from the ordinary view. The display clip
        // has no object to bind to, as it acts on the actors themselves, hence the null.
        s.Effect.Track<ActiveGameObjectTrack>(
                camera.GameObject,
                (0.1f, 0.7f, new ActiveGameObjectClip { info = { TargetCharacter = true, InitPosEnableZ = false } })
            )
            .Track<EnableCameraTrack>(camera, (0.1f, 0.7f, new EnableCameraClip()))
            .Track<DisplayActorTrack>(
                null,
                (0.1f, 0.7f, new DisplayActorClip { info = { DisplayType = DisplayType.OnlyActionCharacter } })
            );
        s.HoldStage().Dim(Fire).OnSelf(One(Rays, Fire, 4, 0.8f).Spinning(80).Behind()).Cast(Fire, 1.5f);
        // Depth makes the reveal: the curtains are 2 behind, the sun 3 and the rays 4, so the
        // curtains cover both until they part. For side 0 and 1 they hang at x -1.95 and 1.95 and
        // move at 180 and 0 degrees, outwards. Each is a still piece lasting 0.4 and a moving one
        // that starts at 0.3; the overlap of 0.1 hides the change from one to the other.
        s.OnStage(
                One(Rays, Gold, 12, 1.6f).Growing(0.2f).Spinning(30).At(0, 2.6f).Behind(4)
                    + One(Sun, Fire, 6.4f, 1.6f).Growing(0.5f).At(0, 2.6f).Behind(3),
                0.8f
            )
            .OnStage(
                Many(2, side =>
                        One(Curtain, Crimson, 4.4f, 0.4f).Growing(1).At(side * 3.9f - 1.95f, 3)
                        + One(Curtain, Crimson, 4.4f, 0.8f).Growing(1).At(side * 3.9f - 1.95f, 3).Moving(180 - side * 180, 5).After(0.3f)
                    )
                    .Behind(2),
                1.1f
            )
            .Sound("swing", 0.8f);
        // Times inside the nested effect count from its own start. It begins 0.3 before the clock
        // and each target adds a random delay of up to 0.25, so even the latest beam starts 0.05
        // before the hit below. The blaze comes 0.1 after its beam.
        s.Effect.Nested(
            s.Now - 0.3f,
            each => each.OnTargets(0, One(Beam, Fire, 1.6f, 0.8f).Rooted().Behind() + Blaze(Fire, 2.2f).After(0.1f), Anchor.Type.Bottom),
            new() { IsRandomCreate = true, CreateTimeRangeMax = 0.25f }
        );
        s.Hit(Pierce(Gold, 2.4f) + Scatter(Flame, Fire, 8, 0.6f, 9).Upright().Charring()).Climax(Gold).Hold(0.5f);
    }

    /// <summary>Every value of a particle effect, every look of a sprite, and three screen effects one after the other.</summary>
    public static void HangingSea(Show s)
    {
        s.Cast(Water, 0.6f);
        // The waves hang upside down at x -1.3, 0 and 1.3, three above the target. The start of
        // 0.2 is fixed, not read from the clock, and the tracks below repeat it. The result is
        // kept because they need it to bind to.
        var sea = s.Effect.Play(
            0.2f,
            Many(3, i => One(Wave, Water, 2.2f, 1.4f).Turned(180).At((i - 1) * 1.3f, 0)),
            new() { TargetEnemy = true, InitAnchorOffset = new(0, 3, 0) }
        );
        // The sea swells and fades in from 0.2. From 0.9 to 1.3 the colour factors leave 1, which
        // changes nothing, for 0.8, 0.45 and 0.9; green drops most, so the water turns purple. The
        // last track ends at 1.4, within the 1.4 that the waves last from their start at 0.2.
        s.Effect.Range<ParticleFxScaleXTrack>(sea, 0.2f, 0.4f, 0.3f, 1)
            .Range<ParticleFxScaleYTrack>(sea, 0.2f, 0.6f, 0.3f, 1.2f)
            .Range<ParticleFxScaleZTrack>(sea, 0.2f, 0.4f, 0.3f, 1)
            .Range<ParticleFxColorScaleATrack>(sea, 0.2f, 0.2f, 0, 1)
            .Range<ParticleFxColorScaleRTrack>(sea, 0.9f, 0.4f, 1, 0.8f)
            .Range<ParticleFxColorScaleGTrack>(sea, 0.9f, 0.4f, 1, 0.45f)
            .Range<ParticleFxColorScaleBTrack>(sea, 0.9f, 0.4f, 1, 0.9f)
            .Range<ParticleFxFrameRateTrack>(sea, 1, 0.4f, 60, 90);
        // A track's screen effect stays to the end of its timeline, so each has a timeline of its own.
        var once = new DuplicateEffectBehaviour { IsSingleTarget = true, DuplicateCount = 1 };
        // The three run from 0.5 to 0.95, 1 to 1.4 and 1.45 to 1.7, so each is over before the
        // next begins. Their inner clips start at 0 because they count from the nested start. The
        // shared setting asks for one copy on a single target, so a spell on several targets does
        // not lay the same screen effect over itself.
        s.Effect.Nested(
                0.5f,
                iris =>
                    iris.Screen<PinholeTrack>(
                        0,
                        0.45f,
                        new()
                        {
                            FromFactor = 1100,
                            ToFactor = 380,
                            FactorCurve = Curves.Hastening,
                            Center = new(0, 120, 0),
                        }
                    ),
                once
            )
            .Nested(
                1,
                swirl =>
                    swirl.Screen<SwirlTrack>(
                        0,
                        0.4f,
                        new()
                        {
                            ToAngle = 70,
                            AngleCurve = Curve.Hop,
                            FromRadius = 260,
                            ToRadius = 260,
                            Center = new(0, 60, 0),
                        }
                    ),
                once
            )
            .Nested(1.45f, blur => blur.Screen<MosaicTrack>(0, 0.25f, new() { ToFactor = 9, FactorCurve = Curve.Hop }), once);
        SpriteEffectType[] looks = [SpriteEffectType.Emissive, SpriteEffectType.Mask, SpriteEffectType.Plasma, SpriteEffectType.Color];
        // Each look lasts 0.16 and the next starts 0.17 after it, at 0, 0.17, 0.34 and 0.51 past
        // the actor's clock, so two looks never overlap on a figure. Only the type differs; mask
        // texture and tint are given to all four.
        foreach (var (i, look) in looks.Index())
            s.Act.Add<SpriteEffectTrack>(
                "Sprite Effect Track",
                s.ActNow + i * 0.17f,
                0.16f,
                new SpriteEffectClip
                {
                    info =
                    {
                        Type = look,
                        Target = EffectMastTarget.Enemy,
                        TextureName = WAVE_MASK,
                        Color = Water.Tint,
                    },
                }
            );
        // The drop's own time and the step given to OnTargets are both 0.3; keep them equal so
        // that the splash comes as the drop arrives.
        s.OnTargets(One(Drop, Night, 1.4f, 0.3f).Pointing().From(0, 2.8f), 0.3f).Hit(Splash(Water, 2.8f)).Hold(0.4f);
    }

    /// <summary>A spell on the own side plays mirrored; its sign is on the ignore list and stays readable.</summary>
    public static void HotSpring(Show s)
    {
        s.Cast(Water, 0.2f);
        // Starts 0.2 before the clock, so it overlaps the cast. The returned handle is needed for
        // the ignore list.
        var sign = s.Effect.Play(
            s.Now - 0.2f,
            One(Steam, Crimson, 1.2f, 1).Moving(90, 0.4f),
            new()
            {
                TargetEnemy = true,
                InitAnchor = Anchor.Type.Top,
                InitAnchorOffset = new(0, 0.5f, 0),
            }
        );
        // The list holds single objects, so any further piece that must not be mirrored needs an
        // entry of its own. The blessing below has none and turns with the spell.
        s.Effect.Skill.ignoreInvertList.Add(sign.GameObject);
        s.Help(Blessing(Dust, Ice, 0.7f) + Stream(Bubble, Water, 8, 0.3f, 0.4f, 1.4f, 0.4f));
    }

    /// <summary>Doubles go for the odd targets, the even ones, all at random, and the first.</summary>
    public static void ThousandHands(Show s)
    {
        // Both are built before any Send, as the settings hold the finished timelines. The numbers
        // 1 and 2 keep their names apart within this show.
        var palm = Double(s, 1, jump: 0, Smash(Gold, 1.3f) + One(Palm, Gold, 1.3f, 0.3f));
        var kick = Double(s, 2, jump: 36, Smash(Crimson, 1.7f));
        s.Dim(Gold).OnSelf(Wreath(Palm, Gold, 12, 0.8f, 0.7f, 0.7f, 0.8f).Turned(-90).Behind()).Charge(Gold, 0.45f);
        Send(
            new()
            {
                CloneAnimationArray = [palm],
                IsAllTarget = true,
                IsOddTarget = true,
            }
        );
        Send(
            new()
            {
                CloneAnimationArray = [palm],
                IsAllTarget = true,
                IsEvenTarget = true,
            }
        );
        // The random offset of at most 0.04 is smaller than the period of 0.06, so the kicks come
        // unevenly but still one after another.
        Send(
            new()
            {
                CloneAnimationArray = [kick],
                IsAllTarget = true,
                IsRandomCreate = true,
                CloneCreatePeriod = 0.06f,
                CloneCreateOffsetRangeMax = 0.04f,
            }
        );
        // With no target flag set, this wave goes to the first target alone, and both doubles
        // attack it.
        Send(new() { CloneAnimationArray = [palm, kick] });
        s.Hold(0.3f).GreatStrike(Smash(Gold, 2.4f) + Wreath(Palm, Crimson, 8, 0.9f, 0.4f, 3).Turned(-90)).Climax(Gold).Hold(0.3f);

        // Places a wave at the actor's present time, then moves the clock on so that the next call
        // does not fall on the same moment. A double strikes 0.2 after its start, so with a hold
        // of 0.22 each wave lands just before the next sets out. Four waves take 0.88.
        void Send(ActorCloneSetting doubles)
        {
            s.Act.Add<CloneTrack>("Clone Track", s.ActNow, EffectScore.MOMENT, new CloneClip { info = doubles });
            s.Hold(0.22f);
        }
    }

    /// <summary>A double's effect is found by the name inside that of its timeline, and loaded because that holds "Clone".</summary>
    static Timeline Double(Show s, int number, float jump, Fx impact)
    {
        // Built once and used for both the timeline and its effect, since the two must carry the
        // same text to be matched. The show's Id keeps doubles of different shows apart, the
        // number those of one show.
        string name = $"{s.Id}{BATTLE_SKILL_CLONE_IDENTIFIER}{number}";
        // The double reaches its target at 0.2, the moment its damage falls, and fades from 0.3 to
        // 0.7. The fade's curve ends on 1, so the double stays clear instead of coming back.
        // Finish comes last because it turns the score into the Timeline that is returned.
        var action = new ActionScore($"CloneSkill{name}_a", 0.01f)
            .Frames(0.2f, Show.JUMPING, Show.STRUCK)
            .GoToTarget(0, 0.2f, Anchor.Type.BottomRight, x: 4, y: 22, jump: jump)
            .Glow(0, 0.4f, Gold.Glow)
            .Add<DamageTrack>(DAMAGE_TRACK, 0.2f, EffectScore.MOMENT, new DamageClip())
            .Add<SpriteColorTrack>(
                "Sprite Color Track",
                0.3f,
                0.4f,
                new SpriteColorClip { info = { Color = Color.Clear, Curve = Curves.Through((0, 0), (0.3f, 1)) } }
            )
            .Frames(0.4f, Show.AFTER)
            .Finish();
        // Impact and sound sit at 0.2 to match the damage track above; move all three together,
        // along with the end of the run. The pair is registered here, while the returned timeline
        // goes into the clone settings, so a caller needs no further step to add the effect.
        s.Doubles.Add((action, new EffectScore(name, s.Cutouts).OnTargets(0.2f, impact).Sound(0.2f, s.Cue("hit"), isHit: true).Root));
        return action;
    }
}
