using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the UI below its object, as one renderer. An outermost canvas fills its camera's view and has the size of the screen;
/// one inside another is drawn in its place there, unless it sorts itself.
/// </summary>
public sealed class Canvas : Renderer
{
    public const float Width = 720,
        Height = 1280;

    /// <summary>Without one the canvas is not drawn. A canvas inside another uses the outermost one's.</summary>
    public Camera? Camera;

    public float PlaneDistance = 2;

    /// <summary>Inside another canvas: drawn by its own layer and order instead of in its place.</summary>
    [field: Serialized]
    public bool SortsItself
    {
        get;
        set
        {
            field = value;
            ContentChanged();
        }
    }

    static readonly List<Canvas> live = [];
    static int changes;

    readonly CanvasContent content = new();
    (Camera?, int, int, Vector3, Vector2) fitted;

    /// <summary>The next canvas above; none for an outermost one.</summary>
    public Canvas? Outer => GameObject.Parent?.GetInParents<Canvas>();

    internal Camera? DrawingCamera
    {
        get
        {
            var outermost = this;
            while (outermost.Outer is { } outer)
                outermost = outer;
            return outermost.Camera.Alive();
        }
    }

    internal bool IsDrawnByOuter => !SortsItself && Outer != null;

    protected internal override void OnCreated()
    {
        if (Outer == null && Rect.SizeDelta == new Vector2(100))
            Rect.SizeDelta = new Vector2(Width, Height);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        live.Add(this);
        ContentChanged();
        Fit();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        live.Remove(this);
        ContentChanged();
    }

    internal static void FitAll()
    {
        foreach (var canvas in live)
            canvas.Fit();
    }

    /// <summary>Puts an outermost canvas before its camera. Costs nothing while neither moves.</summary>
    internal void Fit()
    {
        if (Camera.Alive() is not { } camera || Outer != null)
            return;
        var pixels = new Vector2(Screen.Width, Screen.Height) * camera.Viewport.Size;
        var seen = new Vector3(camera.IsOrthographic ? camera.OrthographicSize : 0, camera.FieldOfView, PlaneDistance);
        var wanted = (camera, camera.Transform.Version, Transform.Parent?.Version ?? 0, seen, pixels);
        if (fitted == wanted)
            return;
        fitted = wanted;

        // Both sides of the reference stay visible; the longer one grows.
        var size = pixels / MathF.Min(pixels.X / Width, pixels.Y / Height);
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new Vector2(0.5f);
        Rect.SizeDelta = size;
        float high =
            camera.ViewportToWorld(new Vector3(0, 1, PlaneDistance)).Y - camera.ViewportToWorld(new Vector3(0, 0, PlaneDistance)).Y;
        if (camera.Transform.Rotation != Quaternion.Identity)
            high = Vector3.Distance(
                camera.ViewportToWorld(new Vector3(0, 1, PlaneDistance)),
                camera.ViewportToWorld(new Vector3(0, 0, PlaneDistance))
            );
        var above = Transform.Parent?.WorldScale ?? Vector3.One;
        Transform.LocalScale = new Vector3(high / size.Y) / Vector3.Max(above, new Vector3(1e-6f));
        Transform.Rotation = camera.Transform.Rotation;
        Transform.Position = camera.ViewportToWorld(new Vector3(0.5f, 0.5f, PlaneDistance));
    }

    protected internal override bool IsSeenBy(Camera camera) => DrawingCamera == camera;

    protected internal override void Draw(Batch batch)
    {
        if (!IsDrawnByOuter)
            Content.Draw(batch);
    }

    /// <summary>What it draws, in order.</summary>
    internal CanvasContent Content
    {
        get
        {
            if (content.Changes != changes)
            {
                content.Changes = changes;
                content.Collect(this);
            }
            return content;
        }
    }

    /// <summary>Objects or parts came, went or changed their order. Collecting anew is cheaper than finding out where.</summary>
    internal static void ContentChanged() => changes++;
}
