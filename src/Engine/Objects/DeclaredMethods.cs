using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>
/// Lists the methods that types declare. Asked for them, a type would also describe all that it inherits, and keep that for as long as
/// one of its fields is known: of a thousand components, each with a hundred inherited methods, that is many megabytes.
/// </summary>
static unsafe class DeclaredMethods
{
    static readonly ConcurrentDictionary<Assembly, MetadataReader> readers = [];

    /// <summary>Constructors too, static ones included.</summary>
    public static IEnumerable<MethodBase> Of(Type type)
    {
        if (MetadataTokens.EntityHandle(type.MetadataToken) is not { Kind: HandleKind.TypeDefinition, IsNil: false } definition)
            yield break;
        var module = type.Module.ModuleHandle;
        foreach (var method in readers.GetOrAdd(type.Assembly, Open).GetTypeDefinition((TypeDefinitionHandle)definition).GetMethods())
            yield return MethodBase.GetMethodFromHandle(module.ResolveMethodHandle(MetadataTokens.GetToken(method)), type.TypeHandle)!;
    }

    static MetadataReader Open(Assembly assembly) =>
        assembly.TryGetRawMetadata(out byte* start, out int length)
            ? new MetadataReader(start, length)
            : throw new ArgumentException($"{assembly.GetName().Name} has no metadata to read: its types were emitted.");
}
