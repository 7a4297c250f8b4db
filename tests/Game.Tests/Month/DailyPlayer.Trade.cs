/*
 * Spends and earns at the blacksmith, in the shops and in the item list. VisitSmith runs its four
 * works one after another from the smith's top pane, while the other errands start from the town.
 * Buttons are looked up by name, and Do confirms a deed and counts it in the diary if its button
 * can be used. Where nothing fits or can be paid for, a method returns early, and the caller's way
 * home closes what is still open.
 */
using Orvane.Home;
using Orvane.Model.Api;
using Orvane.Play;
using Orvane.Shop;
using Orvane.Smith;
using Orvane.UI;

namespace Orvane.Tests.Month;

// The blacksmith and the shops.
partial class DailyPlayer
{
    void VisitSmith()
    {
        if (!Visit<SmithTopPane>("\"鍛冶屋\""))
            return;
        // Each work starts from a door on the top pane but may stop anywhere. Dialogs are
        // therefore closed first and panes left after, before the next one begins.
        foreach (var work in (Action[])[Enhance, Compose, Evolve, Sell])
        {
            work();
            hands.GoOn(() => Front.Dialog == null);
            while (Front.Pane is not SmithTopPane)
                hands.Back();
        }
    }

    void Enhance()
    {
        if (!ChoosePiece("strengThenButton", piece => !piece.IsLevelMax))
            return;
        // Materials are tried before spare equipment. The first tab on which the automatic choice
        // finds something is used, so a visit enhances one piece at most.
        foreach (string tab in (string[])["\"強化素材\"", "\"装備品\""])
        {
            hands.Tap(tab);
            hands.Tap("AutoSelectButton");
            // It says so when it finds nothing.
            hands.GoOn(() => Front.Dialog == null);
            // The button stays unusable when nothing was selected, and then the other tab gets its
            // turn.
            if (!Hands.IsUsable(Hands.Named("EnhanceButton")))
                continue;
            hands.Tap("EnhanceButton");
            Do("piece enhanced", "yesButton");
            return;
        }
    }

    void Evolve()
    {
        if (!ChoosePiece("evolutionButton", piece => piece.IsPossible))
            return;
        hands.Tap("evolveButton");
        Do("piece evolved", "YesButton");
    }

    void Compose()
    {
        hands.Tap("materialComposeButton");
        hands.Tap(Any(hands.Await<SmithCompositionTopSelectPane>().tab)!);
        hands.Tap(Hands.InReach<StandardButton>().First(button => button.GetInParents<CompositionMaterialList>() != null));
        // Without this dialog there is nothing to confirm, and the visit goes on without a
        // composition.
        if (Front.Dialog is SmithCompositionExecuteDialog)
            Do("composition", "yesButton");
    }

    /// <summary>Opens the strongest piece that fits, on any tab.</summary>
    bool ChoosePiece(string door, Func<IGrowingEquipment, bool> fits)
    {
        hands.Tap(door);
        hands.Tap(Any(hands.Await<SmithEquipmentSelectPane>().tab)!);
        var cells = Hands.InReach<ThumbnailBase>().Where(cell => PieceOf(cell) is IGrowingEquipment piece && fits(piece));
        // MaxBy gives null when no cell on the chosen tab fits. The other tabs are not searched
        // then.
        if (cells.MaxBy(cell => PowerOf(PieceOf(cell))) is not { } best)
            return false;
        hands.Tap(best);
        return true;
    }

    /// <summary>The weakest spare piece on the last tab that has one.</summary>
    void Sell()
    {
        hands.Tap("sellButton");
        // Goes from the last tab to the first and returns after one sale.
        foreach (var tab in hands.Await<SmithSellEquipmentSelectPane>().tab.Reverse())
        {
            hands.Tap(tab);
            var spare = Hands.InReach<ThumbnailBase>().Where(cell => PieceOf(cell) is IEquipment { IsFree: true });
            if (spare.MinBy(cell => PowerOf(PieceOf(cell))) is not { } weakest)
                continue;
            hands.Tap(weakest);
            // The same name as the door tapped at the start, but now it means the button of the
            // selling pane.
            hands.Tap("sellButton");
            Do("sale", "yesButton");
            return;
        }
    }

