using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Orvane.Model.Master;

/// <summary>Something whose fields go through a <see cref="RowStream"/> in a fixed order.</summary>
public interface IRecord
{
    RowStream Fields(RowStream s);
}

/// <summary>
/// The bytes of a table. A record names its fields once, and the same walk writes them or reads them back.
/// Numbers take four bytes, lowest first; texts and lists start with their length.
/// </summary>
public sealed class RowStream
{
    readonly bool isWriting;
    byte[] bytes;
    int position;
    readonly int end;

    /// <summary>A stream to write to.</summary>
    public RowStream()
    {
        isWriting = true;
        bytes = new byte[1024];
    }

    /// <summary>A stream that reads a part of the given bytes.</summary>
    public RowStream(byte[] source, int start, int end)
    {
        bytes = source;
        position = start;
        this.end = end;
    }

    public bool IsAtEnd => position == end;

    public byte[] ToArray() => bytes[..position];

    public RowStream Field(ref int value)
    {
        var span = Next(4);
        if (isWriting)
            BinaryPrimitives.WriteInt32LittleEndian(span, value);
        else
            value = BinaryPrimitives.ReadInt32LittleEndian(span);
        return this;
    }

    public RowStream Field(ref int a, ref int b, ref int c, ref int d, ref int e, ref int f, ref int g, ref int h) =>
        Field(ref a).Field(ref b).Field(ref c).Field(ref d).Field(ref e).Field(ref f).Field(ref g).Field(ref h);

    public RowStream Field<T>(ref T value)
        where T : unmanaged, Enum => Field(ref Unsafe.As<T, int>(ref value));

    public RowStream Field(ref float value) => Field(ref Unsafe.As<float, int>(ref value));

    public RowStream Field(ref bool value)
    {
        var span = Next(1);
        if (isWriting)
            span[0] = value ? (byte)1 : (byte)0;
        else
            value = span[0] switch
            {
                0 => false,
                1 => true,
                _ => throw Broken(),
            };
        return this;
    }

    public RowStream Field(ref string value)
    {
        int length = isWriting ? Encoding.UTF8.GetByteCount(value) : 0;
        Field(ref length);
        var span = Next(length);
        if (isWriting)
            Encoding.UTF8.GetBytes(value, span);
        else
            value = Encoding.UTF8.GetString(span);
        return this;
    }

    /// <summary>A list of whole numbers or of enumeration values.</summary>
    public RowStream Field<T>(List<T> list)
        where T : unmanaged
    {
        int count = Count(list, 4);
        for (int i = 0; i < count; i++)
        {
            var item = isWriting ? list[i] : default;
            Field(ref Unsafe.As<T, int>(ref item));
            if (!isWriting)
                list.Add(item);
        }
        return this;
    }

    public RowStream Records<T>(List<T> list)
        where T : class, IRecord, new()
    {
        int count = Count(list, 1);
        for (int i = 0; i < count; i++)
        {
            if (!isWriting)
                list.Add(new T());
            list[i].Fields(this);
        }
        return this;
    }

    int Count<T>(List<T> list, int smallestItem)
    {
        int count = list.Count;
        Field(ref count);
        if (isWriting)
            return count;
        // A length that the rest cannot hold must not lead to a huge list first.
        if (count < 0 || count > (end - position) / smallestItem)
            throw Broken();
        list.Clear();
        list.EnsureCapacity(count);
        return count;
    }

    Span<byte> Next(int length)
    {
        if (isWriting)
        {
            if (position + length > bytes.Length)
                Array.Resize(ref bytes, Math.Max(bytes.Length * 2, position + length));
        }
        else if (length < 0 || length > end - position)
            throw Broken();
        position += length;
        return bytes.AsSpan(position - length, length);
    }

    static InvalidDataException Broken() => new("The data of a table ends early or is not a table's.");
}
