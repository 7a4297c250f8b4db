using Orvane.Content.Cast;
using Orvane.Content.Pictures.Enemies;
using Orvane.Model;

namespace Orvane.Content.Rows;

using Orvane.Model.Master;

/// <summary>The enemies and what they do.</summary>
static class EnemyRows
{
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
    static string Announcement(int level) => level < EnemyLevels.SecondChapter ? "大技のかまえ" : "名乗り";

    internal sealed record Kind(Beast Beast, int Home, bool IsBoss, bool IsAide, int Force, string Habits, string Chain, string ChainName);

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

    public static void Add(Draft draft)
    {
        foreach (var kind in kinds)
            AddKind(draft, kind);
        EnemyPlacements.Add(draft);
        FormationRows.Add(draft);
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
    /// <param name="stepsBelow">See <see cref="EnemyLevels.StepsBelow"/>.</param>
    public static int At(Draft draft, string name, int level, int stepsBelow = 0)
    {
        var kind = Array.Find(kinds, kind => kind.Beast.Name == name) ?? throw new InvalidOperationException($"No enemy is called {name}.");
        int beyond = level - kind.Home,
            // Players' unfinished battles name the enemies of the story by the short numbers.
            id = stepsBelow > 0 ? kind.Beast.Id * 100 + 100 - stepsBelow - (level - EnemyLevels.SecondChapter) * (EnemyLevels.Steps - 1)
            : beyond >= 0 && beyond % EnemyLevels.VariantStep == 0 ? kind.Beast.Id * 10 + beyond / EnemyLevels.VariantStep + 1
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
                rank = EnemyLevels.RankAt(kind.Home),
                species = [.. beast.Species.Where((species, i) => i == 0 || species is not (Species.None or Species.Other))],
                gender = beast.Gender,
                pc_flag = beast.DotId > 0,
                sprite_anim = beast.IsAnimated,
                illust = beast.Id,
            }
        );
        // The figure stands on its place. Whatever tells something about it stands over its head: lower it would cover the face.
        draft.Add(
            beast.DotId > 0
                ? PersonOffset(beast)
                : new EnemyOffset
                {
                    id = beast.Id,
                    shadow_type = beast.Shadow,
                    offset_name_tag_y = beast.Top + 14,
                    // From here numbers rise by 62.
                    offset_damage_y = beast.Top - 42,
                    offset_cursor_y = PointerOf(beast),
                    offset_skill_tag_y = beast.Top + 30,
                    offset_shadow_tag_y = 0.16f,
                    // In the figure's own units, which are three of the world's there.
                    offset_effect_y = beast.Height / 600f,
                }
        );
    }

    /// <summary>Its circle ends at the head: higher up it would lie on the face of whoever stands behind.</summary>
    public static int PointerOf(Beast beast) => beast.DotId > 0 ? 80 : beast.Top + 11;

    /// <summary>A dot figure has its middle on its place, as the party's figures do.</summary>
    static EnemyOffset PersonOffset(Beast beast) =>
        new()
        {
            id = beast.Id,
            shadow_type = ShadowType.Small,
            offset_name_tag_y = 88,
            offset_damage_y = 26,
            offset_cursor_y = PointerOf(beast),
            offset_skill_tag_y = 112,
            offset_shadow_tag_y = -0.06f,
        };

    static void AddVariant(Draft draft, Kind kind, int id, int level, int stepsBelow)
    {
        int rank = level / EnemyLevels.VariantStep * 2 + 1;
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

        draft.Server.Enemies.Add(EnemyLevels.Of(kind, id, level, stepsBelow));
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
            kind.Home < EnemyLevels.SecondChapter && (kind.IsBoss || kind.IsAide) ? 70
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
}
