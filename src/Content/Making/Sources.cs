using System.Reflection;
using System.Text;

namespace Orvane.Content.Making;

/// <summary>The generator's own code, as far as costly things are made by it.</summary>
public static class Sources
{
    const string Mark = "source ";

    static readonly (string File, string? Hash)[] files =
    [
        .. typeof(Sources)
            .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Where(data => data.Key.StartsWith(Mark))
            .Select(data => (data.Key[Mark.Length..].Replace('\\', '/'), data.Value))
            .OrderBy(pair => pair.Item1, StringComparer.Ordinal),
    ];

    /// <summary>Changes whenever a file below one of these folders of src/Content does.</summary>
    public static string KeyOf(params string[] folders)
    {
        var found = files.Where(file => folders.Any(folder => file.File.StartsWith(folder + "/"))).ToList();
        if (found.Count == 0)
            throw new ArgumentException($"No sources are known below {string.Join(", ", folders)}. Name them in Content.csproj.");
        return Hash128.Of(Encoding.UTF8.GetBytes(string.Join('\n', found))).ToString();
    }
}
