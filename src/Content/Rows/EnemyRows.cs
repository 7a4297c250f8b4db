using Orvane.Content.Cast;
using Orvane.Content.Pictures.Enemies;
using Orvane.Model;

namespace Orvane.Content.Rows;

using Orvane.Model.Master;

/// <summary>Enemies with their strengths, and where both sides stand.</summary>
static class EnemyRows
{
    /// <summary>Levels between the variants of a kind: those of an area's three difficulties.</summary>
    public const int VariantStep = 12;

    public const int FirstPlacement = Model.GachaConstant.GACHA_SKILL_VIEW_ENEMY_FORMATION_ID;

    /// <summary>
    /// Home, kind, force, what it does, its chain and the chain's name. The home counts the areas of the story from 0; a star marks its
    /// boss, a plus the boss's aide. The force is a percentage on its attack, which evens out skills that hit harder or hit the whole party.
    /// </summary>
    const string Habits = """
        0   | 101001 | 115 | かじる,体あたり                                | -                                  | -
        0   | 101002 | 110 | 羽根とばし,火の粉ためいき                      | -                                  | -
        0*  | 101003 |  78 | 体あたり,がたがた踏み                          | 体あたり,大暴れ                    | 大道具総くずれ
        1   | 102001 | 110 | 羽根とばし,体あたり                            | -                                  | -
        1   | 102002 | 115 | ひっかく,とげ鉄砲                              | -                                  | -
        1+  | 102004 | 110 | 羽根とばし,体あたり                            | -                                  | -
        1*  | 102003 | 110 | びりびり羽音,石ころ落とし,夕焼け小焼け         | つらら落とし,木枯らし              | 北風のわるふざけ
        2   | 103001 | 110 | ひっかく,さび刀                                | -                                  | -
        2   | 103002 | 100 | 吸い取り管,巻きつき                            | -                                  | -
        2+  | 103004 | 100 | 夜つぎ,吸い取り管,夜つぎ                       | -                                  | -
        2*  | 103003 |  78 | かじる,子守りの悪夢,毒のくちづけ               | 針の雨,夜を裂く爪                  | 夜なべの仕上げ
        3   | 104001 |  95 | 火の粉ためいき,化かし,石のにらみ,行灯まわし    | -                                  | -
        3   | 104002 | 105 | 体あたり,いたずら書き,雨だれ,蛍の千秋          | -                                  | -
        3   | 104003 |  70 | さび刀,首なし剣舞,恋文焼き                     | さび刀,首なし剣舞                  | 骨まで踊れ
        3*  | 110002 |  75 | 池ゆらし,金魚すくい,池ゆらし                   | 池ゆらし,池ゆらし,丸のみのふり     | 千灯まるのみ
        4   | 105001 | 125 | びりびり羽音,ぬるま湯                          | -                                  | -
        4   | 105002 | 110 | とげ鉄砲,体あたり,打ち水                       | -                                  | -
        4*  | 105003 |  68 | 巻きつき,しっぽ払い,逆さ海のしずく             | 巻きつき,鬼の金棒,泥水ごくごく     | 八本足の取り立て
        5   | 106001 |  90 | 化かし,石ころ落とし,豆でっぽう,石けり          | -                                  | -
        5   | 106002 | 105 | 羽根とばし,いたずら書き,墨いっぱい             | -                                  | -
        5*  | 106003 | 101 | とげ鉄砲,落とし穴,築山                         | 落とし穴,茨の行進                  | 根まわし完了
        6   | 107001 |  55 | 吸い取り管,針の雨,蟻の大行列                   | -                                  | -
        6   | 107003 |  75 | 化かし,石けり,豆でっぽう                       | -                                  | -
        6*  | 107002 |  82 | かじる,しっぽ払い,地層めくり                   | 石のにらみ,大暴れ                  | 砂が落ちきるまで
        7   | 108002 | 100 | つらら落とし,かじる,風鈴裁き                   | -                                  | -
        7   | 108003 |  75 | 羽根とばし,つらら落とし,いたずら書き           | -                                  | -
        7*  | 108001 |  66 | 雪おろし                                       | 木枯らし,鬼の金棒                  | 年末大売り出し
        8   | 109001 |  51 | かじる,歯車ばらまき,静電気                     | -                                  | -
        8   | 109003 |  70 | 火の粉ためいき,静電気,行灯まわし               | -                                  | -
        8*  | 109002 |  74 | 蒸気ふかし,がたがた踏み                        | 蒸気ふかし,竜のくしゃみ            | 臨時急行・折り返しなし
        9   | 120002 |  42 | 首なし剣舞,王の見せしめ,きこりの逆恨み         | -                                  | -
        9   | 110005 |  75 | かじる,さび刀,びりびり羽音                     | -                                  | -
        9*  | 110001 |  60 | さび刀,断頭台ごっこ,山の引っ越し               | さび刀,巨人のはさみ,王の見せしめ   | 戴冠三連礼
        10  | 120003 |  39 | 子守りの悪夢,影ごっこ,子取りの笛               | -                                  | -
        10  | 111001 |  65 | 体あたり,影ごっこ,蛍の千秋                     | -                                  | -
        10* | 110003 |  63 | 夜を裂く爪,子守りの悪夢,星ならべ,台風の目薬    | 影ごっこ,夜を裂く爪                | 皆既・第一楽章
        11  | 120001 |  51 | さび刀,針の雨,折り目                           | さび刀,首なし剣舞                  | 切り取り線
        11  | 120004 |  79 | いたずら書き,雷さまの寝言,かみなり太鼓         | -                                  | -
        11* | 110004 |  59 | 巨人のはさみ,いたずら書き,書き損じ             | 影ごっこ,巨人のはさみ,千秋楽の怪物 | おしまい、おしまい、おしまい
        """;

