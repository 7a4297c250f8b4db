using Orvane.Flux;

namespace Orvane.Party;

/// <summary>What the party screens know, can do, and make many of.</summary>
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
