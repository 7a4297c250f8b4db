// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Blacksmith.Weapon
{
    public sealed class EnhanceRequest : ApiRequest
    {
        protected override string path => "/blacksmith/weapon/enhance";
    }

    public sealed class EvolveRequest : ApiRequest
    {
        protected override string path => "/blacksmith/weapon/evolve";
    }
}

namespace Orvane.Network.Blacksmith.Armor
{
    public sealed class EnhanceRequest : ApiRequest
    {
        protected override string path => "/blacksmith/armor/enhance";
    }

    public sealed class EvolveRequest : ApiRequest
    {
        protected override string path => "/blacksmith/armor/evolve";
    }
}

namespace Orvane.Network.Blacksmith
{
    public sealed class SellRequest : ApiRequest
    {
        protected override string path => "/blacksmith/sell";
    }

    public sealed class SynthesizeRequest : ApiRequest
    {
        protected override string path => "/blacksmith/synthesize";
    }
}
