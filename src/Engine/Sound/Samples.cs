using Concentus;
using Concentus.Enums;

namespace Engine;

/// <summary>Stereo sound in memory, readable from its beginning while a worker still decodes the rest.</summary>
public sealed class Samples
{
    const int PACKET_FRAMES = Mixer.Rate / 50,
        MAX_PACKET_BYTES = 1500;
    const int LEAD_IN = 2 * PACKET_FRAMES;

    short[] data = [];
    volatile int ready;

    static Samples() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    Samples(int frames) => Frames = frames;

    public int Frames { get; }

    /// <summary>How many frames can be read by now. To be asked before <see cref="Data"/>.</summary>
    public int Ready => ready;

    /// <summary>Left and right in turn.</summary>
    public ReadOnlySpan<short> Data => data;

    /// <summary>Done when the whole sound is there; fails when its data is broken, and what came before stays.</summary>
    public Task Decoded { get; private set; } = Task.CompletedTask;

    internal static Samples Decode(CueInfo info, Func<Stream> open)
    {
        var samples = new Samples(info.Frames);
        samples.Decoded = Task.Run(() =>
        {
            samples.Fill(open);
            samples.Join(info.LoopStart);
        });
        return samples;
    }

    /// <summary>Packing adds a faint noise, another one at each place: the last moment passes over into what comes before the repeat.</summary>
    void Join(int loopStart)
    {
        const int MOMENT = Mixer.Rate / 50;
        if (loopStart < MOMENT || loopStart + MOMENT > Frames)
            return;
        for (int i = 0; i < MOMENT * 2; i++)
        {
            ref short last = ref data[data.Length - MOMENT * 2 + i];
            last += (short)((data[(loopStart - MOMENT) * 2 + i] - last) * (i / 2 + 1) / MOMENT);
        }
    }

    void Fill(Func<Stream> open)
    {
        data = new short[Frames * 2];
        try
        {
            using var stream = open();
            using var reader = new BinaryReader(stream);
            using var decoder = OpusCodecFactory.CreateDecoder(Mixer.Rate, 2);
            var packet = new byte[MAX_PACKET_BYTES];
            var block = new short[PACKET_FRAMES * 2];
            int skip = reader.ReadUInt16();
            for (int written = 0; written < Frames; )
            {
                int length = reader.ReadUInt16();
                if (length > MAX_PACKET_BYTES)
                    throw new InvalidDataException($"a packet of {length} bytes");
                stream.ReadExactly(packet, 0, length);
                int decoded = decoder.Decode(packet.AsSpan(0, length), block.AsSpan(), PACKET_FRAMES, false);
                int dropped = Math.Min(skip, decoded),
                    kept = Math.Min(decoded - dropped, Frames - written);
                skip -= dropped;
                block.AsSpan(dropped * 2, kept * 2).CopyTo(data.AsSpan(written * 2));
                ready = written += kept;
            }
        }
        finally
        {
            // A broken sound goes on in silence instead of holding its player for ever.
            ready = Frames;
        }
    }

    /// <summary>Packs stereo sound, left and right in turn, which goes on at <paramref name="loopStart"/> after its end, or nowhere.</summary>
    public static byte[] Encode(ReadOnlySpan<float> sound, int bitsPerSecond, int? loopStart = null)
    {
        using var encoder = OpusCodecFactory.CreateEncoder(Mixer.Rate, 2, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitsPerSecond;
        encoder.UseVBR = true;
        encoder.SignalType = OpusSignal.OPUS_SIGNAL_MUSIC;
        encoder.Complexity = 5;

        int frames = sound.Length / 2,
            leadIn = loopStart == 0 ? LEAD_IN : 0,
            skip = leadIn + encoder.Lookahead;
        using var output = new MemoryStream();
        using var writer = new BinaryWriter(output);
        writer.Write((ushort)skip);
        var block = new float[PACKET_FRAMES * 2];
        var packet = new byte[MAX_PACKET_BYTES];
        for (int start = -leadIn; start < frames + encoder.Lookahead; start += PACKET_FRAMES)
        {
            for (int i = 0; i < PACKET_FRAMES; i++)
            {
                int frame = start + i;
                // Each end is packed with what will be heard beyond it, so that the joint is like any other place.
                if (loopStart is { } again)
                    frame =
                        frame >= frames ? again + (frame - frames) % (frames - again)
                        : frame < 0 ? (frame % frames + frames) % frames
                        : frame;
                bool isInside = frame >= 0 && frame < frames;
                block[i * 2] = isInside ? sound[frame * 2] : 0;
                block[i * 2 + 1] = isInside ? sound[frame * 2 + 1] : 0;
            }
            int length = encoder.Encode(block, PACKET_FRAMES, packet, packet.Length);
            writer.Write((ushort)length);
            writer.Write(packet, 0, length);
        }
        return output.ToArray();
    }
}
