/*
 * Runs the screen on which the player chooses what to feed to one weapon or armour. PanePrepare
 * shows the base at once and fills the grid, foot and counters a frame later; they all work on one
 * EnhanceSelection and redraw on its Changed event. If the store reloads its records, the pane
 * starts a new selection on the fresh record of the same base, or leaves. An enhancement result
 * opens the animation dialog, which gets the way back to the base choice. The weapon and armour
 * panes supply the owned list, the reload signal and the results.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

public sealed class SmithEnhanceArgument
{
    /// <summary>The position of the base in the store's list of weapons or armours.</summary>
    public int Index;
}

/// <summary>The choice of what to feed to one base: the preview above, equipment and material counters in two tabs, the cost below.</summary>
public abstract class SmithEnhanceSelectPane<TPane> : PaneBase<TPane, SmithEnhanceArgument>
    where TPane : SmithEnhanceSelectPane<TPane>, new()
{
    [Inject]
    protected SmithStore smithStore = null!;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public SelectScrollParameter parameter = null!;
    public SelectScrollContent content = null!;
    public SelectMaterialContent materialContent = null!;
    public SelectScrollTap footer = null!;

    readonly CompositeDisposable disposables = [];
    /// <summary>
    /// False from ShowBase until ShowMaterials has run for the current selection. It holds back the
    /// start of the pane and keeps the content from being filled twice.
    /// </summary>
    bool hasMaterials;

    /// <summary>
    /// Null before the first preparation and after the pane has finished.
    /// </summary>
    public EnhanceSelection? Selection { get; private set; }

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.SMITH_GROWMATERIAL_CHOICE;

    protected abstract IReadOnlyList<IGrowingEquipment> Owned { get; }
    protected abstract Observable<SmithEnhanceAnimationDialog.Argument> Results { get; }

    /// <summary>Fires when the store has replaced the records of <see cref="Owned"/>.</summary>
    protected abstract Observable<Unit> Reloaded { get; }

    public override Action? OnBack() => ChangePane;

    void ChangePane() => SmithEquipmentSelectPane.Open(PaneManager!, SmithEquipmentSelectPane.SelectType.Enhance);

    protected static GameObject Build<TTap>(
        SelectScrollParameter parameter,
        Func<SortAndFilterButton, SelectScrollContent> grid,
        SelectMaterialContent counters
    )
        where TTap : SelectScrollTap, new() =>
        SmithScenery.Page<TPane>(p =>
        {
            var sortFilterButton = SortAndFilterButton.Make();
            // The order is relied on elsewhere: index 0 is the grid for the foot and index 1 the
            // counters for the first tab choice.
            Tab[] tab = [Tabs.Tab("装備品", p.content = grid(sortFilterButton)), Tabs.Tab("強化素材", p.materialContent = counters)];
            p.footer = SelectScrollTap.Build<TTap>(tab, sortFilterButton);
            return
            [
                p.parameter = parameter,
                Tabs.Book(tab).Growing(),
                p.footer,
                Foot.Of(p.footer.autoSelectButton, p.footer.enhanceButton),
            ];
        });

    protected override void PanePrepare(SmithEnhanceArgument argument)
    {
        content.Place.Forget();
        // The index must be valid in the current list. It is used just this once; afterwards the
        // base is followed by its id, because a reload may move it.
        ShowBase(Owned[argument.Index]);
        StartTask(ShowMaterialsInNextFrame());
        // Clear disposes the old subscriptions but keeps the collection usable, so preparing the
        // pane again does not handle a result twice.
        disposables.Clear();
        Results.Subscribe(OnEnhanced).AddTo(disposables);
        Reloaded.Subscribe(_ => OnReloaded()).AddTo(disposables);
    }

    public override bool PaneStartDelegate() => hasMaterials;

    void ShowBase(IGrowingEquipment basePiece)
    {
        // The old selection must end first: its marks and numbers stand on the player's records,
        // and a new selection over the same records would otherwise begin with them.
        Selection?.End();
        // The aurum is passed as a function, so each Refresh compares the cost with the current
        // amount rather than with that of the moment the pane opened.
        Selection = new(basePiece, Owned, () => playerDataStore.PlayerAurum.Value);
        hasMaterials = false;
        parameter.Initialize(Selection);
    }

    /// <summary>
    /// Sorting a full bag is a frame's work by itself. Whoever holds enhancement materials is shown them first: most players let the game
    /// choose, and would lose weapons.
    /// </summary>
    IEnumerator ShowMaterialsInNextFrame()
    {
        yield return null;
        ShowMaterials();
        // Opens the counters if there are units that suit the base, otherwise the grid. The
        // comparison with true also covers a Selection that became null during the frame of
        // waiting.
        footer.tab[Selection?.Units.Any() == true ? 1 : 0].SelectAlone();
    }

    void ShowMaterials()
    {
        // A reload during the waited frame may already have filled the content, and a pane that
        // has finished has no selection left.
        if (hasMaterials || Selection is not { } selection)
            return;
        hasMaterials = true;
        content.Initialize(selection, EquipmentList.LoadConfig(selection.Base.Kind));
        footer.Initialize(selection, content);
        materialContent.Initialize(selection);
        // Has to come last. It raises Changed for the first time, which draws the preview, the
        // cost and the counters that have subscribed by now.
        selection.Clear();
    }

    /// <summary>The list that the base selection has asked for may arrive after a base was chosen from the old one.</summary>
    void OnReloaded()
    {
        // The reload has replaced the record objects, so the base is looked up by id and the
        // selection starts over, empty, on the new record. If the base is gone or has reached its
        // last level, nothing can be fed to it and the pane returns to the base choice.
        if (Owned.FirstOrDefault(piece => piece.Id == Selection!.Base.Id) is { IsLevelMax: false } basePiece)
        {
            ShowBase(basePiece);
            ShowMaterials();
        }
        else
            ChangePane();
    }

    void OnEnhanced(SmithEnhanceAnimationDialog.Argument result)
    {
        // Set before the dialog opens, as the dialog receives this same argument object.
        result.PaneAction = ChangePane;
        dialogManager.OpenDialog<SmithEnhanceAnimationDialog, SmithEnhanceAnimationDialog.Argument>(result);
        playerDataAction.GetPlayerStatus();
    }

    public override void OnPaneFinished()
    {
        // The subscriptions go first, because OnReloaded relies on a Selection that is not null.
        // End then takes the marks off the records before the reference is dropped.
        disposables.Clear();
        Selection?.End();
        Selection = null;
        content.Clear();
    }

    protected override void OnDestroyed() => disposables.Dispose();

    /// <summary>
    /// Takes the first owned piece that is neither at its last level nor a material. First throws
    /// if there is none.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<SmithEnhanceArgument> callback) =>
        callback(new() { Index = Owned.Index().First(one => !one.Item.IsLevelMax && !one.Item.IsMaterial).Index });
}

[PaneManifest(nameof(SmithEnhanceWeaponSelectPane), "Smith")]
public sealed class SmithEnhanceWeaponSelectPane : SmithEnhanceSelectPane<SmithEnhanceWeaponSelectPane>
{
    protected override IReadOnlyList<IGrowingEquipment> Owned => playerDataStore.WeaponList;
    protected override Observable<Unit> Reloaded => playerDataStore.WeaponsLoaded;

    /// <summary>
    /// The material list is read from the store at the moment a result arrives, not when the pane
    /// subscribes.
    /// </summary>
    protected override Observable<SmithEnhanceAnimationDialog.Argument> Results =>
        smithStore.EnhanceWeapon.Select(result => new SmithEnhanceAnimationDialog.Argument
        {
            Before = result.Before,
            After = result.After,
            MaterialDetails = smithStore.WeaponMaterialList,
        });

    internal static GameObject Build() =>
        Build<WeaponSelectScrollTap>(
            WeaponSelectScrollParameter.Build(),
            WeaponSelectScrollContent.Build,
            WeaponSelectMaterialContent.Build()
        );
}

/// <summary>
/// The armour counterpart differs from the weapon pane in the store list, signals and parts it
/// supplies; the flow stays in the base class.
/// </summary>
[PaneManifest(nameof(SmithEnhanceArmorSelectPane), "Smith")]
public sealed class SmithEnhanceArmorSelectPane : SmithEnhanceSelectPane<SmithEnhanceArmorSelectPane>
{
    protected override IReadOnlyList<IGrowingEquipment> Owned => playerDataStore.ArmorList;
    protected override Observable<Unit> Reloaded => playerDataStore.ArmorsLoaded;

    protected override Observable<SmithEnhanceAnimationDialog.Argument> Results =>
        smithStore.EnhanceArmor.Select(result => new SmithEnhanceAnimationDialog.Argument
        {
            Before = result.Before,
            After = result.After,
            MaterialDetails = smithStore.ArmorMaterialList,
        });

    internal static GameObject Build() =>
        Build<ArmorSelectScrollTap>(ArmorSelectScrollParameter.Build(), ArmorSelectScrollContent.Build, ArmorSelectMaterialContent.Build());
}
