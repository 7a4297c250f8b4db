/*
 * Runs the title from its entrance to the player's touch. PanePrepare resets the logo, the
 * animations and the texts and loads the player; PaneStart then wires the buttons and starts
 * StartAnimation, which needs the logo made before. After the animations a restoration download is
 * offered if bundle names were passed in, and CreateStartButton arms the touch that leads to
 * GameStart. OnPaneFinished takes down the clones, the loading sign and an open question.
 */
using System.Collections;
using Morrowen;
using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.UI;
using R3;

namespace Orvane.Title;

/// <summary>The title with its logo: one touch starts the game.</summary>
[PaneManifest(nameof(GameStartPane), "Title")]
public sealed partial class GameStartPane : PaneBase<GameStartPane, GameStartPane.Argument>
{
    public new sealed class Argument
    {
        /// <summary>
        /// Null and an empty array both mean that nothing is to be restored, and no download dialog
        /// opens.
        /// </summary>
        public string[]? AssetBundlesToRestore;
    }

    [Inject]
    PlayerAction playerAction = null!;

    [Inject]
    PlayerStore playerStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    SocialAction socialAction = null!;

    [Inject]
    InformationAction informationAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    NetworkManager networkManager = null!;

    [Inject]
    NotificationManager notificationManager = null!;

    [Inject]
    TutorialManager tutorialManager = null!;

    public RectTransform contentRect = null!,
        uiRect = null!;
    public TitleLogoAnimation logoAnimationPrefab = null!;
    public TitleTouchButton gameStartButtonPrefab = null!;
    public TitleUIAnimation uiAnimation = null!;
    public StandardButton accountLinkButton = null!,
        informationButton = null!,
        inquiryButton = null!;
    public Text versionText = null!,
        playerIdText = null!;

    /// <summary>
    /// The reference stays after the object is destroyed, so it is read through Alive() before a
    /// replacement is made.
    /// </summary>
    public TitleTouchButton? gameStartButton;
    TitleLogoAnimation? logoAnimation;
    string[]? assetBundlesToRestore;
    /// <summary>
    /// GameStart and EnterTutorial store their sign here too, so that leaving the title closes it
    /// even if their own using block hasn't ended.
    /// </summary>
    LoadingViewHandler? loadingViewHandler;
    IDisposable? playerLoaded;

    /// <summary>What the player is being asked. Leaving the title withdraws it: a dialog that is closed from outside would answer for the player.</summary>
    readonly SerialDisposable question = new();

    protected override void PanePrepare(Argument? argument)
    {
        assetBundlesToRestore = argument?.AssetBundlesToRestore;
        // OnPaneFinished destroys the logo, so a new visit clones it; a second prepare without
        // leaving reuses the one that stands.
        if (!logoAnimation.IsAlive())
        {
            logoAnimation = GameObject.Instantiate(logoAnimationPrefab, contentRect.GameObject);
            logoAnimation.Transform.SetAsFirstSibling();
        }
        logoAnimation.Initialize();
        uiAnimation.Initialize();
        versionText.Value = $"Ver {DeviceInfo.GetVersion()} ({DeviceInfo.GetBuild()})";
        playerIdText.Value = "プレイヤーID：------------";
        // Without this a repeated prepare would leave two subscriptions writing the same text.
        playerLoaded?.Dispose();
        playerLoaded = playerStore
            .PlayerLoaded.Subscribe(_ => playerIdText.Value = $"プレイヤーID：{playerStore.Player.PlayerId.Grouped()}")
            .AddTo(this);
        // Comes after the subscription, so that a player who is loaded during this very call still
        // replaces the dashes.
        playerAction.LoadPlayer();
    }

    public override void PaneStart()
    {
        // No callback here, while the question after the touch passes CreateStartButton: this tap
        // hasn't used up the start button.
        accountLinkButton.OnClick(async () => await socialAction.Restore(null));
        informationButton.OnClick(() => informationAction.OpenInformationDialog(WebAssetDialog.PageType.Information));
        inquiryButton.OnClick(OpenInquiryDialog);
        StartTask(StartAnimation());
        Http.ConnectAhead(GameDefine.Environment.gameServerHost);
    }

    public override void OnPaneFinished()
    {
        logoAnimation?.GameObject.Destroy();
        logoAnimation = null;
        gameStartButton.Alive()?.GameObject.Destroy();
        loadingViewHandler?.Dispose();
        // Assigning null disposes the current subscription but keeps the holder usable. Dispose()
        // would end the holder itself, and each later question would be withdrawn as soon as it
        // was assigned.
        question.Disposable = null;
    }

    IEnumerator StartAnimation()
    {
        yield return logoAnimation!.PlayAnimation();
        yield return uiAnimation.PlayAnimation();
        if (assetBundlesToRestore is { Length: > 0 })
            DownloadRestorationData(assetBundlesToRestore);
        CreateStartButton();
    }

    /// <summary>Arms the title again: each start button answers once.</summary>
    public void CreateStartButton()
    {
        // Declined questions in GameStart come back here with a used button still standing; it
        // goes first, so that only one remains.
        gameStartButton.Alive()?.GameObject.Destroy();
        gameStartButton = GameObject.Instantiate(gameStartButtonPrefab, uiRect.GameObject);
        gameStartButton.Transform.SetAsFirstSibling();
        gameStartButton.OnClick(() => StartTask(GameStart()));
        Log.Info("start: the title can be touched");
    }

    void DownloadRestorationData(string[] names) =>
        question.Disposable = dialogManager
            .OpenDialogAsObservable<DownloadProgressDialog, DownloadProgressDialog.Argument, bool>(
                new() { DownloadType = DownloadProgressDialog.DownloadKind.RESTORATION_DOWNLOAD, AssetBundlesToDownload = names }
            )
            .Subscribe(hasFailed =>
            {
                // True stands for failure here, the reverse of what a dialog's bool might suggest.
                if (hasFailed)
                {
                    ErrorManager.FatalError(null);
                    return;
                }
                // Forgotten only after success; until then the names stay, and the next
                // PanePrepare replaces them with its own argument.
                assetBundlesToRestore = null;
                dialogManager.OpenDialog<DataRestorationCompleteDialog>();
            });

    /// <summary>The support wants to know who asks, even where the game doesn't get further than this.</summary>
    void OpenInquiryDialog()
    {
        Network.Authentication.ClearToken();
        var request = PlayerAction.CreatePlayerRequest();
        // Errors are suppressed because the inquiry opens either way. An ID of 0 stands for an
        // unknown player, whether the request failed or the reply couldn't be read.
        networkManager
            .Connect(request)
            .SetAllErrorSuppression()
            .OnSuccess(responses => informationAction.OpenInquiryDialog(request.Reply(responses[0])?.PlayerId ?? 0))
            .OnApplicationError(_ => informationAction.OpenInquiryDialog(0));
    }
}
