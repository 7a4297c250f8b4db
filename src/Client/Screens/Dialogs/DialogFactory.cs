using Orvane.Manager;

namespace Orvane;

/// <summary>Instantiates dialogs from their templates, injected from the current view's context.</summary>
public sealed class DialogFactory
{
    [Inject]
    Context project = null!;

    readonly List<DialogManifest> manifests = TypeExtensions.ManifestsOf<DialogBase, DialogManifest>();

    public DialogBase Create(string? key)
    {
        var manifest = manifests.Find(one => one.DialogName == key)
            ?? throw new InvalidOperationException($"No dialog is called \"{key}\". Give its class a DialogManifest.");
        var template = ResourceManager.I.LoadAsset<GameObject>(manifest.PrefabPath)
            ?? throw new InvalidOperationException(
                $"{key} has no template at \"{manifest.PrefabPath}\". Register one beside the dialog's class."
            );
        var view = project.Resolve<ViewManager>().CurrentView.Alive()?.GameObject;
        return Context.For(view).Instantiate(template, view, isActive: false).Need<DialogBase>();
    }
}
