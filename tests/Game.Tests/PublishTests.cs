using System.Diagnostics;
using Orvane.Game;

namespace Orvane.Tests;

/// <summary>What "dotnet publish" delivers for systems on which the tests don't run.</summary>
public sealed class PublishTests
{
    [Fact]
    public void A_published_game_has_its_generator_and_the_native_libraries_of_every_system()
    {
        // Beside the program, because there the files can be linked instead of copied.
        var output = new DirectoryInfo(AppContext.BaseDirectory);
        string folder = Path.Combine(output.FullName, "published"),
            project = Path.Combine(Places.Repository!, "src", "Game"),
            configuration = output.Parent!.Name;
        try
        {
            Run("publish", project, "--no-build", "-c", configuration, "-o", folder, "-p:CreateHardLinksForPublishFilesIfPossible=true");

            string[] expected = Libraries("linux-x64");
            Assert.Equal(["SkiaSharp", "e_sqlite3", "raylib"], expected);
            Assert.Equal(expected, Libraries("win-x64"));
            Assert.Equal(expected, Libraries("osx", "osx-arm64"));
            // The window library's package has none for ARM Linux; the README says so.
            Assert.Equal(expected[..^1], Libraries("linux-arm64"));

            Run(Path.Combine(folder, "Content.dll"), "pictures", "--of", "nothing", "--out", Path.Combine(folder, "nothing.png"));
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

    static void Run(params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        string said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, said);
    }
}