    void DrinkPotion()
    {
        hands.Tap("staminaButton");
        // Ends without a deed if the tap opened something else or the small potion can't be used.
        if (Front.Dialog is not ShopStaminaTopDialog || !Hands.IsUsable(Hands.Named("Small/button")))
            return;
        hands.Tap("Small/button");
        Do("potion", "confirmButton");
    }

    /// <summary>Sells a material, or turns a style's pieces into crystals.</summary>
    void SellItem()
    {
        hands.Tap("\"メニュー\"");
        hands.Tap("itemButton");
        hands.Tap("detailButton");
        hands.Await<HomeItemListPane>();
        hands.Tap(Any(["\"覚醒素材\"", "\"進化素材\"", "\"ピース\""])!);
        // The randomly chosen kind may have no items at all, and then there is no entry to tap.
        if (Hands.Named("ItemListContent") == null)
            return;
        hands.Tap("ItemListContent");
        hands.Tap("excuteButton");
        Do("item sold", "YesButton");
    }

    /// <summary>The shop shows what the latest master data has changed and added, and the server charges what the shop shows.</summary>
    void BuyNewOffers()
    {
        // The order matters: without a new edition the player doesn't enter the shop at all, and a
        // locked tab or button ends the errand before any offer is looked for.
        if (editions.Latest == diary.EditionSeen || !Visit<ShopView>("\"ショップ\"") || !Visit<ShopWeeklyDialog>("weeklyShopButton"))
            return;
        // Kept for the whole errand, so that the edition noted at the end is the one whose offers
        // were bought.
        int edition = editions.Latest;
        foreach (var (id, name, price) in Editions.OffersOf(edition))
        {
            var card = Assert.Single(Scenes.FindAll<Shop.ShopProduct>(), card => card.Name == $"Product{id}");
            // The price is compared as the text on the card, with grouped digits: 1500 reads 1,500
            // where the culture groups by commas.
            Assert.Equal((name, $"{price:#,0}"), (card.productName.Value, card.price.priceText.Value));
            long aurum = game.Player.Profile.Aurum;
            // Leaves before the edition is noted as seen, so a later run of the errand takes it up
            // again from its first offer.
            if (aurum < price)
                return;
            hands.Tap(card.buyButton);
            hands.Confirm("confirmButton");
            hands.Await<ShopWeeklyDialog>();
            // Read from the server's player, not from the client: the balance must have fallen by
            // exactly the price that was shown.
            Assert.Equal(aurum - price, game.Player.Profile.Aurum);
        }
        diary.EditionSeen = edition;
        diary.Count("new offers bought", edition);
    }

    /// <summary>One product in the daily shop, and one in another.</summary>
    void GoShopping()
    {
        Visit<ShopView>("\"ショップ\"");
        foreach (string shop in (string[])["dailyShopButton", Any(["weeklyShopButton", "specialShopButton", "exchangeShopButton"])!])
        {
            if (!Hands.IsUsable(Hands.Named(shop)))
                continue;
            hands.Tap(shop);
            // The exchange shop first shows a choice of shops, so a banner must be tapped before
            // products appear.
            if (Front.Dialog is ShopExchangeTopDialog shops && Any(shops.AllInChildren<StandardButton>().Where(IsBanner)) is { } banner)
                hands.Tap(banner);
            // If no product can be bought, the shop is left without a purchase.
            if (Any(Scenes.FindAll<Shop.ShopProduct>().Where(product => product.buyButton.Interactable)) is { } product)
            {
                hands.Tap(product.buyButton);
                Do("purchase", "confirmButton");
            }
            // The buttons of the next shop are on this view, so it must be back in front before
            // the loop goes on.
            hands.Await<ShopView>();
        }

        // Keeps the dialog's other buttons out of the random choice: Banner2 would pass,
        // closeButton would not.
        static bool IsBanner(StandardButton button) => button.Name.StartsWith("Banner", StringComparison.Ordinal);
    }
}
