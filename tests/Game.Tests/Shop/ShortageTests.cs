/*
 * Plays through four things the player cannot afford: a draw, a training slot, an early return
 * from an expedition and a larger bag. Each test starts a game with a chosen balance, runs into
 * the shortage and buys jewels with the shared BUY script. It must then land on the screen it came
 * from, where the same purchase now succeeds. The expected balances follow from the jewels that
 * BUY adds.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>A shortage leads to the shop and back, and the screen below then shows and spends the new balance.</summary>
public sealed class ShortageTests
{
    /// <summary>Gives 240 paid and 20 free jewels.</summary>
    const string BUY = """
        dialog ShopIAPDialog
        tap Product1002/buyButton
        see storeBuyButton
        wait 0.4
        tap storeBuyButton
        see "購入しました"
        tap okButton
        dialog ShopIAPDialog
        tap closeButton
        """;

    /// <summary>
    /// Free jewels are set to 0, so the balance is just the paid one given. The extra preparation
    /// runs after that and could still change it.
    /// </summary>
    static PlayedGame WithPaidJewels(int jewels, Action<Call>? prepare = null)
    {
        var game = new PlayedGame("middle", call =>
        {
            (call.Player.Profile.PaidJewels, call.Player.Profile.FreeJewels) = (jewels, 0);
            prepare?.Invoke(call);
        });
        game.Get<IAPAction>().SetPlayerBirth("1990/04/01");
        return game;
    }

    [Fact]
    public void A_draw_for_paid_jewels()
    {
        // The draw costs 1,500, so 1,400 is 100 short. Buying makes 1,640 paid and 1,660 in all,
        // and the draw takes paid jewels only: 1,640 - 1,500 leaves 140.
        using var game = WithPaidJewels(1400);
        game.Drive(
            $"""
            tap "ガチャ"
            pane GachaTopPane
            tap arrowR
            wait 0.6
            tap GachaPaidButton
            same insufficientCount 100
            tap yesButton
            {BUY}
            pane GachaTopPane
            see "1,640"
            see "1,660"
            tap GachaPaidButton
            dialog GachaPaidJewelConfirmDialog
            tap yesButton
            state profile.paid_jewels = 140
            """
        );
    }

    [Fact]
    public void A_training_slot()
    {
        int price = Dojo.TrainingDummy.DUMMY_REPAIR_PRICE;
        // One jewel short. Buying makes price - 1 + 260, and paying the price leaves 259.
        using var game = WithPaidJewels(price - 1);
        game.Drive(
            $"""
            open TrainingTopPane
            tap Slot3/repairButton
            dialog TrainingSpacePurchaseShortageDialog
            tap confirmButton
            {BUY}
            pane TrainingTopPane
            tap Slot3/repairButton
            dialog TrainingSpacePurchaseDialog
            same afterJewel 259
            tap confirmButton
            dialog TrainingSpacePurchaseConfirmDialog
            tap confirmButton
            dialog TrainingSpacePurchaseResultDialog
            """
        );
        Assert.Equal(259, game.Player.Profile.PaidJewels + game.Player.Profile.FreeJewels);
    }

    [Fact]
    public void An_early_return_from_an_expedition()
    {
        using var game = WithPaidJewels(0);
        game.ChangePlayer(call => DojoPaymentTests.SendOff(call, seconds: 3600));
        game.Drive("open ExpeditionStagePane\npane ExpeditionStagePane\ntap returnButton\ndialog ExpeditionReturnDialog");
        game.Drive($"tap jewelButton\nsee \"ジュエルが足りません。\"\ntap yesButton\n{BUY}\ndialog ExpeditionReturnDialog");
        // The dialog that waited below the shop must show the new total, 0 + 240 + 20.
        Assert.Equal("260", game.Find<Dojo.ExpeditionReturnDialog>().jewelButton.possessionText.Value);
        game.Drive("tap jewelButton\ndialog ExpeditionReturnJewelDialog\ntap yesButton\ndialog ExpeditionResultDialog");
    }

    [Fact]
    public void A_present_for_a_full_bag_without_jewels_to_extend_it()
    {
        using var game = WithPaidJewels(0, call =>
        {
            // The bag is exactly full, so the weapon cannot be received until the bag is extended.
            call.Player.Gear.WeaponBagSize = call.Player.Gear.Weapons.Count;
            // With the other presents gone, allGet hands over one weapon, hence the dialog for a
            // single result.
            call.Player.Presents.Boxes.Clear();
            Presents.Send(call, new Reward(RewardType.Weapon, 501_300_100, 1), "weapon");
        });
        // The extension takes 5 of the 260 jewels and leaves 255. The weapons are counted before
        // anything is received, for the comparison at the end.
        game.Drive(
            $"""
            remember weapons gear.weapons.count
            tap "プレゼント"
            pane HomePresentPane
            tap allGet
            tap openExtendButton
            see "購入へ"
            tap Weapon/jewelShopOpenButton
            tap yesButton
            {BUY}
            dialog ShopEquipmentExtensionDialog
            tap Weapon/extensionButton
            tap confirmButton
            dialog ShopEquipmentExtensionResultDialog
            tap okButton
            dialog ShopEquipmentExtensionDialog
            tap closeButton
            pane HomePresentPane
            see "255"
            tap allGet
            dialog ReceiveResultSingleDialog
            state gear.weapons.count = $weapons+1
            """
        );
    }
}
