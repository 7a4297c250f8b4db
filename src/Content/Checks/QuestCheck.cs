using Orvane.Content.Cast;
using Orvane.Content.Rows;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Checks;

/// <summary>What the quest list promises: who fights where, and what a clear opens.</summary>
static class QuestCheck
{
    public static IEnumerable<string> Faults(Tables tables, ServerTables server)
    {
        var lineUps = server.Rounds.ToDictionary(round => round.RoundId, round => round.LineUps);
        var quests = RowCheck.Quests(tables).ToList();
        foreach (var quest in quests)
        {
            if (tables.Get<Model.Master.Battle>(quest.BattleId) is { } battle)
            {
                if (battle.round_ids.Exists(id => tables.Get<Round>(id)?.bg != Atlas.Of(quest.Banner).Scenery))
                    yield return $"Quest {quest.Id} is fought on another stage than the quest list shows.";
                if (!battle.round_ids.Exists(id => lineUps[id].TrueForAll(lineUp => lineUp.Contains(quest.TypicalEnemyId))))
                    yield return $"Quest {quest.Id} shows enemy {quest.TypicalEnemyId}, which may not come.";
            }

            var next = quests.FindAll(other => other.PrevQuestIds.Contains(quest.Id) && other.Difficulty == quest.Difficulty);
            int areas = next.Where(other => other.AreaId != quest.AreaId && IsShownOnMap(other)).DistinctBy(other => other.AreaId).Count();
            if (areas > 1)
                yield return $"Quest {quest.Id} opens {areas} areas at once.";
            if (areas > 0 && next.Exists(other => other.AreaId == quest.AreaId))
                yield return $"Quest {quest.Id} opens another area, so the map hides the next quest of its own.";
        }

        // An announcement keeps the player from the story's next quest, but after a boss the map shows the next area anyway.
        var story = tables.Array<MainQuest>().Where(quest => quest.difficulty == Difficulty.Normal);
        foreach (var quest in story)
            if (BringsNews(quest.id) && quest.id != QuestRows.LastOfArea(quest.area_id))
                yield return $"Quest {quest.id} announces something before its area's boss: let that open together.";

        bool BringsNews(int quest) =>
            tables.Array<Unlock>().Any(row => row.trigger_quest_id == quest)
            || quests.Exists(other =>
                other.PrevQuestIds.Contains(quest)
                && other.Difficulty == Difficulty.Normal
                && other.AreaId != tables.Get<MainQuest>(quest)!.area_id
                && !IsUnlockedByName(other)
            );

        // Events and festivals return to the quest list, and an unlock has a dialog of its own.
        bool IsShownOnMap(IQuest quest) =>
            quest.QuestCategory is not (QuestCategory.Event or QuestCategory.BattleFes) && !IsUnlockedByName(quest);

        bool IsUnlockedByName(IQuest quest) => tables.Array<Unlock>().Any(row => row.feature_to_unlock.EndsWith($"_{quest.AreaId}"));
    }
}
