using Orvane.Flux;
using Orvane.Model.Api;

namespace Orvane.Tests.Home;

public sealed class StaminaTests
{
    /// <param name="elapsed">Seconds since the server counted.</param>
    /// <param name="next">Seconds until the next point.</param>
    [Theory]
    [InlineData(100, 0, 80), InlineData(180, 1, 180)]
    [InlineData(500, 1, 40)] // one point a tick, however long it was; the rest counts on
    public void Stamina_recovers_a_point_in_three_minutes(int elapsed, int points, int next)
    {
        using var game = new PlayedGame();
        var stamina = game.Get<PlayerDataStore>().PlayerStamina;
        game.Get<PlayerDataAction>()
            .UpdatePlayerStatus(
                new PlayerStatus
                {
                    Stamina = 10,
                    MaxStamina = 50,
                    StaminaUpdatedAt = TimeManager.ClientTimeStamp32 - elapsed,
                }
            );
        game.Drive("wait 1.05");
        Assert.Equal(10 + points, stamina.Value);
        game.Drive($"skip {next - 4}");
        Assert.Equal(10 + points, stamina.Value);
        game.Drive("skip 6");
        Assert.Equal(11 + points, stamina.Value);
    }
}
