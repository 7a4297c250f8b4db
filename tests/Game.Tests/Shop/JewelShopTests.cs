/*
 * Drives purchases of jewels for money through a played game and compares several records of the
 * same event: the player's state, the client's PlayerDataStore and the store's list
 * StoreModule.Pending. A test opens the shop with InTheShop, plays scripts put together from the
 * constants, and checks the outcome mostly with AssertSettled. A purchase stays in Pending until
 * it is confirmed, and whatever is there is delivered again after a restart or when the shop is
 * reopened. The tests therefore read that list, and also overwrite it, to stage kills, replays and
 * forgeries.
 */
using System.Collections;
using System.Text;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Purchasing;
using Orvane.Server.Calls;
using R3;
using SarvelClient;
using SarvelImpl;

namespace Orvane.Tests;

/// <summary>Jewels for money: what is paid is credited exactly once, and nothing else is.</summary>
public sealed class JewelShopTests
{
    /// <summary>
    /// OPEN and BOUGHT both end on ShopIAPDialog, where CHOOSE begins, so the scripts can be
    /// chained. CHOOSE stops with the store's own buy button in view, which leaves it to the caller
    /// to buy, cancel or decline.
    /// </summary>
    const string VERIFY = "/shop/jewel/product/verify",
        OPEN = "tap jewelButton\ndialog ShopIAPDialog",
        CHOOSE = "tap Product1001/buyButton\nsee storeBuyButton\nwait 0.4",
        BOUGHT = "see \"ジュエル・ひとつまみを\"\ntap okButton\ndialog ShopIAPDialog";

    /// <summary>What product 1001 gives and costs.</summary>
    const int JEWELS = 60,
        YEN = 120;

    /// <summary>
    /// The birth is set before the dialog opens, so that the shop meets a known age; the default is
    /// an adult without a monthly limit. The caller owns the game and has to dispose it.
    /// </summary>
    static PlayedGame InTheShop(string birth = "1990/04/01", Action<Call>? prepare = null, string player = "new")
    {
        var game = new PlayedGame(player, prepare);
        game.Get<IAPAction>().SetPlayerBirth(birth);
        game.Drive(OPEN);
        return game;
    }

    /// <summary>
    /// The paid jewels are a total and not a gain, so a second purchase is checked with 2 * JEWELS.
    /// The last check makes sure that no loading view is left over the screen.
    /// </summary>
    static void AssertSettled(PlayedGame game, int paidJewels, int pending = 0)
    {
        // Gives a delivery that is still under way the time to end, so that a second credit would
        // show as well.
        game.Drive("wait 2");
        Assert.Equal(paidJewels, game.Player.Profile.PaidJewels);
        Assert.Equal(paidJewels, game.Get<PlayerDataStore>().PlayerPaidCoin.Value);
        Assert.Equal(pending, StoreModule.Pending.Count);
        Assert.Null(LoadingViewManager.I.CurrentView);
    }

    /// <summary>
    /// Each moment stops the purchase one step later. With "window open" nothing was bought. With
    /// "paid" the request is lost, so the store holds a purchase that the server has not credited.
    /// With "reply dropped" the server has credited it and the client does not know. With
    /// "verified" the client knows, too, but the store has not recorded the confirmation.
    /// </summary>
    [Theory]
    [InlineData("window open", 0)]
    [InlineData("paid", JEWELS)]
    [InlineData("reply dropped", JEWELS)]
    [InlineData("verified", JEWELS)]
    public void After_a_kill_a_paid_purchase_is_credited_once(string moment, int credited)
    {
        using var game = InTheShop();
        game.Drive(CHOOSE);
        if (moment == "paid")
            game.Drive("server lose /shop/jewel/purchase/session/publish 1\ntap storeBuyButton\ndialog NetworkErrorDialog");
        else if (moment == "reply dropped")
            game.Drive($"server drop {VERIFY} 1\ntap storeBuyButton\ndialog NetworkErrorDialog");
        else if (moment == "verified")
        {
            // The confirmation follows within the frame, so the store's file is put back to how it stood just before.
            List<PendingPurchase> unconfirmed = [];
            // The handler runs while the purchase is still listed. Reading the list after the
            // script would be too late, as the confirmation has emptied it by then.
            using var watch = R3.ObservableSubscribeExtensions.Subscribe(SarvelIAPManager.I!.onConsumeSucceed, _ =>
                unconfirmed = StoreModule.Pending
            );
            game.Drive($"tap storeBuyButton\n{BOUGHT}");
            StoreModule.Pending = unconfirmed;
        }
        // Proves that the intended moment was really reached before the kill: for "paid" one
        // purchase pending and 0 jewels, for the next two one pending and 60 jewels already
        // credited.
        Assert.Equal(credited > 0 ? 1 : 0, StoreModule.Pending.Count);
        Assert.Equal(moment == "paid" ? 0 : credited, game.Player.Profile.PaidJewels);

        // The restart delivers the pending purchase again, and opening the shop is a second
        // occasion to do so. The total has to be the same after both, and the amount billed is 120
        // yen once, not twice.
        game.Restart(isKilled: true);
        AssertSettled(game, credited);
        game.Drive(OPEN);
        AssertSettled(game, credited);
        Assert.Equal(credited > 0 ? YEN : 0, game.Player.Shop.Billing.Values.Sum());
    }

