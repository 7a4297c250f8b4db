using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Tests;

/// <summary>The title before the real server: what it says, what it keeps, and that it can always be touched again.</summary>
public sealed class TitleTests : IDisposable
{
    readonly ServedGame game = new();

    public TitleTests() => UntilArmed();

    public void Dispose()
    {
        Preferences.Player = new Preferences();
        game.Dispose();
    }

    static GameStartPane Pane => Scenes.Find<GameStartPane>(inactiveToo: true)!;
    static DialogManager Dialogs => ServedGame.Get<DialogManager>();

    void UntilArmed()
    {
        game.Stage.Until(() =>
            Pane is { GameObject.IsActive: true, gameStartButton.button.IsInteractable: true } && Dialogs.CurrentDialog == null
        );
        // A dialog that closes still covers the screen.
        game.Stage.Advance(0.5f);
    }

    T Touch<T>()
        where T : DialogBase
    {
        game.Stage.Tap(Pane.gameStartButton!.button);
        return Await<T>();
    }

    T Await<T>()
        where T : DialogBase
    {
        game.Stage.Await(() => Dialogs.CurrentDialog is T { TakesTouches: true });
        // Quick taps are lost here, wherever they go.
        game.Stage.Advance(0.5f);
        return (T)Dialogs.CurrentDialog!;
    }

    [Fact]
    public void The_earlier_account_is_asked_for_once_and_the_terms_until_they_are_agreed()
    {
        game.Stage.Tap(Touch<DataConnectionDialog>().noButton);
        game.Stage.Tap(Await<TermsOfServiceDialog>().disagreeButton);
        UntilArmed();
        Assert.False(Preferences.Player.GetBool(PlayerPrefsKey.TERMS_OF_SERVICE_AGREED));
        game.Stage.Tap(Touch<TermsOfServiceDialog>().agreeButton);
        Assert.True(Preferences.Player.GetBool(PlayerPrefsKey.TERMS_OF_SERVICE_AGREED));
    }

    /// <summary>This server has versions, but no files for them.</summary>
    [Fact]
    public void Data_that_cannot_be_loaded_leads_back_to_the_title()
    {
        Preferences.Player.SetBool(PlayerPrefsKey.PLAYER_INHERITATION, true);
        Preferences.Player.SetBool(PlayerPrefsKey.TERMS_OF_SERVICE_AGREED, true);
        game.Stage.ExpectLog("AssetBundles/Android");
        var error = Touch<SystemErrorDialog>();
        Assert.Equal("ダウンロードエラー", error.title.Value);
        game.Stage.Tap(error.okButton);
        UntilArmed();
    }

    [Fact]
    public void Without_a_network_the_news_give_way_to_a_word_about_it()
    {
        var before = Machine.HasNetwork;
        Machine.HasNetwork = () => false;
        try
        {
            game.Stage.Tap(Pane.informationButton);
            Assert.Equal("ネットワークエラー", Await<SystemErrorDialog>().title.Value);
        }
        finally
        {
            Machine.HasNetwork = before;
        }
    }

    [Fact]
    public void Back_asks_once_whether_to_leave()
    {
        // Past the router, whose lock would swallow the second press.
        var back = ServedGame.Get<ViewManager>().CurrentView!.OnBack()!;
        back();
        back();
        var question = Await<ApplicationQuitDialog>();
        Assert.Single(Scenes.FindAll<ApplicationQuitDialog>());
        game.Stage.Tap(question.noButton);
        UntilArmed();

        BackActionManager.I.Back();
        Await<ApplicationQuitDialog>();
    }

    [Fact]
    public void The_support_learns_who_asks()
    {
        game.Stage.Tap(Pane.inquiryButton);
        Await<InquiryDialog>();
        game.Stage.Await(() => Scenes.FindAll<Text>().Any(text => text.Value.Contains("プレイヤーID：1")));
    }
}
