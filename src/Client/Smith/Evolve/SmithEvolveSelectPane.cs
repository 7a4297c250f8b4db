/*
 * Lets the player page through bases, pick one of the targets of the base in view and start the
 * evolution. PanePrepare wires the carousel; each change of its index runs InitializeContents,
 * which sets up the target rows, the cost and the button anew. The rows write the tapped position
 * to targetIndex, and the button hands it to the confirmation dialog together with the targets. A
 * yes there sends the request, and the answer comes back separately through Results to OnEvolved,
 * which opens the animation. The weapon and armour panes supply the owned pieces, the request, the
 * results and the card.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Network;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

public sealed class SmithEvolveArgument
{
    /// <summary>The pieces to page through; all are at the last level.</summary>
    public List<IGrowingEquipment> List = [];

    /// <summary>The page that is shown first.</summary>
    public int Index;

    /// <summary>For armours: main ones, or else sub armours.</summary>
    public bool IsMain = true;
}

/// <summary>A base on a carousel, and below it a row for each thing that it can evolve into.</summary>
public abstract class SmithEvolveSelectPane<TPane, TDialog> : PaneBase<TPane, SmithEvolveArgument>
    where TPane : SmithEvolveSelectPane<TPane, TDialog>, new()
    where TDialog : DialogBase
{
    [Inject]
    protected SmithStore store = null!;

    [Inject]
    protected SmithAction smithAction = null!;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    EvolveEquipmentMaterialList.Factory evolutionTargetFactory = null!;

    public HorizontalDraggableScrollRect scrollRect = null!;
    public GridScrollView targetList = null!;
    public Text needAurumText = null!;
    public StandardButton evolveButton = null!;

    /// <summary>
    /// Holds the subscriptions of one showing of the pane. Between showings it is cleared and not
    /// disposed, because a disposed composite would at once dispose whatever is added to it later.
    /// </summary>
    readonly CompositeDisposable disposables = [];
    /// <summary>
    /// Shared with the rows of targetList: a position in the targets of the base that is now in
    /// view.
    /// </summary>
    readonly ReactiveProperty<int> targetIndex = new(0);
    /// <summary>
    /// The base of the last confirmed request. Results carry only the evolved piece, so this is
    /// where OnEvolved finds what it was before.
    /// </summary>
    IGrowingEquipment? confirmedBase;

    public override Header.Mode HeaderMode => Header.Mode.Full;

    protected abstract IEnumerable<IGrowingEquipment> Owned { get; }

    /// <summary>Each evolved piece, as the server has answered.</summary>
    protected abstract Observable<IGrowingEquipment> Results { get; }

    protected abstract ApiTaskListener Evolve(int baseId, int targetId);

    /// <summary>
    /// Hands the action back instead of running it. It leads to the selection pane, with evolving
    /// still the chosen service.
    /// </summary>
    public override Action? OnBack() => ChangePane;

    void ChangePane() => SmithEquipmentSelectPane.Open(PaneManager!, SmithEquipmentSelectPane.SelectType.Evolve);

    protected static GameObject Build(Func<float, SmithEvolveInfo> buildInfo) =>
        SmithScenery.Page<TPane>(p =>
        {
            var info = buildInfo(Page.WIDTH - 72);
            // The pages hold nothing but the card, so the carousel takes the card's height.
            p.scrollRect = Pages.Make<HorizontalDraggableScrollRect>(info, hasDots: false).High(info.Rect.SizeDelta.Y);
            p.scrollRect.GameObject.Add<PageFiller>();
            p.scrollRect.arrowL!.At(Pin.Left, -6);
            p.scrollRect.arrowR!.At(Pin.Right, -6);
            return
            [
                p.scrollRect,
                Frame.Heading("進化先と必要な素材"),
                p.targetList = ListSheet.Rows(EvolveEquipmentMaterialList.HEIGHT, "この装備の進化先は、まだ見つかっていません").Growing(),
                SmithControls.AurumPlate("必要オーラム", out p.needAurumText),
                Foot.Of(p.evolveButton = Buttons.Main("進化する")),
            ];
        });

    protected override void PanePrepare(SmithEvolveArgument argument)
    {
        // Ends the subscriptions of an earlier argument before the scroll is set up again; their
        // handler would look up a new index in the old list.
        disposables.Clear();
        scrollRect.Need<PageFiller>().Fill = page => page.Content.Need<SmithEvolveInfo>().SetInfoByDetail(argument.List[page.Index]);
        scrollRect.Initialize(argument.List.Count, argument.Index);
        // The index changes when a turn begins.
        scrollRect.CurrentIndex.Subscribe(index => InitializeContents(argument.List[index])).AddTo(disposables);
        Results.Subscribe(OnEvolved).AddTo(disposables);
    }

    /// <summary>
    /// The targets are held in two lists of the same order: raised to the last level for the rows,
    /// and unchanged for the dialog. That is why one index fits both.
    /// </summary>
    void InitializeContents(IGrowingEquipment basePiece)
    {
        var targets = basePiece.Targets.ToList();
        var previews = targets.ConvertAll(EvolveEquipmentMaterialList.AtLastLevel);
        // Goes back to the first row, since the base before may have had more targets: index 2,
        // the last of three, would lie past the end for a base with one.
        targetIndex.Value = 0;
        targetList.Show(targets.Count, index => evolutionTargetFactory.Create(index, previews, targetIndex).GameObject);
        // A lack of materials or aurum doesn't disable this button; the dialog checks both for the
        // page it shows.
        evolveButton.Interactable = targets.Count > 0;
        if (targets.Count > 0)
            needAurumText.ShowAurum(basePiece.EvolutionCost);
        else
            needAurumText.Value = "-";
        // The row is read when the button is pressed, whereas the base and its targets are those
        // of this call.
        evolveButton.OnClick(() =>
            dialogManager.OpenDialog<TDialog, SmithEvolveDecisionArgument>(
                new()
                {
                    before = basePiece,
                    index = targetIndex.Value,
                    list = targets,
                    evolveButtonClick = (baseId, targetId) =>
                    {
                        // Stored before the request goes out, so it is there whenever the answer
                        // comes, and it stays right even if the carousel has been turned in the
                        // meantime.
                        confirmedBase = basePiece;
                        Evolve(baseId, targetId).IfRefusedShowError();
                    },
                }
            )
        );
    }

    /// <summary>
    /// Runs when the answer arrives, not at the tap. The animation gets the piece before and after,
    /// and the way back to the selection as its pane action.
    /// </summary>
    void OnEvolved(IGrowingEquipment after)
    {
        dialogManager.OpenDialog<SmithEvolveAnimationDialog, SmithShowArgument>(
            new()
            {
                PaneAction = ChangePane,
                Before = confirmedBase!,
                After = after,
            }
        );
        // An evolution takes aurum and materials, so the player's status and items are requested
        // again.
        playerDataAction.GetPlayerStatus();
        playerDataAction.GetItems();
    }

    public override void OnPaneFinished()
    {
        disposables.Clear();
        scrollRect.FinalizeScroll();
        targetList.RemoveAll();
    }

    protected override void OnDestroyed() => disposables.Dispose();

    /// <summary>
    /// Pieces below the last level are let in here too. False sorts before true, so the descending
    /// order puts those at the last level first.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<SmithEvolveArgument> callback) =>
        callback(new() { List = [.. Owned.Where(piece => piece.Targets.Any()).OrderByDescending(piece => piece.IsLevelMax)] });
}

[PaneManifest(nameof(SmithEvolveWeaponSelectPane), "Smith")]
public sealed class SmithEvolveWeaponSelectPane : SmithEvolveSelectPane<SmithEvolveWeaponSelectPane, SmithEvolveWeaponDecisionDialog>
{
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.SMITH_WEAPON_AFTEREVOLVE_CHOICE;

    protected override IEnumerable<IGrowingEquipment> Owned => playerDataStore.WeaponList;
    /// <summary>
    /// The cast turns the weapon into the shared interface, because the base class has one element
    /// type for both panes.
    /// </summary>
    protected override Observable<IGrowingEquipment> Results => store.EvolveWeapon.Select(result => (IGrowingEquipment)result.After);

    protected override ApiTaskListener Evolve(int baseId, int targetId) => smithAction.EvolveWeapon(baseId, targetId);

    internal static GameObject Build() => Build(SmithEvolveWeaponInfo.Build);
}

[PaneManifest(nameof(SmithEvolveArmorSelectPane), "Smith")]
public sealed class SmithEvolveArmorSelectPane : SmithEvolveSelectPane<SmithEvolveArmorSelectPane, SmithEvolveArmorDecisionDialog>
{
    /// <summary>
    /// The pattern doesn't match null either, so the type for main armour is also given while there
    /// is no argument.
    /// </summary>
    public override PaneConstant.PaneType PaneType =>
        Argument is { IsMain: false }
            ? PaneConstant.PaneType.SMITH_SUB_ARMOR_AFTEREVOLVE_CHOICE
            : PaneConstant.PaneType.SMITH_MAIN_ARMOR_AFTEREVOLVE_CHOICE;

    protected override IEnumerable<IGrowingEquipment> Owned => playerDataStore.ArmorList;
    protected override Observable<IGrowingEquipment> Results => store.EvolveArmor.Select(result => (IGrowingEquipment)result.After);

    protected override ApiTaskListener Evolve(int baseId, int targetId) => smithAction.EvolveArmor(baseId, targetId);

    internal static GameObject Build() => Build(SmithEvolveArmorInfo.Build);
}
