/*
 * Builds the master rows for weapon techniques, spells and enemy skills, along with the material
 * sets their awakenings consume. Add writes the material sets first, then reads the text tables;
 * each row passes through Make, which derives the skill's properties, and AddWithFacts, which
 * extends its description and stores it. Ids come from a family base, the battle type and the
 * row's position, so Technique and Spell can compute them without a lookup, and reordering a table
 * changes ids. Effects have to be in the draft beforehand, because the descriptions quote their
 * names and chances.
 */
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>Skills of players and enemies, and what awakening them takes.</summary>
static class SkillRows
{
    /// <summary>Numbers of techniques a weapon has beside its plain blow, and of spells of a kind.</summary>
    public const int Techniques = 9,
        Spells = 7;

    /// <summary>
    /// The bases lie a million apart, and each battle type takes a block of 10000 within its
    /// family: technique 2 of type 3 is 11030002. OfEnemies must stay the highest, since
    /// AddWithFacts recognises enemy skills by comparing ids with it.
    /// </summary>
    const int OfWeapons = 11000000,
        OfJutsus = 12000000,
        OfEnemies = 13000000;

    /// <summary>A weapon's technique: 1 is the plain blow, then up to 10 by strength.</summary>
    public static int Technique(BattleType weapon, int number) => OfWeapons + (int)weapon * 10000 + number;

    /// <summary>
    /// Here kind is the enum value itself, not the index from 0 that ByKind uses, and number counts
    /// table rows from 1.
    /// </summary>
    public static int Spell(BattleType kind, int number) => OfJutsus + (int)kind * 10000 + number;

    /// <param name="user">Who is to have the skill, for the message when there is none.</param>
    public static int Named(Draft draft, string name, string user) =>
        draft.All<Skill>().Find(skill => skill.name == name)?.id
        ?? throw new InvalidOperationException($"No skill is called {name} ({user}).");

    public static void Add(Draft draft)
    {
        AddMaterialSets(draft);
        // Battle types count from 1 but the tables from 0, so type 1 reads ByWeapon[0].
        for (int type = 1; type <= 10; type++)
            AddKind(draft, (BattleType)type, OfWeapons, WeaponSkillTexts.ByWeapon[type - 1]);
        for (int kind = 0; kind < 6; kind++)
            AddKind(draft, BattleType.KaJutsu + kind, OfJutsus, JutsuTexts.ByKind[kind]);

        // Enemy skills share one running number whatever their type, starting at 13000001; a row
        // inserted in the middle shifts the ids after it.
        int id = OfEnemies;
        foreach (string[] cells in TextTable.Read(JutsuTexts.OfEnemies, 10))
        {
            bool isOwn = cells[0] == "Own";
            // An "Own" row names no battle type, so its attribute cell decides: exactly "Inn"
            // makes it YamiJutsu, anything else Taiken.
            var type = isOwn
                ? cells[3] == "Inn"
                    ? BattleType.YamiJutsu
                    : BattleType.Taiken
                : Enum.Parse<BattleType>(cells[0]);
            // The fixed cost of 1 keeps an enemy skill from counting as a plain blow and gives it
            // one awakening.
            var skill = Make(++id, type, cells[1], "", cells[2], cells[3], cells[4], 1, cells[6], cells[7], "-", cells[8], cells[9]);
            AddWithFacts(draft, skill);
        }
    }

    /// <summary>Tells behind the written text whom the skill meets and what it may bring.</summary>
    static void AddWithFacts(Draft draft, Skill skill)
    {
        // The default stands for VerticalLine, the only other area Make can produce; a new area
        // needs its own case here.
        string whom = (TargetArea)skill.attack_area switch
        {
            TargetArea.Self => "自分",
            TargetArea.AllySingle => "味方ひとり",
            TargetArea.AllyAll => "味方全員",
            TargetArea.EnemySingle => "敵ひとり",
            TargetArea.EnemyAll => "敵全体",
            TargetArea.SideLine => "敵の横一列",
            _ => "敵の縦一列",
        };
        // Fallen enemies stay down.
        if (skill is { skill_motion: SkillMotion.Heal, id: < OfEnemies })
            whom += "・倒れていても起きる";
        if (draft.Server.Effects.Find(numbers => numbers.SpecialEffectId == skill.additional_effect_id) is { } effect)
        {
            // A certain effect gets no adverb; below that, 60 is still "たいてい", 59 "ときどき" and 29
            // "まれに".
            string often = effect.Chance switch
            {
                >= 100 => "",
                >= 60 => "たいてい",
                >= 30 => "ときどき",
                _ => "まれに",
            };
            // On a blow it could be taken for a present to the enemy.
            string toWhom = effect.Target == TargetArea.Self && skill.attack_area != (int)TargetArea.Self ? "自分に" : "";
            whom += "・" + often + toWhom + draft.Get<SpecialEffect>(effect.SpecialEffectId).name;
        }
        // The mark in the battle says only that there is such a kind.
        foreach (int kind in skill.critical_targets)
            whom += $"・{((Species)kind).ToDisplayName()}に特効";
        // A stance's name alone doesn't tell what it is good for.
        string stance =
            skill.skill_motion == SkillMotion.Defence ? "\n" + draft.Get<SpecialEffect>(skill.additional_effect_id).flavor_text : "";
        skill.flavor_text += $"\n〔{whom}〕{stance}";
        draft.Add(skill);
    }

