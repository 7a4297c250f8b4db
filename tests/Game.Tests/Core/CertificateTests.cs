using System.Security.Cryptography.X509Certificates;
using Engine.Tests;
using Orvane.Game;
using Orvane.Server.Hosting;

namespace Orvane.Tests;

/// <summary>The game's own server has certificates of its own, which the client checks.</summary>
public sealed class CertificateTests
{
    [Theory]
    [InlineData(-50)]
    [InlineData(50)]
    public void Certificates_made_while_the_clock_was_wrong_do_not_lock_the_player_out(int years)
    {
        using var game = new PlayedGame();
        game.Restart(data =>
        {
            string folder = Path.Combine(data, "server");
            File.Delete(Path.Combine(folder, "server.pfx"));
            CertificateChain.LoadOrMake(folder, DateTimeOffset.UtcNow.AddYears(years));
        });
        game.Drive("enter");
    }

    [Fact]
    public void A_strange_server_is_refused_and_the_log_says_why()
    {
        using var game = new PlayedGame();
        using var folder = new TestFolder();
        var own = CertificateChain.LoadOrMake(Path.GetDirectoryName(game.Server.SaveFile)!, DateTimeOffset.UtcNow);
        var strange = CertificateChain.LoadOrMake(folder.Path, DateTimeOffset.UtcNow);
        var old = CertificateChain.LoadOrMake(folder.Path, DateTimeOffset.UtcNow.AddYears(-50));
        using var log = new LogWatch();
        game.Drive("allow \"was refused\"");
        foreach (
            var (host, certificates, fault) in new (string, X509Certificate2[], string?)[]
            {
                ("localhost", [own.Server, own.Authority], null),
                ("example.com", [own.Server, own.Authority], "its certificate is for CN=localhost"),
                ("localhost", [own.Server, strange.Authority], "is not signed by"),
                ("localhost", [strange.Server, strange.Authority], "no key in its chain is known"),
                ("localhost", [old.Server, old.Authority], "CN=localhost is valid from "),
                ("localhost", [], "it has no certificate"),
            }
        )
        {
            Assert.Equal(
                (fault, fault == null),
                (fault, new WhiteListCertificateVerifyer().IsValid(new Uri($"https://{host}"), certificates))
            );
            if (fault == null)
                Assert.Null(log.TakeUnannounced());
            else
                Assert.Contains(fault, log.TakeUnannounced());
        }
    }
}
