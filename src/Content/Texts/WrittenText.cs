namespace Orvane.Content;

/// <summary>Texts that are written in files of their own; the program carries them.</summary>
public static class WrittenText
{
    public static string Read(string name)
    {
        using var stream = typeof(WrittenText).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"There is no text \"{name}\" below src/Content/Texts.");
        return new StreamReader(stream).ReadToEnd();
    }

    /// <summary>The names of all texts in a folder.</summary>
    public static IEnumerable<string> In(string folder) =>
        typeof(WrittenText).Assembly.GetManifestResourceNames().Where(name => name.StartsWith(folder + "/")).Order(StringComparer.Ordinal);
}
