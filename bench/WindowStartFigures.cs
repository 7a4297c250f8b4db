using System.Diagnostics;
using Orvane.Game;
using Raylib_cs;

namespace Bench;

/// <summary>
/// The second start as a player makes it, with window and server, against a program that only opens a window and draws a frame: the
/// processor time of both.
/// </summary>
static class WindowStartFigures
{
    public const string BARE = "--bare-window";
    const int RUNS = 5;
    const string DRAWN = "drawn";

    public static void Run()
    {
        Timing.StartProgramsAsUsual();
        var folder = Directory.CreateTempSubdirectory("bench-");
        try
        {
            Game(folder.FullName);
            // In turns, so that other work on the machine slows both alike.
            var runs = Enumerable.Range(0, RUNS).Select(_ => (Bare: Bare(), Game: Game(folder.FullName))).ToList();
            double bare = new Timing(runs.Select(run => run.Bare)).Median,
                game = new Timing(runs.Select(run => run.Game)).Median;
            Figure.AtMost($"second start to a touchable title ({game:0} ms), to a bare window ({bare:0} ms)", game / bare, 9);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>All that the bare program does.</summary>
    public static int DrawBareWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(Engine.Screen.Width, Engine.Screen.Height, "bare");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.DrawRectangle(0, 0, 100, 100, Color.White);
        Raylib.EndDrawing();
        Console.WriteLine(DRAWN);
        // Until its time is read and it is ended.
        Console.Read();
        return 0;
    }

    static double Bare()
    {
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [typeof(Figure).Assembly.Location, BARE])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            }
        )!;
        if (process.StandardOutput.ReadLine() != DRAWN)
            throw new InvalidOperationException("The bare program has drawn nothing. It needs a display.");
        return End(process);
    }

    static double Game(string data)
    {
        string log = Path.Combine(data, "log.txt");
        File.Delete(log);
        using var process = Process.Start("dotnet", [typeof(ScriptedGame).Assembly.Location, "--data", data, "--fast"]);
        while (!File.Exists(log) || !Read(log).Contains(StartFigures.TITLE))
            if (process.WaitForExit(5))
                throw new InvalidOperationException("The game did not come to its title. Start it with ./play to see why.");
        return End(process);
    }

    /// <summary>Returns the processor time that it has used, in milliseconds.</summary>
    static double End(Process process)
    {
        double time = process.TotalProcessorTime.TotalMilliseconds;
        process.Kill();
        process.WaitForExit();
        return time;
    }

    /// <summary>The game has the file open.</summary>
    static string Read(string path)
    {
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
