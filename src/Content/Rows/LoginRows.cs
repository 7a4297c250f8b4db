/*
 * Turns the reward tables below into login bonuses and their days, and sets the dates on which
 * four of them run. Add hands each table to Bonus, which writes one LoginBonus row and then calls
 * Day for each line; the table of totals takes its own path because its day numbers are written
 * out. Day asks MissionRows.RewardOf to turn a word such as "potion" into a reward type and id, so
 * both classes share one vocabulary. Rows go into the draft, while the dates go into its Server
 * part, joined to them by the bonus id.
 */
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>Rewards for coming by.</summary>
sealed class LoginRows(Draft draft)
{
    /// <summary>
    /// These numbers are the ids of the bonuses and also the thousands of their days' ids, so
    /// renumbering one moves its days as well: Event's third day is 2003. Event and Rehearsal share
    /// LoginBonusType.Event, so only this number tells them apart.
    /// </summary>
    public const int Regular = 1,
        Event = 2,
        Total = 3,
        Comeback = 4,
        Premium = 5,
        Rehearsal = 6;

    /// <summary>The days of a season between which the rehearsal may begin for a player.</summary>
    public const int RehearsalFrom = 10,
        RehearsalTo = 28;

    /// <summary>Thirty days: what the usher says, and what lies on the tray.</summary>
    const string RegularDays = """
        いらっしゃい。お席、温めておきやした。             | aurum 2000
        この前の続きから、でやんすね。                     | potion 1
        三日坊主の三日目。ここが関所でやす。               | jewel 20
        越えやしたね、関所。                               | food 2
        五日目。座布団に、くぼみができやした。             | stone 1
        今日の客席は、少しだけ笑い声が多い。               | aurum 3000
        一週間！　あっしの尻尾も振りきれやす。             | invite 1
        八日目は末広がり。めでたいめでたい。               | material 3
        切符の裏に、何か描いときやした。見ないでね。       | potion 1
        十日目。売店の婆さんが、名前を覚えたそうで。       | jewel 30
        舞台の釘を一本、お客さんの名で打っときやした。     | aurum 4000
        雨漏りは直りやした。たぶん。                       | food 2
        十三日目はね、縁起なんぞ気にしねえ日。             | piece 2
        二週間。半券が、ちょっとした束でやす。             | invite 1
        折り返し。ここからは、帰り道のほうが長い。         | jewel 30
        小道具のりんご、かじったの、お客さんで？           | stone 2
        きのう、客席から歌が聞こえやした。無人なのに。     | aurum 5000
        手拍子がそろってきた。いい音だ。                   | material 3
        十九日目のことは、だれも覚えちゃいねえ。だから好き。 | potion 2
        二十日！　提灯をひとつ、増やしやしょう。           | jewel 50
        あっしの昼寝場所、譲りやすよ。半分だけ。           | food 3
        せりふを忘れた役者に、客席から助け舟。粋だねえ。   | aurum 6000
        楽屋の鏡に「二十三日目」って書いてありやした。     | skill 1
        弁当の数が合わねえ。ひとつ多い。食べていきやせんか。 | piece 3
        幕の上げ下ろし、やってみやすか。腰にきやすよ。     | stone 2
        今日は静かでやんすね。静かな日は、よく覚えてる。   | aurum 7000
        あと三つ。数えるのは、あっしの仕事。               | potion 2
        あと二つ。……数えたくねえなあ。                   | jewel 50
        最後の日は、だれか泣くと思う。あっしだと思う。     | special 1
        三十日、満席。立ちあがって、拍手。……立つのは、あっしらのほうでさ。 | jewel 150
        """;

    const string EventDays = """
        からくり横丁の福引き、一日目。ねじはお持ちで？ | potion 1
        人形がお辞儀をした。角度がきっちり三十度。     | aurum 5000
        綿あめ機が、雲を出しはじめたらしい。           | food 2
        四日目の福引き。歯車は、はずれじゃなくて当たり。 | material 3
        屋台の灯りがひとつ増えた。だれの店だろう。     | invite 1
        金魚がねじを巻いてほしそうに見ている。         | jewel 50
        七日目。ねじを、もうひと巻き。夜はまだ長い。   | special 1
        """;

