using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Party;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>What would help a party most before it sets out.</summary>
sealed class PartyAdvice(Model.Party party, PlayerDataStore store)
{
    /// <summary>With less of the power that a quest asks for, hardly anybody wins; with a little more, many do.</summary>
    const float HOPELESS = 0.8f;

    /// <summary>How far a piece must beat another one to be worth changing for.</summary>
    const float NOTICEABLE = 1.25f;

    /// <summary>Nothing for a party that is ready.</summary>
    public string Before(IQuest quest, int power)
    {
        int asked = quest.PowerAsked();
        return power < asked * HOPELESS ? $"目安に遠く及びません。{WhatHelps()}"
            : power < asked ? $"目安まで、あと{(asked - power).Grouped()}。{WhatHelps()}"
            : quest.IsClear ? ""
            : WhatIsMissing();
    }

    /// <summary>A party may have the power that is asked for, and still lose whoever is badly equipped to each of a boss's big moves.</summary>
    string WhatIsMissing()
    {
        if (party.Members.Find(member => member.MainArmor.ArmorId == null) is { } bare && HasBetterMainArmor)
            return $"{Name(bare.StyledCharacter)}は主防具なしです。編成で着けられます";
        if (party.Members.Find(member => member.Weapon.WeaponId == null && HasBetterWeapon(member)) is { } unarmed)
            return $"{Name(unarmed.StyledCharacter)}は素手です。編成で武器を持てます";
        if (!IsSmithyOpen || party.Members.Find(member => member.MainArmor.ArmorId != null && !IsForged(member.MainArmor)) is not { } plain)
            return "";
        return (HasForgedArmor ? $"{Name(plain.StyledCharacter)}の" : "") + "防具を鍛えると、ずっと楽になります";
    }

    string WhatHelps() =>
        party.Members.Exists(HasBetterWeapon) ? "編成で、もっとよい武器を持てます"
        // One level of the smith's or the dojo's helps more than most better armor.
        : IsSmithyOpen && !HasForgedWeapon ? $"鍛冶屋で、{(HasForgedArmor ? "武器" : "武器と防具")}を鍛えましょう"
        : IsSmithyOpen && !HasForgedArmor ? "鍛冶屋で、防具を鍛えましょう"
        : IsSmithyOpen && NextLeap() is { } leap ? leap
        : Styles.Any(style => store.CanEnhance(style)) ? "まずは道場で、レベルを上げましょう"
        : HasBetterMainArmor || HasBetterArmor(isMain: false, static member => member.SubArmor) ? "編成で防具を替えると、傷が減ります"
        : Styles.Any(style => style.Level < style.MaxLevel) ? "勝ったクエストで、EXPをためましょう"
        : Styles.Any(style => style.MaxLevel < DojoFormula.FINAL_MAX_LEVEL) ? "限界突破で、レベルの上限を上げましょう"
        : "武器と防具を、もっと鍛えましょう";

    IEnumerable<StyleDetail> Styles => party.Members.Select(member => member.StyledCharacter.Style.PlayerStyle);

    /// <summary>Who holds none is glad of any.</summary>
    bool HasBetterWeapon(EquippedStyle member) =>
        PartyEquipment.Weapon.FindFree(store, party, member)?.CombatPower > member.Weapon.CombatPower * NOTICEABLE;

    bool HasBetterMainArmor => HasBetterArmor(isMain: true, static member => member.MainArmor);

    /// <summary>Whether a piece that nobody in the party wears beats the weakest one or fills an empty place.</summary>
    bool HasBetterArmor(bool isMain, Func<EquippedStyle, Model.Armor> worn)
    {
        float enough = party.Members.Min(member => worn(member).CombatPower) * NOTICEABLE;
        return store
            .ArmorEntries(isMain)
            .Any(entry => !entry.IsMaterial && entry.Armor.CombatPower > enough && !party.IsEquipped(entry.Armor.PlayerArmor));
    }

    static bool IsSmithyOpen => PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked;

    // The combat power hardly counts them, but whoever meets a new boss without them mostly loses. An evolved piece begins anew at level 1.

    bool HasForgedWeapon =>
        party.Members.Exists(member => member.Weapon is { PlayerWeapon.Level: > 1 } or { MasterWeapon.evolution_stage: > 0 });

    bool HasForgedArmor => party.Members.Exists(member => IsForged(member.MainArmor));

    static bool IsForged(Model.Armor armor) => armor is { PlayerArmor.Level: > 1 } or { MasterArmor.evolution_stage: > 0 };

    /// <summary>Who is nearest to a level that changes a lot.</summary>
    string? NextLeap() =>
        party
            .Members.Select(member => member.StyledCharacter)
            .Where(one => one.Style.NextLeap != null)
            .OrderBy(one => one.Style.NextLeap - one.Style.PlayerStyle.Level)
            .Select(one => $"{Name(one)}は、Lv.{one.Style.NextLeap}で大きく伸びます")
            .FirstOrDefault();

    static string Name(StyledCharacter one) => one.Character.MasterCharacter.name;
}
