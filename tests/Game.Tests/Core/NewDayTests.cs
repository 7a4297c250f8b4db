using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Gachas;

namespace Orvane.Tests;

/// <summary>Screens and dialogs that are left open over the end of a game day.</summary>
public sealed class NewDayTests
{
    const int QUEST = 330101001;
    const string TO_EXPEDITION =
        "tap \"道場\"\ntap expeditionButton\ndialog OKDialog\nback\npane ExpeditionTopPane\ntap Stage1\npane ExpeditionStagePane";

    /// <param name="Way">From the town to what shows the evening.</param>
    /// <param name="Morning">What the player finds there, and that a touch of it works.</param>
    sealed record Screen(string Day, Action<PlayedGame> Way, string Morning, Action<Call>? Evening = null, string Options = "");

    static readonly Dictionary<string, Screen> screens = new()
    {
        ["the town"] = new("2026-04-01", _ => { }, "dialog LoginBonusDialog\nsee \"通算 2 日ご来場\"", Options: "login-bonus"),
        ["missions over the town"] = new(
            "2026-04-01",
            game => game.Drive("tap \"ミッション\"\ndialog MissionTopDialog\nsee receiveButton"),
            "wait 1\ndialog MissionTopDialog 1\nunseen receiveButton\ntap closeButton\ndialog LoginBonusDialog",
            Options: "login-bonus"
        ),
        ["a used free draw"] = new(
            "2026-04-01",
            game => game.Drive(GachaPages.Reach(GachaPages.STANDARD) + "\nhold \"１日１回限定\" 0.1\nwait 1\npane GachaTopPane 1"),
            "wait 2\ntap \"１日１回限定\"\ndialog GachaJewelConfirmDialog",
            call => call.Player.Gachas.ByButton[DailyDraw(call).GachaButtonId] = new GachaLog.Uses { Count = 1, LastAt = call.Now }
        ),
        ["tickets, some pages on"] = new(
            "2026-04-02",
            game => game.Drive(GachaPages.Reach(GachaPages.TICKETS) + "\nsee \"招待状を五枚\""),
            "wait 2\ntap \"招待状を五枚\"\ndialog GachaTicketConfirmDialog"
        ),
        ["a draw from a gacha on its last evening"] = new(
            "2026-04-21",
            game => game.Drive(GachaPages.Reach(GachaPages.LIMITED) + "\ntap \"10回ガチャ\"\ndialog GachaPaidJewelConfirmDialog"),
            "tap yesButton\nsee \"ホームへ戻ります。\"\ntap okButton\npane HomeTopPane"
        ),
        ["the shops on a campaign's last evening"] = new(
            "2026-04-22",
            game => game.Drive("tap \"ショップ\"\ntap specialShopButton\ndialog ShopSpecialDialog"),
            "see \"販売終了\"\ntap okButton\nunseen specialShopButton\nview ShopView"
        ),
        ["an exchange on its last evening"] = new(
            "2026-04-13",
            game => game.Drive("tap \"ショップ\"\ntap exchangeShopButton\ntap Banner11\ndialog ShopExchangeDialog"),
            "see \"ショップ期限切れ\"\ntap okButton\ndialog ShopExchangeTopDialog\nunseen Banner11"
        ),
        ["the goods of the day"] = new(
            "2026-04-01",
            game => game.Drive("tap \"ショップ\"\ntap dailyShopButton\nsee \"次の入荷は 04:00\""),
            "unseen \"次の入荷は 04:00\"\ntap buyButton\ntap confirmButton\ndialog ReceiveResultSingleDialog"
        ),
        ["what was sold out for the week"] = new(
            "2026-04-06",
            game => game.Drive("tap \"ショップ\"\ntap weeklyShopButton\nsame Product3001/soldStock \"残り 0/2\""),
            "same Product3001/soldStock \"残り 2/2\"\ntap Product3001/buyButton\ntap confirmButton\ndialog ReceiveResultSingleDialog",
            call => call.Player.Shop.ByProduct[3001] = new() { Count = 2, LastAt = call.Now }
        ),
        ["what was sold out for the month"] = new(
            "2026-05-01",
            game => game.Drive("tap \"ショップ\"\ntap jewelShopButton\nsame Product1007/soldStock \"残り 0/1\""),
            "same Product1007/soldStock \"残り 1/1\"",
            call => call.Player.Shop.ByProduct[1007] = new() { Count = 1, LastAt = call.Now }
        ),
        ["presents on their last evening"] = new(
            "2026-04-01",
            game => game.Drive("tap \"プレゼント\"\nsee receiveBtn"),
            // Those have run out; what the day's missions had earned came instead.
            "see \"2 / 200\"\nsee \"「おはようの一礼」の分を、お預かりしていました。\"\npane HomePresentPane",
            call => call.Player.Presents.Boxes.ForEach(box => box.ExpiredAt = call.Now + 100)
        ),
        ["an expedition whose early returns are used up"] = new(
            "2026-04-02",
            game => game.Drive(TO_EXPEDITION + "\ntap returnButton\nsee \"ジュエルでの帰還　本日あと 0 / 10 回\"\ntap closeButton"),
            "wait 1\ntap returnButton\nsee \"ジュエルでの帰還　本日あと 10 / 10 回\"\ntap jewelButton\ndialog ExpeditionReturnJewelDialog",
            UseUpReturns
        ),
        ["the offer of an early return"] = new(
            "2026-04-02",
            game => game.Drive(TO_EXPEDITION + "\ntap returnButton\ndialog ExpeditionReturnDialog"),
            "see \"ジュエルでの帰還　本日あと 10 / 10 回\"\ntap jewelButton\ndialog ExpeditionReturnJewelDialog",
            UseUpReturns
        ),
        ["five who stand ready to set out"] = new(
            "2026-04-02",
            game =>
            {
                game.Drive(TO_EXPEDITION + "\ntap characterSelectionButton\npane ExpeditionCharacterSelectionPane\nwait 0.3");
                foreach (var cell in game.Find<Dojo.ExpeditionCharacterSelectionPane>().AllInChildren<UI.DotCharacterThumbnail>()[..5])
                    game.Drive($"tap {cell.Name}\nwait 0.2");
                game.Drive("tap decideButton\npane ExpeditionStagePane");
            },
            "wait 1\ntap startButton\nsee returnButton"
        ),
        ["items that expire"] = new(
            "2026-04-23",
            game =>
                game.Drive(
                    "tap \"メニュー\"\ntap \"アイテム\"\ntap \"アイテム一覧\"\npane HomeItemListPane\ntap \"その他\"\nsee \"あと7日\""
                ),
            "see \"あと6日\"\nunseen \"あと7日\""
        ),
        ["a list of used-up quests"] = new(
            "2026-04-01",
            game =>
            {
                game.Visit();
                game.SelectQuest(QUEST);
                game.Drive("same NowCount 0\ntap OverflowButton\ndialog QuestClearCountOverflowDialog");
            },
            $"same NowCount 5\nunseen \"残り挑戦回数なし\"\ntap Quest{QUEST}\ndialog QuestDetailAndPartySelectDialog",
            call =>
            {
                for (int i = 0; i < 5; i++)
                    call.Clear(QUEST);
            }
        ),
        ["an area on the eve of its weekday"] = new(
            "2026-04-03",
            game =>
            {
                game.Visit();
                game.SelectArea(302);
                game.Drive("tap Area302\ndialog QuestDayOfWeekAreaOpenDialog");
            },
            "view QuestView\nwait 1\ntap Area302\nsee \"ドロップ\""
        ),
    };

