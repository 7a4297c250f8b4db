/*
 * Describes each way of paying in the shop as an entry of one table and runs the same check,
 * Payment.Check, on all of them. An entry says how to prepare the player, which script leads to
 * the confirming dialog, what success and refusal look like, and which numbers to compare. The
 * expected change is mostly read from the dialog's own labels through Promised and Number, so a
 * test compares what the player was told with what happened to the state.
 */
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.Server.Players;
using Orvane.Server.Shops;

namespace Orvane.Tests;

/// <summary>Every purchase takes and gives exactly what its dialog promised, once, whatever the connection does.</summary>
public sealed class ShopPaymentTests
{
    const string RECEIVED = "dialog ReceiveResultSingleDialog",
        DEADLINE = "see \"この商品の販売は終わりました\"";

    /// <summary>
    /// Measure and Change list the same quantities in the same order, so an element added to one
    /// needs its partner in the other. Change reads labels of the dialog that Reach has opened and
    /// works only while that is on screen. Prices come out negative, since Promised subtracts
    /// before from after. Constants stand where no label is read: the potions' -2 follows from the
    /// single tap on plusButton, which raises the count from 1 to 2.
    /// </summary>
    static readonly Dictionary<string, Payment> payments = new()
    {
        ["stamina for jewels"] = new()
        {
            Path = ApiPath.SHOP_STAMINA_PURCHASE,
            Prepare = call => call.Player.Profile.Stamina = 100,
            Reach = "open ShopStaminaTopDialog\ntap jewelRecoveryButton\ndialog ShopStaminaJewelDialog",
            Confirm = "yesButton",
            Succeeded = "dialog ShopStaminaResultDialog",
            Refused = "see \"これ以上は回復できません\"",
            Measure = p => [Jewels(p), p.Profile.Stamina, Purchases(p)],
            Change = game => [Promised(game, "JewelText"), Promised(game, "StaminaText"), 1],
        },
        ["stamina for potions"] = new()
        {
            Path = ApiPath.SHOP_STAMINA_ITEM,
            Prepare = call => call.Player.Profile.Stamina = 100,
            Reach = "open ShopStaminaTopDialog\ntap Small/button\ndialog ShopStaminaItemDialog\ntap plusButton",
            Confirm = "confirmButton",
            Succeeded = "dialog ShopStaminaResultDialog",
            Refused = "see \"スタミナ回復失敗\"",
            Measure = p => [Held(p, 840001), p.Profile.Stamina],
            Change = game => [-2, Promised(game, "Stamina")],
        },
        ["bag"] = new()
        {
            Path = ApiPath.SHOP_BAG_PURCHASE,
            Prepare = call => call.Player.Gear.SubArmorBagSize = 900,
            Reach = "open ShopEquipmentExtensionDialog\ntap SubArmor/extensionButton\ndialog ShopEquipmentExtensionConfirmDialog",
            Confirm = "confirmButton",
            Succeeded = "dialog ShopEquipmentExtensionResultDialog",
            Refused = "see \"所持枠拡張失敗\"",
            Measure = p => [Jewels(p), p.Gear.SubArmorBagSize, p.Gear.ArmorBagSize, Purchases(p)],
            Change = game => [Promised(game, "Currency"), Promised(game, "MaxInventory"), 0, 1],
        },
        ["daily product"] = new()
        {
            Path = ApiPath.SHOP_DAILY_PRODUCT_PURCHASE,
            Prepare = call =>
            {
                // The list is made first and then replaced by a single known product. The other
                // way round, the listing would have the last word on what is for sale.
                DailyShop.List(call, new ShopRequest { ShopId = 2 });
                call.Player.Shop.Daily =
                [
                    new()
                    {
                        // Sold at 1,200 where the script expects to see 1,500 as the price before
                        // the discount.
                        ProductId = 2025,
                        Price = 1200,
                        IsDiscounted = true,
                    },
                ];
            },
            Reach =
                "open ShopDailyDialog\ndialog ShopDailyDialog\nsame Discount/priceText 1,500\ntap buyButton\ndialog ShopProductPurchaseConfirmDialog",
            Confirm = "confirmButton",
            Succeeded = RECEIVED,
            Refused = DEADLINE,
            Measure = p => [p.Profile.Aurum, Held(p, 840001)],
            Change = game => [Promised(game, "Currency"), 2],
        },
        ["daily refresh"] = new()
        {
            Path = ApiPath.SHOP_DAILY_PRODUCT_REFRESH,
            Reach = "open ShopDailyDialog\ntap refreshButton\ndialog ShopDailyRefreshConfirmDialog",
            Confirm = "confirmButton",
            Succeeded = "see \"棚をすっかり入れかえました\"",
            Refused = "see \"商品の更新に失敗しました！\"",
            Measure = p => [Jewels(p), p.Shop.Refreshes],
            Change = game => [Promised(game, "JewelText"), 1],
        },
        ["weekly product"] = new()
        {
            Path = ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE,
            Reach = "open ShopWeeklyDialog\ntap Product3001/buyButton\ndialog ShopProductPurchaseConfirmDialog",
            Confirm = "confirmButton",
            Succeeded = RECEIVED,
            Refused = DEADLINE,
            Measure = p => [Jewels(p), Items(p)],
            Change = game => [Promised(game, "Currency"), 1],
        },
        ["special product for paid jewels"] = new()
        {
            Path = ApiPath.SHOP_SPECIAL_PRODUCT_PURCHASE,
            Player = "middle day=2026-04-01",
            Reach = "open ShopSpecialDialog\ntap Product4003/buyButton\ndialog ShopProductPurchaseConfirmDialog",
            Confirm = "confirmButton",
            Succeeded = RECEIVED,
            Refused = DEADLINE,
            Measure = p => [p.Profile.PaidJewels, p.Profile.FreeJewels, Items(p)],
            Change = game => [Promised(game, "Currency"), 0, 3],
        },
        ["exchange"] = new()
        {
            Path = ApiPath.SHOP_EVENT_PRODUCT_PURCHASE,
            Reach = "open ShopExchangeDialog\ntap Product12003/buyButton\ndialog ShopExchangePurchaseConfirmDialog\ntap maxButton",
            Confirm = "confirmButton",
            Succeeded = RECEIVED,
            Refused = DEADLINE,
            Measure = p => [Held(p, 860001), Items(p) - Held(p, 860001)],
            Change = game => [Promised(game, "Currency"), Number(game, "countText")],
        },
    };

