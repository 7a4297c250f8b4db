using System.Diagnostics;
using System.Security.Cryptography;
using Engine;
using Engine.Tests;
using Orvane.Manager;
using Orvane.Model.Master;
using Vorn.Utility;

namespace Bench;

/// <summary>How fast delivered content is ready: one large bundle, and all tables of master data.</summary>
static class ContentFigures
{
    const int RowsPerTable = 60;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("bench-");
        try
        {
            Folders.Cache = folder.FullName;
            LargeBundle(Path.Combine(folder.FullName, "large"));
            MasterTables();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static void LargeBundle(string file)
    {
        var writer = new BundleWriter();
        for (int i = 0; i < 50; i++)
            writer.Add(TextAsset.Kind, $"part{i}", RandomNumberGenerator.GetBytes(100 << 10));
        File.WriteAllBytes(file, writer.ToFile());

        double bare = Figure.Milliseconds(50, () => SHA256.HashData(File.ReadAllBytes(file)));
        double loaded = Figure.Milliseconds(50, () => new Bundle("large", File.ReadAllBytes(file)).Load());
        Figure.AtMost("a bundle of 5 MB verified and loaded, to reading and hashing it", loaded / bare, 3);
    }

    /// <summary>In a process of its own, so that nothing but the load is measured; the second one, when its code is compiled.</summary>
    static void MasterTables()
    {
        using var server = new FileServer();
        Publish(server, "/AssetBundles/Android/masterdata/1");
        var start = new ProcessStartInfo("dotnet", [typeof(ContentFigures).Assembly.Location, TablesArgument, server.Url, Folders.Cache]);
        // Otherwise the compiler goes on making the code faster in the background, and that would be measured.
        start.Environment["DOTNET_TieredCompilation"] = "0";
        using var process = Process.Start(start)!;
        process.WaitForExit();
    }

    public const string TablesArgument = "tables";

    public static void LoadTables(string server, string cache)
    {
        Folders.Cache = cache;
        ContentHooks.AssetServerHost = () => server;
        FrameLoop.Reset();
        Load(out _, out _, out _);
        MasterManager.I.CurrentVersion = "";
        Load(out int frames, out double cpu, out double longest);
        Figure.AtMost("89 tables from the cache to ready, frames", frames, 60);
        Figure.AtMost("89 tables from the cache to ready, CPU", cpu, 150, " ms");
        Figure.AtMost("89 tables from the cache to ready, longest frame", longest, 8, " ms");
    }

    static void Load(out int frames, out double cpu, out double longest)
    {
        (frames, longest) = (0, 0);
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        var load = MasterManager.I.Load("1");
        while (!load.IsDone)
        {
            long start = Stopwatch.GetTimestamp();
            FrameLoop.Run(Time.STEP);
            double spent = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            longest = Math.Max(longest, spent);
            frames++;
            Thread.Sleep((int)Math.Max(0, 1000 * Time.STEP - spent));
        }
        cpu = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds;
        if (!load.Result)
            throw new InvalidOperationException("The tables did not load.");
    }

    static void Publish(FileServer server, string folder)
    {
        var manifest = new ManifestWriter();
        foreach (var table in new Tables().All)
        {
            byte[] file = MasterTableAsset.ToBundle(Fill(table));
            server.Files[$"{folder}/{table.BundleName}"] = file;
            manifest.Add(table.BundleName, Bundle.HashOf(file), file.Length);
            BundleCache.Current.Write(table.BundleName, Bundle.HashOf(file), file);
        }
        server.Files[folder + "/masterdata"] = manifest.ToManifestFile();
        server.Files[folder + "/ABSizeList"] = manifest.ToSizeList();
    }

    static ArrayContainer Fill(ArrayContainer table)
    {
        var rows = Array.CreateInstance(table.RowType, RowsPerTable);
        for (int i = 0; i < rows.Length; i++)
        {
            var row = (MasterModel)Activator.CreateInstance(table.RowType)!;
            row.id = i + 1;
            rows.SetValue(row, i);
        }
        table.GetType().GetMethod("SetObjectArray")!.Invoke(table, [rows]);
        return table;
    }
}
