using Orvane.Flux;
using Orvane.Server;

namespace Orvane.Tests;

public sealed class OwnerTests
{
    [Fact]
    public void A_party_that_was_not_sent_waits_for_its_player()
    {
        using var game = new PlayedGame("middle");
        var party = game.Player.Parties.Parties[0];
        long id = game.Get<PlayerStore>().Player.PlayerId;
        PlayerSetting.I.UnsentParties.Keep(party);
        game.Get<PlayerAction>().TriggerPlayer(new Player { PlayerId = 5 });
        Assert.Empty(PlayerSetting.I.UnsentParties.Parties);
        game.Get<PlayerAction>().TriggerPlayer(new Player { PlayerId = id });
        Assert.Single(PlayerSetting.I.UnsentParties.Parties);
    }
}
