/*
 * Gives names to the numbers that rows, and code working on them, use for kinds of things. Some
 * row fields have an enum as their type, such as the rarity of equipment or the reward type of a
 * mission; others stay plain ints, such as a weapon's type, and are cast when a name is wanted. No
 * enum here has a member 0, so a field that was not filled holds a value without a name. A C# cast
 * does not check its number either, so code that casts must guard the range itself. Members can be
 * renamed freely as far as the data goes, but a changed number changes what existing rows mean.
 */
namespace Orvane.Model.Master;

// The kinds that master rows carry as numbers. The values are those of the delivered data; the gaps are real.

public enum AbilityWhen
{
    /// <summary>
    /// The numbers rise but skip 4, so a loop from the first to the last value meets one that has
    /// no name.
    /// </summary>
    BeforeBattle = 1,
    BeforeRound = 2,
    BeforeTurn = 3,
    BeforeHit = 5,
    AfterSkill = 6,
}

public enum ArmorType
{
    Zenshinyoroi = 1,
    Juuyoroi = 2,
    Keiyoroi = 3,
    Robu = 4,
    Fuku = 5,
    Kabuto = 6,
    Kote = 7,
    Gusoku = 8,
    /// <summary>
    /// Empty accessory slots get this value, since accessories share the armor_type field with
    /// armours.
    /// </summary>
    Soushokuhin = 9,
}

public enum AttackDistance
{
    Near = 1,
    Far = 2,
}

/// <summary>
/// Two ranges share this enum: 1 to 10 are the weapon types, 51 to 56 the jutsu.
/// Weapon.GetWeaponTypeName accepts just 1 to 10, so a weapon type added at 11 would be shown with
/// an empty name until that range grows too.
/// </summary>
public enum BattleType
{
    Ken = 1,
    Taiken = 2,
    Ono = 3,
    Konbou = 4,
    Taijutsu = 5,
    Juu = 6,
    Shouken = 7,
    Yari = 8,
    Yumi = 9,
    Tue = 10,
    KaJutsu = 51,
    SuiJutsu = 52,
    DoJutsu = 53,
    FuuJutsu = 54,
    HikariJutsu = 55,
    YamiJutsu = 56,
}

public enum CampaignType
{
    Stamina = 1,
    Reward = 2,
    DropReward = 3,
    ClearLimit = 4,
    AdditionalDrop = 5,
}

/// <summary>
/// These numbers do not match RewardType, though two names recur: GachaMedal is 5 here and 6 there,
/// EventPoint 4 here and 7 there. Casting one to the other turns GachaMedal into EquipmentMaterial,
/// so convert by name.
/// </summary>
public enum Currency
{
    Aurum = 1,
    Jewel = 2,
    PaidJewel = 3,
    EventPoint = 4,
    GachaMedal = 5,
}

public enum DialogType
{
    OneButton = 1,
    TwoButton = 2,
}

public enum Difficulty
{
    Normal = 1,
    Hard = 2,
    VeryHard = 3,
}

public enum DramaCharacterType
{
    Pc = 1,
    Npc = 2,
}

public enum EventAbilityType
{
    DropReward = 1,
    StyleExp = 2,
    CharacterGrowth = 3,
}

public enum ExpeditionDifficulty
{
    Shokyu = 1,
    Chukyu = 2,
    Jokyu = 3,
    Chokyu = 4,
    Jigoku = 5,
}

public enum Gender
{
    Male = 1,
    Female = 2,
    Other = 9,
}

public enum IllustCategory
{
    Object = 1,
    Enemy = 2,
}

public enum LoginBonusType
{
    Event = 1,
    Regular = 2,
    Total = 3,
    Comeback = 4,
    Premium = 5,
}

public enum PurchaseLimitType
{
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
    NoReset = 4,
}

public enum QuestCategory
{
    Main = 1,
    Event = 2,
    Daily = 3,
    BattleFes = 4,
    Trial = 5,
    Explore = 6,
}

public enum QuestType
{
    Battle = 1,
    Story = 2,
}

/// <summary>
/// The values rise with the rarity, so comparing them with &lt; and &gt; works. The experience
/// tables have columns for B, A, S and SS but none for C, so a lookup by rarity has to handle C
/// separately.
/// </summary>
public enum Rarity
{
    C = 1,
    B = 2,
    A = 3,
    S = 4,
    Ss = 5,
}

public enum RewardType
{
    GeneralResource = 1,
    GeneralPiece = 2,
    StylePiece = 3,
    SkillMaterial = 4,
    EquipmentMaterial = 5,
    GachaMedal = 6,
    EventPoint = 7,
    GachaTicket = 8,
    QuestKey = 9,
    QuestTicket = 10,
    ReturnTicket = 11,
    StaminaPotion = 12,
    Food = 13,
    Style = 14,
    Weapon = 15,
    /// <summary>
    /// Main and sub armour are separate rewards, while EquipmentType has one Armor value for both
    /// and Armor one class.
    /// </summary>
    MainArmor = 16,
    SubArmor = 17,
    Accessory = 18,
    Formation = 19,
}

