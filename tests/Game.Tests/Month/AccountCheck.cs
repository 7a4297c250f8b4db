/*
 * Fails a test when client and server disagree about the player's account. AssertBalances compares
 * the header's numbers, and AssertAll adds the lists of characters, styles, gear, items and
 * formations. AssertParty needs the party screens open and is called from there. DailyPlayer
 * checks the balances right after an errand, and the whole account once it is back in the town.
 */
using System.Text;
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Server.Players;
using Orvane.Tests.Parties;

namespace Orvane.Tests.Month;

/// <summary>Compares what the client's stores hold with the server's player. The client is not made to load anything for it.</summary>
static class AccountCheck
{
    /// <summary>What the header shows.</summary>
    public static void AssertBalances(PlayedGame game)
    {
        var client = game.Get<PlayerDataStore>();
        PlayerStatus server = null!;
        // Nothing is changed here: ChangePlayer lends the call from which the server's status is
        // built. The callback must have run before the next statement reads server.
        game.ChangePlayer(call => server = PlayerView.Status(call));
        Assert.Equal(
            (server.Rank, server.TotalExp, server.Free, server.Paid, server.Aurum, server.MaxStamina),
            (
                client.PlayerRank.Value,
                client.PlayerTotalExp.Value,
                client.PlayerFreeCoin.Value,
                client.PlayerPaidCoin.Value,
                client.PlayerAurum.Value,
                client.PlayerMaxStamina.Value
            )
        );
        // Both count recovered points, and not in the same frame.
        Assert.InRange(client.PlayerStamina.Value, server.Stamina - 1, server.Stamina + 1);
    }

    public static void AssertAll(PlayedGame game)
    {
        AssertBalances(game);
        var (client, server) = (game.Get<PlayerDataStore>(), game.Player);
        // The lists are all compared before the assertion, so that a failure reports their
        // differences together.
        string[] differences =
        [
            .. Differences(client.CharacterList, server.Figures.Characters),
            .. Differences(client.StyleList, server.Figures.Styles),
            .. Differences(client.WeaponList, server.Gear.Weapons),
            .. Differences(client.ArmorList, server.Gear.Armors),
            .. Differences(client.AccessoryList, server.Gear.Accessories),
            .. Differences(client.ItemList, server.Bag.Items),
            .. Differences(client.FormationList, server.Bag.Formations),
        ];
        Assert.True(differences.Length == 0, string.Join('\n', differences));
    }

    /// <summary>For the party screens, which alone hold the parties.</summary>
    public static void AssertParty(PlayedGame game) =>
        Assert.Equal(
            game.SavedParty.Members.Select(member => (member.StyleId, member.WeaponSlot1, member.ArmorSlot1, member.SubArmorSlot1)),
            game.Store.CurrentParty!.Members.Select(member =>
                (member.StyleId, member.Weapon.WeaponId, member.MainArmor.ArmorId, member.SubArmor.ArmorId)
            )
        );

    /// <summary>
    /// Compares as sets, so order and repeated records make no difference. A weapon at level 3 here
    /// and level 4 there gives two lines, one for each side.
    /// </summary>
    static IEnumerable<string> Differences<T>(List<T> client, List<T> server)
        where T : class
    {
        // Records are compared by their written content, since the two sides hold different
        // objects.
        static string Json(T record) => $"{typeof(T).Name} {Encoding.UTF8.GetString(ApiJson.Write(record))}";
        var (held, stored) = (client.ConvertAll(Json), server.ConvertAll(Json));
        return held.Except(stored)
            .Select(record => $"only the client has {record}")
            .Concat(stored.Except(held).Select(record => $"only the server has {record}"));
    }
}
