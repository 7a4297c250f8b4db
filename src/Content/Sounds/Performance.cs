namespace Orvane.Content.Sounds;

/// <summary>A finished cue: left and right in turn.</summary>
/// <param name="IsRound">Its end joins its beginning, or the place where its repeat begins.</param>
sealed record Performance(CueInfo Info, float[] Sound, bool IsRound)
{
    const int MUSIC_BITS = 128000,
        EFFECT_BITS = 88000;

    public byte[] Pack()
    {
        using var output = new MemoryStream();
        using var writer = new BinaryWriter(output);
        writer.Write(Info.Frames);
        writer.Write(Info.Loops);
        writer.Write(Info.LoopStart);
        writer.Write(Samples.Encode(Sound, Info.Loops ? MUSIC_BITS : EFFECT_BITS, IsRound ? Info.LoopStart : null));
        return output.ToArray();
    }

    public static (CueInfo Info, byte[] Sound) Unpack(string name, byte[] packed)
    {
        using var reader = new BinaryReader(new MemoryStream(packed));
        var info = new CueInfo(name, reader.ReadInt32(), reader.ReadBoolean(), reader.ReadInt32());
        return (info, reader.ReadBytes(packed.Length));
    }
}
