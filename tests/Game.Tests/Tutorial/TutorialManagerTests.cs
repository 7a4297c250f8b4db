/*
 * Tests the chain of tutorial steps at its joints: moving on, ending, skipping, and starting from
 * a stored or requested step. Begin writes a step to the preferences and lets TutorialProgress
 * read it, then NextView or Skip moves the chain and UntilShown runs the game until the expected
 * view has started. The stored number and the current step are checked separately, because they
 * differ while a step is being played.
 */
using Orvane.Home;
using Orvane.Manager;
using Orvane.Title;
using Sequence = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Tests;

/// <summary>The chain of a new player's first steps: where it leads, and what a restart finds.</summary>
public sealed class TutorialManagerTests : IDisposable
{
    readonly PlayedGame game = new();
    readonly TutorialManager tutorial;

    public TutorialManagerTests()
    {
        tutorial = game.Get<TutorialManager>();
        game.Drive("open TitleTopView\npane GameStartPane");
    }

    public void Dispose() => game.Dispose();

    static ViewManager Views => Context.Project.Resolve<ViewManager>();
    static int Stored => Preferences.Player.GetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, -1);

    void UntilShown<TView>()
        where TView : ViewBase => game.Until(() => Views.StartedView is TView);

    void Begin(Sequence stored)
    {
        // The step has to be written first, since Initialize picks it up from the preferences.
        Preferences.Player.SetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)stored);
        TutorialProgress.Initialize();
    }

    [Fact]
    public void A_step_is_stored_only_when_it_is_left()
    {
        Begin(Sequence.SENARIO_2);
        tutorial.NextView();
        UntilShown<TitleLogoView>();
        Assert.True(TutorialProgress.IsTutorial(Sequence.TITLE_LOGO));
        // The current step is already TITLE_LOGO, but the preferences still name the step that was
        // left.
        Assert.Equal((int)Sequence.SENARIO_2, Stored);
    }

    [Fact]
    public void The_last_step_ends_the_tutorial_at_home()
    {
        Begin(Sequence.HOME_4);
        tutorial.NextView();
        Assert.False(TutorialProgress.IsTutorial());
        Assert.Equal((int)Sequence.END, Stored);
        UntilShown<HomeView>();
    }

    [Fact]
    public void Whoever_skips_has_finished()
    {
        Begin(Sequence.SENARIO_3);
        tutorial.Skip();
        Assert.Equal((int)Sequence.END, Stored);
        UntilShown<HomeView>();
    }

    /// <summary>
    /// The progress is set one step back, so that moving on leads to the wanted one: HOME_2 gives
    /// GACHA_2. END and CREATE are taken as they are. The request overrides the stored HOME_4 and
    /// is cleared once used.
    /// </summary>
    [Theory]
    [InlineData(Sequence.END, Sequence.END)]
    [InlineData(Sequence.HOME_2, Sequence.GACHA_2)]
    [InlineData(Sequence.CREATE, Sequence.CREATE)]
    public void A_start_at_a_step_stands_before_it_once(Sequence wanted, Sequence expected)
    {
        TutorialProgress.StartAt = wanted;
        Begin(Sequence.HOME_4);
        Assert.True(TutorialProgress.IsTutorial(expected));
        Assert.Null(TutorialProgress.StartAt);
    }

    [Fact]
    public void A_step_without_a_screen_is_an_error_and_ends_the_tutorial()
    {
        game.Drive("allow \"no screen for step 51\"");
        string logged = "";
        Log.Warned += Note;
        // 50 is outside the chain, and NextView goes on to 51, the number in the warning.
        Begin((Sequence)50);
        tutorial.NextView();
        // The handler is removed straight after NextView, so the warning has to be raised during
        // that call.
        Log.Warned -= Note;
        Assert.Contains("no screen for step 51", logged);
        UntilShown<HomeView>();

        void Note(string text) => logged += text;
    }

    [Fact]
    public void A_save_from_before_the_tutorial_is_not_thrown_into_it()
    {
        Preferences.Player.DeleteKey(PlayerPrefsKey.TUTORIAL_SEQUENCE);
        game.Restart();
        Assert.False(TutorialProgress.IsTutorial());
    }
}
