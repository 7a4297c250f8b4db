/*
 * Runs the same effects once as bound tracks and once as playable clips, and pins down where the
 * two differ when the attacker's side mirrors them. Most tests build one form or the other from a
 * flag, play it past the half-second clip, check the mirrored values, then play to the end and
 * check what was put back. The expected numbers come from the target in the base class: centred at
 * x = -2 and 1 wide, its right edge is at -1.5 and its left edge at -2.5.
 */
using System.Numerics;
using Orvane.Effect.Skill;
using Orvane.Effect.Skill.Timeline;
using Orvane.Model.Master;

namespace Orvane.Tests.Effect;

/// <summary>Tracks and playable clips mirror and restore by different rules.</summary>
public sealed class SkillMirrorTests : SkillEffectStage
{
    [Fact]
    public void A_spell_on_the_own_side_mirrors_tracks_but_not_playable_clips()
    {
        var (tracked, played) = (Thing("tracked"), Thing("played"));
        Track<PositionXTrack>(tracked, (0, 0.5f, new PositionBaseClip { info = { To = 2 } }));
        Playable(new PositionXPlayable { MoveObject = "played", To = 2 });
        (Attacker.SkillType, Attacker.PatternType) = (BattleType.SuiJutsu, PatternType.RIGHT);
        Root.Place();
        Effect.SetTarget([Attacker], Attacker);
        Effect.Play(null);
        Stage.Advance(0.6f);
        Assert.Equal((-2, 2), (tracked.Transform.LocalPosition.X, played.Transform.LocalPosition.X));
        PlayToEnd();
        // At the end the track puts its object back to 0, while the playable clip leaves its
        // object where the move ended.
        Assert.Equal((0, 2), (tracked.Transform.LocalPosition.X, played.Transform.LocalPosition.X));
    }

    /// <summary>
    /// A plain object gets a negative width and its angle negated, 30 becoming 330. One on the
    /// ignore list keeps both. If a twin exists, with 1 in place of 0 in its name, the twin is
    /// shown unflipped at its own angle of 0 and the first object stays hidden.
    /// </summary>
    [Theory]
    [InlineData(false, "plain", -1, 330)]
    [InlineData(true, "plain", -1, 330)]
    [InlineData(false, "ignored", 1, 30)]
    [InlineData(true, "ignored", 1, 30)]
    [InlineData(false, "twin", 1, 0)]
    [InlineData(true, "twin", 1, 0)]
    public void A_mirrored_object_is_flipped_spared_or_replaced_and_then_put_back(bool isPlayable, string kind, float width, float angle)
    {
        // The target's right edge, less the offset.
        const float x = -1.5f - 1;
        var thing = Thing("vfx_0a_b");
        thing.Transform.LocalAngles = new Vector3(0, 0, 30);
        // Starts hidden, so that being active later proves the clip switched on the object, or its
        // twin.
        thing.SetActive(false);
        var shown = kind == "twin" ? Thing("vfx_1a_b") : thing;
        if (kind == "ignored")
            Effect.ignoreInvertList.Add(thing);
        if (isPlayable)
            Playable(
                new ActiveGameObjectPlayable
                {
                    TargetObject = "vfx_0a_b",
                    InitPosTargetEnemy = true,
                    InitAnchor = Anchor.Type.Right,
                    InitAnchorOffset = Vector3.UnitX,
                }
            );
        else
            Track<ActiveGameObjectTrack>(
                thing,
                (
                    0,
                    0.5f,
                    new ActiveGameObjectClip
                    {
                        info =
                        {
                            TargetEnemy = true,
                            TargetCharacter = true,
                            InitAnchor = Anchor.Type.Right,
                            InitAnchorOffset = Vector3.UnitX,
                        },
                    }
                )
            );
        Play(isMirrored: true);
        Near(new(x, width, angle), new(shown.Transform.LocalPosition.X, shown.Transform.LocalScale.X, shown.Transform.LocalAngles.Z));
        Assert.Equal((true, kind != "twin"), (shown.ActiveSelf, thing.ActiveSelf));

        Stage.Advance(0.6f);
        // The clip is over and both forms hide the object, but only the playable form has already
        // moved it back to 0. The track holds the position until the whole effect ends.
        Assert.Equal((false, isPlayable ? 0 : x), (shown.ActiveSelf, shown.Transform.LocalPosition.X));
        PlayToEnd();
        Near(
            new(0, 1, kind == "twin" ? 0 : 30),
            new(shown.Transform.LocalPosition.X, shown.Transform.LocalScale.X, shown.Transform.LocalAngles.Z)
        );
    }

