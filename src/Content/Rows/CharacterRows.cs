using System.Text.RegularExpressions;
using Orvane.Content.Cast;
using Orvane.Model;

namespace Orvane.Content.Rows;

using Orvane.Model.Master;

/// <summary>The troupe as rows: characters, styles, what they learn, say and become.</summary>
static class CharacterRows
{
    /// <summary>What each character is good at, best first, and behind the minus what not at all. Order of the stats as everywhere.</summary>
    const string Gifts = """
        110100 | 器 速 愛 - 知
        110200 | 腕 体 愛 - 速
        120100 | 精 愛 知 - 腕
        120200 | 速 器 魅 - 体
        130100 | 魅 速 腕 - 体
        130200 | 体 魅 愛 - 腕
        140100 | 速 器 腕 - 知
        140200 | 腕 精 体 - 速
        150100 | 体 精 腕 - 器
        150200 | 知 精 器 - 腕
        210100 | 器 愛 腕 - 体
        210500 | 速 腕 器 - 知
        220100 | 魅 知 腕 - 体
        220300 | 知 精 愛 - 速
        221700 | 腕 知 魅 - 愛
        230100 | 体 精 腕 - 速
        230200 | 速 魅 知 - 体
        230700 | 器 速 愛 - 知
        310100 | 魅 腕 精 - 器
        310600 | 体 腕 精 - 魅
        320100 | 知 器 精 - 愛
        320400 | 魅 愛 速 - 精
        410100 | 器 精 速 - 愛
        410200 | 腕 体 愛 - 知
        510100 | 腕 精 魅 - 愛
        520100 | 体 器 腕 - 愛
        520200 | 知 器 魅 - 速
        610100 | 腕 体 愛 - 魅
        610200 | 愛 体 精 - 腕
        710400 | 器 速 愛 - 魅
        """;

    /// <summary>Style, place among its three skills, and the skill that it has there instead of the usual one of its rarity.</summary>
    const string Signatures = """
        120103 | 1 | 天の川ほどき
        120103 | 3 | 火の鳥の衣がえ
        120202 | 2 | 吹き消し
        130102 | 2 | 千秋楽
        130102 | 3 | 太陽の楽屋
        140103 | 3 | 氷の文
        140202 | 1 | 焼き錨
        140202 | 2 | 満員御礼
        150102 | 3 | 天地の鈴緒
        150202 | 2 | 行間読み
        210102 | 1 | 返し縫い
        210103 | 2 | 天地縫合
        210103 | 3 | 初日の出待ち
        210502 | 1 | 染め糸通し
        220103 | 2 | 天井桟敷の雷
        220103 | 3 | 月のいない夜会
        221711 | 1 | 地鳴り三段
        230102 | 1 | 静粛の槌
        230102 | 3 | 長い判決文
        230202 | 1 | 異議申し立て
        230202 | 2 | もぬけの袖
        310102 | 2 | 知らぬ顔
        310102 | 3 | どんでん返し
        310103 | 1 | 玉座素通り
        310103 | 2 | 王冠ころがし
        310603 | 2 | 開山
        320402 | 2 | もぬけの袖
        320403 | 2 | 宙乗り
        320403 | 3 | 終幕の緞帳
        410102 | 1 | 指さし確認
        410103 | 3 | 夜明けの号砲
        410202 | 2 | 満員御礼
        510103 | 3 | 千針
        520202 | 1 | 机上の一本
        610102 | 1 | 日なたの敷布
        610102 | 3 | どんでん返し
        710402 | 2 | 風の約束
        """;

    /// <summary>What a style makes of its character's stats at levels 1 and 50, in percent, for the rarities A, S and SS.</summary>
    static readonly int[] leastRates = [90, 125, 140],
        mostRates = [150, 235, 265];

    /// <summary>
    /// What the levels 8, 12 and 16 add to all stats, by rarity. The second chapter takes drawn styles and the dojo; a party that leaped
    /// ahead before would find nothing to do in the first.
    /// </summary>
    static readonly int[][] leaps =
    [
        [1, 1, 1],
        [6, 98, 52],
        [7, 103, 55],
    ];

