using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.UI;
using R3;
using static Orvane.Model.GachaConstant;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Gacha;

/// <summary>The controls of the page in view: its draw buttons, its countdown, the player's jewels and the details button.</summary>
public sealed class GachaPageUI : Component
{
    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    [Inject]
    GachaAction gachaAction = null!;

    [Inject]
    GachaStore gachaStore = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    GachaFreeButtonFactory freeButtonFactory = null!;

    [Inject]
    GachaPaidButtonFactory paidButtonFactory = null!;

    [Inject]
    GachaTicketButtonFactory ticketButtonFactory = null!;

    [Inject]
    GachaStepUpButtonFactory stepUpButtonFactory = null!;

    public GameObject periodObject = null!;
    public Text dayText = null!,
        hourText = null!,
        minuteText = null!,
        secondText = null!,
        dayLabel = null!,
        secondLabel = null!;
    public Text playerPaidJuwelText = null!,
        playerFreeJuwelText = null!;
    public StandardButton detailButton = null!;
    public RectTransform gachaButtonParent = null!;
    public CanvasGroup canvasGroup = null!;
    public float buttonFadeTime = 0.5f;

    readonly List<GachaButtonBase> gachaButtons = [];
    readonly SerialDisposable countdown = new(),
        fade = new();

    public Action? ChangeHomeAction { get; set; }
    public Action? ChangeSkillViewAction { get; set; }
    public RectTransform GachaButtonParent => gachaButtonParent;

    internal static GachaPageUI Build()
    {
        var strip = Stack.Free("Strip").Sized(Canvas.Width, Canvas.Height).GameObject.Add<GachaPageUI>();
        strip.canvasGroup = strip.GameObject.Add<CanvasGroup>();
        var period = Stack.Row(
            3,
            Skin.Clock.Make().Sized(30, 30),
            Unit("あと"),
            strip.dayText = Figure().Named("Days"),
            strip.dayLabel = Unit("日"),
            strip.hourText = Figure(),
            Unit("時間"),
            strip.minuteText = Figure(),
            Unit("分"),
            strip.secondText = Figure().Named("Seconds"),
            strip.secondLabel = Unit("秒")
        );
        strip.periodObject = Skin.DarkPanel.Make(period.Wide(300)).Sized(330, 56).At(Pin.TopRight, 10, 172).Named("Period").GameObject;
        // The open menu bar reaches up to here.
        strip.gachaButtonParent = Stack.Row(Theme.NarrowGap).Wide(Page.WIDTH).At(Pin.Bottom, 0, 156).Named("DrawButtons").Rect;
        var jewels = Stack.Column(0, Jewels("有償", out strip.playerPaidJuwelText), Jewels("無償", out strip.playerFreeJuwelText));
        var foot = Stack.Row(
            Theme.Gap,
            Skin.DarkPanel.Make(jewels.Wide(236)).Sized(280, Foot.HEIGHT),
            strip.detailButton = Buttons.Plain("ガチャ詳細").Wide(212).Named("DetailButton")
        );
        return strip.With(strip.periodObject, strip.gachaButtonParent, foot.Wide(Page.WIDTH).At(Pin.Bottom, 0, Theme.Gap));

        static Text Unit(string text) => Label.Of(Theme.Small, text).Fitted();

        static Text Figure() => Label.Of(Theme.Number with { Color = Theme.Gold }).Fitted();

        static RowLayout Jewels(string kind, out Text amount) =>
            Stack.Row(
                Theme.NarrowGap,
                Skin.Jewel.Make().Sized(28, 28),
                Unit(kind),
                amount = Label.Of(Theme.OnDark with { Size = TextSize.Body }, "", TextAlignment.MiddleRight).Sized(100, 32).Growing()
            );
    }

    protected override void OnCreated()
    {
        detailButton.OnClick(() => ChangeSkillViewAction?.Invoke());
        // The counts arrive after the list, and change in the jewel shop, which opens over this page.
        playerDataStore.PlayerPaidCoin.Merge(playerDataStore.PlayerFreeCoin).Subscribe(_ => SetJuwelInfo()).AddTo(this);
    }

    protected override void OnDisabled() => countdown.Disposable = fade.Disposable = null;

    protected override void OnDestroyed() => ChangeHomeAction = ChangeSkillViewAction = null;

