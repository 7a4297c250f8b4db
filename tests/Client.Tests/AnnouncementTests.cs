/*
 * Reads the client's source through the compiler and follows each handler name from the call that
 * writes it to the stores that listen. Announcements starts at the Trigger methods of ActionBase
 * and works outwards through methods that pass a name on, keeping track of the argument types on
 * the way. Fault then compares each result with the handlers of the listening stores, which
 * Listeners collects from the calls of ListenTo. The test gathers the faults first and reports
 * them together.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Operations;
using Orvane.Flux;

namespace Orvane.Tests;

/// <summary>
/// An action announces by the name of a handler, which the dispatcher looks up while the game runs. What the compiler can't see there
/// is checked here: that a store hears the announcement, and that its handler takes the arguments.
/// </summary>
public class AnnouncementTests
{
    /// <summary>Outcomes that only the caller waits for, by its listener.</summary>
    static readonly string[] unheard = ["SmithAction's OnSellEquipment", "SmithAction's OnSynthesizeEvolutionMaterials"];

    [Fact, Trait("Job", "source")]
    public void Each_announcement_reaches_a_store_that_can_take_it()
    {
        var announcements = Announcements().ToList();
        Assert.NotEmpty(announcements);
        // One call can be reached by more than one path, so equal messages are merged.
        var faults = announcements
            .Select(one => Fault(one) is { } fault ? $"{one.Place}: {fault}" : null)
            .OfType<string>()
            .Distinct()
            .ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults.Order()));
        // An entry of the list that no longer matches an announcement fails here, and Fault
        // rejects one that has found a handler, so the list can't go stale either way.
        Assert.Empty(unheard.Except(announcements.Select(one => one.ToString())));
    }

    /// <summary>An argument of a handler: its type, or the parameter that passes it on.</summary>
    sealed record Argument(ITypeSymbol? Type, IParameterSymbol? Parameter = null);

    /// <summary>A method that takes a handler's name, and with what arguments it announces it.</summary>
    sealed record Announcer(IParameterSymbol Handler, IReadOnlyList<Argument>? Arguments);

    /// <summary>
    /// Action is the type of the object the call is made on. The text from ToString is also the key
    /// that is looked up in the list of unheard outcomes, so changing its form means changing that
    /// list.
    /// </summary>
    sealed record Announcement(string Place, ITypeSymbol Action, string Handler, bool IsNamed, IReadOnlyList<Argument> Arguments)
    {
        public override string ToString() => $"{Action.Name}'s {Handler}";
    }

    static string? Fault(Announcement one)
    {
        // An action that no store listens to gives an empty sequence here and not an exception, so
        // it ends in the message about a missing handler.
        var handlers = Listeners[one.Action.Name].Select(store => Handler(store, one.Handler)).OfType<IMethodSymbol>().ToList();
        if (unheard.Contains(one.ToString()))
            return handlers.Count == 0 ? null : $"{one} is heard by now. Take it off the list in {nameof(AnnouncementTests)}.";
        if (handlers.Count == 0)
            return $"No store handles {one}. Add a public method of that name to a store that listens to it.";
        if (!one.IsNamed)
            return $"Write nameof({handlers[0].ContainingType.Name}.{one.Handler}) in place of a text, so that the compiler checks the name.";
        // All stores that have the handler must be able to take the arguments; the first one that
        // can't is named.
        return handlers.Find(handler => !Takes(handler, one.Arguments)) is { } misfit
            ? $"{misfit.ContainingType.Name}.{misfit.Name} takes ({Types(misfit.Parameters.Select(each => each.Type))}), "
                + $"and {one.Action.Name} announces it with ({Types(one.Arguments.Select(each => each.Type))})."
            : null;
    }

    static string Types(IEnumerable<ITypeSymbol?> types) =>
        string.Join(", ", types.Select(type => type?.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat) ?? "null"));

    /// <summary>The stores that listen to each action, by the action's name.</summary>
    static ILookup<string, INamedTypeSymbol> Listeners { get; } =
        Calls("ListenTo").ToLookup(call => call.TargetMethod.TypeArguments[0].Name, call => (INamedTypeSymbol)call.Instance!.Type!);

    /// <summary>
    /// GetMembers returns only what a type declares itself, so the base types are searched one by
    /// one. The most derived public method of that name wins.
    /// </summary>
    static IMethodSymbol? Handler(INamedTypeSymbol store, string name)
    {
        for (var type = store; type != null; type = type.BaseType)
            if (
                type.GetMembers(name).OfType<IMethodSymbol>().FirstOrDefault(each => each.DeclaredAccessibility == Accessibility.Public) is
                { } found
            )
                return found;
        return null;
    }

    /// <summary>
    /// The counts are compared first because Zip stops at the shorter list. Optional parameters
    /// count as well, so a handler with one must still be given it.
    /// </summary>
    static bool Takes(IMethodSymbol handler, IReadOnlyList<Argument> arguments) =>
        handler.Parameters.Length == arguments.Count
        && handler.Parameters.Zip(arguments).All(pair => Fits(pair.Second.Type, pair.First.Type));

    /// <summary>
    /// An argument without a type is a null literal, which fits a reference type or a nullable
    /// value type. Others need an implicit conversion that is built in: int fits object, but a
    /// conversion defined by a user doesn't count.
    /// </summary>
    static bool Fits(ITypeSymbol? argument, ITypeSymbol parameter) =>
        argument == null
            ? !parameter.IsValueType || parameter.OriginalDefinition.SpecialType == SpecialType.System_Nullable_T
            : ClientSource.Compilation.ClassifyConversion(argument, parameter) is { IsImplicit: true, IsUserDefined: false };

    /// <summary>
    /// Begins with the methods that announce, and goes on with all that hand their own parameter to one of them, until the names of the
    /// handlers are found.
    /// </summary>
    static IEnumerable<Announcement> Announcements()
    {
        // A Trigger with the name alone announces no arguments. For the others null means that the
        // arguments are still unknown and have to be read from each call.
        var found = ClientSource
            .Compilation.GetTypeByMetadataName(typeof(ActionBase).FullName!)!
            .GetMembers(nameof(ActionBase.Trigger))
            .Cast<IMethodSymbol>()
            .Select(trigger => new Announcer(trigger.Parameters[0], trigger.Parameters.Length == 1 ? [] : null))
            .ToList();
        // The list grows while it is being worked through, which a foreach would answer with an
        // exception. The loop ends when no further method passes a name on.
        for (int i = 0; i < found.Count; i++)
        {
            var (handler, passed) = found[i];
            var method = (IMethodSymbol)handler.ContainingSymbol;
            // Calls finds methods by their plain name, so other methods and overloads of that name
            // are sorted out here. The original definition is compared so that calls of generic
            // methods match too.
            foreach (var call in Calls(method.Name).Where(call => Same(call.TargetMethod.OriginalDefinition, method)))
            {
                // At a Trigger call the last argument holds the values. Further out, the arguments
                // already known are restated in terms of this call.
                var arguments = passed == null ? Values(call.Arguments[^1].Value) : [.. passed.Select(one => Resolve(one, call))];
                // If Open(string done) calls Trigger(done, 5), the name is a parameter, so Open
                // joins the list with one int argument and its own callers are examined later. Any
                // other expression ends the search, and its constant text or else its source text
                // is taken as the handler's name.
                foreach (var name in Choices(call.Arguments.First(one => one.Parameter!.Ordinal == handler.Ordinal).Value))
                    if (name is IParameterReferenceOperation { Parameter: var parameter })
                        found.Add(new Announcer(parameter, arguments));
                    else
                        yield return new(
                            ClientSource.Place(name.Syntax),
                            call.Instance!.Type!,
                            name.ConstantValue.Value as string ?? name.Syntax.ToString(),
                            name is INameOfOperation,
                            arguments
                        );
            }
        }
    }

    /// <summary>
    /// The name is compared in the syntax before the semantic model is asked, so only candidates
    /// need that costlier step. It covers a.M(), a?.M() and plain M().
    /// </summary>
    static IEnumerable<IInvocationOperation> Calls(string method) =>
        from tree in ClientSource.Files
        from call in tree.GetRoot().DescendantNodes().OfType<InvocationExpressionSyntax>()
        let name = call.Expression switch
        {
            MemberAccessExpressionSyntax access => access.Name,
            MemberBindingExpressionSyntax binding => binding.Name,
            var expression => expression as SimpleNameSyntax,
        }
        where name?.Identifier.Text == method
        select ClientSource.Compilation.GetSemanticModel(tree).GetOperation(call) as IInvocationOperation into operation
        where operation != null
        select operation;

    /// <summary>
    /// Both branches of a conditional are followed, also when nested: a ? x : b ? y : z gives x, y
    /// and z, and each is checked as a name of its own.
    /// </summary>
    static IEnumerable<IOperation> Choices(IOperation name) =>
        name is IConditionalOperation { WhenFalse: { } otherwise } choice ? [.. Choices(choice.WhenTrue), .. Choices(otherwise)] : [name];

    /// <summary>
    /// Unpacks a collection expression or an array with an initializer into one argument per
    /// element, including the array the compiler makes for params. Anything else counts as a single
    /// argument.
    /// </summary>
    static IReadOnlyList<Argument> Values(IOperation list) =>
        list switch
        {
            IConversionOperation { Operand: ICollectionExpressionOperation values } => Values(values),
            ICollectionExpressionOperation values => [.. values.Elements.Select(Value)],
            IArrayCreationOperation { Initializer: { } values } => [.. values.ElementValues.Select(Value)],
            _ => [Value(list)],
        };

    /// <summary>
    /// An int in a list of objects is wrapped in an implicit conversion, which would hide its type,
    /// so such conversions are peeled off. Explicit casts stay and give the type they cast to.
    /// </summary>
    static Argument Value(IOperation value)
    {
        while (value is IConversionOperation { IsImplicit: true } conversion)
            value = conversion.Operand;
        return new(value.Type, (value as IParameterReferenceOperation)?.Parameter);
    }

    /// <summary>What the method that is called announces in this call: an argument of its own, or one of its type parameters.</summary>
    static Argument Resolve(Argument one, IInvocationOperation call)
    {
        var method = call.TargetMethod;
        // An argument that came from a parameter of the called method is replaced by what this
        // call passes for it. That may be a parameter of the caller again, which the next round
        // resolves.
        if (call.Arguments.FirstOrDefault(each => Same(each.Parameter!.OriginalDefinition, one.Parameter)) is { } passed)
            return Value(passed.Value);
        // A type parameter T of the method becomes the type this call supplies, such as int for
        // Announce<int>. Whatever doesn't depend on the call is kept.
        return one.Type is ITypeParameterSymbol type && Same(type.ContainingSymbol, method.OriginalDefinition)
            ? new(method.TypeArguments[type.Ordinal])
            : one;
    }

    static bool Same(ISymbol? one, ISymbol? other) => SymbolEqualityComparer.Default.Equals(one, other);
}
