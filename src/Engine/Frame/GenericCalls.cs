using System.Reflection;
using System.Reflection.Emit;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Finds the type arguments with which generic code is used, by reading the calls in method bodies.</summary>
static class GenericCalls
{
    static readonly Dictionary<short, OperandType> operands = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value, code => code.OperandType);

    /// <summary>
    /// The generic methods that these types inherit or call, each once. Calls are followed within the types' assemblies, and into the
    /// runtime's queries, collections and spans, which are compiled anew for each value type.
    /// </summary>
    public static IEnumerable<MethodBase> From(Type[] types)
    {
        var own = types.Select(type => type.Assembly).ToHashSet();
        HashSet<MemberInfo> seen = [];
        var open = new Queue<MethodBase>();
        foreach (var type in types.Where(type => !type.IsSubclassOf(typeof(JsonSerializerContext))))
            AddType(type);

        while (open.TryDequeue(out var method))
        {
            if (IsGeneric(method))
                yield return method;
            if (!IsFollowed(method.DeclaringType!))
                continue;
            // A query over plain numbers, such as Max, is itself no generic method, but calls some.
            foreach (
                var called in CalledBy(method)
                    .Where(called => IsGeneric(called) || called.DeclaringType == typeof(Enumerable))
                    .Select(Shared)
            )
            {
                AddMethod(called);
                // Its virtual methods, such as an iterator's MoveNext, are named by no call.
                if (called.IsConstructor)
                    AddType(called.DeclaringType);
                else if (IsDefaultComparer(called))
                    AddComparer(called.Invoke(null, null)!.GetType());
            }
        }

        bool IsFollowed(Type type) =>
            own.Contains(type.Assembly)
            || type.Namespace is "System.Linq" or "System.Collections.Generic"
            || type.Namespace == "System" && type.Name is "Array" or "Span`1" or "ReadOnlySpan`1";

        void AddMethod(MethodBase method)
        {
            if (seen.Add(method))
                open.Enqueue(method);
        }

        // With the key's own methods, such as those of a tuple.
        void AddComparer(Type type)
        {
            foreach (var method in type.GenericTypeArguments.Where(key => key.IsGenericType).Prepend(type).SelectMany(WarmUp.MethodsOf))
                if (method.Name is "Equals" or "GetHashCode" or "Compare" or "CompareTo")
                    AddMethod(method);
        }

        void AddType(Type? type)
        {
            for (; type != null && IsFollowed(type) && seen.Add(type); type = type.BaseType)
                foreach (var method in WarmUp.MethodsOf(type))
                    if (own.Contains(type.Assembly) || IsEnumerating(method))
                        AddMethod(method);
        }
    }

    /// <summary>
    /// What a loop calls of an iterator, and a query of what sorts it. Most of the runtime's other virtual methods are never used with the
    /// same arguments.
    /// </summary>
    static bool IsEnumerating(MethodBase method) =>
        method.IsVirtual
        && method.Name.Split('.')[^1]
            is "GetEnumerator"
                or "MoveNext"
                or "get_Current"
                or "Dispose"
                or "ToArray"
                or "GetEnumerableSorter"
                or "ComputeKeys"
                or "QuickSort"
                or "CompareAnyKeys";

    /// <summary>Collections compare keys through an object of a class that only the runtime names.</summary>
    static bool IsDefaultComparer(MethodBase method) =>
        method.Name == "get_Default"
        && method.DeclaringType!.IsGenericType
        && method.DeclaringType.GetGenericTypeDefinition() is var type
        && (type == typeof(EqualityComparer<>) || type == typeof(Comparer<>));

    /// <summary>
    /// Reference types share compiled code. Called with objects in their place, a method is listed once, and no other instances of it
    /// are described, each of which would stay in memory.
    /// </summary>
    static MethodBase Shared(MethodBase method)
    {
        if (method.DeclaringType is { IsGenericType: true } type)
            method = MethodBase.GetMethodFromHandle(method.MethodHandle, Shared(type).TypeHandle)!;
        return method.IsGenericMethod && ((MethodInfo)method).GetGenericMethodDefinition() is var definition
            ? definition.MakeGenericMethod(Shared(method.GetGenericArguments(), definition.GetGenericArguments()))
            : method;
    }

    static Type Shared(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() is var definition
            ? definition.MakeGenericType(Shared(type.GenericTypeArguments, definition.GetGenericArguments()))
            : type;

    /// <summary>Where a parameter is constrained, objects may not fit.</summary>
    static Type[] Shared(Type[] arguments, Type[] parameters) =>
        parameters.Any(parameter => parameter.GetGenericParameterConstraints() is not [])
            ? arguments
            : Array.ConvertAll(arguments, argument => argument.IsValueType ? Shared(argument) : typeof(object));

    static bool IsGeneric(MethodBase method) => method.IsGenericMethod || method.DeclaringType is { IsGenericType: true };

    static IEnumerable<MethodBase> CalledBy(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var ofType = method.DeclaringType!.GenericTypeArguments;
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (int at = 0; at < code.Length; )
        {
            const byte PREFIX = 0xFE;
            int first = code[at++];
            var operand = operands[(short)(first == PREFIX ? first << 8 | code[at++] : first)];
            if (operand == OperandType.InlineMethod)
                yield return method.Module.ResolveMethod(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
