/*
 * Clips that show an object while they run. Each sealed class resolves its own reference and
 * passes the result to Showing, which returns the start and stop actions for one play. Both
 * actions share one ShownObject, which carries the object through mirroring, placing, showing and
 * restoring.
 */
using System.Numerics;

namespace Orvane.Effect.Skill;

/// <summary>Shows something at an actor for the time of the clip, and puts it back at the clip's stop.</summary>
public abstract class ShowPlayable : SkillPlayable, IAnchored
{
    public bool InitPosTargetEnemy,
        InitPosTargetCharacter;
    public bool InitPosEnableX = true,
        InitPosEnableY = true,
        InitPosEnableZ = true;
    public Anchor.Type InitAnchor;
    public bool IsAnchorParent;
    public Vector3 InitAnchorOffset;
    public bool IsFollowTarget;

    (bool X, bool Y, bool Z) IAnchored.Axes => (InitPosEnableX, InitPosEnableY, InitPosEnableZ);
    (Anchor.Type Type, bool IsParent) IAnchored.Anchor => (InitAnchor, IsAnchorParent);

    protected TimelineBehaviour? Showing<T>(PlayableSetup setup, T? driven)
        where T : Component
    {
        // Need has already logged the missing object; without a behaviour the clip does nothing.
        if (driven == null)
            return null;
        var shown = new ShownObject(driven);
        return Acting(Start, Stop);

        void Start(float duration)
        {
            // Mirrored before anything else, since the steps below work on whatever shown then
            // drives.
            shown.Mirror<T>(setup.Director, setup.IsMirrored);
            // When the two flags yield no actor, the object appears where it already is.
            if (setup.Cast.TargetOrActor(InitPosTargetEnemy, InitPosTargetCharacter) is { } targetActor)
            {
                var offset = InitAnchorOffset.MirroredIf(setup.IsMirrored);
                shown.PlaceAt(targetActor, this, offset, false);
                // Follows with no time limit of its own, using the same offset as the placing, so
                // the object doesn't jump.
                if (IsFollowTarget)
                    shown.Follow(targetActor, this, offset, float.PositiveInfinity);
            }
            (shown.Driven as ParticleSystem)?.Play();
            shown.Show();
        }

        void Stop()
        {
            shown.Restore();
            (shown.Driven as ParticleSystem)?.Stop();
        }
    }
}

/// <summary>
/// Drives a bare Transform, so the particle steps in Showing are passed over.
/// </summary>
public sealed class ActiveGameObjectPlayable : ShowPlayable
{
    public ExposedReference<Transform> TargetObject = new();

    protected override TimelineBehaviour? Create(PlayableSetup setup) => Showing(setup, setup.Need(TargetObject));
}

public sealed class ParticleFxPlayable : ShowPlayable
{
    public ExposedReference<ParticleFx> ParticleFxEffect = new();

    protected override TimelineBehaviour? Create(PlayableSetup setup) => Showing(setup, setup.Need(ParticleFxEffect));
}

public sealed class BuiltinParticlePlayable : ShowPlayable
{
    public ExposedReference<ParticleSystem> ParticleComponent = new();

    protected override TimelineBehaviour? Create(PlayableSetup setup) => Showing(setup, setup.Need(ParticleComponent));
}
