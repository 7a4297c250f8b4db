/*
 * Turns assets that can't be written field by field into plain records and back. Each Form pairs
 * an asset type with a record type and the two conversions between them; For finds the form by the
 * asset's type, and TemplateReader fills a record and calls Make. Materials and fonts are
 * registered by the static constructor, further types through Register.
 */
namespace Engine;

/// <summary>Assets that are no plain fields are stored as a record that is: what writes them and what makes them again.</summary>
public static class StoredForms
{
    internal sealed record Form(Type Asset, Type Record, Func<Asset, object> Store, Func<object, Asset> Make);

    static readonly List<Form> forms = [];

    static StoredForms()
    {
        Register<Material, StoredMaterial>(StoredMaterial.Of, stored => stored.Make());
        Register<Font, StoredFont>(font => new StoredFont { Name = font.Name }, stored => stored.Make());
    }

    public static void Register<TAsset, TRecord>(Func<TAsset, TRecord> store, Func<TRecord, TAsset> make)
        where TAsset : Asset
        where TRecord : class, new() =>
        forms.Add(new Form(typeof(TAsset), typeof(TRecord), asset => store((TAsset)asset), record => make((TRecord)record)));

    /// <summary>
    /// The first form registered wins and also covers types derived from its asset type, so the
    /// form of a derived type must be registered before that of its base. Null means that the
    /// asset's own fields are used.
    /// </summary>
    internal static Form? For(Type asset) => forms.Find(form => form.Asset.IsAssignableFrom(asset));
}

/// <summary>A material as its shader's name and the values that were set.</summary>
sealed class StoredMaterial
{
    public sealed class Value
    {
        public string Name = "";
        public System.Numerics.Vector4[] Numbers = [];
        public Texture? Texture;
    }

    public string Name = "",
        Shader = "";
    public BlendMode Blend;
    public System.Numerics.Vector2 Offset,
        Scale;
    public List<Value> Values = [];

    public static StoredMaterial Of(Material material)
    {
        var stored = new StoredMaterial
        {
            Name = material.Name,
            Shader = material.Shader.Name,
            Blend = material.Blend,
            Offset = material.MainTextureOffset,
            Scale = material.MainTextureScale,
        };
        // A property with neither numbers nor a texture isn't stored. Values can thus stay empty,
        // which Make needs in order to answer Material.Default.
        foreach (var property in material.Shader.Properties)
        {
            var numbers = material.Values(property.Key);
            var texture = material.GetTexture(property.Key);
            if (numbers.Length > 0 || texture != null)
                stored.Values.Add(
                    new Value
                    {
                        Name = property.Key.Name,
                        Numbers = numbers.ToArray(),
                        Texture = texture,
                    }
                );
        }
        return stored;
    }

    public Material Make()
    {
        // The plain one is shared by everything, so that it is drawn together.
        if (Name == Material.Default.Name && Shader == Material.Default.Shader.Name && Values.Count == 0 && Blend == BlendMode.Normal)
            return Material.Default;
        var made = new Material(Shader)
        {
            Name = Name,
            Blend = Blend,
            MainTextureOffset = Offset,
            MainTextureScale = Scale,
        };
        // A texture wins over numbers: a value that holds both is set from its texture.
        foreach (var value in Values)
            if (value.Texture != null)
                made.Set(value.Name, value.Texture);
            else
                made.Set(value.Name, value.Numbers);
        return made;
    }
}

sealed class StoredFont
{
    public string Name = "";

    /// <summary>
    /// Picks one of the shared fonts instead of making one. A name other than those of Serif and
    /// Plain gives Sans.
    /// </summary>
    public Font Make() =>
        Name == Font.Serif.Name ? Font.Serif
        : Name == Font.Plain.Name ? Font.Plain
        : Font.Sans;
}
