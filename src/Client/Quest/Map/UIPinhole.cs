using System.Numerics;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>A sheet over the whole screen with a round hole that closes and opens. What appears in an opening hole can be touched.</summary>
public sealed class UIPinhole : Component, ITouchFilter
{
    public const string PINHOLE_SIZE_NAME = "_PinHoleResolution",
        PINHOLE_CENTER_NAME = "_PinHoleCenter",
        PINHOLE_RADIUS_NAME = "_PinHoleRadius";
    public const float INITIAL_PINHOLE_RADIUS_VALUE = 800;

    public RawImage uiPinholeImage = null!;
    public float pinholeDuration = 0.5f,
        pinholeAddCenterPositionY = -20;

    Tween? tweener;
    bool isOpening;

    public bool IsClosing => uiPinholeImage.GameObject.ActiveSelf && !isOpening;

    /// <summary>From the screen's middle to the hole's.</summary>
    Vector2 Shift => new(0, ResolutionUtil.IsBezelless() ? 0 : pinholeAddCenterPositionY);

    internal static UIPinhole Build()
    {
        var pinhole = Stack.Free("Pinhole").Filling().GameObject.Add<UIPinhole>();
        pinhole.uiPinholeImage = GameObject.Ui("Sheet").Add<RawImage>().Tinted(Theme.PlumDark).Filling();
        return pinhole.With(pinhole.uiPinholeImage.Inactive());
    }

    protected override void OnCreated() => uiPinholeImage.Material = new Material("Orvane/PinholeImage");

    /// <summary>Goes on from the present radius when the hole is not fully open; the earlier action is then never run.</summary>
    /// <param name="invert">False closes the hole, true opens it.</param>
    public void PlayPinhole(bool invert, Action? action)
    {
        tweener?.Kill();
        isOpening = invert;
        var material = uiPinholeImage.Material!;
        var size = Rect.Size;
        material.Set(PINHOLE_SIZE_NAME, size);
        material.Set(PINHOLE_CENTER_NAME, size / 2 + Shift);
        // The corners of a tall screen are further away than the usual radius.
        float open = Math.Max(INITIAL_PINHOLE_RADIUS_VALUE, size.Length() / 2 + Math.Abs(pinholeAddCenterPositionY));
        if (!uiPinholeImage.GameObject.ActiveSelf)
            material.Set(PINHOLE_RADIUS_NAME, invert ? 0 : open);
        uiPinholeImage.GameObject.SetActive(true);
        tweener = material
            .ValueTo(PINHOLE_RADIUS_NAME, invert ? open : 0, pinholeDuration)
            .OwnedBy(this)
            .OnCompleted(() =>
            {
                uiPinholeImage.GameObject.SetActive(!invert);
                action?.Invoke();
            });
    }

    public bool Accepts(Vector2 screenPoint) =>
        !isOpening
        || Rect.FromScreen(screenPoint) is not { } place
        || Vector2.Distance(place, Rect.Area.Center + Shift) > uiPinholeImage.Material!.GetFloat(PINHOLE_RADIUS_NAME);

    protected override void OnDisabled()
    {
        tweener?.Kill();
        uiPinholeImage.GameObject.SetActive(false);
    }
}