    const string StatLetters = "腕体器速知精愛魅";

    /// <summary>The abilities that suit each part in a fight, by their place in the written list.</summary>
    static readonly int[][] abilitiesByPart =
    [
        [1, 24, 19, 4, 27, 28, 3, 20, 17, 11],
        [2, 18, 25, 22, 16, 23, 12, 17, 10, 9],
        [7, 5, 29, 21, 6, 30, 23, 28, 15, 14],
        [3, 20, 26, 8, 4, 13, 28, 14, 5, 24],
    ];

    static readonly Dictionary<Series, BattleType> jutsuOfSeries = new()
    {
        [Series.Windmill] = BattleType.FuuJutsu,
        [Series.Lantern] = BattleType.KaJutsu,
        [Series.Glass] = BattleType.KaJutsu,
        [Series.Sea] = BattleType.SuiJutsu,
        [Series.Snow] = BattleType.SuiJutsu,
        [Series.Dawn] = BattleType.HikariJutsu,
        [Series.Eclipse] = BattleType.YamiJutsu,
        [Series.Beast] = BattleType.DoJutsu,
        [Series.Crown] = BattleType.DoJutsu,
        [Series.Butterfly] = BattleType.YamiJutsu,
        [Series.Railway] = BattleType.FuuJutsu,
        [Series.Thorn] = BattleType.DoJutsu,
        [Series.Clockwork] = BattleType.FuuJutsu,
        [Series.Dragon] = BattleType.SuiJutsu,
        [Series.Curtain] = BattleType.HikariJutsu,
    };

    public static void Add(Draft draft)
    {
        var gifts = TextTable.Read(Gifts, 2).ToDictionary(cells => int.Parse(cells[0]), cells => cells[1].Split(" - "));
        int order = 0;
        foreach (var person in Troupe.People)
        {
            var voice = Voices.Of(person.Id);
            int[] stats = Stats(gifts[person.Id]);
            AddCharacter(draft, person, voice, stats, ++order);
            AddStyles(draft, person, stats);
            for (int line = 0; line < voice.Lines.Count; line++)
                draft.Add(
                    new Speech
                    {
                        id = person.Id + line + 1,
                        speech_group_id = person.Id,
                        text = voice.Lines[line],
                    }
                );
        }
        foreach (string[] cells in TextTable.Read(Signatures, 3))
            draft.Get<Style>(int.Parse(cells[0])).skill_ids[int.Parse(cells[1]) - 1] = SkillRows.Named(
                draft,
                cells[2],
                $"style {cells[0]}"
            );
        foreach (var series in Enum.GetValues<Series>())
            draft.Add(
                new ReleasedSeries
                {
                    id = (int)series,
                    series = series,
                    open = series is Series.Thorn or Series.Curtain ? 0 : 1,
                }
            );
        AddEventAbilities(draft);
    }

    /// <summary>Growth grades from 0 to 5: the best stat has 5, the worst 0.</summary>
    static int[] Stats(string[] gift)
    {
        int[] grades = [2, 2, 2, 2, 2, 2, 2, 2];
        string[] good = gift[0].Split(' ');
        for (int i = 0; i < good.Length; i++)
            grades[StatLetters.IndexOf(good[i])] = 5 - i;
        grades[StatLetters.IndexOf(gift[1])] = 0;
        return grades;
    }