    [Fact]
    public void A_purchase_that_the_store_cannot_keep_fails_and_can_be_made_again()
    {
        using var game = InTheShop();
        // A directory with the name of the store's file makes writing that file fail for any user.
        // It has to be gone before the second attempt.
        var obstacle = Directory.CreateDirectory(Path.Combine(Folders.Data, "store-purchases.json"));
        game.Drive($"expect \"can't be written\"\n{CHOOSE}\ntap storeBuyButton\ntap okButton");
        AssertSettled(game, 0);
        obstacle.Delete();
        game.Drive($"{CHOOSE}\ntap storeBuyButton\n{BOUGHT}");
        AssertSettled(game, JEWELS);
    }

    [Fact]
    public void Cancelled_declined_forged_and_replayed_purchases_give_nothing_and_no_receipt_is_logged()
    {
        var terminal = Console.Error;
        var log = new StringWriter();
        using var game = InTheShop();
        // With verbose logging on, the checks for a leaked receipt cover the setting that writes
        // the most.
        SarvelIAPManager.I!.Config = SarvelIAPManager.I.Config with { isVerboseLogging = true };
        game.Drive($"{CHOOSE}\ntap storeCancelButton\nsee \"購入をとり消しました\"\ntap okButton");
        game.Drive($"{CHOOSE}\nback\nsee \"購入をとり消しました\"\ntap okButton");
        game.Drive($"{CHOOSE}\ntap storeDeclineButton\nsee \"代金はいただいていません\"\ntap okButton");
        AssertSettled(game, 0);

        PendingPurchase paid;
        Console.SetError(log);
        try
        {
            // The delayed answer keeps the purchase pending long enough for the next line to read
            // its receipt and transaction id; after BOUGHT it would be gone from the list.
            game.Drive($"{CHOOSE}\nserver delay 1000 {VERIFY}\ntap storeBuyButton");
            paid = StoreModule.Pending.Single();
            game.Drive(BOUGHT);
        }
        finally
        {
            // Console.Error belongs to the whole process, so it is put back even when the script
            // fails.
            Console.SetError(terminal);
        }
        // Shows that the log did catch this purchase. Without it the two checks below would also
        // pass on an empty log.
        Assert.Contains("attribution: payment of 1 x orvane.jewel.01, 120 JPY", log.ToString());
        Assert.DoesNotContain(paid.TransactionId, log.ToString());
        // The first 40 characters are enough to find a signature that was printed only in part.
        Assert.DoesNotContain(IAPAction.GetSignatureFromReceipt(paid.Receipt)[..40], log.ToString());

        // Delivered together, each gets its own answer: the replay is confirmed, the forgery is not.
        var forged = new PendingPurchase(
            "orvane.jewel.06",
            "forged",
            paid.Receipt.Replace("jewel.01", "jewel.06").Replace(paid.TransactionId, "forged")
        );
        // The forgery carries the signature of a receipt whose text has since been changed, so the
        // two no longer match. Reopening the shop delivers both: the total stays at 60 jewels and
        // the forgery alone remains pending.
        StoreModule.Pending = [paid, forged];
        game.Drive($"tap closeButton\n{OPEN}");
        AssertSettled(game, JEWELS, pending: 1);
        Assert.Equal(forged, StoreModule.Pending.Single());
    }

    [Fact]
    public void A_refused_receipt_stays_pending_and_is_announced_by_its_own_name_later()
    {
        using var game = InTheShop();
        // This failure comes before the store's window opens, so it leaves nothing pending. The
        // one purchase counted below comes from the next script, where the check fails after
        // payment.
        game.Drive($"server fail /shop/jewel/purchase/session/start 1\ntap Product1001/buyButton\ndialog SystemErrorDialog\nback");
        game.Drive($"{CHOOSE}\nserver fail {VERIFY} 1\ntap storeBuyButton\ndialog SystemErrorDialog\nback");
        AssertSettled(game, 0, pending: 1);

        // The store sells it no second time meanwhile. Another product is the last one tapped.
        game.Drive("tap Product1001/buyButton\nsee \"お支払いを確かめています\"\ntap okButton");
        game.Drive("tap Product1002/buyButton\nsee storeBuyButton\nwait 0.4\ntap storeCancelButton\ntap okButton\ndialog ShopIAPDialog");
        // BOUGHT looks for the name of product 1001 although 1002 was tapped last, so the message
        // has to take its name from the delivered purchase.
        game.Drive($"tap closeButton\ntap jewelButton\n{BOUGHT}");
        AssertSettled(game, JEWELS);
    }

