/*
 * Plays the shops that sell for the game's own currencies, and checks their rules at the edges:
 * lists that run out while open, limits that return or don't, full bags, maintenance and rewards
 * that turn into pieces. Most tests start a PlayedGame on a fixed day, bring the player into the
 * needed state, then drive the screens by script and compare the state afterwards. Three theories
 * at the end call the dialogs' static calculations directly, without a game.
 */
using Orvane.Flux;
using Orvane.Model.Master;
using Orvane.Server.Shops;
using Orvane.Shop;

namespace Orvane.Tests;

public sealed class ShopTests
{
    /// <summary>
    /// Starts on the confirming dialog and ends on the home screen, so whoever goes on has to open
    /// the shop again.
    /// </summary>
    const string DEADLINE = "tap confirmButton\nsee \"この商品の販売は終わりました\"\ntap okButton\npane HomeTopPane";

    /// <summary>The client learns the time from a reply.</summary>
    static void SetClock(PlayedGame game, string time)
    {
        // Moving the clock alone does not tell the client. The status request fetches a reply that
        // carries the new time, and the wait lets it arrive. The time may be absolute or, like
        // "+11d", counted from the present one.
        game.Drive($"clock {time}");
        game.Get<PlayerDataAction>().GetPlayerStatus();
        game.Drive("wait 0.5");
    }

    [Fact]
    public void A_list_that_has_run_out_while_open_sells_nothing()
    {
        using var game = new PlayedGame("rich day=2026-04-01");
        var before = game.Player.Profile;
        // The cases share one game whose clock only moves forward, so their order matters: "+22d"
        // counts from 6 April 04:00 and leads to 28 April. In each, the confirming dialog is
        // already open when the list runs out.
        foreach (
            var (button, card, time) in new[]
            {
                ("dailyShopButton", "buyButton", "2026-04-01T18:00"),
                ("weeklyShopButton", "Product3001/buyButton", "2026-04-06T04:00"),
                ("specialShopButton", "Product4001/buyButton", "+22d"),
            }
        )
        {
            game.Drive($"tap \"ショップ\"\nview ShopView\ntap {button}\ntap {card}\ndialog ShopProductPurchaseConfirmDialog");
            SetClock(game, time);
            game.Drive(DEADLINE);
        }
        var after = game.Player.Profile;
        // None of the three currencies may have moved, whichever of them the refused products
        // cost.
        Assert.Equal((before.Aurum, before.FreeJewels, before.PaidJewels), (after.Aurum, after.FreeJewels, after.PaidJewels));
        game.Drive("tap \"ショップ\"\nview ShopView\nunseen \"スペシャル\" 1\nunseen Ribbon 1");
    }

    [Fact]
    public void An_exchange_shop_that_has_ended_says_so_and_leaves_the_list()
    {
        using var game = new PlayedGame("rich day=2026-04-03");
        game.Drive("open ShopExchangeTopDialog\nsee Banner11\nunseen Banner13 1");
        // The list is brought up to date some seconds later.
        game.Find<NewDay>().Enabled = false;
        SetClock(game, "+11d");
        game.Drive(
            "tap Banner11\nsee \"交換所の期限が切れました。\"\ntap okButton\ndialog ShopExchangeTopDialog\nunseen Banner11 1\nsee Banner12"
        );
        // Opens the ended shop directly by its number, without a banner, and has to meet the same
        // refusal.
        game.Get<ShopHelper>().OpenShopDialog(ShopType.Event, 11);
        game.Drive("see \"交換所の期限が切れました。\"\ntap okButton\ndialog ShopExchangeTopDialog");
        game.Drive(
            "server fail /shop/event/product/list 1\ntap Banner12\nsee \"商品リストのロードに失敗しました！\"\ntap okButton\ndialog ShopExchangeTopDialog"
        );
    }

