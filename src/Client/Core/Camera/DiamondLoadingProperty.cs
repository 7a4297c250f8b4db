using R3;

namespace Orvane;

/// <summary>Hands an animated opacity to the material of the diamond loading screen.</summary>
public sealed class DiamondLoadingProperty : Component
{
    static readonly ShaderProperty opacity = "_opacity";

    public Material? material;
    public float Opacity;

    protected override void OnStarted() =>
        this.Watch(static one => one.Opacity).Subscribe(value => material?.Set(opacity, value)).AddTo(this);
}
