namespace Engine;

/// <summary>How object templates and data assets (clips, timelines and the like) stand in a bundle.</summary>
public static class TemplateAssets
{
    const string Template = "template",
        Data = "data";

    /// <summary>Adds an object tree. It comes out as a sleeping template, to be copied with Instantiate.</summary>
    /// <param name="known">The sprites, textures and templates that it uses, by their numbers in this bundle.</param>
    public static int AddTemplate(
        this BundleWriter writer,
        string name,
        GameObject root,
        IReadOnlyDictionary<object, int>? known = null,
        string? path = null
    )
    {
        var bytes = TemplateWriter.Write(root, known, out int[] uses);
        return writer.Add(Template, name, bytes, path, uses: uses);
    }

    public static int AddData(
        this BundleWriter writer,
        string name,
        Asset data,
        IReadOnlyDictionary<object, int>? known = null,
        string? path = null
    )
    {
        var bytes = TemplateWriter.Write(data, known, out int[] uses);
        return writer.Add(Data, name, bytes, path, uses: uses);
    }

    internal static void Register()
    {
        foreach (string kind in new[] { Template, Data })
            AssetKind.Register(
                kind,
                (_, data) => data.ToArray(),
                static (bytes, source) =>
                {
                    object made = TemplateReader.Read(source.Name, bytes, source.Used<object>);
                    if (made is GameObject thing)
                        thing.Name = source.Name;
                    else
                        ((Asset)made).Name = source.Name;
                    return made;
                }
            );
    }
}
