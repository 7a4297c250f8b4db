using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Blacksmith = Orvane.Network.Blacksmith;

/// <summary>The blacksmith's requests: enhancement, evolution, sale and composition.</summary>
public sealed class SmithAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    /// <param name="weaponDetails">The materials as the screen has them; its result shows them once more.</param>
    public ApiTaskListener EnhanceWeapon(int id, List<int> materialIds, List<WeaponDetail> weaponDetails) =>
        Send<WeaponEnhanceResult>(Enhancement(new Blacksmith.Weapon.EnhanceRequest(), id, materialIds), result =>
            Trigger(nameof(SmithStore.OnEnhanceWeapon), weaponDetails, result)
        );

    public ApiTaskListener EnhanceArmor(int id, List<int> materialIds, List<ArmorDetail> armorDetails) =>
        Send<ArmorEnhanceResult>(Enhancement(new Blacksmith.Armor.EnhanceRequest(), id, materialIds), result =>
            Trigger(nameof(SmithStore.OnEnhanceArmor), armorDetails, result)
        );

    static ApiRequest Enhancement(ApiRequest request, int id, List<int> materialIds) =>
        With(With(request, "base_id", id), "material_ids", materialIds);

    public ApiTaskListener EvolveWeapon(int baseId, int targetId) =>
        Fetch<WeaponEvolveResult>(nameof(SmithStore.OnEvolveWeapon), Evolution(new Blacksmith.Weapon.EvolveRequest(), baseId, targetId));

    public ApiTaskListener EvolveArmor(int baseId, int targetId) =>
        Fetch<ArmorEvolveResult>(nameof(SmithStore.OnEvolveArmor), Evolution(new Blacksmith.Armor.EvolveRequest(), baseId, targetId));

    static ApiRequest Evolution(ApiRequest request, int baseId, int targetId) =>
        With(With(request, "base_id", baseId), "target_id", targetId);

    /// <param name="type">1 for weapons, 2 for armours, 3 for accessories.</param>
    public ApiTaskListener SellEquipment(int type, List<int> ids) =>
        Connect(With(With(new Blacksmith.SellRequest(), "type", type), "ids", ids)).OnSuccess(_ => Trigger("OnSellEquipment"));

    public ApiTaskListener SynthesizeEvolutionMaterials(int itemId, int count) =>
        Connect(With(With(new Blacksmith.SynthesizeRequest(), "item_id", itemId), "count", count))
            .OnSuccess(_ => Trigger("OnSynthesizeEvolutionMaterials"));

    public void ChangeFirstViewState(bool isFirstTopView) => Trigger(nameof(SmithStore.OnChangeFirstViewState), isFirstTopView);
}
