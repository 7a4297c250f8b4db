using System.Diagnostics;

namespace Engine;

/// <summary>One frame, in the order on which everything else rests. The first lines of the list are the first to run.</summary>
public static class FrameLoop
{
    static float fixedRest;

    /// <summary>From drawing to the frame's end: a wait that begins here counts from the next frame.</summary>
    internal static bool IsLateInFrame { get; private set; }

    /// <summary>Runs one frame that took this many seconds of real time.</summary>
    public static void Run(double seconds)
    {
        long start = Stopwatch.GetTimestamp();
        MainThread.Claim();
        Time.Begin(seconds);
        MainThread.RunPosted();
        FrameSystems.Input();
        Lifecycle.RunStarts();

        Lifecycle.RunUpdates();
        Context.RunTicks();
        FrameStreams.Update.Run();
        FrameTimers.Run();

        Tasks.RunAll();
        Lifecycle.RunStarts();
        RunFixedSteps();

        FrameSystems.Animators();
        FrameSystems.Timelines();
        FrameSystems.Motion();

        Lifecycle.RunStarts();
        FrameSystems.Scrolling();
        Lifecycle.RunLateUpdates();
        FrameStreams.Late.Run();

        FrameSystems.Layout();
        IsLateInFrame = true;
        FrameSystems.Drawing();
        FrameStreams.End.Run();
        Lifecycle.RunDestructions();
        IsLateInFrame = false;
        Garbage.CollectIfQuiet(start);
    }

    static void RunFixedSteps()
    {
        fixedRest += Time.Delta;
        while (fixedRest >= Time.STEP - 0.0001f)
        {
            fixedRest -= Time.STEP;
            Lifecycle.RunFixedUpdates();
            FrameStreams.Fixed.Run();
            Tasks.RunFixed();
        }
    }

    /// <summary>The window was minimised or shown again.</summary>
    public static void Pause(bool paused)
    {
        Pointer.Cancel();
        if (!paused)
            FrameTimers.SkipMissed();
        Lifecycle.TellPause(paused);
    }

    /// <summary>The only work that goes on between the two calls of <see cref="Pause"/>.</summary>
    public static Action? WhilePaused { get; set; }

    /// <summary>Lets this many seconds of a pause pass: no frame runs.</summary>
    public static void RunPaused(double seconds)
    {
        Time.Pass(seconds);
        if (WhilePaused is { } work)
            Guard.Run(nameof(WhilePaused), work);
    }

    public static void Quit()
    {
        Lifecycle.TellQuit();
        Scenes.Reset();
    }

    /// <summary>Everything as at the start of the process; for tests.</summary>
    public static void Reset()
    {
        MainThread.Claim();
        Scenes.Reset();
        Tasks.Reset();
        FrameStreams.Reset();
        FrameTimers.Reset();
        MainThread.Reset();
        Lifecycle.Reset();
        Context.Reset();
        Time.Reset();
        FrameSystems.Reset();
        fixedRest = 0;
        WhilePaused = null;
    }
}