public enum RoundEffect
{
    Move = 1,
    NotMove = 2,
}

public enum RoundLogic
{
    Fixed = 1,
    Random = 2,
}

public enum Series
{
    Windmill = 11,
    Lantern = 12,
    Glass = 13,
    Sea = 14,
    Snow = 15,
    Dawn = 21,
    Eclipse = 22,
    Beast = 23,
    Crown = 31,
    Butterfly = 32,
    Railway = 41,
    Thorn = 51,
    Clockwork = 52,
    Dragon = 61,
    Curtain = 71,
}

public enum ShadowType
{
    Small = 1,
    Medium = 2,
    Large = 3,
}

public enum ShopType
{
    Jewel = 1,
    Daily = 2,
    Bag = 3,
    Event = 4,
    Stamina = 5,
    Weekly = 6,
    Special = 7,
}

public enum SkillMotion
{
    Attack = 1,
    Heal = 2,
    Support = 3,
    Defence = 4,
}

public enum SkillType
{
    Waza = 1,
    Jutsu = 2,
}

/// <summary>
/// Classes repeats many of these names under other numbers: Beast is 4 here and 3 there, Undead 13
/// here and 12 there. Even the ends differ, as 99 is None here but Other there, so a cast between
/// the two gives a wrong kind without any error.
/// </summary>
public enum Species
{
    Human = 1,
    BeastHuman = 2,
    Giant = 3,
    Beast = 4,
    Dragon = 5,
    Plant = 6,
    Insect = 7,
    Aquatic = 8,
    Fish = 9,
    Reptiles = 10,
    Amphibian = 11,
    Demon = 12,
    Undead = 13,
    FireSpirit = 14,
    AquaSpirit = 15,
    WindSpirit = 16,
    EarthSpirit = 17,
    Machine = 18,
    Youma = 19,
    Bird = 20,
    Frog = 81,
    Float = 82,
    Rock = 83,
    Bone = 84,
    Male = 96,
    Female = 97,
    Other = 98,
    None = 99,
}

public enum StateType
{
    ParameterControl = 1,
    ResistControl = 2,
    NegativeState = 3,
    SpecialState = 4,
}

/// <summary>
/// The blocks follow the field order of equipment: 1 to 8 are the eight stats as in
/// EquipmentModel.Stats, and 11 to 18 are the resists, each 10 above its ResistAttribute, so that
/// AddResistRei 15 goes with Rei 5. An upgrade lies 3 above the release of the same ability, as 32
/// and 35 for the second.
/// </summary>
public enum StyleBonusType
{
    AddWanryoku = 1,
    AddTairyoku = 2,
    AddKiyousa = 3,
    AddSubayasa = 4,
    AddChiryoku = 5,
    AddSeishin = 6,
    AddAi = 7,
    AddMiryoku = 8,
    AddAllParameter = 9,
    AddResistZan = 11,
    AddResistDa = 12,
    AddResistTotsu = 13,
    AddResistNetsu = 14,
    AddResistRei = 15,
    AddResistRai = 16,
    AddResistYou = 17,
    AddResistInn = 18,
    RecoverBp = 30,
    AbilityRelease1 = 31,
    AbilityRelease2 = 32,
    AbilityRelease3 = 33,
    AbilityUpgrade1 = 34,
    AbilityUpgrade2 = 35,
    AbilityUpgrade3 = 36,
    MasterLevelExp = 37,
}

public enum TypicalRewardsCategory
{
    DropReward = 1,
    FirstReward = 2,
}

public enum VoiceGroup
{
    Home = 1,
    BattleStart = 2,
    BattleResult = 3,
    StyleGet = 4,
}

public enum AttackAttribute
{
    Zan = 1,
    Da = 2,
    Totsu = 3,
    Netsu = 4,
    Rei = 5,
    Rai = 6,
    You = 7,
    Inn = 8,
}

/// <summary>
/// Has the same names and numbers as AttackAttribute, so an attack's attribute can be cast to the
/// resist that meets it. A change to one enum must be made in the other as well.
/// </summary>
public enum ResistAttribute
{
    Zan = 1,
    Da = 2,
    Totsu = 3,
    Netsu = 4,
    Rei = 5,
    Rai = 6,
    You = 7,
    Inn = 8,
}

public enum TargetArea
{
    Self = 1,
    AllySingle = 2,
    AllyAll = 3,
    EnemySingle = 4,
    EnemyAll = 5,
    SideLine = 6,
    VerticalLine = 7,
}