    [Fact]
    public void Cards_stand_by_priority_and_a_sold_out_one_moves_to_the_end()
    {
        using var game = new PlayedGame("rich day=2026-04-01");
        game.Drive("open ShopSpecialDialog\ntap Product4003/buyButton\ntap confirmButton\ndialog ReceiveResultSingleDialog\nback\nwait 1");
        var cards = game.Find<ProductShelf>().scrollRect.Content!.Children;
        // The children are compared in the order in which they lie on the shelf. Product 4003 was
        // just bought and sold out, so it stands behind 4006 instead of between 4002 and 4004.
        Assert.Equal("4001 4002 4004 4005 4006 4003", string.Join(' ', cards.Select(card => card.Name["Product".Length..])));
    }

    [Fact]
    public void The_exchange_sells_what_max_chooses_beyond_9999()
    {
        // Enough points that the count is not held at 9999: 12,000 can be chosen.
        using var game = new PlayedGame("rich day=2026-04-01", call =>
            call.Player.Bag.Items.Find(item => item.ItemId == 860002)!.Quantity = 600_000
        );
        int aurum = game.Player.Profile.Aurum;
        game.Get<ShopHelper>().OpenShopDialog(ShopType.Event, 11);
        game.Drive("dialog ShopExchangeDialog\nwheel Shelf -60\nwait 1\ntap Product11012/buyButton\ntap maxButton\nsame countText 12,000");
        game.Drive("tap confirmButton\ndialog ReceiveResultSingleDialog\nwait 1");
        // Each of the 12,000 purchases brings 1,000 aurum. The client's store is read here, so its
        // number has to follow the reward, too.
        Assert.Equal(aurum + 12_000_000, game.Get<PlayerDataStore>().PlayerAurum.Value);
    }

    /// <summary>Its points are earned all year.</summary>
    [Fact]
    public void The_exchange_that_never_closes_has_its_goods_again_each_month_but_its_star_only_once()
    {
        using var game = new PlayedGame("rich day=2026-04-30T12:00", call =>
        {
            // Uses up the limit of each product of shop 12 in April, before the game starts.
            foreach (var product in call.World.Array<Model.Master.ShopProduct>().Where(row => row.shop_id == 12))
                ProductLimits.Count(call, product, product.purchase_limit_count);
        });
        game.Get<ShopHelper>().OpenShopDialog(ShopType.Event, 12);
        // The 64,800 seconds are 18 hours and lead from noon on 30 April to 06:00 on 1 May.
        game.Drive("dialog ShopExchangeDialog\nsame Product12004/soldStock \"残り 0/5\"\nminimise 64800");
        game.Drive("same Product12004/soldStock \"残り 5/5\"\nsame Product12003/soldStock \"残り 3/3\"");
        // These two keep their April count, so their limit is not one of the month. The purchase
        // afterwards shows that a renewed product can really be bought, not only that its label
        // has changed.
        game.Drive("same Product12001/soldStock \"残り 0/1\"\nsame Product12002/soldStock \"残り 0/10\"");
        game.Drive("tap Product12004/buyButton\ntap maxButton\ntap confirmButton\ndialog ReceiveResultSingleDialog");
    }

    [Fact]
    public void A_style_that_the_player_has_already_brings_the_pieces_that_its_card_names()
    {
        using var game = new PlayedGame("rich");
        // Reads the player anew at each call; no entry in the bag means 0 pieces.
        int Pieces() => game.Player.Bag.Items.Find(item => item.ItemId == 320403)?.Quantity ?? 0;
        int before = Pieces();
        game.Get<ShopHelper>().OpenShopDialog(ShopType.Event, 12);
        game.Drive("dialog ShopExchangeDialog\ntap Product12001/buyButton\ntap confirmButton\ndialog StyleGetAnimationDialog");
        // The number in the product's description has to equal the pieces received, so changing
        // one without the other fails here.
        Assert.Contains($"ピース{Pieces() - before}個", ShopProductContainer.Get(12001)!.description);
    }

