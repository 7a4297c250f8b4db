namespace Orvane.Model.Api;

// Bodies of requests, each named after the call that carries it. Their members are written in the order in which they stand here.

partial class Records
{
    public PlayerCreateRequest PlayerCreateRequest;
    public PlayerLoginRequest PlayerLoginRequest;
    public PlayerNickName PlayerNickName;
    public PartyUpdateRequest PartyUpdateRequest;
    public CreateQuestRequest CreateQuestRequest;
    public DrawGachaButtonRequest DrawGachaButtonRequest;
    public DrawGachaStepUpButtonRequest DrawGachaStepUpButtonRequest;
    public InheritableSkillRequest InheritableSkillRequest;
    public LockRequest LockRequest;
    public MissionReceiveRequest MissionReceiveRequest;
    public BattleRequestCommandList BattleRequestCommandList;
    public TutorialBattleRequestCommandList TutorialBattleRequestCommandList;
    public FacebookCodeSigninRequest FacebookCodeSigninRequest;
    public FacebookCodeLinkRequest FacebookCodeLinkRequest;
    public GameCenterVerifyInfoSigninRequest GameCenterVerifyInfoSigninRequest;
    public GameCenterVerifyInfoLinkRequest GameCenterVerifyInfoLinkRequest;
    public GoogleTokenSigninRequest GoogleTokenSigninRequest;
    public GoogleTokenLinkRequest GoogleTokenLinkRequest;
    public GoogleCodeSigninRequest GoogleCodeSigninRequest;
    public GoogleCodeLinkRequest GoogleCodeLinkRequest;
    public AuthLinkRequest AuthLinkRequest;
    public AuthPlayerRequest AuthPlayerRequest;
    public CharacterMasterRequest CharacterMasterRequest;
    public AccessoryMasterRequest AccessoryMasterRequest;
    public CommentRequest CommentRequest;
    public FavoriteRequest FavoriteRequest;
    public StyleEpisodeRequest StyleEpisodeRequest;
    public PartyNameRequest PartyNameRequest;
    public AreaRequest AreaRequest;
    public QuestRequest QuestRequest;
    public PresentFilterRequest PresentFilterRequest;
    public PresentOpenRequest PresentOpenRequest;
    public ItemSellRequest ItemSellRequest;
    public ItemSellAllRequest ItemSellAllRequest;
    public GachaDeckRequest GachaDeckRequest;
    public ShopRequest ShopRequest;
    public ProductRequest ProductRequest;
    public ExchangeRequest ExchangeRequest;
    public BagRequest BagRequest;
    public ItemAmountRequest ItemAmountRequest;
    public EquipmentEnhanceRequest EquipmentEnhanceRequest;
    public EquipmentEvolveRequest EquipmentEvolveRequest;
    public EquipmentSellRequest EquipmentSellRequest;
    public SynthesisRequest SynthesisRequest;
    public StyleLevelRequest StyleLevelRequest;
    public StyleLimitRequest StyleLimitRequest;
    public StyleSkillRequest StyleSkillRequest;
    public TrainingAssignRequest TrainingAssignRequest;
    public TrainingSupplyRequest TrainingSupplyRequest;
    public ExpeditionStartRequest ExpeditionStartRequest;
    public ExpeditionRequest ExpeditionRequest;
    public ExpeditionReturnRequest ExpeditionReturnRequest;
}

public class PlayerCreateRequestBase
{
    public string NickName;
    public int DeviceType;
}

public class PlayerCreateRequest : PlayerCreateRequestBase;

public class PlayerLoginRequestBase
{
    public string DeviceUuid;
    public bool IsTrackingEnabled;
    public string AdvertisingId;
}

public class PlayerLoginRequest : PlayerLoginRequestBase;

public class PlayerNickNameBase
{
    public string NickName;
}

public class PlayerNickName : PlayerNickNameBase;

public class PartyUpdateRequestBase
{
    public int PartyNumber;
    public string PartyName;
    public int FormationId;
    public List<PartyMemberRef> Members;
}

public class PartyUpdateRequest : PartyUpdateRequestBase;

public class CreateQuestRequestBase
{
    public int QuestId,
        PartyNumber;
}

public class CreateQuestRequest : CreateQuestRequestBase;

public class DrawGachaButtonRequestBase
{
    public int GachaButtonId,
        GachaVersion;
}

public class DrawGachaButtonRequest : DrawGachaButtonRequestBase;

public class DrawGachaStepUpButtonRequestBase
{
    public int GachaStepUpButtonId,
        GachaVersion;
}

public class DrawGachaStepUpButtonRequest : DrawGachaStepUpButtonRequestBase;

public class InheritableSkillRequestBase
{
    public int StyleId;
}

public class InheritableSkillRequest : InheritableSkillRequestBase;

public class LockRequestBase
{
    public List<int> Ids;
    public bool Lock;
}

