/*
 * Defines the dojo's calls for styles, training and expeditions as typed pairs of path and body,
 * to be sent through NetworkManager.Connect. Several names, such as NotifyRequest and
 * PurchaseRequest, occur in more than one namespace, so the using directive or qualifier at the
 * call decides which is sent. Calls without a body take no constructor argument.
 */
using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Dojo
{
    public sealed class EnhanceRequest(StyleLevelRequest body)
        : ApiRequest<StyleLevelRequest, StyleEnhanceResult>(ApiPath.DOJO_ENHANCE, body);

    public sealed class LimitBreakRequest(StyleLimitRequest body)
        : ApiRequest<StyleLimitRequest, EmptyJSON>(ApiPath.DOJO_LIMIT_BREAK, body);

    public sealed class KakuseiRequest(StyleSkillRequest body) : ApiRequest<StyleSkillRequest, EmptyJSON>(ApiPath.DOJO_KAKUSEI, body);
}

namespace Orvane.Network.Dojo.Training
{
    public sealed class ResultRequest() : ApiRequest<TrainingResult>(ApiPath.DOJO_TRAINING_RESULT);

    public sealed class AssignRequest(TrainingAssignRequest body)
        : ApiRequest<TrainingAssignRequest, EmptyJSON>(ApiPath.DOJO_TRAINING_ASSIGN, body);

    /// <summary>
    /// Answers with the same type as the mokujin purchase, so one handler can take both.
    /// </summary>
    public sealed class SupplyRequest(TrainingSupplyRequest body)
        : ApiRequest<TrainingSupplyRequest, TrainingStateResult>(ApiPath.DOJO_TRAINING_SUPPLY, body);

    /// <summary>
    /// Keeps ApiRequest's withRequestId, unlike the expedition's NotifyRequest, which turns it off.
    /// </summary>
    public sealed class NotifyRequest() : ApiRequest<NotifyResult>(ApiPath.DOJO_TRAINING_NOTIFY);
}

namespace Orvane.Network.Dojo.Training.Mokujin
{
    public sealed class PurchaseRequest() : ApiRequest<TrainingStateResult>(ApiPath.DOJO_TRAINING_MOKUJIN_PURCHASE);
}

namespace Orvane.Network.Dojo.Training.Food
{
    /// <summary>
    /// Takes an amount and answers without data, whereas the mokujin purchase takes no body and
    /// returns the training state.
    /// </summary>
    public sealed class PurchaseRequest(ItemAmountRequest body)
        : ApiRequest<ItemAmountRequest, EmptyJSON>(ApiPath.DOJO_TRAINING_FOOD_PURCHASE, body);
}

namespace Orvane.Network.Dojo.Expedition
{
    public sealed class ListRequest() : ApiRequest<ExpeditionList>(ApiPath.DOJO_EXPEDITION_LIST)
    {
        protected override bool withRequestId => false;
    }

    public sealed class StartRequest(ExpeditionStartRequest body)
        : ApiRequest<ExpeditionStartRequest, EmptyJSON>(ApiPath.DOJO_EXPEDITION_START, body);

    public sealed class CompleteRequest(ExpeditionRequest body)
        : ApiRequest<ExpeditionRequest, ExpeditionResult>(ApiPath.DOJO_EXPEDITION_COMPLETE, body);

    /// <summary>
    /// Shares its result type with CompleteRequest but has its own body type, so the two can't be
    /// swapped by accident.
    /// </summary>
    public sealed class ReturnRequest(ExpeditionReturnRequest body)
        : ApiRequest<ExpeditionReturnRequest, ExpeditionResult>(ApiPath.DOJO_EXPEDITION_RETURN, body);

    public sealed class NotifyRequest() : ApiRequest<NotifyResult>(ApiPath.DOJO_EXPEDITION_NOTIFY)
    {
        protected override bool withRequestId => false;
    }
}
