using Orvane.Flux;

namespace Orvane.Home;

/// <summary>Bound in the menus' scene, because both the town and the quest map open the missions.</summary>
public sealed class MissionInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<MissionStore>().Eager();
        Bind.Single<MissionAction>();
        Bind.Single<MissionItemFactory>();
    }
}
