/*
 * Shows the styles and bonus items of a draw and then offers another one. PanePrepare builds a
 * hidden cell for each style from the store's result, loads the icons and, outside the tutorial,
 * asks for the player's status. Once the icons are loaded, PaneStart runs PlayAnimation, which
 * reveals the cells in order, turns the duplicates into pieces together and then sets up the retry
 * button. A cell's ChangedThumbnail marks it as a duplicate throughout. After an Ss style the
 * coroutine goes on to wait for a calm moment and calls the review manager.
 */
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Title;
using Orvane.Tutorial;
using Orvane.UI;
using R3;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Gacha;

/// <summary>What a draw has brought: the styles drop in one by one, then the duplicates turn into pieces.</summary>
[PaneManifest(nameof(GachaResultPane), "Gacha")]
public sealed class GachaResultPane : PaneBase<GachaResultPane>
{
    const int COLUMNS = 4;

    /// <summary>So long nobody may have tapped before the review is asked for: the results are what the player wants to see first.</summary>
    const float LOOK = 3;

    sealed record ObtainStyle(GachaDrawStyleIcon icon, int id, LabeledThumbnailWithAnimation thumbnail);

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    GachaStore gachaStore = null!;

    [Inject]
    GachaAction gachaAction = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    LabeledThumbnailWithAnimationFactory rowFactory = null!;

    [Inject]
    StyleThumbnailFactory styleThumbnailFactory = null!;

    [Inject]
    ItemThumbnailFactory itemThumbnailFactory = null!;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    [Inject]
    GachaBonusItem.Factory bonusItemFactory = null!;

    [Inject]
    ReviewManager reviewManager = null!;

    [Inject]
    TutorialManager tutorialManager = null!;

    public RectTransform listParent = null!,
        bonusItemParent = null!;
    public GachaRetryButton retryButton = null!;

    readonly SerialDisposable spriteLoading = new();
    readonly List<ObtainStyle> obtainList = [];
    TutorialGachaResultSequence? tutorial;
    ApiTaskListener? payment;
    bool isSpriteLoaded;

    public override Header.Mode HeaderMode => Header.Mode.None;

    /// <summary>All cells have dropped, all duplicates have turned, and another draw is offered to whoever can pay for it.</summary>
    public bool IsAllShown { get; private set; }

    internal static GameObject Build() =>
        Screens.Free<GachaResultPane>(p =>
            [
                GachaPictures.Scenery("Stage"),
                GachaPictures.Scenery("Proscenium"),
                Frame
                    .Window("ガチャ結果", [p.listParent = Stack.Column(0).Rect, p.bonusItemParent = Stack.Row(Theme.Gap).Rect])
                    .At(Pin.Center, 0, 40),
                p.retryButton = GachaRetryButton.Build().At(Pin.Bottom, 0, 56),
            ]
        );

    protected override void PanePrepare()
    {
        // The result must be in the store before this pane is opened.
        var result = gachaStore.GachaButtonResultList!;
        MediaManager.I.PlayBGM(GachaView.MUSIC);
        isSpriteLoaded = IsAllShown = false;
        SetBonusItem(result.Items);
        CreateIcons(result.Styles);
        spriteLoading.Disposable = gachaStore.StyleSpriteNameListLoadSubject.Subscribe(_ => isSpriteLoaded = true);
        // The names come from obtainList, so CreateIcons has to run first; the subscription above
        // is in place before the load can finish.
        gachaAction.LoadStyleSprite([.. obtainList.Select(cell => GachaPictures.OfStyle(AssetConstant.STYLE_ICON_ASSET_FILE, cell.id))]);

        // Hidden until PlayAnimation is through, so that nobody draws again before seeing the
        // results.
        retryButton.GameObject.SetActive(false);
        if (TutorialProgress.IsTutorial())
        {
            tutorial = tutorialManager.SetupSequence<TutorialGachaResultSequence>(GameObject);
            tutorial.Initialize(Footer!);
            tutorial.TutorialButtton = Footer!.GetBackButtonObject();
            return;
        }
        // PlayAnimation waits for this answer before it offers another draw. The tutorial returns
        // above and does not wait for it.
        payment = playerDataAction.GetPlayerStatus();
        retryButton.ChangeHomeAction = ShowBackHomeDialog;
    }

