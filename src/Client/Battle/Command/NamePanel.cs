/*
 * Shows who is choosing and lets the player switch that ally's overdrive on or off. Cut-in
 * pictures are loaded for all allies when the battle is LOADED and kept by style id. Set draws an
 * actor's present state in one go, binds the button to it and then watches its overdrive state, so
 * that ChangeState animates only what happens afterwards. The watch is replaced with each
 * commander and dropped when the turn runs or the player retires.
 */
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>The commander's picture and name, and the overdrive gauge, which is a button once it is full.</summary>
public sealed class NamePanel : Component
{
    const string OFF = "Off",
        IGNITION = "Ignition",
        READY = "Ready",
        ON = "On";
    const float HEIGHT = 108,
        OFF_SCALE = 0.94f,
        GAUGE_SECONDS = 0.3f;

    static readonly Color filling = new(0.62f, 0.5f, 0.55f, 1);

    [Inject]
    BattleStore store = null!;

    public Text styleName = null!;
    public Image gauge = null!,
        cutinImage = null!;
    public StandardButton overDriveButton = null!;
    public Animator overDriveAnim = null!;

    /// <summary>
    /// By style id. A missing or null entry means that there is no picture to show.
    /// </summary>
    readonly Dictionary<int, Sprite?> spriteList = [];
    /// <summary>
    /// Holds one subscription at a time: assigning another ends the one before, so a former
    /// commander can't move this gauge.
    /// </summary>
    readonly SerialDisposable stateWatch = new();

    public bool IsSpriteLoaded { get; private set; }

    internal static NamePanel Build()
    {
        var panel = Stack.Free("").Sized(696, HEIGHT).As<NamePanel>();
        var picture = Skin.Tag.Make(
            panel.cutinImage = Images.EmptyIcon(0).Filling(4, 4, 4, 4),
            panel.styleName = Label
                .Of(Theme.Title with { Size = TextSize.Large, Outline = Theme.PlumDark, OutlineWidth = 4 }, "", TextAlignment.MiddleRight)
                .Sized(160, 42)
                .At(Pin.BottomRight, 18, 8)
        );
        return panel.With(picture.Tinted(Theme.Gold).Sized(364, HEIGHT).At(Pin.Left), BuildGauge(panel).At(Pin.Center, 294));
    }

    static StandardButton BuildGauge(NamePanel panel)
    {
        panel.gauge = Skin.SliderKnob.Make().Filling(4, 4, 4, 4);
        // Filled mode lets FillAmount, from 0 to 1, show the gauge's level from the overdrive
        // points.
        panel.gauge.Mode = ImageMode.Filled;
        panel.gauge.FillMethod = FillMethod.Vertical;
        var face = Stack.Free(
            "OverDriveButton",
            Skin.Rays.Make().Sized(220, 220).Untouchable(),
            Skin.RankSeal.Make(panel.gauge).Filling(),
            BattleLook.Centered(Theme.Title with { Size = TextSize.Heading }, "OD").Filling().Named("Off"),
            BattleLook.Centered(Theme.Title with { Size = TextSize.Heading, Color = Theme.Gold }, "発動").Filling().Named("On")
        );
        // IGNITION plays once and passes into READY by itself, while the rest is reached by
        // trigger. The rays turn a quarter in 3 seconds when ready and in 0.6 when switched on.
        panel.overDriveAnim = face.Animated(
            new AnimatorModel()
                .State(OFF, Look(OFF, Theme.Gold))
                .State(IGNITION, Look(IGNITION, Theme.Cream).Scale("Rays", (0, 2), (0.3f, 1, Ease.OutCubic)), next: READY)
                .State(READY, Spin(Look(READY, Theme.Gold), 3), isLoop: true)
                .State(ON, Spin(Look(ON, BattleLook.Weak), 0.6f), isLoop: true)
        );
        return panel.overDriveButton = face.Sized(HEIGHT, HEIGHT).GameObject.Add<StandardButton>();

        // Each look sets the rays and both labels, so nothing stays visible from the state before.
        // The rays are hidden only in OFF, and "発動" replaces "OD" only in ON.
        static Clip Look(string name, Color light) =>
            new Clip(name, 0.1f)
                .Tint("Rays", (0, light))
                .Show("Rays", (0, name != OFF))
                .Show("On", (0, name == ON))
                .Show("Off", (0, name != ON));

        // The scale is set again because a switch to ON can cut IGNITION short while its rays are
        // still enlarged.
        static Clip Spin(Clip clip, float seconds) => clip.Scale("Rays", (0, 1)).Turn("Rays", (0, 0), (seconds, -90));
    }

