/*
 * Plays the title's entrance, waits for a touch and, during the tutorial, asks for the player's
 * name before handing over to TutorialManager. ViewPrepare has to run first, since Show uses the
 * logo and the button that it creates. ViewStart starts the music and Show, which takes its steps
 * strictly in turn.
 */
using System.Collections;
using Orvane.Home;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Title;

/// <summary>The title as the tutorial shows it, once the story has begun.</summary>
[ViewManifest(nameof(TitleScene), nameof(TitleLogoView), "Title")]
public sealed class TitleLogoView : ViewBase<TitleLogoView>
{
    [Inject]
    TutorialManager tutorialManager = null!;

    public RectTransform contentRect = null!,
        uiRect = null!;
    public TitleLogoAnimation logoAnimationPrefab = null!;
    public TitleTouchButton gameStartButtonPrefab = null!;
    public TitleUIAnimation uiAnimation = null!;

    public TitleTouchButton? gameStartButton;
    TitleLogoAnimation? logoAnimation;

    /// <summary>
    /// Content stands between the scenery and the pelmet, and the logo is cloned into it, so this
    /// order decides what lies before and behind the logo.
    /// </summary>
    [Template]
    static GameObject Build() =>
        Screens.Free<TitleLogoView>(v =>
            [
                TitleScenery.Build(),
                v.contentRect = UI.Stack.Free("Content").Filling(),
                TitleScenery.Pelmet(),
                v.uiRect = UI.Stack.Free("Ui", v.uiAnimation = TitleUIAnimation.Make()).Filling(),
                TitleLogoAnimation.Prefab(out v.logoAnimationPrefab),
                TitleTouchButton.Prefab(out v.gameStartButtonPrefab),
            ]
        );

    public override Action? OnBack() => null;

    protected override void ViewPrepare()
    {
        // The logo is kept between visits and only rewound by Initialize below, unlike the button,
        // which is made anew.
        if (logoAnimation == null)
        {
            logoAnimation = GameObject.Instantiate(logoAnimationPrefab, contentRect.GameObject);
            logoAnimation.Transform.SetAsFirstSibling();
        }
        // It answers once, and a touch that lies on it while it is armed again would go to the last visit.
        gameStartButton.Alive()?.GameObject.Destroy();
        gameStartButton = GameObject.Instantiate(gameStartButtonPrefab, uiRect.GameObject);
        gameStartButton.Transform.SetAsFirstSibling();
        logoAnimation.Initialize();
        uiAnimation.Initialize();
    }

    public override void ViewStart()
    {
        MediaManager.I.PlayBGM(TitleTopView.MUSIC);
        StartTask(Show());
    }

    IEnumerator Show()
    {
        yield return logoAnimation!.PlayAnimation();
        yield return uiAnimation.PlayAnimation();
        bool isClicked = false;
        // Attached only now, so a touch during the animations doesn't count. The flag is local, so
        // each run of Show waits for its own touch.
        gameStartButton!.OnClick(() => isClicked = true, TutorialProgress.IsTutorial() ? "タップして名乗る" : null);
        yield return Wait.Until(() => isClicked);
        if (!TutorialProgress.IsTutorial())
            yield break;
        bool isNamed = false;
        // The dialog's values are ignored: the second handler runs when the stream completes, and
        // only that ends the wait.
        dialogManager
            .OpenDialogAsObservable<PlayerNameDialog, TextInputDialog.Argument, bool>(new() { OKOnly = true })
            .Subscribe(_ => { }, _ => isNamed = true)
            .AddTo(this);
        yield return Wait.Until(() => isNamed);
        tutorialManager.NextView();
    }
}
