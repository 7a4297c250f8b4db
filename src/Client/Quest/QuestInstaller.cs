/*
 * Makes the quest view's parts available for injection. AddTo builds the three managers as scene
 * objects, and InstallBindings hands out these same instances along with the store, the action and
 * the button factories.
 */
using Orvane.Flux;
using Orvane.Quest;

namespace Orvane;

/// <summary>The quest view's store, action, managers and factories.</summary>
public sealed class QuestInstaller : Installer
{
    public QuestMapManager mapManager = null!;
    public QuestCharaManager charaManager = null!;
    public QuestBackgroundManager backgroundManager = null!;

    internal static QuestInstaller AddTo(GameObject view)
    {
        var installer = view.Add<QuestInstaller>();
        installer.mapManager = QuestMapManager.Build();
        installer.charaManager = QuestCharaManager.Build();
        // Built last because it takes the character manager as an argument.
        installer.backgroundManager = QuestBackgroundManager.Build(installer.charaManager);
        return installer;
    }

    protected override void InstallBindings()
    {
        Bind.Single<QuestStore>().Eager();
        Bind.Single<QuestAction>();
        // The lambdas read the fields when a manager is asked for, not when it is bound, so AddTo
        // must have filled them before the first request.
        Bind.From(_ => mapManager);
        Bind.From(_ => charaManager);
        Bind.From(_ => backgroundManager);
        Bind.Single<AreaSymbol.Factory>();
        Bind.Single<QuestAreaSelectButton.Factory>();
        Bind.Single<QuestBannerBattleButton.Factory>();
        Bind.Single<QuestBannerStoryButton.Factory>();
        Bind.Single<QuestBannerBattleFesButton.Factory>();
        Bind.Single<QuestBannerTrialButton.Factory>();
    }
}
