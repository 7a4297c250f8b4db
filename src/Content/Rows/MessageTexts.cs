/*
 * Holds texts as constant tables and has no logic of its own. A line is one record and "|" parts
 * its columns, so a text must contain neither a real line break nor that sign; "<br>" marks a
 * break inside a message. Where a table has numbers or keys, they are written out and not counted:
 * Marquees goes from 8 to 12 and Helps from 32 to 34, so a line can be added without shifting the
 * others. The raw literals drop the indentation of their closing quotes, and a text line that
 * starts further left does not compile.
 */
namespace Orvane.Content.Rows;

/// <summary>Texts that stand outside of the play: messages, the line in the header, tips and help.</summary>
static class MessageTexts
{
    /// <summary>Ends the title of an area's help.</summary>
    public const string GUIDE = "のてびき";

    /// <summary>Key, title, text, first button, second button. The first one goes on.</summary>
    public const string Questions =
        """
        Shop_Jewel_Shortage   | ジュエル不足     | ジュエルが足りません。<br>ジュエルショップへ行きますか？ | ショップへ | やめる
        Shop_Aurum_Max        | オーラム上限     | これ以上は持ちきれず、あふれた分は消えてしまいます。<br>よろしいですか？ | 受け取る | やめる
        Shop_Item_Max         | 所持数の上限     | 持ちきれない分は消えてしまいます。<br>このまま続けますか？ | 続ける | やめる
        Load_Dl_Shortage      | 空き容量不足     | 端末の空きが足りません。<br>不要なものを片づけてから、もう一度お試しください。 | もう一度 | やめる
        Common_Battle_Confirm | 途中のバトル     | 中断したバトルがあります。<br>続きから再開しますか？<br>終わらせると、使ったスタミナや鍵は<br>戻りません。 | 再開する | 終わらせる
        Training_Renew_Max    | 満腹のお知らせ   | ごちそうが余ってしまいます。<br>満腹になるまで食べさせますか？ | 食べさせる | やめる
        Tutorial_Skip_Confirm | ご案内について   | マタザの劇場案内を続けますか？<br>とばしても、あとからヘルプで読めます。 | 続ける | とばす
        Drama_Skip_Confirm    | お話をとばす     | この場面を最後まで早送りします。<br>よろしいですか？ | とばす | 戻る
        Battle_Retire_Confirm | リタイア         | ここで幕を下ろします。<br>使ったスタミナは戻りません。 | リタイア | 戻る
        """;

    /// <summary>Key, title, text.</summary>
    public const string Notices =
        """
        Battle_Expired_impossible       | 公演終了         | この公演は終わりました。<br>バトルを再開できません。
        Battle_Retire_impossible        | リタイア不可     | いまは幕を下ろせません。
        Item_Cancel_Ng                  | 使用中           | 編成で使っている品です。<br>外してから、もう一度どうぞ。
        Item_IllegalOperation_Attention | 鍵つき           | 鍵がかかっています。<br>手放すときは、先に鍵を外してください。
        Item_IllegalOperation_Cancel    | 操作のとり消し   | その操作はできません。
        Load_Connect_impossible         | 通信エラー       | 劇場とつながりません。<br>電波のよいところで、もう一度お試しください。
        Option_Dl_Complete              | ダウンロード完了 | 大道具の搬入がすべて終わりました。
        Quest_Expired_Attention         | 期間終了         | このクエストの期間は終わりました。
        Quest_Remuneration_Extinction   | 報酬について     | 持ちきれなかった報酬は、風にとばされました。
        Quest_Remuneration_Transfer     | 報酬について     | 持ちきれなかった報酬は、<br>プレゼントボックスへ送りました。
        Shop_BuyCancel_Complete         | とり消し完了     | 購入をとり消しました。
        Shop_BuyCancel_Ng               | とり消し不可     | 購入をとり消せませんでした。
        Shop_Buy_Cancel                 | 購入中止         | 購入をとりやめました。<br>代金はいただいていません。
        Shop_Buy_Deadline               | 販売終了         | この商品の販売は終わりました。
        Shop_Frequency_Max              | ジュエル上限     | ジュエルをこれ以上持てません。<br>少し使ってから、お買い求めください。
        Shop_Jewel_Max                  | 購入上限         | この商品は、購入できる回数に達しています。
        Shop_Jewel_impossible           | 有償ジュエル上限 | 有償ジュエルをこれ以上持てません。<br>少し使ってから、お買い求めください。
        Shop_Profile_Complete           | 登録完了         | 生まれた年と月を登録しました。
        Shop_Profile_Ng                 | 入力エラー       | 年と月を正しく入力してください。
        Shop_Renew_Complete             | 品ぞろえ更新     | 棚をすっかり入れかえました。
        Shop_StaminaRecover_Max         | スタミナ満タン   | もう十分に元気です。
        Shop_StaminaRecover_impossible  | 回復不可         | これ以上は回復できません。
        Smith_EquipmentSale_Shortage    | 未選択           | 売る装備が選ばれていません。
        Smith_MaterialChange_impossible | 合成不可         | これより上の素材はありません。<br>ここが、てっぺんです。
        Training_Food_Max               | 満腹             | おなかいっぱいです。<br>しばらくは、香りだけで。
        """;

