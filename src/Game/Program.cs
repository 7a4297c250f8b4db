using Engine;
using Orvane.Game;
using Orvane.Play;

try
{
    var options = Options.Read(args);
    var driver = options.Script == null ? null : new Driver(File.ReadAllText(options.Script));
    using Window window = options.IsHeadless ? new HeadlessWindow() : new DesktopWindow("Orvane") { FramesPerSecond = options.IsFast ? 0 : 60 };
    Display.Window = window;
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
