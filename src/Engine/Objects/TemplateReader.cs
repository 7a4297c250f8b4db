/*
 * Rebuilds a tree of objects or an asset from the bytes of a template. Read checks the mark and
 * the version, then takes the table of names, the assets and the objects in this order; the later
 * sections give names as positions in that table. Components, and assets without a stored form,
 * are all made before they are filled, so that references find their target. ReadFields and
 * ReadValue do the filling and call each other for nested records. The methods share the reader's
 * position, so changing the order of reads changes the format.
 */
using System.Collections;

namespace Engine;

/// <summary>Makes again what a TemplateWriter wrote. A file that is cut short or no template is refused with its reason.</summary>
public sealed class TemplateReader
{
    /// <summary>
    /// Shared by all readers. A name that no assembly knows is kept as null, so the search isn't
    /// repeated for it.
    /// </summary>
    static readonly Dictionary<string, Type?> types = [];

    readonly string file;
    readonly Func<int, object?> used;
    readonly BinaryReader reader;
    string[] names = [];
    object[] assets = [];
    GameObject[] objects = [];

    TemplateReader(string file, byte[] bytes, Func<int, object?> used) =>
        (this.file, this.used, reader) = (file, used, new BinaryReader(new MemoryStream(bytes)));

    /// <summary>Answers a sleeping GameObject, or the asset that was written.</summary>
    /// <param name="used">What stands beside it, by its position among those that the writer named.</param>
    public static object Read(string file, byte[] bytes, Func<int, object?>? used = null)
    {
        try
        {
            // Without a delegate each position answers null, so a template that refers to
            // something beside it is refused by Used.
            return new TemplateReader(file, bytes, used ?? (_ => null)).Read();
        }
        catch (Exception error)
            when (error
                    is EndOfStreamException
                        or IOException
                        or ArgumentException
                        or MissingMethodException
                        or IndexOutOfRangeException
                        or FormatException
                        or OverflowException
                        or InvalidCastException
            )
        {
            throw new InvalidDataException($"Template \"{file}\" can't be read: it is cut short or damaged. Make its bundle again.", error);
        }
    }

    object Read()
    {
        // ReadBytes answers fewer bytes at the end of the stream, so a file shorter than the mark
        // fails the comparison instead of throwing.
        if (!reader.ReadBytes(4).AsSpan().SequenceEqual(TemplateWriter.Mark))
            throw new InvalidDataException($"\"{file}\" is no template.");
        if (reader.ReadByte() is var version && version != TemplateWriter.VERSION)
            throw new InvalidDataException(
                $"Template \"{file}\" has format version {version}; this program reads version {TemplateWriter.VERSION}. Make its bundle again."
            );
        names = new string[Count()];
        for (int i = 0; i < names.Length; i++)
            names[i] = reader.ReadString();
        ReadAssets();
        ReadObjects();
        return objects.Length > 0 ? objects[0] : assets[0];
    }

    int Count()
    {
        int count = reader.Read7BitEncodedInt();
        // Counts, positions and lengths come through here. The file's length bounds them, so a
        // damaged number can't ask for a huge array: 5000 in a file of 300 bytes is refused.
        return count >= 0 && count <= reader.BaseStream.Length ? count : throw new FormatException("a count is out of range");
    }

    string Name() => names[Count()];

    void ReadAssets()
    {
        assets = new object[Count()];
        var bodies = new long[assets.Length];
        for (int i = 0; i < assets.Length; i++)
        {
            var type = Find(Name(), typeof(Asset));
            string name = Name();
            int length = Count();
            bodies[i] = reader.BaseStream.Position;
            if (StoredForms.For(type) is { } form)
            {
                // Make needs the whole record, so this is read on the spot and can refer just to
                // assets that stand earlier in the table. The -1 keeps the second pass away from
                // it.
                object record = FieldTable.Of(form.Record).MakeRecord();
                ReadFields(record);
                assets[i] = form.Make(record);
                bodies[i] = -1;
            }
            else
            {
                assets[i] = FieldTable.Of(type).MakeRecord();
                ((Asset)assets[i]).Name = name;
                reader.BaseStream.Position += length;
            }
        }
        // They may refer to each other, so all exist before any is filled.
        long end = reader.BaseStream.Position;
        for (int i = 0; i < assets.Length; i++)
            if (bodies[i] >= 0)
            {
                reader.BaseStream.Position = bodies[i];
                ReadFields(assets[i]);
            }
        // The second pass jumped back into the bodies; the objects start where the first pass
        // ended.
        reader.BaseStream.Position = end;
    }

    void ReadObjects()
    {
        objects = new GameObject[Count()];
        for (int i = 0; i < objects.Length; i++)
        {
            string name = Name(),
                tag = Name();
            var layer = (Layer)reader.ReadInt32();
            bool isActive = reader.ReadBoolean(),
                isUi = reader.ReadBoolean();
            var thing = objects[i] = new GameObject(name, isUi) { Tag = tag, Layer = layer };
            if (!isActive)
                thing.SetActive(false);
            // 0 means no parent and n means objects[n - 1], so 3 hangs the object below
            // objects[2]. A parent must stand earlier in the file, as it has to exist by now.
            if (Count() is var parent and > 0)
                objects[parent - 1].Transform.AdoptAsleep(thing.Transform);
            for (int left = Count(); left > 0; left--)
                thing.Adopt(FieldTable.Of(Find(Name(), typeof(Component))).Make());
        }
        // Fields wait until all objects and components exist, since they may refer to any of them.
        // Their blocks follow the order of Components.
        foreach (var thing in objects)
        foreach (var component in thing.Components)
            ReadFields(component);
    }

