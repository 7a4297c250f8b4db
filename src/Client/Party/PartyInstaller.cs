using Orvane.Flux;

namespace Orvane.Party;

/// <summary>Binds the stores, actions and factories of the party view.</summary>
public sealed class PartyInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<PartyStore>().Eager();
        Bind.Single<PartyAction>();
        Bind.Single<FormationStore>().Eager();
        Bind.Single<FormationAction>();
        Bind.Single<SkillList>();
        Bind.Single<Member.Factory>();
        Bind.Single<PositionButton.Factory>();
    }
}
