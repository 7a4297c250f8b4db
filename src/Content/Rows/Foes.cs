namespace Orvane.Content.Rows;

/// <summary>Who fights at a place.</summary>
/// <param name="AtHome">They have the level of the fight,</param>
/// <param name="Guests">and these the one below.</param>
sealed record Foes(string Boss, string[] AtHome, string[] Guests)
{
    /// <summary>Area, boss, who is at home there, and who is a guest. Places without an entry have fights with others' enemies.</summary>
    const string ByArea = """
        101 | 大道具喰い       | くしゃ,稽古かかし                | 豆だぬき
        102 | からっ風小僧     | やぶれ凧,稽古かかし              | はんこ鴉,豆だぬき
        103 | 夜の切れはし     | はさみ蟹,ほつれ蜘蛛              | 目玉提灯,やぶれ凧
        104 | 千灯をのむ鯰     | 目玉提灯,からかさ跳ね,骨おどり   | はりふぐ和尚
        105 | 逆さ蛸の船長     | そらくらげ,はりふぐ和尚          | はさみ蟹,からかさ跳ね
        106 | 根まわし大樹     | 豆だぬき,はんこ鴉                | ほつれ蜘蛛,稽古かかし
        107 | 砂時計の大トカゲ | 硝子さそり,硝子の豆だぬき        | 骨おどり
        108 | 雪だるま大番頭   | つらら蝙蝠,雪のはんこ鴉          | からかさ跳ね,くしゃ
        109 | 蒸気入道         | ねじまき鼠,信号提灯              | はんこ鴉,くしゃ
        110 | 錆びた騎士王     | 切り抜きの王子,錆こうもり        | 骨おどり,ほつれ蜘蛛
        111 | 夜をたべる月     | 切り抜きの歌い手,紙の月          | 切り抜きの王子,つらら蝙蝠
        112 | ハクシ           | 切り抜きの双刃,切り抜きの黒子    | 切り抜きの歌い手,切り抜きの王子
        201 | 蒸気入道         | ねじまき鼠,目玉提灯              | からかさ跳ね,骨おどり
        202 | 夜をたべる月     | そらくらげ,紙ふぶきん            | つらら蝙蝠,ほつれ蜘蛛
        203 | 千灯をのむ鯰     | はさみ蟹,はりふぐ和尚            | やぶれ凧,豆だぬき
        204 | 錆びた騎士王     | 切り抜きの王子,錆こうもり        | ほつれ蜘蛛
        205 | 蒸気入道         | 信号提灯,紙の月                  | ねじまき鼠
        301 | からっ風小僧     | 稽古かかし,くしゃ                | 豆だぬき,やぶれ凧
        302 | 夜の切れはし     | はさみ蟹,ほつれ蜘蛛              | からかさ跳ね,ねじまき鼠
        303 | 千灯をのむ鯰     | からかさ跳ね,骨おどり            | そらくらげ,豆だぬき
        601 | 大道具喰い       | くしゃ,ほつれ蜘蛛                | ねじまき鼠,豆だぬき
        602 | 蒸気入道         | からかさ跳ね,つらら蝙蝠          | はさみ蟹,ねじまき鼠
        """;

    static readonly Dictionary<int, Foes> byArea = TextTable
        .Read(ByArea, 4)
        .ToDictionary(cells => int.Parse(cells[0]), cells => new Foes(cells[1], cells[2].Split(','), cells[3].Split(',')));

    public static Foes Of(int area) => byArea[area];

    /// <summary>The plain enemies for a fight of this level, those at home first.</summary>
    public List<int> At(Draft draft, int level) =>
        [
            .. AtHome.Select(name => EnemyRows.At(draft, name, level)),
            .. Guests.Select(name => EnemyRows.At(draft, name, Math.Max(0, level - 1))),
        ];
}