    /// <summary>What tells a turn ahead that a boss's chain comes. In the first chapter, little else of a boss hurts.</summary>
    static string Announcement(int level) => level < SecondChapter ? "大技のかまえ" : "名乗り";

    sealed record Kind(Beast Beast, int Home, bool IsBoss, bool IsAide, int Force, string Habits, string Chain, string ChainName);

    static readonly Kind[] kinds =
    [
        .. TextTable
            .Read(Habits, 6)
            .Select(cells => new Kind(
                Array.Find(Bestiary.Beasts, beast => beast.Id == int.Parse(cells[1]))!,
                int.Parse(cells[0].TrimEnd('*', '+')),
                cells[0].EndsWith('*'),
                cells[0].EndsWith('+'),
                int.Parse(cells[2]),
                cells[3],
                cells[4],
                cells[5]
            )),
    ];

    /// <summary>What a party is expected to strike with in each area, on Normal, Hard and VeryHard. All strengths follow from it.</summary>
    const string PartyPowers = """
          44 |   52 |   60 |   70 |  190 |  300 |  440 |  645 |  680 |  710 |  735 |  765
         805 |  825 |  840 |  855 |  870 |  880 |  890 |  900 |  915 |  930 |  945 |  960
         975 |  990 | 1000 | 1010 | 1020 | 1030 | 1040 | 1050 | 1065 | 1080 | 1100 | 1120
        """;

    static readonly int[] powerByLevel = [.. TextTable.Read(PartyPowers, VariantStep).SelectMany(cells => cells).Select(int.Parse)];

    /// <summary>The level on which the second chapter begins.</summary>
    const int SecondChapter = 4;

    /// <summary>As many as an area has plain fights. The last reaches the level, so whoever wins it comes through to the boss.</summary>
    const int Steps = 3;

    /// <summary>
    /// The first three areas of the second chapter lie far above the one before, so their plain enemies climb there in equal steps, one with
    /// each fight. The first is won by whoever has just won the area before, the later ones tell that the party must grow. The rounds before
    /// the chapter's first boss are a step easier: whoever saves BP there for him, as a friend advises, doesn't arrive beaten.
    /// </summary>
    /// <returns>How many steps are still to come after this fight of the area, counted from 0.</returns>
    public static int StepsBelow(int level, int fight, bool isBeforeBoss) =>
        level is < SecondChapter or >= SecondChapter + 3 ? 0
        : isBeforeBoss && level == SecondChapter ? 1
        : Math.Max(0, Steps - 1 - fight);

