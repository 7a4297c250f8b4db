using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Blacksmith.Weapon
{
    public sealed class EnhanceRequest : ApiRequest
    {
        public EnhanceRequest(EquipmentEnhanceRequest body) => AddBody(body);

        protected override string path => ApiPath.BLACKSMITH_WEAPON_ENHANCE;
    }

    public sealed class EvolveRequest : ApiRequest
    {
        public EvolveRequest(EquipmentEvolveRequest body) => AddBody(body);

        protected override string path => ApiPath.BLACKSMITH_WEAPON_EVOLVE;
    }
}

namespace Orvane.Network.Blacksmith.Armor
{
    public sealed class EnhanceRequest : ApiRequest
    {
        public EnhanceRequest(EquipmentEnhanceRequest body) => AddBody(body);

        protected override string path => ApiPath.BLACKSMITH_ARMOR_ENHANCE;
    }

    public sealed class EvolveRequest : ApiRequest
    {
        public EvolveRequest(EquipmentEvolveRequest body) => AddBody(body);

        protected override string path => ApiPath.BLACKSMITH_ARMOR_EVOLVE;
    }
}

namespace Orvane.Network.Blacksmith
{
    public sealed class SellRequest : ApiRequest
    {
        public SellRequest(EquipmentSellRequest body) => AddBody(body);

        protected override string path => ApiPath.BLACKSMITH_SELL;
    }

    public sealed class SynthesizeRequest : ApiRequest
    {
        public SynthesizeRequest(SynthesisRequest body) => AddBody(body);

        protected override string path => ApiPath.BLACKSMITH_SYNTHESIZE;
    }
}