    static void AddCharacter(Draft draft, Person person, Manner voice, int[] grades, int order)
    {
        int Base(int stat) => 18 + grades[stat] * 3 + (person.Id / 100 + stat * 7) % 4;
        var row = new Character
        {
            id = person.Id,
            name = person.Name,
            flavor_text = voice.Text,
            series = person.Series,
            gender = person.Gender,
            hp = 230 + grades[(int)Status.Tairyoku] * 24 + person.Id / 100 % 9,
            sort_order = order,
            dot_id = person.Id,
        };
        (row.wanryoku, row.tairyoku, row.kiyousa, row.subayasa) = (Base(0), Base(1), Base(2), Base(3));
        (row.chiryoku, row.seishin, row.ai, row.miryoku) = (Base(4), Base(5), Base(6), Base(7));
        (row.promote_wanryoku, row.promote_tairyoku, row.promote_kiyousa, row.promote_subayasa) = (
            grades[0],
            grades[1],
            grades[2],
            grades[3]
        );
        (row.promote_chiryoku, row.promote_seishin, row.promote_ai, row.promote_miryoku) = (grades[4], grades[5], grades[6], grades[7]);
        draft.Add(row);
    }

    /// <summary>A draw shows the text in large letters, 13 to a line: it is broken behind punctuation, not inside words.</summary>
    static string InClauses(string call) => Regex.Replace(call, @"\G(?=.{14})(.{1,12}[、。！？])\s?", "$1\n");

    static void AddStyles(Draft draft, Person person, int[] stats)
    {
        var known = new HashSet<int>();
        foreach (var guise in person.Guises)
        {
            var (text, call, piece) = Voices.OfStyle(guise.Id);
            int rank = (int)guise.Rarity - 3,
                part = (int)guise.Part;
            var jutsus = Jutsus(person.Series, guise);
            // What this part in the fight lives on grows faster.
            int[] favoured = guise.Part switch
            {
                Part.Attacker => jutsus.Count > 0 && guise.Weapon == BattleType.Tue ? [4, 3] : [0, 2],
                Part.Defender => [1, 5],
                Part.Supporter => [6, 5],
                _ => [3, 2],
            };
            int Grade(int stat) => Math.Min(stats[stat] / 2 + (favoured.Contains(stat) ? 2 : 0) + rank, 6);
            int Least(int stat) => leastRates[rank] + Grade(stat) * 3;
            int Most(int stat) => mostRates[rank] + Grade(stat) * 9;
            var row = new Style
            {
                id = guise.Id,
                name = person.Name,
                another_name = guise.Title,
                rarity = guise.Rarity,
                flavor_text = text,
                gacha_text = InClauses(call),
                lp =
                    7
                    + rank
                    + (
                        guise.Part == Part.Defender ? 3
                        : guise.Part == Part.Supporter ? 1
                        : 0
                    ),
                weapon_type = (int)guise.Weapon,
                proper_jutsus = [.. jutsus.Select(kind => (int)kind)],
                role = part,
                normal_skill_id = SkillRows.Technique(guise.Weapon, 1),
                skill_ids = Skills(guise, jutsus, known),
                style_bonus_id = guise.Id * 100 + 1,
                speech_group_id = person.Id,
                character_id = person.Id,
                dot_id = DotOf(person, guise),
                sort_order = guise.Id % 1_000_000,
            };
            (row.bonus_rate_min_wanryoku, row.bonus_rate_max_wanryoku, row.promote_wanryoku) = (Least(0), Most(0), Grade(0));
            (row.bonus_rate_min_tairyoku, row.bonus_rate_max_tairyoku, row.promote_tairyoku) = (Least(1), Most(1), Grade(1));
            (row.bonus_rate_min_kiyousa, row.bonus_rate_max_kiyousa, row.promote_kiyousa) = (Least(2), Most(2), Grade(2));
            (row.bonus_rate_min_subayasa, row.bonus_rate_max_subayasa, row.promote_subayasa) = (Least(3), Most(3), Grade(3));
            (row.bonus_rate_min_chiryoku, row.bonus_rate_max_chiryoku, row.promote_chiryoku) = (Least(4), Most(4), Grade(4));
            (row.bonus_rate_min_seishin, row.bonus_rate_max_seishin, row.promote_seishin) = (Least(5), Most(5), Grade(5));
            (row.bonus_rate_min_ai, row.bonus_rate_max_ai, row.promote_ai) = (Least(6), Most(6), Grade(6));
            (row.bonus_rate_min_miryoku, row.bonus_rate_max_miryoku, row.promote_miryoku) = (Least(7), Most(7), Grade(7));
            SetResistances(row, person.Series, rank);
            draft.Add(row);
            draft.Add(
                new StylePiece
                {
                    id = guise.Id,
                    icon = guise.Id,
                    name = guise.Title + "のピース",
                    selling_price = 10 << rank,
                    flavor_text = ItemRows.WithUse(piece, "このスタイルの限界突破に使う"),
                }
            );
            AddBonuses(draft, guise, favoured);
        }
    }

