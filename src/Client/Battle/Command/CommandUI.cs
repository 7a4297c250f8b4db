/*
 * Shows the ally that is choosing a command: Open takes an actor and passes its values to the
 * name, status, skill and effect panels. A status panel shows a number at once or, when something
 * was recovered, plays the gain first and then counts up. Only BP is opened with a gain, and once
 * a turn for each member, which CommandUI remembers until TURN_UPDATE.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.UI;
using R3;
using static Orvane.Battle.BattleConstant;
using IEnumerator = System.Collections.IEnumerator;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>The command panel: the current commander's name, HP, LP, BP and skills.</summary>
public sealed class CommandUI : Component
{
    public const float HEIGHT = 486;

    [Inject]
    BattleStore store = null!;

    public NamePanel namePanel = null!;
    public StatusPanel hpPanel = null!,
        lpPanel = null!,
        bpPanel = null!;
    public SkillPanel skillPanel = null!;
    public BuffIconPanel buffPanel = null!;

    /// <summary>The members whose BP recovery has been shown in this turn.</summary>
    readonly HashSet<int> BPAnim = [];

    internal static CommandUI Build()
    {
        var panel = BattleLook.Cloth("", Theme.Plum).Sized(720, HEIGHT).As<CommandUI>();
        var figures = Stack.Column(
            2,
            panel.hpPanel = StatusPanel.Build("HP", Theme.Gain),
            panel.lpPanel = StatusPanel.Build("LP", Theme.Teal),
            panel.bpPanel = StatusPanel.Build("BP", Theme.Crimson)
        );
        // Built before the buttons, because the back button needs its scroll view to notice a
        // drag.
        panel.skillPanel = SkillPanel.Build();
        var buttons = Stack.Column(8, CommandPrevButton.Build(panel.skillPanel.scroll), AllOverDrive.Build(), BattleStartButton.Build());
        return panel.With(
            BattleLook.Hem(1, 6),
            panel.namePanel = NamePanel.Build().At(Pin.Top, 0, 14),
            figures.Wide(196).At(Pin.TopRight, 130, 16),
            panel.skillPanel.At(Pin.TopLeft, 10, 134),
            buttons.Wide(168).At(Pin.TopRight, 12, 136),
            panel.buffPanel = BuffIconPanel.Build().At(Pin.BottomRight, 14, 18)
        );
    }

    /// <summary>
    /// Without this, a member that has been opened once would never show its BP recovery again in
    /// later turns.
    /// </summary>
    protected override void OnCreated() =>
        store.Sequence.Where(sequence => sequence == Sequence.TURN_UPDATE).Subscribe(_ => BPAnim.Clear()).AddTo(this);

    /// <summary>
    /// Can run several times in a turn for the same actor, since going back opens it again. All
    /// values are set anew each time, so nothing of the ally shown before remains.
    /// </summary>
    public void Open(BattleCharacterActor actor)
    {
        var ally = actor.AllyData;
        namePanel.Set(actor);
        hpPanel.Set(ally.Hp, ally.MaxHp, isLow: actor.IsDying);
        lpPanel.Set(ally.Lp, ally.MaxLp, isLow: ally.Lp == 1);

        // Counted up to what the server has: an ally that got no command in the last turn has recovered nothing.
        bool recovers = BPAnim.Add(actor.MemberID) && actor.PrevBpNumber >= 0 && actor.PrevBpNumber < ally.Bp;
        // With 3 BP before and 5 now, the panel shows 3 with "+2" and then 5. The member is marked
        // at its first opening even if nothing was recovered, so coming back to it shows the plain
        // value. A negative previous value counts as none.
        if (recovers)
            bpPanel.Set(actor.PrevBpNumber, ally.MaxBp, heal: ally.Bp - actor.PrevBpNumber);
        else
            bpPanel.Set(ally.Bp, ally.MaxBp);
        skillPanel.Set(actor);
        buffPanel.Setup(ally);
    }
}

/// <summary>HP, LP or BP of the commander, with what it has recovered.</summary>
public sealed class StatusPanel : Component
{
    const string STILL = "Still",
        HEAL = "Heal",
        UP = "Up";

    public Text now = null!,
        max = null!,
        heal = null!;
    public Animator anim = null!;

    internal static StatusPanel Build(string caption, Color color)
    {
        var panel = Stack.Free("").Sized(196, 34).As<StatusPanel>().Named(caption);
        // The clips find the labels by the names "Heal" and "Now" given below, so the two must
        // change together. No state leads to another by itself: Set triggers STILL or HEAL, and
        // CountUp triggers UP.
        panel.anim = panel.Animated(
            new AnimatorModel()
                .State(STILL, new Clip(STILL, 0.1f).Alpha("Heal", (0, 0)).Scale("Now", (0, 1)))
                .State(
                    HEAL,
                    new Clip(HEAL)
                        .Alpha("Heal", (0, 0), (0.15f, 1), (0.55f, 1), (0.7f, 0))
                        .MoveY("Heal", (0, -8), (0.7f, 4))
                        .Scale("Now", (0, 1))
                )
                .State(UP, new Clip(UP).Scale("Now", (0, 1.5f), (0.25f, 1, Ease.OutBack)))
        );
        var number = Theme.OnPicture with { Size = TextSize.Large };
        return panel.With(
            BattleLook.Tag(caption, color).Sized(42, 28).At(Pin.Left),
            panel.now = Label.Of(number, "", TextAlignment.MiddleRight).Wide(84).At(Pin.Center, -8).Named("Now"),
            panel.max = Label.Of(Theme.Small with { Color = Theme.CreamFaded }).Wide(60).At(Pin.Right, 0, -3),
            panel.heal = Label.Of(Theme.OnPicture with { Color = HEAL_COLOR }).Wide(50).At(Pin.Left, 50).Named("Heal")
        );
    }

    /// <summary>
    /// The number passed as now is the value before the gain. Without a gain it is final, and the
    /// heal label is emptied.
    /// </summary>
    public void Set(int now, int max, int heal = 0, bool isLow = false)
    {
        // A count still running for the ally shown before would otherwise write its number over
        // the new one.
        StopTasks();
        this.now.Value = now.ToString();
        this.now.Color = isLow ? DYING_COLOR : Color.White;
        this.max.Value = $"/{max}";
        this.heal.Value = heal > 0 ? $"+{heal}" : "";
        anim.SetTrigger(heal > 0 ? HEAL : STILL);
        // The result is capped at the maximum: 9 of 10 with a gain of 3 ends at 10.
        if (heal > 0)
            StartTask(CountUp(Math.Min(max, now + heal)));
    }

    /// <summary>
    /// The new number waits until the gain has faded, then appears at one and a half times its size
    /// and shrinks back within a quarter of a second.
    /// </summary>
    IEnumerator CountUp(int healed)
    {
        yield return anim.Ended();
        now.Value = healed.ToString();
        anim.SetTrigger(UP);
    }
}

/// <summary>The first special effects that work on the commander.</summary>
public sealed class BuffIconPanel : Component
{
    public Image[] abnormalStateImage = [];

    internal static BuffIconPanel Build()
    {
        var row = BattleLook.StateIcons(3, 48, TextAlignment.MiddleRight, out var icons);

        var panel = row.As<BuffIconPanel>();
        // The row is built once with a fixed set of icons, and Setup refills these same images for
        // each commander.
        panel.abnormalStateImage = icons;
        return panel;
    }

    public void Setup(Ally ally) => abnormalStateImage.ShowStates(ally.SpecialEffectIds);
}
