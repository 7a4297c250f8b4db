/*
 * Boots the client in a fixed order: registrations, built-in content and error handling first,
 * then the project context, then the first scene, and the context's services only once that scene
 * is loaded.
 */
using Orvane.Manager;

namespace Orvane;

/// <summary>Brings the client up: settings, contexts, the first scene, and the services that run as long as the process.</summary>
public static class Startup
{
    public static void Begin(string firstScene = "Title")
    {
        Templates.RegisterAll(typeof(Startup).Assembly);
        SceneTemplates.Register();
        BuiltInContent.Install();
        ErrorManager.Initialize();
        ApplicationBootProcess.OnBoot();
        ErrorManager.Aborting += () =>
        {
            // Preloads that fail during this call end with false instead of asking the player to
            // retry.
            AssetBundleManager.I.CancelAll();
            MasterManager.I.CancelAll();
        };
        // The host is read at each call, not fixed here.
        ContentHooks.AssetServerHost = () => GameDefine.Environment.assetServerHost;
        ContentHooks.AskRetry = () => ErrorManager.AskNetworkRetry(NetworkErrorDialog.ErrorType.Download);
        ContentHooks.ReturnToTitle = () => ErrorManager.FatalError(null);

        var project = Context.InstallProject(new ManagerInstaller(), new CommonInstaller());
        Scenes.LoadNow(firstScene);
        ApplicationBootProcess.OnLateBoot();
        InputManager.InputManagerInitialize();
        project.StartServices();
    }
}
