/*
 * Components for shimmering air and for water. The two shimmers build their effect when they are
 * started, so their fields must be filled by then, while water waits for Setup. None of them
 * overrides UpdateComponent, so a fade changes nothing in the picture.
 */
using System.Numerics;

namespace Orvane.Effect.ImageEffect.Component;

public class HeatShimmerEffectComponent : ImageEffectAbstractComponent
{
    protected override void OnStarted()
    {
        effect = new HeatShimmerEffect();
        effect.Init();
    }
}

/// <summary>Lets parts of its object's sprite shimmer; it doesn't stand on a camera.</summary>
public class MultiHeatShimmerEffectComponent : ImageEffectAbstractComponent
{
    /// <summary>
    /// One entry per shimmering area in each of the three lists, so their lengths must agree.
    /// </summary>
    public List<float> Amplitudes = [],
        Frequency = [];
    public List<Vector4> Area = [];
    public float Speed = 1;

    protected override void OnStarted()
    {
        var shimmer = new MultiHeatShimmerEffect();
        effect = shimmer;
        // With unequal lists Init is skipped and the sprite keeps its own material.
        if (Amplitudes.Count != Frequency.Count || Frequency.Count != Area.Count)
            return;
        (shimmer.Amplitude, shimmer.Frequency, shimmer.Area, shimmer.Speed) = ([.. Amplitudes], [.. Frequency], [.. Area], Speed);
        shimmer.Init();
        if (Get<SpriteRenderer>() is { } sprite && shimmer.Material is { } material)
            sprite.Material = material;
    }
}

public class WaterEffectComponent : ImageEffectAbstractComponent
{
    public void Setup()
    {
        effect = new WaterEffect();
        effect.Init();
        effect.Material?.Set("_Flip", 0);
    }
}
