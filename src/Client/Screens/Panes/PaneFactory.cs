using Orvane.Manager;

namespace Orvane;

/// <summary>Instantiates the panes that a view's installer lists, when they are not placed in the view already.</summary>
public sealed class PaneFactory
{
    [Inject]
    Context container = null!;

    [Inject]
    PaneBase[] panes = null!;

    public PaneBase Create(string paneName)
    {
        var manifest = panes.Select(pane => pane.GetType().GetAttribute<PaneManifest>()).FirstOrDefault(one => one?.PaneName == paneName)
            ?? throw new InvalidOperationException($"{ViewName} has no pane \"{paneName}\". Add it to the panes in {ViewName}.Build.");
        var template = ResourceManager.I.LoadAsset<GameObject>(manifest.PrefabPath)
            ?? throw new InvalidOperationException(
                $"{paneName} has no template at \"{manifest.PrefabPath}\". Register one beside the pane's class."
            );
        return container.Instantiate(template, container.Holder).Need<PaneBase>();
    }

    string ViewName => container.Holder?.Get<ViewBase>()?.GetType().Name ?? "The view";
}

/// <summary>Binds a view's panes and its pane manager.</summary>
public sealed class PaneInstaller : Installer
{
    public List<PaneBase> Panes = [];

    protected override void InstallBindings()
    {
        Bind.Single<PaneFactory>();
        foreach (var pane in Panes)
            Bind.From(_ => pane).OnlyFor<PaneFactory>();
        Bind.Single<PaneManager>().WithInterfaces();
    }
}
