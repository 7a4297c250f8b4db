/*
 * Sorts the instance fields of a type into serialized and uncopied ones, and prepares the code
 * that makes and copies its objects. Of hands out one table per type from a shared dictionary. The
 * constructor reads the fields and, for components, the overridden callbacks, while the two
 * delegates are built at first use or by Compile. Copying leans on CopyValue for what a plain
 * assignment would wrongly share, and CopyValue comes back here for records and structs.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>
/// The callbacks that a component class overrides, as bits that add up: OnUpdate with OnQuit gives
/// 1 | 16 = 17.
/// </summary>
[Flags]
enum Hooks
{
    None = 0,
    Update = 1,
    Fixed = 2,
    Late = 4,
    Started = 8,
    Application = 16,
}

/// <summary>
/// The serialized fields of one class. The one mechanism behind copying live objects, writing them into bundles,
/// reading them back, and checking that a template has set everything.
/// </summary>
public sealed class FieldTable
{
    static readonly Dictionary<Type, FieldTable> tables = [];

    readonly Lazy<Func<bool, object>> make;
    readonly Lazy<Action<object, object>> copy;

    public Type Type { get; }
    public IReadOnlyList<FieldInfo> Fields { get; }
    internal IReadOnlyList<FieldInfo> UncopiedFields { get; }
    internal Hooks Hooks { get; }

    FieldTable(Type type)
    {
        Type = type;
        var fields = new List<FieldInfo>();
        // Goes from the class up through its bases and puts each level in front, so base fields
        // come first. Asking level by level also finds the private fields of bases, which one
        // GetFields call on the class leaves out.
        for (var at = type; at != null && at != typeof(object) && at != typeof(EngineObject); at = at.BaseType)
            fields.InsertRange(
                0,
                at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            );
        Fields = fields.FindAll(IsSerialized);
        UncopiedFields = fields.FindAll(field => !IsSerialized(field));
        if (typeof(Component).IsAssignableFrom(type))
            Hooks = FindHooks(type);
        // Only wrapped here, so a class without a parameterless constructor still gets a table and
        // fails when the first object is to be made.
        make = new(BuildMake);
        copy = new(BuildCopy);
    }

    public static FieldTable Of(Type type)
    {
        // The table is made inside the lock, so that two threads asking for a new type get the
        // same one.
        lock (tables)
        {
            if (!tables.TryGetValue(type, out var table))
                tables[type] = table = new FieldTable(type);
            return table;
        }
    }

    /// <summary>Builds now what the first copy would build. Emitted code is compiled at its first call, so each gets one that does nothing.</summary>
    internal void Compile()
    {
        copy.Value(null!, null!);
        if (Constructor != null)
            make.Value(false);
    }

    ConstructorInfo? Constructor => Type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);

    internal Component Make() => (Component)make.Value(true);

    /// <summary>
    /// The constructor runs, so fields that are not copied start with the values it gives them.
    /// </summary>
    public object MakeRecord() => make.Value(true);

    /// <summary>Copies all serialized fields. References to objects that are being copied too point to their copies.</summary>
    public void Copy(object from, object to) => copy.Value(from, to);

    static bool IsSerialized(FieldInfo field)
    {
        if (field.IsInitOnly || field.IsDefined(typeof(RuntimeOnlyAttribute)))
            return false;
        return (field.IsPublic || field.IsDefined(typeof(SerializedAttribute))) && CanHold(field.FieldType);
    }

    /// <summary>Callbacks, streams, tasks and other running things are not data.</summary>
    static bool CanHold(Type type)
    {
        if (type.IsArray)
            return CanHold(type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return CanHold(type.GetGenericArguments()[0]);
        // Comes before the IDisposable test, so a reference to a component or asset that is
        // disposable is still held.
        if (
            type.IsValueType
            || type == typeof(string)
            || typeof(EngineObject).IsAssignableFrom(type)
            || typeof(Asset).IsAssignableFrom(type)
        )
            return true;
        if (
            typeof(Delegate).IsAssignableFrom(type)
            || typeof(IDisposable).IsAssignableFrom(type)
            || type.IsInterface
            || type == typeof(object)
        )
            return false;
        // Dictionary is refused here by its namespace, while List was let through above. A class
        // without a namespace is held.
        return type.Namespace is not { } space || !(space.StartsWith("System") || space.StartsWith("R3"));
    }

    static Hooks FindHooks(Type type)
    {
        Hooks found = 0;
        void Look(string name, Hooks hook)
        {
            var method = type.GetMethod(
                name,
                BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public,
                name == "OnPause" ? [typeof(bool)] : []
            );
            // An override at any level below Component counts. A method that merely hides the
            // callback is its own base definition and does not.
            if (
                method != null
                && method.GetBaseDefinition().DeclaringType == typeof(Component)
                && method.DeclaringType != typeof(Component)
            )
                found |= hook;
        }
        Look("OnUpdate", Hooks.Update);
        Look("OnFixedUpdate", Hooks.Fixed);
        Look("OnLateUpdate", Hooks.Late);
        Look("OnStarted", Hooks.Started);
        Look("OnPause", Hooks.Application);
        Look("OnQuit", Hooks.Application);
        return found;
    }

    Func<bool, object> BuildMake()
    {
        var constructor = Constructor
            ?? throw new InvalidOperationException($"{Type.Name} needs a constructor without arguments: templates make it by copying.");
        // Owned by the type and free of visibility checks, so it may call a constructor that is
        // not public.
        var method = new DynamicMethod("New" + Type.Name, typeof(object), [typeof(bool)], Type, true);
        var il = method.GetILGenerator();
        ReturnWithoutFirstArgument(il, hasResult: true);
        il.Emit(OpCodes.Newobj, constructor);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<bool, object>>();
    }

    Action<object, object> BuildCopy()
    {
        // Writes into the very box passed as the target, so the caller must unbox that one
        // afterwards, as CopyValue.Struct does.
        if (Type.IsValueType)
            return (from, to) =>
            {
                foreach (var field in Fields)
                    field.SetValue(to, CopyValue.Any(field.GetValue(from)));
            };
        var method = new DynamicMethod("Copy" + Type.Name, null, [typeof(object), typeof(object)], Type, true);
        var il = method.GetILGenerator();
        ReturnWithoutFirstArgument(il, hasResult: false);
        foreach (var field in Fields)
        {
            // Stfld needs the target below the value on the stack, so the target is loaded before
            // the source.
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(OpCodes.Castclass, field.DeclaringType!);
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Castclass, field.DeclaringType!);
            il.Emit(OpCodes.Ldfld, field);
            // Chosen once, by the declared type: a list field gets a call to CopyValue.List, a
            // float field none.
            if (CopyValue.For(field.FieldType) is { } deeper)
                il.Emit(OpCodes.Call, deeper);
            il.Emit(OpCodes.Stfld, field);
        }
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }

    /// <summary>Emits a return for a first argument that is null or false.</summary>
    static void ReturnWithoutFirstArgument(ILGenerator il, bool hasResult)
    {
        // Brtrue takes null and false alike, so one test serves both delegates. Where a result is
        // due, Ret needs the null on the stack.
        var work = il.DefineLabel();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Brtrue, work);
        if (hasResult)
            il.Emit(OpCodes.Ldnull);
        il.Emit(OpCodes.Ret);
        il.MarkLabel(work);
    }
}
