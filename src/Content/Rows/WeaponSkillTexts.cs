/*
 * Holds the techniques as text tables, one raw string per weapon, in the layout that
 * TextTable.Read takes apart: a line a row, cells parted by bars, padding free. A row has eleven
 * cells, so no cell may contain a bar, the description included. A lone "-" marks a cell with
 * nothing in it, whereas a sign at the end of a word, as in "Doku+" or "Subayasa*", belongs to
 * that word. The class has no logic; the place of a text in the array and of a row in its text
 * carries meaning that is written nowhere else.
 */
namespace Orvane.Content.Rows;

/// <summary>
/// The techniques of the ten weapons, each weapon's plain blow first. Name, how it begins and ends in the name of a chain,
/// attributes, power, BP, targets, what else it does, whom it hits hardest, which of the weapon's icons it has, description. The first ten
/// rise in strength. Those behind them belong to single styles (<c>CharacterRows.Signatures</c>), each as strong as one of the ten.
/// </summary>
static class WeaponSkillTexts
{
    /// <summary>
    /// The weapon is told only by the place in the array. In each text the tenth row has the top
    /// grade, S or SS; a row put in above it would push it out of the first ten. 灯心切り reads: Zan
    /// and Netsu, power C, 6 BP, Single, Kurayami, hardest on Insect, icon 1. Icons follow the
    /// targets: 1 for Single, 2 for Side, Vertical and All, 3 for Self, whose rows have neither
    /// attributes nor power. Rows behind the tenth copy the figures of an earlier one: 王冠ころがし has
    /// those of 奈落おとし.
    /// </summary>
    public static readonly string[] ByWeapon =
    [
        // 剣
        """
        ひと太刀         | ひと       | 太刀     | Zan        | E   | 0  | Single   | -          | -               | 1 | 稽古場の床がきしむほど、まっすぐに。
        はらり斬り       | はらり     | 斬り     | Zan        | D   | 3  | Single   | -          | Plant           | 1 | 紙一枚の厚みだけ踏みこむ。斬られたほうが、遅れて気づく。
        燕の折り返し     | 燕の       | 折り返し | Zan        | C   | 5  | Single   | Subayasa-  | Bird            | 1 | 行きに羽を、帰りに風を断つ。
        月見の下段       | 月見の     | 下段     | Zan        | C   | 6  | Side     | -          | -               | 2 | 低く構えて待つのは、水に映った月が崩れる瞬間。
        灯心切り         | 灯心       | 切り     | Zan,Netsu  | C   | 6  | Single   | Kurayami   | Insect          | 1 | ろうそくの芯だけを落とす太刀筋。あたりは急に夜になる。
        柳に雪           | 柳に       | 雪       | -          | -   | 4  | Self     | CounterDodgeState | -             | 3 | 積もる重さを受け流し、枝が跳ねる力で返す。
        千代紙吹雪       | 千代紙     | 吹雪     | Zan        | B   | 9  | All      | -          | -               | 2 | 色とりどりの斬撃。きれいだと思ったら、もう遅い。
        花道一閃         | 花道       | 一閃     | Zan        | A   | 11 | Vertical | -          | Human           | 2 | 客席のまん中を駆けぬける、一度きりの出番。
        奈落おとし       | 奈落       | おとし   | Zan,Inn    | A   | 13 | Single   | Kizetsu    | Youma           | 1 | せり穴の蓋を斬る。落ちた者の台本は白紙になる。
        千秋楽           | 千秋       | 楽日     | Zan,You    | S   | 16 | All      | Wanryoku-  | Youma           | 2 | 最後の日の、最後の場の、最後のひと振り。拍手はあとから来る。
        玉座素通り       | 玉座       | 素通り   | Zan        | A   | 11 | Vertical | -          | Human           | 2 | まっすぐ前へ。玉座の横を通りすぎて、そのまま外へ。
        王冠ころがし     | 王冠       | ころがし | Zan,Inn    | A   | 13 | Single   | Kizetsu    | Youma           | 1 | 床を転がる冠を、つい目で追う。それが、最後に見たもの。
        """,
        // 大剣
        """
        大ぶり           | 大         | 振り     | Zan        | E   | 0  | Single   | -          | -               | 1 | 狙いは肩の力が抜けてから。剣の重さが教えてくれる。
        書割くずし       | 大道具     | くずし   | Zan        | D   | 4  | Single   | Tairyoku-  | Beast           | 1 | 背景ごと敵を倒す。道具方が泣く。
        緞帳割り         | 緞帳       | 割り     | Zan        | C   | 6  | Vertical | -          | -               | 2 | 厚い幕の向こうにいる者まで、まとめて。
        満潮の胴         | 満潮の     | 胴       | Zan,Rei    | C   | 7  | Side     | -          | FireSpirit      | 2 | 寄せる波の高さで横に薙ぐ。引くときは、もっと速い。
        鉄の子守唄       | 鉄の       | 子守唄   | Zan        | C   | 7  | Single   | Nemuri     | Beast           | 1 | 低くうなる剣の腹が、耳もとをゆっくり通りすぎる。
        立ち往生         | 立ち       | 往生     | -          | -   | 5  | Self     | GuardState | -               | 3 | 大剣を床に立て、その陰に全部の覚悟をしまう。
        地鳴り三段       | 地鳴り     | 三段     | Zan        | B   | 9  | Single   | Sutan      | Giant           | 1 | 一段目で膝、二段目で肘、三段目で言いわけを砕く。
        大黒柱返し       | 大黒柱     | 返し     | Zan        | A   | 12 | Single   | -          | Giant           | 1 | 劇場がかしぐ。敵もかしぐ。立っているのは自分だけ。
        千両の見得       | 千両の     | 見得     | Zan,You    | A   | 14 | All      | Seishin-   | -               | 2 | 止まって見せる。それだけで、風が斬れている。
        天井桟敷の雷     | 天井桟敷の | 雷       | Zan,Rai    | SS  | 18 | Single   | Kizetsu    | Machine         | 1 | いちばん遠い席まで届けと振りおろす、ひとりのための落雷。
        日なたの敷布     | 日なたの   | 敷布     | Zan        | C   | 7  | Single   | Nemuri     | Beast           | 1 | 洗いたてをかぶせる。日なたの匂いには、だれも勝てない。
        知らぬ顔         | 知らぬ     | 顔       | -          | -   | 5  | Self     | GuardState | -               | 3 | 呼ばれても、ふり向かない。大剣だけが返事をする。
        どんでん返し     | どんでん   | 返し     | Zan        | B   | 9  | Single   | Sutan      | Giant           | 1 | 背景ごと裏返す。敵だけが、まだ前の場にいる。
        """,
        // 斧
        """
        たたき割り       | たたき     | 割り     | Zan        | E   | 0  | Single   | -          | -               | 1 | 薪も、盾も、割れる目はひとつだけある。
        木霊おろし       | 木霊       | おろし   | Zan        | D   | 4  | Single   | -          | Plant           | 1 | 山がこだまを返すより先に、斧は肩へ戻っている。
        根こそぎ         | 根         | こそぎ   | Zan        | C   | 6  | Single   | Kiyousa-   | Plant           | 1 | 足もとから抜く。抜けた穴に、風が鳴る。
        丸太まわし       | 丸木       | まわし   | Zan        | C   | 7  | Side     | -          | -               | 2 | 回っているのは斧か、自分か、それとも森か。
        火の用心         | 火の       | 用心     | Zan,Netsu  | B   | 8  | Single   | -          | Bone            | 1 | 打ち合わせた刃の火花が、きれいに燃えうつる。
        門番の仁王       | 門番の     | 仁王     | -          | -   | 5  | Self     | ProtectGuardState | -             | 3 | 「うしろは、見るな」。背中で言って、前に立つ。
        山くずし         | 山         | くずし   | Zan        | B   | 10 | Vertical | Sutan      | Giant           | 2 | 頂上をひとつ、ていねいに低くする。
        荒縄渡り         | 荒縄       | 渡り     | Zan        | A   | 11 | Single   | Wanryoku-  | Beast           | 1 | 綱の上で踏んばれる者だけが、この斧を止められる。
        朽木の判決       | 朽木の     | 判決     | Zan,Inn    | A   | 13 | Single   | Doku+      | Undead          | 1 | 年輪を数えて、終わりの年に刃を入れる。
        開山             | 山         | 開き     | Zan,You    | S   | 17 | All      | -          | Giant           | 2 | 道がないなら、ここが入り口だ。
        焼き錨           | 焼き       | 錨       | Zan,Netsu  | B   | 8  | Single   | -          | Bone            | 1 | 借りたままの錨を、まっ赤に焼く。もう、だれも返せと言わない。
        満員御礼         | 満員       | 御礼     | -          | -   | 5  | Self     | ProtectGuardState | -             | 3 | うしろは満席。一歩も、ゆずれない。
        """,
        // 棍棒
        """
        こつん           | こつん     | こつん   | Da         | E   | 0  | Single   | -          | -               | 1 | 手加減は大事。音だけは大きく。
        もちつき         | もち       | つき     | Da         | D   | 3  | Single   | -          | Float           | 1 | よいしょ、で打つ。合いの手は味方におまかせ。
        鐘ひとつ         | 鐘         | ひとつ   | Da         | C   | 5  | Single   | Sutan      | Bone            | 1 | ごーん。頭のなかで、いつまでも夕方が終わらない。
        石臼まわし       | 石臼       | まわし   | Da         | C   | 6  | Side     | Tairyoku-  | -               | 2 | ゆっくり、確実に、粉になるまで。
        団子つぶし       | 団子の     | つぶし   | Da         | C   | 7  | Vertical | -          | Insect          | 2 | 串にならんだ順に、ぺたん、ぺたん、ぺたん。
        どっしり         | どっ       | しり     | -          | -   | 4  | Self     | GuardState | -               | 3 | 腰をおろして、お茶が冷めるまでは動かない。
        除夜の百八       | 除夜の     | 百八     | Da         | B   | 9  | Single   | Nemuri     | Youma           | 1 | 煩悩の数だけ打つ約束だが、たいてい七つで静かになる。
        太鼓判           | 太鼓       | 判       | Da         | A   | 11 | Single   | -          | Machine         | 1 | 押されたら最後、どこへ出しても立派な負けっぷり。
        雪崩の座布団     | 雪崩の     | 座布団   | Da,Rei     | A   | 13 | All      | Subayasa-  | FireSpirit      | 2 | 大一番に飛ぶのは座布団ではなく、斜面だった。
        天地の鈴緒       | 天地の     | 鈴緒     | Da,You     | S   | 16 | Single   | Kizetsu    | Undead          | 1 | 空からぶらさがる緒を、たった一度だけ、思いきり。
        静粛の槌         | 静粛の     | 槌       | Da         | C   | 7  | Vertical | -          | Insect          | 2 | ひと打ちで、列のうしろまで静かになる。ほう、続けて。
        長い判決文       | 長い       | 判決文   | Da         | B   | 9  | Single   | Nemuri     | Youma           | 1 | 読み終えたとき、起きているのは本官だけ。本官も、あやしい。
        """,
        // 体術
        """
        突っぱり         | どすこい   | どすこい | Da         | E   | 0  | Single   | -          | -               | 1 | まずは手のひらから自己紹介。
        かかと鳴らし     | かかと     | 鳴らし   | Da         | D   | 3  | Single   | -          | -               | 1 | 床を鳴らした音が、相手のあごに届く。
        猫だまし         | 猫         | だまし   | Da         | C   | 4  | Single   | Kurayami   | Beast           | 1 | ぱん、と目の前で夜を打つ。
        影ふみ           | 影         | ふみ     | Da,Inn     | C   | 5  | Single   | Mahi       | Youma           | 1 | 踏まれた影は、日が暮れるまで動けない。
        風車蹴り         | 風車       | 蹴り     | Da         | C   | 7  | Side     | -          | Float           | 2 | 羽根は四枚、足は二本。足りないぶんは速さで。
        紙一重           | 紙         | 一重     | -          | -   | 4  | Self     | DodgeState | -               | 3 | よけたのではない。そこに、はじめからいない。
        とんぼ返し       | とんぼ     | 返し     | Da         | B   | 8  | Single   | Subayasa-  | Insect          | 1 | 後ろへ跳ぶと見せて、空を蹴って帰ってくる。
        百面相           | 百の       | 面相     | Da         | B   | 10 | Single   | Konran+    | Human           | 1 | 笑って、怒って、泣いて、最後の顔で殴る。
        千手の拍子       | 千手の     | 拍子     | Da         | A   | 12 | All      | -          | -               | 2 | 手拍子は観客のぶんまで自分で打つ。
        宙乗り           | 宙         | 乗り     | Da,You     | S   | 15 | Single   | Sutan+     | WindSpirit      | 1 | 吊り綱なしで客席の上を渡り、敵の真上で幕にする。
        異議申し立て     | 異議       | 申し立て | Da         | C   | 7  | Side     | -          | Float           | 2 | 右にも左にも、異議あり。理由は、蹴ってから述べる。
        もぬけの袖       | もぬけの   | 袖       | -          | -   | 4  | Self     | DodgeState | -               | 3 | つかまれたのは袖。中身は、もう舞台の反対側。
        """,
        // 銃
        """
        ばん             | ばん       | ばん     | Totsu      | E   | 0  | Single   | -          | -               | 1 | 口で言うより、少しだけ大きな音がする。
        切符切り         | 切符       | 切り     | Totsu      | D   | 4  | Single   | -          | -               | 1 | 小さな丸い穴がひとつ。行き先は、遠くだ。
        合図のひと声     | 合図の     | ひと声   | Totsu      | C   | 5  | Single   | Sutan      | Bird            | 1 | 駅のはしまで聞こえる音が、胸の前で鳴る。
        かんしゃく玉     | かんしゃく | 玉       | Totsu,Netsu | C  | 6  | Side     | -          | Insect          | 2 | ふところで十年あたためた短気を、景気よく。
        灯台の目         | 灯台の     | 目       | Totsu,You  | C   | 7  | Single   | Kurayami+  | Fish            | 1 | まぶしいほうを見たら、もう撃たれている。
        逃げ撃ち         | 逃げ       | 撃ち     | Totsu      | C   | 7  | Single   | Subayasa*  | Beast           | 1 | 背中を見せるのも芸のうち。肩ごしに、ずどん。
        星くず散弾       | 星くず     | 散弾     | Totsu      | B   | 10 | All      | -          | Float           | 2 | 拾いそこねた星を、そのまま詰めて撃つ。
        定刻どおり       | 定刻       | 到着     | Totsu      | A   | 11 | Single   | -          | Machine         | 1 | 三、二、一。言い終えたとき、敵はもう乗りおくれている。
        終点まで直通     | 終点まで   | 直通     | Totsu,Rai  | A   | 14 | Vertical | Mahi       | -               | 2 | 途中の駅には止まりません。お立ちの方はご注意を。
        夜明けの号砲     | 夜明けの   | 号砲     | Totsu,You  | S   | 17 | All      | Kurayami   | Undead          | 2 | 一発で空の色が変わる。鳥がいっせいに今日をはじめる。
        指さし確認       | 指さし     | 確認     | Totsu,You  | C   | 7  | Single   | Kurayami+  | Fish            | 1 | 右よし、左よし。前方の敵、まぶしそう。よし。
        吹き消し         | 吹き       | 消し     | Totsu      | C   | 7  | Single   | Subayasa*  | Beast           | 1 | ふっと灯を消す。次に音がするのは、三歩横から。
        """,
        // 小剣
        """
        ちくり           | ちくり     | ちくり   | Totsu      | E   | 0  | Single   | -          | -               | 1 | 針は小さいほど、よく覚えてもらえる。
        封切り           | 封         | 切り     | Totsu      | D   | 3  | Single   | -          | -               | 1 | 手紙を開けるように、敵の守りをすっと開く。
        糸くず払い       | 糸くず     | 払い     | Totsu      | C   | 4  | Single   | Kiyousa-   | Insect          | 1 | ほつれを見つけると、つい手が出る。
        二枚刃の影絵     | 二枚刃の   | 絵       | Totsu      | C   | 5  | Single   | -          | Human           | 1 | 壁の影が先に動く。刃は、あとから追いつく。
        苦い処方         | 苦い       | 処方     | Totsu,Inn  | C   | 6  | Single   | Doku+      | Reptiles        | 1 | 食後に一回。食前の方には、たいへんよく効く。
        目くばせ         | 目         | くばせ   | -          | -   | 4  | Self     | MikiriState | -               | 3 | 来る、と知っている目で、来る前にかわす。
        赤糸の五月雨     | 赤糸の     | 五月雨   | Totsu      | B   | 8  | Side     | -          | -               | 2 | 一本の糸で、雨つぶの数だけ縫いとめる。
        ばらの棘         | ばらの     | 棘       | Totsu      | B   | 10 | Single   | Miryou     | Human           | 1 | きれいなものに手をのばすと、こうなる。
        裁ち切り         | 裁ち       | 切り     | Totsu,Zan  | A   | 12 | Single   | Ai-        | Plant           | 1 | 型紙はない。敵の輪郭が、そのまま切り取り線。
        千針             | 千         | 針       | Totsu,You  | S   | 15 | All      | Mahi       | Youma           | 2 | 千人が一針ずつ。願いは、束になると刺さる。
        染め糸通し       | 染め糸     | 通し     | Totsu,Inn  | C   | 6  | Single   | Doku+      | Reptiles        | 1 | 糸の色が、傷口からしみていく。落ちない染めが、工房の自慢。
        行間読み         | 行間       | 読み     | -          | -   | 4  | Self     | MikiriState | -               | 3 | 書かれなかった一行に、次のひと太刀がある。
        """,
        // 槍
        """
        ひと突き         | ひと       | 突き     | Totsu      | E   | 0  | Single   | -          | -               | 1 | 長い得物の、いちばん正直な使い方。
        しつけ縫い       | しつけ     | 縫い     | Totsu      | D   | 3  | Single   | Subayasa-  | -               | 1 | 仮止めなので、あとで動いてもかまいません。動けたら。
        浮き見           | 浮き       | 見切り   | Totsu      | C   | 5  | Single   | -          | Fish            | 1 | 水面が一度沈むのを、息を止めて待っていた。
        縦縞             | 縦         | 縞       | Totsu      | C   | 6  | Vertical | -          | -               | 2 | まっすぐ二度。反物なら一反、敵なら一列。
        風穴             | 風の       | 穴       | Totsu      | C   | 7  | Single   | Tairyoku-  | WindSpirit      | 1 | 通りのよい家は長持ちする。通りすぎた敵は、そうでもない。
        三日月すくい     | 三日月     | すくい   | Totsu,Inn  | B   | 8  | Single   | Nemuri     | Aquatic         | 1 | 空の舟を穂先にのせて、そっと向こう岸へ。
        波がえし         | 波         | 返し     | Totsu,Rei  | B   | 9  | Side     | -          | FireSpirit      | 2 | 上から来る波は、下から返す。
        ほころび止め     | ほころび   | 止め     | Totsu,You  | A   | 11 | Single   | AttackChange | -               | 1 | 夜のやぶれ目に一針。自分の心にも、一針。
        暁の一本道       | 暁の       | 一本道   | Totsu,You  | A   | 13 | Vertical | -          | Undead          | 2 | 穂先が通ったあとだけ、ひと足先に朝になる。
        天地縫合         | 天地       | 縫合     | Totsu,Rai  | SS  | 18 | Single   | Sutan+     | Giant           | 1 | 空と地面を、敵ごと縫いあわせる。ほどき方は、まだない。
        返し縫い         | 返し       | 縫い     | Totsu      | C   | 7  | Single   | Tairyoku-  | WindSpirit      | 1 | ひと針戻って、ふた針進む。敵だけが、戻れない。
        """,
        // 弓
        """
        ひゅん           | ひゅん     | ひゅん   | Totsu      | E   | 0  | Single   | -          | -               | 1 | 風に「おつかい」を頼むような一本。
        かぶら矢         | かぶら     | 矢       | Totsu      | D   | 3  | Single   | -          | Bird            | 1 | 音が先に着いて、「来たよ」と言う。
        凧糸引き         | 凧糸       | 引き     | Totsu      | C   | 5  | Single   | Subayasa-  | -               | 1 | 矢のうしろに糸が一本。逃げたぶんだけ、引っぱられる。
        つむじの的       | つむじの   | 的       | Totsu      | C   | 6  | Side     | -          | Float           | 2 | 的のほうが回るなら、どこを狙ってもまん中だ。
        やまなり         | やま       | やまなり | Totsu      | C   | 6  | Single   | -          | Giant           | 1 | 空にいちど相談してから、まっすぐ落ちてくる。
        眠り草の羽       | 眠り草の   | 羽       | Totsu      | C   | 7  | Single   | Nemuri+    | Beast           | 1 | 羽根に仕込んだ花粉が、夢の続きを見せる。
        夕立三十本       | 夕立       | 三十本   | Totsu,Rei  | B   | 10 | All      | -          | FireSpirit      | 2 | 傘を忘れた日にかぎって、よく当たる。
        帰り風           | 帰り       | 風       | Totsu      | A   | 11 | Single   | Seishin-   | Machine         | 1 | 外れた、と思わせておいて、背中から。
        鯨の骨           | 鯨の       | 骨       | Totsu,Inn  | A   | 14 | Vertical | -          | Aquatic         | 2 | 海の重さで張った弓が、海の長さだけ貫く。
        風の約束         | 風の       | 約束     | Totsu,You  | S   | 16 | All      | Kurayami   | Youma           | 2 | 「かならず帰る」。町じゅうの風車が、矢になって飛ぶ。
        机上の一本       | 机上の     | 一本     | Totsu      | C   | 6  | Single   | -          | Giant           | 1 | 計算どおりに飛ぶ。外れたら、的のほうが計算ちがい。
        """,
        // 杖
        """
        ぽかり           | ぽかり     | ぽかり   | Da         | E   | 0  | Single   | -          | -               | 1 | 杖は転ばぬ先につくもの。転ばせる先にも、つくもの。
        しおり挟み       | しおり     | 挟み     | Da         | D   | 3  | Single   | Subayasa-  | -               | 1 | 今日はここまで。続きを読むまで、待っていなさい。
        折り目           | 折り       | 目       | Da         | C   | 5  | Single   | Tairyoku-  | Float           | 1 | 一度ついた折り目は、どうしても弱くなる。
        行灯まわし       | 行灯       | まわし   | Da,Netsu   | C   | 6  | Side     | -          | Insect          | 2 | 光の輪がひとまわり。影は、ふたまわり。
        居眠り指南       | 居眠り     | 指南     | Da         | C   | 6  | Single   | Nemuri+    | Human           | 1 | ありがたい話が長引くほど、よく効く。
        墨いっぱい       | 墨         | いっぱい | Da,Inn     | C   | 7  | Single   | Kurayami+  | Bird            | 1 | こぼれた墨は、読まれたくない字から先に隠す。
        星ならべ         | 星         | ならべ   | Da,You     | B   | 9  | All      | -          | Undead          | 2 | 空いているところに、ひとつずつ。落ちるのは、まとめて。
        綴じ紐           | 綴じ       | 紐       | Da         | B   | 10 | Single   | Mahi+      | Youma           | 1 | ばらばらの話は、背中で一冊になる。
        書き損じ         | 書き       | 損じ     | Da,Inn     | A   | 12 | Single   | Chiryoku-  | Giant           | 1 | 丸めて、捨てる。それが敵でも、同じこと。
        天の川ほどき     | 天の川     | ほどき   | Da,You     | S   | 16 | All      | Ai-        | -               | 2 | 大きく折った夜を、そっとひらく。星が多すぎて、よけられない。
        """,
    ];
}
