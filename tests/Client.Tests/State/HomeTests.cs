/*
 * Checks what the home screen and its gacha badge learn, and in which order. One test listens to
 * the subjects of HomeStore while the served game answers; the other needs no sign-in and works on
 * the saved preferences alone.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using R3;

namespace Orvane.Tests;

public sealed class HomeTests : IDisposable
{
    readonly ServedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_town_learns_its_visitors_before_its_news()
    {
        game.Enter();
        var store = Context.Project.Make<HomeStore>();
        var action = Context.Project.Make<HomeAction>();
        var heard = new List<string>();
        store.LoadHomeGuestSubject.Subscribe(guests => heard.Add($"{guests.OtherPlayers.Count > 0}"));
        store.LoadHomeInfoSubject.Subscribe(home => heard.Add(home.NickName));
        game.Await(action.GetHomeInfo(withGuest: true));
        game.Await(action.GetHomeInfo(withGuest: false));
        // The first call brings guests and then the home info, the second only the home info,
        // hence one "True" and two names.
        Assert.Equal(["True", store.HomeResult!.NickName, store.HomeResult.NickName], heard);
        Assert.NotNull(ServedGame.Get<PlayerStore>().homeGuestResult);
    }

    [Fact]
    public void A_gacha_is_new_until_it_was_looked_at()
    {
        var store = Context.Project.Make<NotifyStore>();
        var action = Context.Project.Make<NotifyAction>();
        Preferences.Player.SetString(PlayerPrefsKey.RECENTLY_GACHA_DICTIONARY, """{"1":true,"2":false}""");
        // The saved entry 1 is no longer listed and is dropped, 2 keeps its false, and 3 is added
        // as false. The badge stays on until both have been looked at.
        action.SetPlayerGachaBadgeState([Listed(2), Listed(3)]);
        Assert.Equal("""{"2":false,"3":false}""", Preferences.Player.GetString(PlayerPrefsKey.RECENTLY_GACHA_DICTIONARY));
        Assert.True(store.PlayerNewGachaState.Value && !store.PlayerDailyGachaState.Value);
        action.CheckGachaList(2);
        action.CheckGachaList(3);
        Assert.False(store.PlayerNewGachaState.Value);

        static AugmentedGacha Listed(int id) => new() { Gacha = new() { GachaId = id } };
    }
}