    [Fact]
    public void Of_the_three_receipt_posts_only_the_one_that_keeps_the_stores_signature_is_credited()
    {
        using var game = InTheShop();
        StoreProduct paid = null!;
        // Catches the product that the store hands over, since the receipts are posted by hand
        // below. The check fails once in the script, which leaves the purchase paid, pending and
        // not yet credited.
        using var delivery = SarvelIAPManager.I!.onPurchaseComplete.Subscribe(product => paid = product);
        game.Drive($"{CHOOSE}\nserver fail {VERIFY} 1\ntap storeBuyButton\ndialog SystemErrorDialog\nback\nwait 1");
        var receipts = new ReceiptModel(game.Get<IAPStore>(), game.Get<IAPAction>());
        int refusals = 0;
        using var refusal = game.Get<IAPStore>().ErrorHandlingSubject.Subscribe(_ => refusals++);

        // The two refused posts come first: they must leave the purchase pending, so that the
        // third can still be credited for it.
        Assert.False(IsAccepted(receipts.PostAppStoreReceipt(paid)));
        Assert.False(IsAccepted(receipts.PostFakeReceipt(paid)));
        Assert.Equal(2, refusals);
        AssertSettled(game, 0, pending: 1);

        Assert.True(IsAccepted(receipts.PostGooglePlayReceipt(paid)));
        Assert.Equal(JEWELS, game.Player.Profile.PaidJewels);

        var entity = SarvelGooglePlayReceiptEntity.Of(paid);
        Assert.Contains(entity.transactionId, Encoding.UTF8.GetString(Convert.FromBase64String(entity.purchaseData)));
        Assert.Contains("\"signature\"", SarvelAppStoreReceiptEntity.Of(paid).receipt);

        // Runs one post to its end while the game goes on. The nullable flag tells "not answered
        // yet" from "refused". IsSuccess is shared by all posts of the model, so it is read
        // directly after its own post and the posts run one after the other.
        bool IsAccepted(IEnumerator post)
        {
            bool? isAccepted = null;
            Tasks.Run(Run());
            game.Until(() => isAccepted != null);
            return isAccepted!.Value;

            IEnumerator Run()
            {
                yield return post;
                isAccepted = receipts.IsSuccess;
            }
        }
    }

    [Fact]
    public void The_servers_check_stops_a_purchase_before_the_store()
    {
        using var game = InTheShop();
        foreach (
            var (code, message) in new[]
            {
                (4040, "購入できる回数に達しています"),
                (4097, "有償ジュエル上限"),
                (4098, "ジュエルをこれ以上持てません"),
            }
        )
            game.Drive($"server fail /shop/jewel/product/check 1 {code}\ntap Product1001/buyButton\nsee \"{message}\"\ntap okButton");
        // No session was begun for any of the three codes, so no purchase got as far as the store.
        Assert.Empty(game.Player.Shop.Sessions);
    }

    // On 1 April 2026: 15, 16, 19 and 20 years.
    [Theory]
    [InlineData("2010/04/01", 5000)]
    [InlineData("2010/03/01", 30000)]
    [InlineData("2006/04/01", 30000)]
    [InlineData("2006/03/01", null)]
    public void A_minor_can_reach_the_months_limit_and_not_pass_it(string birth, int? limit)
    {
        const string OVER = "tap Product1001/buyButton\nsee \"月限度額超過\"\ntap okButton",
            BUY = $"{CHOOSE}\ntap storeBuyButton\n{BOUGHT}";
        // The month starts one yen too high for another purchase: with a limit of 5000 that is
        // 5000 - 120 + 1 = 4881, and 4881 + 120 = 5001. Without a limit 99,881 yen are billed
        // already, and the purchase still goes through.
        using var game = InTheShop(birth, call => call.Player.Shop.Billing["2026-04"] = (limit ?? 100_000) - YEN + 1, "new day=2026-04-01");
        if (limit == null)
        {
            game.Drive(BUY);
            return;
        }
        game.Drive(OVER);

        // The total is refused when the shop opens and after the purchase: each tap then waits for a new one.
        game.ChangePlayer(call => call.Player.Shop.Billing["2026-04"]--);
        const string REFUSE_TOTAL = "server fail /player/billing/monthly 1";
        // One yen less makes the purchase fit exactly, 4880 + 120 = 5000. The refused totals must
        // not let the next tap through: OVER at the end expects the limit to be enforced all the
        // same.
        game.Drive($"tap closeButton\n{REFUSE_TOTAL}\n{OPEN}\n{CHOOSE}\n{REFUSE_TOTAL}\ntap storeBuyButton\n{BOUGHT}\n{OVER}");
        Assert.Equal(limit, game.Player.Shop.Billing["2026-04"]);

        // The list comes anew in the next month.
        game.Drive($"minimise {30 * 86400}\nwait 1\n{BUY}");
        // Thirty days in the background lead from 1 April to 1 May, where the billed sum starts
        // anew, so a second purchase succeeds and makes 120 jewels in total.
        AssertSettled(game, 2 * JEWELS);
    }
}
