using Orvane.Home;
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
        game.Touch("tap", game.Find<PushNotificationToggle>().pushNotificationToggle);
        game.Drive($"{way}\nunseen OptionSetUpDialog\nkill");
        Assert.False(PlayerSetting.I.PushNotificationSetting.PushNotificationStamina);
    }
}
