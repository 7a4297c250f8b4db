namespace Engine;

/// <summary>A component that moves in a step of the frame of its own.</summary>
interface IFrameStep
{
    void Step();
}

/// <summary>What is moved between the tasks and the late updates, each kind in the order in which it went live.</summary>
static class FrameSteps
{
    public static readonly TickList Animators = new(Step),
        Timelines = new(Step),
        Motion = new(Step);

    static void Step(Component component) => ((IFrameStep)component).Step();

    public static void Reset()
    {
        Animators.Clear();
        Timelines.Clear();
        Motion.Clear();
    }
}
