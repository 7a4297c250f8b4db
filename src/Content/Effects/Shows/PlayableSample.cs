/*
 * Builds one paper-themed show by placing clips directly on the show's effect score at absolute
 * times, where the other shows mostly chain relative steps. PaperStorm is the entry point: it
 * calls CloseUp, Unfold and Whirl, adds its own props and particles, then calls ScreenEffects and
 * finally lets the Show pose and hit. Objects are created under a constant name, and clips refer
 * to them by that name alone. The constants CLOSE_UP and HIT tie the separate helpers to one
 * timeline, so the impact effects and the actor's blow fall on the same moment.
 */
using System.Numerics;
using Orvane.Effect.Skill;
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;

namespace Orvane.Content.Effects;

/// <summary>A show that uses every kind of playable clip: they stand on free tracks and name their objects.</summary>
static class PlayableSample
{
    /// <summary>
    /// These names are the only link between an object and the clips that move, show or copy it.
    /// Each must stay distinct, since two objects under one name could not be told apart by a clip.
    /// </summary>
    const string FAN = "fan",
        WHIRL = "whirl",
        CRANE = "crane",
        SNIPPET = "snippet",
        STORM = "storm",
        CUT = "cut",
        CAMERA = "camera";

    /// <summary>
    /// Both are in seconds. CLOSE_UP is a length: the close-up starts at 0.1 and so ends at 0.5.
    /// HIT is a point in time from the start of the effect, and several lengths are worked out from
    /// it, such as HIT - 0.7 = 0.35 for the crane's flight. Keep HIT above 0.7, or those lengths
    /// reach zero or turn negative.
    /// </summary>
    const float CLOSE_UP = 0.4f,
        HIT = 1.05f;

    /// <summary>
    /// Fills the score of the given show and then runs the show's own steps up to the hit. The
    /// helpers may overlap freely in time because each places its clips by start and length, not
    /// after the previous clip. Only the chain on the last line is relative, and it has to add up
    /// to HIT by itself.
    /// </summary>
    public static void PaperStorm(Show s)
    {
        var effect = s.Effect;
        // The cue is looked up on the show and passed in as a plain sound name, so CloseUp needs
        // nothing but the score.
        CloseUp(effect, s.Cue("cast"));
        Unfold(effect);
        Whirl(effect);
        // No clip moves this prop by itself. It serves as the pattern that RandomArrowPlayable
        // names as its ArrowObject, with a count of 14.
        effect.Prop(SNIPPET, Snippet, Rose, 0.45f);
        // The sprite renderer is reached through the prop's first child, not the prop itself, so
        // this line depends on how Prop builds its objects. The flip turns the picture only and
        // leaves the flight path to ShootObjectPlayable.
        effect.Prop(CRANE, Crane, Gold, 1.2f).Transform.Child(0).Need<SpriteRenderer>().FlipX = true;
        // Both slashes and the confetti go under one name, so the single DuplicatePlayable at HIT
        // brings them all. The second slash still trails the first by 0.08, which puts it at about
        // 1.13 on the timeline.
        effect.Particles(Slash(Rose, 3, -50) + Slash(Water, 3, 60).After(0.08f) + Confetti(6, 9, Rose, Gold, Water), CUT);
        // The storm is a bare particle system on a named object, because BuiltinParticlePlayable
        // asks for a particle component and not for a particle effect like CUT or WHIRL.
        var storm = effect.Object(STORM).Add<ParticleSystem>();
        // The stream is described with the usual pieces, converted with the show's cutouts, and
        // then stripped down to the recipe of its first layer. Only Layers[0] is read, so joining
        // a second piece here with + would not bring that piece's own layer into the storm.
        storm.Recipe = Stream(Snippet, Gold, 50, 0.3f, 0.5f, 2, 8, 0.7f)
            .Tumbling()
            .Moving(185, 11, 20)
            .ToProject(s.Cutouts)
            .Layers[0]
            .Recipe;
        // Only the recipe was taken from the converted effect, so the drawing order is set on the
        // component by hand.
        storm.SortingOrder = 1;
        // Each call gives start, length and clip. Paper snippets and the storm begin at 0.6, and
        // the storm lasts 1.1, to 1.7, so it is still blowing after the blow. The crane has two
        // clips over the same span, 0.7 to 1.05: one makes it active at the character, the other
        // shoots it, and both must keep equal times or it would fly unseen or linger. Its arrival
        // at HIT is also the start of the cut and the camera shake.
        effect
            .Playable(0.6f, 0.1f, new RandomArrowPlayable { ArrowObject = SNIPPET, CreateCount = 14 })
            .Playable(
                0.6f,
                1.1f,
                new BuiltinParticlePlayable
                {
                    ParticleComponent = STORM,
                    InitPosTargetCharacter = true,
                    InitPosEnableY = false,
                }
            )
            .Playable(0.7f, HIT - 0.7f, new ActiveGameObjectPlayable { TargetObject = CRANE, InitPosTargetCharacter = true })
            .Playable(
                0.7f,
                HIT - 0.7f,
                new ShootObjectPlayable
                {
                    ShootObject = CRANE,
                    FunctionCurve = Curves.Hastening,
                    IsIgnoreInvert = true,
                }
            )
            .Playable(HIT, 0.9f, new DuplicatePlayable { duplicateObject = CUT })
            .Playable(
                HIT,
                0.3f,
                new ShakeCameraPlayable
                {
                    Strength = 0.15f,
                    Vibrato = 30,
                    Randomness = 60,
                }
            );
        ScreenEffects(effect);
        // The three poses last 0.5, HIT - 0.7 = 0.35 and 0.2, which makes 1.05, so Hit falls
        // exactly at HIT. The middle pose absorbs any change: with HIT at 1.2 it would last 0.5
        // and the sum would be 1.2. Changing the first or last pose means changing the 0.7 here as
        // well.
        s.HoldStage().Pose(0.5f, Show.READY).Pose(HIT - 0.7f, Show.RAISED).Pose(0.2f, Show.STRUCK).Hit();
    }