    public static TheoryData<string, string> Nights =>
        [.. screens.Keys.SelectMany(screen => new[] { (screen, "minimise 36000"), (screen, "skip 150") })];

    [Theory, MemberData(nameof(Nights))]
    public void Shows_the_new_day(string name, string night)
    {
        var screen = screens[name];
        using var game = new PlayedGame($"rich {screen.Options} day={screen.Day}T03:58", screen.Evening);
        if (screen.Options != "")
            game.Drive("bonuses");
        screen.Way(game);
        game.Drive($"{night}\n{screen.Morning}");
    }

    [Theory]
    [InlineData("fatal \"試し\"\ndialog SystemErrorDialog", "okButton")]
    [InlineData("server lose /player/info 1\nminimise 1\ndialog NetworkErrorDialog", "noButton")]
    public void The_bonuses_wait_for_the_town_when_an_error_leads_to_the_title(string error, string answer)
    {
        using var game = new PlayedGame("rich login-bonus day=2026-04-01T03:58");
        game.Drive($"bonuses\n{error}\nskip 150\ntap {answer}\nview TitleTopView\nenter\ndialog LoginBonusDialog\nsee \"通算 2 日ご来場\"");
    }

    [Fact]
    public void The_end_of_a_sale_is_told_once()
    {
        using var game = new PlayedGame("rich day=2026-04-22T03:58");
        game.Drive("tap \"ショップ\"\ntap specialShopButton\ntap Product4004/buyButton\ndialog ShopProductPurchaseConfirmDialog\nskip 150");
        game.Drive("tap confirmButton\nsee \"この商品の販売は終わりました。\"\nwait 1\ntap okButton");
        game.Until(() =>
        {
            Assert.IsNotType<OKDialog>(game.Get<DialogManager>().CurrentDialog);
            return Play.Front.Pane is HomeTopPane;
        });
    }

    [Fact]
    public void The_free_draw_of_the_morning_is_not_offered_again_in_the_town()
    {
        using var game = new PlayedGame("middle login-bonus day=2026-04-01T20:00");
        game.Drive("bonuses\n" + GachaPages.Reach(GachaPages.STANDARD) + "\nminimise 36000\nwait 2\ntap \"１日１回限定\"");
        game.FinishDraw();
        game.Drive("back\npane GachaTopPane\nback\nbonuses\npane HomeTopPane");
        Assert.True(game.Get<NotifyStore>().PlayerDailyGachaState.Value);
    }

    static void UseUpReturns(Call call)
    {
        DojoPaymentTests.SendOff(call, seconds: 86400);
        (call.Player.Dojo.Returns, call.Player.Dojo.ReturnDay) = (10, call.Player.Profile.Day);
    }

    static GachaButton DailyDraw(Call call) => call.World.Data.Gachas.SelectMany(plan => plan.Buttons).First(button => button.IsDaily);
}