public class LockRequest : LockRequestBase;

public class MissionReceiveRequestBase
{
    public List<int> Ids;
    public bool Force;
}

public class MissionReceiveRequest : MissionReceiveRequestBase;

public class BattleRequestCommandListBase
{
    public List<BattleRequestCommand> Commands;
}

public class BattleRequestCommandList : BattleRequestCommandListBase;

public class TutorialBattleRequestCommandListBase
{
    public int Turn;
    public List<BattleRequestCommand> Commands;
}

public class TutorialBattleRequestCommandList : TutorialBattleRequestCommandListBase;

public class FacebookCodeSigninRequestBase
{
    public string AccessToken;
}

public class FacebookCodeSigninRequest : FacebookCodeSigninRequestBase;

public class FacebookCodeLinkRequestBase
{
    public string AccessToken;
    public bool Overwrite;
}

public class FacebookCodeLinkRequest : FacebookCodeLinkRequestBase;

public class GameCenterVerifyInfoSigninRequestBase
{
    public string VerifyInfo;
}

public class GameCenterVerifyInfoSigninRequest : GameCenterVerifyInfoSigninRequestBase;

public class GameCenterVerifyInfoLinkRequestBase
{
    public string VerifyInfo;
    public bool Overwrite;
}

public class GameCenterVerifyInfoLinkRequest : GameCenterVerifyInfoLinkRequestBase;

public class GoogleTokenSigninRequestBase
{
    public string IdToken;
}

public class GoogleTokenSigninRequest : GoogleTokenSigninRequestBase;

public class GoogleTokenLinkRequestBase
{
    public string IdToken;
    public bool Overwrite;
}

public class GoogleTokenLinkRequest : GoogleTokenLinkRequestBase;

public class GoogleCodeSigninRequestBase
{
    public string Code;
}

public class GoogleCodeSigninRequest : GoogleCodeSigninRequestBase;

public class GoogleCodeLinkRequestBase
{
    public string Code;
    public bool Overwrite;
}

public class GoogleCodeLinkRequest : GoogleCodeLinkRequestBase;

public class AuthLinkRequestBase
{
    public string PlayerId;
}

public class AuthLinkRequest : AuthLinkRequestBase;

public class AuthPlayerRequestBase
{
    public string PlayerId;
}

public class AuthPlayerRequest : AuthPlayerRequestBase;

public class CharacterMasterRequestBase
{
    public int CharacterId;
}

public class CharacterMasterRequest : CharacterMasterRequestBase;

public class AccessoryMasterRequestBase
{
    public int AccessoryId;
}

public class AccessoryMasterRequest : AccessoryMasterRequestBase;

public class CommentRequest
{
    public string Comment;
}

public class FavoriteRequest
{
    public int StyleId;
}

public class StyleEpisodeRequest
{
    public int StyleEpisodeId;
}

public class PartyNameRequest
{
    public string PartyName;
}

public class AreaRequest
{
    public int AreaId;
}

public class QuestRequest
{
    public int QuestId;
}

public class PresentFilterRequest
{
    public const string UNOPENED = "unopened",
        OPENED = "opened";

    public string Filter;
}

public class PresentOpenRequest
{
    public List<int> PresentBoxIds;
}

public class ItemSellRequest
{
    public int Id,
        Quantity;
}

public class ItemSellAllRequest
{
    public List<int> Ids;
}

public class GachaDeckRequest
{
    public int GachaId,
        GachaVersion;
}

public class ShopRequest
{
    public int ShopId;
}

public class ProductRequest
{
    public int ProductId;
}

public class ExchangeRequest
{
    public int ProductId,
        PurchaseCount;
}

public class BagRequest
{
    public string Type;
}

public class ItemAmountRequest
{
    public int ItemId,
        Quantity;
}

public class EquipmentEnhanceRequest
{
    public int BaseId;
    public List<int> MaterialIds;
}

public class EquipmentEvolveRequest
{
    public int BaseId,
        TargetId;
}

public class EquipmentSellRequest
{
    public int Type;
    public List<int> Ids;
}

public class SynthesisRequest
{
    public int ItemId,
        Count;
}

public class StyleLevelRequest
{
    public int StyleId,
        AdditionalLevel;
}

public class StyleLimitRequest
{
    public int StyleId,
        AdditionalCount;
}

public class StyleSkillRequest
{
    public int StyleId,
        SkillId;
}

public class TrainingAssignRequest
{
    public List<TrainingAssign> Trainings;
}

public class TrainingSupplyRequest
{
    public List<SupplyEnergyRequest> SupplyItems;
}

public class ExpeditionStartRequest
{
    public int ExpeditionId;
    public List<int> CharacterIds;
}

public class ExpeditionRequest
{
    public int ExpeditionId;
}

public class ExpeditionReturnRequest
{
    public int ExpeditionId,
        ItemType;
}
