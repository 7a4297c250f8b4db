using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>Where the party stands.</summary>
static class FormationRows
{
    /// <summary>Name, text, then for each of the five places its cell, how it draws enemies and which stats it changes.</summary>
    const string Formations = """
        ひらいた扇     | だれの顔も、お客から見える。旅立ちの立ち位置。 | 7 25 20 -,22 8 20 -,22 42 20 -,43 17 15 -,43 33 15 -
        富士見         | 先頭が笠雲。うしろは、のんびり弁当。           | 7 25 45 体+15,26 14 20 -,26 36 20 -,45 8 10 知+10,45 42 10 知+10
        舞台袖         | ひとりが出て、四人が見守る。                   | 8 25 50 腕+15,25 6 12 -,44 15 12 精+5,44 32 12 精+5,25 45 12 -
        折り鶴         | 首がのびて、羽がひろがる。                     | 7 22 30 速+10,26 26 20 -,29 8 20 器+10,29 42 20 器+10,45 22 10 愛+10
        二丁拍子木     | 前に二人、ちょん、ちょん。                     | 12 16 32 腕+10,12 34 32 腕+10,36 8 12 -,36 25 12 -,36 42 12 -
        波うち際       | 寄せるときは速く、返すときはもっと速い。       | 7 8 24 速+8,26 12 20 速+8,16 27 22 速+8,42 29 16 速+8,30 44 18 速+8
        大団円         | 手をつないで輪になる。まん中には、まだだれもいない。 | 7 25 22 体+5,20 7 20 愛+8,20 43 20 愛+8,42 15 18 精+8,42 35 18 精+8
        独り舞台       | 明かりはひとつ。残りの四人は、明かり係。       | 8 25 70 腕+25,26 6 8 体-10,45 15 8 体-10,45 32 8 体-10,26 45 8 体-10
        """;

    public static void Add(Draft draft)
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
