/*
 * Defines the small request bodies and the source-generated JSON metadata for these and the other
 * request types. RequestBodies.Info looks a type up in RequestContext, whose options decide how
 * members are matched to JSON. A new body type therefore needs both its class and a
 * JsonSerializable entry on the context.
 */
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Orvane.Model.Api;
using Orvane.Server.Dojo;
using Orvane.Server.Gachas;
using Orvane.Server.Players;
using Orvane.Server.Shops;
using Orvane.Server.Smith;

namespace Orvane.Server.Calls;

// Bodies that have no record of their own among the shared ones.
sealed class StyleRequest
{
    /// <summary>
    /// An int missing from the JSON stays 0 and passes the check in Endpoints.IsWhole, so a handler
    /// can meet 0 here.
    /// </summary>
    public int StyleId;
}

sealed class CommentRequest
{
    /// <summary>
    /// The null! only quiets the compiler. If the JSON lacks the member it stays null, and
    /// Endpoints.IsWhole refuses the body because the type is not nullable. An empty string passes.
    /// </summary>
    public string Comment = null!;
}

sealed class PartyNameRequest
{
    public string PartyName = null!;
}

sealed class PresentFilterRequest
{
    public string Filter = null!;
}

sealed class PresentOpenRequest
{
    /// <summary>
    /// A missing list is refused, but an empty one or one with the same id twice reaches the
    /// handler.
    /// </summary>
    public List<int> PresentBoxIds = null!;
}

sealed class SellRequest
{
    /// <summary>
    /// Reading the body sets no range: zero and negative numbers come through as sent.
    /// </summary>
    public int Id,
        Quantity;
}

sealed class IdsRequest
{
    public List<int> Ids = null!;
}

sealed class QuestRequest
{
    public int QuestId;
}

sealed class AreaRequest
{
    public int AreaId;
}

/// <summary>How the bodies of all requests are read.</summary>
static class RequestBodies
{
    /// <summary>
    /// Throws NotSupportedException for a type that is not listed on RequestContext, since the
    /// context's options know no other source of metadata.
    /// </summary>
    public static JsonTypeInfo<T> Info<T>() => (JsonTypeInfo<T>)RequestContext.Default.Options.GetTypeInfo(typeof(T));
}

// IncludeFields is needed because the bodies above consist of public fields, which the serializer
// would otherwise skip, leaving them at 0 or null. The naming policy makes PresentBoxIds read from
// present_box_ids. Metadata mode generates the descriptions of members that deserializing needs.
[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    IncludeFields = true,
    IgnoreReadOnlyProperties = true,
    PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower
)]
[JsonSerializable(typeof(PlayerCreateRequest)), JsonSerializable(typeof(PlayerLoginRequest)), JsonSerializable(typeof(PlayerNickName))]
[JsonSerializable(typeof(CommentRequest)), JsonSerializable(typeof(StyleRequest)), JsonSerializable(typeof(LockRequest))]
[JsonSerializable(typeof(PartyUpdateRequest)), JsonSerializable(typeof(PartyNameRequest))]
[JsonSerializable(typeof(InheritableSkillRequest)), JsonSerializable(typeof(MissionReceiveRequest))]
[JsonSerializable(typeof(PresentFilterRequest)), JsonSerializable(typeof(PresentOpenRequest)), JsonSerializable(typeof(SellRequest))]
[JsonSerializable(typeof(ShopRequest)), JsonSerializable(typeof(ProductRequest)), JsonSerializable(typeof(ExchangeRequest))]
[JsonSerializable(typeof(BagRequest)), JsonSerializable(typeof(ItemRequest)), JsonSerializable(typeof(JewelShopPurchaseRequest))]
[JsonSerializable(typeof(JewelPurchaseSessionPublishRequest))]
[
    JsonSerializable(typeof(DeckRequest)),
    JsonSerializable(typeof(DrawGachaButtonRequest)),
    JsonSerializable(typeof(DrawGachaStepUpButtonRequest))
]
[JsonSerializable(typeof(EnhanceRequest)), JsonSerializable(typeof(EvolveRequest)), JsonSerializable(typeof(EquipmentSellRequest))]
[JsonSerializable(typeof(SynthesizeRequest)), JsonSerializable(typeof(StyleLevelRequest)), JsonSerializable(typeof(StyleLimitRequest))]
[
    JsonSerializable(typeof(StyleSkillRequest)),
    JsonSerializable(typeof(TrainingAssignRequest)),
    JsonSerializable(typeof(TrainingSupplyRequest))
]
[
    JsonSerializable(typeof(ExpeditionStartRequest)),
    JsonSerializable(typeof(ExpeditionRequest)),
    JsonSerializable(typeof(ExpeditionReturnRequest))
]
[JsonSerializable(typeof(CreateQuestRequest)), JsonSerializable(typeof(BattleRequestCommandList))]
[JsonSerializable(typeof(TutorialBattleRequestCommandList))]
[JsonSerializable(typeof(EpisodeRequest))]
[JsonSerializable(typeof(IdsRequest)), JsonSerializable(typeof(QuestRequest)), JsonSerializable(typeof(AreaRequest))]
[JsonSerializable(typeof(FacebookCodeLinkRequest)), JsonSerializable(typeof(FacebookCodeSigninRequest))]
[JsonSerializable(typeof(GoogleTokenLinkRequest)), JsonSerializable(typeof(GoogleTokenSigninRequest))]
[JsonSerializable(typeof(GameCenterVerifyInfoLinkRequest)), JsonSerializable(typeof(GameCenterVerifyInfoSigninRequest))]
sealed partial class RequestContext : JsonSerializerContext;
