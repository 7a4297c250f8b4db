using System.Numerics;

namespace Orvane.Effect.ImageEffect;

/// <summary>A full-screen effect: a shader, its material, and the mapping of a ratio from 0 to 1 to its properties.</summary>
public abstract class ImageEffectAbstract(string shaderName)
{
    protected Shader? shader = Shader.Find(shaderName);

    public bool isReverse;

    public Material? Material { get; set; }

    /// <summary>Positions and sizes are passed in screen pixels.</summary>
    protected static Vector4 ScreenSize => new(Screen.Width, Screen.Height, 0, 0);

    public virtual void UpdateMaterial(float ratio) { }

    public virtual void Init()
    {
        if (shader != null)
            Material = new Material(shader);
    }

    public float GetRatio(float ratio) => isReverse ? 1 - ratio : ratio;

    public void ReleaseMaterial() => Material = null;
}