    /// <summary>Two pieces a purchase of a material that nobody holds more than 9999 of, and one of a food with a limit of its own.</summary>
    [Theory]
    [InlineData(12006, 9994, 2)]
    [InlineData(12005, 996, 3)]
    public void Max_chooses_what_still_fits(int productId, int held, int count)
    {
        using var game = new PlayedGame("rich", call =>
        {
            var reward = call.World.Row<Model.Master.ShopProduct>(productId).rewards[0];
            // Whatever the rich player holds is removed first, so that the amount given is the
            // whole amount. From 9994 there is room for 5, which is 2 purchases of two pieces;
            // from 996, 3 purchases of one lead to 999.
            call.Player.Bag.Items.RemoveAll(item => item.ItemId == reward.id);
            Server.Players.Rewards.Give(call, new Model.Api.Reward(reward.type, reward.id, held));
        });
        game.Get<ShopHelper>().OpenShopDialog(ShopType.Event, 12);
        game.Drive(
            $"dialog ShopExchangeDialog\nwheel Shelf -3\nwait 1\ntap Product{productId}/buyButton\ntap maxButton\nsame countText {count}"
        );
        game.Drive("tap confirmButton\ndialog ReceiveResultSingleDialog");
    }

    [Theory, InlineData("jewel", "jewelShopButton", "exchangeShopButton"), InlineData("shop", "exchangeShopButton", "jewelShopButton")]
    public void Maintenance_closes_only_its_own_shops(string area, string closed, string open)
    {
        // The shop outside the area is opened and closed first, because the closed one sends the
        // player back to the title.
        using var game = new PlayedGame();
        game.Drive($"server maintenance {area}\ntap \"ショップ\"\nview ShopView\ntap {open}\ntap closeButton");
        game.Drive($"tap {closed}\nsee \"現在メンテナンス中です。\"\ndialog SystemErrorDialog\nback\nview TitleTopView");
    }

    [Fact]
    public void The_sixth_refresh_of_a_day_is_not_offered_and_a_full_bag_refuses_a_set()
    {
        // The bag is made exactly as large as the number of weapons in it, so it has no room for
        // another.
        using var game = new PlayedGame("rich day=2026-04-01", call => call.Player.Gear.WeaponBagSize = call.Player.Gear.Weapons.Count);
        game.Drive("open ShopDailyDialog");
        // Five refreshes are used up, the label counting from 4 down to 0 of 5.
        for (int left = 4; left >= 0; left--)
            game.Drive($"tap refreshButton\ntap confirmButton\ntap okButton\nsee \"あと {left}/5\"");
        // After the fifth, pressing the button must not bring up the confirming dialog: the daily
        // dialog is still in front a second later.
        game.Drive("hold refreshButton 0.1\nwait 1\ndialog ShopDailyDialog 1\nback");
        game.Drive(
            "open ShopSpecialDialog\ntap Product4002/buyButton\ntap confirmButton\nsee \"所持枠上限に達したため\"\ntap okButton\ndialog ShopSpecialDialog"
        );
    }

    [Fact]
    public void Leaving_during_the_unlock_effect_frees_the_bars_and_shows_it_again()
    {
        using var game = new PlayedGame("rich unlocks-unseen");
        // Goes back while the covers are still up, then forces a change of view in the middle of
        // the effect. Reaching the pane shows that the change was not blocked.
        game.Drive(
            "tap \"ショップ\"\nview ShopView\nsee LockCover\nback\nwait 0.3\nview ShopView 0.1\nchange HomeView Freeze force\npane HomeTopPane"
        );
        // An effect that was cut short does not count as seen, so the next visit plays it again.
        Assert.False(PlayerSetting.I.UnlockSetting.DailyShopUnlockEffect);
        game.Drive("tap \"ショップ\"\nview ShopView\ntap weeklyShopButton\ndialog ShopWeeklyDialog");
        // The flags are still set after a kill, so they were saved when the effect ended and not
        // only on an orderly exit.
        game.Restart(isKilled: true);
        Assert.True(PlayerSetting.I.UnlockSetting is { DailyShopUnlockEffect: true, WeeklyShopUnlockEffect: true });
    }

