/*
 * Plays the game on a data folder whose files are damaged, removed, copied or made read-only
 * between two runs, and checks that the player comes back or that the start fails with a clear
 * message. The changes are made in the callback of PlayedGame.Restart, mostly through FilesOf and
 * Spoil. An amount of aurum set beforehand shows afterwards that the player's progress has
 * survived. The tests of read-only files and of the full disk are entered twice: without
 * OwnProcess.Folder they pass a folder on, and with it they play in that folder.
 */
using System.IO.Compression;
using Engine.Tests;
using Orvane.Flux;
using Orvane.Game;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;
using Orvane.Server.Switches;

namespace Orvane.Tests;

/// <summary>Damaged, lost, read-only and old files in the data folder, and a full disk.</summary>
public sealed class DataFolderTests
{
    public enum Damage
    {
        /// <summary>
        /// The first half stays: of 101 bytes, 50.
        /// </summary>
        CutShort,
        Emptied,
        /// <summary>
        /// The length stays and the middle half is overwritten: of 100 bytes, those from 25 to 74.
        /// </summary>
        Garbled,
        Missing,
    }

    /// <summary>
    /// Compared together with the player's id, it tells a player whose progress is kept from one
    /// who merely signs in again.
    /// </summary>
    const int AURUM = 4321;
    const string SAVE = "server/server.db";

    /// <summary>Everything but the server's file of players. A folder stands for all files in it.</summary>
    static readonly string[] repairable =
    [
        "player/application.json",
        "player/player.json",
        "player/player.key",
        "player/store-purchases.json",
        "player/AssetBundles",
        "server/authority.cer",
        "server/outside-accounts.json",
        "server/server.db-journal",
        "server/server.pfx",
        "server/store.key",
        "cache",
    ];

