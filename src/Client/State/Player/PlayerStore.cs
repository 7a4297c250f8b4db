using System.Globalization;
using Orvane.Model.Api;
using Orvane.Title;
using R3;

namespace Orvane.Flux;

/// <summary>The identity in use; 0 while no player is known.</summary>
public sealed class Player
{
    public long PlayerId { get; set; }
}

/// <summary>Who plays, and whether today's login has been made.</summary>
public sealed class PlayerStore : StoreBase
{
    [Inject]
    NotificationManager notificationManager = null!;

    DateTime loginedDate;

    /// <summary>The visitors of the town.</summary>
    public HomeGuestResult? homeGuestResult;

    public PlayerStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<PlayerAction>();

    public Player Player { get; private set; } = new();

    /// <summary>Publishes each time that the identity is settled.</summary>
    public OrderedSubject<Unit> PlayerLoaded { get; } = new();

    /// <summary>The last login was the first of the game day.</summary>
    public bool TodayFirstLogin { get; private set; }

    public bool HasHomeGuest { get; set; }
    public bool TodayLogined => loginedDate == Today;

    /// <summary>How many logins were answered.</summary>
    public int Logins { get; private set; }
    public bool RequireHomeGuest => !HasHomeGuest || !TodayLogined;

    /// <summary>The login is asked for by the device's calendar; the game day changes at 04:00.</summary>
    static DateTime Today => Time.DeviceUtcNow.ToLocalTime().Date;

    public void OnReadyPlayer(Player player)
    {
        Player = player;
        Outside.SetUser(player.PlayerId);
        notificationManager.SetPlayer(player.PlayerId);
        PlayerSetting.I.PlayerId = player.PlayerId;
        PlayerLoaded.OnNext(Unit.Default);
    }

    public void OnLogin()
    {
        CheckTodayFirstLogin();
        loginedDate = Today;
        Logins++;
    }

    public void OnCheckFirstLogin() => TodayFirstLogin = false;

    void CheckTodayFirstLogin()
    {
        var (store, now) = (Preferences.Player, TimeManager.Now);
        bool isKnown = DateTime.TryParseExact(
            store.GetString(PlayerPrefsKey.LATEST_LOGIN_DATE),
            "s",
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var last
        );
        TodayFirstLogin = !isKnown || TimeUtil.IsDayChanged(last, now);
        store.SetString(PlayerPrefsKey.LATEST_LOGIN_DATE, now.ToString("s", CultureInfo.InvariantCulture));
        store.Flush();
    }
}
