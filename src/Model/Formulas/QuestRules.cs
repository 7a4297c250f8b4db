namespace Orvane.Model;

/// <summary>Which quests a player may start, as the server decides and the client repeats for stories that were cut off.</summary>
public static class QuestRules
{
    /// <summary>A quest opens once all those before it are cleared, and then stays.</summary>
    public static bool IsOpen(IQuest quest, Func<int, int> clears) =>
        quest.PrevQuestIds.TrueForAll(id => clears(id) > 0) || clears(quest.Id) > 0;
}
