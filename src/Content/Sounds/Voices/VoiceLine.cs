namespace Orvane.Content.Sounds;

/// <summary>What one of the four hosts says: the row's id, the text on the screen, and how it is spoken.</summary>
/// <param name="Reading">As it sounds: "わ" for a particle written "は". A comma and a full stop take time.</param>
public sealed record VoiceLine(int Id, string Text, string Reading)
{
    public static readonly VoiceLine[] All =
    [
        new(1, "らっしゃい。火なら、もう起きてるぜ。", "らっしゃい。ひなら、もうおきてるぜ。"),
        new(2, "刃こぼれか？　どれ、見せてみな。", "はこぼれか？どれ、みせてみな。"),
        new(3, "いい鉄はな、叩かれて笑うんだ。", "いいてつわな、たたかれてわらうんだ。"),
        new(4, "あせるな。あせったやつから、焦げる。", "あせるな。あせったやつから、こげる。"),
        new(5, "また来な。つぎは、でかい音で打ってやる。", "またきな。つぎわ、でかいおとでうってやる。"),

        new(11, "よく来た。まずは一礼、それから一歩。", "よくきた。まずわいちれい、それからいっぽ。"),
        new(12, "足が迷うておる。心より先に直せ。", "あしがまようておる。こころよりさきになおせ。"),
        new(13, "腹が減っては、型もくずれる。", "はらがへってわ、かたもくずれる。"),
        new(14, "きのうの自分から、一本とってこい。", "きのおのじぶんから、いっぽんとってこい。"),
        new(15, "うむ。いまの音は、よかった。", "うむ。いまのおとわ、よかった。"),

        new(21, "いらっしゃいませ！　見るだけでも大歓迎ですよ。", "いらっしゃいませ！みるだけでもだいかんげえですよ。"),
        new(22, "きょうの目玉はこちら。ほら、目が合いましたね？", "きょおのめだまわこちら。ほら、めがあいましたね？"),
        new(23, "おまけの紙風船、どの色にします？", "おまけのかみふうせん、どのいろにします？"),
        new(24, "お財布とは、仲よくなさってくださいね。", "おさいふとわ、なかよくなさってくださいね。"),
        new(25, "まいど、ありがとうございます！", "まいど、ありがとおございます！"),

        new(31, "おかえりなさい！　待ってたよ。", "おかえりなさい！まってたよ。"),
        new(32, "きょうの判子、ぺったん！", "きょおのはんこ、ぺったん！"),
        new(33, "つづけて来ると、いいことあるんだよ。", "つづけてくると、いいことあるんだよ。"),
        new(34, "ねえねえ、幕があがるよ！", "ねえねえ、まくがあがるよ！"),
        new(35, "あしたも会おうね。やくそく！", "あしたもあおおね。やくそく！"),
    ];

    internal Speaker Speaker => Speaker.All[Id / 10];

    /// <summary>The cue that speaks it: "dojo_12".</summary>
    public string Cue => $"{Speaker.Name.ToLowerInvariant()}_{Id}";

    /// <summary>The sheet that the cue lies in: "VOICEDojo".</summary>
    public string Sheet => $"VOICE{Speaker.Name}";

    /// <summary>How long the sound is.</summary>
    public int Milliseconds => (int)Math.Round(Speaker.Length(Reading) * 1000);
}
