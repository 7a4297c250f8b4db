/*
 * Writes how many pieces of one equipment kind are held and how many fit into a label, from the
 * player data store. Build sets the kind and the label; once started, the component shows what is
 * there already and again after each load event.
 */
using Orvane.Flux;
using R3;

namespace Orvane.UI;

/// <summary>How many pieces of one kind the player holds, and how many fit.</summary>
public sealed class EquipmentBag : Component
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public ShopEquipmentType equipmentType;
    public Text count = null!;

    protected override void OnStarted()
    {
        playerDataStore.EquipmentBagLoaded.Subscribe(_ => Show()).AddTo(this);
        Show();
    }

    void Show()
    {
        // Until the bag is loaded the label keeps its text, which Build leaves empty.
        if (playerDataStore.EquipmentBag is not { } bag)
            return;
        var (held, size) = equipmentType.In(bag);
        count.Value = $"{held.Grouped()} / {size.Grouped()}";
    }

    public static EquipmentBag Build(ShopEquipmentType kind)
    {
        var count = Label.Of(Theme.Number with { Size = TextSize.Small }, "", TextAlignment.MiddleRight).Filling(44, 0, 14);
        var bag = Skin
            .HeaderSlot.Make(Skin.Equipment.Make().Sized(36, 36).At(0, 0.5f, 6), count)
            .Sized(190, 46)
            .GameObject.Add<EquipmentBag>();
        (bag.equipmentType, bag.count) = (kind, count);
        return bag;
    }
}
