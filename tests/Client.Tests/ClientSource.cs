using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Orvane.Tests;

/// <summary>
/// The client's source as the compiler understands it, for tests that check how its parts refer to each other. ./test runs them in one
/// process, since the compiler takes seconds to get there.
/// </summary>
static class ClientSource
{
    static readonly Lazy<CSharpCompilation> compilation = new(() => Compile());

    public static CSharpCompilation Compilation => compilation.Value;

    /// <summary>The files of <c>src/Client</c>, each with its path from there.</summary>
    public static IEnumerable<SyntaxTree> Files => Compilation.SyntaxTrees.Where(tree => tree.FilePath != "");

    public static string Place(SyntaxNode node) =>
        $"{node.SyntaxTree.FilePath}:{node.GetLocation().GetLineSpan().StartLinePosition.Line + 1}";

    static CSharpCompilation Compile([CallerFilePath] string here = "")
    {
        string root = Path.GetFullPath(Path.Combine(here, "../../../src/Client"));
        var files = Directory
            .EnumerateFiles(root, "*.cs", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(root, path).Replace('\\', '/'))
            .Where(path => !path.StartsWith("obj/") && !path.StartsWith("bin/"))
            .Select(path => CSharpSyntaxTree.ParseText(File.ReadAllText(Path.Combine(root, path)), path: path));
        var usings = Directory
            .EnumerateFiles(Path.Combine(root, "obj"), "Client.GlobalUsings.g.cs", SearchOption.AllDirectories)
            .MaxBy(File.GetLastWriteTimeUtc)!;
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Where(path => Path.GetFileNameWithoutExtension(path) is not ("Client" or "Client.Tests" or "Gallery" or "Server"))
            .Select(path => MetadataReference.CreateFromFile(path));
        return CSharpCompilation.Create("Client", [.. files, CSharpSyntaxTree.ParseText(File.ReadAllText(usings))], libraries);
    }
}
