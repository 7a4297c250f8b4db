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

    /// <summary>Changes whenever one of these files of src/Content does, or a file below one of these folders.</summary>
    public static string KeyOf(params string[] places)
    {
        var found = files.Where(file => places.Any(place => file.File == place || file.File.StartsWith(place + "/"))).ToList();
        if (found.Count == 0)
            throw new ArgumentException($"No sources are known below {string.Join(", ", places)}. Name them in Content.csproj.");
        return Hash128.Of(Encoding.UTF8.GetBytes(string.Join('\n', found))).ToString();
    }
}
