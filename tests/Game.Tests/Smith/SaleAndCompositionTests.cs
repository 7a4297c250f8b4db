/*
 * Plays the smithy's sale and composition screens through scripted touches and compares what they
 * show with the client's data and the player's state. Each test opens its own PlayedGame, walks to
 * its screen with a road from SmithRoad and then mixes Drive steps with direct reads of panes and
 * dialogs. The three sale tests cover what may be marked, how the list stays ordered and what
 * happens at the aurum cap. The composition test rewrites the client's items and aurum before each
 * opening of the dialog, so its cases don't depend on one another.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Smith;
using Orvane.UI;
using static Orvane.Tests.Smiths.SmithRoad;

namespace Orvane.Tests.Smiths;

public sealed class SaleAndCompositionTests
{
    /// <summary>
    /// MATERIAL is used up by the composition and NEXT is what it adds to, so the stock of either
    /// can limit the count.
    /// </summary>
    const int MATERIAL = 811101,
        NEXT = 812101;

    [Fact]
    public void A_sale_takes_at_most_100_and_nothing_locked_or_worn()
    {
        // FillBag leaves hundreds of unlocked plain swords of rarity B, far more than the 100 that
        // one sale takes, so the limit is really reached.
        using var game = new PlayedGame("rich", FillBag);
        game.Drive(TO_SALE);
        var list = game.Find<SmithSellEquipmentSelectPane>().CurrentList;
        var first = game.TouchWeapon(piece => piece.IsFree);
        var second = game.TouchWeapon(piece => piece.IsFree && !piece.IsMarked);
        // Locking a marked piece must take its mark away, so the total then holds the price of the
        // second piece alone.
        game.LockInDetail(first);
        Assert.Equal((second.Row.selling_price, 1), (game.Number("aurumText"), second.NumberMarked));
        // The first piece is locked now, and touching it brings up a dialog in place of a mark.
        game.TouchWeapon(piece => piece == first);
        game.Drive("dialog OKDialog\nback\nwait 0.5");

        // This bulk choice ends in a dialog and marks nothing. The total of 0 shows that the mark
        // set by hand on the second piece is gone too.
        game.Drive("tap BulkSellButton\ntap \"強化素材をのぞく\"\ntap yesButton\ndialog OKDialog\nback\nwait 0.5");
        Assert.Equal(0, game.Number("aurumText"));

        game.Drive("tap BulkSellButton\ntap SS\ntap B\ntap yesButton\nwait 0.5");
        Assert.Equal(100, list.SelectCount);
        Assert.All(list.Records.Where(piece => piece.IsMarked), piece => Assert.True(piece.IsFree && piece.Row.rarity == Rarity.B));
        // With 100 marked the sale is full: an unmarked piece can't be touched, while a marked one
        // stays enabled so that it can be taken out again.
        Assert.All(list.Records, piece => Assert.Equal(!piece.IsMarked, piece.IsDisabled));

        // The marks sit on the weapons in the shared store, so changing the tab has to clear them
        // there as well as in the total.
        game.Drive("tap \"装飾品\"\nsame aurumText 0");
        Assert.DoesNotContain(game.Data.WeaponList, weapon => weapon.IsMarked || weapon.IsDisabled);
    }

    [Fact]
    public void A_chosen_order_outlives_sales_and_tabs_and_an_abandoned_filter_stays_without_effect()
    {
        using var game = new PlayedGame("rich");
        game.Drive(TO_SALE);
        var list = game.Find<SmithSellEquipmentSelectPane>().CurrentList;
        // Reads the records anew at each call, so the same list object can be compared before and
        // after a step.
        int[] Ids() => [.. list.Records.Select(piece => piece.Id)];
        int[] usual = Ids();
        game.Drive(
            "tap SortAndFilterButton\ndialog SortFilterDialog\ntap \"武器威力\"\ntap \"昇順\"\ntap okButton\nunseen SortFilterDialog"
        );
        int[] chosen = Ids();
        // Without a real change of order the later comparisons would prove nothing.
        Assert.NotEqual(usual, chosen);

        // The filter is touched but left with back instead of okButton, so it must not reach the
        // list, even after the tabs are rebuilt.
        game.Drive("tap SortAndFilterButton\ndialog SortFilterDialog\ntap \"フィルタ\"\ntap SS\nback\nunseen SortFilterDialog");
        game.Drive("tap \"主防具\"\nframes 3\ntap \"武器\"\nframes 3");
        Assert.Equal(chosen, Ids());
        // The first cell on the screen has to agree with the records, not only the records with
        // themselves.
        Assert.Equal(chosen[0], list.GetInChildren<WeaponThumbnail>()!.PlayerData!.Id);

        int sold = game.TouchWeapon(piece => piece.IsFree).Id;
        game.Drive("tap sellButton\ntap yesButton\ndialog SmithSellResultDialog\ntap closeButton\nunseen SmithSellResultDialog");
        // Except keeps the order of the chosen list, so this checks the sort as well as the
        // missing piece.
        Assert.Equal(chosen.Except([sold]), Ids());
    }

    [Fact]
    public void At_the_cap_the_player_is_asked_and_sees_what_was_really_gained()
    {
        // The cap is 99,999,999, which leaves room for a gain of just 9, whatever the piece is
        // worth.
        using var game = new PlayedGame("rich", call => call.Player.Profile.Aurum = 99_999_990);
        int owned = game.Player.Gear.Weapons.Count;
        game.Drive(TO_SALE);
        game.TouchWeapon(piece => piece.IsFree);
        // The first answer is no: nothing is sold and the mark stays, since the second try needs
        // no new touch. The second answer is yes, and the result names the 9 that were gained, not
        // the selling price.
        game.Drive(
            $"""
            tap sellButton
            tap yesButton
            dialog YesNoDialog
            tap noButton
            wait 0.5
            state gear.weapons.count = {owned}
            tap sellButton
            tap yesButton
            dialog YesNoDialog
            tap yesButton
            dialog SmithSellResultDialog
            same aurumText 9
            state profile.aurum = 99999999
            state gear.weapons.count = {owned - 1}
            """
        );
    }

    /// <summary>
    /// One piece costs 100 aurum and 3 of the material, and 999 of the product can be held. So 10
    /// held gives 3 pieces, 200 aurum gives 2, and 998 of the product leaves room for 1. A stock of
    /// 1200, above the limit, must give 0 and not a negative count.
    /// </summary>
    [Fact]
    public void Composition_stops_at_what_is_held_paid_and_fits()
    {
        using var game = new PlayedGame("middle");
        game.Drive(TO_COMPOSITION);
        (int Held, int Next, int Aurum, int Most, string? Notice)[] cases =
        [
            (10, 1200, 9999, 0, "これ以上持てません"),
            (10, 999, 9999, 0, "これ以上持てません"),
            (10, 998, 9999, 1, null),
            (10, 0, 200, 2, null),
            (10, 0, 9999, 3, null),
            (10, 0, 99, 0, "オーラムが足りません"),
            (2, 0, 0, 0, "素材が足りません"),
        ];
        foreach (var (held, next, aurum, most, notice) in cases)
        {
            game.Data.ItemList.Clear();
            game.Data.ItemList.AddRange([
                new ItemRef { ItemId = MATERIAL, Quantity = held },
                new ItemRef { ItemId = NEXT, Quantity = next },
            ]);
            game.Data.PlayerAurum.Value = aurum;
            game.Drive($"tap Material{MATERIAL}\ndialog SmithCompositionExecuteDialog");
            var dialog = game.Find<SmithCompositionExecuteDialog>();
            // The dialog starts at a count of 1, so the maximum has to be asked for only when it
            // is higher.
            if (most > 1)
                game.Drive("tap maxButton");
            // The count never shows less than 1. When nothing can be made, the yes button is what
            // is disabled, and plus is disabled in every case because the count is at its top.
            Assert.Equal(
                (most > 0, Math.Max(1, most), false),
                (
                    dialog.yesButton.Interactable,
                    Digits(dialog.content.buttons.countText.Value),
                    dialog.content.buttons.plusAndMinusButton.plusButton.Interactable
                )
            );
            var notices = new[]
            {
                dialog.content.materialHaveMaxLabelNotice,
                dialog.content.aurmShortageLabelNotice,
                dialog.content.materialShortageLabelNotice,
            }.Where(one => one.IsActive);
            // Comparing whole sequences also checks the number of notices: none for null,
            // otherwise exactly one with the expected words. In the last case aurum is short too,
            // yet only the material is named.
            Assert.Equal(notice == null ? [] : [true], notices.Select(one => one.Need<Text>().Value.Contains(notice ?? "")));
            game.Drive("back\nwait 0.5");
        }
    }
}