    /// <summary>
    /// Mirrored, the track takes the right anchor as the left edge, -2.5, and the playable clip
    /// keeps the right edge, -1.5.
    /// </summary>
    [Theory]
    [InlineData(false, -2.5f)]
    [InlineData(true, -1.5f)]
    public void Only_the_particle_track_mirrors_its_anchor(bool isPlayable, float x)
    {
        var effect = Thing().Add<ParticleFx>();
        if (isPlayable)
            Playable(
                new ParticleFxPlayable
                {
                    ParticleFxEffect = "thing",
                    InitPosTargetEnemy = true,
                    InitAnchor = Anchor.Type.Right,
                }
            );
        else
            Track<ParticleFxPlayTrack>(
                effect,
                (0, 0.5f, new ParticleFxPlayClip { info = { TargetEnemy = true, InitAnchor = Anchor.Type.Right } })
            );
        Play(isMirrored: true);
        // The flip goes into the particle effect's own scale; the transform's scale stays 1.
        Assert.Equal((x, -1, 1), (effect.Transform.LocalPosition.X, effect.Scale.X, effect.Transform.LocalScale.X));
    }

    [Fact]
    public void A_fitted_effect_takes_the_targets_size_and_loses_its_mirror()
    {
        var effect = Thing().Add<ParticleFx>();
        Track<ParticleFxPlayTrack>(effect, (0.1f, 0.5f, new ParticleFxPlayClip { info = { TargetEnemy = true, IsFitTargetScale = true } }));
        // The clip starts at 0.1, after the single frame that Play runs, so the size set here is
        // in place when the clip reads it. A clip starting at 0 would have seen the old size of 1
        // by 1.
        Play(isMirrored: true)[0].boxCollider2D!.Size = new Vector2(2, 3);
        Stage.Advance(0.2f);
        // The target's height of 3 goes to y and its width of 2 to z. The x scale is 1 rather than
        // -1, so the fit overrides the mirror.
        Assert.Equal(new Vector3(1, 3, 2), effect.Scale);
        PlayToEnd();
        Assert.Equal(Vector3.One, effect.Scale);
    }

    /// <summary>
    /// Halfway from 0 to 90 is 45. Reversed, the turn takes the long way, 0 to -270, and passes
    /// -135, which is 225. Mirroring negates these, giving 315 and 135. From 30 to 120 the middle
    /// is 75, mirrored 285 on a track; the playable form passes 105 instead, half a turn away. The
    /// forms agree when the turn starts at 0, so a check of that case alone would miss the
    /// difference.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, 90, false, 45)]
    [InlineData(false, false, 0, 90, true, 225)]
    [InlineData(false, true, 0, 90, false, 315)]
    [InlineData(false, true, 0, 90, true, 135)]
    [InlineData(false, true, 30, 120, false, 285)]
    [InlineData(true, true, 0, 90, false, 315)]
    [InlineData(true, true, 30, 120, false, 105)]
    public void The_two_forms_turn_mirrored_angles_differently(
        bool isPlayable,
        bool isMirrored,
        float from,
        float to,
        bool isReverse,
        float halfway
    )
    {
        var thing = Thing();
        if (isPlayable)
            Playable(
                new RotationZPlayable
                {
                    RotateObject = "thing",
                    From = from,
                    To = to,
                    IsReverse = isReverse,
                }
            );
        else
            Track<RotationZTrack>(
                thing,
                (
                    0,
                    0.5f,
                    new RotationBaseClip
                    {
                        info =
                        {
                            From = from,
                            To = to,
                            IsReverse = isReverse,
                        },
                    }
                )
            );
        Play(isMirrored);
        // Play has already run one frame; fourteen more bring the half-second clip to its middle.
        Stage.Frames(14);
        Assert.Equal(halfway, thing.Transform.LocalAngles.Z, 0.5f);
    }

    /// <summary>
    /// From (0, 2) the target at (-2, 0) lies in direction (-2, -2), which is 225 degrees.
    /// Mirrored, the object's positive x axis points there; unmirrored, its negative x axis does,
    /// hence 45.
    /// </summary>
    [Theory]
    [InlineData(false, 45)]
    [InlineData(true, 225)]
    public void An_aimed_object_faces_the_target(bool isMirrored, float angle)
    {
        var thing = Thing();
        thing.Transform.LocalPosition = new Vector3(0, 2, 0);
        // Both ends of the turn aim at the target, so the angle is the same throughout the clip
        // and one frame is enough to check it.
        Track<RotationZTrack>(thing, (0, 0.5f, new RotationBaseClip { info = { FromTargetEnemy = true, ToTargetEnemy = true } }));
        Play(isMirrored);
        Assert.Equal(angle, thing.Transform.LocalAngles.Z, 0.01f);
    }