    /// <summary>The numbers are those that the screens' headers ask for. More than 17 letters would run past, and nobody waits for that.</summary>
    public const string Marquees =
        """
        1  | 編成         | 五人と、持ちものを決めます。
        2  | スタイル     | 長押しで、くわしく見られます。
        3  | 装備         | 選ぶと、いまとの差が出ます。
        4  | 配置         | 前に立つほど、ねらわれます。
        5  | 陣形         | 立ち位置で、強さが変わります。
        6  | 継承         | 別の姿の技を、ひとつ足せます。
        7  | 覚醒         | 目ざめた技は、BPが減ります。
        8  | 覚醒する技   | 灰色の技は、素材が足りません。
        12 | 強化         | 押しつづけると、強くなります。
        13 | 強化する姿   | だれに稽古をつけますか。
        15 | 強化素材     | 同じ種類なら、経験が五割増し。
        16 | 進化先       | 進化すると、限界が高くなります。
        18 | 素材合成     | 三つ重ねて、ひとつ上の素材に。
        19 | 育てる装備   | どれから炉にくべましょう。
        20 | 売却         | 鍵つきと着ている品は、売れません。
        21 | 贈りもの     | 三十日で片づけます。お早めに。
        22 | 限界突破     | ピースで、上限をひらきます。
        23 | 突破の段     | 汎用ピースでも、埋められます。
        24 | 遠征         | 留守のあいだも、戦いに呼べます。
        25 | 訓練の仲間   | その人だけのピースが生まれます。
        26 | 訓練         | おなかがすくと、手が止まります。
        27 | まとめて売る | 売った品は、取り戻せません。
        28 | 行き先       | 長い旅ほど、みやげが多くなります。
        """;

    /// <summary>
    /// The one table here without columns: a line is a whole tip, with no key, number or range of
    /// ranks like those in BattleTips. The line break is all that parts one tip from the next, so a
    /// long tip has to stay on one line, however wide it gets. Nothing names a tip either, so its
    /// place in the list is all that tells it from the others.
    /// </summary>
    public const string DownloadTips =
        """
        大道具を搬入しています。足もとにお気をつけください。
        緞帳の裂け目は、暁の工房で縫ってもらっています。
        紙ふぶきは、一枚ずつ手で切っています。ただいま八千枚目です。
        木戸番の猫は、頭をなでるより、あごの下をかくと喜びます。
        衣装箱からコダマが出てきました。もう一度、詰めなおしています。
        お茶をどうぞ。急須は、そこの背景の裏です。
        次の演目の結末は、だれも知りません。作者も知りません。
        照明を温めています。オボロが、じっと見ています。
        釘が一本あまりました。気にしないことにします。
        まもなく開演です。くしゃみは、いまのうちに。
        """;

