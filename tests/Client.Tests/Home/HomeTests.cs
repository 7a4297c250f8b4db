using Orvane.Home;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Tests.Home;

/// <summary>What the menus compute for the player.</summary>
public sealed class HomeTests : IDisposable
{
    readonly ServedGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("", false)]
    [InlineData("220101001:1", false)]
    [InlineData("220101001:0", true)]
    [InlineData("220101001:0 220101002:3", false)]
    [InlineData("220101001:2 230101001:0", true)]
    [InlineData("999:0", false)]
    [InlineData("220101001:1 240101001:0", false)]
    public void An_event_without_any_cleared_quest_is_new(string quests, bool isNew)
    {
        var tables = new Tables();
        tables
            .Of<EventQuest>()
            .SetObjectArray([
                new EventQuest { id = 220101001, area_id = 201 },
                new EventQuest { id = 220101002, area_id = 201 },
                new EventQuest { id = 230101001, area_id = 202 },
                new EventQuest { id = 240101001, area_id = 203 },
            ]);
        tables.Install();
        var info = quests
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(one => one.Split(':'))
            .Select(one => new EventQuestInfo { QuestId = int.Parse(one[0]), ClearCount = int.Parse(one[1]) });
        Assert.Equal(isNew, QuestButton.HasNewEventQuestArea(new QuestInfoResult { EventQuests = [.. info], EventAreaIds = [201, 202] }));
    }

    [Theory]
    [InlineData(0, "0", false), InlineData(1, "1", true), InlineData(99, "99", true), InlineData(100, "+99", true)]
    public void A_badge_counts_to_99(int count, string text, bool isShown)
    {
        var icon = Badges.Count(game.Stage.Show(UI.Buttons.Plain("")));
        icon.Setup(count);
        Assert.Equal((text, isShown), (icon.text.Value, icon.GameObject.ActiveSelf));
    }
}
