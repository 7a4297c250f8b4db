using System.Net.Sockets;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Orvane.Model;
using Orvane.Model.ServerData;
using Orvane.Server.Accounts;
using Orvane.Server.Calls;
using Orvane.Server.Hosting;
using Orvane.Server.Pages;
using Orvane.Server.Players;
using Orvane.Server.Shops;
using Orvane.Server.Storage;
using Orvane.Server.Switches;

namespace Orvane.Server;

/// <summary>How a server is started.</summary>
/// <param name="DataFolder">Holds its file of players, its certificates and its key for support pages.</param>
/// <param name="PublicationFolder">Holds the published data (see <see cref="Publication"/>).</param>
/// <param name="Port">0 takes a free one, and the same again at later starts.</param>
public sealed record GameServerOptions(string DataFolder, string PublicationFolder, int Port = 0)
{
    /// <summary>The name of the file that holds all players.</summary>
    public const string SAVE = "server.db";

    public string SaveFile => Path.Combine(DataFolder, SAVE);

    /// <summary>Another publication that has the assets when the first one holds only tables.</summary>
    public string? SharedAssets { get; init; }

    /// <summary>Where errors of the server itself are told.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>Where the player is told, in one line, that the game can't be saved.</summary>
    public Action<string> Alert { get; init; } = Console.Error.WriteLine;

    /// <summary>Replaces the machine's clock as the source of the game's time, in Unix seconds.</summary>
    public Func<long>? Clock { get; init; }

    /// <summary>Brings the published rows up to date while the server runs. Without it, those of its start stay.</summary>
    public Action? MakeRows { get; init; }
}

