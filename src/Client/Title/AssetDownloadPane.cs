using System.Collections;
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Title;

using Tips = UI.Tips;

/// <summary>Fetches the base content that is missing, with its progress and tips, and leads into the town.</summary>
[PaneManifest(nameof(AssetDownloadPane), "Title")]
public sealed class AssetDownloadPane : PaneBase<AssetDownloadPane>
{
    const float PAUSE = 0.3f;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public Loading loading = null!;
    public Tips tips = null!;
    LoadingViewHandler? loadingViewHandler;

    /// <summary>Leaving the title withdraws it: a dialog that is closed from outside would give up the battle.</summary>
    readonly SerialDisposable resumeQuestion = new();

    internal static GameObject Build() =>
        Screens.Free<AssetDownloadPane>(p =>
            [
                SafeAreaCanvas.Around(
                    p.tips = Tips.Make().At(Pin.Bottom, 0, 140),
                    p.loading = Loading.Make("大道具を搬入しています").At(Pin.Bottom, 0, 14)
                ),
            ]
        );

    protected override void PanePrepare()
    {
        loadingViewHandler = LoadingViewManager.I.Show(LoadingType.Default);
        loading.GameObject.SetActive(false);
        tips.GameObject.SetActive(false);
        StartTask(Download());
    }

    public override void OnPaneFinished()
    {
        loadingViewHandler?.Dispose();
        resumeQuestion.Disposable = null;
    }

    IEnumerator Download()
    {
        var assets = AssetBundleManager.I;
        var search = assets.FindCacheMissingAssetBundleNames(assets.GetBaseAssetBundleNames());
        yield return search;
        if (search.Result is { Length: > 0 } missing)
        {
            loadingViewHandler?.Dispose();
            loading.GameObject.SetActive(true);
            StartTask(DisplayTips());
            var download = assets.MultiPreloadAsync(missing, false, loading.UpdateRate);
            yield return download;
            if (!download.Result)
            {
                ErrorManager.FatalError(null);
                yield break;
            }
        }

        Log.Info("start: the content is complete");
        bool isReady = false;
        playerDataStore.PreLoadSpritesComplete.Take(1).Subscribe(_ => isReady = true).AddTo(this);
        playerDataAction.PreLoadSprites();
        yield return Wait.Until(() => isReady);
        Log.Info("start: the player's pictures are there");
        if (playerDataStore.QuestResume == null)
        {
            playerDataAction.GetQuestResume();
            yield return Wait.Until(() => playerDataStore.QuestResume != null);
        }

        loadingViewHandler?.Dispose();
        yield return TitleTopView.UntilFree(viewManager);

        LoadingViewManager.I.SetPlayerRank(playerDataStore.PlayerRank.Value);
        if (playerDataStore.QuestResume?.ResumableQuestId is { } questId)
            OpenResumeDialog(questId);
        else
            GoHome(LoadingType.GameStart);
    }

    void GoHome(LoadingType overlayType)
    {
        using var overlay = LoadingViewManager.I.Show(overlayType);
        // The view waits longest for the town's pictures, so they are read while the overlay still closes.
        var town = AssetBundleManager.I.LoadAsync(AssetConstant.HOME_BG_ASSET_BUNDLE);
        overlay.SetOnHiddenCallback(() => town.OnCompleted(handle => handle.Release()));
        viewManager.ChangeView<HomeView>();
    }

    /// <summary>The server still holds a battle: the player goes on with it or gives it up.</summary>
    void OpenResumeDialog(int questId) =>
        resumeQuestion.Disposable = dialogManager
            .OpenDialogByMasterAsObservable("Common_Battle_Confirm", needsButton: true)
            .Subscribe(resumes =>
            {
                if (resumes)
                {
                    using var overlay = LoadingViewManager.I.Show(LoadingType.BattleStart);
                    viewManager.ChangeView<BattleTopView, BattleSceneArgument>(new() { questId = questId, isResume = true });
                    return;
                }
                // Before the requests, whose small sign would otherwise take the place of what covers the change.
                using var cover = LoadingViewManager.I.Show(LoadingType.Pinhole);
                playerDataAction.RetireQuestResume();
                // A festival pays for the rounds that were won.
                playerDataAction.GetPlayerData();
                GoHome(LoadingType.Pinhole);
            });

    IEnumerator DisplayTips()
    {
        while (true)
        {
            bool isRead = false;
            tips.SetMessage(TipsContainer.GetRandomAssetDownload(), () => isRead = true);
            yield return Wait.Until(() => isRead);
            yield return Wait.Seconds(PAUSE);
        }
    }
}
