using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.Tests;
using Orvane.Game;

namespace Orvane.Tests;

/// <summary>What "dotnet publish" delivers for systems on which the tests don't run.</summary>
public sealed class PublishTests
{
    const SearchOption EVERYWHERE = SearchOption.AllDirectories;

    [Fact]
    public void A_published_game_plays_without_the_sdk_and_has_the_native_libraries_of_every_system()
    {
        // Beside the program, because there the files can be linked instead of copied.
        var output = new DirectoryInfo(AppContext.BaseDirectory);
        string folder = Path.Combine(output.FullName, "published"),
            project = Path.Combine(Places.Repository!, "src", "Game"),
            configuration = output.Parent!.Name;
        try
        {
            // Another version was published there, later than this one was built.
            Directory.CreateDirectory(folder);
            foreach (string name in (string[])["Content.dll", "Client.dll"])
                File.WriteAllText(Path.Combine(folder, name), "another version");
            string[] publish =
            [
                "publish",
                project,
                "--no-build",
                "-c",
                configuration,
                "-o",
                folder,
                "-p:CreateHardLinksForPublishFilesIfPossible=true",
            ];
            Run(new ProcessStartInfo("dotnet", publish));

            string[] expected = Libraries("linux-x64");
            Assert.Equal(["SkiaSharp", "e_sqlite3", "raylib"], expected);
            Assert.Equal(expected, Libraries("win-x64"));
            Assert.Equal(expected, Libraries("osx", "osx-arm64"));
            // The window library's package has none for ARM Linux; the README says so.
            Assert.Equal(expected[..^1], Libraries("linux-arm64"));

            PlayElsewhere(folder);
        }
        finally
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }

        string[] Libraries(params string[] systems) =>
            [
                .. systems
                    .SelectMany(system => Directory.GetFiles(Path.Combine(folder, "runtimes", system, "native")))
                    .Select(file => Path.GetFileNameWithoutExtension(file))
                    .Select(name => name.StartsWith("lib") ? name[3..] : name)
                    .Distinct()
                    .Order(StringComparer.Ordinal),
            ];
    }

    /// <summary>Away from the sources and without the SDK in its path, with damaged content and on a day whose tables are missing.</summary>
    static void PlayElsewhere(string published)
    {
        using var folder = new TestFolder();
        string natives = Path.Combine("runtimes", RuntimeInformation.RuntimeIdentifier);
        foreach (string file in Directory.GetFiles(published).Concat(Directory.GetFiles(Path.Combine(published, natives), "*", EVERYWHERE)))
            Copy(file, Path.Combine(folder.Path, Path.GetRelativePath(published, file)));
        string made = Path.Combine(folder.Path, "made");
        foreach (string file in Directory.GetFiles(Places.MadeForScripts, "*", EVERYWHERE))
            if (Path.GetFileName(file) != "lock")
                Copy(file, Path.Combine(made, "test", Path.GetRelativePath(Places.MadeForScripts, file)));
        File.WriteAllText(Path.Combine(made, "test", "status.json"), "");
        File.WriteAllText(Directory.GetFiles(Path.Combine(made, "test"), "*.bundle", EVERYWHERE)[0], "");

        string script = folder.File("script.txt");
        File.WriteAllText(script, "player new\nview HomeView");
        string runtime = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "..", "..", ".."));
        ProcessStartInfo Start(string program, params string[] arguments) =>
            new(folder.File(program), arguments) { Environment = { ["PATH"] = "", ["DOTNET_ROOT"] = runtime } };
        string[] play = ["--drive", script, "--fast", "--headless"];
        var first = Start("Orvane", play);
        StartupHook.Add(first, StartupHook.GENERATOR_FAILS_ONCE);
        int ended = Run(first);
        Assert.True(File.Exists(folder.File(StartupHook.GENERATOR_FAILS_ONCE)));
        Assert.All(new DirectoryInfo(made).EnumerateFileSystemInfos("*", EVERYWHERE), file => Assert.Null(file.LinkTarget));

        // The game that wanted the content was killed.
        Run(Start("Content", "--out", folder.File("unwanted"), "--for", $"{ended}"), code: 1);

        Directory.Delete(made, recursive: true);
        File.WriteAllText(made, "No folder can be made here.");
        var refused = Start("Orvane", play);
        refused.RedirectStandardError = true;
        // The font library complains before the generator does.
        refused.Environment["FONTCONFIG_FILE"] = "missing";
        using var process = Process.Start(refused)!;
        // Without a data folder there is no log, and what the generator said is told before.
        Assert.Matches(@"\nThe game's content could not be made\. Is the disk full, .*\n$", process.StandardError.ReadToEnd());

        static void Copy(string from, string to)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(from, to);
        }
    }

    /// <summary>Returns the number that the process had.</summary>
    static int Run(ProcessStartInfo start, int code = 0)
    {
        start.RedirectStandardOutput = true;
        using var process = Process.Start(start)!;
        string said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == code, said);
        return process.Id;
    }
}
