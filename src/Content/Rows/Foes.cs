namespace Orvane.Content.Rows;

/// <summary>Who fights at a place.</summary>
/// <param name="AtHome">They have the level of the fight,</param>
/// <param name="Guests">and these the one below.</param>
sealed record Foes(string Boss, string[] AtHome, string[] Guests)
{
    const int KindsInFight = 4;

    /// <summary>
    /// Area, boss, who is at home there, and as many guests. The first at home leads the place's first fight, the second the next, and so
    /// on in turn. Places without an entry have fights with others' enemies.
    /// </summary>
    const string ByArea = """
        101 | 大道具喰い       | くしゃ,豆だぬき                          | 稽古かかし,紙ふぶきん
        102 | からっ風小僧     | はんこ鴉,やぶれ凧,紙ふぶきん             | からかさ跳ね,そらくらげ,稽古かかし
        103 | 夜の切れはし     | はさみ蟹,ほつれ蜘蛛,目玉提灯             | くしゃ,紙ふぶきん,稽古かかし
        104 | 千灯をのむ鯰     | 骨おどり,からかさ跳ね,目玉提灯           | 豆だぬき,はりふぐ和尚,やぶれ凧
        105 | 逆さ蛸の船長     | はりふぐ和尚,そらくらげ,はさみ蟹         | 目玉提灯,やぶれ凧,からかさ跳ね
        106 | 根まわし大樹     | 豆だぬき,はんこ鴉,稽古かかし             | ほつれ蜘蛛,くしゃ,骨おどり
        107 | 砂時計の大トカゲ | 硝子の豆だぬき,硝子さそり,紙の月         | 骨おどり,そらくらげ,錆こうもり
        108 | 雪だるま大番頭   | 雪のはんこ鴉,つらら蝙蝠,目玉提灯         | 紙ふぶきん,くしゃ,からかさ跳ね
        109 | 蒸気入道         | 信号提灯,ねじまき鼠,やぶれ凧             | はんこ鴉,紙の月,くしゃ
        110 | 錆びた騎士王     | 切り抜きの王子,錆こうもり,ほつれ蜘蛛     | 骨おどり,はさみ蟹,稽古かかし
        111 | 夜をたべる月     | 紙の月,切り抜きの歌い手,目玉提灯         | つらら蝙蝠,はんこ鴉,切り抜きの王子
        112 | ハクシ           | 切り抜きの双刃,切り抜きの黒子,紙ふぶきん | 切り抜きの歌い手,切り抜きの王子,くしゃ
        201 | 蒸気入道         | 目玉提灯,ねじまき鼠,稽古かかし           | からかさ跳ね,信号提灯,骨おどり
        202 | 夜をたべる月     | そらくらげ,紙ふぶきん,つらら蝙蝠         | はんこ鴉,ほつれ蜘蛛,紙の月
        203 | 逆さ蛸の船長     | はりふぐ和尚,はさみ蟹,そらくらげ         | やぶれ凧,雪のはんこ鴉,からかさ跳ね
        204 | 錆びた騎士王     | 切り抜きの王子,錆こうもり                | ほつれ蜘蛛,骨おどり
        205 | 蒸気入道         | 信号提灯,紙の月                          | ねじまき鼠,そらくらげ
        301 | からっ風小僧     | 稽古かかし,やぶれ凧,くしゃ               | 紙ふぶきん,からかさ跳ね,はんこ鴉
        302 | 夜の切れはし     | ほつれ蜘蛛,はさみ蟹,ねじまき鼠           | くしゃ,錆こうもり,目玉提灯
        303 | 千灯をのむ鯰     | からかさ跳ね,はりふぐ和尚,骨おどり       | 豆だぬき,目玉提灯,紙ふぶきん
        601 | 大道具喰い       | くしゃ,ねじまき鼠,骨おどり               | ほつれ蜘蛛,錆こうもり,目玉提灯
        602 | 雪だるま大番頭   | からかさ跳ね,やぶれ凧,ねじまき鼠         | はさみ蟹,つらら蝙蝠,信号提灯
        """;

    static readonly Dictionary<int, Foes> byArea = TextTable
        .Read(ByArea, 4)
        .ToDictionary(cells => int.Parse(cells[0]), cells => new Foes(cells[1], cells[2].Split(','), cells[3].Split(',')));

    public static Foes Of(int area) => byArea[area];

    /// <summary>
    /// The plain enemies for a fight of this level. Each fight of a place, counted from 0, leaves out others, so that nobody stands in all.
    /// </summary>
    public List<int> At(Draft draft, int level, int fight)
    {
        var all = AtHome
            .Zip(Guests, (home, guest) => new[] { (Name: home, Level: level), (Name: guest, Level: Math.Max(0, level - 1)) })
            .SelectMany(pair => pair)
            .ToList();
        return
        [
            .. Enumerable
                .Range(2 * fight, KindsInFight)
                .Select(i => all[i % all.Count])
                .Select(kind => EnemyRows.At(draft, kind.Name, kind.Level)),
        ];
    }
}