    /// <summary>Each guise has a sheet of its own, so that hat, dress and weapon are those of its picture; two borrow the character's.</summary>
    static int DotOf(Person person, Guise guise) =>
        guise.Id switch
        {
            110201 or 230101 => 0,
            320401 => guise.Id,
            _ => guise == person.Guises[0] ? person.Id : guise.Id,
        };

    static List<BattleType> Jutsus(Series series, Guise guise)
    {
        var theme = jutsuOfSeries[series];
        if (guise.Part == Part.Supporter)
            return theme is BattleType.SuiJutsu or BattleType.HikariJutsu ? [theme] : [BattleType.HikariJutsu, theme];
        if (guise.Weapon == BattleType.Tue)
            return [theme, BattleType.HikariJutsu == theme ? BattleType.KaJutsu : BattleType.HikariJutsu];
        return guise.Part == Part.Jammer || guise.Rarity == Rarity.Ss ? [theme] : [];
    }

    /// <summary>Three skills by rarity; a character's guises share none, so that each has something to hand on.</summary>
    static List<int> Skills(Guise guise, List<BattleType> jutsus, HashSet<int> known)
    {
        int rank = (int)guise.Rarity - 3,
            spells = guise.Weapon == BattleType.Tue ? 2
            : jutsus.Count > 0 ? 1
            : 0;
        var skills = new List<int>();
        for (int i = 0; i < 3 - spells; i++)
            Take(
                Enumerable
                    .Range(0, SkillRows.Techniques)
                    .Select(n => SkillRows.Technique(guise.Weapon, 2 + (rank * 3 + i + n) % SkillRows.Techniques))
            );
        for (int i = 0; i < spells; i++)
            Take(
                Enumerable
                    .Range(0, SkillRows.Spells)
                    .Select(n => SkillRows.Spell(jutsus[i % jutsus.Count], 1 + (rank * 2 + i + n) % SkillRows.Spells))
            );
        return skills;

        void Take(IEnumerable<int> wanted) => skills.Add(wanted.First(known.Add));
    }

    static void SetResistances(Style row, Series series, int rank)
    {
        // Each play has hardened its people against one attribute and left them open to another.
        int strong = (int)series * 3 % 8,
            weak = (strong + 3) % 8;
        int Resist(int attribute) =>
            attribute == strong ? 15 + rank * 5
            : attribute == weak ? -15
            : 0;
        (row.resist_zan, row.resist_da, row.resist_totsu, row.resist_netsu) = (Resist(0), Resist(1), Resist(2), Resist(3));
        (row.resist_rei, row.resist_rai, row.resist_you, row.resist_inn) = (Resist(4), Resist(5), Resist(6), Resist(7));
    }

