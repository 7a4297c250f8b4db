/*
 * Sends player info requests to the server of a ServedGame and collects in heard how each of them
 * ended. Send queues a request and returns its listener, which a test awaits or gives further
 * callbacks. Where a request ends in a system error, ConfirmError waits for the dialog and
 * dismisses it, after which the queue can go on. Faults are set up on the server before the
 * request they are meant for, and outcomes add up in heard in the order of sending.
 */
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Tests;

public class NetworkManagerTests : IDisposable
{
    readonly ServedGame game = new();
    readonly List<string> heard = [];

    public NetworkManagerTests()
    {
        game.Enter();
        game.Stage.Advance(2);
    }

    public void Dispose() => game.Dispose();

    static DialogBase? Dialog => ServedGame.Get<DialogManager>().CurrentDialog;

    /// <summary>
    /// The optional body value goes into an extra field and serves to provoke a failure while the
    /// request is being written.
    /// </summary>
    ApiTaskListener Send(bool showLoading = true, object? body = null)
    {
        var request = new Network.Player.InfoRequest();
        if (body != null)
            request.AddBody("extra", body);
        return ServedGame
            .Get<NetworkManager>()
            .Connect(request, showLoading)
            .OnSuccess(_ => heard.Add("success"))
            .OnApplicationError(error => heard.Add($"error {error?.Code}"))
            .OnAborted(() => heard.Add("aborted"));
    }

    void ConfirmError(string text)
    {
        // Waits until the dialog takes touches, since the back key may do nothing while it is
        // still coming in.
        game.Stage.Await(() => Dialog is SystemErrorDialog { TakesTouches: true });
        Assert.StartsWith(text, ((SystemErrorDialog)Dialog!).body.Value);
        BackActionManager.I.Back();
        game.Stage.Advance(2);
    }

    [Fact]
    public void Enumerations_and_lists_are_written_into_a_body()
    {
        // The enumeration is written as its number, 2, and not as its name.
        byte[] json = Model.Api.ApiJson.WriteBody([new("kind", LoadingType.Network), new("names", new List<string> { "a", "b" })]);
        Assert.Equal("""{"kind":2,"names":["a","b"]}""", System.Text.Encoding.UTF8.GetString(json));
    }

    [Fact]
    public void A_body_that_cannot_be_written_is_reported_and_later_requests_are_sent()
    {
        // A Version can't be written into a body and raises this exception. The log entry is
        // announced first because it is expected here.
        game.Stage.ExpectLog(nameof(NotSupportedException));
        Send(body: new Version());
        ConfirmError("不明なエラー");
        game.Await(Send());
        Assert.Equal(["aborted", "success"], heard);
    }

    [Fact]
    public void A_callback_that_throws_does_not_block_the_queue()
    {
        game.Stage.ExpectLog("broken callback");
        // Added after the callback from Send, which has its own entry in heard, so this request
        // still counts as a success although the later callback throws.
        Send().OnSuccess(_ => throw new InvalidOperationException("broken callback"));
        game.Await(Send());
        Assert.Equal(["success", "success"], heard);
    }

    [Fact]
    public void A_batch_gets_its_overlay_behind_a_silent_one()
    {
        // The silent request is still under way when the second is sent, and the overlay must come
        // up at once and not only when the second one's turn comes.
        Send(showLoading: false);
        Assert.Null(LoadingViewManager.I.CurrentView);
        var request = Send();
        Assert.IsType<NetworkLoadingView>(LoadingViewManager.I.CurrentView);
        game.Await(request);
        game.Stage.Until(() => LoadingViewManager.I.CurrentView == null);
    }

    [Fact]
    public void A_batch_gets_its_overlay_while_another_one_is_hiding()
    {
        // Disposed at once, so the wipe is still on its way out when the request is sent.
        LoadingViewManager.I.Show(LoadingType.Wipe).Dispose();
        LoadingViewAbstract? atAnswer = null;
        // The overlay is read inside the callback, because it may be gone again by the time Await
        // returns.
        game.Await(Send().OnSuccess(_ => atAnswer = LoadingViewManager.I.CurrentView));
        Assert.IsType<NetworkLoadingView>(atAnswer);
    }

