using System.Net;
using System.Net.Http.Headers;

namespace Orvane.Server.Tests;

public class HostingTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    [Fact]
    public async Task A_server_without_content_says_so_and_does_not_start()
    {
        string empty = Path.Combine(fixture.DataFolder, "nothing");
        var error = await Assert.ThrowsAsync<InvalidOperationException>(() => GameServer.Start(new GameServerOptions(empty, empty)));
        Assert.Contains("Generate the content first", error.Message);
    }

    [Fact]
    public async Task Only_the_owner_can_read_the_database_also_one_from_an_earlier_version()
    {
        if (OperatingSystem.IsWindows())
            return;
        const UnixFileMode OWNER = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        string database = Path.Combine(fixture.DataFolder, "server.db");
        Assert.Equal(OWNER, File.GetUnixFileMode(database));

        File.SetUnixFileMode(database, OWNER | UnixFileMode.OtherRead);
        await fixture.Restart();
        await fixture.NewPlayer();
        foreach (string file in Directory.GetFiles(fixture.DataFolder, "server.db*"))
            Assert.Equal(OWNER, File.GetUnixFileMode(file));
    }

    [Theory]
    [InlineData("multipart/form-data", "no boundary")]
    [InlineData("multipart/form-data; boundary=x", "--x\r\ncut off")]
    [InlineData("application/x-www-form-urlencoded", "player_id=%00")]
    [InlineData("application/x-www-form-urlencoded; charset=utf-7", "player_id=1")]
    public async Task A_malformed_support_form_is_a_bad_request(string type, string body)
    {
        using var content = new StringContent(body, MediaTypeHeaderValue.Parse(type));
        using var response = await new Device(fixture).Http.PostAsync(fixture.Server.Address + "/main.php", content);
        Assert.Equal(HttpStatusCode.BadRequest, response.StatusCode);
    }
}
