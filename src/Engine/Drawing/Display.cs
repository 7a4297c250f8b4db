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

    /// <summary>What the last frame showed, at the window's own pixels and without its bars.</summary>
    public static byte[] ToPng() =>
        picture is null ? throw new InvalidOperationException("Nothing has been drawn yet.") : Picture.ToPng(picture);

    internal static void Draw()
    {
        var size = new PixelRect(0, 0, Window.Picture.Width, Window.Picture.Height);
        if (picture is null || picture.Width != size.Width || picture.Height != size.Height)
        {
            ReleasePictures();
            picture = new RenderTarget(size.Width, size.Height);
        }
        Painter.Time = (float)(Time.Now % 3600);
        Painter.Clear(picture, size, Color.Black);
        if (Gpu.IsPresent || FillsBatchesHeadless) RenderOrder.Update();

        cameras.Clear();
        cameras.AddRange(Camera.Live);
        // Few cameras, and those of one depth must keep their order.
        for (int i = 1; i < cameras.Count; i++)
            for (int j = i; j > 0 && cameras[j - 1].Depth > cameras[j].Depth; j--)
                (cameras[j - 1], cameras[j]) = (cameras[j], cameras[j - 1]);
        foreach (var camera in cameras)
            if (camera is { IsStarted: true, IsDoomed: false }) Draw(camera);

        var place = Window.Picture;
        if (place.X > 0 || place.Y > 0)
            Painter.Clear(null, new PixelRect(0, 0, place.Right + place.X + 1, place.Top + place.Y + 1), Color.Black);
        Painter.Pass(picture, null, Window.Picture);
    }

    /// <summary>While the player resizes the window there is a new picture every frame.</summary>
    static void ReleasePictures()
    {
        picture?.Release();
        picture = null;
        foreach (var spare in spares) spare.Release();
        spares.Clear();
    }

    static void Draw(Camera camera)
    {
        var target = camera.Target ?? picture!;
        if (Gpu.IsPresent || FillsBatchesHeadless)
        {
            var view = camera.Viewport;
            var area = PixelRect.Around(view.Min * new Vector2(target.Width, target.Height), view.Max * new Vector2(target.Width, target.Height));
            if (area.IsEmpty) return;
            if (camera.Clear == ClearMode.Color) Painter.Clear(target, area, camera.Background);
            camera.DrawInto(batch, area, camera.Target is null ? Window.PixelScale : target.Height / (camera.OrthographicSize * 2 * Sprite.DefaultPixelsPerUnit));
            Painter.Paint(batch, target);
        }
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
            else Painter.Pass(current, target, new PixelRect(0, 0, target.Width, target.Height));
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
            if (spare != current && spare != target && spare.Width == target.Width && spare.Height == target.Height) return spare;
        var made = new RenderTarget(target.Width, target.Height);
        spares.Add(made);
        return made;
    }
}
