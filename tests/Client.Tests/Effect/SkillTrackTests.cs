using System.Numerics;
using Orvane.Battle;
using Orvane.Effect;
using Orvane.Effect.ImageEffect.Component;
using Orvane.Effect.Skill;
using Orvane.Effect.Skill.Timeline;
using static Orvane.TimelineConstant;

namespace Orvane.Tests.Effect;

public sealed class SkillTrackTests : SkillEffectStage
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Particles_follow_the_weapon_or_the_actor_without_lag(bool isWeapon)
    {
        var effect = Thing().Add<ParticleFx>();
        Track<ParticleFxPlayTrack>(
            effect,
            (
                0,
                1,
                new ParticleFxPlayClip
                {
                    info =
                    {
                        TargetCharacter = true,
                        IsFollowActor = true,
                        IsFollowWeapon = isWeapon,
                    },
                }
            )
        );
        var followed = isWeapon ? Attacker.WeaponAnimator!.Transform : Attacker.Transform;
        followed.MoveYTo(1, 1);
        Play(isMirrored: false);
        Stage.Advance(0.3f);
        Assert.True(followed.Position.Y > 0.5f);
        Near(followed.Position, effect.Transform.Position);
    }

    [Fact]
    public void The_camera_moves_between_mirrored_marks_and_is_reset_even_in_the_middle_of_a_move()
    {
        var move = new OperateCameraBehaviour
        {
            IsMove = true,
            MoveFrom = new(2, 0),
            MoveToMarkType = MarkType.ENEMY,
            MoveTo = new(1, 3),
            IsZoom = true,
            ZoomFromType = SettingType.INITIAL,
            ZoomTo = 15,
        };
        Track<OperateCameraTrack>(null, (0, 0.5f, new OperateCameraClip { info = move }), (1, 1, new OperateCameraClip { info = move }));
        Play(isMirrored: true);
        Assert.Equal(-2, Camera.Transform.LocalPosition.X, 0.05f);
        Stage.Advance(0.6f);
        Assert.Equal((new Vector3(-3, 3, 0), 15), (Camera.Transform.LocalPosition, Camera.OrthographicSize));
        Stage.Advance(0.6f);
        Root.Destroy();
        Stage.Advance(1);
        Assert.Equal((Vector3.Zero, 6.4f), (Camera.Transform.LocalPosition, Camera.OrthographicSize));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void The_effects_camera_replaces_the_battles_for_the_clip(bool isPlayable, bool isInBattle)
    {
        if (isInBattle)
            _ = BattleCameraController.I;
        var close = Thing().Add<Camera>();
        close.GameObject.SetActive(false);
        if (isPlayable)
            Playable(new EnableCameraPlayable { SpSkillCamera = "thing" });
        else
            Track<EnableCameraTrack>(close, (0, 0.5f, new EnableCameraClip()));
        Play(isMirrored: false);
        Assert.Equal((!isInBattle, isInBattle || !isPlayable), (Camera.Enabled, close.IsLive));
        Stage.Advance(0.6f);
        Assert.Equal((true, false, isInBattle), (Camera.Enabled, close.IsLive, BattleCameraController.Exists));
    }

    [Fact]
    public void A_tracks_screen_effects_add_up_to_its_end_and_a_playable_ones_goes_with_its_clip()
    {
        Track<FadeTrack>(
            null,
            (0, 0.3f, new ImageEffectBaseClip { info = { FromFactor = 1 } }),
            (0.4f, 0.3f, new ImageEffectBaseClip { info = { ToFactor = 1 } })
        );
        Playable(new PinholePlayable { IsTargetMainCamera = true, info = { Center = new(0, 50, 0) } });
        Play(isMirrored: false);
        Near(new(160, 690, 0), Camera.Need<PinholeEffectComponent>().effect!.Material!.GetVector("_PinHoleCenter").AsVector3());
        Stage.Advance(1);
        Assert.Equal([1, 0], Camera.AllInChildren<ImageEffectAbstractComponent>().Select(fade => fade.effect!.Material!.Color.A));
        PlayToEnd();
        Assert.Empty(Camera.AllInChildren<ImageEffectAbstractComponent>());
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void Every_target_gets_a_mirrored_copy(bool isPlayable, int afterClip)
    {
        var source = Thing().Add<ParticleFx>();
        source.GameObject.SetActive(false);
        if (isPlayable)
            Playable(new DuplicatePlayable { duplicateObject = "thing", InitAnchorOffset = Vector3.UnitX });
        else
            Track<DuplicateTrack>(source.GameObject, (0, 0.5f, new DuplicateClip { info = { InitAnchorOffset = Vector3.UnitX } }));
        Play(isMirrored: true, targets: 3);
        Assert.Equal(
            [(-3, 0, -1), (-3, 1, -1), (-3, 2, -1)],
            Root.AllInChildren<ParticleFx>().Select(copy => (copy.Transform.Position.X, copy.Transform.Position.Y, copy.Scale.X))
        );
        Stage.Advance(0.6f);
        Assert.Equal(afterClip, Root.AllInChildren<ParticleFx>().Count);
        PlayToEnd();
        Assert.Equal(1, Root.Transform.ChildCount);
    }

    [Theory]
    [InlineData(false, false, 0, "1 2 3 4 5")]
    [InlineData(true, false, 0, "1 3 5")]
    [InlineData(false, true, 0, "2 4")]
    [InlineData(true, true, 0, "3")]
    [InlineData(false, false, 3, "1 1 1")]
    public void Nested_effects_choose_their_targets_and_start_within_their_delay(bool isOdd, bool isEven, int onFirst, string expected)
    {
        var nested = Thing();
        nested.SetActive(false);
        nested.Add<TimelineDirector>().Timeline = new Timeline("nested", 5);
        var copies = new DuplicateEffectBehaviour
        {
            IsOddTarget = isOdd,
            IsEvenTarget = isEven,
            IsSingleTarget = onFirst > 0,
            DuplicateCount = onFirst,
            IsRandomCreate = true,
            CreateTimeRangeMin = 0.2f,
            CreateTimeRangeMax = 0.5f,
        };
        Track<DuplicateEffectTrack>(nested.Add<SkillPlayableDirector>(), (0, 0.1f, new DuplicateEffectClip { info = copies }));
        var targets = Play(isMirrored: true, targets: 5);
        Stage.Advance(0.15f);
        Assert.Empty(Playing());
        Stage.Advance(0.4f);
        Assert.Equal(expected, string.Join(' ', Playing().Select(copy => Array.IndexOf(targets, copy.TargetEnemy.Single()) + 1)));
        Assert.All(Playing(), copy => Assert.True(copy.IsInvert));
        PlayToEnd();
        Assert.Equal(1, Root.Transform.ChildCount);

        IEnumerable<SkillPlayableDirector> Playing() => Root.AllInChildren<SkillPlayableDirector>().Skip(1);
    }

    [Theory]
    [InlineData(false, -1)]
    [InlineData(true, 1)]
    public void Arrows_fly_far_round_the_origin_on_the_faced_side_and_vanish(bool isMirrored, int side)
    {
        Thing().Add<SpriteMask>();
        Playable(new RandomArrowPlayable { ArrowObject = "thing" });
        Play(isMirrored);
        var arrows = Scenes.FindAll<SpriteMask>().Select(arrow => arrow.Transform).ToList();
        Assert.InRange(arrows.Count, 6, 8);
        Stage.Advance(0.45f);
        Assert.All(arrows, arrow =>
            Assert.True(arrow.LocalPosition.X * side >= -0.001f && arrow.LocalPosition.Length() is >= 12.79f and <= 25.61f)
        );
        Assert.Empty(Scenes.FindAll<SpriteMask>());
    }

    [Fact]
    public void What_is_missing_is_logged_once_a_track_and_the_effect_ends()
    {
        var logged = new List<string>();
        Stage.ExpectLog("is missing");
        Log.Warned += logged.Add;
        Track<ScaleXTrack>(null, (0, 0.2f, new RangeClip()), (0.5f, 0.2f, new RangeClip()));
        Track<ShootObjectTrack>(Thing(), (0, 0.2f, new ShootObjectClip()), (0.5f, 0.2f, new ShootObjectClip()));
        Playable(new ParticleFxPlayable { ParticleFxEffect = "lost" });
        Play(isMirrored: false, targets: 0);
        PlayToEnd();
        Log.Warned -= logged.Add;
        Assert.Equal(
            [
                "Skill effect effect, track \"ScaleXTrack\": its object is missing.",
                "Skill effect effect, track \"FreeTrack\": its object \"lost\" is missing.",
                "Skill effect effect, track \"ShootObjectTrack\": its target is missing.",
            ],
            logged
        );
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(0.5f, 0.5f)]
    public void A_spell_strikes_after_its_wait_and_ends_with_its_effect(float spellWaitTime, float waited)
    {
        Effect.SpellWaitTime = spellWaitTime;
        var info = BattleEffectInfo.I.EffectInfoDict["1"] = new EffectInfo("1");
        info.Load(Root);
        var (struck, ended, start) = (0.0, 0.0, Time.Now);
        Attacker.Play(ActorAction.WalkLeft, "", null);
        Attacker.PlayEffectAndSequence(
            "1",
            Attacker.basicAction[(int)ActorAction.SpellCast],
            [],
            [],
            () => struck = Time.Now - start,
            () => ended = Time.Now - start,
            true
        );
        Stage.Until(() => ended > 0);
        BattleEffectInfo.I.Clear();
        Assert.Equal(0.45 + waited, struck, 0.05);
        Assert.True(ended >= 2);
    }

    [Fact]
    public void A_skill_without_any_effect_says_so_and_still_hits_and_ends()
    {
        Stage.ExpectLog("Skill effect 7 is not loaded");
        var (struck, ended) = (0, 0);
        Attacker.PlayEffectAndSequence("7", Attacker.basicAction[(int)ActorAction.Skill], [], [], () => struck++, () => ended++, false);
        Stage.Advance(2);
        Assert.Equal((1, 1), (struck, ended));
    }
}
