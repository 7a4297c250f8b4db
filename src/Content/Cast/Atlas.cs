using Orvane.Model.Master;

namespace Orvane.Content.Cast;

/// <summary>A place of the world: everything that its pictures, its symbol on the map and its texts are made from.</summary>
/// <param name="Area">The id of its area, or of a room.</param>
/// <param name="Look">The place as the painter sees it: battlefield, banner and quest background share it.</param>
/// <param name="Landmark">What stands for it on the map.</param>
/// <param name="Text">Shown beside the landmark.</param>
public sealed record Place(int Area, string Name, QuestCategory Category, int X, int Y, string Look, string Landmark, string Text)
{
    /// <summary>The place whose scenery its battles use; its own when 0.</summary>
    public int SceneryOf { get; init; }

    /// <summary>The area whose own picture is this place's battlefield.</summary>
    public int Stage => HasOwnScenery ? Area : SceneryOf;

    /// <summary>The bundle number of the battlefield.</summary>
    public int Scenery => 700000000 + (Stage - 100) * 10;

    public bool HasOwnScenery => SceneryOf == 0;
}

/// <summary>
/// Where the travelling theatre plays. Each place is the world of a play whose last page was cut away.
/// The battlefield 700000010 is the theatre's own stage.
/// </summary>
public static class Atlas
{
    public static readonly Place[] Places =
    [
        // first chapter: the torn curtain
        new(101, "紙の大劇場", QuestCategory.Main, 0, 0,
            "The stage itself by night: crimson curtain with a long tear, footlights like candles, rows of empty seats, ropes and painted clouds above.",
            "A round theatre of red and cream paper with a gold roof and many little flags.", "旅する劇場の本拠地。緞帳に、ひとすじの裂け目がある。"),
        new(102, "風車町", QuestCategory.Main, 6, 3,
            "A hillside of windmills whose sails stand still, washing that hangs straight down, golden barley, kites asleep on the roofs.",
            "One great windmill with sails of patched cloth.", "風が家出した町。いちばん古い風車だけが、まだ待っている。"),
        new(103, "暁の針子通り", QuestCategory.Main, 12, 1,
            "A steep street of tailors before sunrise: bolts of cloth as staircases, giant spools, a red thread across the sky that holds the dawn.",
            "A giant spool with a needle stuck into a piece of orange sky.", "夜のほころびを縫う職人の通り。朝は、ここから配られる。"),
        new(104, "千の提灯社", QuestCategory.Main, 17, 5,
            "A shrine on a lake of dark ink, a thousand lanterns on strings and on the water, a red gate, a drum.",
            "A red gate hung with lanterns.", "迷った魂が灯りになって集まる社。数は、いつも千ちょうど。"),
        // second chapter: the tour upside down
        new(105, "逆さまの海", QuestCategory.Main, 22, 9,
            "The sea hangs above the roofs; ships sail keel to the chimneys, rain falls upwards, fishermen dive from balconies into the sky.",
            "A ship sailing upside down on a cloud of water.", "海が天井にある港。落としものは、空で見つかる。"),
        new(106, "獣たちの法廷", QuestCategory.Main, 16, 12,
            "A clearing as a courtroom: benches grown from roots, mushroom lamps, files of leaves, the judge's seat in a hollow oak.",
            "An oak with a judge's bench and a pair of scales.", "獣が人を訴える森。傍聴席は、切りかぶ三十二。"),
        new(107, "硝子の砂漠", QuestCategory.Main, 10, 10,
            "Dunes of coloured glass under a huge moon, caravans seen double in the ground, a broken dance floor in the middle.",
            "A dune of turquoise glass with the moon in it.", "一夜で溶けて、一夜で固まった砂漠。歩くと、昨日が鳴る。"),
        new(108, "雪鳴りの塔", QuestCategory.Main, 4, 13,
            "A bell tower above the clouds, snow falling in rings of sound, frozen letters hanging like icicles from its stairs.",
            "A slim tower with a great bell, rings of snow around it.", "鐘がやむと、雪が降り方を忘れる。だから、やまない。"),
        // third chapter: the blank finale
        new(109, "星を拾う鉄道", QuestCategory.Main, 9, 18,
            "A night railway bridge among the clouds, signal lamps, fallen stars in baskets, a steam engine with a brass face waiting.",
            "A steam engine on a curve of rails that ends in the sky.", "落ちた星の忘れもの列車。切符は、いつかの願いごと。"),
        new(110, "錆びた王冠の国", QuestCategory.Main, 15, 20,
            "A rust-red castle with empty thrones in every hall, banners eaten by moths, a gate that leads nowhere with flowers behind it.",
            "A castle under a tilted, rusty crown.", "王のいない王国。玉座だけが増えていく。"),
        new(111, "月蝕歌劇場", QuestCategory.Main, 21, 17,
            "An opera house carved in black paper, boxes full of paper moons, a ring of fire over the stage, music stands without players.",
            "A black dome under a ring of light.", "月のいない晩だけ幕があく。歌うのは、月をかくした本人。"),
        new(112, "幕間", QuestCategory.Main, 26, 21,
            "Nothing but white paper: half-drawn doors, dotted cutting lines, props that float, one pencil as tall as a tower.",
            "A blank sheet standing upright, one corner folded.", "場面と場面のあいだ。まだ、だれも書いていない場所。"),
        // guest plays
        new(201, "からくり横丁夜祭り", QuestCategory.Event, 27, 3,
            "A narrow alley of clockwork shops at night, puppets behind the counters, paper wheels turning, strings of bulbs, a steam cart that sells sweets.",
            "A puppet with a fan on a stall of gears.", "人形が人をもてなす夜の横丁。ねじは、ご持参ください。"),
        new(202, "胡蝶の処方箋", QuestCategory.Event, 31, 7,
            "A pharmacy inside a dream: shelves up to the clouds, bottles with butterflies, prescriptions falling like petals.",
            "A green bottle with a butterfly as its cork.", "夢の病に効く薬局。閉店時間は、目がさめるまで。"),
        new(203, "竜の大洗濯", QuestCategory.Event, 30, 12,
            "A river full of foam, dragons on washing lines from mountain to mountain, giant soap, rainbows.",
            "A small white dragon pegged to a line.", "竜を一匹ずつ洗う川。びしょぬれでお越しください。"),
        new(204, "茨姫の逆襲", QuestCategory.Event, 32, 17,
            "A castle overgrown with thorns and roses, beds stacked like towers, an alarm clock as its gate.",
            "A tower of beds grown through by roses.", "起こした者から順に、請求書が届く城。") { SceneryOf = 110 },
        new(205, "流れ星の臨時停車", QuestCategory.Event, 20, 24, "", "A platform with one lamp and a falling star.",
            "一週間だけ汽車のとまる駅。ホームで待つのは、たぶん星。") { SceneryOf = 109 },
        // plays for every day
        new(301, "早朝稽古場", QuestCategory.Daily, -5, 4, "", "A practice dummy with a headband.", "毎日あいている稽古場。かかしは、もう起きている。") { SceneryOf = 101 },
        new(302, "裏方の宝箱", QuestCategory.Daily, -7, 9, "", "A trunk with too many locks.", "月、水、金にひらく、劇場の底。鍵があれば、いつでも。") { SceneryOf = 103 },
        new(303, "休日の屋台通り", QuestCategory.Daily, -4, 14, "", "A stall with a striped roof.", "土曜と日曜に並ぶ屋台。売りものは、訓練のごはん。") { SceneryOf = 104 },
        new(401, "十番勝負", QuestCategory.BattleFes, -10, 1, "", "A drum on a scaffold.", "十番までの勝ち抜き興行。ごほうびは、週がかわると新しい。") { SceneryOf = 104 },
        new(501, "試しの一幕", QuestCategory.Trial, -12, 6, "", "An empty stool in a spotlight.", "月がかわると、また一の段から。") { SceneryOf = 101 },
        new(601, "奈落めぐり", QuestCategory.Explore, -10, 12, "", "A trapdoor with a ladder.", "舞台の下の、そのまた下。「奈落の入場券」がいる。") { SceneryOf = 111 },
        new(602, "天井うら探険", QuestCategory.Explore, -9, 18, "", "A rope ladder and a lamp.", "綱と滑車と、だれかの秘密基地。") { SceneryOf = 201 },
    ];

    /// <summary>Where the story fights indoors. No area and no symbol on the map belongs to these.</summary>
    public static readonly Place[] Rooms =
    [
        new(192, "風車のなか", QuestCategory.Main, 6, 3,
            "Inside the oldest windmill: a great cogwheel, two millstones, sacks and heaps of flour on the boards.", "", ""),
    ];

    /// <summary>Everywhere that battles have scenery of their own.</summary>
    public static IEnumerable<Place> Stages => Places.Concat(Rooms).Where(place => place.HasOwnScenery);

    /// <summary>The place that lies in the middle of the map, where its camera starts.</summary>
    public static readonly (int X, int Y) Middle = (10, 12);

    public static Place Of(int area) => Array.Find([.. Places, .. Rooms], place => place.Area == area)
        ?? throw new ArgumentException($"There is no place for area {area}.");
}
