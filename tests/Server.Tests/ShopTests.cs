/*
 * Runs the daily, weekly, event and jewel shops against a real server through its HTTP calls, and
 * the limit calendar as a plain function. The expected figures follow from the rows and starter
 * stock of SmallWorld, which ServerFixture publishes by default, so a changed price, limit or
 * quantity there shows up here. A typical test makes a player, grants currency by a server
 * command, buys, then compares balances or the code of a refusal. In these tests 4000 is the
 * general refusal, while a full bag, a spent daily limit and a used order have codes of their own.
 */
using System.Text;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Shops;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

/// <summary>
/// xUnit makes one fixture for the whole class, so the tests share a server and its clock. Clock
/// shifts stay in force for the tests that run later, hence none may count on today's date, and
/// each server test makes a player of its own.
/// </summary>
public class ShopTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    /// <summary>
    /// The shop has sixteen products and shows eight, at 100 Aurum or 80 when discounted. Purchases
    /// take Aurum and refreshes take free jewels, so the two balances are checked apart.
    /// </summary>
    [Fact]
    public async Task The_daily_shop_draws_eight_sells_each_once_and_can_be_refreshed_five_times()
    {
        var device = await fixture.NewPlayer();
        // The command names no player, so the tests run it straight after NewPlayer. Here it
        // grants 1200 free jewels.
        await ServerCommands.Run(fixture.Server, "give 1 100002 1200");
        var list = (await device.Post(ApiPath.SHOP_DAILY_PRODUCT_LIST, new { shop_id = 2 })).Products;
        Assert.Equal(8, list.Select(p => p.ProductId).Distinct().Count());
        Assert.All(list, slot => Assert.Equal(slot.IsDiscounted ? 80 : 100, slot.Price));

        var bought = await device.Post(ApiPath.SHOP_DAILY_PRODUCT_PURCHASE, new { product_id = list[0].ProductId });
        Assert.Equal(
            (10_000 - list[0].Price, true, false),
            (bought.PlayerStatus.Aurum, bought.Products[0].SoldOut, bought.Products[1].SoldOut)
        );
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_DAILY_PRODUCT_PURCHASE, new { product_id = list[0].ProductId }));

        for (int i = 1; i <= 5; i++)
        {
            var refreshed = await device.Post(ApiPath.SHOP_DAILY_PRODUCT_REFRESH);
            Assert.Equal(i, refreshed.RefreshCount);
            // No product may return in the very next line-up. With sixteen products that leaves
            // exactly the eight not shown before, so two sets take turns.
            Assert.Empty(refreshed.Products.IntersectBy(list.Select(p => p.ProductId), p => p.ProductId));
            list = refreshed.Products;
        }
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_DAILY_PRODUCT_REFRESH));
        // 1200 - 200 = 1000 jewels for five refreshes; the refused sixth took nothing.
        Assert.Equal(200, (await device.Post(ApiPath.PLAYER_INFO)).Free);
    }

    [Fact]
    public async Task After_a_change_hour_nothing_is_sold_until_the_new_line_up_was_listed()
    {
        var device = await fixture.NewPlayer();
        await device.Post(ApiPath.SHOP_DAILY_PRODUCT_LIST, new { shop_id = 2 });
        // Nine hours have to reach past a change hour whatever the time of day the test starts.
        fixture.Server.Clock.Shift(TimeSpan.FromHours(9));
        // Twelve of the sixteen ids are tried. Only eight were outside the listed line-up, so at
        // least four of the twelve had been on sale before the shift.
        for (int id = 20; id < 32; id++)
            Assert.Equal(4000, await device.Refused(ApiPath.SHOP_DAILY_PRODUCT_PURCHASE, new { product_id = id }));

        // A refresh brings what is due, for nothing.
        int jewels = (await device.Post(ApiPath.PLAYER_INFO)).Free;
        var fresh = await device.Post(ApiPath.SHOP_DAILY_PRODUCT_REFRESH);
        // The count stays 0 because a line-up that was due anyway uses up none of the five
        // refreshes.
        Assert.Equal((jewels, 0), (fresh.PlayerStatus.Free, fresh.RefreshCount));
        var slot = fresh.Products[0];
        var bought = await device.Post(ApiPath.SHOP_DAILY_PRODUCT_PURCHASE, new { product_id = slot.ProductId });
        Assert.Equal(10_000 - slot.Price, bought.PlayerStatus.Aurum);
    }

    [Fact]
    public async Task The_daily_shop_changes_at_the_hours_that_it_names_and_at_no_other()
    {
        var device = await fixture.NewPlayer();
        async Task<string> LineUp() =>
            string.Join(' ', (await device.Post(ApiPath.SHOP_DAILY_PRODUCT_LIST, new { shop_id = 2 })).Products.Select(p => p.ProductId));
        DateTime Now() => ServerClock.ToLocal(fixture.Server.Clock.Now);
        // Moves to 00:01 of the next local day. The loop then looks at 01:01, 02:01 and so on to
        // 00:01, a minute clear of the full hour at which a change falls.
        fixture.Server.Clock.Shift(Now().Date.AddDays(1).AddMinutes(1) - Now());
        string before = await LineUp();
        var changes = new List<int>();
        for (int hour = 0; hour < 24; hour++)
        {
            fixture.Server.Clock.Shift(TimeSpan.FromHours(1));
            string now = await LineUp();
            if (now != before)
                changes.Add(Now().Hour);
            before = now;
        }
        // The comparison respects order: hours are collected from 1 up to 23, with 0 last.
        Assert.Equal(ShopConstant.DAILY_REFRESH_TIME, changes);
    }

    [Fact]
    public async Task A_purchase_event_needs_the_players_session_and_short_texts()
    {
        var publish = ApiPath.SHOP_JEWEL_PURCHASE_SESSION_PUBLISH;
        var device = await fixture.NewPlayer();
        string session = (await device.Post(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_START)).PurchaseSessionId;
        // The function is static, so it can't capture the outer session; its parameter of the same
        // name lets one body be sent by either player.
        static object Event(string session, string reason) =>
            new
            {
                event_type = "BILLING_FAILED",
                product_id = "jewel.small",
                client_currency = "JPY",
                client_price = 1,
                failure_reason = reason,
                purchase_session_id = session,
            };

        await device.Post(publish, Event(session, "UserCancelled"));
        Assert.Equal(4000, await device.Refused(publish, Event(session, new string('x', 101))));
        // The body is the one accepted above, so only the session's owner can cause this refusal.
        Assert.Equal(4000, await (await fixture.NewPlayer()).Refused(publish, Event(session, "UserCancelled")));
    }

    [Fact]
    public async Task Nothing_is_sold_that_has_no_room_or_is_used_up()
    {
        var device = await fixture.NewPlayer();
        await ServerCommands.Run(fixture.Server, "give 1 100002 25");
        await ServerCommands.Run(fixture.Server, "give 1 100001 100");
        // The price of 30 takes the 25 free jewels first and the other 5 from the 100 paid ones,
        // which leaves 0 and 95.
        var first = await device.Post(ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE, new { product_id = 60 });
        Assert.Equal(
            (0, 95, 1, false),
            (first.PlayerStatus.Free, first.PlayerStatus.Paid, first.Products[0].PurchaseCount, first.Products[0].SoldOut)
        );
        Assert.Equal(4041, await device.Refused(ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE, new { product_id = 60 })); // 205 swords
        Assert.Equal(250, (await device.Post(ApiPath.SHOP_BAG_PURCHASE, new { type = "weapon" })).EquipmentBag.WeaponBagSize);
        // The purchase refused for lack of room was not counted: this is the second of two
        // allowed.
        Assert.True((await device.Post(ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE, new { product_id = 60 })).Products[0].SoldOut);
        // Another 100 swords would make 305 and not fit in 250 either, yet the code is 4000, so
        // the used-up limit is what gets reported.
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE, new { product_id = 60 }));
    }

    [Fact]
    public async Task The_exchange_lists_every_currency_in_order_and_multiplies()
    {
        var device = await fixture.NewPlayer();
        await ServerCommands.Run(fixture.Server, "give 7 860001 35");
        var list = await device.Post(ApiPath.SHOP_EVENT_PRODUCT_LIST, new { shop_id = 4 });
        // The order is that of the shop's currency_item_ids, not of the ids, and a currency the
        // player has none of is listed with 0.
        Assert.Equal([(860002, 0), (860001, 35)], list.CurrencyItems.Select(i => (i.ItemId, i.Quantity)));
        var bought = await device.Post(ApiPath.SHOP_EVENT_PRODUCT_PURCHASE, new { product_id = 40, purchase_count = 3 });
        // Three at 10 points take 30 of the 35. The reward of 7 Aurum is multiplied as well:
        // 10,000 + 21 below.
        Assert.Equal((5, 3), (bought.CurrencyItems[1].Quantity, bought.Products[0].PurchaseCount));
        Assert.Equal(10_021, (await device.Post(ApiPath.PLAYER_INFO)).Aurum);
        // Three more would make six against a limit of five, and the 5 points left would not pay
        // for them.
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_EVENT_PRODUCT_PURCHASE, new { product_id = 40, purchase_count = 3 }));
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_EVENT_PRODUCT_PURCHASE, new { product_id = 40, purchase_count = -1 }));
    }

    [Fact]
    public async Task Stamina_is_filled_up_to_three_times_the_maximum()
    {
        var device = await fixture.NewPlayer();
        await ServerCommands.Run(fixture.Server, "give 1 100002 200");
        Assert.Equal(100, (await device.Post(ApiPath.SHOP_STAMINA_PURCHASE)).Stamina);
        // Two potions of 10 lift 100 to 120. The next purchase ends on the ceiling of 150, where
        // both ways of filling up are refused.
        Assert.Equal(120, (await device.Post(ApiPath.SHOP_STAMINA_ITEM, new { item_id = 840001, quantity = 2 })).PlayerStatus.Stamina);
        Assert.Equal(150, (await device.Post(ApiPath.SHOP_STAMINA_PURCHASE)).Stamina);
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_STAMINA_PURCHASE));
        // One of the three starting potions is left, so the refusal comes from the ceiling and not
        // from an empty stock.
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_STAMINA_ITEM, new { item_id = 840001, quantity = 1 }));
    }

    [Fact]
    public async Task A_signed_purchase_counts_once()
    {
        var device = await fixture.NewPlayer();
        await device.Post(ApiPath.SHOP_JEWEL_PRODUCT_CHECK, new { product_id = 10 });
        string session = (await device.Post(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_START)).PurchaseSessionId;
        object Purchase(string order, string session, bool isForged = false)
        {
            byte[] receipt = Encoding.UTF8.GetBytes($$"""{"orderId":"{{order}}","productId":"jewel.small"}""");
            byte[] signature = fixture.Server.StoreKey.Sign(receipt);
            // Changed after signing: the third byte from the end is the last letter of the product
            // id, so "jewel.small" becomes "jewel.smalm". The receipt is still valid JSON, but the
            // signature no longer fits it.
            if (isForged)
                receipt[^3] ^= 1;
            return new
            {
                receipt = Convert.ToBase64String(receipt),
                signature = Convert.ToBase64String(signature),
                transaction_id = order,
                client_currency = "JPY",
                client_price = 1,
                purchase_session_id = session,
            };
        }

        string order = Guid.NewGuid().ToString();
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_JEWEL_PRODUCT_VERIFY, Purchase(order, session, isForged: true)));
        Assert.Equal(4000, await device.Refused(ApiPath.SHOP_JEWEL_PRODUCT_VERIFY, Purchase(order, "another")));
        // The two refusals above used the same order, so a failed check does not use it up.
        Assert.Equal(60, (await device.Post(ApiPath.SHOP_JEWEL_PRODUCT_VERIFY, Purchase(order, session))).PlayerStatus.Paid);
        Assert.Equal(4081, await device.Refused(ApiPath.SHOP_JEWEL_PRODUCT_VERIFY, Purchase(order, session)));
        // The bill shows the product's price of 480, not the client_price of 1 that was sent.
        Assert.Equal(480, (await device.Post(ApiPath.PLAYER_BILLING_MONTHLY)).BillingAmount);
        Assert.Equal(4040, await device.Refused(ApiPath.SHOP_JEWEL_PRODUCT_CHECK, new { product_id = 10 }));

        var other = await fixture.NewPlayer();
        session = (await other.Post(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_START)).PurchaseSessionId;
        // The session is this player's own and valid; the order is what was already spent, by
        // someone else, which has a different code from repeating one's own.
        Assert.Equal(4096, await other.Refused(ApiPath.SHOP_JEWEL_PRODUCT_VERIFY, Purchase(order, session)));
    }

    /// <summary>
    /// A daily limit starts at midnight, weekly and monthly ones at four. Weekdays run from 1 for
    /// Monday to 7 for Sunday. Day 31 is cut to the month's length: on 30 March the last reset is
    /// 28 February.
    /// </summary>
    [Theory]
    [InlineData(PurchaseLimitType.Daily, 0, "2026-03-01 03:00", "2026-03-01 00:00")]
    [InlineData(PurchaseLimitType.Weekly, 1, "2026-03-02 03:59", "2026-02-23 04:00")] // a Monday before four
    [InlineData(PurchaseLimitType.Weekly, 1, "2026-03-02 04:00", "2026-03-02 04:00")]
    [InlineData(PurchaseLimitType.Weekly, 7, "2026-03-04 12:00", "2026-03-01 04:00")]
    [InlineData(PurchaseLimitType.Monthly, 31, "2026-03-30 12:00", "2026-02-28 04:00")]
    [InlineData(PurchaseLimitType.Monthly, 1, "2026-03-01 03:00", "2026-02-01 04:00")]
    public void Limits_start_afresh_on_their_day(PurchaseLimitType type, int day, string now, string reset) =>
        Assert.Equal(
            DateTime.Parse(reset),
            ProductLimits.LastReset(
                new Model.Master.ShopProduct { purchase_limit_type = type, purchase_limit_reset_day = day },
                DateTime.Parse(now)
            )
        );
}
