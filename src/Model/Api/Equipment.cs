/*
 * Carries equipment and item stacks as JSON, together with the marks that screens set on weapons,
 * armours and accessories. The Base classes have the fields that travel; the class derived from
 * each is the one that other types refer to, with client state added under JsonIgnore. The data
 * sits in public fields, which System.Text.Json skips by default, so the serializer's options must
 * include fields. A weapon, armour or accessory read from JSON passes through the parameterless
 * constructor and so counts as owned; a piece that is only shown must have IsHaving false.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Master;

namespace Orvane.Model.Api;

partial class Records
{
    public Accessories Accessories;
    public ArmorEnhanceResult ArmorEnhanceResult;
    public ArmorEvolveResult ArmorEvolveResult;
    public Armors Armors;
    public ItemRefs ItemRefs;
    public ItemSellResult ItemSellResult;
    public WeaponEnhanceResult WeaponEnhanceResult;
    public WeaponEvolveResult WeaponEvolveResult;
    public Weapons Weapons;
}

public class WeaponDetailBase
{
    /// <summary>
    /// WeaponId names the master row, Id the single piece. MasterRow looks WeaponId up and takes
    /// the row for granted, so whatever reads it needs an id that WeaponContainer knows.
    /// </summary>
    public int Id,
        WeaponId;
    /// <summary>
    /// Either flag alone keeps the piece from being fed or sold, since IsFree asks for both to be
    /// false.
    /// </summary>
    public bool Lock,
        SoftLock;
    /// <summary>
    /// Level counts from 1: ExpOf reads table row level - 1, so level 1 takes row 0 and a level of
    /// 0 would fall outside the table.
    /// </summary>
    public int LevelExp,
        AcquireAt,
        Level,
        WeaponPower;
    public int? JutsuPower;
}

/// <summary>One weapon: owned, shown before it is owned, or an empty slot of its type.</summary>
public partial class WeaponDetail
    : WeaponDetailBase,
        IMarkable,
        IEquippable,
        IDisable,
        IFavoritable,
        IWarnable,
        IComparable,
        IAvailable,
        IPossible,
        INumberMarkable
{
    /// <summary>
    /// Runs for records read from JSON too. The data cannot set IsHaving, so without this line
    /// weapons from the server would count as not owned.
    /// </summary>
    public WeaponDetail() => IsHaving = true;

    [JsonIgnore]
    public bool IsMarked { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOwn { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOther { get; set; }

    /// <summary>
    /// The setter must stay public: IEquipment redeclares this flag, IsFavorite, IsAvailable and
    /// NumberMarked as writable, so that a screen can set them without knowing the kind of piece.
    /// </summary>
    [JsonIgnore]
    public bool IsDisabled { get; set; }

    [JsonIgnore]
    public bool IsFavorite { get; set; }

    [JsonIgnore]
    public string? WarningMessage { get; set; }

    /// <summary>
    /// IGrowingEquipment needs this, WarningMessage and IsPossible to be writable. Accessories do
    /// not grow and have none of the three.
    /// </summary>
    [JsonIgnore]
    public bool IsSame { get; set; }

    [JsonIgnore]
    public bool IsAvailable { get; set; }

    [JsonIgnore]
    public bool IsPossible { get; set; }

    [JsonIgnore]
    public int NumberMarked { get; set; }

    [JsonIgnore]
    public bool IsHaving { get; set; }

    /// <summary>
    /// Reached through IGrowingEquipment.SelectedExp. JsonIgnore is needed on this field as well,
    /// because a serializer that includes fields would otherwise write it.
    /// </summary>
    [JsonIgnore]
    public float SelectedWeaponExp;

    /// <summary>
    /// Copies the marks and IsHaving along with the data and runs no constructor. RaisedTo raises
    /// such a copy, so the piece in the list keeps its own level and powers.
    /// </summary>
    public WeaponDetail Clone() => (WeaponDetail)MemberwiseClone();
}

public class ArmorDetailBase
{
    public int Id,
        ArmorId;
    public bool Lock,
        SoftLock;
    public int LevelExp,
        AcquireAt,
        Level;
    /// <summary>
    /// These values belong to the single piece, not to its master row. RaisedTo hands a clone to
    /// EquipmentGrowth.Raise with the row's resist bonus, so a preview leaves them unchanged here.
    /// </summary>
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
        AddResistSekika,
        AddResistKonran,
        AddResistMiryou,
        AddResistKyousenshi,
        AddResistKizetsu;
}

/// <summary>One main or sub armour: owned, shown before it is owned, or an empty slot of its type.</summary>
public partial class ArmorDetail
    : ArmorDetailBase,
        IMarkable,
        IEquippable,
        IDisable,
        IFavoritable,
        IComparable,
        IAvailable,
        IWarnable,
        IPossible,
        INumberMarkable
{
    public ArmorDetail() => IsHaving = true;

    [JsonIgnore]
    public bool IsMarked { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOwn { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOther { get; set; }

    [JsonIgnore]
    public bool IsDisabled { get; set; }

    [JsonIgnore]
    public bool IsFavorite { get; set; }

    [JsonIgnore]
    public bool IsSame { get; set; }

    [JsonIgnore]
    public bool IsAvailable { get; set; }

    [JsonIgnore]
    public string? WarningMessage { get; set; }

    [JsonIgnore]
    public bool IsPossible { get; set; }

    [JsonIgnore]
    public int NumberMarked { get; set; }

    [JsonIgnore]
    public bool IsHaving { get; set; }

    /// <summary>
    /// The armour's side of IGrowingEquipment.SelectedExp, which spares the caller a case for each
    /// kind.
    /// </summary>
    [JsonIgnore]
    public float SelectedArmorExp;

    public ArmorDetail Clone() => (ArmorDetail)MemberwiseClone();
}

public class AccessoryRefBase
{
    public int Id,
        AccessoryId;
    public bool Lock;
    public int AcquireAt;
    public bool SoftLock;
}

/// <summary>One accessory: owned, shown before it is owned, or an empty slot.</summary>
public partial class AccessoryRef : AccessoryRefBase, IMarkable, IDisable, IEquippable, IFavoritable, IAvailable, INumberMarkable
{
    /// <summary>
    /// The serializer picks this constructor over the one that takes a master row. That one does
    /// not chain to this, which is what leaves IsHaving false for a piece not owned.
    /// </summary>
    public AccessoryRef() => IsHaving = true;

    /// <summary>A piece that the player does not own.</summary>
    public AccessoryRef(Accessory master) => AccessoryId = master.id;

    [JsonIgnore]
    public bool IsMarked { get; set; }

    [JsonIgnore]
    public bool IsDisabled { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOwn { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOther { get; set; }

    [JsonIgnore]
    public bool IsFavorite { get; set; }

    [JsonIgnore]
    public bool IsAvailable { get; set; }

    [JsonIgnore]
    public int NumberMarked { get; set; }

    [JsonIgnore]
    public bool IsHaving { get; set; }

    /// <summary>
    /// The initializer runs after the constructor and so overrides its true. Id and AccessoryId
    /// stay 0.
    /// </summary>
    public static AccessoryRef NewNotEquippedAccessory() => new() { IsHaving = false };

    /// <summary>Takes over what the server says about the piece; marks of a list cell stay.</summary>
    public void Copy(AccessoryRef org) => (Id, AccessoryId, Lock, SoftLock) = (org.Id, org.AccessoryId, org.Lock, org.SoftLock);

    public AccessoryRef Clone() => (AccessoryRef)MemberwiseClone();
}

/// <summary>
/// The list sits in a base because C# forbids a class to declare a member with its own name;
/// Weapons inherits it instead. Armors and Accessories do the same.
/// </summary>
public class WeaponsBase
{
    public List<WeaponDetail> Weapons;
}

public class Weapons : WeaponsBase;

public class ArmorsBase
{
    public List<ArmorDetail> Armors;
}

public class Armors : ArmorsBase;

public class AccessoriesBase
{
    public List<AccessoryRef> Accessories;
}

public class Accessories : AccessoriesBase;

public class WeaponEnhanceResultBase
{
    public WeaponDetail Before,
        After;
}

public class WeaponEnhanceResult : WeaponEnhanceResultBase;

/// <summary>
/// There is no Before here, unlike in the enhancement result: to show the change, the caller must
/// keep a copy of the old piece.
/// </summary>
public class WeaponEvolveResultBase
{
    public WeaponDetail After;
}

public class WeaponEvolveResult : WeaponEvolveResultBase;

public class ArmorEnhanceResultBase
{
    public ArmorDetail Before,
        After;
}

public class ArmorEnhanceResult : ArmorEnhanceResultBase;

public class ArmorEvolveResultBase
{
    public ArmorDetail After;
}

public class ArmorEvolveResult : ArmorEvolveResultBase;

public class ItemRefBase
{
    public int? Id;
    public int ItemType,
        ItemId,
        Quantity;
}

/// <summary>One stack of items; its type is a <see cref="RewardType"/>.</summary>
public class ItemRef : ItemRefBase;

public class ItemRefsBase
{
    public List<ItemRef> Items;
}

public class ItemRefs : ItemRefsBase;

public class ItemSellResultBase
{
    public List<ItemRef> Items;
    public PlayerStatus PlayerStatus;
}

public class ItemSellResult : ItemSellResultBase;

public class EquipmentBagBase
{
    /// <summary>
    /// Main and sub armours have separate limits although both are ArmorDetail records, so split an
    /// Armors list by type before holding its length against ArmorBagSize.
    /// </summary>
    public int WeaponBagSize,
        ArmorBagSize,
        SubArmorBagSize,
        AccessoryBagSize;
    public int WeaponCount,
        ArmorCount,
        SubArmorCount,
        AccessoryCount;
}

/// <summary>How much equipment the player may hold and holds.</summary>
public class EquipmentBag : EquipmentBagBase;
