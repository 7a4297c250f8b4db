using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Title;

/// <summary>The title: its panes lead from the first touch to the town.</summary>
[ViewManifest(nameof(TitleScene), nameof(TitleTopView), "Title", ClosesErrorDialogs = true)]
public sealed class TitleTopView : ViewBase<TitleTopView, TitleTopView.Argument>
{
    public const string MUSIC = "bgm_100001";

    public new sealed class Argument
    {
        /// <summary>Bundles to fetch again, after the player had them cleared away.</summary>
        public string[]? AssetBundlesToBeRestored;

        /// <summary>The tutorial is over and its download is not.</summary>
        public bool MoveToAssetDownload;
    }

    public StatusCheckPane statusCheckPane = null!;
    bool isApplicationQuitting;

    [Template]
    internal static GameObject Build()
    {
        var check = StatusCheckPane.Build();
        var root = Screens.ViewWithPanes<TitleTopView>(check, GameStartPane.Build(), AssetDownloadPane.Build());
        var scenery = TitleScenery.Build();
        scenery.SetParent(root, false);
        scenery.Transform.SetAsFirstSibling();
        TitleScenery.Pelmet().GameObject.SetParent(root, false);
        root.Need<TitleTopView>().statusCheckPane = check.Need<StatusCheckPane>();
        return root;
    }

    protected override void ViewPrepare(Argument? argument)
    {
        base.ViewPrepare(argument!);
        if (argument == null)
            return;
        statusCheckPane.AssetBundlesToRestore = argument.AssetBundlesToBeRestored;
        statusCheckPane.MoveToAssetDownload = argument.MoveToAssetDownload;
    }

    public override bool IsTappedAnywhere => true;

    public override void ViewStart() => MediaManager.I.PlayBGM(MUSIC);

    /// <summary>
    /// Until no overlay covers the title and the player has answered what he is being asked. The device's question for a permission would
    /// cover the next one; the question whether to quit would be taken away by the next screen.
    /// </summary>
    public static Wait UntilFree(ViewManager views) =>
        Wait.While(() =>
            LoadingViewManager.I.CurrentView.IsAlive()
            || OutsideSheet.IsAnyOpen
            || views.CurrentView.Alive() is TitleTopView { isApplicationQuitting: true }
        );

    /// <summary>One question at a time.</summary>
    public override Action? OnBack() =>
        () =>
        {
            if (isApplicationQuitting)
                return;
            isApplicationQuitting = true;
            dialogManager
                .OpenDialogAsObservable<ApplicationQuitDialog, Unit, bool>(Unit.Default)
                .Subscribe(
                    isQuitting =>
                    {
                        if (isQuitting)
                            GameLoop.End();
                    },
                    _ => isApplicationQuitting = false
                );
        };
}

/// <summary>Only leads on: to the start, or to the download that the tutorial has left unfinished.</summary>
[PaneManifest(nameof(StatusCheckPane), "Title")]
public sealed class StatusCheckPane : PaneBase<StatusCheckPane>
{
    public string[]? AssetBundlesToRestore { get; set; }
    public bool MoveToAssetDownload { get; set; }

    internal static GameObject Build() => Screens.Pane<StatusCheckPane>(_ => []);

    public override void PaneStart()
    {
        if (MoveToAssetDownload)
        {
            // Only once: after an error the title must ask for new versions.
            MoveToAssetDownload = false;
            PaneManager!.ChangePane<AssetDownloadPane>();
            return;
        }
        var argument = new GameStartPane.Argument { AssetBundlesToRestore = AssetBundlesToRestore?.ToArray() };
        AssetBundlesToRestore = null;
        PaneManager!.ChangePane<GameStartPane, GameStartPane.Argument>(argument, showLoadingView: false);
    }
}