    protected override void OnCreated()
    {
        stateWatch.AddTo(this);
        store.Sequence.Subscribe(OnSequence).AddTo(this);
    }

    void OnSequence(Sequence sequence)
    {
        // The status must be in the store by LOADED, as the style ids are read from it.
        if (sequence == Sequence.LOADED)
            LoadCutins();
        else if (sequence is Sequence.READY_RUN or Sequence.RETIRE)
            stateWatch.Disposable = null;
    }

    void LoadCutins()
    {
        IsSpriteLoaded = false;
        var styleIds = store.StatusBattle!.Allies.ConvertAll(ally => ally.Style.StyleId);
        BattleLook.LoadCutins(styleIds, cutins =>
        {
            // The pictures are matched to the ids by position. Two allies of the same style simply
            // write the same entry twice.
            foreach (var (id, cutin) in styleIds.Zip(cutins))
                spriteList[id] = cutin;
            IsSpriteLoaded = true;
        });
    }

    public Sprite? CutinOf(BattleCharacterActor actor) => spriteList.GetValueOrDefault(actor.AllyData.Style.StyleId);

    public void Set(BattleCharacterActor actor)
    {
        styleName.Value = StyleContainer.Get(actor.AllyData.Style.StyleId)?.name ?? "";
        cutinImage.Sprite = CutinOf(actor);
        // Without a picture the image is switched off. One that arrives later appears only at the
        // next Set.
        cutinImage.Enabled = cutinImage.Sprite != null;

        var state = actor.ODState.Value;
        // A fill still moving for the ally shown before would otherwise run on over the value set
        // next.
        gauge.KillTweens();
        // In STANDBY the gauge is drawn empty, as if already spent, whatever the ally still has.
        // The cast keeps the fraction in the division.
        gauge.FillAmount = state == OverDriveEffect.State.STANDBY ? 0 : (float)actor.AllyData.OdGauge / BattleCharacterActor.FULL_GAUGE;
        overDriveAnim.SetTrigger(
            state switch
            {
                OverDriveEffect.State.READY => IGNITION,
                OverDriveEffect.State.STANDBY => ON,
                _ => OFF,
            }
        );
        if (state == OverDriveEffect.State.READY)
            MediaManager.I.PlaySE("se_od_turn");

        overDriveButton.Interactable = actor.IsGaugeFull;
        overDriveButton.Transform.LocalScale = actor.IsGaugeFull ? Vector3.One : new Vector3(OFF_SCALE, OFF_SCALE, 1);
        // What is missing at 95 can't be seen, and the button would look ready.
        gauge.Color = actor.IsGaugeFull ? Color.White : filling;
        // The handler is bound to this actor and reads its state at the press: STANDBY is switched
        // off, anything else is asked to switch on.
        overDriveButton.OnClick(() => actor.ChooseOverDrive(actor.ODState.Value != OverDriveEffect.State.STANDBY));
        // The property first gives its current value, which has just been drawn. Without the skip,
        // opening an ally would already play a switching sound.
        stateWatch.Disposable = actor.ODState.DistinctUntilChanged().Skip(1).Subscribe(ChangeState);
    }

    /// <summary>
    /// Runs for changes while the actor is shown. STANDBY drains the gauge to 0 and READY refills
    /// it to 1, here with the cancel sound and no ignition, since the player has taken the
    /// overdrive back. OFF leaves the look as it is until the next Set.
    /// </summary>
    void ChangeState(OverDriveEffect.State state)
    {
        if (state == OverDriveEffect.State.OFF)
            return;
        bool isOn = state == OverDriveEffect.State.STANDBY;
        gauge.KillTweens();
        gauge.FillTo(isOn ? 0 : 1, GAUGE_SECONDS);
        overDriveAnim.SetTrigger(isOn ? ON : READY);
        MediaManager.I.PlaySE(isOn ? "se_od_on" : "se_cancel");
    }
}
