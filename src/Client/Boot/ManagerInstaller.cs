/*
 * Binds the managers to the project context, as the first installer that Startup.Prepare passes.
 * The order of the eager bindings matters, so a new manager belongs after those it relies on.
 */
using Orvane.Manager;
using Orvane.Title;

namespace Orvane;

/// <summary>The managers, in the order in which they start.</summary>
public sealed class ManagerInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<SceneManager>().Eager();
        Bind.Single<ViewFactory>();
        Bind.Single<ViewManager>().Eager();
        Bind.Single<DialogFactory>();
        Bind.Single<DialogManager>().Eager();
        Bind.Single<ErrorScreens>().WithInterfaces();
        // Binds a function instead of an overlay: each call makes a new one.
        Bind.Instance<Func<INetworkOverlay>>(static () => new NetworkOverlay());
        Bind.Single<NetworkManager>().Eager();
        Bind.OnNewObject<NotificationManager>().Eager();
        Bind.Single<TutorialManager>().Eager();
    }
}
