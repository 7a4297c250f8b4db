using System.Diagnostics;

namespace Engine;

/// <summary>Runs frames until the window is closed or the game is over.</summary>
public static class GameLoop
{
    /// <summary>The game has asked to quit.</summary>
    public static bool IsEnding { get; private set; }

    /// <summary>Ends the program as closing its window does, after this frame.</summary>
    public static void End() => IsEnding = true;

    /// <summary>Builds what the first frame shows. Its large pictures are decoded side by side, and are there when this returns.</summary>
    public static void Prepare(Action build)
    {
        MainThread.Mark();
        build();
        Workers.WaitUntilAtMost(0, TimeSpan.FromSeconds(1));
    }

    /// <summary>Fast: each frame counts as 1/60 s, however short it was, and no more are painted than a display shows.</summary>
    public static void Run(bool isFast, Func<bool> isOver)
    {
        const double SLEEP_SECONDS = 10;
        IsEnding = false;
        Time.IsManual = isFast;
        var window = Display.Window;
        long last = Stopwatch.GetTimestamp(),
            shown = 0;
        var lastFrame = Time.WithSleep;
        while (!window.IsClosing && !IsEnding && !isOver())
        {
            if (window.IsMinimised)
            {
                WaitForWindow(window);
                (last, lastFrame) = (Stopwatch.GetTimestamp(), Time.WithSleep);
                continue;
            }
            // A pause that nobody announced.
            if ((Time.WithSleep - lastFrame).TotalSeconds is > SLEEP_SECONDS and var slept)
            {
                Log.Info($"the machine slept for {slept:0} s");
                FrameLoop.Pause(true);
                FrameLoop.Pause(false);
            }
            lastFrame = Time.WithSleep;
            long now = Stopwatch.GetTimestamp();
            double seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
            last = now;
            Display.SkipsPainting = isFast && Stopwatch.GetElapsedTime(shown, now).TotalSeconds < Time.STEP;
            FrameLoop.Run(isFast ? Time.STEP : seconds);
            if (Display.SkipsPainting)
                continue;
            window.Present();
            shown = Stopwatch.GetTimestamp();
            if (!isFast && window is HeadlessWindow)
                Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, Time.STEP - Stopwatch.GetElapsedTime(now).TotalSeconds)));
        }
        FrameLoop.Quit();
        // No frame runs what is awaited from here on.
        SynchronizationContext.SetSynchronizationContext(null);
    }

    /// <summary>A minimised window is a paused game.</summary>
    static void WaitForWindow(Window window)
    {
        const double POLL_SECONDS = 0.05;
        FrameLoop.Pause(true);
        while (window is { IsMinimised: true, IsClosing: false })
        {
            window.Poll();
            Thread.Sleep(TimeSpan.FromSeconds(POLL_SECONDS));
            FrameLoop.RunPaused(POLL_SECONDS);
        }
        DesktopNotifications.Clear();
        FrameLoop.Pause(false);
    }
}
