using System.Text;

namespace Engine;

/// <summary>A named set of cues, as stored in "{name}.acb" and, for music, "{name}.awb" beside it.</summary>
public sealed class CueSheet
{
    // "OVCS", the format's number, then all the rest as BinaryWriter writes it.
    const uint MARK = 0x5343564F;
    const byte FORMAT = 1;

    /// <summary>What "orvane.acf" holds: the format of all sheets beside it.</summary>
    public static byte[] Configuration => Encoding.UTF8.GetBytes($"cue sheets {FORMAT}\n");

    /// <summary>No sound is longer than ten minutes; a damaged sheet may claim one.</summary>
    const int MOST_FRAMES = Mixer.Rate * 600;

    readonly Dictionary<string, Takes> cues = [];

    CueSheet(string name) => Name = name;

    public string Name { get; }
    public bool IsEmpty => cues.Count == 0;

    /// <summary>The cue of this name; one that has several takes gives them in turn.</summary>
    public Cue? Find(string cueName) => cues.GetValueOrDefault(cueName)?.Next();

    /// <summary>A sheet without sounds, in place of one whose files are lost: its cues are silence.</summary>
    public static CueSheet Empty(string name) => new(name);

    /// <summary>Reads a sheet; music stays in the stream file until it plays. Data that is cut off or not a sheet is refused by name.</summary>
    public static CueSheet Read(string name, byte[] bytes, string? streamPath = null)
    {
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
            if (reader.ReadUInt32() != MARK || reader.ReadByte() != FORMAT)
                throw new InvalidDataException("this is no cue sheet");
            if (reader.ReadInt32() != bytes.Length)
                throw new InvalidDataException("its end is missing");
            long streamLength = reader.ReadInt64();
            if (streamLength > 0 && (streamPath == null || !File.Exists(streamPath) || new FileInfo(streamPath).Length != streamLength))
                throw new InvalidDataException($"its stream file \"{streamPath}\" is missing or cut off");

            var sheet = new CueSheet(name);
            for (int count = reader.ReadInt32(); count > 0; count--)
            {
                var info = new CueInfo(reader.ReadString(), reader.ReadInt32(), reader.ReadBoolean(), reader.ReadInt32());
                int offset = reader.ReadInt32(),
                    length = reader.ReadInt32();
                if (
                    info.Frames is <= 0 or > MOST_FRAMES
                    || info.LoopStart < 0
                    || info.LoopStart >= info.Frames
                    || offset < 0
                    || length < 0
                    || offset + (long)length > (streamLength > 0 ? streamLength : bytes.Length)
                )
                    throw new InvalidDataException($"its cue \"{info.Name}\" is damaged");
                string takeName = info.Name;
                info = info with { Name = Takes.CueOf(takeName) };
                if (!sheet.cues.TryGetValue(info.Name, out var takes))
                    sheet.cues[info.Name] = takes = new Takes();
                takes.Add(
                    streamLength > 0
                        ? new Cue(info, () => OpenStream(streamPath!, offset), isStreamed: true)
                        : new Cue(info, () => new MemoryStream(bytes, offset, length), isStreamed: false),
                    takeName
                );
            }
            return sheet;
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException($"cue sheet \"{name}\" is refused: {fault.Message}", fault);
        }
    }

    static FileStream OpenStream(string path, int offset)
    {
        var stream = File.OpenRead(path);
        stream.Position = offset;
        return stream;
    }

    /// <summary>Writes cues with their packed sound. <paramref name="isStreamed"/>: the sound goes into a second file.</summary>
    public static (byte[] Sheet, byte[]? Stream) Write(IReadOnlyList<(CueInfo Info, byte[] Sound)> cues, bool isStreamed)
    {
        int sounds = cues.Sum(c => c.Sound.Length);
        // Written twice: the first round only tells how long the head is, which the offsets need.
        byte[] head = Head(0, 0);
        head = Head(isStreamed ? 0 : head.Length, head.Length + (isStreamed ? 0 : sounds));
        byte[] body = [.. cues.SelectMany(c => c.Sound)];
        return isStreamed ? (head, body) : ([.. head, .. body], null);

        byte[] Head(int offset, int total)
        {
            using var output = new MemoryStream();
            using var writer = new BinaryWriter(output, Encoding.UTF8);
            writer.Write(MARK);
            writer.Write(FORMAT);
            writer.Write(total);
            writer.Write(isStreamed ? (long)sounds : 0L);
            writer.Write(cues.Count);
            foreach (var (info, sound) in cues)
            {
                writer.Write(info.Name);
                writer.Write(info.Frames);
                writer.Write(info.Loops);
                writer.Write(info.LoopStart);
                writer.Write(offset);
                writer.Write(sound.Length);
                offset += sound.Length;
            }
            return output.ToArray();
        }
    }
}
