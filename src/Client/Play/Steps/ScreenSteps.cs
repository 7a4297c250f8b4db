using System.Collections;
using Orvane.Manager;

namespace Orvane.Play;

/// <summary>Until a view, pane or dialog of this name is shown and answers touches.</summary>
sealed class ScreenStep(string kind, Func<string?> shown) : Step
{
    public override string Name => kind;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        while (shown() != line.Text(0))
        {
            driver.Waiting = $"the {kind} is {shown() ?? "none"}";
            yield return null;
        }
    }

    static ViewBase? View => Context.Project.TryResolve<ViewManager>()?.StartedView.Alive();

    public static ScreenStep ForViews() => new("view", () => View?.GetType().Name);

    public static ScreenStep ForPanes() => new("pane", () => View?.PaneManager?.StartedPane.Alive()?.GetType().Name);

    public static ScreenStep ForDialogs() =>
        new("dialog", () =>
            Context.Project.TryResolve<DialogManager>()?.CurrentDialog is { HasStarted: true } dialog ? dialog.GetType().Name : null
        );
}

/// <summary>Changes the view: its name, the overlay's kind, and "force".</summary>
sealed class ChangeStep : Step
{
    public override string Name => "change";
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

/// <summary>A fatal error with this message; without one the title follows at once.</summary>
sealed class FatalStep : Step
{
    public override string Name => "fatal";
    public override int Needs => 0;
    public override int Takes => 1;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        ErrorManager.FatalError(line.Text(0) is { Length: > 0 } message ? message : null);
        yield break;
    }
}