    /// <summary>
    /// Only the names are handed to xunit, as a Payment holds delegates, which can't be serialised.
    /// The test looks its entry up again by name.
    /// </summary>
    public static TheoryData<string> Names => [.. payments.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Happens_once_or_not_at_all(string name) => payments[name].Check();

    /// <summary>
    /// For prices that may be taken from either kind of jewel. The special product measures both
    /// kinds apart instead, because it has to leave the free ones alone.
    /// </summary>
    static long Jewels(PlayerState player) => player.Profile.FreeJewels + player.Profile.PaidJewels;

    /// <summary>
    /// Counts pieces, not kinds. The cast makes the sum a long, as a sum of ints throws when it
    /// overflows. The exchange subtracts the points it pays with, or they would hide the goods
    /// received.
    /// </summary>
    static long Items(PlayerState player) => player.Bag.Items.Sum(item => (long)item.Quantity);

    /// <summary>
    /// An item that is not in the bag counts as 0, so a first purchase of it can be measured as
    /// well.
    /// </summary>
    static long Held(PlayerState player, int itemId) => player.Bag.Items.Find(item => item.ItemId == itemId)?.Quantity ?? 0;

    /// <summary>As the missions count them.</summary>
    static long Purchases(PlayerState player) => player.Missions.Reached("ever", Deed.Purchase, 0);

    /// <summary>The difference between a dialog's two labels "before…" and "after…".</summary>
    static long Promised(PlayedGame game, string label) => Number(game, "after" + label) - Number(game, "before" + label);

    /// <summary>
    /// Removes the thousands separators, "1,200" becoming 1200. A label with any other text beside
    /// the number makes the parse throw, which fails the test.
    /// </summary>
    static long Number(PlayedGame game, string label) => long.Parse(game.Text(label).Replace(",", ""));
}
