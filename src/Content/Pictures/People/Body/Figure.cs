using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>A look placed in its picture of 720 x 1280: all of it fits, the feet stand on the boards.</summary>
public sealed class Figure
{
    public const int WIDTH = 720,
        HEIGHT = 1280;

    const int MARGIN = 320,
        COARSE = 8;

    /// <summary>Left free for the backing card. Screens show figures scaled down, where a cut edge would be seen.</summary>
    const int RIM = 10;

    readonly Puppet puppet;
    readonly SKMatrix placement;

    public Figure(Look look)
    {
        puppet = look.Puppet();
        float zoom = look.Zoom;
        var area = Measure(puppet);
        float widest = WIDTH - 2 * RIM,
            highest = Puppet.FLOOR - 14;
        zoom = Math.Min(zoom, Math.Min(widest / area.Width, highest / (Puppet.FLOOR - area.Top)));
        float left = Puppet.MIDDLE + (area.Left - Puppet.MIDDLE) * zoom,
            right = Puppet.MIDDLE + (area.Right - Puppet.MIDDLE) * zoom;
        float shift = Math.Max(0, RIM - left) - Math.Max(0, right - (WIDTH - RIM));
        placement = SKMatrix.CreateScale(zoom, zoom, Puppet.MIDDLE, Puppet.FLOOR).PostConcat(SKMatrix.CreateTranslation(shift, 0));
        if (look.IsMirrored)
            placement = placement.PostConcat(SKMatrix.CreateScale(-1, 1, Puppet.MIDDLE, 0));
        Face = placement.MapPoint(puppet.Face);
        FaceScale = zoom * look.Build.Head;
        Neck = placement.MapPoint(puppet.Neck);
    }

    /// <summary>The middle of the face in the finished picture.</summary>
    public SKPoint Face { get; }

    /// <summary>A face is 214 high times this.</summary>
    public float FaceScale { get; }

    public SKPoint Neck { get; }

    /// <summary>Where body and weapon reach in the finished picture, without what floats around them.</summary>
    public SKRect Body => placement.MapRect(Measure(puppet, isBodyOnly: true));

    /// <param name="isBodyOnly">Leaves out what floats around the figure.</param>
    public void Draw(SKCanvas canvas, bool isBodyOnly = false)
    {
        canvas.Save();
        canvas.Concat(placement);
        puppet.Draw(new Paper(canvas), isBodyOnly);
        canvas.Restore();
    }

    /// <summary>Where body, weapon and what floats around them reach.</summary>
    static SKRect Measure(Puppet puppet, bool isBodyOnly = false)
    {
        int width = (WIDTH + 2 * MARGIN) / COARSE,
            height = (HEIGHT + 2 * MARGIN) / COARSE;
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale(1f / COARSE);
            canvas.Translate(MARGIN, MARGIN);
            puppet.Draw(new Paper(canvas), isBodyOnly);
        }
        var pixels = bitmap.GetPixelSpan();
        int left = width,
            top = height,
            right = 0,
            bottom = 0;
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                if (pixels[(y * width + x) * 4 + 3] < 60)
                    continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x + 1);
                top = Math.Min(top, y);
                bottom = Math.Max(bottom, y + 1);
            }
        }
        return new SKRect(left * COARSE - MARGIN, top * COARSE - MARGIN, right * COARSE - MARGIN, bottom * COARSE - MARGIN);
    }
}
