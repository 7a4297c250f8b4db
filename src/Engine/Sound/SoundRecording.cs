using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What a player would hear, as sound files: the mix in "name.wav", and beside it each kind of sound alone, as loud as in the mix:
/// "name.effect.wav", "name.music.wav" and "name.speech.wav".
/// </summary>
sealed class SoundRecording : IDisposable
{
    const int BLOCK_FRAMES = 800,
        HEADER = 44;

    readonly float[] block = new float[BLOCK_FRAMES * 2];
    readonly float[][] kinds = [.. Enum.GetValues<SoundKind>().Select(_ => new float[BLOCK_FRAMES * 2])];
    readonly FileStream mix;
    readonly FileStream[] parts;

    public SoundRecording(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        mix = Begin(path);
        parts = [.. Enum.GetNames<SoundKind>().Select(kind => Begin(Path.ChangeExtension(path, $".{kind.ToLowerInvariant()}.wav")))];
    }

    public void Advance(Mixer mixer, double seconds)
    {
        for (int left = mixer.FramesIn(seconds); left > 0; left -= BLOCK_FRAMES)
        {
            int samples = Math.Min(left, BLOCK_FRAMES) * 2;
            mixer.Render(block.AsSpan(0, samples), kinds);
            Write(mix, block.AsSpan(0, samples));
            for (int i = 0; i < parts.Length; i++)
                Write(parts[i], kinds[i].AsSpan(0, samples));
        }
    }

    static FileStream Begin(string path)
    {
        var file = File.Create(path);
        file.Position = HEADER;
        return file;
    }

    static void Write(FileStream file, ReadOnlySpan<float> sound)
    {
        Span<short> samples = stackalloc short[sound.Length];
        for (int i = 0; i < sound.Length; i++)
            samples[i] = (short)Math.Clamp(sound[i] * short.MaxValue, short.MinValue, short.MaxValue);
        file.Write(MemoryMarshal.AsBytes(samples));
    }

    /// <summary>Only now the length is known, which stands at the beginning.</summary>
    public void Dispose()
    {
        foreach (var file in (FileStream[])[mix, .. parts])
        {
            int length = (int)(file.Length - HEADER);
            file.Position = 0;
            using var writer = new BinaryWriter(file);
            writer.Write("RIFF"u8);
            writer.Write(length + HEADER - 8);
            writer.Write("WAVEfmt "u8);
            writer.Write(16);
            writer.Write((short)1); // PCM
            writer.Write((short)2); // channels
            writer.Write(Mixer.Rate);
            writer.Write(Mixer.Rate * 4); // bytes a second
            writer.Write((short)4); // bytes a frame
            writer.Write((short)16); // bits a sample
            writer.Write("data"u8);
            writer.Write(length);
        }
    }
}
