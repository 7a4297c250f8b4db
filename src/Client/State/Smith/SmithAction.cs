using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Blacksmith = Orvane.Network.Blacksmith;

/// <summary>The blacksmith's requests: enhancement, evolution, sale and composition.</summary>
public sealed class SmithAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    /// <param name="weaponDetails">The materials as the screen has them; its result shows them once more.</param>
    public ApiTaskListener EnhanceWeapon(int id, List<int> materialIds, List<WeaponDetail> weaponDetails) =>
        Send(new Blacksmith.Weapon.EnhanceRequest(new() { BaseId = id, MaterialIds = materialIds }), result =>
            Trigger(nameof(SmithStore.OnEnhanceWeapon), weaponDetails, result)
        );

    public ApiTaskListener EnhanceArmor(int id, List<int> materialIds, List<ArmorDetail> armorDetails) =>
        Send(new Blacksmith.Armor.EnhanceRequest(new() { BaseId = id, MaterialIds = materialIds }), result =>
            Trigger(nameof(SmithStore.OnEnhanceArmor), armorDetails, result)
        );

    public ApiTaskListener EvolveWeapon(int baseId, int targetId) =>
        Fetch(nameof(SmithStore.OnEvolveWeapon), new Blacksmith.Weapon.EvolveRequest(new() { BaseId = baseId, TargetId = targetId }));

    public ApiTaskListener EvolveArmor(int baseId, int targetId) =>
        Fetch(nameof(SmithStore.OnEvolveArmor), new Blacksmith.Armor.EvolveRequest(new() { BaseId = baseId, TargetId = targetId }));

    /// <param name="type">1 for weapons, 2 for armours, 3 for accessories.</param>
    public ApiTaskListener SellEquipment(int type, List<int> ids) =>
        Connect(new Blacksmith.SellRequest(new() { Type = type, Ids = ids })).OnSuccess(_ => Trigger("OnSellEquipment"));

    public ApiTaskListener SynthesizeEvolutionMaterials(int itemId, int count) =>
        Connect(new Blacksmith.SynthesizeRequest(new() { ItemId = itemId, Count = count }))
            .OnSuccess(_ => Trigger("OnSynthesizeEvolutionMaterials"));

    public void ChangeFirstViewState(bool isFirstTopView) => Trigger(nameof(SmithStore.OnChangeFirstViewState), isFirstTopView);
}
