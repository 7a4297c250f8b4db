/*
 * A player's account is linked to a sign-in account on one device and restored on another, with
 * failures put in at each stage. The tests join step texts from the constants and play them
 * through PlayedGame, whose server keeps the accounts while "device 2" and the like change the
 * device. A test first links where it needs something to restore, then arms a server fault just
 * before the step that sends the request. Results are read from both sides: Owner and ThisDevice
 * ask the server, and the dialogs, preferences and stores show what the client believes.
 */
using System.Text;
using System.Text.Json;
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Play;
using Orvane.SignIn;
using Orvane.Title;

namespace Orvane.Tests;

/// <summary>Linking and restoring between two devices, against the real server.</summary>
public sealed class AccountLinkTests
{
    const string TO_SELECTION = "tap \"メニュー\"\ntap dataCoordinationButton\ndialog AccountLinkSelectDialog";
    const string SIGN_IN = "tap socialPlatformButton\ntap okButton\ntap account1Button";
    const string LINKED = "see \"データ連携が完了しました。\"\ntap okButton";
    const string FAILED = "see \"手続きに失敗しました。\"\ntap okButton";
    const string NOT_SIGNED_IN = "see \"ログインに失敗しました。\"\ntap okButton";
    /// <summary>
    /// Accepts the restore warning and picks the platform, which leaves the sign-in screen open for
    /// the step that follows.
    /// </summary>
    const string CHOOSE = "tap okButton\ntap socialPlatformButton";
    const string SIGN_IN_PATH = "/auth/google_play/signin";

    /// <summary>
    /// The server knows the account by the lower-case hexadecimal of its address's UTF-8 bytes, in
    /// which "t" is 74. It has to be the address behind account1Button, or Owner finds nothing.
    /// </summary>
    static readonly string subject = Convert.ToHexStringLower("traveler1@example.com"u8);

    /// <summary>
    /// Null as long as no player is linked to the account.
    /// </summary>
    static long? Owner(PlayedGame game) => game.Server.Accounts.Linked(SocialServiceType.GooglePlay, subject);

    /// <summary>
    /// Gives 0 for a device that has no account yet.
    /// </summary>
    static long ThisDevice(PlayedGame game) => game.Server.Accounts.OfDevice(Network.Authentication.GetDeviceId()) ?? 0;

    [Fact]
    public void A_failed_restore_changes_nothing_and_leaves_a_title_that_can_be_touched()
    {
        // Each entry goes on from the restore warning: first backing out, then a failing or lost
        // lookup, then sign-ins that are cancelled, refused or lost, and last a fatal error and a
        // restart in the middle of signing in.
        string[] failures =
        [
            "tap cancelButton",
            "tap okButton\ndialog AccountLinkSelectDialog\nback",
            "server fail /auth/linked 1\ntap okButton\nsee \"エラーコード：4000\"\ntap okButton",
            "server lose /auth/linked 1\ntap okButton\ndialog NetworkErrorDialog\ntap noButton",
            $"{CHOOSE}\ntap signInCancelButton\n{NOT_SIGNED_IN}",
            $"{CHOOSE}\nwait 1\nback\nwait 0.5\n{NOT_SIGNED_IN}",
            $"{CHOOSE}\ntap invalidCredentialButton\n{FAILED}",
            $"{CHOOSE}\ntap addAccountButton\n{FAILED}",
            $"server lose {SIGN_IN_PATH} 1\n{CHOOSE}\ntap account1Button\ndialog NetworkErrorDialog\ntap noButton",
            $"{CHOOSE}\nwait 1\nfatal \"\"\ntap account1Button",
            $"{CHOOSE}\nwait 1\nrestart",
        ];
        using var game = new PlayedGame();
        // The first device makes the link, so that the restores below fail for the reason under
        // test and not because there is nothing to restore.
        game.Drive($"{TO_SELECTION}\n{SIGN_IN}\n{LINKED}");
        foreach (var (index, steps) in failures.Index())
        {
            // By the question of a first start, which has used up the start button.
            game.Drive($"device {index + 2}\nquickly tap gameStartButton\ntap yesButton\ndialog AccountRestoreWarningDialog\n{steps}");
            // Reaching the terms of service proves that the start button works again, and that the
            // game treats this as a new player's device.
            game.Drive("quickly wait 2\nquickly tap gameStartButton\ndialog TermsOfServiceDialog\nunseen \"連携エラー\" 0.1");
            // The failed device must neither have become the linked player nor have traces of a
            // restore: no pending unlock migration and no tutorial progress.
            Assert.NotEqual(Owner(game), ThisDevice(game));
            Assert.False(PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock);
            Assert.False(Preferences.Player.HasKey(PlayerPrefsKey.TUTORIAL_SEQUENCE));
        }
    }