    public override bool PaneStartDelegate() => isSpriteLoaded;

    public override void PaneStart()
    {
        // Ended only now that the icons are loaded and the results are about to be shown.
        PlayerSetting.I.UnseenDraw.End();
        tutorial.Alive()?.StartSequence(_ => PaneManager!.ChangePane<GachaTopPane>());
        StartTask(PlayAnimation());
    }

    public override Action? OnBack() => () => PaneManager!.ChangeToPage(gachaStore.SelectedGachaId);

    public override void OnPaneFinished()
    {
        spriteLoading.Disposable = null;
        listParent.DestroyChildren();
        bonusItemParent.DestroyChildren();
        obtainList.Clear();
        // PlayAnimation may be in the middle of obtainList, which has just been cleared. Stopped
        // within the same call, it cannot step on through the changed list.
        StopTasks();
    }

    public void ShowBackHomeDialog() => GachaExits.ShowBackHomeDialog(dialogManager, viewManager);

    void SetBonusItem(List<Reward> items)
    {
        // The tutorial keeps the row hidden even if there are items.
        bonusItemParent.GameObject.SetActive(items.Count > 0 && !TutorialProgress.IsTutorial());
        foreach (var item in items)
            bonusItemFactory.Create(item, bonusItemParent);
    }

    /// <summary>In centred rows; ten stand as three, four and three.</summary>
    void CreateIcons(List<StyleReward> styles)
    {
        rowFactory.Initialize(Thumbnails.I.ListItem.LabeledThumbnailWithAnimation);
        styleThumbnailFactory.Initialize(Thumbnails.I.StyleThumbnail128x128);
        itemThumbnailFactory.Initialize(Thumbnails.I.ItemThumbnail128x128);
        // More than four styles start with a row of three, up to four stay in one row. Five stand
        // as three and two, eight as three, four and one.
        int first = styles.Count > COLUMNS ? COLUMNS - 1 : COLUMNS;
        foreach (var styleLine in styles.Skip(first).Chunk(COLUMNS).Prepend([.. styles.Take(first)]))
        {
            var line = Stack.Row(2);
            listParent.With(line);
            // A style without a master row gets no cell, so the ids in obtainList can be looked up
            // later without a null check.
            foreach (var style in styleLine)
                if (StyleContainer.Get(style.StyleId).OrWarn(style.StyleId) is { } master)
                    obtainList.Add(CreateCell(style, master, line.GameObject));
        }
    }

    ObtainStyle CreateCell(StyleReward style, Model.Master.Style master, GameObject line)
    {
        var icon = GameObject.Instantiate(Templates.Get(GachaDrawStyleIcon.PATH)!, line).Need<GachaDrawStyleIcon>();
        icon.SetInfo(false);
        var row = rowFactory.Create(
            place => styleThumbnailFactory.CreateWithMasterData(master, place)!.DetailOnTap(),
            icon.thumbnailParent
        )!;
        // Only a duplicate gets a second thumbnail, the pieces it turns into. PlayAnimation relies
        // on this: null there means the style is new.
        if (!style.NewStyle)
        {
            var pieces = commonItemHelper.ConvertFromRewardType(RewardType.StylePiece, style.StyleId, style.AdditionalStylePieceQuantity);
            row.SetChangedThumbnail(itemThumbnailFactory.Create(pieces)!.DetailOnTap());
        }
        row.InActivateLabel();
        row.Rect.AnchoredPosition = new Vector2(0, -18);
        // Hidden until its turn in PlayAnimation; the icon around it stays and holds the place.
        row.GameObject.SetActive(false);
        return new ObtainStyle(icon, style.StyleId, row);
    }

