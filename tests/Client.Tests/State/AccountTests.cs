/*
 * Runs the client's account code against a game server in the same process. Each test starts a
 * ServedGame, sends requests through the actions, lets frames run until they end, and then reads
 * the stores that the answers have filled. Most tests call Enter first, which creates the player
 * and loads its data; those about identity or a failing start do these steps themselves. Console
 * commands change the server alone, so the client has to ask again to see their effect.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Title;
using R3;

namespace Orvane.Tests;

/// <summary>The player's identity and account, as the real server tells them.</summary>
public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// Has to stay the first field: initializers run in the order of the text, and the stores below
    /// can be resolved only after the game has started the client.
    /// </summary>
    readonly ServedGame game = new();
    readonly PlayerStore player = ServedGame.Get<PlayerStore>();
    readonly PlayerDataStore data = ServedGame.Get<PlayerDataStore>();

    static PlayerAction PlayerAction => ServedGame.Get<PlayerAction>();
    static PlayerDataAction DataAction => ServedGame.Get<PlayerDataAction>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_is_created_kept_and_loaded()
    {
        // Nothing is stored on the device yet, so there is no player to load. Enter stores the id,
        // and the same call succeeds below.
        Assert.False(PlayerAction.LoadPlayer());
        game.Enter();
        Assert.True(player.Player.PlayerId > 0);
        Assert.Equal($$"""{"PlayerId":{{player.Player.PlayerId}}}""", Preferences.Player.GetString(PlayerPrefsKey.PLAYER_COMMON));
        Assert.True(PlayerAction.LoadPlayer());

        Assert.Equal(
            (1, 10_000, 50, 50),
            (data.PlayerRank.Value, data.PlayerAurum.Value, data.PlayerStamina.Value, data.PlayerMaxStamina.Value)
        );
        Assert.Equal(6, data.StyleList.Count);
        Assert.Equal(1, data.LatestPartyNumber);
        Assert.True(data.IsPlayerDataLoaded);
    }

    [Fact]
    public void A_changed_account_starts_its_unlocked_features_anew()
    {
        PlayerAction.TriggerPlayer(new Player { PlayerId = 77_777 });
        PlayerSetting.I.UnlockSetting.Unlock(UnlockHelper.DAILY_SHOP_FEATURE_NAME);
        // This answer creates the player. Its id differs from 77777, too, but a new player keeps
        // what is unlocked.
        game.Await(PlayerAction.GetPlayer());
        Assert.True(PlayerSetting.I.UnlockSetting.DailyShopUnlocked);

        // The second answer says that the player exists and has visited the town, and it is not the one that this device knew.
        game.Await(PlayerAction.Login()!);
        // Puts the foreign id back, since the first answer has replaced it with the server's.
        PlayerAction.TriggerPlayer(new Player { PlayerId = 77_777 });
        game.Await(PlayerAction.GetPlayer());
        Assert.False(PlayerSetting.I.UnlockSetting.DailyShopUnlocked);
        Assert.True(PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock);
        Assert.False(TutorialProgress.IsTutorial());
    }

    [Fact]
    public void The_first_login_of_a_game_day_is_known_by_its_four_o_clock()
    {
        game.Enter();
        game.Await(PlayerAction.Login()!);
        Assert.True(player.TodayFirstLogin && player.TodayLogined);
        // A second login on the same day sends no request, which is why null comes back.
        Assert.Null(PlayerAction.Login());
        player.OnLogin();
        Assert.False(player.TodayFirstLogin);
        // A text that is no date counts as a login on another day.
        Preferences.Player.SetString(PlayerPrefsKey.LATEST_LOGIN_DATE, "gestern");
        player.OnLogin();
        Assert.True(player.TodayFirstLogin);
    }

    [Fact]
    public void Parties_have_the_power_that_the_server_computes()
    {
        game.Enter();
        game.Tell("give 14 110102");
        // The command gave the style on the server only; this brings it into the store from which
        // the party's power is computed.
        game.Await(DataAction.GetStyles());
        var summary = Ask<Parties>(new Network.Party.SummaryRequest());
        var home = Ask<HomeResult>(new Network.Home.InfoRequest());
        var party = new Model.Party(summary.Parties[0], data);
        Assert.Equal(home.PartyCombatPower, party.CombatPower);
        // Keeps the comparison above from passing with 0 on both sides.
        Assert.True(party.CombatPower > 0);
    }

    /// <summary>
    /// Sends one request and returns the first response as T. Await also ends when the request
    /// fails; the reply is then still null.
    /// </summary>
    T Ask<T>(Network.ApiRequest request)
        where T : class
    {
        T? reply = null;
        game.Await(ServedGame.Get<NetworkManager>().Connect(request).OnSuccess(responses => reply = responses[0].Get<T>()));
        return reply!;
    }

    [Fact]
    public void A_locked_piece_stays_the_same_object()
    {
        game.Enter();
        var weapon = data.WeaponList[0];
        game.Await(DataAction.UpdateWeaponLockStatus([weapon.Id], true));
        Assert.True(weapon.Lock);
        // The update changes the weapon in place, so whoever holds the object sees the lock
        // without asking the list again.
        Assert.Same(weapon, data.WeaponList[0]);
    }

    [Fact]
    public void A_refused_name_is_told_and_an_accepted_one_reloads_the_profile()
    {
        game.Enter();
        Error? refusal = null;
        data.PlayerNameInputError.Subscribe(error => refusal = error);
        game.Await(DataAction.UpdatePlayerName(new string('長', 200)));
        Assert.NotNull(refusal);
        DataAction.UpdatePlayerName("ハル");
        // Waits for the profile rather than the request, because the new name arrives only with
        // the reload that follows.
        game.Stage.Await(() => data.PlayerDetailResult.Detail?.NickName == "ハル");
    }

    [Fact]
    public void A_refusal_at_the_start_leads_back_to_the_title()
    {
        // Must come before the data is requested, as it makes the server refuse this path.
        game.Tell("fail /player/summary");
        game.Await(PlayerAction.GetPlayer());
        DataAction.GetPlayerData();
        game.Stage.Await(() => ErrorManager.ErrorOccurred);
        game.Stage.Until(() => ServedGame.Get<DialogManager>().CurrentDialog is SystemErrorDialog { TakesTouches: true });
    }

    [Fact]
    public void Stamina_grows_by_the_clock_and_no_point_counts_twice()
    {
        int now = TimeManager.ClientTimeStamp32;
        data.OnGetPlayerStatus(
            new PlayerStatus
            {
                Stamina = 10,
                MaxStamina = 50,
                StaminaUpdatedAt = now - 361,
            }
        );
        // A point takes 180 seconds, so 361 seconds bring two: 10 becomes 12. The 40 points
        // missing at the update fill up 40 * 180 = 7200 seconds after it.
        Assert.Equal((12, now - 361 + 40 * 180), (data.CurrentStamina, data.StaminaFilledTime));
        DataAction.AutoRecoveryStamina();
        // One of the two points has moved into the stored value, 10 to 11, and the clock now adds
        // only the other, so the sum stays 12.
        Assert.Equal((11, 12), (data.PlayerStamina.Value, data.CurrentStamina));
        data.OnGetPlayerStatus(
            new PlayerStatus
            {
                Stamina = 70,
                MaxStamina = 50,
                StaminaUpdatedAt = now,
            }
        );
        DataAction.AutoRecoveryStamina();
        // Stamina above the maximum is neither raised nor cut in the store, while CurrentStamina
        // ends at the maximum of 50.
        Assert.Equal((70, 50), (data.PlayerStamina.Value, data.CurrentStamina));
    }
}
