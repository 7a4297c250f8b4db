/*
 * Plays the item sale and the style episodes through the screens and compares what they show with
 * the server's player. The sale tests cover the money limit and the size of the selection; the
 * episode test compares the script that runs and the jewels paid on first and repeated reading.
 */
using Orvane.Flux;
using Orvane.Home;
using Orvane.Storyloom;
using Orvane.UI;

namespace Orvane.Tests;

/// <summary>The item lists and the episodes.</summary>
public sealed class CollectionTests
{
    [Fact]
    public void A_sale_past_the_limit_asks_first_and_shows_what_really_arrived()
    {
        // Leaves room for 9 Aurum below the limit of 99,999,999. Answering no must change neither
        // balance nor selection; answering yes must report the 9 that arrived and not the full
        // price.
        using var game = new PlayedGame("rich", call => call.Player.Profile.Aurum = 99_999_990);
        game.Drive(
            """
            open HomeItemSellPane
            tap ItemListContent
            tap excuteButton
            same afterHavingText 99,999,999
            tap excuteButton
            dialog YesNoDialog
            tap noButton
            pane HomeItemSellPane
            see "1 / 30"
            state profile.aurum = 99999990
            tap excuteButton
            dialog ItemSellBulkConfirmDialog
            tap excuteButton
            dialog YesNoDialog
            tap yesButton
            dialog ItemSellResultDialog
            same gainResultText 9
            back
            see "0 / 30"
            """
        );
    }

    [Fact]
    public void The_selection_holds_thirty_stacks_and_ends_with_a_reload()
    {
        using var game = new PlayedGame("rich");
        game.Drive("open HomeItemSellPane\npane HomeItemSellPane\ntap \"進化素材\"\nwait 0.2");
        var action = game.Get<HomeAction>();
        // The rows on screen are left out of the thirty added below, so the row tapped next is an
        // unselected one and meets the full selection.
        var inSight = game.Find<ItemListTab>().AllInChildren<ItemListContent>().ConvertAll(row => row.Info);
        foreach (var item in game.Get<PlayerDataStore>().ItemList.Where(item => item.IsSellable).Except(inSight).Take(30))
            action.AddSellItem(item);
        game.Drive(
            "tap ItemListContent\nsee \"選択不可\"\ndialog OKDialog\nback\nsee \"30 / 30\"\ntap excuteButton\ndialog ItemSellBulkConfirmDialog"
        );
        int stacks = game.Player.Bag.Items.Count;
        // Reloading the items empties the selection, so the button now refuses and the number of
        // stacks in the bag stays as it was.
        game.Get<PlayerDataAction>().GetItems();
        game.Drive($"wait 1\ntap excuteButton\nsee \"売却不可\"\nstate bag.items.count = {stacks}");
    }

    [Fact]
    public void Each_page_plays_its_own_story_and_pays_the_first_time_only()
    {
        using var game = new PlayedGame("middle");
        string Play(string turn, bool isFirst)
        {
            game.Drive($"tap StyleThumbnail\npane StyleEpisodePane\n{turn}\nwait 1");
            // Read before playback, while the pane still shows the amount; the first character is
            // a sign and is cut off. A repeated reading expects 0.
            int jewels = game.Player.Profile.FreeJewels + (isFirst ? int.Parse(game.Text("compensationText")[1..]) : 0);
            game.Drive("tap playbackButton\nview StoryloomView");
            // Taken while the story view is open, as it is gone once the episode has been read.
            string script = game.Find<StoryloomView>().Argument.script;
            game.Drive($"read\n{(isFirst ? "dialog FirstClearDialog\ntap okButton" : "")}\npane StyleListEpisodePane");
            Assert.Equal(jewels, game.Player.Profile.FreeJewels);
            return script;
        }
        int Unread() => game.Find<StyleListEpisodePane>().AllInChildren<Text>().Count(text => text.Value == "未読");
        game.Drive("tap \"メニュー\"\ntap styleEpisodeButton\npane StyleListEpisodePane\nsee \"未読\"\nunseen \"可能\"");
        int unread = Unread();
        string first = Play("", isFirst: true);
        // One page read takes one mark away. The repeat must run the same script, and the page
        // behind arrowR another.
        Assert.Equal(unread - 1, Unread());
        Assert.Equal(first, Play("", isFirst: false));
        Assert.NotEqual(first, Play("tap arrowR", isFirst: true));
        game.Drive("tap BackButton\npane HomeMenuPane\ntap BackButton\npane HomeTopPane\nsame playerName ハル");
    }
}
