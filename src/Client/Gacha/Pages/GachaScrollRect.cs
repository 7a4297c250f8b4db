/*
 * Ties the gacha carousel to the store and to the strip of buttons, and puts the pictures on its
 * pages. Build makes the carousel and links it to the strip; Initialize then hands over the list
 * and the first page, and follows CurrentIndex until the object is disabled. The handlers fill a
 * page when it is set up, hide the strip when a drag begins and show it again if no page was
 * turned. GachaPage looks its gacha up in the store by index, so the store's list and the one
 * given to Initialize must have the same order.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Gacha;

/// <summary>Fills the carousel's pages, and keeps the store and the strip on the page in view.</summary>
public sealed class GachaScrollRect : Component, IInitializePageHandler, IBeginPageScrollHandler, IBeginPageDragHandler, IFadePageHandler
{
    [Inject]
    GachaAction gachaAction = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    public FadableScrollRect scrollRect = null!;
    public GachaPageUI gachaPageUi = null!;

    readonly SerialDisposable pageChanges = new();
    List<AugmentedGacha> list = [];
    OrderedSubject<int>? scrollStarts;

    /// <summary>The page on which the carousel came to rest last.</summary>
    int index;

    internal static GachaScrollRect Build(GachaPageUI strip)
    {
        var carousel = Pages.Make<FadableScrollRect>(GachaPage.Build()).At(Pin.Center, 0, 83);
        carousel.arrowL!.At(Pin.Left, 10);
        carousel.arrowR!.At(Pin.Right, 10);
        carousel.pager!.At(Pin.Bottom, 0, 182);
        var handler = carousel.GameObject.Add<GachaScrollRect>();
        handler.scrollRect = carousel;
        handler.gachaPageUi = strip;
        return handler;
    }

    public void Initialize(List<AugmentedGacha> list, int index)
    {
        // The old subscription goes first, or scrollRect.Initialize could report its index to an
        // observer that still belongs to the last list.
        pageChanges.Disposable = null;
        this.list = list;
        scrollRect.Initialize(list.Count, index);
        // previous holds the page being left: a turn from 2 to 3 stores index 3, hands 2 to
        // SetGachaUI and keeps 3 for the next turn.
        int previous = this.index = index;
        pageChanges.Disposable = scrollRect.CurrentIndex.Subscribe(current =>
        {
            gachaAction.SetGachaIndex(current);
            gachaPageUi.SetGachaUI(previous);
            previous = current;
            if (!TutorialProgress.IsTutorial())
                notifyAction.CheckGachaList(list[current].Gacha.GachaId);
        });
    }

    /// <summary>
    /// Nothing here subscribes again on enabling, so Initialize has to run after the object has
    /// been made active.
    /// </summary>
    protected override void OnDisabled() => pageChanges.Disposable = null;

    /// <summary>
    /// Made on the first request; until then OnBeginPageScroll drops its events.
    /// </summary>
    public Observable<int> OnScrollStartAsObservable() => scrollStarts ??= new();

    public void OnInitializePage(ScrollablePage page)
    {
        // A page past the end of the list is left as it is: with three gachas, indices 0 to 2 are
        // filled.
        if (page.Index < list.Count)
            page.Content.Need<GachaPage>().Initialize(page.Index);
    }

    public void OnBeginPageScroll(ScrollablePage page) => scrollStarts?.OnNext(page.Index);

    public void OnPageFade(ScrollablePage page, float value) => page.Content.Need<GachaPage>().Fade(value);

    public void OnBeginPageDrag() => gachaPageUi.SetActive(false);

    /// <summary>A turn has rebuilt the strip already; a drag that springs back shows the old one again.</summary>
    public void OnFadeFinished()
    {
        if (index == scrollRect.CurrentIndex.Value)
            gachaPageUi.SetActive(true);
        index = scrollRect.CurrentIndex.Value;
    }
}

/// <summary>The picture of one gacha.</summary>
public sealed class GachaPage : Component
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    GachaStore gachaStore = null!;

    public Image backgroundImage = null!;
    public CanvasGroup canvasGroup = null!;

    internal static GachaPage Build()
    {
        var picture = Images.Empty(Canvas.Width, 960);
        picture.Sprite = Skin.DarkPanel.Sprite;
        var page = picture.GameObject.Add<GachaPage>();
        page.backgroundImage = picture;
        page.canvasGroup = picture.GameObject.Add<CanvasGroup>();
        return page;
    }

    public void Initialize(int index)
    {
        // Without a master row the page keeps the picture it has.
        if (GachaContainer.Get(gachaStore.GachaList!.Gachas[index].Gacha.GachaId) is { } row)
            spriteLoader.Set(backgroundImage, GachaPictures.OfPage(row.gacha_banner));
    }

    public void Fade(float value)
    {
        canvasGroup.Alpha = value;
        // A page faded to exactly 0 lets touches through, so that it cannot catch those meant for
        // the page in view; at 0.1 it still takes them.
        canvasGroup.TakesTouches = value > 0;
    }
}

/// <summary>A gacha's picture in small, for menus that advertise it.</summary>
public sealed class GachaBanner : Component
{
    public Image bannerImage = null!;
    public Text limitText = null!;

    [Template("Prefab/Gacha/GachaBanner")]
    static GameObject Build()
    {
        var banner = Skin.GoldPanel.Make().Sized(252, 332).GameObject.Add<GachaBanner>();
        return banner.With(banner.bannerImage = Images.Empty(240, 320), banner.limitText = Label.OnPicture().At(Pin.Top)).GameObject;
    }

    /// <summary>The time limit is not shown.</summary>
    public void Setup(Sprite sprite, DateTime limitTime)
    {
        bannerImage.Sprite = sprite;
        limitText.Value = "";
    }
}
