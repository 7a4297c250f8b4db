/*
 * Builds and fills the rows that show what a base can evolve into, and the strip of material slots
 * that these rows share with the pages of the confirmation dialog. Build makes the template; the
 * factory makes a copy for one target, and Initialize fills it from a list of previews and an
 * index into that list. The rows of one list share a reactive index: a tap on a row writes it, and
 * each row listens to it to show or hide its own frame. The strip is made by BuildRow and filled
 * by SetTotalMaterialStock.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

/// <summary>The row of one target of evolution: its picture and name, and the materials that it takes.</summary>
public sealed class EvolveEquipmentMaterialList : Component
{
    /// <summary>
    /// The template's button and the pane's list both take the row height from here, so the two
    /// stay in step.
    /// </summary>
    public const float HEIGHT = 214;

    const string PATH = "Prefab/Smith/EvolveEquipmentMaterialList";

    public sealed class Factory(Context container)
    {
        /// <param name="previews">All targets of the base, at their last level.</param>
        /// <param name="selected">The index of the selected row; a tap sets it.</param>
        public EvolveEquipmentMaterialList Create(int index, List<IGrowingEquipment> previews, ReactiveProperty<int> selected)
        {
            var row = container.Instantiate(Templates.Get(PATH)!).Need<EvolveEquipmentMaterialList>();
            row.Initialize(index, previews, selected);
            return row.Named($"Target{index}");
        }
    }

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    SmithThumbnails thumbnails = null!;

    public Text evolveName = null!;
    public RectTransform thumbnailRect = null!;
    public EvolveEquipmentMaterialStock[] needMaterialStocks = [];
    public StandardButton button = null!;
    public GameObject selectFrame = null!,
        materialInsufficientText = null!;

    [Template(PATH)]
    static GameObject Build()
    {
        var button = Buttons.Row().High(HEIGHT);
        var row = button.GameObject.Add<EvolveEquipmentMaterialList>();
        row.button = button;
        row.selectFrame = SmithScenery.Light(Skin.Cursor, Theme.Chosen, 0).Filling().GameObject;
        row.materialInsufficientText = Tags.Make("素材不足", Theme.Loss, 110, 30).At(Pin.TopRight, 18, 16).GameObject;
        return row.With(
            row.selectFrame,
            row.evolveName = Label.Of(Theme.Name with { Size = TextSize.Large }).Wide(480).At(Pin.TopLeft, 22, 10),
            row.materialInsufficientText,
            row.thumbnailRect = SmithThumbnails.Place().At(Pin.TopLeft, 12, 62),
            EvolveEquipmentMaterialStock.BuildRow(out row.needMaterialStocks).At(Pin.TopRight, 4, 54)
        ).GameObject;
    }

    /// <summary>
    /// Armour is raised from the given detail, a weapon is made from its master row alone. Whatever
    /// isn't an ArmorDetail is taken for a weapon, so a third kind of equipment would fail at the
    /// cast of its row.
    /// </summary>
    public static IGrowingEquipment AtLastLevel(IGrowingEquipment target) =>
        target is ArmorDetail armor
            ? ArmorDetail.LevelStatusArmor((Model.Master.Armor)target.Row, armor, EquipmentConstant.MAX_LEVEL, isMax: true)
            : WeaponDetail.MaxLevelWeapon((Model.Master.Weapon)target.Row);

    void Initialize(int index, List<IGrowingEquipment> previews, ReactiveProperty<int> selected)
    {
        var target = previews[index];
        evolveName.Value = target.Row.name;
        var thumbnail = thumbnails.Show(target, thumbnailRect);
        thumbnail.OnClick(() => OpenDetail(previews, index));
        thumbnail.OnLongPress(() => OpenDetail(previews, index));
        EvolveEquipmentMaterialStock.SetTotalMaterialStock(needMaterialStocks, target);
        // Judged for this target alone; the price in aurum plays no part in this mark.
        materialInsufficientText.SetActive(!playerDataStore.HoldsMaterialsOf(target));
        // The tap only writes the shared index. The frames follow through the subscription below,
        // in this row and in the one that was selected before.
        button.OnClick(() => selected.Value = index);
        // A reactive property hands its current value to a new subscriber, so the frame is right
        // at once: with 0 selected, row 0 shows its frame and row 1 hides it. AddTo ends the
        // subscription with the row, since the property outlives it.
        selected.Subscribe(current => selectFrame.SetActive(current == index)).AddTo(this);
    }

    /// <summary>
    /// Passes the whole list on, so the index means the same in the dialog as here. The type of one
    /// piece decides for all: Cast throws at a piece of another type, so weapons and armours can't
    /// be mixed in previews.
    /// </summary>
    void OpenDetail(List<IGrowingEquipment> previews, int index)
    {
        if (previews[index] is WeaponDetail)
            dialogManager.OpenDialog<WeaponDetailDialog, WeaponDetailDialog.Argument>(
                new()
                {
                    List = [.. previews.Cast<WeaponDetail>()],
                    Index = index,
                    EvolveDestination = true,
                }
            );
        else
            dialogManager.OpenDialog<ArmorDetailDialog, ArmorDetailDialog.Argument>(
                new()
                {
                    List = [.. previews.Cast<ArmorDetail>()],
                    Index = index,
                    EvolveDestination = true,
                }
            );
    }
}

/// <summary>One material of an evolution: how many the player holds, and how many it takes.</summary>
public sealed class EvolveEquipmentMaterialStock : Component
{
    /// <summary>
    /// The number of slots made for each strip; BuildRow takes the strip's width from it as well.
    /// </summary>
    const int SLOTS = 4;

    /// <summary>A name of six letters, and a gap to the next.</summary>
    const float WIDTH = 6 * TextSize.Tiny + 7,
        SCALE = 0.74f;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    SmithThumbnails thumbnails = null!;

    public RectTransform thumbnailParent = null!;
    public Text needText = null!;
    public RichTextColoredNumber ownedText = null!;

    /// <summary>
    /// The slots go out in the order in which they stand in the row, because SetTotalMaterialStock
    /// matches slots and materials by index.
    /// </summary>
    public static RowLayout BuildRow(out EvolveEquipmentMaterialStock[] slots)
    {
        // The spread runs the query here and now, so each slot is built once and the row holds the
        // same objects as the caller's array.
        slots = [.. Enumerable.Range(0, SLOTS).Select(_ => Build())];
        return Stack.Row(0, [.. slots]).Wide(SLOTS * WIDTH);
    }

    static EvolveEquipmentMaterialStock Build()
    {
        var slot = Stack.Free("Material").Sized(WIDTH, 152).GameObject.Add<EvolveEquipmentMaterialStock>();
        // The picture takes 122 of the slot's 152 in height, which leaves 30 for the counts at the
        // bottom.
        slot.thumbnailParent = Stack.Free("Place").Sized(WIDTH, 122).At(Pin.Top);
        var figure = Theme.Number with { Size = TextSize.Small };
        slot.ownedText = Label.Of(figure).Fitted().Compared();
        var counts = Stack.Row(4, slot.ownedText, Label.Of(figure, "/").Fitted(), slot.needText = Label.Of(figure).Fitted());
        return slot.With(slot.thumbnailParent, counts.Wide(WIDTH).At(Pin.Bottom, 0, 4));
    }

    /// <summary>Shows the materials of a target, and hides the slots that are left.</summary>
    public static void SetTotalMaterialStock(EvolveEquipmentMaterialStock[] slots, IGrowingEquipment target)
    {
        var materials = target.Materials;
        // Runs over the slots and not over the materials, so that slots left from another target
        // are switched off: with two materials, slots 0 and 1 are filled and 2 and 3 are hidden.
        foreach (var (i, slot) in slots.Index())
        {
            slot.GameObject.SetActive(i < materials.Count);
            if (i < materials.Count)
                slot.Initialize(materials[i].id, materials[i].quantity);
        }
    }

    void Initialize(int itemId, int needNumber)
    {
        int ownedNumber = playerDataStore.GetQuantity(itemId);
        // A slot can be filled again for another target, and the earlier picture would otherwise
        // stay in place beside the new one.
        thumbnailParent.DestroyChildren();
        var cell = thumbnails.LabeledMaterial(itemId);
        thumbnailParent.With(cell.Root.Rect.Filling());
        var labeled = cell.Root.Need<LabeledThumbnail>();
        // The picture alone is smaller: its name has to be read.
        labeled.thumbnailRect.LocalScale = new(SCALE);
        labeled.label.Size = TextSize.Tiny;
        var item = ((ItemThumbnail)cell.Thumbnail.DetailOnTap()).Detail!;
        // Holding exactly the needed number is enough: 3 of 3 stays enabled, 2 of 3 is disabled.
        item.IsDisabled = ownedNumber < needNumber;
        Helper.AddColorChanger(cell.Thumbnail, item);
        needText.Value = $"{needNumber}";
        // The border is the needed quantity, put in before the owned number that is compared with
        // it.
        ownedText.SetBorder(needNumber);
        ownedText.SetNumber(ownedNumber);
    }
}
