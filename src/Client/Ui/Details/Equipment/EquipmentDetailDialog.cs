/*
 * A paged dialog for lists of equipment, shared by weapons, armour and accessories. Each concrete
 * dialog hands its title and a page template to the shared Build, which puts the page into a
 * draggable carousel. DialogPrepare then gives the carousel a filler that maps a page's index to a
 * record of the list, and follows the current index to keep the title right. The list in the
 * argument is read whenever a page is filled, so it must keep its order and length while the
 * dialog is open.
 */
using System.Numerics;
using Orvane.Flux;
using Orvane.Model.Api;
using R3;

namespace Orvane.UI;

/// <summary>The pieces of a list, one a page, each with its values and its lock.</summary>
public abstract class EquipmentDetailDialog<TDialog, TRecord> : DialogBase<TDialog, EquipmentDetailDialog<TDialog, TRecord>.Argument>
    where TDialog : EquipmentDetailDialog<TDialog, TRecord>, new()
    where TRecord : class
{
    public sealed class Argument
    {
        public List<TRecord> List = [];

        /// <summary>The page that is shown first.</summary>
        public int Index;

        /// <summary>The list shows what an evolution would give, at its highest level.</summary>
        public bool EvolveDestination;
    }

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    public HorizontalDraggableScrollRect scrollRect = null!;
    public Text title = null!,
        lvMaxStateText = null!;
    public StandardButton closeButton = null!;
    /// <summary>
    /// Kept beside the title text, which is overwritten on pages that show a material.
    /// </summary>
    public string usualTitle = "";

    /// <summary>
    /// Assigning a new subscription disposes the one before, so preparing the dialog again leaves a
    /// single follower of the index.
    /// </summary>
    readonly SerialDisposable titling = new();

    /// <summary>
    /// Runs once per kind of dialog with its own page. The fields set in the callback are what
    /// DialogPrepare and DialogStart rely on later.
    /// </summary>
    protected static GameObject Build(string title, EquipmentPage<TRecord> page) =>
        Frame.Dialog<TDialog>(
            title,
            d =>
            {
                // The height comes from the page template, so a kind with more values gets a
                // taller carousel without a number here.
                d.scrollRect = Pages
                    .Make<HorizontalDraggableScrollRect>(page, hasDots: false)
                    .Sized(EquipmentPage.WIDTH, page.Rect.SizeDelta.Y);
                d.scrollRect.GameObject.Add<PageFiller>();
                d.scrollRect.arrowL!.Rect.AnchoredPosition = new Vector2(-42, 0);
                d.scrollRect.arrowR!.Rect.AnchoredPosition = new Vector2(42, 0);
                d.lvMaxStateText = Label.Of(Theme.Remark, "※ 最大レベルでの性能です。", TextAlignment.MiddleCenter);
                d.usualTitle = title;
                return [d.scrollRect, d.lvMaxStateText, d.closeButton = Buttons.Plain("閉じる")];
            },
            width: 684,
            titled: (d, label) => d.title = label
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        lvMaxStateText.GameObject.SetActive(argument.EvolveDestination);
        // The filler is set before Initialize tells the carousel its count and first page, so it
        // is there for the first fill. Evolution results are a preview and not owned pieces, so
        // their lock is held back.
        scrollRect.Need<PageFiller>().Fill = page =>
            page.Content.Need<EquipmentPage<TRecord>>().Initialize(argument.List[page.Index], canLock: !argument.EvolveDestination);
        scrollRect.Initialize(argument.List.Count, argument.Index);
        // An index outside the list, as with an empty one, gives null, fails the pattern and
        // leaves the usual title. Records that are not IEquipment do the same.
        titling.Disposable = scrollRect.CurrentIndex.Subscribe(index =>
            title.Value = argument.List.ElementAtOrDefault(index) is IEquipment { IsMaterial: true } ? "強化素材" : usualTitle
        );
    }

    protected override void OnDestroyed() => titling.Dispose();

    protected override void DialogStart() => closeButton.OnClick(Close);
}

/// <summary>
/// Adds only the weapon page, the title and the manifest path; paging and locking come from the
/// base types.
/// </summary>
[DialogManifest("Party/WeaponDetailDialog")]
public sealed class WeaponDetailDialog : EquipmentDetailDialog<WeaponDetailDialog, WeaponDetail>
{
    [Template]
    static GameObject Build() => Build("武器詳細", WeaponPage.Build());

    /// <summary>
    /// Opens the player's whole list at page 0, so it shows real records and can be swiped through.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { List = playerDataStore.WeaponList });
}

/// <summary>
/// As for weapons, but with the armour page, whose own height sets that of the carousel.
/// </summary>
[DialogManifest("Party/ArmorDetailDialog")]
public sealed class ArmorDetailDialog : EquipmentDetailDialog<ArmorDetailDialog, ArmorDetail>
{
    [Template]
    static GameObject Build() => Build("防具詳細", ArmorPage.Build());

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { List = playerDataStore.ArmorList });
}

/// <summary>
/// Pages through accessory records, with a page that has no level card.
/// </summary>
[DialogManifest("Party/AccessoryDetailDialog")]
public sealed class AccessoryDetailDialog : EquipmentDetailDialog<AccessoryDetailDialog, AccessoryRef>
{
    [Template]
    static GameObject Build() => Build("装飾品詳細", AccessoryPage.Build());

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { List = playerDataStore.AccessoryList });
}
