using Morrowen;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Network;
using Orvane.Network.Player;
using Orvane.Title;

namespace Orvane.Flux;

/// <summary>Finds out who plays on this device, and signs in for the day.</summary>
public sealed class PlayerAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    [Inject]
    PlayerStore playerStore = null!;

    /// <summary>False when nobody has played here yet.</summary>
    public bool LoadPlayer()
    {
        if (LocalJson.Read(PlayerPrefsKey.PLAYER_COMMON, LocalJson.Default.Player) is not { } player)
            return false;
        TriggerPlayer(player);
        return true;
    }

    /// <summary>Creates the player of this device, or finds the one that the server knows already.</summary>
    public ApiTaskListener GetPlayer() => Send(CreatePlayerRequest(), result =>
        {
            // A newcomer was created by this device, which may not have heard the answer.
            if (result.AlreadyCreated && !result.IsNewcomer && result.PlayerId != playerStore.Player.PlayerId)
                ForgetOtherPlayer();
            TutorialProgress.StoreFirstStep(result.IsNewcomer);
            TutorialProgress.Initialize();
            TriggerPlayer(new Player { PlayerId = result.PlayerId });
        });

    /// <summary>Creates nobody where this device has a player already.</summary>
    public static ApiRequest<PlayerCreateResult> CreatePlayerRequest() =>
        new CreateRequest(new() { NickName = GameSettings.I.defaultName, DeviceType = CommonUtil.GetDeviceType() });

    /// <summary>What this device remembers belongs to another account, or is lost: its tutorial is over, its unlocked features are found out anew.</summary>
    void ForgetOtherPlayer()
    {
        TutorialProgress.ForceFinish();
        PlayerSetting.I.UnlockSetting.LockAll();
        PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock = true;
        PlayerSetting.I.UnlockMigration.Save();
    }

    /// <summary>Once a day; null when that has been done.</summary>
    public ApiTaskListener? Login()
    {
        if (playerStore.TodayLogined)
            return null;
        var request = new LoginRequest(
            new()
            {
                DeviceUuid = DeviceInfo.GetUUID(),
                IsTrackingEnabled = GameDefine.TrackingEnabled,
                AdvertisingId = GameDefine.AdvertisingId,
            }
        );
        return Connect(request).OnSuccess(_ => Trigger(nameof(PlayerStore.OnLogin))).OnApplicationError(ErrorManager.FatalApiError);
    }

    /// <summary>Clears the first-login flag once the login bonuses have been shown.</summary>
    public void CheckFirstLogin() => Trigger(nameof(PlayerStore.OnCheckFirstLogin));

    public void TriggerPlayer(Player player)
    {
        SavePlayer(player);
        Trigger(nameof(PlayerStore.OnReadyPlayer), player);
    }

    public static void SavePlayer(Player player) => LocalJson.Write(PlayerPrefsKey.PLAYER_COMMON, player, LocalJson.Default.Player);
}
