/*
 * Adds two panes to the started title view and changes between them through its PaneManager, to
 * see which of them start, which finish and what covers the screen meanwhile. The panes share a
 * base whose hooks let a test act during preparation or finishing and hold back the start. The
 * constructor waits for the title's own first pane, so that no other change is under way when a
 * test begins.
 */
using Engine.Tests;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Tests;

public class PaneManagerTests : IDisposable
{
    abstract class TestPane : PaneBase
    {
        public Action? Preparing,
            Finishing;
        /// <summary>
        /// While this is false PaneStartDelegate refuses, and the change goes on waiting for the
        /// pane.
        /// </summary>
        public bool IsReady = true;
        public int Starts;

        protected override void PanePrepare() => Preparing?.Invoke();

        public override bool PaneStartDelegate() => IsReady;

        public override void PaneStart() => Starts++;

        public override void OnPaneFinished() => Finishing?.Invoke();
    }

    sealed class First : TestPane;

    sealed class Second : TestPane;

    readonly Stage stage = new();
    readonly PaneManager panes;
    readonly First first;
    readonly Second second;

    public PaneManagerTests()
    {
        Startup.Begin();
        var views = Context.Project.Resolve<ViewManager>();
        stage.Until(() => views.StartedView is TitleTopView { PaneManager.StartedPane: not null });
        stage.Advance(1);
        panes = views.CurrentView!.PaneManager!;
        first = Screens.Sheet("First").Add<First>();
        second = Screens.Sheet("Second").Add<Second>();
        views.CurrentView.With(first, second);
    }

    public void Dispose()
    {
        stage.Dispose();
        // Static and switched on by one test, so it is reset after each.
        Display.FillsBatchesHeadless = false;
    }

    [Theory]
    [InlineData(true, true), InlineData(true, false), InlineData(false, true), InlineData(false, false)]
    public void A_pane_that_changes_pane_while_it_prepares_never_starts(bool hasOverlay, bool isReady)
    {
        first.IsReady = isReady;
        // Asks for the second pane from within the change to the first, so the inner change has to
        // replace the outer one.
        first.Preparing = () => panes.ChangePane<Second>(hasOverlay);
        // With an overlay that is shown already, the preparation runs inside ChangePane.
        using (LoadingViewManager.I.Show(LoadingType.Network))
        {
            // Gives the network overlay time to be shown before the change begins.
            stage.Frames(3);
            panes.ChangePane<First>(hasOverlay);
        }
        stage.Advance(0.5f);
        Assert.Same(second, panes.StartedPane);
        // The first pane must not start even where it is ready, and the second starts exactly
        // once, although two changes were asked for.
        Assert.Equal((0, 1), (first.Starts, second.Starts));
        Assert.Null(LoadingViewManager.I.CurrentView);
    }

    [Fact]
    public void A_pane_is_uncovered_with_the_first_cells_of_its_list_in_sight()
    {
        // As with a window, where a worker draws the letters first.
        Display.FillsBatchesHeadless = true;
        var list = ListSheet.Rows(100).Sized(400, 400);
        first.With(list);
        first.Preparing = () => list.Show(9, _ => Label.Body("行").GameObject);
        panes.ChangePane<First>();
        stage.Await(() => panes.StartedPane == first);
        // No frame passes after the pane has started, so the cells must be there and fully visible
        // at that very moment.
        Assert.Equal(1, list.content.Get<CanvasGroup>()!.Alpha);
        Assert.NotEqual(0, list.content.Transform.ChildCount);
    }

    [Fact]
    public void The_way_back_to_the_initial_pane_finishes_the_shown_one_once_and_covered()
    {
        var covered = new List<bool>();
        // Notes on each finish whether an overlay is fully up, so the single true below proves
        // both the count and the cover.
        second.Finishing = () => covered.Add(LoadingViewManager.I.CurrentView is { IsShow: true });
        panes.ChangePane<Second>();
        stage.Until(() => panes.StartedPane == second);
        Context.Project.Resolve<ViewManager>().ChangeView<TitleTopView>();
        stage.Until(() => panes.StartedPane is GameStartPane);
        Assert.Equal([true], covered);
    }

    [Fact]
    public void A_change_that_fails_does_not_block_the_next_one()
    {
        stage.ExpectLog("no pane");
        // The view holds only the two subclasses and no pane of this abstract type, so the change
        // fails with the announced log entry.
        panes.ChangePane<TestPane>();
        stage.Advance(0.5f);
        panes.ChangePane<Second>();
        stage.Until(() => panes.StartedPane == second);
    }

    [Fact]
    public void Terminate_ends_a_change_that_waits_for_its_pane()
    {
        first.IsReady = false;
        panes.ChangePane<First>();
        stage.Advance(0.5f);
        panes.Terminate();
        // Made ready only after Terminate: a change that still waited would start the pane within
        // the next half second.
        first.IsReady = true;
        stage.Advance(0.5f);
        Assert.Equal(0, first.Starts);
        Assert.Null(LoadingViewManager.I.CurrentView);
    }
}
