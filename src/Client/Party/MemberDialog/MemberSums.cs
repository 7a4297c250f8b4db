/*
 * Works out which of a member's values can be shown for a choice of character, style and
 * equipment. MemberSums.Of picks or combines the status and resistance objects for that choice,
 * and leaves null whatever the choice doesn't give. ParameterSources translates between the enum
 * and three separate flags, which is how the dialog's toggles arrive at a type.
 */
using Orvane.Model;
using static Orvane.Party.PartyMember.ParameterType;

namespace Orvane.Party;

using ParameterType = PartyMember.ParameterType;

/// <summary>A member's values from some of their sources. What those sources don't determine is none.</summary>
/// <param name="Status">None for the style alone: it has rates, not values.</param>
public sealed record MemberSums(int? CombatPower, IStatus? Status, IAttributeResistance? Attributes, IStateResistance? States)
{
    public static MemberSums Of(EquippedStyle member, ParameterType type)
    {
        var styled = member.StyledCharacter;
        // The equipment's share has no object of its own here; it is taken as the difference
        // between the whole member and its styled character.
        var worn = new DiffStatus(member, styled);
        var wornResistance = new DiffAttributeResistance(member, styled);
        // Combat power exists only for character with style and for the whole member. State
        // resistances appear only where equipment counts. The last arm serves All, but would also
        // take None.
        return type switch
        {
            ParameterType.Character => new(null, styled.Character, null, null),
            ParameterType.Style => new(null, null, styled.Style, null),
            Equipment => new(null, worn, wornResistance, member),
            CharacterAndStyle => new(styled.CombatPower, styled, styled, null),
            CharacterAndEquipment => new(null, new SumStatus(worn, styled.Character), wornResistance, member),
            StyleAndEquipment => new(null, new DiffStatus(member, styled.Character), member, member),
            _ => new(member.CombatPower, member, member, member),
        };
    }
}

/// <summary>Converts between a parameter type and its three sources.</summary>
static class ParameterSources
{
    extension(ParameterType type)
    {
        public bool HasCharacter => type is ParameterType.Character or CharacterAndStyle or CharacterAndEquipment or All;
        public bool HasStyle => type is ParameterType.Style or CharacterAndStyle or StyleAndEquipment or All;
        public bool HasEquipment => type is Equipment or CharacterAndEquipment or StyleAndEquipment or All;

        // The eight enum values cover the eight combinations of flags once each, so a match is
        // always found. Of(true, false, true) gives CharacterAndEquipment, and three times false
        // gives None.
        public static ParameterType Of(bool character, bool style, bool equipment) =>
            Array.Find(Enum.GetValues<ParameterType>(), one =>
                (one.HasCharacter, one.HasStyle, one.HasEquipment) == (character, style, equipment)
            );
    }
}