    void ReadFields(object thing)
    {
        var fields = FieldTable.Of(thing.GetType()).Fields;
        for (int left = Count(); left > 0; left--)
        {
            string name = Name();
            int length = Count();
            long end = reader.BaseStream.Position + length;
            if (end > reader.BaseStream.Length)
                throw new EndOfStreamException();
            foreach (var field in fields)
                if (field.Name == name)
                {
                    field.SetValue(thing, ReadValue(field.FieldType));
                    // Catches a field whose type has changed: one written as an int and now
                    // declared long reads 8 bytes where 4 were written, and ends beyond its
                    // length.
                    if (reader.BaseStream.Position != end)
                        throw new InvalidDataException(
                            $"Template \"{file}\": {thing.GetType().Name}.{name} was written by another version of the program. Make its bundle again."
                        );
                    break;
                }
            // A field that is gone is passed over.
            reader.BaseStream.Position = end;
        }
    }

    object? ReadValue(Type type)
    {
        if (TemplateWriter.IsPlain(type))
            return ReadPlain(type);
        // 0 stands for null and n for names[n - 1], which keeps null apart from an empty string.
        if (type == typeof(string))
            return Count() is var text and > 0 ? names[text - 1] : null;
        if (typeof(Asset).IsAssignableFrom(type))
            return reader.ReadByte() switch
            {
                TemplateWriter.NOTHING => null,
                TemplateWriter.USED => Used(type),
                TemplateWriter.TRACK => Track(),
                _ => assets[Count()],
            };
        if (typeof(EngineObject).IsAssignableFrom(type))
            return reader.ReadByte() switch
            {
                TemplateWriter.NOTHING => null,
                TemplateWriter.USED => Used(type),
                _ => Reference(),
            };
        if (TemplateWriter.ElementOf(type) is { } element)
            return ReadList(type, element);
        // Tested before IsValueType, because a nullable is a value type too.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return reader.ReadBoolean() ? ReadValue(inner) : null;
        if (type.IsValueType)
        {
            // Held boxed, so that SetValue fills this very value and not a copy. The fields carry
            // no names or lengths and must come in the order of AllFields.
            object made = Activator.CreateInstance(type)!;
            foreach (var field in TemplateWriter.AllFields(type))
                field.SetValue(made, ReadValue(field.FieldType));
            return made;
        }
        int kind = Count();
        if (kind == 0)
            return null;
        // 1 stands for the declared type itself, a higher number for a type by name: 5 means
        // names[3].
        object record = FieldTable.Of(kind == 1 ? type : Find(names[kind - 2], type)).MakeRecord();
        ReadFields(record);
        return record;
    }

    object? ReadList(Type type, Type element)
    {
        // The count is stored one higher to leave 0 for null: 1 is an empty list, 4 holds three
        // elements.
        int count = Count() - 1;
        if (count < 0)
            return null;
        var list = type.IsArray ? Array.CreateInstance(element, count) : (IList)Activator.CreateInstance(type)!;
        for (int i = 0; i < count; i++)
            if (type.IsArray)
                list[i] = ReadValue(element);
            else
                list.Add(ReadValue(element));
        return list;
    }

    object Used(Type type)
    {
        int position = Count();
        return used(position) is { } found && type.IsInstanceOfType(found)
            ? found
            : throw new InvalidDataException(
                $"Template \"{file}\" needs a {type.Name} beside it that is not there. Make its bundle again."
            );
    }

    TimelineTrack Track()
    {
        // One byte stands before the timeline's position and is dropped, since Used starts at the
        // position.
        reader.ReadByte();
        return ((Timeline)Used(typeof(Timeline))).Tracks[Count()];
    }

    EngineObject Reference()
    {
        // Part 0 is the object itself, part n its component n - 1. Assets are filled before the
        // objects are read, so such a reference inside an asset finds an empty array and the
        // template is refused.
        var owner = objects[Count()];
        int part = Count();
        // Without the cast the part would turn into its object.
        return part == 0 ? owner : (EngineObject)owner.Components[part - 1];
    }

    object ReadPlain(Type type)
    {
        if (type.IsEnum)
            return Enum.ToObject(type, ReadPlain(Enum.GetUnderlyingType(type)));
        // What isn't listed is read as a double, so a further type in IsPlain needs a case here. A
        // char is taken as two bytes, because ReadChar would decode it by the reader's encoding.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => reader.ReadBoolean(),
            TypeCode.Byte => reader.ReadByte(),
            TypeCode.SByte => reader.ReadSByte(),
            TypeCode.Char => (char)reader.ReadUInt16(),
            TypeCode.Int16 => reader.ReadInt16(),
            TypeCode.UInt16 => reader.ReadUInt16(),
            TypeCode.Int32 => reader.ReadInt32(),
            TypeCode.UInt32 => reader.ReadUInt32(),
            TypeCode.Int64 => reader.ReadInt64(),
            TypeCode.UInt64 => reader.ReadUInt64(),
            TypeCode.Single => reader.ReadSingle(),
            _ => reader.ReadDouble(),
        };
    }

    /// <summary>Only components, assets and records that a field asks for are ever made, whatever the file names.</summary>
    Type Find(string name, Type kind)
    {
        if (!types.TryGetValue(name, out var type))
            types[name] = type = AppDomain
                .CurrentDomain.GetAssemblies()
                .Select(assembly => assembly.GetType(name))
                .FirstOrDefault(found => found != null);
        // Checked on each call, also for a cached type, because the same name may be asked for as
        // another kind.
        return type != null && kind.IsAssignableFrom(type) && !type.IsAbstract
            ? type
            : throw new InvalidDataException(
                $"Template \"{file}\" holds a {name}, which this program doesn't have. Make its bundle again."
            );
    }
}
