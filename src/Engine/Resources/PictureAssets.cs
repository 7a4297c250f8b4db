using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How textures and the sprites cut from them stand in a bundle.</summary>
public static class PictureAssets
{
    const string Texture = "texture",
        Sprite = "sprite";

    /// <summary>A picture's size stands well within this.</summary>
    const int HEADER_LENGTH = 4096;

    /// <summary>Adds a PNG, WebP or JPEG file as a texture.</summary>
    /// <param name="isShared">It only serves the sprites that are cut from it.</param>
    public static int AddTexture(
        this BundleWriter writer,
        string name,
        ReadOnlySpan<byte> picture,
        Sampling sampling = Sampling.Smooth,
        Wrapping wrapping = Wrapping.Clamp,
        bool isShared = false,
        string? path = null
    ) => writer.Add(Texture, name, [(byte)sampling, (byte)wrapping, .. picture], path, isShared);

    /// <summary>Adds a sprite.</summary>
    /// <param name="texture">The number that <see cref="AddTexture"/> answered.</param>
    /// <param name="rect">Its place in the texture, from the lower left corner.</param>
    /// <param name="pivot">The middle when left out.</param>
    /// <param name="overhang">How far a shadow reaches beyond what an image fills, in pixels of the screen.</param>
    public static int AddSprite(
        this BundleWriter writer,
        string name,
        int texture,
        Rect rect,
        Border border = default,
        Vector2? pivot = null,
        float pixelsPerUnit = Engine.Sprite.DefaultPixelsPerUnit,
        float overhang = 0,
        string? path = null
    )
    {
        var middle = pivot ?? new Vector2(0.5f);
        ReadOnlySpan<float> values =
        [
            rect.X,
            rect.Y,
            rect.Width,
            rect.Height,
            border.Left,
            border.Bottom,
            border.Right,
            border.Top,
            middle.X,
            middle.Y,
            pixelsPerUnit,
            overhang,
        ];
        return writer.Add(Sprite, name, MemoryMarshal.AsBytes(values), path, uses: texture);
    }

    internal static void Register()
    {
        AssetKind.RegisterInParts(Texture, ReadTexture);
        AssetKind.Register(Sprite, (_, data) => MemoryMarshal.Cast<byte, float>(data.Span).ToArray(), MakeSprite);
    }

    static Texture ReadTexture(string name, AssetReader read)
    {
        var beginning = read(HEADER_LENGTH);
        var (sampling, wrapping) = ((Sampling)beginning.Span[0], (Wrapping)beginning.Span[1]);
        return Engine.Texture.Decode(beginning[2..], () => read(int.MaxValue)[2..], name, sampling, wrapping);
    }

    static Sprite MakeSprite(float[] values, AssetSource source) =>
        new(source.Name, source.Used<Texture>(), new Rect(values[0], values[1], values[2], values[3]))
        {
            Border = new Border(values[4], values[5], values[6], values[7]),
            Pivot = new Vector2(values[8], values[9]),
            PixelsPerUnit = values[10],
            Overhang = values[11],
        };
}
