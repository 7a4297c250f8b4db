namespace Orvane.Content.Rows;

/// <summary>The spells of the six kinds, in the columns of the weapons' techniques, and what only enemies can do.</summary>
static class JutsuTexts
{
    /// <summary>Styles of rarity A, S and SS take the first, third and fifth spell. Water and light heal there, so every supporter can.</summary>
    public static readonly string[] ByKind =
    [
        // 火術
        """
        ろうそく談義     | ろうそく   | 談義     | Netsu      | D   | 4  | Single   | -          | Plant           | 1 | 小さな火がひとつ、敵の耳もとで長話をはじめる。
        焼き栗           | 焼き       | 栗       | Netsu,Da   | C   | 6  | Single   | Sutan      | Insect          | 1 | はぜる。思ったより、ずっと遠くまではぜる。
        夕焼け小焼け     | 夕焼け     | 小焼け   | Netsu      | C   | 8  | All      | -          | -               | 2 | 空が赤くなったら帰る時間。帰らない子から焦げていく。
        かまどの女神     | かまどの   | 女神     | Netsu      | B   | 9  | Single   | Wanryoku-  | Bone            | 1 | 台所でいちばんこわいのは、火ではなくて火の持ち主。
        恋文焼き         | 恋文       | 焼き     | Netsu,Inn  | B   | 10 | Single   | Kyousenshi | Human           | 1 | 燃やしたはずの言葉が、いつまでも熱い。
        火の鳥の衣がえ   | 火の鳥の   | 衣がえ   | Netsu      | A   | 14 | All      | -          | Undead          | 2 | 脱いだ羽が一面に降る。踏むと、もう一度燃える。
        太陽の楽屋       | 太陽の     | 楽屋     | Netsu,You  | SS  | 19 | All      | Tairyoku-  | Youma           | 2 | 戸を開けてはいけない。出番まえの太陽は、まだ化粧をしていない。
        """,
        // 水術
        """
        湯治             | 湯         | 治       | -          | D   | 5  | Ally     | -          | -               | 4 | 肩までつかって十数えれば、たいていの傷は昔話になる。
        雨だれ           | 雨         | つぶ     | Rei        | D   | 4  | Single   | -          | FireSpirit      | 1 | ぽつん。同じところに、一年ぶんをまとめて。
        打ち水           | 打ち       | 水       | -          | C   | 9  | Allies   | -          | -               | 2 | 夕方の通りに、涼しい道が一本できる。
        金魚すくい       | 金魚       | すくい   | Rei        | C   | 6  | Single   | Subayasa-  | Insect          | 1 | 薄い紙の輪で、相手の元気だけをすくいとる。
        千波の産湯       | 千波の     | 産湯     | -          | B   | 14 | Allies   | AllNegativeRelease | -               | 2 | 生まれた日の水は、どんな毒も、まだ知らない。
        氷の文           | 氷の       | 便り     | Rei        | A   | 12 | Single   | Sekika     | Reptiles        | 1 | 言えなかったことほど、よく凍る。
        逆さ海のしずく   | 逆さ海の   | しずく   | Rei,Inn    | B   | 9  | Single   | Konran     | Bird            | 1 | 天井から海が一滴。上と下が、わからなくなる。
        """,
        // 土術
        """
        泥だんご         | 泥         | だんご   | Da         | D   | 4  | Single   | Kurayami   | -               | 1 | 三日みがいたものほど、よく飛び、よく当たる。
        石けり           | 石         | けり     | Da         | C   | 5  | Single   | -          | Insect          | 1 | けった石が家までついてくるように、敵のところまでついていく。
        築山             | 築         | 山       | -          | -   | 6  | Allies   | Tairyoku+  | -               | 2 | 庭にひとつ山があると、人は安心して背中を向けられる。
        蟻の大行列       | 蟻の       | 行列     | Da         | B   | 9  | Single   | Kiyousa-   | Plant           | 1 | 敵の足もとを、少しずつ、よそへ運んでしまう。
        埴輪の留守番     | 埴輪の     | 留守番   | -          | -   | 8  | Ally     | Brace      | -               | 4 | 倒れそうになったら、代わりに土の人形が割れてくれる。
        地層めくり       | 地層       | めくり   | Da         | A   | 13 | Single   | Sutan+     | Machine         | 1 | 一枚めくると氷の時代、もう一枚で恐竜が怒っている。
        山の引っ越し     | 山の       | 引っ越し | Da,Netsu   | S   | 17 | Single   | Kizetsu    | Giant           | 1 | 荷物が多い。通り道にいるほうが悪い。
        """,
        // 風術
        """
        すきま風         | すきま     | 風       | Rai        | D   | 4  | Single   | -          | Bird            | 1 | どこから来たのかわからない。首すじだけが知っている。
        静電気           | 静かな     | 電気     | Rai        | C   | 5  | Single   | Mahi       | Machine         | 1 | 冬の取っ手に集めておいた、ためらいの束。
        追い風           | 追い       | 風       | -          | -   | 6  | Allies   | Subayasa+  | -               | 2 | 背中を押すのは手ではなくて、三日前に忘れた約束。
        風鈴裁き         | 風鈴の     | 裁き     | Rai,Zan    | B   | 9  | Single   | Seishin-   | Aquatic         | 1 | ちりん、と鳴ったら有罪。鳴らなくても有罪。
        凪の口笛         | 凪の       | 口笛     | -          | -   | 8  | Allies   | Kiyousa+   | -               | 2 | 風がやむと、針の穴がよく見える。
        かみなり太鼓     | かみなり   | 太鼓     | Rai        | A   | 13 | Single   | Sutan      | Fish            | 1 | 子どもがへそを隠す。大人も、こっそり隠す。
        台風の目薬       | 台風の     | 目薬     | Rai,Rei    | S   | 16 | Single   | Kurayami+  | Reptiles        | 1 | まん中は静かだと聞いたのに、しみる。たいへん、しみる。
        """,
        // 光術
        """
        灯りのおすそわけ | 灯りの     | おすそわけ | -        | D   | 4  | Ally     | -          | -               | 4 | 分けても減らないものを、ひとつだけ持っている。
        手かげ絵         | 手かげ     | 絵       | You        | D   | 4  | Single   | -          | Undead          | 1 | 光のほうから狐が出てきて、影にかみつく。
        朝の回覧板       | 朝の       | 回覧板   | -          | C   | 9  | Allies   | -          | -               | 2 | おはよう、が一軒ずつ回ってくる。読んだら印を。
        蛍の千秋         | 蛍の       | 夜       | You        | C   | 7  | Single   | Miryou     | Insect          | 1 | 一晩が千年に思える光。見とれた者は、朝まで帰らない。
        拍手喝采         | 拍手       | 喝采     | -          | C   | 9  | Allies   | Wanryoku+  | -               | 2 | だれかが手を打つ。もうだれも、自分を疑わない。
        万灯会           | 万灯       | まつり   | You        | A   | 13 | Single   | Kurayami   | Youma           | 1 | 一万の灯に見つめられて、隠しごとのできる者はいない。
        初日の出待ち     | 初日の     | 出待ち   | You,Netsu  | S   | 17 | Single   | Ai-        | Youma           | 1 | 楽屋口で、全員が白い息。出てきたのは、ほんものの太陽だった。
        """,
        // 闇術
        """
        戸のすきま       | 戸の       | すきま   | Inn        | D   | 4  | Single   | -          | Human           | 1 | 閉めたはずの戸が指一本ぶん開いている。そこから見ている。
        墨ながし         | 墨         | ながし   | Inn        | C   | 6  | Single   | Doku       | Aquatic         | 1 | 水に落ちた一滴が、思い出の形に広がっていく。
        まっくら森       | まっくら   | 森       | Inn        | C   | 8  | All      | Kurayami   | -               | 2 | 木が多いのではない。夜が、林になっている。
        子取りの笛       | 子取りの   | 笛       | Inn        | B   | 9  | Single   | Konran+    | Beast           | 1 | ついていくと楽しい。どこへ行くのかは、笛も知らない。
        影の縫い目       | 影の       | 縫い目   | Inn,Totsu  | B   | 10 | Single   | Mahi+      | Bird            | 1 | 影と足の裏をつなぐ糸を、そこだけ固く結びなおす。
        月のいない夜会   | 月のいない | 夜会     | Inn        | A   | 14 | All      | Nemuri     | Undead          | 2 | 招待状は黒い紙に黒い字。読めた者から眠ってしまう。
        終幕の緞帳       | 終幕の     | 緞帳     | Inn,Rei    | SS  | 19 | All      | Chiryoku-  | Giant           | 2 | おしまい。あらゆる物語が、いちばん嫌う言葉。
        """,
    ];

