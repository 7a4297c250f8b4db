using Orvane.Manager;

namespace Orvane;

/// <summary>Instantiates views from their templates, injected from the current scene's context.</summary>
public sealed class ViewFactory
{
    readonly List<ViewManifest> viewManifests = TypeExtensions.ManifestsOf<ViewBase, ViewManifest>();

    public ViewBase Create(string viewName)
    {
        var manifest = viewManifests.Find(one => one.ViewName == viewName)
            ?? throw new InvalidOperationException($"No view is called \"{viewName}\". Give its class a ViewManifest.");
        var template = ResourceManager.I.LoadAsset<GameObject>(manifest.PrefabPath)
            ?? throw new InvalidOperationException(
                $"{viewName} has no template at \"{manifest.PrefabPath}\". Register one beside the view's class."
            );
        return (Scenes.Active.Context ?? Context.Project).Instantiate(template).Need<ViewBase>();
    }
}