    /// <summary>
    /// Built from the enum, so a new kind of damage becomes a case of both theories, and Spoil must
    /// handle it.
    /// </summary>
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
        // Spoil reads a file before damaging it, so every listed path must exist by now, also
        // those that plain play doesn't write.
        WriteAllSettings();
        // Taken before any damage. The comparison at the end shows that spoiled music was fetched
        // again and not played or kept as it was.
        byte[] music = StoredMusic(game);
        foreach (string path in repairable)
        {
            // One path is spoiled in each round, and nothing is put back by the test. The game has
            // to mend each file itself before the next round.
            game.Restart(data => Spoil(Path.Combine(data, path), damage));
            EnterAgreeingToAll(game);
            // The path is in both tuples just so that a failure names it.
            Assert.Equal((path, player, AURUM), (path, game.Player.Profile.PlayerId, game.Player.Profile.Aurum));
        }
        Assert.Equal(music, StoredMusic(game));
    }

    [Theory, MemberData(nameof(Damages))]
    public void A_lost_save_is_reported_at_every_start_until_it_is_put_back(Damage damage)
    {
        using var game = new PlayedGame("new", call => call.Player.Profile.Aurum = AURUM);
        byte[] backup = [];
        void Lose(string data)
        {
            // The backup must be taken here, before the damage, as the last step puts these very
            // bytes back.
            backup = File.ReadAllBytes(Path.Combine(data, SAVE));
            Spoil(Path.Combine(data, SAVE), damage);
        }
        // The second start changes nothing and must fail with the same report. This shows that the
        // first failure hasn't left a new, empty save in place of the lost one. The pattern allows
        // one line only, and no space in the path of the folder.
        foreach (var change in new[] { Lose, (string _) => { } })
            Assert.Matches(@"^The saved game \S+server\.db [^\n]+$", Assert.Throws<IOException>(() => game.Restart(change)).Message);

        game.Restart(data => File.WriteAllBytes(Path.Combine(data, SAVE), backup));
        game.Drive("enter");
        Assert.Equal(AURUM, game.Player.Profile.Aurum);
    }

    /// <summary>One save can hold players of several devices, and of anybody who reaches the server's port.</summary>
    [Fact]
    public void A_device_that_has_lost_its_sign_in_data_gets_its_own_player_and_no_other()
    {
        using var game = new PlayedGame("middle");
        long own = game.Player.Profile.PlayerId;
        // Makes sure that the player has this unlocked to begin with; otherwise the same check
        // after the restart would say nothing about finding it out anew.
        Assert.True(PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked);
        // The stranger becomes the latest account, so a game that simply took the latest one would
        // fail the comparison of ids.
        AddStranger();
        game.Restart(data => File.Delete(Path.Combine(data, "player/player.json")));
        EnterAgreeingToAll(game);
        Assert.Equal(own, game.Player.Profile.PlayerId);
        // What is open is found out anew.
        Assert.True(PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked);

        // Now the device has no player of its own. It must be told to sign up, although the
        // stranger is there as the latest account.
        game.Drive("player none");
        AddStranger();
        game.Drive("restart");
        Assert.True(Network.Authentication.MustSignup);

        void AddStranger()
        {
            const string SECRET = "the device of a stranger";
            // Signing in comes first, because the next line relies on OfDevice finding an account
            // for this secret.
            game.Server.Accounts.SignIn(SECRET);
            game.Server.Switches.LatestAccount = game.Server.Accounts.OfDevice(SECRET)!.Value;
            game.ChangePlayer(call => Presets.Load(call, "new"));
        }
    }

    /// <summary>As the notices tell whoever changes machines. There, nobody can read what was encrypted for the user of the old one.</summary>
    [Fact]
    public void A_copy_of_the_folder_goes_on_on_another_machine()
    {
        // Declared before both games and therefore disposed after them, as the second one plays in
        // it.
        using var folder = new TestFolder();
        long player;
        using (var game = new PlayedGame("new", call => call.Player.Profile.Aurum = AURUM))
        {
            player = game.Player.Profile.PlayerId;
            game.Restart(data =>
            {
                // Links are left out: they point to shared content outside the folder. The copy
                // starts without those cached bundles.
                foreach (string file in FilesOf(data).Where(file => new FileInfo(file).LinkTarget == null))
                {
                    string copy = Path.Combine(folder.Path, Path.GetRelativePath(data, file));
                    Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                    File.Copy(file, copy);
                }
            });
        }
        // Stands for the other machine, where the key can't be read. The game must find its player
        // without it.
        File.Delete(Path.Combine(folder.Path, "player/player.key"));
        using var other = new PlayedGame(new ScriptedGame(new HeadlessWindow(), folder.Path));
        other.Drive("allow \"counts as missing\"");
        EnterAgreeingToAll(other);
        Assert.Equal((player, AURUM), (other.Player.Profile.PlayerId, other.Player.Profile.Aurum));
    }

    [Fact]
    public void Only_the_owner_can_hold_the_lock_also_one_from_an_earlier_version()
    {
        // Windows has no Unix file modes, and asking for them there throws.
        if (OperatingSystem.IsWindows())
            return;
        using var data = new TestFolder();
        // The first round creates the lock file. It stays after release and is then made readable
        // for others, as an earlier version may have left it, so the second round checks that
        // taking the lock narrows the mode of an existing file.
        for (int round = 0; round < 2; round++)
        {
            using (DataLock.Take(data.Path))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(data.File("lock")));
            File.SetUnixFileMode(data.File("lock"), UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.OtherRead);
        }
    }

    /// <summary>Whatever happens to the files beside it after a kill, nothing is lost.</summary>
    [Fact]
    public void The_save_alone_holds_everything_while_the_game_runs()
    {
        using var game = new PlayedGame();
        game.ChangePlayer(call => call.Player.Profile.Aurum = AURUM);
        // Read while the game is still running, so the bytes hold just what has reached the save
        // by then, without the help of an orderly end.
        byte[] running = File.ReadAllBytes(game.Server.SaveFile);
        game.Restart(data =>
        {
            // The whole folder goes, with the journal and the keys, so that the save has nothing
            // beside it to be completed from.
            Directory.Delete(Path.Combine(data, "server"), recursive: true);
            SafeFile.Write(Path.Combine(data, SAVE), running);
        });
        game.Drive("enter");
        Assert.Equal(AURUM, game.Player.Profile.Aurum);
    }

    [Fact]
    public void A_read_only_file_does_no_harm_and_a_read_only_folder_is_reported()
    {
        if (OwnProcess.Folder is not { } data)
        {
            using var folder = new TestFolder();
            OwnProcess.Pass(folder.Path, Disk.ObeyingModes());
            return;
        }
        using var game = new PlayedGame(new ScriptedGame(new HeadlessWindow(), data));
        game.Drive("player new");
        WriteAllSettings();
        LoadMusic(game);
        // A path stands for every file whose path starts with it. A file that the game newly
        // writes into these folders fails the check below until it is listed.
        string[] known = [SAVE, .. repairable];
        var files = Places.FoldersIn(data).SelectMany(FilesOf).Select(file => Path.GetRelativePath(data, file));
        Assert.All(files, file => Assert.Contains(known, file.StartsWith));

        // Each round starts with one more path read-only, checks the values of the round before,
        // then writes new ones while that path is read-only. Round 0 protects the save, reads the
        // 0 in the settings and writes 1; round 1 protects application.json and must find 1
        // everywhere. After all 12 paths the number is 12.
        int round = 0;
        foreach (string path in known)
        {
            game.Restart(_ => Array.ForEach(FilesOf(Path.Combine(data, path)), MakeReadOnly));
            game.Drive("enter");
            Assert.Equal((round, round), (Preferences.Player.GetInt("round"), Preferences.Application.GetInt("round")));
            // In round 0 no amount has been set yet, so there is nothing to compare.
            Assert.True(round == 0 || game.Player.Profile.Aurum == round, path);
            round++;
            game.ChangePlayer(call => call.Player.Profile.Aurum = round);
            WriteAllSettings(round);
        }

        string bundles = BundleCache.Current.Folder;
        var folders = Directory.GetDirectories(data, "*", SearchOption.AllDirectories);
        // Folders directly inside that of the bundles are left out, and the data folder itself is
        // added.
        foreach (string folder in folders.Where(folder => Path.GetDirectoryName(folder) != bundles).Append(data))
        {
            Disk.SetWritable(folder, false);
            string message = Assert.Throws<IOException>(() => game.Restart(_ => { })).Message;
            // Made writable again before the next folder's turn, so that each message can name
            // just the one folder that is blocked.
            Disk.SetWritable(folder, true);
            Assert.StartsWith($"The game can't save to {folder}. ", message);
            Assert.DoesNotContain('\n', message);
        }
        // With every folder writable again the game must start, and the failed starts may not have
        // cost the last amount.
        game.Restart(_ => { });
        game.Drive("enter");
        Assert.Equal(round, game.Player.Profile.Aurum);

        // Cached bundles are links to the shared content, which must stay as it is.
        static void MakeReadOnly(string file)
        {
            if (new FileInfo(file).LinkTarget == null)
                Disk.SetWritable(file, false);
        }
    }

    [Fact]
    public void A_disk_that_fills_during_play_is_reported_and_costs_nothing()
    {
        if (OwnProcess.Folder is { } data)
        {
            PlayOnAFullDisk(data);
            return;
        }
        // Asked only on the outer pass; the inner one has already returned above.
        Disk.SkipUnlessItCanBeFilled();
        using var folder = new TestFolder();
        OwnProcess.Pass(folder.Path);
        // No half-written file may remain: none whose name has a dot and ends in new, tmp or a
        // part of 32 characters, such as player.json.tmp.
        Assert.DoesNotContain(FilesOf(folder.Path), file => Path.GetFileName(file).Split('.') is [_, .., "new" or "tmp" or { Length: 32 }]);

        // Unlike the test of read-only files, this one goes on after the inner pass: with room on
        // the disk again, the same folder must load with the full amount.
        using var game = new PlayedGame(new ScriptedGame(new HeadlessWindow(), folder.Path));
        game.Drive("enter");
        Assert.Equal(AURUM * 10, game.Player.Profile.Aurum);
    }

    static void PlayOnAFullDisk(string data)
    {
        var terminal = new StringWriter();
        // Replaced before the game starts, so that its reports are caught from the beginning. This
        // holds for the whole process, which is why the test plays in one of its own.
        Console.SetError(terminal);
        using var game = new PlayedGame(new ScriptedGame(new HeadlessWindow(), data));
        game.Drive($"player middle at-title\nserver set profile.aurum {AURUM * 10}\nenter");
        // Everything up to the confirmation happens while there is still room, so that the
        // purchase itself meets the full disk.
        game.Drive("tap \"ショップ\"\ntap weeklyShopButton\ntap Product3002/buyButton\ndialog ShopProductPurchaseConfirmDialog");
        Disk.Fill();
        game.Drive(
            """
            expect "disk is full"
            tap confirmButton
            dialog SystemErrorDialog
            """
        );
        string[] lines = terminal.ToString().Split('\n');
        // Exactly one line may say this, however often saving was tried.
        Assert.Single(lines, line => line.StartsWith($"The game can't save to {game.Server.SaveFile}. Is the disk full"));
        // Both the server's player and the copy that the screens use must still have 43210: the
        // failed purchase is undone on both sides.
        Assert.Equal((AURUM * 10, AURUM * 10), (game.Player.Profile.Aurum, game.Get<PlayerDataStore>().PlayerAurum.Value));

        // A direct write to the cache throws to its caller, whereas the music and the settings
        // below must get by without an exception.
        Assert.Throws<IOException>(() => BundleCache.Current.Write("a download", default, [1]));
        game.Drive(
            """
            allow "A sound file can't be stored"
            allow "bgm_battle_common"
            allow "Settings can't be written"
            """
        );
        LoadMusic(game);
        // Not even part of the music may be left. The folder itself must exist, since FilesOf
        // gives back a missing path as if it were a file.
        Assert.Empty(FilesOf(Path.Combine(Folders.Data, "AssetBundles")));
        Preferences.Player.SetInt("round", 1);
        Preferences.Player.Flush();
        game.Drive("tap okButton\npane GameStartPane");
    }

    [Fact]
    public void A_save_of_the_first_release_still_loads()
    {
        using var game = new PlayedGame();
        // The archive is unpacked over a folder that the game has already filled, hence the
        // overwriting. Files that the archive lacks stay as they are.
        game.Restart(data =>
            ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "Saves", "first-release.zip"), data, overwriteFiles: true)
        );
        game.Drive(
            """
            clock +270d
            tap gameStartButton
            tap noButton
            tap allowButton
            state profile.paid_jewels = 5000
            state parties.made.count > 0
            bonuses
            see "10,000"
            tap "編成"
            pane PartyTopPane
            """
        );
    }

    [Fact]
    public void A_save_of_the_first_release_gives_its_only_player_back_when_the_sign_in_data_is_lost()
    {
        using var game = new PlayedGame();
        game.Restart(data =>
        {
            ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "Saves", "first-release.zip"), data, overwriteFiles: true);
            // Must follow the unpacking, which would otherwise bring the file back.
            File.Delete(Path.Combine(data, "player/player.json"));
        });
        game.Drive("clock +270d");
        // Checked before the title is passed, as entering could sign up a new player and hide the
        // loss.
        Assert.False(Network.Authentication.MustSignup);
        EnterAgreeingToAll(game);
        Assert.Equal(5000, game.Player.Profile.PaidJewels);
    }

    /// <summary>What was lost decides which questions the title asks again.</summary>
    static void EnterAgreeingToAll(PlayedGame game)
    {
        game.Drive("pane GameStartPane\ntap gameStartButton");
        // The questions may come in any number and order, so each round looks for all three
        // buttons and taps those that are active. Waiting for a button to vanish keeps it from
        // being tapped twice. The half second skipped lets the game go on between two looks.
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

    /// <summary>Writes all settings, also those that only a purchase for money and an outside account bring.</summary>
    static void WriteAllSettings(int round = 0)
    {
        foreach (var settings in new[] { Preferences.Player, Preferences.Application, SignIn.OutsideAccounts.Directory })
        {
            // The test of read-only files reads this number back after the next start to see
            // whether the write arrived.
            settings.SetInt("round", round);
            settings.Flush();
        }
        // An empty list, written directly because no purchase is made here.
        SafeFile.Write(Path.Combine(Folders.Data, "store-purchases.json"), "[]"u8);
    }

    /// <summary>As a battle does. Its music is streamed from a file of its own.</summary>
    static void LoadMusic(PlayedGame game)
    {
        bool hasEnded = false;
        // Loading goes on only while the game runs, so Until drives it until the callback comes.
        // That the loading has ended doesn't mean that a file was stored; on a full disk it ends
        // too.
        using var loading = MediaManager.I.LoadCueSheets(["bgm_battle_common"], () => hasEnded = true);
        game.Until(() => hasEnded);
    }

    static byte[] StoredMusic(PlayedGame game)
    {
        LoadMusic(game);
        // Requires exactly one stored file, so nothing else may have been cached in this folder
        // before.
        return File.ReadAllBytes(Assert.Single(FilesOf(Path.Combine(Folders.Data, "AssetBundles"))));
    }

    /// <summary>
    /// A path that is no folder is given back unchecked, even if nothing is there; the caller
    /// notices when it opens the file.
    /// </summary>
    static string[] FilesOf(string path) => Directory.Exists(path) ? Directory.GetFiles(path, "*", SearchOption.AllDirectories) : [path];

    static void Spoil(string path, Damage damage)
    {
        foreach (string file in FilesOf(path))
        {
            byte[] bytes = File.ReadAllBytes(file);
            // Cached bundles are links to the shared content, which must stay whole.
            File.Delete(file);
            // The fixed seed gives the same garbage in every run, so a failure can be repeated.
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
