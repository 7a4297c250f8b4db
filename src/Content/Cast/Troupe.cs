/*
 * Holds the cast as constant data: a list of persons, each built with its guises nested inside,
 * and a second list with the same guises laid out flat. The field initialisers run once, in the
 * order they are written, and the flat list is computed from the persons, so a new person or guise
 * is entered in one place only. Ids tie the data together: a person's id divided by 10000 gives
 * the series, and a guise's id repeats its person's id but for the last two digits. Starters here
 * and the stars in Playbill name guises by those ids as plain numbers, which the compiler can't
 * check against the list.
 */
using Orvane.Model.Master;
using static Orvane.Model.Master.BattleType;
using static Orvane.Model.Master.Gender;
using static Orvane.Model.Master.Rarity;

namespace Orvane.Content.Cast;

/// <summary>
/// The thirty players of the travelling paper theatre. Each steps out of one play of the repertoire (the series)
/// and brings its guises along. Texts, pictures and numbers all start here.
/// </summary>
public static class Troupe
{
    /// <summary>
    /// The five who open the new player's curtain. The last one fights with a great sword, as the star of the first draw does: she
    /// takes that place in the tutorial, and the sword with it.
    /// </summary>
    public static readonly int[] Starters = [210101, 210501, 310601, 220301, 610101];