    static void AddBonuses(Draft draft, Guise guise, int[] favoured)
    {
        int rank = (int)guise.Rarity - 3,
            place = 0;
        int[] abilities = abilitiesByPart[(int)guise.Part - 1];
        int first = guise.Id / 100 % 10 + guise.Id % 10 * 3;
        int Number(int slot) => abilities[(first + slot * 3) % abilities.Length];
        int Ability(int slot, int grade) => EffectRows.AbilityId(Number(slot), grade);
        int upgraded = guise.Id % 3;
        if (Number(upgraded) == EffectRows.FaintImmunity)
            upgraded = (upgraded + 1) % 3;
        Gain(3, StyleBonusType.AbilityRelease1, Ability(0, 1));
        Gain(6, StyleBonusType.AddWanryoku + favoured[0], 3 + rank);
        Gain(8, StyleBonusType.AddAllParameter, leaps[rank][0]);
        Gain(10, StyleBonusType.AddResistZan + guise.Id % 8, 5 + rank * 2);
        Gain(12, StyleBonusType.AddAllParameter, leaps[rank][1]);
        Gain(14, StyleBonusType.AbilityRelease2, Ability(1, 1));
        Gain(16, StyleBonusType.AddAllParameter, leaps[rank][2]);
        Gain(18, StyleBonusType.MasterLevelExp, 100 + rank * 100);
        Gain(22, StyleBonusType.AddWanryoku + favoured[1], 5 + rank);
        Gain(26, StyleBonusType.AbilityRelease3, Ability(2, 1));
        Gain(30, StyleBonusType.RecoverBp, 1);
        Gain(35, StyleBonusType.AddWanryoku + favoured[0], 8 + rank * 2);
        Gain(40, StyleBonusType.AbilityUpgrade1 + upgraded, Ability(upgraded, 2 + rank / 2));
        Gain(45, StyleBonusType.MasterLevelExp, 300 + rank * 200);
        Gain(50, StyleBonusType.AddAllParameter, 5 + rank * 2);

        void Gain(int level, StyleBonusType type, int value) =>
            draft.Add(
                new StyleBonus
                {
                    id = guise.Id * 100 + ++place,
                    style_id = guise.Id,
                    reached_level = level,
                    style_bonus_type = type,
                    style_bonus_value = value,
                }
            );
    }

    static void AddEventAbilities(Draft draft)
    {
        int id = 0;
        foreach (
            var (name, text, type, rate, reward) in new[]
            {
                (
                    "屋台の常連",
                    "夜祭りの木札が多めにもらえる。顔なじみの、おまけ。",
                    EventAbilityType.DropReward,
                    0.5f,
                    ItemRows.NightFairPoint
                ),
                ("祭りの早足", "夜祭りで積む経験が多くなる。見たいものが多すぎる。", EventAbilityType.StyleExp, 0.3f, 0),
                ("夢の耐性", "胡蝶の薬局で、処方箋が多めに出る。", EventAbilityType.DropReward, 0.3f, ItemRows.PharmacyPoint),
                ("うたた寝", "夢のなかで稽古した気になる。経験は、少し減る。", EventAbilityType.StyleExp, -0.2f, 0),
                ("洗いたて", "さっぱりすると伸びる。能力が育ちやすい。", EventAbilityType.CharacterGrowth, 0.25f, 0),
                ("泥はね", "洗ったそばから汚れる。能力が育ちにくい。", EventAbilityType.CharacterGrowth, -0.1f, 0),
            }
        )
            draft.Add(
                new EventAbility
                {
                    id = ++id,
                    name = name,
                    flavor_text = text,
                    icon = 200 + (int)type,
                    event_ability_type = type,
                    rate = rate,
                    reward_bonuses =
                        reward == 0
                            ? []
                            :
                            [
                                new()
                                {
                                    type = (int)RewardType.EventPoint,
                                    id = reward,
                                    rate = rate,
                                },
                            ],
                }
            );

        var day = draft.Calendar;
        var always = (Calendar.AlwaysFrom, Calendar.AlwaysTo);
        Gives(201, [1, 2], day.Fair, 520101, 520103, 520202, 410103, 230702);
        Gives(202, [3], always, 320101, 320102, 320403);
        Gives(202, [4], always, 150101, 150102);
        Gives(203, [5], day.Laundry, 610101, 610103, 610201);
        Gives(203, [6], day.Laundry, 410201, 410202);

        void Gives(int area, List<int> abilities, (int From, int To) run, params List<int> styles) =>
            draft.Add(
                new StyleEventAbility
                {
                    id = draft.All<StyleEventAbility>().Count + 1,
                    area_ids = [area],
                    style_ids = styles,
                    event_ability_ids = abilities,
                    start_at = run.From,
                    end_at = run.To,
                }
            );
    }
}
