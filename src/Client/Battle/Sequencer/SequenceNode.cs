namespace Orvane.Battle;

/// <summary>One timed step of a Sequencer.</summary>
public sealed class SequenceNode
{
    public enum ActivateType
    {
        Active,
        PlayTweenKit,
        PlayTweenPos,
        PlayTweenScale,
        PlayTweenRotate,
        PlayAnimation,
        PlayMaterialAnimation,
        PlayTweenAlpha,
        PlayTweenColor,
        PlayTweenAxisPos,
        PlayTweenAxisScale,
        PlayParticle,
        ReplayTweenKit,
        PlayCustom,
    }

    /// <summary>Seconds after the start.</summary>
    public float seekTime;
    public ActivateType endType;

    /// <summary>Switched on, and switched off.</summary>
    public GameObject? targetNode,
        disActivateNode;

    /// <summary>Put on the first attacker, and on the first target.</summary>
    public GameObject? attacker,
        enemy;

    /// <summary>For a material animation; none means that of the target's renderer.</summary>
    public Material? material;
    public string matParam = "";
    public float duration,
        delay,
        startVal,
        endVal;
    public EaseType easeType;
}
