/*
 * Heat haze and underwater effects. The haze effects pass their public fields to the shader in
 * Init, so those are set beforehand, and UpdateMaterial afterwards rescales only the frequency.
 * The water effect instead loads a registered material in Init and has no per-ratio step.
 */
using System.Numerics;

namespace Orvane.Effect.ImageEffect;

/// <summary>Heat haze over the whole picture.</summary>
public class HeatShimmerEffect() : ImageEffectAbstract("Orvane/HeatShimmer")
{
    static readonly ShaderProperty frequencyId = "_Frequency";

    public float Speed = 1,
        Amplitude = 0.03f,
        Frequency = 100;

    public override void Init()
    {
        base.Init();
        Material?.Set("_Amp", Amplitude);
        Material?.Set(frequencyId, Frequency);
        Material?.Set("_Speed", Speed);
    }

    public override void UpdateMaterial(float ratio) => Material?.Set(frequencyId, Frequency * GetRatio(ratio));
}

/// <summary>Heat haze over up to four regions of a sprite.</summary>
public class MultiHeatShimmerEffect() : ImageEffectAbstract("Orvane/MultiHeatShimmer")
{
    const int MOST = 4;
    static readonly ShaderProperty frequenciesId = "_frequencies";

    /// <summary>
    /// Always MOST long, so an update writes all four slots without allocating.
    /// </summary>
    readonly float[] scaled = new float[MOST];

    public float Speed = 1;
    public List<float> Amplitude = new(MOST),
        Frequency = new(MOST);
    public List<Vector4> Area = new(MOST);

    public override void Init()
    {
        base.Init();
        Material?.Set("_Speed", Speed);
        Material?.Set("_amplitudes", Amplitude.Take(MOST).ToArray());
        Material?.Set(frequenciesId, Frequency.Take(MOST).ToArray());
        Material?.Set("_area", Area.Take(MOST).ToArray());
    }

    public override void UpdateMaterial(float ratio)
    {
        // Slots without a frequency get 0: with frequencies 100 and 50 at ratio 0.5 the shader
        // receives 50, 25, 0, 0.
        for (int i = 0; i < scaled.Length; i++)
            scaled[i] = i < Frequency.Count ? Frequency[i] * GetRatio(ratio) : 0;
        Material?.Set(frequenciesId, scaled);
    }
}

/// <summary>Shows the picture under water. All share one material.</summary>
public class WaterEffect() : ImageEffectAbstract("Orvane/Water")
{
    const string MATERIAL = "Material/MatWaterCamera3";

    public float Factor;
    public Vector3 Center;

    /// <summary>
    /// Runs before the first instance is created, so the path is registered by the time Init loads
    /// it.
    /// </summary>
    static WaterEffect() => Resources.Register(MATERIAL, () => new Material("Orvane/Water") { Name = "MatWaterCamera3" });

    public override void Init()
    {
        // There is no base.Init call, as that would create a separate material. ReleaseMaterial
        // drops only this instance's reference.
        Material = Resources.Load<Material>(MATERIAL);
        shader = Material?.Shader;
    }
}
