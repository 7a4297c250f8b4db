using Orvane.Content.Rows;
using Orvane.Home;
using Orvane.UI;

namespace Orvane.Content.Pictures;

/// <summary>The texts, chime and voice of a login bonus's backdrop. The texts stand on the board and in the balloon of its picture.</summary>
static class LoginBackdrop
{
    // The daily board and special ones follow each other on the same visit, so the usher greets differently on each.
    static readonly int[] dailyVoices = [.. Enumerable.Range(31, 10)],
        specialVoices = [.. Enumerable.Range(41, 7)];

    public static void Furnish(GameObject root, int bonusId)
    {
        var message = Label.Of(Theme.OnDark with { Size = TextSize.Body }).Wrapping().Centered().Sized(630, 70).At(Pin.Top, 0, 25);
        var total = Label.Of(Theme.OnPicture with { Size = TextSize.Large }).Centered().Sized(280, 40).At(Pin.Top, 14, 458);
        var term = Label
            .Of(Theme.OnPicture with { Size = TextSize.Small }, "", TextAlignment.LowerCenter)
            .Sized(300, 64)
            .At(Pin.Top, 14, 396);
        var speech = Label.Of(Theme.Body).Wrapping().Centered().Sized(384, 100).Named("Speech");
        var balloon = Stack.Free("Balloon", speech).Sized(456, 132).At(Pin.TopLeft, 236, 120);
        root.Rect.With(message, term, total, balloon);

        var texts = root.Add<LoginBonusTexts>();
        texts.texts = [message.Formatted("{0}"), term.Formatted("{0}")];
        texts.totalCountText = total.Formatted("通算 {0} 日ご来場");
        root.Add<LoginBonusStartSE>();

        var voice = root.Add<LoginBonusStartVoice>();
        voice.balloonText = speech.Formatted("{0}");
        // The day chooses the line by its place, so each board begins with another one.
        int[] voices = bonusId == LoginRows.Regular ? dailyVoices : specialVoices;
        int first = bonusId % voices.Length;
        voice.voiceMasterIds = [.. voices[first..], .. voices[..first]];
        voice.animator = balloon.GameObject.Add<Animator>();
        voice.animator.Model = new AnimatorModel().State(
            "Open",
            // The usher speaks at its end, after the chime.
            new Clip("Open", 0.9f).Scale("Speech", (0, 0.6f), (0.3f, 1, Ease.OutBack))
        );
    }
}
