using System.Numerics;
using Orvane.UI;

namespace Orvane.Dojo;

// Where everything stands: name and time above, the party on the ground of its place, the rewards below.
partial class ExpeditionStagePane
{
    const string IS_PREPARATION = "isPreparation",
        START_EXPEDITION = "startExpedition";

    public ExpeditionBackground background = null!;
    public Text stageName = null!,
        description = null!;
    public Timer timer = null!;
    public RectTransform[] characterRects = [];
    public Image[] shadows = [];
    public Animator characterAnimator = null!;
    public GameObject duringExpeditionLabel = null!;
    public RewardItems rewardItems = null!;
    public StandardButton characterSelectionButton = null!,
        startButton = null!,
        returnButton = null!;

    internal static GameObject Build() =>
        Screens.Page<ExpeditionStagePane>(p =>
            [
                p.background = ExpeditionBackground.Build(),
                p.BuildParty(),
                Stack.Row(0, Skin.TitleRibbon.Make(p.stageName = Label.Title().Filling(86, 14, 86)).Sized(680, 92)),
                Stack.Row(Theme.Gap, p.duringExpeditionLabel = Tags.Make("遠征中", Theme.Teal, 110, 40).GameObject, p.BuildTime()),
                Stack.Space(),
                Stack.Row(0, p.characterSelectionButton = Buttons.Plain("メンバーを選ぶ").Wide(320)),
                Frame.Panel(
                    Section.Of("手に入るもの", p.rewardItems = RewardItems.Build(600)),
                    p.description = Label.Remark().Wrapping().Centered().High(64)
                ),
                Foot.Of(p.startButton = Buttons.Main("出発"), p.returnButton = Buttons.Plain("すぐに帰還")),
            ]
        );

    Image BuildTime()
    {
        var plate = Amounts.Balance(Skin.Clock, out var time).Wide(180);
        timer = Timer.On(time);
        return plate;
    }

    Animator BuildParty()
    {
        const float APART = 128,
            STRIDE = 3;
        float XOf(int place) => (place - 2) * APART;
        var places = Enumerable.Range(0, DojoConstant.EXPEDITION_CHARACTER_COUNT).ToList();
        characterRects = [.. places.Select(i => Stack.Free("Character").Moved(XOf(i), 74))];
        foreach (var place in characterRects)
            place.LocalScale = new Vector3(1.5f);
        shadows = [.. places.Select(i => Stagecraft.Glow(Theme.PlumDark, 110).High(34).Moved(XOf(i), 6))];
        var party = Stack.Free(
            "Party",
            Stagecraft.Group("Stands", [.. places.Select(i => Skin.StandPlain.Make().Moved(XOf(i), 0))]),
            Stack.Free("Line", [.. shadows, .. characterRects]),
            Stack.Free("Dust", [.. places.Select(i => Sparks.Dust("Step", 16, rate: 4).Moved(XOf(i) + 34, 6))]),
            Stagecraft.Headline("出発！").Moved(0, 230)
        );
        Clip Pose(string name, bool isMarching) =>
            new Clip(name).Alpha("Stands", (0, isMarching ? 0 : 1)).Show("Dust", (0, isMarching)).Alpha("Headline", (0, 0));
        var departs = new Clip("depart")
            .Alpha("Stands", (0.3f, 1), (JUMP_SECONDS, 0))
            .Pop("Headline", 0)
            .Alpha("Headline", (JUMP_SECONDS + 0.2f, 1), (JUMP_SECONDS + 0.5f, 0))
            .Show("Dust", (0, false), (JUMP_SECONDS, true));
        var marches = Pose("march", isMarching: true).MoveX("Line", (0, 0), (STRIDE, -14, Ease.InOutSine), (2 * STRIDE, 0, Ease.InOutSine));
        return characterAnimator = party
            .Loose()
            .Moved(0, -50)
            .Untouchable()
            .Animated(
                new AnimatorModel()
                    .State("March", marches, isLoop: true)
                    .State("Preparation", Pose("prepare", isMarching: false).MoveX("Line", (0, 0)))
                    .State(START_EXPEDITION, departs, next: "March")
                    .Bool(IS_PREPARATION, "Preparation", "March")
            );
    }
}
