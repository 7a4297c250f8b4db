namespace Engine;

/// <summary>What the larger parts of the engine do at their place in the frame.</summary>
static class FrameSystems
{
    /// <summary>Key and pointer state, then the events that follow from it.</summary>
    public static void Input()
    {
        Display.Window.Poll();
        Pointer.Update();
        InputField.TypeAll(Display.Window.Input);
    }

    public static void Animators() => FrameSteps.Animators.Run();

    public static void Timelines() => FrameSteps.Timelines.Run();

    /// <summary>Tweens, tween components, particles, effects, sprite animations; sound that nobody hears.</summary>
    public static void Motion()
    {
        Tweens.Run();
        FrameSteps.Motion.Run();
        Loudspeaker.Advance(Time.UnscaledDelta);
    }

    public static void Scrolling() => ScrollRect.AdvanceAll();

    /// <summary>Rectangles and text.</summary>
    public static void Layout()
    {
        Canvas.FitAll();
        LayoutQueue.Run();
    }

    public static void Drawing() => Display.Draw();

    /// <summary>Objects are gone for good.</summary>
    public static void Destroyed() => Tweens.EndOrphans();

    public static void Reset()
    {
        Loudspeaker.Reset();
        Tweens.Reset();
        FrameSteps.Reset();
        Pointer.Reset();
        InputField.Reset();
        LayoutQueue.Reset();
    }
}
