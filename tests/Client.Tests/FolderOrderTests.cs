using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Orvane.Tests;

/// <summary>Holds the order of the client's folders that ARCHITECTURE.md describes, by the symbols that the compiler resolves.</summary>
public class FolderOrderTests
{
    /// <summary>From the bottom up. Folders of one level may use each other.</summary>
    static readonly string[] levels =
    [
        "Platform",
        "Core",
        "Data",
        "Api",
        "State",
        "Ui Screens SortFilter Actor Effect",
        "Title Home Party Quest Battle Story Gacha Smith Shop Dojo Tutorial",
        "Boot Play",
    ];

    /// <summary>What a folder may use although it stands higher: single types, or a whole folder.</summary>
    static readonly (string Folder, string Uses)[] exceptions =
    [
        // The bars lead to the features: the footer's tabs to their views, the header's buttons to the shops.
        ("Screens/Bars", "HomeView PartyView DojoView SmithView GachaView ShopView ShopHelper"),
        // Figures and skill effects act on the battle that they are part of.
        ("Actor", "BattleActorAbstract"),
        ("Effect", "BattleActorAbstract BattleCharaManager"),
    ];

    [Fact, Trait("Job", "source")]
    public void A_folder_uses_no_folder_above_it()
    {
        var faults = UpwardUses().Where(use => !IsExcepted(use)).ToList();
        Assert.True(
            faults.Count == 0,
            "Move the type down, or let the higher folder hand in what is needed:\n"
                + string.Join('\n', faults.Select(use => $"{use.Place} uses {use.Type} of {use.To}").Distinct().Order())
        );
    }

    sealed record Use(string Place, string To, string Type);

    static bool IsExcepted(Use use) =>
        exceptions.Any(one => use.Place.StartsWith(one.Folder + "/") && one.Uses.Split(' ').Intersect([use.To, use.Type]).Any());

    static List<Use> UpwardUses()
    {
        // Resolving every name takes long; only those are resolved that a higher folder declares.
        var declared = ClientSource
            .Files.SelectMany(tree => DeclaredNames(tree).Select(name => (name, tree)))
            .ToLookup(one => one.name, one => Level(one.tree));
        var uses = new List<Use>();
        foreach (var tree in ClientSource.Files)
        {
            var model = ClientSource.Compilation.GetSemanticModel(tree);
            int own = Level(tree);
            foreach (var name in tree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>())
            {
                string text = name.Identifier.Text;
                if (!declared[text].Concat(declared[text + "Attribute"]).Any(level => level > own))
                    continue;
                var info = model.GetSymbolInfo(name);
                var symbol = info.Symbol ?? info.CandidateSymbols.FirstOrDefault();
                if (symbol is INamespaceSymbol || symbol?.Locations.FirstOrDefault()?.SourceTree is not { } source || Level(source) <= own)
                    continue;
                while (symbol.ContainingType != null)
                    symbol = symbol.ContainingType;
                uses.Add(new Use(ClientSource.Place(name), Folder(source), symbol.Name));
            }
        }
        return uses;
    }

    /// <summary>Types and extension methods: what can be reached without naming another type first.</summary>
    static IEnumerable<string> DeclaredNames(SyntaxTree tree) =>
        tree.GetRoot()
            .DescendantNodes(node => node is not BaseMethodDeclarationSyntax)
            .Select(node =>
                node switch
                {
                    BaseTypeDeclarationSyntax type => type.Identifier.Text,
                    DelegateDeclarationSyntax type => type.Identifier.Text,
                    MethodDeclarationSyntax { ParameterList.Parameters: [var first, ..] } method
                        when first.Modifiers.Any(SyntaxKind.ThisKeyword) => method.Identifier.Text,
                    _ => null,
                }
            )
            .OfType<string>();

    static string Folder(SyntaxTree tree) => tree.FilePath.Split('/')[0];

    static int Level(SyntaxTree tree) =>
        Array.FindIndex(levels, level => level.Split(' ').Contains(Folder(tree))) is >= 0 and var index
            ? index
            : throw new InvalidOperationException($"{tree.FilePath} is in a folder that has no level. Add it here and in ARCHITECTURE.md.");
}
