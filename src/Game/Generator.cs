using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using Engine;
using Orvane.Model.ServerData;

namespace Orvane.Game;

/// <summary>The program that makes the game's content. It lies among the sources, or beside a published game.</summary>
static class Generator
{
    /// <summary>Of what it says.</summary>
    const int WIDTH = 50;

    static readonly string? program = Find();
    static Process? running;
    static bool isStopped;

    /// <summary>What it said last, such as "content: pictures 12 of 400".</summary>
    public static string Said { get; private set; } = "";

    /// <summary>
    /// Brings a folder up to date. Starting the generator only to hear that nothing is new takes a tenth of the game's start. So each build
    /// of it is asked once a day, and again in another time zone, when other fonts are installed, or when anything in the folder has changed.
    /// </summary>
    /// <param name="zone">The time zone whose mornings the folder holds; empty for a folder that is never used in another.</param>
    public static void Run(string folder, string zone, string[] options)
    {
        if (program == null)
            return;
        string note = Path.Combine(folder, "work", "asked");
        var newest = new DirectoryInfo(Path.GetDirectoryName(program)!).GetFiles("*.dll").Max(file => file.LastWriteTimeUtc);
        string question = $"{Season.DayAt(DateTime.Now):O} {zone} {newest:O} {Typefaces.Identity} {string.Join(' ', options)}";
        if (File.Exists(note) && File.ReadAllText(note) == $"{question} {StateOf(folder)}")
            return;
        Start([program, "--out", folder, "--for", $"{Environment.ProcessId}", .. options]);
        try
        {
            // Whole or not at all: other test processes may be reading it.
            string own = $"{note}.{Environment.ProcessId}";
            File.WriteAllText(own, $"{question} {StateOf(folder)}");
            File.Move(own, note, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The content is there, where nobody may write. The generator is asked again next time.
        }
    }

    /// <summary>Ends it when the player doesn't wait for it. It goes on from there next time.</summary>
    public static void Stop()
    {
        isStopped = true;
        running?.Kill();
    }

    /// <summary>
    /// Tries twice. What was made is kept, so the second try goes on from there, and some faults pass: a virus scanner held a new file
    /// open, or memory was short.
    /// </summary>
    /// <exception cref="IOException">It has failed; the message is for the player.</exception>
    static void Start(string[] command)
    {
        // The runtime that runs the game also runs the generator: a published game brings its own, and no other is needed.
        string host = Environment.ProcessPath!;
        if (!Path.GetFileNameWithoutExtension(host).Equals("dotnet", StringComparison.OrdinalIgnoreCase))
            (host, command) = (Path.ChangeExtension(command[0], OperatingSystem.IsWindows() ? ".exe" : null), command[1..]);
        var start = new ProcessStartInfo(host, command)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            StandardOutputEncoding = Encoding.UTF8,
            StandardErrorEncoding = Encoding.UTF8,
            CreateNoWindow = true,
        };
        string? fault = FaultOf(start);
        if (fault != null && !isStopped)
            fault = FaultOf(start);
        if (fault != null)
            throw new IOException(
                $"The game's content could not be made. {fault} Start the game again: what was made is kept."
                    + (Log.FilePath is { } log ? $" The details are in {log}." : "")
            );
    }

    /// <summary>Runs it to its end. When it has failed, the answer is the line in which it says why; all that was written goes into the log.</summary>
    static string? FaultOf(ProcessStartInfo start)
    {
        using var making = Begin(start);
        running = making;
        var errors = making.StandardError.ReadToEndAsync();
        Said = "";
        // In a terminal it stays one line.
        while (making.StandardOutput.ReadLine() is { } line)
            Console.Write(Console.IsOutputRedirected ? $"{Said = line}\n" : $"\r{Said = line, -WIDTH}");
        if (Said != "" && !Console.IsOutputRedirected)
            Console.WriteLine();
        making.WaitForExit();
        running = null;
        if (making.ExitCode == 0)
            return null;
        string fault = errors.Result.Trim();
        Log.Info($"the generator ended with {making.ExitCode} after \"{Said}\": {fault}");
        if (fault == "")
            return $"Its generator was ended from outside ({making.ExitCode}).";
        const string OWN = "content: ";
        string[] lines = fault.Split('\n');
        return (Array.Find(lines, line => line.StartsWith(OWN, StringComparison.Ordinal))?[OWN.Length..] ?? lines[0]).Trim();
    }

    static Process Begin(ProcessStartInfo start)
    {
        try
        {
            return Process.Start(start)!;
        }
        catch (Win32Exception error)
        {
            // Virus scanners hold back programs that they don't know.
            throw new IOException($"The game's content could not be made: {start.FileName} can't be started. ({error.Message})", error);
        }
    }

    /// <summary>Changes when a file is added, lost or written to.</summary>
    static string StateOf(string folder)
    {
        var (count, length, latest) = (0, 0L, DateTime.MinValue);
        string[] places = ["AssetBundles", "resources", "server"];
        var files = places
            .Select(place => new DirectoryInfo(Path.Combine(folder, place)))
            .Where(place => place.Exists)
            .SelectMany(place => place.EnumerateFiles("*", SearchOption.AllDirectories))
            .Append(new FileInfo(Path.Combine(folder, "status.json")))
            .Where(file => file.Exists);
        foreach (var file in files)
            (count, length, latest) = (count + 1, length + file.Length, file.LastWriteTimeUtc > latest ? file.LastWriteTimeUtc : latest);
        return $"{count} {length} {latest:O}";
    }

    static string? Find()
    {
        var output = new DirectoryInfo(AppContext.BaseDirectory);
        string[] places =
        [
            Path.Combine(
                Places.Repository ?? output.FullName,
                "src",
                "Content",
                "bin",
                output.Parent?.Name ?? "",
                output.Name,
                "Content.dll"
            ),
            Path.Combine(output.FullName, "Content.dll"),
        ];
        return places.FirstOrDefault(File.Exists);
    }
}
