/*
 * Shows a gacha's details in tabs for its pickup styles, its rates and a web page of notes.
 * PanePrepare reads the selected gacha from the store and wires the controls; then it uses decks
 * that are already loaded, or requests them and waits for the store's signal. Both ways lead to
 * InitializeGachaDetails, which fills the tabs and marks the pane as ready. The style list and the
 * pickup index are shared by the scroll view, the buttons and the labels, so they have to match.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Gacha;

/// <summary>The details of the gacha in view, as tabs: its pickup styles, its rates and its notes.</summary>
[PaneManifest(nameof(GachaStyleDetailsPane), "Gacha")]
public sealed class GachaStyleDetailsPane : PaneBase<GachaStyleDetailsPane>
{
    [Inject]
    GachaAction gachaAction = null!;

    [Inject]
    GachaStore gachaStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    /// <summary>
    /// Kept because one of the two is selected by code; the notes tab needs no field.
    /// </summary>
    public Tab pickupTab = null!,
        rateTab = null!;
    public GameObject pickupStyleContent = null!;
    public PickupScrollRect scrollRect = null!;
    public StyleName styleName = null!;
    public GachaTapButtion gachaTapButtion = null!;
    public StandardButton styleDetailsButton = null!,
        StyleTrialButton = null!;
    public GachaEmissionRate gachaEmissionRate = null!;
    public WebViewUIBind detailsWebView = null!;

    /// <summary>
    /// Subscriptions of one showing of the pane, cleared when it finishes.
    /// </summary>
    readonly CompositeDisposable disposables = [];
    /// <summary>
    /// In the same order as the scroll view, whose current index is used directly as an index here.
    /// </summary>
    List<StyledCharacter> styleList = [];
    /// <summary>
    /// Both outlive a single showing, which lets the pane return to the pickup last viewed if the
    /// gacha is still the same.
    /// </summary>
    int gachaId,
        pickupStyleIndex;
    bool isSetup;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.GACHA_DETAIL;

    internal static GameObject Build() =>
        Screens.Page<GachaStyleDetailsPane>(p =>
        {
            var pickups = Stack.Column(
                Theme.NarrowGap,
                (p.scrollRect = PickupScrollRect.Build()).Growing(),
                p.styleName = StyleName.Build(640),
                p.gachaTapButtion = GachaTapButtion.Build(),
                Stack.Shared(
                    Theme.Gap,
                    p.styleDetailsButton = Buttons.Plain("スタイル詳細"),
                    p.StyleTrialButton = Buttons.Main("技をためす")
                )
            );
            p.detailsWebView = GameObject.Ui("WebView").Add<WebPanel>().GameObject.Add<WebViewUIBind>();
            p.pickupStyleContent = Sheet(pickups);
            var book = Tabs.Book(
                p.pickupTab = Tabs.Tab("ピックアップ", p.pickupStyleContent),
                p.rateTab = Tabs.Tab("提供割合", Sheet(p.gachaEmissionRate = GachaEmissionRate.Build())),
                Tabs.Tab("注意事項", Sheet(p.detailsWebView))
            );
            return [GachaPictures.Scenery("Wall"), book.Growing()];

            static GameObject Sheet(Component content)
            {
                // Content that has a size fitter must not shrink to its own size here, as it fills
                // the sheet; content without one is left alone.
                content.Get<SizeFitter>()?.Enabled = false;
                return Skin.Panel.Make(Frame.Pattern(), content.Filling(24, 20, 24, 18)).Growing().GameObject;
            }
        });

    protected override void PanePrepare()
    {
        // Cleared before anything else, because decks that are already loaded set it to true
        // within this same call.
        isSetup = false;
        var gacha = gachaStore.GachaList!.Gachas[gachaStore.GachaIndex].Gacha;
        // Compared before gachaId is overwritten. The same gacha keeps its pickup index; another
        // one starts at 0, as the old index could lie beyond its list.
        if (gacha.GachaId != gachaId)
            pickupStyleIndex = 0;
        gachaId = gacha.GachaId;
        // The index is read at the press, so the dialog opens for the style then in view.
        styleDetailsButton.OnClick(() =>
            dialogManager.OpenDialog<StyleDetailDialog, StyleDetailDialog.Argument>(
                new() { StyledCharacterList = [styleList[scrollRect.CurrentIndex]] }
            )
        );
        StyleTrialButton.OnClick(() => GachaSkillDetailPane.Open(PaneManager!, styleList[scrollRect.CurrentIndex]));
        scrollRect.OnScrollStartAsObservable().Subscribe(InitializeStyleContents).AddTo(disposables);
        // Subscribed before the request below, so that the answer cannot arrive unheard.
        gachaStore.GachaDeckDictionaryLoadSubject.Subscribe(InitializeGachaDetails).AddTo(disposables);
        if (gachaStore.GachaDeckDictionary.ContainsKey(gachaId))
            InitializeGachaDetails(gachaId);
        else
            gachaAction.GetGachaDeckList(gachaId, gacha.GachaVersion ?? 0).IfRefusedGoBack(this);
    }

    /// <summary>
    /// Stays false until the decks have arrived and the tabs are filled.
    /// </summary>
    public override bool PaneStartDelegate() => isSetup;

    /// <summary>
    /// The parameter hides the field: decks and web address both follow the id passed in, which
    /// must already be in the store's dictionary.
    /// </summary>
    void InitializeGachaDetails(int gachaId)
    {
        var decks = gachaStore.GachaDeckDictionary[gachaId];
        SetPickUpCardsInfo(GetPickUpCards(decks));
        bool hasPickup = styleList.Count > 0;
        // Shown again first, since an earlier gacha may have hidden it. Without pickups the rate
        // tab is selected before this one is hidden, so the page does not open on a hidden tab.
        pickupTab.GameObject.SetActive(true);
        (hasPickup ? pickupTab : rateTab).SelectSilently();
        pickupTab.GameObject.SetActive(hasPickup);
        // With an empty list there is no style to show, and reading the one at the index would
        // throw.
        if (hasPickup)
        {
            scrollRect.Initialize(styleList, pickupStyleIndex);
            InitializeStyleContents(pickupStyleIndex);
        }
        gachaEmissionRate.Initialize(decks);
        // Undoes the hiding in OnPaneFinished.
        detailsWebView.GameObject.SetActive(true);
        detailsWebView.SetUrl($"{GameDefine.Environment.informationServerHost}/info/gacha_detail/{gachaId}");
        isSetup = true;
    }

    /// <summary>A web page lies above all that the game draws, so it hides for dialogs and for a change of screen.</summary>
    protected override void OnUpdate() =>
        detailsWebView.Enabled = PaneManager!.StartedPane == this && Need<Canvas>().Enabled && dialogManager.CurrentDialog == null;

    /// <summary>
    /// Joins the pickup cards of all decks, with null parts counting as empty. The sort is stable,
    /// so among equal priorities guaranteed cards come before ordinary ones, and earlier steps
    /// before later ones. A style found in several decks appears several times here.
    /// </summary>
    internal static List<GachaDeckCard> GetPickUpCards(GachaDeckList decks)
    {
        GachaDeckInfo?[] parts =
        [
            decks.NotStepUp?.Kakutei,
            decks.NotStepUp?.NotKakutei,
            .. (decks.StepUp ?? []).SelectMany(step => new[] { step.Kakutei, step.NotKakutei }),
        ];
        return
        [
            .. parts.SelectMany(part => part?.Cards ?? []).Where(card => card.IsPickup).OrderByDescending(card => card.DisplayPriority),
        ];
    }

    /// <summary>
    /// Keeps the first card of each style, so the order by priority holds: ids 7, 3, 7 become 7, 3.
    /// Ids without a master entry are dropped.
    /// </summary>
    void SetPickUpCardsInfo(List<GachaDeckCard> cards) =>
        styleList = [
            .. cards
                .Select(card => card.StyleId)
                .Distinct()
                .Select(id => StyleContainer.Get(id).OrWarn(id))
                .OfType<Model.Master.Style>()
                .Select(Unowned),
        ];

    /// <summary>The style at its first level, on a character that has not grown.</summary>
    internal static StyledCharacter Unowned(Model.Master.Style style) =>
        new(
            new Model.Character(CharacterContainer.Get(style.character_id)!, new CharacterDetail(style.character_id)),
            new Model.Style(style, StyleDetail.NewMinLevelStyle(style.id))
        );

    /// <summary>
    /// Called for the first style and whenever the scroll view reports a new index. It remembers
    /// the index for the next showing and must get one within styleList.
    /// </summary>
    void InitializeStyleContents(int index)
    {
        pickupStyleIndex = index;
        styleName.Initialize(styleList[index].Style.MasterStyle);
        gachaTapButtion.Initialize(styleList[index]);
    }

    public override Action? OnBack() => ChangeTopPane;

    /// <summary>
    /// Going back forgets the pickup position, so the same gacha opens at its first style next
    /// time; leaving for another pane, such as the skill trial, keeps it.
    /// </summary>
    void ChangeTopPane()
    {
        pickupStyleIndex = 0;
        PaneManager!.ChangeToPage(gachaId);
    }

    public override void OnPaneFinished()
    {
        // Clear, not Dispose: a disposed CompositeDisposable would at once dispose whatever the
        // next PanePrepare adds.
        disposables.Clear();
        detailsWebView.GameObject.SetActive(false);
    }
}
