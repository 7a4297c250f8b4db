using Orvane.Manager;

namespace Orvane.UI;

/// <summary>Makes its button change to a view, named in the template by its full class name; or "Back"; or "None".</summary>
public sealed class GoToViewButtonAction : Component
{
    [Inject]
    ViewManager viewManager = null!;

    public string target = "";

    /// <summary>The click action; other components may add to it.</summary>
    public event Action? btnEvent;

    protected override void OnStarted() => Initialize();

    public void Initialize()
    {
        if (target == "" || Get<StandardButton>() is not { } button)
            return;
        btnEvent += ChangeView;
        button.OnClick(() => btnEvent?.Invoke());
    }

    public void ChangeView()
    {
        if (target == "Back")
            BackActionManager.I.Back();
        else if (TypeExtensions.FindScreen<ViewBase>(target) is { } type)
            viewManager.ChangeView(new ViewInfo(type));
    }
}

/// <summary>The same for a pane of its view.</summary>
public sealed class GoToPaneButtonAction : Component
{
    [Inject(Optional = true)]
    PaneManager? paneManager;

    public string target = "";

    protected override void OnStarted()
    {
        if (target != "" && Get<StandardButton>() is { } button)
            button.OnClick(OnClick);
    }

    public void OnClick()
    {
        if (paneManager == null)
            return;
        if (target == "Back")
            BackActionManager.I.Back();
        else if (TypeExtensions.FindScreen<PaneBase>(target) is { } type)
            paneManager.ChangePane(new PaneInfo(type));
    }
}
