/*
 * Computes a party member's values in two layers. Styled combines the master data, the character's
 * growth and the bonuses of the style's level; Of rounds its stats down and adds what Worn yields
 * for each piece of equipment. PartyPower calls Styled directly, because it needs the stats before
 * rounding.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>A party member's values with what it wears, as the party screens show them.</summary>
sealed record MemberStats(int Hp, int RecoverBp, int[] Stats, int[] Resists, int[] StateResists)
{
    public static MemberStats Of(Call call, PartyMemberRef member)
    {
        var (hp, recoverBp, styled, resists) = Styled(call, member.StyleId);
        // Rounding comes before the equipment is added, so only the style's part loses its
        // fraction: 10.7 with a weapon of 5 shows 15.
        int[] stats = [.. styled.Select(stat => (int)MathF.Floor(stat))],
            stateResists = new int[10];
        foreach (var (added, resist, state) in Worn(call, member))
        {
            Add(stats, added);
            // Styled builds a new array for the resists on each call, so adding to it here leaves
            // the master data alone.
            Add(resists, resist);
            Add(stateResists, state);
        }
        return new MemberStats(hp, recoverBp, stats, resists, stateResists);
    }

    /// <summary>The style alone, its stats not yet rounded.</summary>
    public static (int Hp, int RecoverBp, float[] Stats, int[] Resists) Styled(Call call, int styleId)
    {
        var master = call.World.Row<Style>(styleId);
        // The player must own both the style and its character; otherwise the lookups give null
        // and the code below fails.
        var character = call.Player.Character(master.character_id)!;
        var masterCharacter = call.World.Row<Character>(master.character_id);
        var style = call.Player.Style(styleId)!;
        var bonus = StyleBonusEffect.At(style.Level, call.World.StyleBonuses(styleId));
        // The base values come from the master row and the growth from the player's own character.
        // Their sum goes into StyledStat with the style's rate and the level bonus for the same
        // index.
        int[] first = Model.Stats.Base(masterCharacter),
            grown = Model.Stats.Grown(character);
        float[] rates = Model.Stats.Rates(style),
            stats = new float[(int)Status.MAX];
        for (int i = 0; i < stats.Length; i++)
            stats[i] = CombatPower.StyledStat(first[i] + grown[i], rates[i], bonus.Stats[i]);
        return (
            masterCharacter.hp + character.GrowedHp,
            StyleConstant.RECOVERY_BP + bonus.RecoverBp,
            stats,
            [.. Model.Stats.Resists(master).Zip(bonus.Resists, (a, b) => a + b)]
        );
    }

    /// <summary>
    /// Yields one entry for each worn piece that is found in the player's gear; a slot that matches
    /// no piece adds nothing. Weapons bring stats only, so their resists are empty.
    /// </summary>
    static IEnumerable<(int[] Stats, int[] Resists, int[] StateResists)> Worn(Call call, PartyMemberRef member)
    {
        var gear = call.Player.Gear;
        if (gear.Weapons.Find(w => w.Id == member.WeaponSlot1) is { } weapon)
            yield return (Model.Stats.Added(call.World.Row<Weapon>(weapon.WeaponId)), [], []);
        // Main and sub armour lie in the same list, so one pass finds both.
        foreach (var armor in gear.Armors.Where(a => a.Id == member.ArmorSlot1 || a.Id == member.SubArmorSlot1))
            yield return (
                Model.Stats.Added(call.World.Row<Armor>(armor.ArmorId)),
                Model.Stats.Resists(armor),
                Model.Stats.StateResists(armor)
            );
        if (gear.Accessories.Find(a => a.Id == member.AccessorySlot1) is { } accessory)
        {
            var master = call.World.Row<Accessory>(accessory.AccessoryId);
            yield return (Model.Stats.Added(master), Model.Stats.Resists(master), Model.Stats.StateResists(master));
        }
    }

    /// <summary>
    /// Runs over the length of the second array: an empty one changes nothing, and one longer than
    /// the sum would throw.
    /// </summary>
    static void Add(int[] sum, int[] more)
    {
        for (int i = 0; i < more.Length; i++)
            sum[i] += more[i];
    }
}
