using Orvane.Model.Api;
using R3;

namespace Orvane.Flux;

/// <summary>The badges of the menus.</summary>
public sealed class NotifyStore : StoreBase
{
    public NotifyStore(Dispatcher dispatcher)
        : base(dispatcher)
    {
        ListenTo<NotifyAction>();
        ListenTo<PlayerAction>();
    }

    public ReactiveProperty<int> PresentNotifyCount { get; } = new(0);
    public ReactiveProperty<int> MissionNotifyCount { get; } = new(0);
    public ReactiveProperty<int> ExpeditionNotifyCount { get; } = new(0);
    public ReactiveProperty<int> TrainingNotifyCount { get; } = new(0);

    /// <summary>Today's free draw has been used.</summary>
    public ReactiveProperty<bool> PlayerDailyGachaState { get; } = new(true);

    /// <summary>There is a gacha that the player has not looked at.</summary>
    public ReactiveProperty<bool> PlayerNewGachaState { get; } = new(false);

    /// <summary>The ribbon of the shop's button; 0 for none.</summary>
    public ReactiveProperty<int> ShopSaleRibbonState { get; } = new(0);

    /// <summary>The title finds out who plays, and that may be somebody else.</summary>
    public void OnReadyPlayer(Player player)
    {
        PresentNotifyCount.Value = MissionNotifyCount.Value = ExpeditionNotifyCount.Value = TrainingNotifyCount.Value = 0;
        (PlayerDailyGachaState.Value, PlayerNewGachaState.Value) = (true, false);
        ShopSaleRibbonState.Value = 0;
    }

    public void OnPresentNotifyInfo(NotifyResult present) => PresentNotifyCount.Value = present.Count;

    public void OnMissionNotifyInfo(NotifyResult mission) => MissionNotifyCount.Value = mission.Count;

    public void OnExpeditionNotifyInfo(NotifyResult expedition) => ExpeditionNotifyCount.Value = expedition.Count;

    public void OnTrainingNotifyInfo(NotifyResult training) => TrainingNotifyCount.Value = training.Count;

    public void OnSetPlayDailyGachaState(bool state) => PlayerDailyGachaState.Value = state;

    public void OnRefreshNewGachaState() => PlayerNewGachaState.Value = NotifyAction.SeenGachas().ContainsValue(false);

    public void OnSetShopSaleBadgeState(int ribbonType) => ShopSaleRibbonState.Value = ribbonType;
}
