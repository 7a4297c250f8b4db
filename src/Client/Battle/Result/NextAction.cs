using System.Numerics;
using Orvane.Flux;
using Orvane.Model;
using Orvane.Quest;
using Orvane.UI;
using R3;

namespace Orvane.Battle;

/// <summary>A result's retry and end buttons. Retry shows its cost, in red when the player lacks it.</summary>
public sealed class NextAction : Component
{
    /// <summary>Nobody notices sooner that a press did nothing. Most who tap without looking are quicker.</summary>
    const float BETWEEN_TRIES = 0.42f;

    /// <summary>So far from the retry button's middle a thumb still taps at its place.</summary>
    const float AROUND = 200;

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public PriceLabel cost = null!;
    public StandardButton retry = null!,
        endBattle = null!;

    /// <summary>Why the greyed retry button can't be pressed, or what the player may want to do instead.</summary>
    public Text remark = null!;

    readonly SerialDisposable holdings = new();
    TouchGuard retryGuard = null!;
    int stamina;

    internal static NextAction Build(float width)
    {
        var next = Stack.Row(Theme.WideGap).Wide(width).As<NextAction>();
        next.retry = Buttons.Plain("再戦").Captioned(out var caption).Wide(332).Named("RetryButton");
        caption.Filling(24, 8, 130);
        caption.Transform.Parent!.With(next.cost = PriceLabel.Make(Skin.Stamina).Wide(120).At(Pin.Right, 46, 4));
        next.retry.With(
            next.remark = BattleLook.Centered(Theme.OnDark with { Size = TextSize.Small }).Fitted().Wide(332).At(Pin.Bottom, 0, -38)
        );
        return next.With(next.retry, next.endBattle = Buttons.Main("バトル終了").Wide(332).Named("EndButton"));
    }

    protected override void OnCreated()
    {
        retryGuard = ScreenTouch.Over<TouchGuard>(GameObject).Loose();
        retryGuard.Need<ScreenTouch>().Surroundings = retry.Rect;
        (retryGuard.IsOpen, retryGuard.Lost, retryGuard.Longest) = (true, FollowingTaps.Anywhere, 4);
    }

    /// <summary>
    /// Whoever has tapped the result away may leave at once. Another battle costs something, so its button loses the taps that go on with the
    /// latest one. If that one meant the button a moment too early, the next try counts. Whoever tapped there just before has to pause.
    /// </summary>
    /// <param name="before">The latest press before the buttons came.</param>
    public void GuardRetry((Vector2 Place, double At) before)
    {
        bool isTappingOn =
            Pointer.LastPress.At - before.At < TapPause.REACTION
            && retry.Rect.ToScreen() is { } middle
            && Vector2.Distance(before.Place, middle) < AROUND;
        retryGuard.Show(retry.GameObject.ActiveSelf);
        (retryGuard.Origin, retryGuard.Pause) = (Pointer.LastPress, isTappingOn ? TapPause.REACTION : BETWEEN_TRIES);
    }

    /// <param name="onNewPrice">Called when a click has shown a new price instead of paying.</param>
    public void Initialize(IQuest? quest, Action? onEnd, Action? onRetry, Action onNewPrice)
    {
        endBattle.OnClick(() => onEnd?.Invoke());
        retry.OnClick(() =>
        {
            if (quest != null && HasNewPrice(quest))
            {
                ShowNewPrice(quest);
                onNewPrice();
            }
            else
                onRetry?.Invoke();
        });
        if (quest?.CostsTickets() == true)
            ShowTickets(quest);
        else
            ShowStamina(quest?.StaminaNow() ?? 0);
    }

    /// <summary>A campaign may have begun or ended since the result was opened.</summary>
    bool HasNewPrice(IQuest quest) => !quest.CostsTickets() && quest.StaminaNow() != stamina;

    void ShowNewPrice(IQuest quest)
    {
        ShowStamina(quest.StaminaNow());
        remark.Value = "消費スタミナが変わりました";
    }

    /// <param name="reason">Null when the quest can be fought again.</param>
    public void ForbidRetry(string? reason)
    {
        retry.Interactable = reason == null;
        remark.Value = reason ?? "";
    }

    void ShowStamina(int need)
    {
        stamina = need;
        holdings.Disposable = playerDataStore.PlayerStamina.Subscribe(held => cost.Show(need, held >= need));
    }

    void ShowTickets(IQuest quest)
    {
        int need = quest.QuestTicketQuantity;
        spriteLoader.SetTicketIcon(cost.icon, quest.QuestTicketId);
        cost.Show(need);
        holdings.Disposable = playerDataStore
            .ItemsLoaded.Take(1)
            .Subscribe(_ => cost.Show(need, playerDataStore.TicketsFor(quest)?.Quantity >= need));
        playerDataAction.GetItems();
    }

    protected override void OnDestroyed() => holdings.Dispose();
}
