namespace Orvane.Content.Rows;

/// <summary>Who fights at a place.</summary>
/// <param name="Aides">Stand beside the boss, before anybody else does.</param>
/// <param name="AtHome">They have the level of the fight,</param>
/// <param name="Guests">and these the one below.</param>
sealed record Foes(string Boss, string[] Aides, string[] AtHome, string[] Guests)
{
    const char Flock = '*';

    /// <summary>
    /// Area, boss with its aides, who is at home there, and the guests. The first at home leads the place's first fight, the second the
    /// next, and so on in turn. With a star they come as a flock: three at once in the last round. Places without an entry have fights
    /// with others' enemies.
    /// </summary>
    const string ByArea = """
        101 | 大道具喰い                     | 豆だぬき,くしゃ,からかさ跳ね,紙ふぶきん                 | ほつれ蜘蛛,ねじまき鼠,稽古かかし,錆こうもり,はさみ蟹,信号提灯,やぶれ凧,つらら蝙蝠
        102 | からっ風小僧+けんか凧+けんか凧 | 稽古かかし,やぶれ凧*,ねじまき鼠*,はんこ鴉*              | 豆だぬき,つらら蝙蝠,錆こうもり,そらくらげ,目玉提灯,信号提灯,からかさ跳ね,やぶれ凧
        103 | 夜の切れはし+夜なべ蜘蛛        | はさみ蟹,ほつれ蜘蛛,ねじまき鼠,錆こうもり               | 信号提灯,はんこ鴉,つらら蝙蝠,そらくらげ,豆だぬき,紙ふぶきん,くしゃ,稽古かかし
        104 | 千灯をのむ鯰                   | 骨おどり,からかさ跳ね,目玉提灯,くしゃ                   | 信号提灯,はさみ蟹,やぶれ凧,紙ふぶきん,はりふぐ和尚,ほつれ蜘蛛,錆こうもり,豆だぬき
        105 | 逆さ蛸の船長                   | はりふぐ和尚,そらくらげ,はさみ蟹,つらら蝙蝠             | 信号提灯,はんこ鴉,目玉提灯,やぶれ凧,骨おどり,紙ふぶきん,からかさ跳ね,ねじまき鼠
        106 | 根まわし大樹                   | 豆だぬき,はんこ鴉,稽古かかし,やぶれ凧                   | 紙ふぶきん,錆こうもり,ほつれ蜘蛛,信号提灯,骨おどり,ねじまき鼠,からかさ跳ね,くしゃ
        107 | 砂時計の大トカゲ               | 硝子の豆だぬき,硝子さそり,紙の月,はりふぐ和尚           | そらくらげ,骨おどり,目玉提灯,くしゃ,錆こうもり,はさみ蟹,紙ふぶきん,ほつれ蜘蛛
        108 | 雪だるま大番頭                 | 雪のはんこ鴉,つらら蝙蝠,目玉提灯,からかさ跳ね           | 信号提灯,くしゃ,稽古かかし,骨おどり,硝子の豆だぬき,やぶれ凧,紙ふぶきん,そらくらげ
        109 | 蒸気入道                       | 信号提灯,ねじまき鼠,やぶれ凧,はんこ鴉                   | 豆だぬき,錆こうもり,雪のはんこ鴉,くしゃ,硝子の豆だぬき,紙の月,からかさ跳ね,稽古かかし
        110 | 錆びた騎士王                   | 切り抜きの王子,錆こうもり,ほつれ蜘蛛,紙ふぶきん         | 目玉提灯,はりふぐ和尚,骨おどり,はんこ鴉,稽古かかし,くしゃ,はさみ蟹,つらら蝙蝠
        111 | 夜をたべる月                   | 紙の月,切り抜きの歌い手,目玉提灯,そらくらげ             | からかさ跳ね,雪のはんこ鴉,つらら蝙蝠,やぶれ凧,骨おどり,はんこ鴉,切り抜きの王子,錆こうもり
        112 | ハクシ                         | 切り抜きの双刃,切り抜きの黒子,紙ふぶきん,硝子の豆だぬき | 切り抜きの歌い手,ねじまき鼠,やぶれ凧,くしゃ,紙の月,稽古かかし,切り抜きの王子,雪のはんこ鴉
        201 | 蒸気入道                       | 骨おどり,ねじまき鼠,稽古かかし,目玉提灯                 | からかさ跳ね,錆こうもり,はさみ蟹,くしゃ
        202 | 夜をたべる月                   | そらくらげ,紙ふぶきん,つらら蝙蝠,目玉提灯               | はんこ鴉,ほつれ蜘蛛,紙の月,骨おどり
        203 | 逆さ蛸の船長                   | はりふぐ和尚,はさみ蟹,そらくらげ,つらら蝙蝠             | やぶれ凧,雪のはんこ鴉,からかさ跳ね,紙ふぶきん
        204 | 錆びた騎士王                   | 切り抜きの王子,錆こうもり                               | 骨おどり,ほつれ蜘蛛
        205 | 蒸気入道                       | 信号提灯,紙の月                                         | ねじまき鼠,そらくらげ
        301 | からっ風小僧                   | 稽古かかし,やぶれ凧,くしゃ,豆だぬき                     | 紙ふぶきん,からかさ跳ね,はんこ鴉,ねじまき鼠
        302 | 夜の切れはし                   | ほつれ蜘蛛,はさみ蟹,ねじまき鼠,からかさ跳ね             | くしゃ,錆こうもり,目玉提灯,紙ふぶきん
        303 | 千灯をのむ鯰                   | からかさ跳ね,はりふぐ和尚,骨おどり,やぶれ凧             | 豆だぬき,目玉提灯,紙ふぶきん,稽古かかし
        601 | 大道具喰い                     | くしゃ,ねじまき鼠,骨おどり                              | ほつれ蜘蛛,錆こうもり,目玉提灯
        602 | 雪だるま大番頭                 | からかさ跳ね,やぶれ凧,ねじまき鼠                        | はさみ蟹,つらら蝙蝠,信号提灯
        """;

    static readonly Dictionary<int, Foes> byArea = TextTable
        .Read(ByArea, 4)
        .ToDictionary(
            cells => int.Parse(cells[0]),
            cells => new Foes(cells[1].Split('+')[0], cells[1].Split('+')[1..], cells[2].Split(','), cells[3].Split(','))
        );

    public static Foes Of(int area) => byArea[area];

    /// <summary>
    /// The plain enemies for a fight of this level. The fights of a place are counted from 0: whoever led the one before stays for the
    /// next, unless a flock takes that seat too, and two other guests come.
    /// </summary>
    public List<int> At(Draft draft, int level, int fight, bool isBeforeBoss)
    {
        int second = AtHome[fight % AtHome.Length].EndsWith(Flock) ? fight : fight + AtHome.Length - 1;
        int stepsBelow =
            byArea.GetValueOrDefault(QuestRows.FirstArea + level) == this ? EnemyLevels.StepsBelow(level, fight, isBeforeBoss) : 0;
        int Home(int turn) => EnemyRows.At(draft, AtHome[turn % AtHome.Length].TrimEnd(Flock), level, stepsBelow);
        int Guest(int turn) => EnemyRows.At(draft, Guests[turn % Guests.Length], Math.Max(0, level - 1));
        return [Home(fight), Guest(2 * fight), Home(second), Guest(2 * fight + 1)];
    }
}
