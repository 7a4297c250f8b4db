using System.Security.Cryptography;
using Engine;
using Orvane.Game;
using Orvane.Manager;
using Orvane.Play;

namespace Bench;

/// <summary>How fast delivered content is ready: one large bundle, and the game's master data.</summary>
static class ContentFigures
{
    public static void Run()
    {
        string file = Path.GetTempFileName();
        try
        {
            LargeBundle(file);
        }
        finally
        {
            File.Delete(file);
        }
        MasterTables();
    }

    static void LargeBundle(string file)
    {
        var writer = new BundleWriter();
        for (int i = 0; i < 50; i++)
            writer.Add(TextAsset.Kind, $"part{i}", RandomNumberGenerator.GetBytes(100 << 10));
        File.WriteAllBytes(file, writer.ToFile());

        double bare = Timing.OfCpu(50, () => SHA256.HashData(File.ReadAllBytes(file))).Median;
        double loaded = Timing.OfCpu(50, () => new Bundle("large", File.ReadAllBytes(file)).Load()).Median;
        Figure.AtMost("a bundle of 5 MB verified and loaded, to reading and hashing it", loaded / bare, 3);
    }

    /// <summary>In an empty scene, so that nothing but the load is measured; the second load, when its code is compiled.</summary>
    static void MasterTables()
    {
        using var game = new ScriptedGame(new HeadlessWindow());
        // The engine collects garbage only in frames that are drawn. Else all that the start has left is collected during the load.
        Display.FillsBatchesHeadless = true;
        if (game.Play(new Driver("player new")) is { } failure)
            throw new InvalidOperationException(failure);
        string version = MasterManager.I.CurrentVersion;
        FrameLoop.Reset();
        Load(version);
        var before = Environment.CpuUsage.TotalTime;
        var frames = Load(version);
        Figure.MillisecondsAtMost(
            "all tables from the cache, CPU of all threads",
            (Environment.CpuUsage.TotalTime - before).TotalMilliseconds,
            150
        );
        Figure.AtMost("all tables from the cache", frames.Count, 60, " frames");
        Figure.WorstAtMost("all tables from the cache, a frame", frames, 8);
    }

    static Timing Load(string version)
    {
        var frames = new List<double>();
        MasterManager.I.CurrentVersion = "";
        var load = MasterManager.I.Load(version);
        while (!load.IsDone)
        {
            frames.Add(Timing.OfCpu(1, () => FrameLoop.Run(Time.STEP)).Worst);
            Thread.Sleep((int)Math.Max(0, 1000 * Time.STEP - frames[^1]));
        }
        return load.Result ? new Timing(frames) : throw new InvalidOperationException("The tables did not load.");
    }
}
