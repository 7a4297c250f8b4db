/*
 * Shows the evolution materials in tabs, one grid for each category, and opens the composition
 * dialog from a tapped cell. PanePrepare fills the captions, subscribes to the store's loaded
 * items and then asks for them; each answer redraws the grid of the open tab, and the first one
 * lets the pane start. A tap passes the dialog two callbacks: Synthesize of the tapped list, which
 * sends the requests, and the pane's Reload, which asks for the items again. Category, tabs and
 * lists share one index, and the category id is that index plus one.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

/// <summary>All evolution materials with the quantities held, in one tab for each category.</summary>
[PaneManifest(nameof(SmithCompositionTopSelectPane), "Smith")]
public sealed class SmithCompositionTopSelectPane : PaneBase<SmithCompositionTopSelectPane>
{
    /// <summary>In the order of their ids, which begin at 1.</summary>
    public enum Category
    {
        Slash,
        Strike,
        Pierce,
        Stick,
        Armor,
        SubArmor,
    }

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    /// <summary>Both in the order of <see cref="Category"/>.</summary>
    public Tab[] tab = [];
    public CompositionMaterialList[] compositionMaterialList = [];

    /// <summary>
    /// A new subscription assigned here disposes the one before, so preparing the pane twice does
    /// not draw the list twice for one answer.
    /// </summary>
    readonly SerialDisposable loading = new();
    bool isPrepare;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.SMITH_EVOLVEMATERIAL_CHOICE;

    public override Action? OnBack() => () => PaneManager!.ChangePane<SmithTopPane>();

    internal static GameObject Build() =>
        SmithScenery.Page<SmithCompositionTopSelectPane>(p =>
        {
            // GetValues sorts by number, so Slash gets index 0 and SubArmor index 5 in both
            // arrays.
            var categories = Enum.GetValues<Category>();
            p.compositionMaterialList = [.. categories.Select(_ => CompositionMaterialList.Build())];
            p.tab = [.. categories.Zip(p.compositionMaterialList, (category, list) => Tabs.Tab("", list).Wide(0).Named($"{category}Tab"))];
            return [Label.OnDark("合成に使う素材を選んでください").Centered().High(46), Tabs.Book(p.tab).Growing()];
        });

    protected override void PanePrepare()
    {
        foreach (var (i, one) in tab.Index())
        {
            // Index 0 reads the category with id 1, index 5 the one with id 6. The captions were
            // built empty, and an id without a row keeps its caption empty.
            one.TabLabel!.Value = EquipmentMaterialCategoryContainer.Get(i + 1)?.name ?? "";
            one.AddValueChangedAction(ShowList);
        }
        // The subscription must stand before Reload sends its request, as the answer is what draws
        // the list and sets isPrepare.
        loading.Disposable = playerDataStore.ItemsLoaded.Subscribe(_ =>
        {
            ShowList();
            isPrepare = true;
        });
        Reload();
    }

    /// <summary>The result dialog also closes when the pane is left.</summary>
    void Reload()
    {
        // Reload is also the dialog's callback and can run after the pane is gone or hidden. A
        // refused request would then navigate back from a pane that the player has already left.
        if (this.IsAlive() && GameObject.IsActive)
            playerDataAction.GetItems().IfRefusedGoBack(this);
    }

    void ShowList()
    {
        // One tab has to be on: with none, FindIndex gives -1, which is no index of the lists.
        int index = Array.FindIndex(tab, one => one.isToggleOn);
        // The rows come from the master table and not from the bag, so materials of which none are
        // held are listed too.
        compositionMaterialList[index]
            .Initialize([.. EquipmentMaterialContainer.Array.Where(row => row.equipment_material_category_id == index + 1)], Reload);
    }

    public override bool PaneStartDelegate() => isPrepare;

    /// <summary>
    /// Null ends the subscription but leaves the holder usable for the next PanePrepare. After the
    /// Dispose in OnDestroyed, anything assigned would be disposed at once.
    /// </summary>
    public override void OnPaneFinished() => loading.Disposable = null;

    protected override void OnDestroyed() => loading.Dispose();
}

/// <summary>The materials of one category. Each column is one line, with its rarities from top to bottom.</summary>
public sealed class CompositionMaterialList : Component
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    SmithAction smithAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    SmithThumbnails thumbnails = null!;

    public GridScrollView grid = null!;

    public static CompositionMaterialList Build()
    {
        var grid = ListSheet.Grid(new(210, 198)).Growing();
        var list = grid.GameObject.Add<CompositionMaterialList>();
        list.grid = grid;
        return list;
    }

    /// <param name="prepare">Runs when the result of a composition has been closed.</param>
    public void Initialize(List<EquipmentMaterial> materials, Action prepare) =>
        grid.Show(materials, material => MakeCell(material, prepare));

    UiPart MakeCell(EquipmentMaterial material, Action prepare)
    {
        // Read once, when the cell is made. A changed quantity appears when Initialize builds the
        // cells again.
        int held = playerDataStore.GetQuantity(material.id);
        var cell = thumbnails.LabeledMaterial(material.id, held);
        var thumbnail = (ItemThumbnail)cell.Thumbnail;
        thumbnail.Detail!.IsDisabled = held == 0;
        Helper.AddColorChanger(thumbnail, thumbnail.Detail);
        // The thumbnail writes only counts above one.
        if (held <= 1)
            ThumbnailLook.AddCount(thumbnail, held);
        thumbnail.OnClick(() => Open(material, prepare));
        var place = Stack.Free($"Material{material.id}", cell.Root.Rect.Sized(Cells.Labeled.X, Cells.Labeled.Y - 12).At(Pin.Top));
        // The arrow points on to the next rarity. SS has none, because Open answers it with a
        // message instead of the composition dialog.
        return material.rarity == Rarity.Ss ? place : place.With(SmithScenery.Light(Skin.ArrowDown, Theme.Gold, 36).At(Pin.Bottom, 0, -4));
    }

    void Open(EquipmentMaterial material, Action prepare)
    {
        if (material.rarity == Rarity.Ss)
            dialogManager.OpenDialogByMaster("Smith_MaterialChange_impossible");
        else
            dialogManager.OpenDialog<SmithCompositionExecuteDialog, SmithCompositionExecuteDialog.Argument>(
                new()
                {
                    EquipmentMaterial = material,
                    Synthesize = Synthesize,
                    Prepare = prepare,
                }
            );
    }

    /// <summary>The queue answers in order, so the aurum and the items arrive after the composition.</summary>
    ApiTaskListener Synthesize(int itemId, int count)
    {
        // The caller receives the listener of the composition alone. The answer to GetItems
        // reaches the pane through its ItemsLoaded subscription, which redraws the grid with the
        // new quantities.
        var request = smithAction.SynthesizeEvolutionMaterials(itemId, count).IfRefusedShowError();
        playerDataAction.GetPlayerStatus();
        playerDataAction.GetItems();
        return request;
    }
}
