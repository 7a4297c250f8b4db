using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>A card with a name on it, for a picture that nobody has drawn yet.</summary>
static class PlainPicture
{
    static readonly SKColor[] grounds = [new(0xFFEADBC0), new(0xFFCFE0DC), new(0xFFE9C9C4), new(0xFFD9CDE4), new(0xFFE8D9A8)];

    public static Sheet Of(Need need) => Sheet.Single(need.Bundle, need.Name, need.Width, need.Height, canvas =>
    {
        float edge = Math.Min(need.Width, need.Height) * 0.06f;
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF5B2A4A) };
        canvas.DrawRoundRect(SKRect.Create(need.Width, need.Height), edge, edge, paint);
        paint.Color = grounds[Math.Abs(need.For.Sum(letter => letter)) % grounds.Length];
        canvas.DrawRoundRect(new SKRect(edge * 0.6f, edge * 0.6f, need.Width - edge * 0.6f, need.Height - edge * 0.6f), edge, edge, paint);
        var stock = new Stock(new SKColor(0xFF5B2A4A));
        float size = Math.Min(need.Height * 0.3f, need.Width * 0.8f / Math.Max(need.For.Length, 2));
        new Paper(canvas).Write(need.For, need.Width / 2f, need.Height / 2f + size * 0.35f, size, stock, align: 0.5f, widest: need.Width * 0.86f);
    });
}
