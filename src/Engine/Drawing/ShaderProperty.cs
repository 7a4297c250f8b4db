/*
 * Turns each distinct name into a number under a lock, so that keys compare by Id alone. Ids
 * follow the order of first use, so they mean nothing outside the running process.
 */
namespace Engine;

/// <summary>A shader property's name as a number, looked up once: "_Factor", "_LUTTex".</summary>
public readonly record struct ShaderProperty
{
    static readonly Dictionary<string, int> ids = [];
    /// <summary>
    /// An Id is an index here. Entry 0 is taken beforehand, so no named key equals a default one.
    /// </summary>
    static readonly List<string> names = [""];

    public int Id { get; }

    public ShaderProperty(string name)
    {
        lock (ids)
        {
            if (!ids.TryGetValue(name, out int id))
            {
                ids[name] = id = names.Count;
                names.Add(name);
            }
            Id = id;
        }
    }

    public string Name
    {
        get
        {
            lock (ids)
                return names[Id];
        }
    }

    public static implicit operator ShaderProperty(string name) => new(name);

    public override string ToString() => Name;
}
