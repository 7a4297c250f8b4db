/*
 * Lays sounds out as a grid of cells in one PNG, so that many can be compared at a glance. Draw
 * sizes the grid and moves the canvas to the corner of a cell, and Cell draws there as if it stood
 * alone. Cell uses Wave for the curve, and again for the joint of a looping cue, then colours the
 * frequency picture column by column from Spectrum.At. Sounds are interleaved left and right
 * samples, so frame f begins at index f * 2.
 */
using SkiaSharp;

namespace Orvane.Content.Sounds;

/// <summary>Sounds for the eye: of each its level, its frequencies over time, and the joint where it repeats.</summary>
static class ContactSheet
{
    const int WIDTH = 330,
        WAVE = 44,
        TONES = 150,
        TITLE = 18,
        GAP = 8,
        SEAM = 60;

    public static void Draw(string path, IReadOnlyList<(CueInfo Info, float[] Sound)> cues)
    {
        // Ten cues give ceil(3.16 * 0.8) = 3 columns and (10 + 2) / 3 = 4 rows, of cells 338 by
        // 220 pixels. At least one cue is needed, as columns is a divisor.
        int columns = (int)Math.Ceiling(Math.Sqrt(cues.Count) * 0.8),
            rows = (cues.Count + columns - 1) / columns,
            height = TITLE + WAVE + TONES + GAP;
        using var bitmap = new SKBitmap(columns * (WIDTH + GAP), rows * height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(24, 20, 28));
        for (int i = 0; i < cues.Count; i++)
        {
            canvas.Save();
            canvas.Translate(i % columns * (WIDTH + GAP), i / columns * height);
            Cell(canvas, cues[i].Info, cues[i].Sound);
            canvas.Restore();
        }
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 90);
    }

    static void Cell(SKCanvas canvas, CueInfo info, float[] sound)
    {
        using var font = new SKFont(SKTypeface.Default, 11);
        using var text = new SKPaint { Color = SKColors.White, IsAntialias = true };
        double loudness = info.Loops ? Loudness.OfMusic(sound) : Loudness.OfEffect(sound);
        float peak = sound.Max(Math.Abs);
        canvas.DrawText(
            $"{info.Name}  {info.Length.TotalSeconds:0.00} s  {loudness:0.0} dB  peak {peak:0.00}",
            2,
            13,
            SKTextAlign.Left,
            font,
            text
        );

        int frames = sound.Length / 2,
            width = info.Loops ? WIDTH - SEAM : WIDTH;
        Wave(canvas, sound, 0, frames, 0, width, new SKColor(230, 190, 110));
        if (info.Loops)
        {
            // 10 ms on both sides of the joint.
            int near = Mixer.Rate / 100;
            // The end of the sound stands before the loop start, in the order heard on repeating,
            // so the joint falls in the middle of its strip, at pixel 302. LoopStart counts
            // frames, hence the doubling.
            float[] joint = [.. sound[^(near * 2)..], .. sound[(info.LoopStart * 2)..((info.LoopStart + near) * 2)]];
            Wave(canvas, joint, 0, near * 2, WIDTH - SEAM + 4, SEAM - 4, new SKColor(120, 220, 200));
        }

        var tones = new SKColor[WIDTH * TONES];
        for (int x = 0; x < WIDTH; x++)
        {
            // Takes the moment at the middle of the pixel column. The picture spans the full width
            // even for a looping cue, whose wave above it is squeezed into 270 pixels.
            var levels = Spectrum.At(sound, (int)((x + 0.5) / WIDTH * frames));
            for (int y = 0; y < TONES; y++)
            {
                // 40 Hz below, 16 kHz above, each octave as high as the next.
                double low = Band(y + 1),
                    high = Band(y),
                    most = -140;
                // Near the bottom a row is narrower than a band; both ends then cut to the same
                // index and the loop still runs once.
                for (int band = (int)low; band <= (int)high; band++)
                    most = Math.Max(most, levels[Math.Min(band, levels.Length - 1)]);
                // -85 dB and less turns black, -20 dB and more is brightest, and -52.5 dB lands at
                // 0.5.
                double heat = Math.Clamp((most + 85) / 65, 0, 1);
                tones[y * WIDTH + x] = SKColor.FromHsl((float)(280 - 240 * heat), 80, (float)(heat * 65));
            }
        }
        using var picture = new SKBitmap(WIDTH, TONES) { Pixels = tones };
        canvas.DrawBitmap(picture, 0, TITLE + WAVE, SKSamplingOptions.Default);

        static double Band(int y) => 40 * Math.Pow(400, 1 - y / (double)TONES) * Spectrum.Size / Mixer.Rate;
    }

    static void Wave(SKCanvas canvas, float[] sound, int from, int frames, int left, int width, SKColor color)
    {
        using var paint = new SKPaint { Color = color };
        float middle = TITLE + WAVE / 2f;
        for (int x = 0; x < width; x++)
        {
            // The product is taken as long because it leaves the int range at about 6.5 million
            // frames. The end lies at least one frame on, so a sound with fewer frames than pixels
            // still fills its columns.
            int start = from + (int)((long)x * frames / width),
                end = Math.Max(start + 1, from + (int)((long)(x + 1) * frames / width));
            float low = 0,
                high = 0;
            for (int i = start; i < end; i++)
                (low, high) = i == start ? (sound[i * 2], sound[i * 2]) : (Math.Min(low, sound[i * 2]), Math.Max(high, sound[i * 2]));
            // Canvas y grows downwards, so the bar starts at its highest sample; silence keeps a
            // line one pixel thick.
            canvas.DrawRect(left + x, middle - high * WAVE / 2, 1, Math.Max(1, (high - low) * WAVE / 2), paint);
        }
    }
}
