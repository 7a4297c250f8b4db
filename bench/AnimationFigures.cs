/*
 * Compares the CPU time that 1,000 tweens add to a frame with that of a plain loop setting the
 * same eased positions, checks what a frame with tweens allocates, then times a scene with a
 * particle system. Frames() supplies the timings for the idle scene, the tweens and the particles.
 * The idle timing has to come after the objects are placed and before their tweens start, and
 * FrameLoop.Reset clears the scene between sections.
 */
using Engine;

namespace Bench;

/// <summary>What moves by itself: tweens against a bare loop that computes and writes the same places, copies, and particles.</summary>
static class AnimationFigures
{
    const int Tweens = 1000,
        Particles = 5000,
        Runs = 200;

    public static void Run()
    {
        Time.IsManual = true;
        FrameLoop.Reset();
        var things = new Transform[Tweens];
        for (int i = 0; i < Tweens; i++)
            things[i] = new GameObject().Place().Transform;

        float time = 0;
        double bare = Timing
            .OfCpu(Runs, () =>
            {
                time += Time.STEP;
                foreach (var thing in things)
                    thing.LocalPosition = thing.LocalPosition with { X = Ease.OutCubic.At(time / 100) * 10 };
            })
            .Median;
        double idle = Frames().Median;
        foreach (var thing in things)
            thing.MoveXTo(10, 100).Eased(Ease.OutCubic);
        // Subtracting the idle frame leaves the tweens' own share: 0.5 ms with tweens, 0.1 ms idle
        // and 0.2 ms bare give 2, within the goal of 3.
        Figure.AtMost("1,000 tweens, to a bare loop", (Frames().Median - idle) / bare, 3);

        long before = GC.GetAllocatedBytesForCurrentThread();
        FrameLoop.Run(Time.STEP);
        Figure.AtMost("1,000 tweens in a steady frame", GC.GetAllocatedBytesForCurrentThread() - before, 0, " bytes");
        FrameLoop.Reset();

        var system = new GameObject().Add<ParticleSystem>();
        system.Recipe = new ParticleRecipe
        {
            Sprites = [PaperScraps.Petal],
            Rate = Particles * 10,
            Most = Particles,
            Life = 1000,
            Tumble = 90,
        };
        system.GameObject.Place();
        Figure.MedianAtMost("5,000 particles, moved", Frames(), 1);
        FrameLoop.Reset();
    }

    static Timing Frames() => Timing.OfCpu(Runs, () => FrameLoop.Run(Time.STEP));
}
