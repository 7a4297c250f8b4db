namespace Orvane;

/// <summary>Captures its camera's next frame: unchanged, or blurred as a dialog backdrop.</summary>
public sealed class ScreenShot : ImageEffect
{
    public enum Type
    {
        Freeze,
        FreezeWithBlur,
    }

    /// <summary>The target of blurred captures and plain fills.</summary>
    [RuntimeOnly]
    public RenderTarget? CapturedImage;

    /// <summary>The material that blurs the capture.</summary>
    public Material CopyMaterial = new("Orvane/Backdrop") { Name = "CopyMaterial" };

    // A dialog and a freeze overlay can ask in the same frame.
    bool isFreezeAsked,
        isBlurAsked;

    /// <summary>The last plain copy, in full size.</summary>
    public RenderTarget? FreezeImage { get; private set; }

    protected override void OnCreated() => Enabled = false;

    public void Capture(Type type)
    {
        isFreezeAsked |= type == Type.Freeze;
        isBlurAsked |= type == Type.FreezeWithBlur;
        Enabled = true;
    }

    public void ClearScreenShot(Color clearColor) => CapturedImage?.Fill(clearColor);

    protected override void OnPicture(RenderTarget picture)
    {
        Enabled = false;
        if (isBlurAsked)
            CapturedImage?.CopyFrom(picture, CopyMaterial);
        if (isFreezeAsked)
        {
            if (FreezeImage?.Width != picture.Width || FreezeImage.Height != picture.Height)
                FreezeImage = new RenderTarget(picture.Width, picture.Height);
            FreezeImage.CopyFrom(picture);
        }
        isFreezeAsked = isBlurAsked = false;
    }
}
