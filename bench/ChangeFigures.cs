/*
 * Drives a headless game back and forth between the party and home views and counts the frames
 * until each new view has started. Of eight measured changes the slowest counts, less the frames
 * of the overlay's animation.
 */
using Engine;
using Orvane;
using Orvane.Game;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;

namespace Bench;

/// <summary>How long a change between two cached views keeps the player waiting.</summary>
static class ChangeFigures
{
    /// <summary>The overlay covers the screen in 0.53 s and uncovers it in as much.</summary>
    const int OVERLAY_FRAMES = 64;
    const int MOST_FRAMES = 6000;

    public static void Run()
    {
        using var game = new ScriptedGame(new HeadlessWindow());
        if (game.Play(new Driver("player middle")) is { } failure)
            throw new InvalidOperationException(failure);

        int There() => Go(game, new ViewInfo(typeof(Orvane.Party.PartyView)));
        int Back() => Go(game, new ViewInfo(typeof(HomeView)));
        // One uncounted round trip fills the caches, so that the changes below meet only views
        // already visited.
        _ = There() + Back();
        int frames = Enumerable.Range(0, 4).Max(_ => Math.Max(There(), Back()));
        Figure.AtMost("a change between town and party beside its overlay's animation", frames - OVERLAY_FRAMES, 10, " frames");
    }

    static int Go(ScriptedGame game, ViewInfo view)
    {
        var views = Context.Project.Resolve<ViewManager>();
        var left = views.StartedView;
        views.ChangeView(view, LoadingType.Rhombus, force: true);
        int frames = 0;
        // StartedView may be null while the change runs, or may still hold the view being left.
        // Only a different, non-null view ends the count.
        for (; views.StartedView == null || views.StartedView == left; frames++)
        {
            if (frames > MOST_FRAMES)
                throw new InvalidOperationException("A change of views does not end.");
            game.Frame();
        }
        return frames;
    }
}
