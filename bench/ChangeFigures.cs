using System.Diagnostics;
using Engine;
using Orvane;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Quest;

namespace Bench;

/// <summary>How the game moves from screen to screen, without a window.</summary>
static class ChangeFigures
{
    static ViewManager Views => Context.Project.Resolve<ViewManager>();
    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();

    public static void Run()
    {
        Display.Window = new HeadlessWindow();
        Time.IsManual = true;
        FrameLoop.Reset();
        Display.FillsBatchesHeadless = true;
        Startup.Begin();
        Go<HomeView>();
        Go<QuestView>();

        int frames = Enumerable.Range(0, 4).Max(_ => Math.Max(Go<HomeView>(), Go<QuestView>()));
        // Rhombus covers the screen in 0.53 s and uncovers it in as much.
        Figure.AtMost("a change between two kept views beside its overlay's animation, frames", frames - 64, 10);

        Ask();
        Figure.AtMost("opening a dialog that was open before, longest frame", Enumerable.Range(0, 5).Min(_ => Ask()), 8, " ms");
        FrameLoop.Reset();
    }

    static int Go<TView>()
        where TView : ViewBase
    {
        Views.ChangeView<TView>(LoadingType.Rhombus, force: true);
        return Until(() => Views.StartedView is TView, out _);
    }

    static double Ask()
    {
        Dialogs.OpenDialog<YesNoDialog, YesNoDialog.Argument>(
            new()
            {
                title = "確認",
                body = "この道具を売却しますか？",
                yesButtonLabel = "はい",
                noButtonLabel = "いいえ",
            }
        );
        Until(() => Dialogs.CurrentDialog is { HasStarted: true }, out double longest);
        Dialogs.CurrentDialog!.Close();
        Until(() => Dialogs.CurrentDialog == null && !BackActionManager.I.IsLocked, out _);
        for (int i = 0; i < 30; i++)
            FrameLoop.Run(Time.STEP);
        return longest;
    }

    static int Until(Func<bool> isOver, out double longest)
    {
        int frames = 0;
        for (longest = 0; !isOver(); frames++)
        {
            if (frames > 6000)
                throw new InvalidOperationException("A change of screens does not end.");
            long start = Stopwatch.GetTimestamp();
            FrameLoop.Run(Time.STEP);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return frames;
    }
}