/// <summary>
/// The game server, with the asset server and the information pages at the same address. It runs inside the game's process
/// or alone.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    readonly GameServerOptions options;
    readonly Database database;
    readonly Task<CertificateChain> certificates;
    readonly WebListener listener;
    readonly AssetFiles assets;
    readonly InformationPages pages;
    readonly PlayerDesk desk;
    readonly CallPipeline calls;
    readonly Publication publication;
    readonly SignInProvider provider;
    readonly NextRows nextRows;
    Task<World> world;

    GameServer(GameServerOptions options)
    {
        this.options = options;
        publication = new Publication(options.PublicationFolder);
        if (publication.Status.MasterVersion is "" or null)
            throw new InvalidOperationException($"Nothing is published in {options.PublicationFolder}. Generate the content first.");
        OwnFile.MakeFolder(options.DataFolder);
        world = Task.Run(LoadWorld);
        // Reading them takes as long as all the rest of the start.
        certificates = Task.Run(() => CertificateChain.LoadOrMake(options.DataFolder, DateTimeOffset.UtcNow));
        database = new Database(SaveFile);
        Clock = new ServerClock(database, options.Clock);
        nextRows = new NextRows(Clock, options);
        Accounts = new AccountStore(database, Clock);
        assets = new AssetFiles(options.PublicationFolder, options.SharedAssets ?? options.PublicationFolder);
        SupportSalt = SecretSettings.Get(database, "support_salt", 4);
        provider = new SignInProvider(database);
        StoreKey = new StoreKey(options.DataFolder);
        pages = new InformationPages(() => World, Clock, SupportSalt);
        var endpoints = Features.All(Switches, provider, new JewelShop(database, Switches, StoreKey)).Freeze();
        desk = new PlayerDesk(database, Accounts, new PlayerStore(database), Clock, Switches, () => World, nextRows);
        calls = new CallPipeline(desk, Accounts, Clock, Switches, () => World, endpoints);
        listener = new WebListener(certificates, Answer);
    }

    /// <summary>The address of the game server, of the assets and of the information pages: scheme, host and port.</summary>
    public string Address => $"https://localhost:{listener.Ports[0]}";

    /// <summary>The same server at a second address, to which a redirect can lead.</summary>
    public string SecondAddress => $"https://localhost:{listener.Ports[1]}";

    /// <summary>The public keys of the certificate chain that clients accept, as PKCS#1 DER.</summary>
    public IReadOnlyList<byte[]> PinnedKeys => certificates.Result.Keys;

    /// <summary>Shared with the client, which proves by it who asks for support.</summary>
    public string SupportSalt { get; }

    /// <summary>Signs the purchases of the stand-in store, and knows its signatures again.</summary>
    public StoreKey StoreKey { get; }

    public string SaveFile => options.SaveFile;

    public ServerSwitches Switches { get; } = new();
    public ServerClock Clock { get; }

    internal AccountStore Accounts { get; }
    internal World World => world.GetAwaiter().GetResult();

    /// <summary>Starts a server; calls are answered when the task ends.</summary>
    public static async Task<GameServer> Start(GameServerOptions options)
    {
        try
        {
            var server = new GameServer(options);
            await Task.WhenAll(server.Listen(), server.certificates);
            return server;
        }
        catch (SqliteException error)
        {
            throw new IOException(Database.Explain(error, options.SaveFile), error);
        }
    }

    /// <summary>
    /// Clients know by its address what they have fetched before, so it stays while nobody else has taken it. Windows also reserves ports,
    /// and others after each of its starts; that is no error of an address in use, but a refusal.
    /// </summary>
    async Task Listen()
    {
        int usual =
            options.Port != 0
                ? options.Port
                : (int)(database.Number("SELECT CAST(value AS INTEGER) FROM settings WHERE name = 'port'") ?? 0);
        try
        {
            await listener.Start([usual, 0]);
        }
        catch (Exception error) when (usual != options.Port && error is IOException or SocketException)
        {
            await listener.Start([0, 0]);
        }
        database.Run("INSERT OR REPLACE INTO settings VALUES ('port', $1)", listener.Ports[0].ToString());
    }

    /// <summary>What an outside sign-in would hand the client for this account there.</summary>
    public string IssueCredential(SocialServiceType service, string subject) => provider.Issue(service, subject);

    /// <summary>Changes the player who called last, as tests and scripts do.</summary>
    internal Task Act(Action<Call> act) => desk.Act(Switches.LatestAccount, act);

    /// <summary>A copy of the player who called last, as it is stored.</summary>
    internal Task<PlayerState?> Peek() => desk.Peek(Switches.LatestAccount);

    /// <summary>The player who called last is gone, as if the server had lost it.</summary>
    internal Task Forget() => desk.Forget(Switches.LatestAccount);

    /// <summary>Stops answering until <see cref="Resume"/>, as if the server had been killed.</summary>
    public Task Stop() => listener.Stop();

    /// <summary>Answers again, at the same addresses.</summary>
    public Task Resume() => listener.Start();

    /// <summary>Takes over what was published since the start; the same data once more when there is nothing new.</summary>
    public void Publish()
    {
        if (!TakeOver())
            Switches.Republish();
    }

    /// <summary>Takes over what was published since the start, and tells whether there was anything.</summary>
    bool TakeOver()
    {
        assets.Refresh();
        var (old, now) = (World.Versions, publication.Status);
        if (now.MasterVersion == old.MasterVersion && now.AssetsVersion == old.AssetsVersion)
            return false;
        world = Task.Run(LoadWorld);
        return true;
    }

    public async ValueTask DisposeAsync()
    {
        await listener.Stop();
        database.Dispose();
    }

    World LoadWorld()
    {
        var versions = publication.Status;
        var (master, data) = publication.LoadTables(versions.MasterVersion);
        return new World(master, data, versions);
    }

    async Task Answer(HttpContext http)
    {
        string path = http.Request.Path.Value ?? "/";
        try
        {
            if (await nextRows.AreDue(path))
                TakeOver();
            if (calls.Knows(path))
                await calls.Answer(http);
            else if (path.StartsWith("/AssetBundles/", StringComparison.OrdinalIgnoreCase))
            {
                var faults = Switches.Faults.Take(AssetFiles.Faulty);
                foreach (var delay in faults.Where(fault => fault.Kind == FaultKind.Delay))
                    await Switches.Delay(delay.Number, http.RequestAborted);
                if (faults.Any(fault => fault.Kind != FaultKind.Delay))
                    http.Abort();
                else
                    await assets.Answer(http);
            }
            else
                await pages.Answer(http);
        }
        catch (Exception e) when (e is OperationCanceledException or IOException)
        {
            http.Abort();
        }
        catch (Exception e)
        {
            options.Log($"{path}: {e}");
            if (e is SqliteException storage)
                options.Alert(Database.Explain(storage, SaveFile));
            if (!http.Response.HasStarted)
                http.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }
}
