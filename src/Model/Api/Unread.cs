using System.Text.Json;

namespace Orvane.Model.Api;

partial class Records
{
    public AbilityDetailEffect AbilityDetailEffect;
    public AccessoryData AccessoryData;
    public AllyArmorRef AllyArmorRef;
    public AllyWeaponRef AllyWeaponRef;
    public AuthPlayerInfoResponse AuthPlayerInfoResponse;
    public AuthResponse AuthResponse;
    public BattleResultBonusFactor BattleResultBonusFactor;
    public BreakStyleLimitInfo BreakStyleLimitInfo;
    public CharacterData CharacterData;
    public CreatedQuestStatus CreatedQuestStatus;
    public EmptyJSON EmptyJSON;
    public TutorialAttackQuest TutorialAttackQuest;
}

// Replies that no screen reads: account administration, looked-up master data, and variants of other replies.

public class EmptyJSON;

public class AuthPlayerInfoResponseBase
{
    public string PlayerId,
        GoogleSubject,
        IosPlayerId,
        FacebookPlayerId;
    public bool IsBanned;
    public int CreatedAt;
    public List<JsonElement> Devices;
}

public class AuthPlayerInfoResponse : AuthPlayerInfoResponseBase;

public class AuthResponseBase
{
    public string Status;
}

public class AuthResponse : AuthResponseBase;

public class CreatedQuestStatusBase
{
    public StatusQuest Quest;
    public StatusBattle Battle;
    public int CreatedAt;
}

public class CreatedQuestStatus : CreatedQuestStatusBase;

public class TutorialAttackQuestBase
{
    public StatusBattle Battle;
    public TurnResult TurnResult;
}

public class TutorialAttackQuest : TutorialAttackQuestBase;

public class BattleResultBonusFactorBase
{
    public int PlayerExp,
        Aurum;
    public List<BattleStyleExpFactor> StyleGrowths;
}

public class BattleResultBonusFactor : BattleResultBonusFactorBase;

public class BattleStyleExpFactorBase
{
    public int StyleId,
        Factor;
}

public class BattleStyleExpFactor : BattleStyleExpFactorBase;

public class BreakStyleLimitInfoBase
{
    public int StyleId,
        AdditionalCount;
}

public class BreakStyleLimitInfo : BreakStyleLimitInfoBase;

public class AbilityDetailEffectBase
{
    public int Id;
    public List<AdditionalEffect> Results;
}

public class AbilityDetailEffect : AbilityDetailEffectBase;

public class AllyWeaponRefBase
{
    public int? Main;
}

public class AllyWeaponRef : AllyWeaponRefBase;

public class AllyArmorRefBase
{
    public int? Main,
        Sub,
        Accessory;
}

public class AllyArmorRef : AllyArmorRefBase;

public class CharacterDataBase
{
    public int CharacterId;
    public string Name,
        StatusUpText,
        FlavorText;
    public int Series,
        Gender,
        Hp;
    public int Wanryoku,
        Tairyoku,
        Kiyousa,
        Subayasa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku;
    public int PromoteWanryoku,
        PromoteTairyoku,
        PromoteKiyousa,
        PromoteSubayasa,
        PromoteChiryoku,
        PromoteSeishin,
        PromoteAi,
        PromoteMiryoku;
    public int SortOrder,
        DotId,
        VoiceId,
        CvId;
}

public class CharacterData : CharacterDataBase;

public class AccessoryDataBase
{
    public int AccessoryId;
    public string Name,
        Rarity,
        Icon;
    public int AddWanryoku,
        AddTairyoku,
        AddKiyousa,
        AddSubayasa,
        AddChiryoku,
        AddSeishin,
        AddAi,
        AddMiryoku;
    public int AddResistZan,
        AddResistDa,
        AddResistTotsu,
        AddResistNetsu,
        AddResistRei,
        AddResistRai,
        AddResistYou,
        AddResistInn;
    public int AddResistDoku,
        AddResistKurayami,
        AddResistSutan,
        AddResistMahi,
        AddResistNemuri,
        AddResistKonran,
        AddResistMiryou,
        AddResistKyousenshi,
        AddResistSekika,
        AddResistKizetsu;
    public int SortOrder;
}

public class AccessoryData : AccessoryDataBase;
