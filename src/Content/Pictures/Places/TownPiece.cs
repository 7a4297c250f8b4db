using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A drawn part of the town, in pixels of the 720 x 1280 screen. 0,0 is where it stands or hangs.</summary>
sealed record TownPiece(string Name, SKRect Area, Action<Paper> Draw)
{
    /// <summary>Pixels of the picture to one of the screen: near things are sharp on large windows, far ones may be soft.</summary>
    public float Density { get; init; } = 1.5f;

    /// <summary>Swings around the point where it hangs; others have their middle for a pivot.</summary>
    public bool IsHanging { get; init; }

    /// <summary>Goes on beyond its edges, for skies that pass by.</summary>
    public bool IsRepeated { get; init; }

    /// <summary>Without fibres, because it is stretched too far for them.</summary>
    public bool IsBare { get; init; }

    public Sheet Sheet =>
        new(
            Town.Folder,
            (int)(Area.Width * Density),
            (int)(Area.Height * Density),
            canvas =>
            {
                canvas.Scale(Density);
                canvas.Translate(-Area.Left, -Area.Top);
                Draw(new Paper(canvas));
            },
            new Cut(Name, SKRectI.Create((int)(Area.Width * Density), (int)(Area.Height * Density)))
        )
        {
            IsExact = IsBare,
        };

    public static TownPiece Of(string name, float left, float top, float right, float bottom, Action<Paper> draw) =>
        new(name, new SKRect(left, top, right, bottom), draw);
}
