using Orvane.Flux;

namespace Orvane.Battle;

/// <summary>What lives as long as the battle scene.</summary>
public sealed class BattleInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<BattleStore>().Eager();
        Bind.Single<BattleScreen>().WithInterfaces();
        Bind.Single<BattleAction>();
        Bind.Single<BattlePause>();
        Bind.Single<AutoStop>();
        Bind.Single<BattleTips>();
        Bind.Single<BattleDrama>();
        Bind.Single<BattleUIPointer.Factory>();
    }
}
