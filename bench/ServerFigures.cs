/*
 * Measures two costs of the game's API: the time of a player info call, as a ratio to the same
 * request answered by an empty handler, and the CPU time of parsing a large player. The first part
 * starts both servers in this process, signs in and creates a player over HTTPS, then times
 * batches of calls in turns. The second needs no server: it serializes a made-up summary once and
 * reads it repeatedly. Both servers share a temporary folder, which Run deletes at the end even if
 * a measurement fails.
 */
using System.Diagnostics;
using System.Net.Http.Headers;
using Microsoft.AspNetCore.Http;
using Orvane.Game;
using Orvane.Model.Api;
using Orvane.Server;
using Orvane.Server.Hosting;

namespace Bench;

/// <summary>Calls to the game server beside the same calls to a web server that does nothing, and reading a large player.</summary>
static class ServerFigures
{
    /// <summary>
    /// Calls in one batch. With 20 rounds, each server answers 4,000 timed calls.
    /// </summary>
    const int CALLS = 200;

    public static void Run()
    {
        string folder = Directory.CreateTempSubdirectory("orvane-bench").FullName;
        try
        {
            // On a worker: the main thread, which frames have claimed, would wait for itself.
            Task.Run(() => CallsTakeLittleMoreThanNothing(folder)).GetAwaiter().GetResult();
            ALargePlayerIsReadQuickly();
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    static async Task CallsTakeLittleMoreThanNothing(string folder)
    {
        await using var server = await GameServer.Start(new GameServerOptions(folder, Places.MadeForScripts));
        // It goes through the same listener type and the same HTTPS client as the game server, so
        // the ratio shows what the game's own handling adds.
        var empty = new WebListener(Task.FromResult(CertificateChain.LoadOrMake(folder, DateTimeOffset.UtcNow)), http =>
        {
            http.Response.StatusCode = StatusCodes.Status200OK;
            return Task.CompletedTask;
        });
        // Must be started before Ports is read below.
        await empty.Start();

        using var http = new HttpClient(
            new SocketsHttpHandler
            {
                SslOptions =
                {
                    RemoteCertificateValidationCallback = delegate
                    {
                        return true;
                    },
                },
            }
        );
        string secret = Guid.NewGuid().ToString(),
            token = "";
        // Call reads the captured variable anew for each request, so every call after this one
        // carries the token of the sign-in.
        token = ApiJson.Read<SigninResponse>(await Call(server.Address + ApiPath.AUTH_SIGNIN))!.Token;
        // The player has to exist before its info is requested in the timed calls.
        await Call(server.Address + ApiPath.PLAYER_CREATE, """{"nick_name":"ハル","device_type":2}""");

        // In turns, so that whatever else the machine does weighs on both.
        List<double> nothing = [],
            something = [];
        for (int i = 0; i < 20; i++)
        {
            nothing.Add(await Time($"https://localhost:{empty.Ports[0]}/player/info"));
            something.Add(await Time(server.Address + ApiPath.PLAYER_INFO));
        }
        await empty.Stop();
        // Medians keep one disturbed batch from deciding: 60 ms beside 50 ms is 1.2 and passes, 80
        // ms beside 50 ms is 1.6 and falls short.
        Figure.AtMost(
            $"{CALLS} calls of /player/info beside an empty handler",
            new Timing(something).Median / new Timing(nothing).Median,
            1.5,
            " x"
        );

        // Elapsed time rather than CPU time, since the work is spread over client and server
        // threads. The calls run one after another, so this is latency and not throughput under
        // load.
        async Task<double> Time(string url)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < CALLS; i++)
                await Call(url);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        // The body is read to its end, so receiving it is part of the time. A status other than
        // success throws and ends the benchmark, so failed calls never count as fast ones.
        async Task<byte[]> Call(string url, string body = "")
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new StringContent(body) };
            request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
            request.Headers.Add("X-Orvane-Device-Secret", secret);
            request.Headers.Add("X-Orvane-Token", token);
            request.Headers.Add("X-Orvane-Client-Version", "1");
            request.Headers.Add("X-Orvane-Platform", "android");
            using var response = await http.SendAsync(request);
            response.EnsureSuccessStatusCode();
            return await response.Content.ReadAsByteArrayAsync();
        }
    }

    static void ALargePlayerIsReadQuickly()
    {
        // Ids start at 1, not 0.
        static List<T> Many<T>(int count, Func<int, T> make) => [.. Enumerable.Range(1, count).Select(make)];
        // 800 weapons, 800 armors and 400 accessories make the 2,000 pieces named in the figure;
        // the 500 styles bring 1,500 skill statuses besides. Change the counts and the label
        // together.
        var summary = ApiJson.Write(
            new PlayerSummary
            {
                Styles = Many(500, i => new StyleDetail
                {
                    Id = i,
                    StyleId = 110100 + i,
                    SkillStatuses = Many(3, s => new SkillStatus { SkillId = s, Rank = 9 }),
                }),
                Weapons = Many(800, i => new WeaponDetail
                {
                    Id = i,
                    WeaponId = 501200000 + i,
                    WeaponPower = i,
                }),
                Armors = Many(800, i => new ArmorDetail
                {
                    Id = i,
                    ArmorId = 502200000 + i,
                    AddResistZan = i,
                }),
                Accessories = Many(400, i => new AccessoryRef { Id = i, AccessoryId = 504200000 + i }),
            }
        );
        Figure.MedianAtMost(
            "a player with 500 styles and 2,000 pieces of equipment read",
            Timing.OfCpu(100, () => ApiJson.Read<PlayerSummary>(summary)),
            20
        );
    }
}
