using System.Collections;

namespace Orvane.Play;

/// <summary>What a script may ask for. A step yields until it can be done; the driver ends it when that takes too long.</summary>
public abstract class Step
{
    /// <summary>Every step there is. A new one is added here.</summary>
    public static readonly List<Step> All =
    [
        new TapStep(),
        new HoldStep(),
        new DragStep(),
        new WheelStep(),
        new TypeStep(),
        new BackStep(),
        new SeeStep(),
        new UnseenStep(),
        new SameStep(),
        new HearStep(),
        new ShotStep(),
        new OpenStep(),
        new FramesStep(),
        new TreeStep(),
        new CostStep(),
        ScreenStep.ForViews(),
        ScreenStep.ForPanes(),
        ScreenStep.ForDialogs(),
        new ChangeStep(),
        new FatalStep(),
    ];

    /// <summary>The line's first word.</summary>
    public abstract string Name { get; }

    /// <summary>How many words must follow, and how many may; one more is the limit in seconds.</summary>
    public virtual int Needs => 1;
    public virtual int Takes => Needs;

    /// <summary>Notes in the driver what it waits for.</summary>
    public abstract IEnumerator Run(ScriptLine line, Driver driver);
}
