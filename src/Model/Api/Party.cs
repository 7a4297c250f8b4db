/*
 * Holds the player's formations and parties, with the ids of what each member wears. The pieces
 * themselves are not included and have to be looked up by id.
 */
using System.Text.Json.Serialization;

namespace Orvane.Model.Api;

partial class Records
{
    public Formations Formations;
    public Parties Parties;
}

public class FormationRefBase
{
    public int FormationId;
}

public class FormationRef : FormationRefBase, IMarkable, IEquippable
{
    [JsonIgnore]
    public bool IsMarked { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOwn { get; set; }

    [JsonIgnore]
    public bool IsEquippedByOther { get; set; }

    public FormationRef Clone() => (FormationRef)MemberwiseClone();
}

public class FormationsBase
{
    public List<FormationRef> Formations;
}

public class Formations : FormationsBase;

public class PartyBase
{
    public int PartyNumber,
        FormationId;
    public string Name;
    public List<PartyMemberRef> Members;
}

public class Party : PartyBase
{
    public List<int> GetEquipedWeaponIds() => Slots(m => m.WeaponSlot1);

    /// <summary>
    /// Reads the main slot only; ids in SubArmorSlot1 are not part of the result.
    /// </summary>
    public List<int> GetEquipedArmors() => Slots(m => m.ArmorSlot1);

    public List<int> GetEquipedAccessories() => Slots(m => m.AccessorySlot1);

    /// <summary>
    /// A shallow copy: both parties share the Members list and its entries. To edit the copy alone,
    /// give it a new list filled through PartyMemberRef.Clone.
    /// </summary>
    public Party Clone() => (Party)MemberwiseClone();

    /// <summary>
    /// OfType drops null slots and the filter drops 0, so both count as empty: 12, null, 0, 7 gives
    /// 12, 7. The order follows Members, but positions no longer match them. Members must not be
    /// null.
    /// </summary>
    List<int> Slots(Func<PartyMemberRef, int?> slot) => [.. Members.Select(slot).OfType<int>().Where(id => id != 0)];
}

public class PartiesBase
{
    public List<Party> Parties;
}

public class Parties : PartiesBase;

public class PartyMemberRefBase
{
    public int Order,
        StyleId;
    public int? WeaponSlot1,
        ArmorSlot1,
        SubArmorSlot1,
        AccessorySlot1,
        InheritedSkillId;
}

/// <summary>One member of a party: a master style, the ids of the pieces it wears and the skill it inherits.</summary>
public class PartyMemberRef : PartyMemberRefBase
{
    public PartyMemberRef Clone() => (PartyMemberRef)MemberwiseClone();
}

public class LatestPartyBase
{
    public int PartyNumber;
    public List<int> ActivePartyStyleIds;
}

/// <summary>The party used last, and the styles of its members.</summary>
public class LatestParty : LatestPartyBase;
