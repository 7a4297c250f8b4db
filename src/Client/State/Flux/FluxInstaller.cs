namespace Orvane.Flux;

/// <summary>Binds the process-wide dispatcher.</summary>
public sealed class FluxInstaller : Installer
{
    protected override void InstallBindings() => Bind.Single<Dispatcher>();
}