    /// <summary>Ranks from and to, then the tip.</summary>
    public const string BattleTips =
        """
        1  | 999 | 弱点をつくと、矢印に「弱点」と出ます。迷ったら、そちらへ。
        1  | 999 | 技を使うほど、その技のランクが上がります。同じ芸でも、昨日より今日。
        1  | 999 | BPは、行動できた人だけが回復します。寝ている人の分は、ありません。
        1  | 999 | 敵を長押しすると、得意と苦手が読めます。悪口は書いてありません。
        1  | 999 | 前に立つ人ほど、ねらわれます。かたい人を前へ、こわがりをうしろへ。
        1  | 60  | 「メニュー」の「エピソード」に、仲間の素顔がしまってあります。読むと、ジュエルも出てきます。
        1  | 30  | 鍵のついた技は、戦ううちに身につきます。身についたら、もう忘れません。
        1  | 30  | オーバードライブは、ゲージがたまってから。あせらず、たまってから。
        1  | 30  | 技がすべる相手には、術かオーバードライブ。こちらは、かならず当たります。
        1  | 30  | 敵にも、なおす係がいます。先にお休みいただくと、早くすみます。
        1  | 30  | 通常攻撃は、いつでもただです。困ったときの、はじめの一手。
        3  | 30  | 鍛冶屋に行くと、手もとの武器がもう一度主役になります。
        1  | 30  | 倒れてもLPが残っていれば、癒やしの術で起きあがれます。
        15 | 999 | とっておきの大技は、LPも使います。次の戦いには、元気に戻ってきます。
        5  | 60  | 続けて動いた仲間の技は、よくつながります。名前まで、つながります。
        5  | 60  | 守りの技は、だれよりも先に動きます。
        10 | 999 | 同じ属性ばかりだと、手も足も出ない日が来ます。道具箱は、広めに。
        10 | 999 | 眠った敵は、たたくと起きます。そっとしておくのも、作戦です。
        15 | 999 | 石になった敵は、かたいけれど、動きません。お茶を一杯どうぞ。
        20 | 999 | 陣形「富士見」では、先頭の体力が上がります。おにぎりも上がります。
        25 | 999 | 覚醒した技は、安く使えます。大技ほど、ありがたみがしみます。
        30 | 999 | 全力オートは楽ちんです。お茶がさめるまえに、戻ってきてください。
        40 | 999 | 十番勝負の太鼓は、負けても途中でやめても、回数ぶんのごほうびをくれます。
        50 | 999 | ここまで来た人に、もう言うことはありません。いってらっしゃい。
        """;

    /// <summary>
    /// Number, key, title, size of the dialog, pages. A screen whose key stands here opens its help at the first visit. The line in
    /// the header says enough of those that are "Asked": only the header's button opens them.
    /// </summary>
    public const string Helps =
        """
        16 | Dojo_Expedition           | 遠征のてびき           | 3 | 2
        17 | Dojo_Lesson               | 訓練のてびき           | 3 | 2
        18 | Asked_StyleGrow           | スタイル強化           | 2 | 1
        19 | Asked_SkillAwake          | 技・術の覚醒           | 2 | 1
        20 | Asked_StyleLimitbreak     | 限界突破               | 2 | 1
        21 | Asked_EquipmentGrow       | 装備の強化             | 2 | 1
        22 | Asked_EquipmentEvolve     | 装備の進化             | 2 | 1
        23 | Asked_EvolveMaterial      | 素材の合成             | 1 | 1
        24 | Organization_Party        | パーティ編成           | 3 | 3
        25 | Asked_Character           | スタイルの変更         | 2 | 1
        26 | Asked_PartyEquipment      | 装備の変更             | 2 | 1
        27 | Asked_InheritSkill        | 技・術の継承           | 1 | 1
        28 | Asked_Formation           | 陣形と配置             | 2 | 2
        29 | Battle_Attack             | 攻撃のしかた           | 3 | 2
        30 | Battle_Inspiration        | ひらめき               | 2 | 1
        31 | Battle_HealBp             | BPの使い方             | 2 | 1
        32 | Battle_Overdrive          | オーバードライブ       | 3 | 2
        34 | Battle_EnhanceExp         | 経験とスタイル強化     | 2 | 1
        38 | Battle_Auto               | オートバトル           | 1 | 1
        """;

