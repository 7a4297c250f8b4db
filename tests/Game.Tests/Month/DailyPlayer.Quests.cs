using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.Quest;
using static Orvane.Tests.QuestPlay;

namespace Orvane.Tests.Month;

partial class DailyPlayer
{
    /// <summary>How many quests of the main story the player has time for in a day.</summary>
    const int QUESTS_A_DAY = 6;

    static IEnumerable<IQuest> MainQuests => Store.AllQuests.Where(quest => quest.QuestCategory == QuestCategory.Main);

    /// <summary>One of the battles that were won before, for its drops.</summary>
    void RepeatBattle()
    {
        Visit<QuestMapPane>("QuestButton");
        Play(Any(MainQuests.Where(quest => quest is { IsClear: true, QuestType: QuestType.Battle }))!);
    }

    /// <summary>Plays the easiest new quest, until one is lost or can't be paid.</summary>
    void FollowStory()
    {
        Visit<QuestMapPane>("QuestButton");
        while (diary.QuestsPlayed++ < QUESTS_A_DAY)
            if (MainQuests.Where(quest => !quest.IsClear).MinBy(quest => (quest.Difficulty, quest.Id)) is not { } next || !Play(next))
                return;
    }

    /// <summary>The newest quest of any open event, daily area or challenge.</summary>
    void TakeSideQuest()
    {
        Visit<QuestMapPane>("QuestButton");
        if (
            Any(Store.AllAreas.Where(area => area is { IsOpen: true, IsLock: false, quest_category: not QuestCategory.Main }))
            is not { } area
        )
            return;
        game.SelectArea(area.id);
        hands.Tap($"Area{area.id}");
        // In a new month the rewards for the last trials come in a second window, some frames after the first.
        for (int i = 0; i < 2; i++)
        {
            hands.GoOn(() => Front.Dialog == null && FreePane?.Shown == QuestMapPane.ShowSelect.QUEST);
            game.Drive("wait 1.5");
        }
        Play(Store.CurrentQuests[0]);
    }

    /// <summary>From the map and back to it. Returns whether the quest is cleared now.</summary>
    bool Play(IQuest quest)
    {
        game.SelectQuest(quest.Id);
        hands.Confirm($"Quest{quest.Id}");
        if (Front.Dialog is QuestDetailAndPartySelectDialog)
        {
            diary.Count("battle", quest.Id);
            hands.Confirm("questStartButton");
            if (Front.Dialog is QuestTicketUseDialog)
                hands.Confirm("yesButton");
        }
        else
            diary.Count(Front.View is QuestView ? "quest out of reach" : "story", quest.Id);
        hands.GoOn(() => Front.Dialog == null && FreePane != null);
        return quest.IsClear;
    }
}
