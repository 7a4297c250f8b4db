/*
 * Ties each blacksmith call to its path, body and result types; the classes hold no logic, and a
 * caller passes an instance to NetworkManager.Connect. Weapons and armor take the same enhance and
 * evolve bodies, so only the choice of namespace decides which path is called and which result
 * type comes back.
 */
using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Blacksmith.Weapon
{
    public sealed class EnhanceRequest(EquipmentEnhanceRequest body)
        : ApiRequest<EquipmentEnhanceRequest, WeaponEnhanceResult>(ApiPath.BLACKSMITH_WEAPON_ENHANCE, body);

    public sealed class EvolveRequest(EquipmentEvolveRequest body)
        : ApiRequest<EquipmentEvolveRequest, WeaponEvolveResult>(ApiPath.BLACKSMITH_WEAPON_EVOLVE, body);
}

namespace Orvane.Network.Blacksmith.Armor
{
    public sealed class EnhanceRequest(EquipmentEnhanceRequest body)
        : ApiRequest<EquipmentEnhanceRequest, ArmorEnhanceResult>(ApiPath.BLACKSMITH_ARMOR_ENHANCE, body);

    public sealed class EvolveRequest(EquipmentEvolveRequest body)
        : ApiRequest<EquipmentEvolveRequest, ArmorEvolveResult>(ApiPath.BLACKSMITH_ARMOR_EVOLVE, body);
}

namespace Orvane.Network.Blacksmith
{
    /// <summary>
    /// The answer carries no data, so the caller learns only that the sale went through.
    /// </summary>
    public sealed class SellRequest(EquipmentSellRequest body) : ApiRequest<EquipmentSellRequest, EmptyJSON>(ApiPath.BLACKSMITH_SELL, body);

    public sealed class SynthesizeRequest(SynthesisRequest body)
        : ApiRequest<SynthesisRequest, EmptyJSON>(ApiPath.BLACKSMITH_SYNTHESIZE, body);
}
