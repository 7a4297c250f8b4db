using Concentus;
using Concentus.Enums;

namespace Engine;

/// <summary>How sound is packed. A change here makes all sounds anew.</summary>
partial class Samples
{
    const int PACKET_FRAMES = Mixer.Rate / 50,
        MAX_PACKET_BYTES = 1500;
    const int LEAD_IN = 2 * PACKET_FRAMES;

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
