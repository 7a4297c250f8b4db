using Orvane.Model.Api;
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>Keys, raises and a story's rewards are taken and given once, whatever the connection does.</summary>
public sealed class QuestPaymentTests
{
    /// <summary>The restart makes the map forget its tab.</summary>
    const string TO_MAP = "restart\nenter\ntap QuestButton\nview QuestView\nwait 0.5\n";

    static readonly Dictionary<string, Payment> payments = new()
    {
        ["key"] = new()
        {
            Path = ApiPath.QUEST_DAILY_UNLOCK,
            // The open areas lead the list, and a first tap on the topmost one enters it: on Wednesdays that is area 302.
            Player = "rich day=2026-04-01",
            Reach = $"{TO_MAP}tap DailyTab\ntap Area301\nwait 0.4\ntap Area303\nwait 0.4\ntap Area303\ndialog QuestDayOfWeekAreaOpenDialog",
            Confirm = "yesButton",
            Succeeded = "dialog QuestAreaOpenResultDialog",
            Measure = p => [p.Held(870002)],
            Change = game => [-long.Parse(game.Text("requireCountText"))],
        },
        ["raise"] = new()
        {
            Path = ApiPath.QUEST_DAILY_CLEAR_LIMIT_OVERFLOW,
            Player = "middle day=2026-04-01",
            Reach = $"{TO_MAP}tap DailyTab\ntap Area302\ntap OverflowButton\ndialog QuestClearCountOverflowDialog",
            Confirm = "yesButton",
            Succeeded = "see \"クリア回数 上限増加\"",
            Measure = p => [Jewels(p), p.Quests.Areas.GetValueOrDefault(302)?.Overflow ?? 0],
            Change = game => [-long.Parse(game.Text("requireJewelCountText").Replace(",", "")), 1],
        },
        ["story"] = new()
        {
            Path = ApiPath.QUEST_STORY_CLEAR,
            Player = "new",
            Prepare = call => call.Clear(100101011),
            Reach = "tap QuestButton\ntap Area101\nwait 1.5",
            Confirm = "Quest100101021",
            Succeeded = "view StoryloomView",
            Measure = p => [Jewels(p), p.Profile.Stamina, p.Quests.Cleared.GetValueOrDefault(100101021)?.Count ?? 0],
            Change = _ => [50, 0, 1],
        },
    };

    public static TheoryData<string> Names => [.. payments.Keys];

    static long Jewels(PlayerState player) => player.Profile.FreeJewels + player.Profile.PaidJewels;

    [Theory]
    [MemberData(nameof(Names))]
    public void It_happens_exactly_once(string name) => payments[name].Check();
}
