namespace Orvane.Model.Api;

// Bodies of requests, each named after the call that carries it.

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
    public List<BattleRequestCommand> Commands;
    public int Turn;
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
