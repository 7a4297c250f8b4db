namespace Orvane.Content.Rows;

/// <summary>What skills do beside damage and healing, and what abilities bring.</summary>
static class EffectTexts
{
    /// <summary>
    /// Code, value, chance in percent, turns, whom it meets, name, what pops up, its colour, effect when it comes and when it acts, description.
    /// The code is the state's name, with a mark for its strength or for a change of a stat.
    /// An ailment with a plus only comes more often, so it has the plain one's name and description.
    /// </summary>
    public const string OfSkills =
        """
        Doku          | 5   | 35  | 3 | Target | 毒           | 毒！         | B06BE0 | Poison      | Poison     | 順番がひとまわりするたび、じわりとHPが減る。
        Doku+         | 5   | 70  | 3 | Target | 毒           | 毒！！       | 9A4BD6 | Poison      | Poison     | 順番がひとまわりするたび、じわりとHPが減る。
        Kurayami      | 50  | 35  | 3 | Target | 暗闇         | 暗闇！       | 6B5B95 | Darkness    | -          | 技が当たりにくくなる。舞台の明かりが、そこだけ落ちる。
        Kurayami+     | 50  | 70  | 3 | Target | 暗闇         | 暗闇！！     | 55477F | Darkness    | -          | 技が当たりにくくなる。舞台の明かりが、そこだけ落ちる。
        Sutan         | 0   | 30  | 1 | Target | スタン       | スタン！     | F2C14E | StunStars   | -          | そのターンの行動をうしなう。星が三つ、頭のまわりで稽古中。
        Sutan+        | 0   | 60  | 1 | Target | スタン       | スタン！！   | E8A92C | StunStars   | -          | そのターンの行動をうしなう。星が三つ、頭のまわりで稽古中。
        Mahi          | 0   | 25  | 2 | Target | マヒ         | マヒ！       | F4D35E | Paralysis   | -          | しびれて動けない。糸の切れた人形の気持ちがわかる。
        Mahi+         | 0   | 50  | 2 | Target | マヒ         | マヒ！！     | E6BE34 | Paralysis   | -          | しびれて動けない。糸の切れた人形の気持ちがわかる。
        Nemuri        | 0   | 30  | 3 | Target | 眠り         | 眠り！       | 8FB8DE | Sleep       | -          | 眠って動けない。たたかれると目をさます。
        Nemuri+       | 0   | 60  | 3 | Target | 眠り         | 眠り！！     | 6C9CCB | Sleep       | -          | 眠って動けない。たたかれると目をさます。
        Sekika        | 0   | 20  | 3 | Target | 石化         | 石化！       | B5A88F | Stone       | -          | 石になって動けない。そのかわり、受ける傷は浅い。
        Sekika+       | 0   | 40  | 3 | Target | 石化         | 石化！！     | 9C8E74 | Stone       | -          | 石になって動けない。そのかわり、受ける傷は浅い。
        Konran        | 0   | 35  | 3 | Target | 混乱         | 混乱！       | EE8FB4 | Confusion   | -          | 敵も味方もわからなくなる。台本がさかさまらしい。
        Konran+       | 0   | 65  | 3 | Target | 混乱         | 混乱！！     | DF6F9C | Confusion   | -          | 敵も味方もわからなくなる。台本がさかさまらしい。
        Miryou        | 0   | 30  | 2 | Target | 魅了         | 魅了！       | FF7BA9 | Fascination | -          | 見とれて味方をたたいてしまう。恋は、とても危ない。
        Miryou+       | 0   | 55  | 2 | Target | 魅了         | 魅了！！     | F25588 | Fascination | -          | 見とれて味方をたたいてしまう。恋は、とても危ない。
        Kyousenshi    | 50  | 35  | 3 | Target | 狂戦士       | 狂戦士！     | E4572E | Berserker   | -          | 言うことを聞かず、相手の側のだれかを強く打つ。
        Kizetsu       | 0   | 12  | 0 | Target | 気絶         | 気絶！       | FFFFFF | Faint       | -          | その場で幕。次の出番まで、袖でお休みを。
        Ridatsu       | 0   | 100 | 0 | Self   | 離脱         | すたこら     | D9D2C5 | -           | -          | 舞台を降りて、帰ってこない。
        Wanryoku-     | -15 | 80  | 3 | Target | 腕力ダウン   | 腕力↓       | 8AA1C8 | StatusDown  | -          | 腕に力が入らず、打つ技が弱くなる。
        Tairyoku-     | -15 | 80  | 3 | Target | 体力ダウン   | 体力↓       | 7F97C0 | StatusDown  | -          | 踏んばりがきかず、技の傷が深くなる。
        Kiyousa-      | -15 | 80  | 3 | Target | 器用さダウン | 器用さ↓     | 758DB8 | StatusDown  | -          | 指先がもつれて、ねらいが甘くなる。
        Subayasa-     | -15 | 80  | 3 | Target | 素早さダウン | 素早さ↓     | 6B83B0 | StatusDown  | -          | 足が重く、出番がおくれる。
        Chiryoku-     | -15 | 80  | 3 | Target | 知力ダウン   | 知力↓       | 6179A8 | StatusDown  | -          | せりふを忘れ、術が弱くなる。
        Seishin-      | -15 | 80  | 3 | Target | 精神ダウン   | 精神↓       | 576FA0 | StatusDown  | -          | 心がゆらぎ、術の傷が深くなる。
        Ai-           | -15 | 80  | 3 | Target | 愛ダウン     | 愛↓         | 4D6598 | StatusDown  | -          | やさしくする余裕がなくなり、癒やす力が細る。
        Miryoku-      | -15 | 80  | 3 | Target | 魅力ダウン   | 魅力↓       | 435B90 | StatusDown  | -          | なんだか、今日は華がない。
        Wanryoku+     | 20  | 100 | 3 | Target | 腕力アップ   | 腕力↑       | FF9F45 | StatusUp    | -          | 腕が鳴る。打つ技が強くなる。
        Tairyoku+     | 20  | 100 | 3 | Target | 体力アップ   | 体力↑       | F79038 | StatusUp    | -          | 根が生えたように打たれ強くなる。
        Kiyousa+      | 20  | 100 | 3 | Target | 器用さアップ | 器用さ↑     | EF812C | StatusUp    | -          | 針の穴が、門のように大きく見える。
        Subayasa+     | 20  | 100 | 3 | Target | 素早さアップ | 素早さ↑     | E77220 | StatusUp    | -          | 呼ばれる前に、もう舞台にいる。
        Subayasa*     | 20  | 100 | 3 | Self   | 素早さアップ | 素早さ↑     | DF6314 | StatusUp    | -          | 自分の足だけが速くなる。あとのことは、あとで考える。
        GuardState    | 50  | 100 | 1 | Self   | ガード       | ガード       | 9AD1D4 | Stance      | -          | このターン、受ける傷が半分になる。
        DodgeState    | 50  | 100 | 1 | Self   | みかわし     | みかわし     | A9DDD6 | Stance      | -          | このターン、二度に一度は技をよける。
        MikiriState   | 100 | 100 | 1 | Self   | 見切り       | 見切り       | 86C5C9 | Stance      | -          | このターン、最初の技をかならず見切る。
        CounterState  | 100 | 100 | 1 | Self   | カウンター   | カウンター   | 74B9BE | Stance      | -          | このターン、打たれたら打ち返す。
        CounterGuardState | 50 | 100 | 1 | Self | 受けて返す   | ガード返し   | 68ACB2 | Stance      | -          | このターン、傷を半分にして打ち返す。
        CounterDodgeState | 50 | 100 | 1 | Self | よけて返す   | みかわし返し | 5C9FA6 | Stance      | -          | このターン、みかわして、すぐに打ち返す。
        ProtectState  | 100 | 100 | 1 | Self   | かばう       | かばう       | F6E3B4 | Stance      | -          | このターン、仲間ひとりへの技を代わりに受ける。
        ProtectGuardState | 50 | 100 | 1 | Self | 盾になる     | 守りの盾     | EBD49A | Stance      | -          | このターン、仲間ひとりへの技を代わりに受け、傷も半分にする。
        ProtectDodgeState | 50 | 100 | 1 | Self | 身代わり人形 | 身代わり     | E0C580 | Stance      | -          | このターン、仲間ひとりへの技を代わりに受け、できればよける。
        AttackChange  | 20  | 100 | 3 | Self   | 攻撃アップ   | 攻撃↑       | FF6B4A | StatusUp    | -          | しばらくのあいだ、与える傷が大きくなる。
        HpRecovery    | 10  | 100 | 0 | Target | 手当て       | 手当て       | 9BE28A | HealLight   | HealLight  | HPが少し戻る。ばんそうこうは、星の形。
        BpRecovery    | 2   | 100 | 0 | Self   | ひと息       | BP＋         | 7FD1FF | Breath      | -          | 深く息を吸って、BPを取り戻す。
        AllNegativeRelease | 0 | 100 | 0 | Target | 悪い状態が消える | お清め       | FFF4C2 | HealLight   | -          | からだの悪いものが、きれいに流れおちる。
        Brace         | 1   | 100 | 3 | Target | ふんばり     | ふんばり     | FFD27A | Stance      | -          | 倒れるはずの一撃を、一度だけHP1でこらえる。
        AttackChange* | 100 | 100 | 2 | Self   | 大技のかまえ | 大技がくる！ | FF4A3A | StatusUp    | -          | 息を深くためた。次の一手は、名のある大技。
        AttackChange** | 20 | 100 | 2 | Self  | 名乗り       | 大技がくる！ | FF4A3A | StatusUp    | -          | 大技の名を、先に告げた。次の一手が、その大技。
        """;

