using System.Numerics;

namespace Engine;

/// <summary>How a drawn colour meets the one below it.</summary>
public enum BlendMode
{
    Normal,
    Additive,
    Multiply,
    Replace,
}

/// <summary>
/// A shader with its values. A shader's own class gives them names:
/// <code>sealed class FlashMaterial() : Material("Flash") { public float Amount { set => Set("amount", value); } }</code>
/// </summary>
public class Material : Asset
{
    static readonly ShaderProperty mainColor = "_Color",
        mainTexture = "_MainTex";

    readonly Dictionary<int, Vector4[]> values = [];
    readonly Dictionary<int, Texture> textures = [];

    /// <summary>What sprites and images without a material of their own are drawn with.</summary>
    public static Material Default { get; } = new(Shader.Sprite) { Name = "Sprite" };

    public Shader Shader { get; }

    /// <summary>The renderer whose private copy this is.</summary>
    internal Renderer? Owner { get; set; }

    public BlendMode Blend { get; set; }

    /// <summary>Shift and scale of the main texture; it takes a repeating one to show more than the picture's edge.</summary>
    public Vector2 MainTextureOffset { get; set; }
    public Vector2 MainTextureScale { get; set; } = Vector2.One;

    public Material(Shader shader) => (Shader, Name) = (shader, shader.Name);

    /// <summary>A shader that doesn't exist is logged once, and the plain one takes its place.</summary>
    public Material(string shader)
        : this(Shader.Find(shader) ?? Missing(shader)) { }

    /// <summary>A copy of its own, with the same name.</summary>
    public Material(Material original)
    {
        (Shader, Name, Blend) = (original.Shader, original.Name, original.Blend);
        (MainTextureOffset, MainTextureScale) = (original.MainTextureOffset, original.MainTextureScale);
        foreach (var (id, value) in original.values)
            values[id] = [.. value];
        foreach (var (id, texture) in original.textures)
            textures[id] = texture;
    }

    public Color Color
    {
        get => GetColor(mainColor);
        set => Set(mainColor, value);
    }

    /// <summary>Replaces the texture of the sprite that is drawn; none leaves it.</summary>
    public Texture? MainTexture
    {
        get => GetTexture(mainTexture);
        set => Set(mainTexture, value);
    }

    public void Set(ShaderProperty property, float value) => Slot(property, 1)[0] = new Vector4(value, 0, 0, 0);

    public void Set(ShaderProperty property, Vector2 value) => Slot(property, 1)[0] = new Vector4(value, 0, 0);

    public void Set(ShaderProperty property, Vector4 value) => Slot(property, 1)[0] = value;

    public void Set(ShaderProperty property, Color value) => Slot(property, 1)[0] = new Vector4(value.R, value.G, value.B, value.A);

    public void Set(ShaderProperty property, Texture? value)
    {
        if (value is null)
            textures.Remove(property.Id);
        else
            textures[property.Id] = value;
    }

    public void Set(ShaderProperty property, ReadOnlySpan<float> array)
    {
        var slot = Slot(property, array.Length);
        for (int i = 0; i < array.Length; i++)
            slot[i] = new Vector4(array[i], 0, 0, 0);
    }

    public void Set(ShaderProperty property, ReadOnlySpan<Vector4> array) => array.CopyTo(Slot(property, array.Length));

    public float GetFloat(ShaderProperty property) => GetVector(property).X;

    public Vector4 GetVector(ShaderProperty property)
    {
        if (values.TryGetValue(property.Id, out var value))
            return value[0];
        foreach (var known in Shader.Properties)
            if (known.Key == property)
                return known.Default;
        return Vector4.Zero;
    }

    public Color GetColor(ShaderProperty property)
    {
        var value = GetVector(property);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public Texture? GetTexture(ShaderProperty property) => textures.GetValueOrDefault(property.Id);

    internal ReadOnlySpan<Vector4> Values(ShaderProperty property) => values.GetValueOrDefault(property.Id);

    Vector4[] Slot(ShaderProperty property, int length)
    {
        if (values.TryGetValue(property.Id, out var slot) && slot.Length >= length)
            return slot;
        return values[property.Id] = new Vector4[length];
    }

    static Shader Missing(string name)
    {
        Log.Warning($"Shader \"{name}\" does not exist; the plain sprite shader is used. Add Shaders/{name}.frag or correct the name.");
        return Shader.Sprite;
    }
}
