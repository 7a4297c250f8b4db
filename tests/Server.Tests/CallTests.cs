using System.Net;
using System.Text;
using Orvane.Model.Api;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

public class CallTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    static async Task<string> Comment(Device device) => (await device.Post(ApiPath.PLAYER_DETAIL)).Detail.Comment;

    [Fact]
    public async Task A_repeated_request_gets_the_first_reply_also_after_a_restart()
    {
        var device = await fixture.NewPlayer();
        await device.Post(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "一" }, "id-1");
        await device.Post(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "二" }, "id-2");
        await fixture.Restart();
        await device.Post(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "一" }, "id-1");
        Assert.Equal("二", await Comment(device));
        Assert.Equal(4068, await device.Refused(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = new string('長', 31) }, "id-3"));
        Assert.Equal(4068, await device.Refused(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "三" }, "id-3"));
    }

    /// <summary>A battle's turn is answered with 20 KB, and some players let hundreds of them run in an hour.</summary>
    [Fact]
    public async Task The_replies_that_are_kept_for_repetitions_do_not_swell_the_save()
    {
        var device = await fixture.NewPlayer();
        long before = new FileInfo(fixture.Server.SaveFile).Length;
        for (int i = 0; i < 100; i++)
            await device.Post(ApiPath.PLAYER_SUMMARY, id: $"summary-{i}");
        Assert.InRange(new FileInfo(fixture.Server.SaveFile).Length - before, 0, 400_000);
    }

    [Fact]
    public async Task A_lost_reply_was_done_once_and_a_lost_request_not_at_all()
    {
        var device = await fixture.NewPlayer();
        fixture.Server.Switches.Faults.Add(new Fault(ApiPath.PLAYER_COMMENT_UPDATE, FaultKind.DropBefore));
        await Assert.ThrowsAsync<HttpRequestException>(() => device.Post(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "前" }, "lost-1"));
        Assert.Equal("", await Comment(device));

        fixture.Server.Switches.Faults.Add(new Fault(ApiPath.PLAYER_COMMENT_UPDATE, FaultKind.DropAfter));
        await Assert.ThrowsAsync<HttpRequestException>(() => device.Post(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "後" }, "lost-2"));
        Assert.Equal("後", await Comment(device));
    }

    [Fact]
    public async Task Each_switch_is_heard_once()
    {
        var device = await fixture.NewPlayer();
        var faults = fixture.Server.Switches.Faults;

        faults.Add(new Fault(ApiPath.PLAYER_INFO, FaultKind.Refuse, Number: 5002, RedirectHost: fixture.Server.SecondAddress));
        using (var redirected = await device.Send(ApiPath.PLAYER_INFO))
            Assert.Equal(fixture.Server.SecondAddress, ApiJson.Read<Error>(await redirected.Content.ReadAsByteArrayAsync())!.RedirectHost);

        faults.Add(new Fault(ApiPath.PLAYER_INFO, FaultKind.Status, Number: 502));
        using (var busy = await device.Send(ApiPath.PLAYER_INFO))
            Assert.Equal(HttpStatusCode.BadGateway, busy.StatusCode);

        faults.Add(new Fault("*", FaultKind.Garble));
        using (var garbled = await device.Send(ApiPath.PLAYER_INFO))
            Assert.Throws<System.Text.Json.JsonException>(() => ApiJson.Read<PlayerStatus>(garbled.Content.ReadAsByteArrayAsync().Result));

        faults.Add(new Fault(ApiPath.PLAYER_INFO, FaultKind.NoTime));
        using (var timeless = await device.Send(ApiPath.PLAYER_INFO))
            Assert.False(timeless.Headers.Contains("X-Orvane-Server-Time"));
        using var sound = await device.Send(ApiPath.PLAYER_INFO);
        Assert.True(long.Parse(sound.Headers.GetValues("X-Orvane-Server-Time").Single()) > 0);
    }

    [Fact]
    public async Task Maintenance_and_old_versions_are_told()
    {
        var device = await fixture.NewPlayer();
        device.Headers["X-Orvane-Master-Version"] = "m0";
        Assert.Equal(5004, await device.Refused(ApiPath.PLAYER_INFO));
        Assert.Equal("m1", (await device.Post(ApiPath.STATUS)).MasterVersion);
        device.Headers["X-Orvane-Master-Version"] = "m1";
        await device.Post(ApiPath.PLAYER_INFO);

        fixture.Server.Switches.ClientVersion = "c2";
        Assert.Equal(5003, await device.Refused(ApiPath.PLAYER_INFO));
        fixture.Server.Switches.ClientVersion = null;
        fixture.Server.Switches.Maintenance = true;
        Assert.Equal(5001, await device.Refused(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "待" }, "later"));
        fixture.Server.Switches.Maintenance = false;
        await device.Post(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "待" }, "later");
        Assert.Equal("待", await Comment(device));
    }

    [Theory]
    [InlineData("/player/comment/update", "{\"comment\":")]
    [InlineData("/player/comment/update", "{\"comment\":5}")]
    [InlineData("/player/comment/update", "{\"comment\":null}")]
    [InlineData("/player/comment/update", "")]
    [InlineData("/player/comment/update", "null")]
    [InlineData("/player/weapon/lock", "{\"ids\":[null],\"lock\":true}")]
    [InlineData("/player/weapon/lock", "{\"ids\":\"1\",\"lock\":true}")]
    [InlineData("/party/update", "{\"party_number\":1,\"party_name\":\"一\",\"formation_id\":1001,\"members\":[null]}")]
    [InlineData("/shop/bag/purchase", "{\"type\":\"weapon\"}")]
    public async Task A_bad_body_is_refused_and_changes_nothing(string path, string body)
    {
        var device = await fixture.NewPlayer();
        fixture.Server.Clock.Freeze();
        string before = Convert.ToBase64String(ApiJson.Write(await device.Post(ApiPath.PLAYER_SUMMARY)));
        using var response = await device.Send(path, body);
        Assert.Equal(HttpStatusCode.BadRequest, response.StatusCode);
        Assert.Equal(4000, ApiJson.Read<Error>(await response.Content.ReadAsByteArrayAsync())!.Code);
        Assert.Equal(before, Convert.ToBase64String(ApiJson.Write(await device.Post(ApiPath.PLAYER_SUMMARY))));
        fixture.Server.Clock.Unfreeze();
    }

    [Fact]
    public async Task The_clock_can_be_moved_and_stamina_follows_it()
    {
        var device = await fixture.NewPlayer();
        var clock = fixture.Server.Clock;
        clock.Freeze();
        int now = clock.Now;
        clock.Shift(TimeSpan.FromDays(1));
        Assert.Equal(now + 86400, clock.Now);
        Assert.Equal(50, (await device.Post(ApiPath.PLAYER_INFO)).Stamina);
        await fixture.Restart();
        Assert.Equal(now + 86400, fixture.Server.Clock.Now);
        fixture.Server.Clock.Shift(TimeSpan.FromDays(-1));
        fixture.Server.Clock.Unfreeze();
        await device.Post(ApiPath.PLAYER_INFO); // the token outlives the journey
    }

    [Fact]
    public async Task Pages_and_files_are_delivered_beside_the_calls()
    {
        var device = await fixture.NewPlayer();
        using var page = await device.Send("/rule/user", method: HttpMethod.Get);
        Assert.Contains("利用規約", Encoding.UTF8.GetString(await page.Content.ReadAsByteArrayAsync()));
        using var missing = await device.Send("/AssetBundles/Android/../../server/m1/server.json", method: HttpMethod.Get);
        Assert.Equal(HttpStatusCode.NotFound, missing.StatusCode);
    }
}