    /// <summary>
    /// An entry's id must fit its series, since Person computes Series from it: 221700 / 10000 =
    /// 22, and its guise 221711 keeps the leading 2217. Guise numbers may leave gaps, as 221701 and
    /// 221711 do, so don't derive them by counting. Weapon and part belong to the guise, not the
    /// person: 110101 carries Yumi, 110103 Yari. A person with a single guise must spell out "new
    /// Guise(...)", because the compiler would take a lone "new(...)" for the params array itself
    /// and refuse it. When an id changes, change it in Starters and Playbill too.
    /// </summary>
    public static readonly Person[] People =
    [
        // 風車町の約束: a town whose wind stopped, and the children who go to fetch it back
        new(110100, "コダマ", Female, "Promised the last windmill to bring the wind home; cannot stand still.", "あたし。語尾が跳ねる「〜だよっ」。風の音をまねる。",
            "12, small and quick; short moss-green bob blown to one side, goggles on the forehead, patched kite-cloth cape with a long tail of bows.",
            "moss green, apricot, cream, sky teal", "a paper kite with a face, always tied to her wrist",
            new(110101, A, "凧あげの射手", Yumi, Part.Attacker, "Everyday clothes, kite string as bowstring."),
            new(110102, S, "つむじを呼ぶ矢", Yumi, Part.Jammer, "Hair and bows whirl upward, pinwheels as arrowheads."),
            new(110103, Ss, "風待ちの姫巫女", Yari, Part.Supporter, "Festival dress of white windmill sails, spear with a turning pinwheel.")),
        new(110200, "ガンテツ", Male, "Miller who grinds flour with bare arms since the wind died; gentle, stubborn.", "おれ。短く区切る。「…粉が待ってる。」",
            "45, a wall of a man, bald with a walrus moustache white with flour, bare arms, leather apron, sleeves rolled.",
            "flour white, brick, oak brown, mustard", "a millstone on a rope over his shoulder",
            new(110201, A, "石臼かつぎ", Konbou, Part.Defender, "Apron, pestle as long as he is."),
            new(110202, S, "粉雪の大槌", Konbou, Part.Attacker, "A storm of flour, pestle bound with gold rings.")),

        // 千の提灯: every lantern of the festival holds a soul that forgot its way home
        new(120100, "ユズハ", Female, "Keeps the lights of the thousand lanterns; counts them when she is afraid.", "わたくし。ていねい。「灯りは、消えませんから。」",
            "17, slender; long indigo hair swept over one eye, a red camellia, shrine sleeves like lantern paper, glowing hems.",
            "indigo, rose, cream, violet", "a hand lantern whose flame has a small smile",
            new(120101, A, "灯守りの見習い", Tue, Part.Supporter, "Plain white and rose, short staff with one lantern."),
            new(120102, S, "灯守りの巫女", Tue, Part.Supporter, "Three lanterns circle her, dancing sleeves."),
            new(120103, Ss, "千灯かぞえ歌", Tue, Part.Attacker, "A river of lanterns behind her, dress of light, eyes open for once.")),
        new(120200, "アンドン", Male, "A thief who steals only shadows; has lost his own.", "ボク。からかう口調。「おや、足もとが暗いよ？」",
            "20, thin and long-limbed, grey-violet ponytail, paper mask pushed to the side of the head, patched black coat with orange lining.",
            "grey violet, ink, orange, bone", "a folded shadow under his arm like a newspaper",
            new(120201, A, "影ぬすびと", Shouken, Part.Jammer, "Crouching, thin blade, lining flashing."),
            new(120202, S, "行灯返しの銃士", Juu, Part.Attacker, "Two lamp-shaped pistols, the mask worn.")),

        // 硝子の砂漠: a desert melted to glass in one night, and the dancer who caused it
        new(130100, "シャリア", Female, "Danced until the sand melted; now dances to cool it again.", "私。芝居がかった言い切り。「見ていなさい、一歩で夜が明けるわ。」",
            "24, tall, dark brown skin, platinum hair in a high knot with glass drops, veils like coloured panes, bare midriff, ankle bells.",
            "platinum, turquoise, plum, copper", "a glass rose that rings when she lies",
            new(130101, A, "砂走りの舞姫", Ken, Part.Attacker, "Travelling veils, curved blade low."),
            new(130102, Ss, "硝子の月を踏む", Ken, Part.Attacker, "Stands on the reflection of the moon, a blade of clear glass.")),
        new(130200, "ラクダイ", Male, "Caravan merchant who sells water by the word; coward with a good heart.", "わし。商い言葉。「まいど！命は値引きなしじゃ！」",
            "50, round belly, huge striped turban, curled black beard, coat full of pockets, pipe.",
            "black, saffron, crimson stripes, teal", "a folding shop on his back, taller than he",
            new Guise(130201, A, "逃げ足の隊商長", Juu, Part.Supporter, "Blunderbuss and shop.")),

        // 逆さまの海: the sea hangs above the town, ships sail on the ceiling
        new(140100, "ナギサ", Female, "Jumps into the sky to fish; looks for her father's boat.", "うち。潮の言葉。「息、とめときや？」",
            "16, athletic, tanned, short aqua hair with a wet cowlick, diving vest, bare feet, net skirt with shells.",
            "aqua, coral, navy, sand", "a bubble that holds one goldfish",
            new(140101, A, "空もぐりの銛", Yari, Part.Attacker, "Harpoon, knees bent to jump."),
            new(140102, S, "逆潮の突き", Yari, Part.Attacker, "Falling upward, hair like a wave."),
            new(140103, Ss, "天井海の弓取り", Yumi, Part.Attacker, "A bow of whalebone, whales of paper above.")),
        new(140200, "ロクブ", Male, "Old helmsman who steers by the smell of rain; owes money in six ports.", "拙者…いや、わし。忘れっぽい。「はて、どっちが上じゃ。」",
            "68, bent, one closed eye, white braided beard with an anchor, rain cape of straw, wooden leg.",
            "white, deep teal, straw, rust", "a ship's wheel worn as a hat on his back",
            new(140201, A, "雨かぎ舵取り", Ono, Part.Defender, "Boarding axe as a stick."),
            new(140202, S, "六つの港の借金王", Ono, Part.Attacker, "Captain's coat over the straw, anchor axe.")),

        // 雪鳴りの塔: snow that rings like a bell, and a tower that must never fall silent
        new(150100, "ユキワリ", Female, "Rings the great bell alone; sleeps standing.", "ユキ。ぼんやり。「……ごーん。」",
            "14, tiny, white hair in two round buns like snowballs, enormous padded coat, red mittens, sleepy eyes.",
            "snow, pale blue, red, plum", "a bell clapper as big as herself",
            new(150101, A, "ねむり鐘つき", Konbou, Part.Defender, "Leaning asleep on the clapper."),
            new(150102, Ss, "雪鳴りの大鐘", Konbou, Part.Defender, "Awake: the bell behind her like a moon, snow in rings.")),
        new(150200, "ハクレン", Other, "Librarian of frozen letters; reads what people did not say.", "私。静かで正確。「それは、言わなかった言葉ですね。」",
            "ageless, slim, straight silver hair to the knees, half-moon glasses, high white collar, long robe of pages.",
            "silver, ice blue, ink, gold", "letters frozen in icicles, hanging from the sleeves",
            new(150201, A, "氷文の司書", Tue, Part.Jammer, "Staff that is a tall bookmark."),
            new(150202, S, "封を切る針剣", Shouken, Part.Attacker, "Paper knife as rapier, pages flying.")),

        // 暁の針子: the night is torn, someone must sew up the dawn
        new(210100, "ヒヨリ", Female, "Seamstress of the dawn; believes nothing is too torn to mend.", "わたし。明るくまっすぐ。「だいじょうぶ、縫えますよ！」",
            "16, lively; coral-orange side ponytail with a red flower, teal short cape, cream skirt with stitched hems, thimble rings.",
            "coral orange, deep teal, cream, crimson", "a spool of glowing thread that follows her",
            new(210101, A, "ほころび直しの針子", Yari, Part.Attacker, "Needle-spear held like a broom, working apron."),
            new(210102, S, "朝焼けの一針", Yari, Part.Supporter, "Sewing a red line across the sky."),
            new(210103, Ss, "暁を縫う槍", Yari, Part.Attacker, "Dress of sunrise layers, golden needle, thread as wings.")),
        new(210500, "コテツ", Male, "Scissors of the same workshop; cuts first, asks later, cries in secret.", "オレ。勢い。「切れば分かる！」",
            "15, wiry, spiky plum hair with a plaster on the nose, long red scarf, yellow jacket, rolled trousers.",
            "plum, amber yellow, cream, vermilion", "half of a giant pair of scissors in each hand",
            new(210501, A, "つむじ風の双刃", Shouken, Part.Attacker, "Twin scissor blades, running."),
            new(210502, S, "裁ち切り御免", Shouken, Part.Attacker, "In the air, scarf like a slash."),
            new(210503, Ss, "夜を断つ一枚刃", Ken, Part.Attacker, "Both halves joined to one sword, cutting the night open.")),

        // 月蝕歌劇場: an opera that is sung only while the moon is gone
        new(220100, "ノクト", Male, "Tenor without an audience; sings his enemies to sleep, then apologises.", "僕。詩的。「終幕は、静かにいこう。」",
            "27, elegant, long black hair in a ribbon, half black half white tailcoat, white gloves, star freckles.",
            "black, white, midnight blue, silver", "a conductor's stand that folds from his cane",
            new(220101, A, "幕前の独唱者", Ken, Part.Jammer, "Cane sword, a bow to nobody."),
            new(220102, S, "黒白のアリア", Taiken, Part.Attacker, "Sword like a grand piano's lid."),
            new(220103, Ss, "月のない夜想曲", Taiken, Part.Attacker, "Singing under a ring of light, a choir of paper moons.")),
        new(220300, "ゲンサイ", Male, "Folds stars from old scores; pretends to be wise, is.", "ワシ。のんびり。「急ぐと折り目がずれるぞい。」",
            "80, short, beard to the belt, star-point hat, robe of night paper, closed smiling eyes.",
            "white, indigo, pale blue, gold", "folded stars that orbit his hat",
            new(220301, A, "折り星の隠居", Tue, Part.Supporter, "Straw sandals, one star, tea cup."),
            new(220302, S, "折り星の老師", Tue, Part.Attacker, "Robe and hat in full, seven stars."),
            new(220303, Ss, "天の川を折る人", Tue, Part.Attacker, "Eyes open, unfolding the whole milky way.")),
        new(221700, "ミカゲ", Female, "The eclipse herself, tired of being the villain of every performance.", "妾。尊大だが寂しがり。「妾を見よ。…目は、そらすでないぞ。」",
            "looks 19, regal; knee-long black hair with a red inner side, golden ring crown like a corona, layered black kimono open like petals.",
            "black, crimson, gold, plum", "a black sun on a string, carried like a balloon",
            new(221701, A, "舞台裏の月影", Taiken, Part.Defender, "Without crown, in a stagehand's coat, dragging her sword."),
            new(221711, Ss, "月蝕を統べる姫", Taiken, Part.Attacker, "Corona behind her, sword as tall as the moon, petals of night.")),

        // 獣たちの法廷: the animals of the forest sue the humans
        new(230100, "ミミズク", Male, "Judge who has never found anybody guilty; sleeps by day, in court.", "本官。いかめしい。「静粛に！…ほう、続けて。」",
            "55, owl-eared hair tufts, enormous round glasses, feathered judge's robe, small feet.",
            "walnut, cream, bottle green, brass", "scales with a sleeping mouse in one pan",
            new(230101, A, "寝ぼけ判事", Konbou, Part.Defender, "Gavel as club, nightcap."),
            new(230102, S, "木槌の閉廷", Konbou, Part.Attacker, "Gavel falling like a tree.")),
        new(230200, "リコ", Female, "Fox advocate who argues for both sides at once.", "ウチ。早口。「異議あり、ただし自分に！」",
            "18, russet hair with fox ears, two tails of paper strips, short lawyer's jacket, striped stockings, grin with a fang.",
            "russet, cream, petrol, lemon", "a case of objections, printed on cards",
            new Guise(230201, A, "二枚舌の弁護人", Taijutsu, Part.Jammer, "Kicking over a card tower."),
            new(230202, S, "異議ありの回し蹴り", Taijutsu, Part.Attacker, "Spinning, cards as petals.")),
        new(230700, "マタザ", Male, "Cat usher of court and theatre alike; shows new guests to their seats.", "吾輩…ではなく、あっし。「お席はこちらでやんす。」",
            "30, sleek black cat-man, white chin and gloves, usher's red jacket with brass buttons, pillbox hat, long tail.",
            "ink, white, crimson, brass", "a lamp on the tip of his tail",
            new(230701, A, "木戸番の猫", Juu, Part.Supporter, "Ticket punch as a pistol."),
            new(230702, S, "案内役のマタザ", Juu, Part.Supporter, "Bowing, hat in hand, the tail lamp showing the way.")),

        // 錆びた王冠: a kingdom without a king, a crown that nobody dares to polish
        new(310100, "アルジェ", Male, "Prince who ran from his coronation; polite even in flight.", "私。上品。「失礼、王位をお忘れですよ。」",
            "19, fair curls, rust-stained white uniform, one epaulette, sash, too large boots.",
            "honey blond, white, rust, royal blue", "a rusty crown on his belt instead of his head",
            new(310101, A, "逃げた王子", Taiken, Part.Attacker, "Heirloom sword still in its cloth."),
            new(310102, S, "錆落としの一閃", Taiken, Part.Defender, "Rust flakes flying like leaves."),
            new(310103, Ss, "戴冠せざる王", Ken, Part.Supporter, "Kneeling knights of paper, the crown held out to the viewer.")),
        new(310600, "ガライ", Male, "Guards a gate that leads nowhere; nobody ever passed.", "俺。ぶっきらぼう。「通すな、と言われた。」",
            "32, broad, dark skin, cropped ivory hair, blue guard's vest with a gate crest, bandaged forearms, gentle eyes.",
            "ivory, cobalt, sand, orange", "a great key on his back, as long as an oar",
            new(310601, A, "山門の番人", Ono, Part.Defender, "Halberd axe planted, arms crossed."),
            new(310602, S, "開かずの戦斧", Ono, Part.Defender, "Holding the gate shut with his back."),
            new(310603, Ss, "門、ひらく", Ono, Part.Attacker, "The gate open, light behind him, axe of gold.")),

        // 胡蝶の処方箋: a pharmacy that heals dreams, with side effects
        new(320100, "シオリ", Female, "Pharmacist of dreams; tests everything on herself.", "わたし。平坦。「副作用は、笑いです。」",
            "22, mint-green blunt bob, dark rings under half-closed eyes, white coat with butterfly sleeves, many small bottles.",
            "mint, white, lilac, poison green", "a pocket watch full of pills",
            new(320101, A, "夢の調剤師", Shouken, Part.Jammer, "Syringe-thin blade, yawning."),
            new(320102, S, "甘い毒、苦い薬", Shouken, Part.Jammer, "Two bottles poured, butterflies rising.")),
        new(320400, "オボロ", Female, "Moth who fell in love with a stage lamp; dances too near.", "アタシ。うっとり。「熱いの、好き。」",
            "25, ash-blond hair in soft antennae, moth wings as a cloak with eye patterns, barefoot, powder on the cheeks.",
            "ash, dusty rose, amber, brown violet", "a stage lamp she talks to",
            new(320401, A, "灯に舞う蛾", Taijutsu, Part.Jammer, "Wings half closed, one toe on the light."),
            new(320402, S, "鱗粉の旋舞", Taijutsu, Part.Supporter, "Powder in spirals, wings open."),
            new(320403, Ss, "身を焦がす大羽", Taijutsu, Part.Attacker, "Wings burning at the rim, smiling.")),

        // 星を拾う鉄道: a night train that collects fallen stars
        new(410100, "テンマ", Male, "Conductor of the star railway; has never been late, once was early.", "わたくし。アナウンス調。「次は、あした。あしたでございます。」",
            "28, navy hair under a conductor's cap, impeccable long coat with star buttons, monocle, white gloves.",
            "navy, petrol, gold, cream", "a ticket for every person he meets",
            new(410101, A, "夜汽車の車掌", Juu, Part.Attacker, "Signal pistol and whistle."),
            new(410102, S, "定刻の一発", Juu, Part.Attacker, "Watch in one hand, steam all around."),
            new(410103, Ss, "銀河終着の号砲", Juu, Part.Attacker, "Train of light bursting through the curtain.")),
        new(410200, "キラリ", Female, "Stoker who feeds the engine with wishes; always hungry.", "キラ。元気。「もっとくべろーっ！」",
            "13, sooty cheeks, wild yellow hair with star clips, oversized overalls, one strap down, huge gloves.",
            "lemon, soot, denim teal, orange", "a coal scuttle full of small stars",
            new(410201, A, "星くべ釜焚き", Ono, Part.Attacker, "Shovel-axe over the shoulder."),
            new(410202, S, "願いごと満載", Ono, Part.Supporter, "Riding the scuttle, shovel of light.")),

        // 茨姫の逆襲: the princess woke by herself, and is angry
        new(510100, "イバラ", Female, "Woke after a hundred years and counts what she is owed.", "わたくし。毒舌。「百年分、お返しいたしますわ。」",
            "18, wine-red ringlets with real roses, armour corset over a nightgown, thorn gauntlets, sharp green eyes.",
            "wine red, ivory, thorn green, rose gold", "an alarm clock on a chain, as a morning star",
            new(510101, A, "寝起きの姫", Ken, Part.Attacker, "Nightgown, pillow under the arm, sword already out."),
            new(510102, S, "百年の請求書", Ken, Part.Attacker, "A bill as long as the stairs."),
            new(510103, Ss, "茨は剣、薔薇は盾", Shouken, Part.Defender, "Throne of thorns, crown of roses, rapier like a stem.")),

        // からくり横丁: an alley where the puppets hire the people
        new(520100, "ゼンマイ", Other, "A doll who hired a human to wind her up; learns to be idle.", "当機。事務的。「ねじは、あと三回です。」",
            "a wooden doll of a child's size, visible joints, straight black bob, one painted eye, festival coat with gear pattern, key in the back.",
            "lacquer black, vermilion, bamboo, brass", "her own winding key, held out to others",
            new(520101, A, "巻かれたがりの人形", Taijutsu, Part.Defender, "Sitting, key held out."),
            new(520102, S, "歯車三段突き", Taijutsu, Part.Attacker, "Arms unfolding to six."),
            new(520103, Ss, "からくり千手舞", Taijutsu, Part.Attacker, "A fan of golden arms, the other eye opens.")),
        new(520200, "モンザ", Male, "Inventor of things that work once.", "吾輩。大発明家気取り。「理論上は飛ぶ！」",
            "40, wild ginger side hair, bald top, three pairs of spectacles, burnt yellow work coat, tool belt.",
            "ginger, soot yellow, moss, copper", "a mechanical bird that corrects him",
            new(520201, A, "一度きりの発明家", Yumi, Part.Jammer, "Crossbow with too many springs."),
            new(520202, S, "理論上は百発百中", Yumi, Part.Attacker, "A bow of clockwork, plans flying.")),

        // 竜の大洗濯: a dragon, a river and very much laundry
        new(610100, "リュウコ", Female, "Washes dragons for a living; afraid of nothing but stains.", "あたい。姐御。「ほら、背中向けな！」",
            "26, strong arms, steel-blue topknot with clothes pegs, tied-up sleeves, wet apron, wooden clogs.",
            "steel blue, white, peach, jade", "a washing line with small dragons pegged to it",
            new(610101, A, "竜の洗濯人", Taiken, Part.Attacker, "Washing paddle as great sword, foam."),
            new(610102, S, "しみ抜き大上段", Taiken, Part.Defender, "Foam like a wave."),
            new(610103, Ss, "白竜を干す日", Ono, Part.Attacker, "A clean dragon across the whole sky, pegs of gold.")),
        new(610200, "アワマル", Male, "The smallest dragon, hatched in soap; blows bubbles, not fire.", "ぼくちん。甘えん坊。「ぷくー。」",
            "a dragon child, round, pearl scales, tiny wings, towel as a cape, bubble on the snout.",
            "pearl, pink, jade, soap blue", "a rubber duck of paper",
            new Guise(610201, A, "泡吹き仔竜", Konbou, Part.Supporter, "Holding a back brush like a club.")),

        // 幕間の支配人: what happens between the acts, when nobody looks
        new(710400, "クロコ", Other, "The stagehand nobody sees; keeps the whole theatre moving, wants one line of their own.", "（筆談のように短く）「…次の場、三歩右。」",
            "slight, wholly in black with a face veil, one lock of pink hair escaping, white gloves, props hanging from the belt.",
            "black, charcoal, pink, white", "a small curtain on a stick, to vanish behind",
            new(710401, A, "見えない黒子", Ken, Part.Supporter, "Holding up the curtain on a stick, a sword for someone else under the arm."),
            new(710402, Ss, "ひとことだけの主役", Yumi, Part.Attacker, "Veil lifted in the spotlight, bow strung with the curtain cord.")),
    ];

    /// <summary>
    /// Must stay below People: static fields are initialised from top to bottom, and above it
    /// People would still be null, so SelectMany would throw and the whole class would fail to
    /// load. The order is that of the persons, then of the guises within each: 110101, 110102,
    /// 110103, 110201 and so on. The elements are the very Guise objects that the persons hold, not
    /// copies. As a guise has no reference to its person, code that starts from this list must find
    /// the person by id or by searching People.
    /// </summary>
    public static readonly Guise[] Guises = [.. People.SelectMany(person => person.Guises)];
}
