using System.Collections;
using Orvane.Manager;
using Orvane.Model.Api;
using R3;

namespace Orvane.Storyloom;

/// <summary>Which story the view plays, and what follows it.</summary>
public sealed class ViewArgument
{
    /// <summary>Two parts joined by "-".</summary>
    public string script = "";

    /// <summary>Runs once when the story has been read or skipped, before the rewards.</summary>
    public Action? SeenCallback;

    /// <summary>Runs once after the rewards, and changes the view.</summary>
    public Action? FinishCallback;
    public List<Reward>? Rewards;

    /// <summary>Shown instead of Rewards.</summary>
    public List<Model.Master.StyleEpisodeBase.Reward>? StyleEpisodeRewards;

    /// <summary>The rewards came before, when the story was cut off.</summary>
    public bool IsPaid;
}

/// <summary>Plays one story outside a battle. The stage is the engine's; the view only prepares its sounds and starts it.</summary>
[ViewManifest(nameof(StoryloomScene), nameof(StoryloomView), "Storyloom")]
public sealed class StoryloomView : ViewBase<StoryloomView, ViewArgument>
{
    static readonly string[] cueSheets = ["se_episode_common", "se_menu_common"];

    [Inject]
    StoryloomEngineStarter starter = null!;

    bool isLoaded;
    bool isSoundLoaded;
    StoryloomLoadDot? loadDotData;

    // No canvas: dialogs stand below the view, and only an outermost canvas can choose its camera.
    [Template]
    static GameObject Build() => new GameObject(nameof(StoryloomView)).Add<StoryloomView>().GameObject;

    /// <summary>The story removes it, once its first picture is shown.</summary>
    public override bool EndsDummyView => false;

    public override Action? OnBack() => () => StoryloomEngine.I?.OpenSkipDialog();

    protected override void ViewPrepare(ViewArgument argument)
    {
        base.ViewPrepare(argument);
        isLoaded = isSoundLoaded = false;
        RunTied(Prepare());
    }

    IEnumerator Prepare()
    {
        yield return MediaManager.I.PreloadCueSheets(cueSheets);
        yield return AssetBundleManager.I.DownloadPreloadAssetBundles([DotAnimationLoadingView.FIGURES_BUNDLE]);
        MediaManager.I.LoadCueSheets(cueSheets, () => isSoundLoaded = true).AddTo(this);
        AssetBundleManager.I.Take<StoryloomLoadDotList>(
            this,
            DotAnimationLoadingView.FIGURES_BUNDLE,
            DotAnimationLoadingView.FIGURES,
            list =>
            {
                if (list?.storyloomLoadDotList is { Count: > 0 } figures)
                    loadDotData = figures[Randomness.Range(0, figures.Count)];
                isLoaded = true;
            }
        );
    }

    protected override bool ViewStartDelegate() => isLoaded && isSoundLoaded;

    public override void ViewStart()
    {
        base.ViewStart();
        if (Argument == null)
            return;
        starter.Start(
            Argument.script,
            new StoryloomArgument
            {
                Rewards = Argument.StyleEpisodeRewards?.ConvertAll(one => new Reward(one.type, one.id, one.quantity)) ?? Argument.Rewards,
                IsPaid = Argument.IsPaid,
                SeenCallback = Argument.SeenCallback,
                FinishCallback = Argument.FinishCallback,
                LoadDotData = loadDotData,
            }
        );
    }

    public override void OnViewFinished()
    {
        base.OnViewFinished();
        // After a fatal error the story must not end by itself and lead away from the title.
        StoryloomEngine.I?.Abandon();
        // The scene stays when another story follows.
        StoryloomEngine.I?.StoryloomRoot.Alive()?.GameObject.Destroy();
        MediaManager.I.UnloadCueSheet(cueSheets);
    }

    public override void PrepareArgumentForDebug(Action<ViewArgument> callback) => callback(ThenHome("demo-0"));

    /// <summary>A story by itself, after which the town follows.</summary>
    public static ViewArgument ThenHome(string script) =>
        new() { script = script, FinishCallback = () => Context.Project.Resolve<ViewManager>().ChangeView<Home.HomeView>() };
}
