using Orvane.Flux;
using Orvane.UI;
using R3;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>The round counter in the header.</summary>
public sealed class BattleRound : Component
{
    const string ROUND_CHANGE = "RoundChange";

    [Inject]
    BattleStore store = null!;

    public Text current = null!,
        max = null!;

    int round;

    internal static BattleRound Build()
    {
        var counter = Skin.Panel.Make().Sized(108, 82).As<BattleRound>();
        counter.Animated(
            new AnimatorModel()
                .State("Still")
                .State(ROUND_CHANGE, new Clip(ROUND_CHANGE).Scale("Current", (0, 2.2f), (0.4f, 1, Ease.OutBack)))
        );
        return counter.With(
            BattleLook.Centered(Theme.Small with { Color = Theme.InkFaded }, "ラウンド").Sized(90, 24).At(Pin.Top, 0, 7),
            counter.current = BattleLook.Centered(Theme.Proud).Sized(46, 56).At(Pin.Center, -20, -12).Named("Current"),
            counter.max = Label.Of(Theme.Body).Sized(46, 34).At(Pin.Center, 25, -17)
        );
    }

    protected override void OnCreated() => store.Sequence.Subscribe(OnSequence).AddTo(this);

    void OnSequence(Sequence sequence)
    {
        if (sequence is Sequence.LOADED or Sequence.RESTART)
        {
            round = 0;
            current.Value = store.StatusBattle!.Round.ToString();
            max.Value = $"/{store.StatusBattle.FinalRound}";
        }
        // An opening drama or a boss comes before the round's first turn, and is long enough for the last round's number to be noticed.
        else if (sequence == Sequence.READY && store.CurrentRound is { opening_battle_drama: true } or { boss_order: > 0 })
            current.Value = store.StatusBattle!.Round.ToString();
        else if (sequence == Sequence.TURN_UPDATE && round != store.StatusBattle!.Round)
        {
            round = store.StatusBattle.Round;
            current.Value = round.ToString();
            Need<Animator>().SetTrigger(ROUND_CHANGE);
        }
    }
}
