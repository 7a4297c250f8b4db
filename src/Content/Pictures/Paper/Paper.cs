using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The one way anything is drawn: sheets of paper laid upon one another under a light from the upper left.</summary>
public class Paper(SKCanvas canvas)
{
    /// <summary>Where the light pushes shadows on the finished picture.</summary>
    static readonly SKPoint away = new(0.45f, 1);

    static readonly SKColor shadow = new(40, 12, 40),
        lit = new(255, 246, 220),
        dark = new(50, 14, 46);

    public SKCanvas Canvas => canvas;

    /// <summary>Lays a sheet with its lit edge, dark edge and soft shadow.</summary>
    /// <param name="lift">How far it stands above what lies below: the reach of its shadow, 0 for none.</param>
    /// <param name="edge">Thickness of the card, 0 for none.</param>
    /// <param name="light">How much the colour changes from the lit to the far end.</param>
    public virtual void Lay(SKPath shape, Stock stock, float lift = 6, float edge = 1.5f, float light = 0.13f)
    {
        var area = shape.Bounds;
        if (area.Width < 0.5f && area.Height < 0.5f || canvas.QuickReject(SKRect.Inflate(area, lift * 3 + 2, lift * 3 + 2)))
            return;
        if (stock.Opacity < 1)
        {
            LayGlass(shape, stock, lift, edge);
            return;
        }
        if (lift > 0)
            Cast(shape, lift);
        using var paint = new SKPaint { IsAntialias = true };
        var down = Down();
        using (var surface = Surface(stock, area, down, light))
        {
            paint.Shader = surface;
            canvas.DrawPath(shape, paint);
            if (stock.Pattern != Pattern.None && stock.Foil == Foil.None)
            {
                using var print = Prints.Shader(stock.Pattern, stock.Print, stock.Scale);
                paint.Shader = print;
                canvas.DrawPath(shape, paint);
            }
            paint.Shader = null;
        }
        if (edge > 0)
        {
            canvas.Save();
            canvas.ClipPath(shape, SKClipOperation.Intersect, true);
            DrawOutside(shape, down.Times(edge), lit.Fade(stock.Foil == Foil.None ? 0.55f : 0.9f), paint);
            DrawOutside(shape, down.Times(-edge), dark.Fade(0.28f), paint);
            canvas.Restore();
        }
    }

    /// <summary>Lays a sheet upon a slightly larger one, whose border shows all around.</summary>
    public virtual void Trim(SKPath shape, Stock stock, Stock border, float width = 3, float lift = 6)
    {
        using var larger = shape.Grown(width);
        using var rim = stock.Opacity < 1 ? larger.Op(shape, SKPathOp.Difference) : null;
        Lay(rim ?? larger, border, lift);
        Lay(shape, stock, 1.6f);
    }

    /// <summary>A scrap without thickness, for the small parts of faces and icons.</summary>
    public virtual void Flat(SKPath shape, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(shape, paint);
    }

    public virtual void Line(SKPath curve, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(curve, paint);
    }

    /// <summary>Only the shadow of a sheet.</summary>
    public void Cast(SKPath shape, float lift, float strength = 0.42f)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, lift * 0.62f + 0.3f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = shadow.Fade(strength),
            MaskFilter = blur,
        };
        var fall = Down().Times(lift * 0.85f);
        canvas.Save();
        canvas.Translate(fall.X, fall.Y);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>Until the end of the using block, 0,0 lies here: <c>using (paper.At(90, 40, turn: 15)) { ... }</c>.</summary>
    public Placed At(float x, float y, float scale = 1, float turn = 0, bool isMirrored = false)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(isMirrored ? -scale : scale, scale);
        return new Placed(canvas);
    }

    /// <summary>Until the end of the using block, only what lies inside the shape is drawn.</summary>
    public Placed Within(SKPath shape)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        return new Placed(canvas);
    }

    /// <summary>Undoes a placement at the end of its using block.</summary>
    public readonly ref struct Placed(SKCanvas canvas)
    {
        public void Dispose() => canvas.Restore();
    }

    void LayGlass(SKPath shape, Stock stock, float lift, float edge)
    {
        var (color, opacity, area) = (stock.Color, stock.Opacity, shape.Bounds);
        if (lift > 0)
            Cast(shape, lift, 0.42f * opacity);
        using var sheen = SKShader.CreateLinearGradient(
            new SKPoint(area.Left, area.Top),
            new SKPoint(area.Right, area.Bottom),
            [
                color.Lit(0.6f).Fade(opacity * 1.2f),
                color.Fade(opacity),
                color.Lit(0.35f).Fade(opacity * 0.75f),
                color.Fade(opacity * 1.15f),
            ],
            [0, 0.35f, 0.55f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { IsAntialias = true, Shader = sheen };
        canvas.DrawPath(shape, paint);
        paint.Shader = null;
        using (Within(shape))
        {
            var down = Down();
            DrawOutside(shape, down.Times(edge), lit.Fade(0.85f), paint);
            DrawOutside(shape, down.Times(-edge), color.Shade(0.3f).Fade(0.6f), paint);
        }
    }

    /// <summary>Away from the light in the coordinates of the moment: a turned or mirrored sheet is lit from the same side as all others.</summary>
    SKPoint Down()
    {
        var placed = canvas.TotalMatrix;
        float size = placed.ScaleX * placed.ScaleY - placed.SkewX * placed.SkewY;
        if (Math.Abs(size) < 1e-6f)
            return default;
        float scale = MathF.Sqrt(Math.Abs(size));
        return new SKPoint(placed.ScaleY * away.X - placed.SkewX * away.Y, placed.ScaleX * away.Y - placed.SkewY * away.X).Times(
            scale / size
        );
    }

    static SKShader Surface(Stock stock, SKRect area, SKPoint down, float light)
    {
        if (stock.Foil != Foil.None)
            return Texture.Of(stock.Foil, area);
        var color = stock.Color;
        var middle = new SKPoint(area.MidX, area.MidY);
        var half = down.Times((Math.Abs(down.X) * area.Width + Math.Abs(down.Y) * area.Height) / 2 / Math.Max(0.01f, down.LengthSquared));
        return SKShader.CreateLinearGradient(
            middle - half,
            middle + half,
            [color.Lit(light), color, color.Fall(light * 0.9f)],
            [0, 0.45f, 1],
            SKShaderTileMode.Clamp
        );
    }

    void DrawOutside(SKPath shape, SKPoint edge, SKColor color, SKPaint paint)
    {
        using var moved = shape.Moved(edge.X, edge.Y);
        moved.FillType = moved.FillType == SKPathFillType.EvenOdd ? SKPathFillType.InverseEvenOdd : SKPathFillType.InverseWinding;
        paint.Color = color;
        canvas.DrawPath(moved, paint);
    }
}