    /// <summary>
    /// The rank of the enemies at each level. It limits what replaying adds to a character, and stays low until the second chapter is
    /// won: no number of battles stands in for styles, levels and equipment there. The first level above the story's last is low again,
    /// since the events end with it, which open early.
    /// </summary>
    static readonly int[] ranks = [2, 2, 2, 2, 2, 2, 2, 2, 4, 5, 6, HighestRank, 2];

    /// <summary>Also that of all higher levels: with less than the story's last area, nobody who comes from there would grow on Hard.</summary>
    const int HighestRank = 7;

    public static int RankAt(int level) => level < ranks.Length ? ranks[level] : HighestRank;

    /// <summary>An enemy's values as shares of the party's power.</summary>
    sealed record Build(float Hp, float Attack, float Defence);

    /// <summary>
    /// The plain enemies, the boss and its aides in each area of the first chapter. From the second area on they strike hard for what they
    /// endure, so that it becomes worth the while to think before striking. A boss with aides endures most: no other round comes before it. The
    /// last boss is the first to be met with forged weapons, which strike twice as hard, and lives long enough for his chain and the overdrives.
    /// </summary>
    static readonly (Build Plain, Build Boss, Build? Aide)[] firstChapter =
    [
        (new(2.3f, 0.44f, 0.25f), new(18.5f, 1, 0.25f), null),
        (new(1.9f, 1.4f, 0.25f), new(38.6f, 0.63f, 0.25f), new(2.7f, 0.77f, 0.25f)),
        (new(1.6f, 1.2f, 0.25f), new(23, 1.01f, 0), new(2.93f, 2.35f, 0)),
        (new(1.85f, 0.98f, 0.25f), new(33, 1.05f, 0), null),
    ];

    // Against the high defence that enemies have after the first chapter, half the attack does only a third of the damage.
    static Build BuildOf(Kind kind, int level) =>
        level < SecondChapter
            ? (
                kind.IsBoss ? firstChapter[level].Boss
                : kind.IsAide ? firstChapter[level].Aide ?? firstChapter[level].Plain
                : firstChapter[level].Plain
            )
        : kind.IsBoss ? new(5.7f, 0.66f, 1.2f)
        : new(0.55f, 0.5f, 1.2f);

    public static void Add(Draft draft)
    {
        foreach (var kind in kinds)
            AddKind(draft, kind);
        AddPlacements(draft);
        AddFormations(draft);
        draft.Add(
            new Collision
            {
                id = 1,
                horizontal_attack_width_to_enemy = 14,
                vertical_attack_width_to_enemy = 16,
                horizontal_attack_width_to_pc = 14,
                vertical_attack_width_to_pc = 16,
                horizontal_line_check_width = 10,
            }
        );
    }

    /// <summary>The enemy of this name as strong as it is at a level, which counts the story's areas through all three difficulties.</summary>
    /// <param name="stepsBelow">See <see cref="StepsBelow"/>.</param>
    public static int At(Draft draft, string name, int level, int stepsBelow = 0)
    {
        var kind = Array.Find(kinds, kind => kind.Beast.Name == name) ?? throw new InvalidOperationException($"No enemy is called {name}.");
        int beyond = level - kind.Home,
            // Players' unfinished battles name the enemies of the story by the short numbers.
            id = stepsBelow > 0 ? kind.Beast.Id * 100 + 100 - stepsBelow - (level - SecondChapter) * (Steps - 1)
            : beyond >= 0 && beyond % VariantStep == 0 ? kind.Beast.Id * 10 + beyond / VariantStep + 1
            : kind.Beast.Id * 100 + level;
        if (!draft.All<Enemy>().Exists(row => row.id == id))
            AddVariant(draft, kind, id, level, stepsBelow);
        return id;
    }

