using Engine.Tests;
using Orvane.Network;
using Orvane.Server;
using Orvane.Server.Switches;
using Orvane.Server.Tests;

namespace Orvane.Tests;

/// <summary>The client without a window, and the real game server with its small world, in one process.</summary>
public sealed class ServedGame : IDisposable
{
    /// <summary>Made by the first server and used by all: keys take half a second.</summary>
    static readonly Dictionary<string, byte[]> certificates = [];

    readonly TestFolder folder = new();

    public Stage Stage { get; } = new();
    public GameServer Server { get; private set; } = null!;

    public ServedGame()
    {
        SmallWorld.Publish(folder.File("published"));
        StartServer();
        Preferences.Player = new Preferences();
        GameSettings.Install(
            new GameSettings
            {
                ClientVersionHash = "1",
                gameServerHost = Server.Address,
                assetServerHost = Server.Address,
                informationServerHost = Server.Address,
                privacyHost = Server.Address,
                supportHost = Server.Address,
                supportSalt = Server.SupportSalt,
                // Nothing is bought here, so the key is never read.
                storeLicenseKey = "unused",
                pinnedKeys = [.. Server.PinnedKeys.Select(Convert.ToBase64String)],
            }
        );
        Startup.Begin();
        SmallWorld.Tables().Install();
    }

    void StartServer()
    {
        string data = Directory.CreateDirectory(folder.File("server")).FullName;
        foreach (var (name, content) in certificates)
            File.WriteAllBytes(Path.Combine(data, name), content);
        Wait(async () => Server = await GameServer.Start(new GameServerOptions(data, folder.File("published")) { Log = Log.Warning }));
        foreach (string name in new[] { "server.pfx", "authority.cer" })
            certificates[name] = File.ReadAllBytes(Path.Combine(data, name));
    }

    public static T Get<T>()
        where T : class => Context.Project.Resolve<T>();

    /// <summary>A command of the server's console, as in play scripts.</summary>
    public void Tell(string command) => Wait(() => ServerCommands.Run(Server, command));

    /// <summary>On another thread: the engine resumes what waits on this one with its frames, and none runs meanwhile.</summary>
    static void Wait(Func<Task> work) => Task.Run(work).GetAwaiter().GetResult();

    /// <summary>Runs frames until the request has ended, however it ends.</summary>
    public void Await(ApiTaskListener request) => Stage.Await(() => request.IsCompleted);

    /// <summary>Creates the player of this device and loads its account.</summary>
    public void Enter()
    {
        Await(Get<Flux.PlayerAction>().GetPlayer());
        var data = Get<Flux.PlayerDataAction>().GetPlayerData();
        Stage.Await(() => data.IsDone);
    }

    public void Dispose()
    {
        Stage.Dispose();
        Wait(() => Server.DisposeAsync().AsTask());
        GameSettings.Install(null);
        new Model.Master.Tables().Uninstall();
        folder.Dispose();
    }
}
