using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;
using static Orvane.Battle.BattleConstant;
using IEnumerator = System.Collections.IEnumerator;
using Tips = Orvane.Battle.BattleConstant.Tips;

namespace Orvane.Battle;

/// <summary>The two auto modes, which exclude each other, and the double speed. With both modes off the player chooses.</summary>
public sealed class AutoButton : Component
{
    const string LEAVE = "Leave";
    const float BOTTOM = 12;

    [Inject]
    BattleAction action = null!;

    [Inject]
    BattleStore store = null!;

    [Inject]
    BattleTips tips = null!;

    [Inject]
    AutoStop autoStop = null!;

    public AutoButtonObject normalButton = null!,
        fullButton = null!,
        speedButton = null!;

    /// <summary>Says above the commands that the battle has switched auto off.</summary>
    public Image stopped = null!;

    EarlyTouch earlyTouch = null!;
    TaskHandle? telling;

    static BattleSetting Setting => PlayerSetting.I.BattleSetting;

    internal static AutoButton Build()
    {
        var auto = Stack.Across(Theme.Gap).Sized(516, 60).At(Pin.BottomLeft, 14, BOTTOM).As<AutoButton>();
        auto.stopped = BattleLook.Tag("", Theme.Crimson, Theme.OnDark).Sized(500, BattleOmen.HEIGHT).Fading().Untouchable().Hidden();
        auto.stopped.Animated(
            new AnimatorModel()
                .State("Tell", new Clip("Tell").Alpha("", (0, 0), (0.2f, 1), (5, 1)))
                .State(LEAVE, new Clip(LEAVE).Alpha("", (0, 1), (0.3f, 0)))
        );
        auto.stopped.GameObject.Add<ReadingPace>();
        return auto.With(
            auto.normalButton = AutoButtonObject.Build("通常オート", Skin.Auto, turns: true).Named("NormalAuto").With(auto.stopped),
            auto.fullButton = AutoButtonObject.Build("全力オート", Skin.Auto, turns: true).Named("FullAuto"),
            auto.speedButton = AutoButtonObject.Build("倍速", Skin.Skip).Named("DoubleSpeed")
        );
    }

    protected override void OnCreated()
    {
        earlyTouch = GameObject.Add<EarlyTouch>();
        earlyTouch.IsCovered = IsCovered;
        store.Watch(static store => store.AutoType).Subscribe(ShowAutoType).AddTo(this);
        Follow(normalButton, AutoType.Attack, fullButton);
        Follow(fullButton, AutoType.FullAttack, normalButton);
        store.SpeedUpEnabled.Subscribe(speedButton.SetAutoState).AddTo(this);
        speedButton
            .Watch(static toggle => toggle.IsOn)
            .Where(isOn => isOn != store.SpeedUpEnabled.Value)
            .Subscribe(_ => action.ChangeSpeed())
            .AddTo(this);
    }

    /// <summary>The next battle doesn't begin with what this one has told.</summary>
    protected override void OnDisabled() => stopped.Show(false);

    /// <summary>While the server is asked for a turn or a round, nothing can be touched. A switch is then pressed after it.</summary>
    protected override void OnUpdate()
    {
        if (!IsCovered())
            earlyTouch.PassOn(GameObject);
    }

    static bool IsCovered() => LoadingViewManager.I.CurrentView is SignLoadingView;

    void ShowAutoType(AutoType type)
    {
        if (autoStop.News != null)
            StartTask(IgnoreLateTouch());
        // Whoever goes on with it knows, and the news would lie over the fight.
        if (type != AutoType.None)
            HideNews();
        normalButton.SetAutoState(type == AutoType.Attack);
        fullButton.SetAutoState(type == AutoType.FullAttack);
    }

    /// <summary>Whoever wants to switch it off before he is told that it has stopped would switch it on again, and the turn would go.</summary>
    IEnumerator IgnoreLateTouch()
    {
        const float REACTION = 0.5f;
        try
        {
            normalButton.button.Interactable = fullButton.button.Interactable = false;
            yield return Wait.Until(() => autoStop.News == null);
            yield return TapPause.Await(REACTION, longest: 3 * REACTION);
        }
        finally
        {
            normalButton.button.Interactable = fullButton.button.Interactable = true;
        }
    }

