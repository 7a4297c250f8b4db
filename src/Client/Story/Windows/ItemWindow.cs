/*
 * Builds a hidden-or-shown card for one item picture, which On fills and Off empties, while
 * SetScale and Fade animate the whole window through one shared tween slot.
 */
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>Shows the picture of an item on a glowing card.</summary>
public sealed class ItemWindow : Component
{
    const float SIZE = 340;

    public Image itemImage = null!;

    /// <summary>
    /// The last scaling or fade. Starting either kills the one held here, so the two don't run side
    /// by side.
    /// </summary>
    Tween? tweener;

    internal static ItemWindow Build()
    {
        var rays = Skin.Rays.Make().Sized(2.2f * SIZE, 2.2f * SIZE);
        rays.Color = Theme.Cream;
        var glow = Skin.Glow.Make().Filling();
        glow.Color = Theme.Gold;
        var picture = GameObject.Ui("Picture").Add<Image>().Filling(20, 20, 20, 20);
        picture.KeepsShape = true;
        var card = Skin.DarkPanel.Make(glow, picture, Skin.ThumbnailSS.Make().Filling()).Filling();
        // FadeIn works on a CanvasGroup of the content, apart from the window's own group that Off
        // resets.
        var content = Stack.Free("Content", rays, card).Filling().GameObject.Add<FadeIn>();
        var window = Stack.Free(nameof(ItemWindow), content).GameObject.Add<CanvasGroup>().GameObject.Add<ItemWindow>();
        window.itemImage = picture;
        return window.Sized(SIZE, SIZE).At(Pin.Center, 0, 270);
    }

    /// <summary>A running fade goes on.</summary>
    public void On(Sprite sprite)
    {
        GameObject.SetActive(true);
        tweener = null;
        itemImage.Sprite = sprite;
    }

    public void Off()
    {
        itemImage.Sprite = null;
        tweener?.Kill();
        // On doesn't touch the alpha, so after a fade to 0 the next item would stay invisible
        // without this.
        Need<CanvasGroup>().Alpha = 1;
        GameObject.SetActive(false);
    }

    public Tween SetScale(float to, float duration)
    {
        tweener?.Kill();
        return tweener = Transform.ScaleTo(to, duration);
    }

    public Tween Fade(float to, float duration)
    {
        tweener?.Kill();
        return tweener = this.FadeTo(to, duration);
    }
}