    /// <summary>
    /// The cases come in pairs one minute apart, on both sides of the end. From Sunday 22:00, 359
    /// minutes lead to Monday 03:59, still current, and 360 to 04:00, where the list has run out.
    /// Wednesday's list ends after 5760 minutes, four full days.
    /// </summary>
    [Theory]
    [InlineData("2026-04-05 22:00", 359, true)] // Sunday
    [InlineData("2026-04-05 22:00", 360, false)]
    [InlineData("2026-04-06 02:30", 89, true)] // Monday
    [InlineData("2026-04-06 02:30", 90, false)]
    [InlineData("2026-04-01 10:00", 5759, true)] // Wednesday
    [InlineData("2026-04-01 10:00", 5760, false)]
    public void A_weekly_list_runs_out(string listedAt, int minutes, bool isCurrent) =>
        Assert.Equal(
            isCurrent,
            ShopProductPurchaseConfirmDialog.CheckWeeklyShopRefreshTime(
                DateTime.Parse(listedAt),
                DateTime.Parse(listedAt).AddMinutes(minutes)
            )
        );

    /// <summary>
    /// The smallest of three numbers: the purchases that the points pay for, those left and those
    /// there is room for. So 39 points at 10 give 3. Null means no limit on what is left, and a
    /// price of 0 does not limit the count either, so 7 left give 7. The result is at least 1, even
    /// without any room.
    /// </summary>
    [Theory]
    [InlineData(39, 10, null, 99, 3)]
    [InlineData(80, 10, 5, 3, 3)]
    [InlineData(80, 10, 2, 99, 2)]
    [InlineData(0, 0, 7, 99, 7)]
    [InlineData(80, 10, null, 0, 1)]
    public void The_largest_exchange_count(int points, int price, int? left, int room, int count) =>
        Assert.Equal(count, ShopExchangePurchaseConfirmDialog.MaxCount(points, price, left, room));

    /// <summary>
    /// The present month still counts as a valid birth and the next one does not. An invalid or
    /// empty input gives null instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("1900", "1", true)]
    [InlineData("2026", "4", true)]
    [InlineData("1899", "12", false)]
    [InlineData("2026", "5", false)]
    [InlineData("2000", "0", false)]
    [InlineData("2000", "13", false)]
    [InlineData("", "4", false)]
    public void A_birth_lies_between_1900_and_now(string year, string month, bool isValid) =>
        Assert.Equal(isValid, ShopIAPAgeVerificationDialog.CheckCorrectBirth(year, month, new DateTime(2026, 4, 1)) != null);

    /// <summary>The hero of an event is sold again each time that it returns. Her pieces alone are cheaper.</summary>
    [Fact]
    public void An_exchange_for_a_hero_who_is_there_already_says_that_she_becomes_pieces()
    {
        const int HERO = 520103;
        using var game = new PlayedGame("rich day=2026-04-05");
        // Matches the type as well as the id, because the pieces are kept under the hero's own id.
        int Pieces() => game.Player.Bag.Items.Find(item => item is { ItemType: (int)RewardType.StylePiece, ItemId: HERO })?.Quantity ?? 0;
        int before = Pieces();
        game.Drive(
            "tap \"ショップ\"\ntap exchangeShopButton\ntap Banner11\ntap Product11002/buyButton\ndialog ShopExchangePurchaseConfirmDialog"
        );
        // Product 11002 is looked at first and shows no notice; only 11001, the hero herself, has
        // something to convert.
        game.Drive("unseen convertedNotice\ntap closeButton\nwait 1\ntap Product11001/buyButton");
        game.Drive("same convertedNotice もう仲間なので、ピース40個になります。\ntap confirmButton");
        // The reward arrives some time after the tap, so the test waits for exactly 40 more pieces
        // instead of reading them at once.
        game.Until(() => Pieces() == before + 40);
    }
}
