namespace Orvane;

/// <summary>Instantiates views from their templates, injected from the current scene's context.</summary>
public sealed class ViewFactory
{
    readonly List<ViewManifest> viewManifests = TypeExtensions.ManifestsOf<ViewBase, ViewManifest>();

    ViewManifest ManifestOf(string viewName) =>
        viewManifests.Find(one => one.ViewName == viewName)
        ?? throw new InvalidOperationException($"No view is called \"{viewName}\". Give its class a ViewManifest.");

    /// <summary>Does the first half of <see cref="Create"/> in advance.</summary>
    public void BuildTemplate(string viewName) => Templates.Get(ManifestOf(viewName).PrefabPath);

    public ViewBase Create(string viewName)
    {
        var manifest = ManifestOf(viewName);
        // The scene keeps its views, so a copy would only leave a second tree in memory.
        var template = Templates.Take(manifest.PrefabPath)
            ?? throw new InvalidOperationException(
                $"{viewName} has no template at \"{manifest.PrefabPath}\". Register one beside the view's class."
            );
        return (Scenes.Active.Context ?? Context.Project).Place(template).Need<ViewBase>();
    }
}
