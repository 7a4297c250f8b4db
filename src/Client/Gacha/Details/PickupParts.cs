/*
 * Shows a gacha's pickup styles: a carousel of pictures, the skills of a style, a picture with a
 * moving figure, and a short dialog. PickupScrollRect sits beside a FadableScrollRect and needs
 * Build first, then Initialize with the styles, before pages can be filled. Its page callbacks
 * hand styles and fade values down to ScrollContent and pass scroll and fade events on as
 * observables. GachaTapButtion gives skills to SkillButton places, which build their rows anew,
 * and leads taps to the skill preview. GachaStyle and GachaDetailsDialog stand on their own.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Gacha;

/// <summary>The carousel of a gacha's pickup styles.</summary>
public sealed class PickupScrollRect : Component, IInitializePageHandler, IBeginPageScrollHandler, IFadePageHandler
{
    public FadableScrollRect scrollRect = null!;

    readonly OrderedSubject<int> scrollStarts = new(),
        fadeEnds = new();
    readonly OrderedSubject<(int Index, float Value)> fades = new();
    List<StyledCharacter> list = [];

    public int CurrentIndex => scrollRect.CurrentIndex.Value;

    /// <summary>It shows as much of the stage and of the figure, from the top, as its height allows.</summary>
    internal static PickupScrollRect Build()
    {
        // The pages are made from ScrollContent, so the callbacks below can ask a page's content
        // for that component.
        var carousel = Pages.Make<FadableScrollRect>(ScrollContent.Build());
        carousel.arrowL!.At(Pin.Left, 10);
        carousel.arrowR!.At(Pin.Right, 10);
        carousel.pager!.At(Pin.Bottom, 0, Theme.NarrowGap);
        carousel.GameObject.Add<RectMask>();
        var stage = Hall.Picture($"{StyleBackdrop.FOLDER}/{StyleBackdrop.FileOf(Rarity.Ss)}").At(Pin.Top, 0, -210);
        carousel.With(stage);
        // The stage was added last; as the first sibling it lies behind the pages and arrows
        // instead of covering them.
        stage.Transform.SetAsFirstSibling();
        var handler = carousel.GameObject.Add<PickupScrollRect>();
        handler.scrollRect = carousel;
        return handler;
    }

    public void Initialize(List<StyledCharacter> list, int index)
    {
        // The list is stored before the scroll rect starts, so that pages prepared from then on
        // find the new styles.
        this.list = list;
        scrollRect.Initialize(list.Count, index);
    }

    public Observable<int> OnScrollStartAsObservable() => scrollStarts;

    /// <summary>The page that comes, and how far it has faded in.</summary>
    public Observable<(int Index, float Value)> OnFadeAsObservable() => fades;

    public Observable<int> OnFadeFinishedAsObservable() => fadeEnds;

    public void OnInitializePage(ScrollablePage page)
    {
        // A page past the end of the list keeps its content as it is: with three styles, index 3
        // is skipped, and with an empty list even index 0.
        if (page.Index < list.Count)
            page.Content.Need<ScrollContent>().Initialize(list[page.Index]);
    }

    public void OnBeginPageScroll(ScrollablePage page) => scrollStarts.OnNext(page.Index);

    public void OnPageFade(ScrollablePage page, float value)
    {
        page.Content.Need<ScrollContent>().Fade(value);
        // The fade is applied to whichever page is named, but reported just for a page that isn't
        // the current one, that is, the one coming in.
        if (page != scrollRect.CurrentPage)
            fades.OnNext((page.Index, value));
    }

    /// <summary>
    /// The callback brings no page, so the index is read from the scroll rect at this moment.
    /// </summary>
    public void OnFadeFinished() => fadeEnds.OnNext(CurrentIndex);
}

/// <summary>One page of that carousel.</summary>
public sealed class ScrollContent : Component
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image styleImage = null!;

    internal static ScrollContent Build()
    {
        // The CanvasGroup is what Fade works on: its alpha dims the picture and the frame
        // together.
        var page = Stack.Free("Page").Sized(656, 800).GameObject.Add<CanvasGroup>().GameObject.Add<ScrollContent>();
        // The negative margins let the frame reach 6 beyond the picture on three sides and 20 on
        // the fourth.
        return page.With(page.styleImage = Images.Empty(480, 640).At(Pin.Top).With(Skin.ThumbnailSS.Make().Filling(-6, -6, -6, -20)));
    }

    public void Initialize(StyledCharacter style) =>
        spriteLoader.Set(styleImage, GachaPictures.OfStyle(AssetConstant.STYLE_BUSTUP_ASSET_FILE, style.StyleId));

    public void Fade(float value) => Need<CanvasGroup>().Alpha = value;
}

/// <summary>The three skills of a pickup style. A tap on them opens the skill preview.</summary>
public sealed class GachaTapButtion : Component
{
    [Inject]
    PaneManager paneManager = null!;

    public SkillButton firstSkill = null!,
        secondSkill = null!,
        thirdSkill = null!;
    public StandardButton skillViewButton = null!;

    internal static GachaTapButtion Build()
    {
        // The column itself carries the button, so the space around the rows can be tapped, too.
        var skills = Stack.Column(4).Named("Skills").GameObject.Add<GachaTapButtion>();
        skills.GameObject.Add<TouchArea>();
        skills.skillViewButton = skills.GameObject.Add<StandardButton>();
        return skills.With(
            skills.firstSkill = SkillButton.Build(),
            skills.secondSkill = SkillButton.Build(),
            skills.thirdSkill = SkillButton.Build()
        );
    }

    public void Initialize(StyledCharacter style)
    {
        // Zip stops at the shorter side, so a style with two skills fills the first two places. A
        // place that got no row returns null and takes no click handler.
        foreach (var (button, skill) in new[] { firstSkill, secondSkill, thirdSkill }.Zip(style.Style.SkillList))
            button.Initialize(skill.PlayerSkill!)?.OnClick(OpenPreview);
        skillViewButton.OnClick(OpenPreview);

        // Rows and column share this handler, which keeps hold of the style given to this call.
        void OpenPreview() => GachaSkillDetailPane.Open(paneManager, style);
    }
}

/// <summary>The place of one skill's row.</summary>
public sealed class SkillButton : Component
{
    [Inject]
    SkillThumbnailWithRankCostFactory skillItemListFactory = null!;

    [Inject]
    SkillThumbnailFactory skillThumbnailFactory = null!;

    [Inject]
    DialogManager dialogManager = null!;

    internal static SkillButton Build() => Stack.Free("Skill").Sized(640, 70).GameObject.Add<SkillButton>();

    public ListItemBase? Initialize(SkillStatus skill)
    {
        // The old row goes first, so that a second call replaces it instead of stacking another on
        // top.
        Transform.DestroyChildren();
        // The factory is told the kind of row before it is asked to create one.
        skillItemListFactory.Initialize(Thumbnails.I.ListItem.SkillThumbnailWithRankCost640x70);
        var row = skillItemListFactory.Create(
            place => skillThumbnailFactory.CreateSmall(SkillContainer.Get(skill.SkillId), skill, place),
            skill,
            this
        );
        // Without a row there is no info button to connect, and the caller gets null.
        row?.OnInfoButtonClick(() => dialogManager.OpenDetail(skill));
        return row;
    }
}

/// <summary>A style's picture with its dot figure, which gets ready again and again.</summary>
public sealed class GachaStyle : Component
{
    public Image styleImage = null!;
    public UICharacter character = null!;

    /// <summary>
    /// Holds one subscription at a time: assigning a new one disposes the one before, so repeated
    /// calls of Setup don't leave several loops running.
    /// </summary>
    readonly SerialDisposable repetition = new();

    [Template("Prefab/Gacha/GachaStyle")]
    static GameObject Build()
    {
        var style = Images.Empty(480, 640).GameObject.Add<GachaStyle>();
        style.styleImage = style.Need<Image>();
        return style.With(style.character = ActorTemplates.Large().Need<UICharacter>().At(Pin.BottomRight)).GameObject;
    }

    public void Setup(int dotId, Sprite sprite)
    {
        styleImage.Sprite = sprite;
        character.Setup(dotId, ActorAction.StopLeft);
        // Looks every frame until the figure has loaded, then lets Take(1) end that search. The
        // prepended value plays the action at once and the interval repeats it, so it comes 0, 3,
        // 6 seconds after loading.
        repetition.Disposable = Observable
            .EveryUpdate()
            .Where(_ => character.actor.IsLoaded)
            .Take(1)
            .SelectMany(static _ => Observable.Interval(TimeSpan.FromSeconds(3)).Prepend(Unit.Default))
            .Subscribe(_ => character.actor.Play(ActorAction.Ready, nameof(ActorAction.Ready), null));
    }

    /// <summary>
    /// Without this the loop would go on and reach for a figure that is gone.
    /// </summary>
    protected override void OnDestroyed() => repetition.Dispose();
}

/// <summary>Says where the details of a gacha are found.</summary>
[DialogManifest("Gacha/GachaDetailsDialog")]
public sealed class GachaDetailsDialog : DialogBase<GachaDetailsDialog>
{
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<GachaDetailsDialog>("ガチャ詳細", d =>
            [Label.Body("提供割合と注意事項は、各ガチャの\n「ガチャ詳細」でご覧いただけます。"), d.closeButton = Buttons.Plain("閉じる")]
        );

    protected override void DialogStart() => closeButton.OnClick(Close);
}
