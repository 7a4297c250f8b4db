/*
 * Turns a short stretch of sound into levels per frequency band. At cuts out Size frames around
 * the wanted one, fades their edges, passes them through Transform, which works in place, and
 * converts the result to decibels.
 */
using System.Numerics;

namespace Orvane.Content.Sounds;

/// <summary>How strong each frequency is at a moment of a sound.</summary>
static class Spectrum
{
    /// <summary>
    /// Must stay a power of two, as Transform halves and doubles its way through the array.
    /// </summary>
    public const int Size = 4096;

    /// <summary>Decibels of the bands from 0 to half the frame rate, around one frame of the left side.</summary>
    public static double[] At(ReadOnlySpan<float> sound, int frame)
    {
        var wave = new Complex[Size];
        for (int i = 0; i < Size; i++)
        {
            int at = frame - Size / 2 + i;
            double window = 0.5 - 0.5 * Math.Cos(Tone.Turn * i / Size);
            // Frames before the start or past the end count as silence, so the first and last
            // moments can be asked for too.
            wave[i] = at >= 0 && at * 2 < sound.Length ? sound[at * 2] * window : 0;
        }
        Transform(wave);
        var levels = new double[Size / 2];
        for (int i = 0; i < levels.Length; i++)
            levels[i] = 20 * Math.Log10(wave[i].Magnitude / (Size / 4) + 1e-7);
        return levels;
    }

    static void Transform(Complex[] wave)
    {
        int size = wave.Length;
        // j counts with its bits mirrored: for size 8, i = 1, 2, 3 gives j = 4, 2, 6. Swapping
        // only when i < j keeps a pair from being swapped back.
        for (int i = 1, j = 0; i < size; i++)
        {
            int bit = size >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (wave[i], wave[j]) = (wave[j], wave[i]);
        }
        for (int span = 2; span <= size; span <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -Tone.Turn / span);
            for (int start = 0; start < size; start += span)
            {
                var angle = Complex.One;
                for (int i = 0; i < span / 2; i++, angle *= turn)
                {
                    // Both values are read before either is overwritten.
                    var (even, odd) = (wave[start + i], wave[start + i + span / 2] * angle);
                    wave[start + i] = even + odd;
                    wave[start + i + span / 2] = even - odd;
                }
            }
        }
    }
}
