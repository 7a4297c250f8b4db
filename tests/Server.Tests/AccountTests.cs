/*
 * Takes devices through sign-up, sign-in, player creation and the linking of an outside account,
 * by requests to a server that the class's tests share. Device holds the secret and the token that
 * its requests go out with. Post returns the server's answer, and Refused returns the error code
 * of a request that must fail. As the server's accounts outlive a test, each test makes devices of
 * its own.
 */
using Orvane.Model;
using Orvane.Model.Api;

namespace Orvane.Server.Tests;

public class AccountTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    [Fact]
    public async Task A_device_signs_up_signs_in_and_creates_one_player()
    {
        var device = new Device(fixture);
        Assert.Equal(4015, await device.Refused(ApiPath.STATUS));
        await device.Post(ApiPath.AUTH_SIGNUP);
        await device.SignIn();
        Assert.Equal("m1", (await device.Post(ApiPath.STATUS)).MasterVersion);
        // Signing in opens the account but makes no player, so requests about one are still
        // refused.
        Assert.Equal(4005, await device.Refused(ApiPath.PLAYER_INFO));

        var created = await device.Post(ApiPath.PLAYER_CREATE, new { nick_name = "ハル", device_type = 2 });
        var again = await device.Post(ApiPath.PLAYER_CREATE, new { nick_name = "ナツ", device_type = 2 });
        // Pairs up three checks: both answers name the same player, the first says it is new, and
        // the second says it was there already.
        Assert.Equal((created.PlayerId, false, true), (again.PlayerId, created.AlreadyCreated, again.AlreadyCreated));
        // The second request's name was dropped, not written over the first.
        Assert.Equal("ハル", (await device.Post(ApiPath.PLAYER_DETAIL)).Detail.NickName);
    }

    [Fact]
    public async Task An_outside_account_brings_a_player_to_another_device()
    {
        var first = await fixture.NewPlayer();
        var second = await fixture.NewPlayer();
        string credential = fixture.Server.IssueCredential(SocialServiceType.GooglePlay, "haru");
        long player = (await first.Post(ApiPath.PLAYER_DETAIL)).Detail.PlayerId;

        // The credential belongs to no player yet, so there is nobody to sign in as.
        Assert.Equal(4000, await second.Refused(ApiPath.AUTH_GOOGLE_PLAY_SIGNIN, new { id_token = credential }));
        await first.Post(ApiPath.AUTH_GOOGLE_PLAY_LINK, new { id_token = credential, overwrite = false });
        Assert.True((await first.Post(ApiPath.AUTH_LINKED))[SocialServiceType.GooglePlay]);
        // The first player holds the credential now, and without overwrite it can't be taken over.
        Assert.Equal(4103, await second.Refused(ApiPath.AUTH_GOOGLE_PLAY_LINK, new { id_token = credential, overwrite = false }));
        // One added character spoils the credential, and overwrite doesn't help.
        Assert.Equal(4000, await second.Refused(ApiPath.AUTH_GOOGLE_PLAY_LINK, new { id_token = credential + "0", overwrite = true }));

        // The token decides which player the requests reach, so putting it in moves this device to
        // the first one's player.
        second.Token = (await second.Post(ApiPath.AUTH_GOOGLE_PLAY_SIGNIN, new { id_token = credential })).Token;
        Assert.Equal(player, (await second.Post(ApiPath.PLAYER_DETAIL)).Detail.PlayerId);

        await first.Post(ApiPath.AUTH_GOOGLE_PLAY_UNLINK);
        Assert.False((await first.Post(ApiPath.AUTH_LINKED)).GooglePlay);
    }

    [Fact]
    public async Task Only_a_fitting_secret_and_token_open_an_account()
    {
        var device = await fixture.NewPlayer();
        var other = await fixture.NewPlayer();
        (string secret, string token) = (device.Secret, device.Token);
        // Both halves are real, but they come from different accounts.
        device.Token = other.Token;
        Assert.Equal(4015, await device.Refused(ApiPath.PLAYER_INFO));
        (device.Secret, device.Token) = ("", token);
        Assert.Equal(4015, await device.Refused(ApiPath.PLAYER_INFO));
        // With the fitting pair back in place the request passes, so the refusals have not locked
        // the account.
        device.Secret = secret;
        await device.Post(ApiPath.PLAYER_INFO);
    }
}
