using System.Numerics;

namespace Engine;

/// <summary>Draws the frame: every camera in order of depth, then the common picture into the window.</summary>
public static class Display
{
    static readonly Batch batch = new();
    static readonly List<Camera> cameras = [];
    static readonly List<RenderTarget> spares = [];
    static RenderTarget? picture;

    public static Window Window
    {
        get;
        set
        {
            field = value;
            ReleasePictures();
        }
    } = new HeadlessWindow();

    /// <summary>Fills batches without a graphics card, too, so that their cost can be measured.</summary>
    public static bool FillsBatchesHeadless { get; set; }

    /// <summary>Cameras paint nothing while this is set. Scripts use it to fast-forward in a window.</summary>
    public static bool SkipsPainting { get; set; }

    internal static bool Paints => (Gpu.IsPresent || FillsBatchesHeadless) && !SkipsPainting;

    /// <summary>What the last frame of a driven window showed, at the window's own pixels and without its bars.</summary>
    public static byte[] ToPng() =>
        Picture.ToPng(
            picture ?? throw new InvalidOperationException("The last frame was not kept. Say Window.IsDriven before the frame is drawn.")
        );

    internal static void Draw()
    {
        cameras.Clear();
        cameras.AddRange(Camera.Live);
        // Few cameras, and those of one depth must keep their order.
        for (int i = 1; i < cameras.Count; i++)
        for (int j = i; j > 0 && cameras[j - 1].Depth > cameras[j].Depth; j--)
            (cameras[j - 1], cameras[j]) = (cameras[j], cameras[j - 1]);

        Painter.BeginFrame((float)(Time.Now % 3600));
        var place = Window.Picture;
        var window = new PixelRect(0, 0, place.Right + place.X + 1, place.Top + place.Y + 1);
        PreparePicture();
        if (picture is null || place.X > 0 || place.Y > 0)
            Painter.Clear(null, window, Color.Black);
        if (picture is not null && !SkipsPainting)
            Painter.Clear(picture, window, Color.Black);
        if (Paints)
            RenderOrder.Update();
        foreach (var camera in cameras)
            if (camera is { IsStarted: true, IsDoomed: false })
                Draw(camera);
        if (picture is not null && !SkipsPainting)
            Painter.Pass(picture, null, place);
    }

    /// <summary>
    /// The common picture is a target of its own while somebody looks at it: effects, snapshots, a script that may want to keep it.
    /// Else cameras draw into the window at once, which spares a copy of the whole screen.
    /// </summary>
    static void PreparePicture()
    {
        bool isSeen = Window.IsDriven;
        foreach (var camera in cameras)
            isSeen = isSeen || HasEffects(camera);
        var (width, height) = (Window.Picture.Width, Window.Picture.Height);
        if (picture is not null && (!isSeen || picture.Width != width || picture.Height != height))
            ReleasePictures();
        if (isSeen)
            picture ??= new RenderTarget(width, height);
    }

    static bool HasEffects(Camera camera)
    {
        var components = camera.GameObject.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ImageEffect { IsLive: true, IsDoomed: false })
                return true;
        return false;
    }

    /// <summary>While the player resizes the window there is a new picture every frame.</summary>
    static void ReleasePictures()
    {
        picture?.Release();
        picture = null;
        foreach (var spare in spares)
            spare.Release();
        spares.Clear();
    }

    static void Draw(Camera camera)
    {
        var target = camera.Target ?? picture;
        if (Paints)
        {
            var whole = target is null ? Window.Picture : new PixelRect(0, 0, target.Width, target.Height);
            var (view, size) = (camera.Viewport, new Vector2(whole.Width, whole.Height));
            var area = PixelRect.Around(view.Min * size, view.Max * size).Move(whole.X, whole.Y);
            if (area.IsEmpty)
                return;
            if (camera.Clear == ClearMode.Color)
                Painter.Clear(target, area, camera.Background);
            camera.DrawInto(
                batch,
                area,
                camera.Target is null ? Window.PixelScale : whole.Height / (camera.OrthographicSize * 2 * Sprite.DefaultPixelsPerUnit)
            );
            Painter.Paint(batch, target);
        }
        if (target is not null)
            ApplyEffects(camera, target);
    }

    static void ApplyEffects(Camera camera, RenderTarget target)
    {
        var components = camera.GameObject.Components;
        var current = target;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ImageEffect { IsLive: true, IsDoomed: false, PictureMaterial: { } material })
            {
                var next = Spare(target, current);
                Painter.Pass(current, next, new PixelRect(0, 0, next.Width, next.Height), material);
                current = next;
            }
        if (current != target)
        {
            if (target == picture)
            {
                // The effect's result takes the picture's place, which spares a copy.
                spares.Remove(current);
                spares.Add(target);
                picture = target = current;
            }
            else
                Painter.Pass(current, target, new PixelRect(0, 0, target.Width, target.Height));
        }
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ImageEffect { IsLive: true, IsDoomed: false } effect)
                try
                {
                    effect.OnPicture(target);
                }
                catch (Exception error)
                {
                    Log.Error(effect, error);
                }
    }

    /// <summary>A target of the same size that is neither of these.</summary>
    static RenderTarget Spare(RenderTarget target, RenderTarget current)
    {
        foreach (var spare in spares)
            if (spare != current && spare != target && spare.Width == target.Width && spare.Height == target.Height)
                return spare;
        var made = new RenderTarget(target.Width, target.Height);
        spares.Add(made);
        return made;
    }
}
