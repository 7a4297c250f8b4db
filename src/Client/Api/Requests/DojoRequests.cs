// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Dojo
{
    public sealed class EnhanceRequest : ApiRequest
    {
        protected override string path => "/dojo/enhance";
    }

    public sealed class LimitBreakRequest : ApiRequest
    {
        protected override string path => "/dojo/limit_break";
    }

    public sealed class KakuseiRequest : ApiRequest
    {
        protected override string path => "/dojo/kakusei";
    }
}

namespace Orvane.Network.Dojo.Training
{
    public sealed class ResultRequest : ApiRequest
    {
        protected override string path => "/dojo/training/result";
    }

    public sealed class AssignRequest : ApiRequest
    {
        protected override string path => "/dojo/training/assign";
    }

    public sealed class SupplyRequest : ApiRequest
    {
        protected override string path => "/dojo/training/supply";
    }

    public sealed class NotifyRequest : ApiRequest
    {
        protected override string path => "/dojo/training/notify";
    }
}

namespace Orvane.Network.Dojo.Training.Mokujin
{
    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/dojo/training/mokujin/purchase";
    }
}

namespace Orvane.Network.Dojo.Training.Food
{
    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => "/dojo/training/food/purchase";
    }
}

namespace Orvane.Network.Dojo.Expedition
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/dojo/expedition/list";
        protected override bool withRequestId => false;
    }

    public sealed class StartRequest : ApiRequest
    {
        protected override string path => "/dojo/expedition/start";
    }

    public sealed class CompleteRequest : ApiRequest
    {
        protected override string path => "/dojo/expedition/complete";
    }

    public sealed class ReturnRequest : ApiRequest
    {
        protected override string path => "/dojo/expedition/return";
    }

    public sealed class NotifyRequest : ApiRequest
    {
        protected override string path => "/dojo/expedition/notify";
        protected override bool withRequestId => false;
    }
}