public enum Classes
{
    Human = 1,
    BeastHuman = 2,
    Beast = 3,
    WingedHuman = 4,
    Plant = 5,
    Insect = 6,
    Aquatic = 7,
    Fish = 8,
    Snake = 9,
    ReptilesAmphibian = 10,
    Devil = 11,
    Undead = 12,
    Skeleton = 13,
    Spirit = 14,
    Inorganic = 15,
    Machine = 16,
    Yoma = 17,
    Other = 99,
}

/// <summary>
/// From PercentOff10 on, the discount is (value - 2) * 10: 3 gives 10 and 10 gives 80. The two Sale
/// values carry no percentage and fall outside that rule.
/// </summary>
public enum ShopRibbon
{
    Sale = 1,
    Sale2 = 2,
    PercentOff10 = 3,
    PercentOff20 = 4,
    PercentOff30 = 5,
    PercentOff40 = 6,
    PercentOff50 = 7,
    PercentOff60 = 8,
    PercentOff70 = 9,
    PercentOff80 = 10,
}

/// <summary>
/// Counts from Monday 1 to Sunday 7, whereas System.DayOfWeek has Sunday as 0. A cast from the
/// system type is right from Monday to Saturday but gives an unnamed 0 on Sunday. Code in other
/// namespaces that imports both must qualify the name.
/// </summary>
public enum DayOfWeek
{
    Mon = 1,
    Tue = 2,
    Wed = 3,
    Thu = 4,
    Fri = 5,
    Sat = 6,
    Sun = 7,
}

public enum EquipmentType
{
    Weapon = 1,
    Armor = 2,
    Accessory = 3,
}

public enum AttackMethod
{
    Direct = 1,
    Indirect = 2,
}

public enum ConditionType
{
    Always = 1,
    MaxHp = 2,
    Hinshi = 3,
    Heal = 4,
    WazaAttack = 5,
    JutsuAttack = 6,
    CounterAttack = 7,
    RushAttack = 8,
    OdAttack = 9,
    WeakAttack = 10,
    ResistAttack = 11,
    CriticalAttack = 12,
    GekihaAttack = 13,
    Hidan = 14,
    CounterHidan = 15,
    KizetsuHidan = 16,
    AllyHidan = 17,
}

/// <summary>
/// Numbered apart from StateDetail even where names agree: Doku is 10 here and 31 there.
/// </summary>
public enum StateGroup
{
    ParameterControl = 1,
    ResistControl = 2,
    Doku = 10,
    Kurayami = 11,
    Uncontrol = 12,
    Guard = 20,
    Dodge = 21,
    Protect = 22,
    Counter = 23,
    None = 99,
}

public enum ShopBannerType
{
    Large = 1,
    Small = 2,
}

/// <summary>
/// Values 1 to 8 follow the stat order of equipment. The ten bad states come twice in one order, as
/// a change at 11 to 20 and as the state itself 20 higher, so MahiChange 14 goes with Mahi 34.
/// Ridatsu 41 has no such partner.
/// </summary>
public enum StateDetail
{
    WanryokuChange = 1,
    TairyokuChange = 2,
    KiyousaChange = 3,
    SubayasaChange = 4,
    ChiryokuChange = 5,
    SeishinChange = 6,
    AiChange = 7,
    MiryokuChange = 8,
    DokuChange = 11,
    KurayamiChange = 12,
    SutanChange = 13,
    MahiChange = 14,
    NemuriChange = 15,
    SekikaChange = 16,
    KonranChange = 17,
    MiryouChange = 18,
    KyousenshiChange = 19,
    KizetsuChange = 20,
    Doku = 31,
    Kurayami = 32,
    Sutan = 33,
    Mahi = 34,
    Nemuri = 35,
    Sekika = 36,
    Konran = 37,
    Miryou = 38,
    Kyousenshi = 39,
    Kizetsu = 40,
    Ridatsu = 41,
    SokushiInvalid = 51,
    GuardState = 52,
    DodgeState = 53,
    MikiriState = 54,
    CounterState = 55,
    CounterGuardState = 56,
    CounterDodgeState = 57,
    ProtectState = 58,
    ProtectGuardState = 59,
    ProtectDodgeState = 60,
    FireAura = 61,
    Meditation = 62,
    FirmStance = 63,
    ShadowDouble = 64,
    AutoRevive = 65,
    Saisei = 66,
    MagicShield = 67,
    Hate = 68,
    AttackChange = 69,
    PlayerExpChange = 70,
    StyleExpChange = 71,
    AurumChange = 72,
    DropRateChange = 73,
    DropAddChange = 74,
    HpRetrievalChange = 75,
    HpRecovery = 76,
    BpRecovery = 77,
    HitRateChange = 78,
    StateResistRateChange = 79,
    StateHitRateChange = 80,
    AddeffectHitRateChange = 81,
    AllNegativeRelease = 82,
    Brace = 83,
    AttackChangeNegativeCount = 84,
    PlayerExpChangeKizetsuCount = 85,
    AttackChangeBeatCount = 86,
    DropAddChangeBeatCount = 87,
    HpRecoveryDamageRate = 88,
}
