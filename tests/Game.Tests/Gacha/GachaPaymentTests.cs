/*
 * Checks that each kind of draw changes the player's balances by what its confirm dialog shows,
 * and that a draw whose answer goes missing is either told in full afterwards or leaves the
 * balance alone. The first test looks up a Payment that Draw has built and leaves the run to its
 * Check method. The second drives its own game through a dropped or lost request, ends the
 * session, enters again and compares the jewels.
 */
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>Every kind of draw button takes what its dialog promised, once, whatever the connection does.</summary>
public sealed class GachaPaymentTests
{
    /// <summary>
    /// Each change array has the order of Measure in Draw: free jewels, paid jewels, tickets. A new
    /// kind of currency has to be added to both.
    /// </summary>
    static readonly Dictionary<string, Payment> payments = new()
    {
        ["free jewels, then paid ones"] = Draw(GachaPages.STANDARD, "\"10回ガチャ\"", "Jewel", game => [Free(game), Paid(game), 0]),
        ["paid jewels"] = Draw(GachaPages.LIMITED, "GachaPaidButton", "PaidJewel", game => [0, Promised(game, "HaveJewelText"), 0]),
        ["tickets"] = Draw(GachaPages.TICKETS, "\"5回ガチャ\"", "Ticket", game => [0, 0, Promised(game, "HaveTicketText")]),
        ["a step"] = Draw(GachaPages.STEP_UP, "GachaStepUpButton", "Jewel", game => [Free(game), Paid(game), 0], "step_up_button"),
    };

    /// <summary>
    /// The theory passes only names; the test looks its Payment up again by that key.
    /// </summary>
    public static TheoryData<string> Names => [.. payments.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Happens_once_or_not_at_all(string name) => payments[name].Check();

    /// <summary>
    /// The change is a function and not a value because the labels it reads exist only while the
    /// confirm dialog is open.
    /// </summary>
    static Payment Draw(int page, string button, string dialog, Func<PlayedGame, long[]> change, string call = "button") =>
        new()
        {
            Path = $"/gacha/{call}/draw",
            Player = "middle day=2026-04-01",
            Prepare = call => call.Player.Profile.FreeJewels = 120,
            Reach = $"{GachaPages.Reach(page)}\ntap {button}\ndialog Gacha{dialog}ConfirmDialog",
            Confirm = "yesButton",
            Succeeded = "pane GachaAnimationPane",
            Refused = "dialog SystemErrorDialog\nhear bgm_110001",
            Measure = player => [player.Profile.FreeJewels, player.Profile.PaidJewels, Tickets(player)],
            Change = change,
        };

    /// <summary>
    /// A missing item counts as zero, so a player without tickets can be measured too.
    /// </summary>
    static long Tickets(PlayerState player) => player.Bag.Items.Find(item => item.ItemId == 820001)?.Quantity ?? 0;

    static long Free(PlayedGame game) => Promised(game, "FreeJewelsText");

    static long Paid(PlayedGame game) => Promised(game, "PaidJewelsText");

    /// <summary>
    /// Gives a negative number for a cost: "1,200" before and "900" after make -300. The commas go
    /// first because long.Parse doesn't accept them by default.
    /// </summary>
    static long Promised(PlayedGame game, string label) =>
        long.Parse(game.Text("after" + label).Replace(",", "")) - long.Parse(game.Text("before" + label).Replace(",", ""));

    /// <summary>Also what the player had already, which comes as pieces.</summary>
    [Theory]
    [InlineData("drop", "tap \"タイトルへ\"\nview TitleTopView", true)]
    [InlineData("drop", "kill", true)]
    [InlineData("lose", "kill", false)]
    public void A_draw_without_an_answer_is_told_whole_if_it_was_made_and_else_is_neither_paid_nor_made_later(
        string fault,
        string end,
        bool isMade
    )
    {
        using var game = new PlayedGame("rich day=2026-04-01");
        long before = Jewels();
        game.Drive($"{GachaPages.Reach(GachaPages.STANDARD)}\nserver {fault} /gacha/button/draw 1\ntap \"10回ガチャ\"\ntap yesButton");
        game.Drive($"dialog NetworkErrorDialog\n{end}\nenter");
        if (isMade)
        {
            game.Drive("quickly draw\ndialog ReceiveResultMultiDialog");
            Assert.Equal(10, game.Find<Orvane.Home.ReceiveResultMultiDialog>().Arg.styleList!.Count);
            game.Drive("tap okButton\nwait 1");
        }
        game.Drive("tap \"メニュー\"\npane HomeMenuPane");
        // Read only after entering again, so a draw made late would show as a loss. When nothing
        // was made, both sides must be false.
        Assert.Equal(isMade, Jewels() < before);

        // Both kinds are added up because a draw may take from either.
        long Jewels() => game.Player.Profile.FreeJewels + game.Player.Profile.PaidJewels;
    }
}
