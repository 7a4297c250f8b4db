using System.Collections;
using Engine;
using Orvane.Play;
using Orvane.Server;
using Orvane.Server.Players;
using Orvane.Title;

namespace Orvane.Game;

/// <summary>
/// The whole game under the control of scripts: client and server on a data folder of their own, with the content and the clock
/// of a given day. The engine is static, so a process holds one at a time.
/// </summary>
sealed class ScriptedGame : IDisposable
{
    /// <summary>Marks a data folder that scripts may clear.</summary>
    const string MARK = "made-by-a-script";

    /// <summary>Made by the first server of the process and reused: keys take half a second.</summary>
    static readonly Dictionary<string, byte[]> certificates = [];
    static StaticFields? staticFields;
    static ScriptedGame? current;

    readonly ScriptClock clock = new();
    readonly DateTime firstDay;
    readonly string data;
    readonly bool isTemporary;
    GameServer? server;
    long account;
    double? longFrameSeconds;

    /// <param name="data">The data folder; null takes a temporary one.</param>
    /// <param name="day">When a player starts whose script names no day.</param>
    public ScriptedGame(Window window, string? data = null, int seed = 1, DateTime? day = null)
    {
        current?.Dispose();
        if (staticFields == null)
            Resources.AddFolder(Path.Combine(Places.MadeForScripts, "resources"));
        staticFields ??= new StaticFields();
        (current, Seed, isTemporary, firstDay) = (this, seed, data == null, day ?? ScriptClock.Start);
        this.data = data ?? Directory.CreateTempSubdirectory("orvane-script-").FullName;
        if (!Directory.Exists(Path.Combine(this.data, "server")))
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(this.data).FullName, MARK), "");
        DesktopNotifications.Presenter = (_, message) => Notifications.Add(message);
        window.IsDriven = true;
        Display.Window = window;
        Time.IsManual = true;
        Time.ManualStart = firstDay.ToUniversalTime();
    }

    public static ScriptedGame Current => current ?? throw new InvalidOperationException("This step needs the whole game.");

    public GameServer Server => server ?? throw new InvalidOperationException("The game has not been started.");

    /// <summary>A copy of the player as the server has stored it.</summary>
    public PlayerState Player => Await(Server.Peek) ?? throw new InvalidOperationException("The server has no player yet.");

    public string Data => data;

    /// <summary>The folder that the server delivers from: that of the day on which the game was started, unless a test has its own.</summary>
    public string Published
    {
        get => field ?? Places.ContentOn(Time.DeviceUtcNow.ToLocalTime());
        init => field = Assets = value;
    }

    /// <summary>Where it takes the assets from, which are the same on all days.</summary>
    public string Assets { get; private init; } = Places.MadeForScripts;

    public event Action? FrameEnded;

    /// <summary>The game time of a frame, except within <see cref="InFramesOf"/>.</summary>
    public double FrameSeconds { get; set; } = Time.STEP;

    public int Seed { get; }
    public LogWatch Log { get; } = new();

    /// <summary>Values kept by the step "remember".</summary>
    public Dictionary<string, string> Remembered { get; } = [];

    /// <summary>The tutorial step that the next start begins with.</summary>
    public int? Tutorial { get; set; }

    /// <summary>The device that the next start runs as.</summary>
    public int Device { get; set; } = 1;

    /// <summary>What the desktop would have shown since the window was last minimised.</summary>
    public List<string> Notifications { get; } = [];

    /// <summary>Plays a script to its end. Returns the failure, or null.</summary>
    public string? Play(Driver driver)
    {
        // Without a "player" step, the script goes on with what lies in the data folder.
        if (server == null && driver.Lines.FirstOrDefault(line => line.Step is not (LogStep or { Name: "window" }))?.Step is not PlayerStep)
            Start();
        while (driver.Advance())
        {
            Frame();
            if (Log.TakeUnannounced() is { } entry)
                driver.Fail(entry);
            else if (Display.Window.IsClosing)
                driver.Fail("the window was closed");
        }
        if ((Log.TakeUnannounced() ?? Log.TakeMissing()) is { } failure)
            driver.Fail(failure);
        return driver.Failure;
    }

    /// <summary>Blocks until all requests and loads are done, except the calls that the server holds back.</summary>
    public void AwaitBackgroundWork() => clock.AwaitBackgroundWork();

    public void Frame()
    {
        clock.AwaitBackgroundWork();
        FrameLoop.Run(longFrameSeconds ?? FrameSeconds);
        if (!Display.SkipsPainting)
            Display.Window.Present();
        FrameEnded?.Invoke();
    }

    /// <summary>For measurements: only painted frames draw glyphs ahead and collect garbage, as a player's do.</summary>
    public bool PaintsLongFrames { get; init; }

    /// <summary>Runs a task with frames that count for more game time each, and are usually not painted.</summary>
    public IEnumerator InFramesOf(double seconds, IEnumerator task)
    {
        (longFrameSeconds, Display.SkipsPainting) = (seconds, !PaintsLongFrames);
        try
        {
            yield return task;
        }
        finally
        {
            (longFrameSeconds, Display.SkipsPainting) = (null, false);
        }
    }

    /// <summary>Clears the data folder and starts the game with a prepared player.</summary>
    public void StartAs(StartingPlayer player)
    {
        if (!File.Exists(Path.Combine(data, MARK)))
            throw new InvalidOperationException($"{data} holds a real player. Name another folder with --data, or none.");
        Stop(isKilled: true);
        foreach (string folder in Places.FoldersIn(data))
            Directory.Delete(folder, recursive: true);
        Time.ManualStart = (player.Day ?? firstDay).ToUniversalTime();
        Tutorial ??= player.Tutorial;
        account = 0;
        Start(player);
    }

    /// <summary>Starts server and client on the data folder, as a new process would.</summary>
    public void Start(StartingPlayer? player = null)
    {
        ResetEngine();
        staticFields!.Restore();
        WriteCheck.Run(data);
        Places.UseData(data, Device);
        StartServer();
        player?.Prepare(Server);
        SaveCheck.Run(Server, isMainDevice: Device == 1);
        (TutorialProgress.StartAt, Tutorial) = ((TutorialConstant.Sequence?)Tutorial, null);
        Startup.Begin();
        Randomness.Seed(Seed);
    }

    void StartServer()
    {
        string folder = Directory.CreateDirectory(Path.Combine(data, "server")).FullName;
        foreach (var (name, content) in certificates)
            if (!File.Exists(Path.Combine(folder, name)))
                File.WriteAllBytes(Path.Combine(folder, name), content);
        var options = new GameServerOptions(folder, Published)
        {
            SharedAssets = Assets,
            Log = Engine.Log.Warning,
            Clock = ScriptClock.UnixSeconds,
        };
        server = Await(() => LocalServer.Start(options));
        server.Switches.Delay = clock.Delay;
        server.Switches.Faults.Moment = () => Time.DeviceUtcNow;
        server.Switches.Seeds = new Random(Seed);
        server.Switches.LatestAccount = account;
        foreach (string name in new[] { "server.pfx", "authority.cer", Orvane.Server.Shops.StoreKey.FILE })
            certificates[name] = File.ReadAllBytes(Path.Combine(folder, name));
        Engine.Log.Info("start: the server runs");
    }

    /// <summary>Ends client and server. A killed client gets no notice, and nothing that it has not saved reaches its files.</summary>
    public void Stop(bool isKilled)
    {
        if (server == null)
            return;
        clock.AwaitBackgroundWork();
        if (isKilled)
            (Preferences.Player, Preferences.Application) = (new(), new());
        else
            FrameLoop.Quit();
        ResetEngine();
        account = server.Switches.LatestAccount;
        Await(() => server.DisposeAsync().AsTask());
        server = null;
        clock.AwaitBackgroundWork();
        // Bundles are open until they are collected, and Windows can keep the name of a deleted file for as long.
        if (OperatingSystem.IsWindows())
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
    }

    /// <summary>The calendar goes on across restarts, and no button stays down.</summary>
    static void ResetEngine()
    {
        var now = Time.DeviceUtcNow;
        Display.Window.Input.RecordButton(false);
        FrameLoop.Reset();
        if (current?.server != null)
            Time.ManualStart = now;
    }

    /// <summary>Blocks on a task. It runs on another thread, because on this one only frames resume what is awaited.</summary>
    public static T Await<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();

    public static void Await(Func<Task> work) => Task.Run(work).GetAwaiter().GetResult();

    public void Dispose()
    {
        if (current != this)
            return;
        Stop(isKilled: true);
        Log.Dispose();
        current = null;
        SynchronizationContext.SetSynchronizationContext(null);
        if (isTemporary)
            Directory.Delete(data, recursive: true);
    }
}
