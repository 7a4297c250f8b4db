using Engine;
using Orvane;
using Orvane.Game;
using Orvane.Server;
using Orvane.Server.Players;
using Orvane.Title;

// A game that was started by a double click has no terminal to tell anything in.
bool tellsInWindow = false;
Terminal.Attach();
try
{
    var options = Options.Read(args);
    tellsInWindow = Terminal.IsMissing && options is { Script: null, IsHeadless: false, IsFast: false };
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.HELP);
        return 0;
    }
    Screen.Height = Math.Max(options.Height ?? 0, Screen.DefaultHeight);
    // The first text would otherwise wait for the search through the system's fonts.
    _ = Workers.Run(() => (Font.Sans, Font.Serif));
    if (options.Script != null || options.Player != null)
    {
        using var named = options.Data == null ? null : DataLock.Take(options.Data);
        var content = Task.Run(() => Places.ContentOn(options.Day ?? ScriptClock.Start));
        using var scripted = OpenWindow(options);
        return ScriptCommand.Run(options, scripted, content);
    }

    _ = Workers.Run(Startup.RegisterTemplates);
    string data = Path.GetFullPath(options.Data ?? Places.Player);
    WriteCheck.Run(data);
    using var dataLock = DataLock.Take(data);
    string serverData = Path.Combine(data, "server");
    // At once: nothing is written to the folder until then, and making the content can take minutes.
    OldSaves.RefuseNewer(Path.Combine(serverData, GameServerOptions.SAVE));
    CrashLog.Start(data, tellsInWindow);
    Places.UseData(data, options.Device);
    if (options.Day is { } day)
        Time.SetDeviceClock(day.ToUniversalTime());

    // The window opens and the title is built while the server starts.
    var making = Task.Run(() => Resources.AddFolder(Path.Combine(Places.Made, "resources")));
    var starting = Task.Run(async () =>
    {
        await making;
        return await LocalServer.Start(
            new GameServerOptions(serverData, Places.Made)
            {
                Log = Log.Info,
                Alert = message => Terminal.TellMeanwhile(message, tellsInWindow),
                MakeRows = Places.Remake,
                Clock = options.Day == null ? null : ScriptClock.UnixSeconds,
            }
        );
    });
    using var window = OpenWindow(options);
    if (!MakingScreen.ShowDuring(making))
        return 0;
    var title = Startup.Prepare();
    await using var server = starting.GetAwaiter().GetResult();
    Log.Info($"start: the server runs; it is {ServerClock.ToLocal(server.Clock.Now):yyyy-MM-ddTHH:mm}");
    SaveCheck.Run(server, isMainDevice: options.Device == 1);

    TutorialProgress.StartAt = (TutorialConstant.Sequence?)options.Tutorial;
    Time.IsManual = options.IsFast;
    GameLoop.Prepare(() => Startup.Begin(title));
    Randomness.Seed(options.Seed ?? Environment.TickCount);
    // Not earlier: it competes with the start for the runtime's locks, and the logo leaves it time enough.
    _ = Startup.WarmUp();
    GameLoop.Run(options.IsFast, () => false);
    return 0;
}
catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException or InvalidOperationException)
{
    if (Log.IsInFile)
        Log.Info($"ended by: {error}");
    Terminal.Tell(error.Message, tellsInWindow);
    return 1;
}
finally
{
    Generator.Stop();
    Loudspeaker.Close();
    // The drawing library crashes when the process ends under a worker that is searching fonts or decoding a picture.
    Workers.WaitUntilAtMost(0, TimeSpan.FromSeconds(2));
}

Window OpenWindow(Options options)
{
    Display.Window = options.IsHeadless
        ? new HeadlessWindow()
        : new DesktopWindow("Orvane", onRefused: EndWithoutWindow) { FramesPerSecond = options.IsFast ? 0 : 60 };
    if (!options.IsHeadless && !options.IsFast && !Loudspeaker.Open())
        Console.Error.WriteLine("No sound device was found; the game runs without sound.");
    return Display.Window;
}

void EndWithoutWindow(string reason)
{
    Generator.Stop();
    Terminal.Tell(reason, tellsInWindow);
    CrashLog.End();
}
