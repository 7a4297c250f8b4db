using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Smith;

using Kind = ShopEquipmentType;
using Target = SortAndFilterConfig.Target;

/// <summary>One tab of the sell pane, with what is selected in it. It shares its sort settings with the party's equipment list.</summary>
public abstract class SmithSellContent(Kind kind, EquipmentType type, string pageName, Target target) : EquipmentList
{
    public const int MAX_SELECTION = 100;

    [Inject]
    DialogManager dialogManager = null!;

    /// <summary>In the order of selection.</summary>
    readonly List<IEquipment> markedList = [];
    Action? onChanged;

    public Kind Kind => kind;
    public EquipmentType Type => type;
    public int SelectCount => markedList.Count;
    public int AurumValue => markedList.Sum(piece => piece.Row.selling_price);

    public static T Build<T>(SortAndFilterButton button)
        where T : SmithSellContent, new() => Build<T>(isWide: typeof(T) != typeof(SmithWeaponSellContent), button);

    public void Initialize(Action onChanged)
    {
        Show(kind, SortAndFilterConfig.Load(pageName, target));
        this.onChanged = onChanged;
        Refresh();
    }

    /// <summary>Replaces the selection by the first of these that can be sold.</summary>
    public void Select(IEnumerable<IEquipment> pieces)
    {
        markedList.Clear();
        markedList.AddRange(pieces.Where(piece => piece.IsFree).Take(MAX_SELECTION));
        Refresh();
    }

    protected override void Wire(ThumbnailBase thumbnail, IEquipment piece)
    {
        AddLockMarks(thumbnail, piece);
        AddSelectionMarks(thumbnail, piece);
        thumbnail.OnClick(() => Tap(piece));
        thumbnail.DetailOnLongPress(Shown);
    }

    void Tap(IEquipment piece)
    {
        if (!piece.IsFree)
            dialogManager.OpenDialogByMaster(piece.Lock ? "Item_IllegalOperation_Attention" : "Item_Cancel_Ng");
        else if (!piece.IsDisabled)
        {
            if (!markedList.Remove(piece))
                markedList.Add(piece);
            Refresh();
        }
    }

    protected override void OnLockChanged(IEquipment piece)
    {
        markedList.Remove(piece);
        Refresh();
    }

    void Refresh()
    {
        bool isLockDisable = markedList.Count >= MAX_SELECTION;
        foreach (var piece in Records)
            (piece.IsMarked, piece.IsDisabled) = (false, isLockDisable || !piece.IsFree);
        foreach (var (i, piece) in markedList.Index())
            (piece.IsMarked, piece.IsDisabled, piece.NumberMarked) = (true, false, i + 1);
        onChanged?.Invoke();
    }

    public override void Clear()
    {
        markedList.Clear();
        base.Clear();
    }
}

public sealed class SmithWeaponSellContent() : SmithSellContent(Kind.Weapon, EquipmentType.Weapon, "weapon_list", Target.Weapon);

public sealed class SmithArmorSellContent() : SmithSellContent(Kind.MainArmor, EquipmentType.Armor, "main_armor_list", Target.Armor);

public sealed class SmithSubArmorSellContent() : SmithSellContent(Kind.SubArmor, EquipmentType.Armor, "sub_armor_list", Target.Armor);

public sealed class SmithAccessoriesSellContent()
    : SmithSellContent(Kind.Accessory, EquipmentType.Accessory, "accessory_list", Target.Accessory);
