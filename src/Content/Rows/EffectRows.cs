/*
 * Fills the draft with states, special effects and abilities, mostly from the two written tables
 * in EffectTexts. Each effect is split in two under one id: the draft's row holds names, texts and
 * icon, while value, chance, turns and target go to the server's list. Ids come from a row's place
 * in its table, so IdOf and AbilityId can be used before Add has run.
 */
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Rows;

/// <summary>States, the effects that bring them, and the abilities of styles.</summary>
static class EffectRows
{
    /// <summary>
    /// AddAbilities needs as many values per row and numerals in its name string as there are
    /// grades; AbilityId leaves the grade one digit.
    /// </summary>
    public const int Grades = 3;

    /// <summary>The place of the only ability that is the same in all grades.</summary>
    public const int FaintImmunity = 16;

    /// <summary>
    /// Skill effects count up from 1001 and ability effects begin at 2011, so the two ranges stay
    /// apart up to 1010 skill rows.
    /// </summary>
    const int FirstSkillEffect = 1001,
        FirstAbilityEffect = 2000;
    /// <summary>
    /// Doku is 1001, Doku+ is 1002 and so on: a row put in between shifts the ids of those after
    /// it. A code written twice throws here.
    /// </summary>
    static readonly Dictionary<string, int> idByCode = TextTable
        .Read(EffectTexts.OfSkills, 11)
        .Select((cells, i) => (cells[0], FirstSkillEffect + i))
        .ToDictionary();

    /// <summary>
    /// Call it once per draft, since Draft.Add appends without looking for an id that is already
    /// there.
    /// </summary>
    public static void Add(Draft draft)
    {
        foreach (var detail in Enum.GetValues<StateDetail>())
            draft.Add(
                new StateChange
                {
                    id = (int)detail,
                    state_type = TypeOf(detail),
                    state_detail = detail,
                }
            );
        AddSkillEffects(draft);
        AddAbilities(draft);
    }

    /// <summary>The effect that a skill's text names; 0 for "-".</summary>
    public static int IdOf(string code) => code == "-" ? 0 : idByCode[code];

    /// <summary>The ability at a place of the written list, in one of its grades from 1 to 3.</summary>
    public static int AbilityId(int number, int grade) => 1000 + number * 10 + grade;

    /// <summary>The number of a state's icon: always three digits, falling stats from 200 on.</summary>
    static int IconOf(StateDetail detail, int value) => (value < 0 ? 200 : 100) + (int)detail;

    /// <summary>
    /// Goes by the enum's numbers, so renumbering StateDetail changes types here and, through them,
    /// who is targeted.
    /// </summary>
    static StateType TypeOf(StateDetail detail) =>
        (int)detail switch
        {
            <= 8 => StateType.ParameterControl,
            <= 20 => StateType.ResistControl,
            <= 41 => StateType.NegativeState,
            _ => StateType.SpecialState,
        };

    static void AddSkillEffects(Draft draft)
    {
        foreach (string[] cells in TextTable.Read(EffectTexts.OfSkills, 11))
        {
            int id = IdOf(cells[0]);
            string state = cells[0].TrimEnd('+', '-', '*');
            // Wanryoku becomes the stat WanryokuChange. DokuChange exists too, but only numbers up
            // to 8 pass as stats; the others are parsed by their bare name, as Doku or
            // AttackChange. An unknown name throws.
            var detail =
                Enum.TryParse<StateDetail>(state + "Change", out var stat) && (int)stat <= 8 ? stat : Enum.Parse<StateDetail>(state);
            int value = int.Parse(cells[1]);
            draft.Add(
                new SpecialEffect
                {
                    id = id,
                    state_change_id = (int)detail,
                    name = cells[5],
                    text_pop = cells[6],
                    text_color = cells[7],
                    enchantment_effect_id = cells[8].Trim('-'),
                    ignition_effect_id = cells[9].Trim('-'),
                    flavor_text = cells[10],
                    display_flag = true,
                    state_icon = IconOf(detail, value),
                }
            );
            // The sign alone would not do: Doku harms with a value of 5, Wanryoku- with -15. This
            // only matters for rows that don't say Self.
            bool isHarm = TypeOf(detail) == StateType.NegativeState || value < 0;
            draft.Server.Effects.Add(
                new()
                {
                    SpecialEffectId = id,
                    Value = value,
                    Chance = int.Parse(cells[2]),
                    Turns = int.Parse(cells[3]),
                    Target =
                        cells[4] == "Self" ? TargetArea.Self
                        : isHarm ? TargetArea.EnemySingle
                        : TargetArea.AllySingle,
                }
            );
        }
    }

    static void AddAbilities(Draft draft)
    {
        int number = 0;
        foreach (string[] cells in TextTable.Read(EffectTexts.OfAbilities, 5))
        {
            // Counts from 1, and FaintImmunity relies on it: SokushiInvalid has to stay the 16th
            // row.
            number++;
            var detail = Enum.Parse<StateDetail>(cells[0]);
            int[] values = [.. cells[2].Split(',').Select(int.Parse)];
            // Stances and cleansing come by chance; of everything else the grade raises the amount.
            bool isChance = detail is >= StateDetail.GuardState and <= StateDetail.ProtectDodgeState or StateDetail.AllNegativeRelease;
            for (int grade = 1; grade <= Grades; grade++)
            {
                // The 25th row in grade 2 gives effect 2252, which ability 1252 points to.
                int effect = FirstAbilityEffect + number * 10 + grade,
                    value = values[grade - 1];
                string name = cells[3] + " " + "ⅠⅡⅢ"[grade - 1],
                    text = string.Format(cells[4], value);
                draft.Add(
                    new SpecialEffect
                    {
                        id = effect,
                        state_change_id = (int)detail,
                        name = name,
                        flavor_text = text,
                        text_pop = cells[3],
                        text_color = "FFE08A",
                        enchantment_effect_id = "StatusUp",
                        display_flag = true,
                        state_icon = IconOf(detail, value),
                    }
                );
                draft.Add(
                    new Ability
                    {
                        id = AbilityId(number, grade),
                        name = name,
                        flavor_text = text,
                        special_effect_id = effect,
                        ability_when = Enum.Parse<AbilityWhen>(cells[1]),
                        icon = 100 + (int)detail,
                    }
                );
                // The written number lands in Chance or in Value. GuardState in grade 2 gets value
                // 50, chance 15 and one turn; WanryokuChange with 5,8,12 gets value 8, chance 100
                // and 99 turns.
                draft.Server.Effects.Add(
                    new()
                    {
                        SpecialEffectId = effect,
                        Value = isChance ? 50 : value,
                        Chance = isChance ? value : 100,
                        Turns = isChance ? 1 : 99,
                        Target = TargetArea.Self,
                    }
                );
            }
        }
    }
}
