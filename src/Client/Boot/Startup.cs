using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;
using Orvane.Title;
using Orvane.UI;

namespace Orvane;

/// <summary>Brings the client up: settings, contexts, the first scene, and the services that run as long as the process.</summary>
public static class Startup
{
    static ViewManager Views => Context.Project.Resolve<ViewManager>();
    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();

    /// <summary>Compiles the client in the background, while the player looks at the logo and the title.</summary>
    public static Task WarmUp() =>
        Engine.WarmUp.Start(typeof(Startup).Assembly, typeof(Vorn.AssetBundleDef).Assembly, typeof(Model.Master.Tables).Assembly);

    /// <summary>Finds the templates; may run on a worker.</summary>
    public static void RegisterTemplates() => Templates.RegisterAll(typeof(Startup).Assembly);

    /// <summary>
    /// The part of <see cref="Begin"/> that needs neither a server nor its settings, for a caller that is still waiting for them.
    /// </summary>
    public static SceneLoad Prepare()
    {
        RegisterTemplates();
        SceneBase.RegisterAll();
        BuiltInContent.Install();
        // First, since its pictures are decoded meanwhile.
        var title = Scenes.BuildNow("Title");
        ErrorManager.Initialize();
        ApplicationBootProcess.OnBoot();
        ErrorManager.Aborting += () =>
        {
            AssetBundleManager.I.CancelAll();
            MasterManager.I.CancelAll();
        };
        WebPanel.MayOpen = GameDefine.IsOwnPage;
        ContentHooks.AssetServerHost = () => GameDefine.Environment.assetServerHost;
        ContentHooks.AskRetry = () => ErrorManager.AskNetworkRetry(ErrorType.Download);
        ContentHooks.ReturnToTitle = () => ErrorManager.FatalError(null);
        StandardButton.PlaySE = static name =>
        {
            // A press doesn't create the media manager, which comes with the first content.
            if (MediaManager.Exists)
                MediaManager.I.PlaySE(name);
        };

        Finder.Fronts.AddRange([
            () => Dialogs.CurrentDialog,
            () => Views.CurrentView.Alive()?.PaneManager?.CurrentPane.Alive(),
            () => Views.CurrentView.Alive(),
        ]);
        Finder.Obstacles.Add(() => Dialogs.CurrentDialog is { TakesTouches: false } dialog ? $"{dialog.Name} is not open yet" : null);

        var project = Context.InstallProject(
            new ManagerInstaller(),
            new FluxInstaller(),
            new CommonInstaller(),
            new NotifyInstaller(),
            new IAPInstaller()
        );
        GameDefine.OpenStore = () => project.Resolve<InformationAction>().OpenInformationDialog(WebAssetDialog.PageType.Store);
        return title;
    }

    /// <param name="title">From <see cref="Prepare"/>, when the caller had time for it.</param>
    public static void Begin(SceneLoad? title = null)
    {
        title ??= Prepare();
        GameDefine.Load();
        Scenes.Show(title);
        ApplicationBootProcess.OnLateBoot();
        InputManager.InputManagerInitialize();
        MediaManager.MediaManagerInitialize();
        Context.Project.StartServices();
    }
}
