using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Tests;

/// <summary>Finds the screens that show something of the game's day and don't renew it, by the symbols that the compiler resolves.</summary>
public class RenewalTests
{
    /// <summary>The answers of the server that hold something of a day: what is open, free, or left of a limit.</summary>
    static readonly string[] answers =
    [
        nameof(DailyShopListResult),
        nameof(EventShopListResult),
        nameof(ExpeditionList),
        nameof(GachaList),
        nameof(HomeResult),
        nameof(MissionList),
        nameof(PresentBoxList),
        nameof(QuestInfoResult),
        nameof(ShopProductList),
        nameof(TrialInfoResult),
    ];

    /// <summary>What quests cost and bring while a campaign runs, which ends with a day, too.</summary>
    static readonly string[] campaigns =
    [
        nameof(Area.CampaignEffectIds),
        nameof(QuestUtil.CampaignEffectsOf),
        nameof(QuestUtil.StaminaNow),
    ];

    /// <summary>Screens that read any of this, and have nothing to renew.</summary>
    static readonly string[] exceptions =
    [
        // Its view opens anew, and the pane with it.
        "QuestMapPane",
        // They show a draw that was made, and the rates of a gacha.
        "GachaAnimationPane",
        "GachaResultPane",
        "GachaStyleDetailsPane",
        // Only asks who is away.
        "ExpeditionCharacterSelectionPane",
        // A battle goes on over the end of a day. What follows it asks anew.
        "BattleTopView",
        // Its retry compares the price when it is pressed.
        "ResultDialog",
    ];

    static readonly Compilation client = ClientSource.Compilation;

    [Fact, Trait("Job", "source")]
    public void A_screen_that_shows_something_of_the_day_renews_it()
    {
        var readers = ReadersOfAnswers().Where(IsScreen).ToList();
        Assert.Empty(exceptions.Except(readers.Select(type => type.Name)));
        var faults = readers.Where(type => !exceptions.Contains(type.Name) && !Renews(type)).ToList();
        Assert.True(
            faults.Count == 0,
            $"These screens read what changes with the day. Say in OnNewDay how they are renewed:\n{string.Join('\n', faults.Select(type => type.Name))}"
        );
    }

    static bool IsScreen(INamedTypeSymbol type) => Bases(type).Any(one => one.Name == nameof(ScreenBase));

    static bool Renews(INamedTypeSymbol screen) =>
        Bases(screen).TakeWhile(type => type.Name != nameof(ScreenBase)).Any(type => type.GetMembers("OnNewDay").Length > 0);

    static IEnumerable<INamedTypeSymbol> Bases(INamedTypeSymbol type)
    {
        for (var one = type; one != null; one = one.BaseType)
            yield return one;
    }

    /// <summary>All classes that read an answer from its store, themselves or through the parts that they are made of.</summary>
    static HashSet<INamedTypeSymbol> ReadersOfAnswers()
    {
        var readers = new HashSet<INamedTypeSymbol>(SymbolEqualityComparer.Default);
        INamedTypeSymbol[] ofCampaigns =
        [
            .. new[] { typeof(Area), typeof(QuestUtil) }.Select(type => client.GetTypeByMetadataName(type.FullName!)!),
        ];
        var wanted = client
            .GetSymbolsWithName(_ => true, SymbolFilter.Member)
            .Where(HoldsAnswer)
            .Concat(ofCampaigns.SelectMany(type => campaigns.SelectMany(name => type.GetMembers(name))))
            .ToList();
        while (wanted.Count > 0)
            wanted = [.. UsersOf(wanted).Where(readers.Add).Where(type => !IsScreen(type))];
        return readers;
    }

    static bool HoldsAnswer(ISymbol member) =>
        member.ContainingType.BaseType?.Name == "StoreBase"
        && member is IPropertySymbol { Type: INamedTypeSymbol type }
        && type.TypeArguments.Prepend(type).Any(one => answers.Contains(one.Name));

    /// <summary>The outermost classes in whose source one of these symbols stands.</summary>
    static IEnumerable<INamedTypeSymbol> UsersOf(List<ISymbol> wanted)
    {
        var names = wanted.Select(symbol => symbol.Name).ToHashSet();
        foreach (var tree in ClientSource.Files.Where(tree => tree.FilePath.Split('/')[0] is not ("State" or "Play")))
        {
            // Resolving every name takes long.
            var uses = tree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>().Where(name => names.Contains(name.Identifier.Text));
            var model = client.GetSemanticModel(tree);
            foreach (var use in uses)
                if (
                    model.GetSymbolInfo(use).Symbol is { } found
                    // An extension method that is called like a member is a symbol of its own.
                    && ((found as IMethodSymbol)?.ReducedFrom ?? found) is var symbol
                    && wanted.Contains(symbol, SymbolEqualityComparer.Default)
                    && use.Ancestors().OfType<TypeDeclarationSyntax>().LastOrDefault() is { } user
                )
                    yield return (INamedTypeSymbol)model.GetDeclaredSymbol(user)!;
        }
    }
}
