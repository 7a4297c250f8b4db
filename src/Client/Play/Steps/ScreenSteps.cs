using System.Collections;
using Orvane.Manager;

namespace Orvane.Play;

/// <summary>Waits until a screen of this class has started and takes input.</summary>
abstract class ScreenStep : Step
{
    protected abstract Component? Started { get; }

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        while (Started?.GetType().Name is var shown && shown != line.Text(0))
        {
            driver.Waiting = $"the {Name} is {shown ?? "none"}";
            yield return null;
        }
    }
}

sealed class ViewStep : ScreenStep
{
    public override string Name => "view";
    protected override Component? Started => Front.View;
}

sealed class PaneStep : ScreenStep
{
    public override string Name => "pane";
    protected override Component? Started => Front.Pane;
}

sealed class DialogStep : ScreenStep
{
    public override string Name => "dialog";
    protected override Component? Started => Front.Dialog;
}

/// <summary>Calls ChangeView. Arguments: the view, the overlay, and "force".</summary>
sealed class ChangeStep : Step
{
    public override string Name => "change";
    public override bool ForcesScreen => true;
    public override int Takes => 3;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var type = typeof(ViewBase)
            .Assembly.GetTypes()
            .FirstOrDefault(type => type.Name == line.Text(0) && typeof(ViewBase).IsAssignableFrom(type))
            ?? throw new FormatException($"There is no view \"{line.Text(0)}\".");
        if (!Enum.TryParse(line.Text(1, nameof(LoadingType.Freeze)), out LoadingType overlay))
            throw new FormatException(
                $"There is no overlay \"{line.Text(1)}\". Overlays: {string.Join(", ", Enum.GetNames<LoadingType>())}."
            );
        Context.Project.Resolve<ViewManager>().ChangeView(new ViewInfo(type), overlay, line.Text(2) == "force");
        yield break;
    }
}

/// <summary>Raises a fatal error with this message. Without a message the game returns to the title at once.</summary>
sealed class FatalStep : Step
{
    public override string Name => "fatal";
    public override bool ForcesScreen => true;
    public override int Needs => 0;
    public override int Takes => 1;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        ErrorManager.FatalError(line.Text(0) is { Length: > 0 } message ? message : null);
        yield break;
    }
}
