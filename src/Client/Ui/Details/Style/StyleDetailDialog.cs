/*
 * Pages through a list of styles and keeps the parts around the illustration in step with it.
 * DialogPrepare settles the list, fills the parts for the first page and hands InitializeContents
 * to the pager, which calls it with the coming index when a page change begins. The buttons read
 * the current page at the click, so they are bound once. OnClosed ends the subscriptions and
 * empties what was filled.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using R3;

namespace Orvane.UI;

/// <summary>
/// The styles of a list, one a page: the illustration over the whole screen, with values and skills below it.
/// The close button answers with the page that was shown, the back key with 0.
/// </summary>
[DialogManifest("Party/StyleDetailDialog")]
public sealed partial class StyleDetailDialog : DialogBase<StyleDetailDialog, StyleDetailDialog.Argument, int>
{
    public sealed class Argument
    {
        public List<StyleDetail> List = [];

        /// <summary>The pages as they are, in place of List.</summary>
        public List<StyledCharacter>? StyledCharacterList;

        /// <summary>The page that is shown first.</summary>
        public int Index;
    }

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DotStyleThumbnailFactory thumbnailFactory = null!;

    readonly CompositeDisposable disposables = [];
    List<StyledCharacter> styleList = [];

    StyledCharacter Current => styleList[scrollRect.CurrentIndex];

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        // A given StyledCharacterList wins even when it is empty, and it is the caller's own list,
        // not a copy.
        styleList = argument.StyledCharacterList ?? argument.List.ConvertAll(playerDataStore.GetStyledCharacter);
        // Closing during a zoom drops the subscription that would show these parts again, so they
        // are switched on here.
        ui.SetActive(true);
        // The pager reports only changes of page, so the first one is filled by hand.
        InitializeContents(argument.Index);
        scrollRect.Initialize(styleList, argument.Index, InitializeContents);
    }

    void InitializeContents(int index)
    {
        var page = styleList[index];
        var record = page.Style.PlayerStyle;
        styleName.Initialize(page.Style.MasterStyle);
        characterRect.DestroyChildren();
        thumbnailFactory.Initialize(Thumbnails.I.DotCharacterThumbnail192x224, ActorAction.StatusUp);
        thumbnailFactory.CreateWithPlayerData(record, characterRect);
        combatPowerButton.Initialize(page);
        styleLevelButton.Initialize(page.Style);
        tabButtons.Initialize(page);
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(() => Close(scrollRect.CurrentIndex));
        zoomButton.OnClick(Zoom);
        combatPowerButton.button.OnClick(() => OpenChild<StyleStatusDetailDialog, StyledCharacter>(Current));
        styleLevelButton.button.OnClick(() => OpenChild<StyleLevelBonusDialog, Model.Style>(Current.Style));
    }

    /// <summary>
    /// Zoom lifts out the current page's image, which must not happen in the middle of a drag or a
    /// cross-fade.
    /// </summary>
    protected override void OnUpdate() => zoomButton.Interactable = !scrollRect.IsMoving;

    /// <summary>The illustration alone, until it is tapped.</summary>
    void Zoom()
    {
        ui.SetActive(false);
        scrollRect.Zoom(DialogRect).Subscribe(_ => ui.SetActive(true)).AddTo(disposables);
    }

    void OpenChild<TDialog, TArgument>(TArgument argument)
        where TDialog : DialogBase
    {
        // Held in a local, so the effect returns to the very image that lost it.
        var image = scrollRect.CurrentImage;
        image.ToggleEffect(false);
        dialogManager
            .OpenDialogAsObservable<TDialog, TArgument, Unit>(argument)
            .Subscribe(_ => image.ToggleEffect(true))
            .AddTo(disposables);
    }

    protected override void OnClosed()
    {
        // Clear, unlike Dispose, leaves the collection usable for later subscriptions.
        disposables.Clear();
        scrollRect.Clear();
        characterRect.DestroyChildren();
        base.OnClosed();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { List = playerDataStore.StyleList });
}