    static void AddKind(Draft draft, Kind kind)
    {
        var beast = kind.Beast;
        draft.Add(
            new BaseEnemy
            {
                id = beast.Id,
                name = beast.Name,
                enemy_class = (int)beast.Class,
                rank = ranks[kind.Home],
                species = [.. beast.Species.Where((species, i) => i == 0 || species is not (Species.None or Species.Other))],
                gender = beast.Gender,
                pc_flag = beast.DotId > 0,
                sprite_anim = beast.IsAnimated,
                illust = beast.Id,
            }
        );
        // The figure stands on its place; everything else hangs at a part of its height.
        int height = beast.Height;
        draft.Add(
            beast.DotId > 0
                ? PersonOffset(beast.Id)
                : new EnemyOffset
                {
                    id = beast.Id,
                    shadow_type = beast.Shadow,
                    offset_name_tag_y = height + 14,
                    offset_damage_y = height * 6 / 10,
                    offset_cursor_y = height + 36,
                    offset_skill_tag_y = height * 8 / 10,
                    offset_shadow_tag_y = 0.16f,
                    // In the figure's own units, which are three of the world's there.
                    offset_effect_y = height / 600f,
                }
        );
    }

    /// <summary>A dot figure has its middle on its place, as the party's figures do.</summary>
    static EnemyOffset PersonOffset(int id) =>
        new()
        {
            id = id,
            shadow_type = ShadowType.Small,
            offset_name_tag_y = 88,
            offset_damage_y = 26,
            offset_cursor_y = 100,
            offset_skill_tag_y = 112,
            offset_shadow_tag_y = -0.06f,
        };

    static void AddVariant(Draft draft, Kind kind, int id, int level, int stepsBelow)
    {
        int rank = level / VariantStep * 2 + 1;
        var row = new Enemy { id = id, base_enemy_id = kind.Beast.Id };
        int slot = 0;
        foreach (string name in (kind.IsBoss && kind.Chain != "-" ? kind.Habits + "," + Announcement(level) : kind.Habits).Split(','))
        {
            row.skills.Add(
                new()
                {
                    id = SkillRows.Named(draft, name, $"enemy {kind.Beast.Id}"),
                    rank = rank,
                    slot = ++slot,
                }
            );
            row.skill_slots.Add(new() { combo_count = 1 });
        }
        if (kind.Chain != "-")
        {
            string[] names = kind.Chain.Split(',');
            slot++;
            row.skills.AddRange(
                names.Select(name => new EnemyBase.Skill
                {
                    id = SkillRows.Named(draft, name, $"enemy {kind.Beast.Id}"),
                    rank = rank,
                    slot = slot,
                })
            );
            row.skill_slots.Add(new() { combo_count = names.Length, combo_name = kind.ChainName });
        }
        // What a boss announces hurts most, so it is shown before the fight.
        int Strength(int skill) => "E D C B A S SS SSS".Split(' ').IndexOf(draft.Get<Skill>(skill).power_grade);
        var shown = kind.IsBoss
            ? row.skills.Where(skill => skill.slot == slot).OrderByDescending(skill => Strength(skill.id))
            : row.skills.Skip(1);
        row.typical_skill_ids = [row.skills[0].id, shown.Select(skill => skill.id).First(id => id != row.skills[0].id)];
        SetResistances(row, kind);
        draft.Add(row);

        int power = powerByLevel[level];
        if (stepsBelow > 0)
        {
            // The second chapter's first fight is a step above the first chapter; in the next areas, the first is no harder than those before.
            int steps = level == SecondChapter ? Steps : Steps - 1;
            power = (int)(power * MathF.Pow((float)powerByLevel[level - 1] / power, (float)stepsBelow / steps));
        }
        int Part(float share) => (int)MathF.Round(power * share);
        // A party's HP grow more slowly than its power, and so do the blows that it takes.
        float blow = MathF.Pow((float)powerByLevel[0] / power, 0.02f) * kind.Force / 100;
        var build = BuildOf(kind, level);
        int attack = Part(blow * build.Attack),
            defence = Part(build.Defence);
        draft.Server.Enemies.Add(
            new()
            {
                EnemyId = id,
                Level = 1 + level * 3,
                Rank = RankAt(level),
                Hp = Part(build.Hp * kind.Beast.Endurance),
                Stats =
                [
                    attack,
                    defence,
                    Part(0.5f),
                    Part(kind.IsBoss ? 0.55f : 0.6f) + kind.Beast.Slipperiness,
                    attack,
                    defence,
                    Part(0.3f),
                    Part(0.3f),
                ],
            }
        );
    }

