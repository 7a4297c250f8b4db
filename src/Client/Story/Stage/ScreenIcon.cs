/*
 * Builds a framed portrait and animates its noise, where ChangeImage raises the noise, swaps the
 * picture at the peak and lets the noise fall again.
 */
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>A portrait with a noise shader. A burst of noise hides a change of the picture.</summary>
public sealed class ScreenIcon : Component
{
    public const float DefaultNoise = 0.18f;

    static readonly ShaderProperty noise = "_RGBNoise";

    public Image image = null!;

    [Template(StoryloomConstant.SCREEN_ICON_PATH)]
    static GameObject Build()
    {
        var face = GameObject.Ui("Face").Add<Image>().Filling(14, 14, 14, 14);
        face.Material = new Material("Orvane/ScreenIcon");
        var icon = Skin.DarkPanel.Make(face, Skin.ThumbnailSS.Make().Filling()).Sized(260, 260).GameObject.Add<ScreenIcon>();
        icon.image = face;
        return icon.GameObject;
    }

    /// <summary>
    /// Each icon gets its own copy of the material; with a shared one, noise on one portrait would
    /// show on others.
    /// </summary>
    protected override void OnCreated() => image.Material = new Material(image.Material!);

    public void SetImage(Sprite sprite) => image.Sprite = sprite;

    public Tween Noise(bool isNoise, float duration) => image.Material!.ValueTo(noise, isNoise ? 1 : DefaultNoise, duration).OwnedBy(this);

    /// <summary>
    /// With a duration of 1, the noise climbs to 1 in 0.5 seconds and sinks to 0.18, not 0, in the
    /// other 0.5.
    /// </summary>
    public void ChangeImage(Sprite sprite, float duration) =>
        Noise(true, duration / 2)
            .OnCompleted(() =>
            {
                SetImage(sprite);
                Noise(false, duration / 2);
            });
}
