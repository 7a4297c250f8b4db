using System.Numerics;

namespace Engine;

/// <summary>Where the picture ends and input begins. Headless and on the desktop the game sees the same.</summary>
public abstract class Window : IDisposable
{
    public RawInput Input { get; } = new();

    /// <summary>The real pixels that the screen fills; the rest of the window is bars.</summary>
    public PixelRect Picture { get; protected set; } = new(0, 0, Screen.Width, Screen.Height);

    /// <summary>Real pixels to one pixel of the screen.</summary>
    public float PixelScale => Picture.Height / (float)Screen.Height;

    /// <summary>A script plays: what the real mouse and keys do is not recorded.</summary>
    public bool IsDriven { get; set; }

    public virtual bool IsClosing => false;

    /// <summary>A minimised window is a paused application.</summary>
    public virtual bool IsMinimised => false;

    public virtual string Clipboard { get; set; } = "";

    /// <summary>The place of the caret on its baseline, where an input method shows its conversion. Null while nothing is typed into.</summary>
    public Vector2? Caret { get; set; }

    /// <summary>Before the graphics driver and the workers begin to use the heap.</summary>
    protected Window() => NativeHeap.ReturnFreed();

    /// <summary>Records what mouse, keys and window did, then begins the next frame's input.</summary>
    public abstract void Poll();

    /// <summary>Shows what was drawn into the window and waits for the next frame's time.</summary>
    public abstract void Present();

    /// <summary>The largest place for the screen's shape in a window, in its middle.</summary>
    protected static PixelRect Fit(int width, int height)
    {
        float scale = Math.Min(width / (float)Screen.Width, height / (float)Screen.Height);
        int w = Math.Max(1, (int)MathF.Round(Screen.Width * scale)),
            h = Math.Max(1, (int)MathF.Round(Screen.Height * scale));
        return new PixelRect((width - w) / 2, (height - h) / 2, w, h);
    }

    /// <summary>From real pixels of the window, counted from its upper left corner, to the screen's.</summary>
    protected Vector2 ToScreen(Vector2 pixel, int windowHeight) =>
        new((pixel.X - Picture.X) / PixelScale, (windowHeight - pixel.Y - Picture.Y) / PixelScale);

    /// <summary>Whether a place lies on the screen, its edges included, and not on the bars beside it.</summary>
    public bool Shows(Vector2 place) => place is { X: >= 0, Y: >= 0 } && place.X <= Screen.Width && place.Y <= Screen.Height;

    /// <summary>Presses and the wheel don't count on the bars beside the screen: no mask reaches there, so the world would get them.</summary>
    public void RecordMouse(Vector2 place, bool? isDown, float wheel = 0)
    {
        Input.RecordMove(place);
        if (isDown is { } down && (!down || Shows(place)))
            Input.RecordButton(down);
        if (Shows(place))
            Input.RecordWheel(wheel);
    }

    /// <summary>The reverse of <see cref="ToScreen"/>.</summary>
    protected Vector2 ToPixel(Vector2 place, int windowHeight) =>
        new(Picture.X + place.X * PixelScale, windowHeight - Picture.Y - place.Y * PixelScale);

    public virtual void Dispose() { }
}

/// <summary>No window, no graphics card; input comes from whoever plays by script.</summary>
public sealed class HeadlessWindow : Window
{
    public override void Poll() => Input.NextFrame();

    public override void Present() { }
}