    /// <summary>
    /// Shows the actor through a separate camera from 0.1 to 0.5, after the cue has started at 0.
    /// The caller passes the sound name. ScreenEffects relies on this span, since its pinhole is
    /// applied to the same camera.
    /// </summary>
    static void CloseUp(EffectScore effect, string cue)
    {
        // The camera is created under the name that the two clips below, and the pinhole later,
        // use to find it.
        effect.Camera(CAMERA, 3);
        // Three clips share the start 0.1 and the length CLOSE_UP because they form one shot: the
        // camera object becomes active at the character, the view switches to it, and the display
        // narrows to the acting character and the target enemy. If one ran longer than the others,
        // the cut back at 0.5 would no longer be clean. InitPosEnableZ is off, so the camera's
        // start position does not take its Z from the character.
        effect
            .Playable(0, 0.1f, new SoundPlayable { SoundName = cue })
            .Playable(
                0.1f,
                CLOSE_UP,
                new ActiveGameObjectPlayable
                {
                    TargetObject = CAMERA,
                    InitPosTargetCharacter = true,
                    InitPosEnableZ = false,
                }
            )
            .Playable(0.1f, CLOSE_UP, new EnableCameraPlayable { SpSkillCamera = CAMERA })
            .Playable(0.1f, CLOSE_UP, new DisplayActorPlayable { DisplayType = DisplayType.ActionCharaAndTargetEnemy });
    }

    /// <summary>A fan opens over the actor and sweeps towards the targets.</summary>
    static void Unfold(EffectScore effect)
    {
        // The fan is built at its full size here, and the scale clips work as factors that end at
        // 1, which brings it back to this size.
        effect.Prop(FAN, Fan, Rose, 2.4f, lift: 0.6f);
        // Every axis has its own clip, so a movement is the sum of several clips with equal times.
        // The fan is active from 0.1 to HIT. From 0.1 to 0.35 it grows, with X starting at 0.1 and
        // Y and Z at 0.7, so it seems to open sideways. It tilts to 75 from 0.6 to 0.95 and
        // travels from 0.6 to 1.0, so it arrives 0.05 before it vanishes. The targets differ by
        // axis: Y aims at the enemy, while Z aims at the character with an offset of -1.
        effect
            .Playable(
                0.1f,
                HIT - 0.1f,
                new ActiveGameObjectPlayable
                {
                    TargetObject = FAN,
                    InitPosTargetCharacter = true,
                    InitAnchor = Anchor.Type.Top,
                }
            )
            .Playable(
                0.1f,
                0.25f,
                new ScaleXPlayable
                {
                    ScaleObject = FAN,
                    From = 0.1f,
                    To = 1,
                    FunctionCurve = Curves.Slowing,
                }
            )
            .Playable(
                0.1f,
                0.25f,
                new ScaleYPlayable
                {
                    ScaleObject = FAN,
                    From = 0.7f,
                    To = 1,
                }
            )
            .Playable(
                0.1f,
                0.25f,
                new ScaleZPlayable
                {
                    ScaleObject = FAN,
                    From = 0.7f,
                    To = 1,
                }
            )
            .Playable(0.1f, 0.3f, new RotationXPlayable { RotateObject = FAN, From = 40 })
            .Playable(0.1f, 0.3f, new RotationYPlayable { RotateObject = FAN, From = 30 })
            .Playable(
                0.6f,
                0.35f,
                new RotationZPlayable
                {
                    RotateObject = FAN,
                    To = 75,
                    FunctionCurve = Curves.Smooth,
                }
            )
            .Playable(0.6f, 0.4f, new PositionXPlayable { MoveObject = FAN, To = 0.3f })
            .Playable(0.6f, 0.4f, new PositionYPlayable { MoveObject = FAN, ToTargetEnemy = true })
            .Playable(
                0.6f,
                0.4f,
                new PositionZPlayable
                {
                    MoveObject = FAN,
                    ToTargetCharacter = true,
                    ToOffset = -1,
                }
            );
    }