    [Theory]
    [InlineData("", LINKED)]
    [InlineData("", "dialog AccountLinkResultDialog\nkill")]
    [InlineData($"server drop {SIGN_IN_PATH} 1", $"dialog NetworkErrorDialog\ntap yesButton\n{LINKED}")]
    [InlineData($"server drop {SIGN_IN_PATH} 1", "dialog NetworkErrorDialog\ntap noButton\nwait 2")]
    [InlineData($"server garble {SIGN_IN_PATH} 1", LINKED)]
    [InlineData("server fail /player/create 1 4000", $"dialog AccountLinkResultDialog\nwait 1\nunseen SystemErrorDialog 0.1\n{LINKED}")]
    public void A_restored_player_has_all_goods_and_unlocks(string fault, string afterSignIn)
    {
        // The cases cover a restore that succeeds, a game killed at the result, a dropped answer
        // that is retried or given up, a garbled answer, and a failure of the player request that
        // follows. The server may have finished the restore although the client never heard of it,
        // so all of them have to end with the same possessions.
        using var game = new PlayedGame("middle");
        game.Drive($"{TO_SELECTION}\n{SIGN_IN}\n{LINKED}");
        var before = Possessions(game);

        // The fault is armed before the restore begins, so that it meets the sign-in on the second
        // device and not the linking on the first.
        game.Drive($"device 2\n{fault}\ntap accountLinkButton\n{CHOOSE}\ntap account1Button\n{afterSignIn}");
        game.Drive("tap gameStartButton");
        // Without this flag the client doesn't know that it has inherited a player and asks its
        // question at the start; the no goes on to the terms.
        if (!Preferences.Player.GetBool(PlayerPrefsKey.PLAYER_INHERITATION))
            game.Drive("tap noButton");
        game.Drive("tap agreeButton\ntap allowButton\npane HomeTopPane 120\nwait 1");
        Assert.Equal(before, Possessions(game));
        Assert.False(TutorialProgress.IsTutorial());
    }

    /// <summary>What the client knows, not the server.</summary>
    static string Possessions(PlayedGame game)
    {
        var (data, unlocks) = (game.Get<PlayerDataStore>(), PlayerSetting.I.UnlockSetting);
        // The order of unlocked areas may differ between the devices without meaning anything, so
        // they are sorted before they are compared as text. This changes the live setting too.
        unlocks.UnlockedQuestAreas = [.. unlocks.UnlockedQuestAreas.Order()];
        unlocks.UnlockedQuestAreaEffects = [.. unlocks.UnlockedQuestAreaEffects.Order()];
        object?[] goods = [game.Get<PlayerStore>().Player, data.PlayerTotalCoin.Value, data.PlayerAurum.Value, unlocks];
        object?[] records = [data.Styles, data.Weapons, data.Armors, data.Accessories, data.Formations, data.Items];
        // The records go through the API's own writer, keyed by their place in the array, "0" for
        // the styles up to "5" for the items.
        return JsonSerializer.Serialize(goods)
            + Encoding.UTF8.GetString(Model.Api.ApiJson.WriteBody(records.Index().ToDictionary(one => $"{one.Index}", one => one.Item)));
    }

