using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// A fragment shader by its name: "Orvane/Blur" is the file Shaders/Orvane/Blur.frag. Its uniforms are its properties,
/// with the defaults written beside them. The file has a function "vec4 paint()" that returns a premultiplied colour.
/// </summary>
public sealed partial class Shader
{
    const string Folder = "Shaders/";
    static readonly ConcurrentDictionary<string, Shader?> known = new();

    public static Shader Sprite { get; } = Find("Sprite")!;

    public string Name { get; }
    internal string Source { get; }
    public IReadOnlyList<Property> Properties { get; }

    /// <summary>The compiled programs, without and with a mask; made at the first use.</summary>
    internal ShaderProgram?[] Programs { get; } = new ShaderProgram?[2];

    public readonly record struct Property(ShaderProperty Key, string Type, int Length, Vector4 Default)
    {
        public bool IsTexture => Type == "sampler2D";
    }

    public Shader(string name, string source)
    {
        (Name, Source) = (name, source);
        Properties = [.. UniformLine().Matches(source).Select(Read)];
    }

    /// <summary>The engine's own shader of this name, or none.</summary>
    public static Shader? Find(string name) =>
        known.GetOrAdd(name, static name => ReadFile(name + ".frag") is { } source ? new Shader(name, source) : null);

    public static IEnumerable<string> AllNames =>
        typeof(Shader)
            .Assembly.GetManifestResourceNames()
            .Where(file => file.StartsWith(Folder) && file.EndsWith(".frag"))
            .Select(file => file[Folder.Length..^".frag".Length].Replace('\\', '/'))
            .Order(StringComparer.Ordinal);

    public bool Has(ShaderProperty property) => Properties.Any(p => p.Key == property);

    internal static string? ReadFile(string name)
    {
        using var stream = typeof(Shader).Assembly.GetManifestResourceStream(Folder + name);
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }

    static Property Read(Match line)
    {
        var value = Vector4.Zero;
        var numbers = line.Groups["value"].Value.Split(',', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < numbers.Length; i++)
            value[i] = float.Parse(numbers[i], CultureInfo.InvariantCulture);
        int length = line.Groups["length"] is { Success: true } group ? int.Parse(group.Value, CultureInfo.InvariantCulture) : 1;
        return new Property(new ShaderProperty(line.Groups["name"].Value), line.Groups["type"].Value, length, value);
    }

    [GeneratedRegex(
        @"^uniform (?<type>float|vec2|vec3|vec4|sampler2D) (?<name>\w+)(\[(?<length>\d+)\])?( = (vec\d\()?(?<value>[-\d., ]+)\)?)?;",
        RegexOptions.Multiline
    )]
    private static partial Regex UniformLine();
}
