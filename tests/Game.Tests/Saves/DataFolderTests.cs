using System.IO.Compression;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;

namespace Orvane.Tests;

/// <summary>Damaged, lost and old files in the data folder.</summary>
public sealed class DataFolderTests
{
    public enum Damage
    {
        CutShort,
        Emptied,
        Garbled,
        Missing,
    }

    const int AURUM = 4321;
    const string SAVE = "server/server.db";

    /// <summary>Everything but the server's file of players. A folder stands for all files in it.</summary>
    static readonly string[] repairable =
    [
        "player/application.json",
        "player/player.json",
        "player/player.key",
        "server/authority.cer",
        "server/server.pfx",
        "server/store.key",
        "cache",
    ];

    public static TheoryData<Damage> Damages => [.. Enum.GetValues<Damage>()];

    [Theory, MemberData(nameof(Damages))]
    public void The_same_player_reaches_the_town_whichever_other_file_is_damaged(Damage damage)
    {
        using var game = new PlayedGame("new", call => call.Player.Profile.Aurum = AURUM);
        long player = game.Player.Profile.PlayerId;
        game.Drive(
            """
            allow "can't be read"
            allow "counts as missing"
            allow "AssetBundlesizeList"
            """
        );
        foreach (string path in repairable)
        {
            game.Restart(data => Spoil(Path.Combine(data, path), damage));
            EnterAgreeingToAll(game);
            Assert.Equal((path, player, AURUM), (path, game.Player.Profile.PlayerId, game.Player.Profile.Aurum));
        }
    }

    [Theory, MemberData(nameof(Damages))]
    public void A_lost_save_is_reported_at_every_start_until_it_is_put_back(Damage damage)
    {
        using var game = new PlayedGame("new", call => call.Player.Profile.Aurum = AURUM);
        byte[] backup = [];
        void Lose(string data)
        {
            backup = File.ReadAllBytes(Path.Combine(data, SAVE));
            Spoil(Path.Combine(data, SAVE), damage);
        }
        foreach (var change in new[] { Lose, (string _) => { } })
            Assert.Matches(@"^The saved game \S+server\.db [^\n]+$", Assert.Throws<IOException>(() => game.Restart(change)).Message);

        game.Restart(data => File.WriteAllBytes(Path.Combine(data, SAVE), backup));
        game.Drive("enter");
        Assert.Equal(AURUM, game.Player.Profile.Aurum);
    }

    [Fact]
    public void A_save_of_the_first_release_still_loads()
    {
        using var game = new PlayedGame();
        game.Restart(data =>
            ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "Saves", "first-release.zip"), data, overwriteFiles: true)
        );
        game.Drive(
            """
            clock +270d
            tap gameStartButton
            tap noButton
            tap gameStartButton
            tap allowButton
            state profile.paid_jewels = 5000
            bonuses
            see "10,000"
            tap "編成"
            pane PartyTopPane
            """
        );
    }

    /// <summary>What was lost decides which questions the title asks again.</summary>
    static void EnterAgreeingToAll(PlayedGame game)
    {
        game.Drive("pane GameStartPane\ntap gameStartButton");
        game.Until(
            () =>
            {
                foreach (string button in new[] { "agreeButton", "allowButton", "downloadButton" })
                    if (Finder.Find(new Word(button, IsQuoted: false)) is { IsActive: true })
                        game.Drive($"tap {button}\nunseen {button}");
                game.Drive("skip 0.5");
                return game.Get<ViewManager>().StartedView is HomeView;
            },
            seconds: 120
        );
    }

    static void Spoil(string path, Damage damage)
    {
        foreach (string file in Directory.Exists(path) ? Directory.GetFiles(path, "*", SearchOption.AllDirectories) : [path])
        {
            byte[] bytes = File.ReadAllBytes(file);
            // Cached bundles are links to the shared content, which must stay whole.
            File.Delete(file);
            if (damage == Damage.Garbled)
                new Random(1).NextBytes(bytes.AsSpan(bytes.Length / 4, bytes.Length / 2));
            if (damage != Damage.Missing)
                File.WriteAllBytes(
                    file,
                    bytes.AsSpan(
                        0,
                        damage == Damage.Emptied ? 0
                            : damage == Damage.CutShort ? bytes.Length / 2
                            : bytes.Length
                    )
                );
        }
    }
}