    /// <summary>
    /// Eighteen lines, as many as the days from RehearsalFrom to RehearsalTo (28 - 10) and as the
    /// bonus's name promises; change them together. The words armor, helmet, accessory and lead
    /// give the same thing on whichever day they stand, while food, stone and material follow the
    /// day's number.
    /// </summary>
    const string RehearsalDays = """
        次の芝居の稽古、はじまりやした。のぞいていきやす？ | stamina 20
        本読みの日。だれも自分のせりふを見つけられねえ。 | aurum 3000
        衣装合わせ。余った一着は、お客さんに。         | armor 1
        立ち稽古。全員、同じところに立ちやした。       | food 2
        かぶりものが届きやした。頭の数より多く。       | helmet 1
        六日目。台本より、直しの紙のほうが厚い。       | jewel 20
        殺陣の稽古。斬られ役が、先に倒れやした。       | stone 1
        小道具の箱の底から、光るものが。               | accessory 1
        中日。差し入れの山で、舞台が見えねえ。         | potion 2
        立ち位置が決まりやした。お客さんは、まん中で。 | jewel 30
        通し稽古。通らなかったところは、内緒で。       | aurum 5000
        十二日目。声がかれて、かえって味が出た。       | stamina 30
        背景の絵の具が、まだ乾かねえ。さわらないで。   | material 2
        招待状を書きやした。一枚目は、お客さんに。     | invite 1
        あと三日。座長が、急にやさしい。               | food 3
        ゲネプロってのは、おいしいもんで？             | jewel 30
        前の晩。だれも眠れねえから、もう一度通した。   | potion 2
        初日！　幕のむこうで、主役がひとり待ってやす。 | lead 1
        """;

    /// <summary>
    /// Ten lines, to match the ten days in the bonus's name. The day's number chooses among kinds
    /// here too: piece on day 6 is of Rarity.A because 6 is even, and skill on day 8 gives
    /// SkillMaterialId(2, 2).
    /// </summary>
    const string ComebackDays = """
        ……おや。おやおやおや。おかえりなせえ。   | jewel 100
        席、だれにも譲ってやせんよ。               | potion 3
        埃ははらっておきやした。思い出は、はらわずに。 | food 3
        新しい役者が入りやした。古い猫も、おりやす。 | invite 1
        五日目。もう、昔からいたみてえな顔だ。     | aurum 20000
        あの場面、まだ続いてやすよ。               | piece 5
        雨の日に来る客は、ほんものだって言いやす。 | stone 3
        どこへ行ってたかは、聞かねえ。おみやげ話は別。 | skill 2
        あと一日で十日。長え留守番も、悪くなかった。 | material 5
        もう「おかえり」は言いやせん。「おはよう」でさ。 | special 1
        """;

    /// <summary>
    /// Jewels throughout, so the order decides only the amounts: 5 x 50, 5 x 60, 3 x 70 and a last
    /// 140 make 900 in fourteen days. A change to one line changes that sum.
    /// </summary>
    const string PremiumDays = """
        前売り券のお客さま、こちらの花道から。     | jewel 50
        本日の一粒。                               | jewel 50
        紙の花でやすが、水をやってるそうで。       | jewel 50
        四日目。幕のすそに、刺しゅうが増えやした。 | jewel 50
        隣の席の方も、よろしくと。ええ、空席の方が。 | jewel 50
        この粒は、少し大きい。内緒でやす。         | jewel 60
        半分。指折り数えて、手が足りなくなる。     | jewel 60
        お茶菓子もどうぞ。紙じゃねえ、ほんものを。 | jewel 60
        九日目の客席で、だれかが初恋をしたそうで。 | jewel 60
        二けた突入。拍子木も高らかに。             | jewel 60
        照明係が手を振ってやす。お客さんに、でさ。 | jewel 70
        あと二日で券が切れる。縁は切れねえ。       | jewel 70
        前売り券、もう端っこしか残ってねえ。       | jewel 70
        十四日、まことに。……また、前売りで。     | jewel 140
        """;

    /// <summary>Only these counts pay. The shop sells the formations that are missing here.</summary>
    const string TotalDays = """
        5   | はじめての五日。               | jewel 30
        10  | 通いなれた十日。               | invite 1
        20  | 靴のかかとが減った二十日。     | formation1002 1
        30  | ひと月、ひと幕。               | jewel 100
        40  | 四十日。拍子木の間が、体に入った。 | formation1005 1
        50  | 五十日目の、いつもの席。       | special 1
        75  | 七十五日。うわさも消えるころ。 | formation1003 1
        100 | 百日。百回ぶんの「ただいま」。 | jewel 300
        125 | 百二十五日。波のように、また来た。 | formation1006 1
        150 | 季節が、ふたつ変わった。       | best 5
        200 | 二百日。もう、舞台より詳しい。 | jewel 300
        250 | 二百五十日。明かりが、顔を覚えた。 | formation1008 1
        365 | 一年。この席の名前は、あなた。 | best 20
        """;