    static void SetResistances(Enemy row, Kind kind)
    {
        int Resist(ResistAttribute attribute) =>
            attribute == kind.Beast.Weak ? -kind.Beast.Contrast
            : attribute == kind.Beast.Strong ? kind.Beast.Contrast
            : 0;
        row.resist_zan = Resist(ResistAttribute.Zan);
        row.resist_da = Resist(ResistAttribute.Da);
        row.resist_totsu = Resist(ResistAttribute.Totsu);
        row.resist_netsu = Resist(ResistAttribute.Netsu);
        row.resist_rei = Resist(ResistAttribute.Rei);
        row.resist_rai = Resist(ResistAttribute.Rai);
        row.resist_you = Resist(ResistAttribute.You);
        row.resist_inn = Resist(ResistAttribute.Inn);

        // The first bosses and their helpers are not put to sleep in the first turn: nobody would have to choose.
        int all =
            kind.Home < SecondChapter && (kind.IsBoss || kind.IsAide) ? 70
            : kind.IsBoss ? 30
            : 0;
        row.resist_doku =
            row.resist_kurayami =
            row.resist_sutan =
            row.resist_mahi =
            row.resist_nemuri =
            row.resist_konran =
            row.resist_miryou =
            row.resist_kyousenshi =
            row.resist_sekika =
            row.resist_kizetsu =
                all;
        row.invalid_kizetsu = row.invalid_sekika = kind.IsBoss;
        switch (kind.Beast.Class)
        {
            case Classes.Machine:
                row.invalid_doku = row.invalid_nemuri = true;
                row.resist_miryou = 80;
                break;
            case Classes.Undead or Classes.Skeleton:
                row.invalid_doku = true;
                row.resist_kurayami = 50;
                break;
            case Classes.Plant:
                row.resist_mahi = 60;
                row.resist_doku = -30;
                break;
            case Classes.Insect:
                row.resist_doku = 60;
                row.resist_kurayami = -30;
                break;
            case Classes.Beast or Classes.WingedHuman:
                row.resist_nemuri = all - 30;
                break;
            case Classes.Human:
                row.resist_miryou = all - 30;
                row.resist_konran = all - 20;
                break;
            case Classes.Spirit or Classes.Yoma:
                row.invalid_sutan = true;
                break;
        }
    }

    // Cells from (0, 0), far and high, to (50, 50), near the party and low. The lowest line is the front: one for each column, as the
    // player sees them. A boss reaches from the middle into the front.
    const string Placements = """
        五人・扇       | 41 16 1,41 34 1,41 52 1,17 23 2,17 45 2
        五人・くさび   | 41 34 1,38 16 1,38 52 1,17 24 2,17 45 2
        五人・二の陣   | 41 23 1,41 45 1,17 13 2,17 33 2,17 52 2
        五人・行列     | 41 14 1,41 33 1,39 52 1,17 21 2,17 40 2
        五人・鉢合わせ | 41 15 1,41 52 1,36 33 1,17 20 2,17 46 2
        五人・横並び   | 40 13 1,17 20 2,41 31 1,17 40 2,40 49 1
        四人・四角     | 41 15 1,41 39 1,17 26 2,17 46 2
        四人・ひし形   | 41 34 1,29 16 2,29 52 2,17 34 3
        四人・階段     | 41 17 1,17 28 2,41 44 1,17 51 2
        四人・壁       | 41 15 1,18 27 2,41 41 1,18 48 2
        三人・山       | 41 34 1,17 20 2,17 48 2
        三人・谷       | 41 19 1,41 50 1,17 35 2
        三人・横並び   | 33 15 1,27 34 1,32 52 1
        三人・しんがり | 41 42 1,30 22 2,17 46 3
        二人・前と後   | 41 37 1,17 33 2
        二人・左右     | 30 22 1,30 46 1
        二人・斜め     | 41 24 1,17 45 2
        一人・大物     | 29 42 1
        一人・前へ     | 34 36 1
        三人・大物と供 | 28 37 1,45 53 1,17 52 2
        四人・大物と供 | 28 45 1,41 18 1,17 52 2,17 15 2
        三人・大物と左 | 28 37 1,45 53 1,17 47 2
        三人・大物と右 | 28 37 1,45 47 1,17 52 2
        三人・大物と人 | 28 37 1,45 47 1,17 47 2
        三人・大物と扇 | 26 36 1,45 19 1,45 53 1
        """;