    /// <summary>Number of the line, whether it is in use, what is said and how it sounds. Tens: the smithy, the dojo, the shop, the door.</summary>
    public const string Voices =
        """
        1  | on  | 吾輩の炉へようこそ！　理論上、熱くない！ | わがはいのろえよおこそ！りろんじょお、あつくない！
        2  | on  | その武器、ばねを足せば倍は飛ぶ！　……武器は飛ばんのか？ | そのぶき、ばねをたせばばいわとぶ！ぶきわとばんのか？
        3  | on  | 鳥が「昨日も焦がした」と言う。気にするな、きみも気にするな。 | とりが、きのおもこがした、とゆう。きにするな、きみもきにするな。
        4  | on  | 強化とはな、愛情と、火力と、少しの言いわけだ！ | きょおかとわな、あいじょおと、かりょくと、すこしのいいわけだ！
        5  | off | 爆発まで、あと三秒……あ、いや、いまのは台本だ。 | ばくはつまで、あとさんびょお。あ、いや、いまのわだいほんだ。
        11 | on  | ほっほ。急ぐと、筋も折り目もずれるぞい。 | ほっほ。いそぐと、すじもおりめもずれるぞい。
        12 | on  | 稽古のあとの茶はの、三割増しでうまいんじゃ。 | けえこのあとのちゃわの、さんわりましでうまいんじゃ。
        13 | on  | 伸びぬ日もある。そういう日は、根が伸びておる。 | のびぬひもある。そおゆうひわ、ねがのびておる。
        14 | on  | 正座はせんでええ。ワシも、しびれるでな。 | せえざわせんでええ。わしも、しびれるでな。
        15 | off | はて、なにを教えるんじゃったかの。 | はて、なにをおしえるんじゃったかの。
        21 | on  | まいど！　今日は風のいい日じゃ、財布のひもがほどけるぞ！ | まいど！きょおわかぜのいいひじゃ、さいふのひもがほどけるぞ！
        22 | on  | 見るだけならただ！　見るだけで帰れたら、たいしたもんじゃ！ | みるだけならただ！みるだけでかえれたら、たいしたもんじゃ！
        23 | on  | その品な、わしが逃げながら仕入れたんじゃ。新鮮じゃぞ。 | そのしなな、わしがにげながらしいれたんじゃ。しんせんじゃぞ。
        24 | on  | 値引き？　命の話なら、むこうで聞くぞい。 | ねびき？いのちのはなしなら、むこおできくぞい。
        25 | off | きょうは棚おろしでな……腰をおろしただけじゃが。 | きょおわたなおろしでな。こしをおろしただけじゃが。
        31 | on  | いらっしゃいまし。きょうの半券、こちらでやんす。 | いらっしゃいまし。きょおのはんけん、こちらでやんす。
        32 | on  | おや、いい顔だ。夢見がよかったんでしょう？ | おや、いいかおだ。ゆめみがよかったんでしょお？
        33 | on  | 一段目の席が、ちょうど温まったところでさ。 | いちだんめのせきが、ちょおどあたたまったところでさ。
        34 | on  | 雨でも雪でも、うちの幕は上がりやすよ。 | あめでもゆきでも、うちのまくわあがりやすよ。
        35 | off | ……ふぁ。失礼、猫なもんで。 | ふああ。しつれえ、ねこなもんで。
        36 | on  | 本日は、特別な催しがありやす。お見のがしなく。 | ほんじつわ、とくべつなもよおしがありやす。おみのがしなく。
        37 | on  | いいところへ。ちょうど、ふたを開けるところでやした。 | いいところえ。ちょおど、ふたをあけるところでやした。
        38 | on  | ここだけの話、きょうのは、とっておきでさ。 | ここだけのはなし、きょおのわ、とっておきでさ。
        39 | on  | 押さないで、押さないで。……あ、お一人でやしたか。 | おさないで、おさないで。あ、おひとりでやしたか。
        """;

    /// <summary>Name and style of the strangers who stroll through the town.</summary>
    public const string Visitors =
        """
        あかね雲 | 410103
        とうふ   | 220302
        ミナト   | 140102
        つくも堂 | 520202
        ねむ助   | 150102
        """;
}