    /// <summary>
    /// Three redirects are followed and the request succeeds; a fourth aborts it. The second
    /// address stays in use either way.
    /// </summary>
    [Theory]
    [InlineData(3, "success"), InlineData(4, "aborted")]
    public void A_batch_follows_three_redirects_at_most(int redirects, string outcome)
    {
        game.Tell($"redirect /player/info {redirects}");
        game.Await(Send());
        Assert.Equal([outcome], heard);
        Assert.Equal(game.Server.SecondAddress, GameDefine.GameServerUrl);
    }

    [Fact]
    public void A_redirect_to_plain_http_is_not_followed()
    {
        game.Server.Switches.Faults.Add(new(ApiPath.PLAYER_INFO, Server.Switches.FaultKind.Refuse, 1, 5002, "http://localhost:1"));
        Send();
        ConfirmError("不明なエラー");
        // The address is unchanged, so the refused redirect has left no trace for later requests.
        Assert.Equal(game.Server.Address, GameDefine.GameServerUrl);
    }

    [Fact]
    public void An_answer_without_the_time_leaves_the_clock_alone()
    {
        // A missing time that was taken for zero would throw the clock back and break the
        // comparison below.
        long before = TimeManager.ClientTimeStamp;
        game.Tell("timeless /player/info");
        game.Await(Send());
        Assert.True(TimeManager.ClientTimeStamp >= before);
    }

    [Fact]
    public void A_token_that_is_about_to_expire_is_renewed_before_the_request()
    {
        // The first request runs with a token that is still good for long and must not replace it.
        string token = Authentication.GetToken();
        game.Await(Send());
        Assert.Equal(token, Authentication.GetToken());

        // The server no longer accepts the old token, so only a renewed one can succeed.
        game.Tell("sign-out");
        // The token now ends one unit before a request that uses up its whole timeout would, which
        // is close enough to have it renewed first.
        Authentication.SetTokenExpiration(TimeManager.ClientTimeStamp + SystemDefine.HTTP_REQUEST_TIMEOUT - 1);
        game.Await(Send());
        Assert.Equal(["success", "success"], heard);
        Assert.NotEqual(token, Authentication.GetToken());
    }

    [Fact]
    public void A_rejected_token_is_renewed_once_whatever_the_clock_says()
    {
        // The client's clock still holds the token for valid, so only the server's refusal can
        // trigger the renewal. The first request recovers that way; the second is refused again
        // after its renewal and aborts with a dialog.
        game.Tell("sign-out");
        game.Await(Send());
        game.Tell("fail /player/info 2 4015");
        Send();
        ConfirmError("認証に失敗しました。");
        game.Await(Send());
        Assert.Equal(["success", "aborted", "success"], heard);
    }

    [Fact]
    public void A_server_without_a_pinned_key_gets_no_request()
    {
        using var otherKey = System.Security.Cryptography.RSA.Create(1024);
        // Replaces the known keys by a foreign one; Load makes the change take effect.
        GameSettings.I.pinnedKeys = [Convert.ToBase64String(otherKey.ExportRSAPublicKey())];
        GameDefine.Load();
        // Another port, so that no connection that was checked earlier is used again.
        GameDefine.OverrideGameServerUrl = game.Server.SecondAddress;
        game.Stage.ExpectLog("no key in its chain is known");
        Send();
        game.Stage.Await(() => Dialog is NetworkErrorDialog { TakesTouches: true });
        // The request has neither succeeded nor been aborted: it waits for what the dialog
        // answers.
        Assert.Empty(heard);

        // The right keys must be loaded and the address overridden again before the dialog is
        // closed, because closing it with true sends the waiting request once more, without a new
        // Send.
        GameSettings.I.pinnedKeys = [.. game.Server.PinnedKeys.Select(Convert.ToBase64String)];
        GameDefine.Load();
        GameDefine.OverrideGameServerUrl = game.Server.SecondAddress;
        ((NetworkErrorDialog)Dialog!).Close(true);
        game.Stage.Await(() => heard is ["success"]);
    }
}