    /// <summary>Its first place is the boss's.</summary>
    public static bool IsForBoss(EnemyFormation placement) => placement.name.Contains("大物");

    static void AddPlacements(Draft draft)
    {
        int id = FirstPlacement;
        foreach (string[] cells in TextTable.Read(Placements, 2))
            draft.Add(
                new EnemyFormation
                {
                    id = id++,
                    name = cells[0],
                    positions =
                    [
                        .. cells[1]
                            .Split(',')
                            .Select(place => place.Split(' ').Select(int.Parse).ToArray())
                            .Select(p => new EnemyFormationBase.Position
                            {
                                x = p[0],
                                y = p[1],
                                line = p[2],
                            }),
                    ],
                }
            );
    }

    /// <summary>Whether names would cover each other at the beginning of a turn, when all are shown.</summary>
    public static bool DoNamesTouch(Draft draft, List<int> lineUp, EnemyFormation placement)
    {
        const int Letter = 21,
            Line = 30;
        var names = lineUp
            .Zip(placement.positions, (enemy, cell) =>
            {
                var kind = draft.Get<BaseEnemy>(draft.Get<Enemy>(enemy).base_enemy_id);
                var feet = Formation.GetEnemyPosition(cell.x, cell.y) * 100;
                return (feet.X, Y: feet.Y + draft.Get<EnemyOffset>(kind.id).offset_name_tag_y, Width: kind.name.Length * Letter);
            })
            .ToList();
        return names
            .Where((a, i) => names[..i].Exists(b => MathF.Abs(a.Y - b.Y) < Line && MathF.Abs(a.X - b.X) < (a.Width + b.Width) / 2 + 10))
            .Any();
    }

    /// <summary>From here on figures seem to stand on each other.</summary>
    public const float Crowded = 0.2f;

    /// <summary>The largest part of anybody's middle that is behind another figure: 0 when all are seen, 1 when one is hidden.</summary>
    public static float Crowding(Draft draft, List<int> lineUp, EnemyFormation placement)
    {
        // Wings, beaks and tails leave the corners of a picture empty.
        const float Middle = 0.7f,
            Body = 0.85f;
        var figures = lineUp
            .Zip(placement.positions, (enemy, cell) =>
            {
                var beast = Array.Find(kinds, kind => kind.Beast.Id == draft.Get<Enemy>(enemy).base_enemy_id)!.Beast;
                var place = Formation.GetEnemyPosition(cell.x, cell.y) * 100;
                // A dot figure has its middle on its place, and no empty corners.
                var (width, height, middle) =
                    beast.DotId > 0 ? (80, 140, place.Y) : (Menagerie.Of(beast.Id).Width, beast.Height, place.Y + beast.Height / 2f);
                return (place.X, Y: middle, Width: width, Height: height, Depth: cell.y);
            })
            .ToList();
        return (
            from back in figures
            from front in figures
            where front != back && front.Depth >= back.Depth
            select Covered(back.X - front.X, back.Width, front.Width) * Covered(back.Y - front.Y, back.Height, front.Height)
        )
            .DefaultIfEmpty()
            .Max();

        static float Covered(float apart, int back, int front) =>
            Math.Clamp((back * Middle + front * Body) / 2 - MathF.Abs(apart), 0, back * Middle) / (back * Middle);
    }