    /// <summary>What only enemies do: the kind of weapon or spell stands before the usual columns.</summary>
    public const string OfEnemies =
        """
        Taijutsu     | かじる           | かじる     | Da        | E | 0 | Single   | -          | 1 | 歯型が残る。紙なので、よく残る。
        Taijutsu     | ひっかく         | ひっかき   | Da        | E | 0 | Single   | -          | 1 | 爪とぎの続きを、あなたで。
        Taijutsu     | 体あたり         | 体あたり   | Da        | D | 0 | Single   | -          | 1 | 助走は長く、考えは短く。
        Taijutsu     | しっぽ払い       | しっぽ     | Da        | D | 0 | Side     | -          | 2 | ふり向くだけで、うしろの三人が転ぶ。
        Taijutsu     | 巻きつき         | 巻きつき   | Da        | D | 0 | Single   | Mahi       | 1 | 抱きしめるのとの違いは、離してくれるかどうか。
        Taijutsu     | 丸のみのふり     | 丸のみ     | Da        | C | 0 | Single   | Ai-        | 1 | 口を開けるだけ。それで十分こわい。
        Taijutsu     | 大暴れ           | 大暴れ     | Da        | B | 0 | All      | -          | 2 | 舞台装置の見積もりが、また上がる。
        Taijutsu     | 毒のくちづけ     | くちづけ   | Da,Inn    | C | 0 | Single   | Doku+      | 1 | 紅い跡が、少しずつ紫になる。
        Konbou       | 石ころ落とし     | 石ころ     | Da        | D | 0 | Single   | Sutan      | 1 | 上を見て。もっと早く。
        Konbou       | 鬼の金棒         | 金棒       | Da        | C | 0 | Single   | Tairyoku-  | 1 | 鬼に持たせると、やはり似合う。
        Konbou       | がたがた踏み     | 踏み       | Da        | C | 0 | Vertical | -          | 2 | 床板が一枚ずつ起きあがって、文句を言う。
        Ken          | さび刀           | さび刀     | Zan       | D | 0 | Single   | Doku       | 1 | 切れ味のかわりに、恨みをのせてある。
        Ken          | 首なし剣舞       | 剣舞       | Zan       | C | 0 | Side     | -          | 2 | 顔がないぶん、手もとがよく踊る。
        Ken          | 王の見せしめ     | 見せしめ   | Zan,Inn   | B | 0 | All      | Wanryoku-  | 2 | 冠が命じ、剣がしたがい、だれも笑わない。
        Taiken       | 巨人のはさみ     | 大ばさみ   | Zan       | B | 0 | Single   | -          | 1 | 切り取り線の上に立たないこと。
        Taiken       | 夜を裂く爪       | 裂き爪     | Zan,Inn   | A | 0 | Vertical | -          | 2 | 三本の傷から、三とおりの夜がのぞく。
        Ono          | きこりの逆恨み   | 逆恨み     | Zan       | C | 0 | Single   | -          | 1 | 倒した木の数だけ、倒しにくる。
        Ono          | 断頭台ごっこ     | 断頭台     | Zan       | B | 0 | Single   | Kizetsu    | 1 | 遊びだよ、と言うほうは、だいたい遊んでいない。
        Juu          | 豆でっぽう       | 豆         | Totsu     | D | 0 | Single   | -          | 1 | 鬼のほうが投げるとは聞いていない。
        Juu          | 蒸気ふかし       | 蒸気       | Totsu     | C | 0 | Side     | Kurayami   | 2 | しゅうう。めがねの客は、もう何も見えない。
        Juu          | 歯車ばらまき     | 歯車       | Totsu     | C | 0 | All      | -          | 2 | 足りない部品は、拾って返してあげてください。
        Shouken      | 針の雨           | 針         | Totsu     | C | 0 | All      | -          | 2 | 裁縫箱をひっくり返した犯人が、そこにいる。
        Shouken      | 吸い取り管       | 吸い取り   | Totsu     | D | 0 | Single   | Seishin-   | 1 | ちゅう。元気の味がしたそうだ。
        Yari         | とげ鉄砲         | とげ       | Totsu     | D | 0 | Single   | -          | 1 | 草むらのほうから先に手を出した。
        Yari         | つらら落とし     | つらら     | Totsu,Rei | C | 0 | Single   | Subayasa-  | 1 | 軒下で三か月、あなたを待っていた。
        Yari         | 茨の行進         | 茨         | Totsu     | B | 0 | Vertical | Doku       | 2 | 百年ぶんの寝相の悪さが、まとめて押しよせる。
        Yumi         | 羽根とばし       | 羽根       | Totsu     | D | 0 | Single   | -          | 1 | 自慢の一枚を惜しげもなく。あとで拾いにくる。
        Tue          | いたずら書き     | らくがき   | Da        | D | 0 | Single   | Miryoku-   | 1 | 顔に描かれたひげは、戦いが終わるまで落ちない。
        KaJutsu      | 火の粉ためいき   | 火の粉     | Netsu     | D | 0 | Single   | -          | 1 | 昨日より今日、今日より明日、ため息が熱い。
        KaJutsu      | 竜のくしゃみ     | くしゃみ   | Netsu     | B | 0 | All      | -          | 2 | は、は、は……と聞こえたら、伏せること。
        SuiJutsu     | 泥水ごくごく     | 泥水       | Rei       | D | 0 | Single   | Doku       | 1 | 飲むのは向こうで、お腹をこわすのはこちら。
        SuiJutsu     | ぬるま湯         | ぬるま湯   | -         | D | 0 | Ally     | -          | 4 | 敵どうしでも、風呂は仲よく。
        DoJutsu      | 落とし穴         | 落とし穴   | Da        | C | 0 | Single   | Sutan      | 1 | 昨夜のうちに掘って、今朝まで忘れていた。
        DoJutsu      | 石のにらみ       | にらみ     | Da        | C | 0 | Single   | Sekika+    | 1 | 目があったら、今日から庭の置物です。
        FuuJutsu     | びりびり羽音     | 羽音       | Rai       | D | 0 | Single   | Mahi       | 1 | 耳のそばで、いちばん嫌な音。
        FuuJutsu     | 雷さまの寝言     | 寝言       | Rai       | B | 0 | Single   | Sutan      | 1 | 「へそ……へそは……べつばら……」
        YamiJutsu    | 化かし           | 化かし     | Inn       | C | 0 | Single   | Konran     | 1 | 木の葉が一枚、だれかの顔で笑っている。
        YamiJutsu    | 子守りの悪夢     | 悪夢       | Inn       | C | 0 | All      | Nemuri     | 2 | ねんねんころり。ころり、のほうに力が入っている。
        Own          | 影ごっこ         | 影ごっこ   | Inn       | C | 0 | Single   | Miryou     | 1 | つかまえたのは影のほう。本人は、まだ気づいていない。
        Own          | 千秋楽の怪物     | 大団円     | Zan       | A | 0 | All      | Kyousenshi | 2 | ここで主役が倒れる筋書きに、書きかえておいた。
        YamiJutsu    | 夜つぎ           | 夜つぎ     | -         | B | 0 | Ally     | -          | 4 | 破れたそばから縫いあわせる。針を止めないと、夜は明けない。
        SuiJutsu     | 池ゆらし         | 池ゆらし   | Rei       | D | 0 | All      | -          | 2 | 池ごとゆする。ずぶぬれになった者から、目がすわる。
        Taijutsu     | 大技のかまえ     | かまえ     | -         | - | 0 | Self     | AttackChange* | 3 | 息を深く、深く。吸いこんだぶんだけ、次が大きい。
        Taijutsu     | 名乗り           | 名乗り     | -         | - | 0 | Self     | AttackChange** | 3 | 敵ながら、礼儀は知っている。次の技の名を、先に言う。
        FuuJutsu     | 木枯らし         | 木枯らし   | Rai       | B | 0 | All      | -          | 2 | 町じゅうの帽子が、いっせいに空へ帰る。
        SuiJutsu     | 雪おろし         | 雪おろし   | Rei       | D | 0 | All      | -          | 2 | 屋根から、ひと冬ぶん。「下の人、ごめんください」は、雪のあと。
        """;
}
