using System.Collections;
using Orvane.UI;
using SarvelClient;
using SarvelClient.Trace;

namespace Orvane.Tests;

/// <summary>The parts of the purchasing client that the game itself does not set up.</summary>
public sealed class PurchaseTracerTests
{
    /// <summary>
    /// IsDown makes requests for a session id fail; Attempts keeps the time of each such request,
    /// failed or not.
    /// </summary>
    sealed class Service : ISarvelTraceNetworkGateway, ISarvelTraceModel, ISarvelSessionLocator
    {
        public bool IsDown;
        public List<double> Attempts = [];
        public List<SessionEntity> Posted = [],
            Stored = [];

        public ISarvelTraceModel LogModel => this;

        public void SaveSessions(IReadOnlyList<SessionEntity> sessions) => Stored = [.. sessions];

        public IEnumerable<SessionEntity> LoadSessions() => Stored;

        public IEnumerator RequestSessionId(Action<string> onSuccess, Action onFailed)
        {
            Attempts.Add(Time.Real);
            // The answer comes a frame later, never within the call itself.
            yield return null;
            if (IsDown)
                onFailed();
            else
                onSuccess("id");
        }

        public IEnumerator PostPurchaseResult(SessionEntity session, Action onSuccess, Action onFailed)
        {
            yield return null;
            Posted.Add(session);
            onSuccess();
        }
    }

    [Fact]
    public void A_purchase_by_button_is_reported_and_then_forgotten()
    {
        using var game = new PlayedGame();
        var service = new Service();
        SarvelIAPManager.I!.SetUpTracer(service, service);
        var button = Buttons.Main("").Captioned(out var price).Named("SellButton");
        var seller = button.GameObject.Add<SarvelIAPButton>();
        (seller.productIdSuffix, seller.priceText) = (".02", price);
        // The button is not part of any screen of the game, so it gets a sheet of its own to be
        // tapped on.
        Screens.Sheet("Sample", order: 50).Rect.With(button).GameObject.Place();

        game.Drive("same SellButton ￥490\ntap SellButton\nwait 0.5");
        // The session is stored while the store's window is still open. It disappears only after
        // its result has been posted.
        Assert.Equal("orvane.jewel.02", service.Stored.Single().productId);
        game.Drive("tap storeDeclineButton\nwait 0.5");
        var posted = service.Posted.Single();
        Assert.Equal(
            ("id", "BILLING_FAILED", "PaymentDeclined", 490f),
            (posted.sessionId, posted.eventType, posted.failureReason, posted.clientPrice)
        );
        Assert.Empty(service.Stored);
    }

    [Fact]
    public void A_stored_session_is_retried_five_times_with_growing_pauses_and_then_kept()
    {
        using var game = new PlayedGame();
        var service = new Service { IsDown = true, Stored = [new() { productId = "orvane.jewel.01" }] };
        SarvelIAPManager.I!.SetUpTracer(service, service);
        game.Drive("skip 120");
        // Five gaps mean six attempts: the first and five retries. The pauses are 5, 10, 15, 20
        // and 25 seconds, 75 together. A sixth of 30 would end at 105, within the 120 skipped, and
        // would show up as an extra element.
        Assert.Equal(
            [1, 2, 3, 4, 5],
            service.Attempts.Zip(service.Attempts.Skip(1), (before, after) => (int)Math.Round((after - before) / 5))
        );
        Assert.Single(service.Stored);
    }
}
