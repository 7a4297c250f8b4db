using Concentus;

namespace Engine;

/// <summary>A cue or a part of it as stereo sound in memory, readable from its beginning while a worker still decodes the rest.</summary>
public sealed partial class Samples
{
    /// <summary>A packet builds on those before it: a decoder that starts in the middle has to hear this much first.</summary>
    const int WARM_UP = 10 * PACKET_FRAMES;

    short[] data = [];
    volatile int ready;

    static Samples() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    Samples(int start, int frames) => (Start, Frames) = (start, frames);

    /// <summary>The frame of the cue with which it begins.</summary>
    public int Start { get; }
    public int Frames { get; }

    /// <summary>How many frames can be read by now. To be asked before <see cref="Data"/>.</summary>
    public int Ready => ready;

    /// <summary>Left and right in turn.</summary>
    public ReadOnlySpan<short> Data => data;

    /// <summary>Done when the whole sound is there; fails when its data is broken, and what came before stays.</summary>
    public Task Decoded { get; private set; } = Task.CompletedTask;

    public bool Holds(int position) => position >= Start && position < Start + Frames;

    /// <summary>Decodes so many frames of a cue, if possible in the memory of a part that is <paramref name="past"/>.</summary>
    internal static Samples Decode(CueInfo info, Func<Stream> open, int start, int frames, Samples? past = null)
    {
        var samples = new Samples(start, frames);
        var memory = past is { Decoded.IsCompleted: true } && past.Frames >= frames ? past.data : null;
        samples.Decoded = Task.Run(() =>
        {
            samples.data = memory ?? new short[frames * 2];
            samples.Fill(info, open);
        });
        return samples;
    }

    void Fill(CueInfo info, Func<Stream> open)
    {
        int written = 0;
        try
        {
            Read(open, Start, data.AsSpan(0, Frames * 2), count => ready = written = count);
            Join(info, open);
        }
        finally
        {
            // A broken sound goes on in silence instead of holding its player for ever.
            data.AsSpan(written * 2).Clear();
            ready = Frames;
        }
    }

    /// <summary>Packing adds a faint noise, another one at each place: the last moment passes over into what comes before the repeat.</summary>
    void Join(CueInfo info, Func<Stream> open)
    {
        const int MOMENT = Mixer.Rate / 50;
        int last = info.Frames - MOMENT;
        if (info.LoopStart < MOMENT || Start + Frames <= last)
            return;
        var before = new short[MOMENT * 2];
        Read(open, info.LoopStart - MOMENT, before);
        for (int i = Math.Max(0, Start - last) * 2; i < before.Length; i++)
        {
            ref short sample = ref data[(last - Start) * 2 + i];
            sample += (short)((before[i] - sample) * (i / 2 + 1) / MOMENT);
        }
    }

    static void Read(Func<Stream> open, int start, Span<short> target, Action<int>? onProgress = null)
    {
        using var stream = open();
        using var reader = new BinaryReader(stream);
        using var decoder = OpusCodecFactory.CreateDecoder(Mixer.Rate, 2);
        var packet = new byte[MAX_PACKET_BYTES];
        var block = new short[PACKET_FRAMES * 2];
        int skip = reader.ReadUInt16() + start;
        for (int written = 0; written < target.Length / 2; )
        {
            int length = reader.ReadUInt16();
            if (length > MAX_PACKET_BYTES)
                throw new InvalidDataException($"a packet of {length} bytes");
            stream.ReadExactly(packet, 0, length);
            if (skip >= WARM_UP + PACKET_FRAMES)
            {
                skip -= PACKET_FRAMES;
                continue;
            }
            int decoded = decoder.Decode(packet.AsSpan(0, length), block.AsSpan(), PACKET_FRAMES, false);
            int dropped = Math.Min(skip, decoded),
                kept = Math.Min(decoded - dropped, target.Length / 2 - written);
            skip -= dropped;
            block.AsSpan(dropped * 2, kept * 2).CopyTo(target[(written * 2)..]);
            written += kept;
            onProgress?.Invoke(written);
        }
    }
}
