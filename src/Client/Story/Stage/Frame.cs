/*
 * Builds the bars at the screen's edges and slides them in and out. Build places a bar just
 * outside its edge and works out two shown positions, one for ordinary and one for bezel-less
 * screens. Show activates the bar and slides it to one of them; Hide slides it back, then Off
 * deactivates it. Both go through Slide, which keeps the current tween.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>A bar that slides in from the upper or the lower edge of the screen.</summary>
public sealed class Frame : Component
{
    public enum FrameType
    {
        Top,
        Bottom,
    }

    /// <summary>The extra height that a bar covers on a bezel-less screen.</summary>
    const float BEZEL = 100;

    public FrameType type;
    public float inPosition;
    public float inPositionBezell;

    Tween? tweener;

    float StartPosition => -(type == FrameType.Top ? SafeAreaCanvas.GetOffSetTop() : SafeAreaCanvas.GetOffSetBottom());

    internal static Frame Pelmet() => Build(FrameType.Top, Skin.Header.Height, Theme.Crimson, Skin.Header.Make());

    internal static Frame Apron() => Build(FrameType.Bottom, Skin.Footer.Height, Theme.Plum, Skin.Footer.Make());

    /// <summary>The lower bar has room for the cinema window's words.</summary>
    internal static Frame Letterbox(FrameType type)
    {
        float height = type == FrameType.Top ? 190 : 250;
        // The gold seam lies on the edge that faces the middle of the screen: the bottom of the
        // upper bar, the top of the lower one.
        var seam = Plain(Theme.Gold).Sized(Canvas.Width, 3).At(0.5f, type == FrameType.Top ? 0 : 1);
        var waves = Skin.WavePattern.Make().Filling();
        waves.Mode = ImageMode.Tiled;
        return Build(type, height, Theme.PlumDark, Plain(Theme.PlumDark).With(waves, seam));
    }

    static Frame Build(FrameType type, float height, Color beyond, Image face)
    {
        // The pivot is the bar's inner edge, so at y 0 the bar is just off the screen. Inwards is
        // down for the upper bar: a height of 190 gives -190, or -290 without a bezel. For the
        // lower bar, 250 gives 250 or 350.
        float edge = type == FrameType.Top ? 1 : 0;
        float inwards = type == FrameType.Top ? -1 : 1;
        var frame = GameObject.Ui($"Frame{type}").Add<Frame>().Sized(Canvas.Width, height).At(0.5f, edge);
        frame.Rect.Pivot = new Vector2(0.5f, 1 - edge);
        (frame.type, frame.inPosition, frame.inPositionBezell) = (type, inwards * height, inwards * (height + BEZEL));
        // The plain strip sits outside the bar and fills the gap that the extra 100 of travel
        // would open behind it.
        return frame.With(Plain(beyond).Sized(Canvas.Width, BEZEL).At(0.5f, edge, 0, -inwards * BEZEL), face.Filling());
    }

    static Image Plain(Color color) => GameObject.Ui("Plain").Add<Image>().Tinted(color);

    public void ResetPosition() => Rect.AnchoredPosition = new Vector2(0, StartPosition);

    public Tween Show(float duration)
    {
        GameObject.SetActive(true);
        return Slide(ResolutionUtil.IsBezelless() ? inPositionBezell : inPosition, duration);
    }

    public Tween Hide(float duration) => Slide(StartPosition, duration).OnCompleted(Off);

    public void Off()
    {
        ResetPosition();
        GameObject.SetActive(false);
    }

    Tween Slide(float y, float duration)
    {
        // Only one tween may drive the position; a Show during a Hide would otherwise pull against
        // it.
        tweener?.Kill();
        return tweener = Rect.SlideYTo(y, duration);
    }
}
