/*
 * Compares the processor time that ten seconds of music and sixteen effects cost in one frame at
 * 60 a second with a goal of one millisecond.
 */
using Engine;

namespace Bench;

/// <summary>Music and sixteen effects for one frame: decoding the music, which workers do, and mixing all of it.</summary>
static class SoundFigures
{
    const int SECONDS = 10,
        FRAME = Mixer.Rate / 60;

    public static void Run()
    {
        var chance = new Random(1);
        float[] sound =
        [
            .. Enumerable.Range(0, SECONDS * Mixer.Rate * 2).Select(i => MathF.Sin(i * 0.02f) * 0.3f + chance.NextSingle() * 0.1f),
        ];
        byte[] packed = Samples.Encode(sound, 128000);
        var info = new CueInfo("sound", SECONDS * Mixer.Rate, Loops: true);
        // Workers decode, so the whole process is timed, not this thread. Each run makes a new cue
        // and waits until it is decoded.
        double decoding = Timing
            .OfProcess(5, () => new Cue(info, () => new MemoryStream(packed), isStreamed: true).Decode().Decoded.Wait())
            .Median;

        var mixer = new Mixer();
        mixer.Sheets.Add(CueSheet.Read("sheet", CueSheet.Write([(info, packed)], isStreamed: false).Sheet));
        mixer.Sheets.Find("sheet", "sound")!.Decode().Decoded.Wait();
        for (int i = 0; i < 17; i++)
            new SoundSource(mixer)
            {
                CueSheet = "sheet",
                CueName = "sound",
                Volume = 0.1f,
            }.Play();
        var block = new float[FRAME * 2];
        double mixing = Timing.OfCpu(500, () => mixer.Render(block)).Median;
        // Mixing is already counted per frame. Decoding covers the whole sound, so it is shared
        // out over 10 * 60 = 600 frames.
        Figure.MillisecondsAtMost("Music and 16 effects, a frame", mixing + decoding / (SECONDS * 60), 1);
    }
}
