/*
 * Carries out the steps that SequencerBase hands to Apply when their time has come. Each step
 * switches objects on and off, places objects on the first attacker and first target, and then
 * starts the kind of playback its type names. Attacker and Targets are filled from outside and
 * read at the moment a step is applied, so they must be filled before the steps that need them.
 */
namespace Orvane.Battle;

/// <summary>Plays a list of timed steps on the objects of a presentation.</summary>
public class Sequencer : SequencerBase<SequenceNode>
{
    public List<BattleActorAbstract> Attacker { get; } = [];
    public List<BattleActorAbstract> Targets { get; } = [];

    protected override float TimeOf(SequenceNode node) => node.seekTime;

    /// <summary>
    /// Does nothing here; a subclass overrides it to give PlayCustom steps a meaning.
    /// </summary>
    protected virtual void PlayCustom() { }

    protected override void Apply(SequenceNode node)
    {
        // Switched on before anything is played on it. Switching off comes second, so an object
        // named in both fields ends up off.
        node.targetNode?.SetActive(true);
        node.disActivateNode?.SetActive(false);
        // With an empty list the object stays where it is.
        if (Attacker is [var attacker, ..])
            node.attacker?.Transform.Position = attacker.Transform.Position;
        if (Targets is [var target, ..])
            node.enemy?.Transform.Position = target.Transform.Position;

        // A type without a case, such as Active, does no more than the switching and placing
        // above.
        switch (node.endType)
        {
            case SequenceNode.ActivateType.PlayTweenKit:
                Each<TweenComponent>(tween => tween.Play());
                break;
            case SequenceNode.ActivateType.ReplayTweenKit:
                Each<TweenComponent>(tween => tween.Restart());
                break;
            case SequenceNode.ActivateType.PlayTweenPos or SequenceNode.ActivateType.PlayTweenAxisPos:
                Each<TweenAxisPos>(tween => tween.Play());
                break;
            case SequenceNode.ActivateType.PlayTweenAxisScale:
                Each<TweenAxisScale>(tween => tween.Play());
                break;
            case SequenceNode.ActivateType.PlayTweenAlpha:
                Each<TweenAlpha>(tween => tween.Play());
                break;
            case SequenceNode.ActivateType.PlayTweenColor:
                Each<TweenColor>(tween => tween.Play());
                break;
            case SequenceNode.ActivateType.PlayAnimation:
                Each<ClipPlayer>(player => player.Play());
                break;
            case SequenceNode.ActivateType.PlayParticle:
                Each<ParticleSystem>(particles => particles.Play());
                break;
            case SequenceNode.ActivateType.PlayMaterialAnimation:
                AnimateMaterial(node);
                break;
            case SequenceNode.ActivateType.PlayCustom:
                PlayCustom();
                break;
        }

        // Reaches the components in the target's children too; without a target nothing is played.
        void Each<T>(Action<T> play)
            where T : Component => node.targetNode?.AllInChildren<T>().ForEach(play);
    }

    void AnimateMaterial(SequenceNode node)
    {
        // The step's own material goes first, then that of the target's renderer; with neither,
        // the step has no effect.
        if ((node.material ?? node.targetNode?.Get<Renderer>()?.Material) is not { } material)
            return;
        ShaderProperty property = node.matParam;
        // Set at once, so the start value already shows while the delay runs.
        material.Set(property, node.startVal);
        // The tween itself stays linear because CalcRatio applies the step's easing; a second
        // easing would distort it. From 2 to 6, an eased ratio of 0.25 sets 3.
        this.TweenValue(0, 1, node.duration, ratio =>
                material.Set(property, float.Lerp(node.startVal, node.endVal, TweenUtil.CalcRatio(node.easeType, ratio)))
            )
            .Eased(Ease.Linear)
            .Delayed(node.delay);
    }
}