    [Fact]
    public void An_account_of_another_player_is_taken_only_after_the_question()
    {
        using var game = new PlayedGame();
        // The account belongs to someone else before this device tries to link it, which is what
        // brings up the question.
        long other = game.Server.Accounts.SignUp("the device of another player");
        game.Server.Accounts.Link(SocialServiceType.GooglePlay, subject, other);

        game.Drive($"{TO_SELECTION}\n{SIGN_IN}\ndialog AccountLinkOverwriteDialog\ntap cancelButton\nsee socialPlatformUnlinkingObject");
        // Here the player agrees but the server refuses, and the link must stay with the other
        // player. Only the accepted request further down moves it.
        game.Drive($"{SIGN_IN}\ndialog AccountLinkOverwriteDialog\nserver fail /auth/google_play/link 1 4103\ntap okButton\n{FAILED}");
        Assert.Equal(other, Owner(game));

        game.Drive($"{SIGN_IN}\ndialog AccountLinkOverwriteDialog\ntap okButton\n{LINKED}\nsee socialPlatformLinkingObject");
        Assert.Equal(ThisDevice(game), Owner(game));
    }

    [Fact]
    public void Unlinking_asks_first_and_signs_out_even_when_it_is_refused()
    {
        const string ASKED = "tap socialPlatformButton\nsee \"データ連携解除\"";
        using var game = new PlayedGame();
        // Answering no keeps both the link and the sign-in.
        game.Drive($"{TO_SELECTION}\n{SIGN_IN}\n{LINKED}\n{ASKED}\ntap noButton\nsee socialPlatformLinkingObject");
        Assert.True(HostActivity.IsSignedInForPlayGames());

        // A refused unlinking leaves the link in place but has already signed out. The next
        // attempt must therefore work without a sign-in, and only then does the server forget the
        // owner.
        game.Drive($"server fail /auth/google_play/unlink 1\n{ASKED}\ntap yesButton\n{FAILED}\nsee socialPlatformLinkingObject");
        Assert.False(HostActivity.IsSignedInForPlayGames());

        game.Drive($"{ASKED}\ntap yesButton\nsee \"連携を解除しました。\"\ntap okButton\nsee socialPlatformUnlinkingObject");
        Assert.Null(Owner(game));
    }

    /// <summary>
    /// The selection normally opens again after each attempt. Each case names a failure and the
    /// screen it must lead to; the third lets the link itself succeed and fails the request after
    /// it.
    /// </summary>
    [Theory]
    [InlineData("server fail /auth/linked 1\ntap facebookButton\ndialog SystemErrorDialog\ntap okButton", "HomeMenuPane")]
    [InlineData($"server lose /auth/google_play/link 1\n{SIGN_IN}\ndialog NetworkErrorDialog\ntap noButton", "GameStartPane")]
    [InlineData($"server status /player/link 1 503\n{SIGN_IN}\n{LINKED}\ndialog SystemErrorDialog\ntap okButton", "GameStartPane")]
    public void A_failure_ends_the_loop_of_selections(string steps, string screen)
    {
        using var game = new PlayedGame();
        game.Drive($"{TO_SELECTION}\n{steps}\npane {screen}\nwait 2");
        // Looked at 2 seconds later, so that a selection that opened again would be noticed.
        Assert.Equal(screen, Front.Name);
    }

    [Fact]
    public void Game_Center_has_no_sign_in_here()
    {
        using var game = new PlayedGame();
        // The task isn't awaited, because it can't finish before the steps below have closed its
        // dialogs. A failed sign-in must complete it normally and not throw.
        var linking = game.Get<SocialAction>().GetHelper(SocialServiceType.GameCenter)!.Link();
        game.Drive($"see \"Game Center の、練習用のログインです。\"\ntap okButton\n{NOT_SIGNED_IN}");
        game.Until(() => linking.IsCompletedSuccessfully);
    }
}