    static void AddKind(Draft draft, BattleType type, int family, string table)
    {
        // The id is raised before use, so the first row gets number 1, matching Technique and
        // Spell.
        int id = family + (int)type * 10000;
        foreach (string[] c in TextTable.Read(table, 11))
            AddWithFacts(draft, Make(++id, type, c[0], c[1], c[2], c[3], c[4], int.Parse(c[5]), c[6], c[7], c[8], c[9], c[10]));
    }

    static Skill Make(
        int id,
        BattleType type,
        string name,
        string prefix,
        string suffix,
        string attributes,
        string grade,
        int bp,
        string area,
        string effect,
        string prey,
        string icon,
        string text
    )
    {
        // This relies on the enum order: every spell kind must come at or after KaJutsu, and every
        // weapon before it. A cost of 0 is what marks the plain blow.
        bool isSpell = type >= BattleType.KaJutsu,
            isPlain = bp == 0;
        var target = area switch
        {
            "Single" => TargetArea.EnemySingle,
            "All" => TargetArea.EnemyAll,
            "Side" => TargetArea.SideLine,
            "Vertical" => TargetArea.VerticalLine,
            "Self" => TargetArea.Self,
            "Ally" => TargetArea.AllySingle,
            "Allies" => TargetArea.AllyAll,
            _ => throw new FormatException($"Skill {name} aims at \"{area}\"."),
        };
        // Comparing works only while the enemy areas are numbered from EnemySingle upwards and the
        // self and ally areas below it.
        bool isOnEnemies = target >= TargetArea.EnemySingle;
        bool isFar = isSpell || type is BattleType.Juu or BattleType.Yumi || !isOnEnemies;
        // Costlier skills awaken more often: a cost of 4 gives one stage, 5 to 9 two, and 10
        // three.
        int awakenings =
            isPlain ? 0
            : bp < 5 ? 1
            : bp < 10 ? 2
            : 3;
        // The motion is settled in order: anything aimed at enemies attacks, then a grade means
        // healing, and only ungraded skills are told apart as stance or support. A stance must
        // name an existing effect, as AddWithFacts fetches it for the text. A plain blow has no
        // stages, so its material list stays empty.
        return new Skill
        {
            id = id,
            name = name,
            rush_prefix = prefix,
            rush_suffix = suffix,
            flavor_text = text,
            skill_type = isSpell ? SkillType.Jutsu : SkillType.Waza,
            battle_type = type,
            skill_motion =
                isOnEnemies ? SkillMotion.Attack
                : grade != "-" ? SkillMotion.Heal
                : target == TargetArea.Self ? SkillMotion.Defence
                : SkillMotion.Support,
            attack_distance = isFar ? AttackDistance.Far : AttackDistance.Near,
            attack_area = (int)target,
            attack_attributes = attributes == "-" ? [] : [.. attributes.Split(',').Select(a => (int)Enum.Parse<AttackAttribute>(a))],
            power_grade = grade.Trim('-'),
            consume_bp = bp,
            // The few of the highest grade take out of the fighter what a fall would.
            consume_lp = grade == "SS" ? 2 : 0,
            critical_targets = prey == "-" ? [] : [(int)Enum.Parse<Species>(prey)],
            max_kakusei_count = awakenings,
            kakusei_material_set_ids = [.. Enumerable.Range(1, awakenings).Select(stage => MaterialSet((int)type % 3, awakenings, stage))],
            additional_effect_id = EffectRows.IdOf(effect),
            normal_attack = isPlain,
            skill_effect = Effects.Repertoire.EffectOf(name),
            skill_se_cue_sheet_name = $"{(int)type:00}",
            skill_icon = (int)type * 10 + int.Parse(icon),
        };
    }

    /// <summary>
    /// Each part has its own digit, so family 2, three awakenings, stage 1 gives 1231. Make refers
    /// to sets by this same formula, so both sides change together.
    /// </summary>
    static int MaterialSet(int family, int awakenings, int stage) => 1000 + family * 100 + awakenings * 10 + stage;

    static void AddMaterialSets(Draft draft)
    {
        for (int family = 0; family < 3; family++)
        for (int awakenings = 1; awakenings <= 3; awakenings++)
        for (int stage = 1; stage <= awakenings; stage++)
        {
            // Later stages ask for better things, and for a little of the next family.
            int best = awakenings + stage - 2;
            // For three awakenings, best runs 2, 3, 4 and is capped at grade 3, so the last stage
            // asks for five of grade 3 and ten of grade 2.
            var set = new KakuseiMaterialSet { id = MaterialSet(family, awakenings, stage) };
            set.materials.Add(Material(family, Math.Min(best, 3), 2 + stage));
            // With a single awakening best is 0, and one grade lower would be -1, hence the
            // condition.
            if (awakenings > 1)
                set.materials.Add(Material(family, Math.Min(best, 3) - 1, 4 + 2 * stage));
            // Only skills with three awakenings get this far; the remainder wraps family 2 round
            // to 0.
            if (stage == 3)
                set.materials.Add(Material((family + 1) % 3, 2, 3));
            draft.Add(set);
        }

        static KakuseiMaterialSetBase.Material Material(int family, int grade, int quantity) =>
            new()
            {
                type = (int)RewardType.SkillMaterial,
                id = ItemRows.SkillMaterialId(family, grade),
                quantity = quantity,
            };
    }
}
