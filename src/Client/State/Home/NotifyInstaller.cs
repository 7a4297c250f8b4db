using Orvane.Flux;

namespace Orvane.Home;

/// <summary>The badges of the footer and of the screens share one store, which outlives the menus: a fight or a story ends their scene.</summary>
public sealed class NotifyInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<NotifyStore>().Eager();
        Bind.Single<NotifyAction>();
    }
}