    public void SetGachaUI(int beforeIndex)
    {
        var gachas = gachaStore.GachaList!.Gachas;
        var gacha = gachas[gachaStore.GachaIndex];
        gachaAction.WriteStartDashLeftSeconds(gacha);
        if (countdown.Disposable != null)
        {
            countdown.Disposable = null;
            gachaAction.WriteStartDashLeftSeconds(gachas[beforeIndex]);
        }
        DeleteGachaButtons();
        SetJuwelInfo();
        SetGachaLimitTime(gacha);
        if (gacha.GachaButtons is { Count: > 0 } buttons)
            foreach (var button in buttons.OrderBy(button => button.GachaButton.SortOrder))
                CreateGachaButton(button);
        else if (gacha.GachaStepUpButton is { } step)
            CreateGachaStepUpButton(step);
        foreach (var button in gachaButtons)
            button.Wide(gachaButtons.Count > 2 ? 228 : 320);
        SetActive(true);
    }

    public void DeleteGachaButtons()
    {
        gachaButtonParent.DestroyChildren();
        gachaButtons.Clear();
    }

    public void SetJuwelInfo()
    {
        playerPaidJuwelText.Value = playerDataStore.PlayerPaidCoin.Value.Grouped();
        playerFreeJuwelText.Value = playerDataStore.PlayerFreeCoin.Value.Grouped();
    }

    void CreateGachaButton(AugmentedGachaButton entry)
    {
        var data = entry.GachaButton;
        GachaButtonBase<GachaButton>? button = data.ParseRequiredCurrency() switch
        {
            RequiredCurrency.FREE => freeButtonFactory.Create(data, gachaButtonParent),
            RequiredCurrency.PAID => paidButtonFactory.Create(data, gachaButtonParent),
            RequiredCurrency.TICKET => ticketButtonFactory.Create(data, gachaButtonParent),
            _ => null,
        };
        if (button == null)
            return;
        button.SetPlayerData(entry.PlayerGachaDailyReset, entry.PlayerGachaLimitCount, entry.PlayerGachaStartDash);
        Add(button);
    }

    void CreateGachaStepUpButton(Model.Api.GachaStepUpButton step) => Add(stepUpButtonFactory.Create(step, gachaButtonParent));

    void Add(GachaButtonBase button)
    {
        button.Initialize();
        button.ChangeHomeAction = ChangeHomeAction;
        gachaButtons.Add(button);
    }

    /// <summary>An offer for new players counts down their own seconds instead of the gacha's period.</summary>
    void SetGachaLimitTime(AugmentedGacha gacha)
    {
        periodObject.SetActive(gacha.Gacha.DisplaysEndAt);
        if (!gacha.Gacha.DisplaysEndAt)
            return;
        var startDash = GachaStore.StartDashOf(gacha);
        var left =
            startDash != null
                ? TimeSpan.FromSeconds(startDash.LeftSeconds ?? 0)
                : TimeUtil.FromUnixTime(gacha.Gacha.EndAt) - TimeManager.Now;
        SetOpenTime(left);
        var shownAt = Time.WithSleep;
        countdown.Disposable = Observable
            .Interval(second, FrameTimers.Real)
            .Subscribe(_ =>
            {
                // Not the ticks are counted: there are none while the window is minimised or the machine sleeps.
                double passed = Math.Round((Time.WithSleep - shownAt).TotalSeconds);
                if (left > second * (passed - 1))
                    SetOpenTime(left - second * passed);
                else
                    EndPeriod();
            });
    }

    void EndPeriod()
    {
        countdown.Disposable = null;
        periodObject.SetActive(false);
        foreach (var button in gachaButtons)
            button.Button.Interactable = false;
    }

    public void SetOpenTime(TimeSpan left)
    {
        left = left < TimeSpan.Zero ? TimeSpan.Zero : left;
        bool hasDays = left.Days > 0;
        dayText.Value = left.Days.ToString();
        hourText.Value = left.Hours.ToString();
        minuteText.Value = left.Minutes.ToString();
        secondText.Value = left.Seconds.ToString();
        dayText.GameObject.SetActive(hasDays);
        dayLabel.GameObject.SetActive(hasDays);
        secondText.GameObject.SetActive(!hasDays);
        secondLabel.GameObject.SetActive(!hasDays);
    }

    /// <summary>Hides the strip at once, or fades it in.</summary>
    public void SetActive(bool active)
    {
        canvasGroup.Alpha = 0;
        fade.Disposable = active ? RunTied(FadeIn()) : null;
        foreach (var button in gachaButtons)
            if (active)
                button.PlayInAnimation();
            else
                button.PlayOutAnimation();
    }

    IEnumerator FadeIn()
    {
        for (float elapsed = 0; elapsed < buttonFadeTime; elapsed += Time.STEP)
        {
            canvasGroup.Alpha = elapsed / buttonFadeTime;
            yield return Wait.FixedStep;
        }
        canvasGroup.Alpha = 1;
    }
}
