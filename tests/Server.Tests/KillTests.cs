using System.Diagnostics;
using System.Net.Http.Headers;
using Orvane.Model.Api;

namespace Orvane.Server.Tests;

public class KillTests
{
    readonly HttpClient http = new(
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
    readonly string secret = Guid.NewGuid().ToString();
    string address = "",
        token = "";

    /// <summary>The server as a program of its own, ended without warning while a client writes as fast as it can.</summary>
    [Fact]
    public async Task What_was_answered_survives_a_kill()
    {
        string folder = Directory.CreateTempSubdirectory("orvane-kill").FullName;
        SmallWorld.Publish(Path.Combine(folder, "published"));
        int answered = 0;
        for (int round = 0; round < 4; round++)
        {
            using var server = Process.Start(
                new ProcessStartInfo("dotnet")
                {
                    ArgumentList =
                    {
                        Path.Combine(AppContext.BaseDirectory, "Server.dll"),
                        Path.Combine(folder, "data"),
                        Path.Combine(folder, "published"),
                    },
                    RedirectStandardOutput = true,
                }
            )!;
            address = (await server.StandardOutput.ReadLineAsync())!;
            token = (await Post(ApiPath.AUTH_SIGNIN)).Token;
            await Post(ApiPath.PLAYER_CREATE, """{"nick_name":"ハル","device_type":2}""");

            // The last request may have been done although its answer was lost.
            string comment = (await Post(ApiPath.PLAYER_DETAIL)).Detail.Comment;
            Assert.InRange(comment == "" ? 0 : int.Parse(comment), answered, answered + 1);

            // On a loaded machine a fresh server's first answer takes longer than the time that is left to it.
            await Write(++answered);
            var killed = Task.Delay(100 + 100 * round).ContinueWith(_ => server.Kill());
            await Assert.ThrowsAsync<HttpRequestException>(async () =>
            {
                for (answered++; ; answered++)
                    await Write(answered);
            });
            answered--;
            await killed;
            await server.WaitForExitAsync();
        }
        Assert.True(answered > 4);
        Directory.Delete(folder, true);
    }

    Task Write(int number) => Post(ApiPath.PLAYER_COMMENT_UPDATE, $$"""{"comment":"{{number}}"}""");

    async Task<TReply> Post<TBody, TReply>(ApiPath<TBody, TReply> path, string body = "")
        where TBody : class
        where TReply : class
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address + path) { Content = new StringContent(body) };
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        foreach (
            var (name, value) in new[]
            {
                ("X-Orvane-Device-Secret", secret),
                ("X-Orvane-Token", token),
                ("X-Orvane-Client-Version", "1"),
                ("X-Orvane-Platform", "android"),
            }
        )
            request.Headers.Add(name, value);
        using var response = await http.SendAsync(request);
        response.EnsureSuccessStatusCode();
        return ApiJson.Read<TReply>(await response.Content.ReadAsByteArrayAsync())!;
    }
}
