using System.Collections.Concurrent;
using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography.X509Certificates;
using Orvane.Content.Rows;
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

/// <summary>A server with the game's generated data, for features that read many tables.</summary>
public sealed class GameFixture : ServerFixture
{
    static readonly Calendar calendar = new(new DateOnly(2026, 4, 1));
    static readonly long shift = calendar.At(0, 12) - DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>Begins at noon of a season's first day.</summary>
    protected override Func<long> Clock => () => DateTimeOffset.UtcNow.ToUnixTimeSeconds() + shift;

    protected override void Publish(string folder)
    {
        var (master, server) = WorldRows.Make(calendar);
        var publication = new Publication(folder);
        publication.SaveTables("m1", master, server);
        publication.Publish(new StatusResult { MasterVersion = "m1", AssetsVersion = "a1" });
    }

    /// <summary>A player who owns everything.</summary>
    public async Task<Device> RichPlayer()
    {
        var device = await NewPlayer();
        await ServerCommands.Run(Server, "player rich");
        return device;
    }
}

/// <summary>A server in a folder of its own; with the small world unless told otherwise.</summary>
public class ServerFixture : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("orvane-server").FullName;

    public GameServer Server { get; private set; } = null!;
    public string DataFolder => Path.Combine(folder, "data");

    /// <summary>The server's exceptions. Its threads belong to no test, so the device whose call failed hands them to its own.</summary>
    public ConcurrentQueue<string> Log { get; } = new();

    public async ValueTask InitializeAsync()
    {
        Publish(Path.Combine(folder, "published"));
        await Restart();
    }

    /// <summary>Null: the machine's.</summary>
    protected virtual Func<long>? Clock => null;

    protected virtual void Publish(string folder) => SmallWorld.Publish(folder);

    /// <summary>Publishes what counts from the next half of the season on.</summary>
    protected virtual void PublishNext(string folder) { }

    /// <summary>Ends the server as a kill would and starts another over the same files.</summary>
    public async Task Restart()
    {
        if (Server != null)
            await Server.DisposeAsync();
        var options = new GameServerOptions(DataFolder, Path.Combine(folder, "published"))
        {
            Log = Log.Enqueue,
            Clock = Clock,
            MakeRows = () => PublishNext(Path.Combine(folder, "published")),
        };
        Server = await GameServer.Start(options);
    }

    /// <summary>A device that has signed in and created its player.</summary>
    public async Task<Device> NewPlayer()
    {
        var device = new Device(this);
        await device.SignIn();
        await device.Post(ApiPath.PLAYER_CREATE, new { nick_name = "ハル", device_type = 2 });
        return device;
    }

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        Directory.Delete(folder, true);
    }
}

/// <summary>Speaks to the server as a client does, and checks its certificate chain by the pinned keys.</summary>
public sealed class Device(ServerFixture fixture)
{
    public HttpClient Http { get; } =
        new(
            new SocketsHttpHandler
            {
                SslOptions =
                {
                    RemoteCertificateValidationCallback = (_, certificate, chain, _) => IsPinned(fixture.Server, certificate!, chain!),
                },
            }
        );

    public string Secret { get; set; } = Guid.NewGuid().ToString();
    public string Token { get; set; } = "";
    public Dictionary<string, string> Headers { get; } = new() { ["X-Orvane-Client-Version"] = "c1", ["X-Orvane-Platform"] = "android" };

    public async Task SignIn() => Token = (await Post(ApiPath.AUTH_SIGNIN)).Token;

    /// <summary>The record of a call that has to succeed.</summary>
    public async Task<TReply> Post<TBody, TReply>(ApiPath<TBody, TReply> path, object? body = null, string? id = null)
        where TBody : class
        where TReply : class
    {
        using var response = await Send(path, body == null ? "" : System.Text.Json.JsonSerializer.Serialize(body), id);
        var bytes = await response.Content.ReadAsByteArrayAsync();
        Assert.True(
            response.StatusCode == HttpStatusCode.OK,
            $"{path}: {(int)response.StatusCode} {System.Text.Encoding.UTF8.GetString(bytes)}"
        );
        return ApiJson.Read<TReply>(bytes)!;
    }

    /// <summary>The code of a call that has to be refused.</summary>
    public async Task<int> Refused(string path, object? body = null, string? id = null)
    {
        using var response = await Send(path, body == null ? "" : System.Text.Json.JsonSerializer.Serialize(body), id);
        Assert.NotEqual(HttpStatusCode.OK, response.StatusCode);
        return ApiJson.Read<Error>(await response.Content.ReadAsByteArrayAsync())!.Code;
    }

    public async Task<HttpResponseMessage> Send(string path, string body = "", string? id = null, HttpMethod? method = null)
    {
        using var request = new HttpRequestMessage(method ?? HttpMethod.Post, fixture.Server.Address + path)
        {
            Content = new StringContent(body),
        };
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        request.Headers.Add("X-Orvane-Device-Secret", Secret);
        request.Headers.Add("X-Orvane-Token", Token);
        if (id != null)
            request.Headers.Add("X-Orvane-Request-Id", id);
        foreach (var (name, value) in Headers)
            request.Headers.Add(name, value);
        var response = await Http.SendAsync(request);
        while (fixture.Log.TryDequeue(out string? exception))
            TestContext.Current.TestOutputHelper?.WriteLine(exception);
        return response;
    }

    static bool IsPinned(GameServer server, X509Certificate certificate, X509Chain chain)
    {
        var sent = chain.ChainPolicy.ExtraStore.Append((X509Certificate2)certificate);
        return sent.Select(c => c.PublicKey.EncodedKeyValue.RawData)
                .Count(key => server.PinnedKeys.Any(pinned => pinned.AsSpan().SequenceEqual(key))) == 2;
    }
}
