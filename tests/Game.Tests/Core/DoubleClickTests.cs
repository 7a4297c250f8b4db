using Orvane.Play;

namespace Orvane.Tests;

public sealed class DoubleClickTests
{
    static readonly float[] pauses = [0.1f, 0.2f, 0.25f, 0.3f, 0.35f, 0.4f];

    [Fact]
    public void On_a_tall_screen_too_one_beside_a_dialog_presses_no_button_of_the_header()
    {
        Screen.Height = 1560;
        try
        {
            using var game = new PlayedGame();
            game.Drive("tap \"メニュー\"\npane HomeMenuPane");
            foreach (float pause in pauses)
            {
                game.Drive("tap \"お問い合わせ\"\ndialog InquiryDialog\nwait 0.6");
                var place = game.Find<Header>().GameObject.Find("staminaButton")!.Rect.ToScreen()!.Value;
                string press = $"press {place.X:0} {place.Y:0}";
                game.Drive($"{press}\nwait {pause}\n{press}\nwait 1.5");
                Assert.True(Front.Dialog == null, $"after {pause} s: {Front.Dialog}");
            }
        }
        finally
        {
            Screen.Height = Screen.DefaultHeight;
        }
    }

    [Fact]
    public void One_that_stays_in_a_story_turns_no_page()
    {
        using var game = new StoryGame();
        foreach (float pause in pauses)
        {
            game.Play(
                "messageWindow.on / messageWindow.text text=いちばんめ, speed=0 / input / messageWindow.text text=にばんめ, speed=0 / input"
            );
            game.Drive("tap SkipButton\ndialog StoryloomSkipDialog");
            var place = game.Game.Find<Storyloom.StoryloomSkipDialog>().noButton.Rect.ToScreen()!.Value;
            string press = $"press {place.X:0} {place.Y:0}";
            game.Drive($"{press}\nwait {pause}\n{press}\nwait 1.5");
            Assert.True(game.Ui.MessageWindow.Text.Value == "いちばんめ", $"after {pause} s");
        }
    }

    /// <summary>Who taps before the dialog has gone taps again.</summary>
    [Fact]
    public void A_second_touch_of_what_lies_behind_is_none()
    {
        using var game = new PlayedGame();
        game.Drive("tap \"メニュー\"\npane HomeMenuPane\ntap \"お問い合わせ\"\ndialog InquiryDialog");
        var place = game.Find<Header>().GameObject.Find("staminaButton")!.Rect.ToScreen()!.Value;
        string press = $"press {place.X:0} {place.Y:0}";
        game.Drive($"tap CloseButton\nwait 0.05\n{press}\nwait 0.15\n{press}\ndialog OKDialog 2");
    }
}
