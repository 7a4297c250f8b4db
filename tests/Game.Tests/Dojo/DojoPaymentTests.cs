/*
 * Checks that the dojo's calls move the player's stock at most once. Each entry of payments
 * describes one call: the script up to the confirming tap and the figures expected to change. The
 * keys become the cases of a theory, which hands the entry to Payment.Check. Expeditions are
 * tested further, as they can end on several screens: SendOff puts one on the server with a chosen
 * end, a script takes the client past it, and experience, jewels and open expeditions are
 * compared.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>The dojo's calls take and give once, whatever the connection does and wherever an expedition ends.</summary>
public sealed class DojoPaymentTests
{
    const string TO_STAGE = "open ExpeditionStagePane\npane ExpeditionStagePane";
    const string TO_RETURN = TO_STAGE + "\ntap returnButton\ndialog ExpeditionReturnDialog";
    /// <summary>
    /// Per member, and the same even if SendOff sets the end only seconds away: a party of five
    /// earns 5 * 300 = 1500.
    /// </summary>
    const int EXP_OF_AN_HOUR = 300;

    /// <summary>
    /// Measure reads figures from the player and Change gives their expected differences, so both
    /// lists of an entry must keep the same order. For the limit break that is the cost as a
    /// negative number, then 1 for the level that the sum of MaxLevel gains. Prices are read from
    /// the screen, so they follow the content. Reach and Finish must stop where the Confirm target
    /// can be tapped.
    /// </summary>
    static readonly Dictionary<string, Payment> payments = new()
    {
        ["limit break"] = new()
        {
            Path = ApiPath.DOJO_LIMIT_BREAK,
            Reach = "open DojoStyleLimitBreakPane\ntap limitBreakButton\ndialog StyleLimitBreakConfirmDialog",
            Confirm = "okButton",
            Succeeded = "dialog StyleLimitBreakResultDialog",
            Measure = p => [p.Profile.Aurum, p.Figures.Styles.Sum(style => style.MaxLevel)],
            Change = game => [-game.Amount("requireAurumText"), 1],
        },
        ["awakening"] = new()
        {
            Path = ApiPath.DOJO_KAKUSEI,
            Player = "rich",
            Reach = "open DojoSkillAwakeningPane\ntap Skill0\ndialog DojoSkillAwakeningDialog",
            Confirm = "awakenButton",
            Succeeded = "pane DojoSkillAwakeningResultPane",
            Measure = p => [p.Profile.Aurum],
            Change = game => [-DojoPlay.Parse(game.Find<Dojo.DojoAwakeningMaterialBox>().requireAurum.Value)],
        },
        ["training slot"] = new()
        {
            Path = ApiPath.DOJO_TRAINING_MOKUJIN_PURCHASE,
            Reach =
                "open TrainingTopPane\ntap Slot3/repairButton\ndialog TrainingSpacePurchaseDialog\ntap confirmButton\ndialog TrainingSpacePurchaseConfirmDialog",
            Confirm = "confirmButton",
            Succeeded = "dialog TrainingSpacePurchaseResultDialog",
            Measure = p => [Jewels(p), p.Dojo.Places],
            Change = game => [game.Amount("afterJewel") - game.Amount("beforeJewel"), 1],
        },
        ["food"] = new()
        {
            Path = ApiPath.DOJO_TRAINING_FOOD_PURCHASE,
            Reach = "open TrainingTopPane\ntap supplyButton\ntap Food0/addButton\ndialog EnergySupplyFoodPurchaseDialog\ntap plusButton",
            Confirm = "confirmButton",
            Succeeded = "wait 0.5",
            Measure = p => [p.Profile.Aurum, p.Bag.Items.Sum(item => item.Quantity)],
            Change = game =>
            {
                var parts = game.Find<Dojo.MultiplePurchaseParts>();
                // The dialog shows the balance before and after; 1,000 and 900 would give -100.
                // The 2 is the amount bought, since Reach taps plusButton once.
                return [DojoPlay.Parse(parts.afterCurrencyText.Value) - DojoPlay.Parse(parts.beforeCurrencyText.Value), 2];
            },
        },
        ["feeding"] = new()
        {
            Path = ApiPath.DOJO_TRAINING_SUPPLY,
            Player = "rich",
            Prepare = call => call.Player.Dojo = new() { Energy = 0 },
            Reach = "open TrainingTopPane\ntap supplyButton\ndialog EnergySupplyTopDialog",
            Confirm = "Food0/foodButton",
            AddsUpTaps = true,
            Succeeded = "wait 2",
            Measure = p => [p.Dojo.Energy, p.Bag.Items.Sum(item => item.Quantity)],
            Change = game =>
                [DojoPlay.Parse(game.Find<Dojo.EnergySupplyTopDialog>().energySupplyFood[0].recoveryValue.inputStrings[0]), -1],
        },
        ["assignment"] = new()
        {
            Path = ApiPath.DOJO_TRAINING_ASSIGN,
            Reach = "open TrainingTopPane\ntap Slot1/trainingButton\npane TrainingStyleListPane",
            Confirm = "LabeledThumbnail",
            Succeeded = "pane TrainingTopPane",
            Measure = p => [p.Dojo.Trainings.Count],
            Change = _ => [1],
        },
        ["departure"] = new()
        {
            Path = ApiPath.DOJO_EXPEDITION_START,
            Reach = $"{TO_STAGE}\ntap characterSelectionButton\npane ExpeditionCharacterSelectionPane",
            Finish = game =>
            {
                // The cells' names are known only once the pane is open, so these taps can't stand
                // in the fixed Reach script. The range asks for a full party and throws if there
                // are fewer cells.
                foreach (
                    var cell in game.Find<Dojo.ExpeditionCharacterSelectionPane>().AllInChildren<UI.DotCharacterThumbnail>()[
                        ..ExpeditionFormula.PARTY
                    ]
                )
                    game.Drive($"tap {cell.Name}\nwait 0.2");
                game.Drive("tap decideButton\npane ExpeditionStagePane\nwait 0.3");
            },
            Confirm = "startButton",
            Succeeded = "see returnButton",
            Measure = p => [p.Dojo.Expeditions.Count],
            Change = _ => [1],
        },
        ["homecoming"] = new()
        {
            Path = ApiPath.DOJO_EXPEDITION_COMPLETE,
            Prepare = call => SendOff(call, seconds: -1),
            Reach = "open ExpeditionTopPane\nsee \"遠征完了\"\nwait 1",
            // Only the first visit announces new places.
            Finish = game => game.Drive(Play.Front.Name == "OKDialog" ? "back\nwait 0.5" : "pane ExpeditionTopPane"),
            Confirm = "Stage1",
            Succeeded = "dialog ExpeditionResultDialog",
            Measure = p => [Exp(p), p.Dojo.Expeditions.Count],
            Change = _ => [ExpeditionFormula.PARTY * EXP_OF_AN_HOUR, -1],
        },
        ["return for jewels"] = Return("jewelButton", "ExpeditionReturnJewelDialog", Jewels),
        ["return for tickets"] = Return("ticketButton", "ExpeditionReturnTicketDialog", p => p.Held(ExpeditionFormula.RETURN_TICKET_ID)),
    };

    /// <summary>
    /// Serves both early returns, which differ in button, dialog and the balance that pays. An hour
    /// is left, so the party is still away when it is called back, yet its full experience is
    /// expected. The price comes out negative: 500 before and 400 after give -100.
    /// </summary>
    static Payment Return(string button, string dialog, Func<PlayerState, long> balance) =>
        new()
        {
            Path = ApiPath.DOJO_EXPEDITION_RETURN,
            Prepare = call => SendOff(call, seconds: 3600),
            Reach = $"{TO_RETURN}\ntap {button}\ndialog {dialog}",
            Confirm = "yesButton",
            Succeeded = "dialog ExpeditionResultDialog",
            Measure = p => [balance(p), Exp(p)],
            Change = game => [game.Amount("after") - game.Amount("before"), ExpeditionFormula.PARTY * EXP_OF_AN_HOUR],
        };

    /// <summary>
    /// Taken from the keys, so a new entry in payments becomes a test case by itself.
    /// </summary>
    public static TheoryData<string> Names => [.. payments.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Happens_once_or_not_at_all(string name) => payments[name].Check();

    /// <summary>
    /// SendOff leaves 20 seconds, so skip 25 passes the end on whichever screen the script has
    /// reached. One case asks for the return in the last second while replies are slow, and the
    /// last one kills the client and enters again an hour later. The steps stop short of the result
    /// dialog, which the test itself expects.
    /// </summary>
    [Theory]
    [InlineData("open ExpeditionTopPane\ndialog OKDialog\nback\nskip 25\ntap \"遠征完了\"")]
    [InlineData(TO_STAGE + "\nskip 25")]
    [InlineData(TO_RETURN + "\ntap jewelButton\ndialog ExpeditionReturnJewelDialog\nskip 25")]
    // The list that the offer of an early return asks for still names the expedition, and comes when its result is under way.
    [InlineData(
        TO_STAGE
            + "\nsee \"00:00:01\"\nserver delay 1500 /dojo/expedition/list\nserver delay 1500 /dojo/expedition/complete\ntap returnButton"
    )]
    [InlineData(TO_STAGE + "\ntap staminaButton\ndialog ShopStaminaTopDialog\nskip 25\ndialog ShopStaminaTopDialog\ntap closeButton")]
    [InlineData("kill\nclock +1h\nenter\n" + TO_STAGE)]
    public void An_expedition_pays_once_wherever_it_ends(string steps)
    {
        using var game = new PlayedGame("middle");
        game.ChangePlayer(call => SendOff(call, seconds: 20));
        // Taken after SendOff but before the first step, so it holds the figures without the pay.
        var before = game.Player;
        game.Drive($"{steps}\ndialog ExpeditionResultDialog\nback\nwait 3");
        // Jewels are compared too: in one case the expedition ends while the dialog for a return
        // for jewels is open, and nothing may be charged then.
        Assert.Equal((Exp(before) + ExpeditionFormula.PARTY * EXP_OF_AN_HOUR, Jewels(before)), (Exp(game.Player), Jewels(game.Player)));
        Assert.Empty(game.Player.Dojo.Expeditions);
    }

    [Fact]
    public void Five_who_set_out_from_the_stage_come_home_there()
    {
        using var game = new PlayedGame("middle");
        game.Drive(
            """
            tap "道場"
            tap expeditionButton
            see "新しい遠征先が解放されました"
            dialog OKDialog
            back
            pane ExpeditionTopPane
            tap Stage1
            tap characterSelectionButton
            pane ExpeditionCharacterSelectionPane
            wait 0.3
            """
        );
        var cells = game.Find<Dojo.ExpeditionCharacterSelectionPane>()
            .AllInChildren<UI.DotCharacterThumbnail>()
            .ConvertAll(cell => cell.Name);

        // The second is taken out again, and a sixth is ignored.
        foreach (int i in new[] { 0, 1, 2, 1, 3, 4, 5, 6 })
            game.Drive($"tap {cells[i]}\nwait 0.2");
        game.Drive("tap decideButton\ntap startButton\nsee returnButton");
        // Tapping 0, 1, 2, 1, 3, 4, 5, 6 leaves 0, 2, 3, 4, 5: the second tap on 1 frees its
        // place, 5 fills the party and 6 finds no room. The comparison minds the order, so the
        // server must hold the characters as they were tapped.
        Assert.Equal([cells[0], .. cells[2..6]], game.Player.Dojo.Expeditions.Single().CharacterIds.Select(id => $"Character{id}"));

        // The client learns of the server's clock with the next reply.
        game.Drive("clock +1h");
        game.Get<Flux.PlayerDataAction>().GetPlayerStatus();
        game.Drive("dialog ExpeditionResultDialog\ntap skipButton\ntap closeButton\npane ExpeditionTopPane");
        Assert.Empty(game.Player.Dojo.Expeditions);
    }

    /// <summary>On the first expedition, which takes an hour.</summary>
    internal static void SendOff(Call call, int seconds) =>
        call.Player.Dojo.Expeditions.Add(
            new()
            {
                ExpeditionId = call.World.Array<Model.Master.Expedition>()[0].id,
                StartAt = call.Now - 60,
                EndAt = call.Now + seconds,
                CharacterIds = [.. call.Player.Figures.Characters.Take(ExpeditionFormula.PARTY).Select(one => one.CharacterId)],
            }
        );

    /// <summary>
    /// Free and paid jewels are added, so a test needn't know which of them a price is taken from.
    /// </summary>
    static long Jewels(PlayerState player) => player.Profile.FreeJewels + player.Profile.PaidJewels;

    /// <summary>
    /// Summed over all characters, so experience given to somebody outside the party would show as
    /// well.
    /// </summary>
    static long Exp(PlayerState player) => player.Figures.Characters.Sum(one => one.TotalStyleExp);
}