    /// <summary>Whether the panel of commands covers a dot figure's feet: it has its middle on its place, others stand on theirs.</summary>
    public static bool IsAnybodyCutOff(Draft draft, List<int> lineUp, EnemyFormation placement)
    {
        const int Lowest = 49;
        return lineUp
            .Zip(placement.positions)
            .Any(pair => pair.Second.y > Lowest && draft.Get<BaseEnemy>(draft.Get<Enemy>(pair.First).base_enemy_id).pc_flag);
    }

    /// <summary>Name, text, then for each of the five places its cell, how it draws enemies and which stats it changes.</summary>
    const string Formations = """
        ひらいた扇     | だれの顔も、お客から見える。旅立ちの立ち位置。 | 7 25 20 -,22 8 20 -,22 42 20 -,43 17 15 -,43 33 15 -
        富士見         | 先頭が笠雲。うしろは、のんびり弁当。           | 7 25 45 体+15,26 14 20 -,26 36 20 -,45 8 10 知+10,45 42 10 知+10
        舞台袖         | ひとりが出て、四人が見守る。                   | 8 25 50 腕+15,30 6 12 -,42 19 12 精+5,42 32 12 精+5,30 45 12 -
        折り鶴         | 首がのびて、羽がひろがる。                     | 7 25 30 速+10,26 25 20 -,29 8 20 器+10,29 42 20 器+10,45 25 10 愛+10
        二丁拍子木     | 前に二人、ちょん、ちょん。                     | 12 16 32 腕+10,12 34 32 腕+10,36 8 12 -,36 25 12 -,36 42 12 -
        波うち際       | 寄せるときは速く、返すときはもっと速い。       | 7 8 24 速+8,26 12 22 速+8,16 27 20 速+8,42 29 18 速+8,30 44 16 速+8
        大団円         | 手をつないで輪になる。まん中には、まだだれもいない。 | 7 25 22 体+5,20 7 20 愛+8,20 43 20 愛+8,42 15 18 精+8,42 35 18 精+8
        独り舞台       | 明かりはひとつ。残りの四人は、明かり係。       | 8 25 70 腕+25,36 6 8 体-10,43 19 8 体-10,43 32 8 体-10,36 45 8 体-10
        """;

    static void AddFormations(Draft draft)
    {
        int id = 1001;
        foreach (string[] cells in TextTable.Read(Formations, 3))
            draft.Add(
                new Formation
                {
                    id = id++,
                    name = cells[0],
                    flavor_text = cells[1],
                    positions =
                    [
                        .. cells[2]
                            .Split(',')
                            .Select(place =>
                            {
                                string[] p = place.Split(' ');
                                return new FormationBase.Position
                                {
                                    x = int.Parse(p[0]),
                                    y = int.Parse(p[1]),
                                    hate = int.Parse(p[2]),
                                    formation_bonus_id = Bonus(draft, p[3]),
                                };
                            }),
                    ],
                }
            );
    }

    static int Bonus(Draft draft, string code)
    {
        var known = draft.All<FormationBonus>();
        var (stat, by) = code == "-" ? ('-', 0) : (code[0], int.Parse(code[1..]));
        string text =
            stat switch
            {
                '-' => "能力は、ふだんのまま",
                '腕' => "腕力",
                '体' => "体力",
                '器' => "器用さ",
                '速' => "素早さ",
                '知' => "知力",
                '精' => "精神",
                _ => "愛",
            } + (by == 0 ? "" : $"{by:+0;-0}％");
        if (known.Find(row => row.flavor_text == text) is { } found)
            return found.id;
        int Factor(char of) => stat == of ? 100 + by : 100;
        return draft
            .Add(
                new FormationBonus
                {
                    id = known.Count + 1,
                    flavor_text = text,
                    wanryoku_coefficient = Factor('腕'),
                    tairyoku_coefficient = Factor('体'),
                    kiyousa_coefficient = Factor('器'),
                    subayasa_coefficient = Factor('速'),
                    chiryoku_coefficient = Factor('知'),
                    seishin_coefficient = Factor('精'),
                    ai_coefficient = Factor('愛'),
                    miryoku_coefficient = 100,
                }
            )
            .id;
    }
}
