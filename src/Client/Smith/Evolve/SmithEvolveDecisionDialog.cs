/*
 * Asks the player to confirm an evolution, with a page to turn to for each possible target.
 * DialogPrepare gives the page filler a callback that fills a page from the list by its index,
 * then starts the scroll at the requested one. Each page works out whether materials and aurum
 * suffice and enables its button accordingly. On a yes it calls the argument's callback with two
 * ids and closes the dialog; the evolution itself is started by whoever supplied that callback.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

public sealed class SmithEvolveDecisionArgument
{
    /// <summary>
    /// The owned piece. Its cost and its id hold for all pages, whichever target is shown.
    /// </summary>
    public IGrowingEquipment before = null!;

    /// <summary>The targets at level 1, and the one that is shown first.</summary>
    public List<IGrowingEquipment> list = [];
    public int index;

    /// <summary>Receives the id of the owned base and the master id of the target.</summary>
    public Action<int, int>? evolveButtonClick;
}

/// <summary>Asks before an evolution, with one page for each target.</summary>
public abstract class SmithEvolveDecisionDialog<TDialog> : DialogBase<TDialog, SmithEvolveDecisionArgument>
    where TDialog : SmithEvolveDecisionDialog<TDialog>, new()
{
    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    public HorizontalDraggableScrollRect scrollRect = null!;

    /// <summary>
    /// A touch on the background leaves the dialog open; the answer is given with a page's buttons,
    /// and both of them close it.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// The card is what weapons and armours build differently here, so it comes in as a function of
    /// the width.
    /// </summary>
    protected static GameObject Build(Func<float, SmithEvolveInfo> buildInfo) =>
        Frame.Dialog<TDialog>(
            "進化確認",
            d =>
            {
                d.scrollRect = Pages.Make<HorizontalDraggableScrollRect>(SmithEvolveDecisionScrollContent.Build(buildInfo));
                d.scrollRect.GameObject.Add<PageFiller>();
                d.scrollRect.arrowL!.At(Pin.Left, -42, -40);
                d.scrollRect.arrowR!.At(Pin.Right, -42, -40);
                return [d.scrollRect];
            },
            width: SmithEvolveDecisionScrollContent.WIDTH + 2 * Theme.Inside
        );

    protected override void DialogPrepare(SmithEvolveDecisionArgument argument)
    {
        // Set before the scroll is initialized, so the filler has its callback by the time a page
        // is wanted. The callback captures this argument, and each opening replaces it with one
        // for the new argument.
        scrollRect.Need<PageFiller>().Fill = page =>
            page.Content.Need<SmithEvolveDecisionScrollContent>()
                .Initialize(argument.list[page.Index], argument.before, argument.evolveButtonClick, Close);
        scrollRect.Initialize(argument.list.Count, argument.index);
    }

    /// <summary>
    /// Takes the piece with the most targets, which gives the debug dialog the most pages. At least
    /// one piece has to be owned: MaxBy gives null for an empty sequence, and the next line reads
    /// from the result. No callback is set, so a yes only closes the dialog.
    /// </summary>
    protected static SmithEvolveDecisionArgument Sample(IEnumerable<IGrowingEquipment> owned)
    {
        var piece = owned.MaxBy(one => one.Targets.Count())!;
        return new() { before = piece, list = [.. piece.Targets] };
    }
}

[DialogManifest("Smith/SmithEvolveWeaponDecisionDialog")]
public sealed class SmithEvolveWeaponDecisionDialog : SmithEvolveDecisionDialog<SmithEvolveWeaponDecisionDialog>
{
    [Template]
    static GameObject Build() => Build(SmithEvolveWeaponInfo.Build);

    public override void PrepareArgumentForDebug(Action<SmithEvolveDecisionArgument> callback) =>
        callback(Sample(playerDataStore.WeaponList));
}

[DialogManifest("Smith/SmithEvolveArmorDecisionDialog")]
public sealed class SmithEvolveArmorDecisionDialog : SmithEvolveDecisionDialog<SmithEvolveArmorDecisionDialog>
{
    /// <summary>
    /// The template method takes no parameters; it passes the armour card to the inherited
    /// overload, which lays out the rest.
    /// </summary>
    [Template]
    static GameObject Build() => Build(SmithEvolveArmorInfo.Build);

    public override void PrepareArgumentForDebug(Action<SmithEvolveDecisionArgument> callback) =>
        callback(Sample(playerDataStore.ArmorList));
}

/// <summary>The page of one target: what it will be, what it takes, and the buttons.</summary>
public sealed class SmithEvolveDecisionScrollContent : Component
{
    public const float WIDTH = 612;

    /// <summary>
    /// The height kept for what stands below the card. The page isn't measured from its column: a
    /// card 300 high gives a page of 704, so a row added to the column needs a larger number here.
    /// </summary>
    const float BELOW_INFO = 404;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public SmithEvolveInfo info = null!;
    public EvolveEquipmentMaterialStock[] needMaterialStocks = [];
    public Text needAurumText = null!;
    public StandardButton evolveButton = null!,
        closeButton = null!;
    public GameObject costShortageMsg = null!,
        materialShortageMsg = null!;

    public static SmithEvolveDecisionScrollContent Build(Func<float, SmithEvolveInfo> buildInfo)
    {
        var page = Stack.Free("Page").GameObject.Add<SmithEvolveDecisionScrollContent>();
        // The card is as wide as the column that holds it, 612 - 12 = 600.
        page.info = buildInfo(WIDTH - 12);
        var column = Stack.Column(
            Theme.NarrowGap,
            page.info,
            Section.Of("必要な素材", EvolveEquipmentMaterialStock.BuildRow(out page.needMaterialStocks)),
            SmithControls.AurumLine("必要オーラム", out page.needAurumText).Padded(Theme.WideGap, 0),
            Stack
                .Beside(
                    0,
                    page.materialShortageMsg = Label.Notice("素材が足りません。", Theme.Loss).GameObject.Rect.Growing().GameObject,
                    page.costShortageMsg = Label.Notice("オーラムが足りません。", Theme.Loss).GameObject.Rect.Growing().GameObject
                )
                .High(28),
            Buttons.YesNo(out page.evolveButton, out page.closeButton, "進化する", "やめる")
        );
        return page.Sized(WIDTH, page.info.Rect.SizeDelta.Y + BELOW_INFO).With(column.Wide(WIDTH - 12).At(Pin.Top, 0, 4));
    }

    public void Initialize(IGrowingEquipment target, IGrowingEquipment before, Action<int, int>? evolveButtonClick, Action close)
    {
        info.SetInfoByTarget(target, before);
        EvolveEquipmentMaterialStock.SetTotalMaterialStock(needMaterialStocks, target);
        // The materials depend on the target, the cost on the base, so the cost stays the same
        // from page to page. Holding exactly the cost is enough: 500 held passes for a cost of
        // 500.
        bool hasMaterials = playerDataStore.HoldsMaterialsOf(target),
            hasAurum = before.EvolutionCost <= playerDataStore.PlayerAurum.Value;
        needAurumText.ShowAurum(before.EvolutionCost, hasAurum);
        // Each shortage has its own notice, so both can show at once, while the button needs both
        // conditions to hold.
        costShortageMsg.SetActive(!hasAurum);
        materialShortageMsg.SetActive(!hasMaterials);
        evolveButton.Interactable = hasMaterials && hasAurum;
        evolveButton.OnClick(() =>
        {
            // The first id is that of the owned piece, the second that of the target's master row.
            // Both are plain integers, so the compiler wouldn't notice a swap. Without a callback
            // the dialog just closes.
            evolveButtonClick?.Invoke(before.Id, target.Row.id);
            close();
        });
        closeButton.OnClick(close);
    }
}
