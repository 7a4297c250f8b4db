using Engine;
using Orvane;
using Orvane.Game;
using Orvane.Play;
using Orvane.Title;

try
{
    var options = Options.Read(args);
    string data = Path.GetFullPath(options.Data ?? Places.Player);
    Folders.Data = Path.Combine(data, "player");
    Folders.Cache = Path.Combine(data, "cache");
    Preferences.Player = new Preferences(Path.Combine(Folders.Data, "player.json"), PlayerPrefsKey.DEVICE_ID, PlayerPrefsKey.TOKEN);
    Preferences.Application = new Preferences(Path.Combine(Folders.Data, "application.json"));
    Log.ToFile(Path.Combine(data, "log.txt"));
    Resources.AddFolder(Path.Combine(Places.Made, "resources"));

    // The window opens while the server starts.
    var starting = Task.Run(() => LocalServer.Start(data));
    using Window window = options.IsHeadless
        ? new HeadlessWindow()
        : new DesktopWindow("Orvane") { FramesPerSecond = options.IsFast ? 0 : 60 };
    Display.Window = window;
    if (!options.IsHeadless && !options.IsFast)
        Loudspeaker.Open();
    await using var server = starting.GetAwaiter().GetResult();
    Log.Info("start: the server runs");
    Step.All.AddRange([new ServerStep(server), new ClockStep(server)]);

    var driver = options.Script == null ? null : new Driver(File.ReadAllText(options.Script));
    if (options.Tutorial is { } step)
        TutorialManager.StartAt = (TutorialConstant.Sequence)step;
    Time.IsManual = options.IsFast;
    Startup.Begin();
    Randomness.Seed(options.Seed ?? Environment.TickCount);
    driver?.Start();
    GameLoop.Run(options.IsFast, () => driver is { IsOver: true });
    if (driver?.Failure is not { } failure)
        return 0;
    Console.Error.WriteLine(failure);
    return 1;
}
catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException or InvalidOperationException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
finally
{
    Loudspeaker.Close();
}