    /// <summary>Code, when it acts, values of the three grades, name, what it does ({0} is the value).</summary>
    public const string OfAbilities =
        """
        WanryokuChange   | BeforeBattle | 5,8,12   | 力こぶの前口上   | 戦いのはじめに腕を見せびらかす。腕力＋{0}％。
        TairyokuChange   | BeforeBattle | 5,8,12   | 朝ごはん三杯     | よく食べた日は倒れない。体力＋{0}％。
        KiyousaChange    | BeforeBattle | 5,8,12   | 折り鶴の指       | 手のなかで、いつも何かが鶴になる。器用さ＋{0}％。
        SubayasaChange   | BeforeBattle | 5,8,12   | 早替わり         | 着がえながら走る。素早さ＋{0}％。
        ChiryokuChange   | BeforeBattle | 5,8,12   | 台本まるおぼえ   | 他人のせりふまで言える。知力＋{0}％。
        SeishinChange    | BeforeBattle | 5,8,12   | 無言の稽古       | 黙って立つ練習を百日。精神＋{0}％。
        AiChange         | BeforeBattle | 5,8,12   | 楽屋の差し入れ   | だれの好物も忘れない。愛＋{0}％。
        MiryokuChange    | BeforeBattle | 5,8,12   | 一番星の笑顔     | 暗くなるほど目立つ。魅力＋{0}％。
        DokuChange       | BeforeBattle | 20,35,50 | 毒味係           | たいていの毒は一度食べた。毒にかかりにくい（＋{0}）。
        KurayamiChange   | BeforeBattle | 20,35,50 | 夜目             | 停電の日の人気者。暗闇にかかりにくい（＋{0}）。
        SutanChange      | BeforeBattle | 20,35,50 | 石頭             | 打ったほうが痛がる。スタンにかかりにくい（＋{0}）。
        MahiChange       | BeforeBattle | 20,35,50 | 正座名人         | しびれとは長いつきあい。マヒにかかりにくい（＋{0}）。
        NemuriChange     | BeforeBattle | 20,35,50 | 宵っぱり         | 朝が来ても、まだ昨日。眠りにかかりにくい（＋{0}）。
        KonranChange     | BeforeBattle | 20,35,50 | 役に酔わない     | 台本を閉じれば自分に戻る。混乱にかかりにくい（＋{0}）。
        MiryouChange     | BeforeBattle | 20,35,50 | 先約あり         | 心はもう、あげてしまった。魅了にかかりにくい（＋{0}）。
        SokushiInvalid   | BeforeBattle | 1,2,3    | まだ出番がある   | 名前を呼ばれるまで倒れない。気絶の技がきかない。
        Brace            | BeforeBattle | 1,5,10   | せりふの途中     | 言い終わるまで幕は下りない。一度だけHP{0}でこらえる。
        Hate             | BeforeRound  | 3,4,5    | ひときわ大きな影 | 敵の目をひとりじめにする。敵に{0}倍ねらわれやすい。
        WanryokuChange   | BeforeRound  | 6,10,15  | 幕ごとの気合い   | 場面が変わるたび、もう一度主役になる。腕力＋{0}％。
        SubayasaChange   | BeforeRound  | 6,10,15  | 袖からの助走     | 出てきたときには、もう速い。素早さ＋{0}％。
        SeishinChange    | BeforeTurn   | 4,6,9    | 深呼吸           | 順番がくるたびに肩を落とす、良い意味で。精神＋{0}％。
        TairyokuChange   | BeforeTurn   | 4,6,9    | 根を張る足袋     | 根が生えたら、押しても動かない。体力＋{0}％。
        HpRecovery       | BeforeTurn   | 2,4,6    | ぬくぬく腹巻き   | おなかを冷やさない者は長生き。毎ターンHPが{0}％戻る。
        AttackChange     | BeforeHit    | 5,8,12   | 見得の切りどころ | いちばん良い角度で当てる。与える傷＋{0}％。
        GuardState       | BeforeTurn   | 10,15,20 | 厚紙の胸当て     | 折りたためる勇気。{0}％の見込みで守りの構え。
        DodgeState       | BeforeTurn   | 10,15,20 | ひらひら         | 風のほうに聞いてください。{0}％の見込みでみかわしの構え。
        CounterState     | BeforeTurn   | 10,15,20 | 返歌             | 詠まれたら、詠みかえす。{0}％の見込みで打ち返しの構え。
        BpRecovery       | AfterSkill   | 1,2,3    | 拍手が燃料       | 技が決まると、おなかの底が温まる。BP＋{0}。
        HpRecovery       | AfterSkill   | 3,5,8    | 終わりよければ   | 技のあとは笑って息をつく。HPが{0}％戻る。
        AllNegativeRelease | AfterSkill | 30,50,80 | 水に流す         | さっきのことは、もう忘れた。{0}％の見込みで悪い状態が消える。
        """;
}
