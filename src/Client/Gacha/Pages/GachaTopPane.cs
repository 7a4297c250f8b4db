/*
 * Gets the list of running gachas, shows it as a carousel with its strip of buttons, or shows a
 * notice if there are none. PanePrepare has two ways to ShowPages: the tutorial sets up a dummy
 * list and goes there directly, while a normal visit requests the list and goes there on the
 * store's load event. ShowPages sets isPrepared, which PaneStartDelegate reports, so PaneStart
 * comes after the pages are filled. In the tutorial PaneStart also runs a sequence, whose end
 * leads to the draw or to the next view.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using Orvane.Tutorial;
using Orvane.UI;
using R3;

namespace Orvane.Gacha;

/// <summary>The running gachas as pages, with the buttons of the page in view below them.</summary>
[PaneManifest(nameof(GachaTopPane), "Gacha")]
public sealed class GachaTopPane : PaneBase<GachaTopPane, GachaTopPane.Argument?>
{
    public new sealed class Argument
    {
        public int InitialGachaId;
    }

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    GachaAction gachaAction = null!;

    [Inject]
    GachaStore gachaStore = null!;

    [Inject]
    TutorialManager tutorialManager = null!;

    public GachaPageUI gachaPageUI = null!;
    public GachaScrollRect gachaScrollRect = null!;
    public GameObject gachaNoneObject = null!;

    readonly SerialDisposable listLoading = new();
    TutorialGachaSequence? tutorial;
    bool isPrepared;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.GACHA_TOP;

    internal static GameObject Build() =>
        Screens.Free<GachaTopPane>(p =>
        {
            p.gachaPageUI = GachaPageUI.Build();
            return
            [
                GachaPictures.Scenery("Wall"),
                p.gachaScrollRect = GachaScrollRect.Build(p.gachaPageUI),
                p.gachaPageUI,
                p.gachaNoneObject = Frame
                    .Window("休演中", [Label.Body("いま開催中のガチャはありません。\n次の公演をお待ちください。")])
                    .GameObject,
            ];
        });

    /// <summary>The free draws of the day have come back.</summary>
    protected override void OnNewDay() => PaneManager!.ChangeToPage(gachaStore.ShownGachaId, force: true);

    protected override void PanePrepare(Argument? argument)
    {
        // Cleared on each visit, or the pane could start with the pages of the last one.
        isPrepared = false;
        gachaPageUI.ChangeHomeAction = ShowBackHomeDialog;
        if (TutorialProgress.IsTutorial())
        {
            gachaPageUI.ChangeSkillViewAction = null;
            gachaAction.SetUpTutorialDummyGacha();
            ShowPages(0);
            tutorial = tutorialManager.SetupSequence<TutorialGachaSequence>(GameObject);
            tutorial.Initialize(Footer!);
            return;
        }
        gachaPageUI.ChangeSkillViewAction = () => PaneManager!.ChangePane<GachaStyleDetailsPane>();
        // Subscribed before the request goes out, so that no answer is missed. It runs on each
        // load until OnPaneFinished, so a later load also returns to the argument's gacha.
        listLoading.Disposable = gachaStore.GachaListLoadSubject.Subscribe(_ => ShowPages(argument?.InitialGachaId ?? 0));
        // Without a list isPrepared would stay false and the pane would not start, hence the way
        // back.
        gachaAction.GetGachaList().IfRefusedGoBack(this);
        playerDataAction.GetPlayerStatus();
    }

    void ShowPages(int initialGachaId)
    {
        var gachas = gachaStore.GachaList!.Gachas;
        gachaAction.LoadBackgroundSprite([.. gachas.Select(gacha => GachaPictures.OfPage(gacha.Gacha.GachaId))]);
        bool isAny = gachas.Count > 0;
        gachaNoneObject.SetActive(!isAny);
        gachaPageUI.GameObject.SetActive(isAny);
        // Made active before Initialize, because the carousel drops its subscription when it is
        // disabled.
        gachaScrollRect.GameObject.SetActive(isAny);
        // FindIndex gives -1 for an id that is not in the list, and Math.Max turns that into page
        // 0; a hit at 2 stays 2.
        if (isAny)
            gachaScrollRect.Initialize(gachas, Math.Max(0, gachas.FindIndex(gacha => gacha.Gacha.GachaId == initialGachaId)));
        // Set for an empty list as well, so that the pane opens with the notice.
        isPrepared = true;
    }

    public override bool PaneStartDelegate() => isPrepared;

    public override void PaneStart()
    {
        if (!tutorial.IsAlive())
            return;
        tutorial.TutorialButtton = gachaPageUI.GachaButtonParent.Child(0);
        tutorial.StartSequence(_ => OnTutorialSequenceEnd());
    }

    public override void OnPaneFinished() => listLoading.Disposable = null;

    public void ShowBackHomeDialog() => GachaExits.ShowBackHomeDialog(dialogManager, viewManager);

    /// <summary>The tutorial's first visit draws, the second leads on.</summary>
    void OnTutorialSequenceEnd()
    {
        // Has to be asked before NextSequence moves the progress on.
        if (!TutorialProgress.IsTutorial(TutorialConstant.Sequence.GACHA_1))
        {
            tutorialManager.NextView();
            return;
        }
        // The tutorial draws with the first button of the first gacha, so its list needs at least
        // one of each.
        gachaAction.SetGachaButtonData(gachaStore.GachaList!.Gachas[0].GachaButtons[0].GachaButton, null);
        TutorialProgress.NextSequence();
        PaneManager!.ChangePane<GachaAnimationPane>();
    }
}
