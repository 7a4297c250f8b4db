namespace Orvane.Game;

/// <summary>Where the game's own files lie, and the player's.</summary>
static class Places
{
    /// <summary>What the content generator has made: beside the program, or at the root of the sources.</summary>
    public static string Made { get; } = FindMade();

    /// <summary>The player's files, when the command line names no other place.</summary>
    public static string Player =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            "Orvane"
        );

    static string FindMade()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "made", "status.json")))
                return Path.Combine(at.FullName, "made");
        throw new IOException(
            "The game's content is missing. Make it with \"dotnet run --project src/Content\", or start the game with ./play."
        );
    }
}
