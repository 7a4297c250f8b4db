using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>Takes over the UI camera's tap particles while the stage is shown, so that they are drawn above the story's windows.</summary>
public sealed class StoryloomTouchEffect : TouchEffect
{
    protected override void OnEnabled() => Borrow(true);

    protected override void OnDisabled() => Borrow(false);

    void Borrow(bool borrows)
    {
        tapEffect = null;
        if (CameraUtil.UICamera is not { } camera || camera.Get<TouchEffect>() is not { } lender)
            return;
        lender.Enabled = !borrows;
        camera.Layers = borrows ? camera.Layers & ~Layer.TouchEffect : camera.Layers | Layer.TouchEffect;
        tapEffect = borrows ? lender.tapEffect : null;
    }
}
