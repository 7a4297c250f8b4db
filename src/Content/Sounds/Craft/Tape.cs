namespace Orvane.Content.Sounds;

/// <summary>Stereo sound that grows as sounds are laid on it.</summary>
sealed class Tape
{
    float[] left = [],
        right = [];

    public int Frames { get; private set; }

    public ReadOnlySpan<float> Left => left.AsSpan(0, Frames);
    public ReadOnlySpan<float> Right => right.AsSpan(0, Frames);

    /// <summary>Adds a sound. <paramref name="side"/>: -1 is left, 1 right, at equal power.</summary>
    public void Lay(ReadOnlySpan<float> sound, double seconds, double gain = 1, double side = 0) =>
        Lay(sound, (int)Math.Round(seconds * Mixer.Rate), gain, side);

    public void Lay(ReadOnlySpan<float> sound, int start, double gain = 1, double side = 0)
    {
        Reach(start + sound.Length);
        double angle = (Math.Clamp(side, -1, 1) + 1) * Math.PI / 4;
        float l = (float)(gain * Math.Cos(angle) * Math.Sqrt(2)),
            r = (float)(gain * Math.Sin(angle) * Math.Sqrt(2));
        for (int i = 0; i < sound.Length; i++)
        {
            left[start + i] += sound[i] * l;
            right[start + i] += sound[i] * r;
        }
    }

    public void Lay(Tape other, double gain = 1)
    {
        Reach(other.Frames);
        for (int i = 0; i < other.Frames; i++)
        {
            left[i] += other.left[i] * (float)gain;
            right[i] += other.right[i] * (float)gain;
        }
    }

    /// <summary>Takes all sound off, and keeps the room for the next.</summary>
    public void Wipe()
    {
        left.AsSpan(0, Frames).Clear();
        right.AsSpan(0, Frames).Clear();
        Frames = 0;
    }

    /// <summary>Its beginning, of just this length.</summary>
    public Tape Until(int frames)
    {
        Reach(frames);
        return From(left[..frames], right[..frames]);
    }

    /// <summary>Wound up to a ring: what is longer than a round sounds on from its beginning.</summary>
    public Tape Around(int frames)
    {
        var ring = From(new float[frames], new float[frames]);
        for (int i = 0; i < Frames; i++)
        {
            ring.left[i % frames] += left[i];
            ring.right[i % frames] += right[i];
        }
        return ring;
    }

    /// <summary>Silent at its very end.</summary>
    public Tape Faded(double seconds)
    {
        int frames = Math.Min(Frames, (int)(seconds * Mixer.Rate));
        for (int i = 0; i < frames; i++)
        {
            left[Frames - 1 - i] *= i / (float)frames;
            right[Frames - 1 - i] *= i / (float)frames;
        }
        return this;
    }

    /// <summary>Left and right in turn.</summary>
    public float[] ToArray()
    {
        var both = new float[Frames * 2];
        for (int i = 0; i < Frames; i++)
            (both[i * 2], both[i * 2 + 1]) = (left[i], right[i]);
        return both;
    }

    public static Tape From(float[] left, float[] right) =>
        new()
        {
            left = left,
            right = right,
            Frames = left.Length,
        };

    void Reach(int frames)
    {
        if (frames > left.Length)
        {
            int size = Math.Max(frames, left.Length * 2);
            Array.Resize(ref left, size);
            Array.Resize(ref right, size);
        }
        Frames = Math.Max(Frames, frames);
    }
}
