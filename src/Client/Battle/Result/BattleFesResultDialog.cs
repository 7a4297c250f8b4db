using System.Numerics;
using Orvane.Model.Api;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>The result of a festival, won, lost or given up: how many rounds were cleared, and what they brought.</summary>
[DialogManifest("Battle/BattleFesResultDialog")]
public sealed class BattleFesResultDialog : ResultDialog<BattleFesResultDialog, BattleFesResultDialog.Argument>
{
    public sealed class Argument : ResultArgument
    {
        public required BattleFesResult result;
    }

    const float REWARD_VIEW_INTERVAL = 0.2f;

    public Animator roundParts = null!;
    public BattleFesRound battleFesRound = null!;
    public BattleFesRewardList battleFesRewardList = null!;

    [Template]
    static GameObject BuildTemplate() =>
        Build(
            "勝ち抜き結果",
            _ => default,
            d => d.roundParts = Group(Card("クリアラウンド", 390, d.battleFesRound = BattleFesRound.Build()), top: 300),
            d => d.battleFesRewardList = BattleFesRewardList.Build(WIDTH)
        );

    protected override void DialogPrepare(Argument argument)
    {
        base.DialogPrepare(argument);
        var result = argument.result;
        battleFesRound.Initialize(result.ClearRound, result.NewRecord);
        battleFesRewardList.SetAcquireItems(result.RoundRewards, result.StyleRewards);
        // Rewards, skills and the stamina, against which trying again is checked, have changed on the server.
        playerDataAction.GetPlayerData();
    }

    protected override IEnumerator Play()
    {
        yield return ShowTitle();
        yield return Enter(roundParts);
        yield return WithSound("se_parameter_up_2", battleFesRound.Play());
        yield return Wait.Seconds(REWARD_VIEW_INTERVAL);
        yield return ShowRewards(battleFesRewardList);
        yield return Finish(Arg.result.SendToPresentBox, Arg.result.QuantityOverflow);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                result = new()
                {
                    ClearRound = 7,
                    NewRecord = true,
                    RoundRewards = [],
                },
            }
        );
}

/// <summary>Counts the cleared rounds up on a ring.</summary>
public sealed class BattleFesRound : Component
{
    const string NEW_RECORD = "NewRecord",
        MOVE = "Move";
    const float MAX_ROUND = 10,
        MOVE_INTERVAL = 0.5f;

    public Animator animator = null!;
    public Text roundText = null!;
    public Image gaugeImage = null!;

    int clearRound;
    bool isNewRecord;

    internal static BattleFesRound Build()
    {
        var round = Stack.Free("").Filling().As<BattleFesRound>();
        round.gaugeImage = Skin.RoundButton.Make().Tinted(Theme.Crimson).Filling();
        round.gaugeImage.Mode = ImageMode.Filled;
        round.gaugeImage.FillMethod = FillMethod.Radial360;
        round.gaugeImage.FillOrigin = 2;
        round.animator = round.Animated(
            new AnimatorModel()
                .State("Still", new Clip("Still", 0.1f).Scale("Record", (0, 0)).Scale("Rays", (0, 0)))
                .State(
                    NEW_RECORD,
                    new Clip(NEW_RECORD, 0.6f).Scale("Record", (0, 3), (0.3f, 1, Ease.OutBack)).Turn("Record", (0, -20), (0.3f, 8))
                )
                .State(MOVE, new Clip(MOVE).Scale("Rays", (0, 0), (0.4f, 1, Ease.OutCubic)))
        );
        var seal = Skin.RankSeal.Make(
            round.roundText = BattleLook.Centered(BattleLook.Announcement).Wide(150).At(Pin.Center, 0, 14),
            BattleLook.Centered(Theme.OnDark, $"/ {MAX_ROUND}").At(Pin.Center, 0, -56)
        );
        return round.With(
            Skin.Rays.Make().Tinted(Theme.Gold).Sized(400, 400),
            Skin.RoundButton.Make(round.gaugeImage).Sized(270, 270),
            seal.Sized(200, 200),
            BattleLook
                .Tag("新記録！", Theme.Crimson, Theme.Title with { Size = TextSize.Heading })
                .Sized(180, 60)
                .At(Pin.Center, 200, 96)
                .Named("Record")
        );
    }

    public void Initialize(int clearRound, bool isNewRecord)
    {
        this.clearRound = clearRound;
        this.isNewRecord = isNewRecord;
        Show(0);
    }

    public IEnumerator Play()
    {
        yield return ResultGauge.Run(Show);
        if (isNewRecord)
        {
            animator.SetTrigger(NEW_RECORD);
            yield return animator.Ended();
        }
        roundText.Transform.PunchScale(new Vector3(0.4f), MOVE_INTERVAL, vibrato: 4);
        yield return Wait.Seconds(MOVE_INTERVAL);
        animator.SetTrigger(MOVE);
    }

    void Show(float rate)
    {
        roundText.Value = $"{(int)(rate * clearRound)}";
        gaugeImage.FillAmount = rate * clearRound / MAX_ROUND;
    }
}