    /// <summary>Once the player can choose. Does nothing unless the battle has switched auto off since the last turn.</summary>
    /// <param name="isBossAnnounced">What he will do next then stands on the commands, and the news above it.</param>
    /// <returns>Whether it has.</returns>
    public bool TellStop(bool isBossAnnounced)
    {
        if (autoStop.News is not { } reason)
            return false;
        autoStop.Told();
        stopped.GetInChildren<Text>(true)!.Value = reason + "オートを止めました";
        // Above the announcement it makes way for the HP of whoever stands lowest.
        float above = BattleOmen.HIGH - BOTTOM;
        stopped.At(Pin.BottomLeft, isBossAnnounced ? 20 : 96, isBossAnnounced ? above + BattleOmen.HEIGHT + 8 : above);
        HideNews();
        stopped.Show(true);
        telling = StartTask(LeaveAfterTouch());
        return true;
    }

    public void HideNews()
    {
        telling?.Dispose();
        stopped.Show(false);
    }

    /// <summary>Whoever looks elsewhere would find a fight that stands still, and not know why.</summary>
    IEnumerator LeaveAfterTouch()
    {
        double toldAt = Time.UnscaledNow;
        var news = stopped.Need<Animator>();
        yield return news.Ended();
        yield return Wait.Until(() => Pointer.LastPress.At > toldAt);
        news.SetTrigger(LEAVE);
    }

    void Follow(AutoButtonObject toggle, AutoType type, AutoButtonObject other)
    {
        toggle.Watch(static toggle => toggle.IsOn).Skip(1).Subscribe(OnToggled).AddTo(this);

        void OnToggled(bool isOn)
        {
            if (isOn)
                tips.OpenPaused(Tips.AUTO, SwitchOn);
            else if (!other.IsOn && store.AutoType != AutoType.None)
                Choose(AutoType.None);
        }

        void SwitchOn()
        {
            Choose(type);
            other.SetAutoState(false);
        }
    }

    /// <summary>The next battle begins as the player has chosen, except for festivals.</summary>
    void Choose(AutoType type)
    {
        action.ChangeAutoType(type);
        if (store.IsFestival)
            return;
        Setting.AutoBattle = (int)type;
        Setting.SaveAuto();
    }
}

/// <summary>One of the toggles.</summary>
public sealed class AutoButtonObject : Component
{
    public StandardButton button = null!;
    public GameObject offObject = null!,
        onObject = null!;

    public bool IsOn { get; private set; }

    /// <param name="turns">Whether the icon turns while the toggle is on.</param>
    internal static AutoButtonObject Build(string text, SkinPiece icon, bool turns = false)
    {
        var toggle = GameObject.Ui("").Add<TouchArea>().Sized(164, 60).As<AutoButtonObject>();
        toggle.button = toggle.GameObject.Add<StandardButton>();
        var on = Face(Skin.GoldPanel, Theme.Crimson).With(Tags.Make("ON", Theme.Crimson, 46, 24).At(Pin.TopRight, 4, -12)).Hidden();
        if (turns)
            on.Animated(new Clip("Turn").Turn("Row/Icon", (0, 0), (1.6f, -360)), isLoop: true);
        return toggle.With(toggle.offObject = Face(Skin.DarkPanel, Theme.CreamFaded).GameObject, toggle.onObject = on.GameObject);

        Image Face(SkinPiece card, Color color) =>
            card.Make(
                    Stack
                        .Row(6, icon.Make().Named("Icon").Sized(30, 30), Label.Of(Theme.OnDark with { Color = color }, text).Fitted())
                        .Wide(152)
                        .At(Pin.Center)
                )
                .Filling();
    }

    protected override void OnCreated() => button.OnClick(() => SetAutoState(!IsOn));

    public void SetAutoState(bool isOn)
    {
        IsOn = isOn;
        onObject.SetActive(isOn);
        offObject.SetActive(!isOn);
    }
}
