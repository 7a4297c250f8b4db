using System.Numerics;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>One texture that the generator draws, and the sprites cut from it.</summary>
/// <param name="Bundle">The bundle that carries it ("texture/weapon/501300100"), or "built-in/" and a resource path's folder.</param>
/// <param name="Draw">Draws into a clear canvas of the given size, y downwards.</param>
/// <param name="Cuts">The sprites in it; their names are the asset names.</param>
public sealed record Sheet(string Bundle, int Width, int Height, Action<SKCanvas> Draw, params Cut[] Cuts)
{
    /// <summary>A texture that is one sprite.</summary>
    public static Sheet Single(string bundle, string name, int width, int height, Action<SKCanvas> draw, Border border = default) =>
        new(bundle, width, height, draw, new Cut(name, SKRectI.Create(width, height), border));

    /// <summary>Palette indices or look-up colours: no smoothing, no compression, exact values.</summary>
    public bool IsExact { get; init; }

    /// <summary>Delivered as the texture itself, under the name of its one cut: masks that shaders read.</summary>
    public bool IsTexture { get; init; }
}

/// <summary>A named part of a texture.</summary>
public sealed record Cut(string Name, SKRectI Area, Border Border = default)
{
    /// <summary>The point that stands at the object's place, counted from the lower left corner; the middle when left out.</summary>
    public Vector2? Pivot { get; init; }
}

/// <summary>The edges of a nine-slice that keep their size, in pixels; all 0 for a plain sprite.</summary>
public readonly record struct Border(int Left, int Top, int Right, int Bottom)
{
    public static Border All(int edge) => new(edge, edge, edge, edge);
}
