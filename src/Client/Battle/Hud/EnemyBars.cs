/*
 * Shows the enemy a skill is aimed at, on one of two bars. Both take the same target and skill
 * through SetTargetData, and their conditions keep the plain bar for an enemy other than the boss,
 * and the second for the boss or for no target at all. The boss bar also follows the battle:
 * WARNING picks up the boss and starts a watch on its HpRate, changes go through SetGauge, and the
 * end of the round or battle, or an empty gauge, leads to Clear.
 */
using System.Numerics;
using Orvane.Flux;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Names the targeted enemy, with its weaknesses and resistances. The boss has a bar of its own in this place.</summary>
public sealed class BattleDisplayEnemy : Component
{
    public const float WIDTH = 498;

    public Text enemyName = null!;
    public AttributeIcon[] attributes = [];

    internal static BattleDisplayEnemy Build()
    {
        var bar = Skin.DarkPanel.Make().Sized(WIDTH, 104).Hidden().As<BattleDisplayEnemy>();
        return bar.With(bar.enemyName = NameLabel(), AttributeIcon.Row(out bar.attributes).At(Pin.Bottom, 0, 14)).Untouchable();
    }

    internal static Text NameLabel() =>
        Label.Of(Theme.Name with { Size = TextSize.Large, Color = Theme.Cream }).Sized(WIDTH - 48, 40).At(Pin.Top, 0, 7);

    public void SetTargetData(BattleEnemyActor? actor, Skill? skill)
    {
        this.Show(actor != null && actor != BattleCharaManager.I.Boss);
        enemyName.Value = actor?.EnemyData.Name ?? "";
        AttributeIcon.Show(attributes, actor, skill);
    }
}

/// <summary>
/// The boss's name, HP, weaknesses and resistances. What a hit takes stays visible for a moment and fades. The bar gives way while somebody
/// else is aimed at, and leaves with the boss.
/// </summary>
public sealed class BattleDisplayBoss : Component
{
    const float START_X = -560,
        SLIDE_SECONDS = 0.5f,
        GAUGE_SECONDS = 1;

    [Inject]
    BattleStore battleStore = null!;

    public RectTransform bar = null!;
    public Text bossName = null!;
    public AttributeIcon[] attributes = [];

    /// <summary>Its second strip shows what was lost.</summary>
    public Gauge hpGauge = null!;

    /// <summary>
    /// Assigning a new subscription disposes the one before, so at most one boss is watched.
    /// </summary>
    readonly SerialDisposable hpWatch = new();
    BattleEnemyActor? boss;

    internal static BattleDisplayBoss Build()
    {
        var display = Stack.Free("").Sized(BattleDisplayEnemy.WIDTH, 132).Untouchable().As<BattleDisplayBoss>();
        var card = Skin.DarkPanel.Make(
            display.bossName = BattleDisplayEnemy.NameLabel(),
            display.hpGauge = Gauge.Make(Theme.Crimson, BattleDisplayEnemy.WIDTH - 44).At(Pin.Top, 0, 46),
            AttributeIcon.Row(out display.attributes).At(Pin.Bottom, 0, 14)
        );
        return display.With(display.bar = card.Filling().Named("BossBar").Hidden().Rect);
    }

    protected override void OnCreated()
    {
        hpWatch.AddTo(this);
        battleStore.Sequence.Subscribe(OnSequence).AddTo(this);
    }

    void OnSequence(Sequence sequence)
    {
        if (sequence == Sequence.WARNING)
            SlideIn();
        else if (sequence is Sequence.NEXT_ROUND or Sequence.WIN or Sequence.LOSE or Sequence.RETIRE)
            Clear();
    }

    void Clear()
    {
        hpWatch.Disposable = null;
        boss = null;
        bar.Show(false);
    }

    void SlideIn()
    {
        boss = BattleCharaManager.I.Boss;
        if (boss == null)
            return;
        bossName.Value = boss.BaseEnemyData?.name ?? "";
        // Set before the watch starts, so that SetGauge measures the first loss from this boss's
        // own rate and not from what the gauge held before.
        hpGauge.Value = boss.HpRate;
        SetTargetData(null, null);
        bar.KillTweens();
        bar.AnchoredPosition = new Vector2(START_X, 0);
        bar.SlideXTo(0, SLIDE_SECONDS);

        // Watched, so that poison and abilities move the gauge as hits do.
        hpWatch.Disposable = boss.Watch(static boss => boss.HpRate).Subscribe(SetGauge);
    }

    public void SetTargetData(BattleEnemyActor? target, Skill? skill)
    {
        // No target counts as the boss being in view, which is how SlideIn brings the bar up.
        // Without a boss it stays hidden whatever the target.
        bar.Show(boss != null && (target == null || target == boss));
        AttributeIcon.Show(attributes, boss, skill);
    }

    public void SetGauge(float afterRate)
    {
        // Taken before Value is overwritten: a fall from 0.8 to 0.5 leaves a strip of 0.3.
        hpGauge.Gain = hpGauge.Value - afterRate;
        hpGauge.Value = afterRate;
        var damageGauge = hpGauge.gainStrip;
        // A second hit within the second stops the running fade, so the strip starts again from
        // gold.
        damageGauge.KillTweens();
        damageGauge.Color = Theme.Gold;
        damageGauge.FadeTo(0, GAUGE_SECONDS).Eased(Ease.InQuad);
        // The delay leaves the empty gauge in view for half a second before the half-second slide;
        // Clear then ends the watch.
        if (afterRate <= 0)
            bar.SlideXTo(START_X, SLIDE_SECONDS).Eased(Ease.InQuad).Delayed(SLIDE_SECONDS).OnCompleted(Clear);
    }
}