    /// <summary>
    /// The track swaps the anchor to the left edge and keeps the offset's sign: -2.5 + 0.25 =
    /// -2.25. The playable form keeps the right edge and negates the offset: -1.5 - 0.25 = -1.75.
    /// </summary>
    [Theory]
    [InlineData(false, -2.5f + 0.25f)]
    [InlineData(true, -1.5f - 0.25f)]
    public void A_move_to_the_target_mirrors_the_anchor_or_the_offset(bool isPlayable, float x)
    {
        var thing = Thing();
        if (isPlayable)
            Playable(
                new PositionXPlayable
                {
                    MoveObject = "thing",
                    ToTargetEnemy = true,
                    ToAnchor = Anchor.Type.Right,
                    ToAnchorOffset = 0.25f,
                }
            );
        else
            Track<PositionXTrack>(
                thing,
                (
                    0,
                    0.5f,
                    new PositionBaseClip
                    {
                        info =
                        {
                            ToTargetEnemy = true,
                            ToAnchor = Anchor.Type.Right,
                            ToAnchorOffset = 0.25f,
                        },
                    }
                )
            );
        Play(isMirrored: true);
        Stage.Advance(0.6f);
        Assert.Equal(x, thing.Transform.LocalPosition.X, 0.001f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_widths_are_negated_and_only_tracks_restore(bool isPlayable)
    {
        var effect = Thing().Add<ParticleFx>();
        if (isPlayable)
        {
            Playable(
                new ScaleXPlayable
                {
                    ScaleObject = "thing",
                    From = 1,
                    To = 2,
                }
            );
            Playable(
                new ScaleYPlayable
                {
                    ScaleObject = "thing",
                    From = 1,
                    To = 2,
                }
            );
            foreach (
                var clip in new ParticleFxValuePlayable[]
                {
                    new ParticleFxScaleXPlayable(),
                    new ParticleFxScaleYPlayable(),
                    new ParticleFxColorScaleGPlayable(),
                    new ParticleFxFrameRatePlayable(),
                }
            )
            {
                (clip.ParticleFxEffect, clip.From, clip.To) = ("thing", 1, 2);
                Playable(clip);
            }
        }
        else
        {
            // This clip lasts longer than the playable ones, but its curve reaches 1 after half a
            // second, so at 0.6 the value is already the full 2 while the clip still runs.
            TimelineClip clip = (
                0,
                1,
                new RangeClip
                {
                    info =
                    {
                        From = 1,
                        To = 2,
                        FunctionCurve = Curve.Line(0, 0, 0.5f, 1),
                    },
                }
            );
            Track<ScaleXTrack>(effect.GameObject, clip);
            Track<ScaleYTrack>(effect.GameObject, clip);
            Track<ParticleFxScaleXTrack>(effect, clip);
            Track<ParticleFxScaleYTrack>(effect, clip);
            Track<ParticleFxColorScaleGTrack>(effect, clip);
            Track<ParticleFxFrameRateTrack>(effect, clip);
        }
        // Every value runs from 1 to 2, and only the two x scales turn negative; heights, the
        // green channel and the frame rate keep their sign.
        var changed = (new Vector3(-2, 2, 1), new Vector3(-2, 2, 1), new Vector4(1, 2, 1, 1), 2f);
        Play(isMirrored: true);
        Stage.Advance(0.6f);
        Assert.Equal(changed, Values());
        PlayToEnd();
        // Tracks return to the values from before the effect, including a frame rate of 60. The
        // playable forms leave the changed ones in place.
        Assert.Equal(isPlayable ? changed : (Vector3.One, Vector3.One, Vector4.One, 60f), Values());

        (Vector3, Vector3, Vector4, float) Values() => (effect.Transform.LocalScale, effect.Scale, effect.ColorScale, effect.FrameRate);
    }

    /// <summary>
    /// Here both forms negate the offset of 0.5, unlike the plain move, where the track keeps it.
    /// They still differ in the anchor: the track aims at the left edge and ends at -3, the
    /// playable form at the right edge and ends at -2.
    /// </summary>
    [Theory]
    [InlineData(false, -2.5f - 0.5f)]
    [InlineData(true, -1.5f - 0.5f)]
    public void A_mirrored_projectile_is_flipped_and_reaches_the_target(bool isPlayable, float x)
    {
        var thing = Thing();
        var offset = new Vector3(0.5f, 1, 0);
        if (isPlayable)
            Playable(
                new ShootObjectPlayable
                {
                    ShootObject = "thing",
                    ToAnchor = Anchor.Type.Right,
                    ToOffset = offset,
                }
            );
        else
            Track<ShootObjectTrack>(thing, (0, 0.5f, new ShootObjectClip { info = { ToAnchor = Anchor.Type.Right, ToOffset = offset } }));
        Play(isMirrored: true);
        Stage.Advance(0.6f);
        // The z component carries the object's x scale, so one comparison covers both the landing
        // point and the flip.
        Near(new(x, 1, -1), thing.Transform.LocalPosition with { Z = thing.Transform.LocalScale.X });
        PlayToEnd();
        // After the end the track's object is back at the origin with its width positive again,
        // while the playable one stays flipped at the target.
        Near(isPlayable ? new(x, 1, -1) : new(0, 0, 1), thing.Transform.LocalPosition with { Z = thing.Transform.LocalScale.X });
    }
}
