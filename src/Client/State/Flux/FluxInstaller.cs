namespace Orvane.Flux;

/// <summary>The one way from the actions to the stores.</summary>
public sealed class FluxInstaller : Installer
{
    protected override void InstallBindings() => Bind.Single<Dispatcher>();
}
