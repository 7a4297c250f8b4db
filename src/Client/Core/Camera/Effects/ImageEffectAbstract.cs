using System.Numerics;

namespace Orvane.Effect.ImageEffect;

/// <summary>One way to change a whole picture: a shader, its material, and what a ratio from 0 to 1 means for it.</summary>
public abstract class ImageEffectAbstract(string shaderName)
{
    protected Shader? shader = Shader.Find(shaderName);

    public bool isReverse;

    public Material? Material { get; set; }

    /// <summary>Places and sizes are sent in the screen's pixels.</summary>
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
