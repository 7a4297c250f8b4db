using Raylib_cs;

namespace Engine;

/// <summary>A texture that is drawn into. Its size counts real pixels.</summary>
public sealed class RenderTarget : Texture
{
    uint framebuffer;
    readonly int context = Gpu.Context;

    public RenderTarget(int width, int height)
        : this(width, height, Load(width, height)) { }

    RenderTarget(int width, int height, (uint Texture, uint Framebuffer) ids)
        : base(width, height, ids.Texture) => framebuffer = ids.Framebuffer;

    internal uint Framebuffer => framebuffer;

    /// <summary>Fills all of it at once.</summary>
    public void Fill(Color color) => Painter.Clear(this, Whole, color);

    /// <summary>Stretches a picture over all of it at once, through a material or as it is.</summary>
    public void CopyFrom(Texture picture, Material? material = null) => Painter.Pass(picture, this, Whole, material);

    PixelRect Whole => new(0, 0, Width, Height);

    static unsafe (uint, uint) Load(int width, int height)
    {
        if (!Gpu.IsPresent)
            return default;
        uint texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        SetSampling(texture, Sampling.Smooth, Wrapping.Clamp);
        uint framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return (texture, framebuffer);
    }

    public override void Release()
    {
        uint old = framebuffer;
        // A framebuffer that is unloaded takes no texture along that isn't a depth buffer.
        if (old != 0)
            Gpu.FreeLater(context, () => Rlgl.UnloadFramebuffer(old));
        framebuffer = 0;
        base.Release();
    }
}
