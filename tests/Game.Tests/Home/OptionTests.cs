/*
 * Plays through the options menu and its data repair: a switch changed there must reach
 * PlayerSetting whichever way the dialog closes, and a repair must hold until a running asset load
 * has ended.
 */
using Orvane.Home;
using Orvane.Manager;
using Orvane.Tests.Parties;

namespace Orvane.Tests.Home;

public sealed class OptionTests
{
    [Theory]
    [InlineData("back"), InlineData("tap closeButton")]
    [InlineData("tap dataRestoreButton\ntap restoreButton\ndialog DataDeleteDialog\ntap okButton\nview TitleTopView")]
    public void Options_are_kept_however_the_dialog_closes(string way)
    {
        using var game = new PlayedGame("new base-download");
        game.Drive("tap \"メニュー\"\ntap \"オプション\"\ndialog OptionSetUpDialog");
        // One tap turns the switch over, so the False expected at the end relies on a new game
        // starting with it on.
        game.Touch("tap", game.Find<PushNotificationToggle>().pushNotificationToggle);
        game.Drive($"{way}\nunseen OptionSetUpDialog\nkill");
        Assert.False(PlayerSetting.I.PushNotificationSetting.PushNotificationStamina);
    }

    [Fact]
    public void The_repair_waits_for_what_is_being_loaded_and_cannot_be_left_meanwhile()
    {
        using var game = new PlayedGame("new base-download");
        game.Drive("tap \"メニュー\"\ntap \"オプション\"\ntap dataRestoreButton\ndialog OptionDataRestorationDialog");
        string missing = AssetBundleManager.I.GetAllAssetBundleNames().Except(AssetBundleManager.I.GetCachedAssetBundleNames()).First();
        var button = game.Find<OptionDataRestorationDialog>().restoreButton;
        // Delegates run in the order they are joined, so the load is under way before the button's
        // own handler begins the repair.
        button.Clicked = (() => AssetBundleManager.I.LoadAsync(missing).OnCompleted(handle => handle.Release())) + button.Clicked;
        game.Drive("tap restoreButton\nback\ndialog DataDeleteDialog\ntap okButton\nview TitleTopView");
    }
}
