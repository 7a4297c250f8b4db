/*
 * Binds the stores, actions, factories and helpers that screens share, each as a single instance
 * in the project context. Startup.Prepare installs it after the managers and the flux installer.
 * The sprite loader and the two player stores are marked eager, the others are not.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Title;

namespace Orvane;

/// <summary>What all screens share.</summary>
public sealed class CommonInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<SpriteLoader>().WithInterfaces().Eager();
        Bind.Single<PlayerDataStore>().Eager();
        Bind.Single<PlayerDataAction>();
        Bind.Single<PlayerStore>().Eager();
        Bind.Single<PlayerAction>();
        Bind.Single<CommonItemHelper>();
        Bind.Single<UICharacter.Factory>();
        Bind.Single<UI.UIPointer.Factory>();
        Bind.Single<UI.ReceiveDialogSelector>();
        Bind.Single<UI.UnlockEffectCommonFactory>();
        Bind.Single<UI.UnlockEffectPaneTopButtonFactory>();
        Bind.Single<SocialAction>();
        Bind.Single<InformationAction>();
        Bind.Single<Gacha.ReviewManager>();
    }
}