    /// <summary>A gust on the first target swells, hurries and changes its colour.</summary>
    static void Whirl(EffectScore effect)
    {
        // Start and length of the value clips, 0.7 to 1.2. The gust's own clip starts at the same
        // time but lasts 0.9, to 1.6, so the final size, colour and speed stay in view for another
        // 0.4 seconds.
        const float AT = 0.7f,
            SECONDS = 0.5f;
        // The effect is registered under WHIRL first; the clip that plays it and the eight that
        // alter it all refer to that name.
        effect.Particles(One(Gust, Cream, 3.4f, 1.2f).Spinning(400).Behind(), WHIRL);
        // This clip makes the gust appear on the enemy and keeps it there if the target moves. The
        // value clips only change an effect that is playing, so they must stay inside its span
        // from 0.7 to 1.6.
        effect.Playable(
            AT,
            0.9f,
            new ParticleFxPlayable
            {
                ParticleFxEffect = WHIRL,
                InitPosTargetEnemy = true,
                IsFollowTarget = true,
            }
        );
        (ParticleFxValuePlayable Clip, float From, float To)[] values =
        [
            (new ParticleFxScaleXPlayable(), 0.3f, 1.4f),
            (new ParticleFxScaleYPlayable(), 0.3f, 1.4f),
            (new ParticleFxScaleZPlayable(), 0.3f, 1.4f),
            (new ParticleFxColorScaleRPlayable(), 0.5f, 1),
            (new ParticleFxColorScaleGPlayable(), 1, 0.6f),
            (new ParticleFxColorScaleBPlayable(), 1, 0.9f),
            (new ParticleFxColorScaleAPlayable(), 0.3f, 1),
            (new ParticleFxFrameRatePlayable(), 60, 100),
        ];
        // The clips share the base type ParticleFxValuePlayable, so one loop can set the name and
        // range of them all. Equal scale ranges on X, Y and Z, 0.3 to 1.4, keep the gust's
        // proportions. Red rises from 0.5 to 1 while green falls to 0.6 and blue to 0.9, which
        // shifts the cream towards a warm pink, and alpha climbs from 0.3 to 1. The frame rate
        // goes from 60 to 100. A further value needs only one more row.
        foreach (var (clip, from, to) in values)
        {
            (clip.ParticleFxEffect, clip.From, clip.To) = (WHIRL, from, to);
            // All eight clips run at the same time without clashing, because each drives a
            // different property of the effect.
            effect.Playable(AT, SECONDS, clip);
        }
    }

    /// <summary>Each ends with its clip, so no more than two are on at once.</summary>
    static void ScreenEffects(EffectScore effect)
    {
        // Swirl and radial blur share this centre, so both distortions gather around the same
        // point of the picture.
        var centre = new Vector3(0, 60, 0);
        // The spans are 0.1 to 0.5 for the pinhole, 0.5 to 0.62 for the mosaic, 0.75 to 1.0 for
        // the swirl, and from HIT the fade to 1.25 and the blur to 1.35. The pinhole names the
        // close-up camera and the rest use the main one, so the mosaic starts just as the view
        // returns and its falling curve clears the picture. The swirl keeps one radius, 240 to
        // 240, and changes only its angle. The info braces set members of the clip's existing info
        // object, leaving unnamed ones at their defaults.
        effect
            .Playable(
                0.1f,
                CLOSE_UP,
                new PinholePlayable
                {
                    TargetCamera = CAMERA,
                    info =
                    {
                        FromFactor = 900,
                        ToFactor = 460,
                        PositionType = ImageEffectPositionType.Character,
                    },
                }
            )
            .Playable(
                0.5f,
                0.12f,
                new MosaicPlayable { IsTargetMainCamera = true, info = { ToFactor = 14, FactorCurve = Curve.Line(0, 1, 1, 0) } }
            )
            .Playable(
                0.75f,
                0.25f,
                new SwirlPlayable
                {
                    IsTargetMainCamera = true,
                    info =
                    {
                        ToAngle = 30,
                        AngleCurve = Curve.Hop,
                        FromRadius = 240,
                        ToRadius = 240,
                        Center = centre,
                    },
                }
            )
            .Playable(HIT, 0.2f, new FadePlayable { IsTargetMainCamera = true, info = { Color = Rose.Glare, ToFactor = 0.5f } })
            .Playable(HIT, 0.3f, new RadialBlurPlayable { IsTargetMainCamera = true, info = { FromFactor = 0.06f, Center = centre } });
    }
}
