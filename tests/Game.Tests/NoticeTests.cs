/*
 * Reads the packages from the dependency manifest beside the test and passes each one whose name,
 * or a dotted prefix of it, begins a line of the notices and is followed by a colon.
 */
using System.Text.Json;

namespace Orvane.Tests;

public sealed class NoticeTests
{
    [Fact]
    public void The_notices_name_every_package_that_the_game_ships()
    {
        string notices = File.ReadAllText(Path.Join(AppContext.BaseDirectory, "NOTICES.md"));
        // Library keys have the form name/version, hence the split at the slash below; projects
        // have another type and drop out.
        using var dependencies = JsonDocument.Parse(File.ReadAllText(Path.Join(AppContext.BaseDirectory, "Orvane.deps.json")));
        var packages = dependencies
            .RootElement.GetProperty("libraries")
            .EnumerateObject()
            .Where(library => library.Value.GetProperty("type").GetString() == "package")
            .Select(library => library.Name.Split('/')[0])
            .ToList();

        // A notice for "SkiaSharp" also covers "SkiaSharp.NativeAssets.Linux".
        bool IsNamed(string package) =>
            notices.Contains($"\n{package}:") || package.Contains('.') && IsNamed(package[..package.LastIndexOf('.')]);
        // Assert.All passes on an empty list, so finding no packages has to fail here.
        Assert.NotEmpty(packages);
        Assert.All(packages, package => Assert.True(IsNamed(package), $"NOTICES.md lacks {package}."));
    }
}
