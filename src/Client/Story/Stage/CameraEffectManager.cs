namespace Orvane.Storyloom;

/// <summary>Makes one material from a list of shaders by the shader's name, and keeps it until the effect ends.</summary>
public sealed class CameraEffectManager : Component
{
    public List<string> effectShaderList = [];

    public Material? EffectMaterial { get; private set; }

    public void StartEffect(string type)
    {
        if (effectShaderList.Contains(type) && Shader.Find(type) is { } shader)
            EffectMaterial ??= new Material(shader);
        else
            Log.Error(this, new StoryloomException($"[storyloomEffect] {type} was not found in dictionary."));
    }

    public void EndEffect() => EffectMaterial = null;

    protected override void OnDisabled() => EndEffect();
}
