namespace Engine;

/// <summary>
/// A component on a camera's object that works on what the camera has drawn. Effects apply in the order in which they were added.
/// </summary>
public abstract class ImageEffect : Component
{
    /// <summary>What the picture is passed through; none leaves it as it is.</summary>
    protected internal virtual Material? PictureMaterial => null;

    /// <summary>The camera's picture, all effects included: the moment to copy it.</summary>
    protected internal virtual void OnPicture(RenderTarget picture) { }
}
