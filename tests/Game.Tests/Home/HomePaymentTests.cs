/*
 * Describes ways to gain something on the home screens as Payment entries and runs the Check of
 * each as its own test case. An entry holds the request path, the script that leads to the
 * confirming button, and the signs of success or refusal. Measure reads the balance from the
 * player's state, while Change gives the expected gain. Sale builds the four entries for items,
 * which differ in path, tab, dialog and currency.
 */
using Orvane.Model.Api;
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>Missions, presents, sales and episodes give what they show, once, whatever the connection does.</summary>
public sealed class HomePaymentTests
{
    /// <summary>
    /// Ends with a line break because Sale puts further script lines straight after it.
    /// </summary>
    const string ITEMS = "tap \"メニュー\"\ntap itemButton\n";

    static readonly Dictionary<string, Payment> payments = new()
    {
        ["mission"] = new()
        {
            Path = ApiPath.MISSION_RECEIVE,
            Reach = "tap \"ミッション\"\ndialog MissionTopDialog",
            Confirm = "receiveButton",
            Succeeded = "dialog ReceiveResultSingleDialog",
            Refused = "see \"受取失敗\"",
            Measure = p => [p.Profile.Aurum],
            Change = _ => [1000],
        },
        ["present"] = new()
        {
            Path = ApiPath.PRESENT_BOX_OPEN,
            Reach = "tap \"プレゼント\"\npane HomePresentPane",
            Confirm = "receiveBtn",
            Succeeded = "dialog ReceiveResultSingleDialog",
            Refused = "see \"期限切れ\"",
            Measure = p => [p.Profile.FreeJewels],
            Change = _ => [3000],
        },
        ["sale"] = Sale(ApiPath.ITEM_SELL, "覚醒素材", isBulk: false, p => p.Profile.Aurum),
        ["bulk sale"] = Sale(ApiPath.ITEM_SELL_ALL, "進化素材", isBulk: true, p => p.Profile.Aurum),
        ["conversion"] = Sale(ApiPath.ITEM_PIECE_SELL, "ピース", isBulk: false, Crystals),
        ["bulk conversion"] = Sale(ApiPath.ITEM_PIECE_SELL_ALL, "ピース", isBulk: true, Crystals),
        ["episode"] = new()
        {
            Path = ApiPath.PLAYER_STYLE_EPISODE_CLEAR,
            Reach = "tap \"メニュー\"\ntap styleEpisodeButton\ntap StyleThumbnail\npane StyleEpisodePane",
            Confirm = "playbackButton",
            Succeeded = "view StoryloomView",
            Measure = p => [p.Profile.FreeJewels],
            Change = game => [long.Parse(game.Text("compensationText")[1..])],
        },
    };

    /// <summary>
    /// The single form raises the amount with plusButton in the item's own dialog; the bulk form
    /// selects a row first and confirms the list. Change subtracts two figures of the open dialog,
    /// so it has to be read before that closes.
    /// </summary>
    static Payment Sale(string path, string tab, bool isBulk, Func<PlayerState, long> balance) =>
        new()
        {
            Path = path,
            Reach = isBulk
                ? $"{ITEMS}tap sellButton\ntap \"{tab}\"\ntap ItemListContent\ntap excuteButton\ndialog ItemSellBulkConfirmDialog"
                : $"{ITEMS}tap detailButton\ntap \"{tab}\"\ntap ItemListContent\ntap excuteButton\ndialog ItemListSellDialog\ntap plusButton",
            Confirm = "YesButton",
            Succeeded = "dialog ItemSellResultDialog",
            Measure = p => [balance(p)],
            Change = game => [Number(game, "afterHavingText") - Number(game, "beforeHavingText")],
        };

    /// <summary>
    /// A player without a stack of crystals counts as 0, so a first conversion can be measured as
    /// well.
    /// </summary>
    static long Crystals(PlayerState player) => player.Bag.Items.Find(item => item.ItemId == HomeConstant.WHITE_CRYSTAL_ID)?.Quantity ?? 0;

    static long Number(PlayedGame game, string field) => long.Parse(game.Text(field).Replace(",", ""));

    /// <summary>
    /// Passes names instead of the entries themselves, as these hold delegates, which xUnit cannot
    /// serialise into separate cases. A new entry in the dictionary becomes a test by itself.
    /// </summary>
    public static TheoryData<string> Names => [.. payments.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Happens_exactly_once(string name) => payments[name].Check();
}
