using Orvane.Flux;

namespace Orvane.Home;

/// <summary>Binds the stores, actions and factories of the home view.</summary>
public sealed class HomeInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<HomeStore>().Eager();
        Bind.Single<HomeAction>();
        Bind.Single<LoginBonusSequence>();
        Bind.Single<PresentItem.Factory>();
        Bind.Single<ItemListContent.Factory>();
        // Only the migration needs them here; the quest view binds its own.
        if (PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock)
        {
            Bind.Single<QuestStore>().Eager();
            Bind.Single<QuestAction>();
        }
    }
}
