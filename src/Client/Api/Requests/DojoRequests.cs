using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Dojo
{
    public sealed class EnhanceRequest : ApiRequest
    {
        public EnhanceRequest(StyleLevelRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_ENHANCE;
    }

    public sealed class LimitBreakRequest : ApiRequest
    {
        public LimitBreakRequest(StyleLimitRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_LIMIT_BREAK;
    }

    public sealed class KakuseiRequest : ApiRequest
    {
        public KakuseiRequest(StyleSkillRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_KAKUSEI;
    }
}

namespace Orvane.Network.Dojo.Training
{
    public sealed class ResultRequest : ApiRequest
    {
        protected override string path => ApiPath.DOJO_TRAINING_RESULT;
    }

    public sealed class AssignRequest : ApiRequest
    {
        public AssignRequest(TrainingAssignRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_TRAINING_ASSIGN;
    }

    public sealed class SupplyRequest : ApiRequest
    {
        public SupplyRequest(TrainingSupplyRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_TRAINING_SUPPLY;
    }

    public sealed class NotifyRequest : ApiRequest
    {
        protected override string path => ApiPath.DOJO_TRAINING_NOTIFY;
    }
}

namespace Orvane.Network.Dojo.Training.Mokujin
{
    public sealed class PurchaseRequest : ApiRequest
    {
        protected override string path => ApiPath.DOJO_TRAINING_MOKUJIN_PURCHASE;
    }
}

namespace Orvane.Network.Dojo.Training.Food
{
    public sealed class PurchaseRequest : ApiRequest
    {
        public PurchaseRequest(ItemAmountRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_TRAINING_FOOD_PURCHASE;
    }
}

namespace Orvane.Network.Dojo.Expedition
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.DOJO_EXPEDITION_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class StartRequest : ApiRequest
    {
        public StartRequest(ExpeditionStartRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_EXPEDITION_START;
    }

    public sealed class CompleteRequest : ApiRequest
    {
        public CompleteRequest(ExpeditionRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_EXPEDITION_COMPLETE;
    }

    public sealed class ReturnRequest : ApiRequest
    {
        public ReturnRequest(ExpeditionReturnRequest body) => AddBody(body);

        protected override string path => ApiPath.DOJO_EXPEDITION_RETURN;
    }

    public sealed class NotifyRequest : ApiRequest
    {
        protected override string path => ApiPath.DOJO_EXPEDITION_NOTIFY;
        protected override bool withRequestId => false;
    }
}
