using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Key = Orvane.PlayerPrefsKey;

namespace Orvane.Flux;

/// <summary>Fetches and sets the badges of the menus.</summary>
public sealed class NotifyAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener GetDojoNotifyInfo() =>
        Send(
            (new Network.Dojo.Expedition.NotifyRequest(), SetExpeditionNotifyInfo),
            (new Network.Dojo.Training.NotifyRequest(), SetTrainingNotifyInfo),
            showLoading: false
        );

    public ApiTaskListener GetMissionNotifyInfo() =>
        Fetch(nameof(NotifyStore.OnMissionNotifyInfo), new Network.Mission.NotifyRequest(), showLoading: false);

    public void SetPresentNotifyInfo(NotifyResult notify) => Trigger(nameof(NotifyStore.OnPresentNotifyInfo), notify);

    public void SetMissionNotifyInfo(NotifyResult notify) => Trigger(nameof(NotifyStore.OnMissionNotifyInfo), notify);

    public void SetExpeditionNotifyInfo(NotifyResult notify) => Trigger(nameof(NotifyStore.OnExpeditionNotifyInfo), notify);

    public void SetTrainingNotifyInfo(NotifyResult notify) => Trigger(nameof(NotifyStore.OnTrainingNotifyInfo), notify);

    // A timer has run out: the server need not be asked.

    public void SetForceDojoExpeditionBadgeInfo() => SetExpeditionNotifyInfo(new NotifyResult { Count = 1 });

    public void SetForceDojoTrainingBadgeInfo() => SetTrainingNotifyInfo(new NotifyResult { Count = 1 });

    /// <summary>Whether today's free draw has been used.</summary>
    public void SetPlayerDailyGachaState(bool state)
    {
        Preferences.Player.SetBool(Key.PLAY_DAILY_GACHA_STATE, state);
        Preferences.Player.Flush();
        TellDailyGachaState();
    }

    public void SetPlayerGachaBadgeState(List<AugmentedGacha> gachas)
    {
        CheckNewAugmentedGachas(gachas);
        TellDailyGachaState();
    }

    void TellDailyGachaState() =>
        Trigger(nameof(NotifyStore.OnSetPlayDailyGachaState), Preferences.Player.GetBool(Key.PLAY_DAILY_GACHA_STATE));

    /// <summary>Remembers for each gacha in the list whether it was looked at, and forgets those that are gone.</summary>
    public void CheckNewAugmentedGachas(List<AugmentedGacha> augmentedGachas)
    {
        var (seen, listed) = (SeenGachas(), new Dictionary<int, bool>());
        foreach (int id in augmentedGachas.Select(gacha => gacha.Gacha.GachaId))
            listed[id] = seen.GetValueOrDefault(id);
        SaveSeenGachas(listed);
    }

    /// <summary>The player looks at this gacha.</summary>
    public void CheckGachaList(int gachaId)
    {
        var seen = SeenGachas();
        if (seen.GetValueOrDefault(gachaId))
            return;
        seen[gachaId] = true;
        SaveSeenGachas(seen);
    }

    internal static Dictionary<int, bool> SeenGachas() =>
        LocalJson.Read(Key.RECENTLY_GACHA_DICTIONARY, LocalJson.Default.DictionaryInt32Boolean) ?? [];

    void SaveSeenGachas(Dictionary<int, bool> seen)
    {
        LocalJson.Write(Key.RECENTLY_GACHA_DICTIONARY, seen, LocalJson.Default.DictionaryInt32Boolean);
        Trigger(nameof(NotifyStore.OnRefreshNewGachaState));
    }

    /// <summary>The ribbon of a running sale: that of the jewel shop before the special one before the weekly one, once that is open.</summary>
    public void SetShopSaleBadgeState()
    {
        Model.Master.Shop? OnSale(ShopType type) =>
            ShopContainer.Array.LastOrDefault(shop =>
                shop.shop_type == type && TimeManager.InTime(shop.ribbon_start_at, shop.ribbon_end_at)
            );
        bool isWeeklyOpen = PlayerSetting.I.UnlockSetting.WeeklyShopUnlocked;
        var shop = OnSale(ShopType.Jewel) ?? OnSale(ShopType.Special) ?? (isWeeklyOpen ? OnSale(ShopType.Weekly) : null);
        Trigger(nameof(NotifyStore.OnSetShopSaleBadgeState), shop == null ? 0 : (int)shop.ribbon_type);
    }
}
