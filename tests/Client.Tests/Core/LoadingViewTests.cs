/*
 * Shows the loading overlays over the started title screen and checks when they cover it, when
 * they show that work goes on and how they leave. Show returns a handler, and disposing it starts
 * the hiding, so tests that aren't about hiding keep it in a using. The constructor has to wait
 * until startup has no overlay up any more, because CurrentView would otherwise not be the one a
 * test asked for.
 */
using Engine.Tests;
using Orvane.Manager;
using Orvane.Title;

namespace Orvane.Tests;

public class LoadingViewTests : IDisposable
{
    readonly Stage stage = new();

    public LoadingViewTests()
    {
        Startup.Begin();
        stage.Until(() => Context.Project.Resolve<ViewManager>().StartedView is TitleTopView { PaneManager.StartedPane: not null });
        stage.Advance(1);
        // A kind counts only while no other overlay is up.
        Assert.Null(Overlays.CurrentView);
    }

    public void Dispose()
    {
        // The height is static and one test changes it, so it is put back for the tests that
        // follow.
        Screen.Height = Screen.DefaultHeight;
        stage.Dispose();
    }

    static LoadingViewManager Overlays => LoadingViewManager.I;

    /// <summary>
    /// The number is the time in seconds for coming as well as for going, with a tolerance of 0.07:
    /// Rhombus may take from 0.46 to 0.6 s.
    /// </summary>
    [Theory]
    [InlineData(LoadingType.Default, typeof(FreezeLoadingView), 0)]
    [InlineData(LoadingType.Freeze, typeof(FreezeLoadingView), 0)]
    [InlineData(LoadingType.Network, typeof(NetworkLoadingView), 0)]
    [InlineData(LoadingType.IconAnimation, typeof(IconAnimationLoadingView), 0)]
    [InlineData(LoadingType.Fade, typeof(FadeLoadingView), 0.1f)]
    [InlineData(LoadingType.Wipe, typeof(WipeLoadingView), 0.2f)]
    [InlineData(LoadingType.Battle, typeof(BattleLoadingView), 0.2f)]
    [InlineData(LoadingType.Pinhole, typeof(PinholeLoadingView), 0.3f)]
    [InlineData(LoadingType.Diamond, typeof(DiamondLoadingView), 0.3f)]
    [InlineData(LoadingType.BattleStart, typeof(BattleStartLoadingView), 0.3f)]
    [InlineData(LoadingType.GameStart, typeof(GameStartLoadingView), 0.3f)]
    [InlineData(LoadingType.Rhombus, typeof(RhombusLoadingView), 0.53f)]
    public void Every_overlay_comes_and_goes(LoadingType type, Type kind, float seconds)
    {
        var handler = Overlays.Show(type);
        var overlay = Overlays.CurrentView!;
        Assert.IsType(kind, overlay);
        Assert.Equal(seconds, SecondsUntil(() => overlay.IsShow), 0.07);
        stage.Advance(1);
        // A touch near the corner must end at the overlay, which shows that it keeps touches from
        // the screen below.
        Assert.Same(overlay, Pointer.Hit(new(20, 20))?.GetInParents<LoadingViewAbstract>());

        bool isHidden = false;
        // Set before the disposal, because an overlay that takes 0 seconds may already be hidden
        // when Dispose returns.
        handler.SetOnHiddenCallback(() => isHidden = true);
        handler.Dispose();
        Assert.Equal(seconds, SecondsUntil(() => isHidden), 0.07);
        Assert.Null(Overlays.CurrentView);
    }

    /// <summary>
    /// Measures on the same clock that the stage moves on while it waits, so the result includes
    /// the frame in which the condition came true.
    /// </summary>
    double SecondsUntil(Func<bool> condition)
    {
        double start = Time.Real;
        stage.Until(condition);
        return Time.Real - start;
    }

    [Fact]
    public void A_short_preparation_does_not_darken_the_screen()
    {
        using var handler = Overlays.Show(LoadingType.IconAnimation);
        // This local hides the field of the same name, hence this.stage below. The group must be
        // invisible at 0.3 s and fully visible at 0.8 s.
        var stage = Overlays.CurrentView!.GetInChildren<CanvasGroup>()!;
        this.stage.Advance(0.3f);
        Assert.Equal(0, stage.Alpha);
        this.stage.Advance(0.5f);
        Assert.Equal(1, stage.Alpha);
    }

    /// <summary>
    /// The number is a time at which the sign must still be invisible; half a second later it must
    /// be fully visible. For Network that means nothing at 0.3 s and everything at 0.8 s, for the
    /// others 0.7 s and 1.2 s.
    /// </summary>
    [Theory]
    [InlineData(LoadingType.Network, 0.3f)]
    [InlineData(LoadingType.Freeze, 0.7f)]
    [InlineData(LoadingType.Fade, 0.7f)]
    [InlineData(LoadingType.Wipe, 0.7f)]
    [InlineData(LoadingType.Battle, 0.7f)]
    [InlineData(LoadingType.Rhombus, 0.7f)]
    public void An_overlay_that_stands_still_shows_soon_but_not_at_once_that_the_game_works(LoadingType type, float ordinary)
    {
        using var handler = Overlays.Show(type);
        var sign = Overlays.CurrentView!.GameObject.Find("Sign")!.Need<CanvasGroup>();
        stage.Advance(ordinary);
        Assert.Equal(0, sign.Alpha);
        stage.Advance(0.5f);
        Assert.Equal(1, sign.Alpha);
    }

    [Fact]
    public void The_dot_figure_covers_the_screen_outlives_its_overlay_and_reports_hidden_at_once()
    {
        var handler = Overlays.Show(LoadingType.Dot);
        var overlay = Overlays.CurrentView!;
        stage.Until(() => overlay.IsShow);
        Assert.Equal(1, ((DotAnimationLoadingView)Overlays.DummyView!).background.Color.A);
        handler.Dispose();
        stage.Advance(0.5f);
        // The handler ends only the overlay itself. The figure lives on as DummyView and stays
        // active until it is hidden on its own.
        Assert.Null(Overlays.CurrentView);
        Assert.True(Overlays.DummyView!.GameObject.IsActive);

        bool isHidden = false;
        // No frame passes between this call and the check, so the callback has to run inside Hide.
        Overlays.DummyView.Hide(() => isHidden = true);
        Assert.True(isHidden);
    }

    [Fact]
    public void The_pinhole_opens_to_the_corners_of_a_tall_screen()
    {
        // Set before Show, so that the overlay comes up on the tall screen.
        Screen.Height = 1560;
        using var handler = Overlays.Show(LoadingType.Pinhole);
        var sheet = ((PinholeLoadingView)Overlays.CurrentView!).sheet;
        // The distance from the middle to a corner is the root of 360² + 780², about 859, where
        // 780 is half of the height. A smaller radius would leave the corners covered.
        Assert.InRange(sheet.Material!.GetFloat("_PinHoleRadius"), new System.Numerics.Vector2(360, 780).Length(), 900);
    }
}