    /// <summary>
    /// Fills the draft with the six bonuses and then sets their dates. The ids are fixed, so a
    /// second call on the same draft would add the same ids again.
    /// </summary>
    public void Add()
    {
        Bonus(Regular, LoginBonusType.Regular, "マタザの木戸番日誌", 40, RegularDays);
        Bonus(Event, LoginBonusType.Event, "からくり夜祭り・福の七日", 50, EventDays);
        Bonus(Rehearsal, LoginBonusType.Event, "初日までの十八日", 45, RehearsalDays);
        Bonus(Comeback, LoginBonusType.Comeback, "おかえりの十日間", 60, ComebackDays);
        Bonus(Premium, LoginBonusType.Premium, "前売り券の十四日", 30, PremiumDays);
        draft.Add(
            new LoginBonus
            {
                id = Total,
                login_bonus_type = LoginBonusType.Total,
                name = "半券の束",
                display_priority = 20,
            }
        );
        // Here the day comes from the text: "5" gives day 5 with id 3005, and "365" gives id 3365.
        // Gaps between the counts simply have no LoginBonusDay.
        foreach (string[] c in TextTable.Read(TotalDays, 3))
            Day(Total, int.Parse(c[0]), c[1], c[2]);

        var day = draft.Calendar;
        // Only bonuses that run by the calendar are listed; Comeback and Premium get no dates
        // here. Event ends at Morning(10), the very moment at which Rehearsal starts, because
        // RehearsalFrom is 10. Moving one bound without the other opens a gap or lets the two
        // overlap.
        draft.Server.LoginBonuses.AddRange([
            new()
            {
                LoginBonusId = Regular,
                StartAt = Calendar.AlwaysFrom,
                EndAt = Calendar.AlwaysTo,
            },
            new()
            {
                LoginBonusId = Total,
                StartAt = Calendar.AlwaysFrom,
                EndAt = Calendar.AlwaysTo,
            },
            new()
            {
                LoginBonusId = Event,
                StartAt = day.Morning(0),
                EndAt = day.Morning(10),
            },
            new()
            {
                LoginBonusId = Rehearsal,
                StartAt = day.Morning(RehearsalFrom),
                EndAt = day.Morning(RehearsalTo),
            },
        ]);
    }

    /// <summary>
    /// Writes the bonus itself and then one day for each line of the text. Each line has two
    /// columns, the message and the reward, and the day comes from counting.
    /// </summary>
    void Bonus(int id, LoginBonusType type, string name, int priority, string days)
    {
        draft.Add(
            new LoginBonus
            {
                id = id,
                login_bonus_type = type,
                name = name,
                display_priority = priority,
            }
        );
        // Raised before use, so the first line is day 1. A line put in the middle pushes the later
        // ones back by a day, which changes their ids and can change the items that RewardOf
        // picks.
        int number = 0;
        foreach (string[] c in TextTable.Read(days, 2))
            Day(id, ++number, c[0], c[1]);
    }

    /// <summary>
    /// Adds a single day with a single reward. The caller supplies the number, counted by Bonus or
    /// read from the table of totals.
    /// </summary>
    void Day(int bonus, int number, string message, string reward)
    {
        // The word and the quantity must be parted by exactly one space: "jewel 20" gives "jewel"
        // and "20", while a second space would leave parts[1] empty and make int.Parse throw.
        string[] parts = reward.Split(' ');
        // The day's number is the picker for words with several kinds: stone on day 5 is odd and
        // gets the id 100,000 higher, while on day 16 it gets the base id. An unknown word throws
        // an ArgumentException, so a slip in the tables stops the build of the rows.
        var (type, item) = MissionRows.RewardOf(parts[0], number);
        // The id stays unique only while a bonus's numbers are below 1000; day 1000 of bonus 1
        // would have the same id as day 0 of bonus 2.
        draft.Add(
            new LoginBonusDay
            {
                id = bonus * 1000 + number,
                login_bonus_id = bonus,
                day = number,
                message = message,
                rewards =
                [
                    new()
                    {
                        // The id alone does not name the thing. Type and id belong together and
                        // come from the same RewardOf call; jewel and aurum, for instance, share
                        // the type GeneralResource and differ by id.
                        id = item,
                        type = (int)type,
                        quantity = int.Parse(parts[1]),
                    },
                ],
            }
        );
    }
}
