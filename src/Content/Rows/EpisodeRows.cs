using Orvane.Content.Cast;
using Orvane.Content.Stories;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>A story for one style of each character, and the figures that stories show.</summary>
sealed class EpisodeRows(Draft draft)
{
    /// <summary>Guises that figures wear in stories; everybody else comes in the everyday one. Kuroko lifts the veil in some.</summary>
    const int CrownedMikage = 221711,
        UnveiledKuroko = 710402;

    /// <summary>Style, title, what the list tells of it. Each one's script lies in Texts/stories.</summary>
    const string Episodes = """
        110103 | 風の宛名             | 届かない手紙を凧に書く。宛名は「風さま」、差出人は「全員」。
        110202 | 粉のかんむり         | 町いちばんの力持ちが、どうしても持ちあげられないもの。
        120102 | 左目の灯り           | 数えおえた夜、ひとつだけ多い。ユズハは、その灯りに名を聞く。
        120202 | 影からの絵はがき     | 南の島の消印。差出人は、三年前に出ていった自分の影。
        130102 | 二度めの一歩         | 足あとの残らない砂漠で、踊り子は靴をぬぐ。
        130201 | 売れない水筒         | 隊商長が一度も値札をつけなかった品。中身は、からっぽ。
        140103 | 片方ずつの長靴       | 天井の海から落ちてきた、濡れた長靴の片方。
        140202 | 七つめの港           | 借金のない港へ着いた日、老船長は落ち着かない。
        150102 | 鐘つきの休みの日     | ユキワリに休暇が出た。することが、ない。
        150202 | 差出人のない氷       | 司書が一通だけ、読まずに溶かした手紙。
        210103 | 夜の寸法             | 夜が、採寸にやって来る。胸まわり、星七つぶん。
        210502 | 泣かない練習         | 工房の裏で、はさみが玉ねぎを切っている。山ほど。
        220102 | 客席にひとり         | 空席のはずの五列めから、拍手がひとつ。
        220302 | 折れない紙           | 老師が弟子に折らせたのは、濡れた紙だった。
        221711 | 昼を見に行く         | 月蝕の姫、日傘をさして、はじめての昼を歩く。
        230102 | 無罪の天秤           | 本官が起きていた、たった一度の裁判の話。
        230202 | 依頼人は自分         | 勝っても負けても報酬が出ない。リコ、最大の難件。
        230702 | 猫の指定席           | だれも座らない席がひとつ。マタザは毎晩、そこを拭く。
        310102 | 靴の中の王国         | 大きすぎる靴の底から、父の走り書き。
        310602 | 門の裏の庭           | 七日に一度、番人がこっそり水をやる場所。
        320102 | 夢の在庫             | 棚に一本、売れ残った夢。効能書きは「普通の朝」。
        320402 | 電球の寿命           | 愛しい灯りが、またたきはじめた夜。
        410102 | 一分の忘れもの       | 時刻表から一分が消えた。拾ったのは、泣いている子ども。
        410202 | 最後のひとくべ       | 燃やせない願いごとを見つけた。「お母さんに会いたい」。
        510102 | 目ざめた朝の献立     | 百年ぶりの朝食。卵の焼きかたを、だれも覚えていない。
        520102 | 雇用契約・第九条     | 「乙は、甲がさみしいとき、そばにいる」。だれが書いたのか。
        520202 | 二度めの発明         | 一度しか動かない機械を、もう一度動かす方法。
        610102 | 落ちないしみ         | 姐御のエプロンに残る、たったひとつの青いしみ。
        610201 | あひるの大冒険       | 紙のあひるを、お風呂に入れてあげたい。
        710402 | 拍手の練習           | 黒子は毎晩、だれもいない袖で、自分に拍手をしてみる。
        """;

    /// <summary>The inventor who presents the draw machine; she has a portrait and no style.</summary>
    public const int InventorPortrait = 999996;

    public void Add()
    {
        int order = 0;
        foreach (string[] c in TextTable.Read(Episodes, 3))
        {
            int style = int.Parse(c[0]),
                scenario = 900_000 + ++order;
            draft.Add(
                new Scenario
                {
                    id = scenario,
                    name = c[1],
                    scenario_script_name = $"episode-{style}",
                }
            );
            draft.Add(
                new StyleEpisode
                {
                    id = style,
                    style_id = style,
                    name = c[1],
                    words = c[2],
                    scenario_id = scenario,
                    sort_order = order,
                    typical_rewards_category = TypicalRewardsCategory.FirstReward,
                    typical_rewards =
                    [
                        new() { type = (int)RewardType.GeneralResource, id = ItemRows.FreeJewel },
                        new() { type = (int)RewardType.StylePiece, id = style },
                    ],
                    first_rewards =
                    [
                        new()
                        {
                            type = (int)RewardType.GeneralResource,
                            id = ItemRows.FreeJewel,
                            quantity = 50,
                        },
                        new()
                        {
                            type = (int)RewardType.StylePiece,
                            id = style,
                            quantity = 10,
                        },
                    ],
                }
            );
        }

        foreach (var person in Troupe.People)
        {
            int[] guises = [.. person.Guises.Select(guise => guise.Id)];
            AddFigure(DramaCharacterType.Pc, person.Id, person.Name, guises.Contains(CrownedMikage) ? CrownedMikage : person.Id, guises[0]);
            if (guises.Contains(UnveiledKuroko))
                AddFigure(DramaCharacterType.Pc, UnveiledKuroko, person.Name, UnveiledKuroko, UnveiledKuroko);
        }
        AddFigure(DramaCharacterType.Npc, 900100, "カラクリ博士ネジコ", 900100, InventorPortrait);
        AddFigure(DramaCharacterType.Npc, 900200, "座長", 900200, 999995);
        AddFigure(DramaCharacterType.Npc, 900300, "ハクシ", 900300, 999994);
        AddFigure(DramaCharacterType.Npc, 900400, "風車のじいさま", 900400, 999993);
        AddFigure(DramaCharacterType.Npc, 900500, "北風", 900500, 999992);
    }

    /// <summary>The row of a figure whose face shows a mood; the figure's own row is the calm one.</summary>
    public static int InMood(int figure, Mood mood) => mood == Mood.Calm ? figure : FaceOf(figure, mood);

    /// <summary>The picture of that face.</summary>
    static int FaceOf(int figure, Mood mood) => figure * 10 + (int)mood;

    /// <param name="style">Whose picture serves as the portrait, unless a story shows one in this mood.</param>
    void AddFigure(DramaCharacterType type, int id, string name, int dot, int style)
    {
        foreach (var mood in Enum.GetValues<Mood>())
        {
            int face = FaceOf(id, mood);
            draft.Add(
                new DramaCharacter
                {
                    id = InMood(id, mood),
                    drama_character_type = type,
                    name = name,
                    style_id = Screenplay.Portraits.Contains((name, mood)) ? face : style,
                    dot_id = dot,
                    thumbnail_id = face,
                }
            );
        }
    }
}
