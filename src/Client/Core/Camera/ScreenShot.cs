namespace Orvane;

/// <summary>Copies the next picture of its camera: as it is, or blurred for what stands behind dialogs.</summary>
public sealed class ScreenShot : ImageEffect
{
    public enum Type
    {
        Freeze,
        FreezeWithBlur,
    }

    /// <summary>Where blurred pictures and plain fills go.</summary>
    [RuntimeOnly]
    public RenderTarget? CapturedImage;

    /// <summary>What the blurred copy is passed through.</summary>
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
