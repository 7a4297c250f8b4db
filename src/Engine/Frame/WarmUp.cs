using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>Marks a class whose initialisers only build tables, so that <see cref="WarmUp"/> may run them on its thread.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class InitializedAheadAttribute : Attribute;

/// <summary>
/// Compiles code ahead of its first use, on a thread of its own. Otherwise the frame that first shows a screen compiles hundreds of
/// methods, or in a precompiled build loads their types. None of the game's code runs, except the initialisers of marked classes.
/// </summary>
public static class WarmUp
{
    /// <summary>Compiles the engine and the given assemblies, then the generic code that they call.</summary>
    public static Task Start(params Assembly[] assemblies) =>
        Task.Factory.StartNew(
            () => Compile(assemblies.Prepend(typeof(WarmUp).Assembly).SelectMany(assembly => assembly.GetTypes())),
            TaskCreationOptions.LongRunning
        );

    internal static void Compile(IEnumerable<Type> types)
    {
        Type[] plain = [.. types.Where(type => !type.ContainsGenericParameters)];
        foreach (var type in plain)
        {
            foreach (var method in MethodsOf(type))
                Prepare(method);
            if (type.IsDefined(typeof(InitializedAheadAttribute), inherit: false))
            {
                RuntimeHelpers.RunClassConstructor(type.TypeHandle);
                type.GetConstructor([])?.Invoke(null);
            }
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)
            {
                var fields = FieldTable.Of(type);
                fields.Compile();
                var kinds = fields.Fields.Select(field => TemplateWriter.ElementOf(field.FieldType) ?? field.FieldType);
                foreach (var record in kinds.Where(CopyValue.IsRecord))
                    FieldTable.Of(record).Compile();
                InjectionPlan.Of(type);
            }
            else if (type.IsSubclassOf(typeof(JsonSerializerContext)))
                BuildMetadata(type);
        }
        foreach (var method in GenericCalls.From(plain))
            Prepare(method);
    }

    /// <summary>The methods and constructors that a type declares and that can be compiled as they are.</summary>
    internal static IEnumerable<MethodBase> MethodsOf(Type type) =>
        DeclaredMethods.Of(type).Where(method => !method.ContainsGenericParameters);

    static void Prepare(MethodBase method)
    {
        if (method.GetMethodBody() == null)
            return;
        // A virtual method is passed over unless it has an entry point, which asking for one gives it.
        method.MethodHandle.GetFunctionPointer();
        Type[] arguments = [.. method.DeclaringType!.GenericTypeArguments, .. method.IsGenericMethod ? method.GetGenericArguments() : []];
        RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(arguments, argument => argument.TypeHandle));
    }

    /// <summary>The metadata of generated JSON contexts is generic code, which only running it compiles.</summary>
    static void BuildMetadata(Type contextType)
    {
        object? context = contextType.GetProperty("Default")!.GetValue(null);
        foreach (var property in contextType.GetProperties().Where(property => property.PropertyType.IsSubclassOf(typeof(JsonTypeInfo))))
            property.GetValue(context);
    }
}
