/*
 * Carries one field value from an original into its copy. FieldTable asks For by the declared type
 * while it emits copy code, and calls Any for the fields of structs, where the run-time value
 * decides. Lists, structs and records recurse through Element and FieldTable. References between
 * copied objects are redirected only while EngineObject.Twin is set on the originals.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>How a field's value comes into a copy: shared, pointing to the copied object, or as a new list or record.</summary>
static class CopyValue
{
    /// <summary>The operation that a value of this type needs; none when it is simply taken over.</summary>
    public static MethodInfo? For(Type type)
    {
        if (typeof(EngineObject).IsAssignableFrom(type))
            return Operation(nameof(Twin), type);
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || typeof(Asset).IsAssignableFrom(type))
            return null;
        if (type.IsArray)
            return Operation(nameof(Array), type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Operation(nameof(List), type.GetGenericArguments()[0]);
        // Color, four floats, needs only assignment. A struct with a list inside would then share
        // that list with its copy, so it goes through Struct.
        if (type.IsValueType)
            return HoldsReferences(type) ? Operation(nameof(Struct), type) : null;
        return Operation(nameof(Record), type);
    }

    /// <summary>Whether a copy gets an object of its own, field by field.</summary>
    public static bool IsRecord(Type type) => For(type)?.Name == nameof(Record);

    static MethodInfo Operation(string name, Type type) =>
        typeof(CopyValue).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public)!.MakeGenericMethod(type);

    /// <summary>
    /// An int has an instance field of type int, so without the primitive test this would never
    /// end. A string counts as a reference too.
    /// </summary>
    static bool HoldsReferences(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(field =>
                !field.FieldType.IsPrimitive
                && !field.FieldType.IsEnum
                && (!field.FieldType.IsValueType || HoldsReferences(field.FieldType))
            );

    /// <summary>
    /// An object outside the copied tree has no twin, so the copy keeps pointing to the original.
    /// </summary>
    public static T? Twin<T>(T? original)
        where T : EngineObject => original?.Twin as T ?? original;

    public static T[]? Array<T>(T[]? original)
    {
        if (original == null)
            return null;
        var copy = (T[])original.Clone();
        if (Element<T>.Copy is { } deeper)
            for (int i = 0; i < copy.Length; i++)
                copy[i] = deeper(copy[i]);
        return copy;
    }

    public static List<T>? List<T>(List<T>? original)
    {
        if (original == null)
            return null;
        var copy = new List<T>(original);
        if (Element<T>.Copy is { } deeper)
            for (int i = 0; i < copy.Count; i++)
                copy[i] = deeper(copy[i]);
        return copy;
    }

    public static T? Record<T>(T? original)
        where T : class => (T?)Any(original);

    public static T Struct<T>(T original)
        where T : struct
    {
        // SetValue needs a box to write into. Starting from the whole value keeps the fields that
        // are not serialized.
        object copy = original;
        FieldTable.Of(typeof(T)).Copy(original, copy);
        return (T)copy;
    }

    public static object? Any(object? original)
    {
        switch (original)
        {
            case null or string or Asset:
                return original;
            case EngineObject thing:
                return thing.Twin ?? thing;
        }
        var type = original.GetType();
        if (type.IsPrimitive || type.IsEnum)
            return original;
        if (original is IList)
            return For(type)!.Invoke(null, [original]);
        var table = FieldTable.Of(type);
        // FieldInfo.GetValue has boxed the struct anew, so it is changed in place without touching
        // the source. A record is made by its run-time class, even if the field declares a base
        // class.
        object copy = type.IsValueType ? original : table.MakeRecord();
        table.Copy(original, copy);
        return copy;
    }

    static class Element<T>
    {
        /// <summary>
        /// Looked up once per element type, not per element; null, as for int, means the shallow
        /// copy is enough.
        /// </summary>
        public static readonly Func<T, T>? Copy = For(typeof(T))?.CreateDelegate<Func<T, T>>();
    }
}
