using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Pages through the styles that were listed: the upper half of the enhancement, limit break and awakening panes.</summary>
public sealed class StyleCarousel : Component, IInitializePageHandler, IBeginPageScrollHandler, IBeginPageDragHandler, IFadePageHandler
{
    [Inject]
    DialogManager dialogManager = null!;

    public FadableScrollRect scrollRect = null!;

    /// <summary>How far a style's name plate stands above its usual place, for panes whose lower half varies with the style.</summary>
    public Func<StyleDetail, float>? PlateLift { get; set; }

    readonly OrderedSubject<int> selected = new();
    readonly SerialDisposable detailDisposable = new();
    List<StyleDetail> styles = [];

    /// <summary>From the start of a drag until the pages are at rest again.</summary>
    public bool IsDuringDrag { get; private set; }

    /// <summary>Whether a press that began on the pages still lasts.</summary>
    public ReactiveProperty<bool> IsTouched { get; } = new(false);

    /// <summary>The index of the style that the player turns to, here or in the detail dialog.</summary>
    public Observable<int> OnSelectedAsObservable() => selected;

    /// <param name="plateY">Where the name plate stands, from the middle of the screen.</param>
    public static StyleCarousel Build(float plateY)
    {
        var pages = Pages.Make<FadableScrollRect>(StyleCarouselPage.Build(plateY), hasDots: false).High(Canvas.Height).Loose();
        pages.arrowL!.At(Pin.Left, Theme.Gap, 120);
        pages.arrowR!.At(Pin.Right, Theme.Gap, 120);
        var carousel = pages.GameObject.Add<StyleCarousel>();
        carousel.scrollRect = pages;
        return carousel;
    }

    public void Initialize(List<StyleDetail> targetStyles, int index)
    {
        scrollRect.FinalizeScroll();
        styles = [.. targetStyles];
        IsDuringDrag = false;
        scrollRect.Initialize(styles.Count, index);
    }

    /// <summary>Releases the pictures.</summary>
    public void Clear()
    {
        scrollRect.FinalizeScroll();
        detailDisposable.Disposable = null;
        IsTouched.Value = false;
        foreach (var page in AllInChildren<StyleCarouselPage>(true))
            page.styleImage.Clear();
    }

    protected override void OnUpdate()
    {
        if (Pointer.Pressed)
            IsTouched.Value = Pointer.Hit(Pointer.Position)?.GetInParents<StyleCarousel>() == this;
        else if (!Pointer.IsDown)
            IsTouched.Value = false;
    }

    /// <summary>Goes on with the style that was looked at last. The back key answers with the first one, so the dialog itself is asked.</summary>
    void OpenDetail(int index)
    {
        var info = new DialogInfo<StyleDetailDialog.Argument>(typeof(StyleDetailDialog), new() { List = styles, Index = index });
        if (dialogManager.OpenDialog(info) is not StyleDetailDialog details)
            return;
        detailDisposable.Disposable = details
            .OnReturnObservable()
            .Subscribe(_ =>
            {
                int last = details.scrollRect.CurrentIndex;
                scrollRect.Initialize(styles.Count, last);
                selected.OnNext(last);
            });
    }

    void IInitializePageHandler.OnInitializePage(ScrollablePage page)
    {
        int index = page.Index;
        if (index < styles.Count)
            page.Content.Need<StyleCarouselPage>()
                .Initialize(styles[index], PlateLift?.Invoke(styles[index]) ?? 0, () => OpenDetail(index));
    }

    void IBeginPageScrollHandler.OnBeginPageScroll(ScrollablePage page) => selected.OnNext(page.Index);

    void IBeginPageDragHandler.OnBeginPageDrag() => IsDuringDrag = true;

    void IFadePageHandler.OnPageFade(ScrollablePage page, float value) => page.Content.Need<CanvasGroup>().FadePage(value);

    void IFadePageHandler.OnFadeFinished() => IsDuringDrag = false;
}

/// <summary>One style of the carousel: its picture, its name and the button to its details.</summary>
public sealed class StyleCarouselPage : Component
{
    public StylePicture styleImage = null!;
    public RectTransform plate = null!;
    public StyleName styleName = null!;
    public StandardButton infoButton = null!;

    public static StyleCarouselPage Build(float plateY)
    {
        var page = Stagecraft.Group("StylePage").Sized(Canvas.Width, Canvas.Height).GameObject.Add<StyleCarouselPage>();
        return page.With(
            page.styleImage = StylePicture.Build(AssetConstant.STYLE_ASSET_FILE, 576, 1024).Moved(0, 70),
            page.plate = Stack.Free(
                "Plate",
                page.styleName = StyleName.Build(440).Moved(-30, plateY),
                page.infoButton = Buttons.Round(Skin.Information).Named("infoButton").Moved(240, plateY)
            )
        );
    }

    public void Initialize(StyleDetail style, float plateLift, Action openDetail)
    {
        plate.Moved(0, plateLift);
        styleImage.Show(style.StyleId);
        styleName.Initialize(StyleContainer.Get(style.StyleId)!);
        infoButton.OnClick(openDetail);
    }
}

static class PageFade
{
    /// <summary>A page takes touches only while it is fully visible.</summary>
    public static void FadePage(this CanvasGroup page, float value)
    {
        page.Alpha = value;
        page.TakesTouches = value >= 1;
    }
}
