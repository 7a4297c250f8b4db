using Orvane.Model.Api;
using Orvane.Network;
using R3;

namespace Orvane.Flux;

/// <summary>Lists the player's equipment for the blacksmith.</summary>
public sealed class EquipmentAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener ListWeapon() => Fetch(nameof(EquipmentStore.OnListWeapon), new Network.Player.Weapon.ListRequest());

    public ApiTaskListener ListArmor() => Fetch(nameof(EquipmentStore.OnListArmor), new Network.Player.Armor.ListRequest());

    public ApiTaskListener ListAccessory() => Fetch(nameof(EquipmentStore.OnListAccessory), new Network.Player.Accessory.ListRequest());

    public void SelectEquipment(int id) => Trigger(nameof(EquipmentStore.OnSelectEquipment), id);
}

/// <summary>The equipment as it was listed last, and the selected piece.</summary>
public sealed class EquipmentStore : StoreBase
{
    public EquipmentStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<EquipmentAction>();

    public WeaponsReactiveProperty Weapons { get; } = new();
    public ArmorsReactiveProperty Armors { get; } = new();
    public AccessoriesReactiveProperty Accessories { get; } = new();
    public ReactiveProperty<int> SelectingEquipmentId { get; } = new(0);

    public void OnListWeapon(Weapons weapons) => Weapons.Value = weapons;

    public void OnListArmor(Armors armors) => Armors.Value = armors;

    public void OnListAccessory(Accessories accessories) => Accessories.Value = accessories;

    public void OnSelectEquipment(int id) => SelectingEquipmentId.Value = id;
}