    IEnumerator PlayAnimation()
    {
        foreach (var (icon, id, row) in obtainList)
        {
            row.GameObject.SetActive(true);
            bool isRare = JudgeRare(id);
            MediaManager.I.PlaySE(isRare ? "se_obtain_rare" : "se_purchase");
            if (isRare)
                row.PlayRareDropAnimation();
            else
                row.PlayNormalDropAnimation();
            // Waits for a point within the drop animation, not for its end, so the label appears
            // while the style lands.
            yield return Wait.Until(() => row.animator.GetCurrentState().NormalizedTime >= CommonConstant.APPEAR_TO_STYLE_NORMALIZE_TIME);
            icon.SetInfo(isNew: row.ChangedThumbnail == null);
            row.PlayStyleGetAnimation();
            yield return Wait.Seconds(CommonConstant.APPEAR_START_INTERVAL);
        }
        yield return Wait.Seconds(CommonConstant.PIECE_CONVERT_START_INTERVAL);
        // The duplicates are picked out by their second thumbnail; a draw of new styles gives an
        // empty list, which passes without a wait.
        yield return StartConvertPiece([.. obtainList.Select(cell => cell.thumbnail).Where(row => row.ChangedThumbnail != null)]);
        if (!TutorialProgress.IsTutorial())
        {
            yield return Wait.Until(() => payment!.IsCompleted);
            // The last taps were for the styles, not for another draw.
            yield return TapPause.Await();
            // Without a button in the store the retry button stays hidden.
            if (gachaStore.GachaButton is { } button)
                retryButton.Initialize(button);
        }
        // Set after the retry button, so that whoever waits for it finds the screen complete.
        IsAllShown = true;
        // The review is for a draw with at least one Ss style, outside the tutorial; S does not
        // count here, although JudgeRare gives it the rare drop.
        if (TutorialProgress.IsTutorial() || !obtainList.Exists(cell => RarityOf(cell.id) == Rarity.Ss))
            yield break;
        // Waits until no dialog is open, then for a pause of 3 seconds without taps, 9 at the
        // longest. If a dialog has opened meanwhile, such as a style's details, it starts over.
        do
        {
            yield return Wait.Until(() => dialogManager.CurrentDialog == null);
            yield return TapPause.Await(LOOK, longest: 3 * LOOK);
        } while (dialogManager.CurrentDialog != null);
        reviewManager.Remind();
    }

    static IEnumerator StartConvertPiece(List<LabeledThumbnailWithAnimation> rows)
    {
        rows.ForEach(row => row.PlayChangePieceAnimation());
        // The rows turn together, and the slowest decides when they go on. TrueForAll is true for
        // an empty list.
        yield return Wait.Until(() =>
            rows.TrueForAll(row => row.animator.GetCurrentState().NormalizedTime >= CommonConstant.PIECE_CONVERT_NORMALIZE_TIME)
        );
        rows.ForEach(row => row.PlayStyleGetAnimation());
    }

    static bool JudgeRare(int id) => RarityOf(id) is Rarity.S or Rarity.Ss;

    /// <summary>
    /// Needs an id with a master row, which CreateIcons has made sure of for the ids in obtainList.
    /// </summary>
    static Rarity RarityOf(int id) => StyleContainer.Get(id)!.rarity;

    public void PrepareArgumentForDebug(Action<Unit> callback)
    {
        gachaAction.SetUpTutorialDummyGachaResult();
        // Takes the first button found in the gachas, so a list with at least one button must be
        // in the store by now.
        gachaAction.SetGachaButtonData(gachaStore.GachaList!.Gachas.SelectMany(gacha => gacha.GachaButtons).First().GachaButton, null);
        callback(default);
    }
}
