using System.Collections;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Network;
using R3;
using Vorn;

namespace Orvane.Title;

/// <summary>What follows the touch: terms, versions, master data and manifest, the player, and the way on.</summary>
partial class GameStartPane
{
    IEnumerator GameStart()
    {
        if (!CheckPlayerInheritation())
        {
            OpenPlayerInheritation();
            yield break;
        }
        if (!CheckAgreeTermsOfService())
        {
            OpenTermsOfServiceDialog();
            yield break;
        }
        using (var loading = loadingViewHandler = LoadingViewManager.I.Show(LoadingType.Network))
        {
            StatusResult? status = null;
            var request = new StatusRequest();
            var asked = networkManager
                .Connect(request)
                .OnApplicationError(ErrorManager.FatalApiError)
                .OnSuccess(responses =>
                {
                    status = request.Reply(responses[0]);
                    if (status == null)
                        NetworkManager.ShowUnknownErrorAndReturnToTitle();
                });
            yield return Wait.Until(() => asked.IsCompleted);
            Log.Info("start: the versions are known");
            // Whoever gave up has told the player and is on the way to the title.
            if (status == null)
                yield break;
            if (string.IsNullOrEmpty(status.MasterVersion) || string.IsNullOrEmpty(status.AssetsVersion))
            {
                ShowDownloadFailureAndAbort();
                yield break;
            }

            var master = MasterManager.I.Load(status.MasterVersion);
            var manifest = AssetBundleManager.I.UpdateManifest(status.AssetsVersion);
            yield return master;
            yield return manifest;
            Log.Info("start: master data and manifest are there");
            if (!master.Result || manifest.Result != ManifestLoadStatus.Complete)
            {
                ShowDownloadFailureAndAbort();
                yield break;
            }

            bool isKnown = false;
            playerStore.PlayerLoaded.Take(1).Subscribe(_ => isKnown = true).AddTo(this);
            playerAction.GetPlayer().OnApplicationError(ErrorManager.FatalApiError);
            yield return Wait.Until(() => isKnown);
            // The server keeps its last answers only.
            playerDataAction.AskForLostDraw();
            playerDataAction.SendUnsentParties();
            yield return playerDataAction.GetPlayerData();
            InitializeNotificationManager();
            yield return InitializeIAPManager();

            // A second start in the same process must not decide on the old answer.
            playerDataStore.QuestResume = null;
            playerDataAction.GetQuestResume();
            yield return Wait.Until(() => playerDataStore.QuestResume != null);
            Log.Info("start: the player is loaded");
        }
        yield return TitleTopView.UntilFree(viewManager);
        GoOn();
    }

    static bool CheckPlayerInheritation() => Preferences.Player.GetBool(PlayerPrefsKey.PLAYER_INHERITATION);

    static bool CheckAgreeTermsOfService() => Preferences.Player.GetBool(PlayerPrefsKey.TERMS_OF_SERVICE_AGREED);

    /// <summary>Asks once whether there is an earlier account. Who restores one comes back to the title; who is new goes on.</summary>
    void OpenPlayerInheritation()
    {
        dialogManager.OpenDialog<DataConnectionDialog, DataConnectionDialog.Argument>(
            new()
            {
                onSubmit = async () =>
                {
                    MarkAnswered();
                    await socialAction.Restore(CreateStartButton);
                },
                onCancel = () =>
                {
                    MarkAnswered();
                    StartTask(GameStart());
                },
            }
        );

        static void MarkAnswered()
        {
            Preferences.Player.SetBool(PlayerPrefsKey.PLAYER_INHERITATION, true);
            Preferences.Player.Flush();
        }
    }

    /// <summary>On an iPhone the tutorial explains the permission before the device asks for it.</summary>
    void InitializeNotificationManager()
    {
        if (Machine.Platform != Platform.IPhone || notificationManager.PermissionRequested || !TutorialProgress.IsTutorial())
            notificationManager.Initialize();
    }

    /// <summary>The start goes on however the store answers. Purchases that an earlier run left unconfirmed are delivered now.</summary>
    static IEnumerator InitializeIAPManager()
    {
        var client = SarvelClient.SarvelIAPManager.I!;
        bool hasAnswered = false;
        using var success = client.onStoreInitialized.Subscribe(_ => hasAnswered = true);
        using var failure = client.onStoreInitializeFailed.Subscribe(_ => hasAnswered = true);
        client.InitializeStore(skipProductRestoreForiOS: true);
        yield return Wait.Until(() => hasAnswered);
    }

    void GoOn()
    {
        bool isDownloadNeeded = AssetBundleManager.I.GetDownloadSize(AssetBundleManager.DownloadType.BASE_DOWNLOAD, false) > 0;
        if (TutorialProgress.IsTutorial())
        {
            if (isDownloadNeeded)
                OpenConfirmDownloadBackGroundDialog(EnterTutorial, CreateStartButton);
            else
                EnterTutorial(false);
        }
        else if (isDownloadNeeded)
            question.Disposable = dialogManager
                .OpenDialogAsObservable<AssetDownloadConfirmDialog, Unit, bool>(Unit.Default)
                .Subscribe(_ => OpenDownload());
        else
            OpenDownload();

        void OpenDownload() => PaneManager!.ChangePane<AssetDownloadPane>(showLoadingView: false);
    }

    void OpenTermsOfServiceDialog() =>
        dialogManager.OpenDialog<TermsOfServiceDialog, TermsOfServiceDialog.Argument>(
            new()
            {
                agreeAction = () =>
                {
                    Preferences.Player.SetBool(PlayerPrefsKey.TERMS_OF_SERVICE_AGREED, true);
                    Preferences.Player.Flush();
                    StartTask(GameStart());
                },
                disAgreeAction = CreateStartButton,
            }
        );

    static void ShowDownloadFailureAndAbort() =>
        ErrorManager.FatalError("データの更新に失敗しました。\nタイトルに戻ります。", "ダウンロードエラー");

    /// <summary>Whether the base content is to be fetched while the tutorial plays.</summary>
    void OpenConfirmDownloadBackGroundDialog(Action<bool> onTutorial, Action onCancel) =>
        question.Disposable = ConfirmDownloadBackGroundDialog.Ask(dialogManager, isDownload =>
        {
            if (isDownload)
                onTutorial(true);
            else
                onCancel();
        });

    void EnterTutorial(bool download)
    {
        TutorialBackGroundDownloader.Init(download);
        if (download)
            TutorialBackGroundDownloader.Start();
        using var loading = loadingViewHandler = LoadingViewManager.I.Show(LoadingType.Pinhole);
        // A battle from before would stand in the way of the tutorial's own.
        if (playerDataStore.QuestResume?.ResumableQuestId != null)
            playerDataAction.RetireQuestResume();
        // When the tutorial leads back to the download, this answer is out of date and has to be asked for again.
        playerDataStore.QuestResume = null;
        tutorialManager.NextView();
    }
}
