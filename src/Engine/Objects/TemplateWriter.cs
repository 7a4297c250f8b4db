/*
 * Turns a GameObject tree or one asset into a byte array, with a private instance holding the
 * tables for that single run. Objects are numbered first, then their fields are written, and
 * assets met on the way are queued and written after them. The tables of names and of needed
 * outside things grow during all this, so the parts are built in memory and joined at the end,
 * with the names in front. WriteValue picks the form of a value by its declared type and calls
 * itself for what lies inside.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Writes an object tree, or an asset made of data, as bytes: components and fields by name, so that a field that came or
/// went since does no harm. Data that it refers to is written along; pictures and the like must stand beside it.
/// </summary>
public sealed class TemplateWriter
{
    internal static ReadOnlySpan<byte> Mark => "TREE"u8;
    /// <summary>
    /// The last four are the first byte of a reference to an asset or object and decide what
    /// follows it.
    /// </summary>
    internal const byte VERSION = 1,
        NOTHING = 0,
        USED = 1,
        INLINE = 2,
        TRACK = 3;

    readonly IReadOnlyDictionary<object, int> known;
    /// <summary>
    /// The bytes hold positions in this list, not the caller's numbers, so its order must not
    /// change once something is written.
    /// </summary>
    readonly List<int> uses = [];
    readonly List<string> names = [];
    readonly Dictionary<string, int> nameNumbers = [];
    readonly List<Asset> assets = [];
    /// <summary>
    /// Objects and assets share this table, but an object's number counts in objects and an asset's
    /// in assets. Keys are compared by reference, so two equal assets stay two.
    /// </summary>
    readonly Dictionary<object, int> numbers = new(ReferenceEqualityComparer.Instance);
    readonly List<GameObject> objects = [];
    /// <summary>
    /// Only for error messages: the component or asset whose fields are being written.
    /// </summary>
    string place = "";

    TemplateWriter(IReadOnlyDictionary<object, int>? known) => this.known = known ?? new Dictionary<object, int>();

    /// <param name="known">What stands beside it (sprites, textures, other templates), by its number there.</param>
    /// <param name="uses">The numbers of those that are really needed, in the order in which the reader asks for them.</param>
    public static byte[] Write(GameObject root, IReadOnlyDictionary<object, int>? known, out int[] uses) =>
        new TemplateWriter(known).Write(root, null, out uses);

    /// <summary>Writes a clip, a timeline or another asset made of fields.</summary>
    public static byte[] Write(Asset data, IReadOnlyDictionary<object, int>? known, out int[] uses) =>
        new TemplateWriter(known).Write(null, data, out uses);

    byte[] Write(GameObject? root, Asset? data, out int[] uses)
    {
        if (root != null)
            Collect(root);
        if (data != null)
            Number(data);

        // The tree comes before the assets because writing its fields is what queues them. All
        // heads precede all fields, so a field may refer to an object that comes later in the
        // tree.
        var tree = Part(writer =>
        {
            writer.Write7BitEncodedInt(objects.Count);
            foreach (var thing in objects)
                WriteHead(writer, thing);
            foreach (var thing in objects)
            foreach (var component in thing.Components)
            {
                place = $"{thing.Path} ({component.GetType().Name})";
                WriteFields(writer, component);
            }
        });
        // Writing an asset may bring up further ones.
        var bodies = new List<byte[]>();
        // The count is read anew in each round, since writing a body can append to the list.
        // Assets that refer to each other still come to an end, as Number queues each one once.
        for (int i = 0; i < assets.Count; i++)
        {
            var asset = assets[i];
            place = $"{asset.GetType().Name} \"{asset.Name}\"";
            // Where a stored form is returned, its fields are written instead of the asset's own;
            // the type name written later is still the asset's.
            bodies.Add(Part(writer => WriteFields(writer, StoredForms.For(asset.GetType())?.Store(asset) ?? asset)));
        }
        // This still adds type and asset names, so it has to run before the name table is written.
        var data2 = Part(writer =>
        {
            writer.Write7BitEncodedInt(assets.Count);
            for (int i = 0; i < assets.Count; i++)
            {
                writer.Write7BitEncodedInt(Name(assets[i].GetType().FullName!));
                writer.Write7BitEncodedInt(Name(assets[i].Name));
                writer.Write7BitEncodedInt(bodies[i].Length);
                writer.Write(bodies[i]);
            }
        });
        // Taken only now, because the tree and the asset bodies both add to it.
        uses = [.. this.uses];
        return Part(writer =>
        {
            writer.Write(Mark);
            writer.Write(VERSION);
            writer.Write7BitEncodedInt(names.Count);
            foreach (string name in names)
                writer.Write(name);
            // Assets stand before the tree in the result, though they were written after it.
            writer.Write(data2);
            writer.Write(tree);
        });
    }

    static byte[] Part(Action<BinaryWriter> write)
    {
        var stream = new MemoryStream();
        using (var writer = new BinaryWriter(stream))
            write(writer);
        // The writer is disposed by now, so everything is flushed; a closed MemoryStream still
        // gives its bytes.
        return stream.ToArray();
    }

    void Collect(GameObject thing)
    {
        // A parent is numbered before its children: the root is 0, its first child 1, that child's
        // child 2, the root's second child 3.
        numbers[thing] = objects.Count;
        objects.Add(thing);
        foreach (var child in thing.Transform.Children)
            Collect(child.GameObject);
    }

    void WriteHead(BinaryWriter writer, GameObject thing)
    {
        writer.Write7BitEncodedInt(Name(thing.Name));
        writer.Write7BitEncodedInt(Name(thing.Tag));
        writer.Write((int)thing.Layer);
        writer.Write(thing.ActiveSelf);
        writer.Write(thing.Transform is RectTransform);
        // 0 marks the root, even when it has a parent outside of what is written. Others give
        // their parent's number plus one, so a child of the root writes 1.
        writer.Write7BitEncodedInt(thing == objects[0] ? 0 : numbers[thing.Parent!] + 1);
        // The first component is neither counted nor named here, but its fields are written like
        // those of the rest.
        writer.Write7BitEncodedInt(thing.Components.Count - 1);
        foreach (var component in thing.Components.Skip(1))
            writer.Write7BitEncodedInt(Name(component.GetType().FullName!));
    }

    void WriteFields(BinaryWriter writer, object thing)
    {
        var fields = FieldTable.Of(thing.GetType()).Fields;
        writer.Write7BitEncodedInt(fields.Count);
        foreach (var field in fields)
        {
            // Built apart because its length goes in front, which lets a reader step over a field
            // it doesn't know. An int field gives its name number, the length 4 and four bytes.
            var value = Part(inner => WriteValue(inner, field.FieldType, field.GetValue(thing)));
            writer.Write7BitEncodedInt(Name(field.Name));
            writer.Write7BitEncodedInt(value.Length);
            writer.Write(value);
        }
    }

    /// <summary>
    /// The order of the cases matters. Primitives must be caught before the general value types,
    /// since an int taken apart into its fields would yield an int again, without end; Nullable is
    /// a value type too and needs its flag.
    /// </summary>
    void WriteValue(BinaryWriter writer, Type type, object? value)
    {
        if (IsPlain(type))
            writer.Write(Bytes(value!, type));
        else if (type == typeof(string))
            writer.Write7BitEncodedInt(value == null ? 0 : Name((string)value) + 1);
        else if (typeof(Asset).IsAssignableFrom(type))
            WriteAsset(writer, (Asset?)value);
        else if (typeof(EngineObject).IsAssignableFrom(type))
            WriteReference(writer, (EngineObject?)value);
        else if (ElementOf(type) is { } element)
        {
            // Null gives 0, an empty list 1 and three elements 4, so null and empty stay apart.
            writer.Write7BitEncodedInt(value == null ? 0 : ((IList)value).Count + 1);
            foreach (var one in (IList?)value ?? Array.Empty<object>())
                WriteValue(writer, element, one);
        }
        else if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            // A boxed Nullable is either null or the bare inner value, so after the flag it can be
            // written as the inner type.
            writer.Write(value != null);
            if (value != null)
                WriteValue(writer, inner, value);
        }
        else if (type.IsValueType)
            foreach (var field in AllFields(type))
                WriteValue(writer, field.FieldType, field.GetValue(value));
        else
        {
            // 0 is null and 1 the declared type itself; a subclass writes its name number plus
            // two, so name 5 gives 7. These objects get no number of their own: one that two
            // fields share is written twice.
            writer.Write7BitEncodedInt(
                value == null ? 0
                : value.GetType() == type ? 1
                : Name(value.GetType().FullName!) + 2
            );
            if (value != null)
                WriteFields(writer, value);
        }
    }

    void WriteAsset(BinaryWriter writer, Asset? asset)
    {
        if (asset == null)
            writer.Write(NOTHING);
        else if (asset is TimelineTrack { Timeline: { } whole } track && known.ContainsKey(whole))
        {
            // Bindings know tracks of a timeline that stands beside the tree.
            writer.Write(TRACK);
            // This adds its own USED byte and position, so a track is written as TRACK, USED,
            // position of the timeline, index of the track.
            WriteUsed(writer, whole);
            writer.Write7BitEncodedInt(whole.Tracks.ToList().IndexOf(track));
        }
        else if (!WriteUsed(writer, asset))
        {
            // WriteUsed has written nothing when it returns false, so this is still the first
            // byte. The body follows later, from the loop in Write.
            writer.Write(INLINE);
            writer.Write7BitEncodedInt(Number(asset));
        }
    }

    bool WriteUsed(BinaryWriter writer, object thing)
    {
        if (!known.TryGetValue(thing, out int number))
            return false;
        if (!uses.Contains(number))
            uses.Add(number);
        writer.Write(USED);
        // If things numbered 7, 3 and 7 are met in turn, uses becomes 7, 3 and the bytes hold 0,
        // 1, 0.
        writer.Write7BitEncodedInt(uses.IndexOf(number));
        return true;
    }

    int Number(Asset asset)
    {
        if (numbers.TryGetValue(asset, out int number))
            return number;
        var type = asset.GetType();
        // Without a stored form the type needs a constructor without arguments, public or not;
        // otherwise writing stops here.
        if (
            StoredForms.For(type) == null
            && type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) == null
        )
            throw new InvalidOperationException(
                $"{place} uses the {type.Name} \"{asset.Name}\", which is not made of fields. Add it to the bundle first and name its number."
            );
        numbers[asset] = assets.Count;
        assets.Add(asset);
        return assets.Count - 1;
    }

    void WriteReference(BinaryWriter writer, EngineObject? thing)
    {
        // A destroyed object is written like null.
        if (!thing.IsAlive())
        {
            writer.Write(NOTHING);
            return;
        }
        if (WriteUsed(writer, thing))
            return;
        var owner = thing as GameObject ?? ((Component)thing).GameObject;
        // Only objects below the root have a number. When a lone asset is written there are none,
        // so a reference to an object that isn't in known ends here.
        if (!numbers.TryGetValue(owner, out int number))
            throw new InvalidOperationException($"{place} refers to {thing}, which stands outside of what is written.");
        writer.Write(INLINE);
        writer.Write7BitEncodedInt(number);
        // 0 means the object itself, otherwise the component's index plus one: the second
        // component gives 2.
        writer.Write7BitEncodedInt(thing is Component part ? owner.Components.ToList().IndexOf(part) + 1 : 0);
    }

    /// <summary>
    /// Gives each distinct string one number, whether it names a type or field or is a string
    /// value, so repeated text is stored once.
    /// </summary>
    int Name(string name)
    {
        if (!nameNumbers.TryGetValue(name, out int number))
        {
            nameNumbers[name] = number = names.Count;
            names.Add(name);
        }
        return number;
    }

    internal static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum;

    /// <summary>
    /// Only arrays and List itself count; a Dictionary or a subclass of List gives null and is
    /// written field by field.
    /// </summary>
    internal static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>
    /// Struct fields are written without names or lengths, so their set and order are part of the
    /// format.
    /// </summary>
    internal static FieldInfo[] AllFields(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    static byte[] Bytes(object value, Type type)
    {
        var bytes = new byte[SizeOf(type)];
        // Every kind is widened to 64 bits and its lowest bytes are kept, which come first in
        // little-endian memory: the short -2 gives FE FF. A ulong above long.MaxValue would
        // overflow in ToInt64, hence its own conversion.
        long number =
            type == typeof(float) ? BitConverter.SingleToInt32Bits((float)value)
            : type == typeof(double) ? BitConverter.DoubleToInt64Bits((double)value)
            : type == typeof(bool) ? ((bool)value ? 1 : 0)
            : type == typeof(char) ? (char)value
            : unchecked(Type.GetTypeCode(type) == TypeCode.UInt64 ? (long)Convert.ToUInt64(value) : Convert.ToInt64(value));
        MemoryMarshal.AsBytes(new ReadOnlySpan<long>(in number))[..bytes.Length].CopyTo(bytes);
        return bytes;
    }

    /// <summary>
    /// An enum has the type code of its underlying type, so one based on byte takes one byte.
    /// Primitives without a case, such as nint, throw.
    /// </summary>
    internal static int SizeOf(Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean or TypeCode.Byte or TypeCode.SByte => 1,
            TypeCode.Char or TypeCode.Int16 or TypeCode.UInt16 => 2,
            TypeCode.Int32 or TypeCode.UInt32 or TypeCode.Single => 4,
            TypeCode.Int64 or TypeCode.UInt64 or TypeCode.Double => 8,
            _ => throw new NotSupportedException($"{type.Name} can't be stored."),
        };
}
