using Orvane.Flux;

namespace Orvane.Home;

/// <summary>What the town knows and can do.</summary>
public sealed class HomeInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<HomeStore>().Eager();
        Bind.Single<HomeAction>();
    }
}
