using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.Quest;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Quests;

namespace Orvane.Tests;

/// <summary>A player's ways through the quest screens, by taps.</summary>
static class QuestPlay
{
    static readonly string[] tabs = ["MainTab", "EventTab", "DailyTab", "ChallengeTab"];

    public static QuestStore Store => Context.For(Front.View!.GameObject).Resolve<QuestStore>();

    /// <summary>The pane, once it has presented everything.</summary>
    public static QuestMapPane? FreePane => Front.Pane is QuestMapPane { IsAppearEnd: true } pane ? pane : null;

    /// <summary>Counts all quests that lead to this one as cleared on the server.</summary>
    public static void Open(this Call call, int questId) => Server.Switches.BattleStaging.Unlock(call, questId);

    /// <summary>Counts a quest as cleared on the server, and all that lead to it.</summary>
    public static void Clear(this Call call, int questId)
    {
        call.Open(questId);
        QuestProgress.Count(call, questId);
    }

    public static int Held(this PlayerState player, int itemId) =>
        player.Bag.Items.Where(item => item.ItemId == itemId).Sum(item => item.Quantity);

    extension(PlayedGame game)
    {
        public QuestInfoResult Listed()
        {
            QuestInfoResult info = null!;
            game.ChangePlayer(call => info = QuestProgress.Info(call));
            return info;
        }

        /// <summary>From the town to the map, or anew from wherever the game stands.</summary>
        public List<string> Visit()
        {
            game.Drive(Front.Name == "HomeTopPane" ? "tap QuestButton\nview QuestView" : "change QuestView Diamond force\nview QuestView");
            return game.Presented();
        }

        /// <summary>Arrives on the map as after this quest's clear.</summary>
        public void ReturnFrom(int questId)
        {
            game.ChangePlayer(call => call.Clear(questId));
            var argument = new QuestView.Argument { SelectQuestId = questId, IsClear = true };
            game.Get<ViewManager>().ChangeView<QuestView, QuestView.Argument>(argument, LoadingType.Diamond, force: true);
            game.Drive("view QuestView");
        }

        /// <summary>Watches the presentations to their end and tells what their dialogs said. An unlock gets the given answer.</summary>
        public List<string> Presented(string answer = "noButton") => [.. game.Windows(answer).SelectMany(told => told)];

        /// <summary>The same for each window.</summary>
        public List<List<string>> Windows(string answer = "noButton")
        {
            List<List<string>> told = [];
            while (true)
            {
                game.Until(() => Front.Dialog != null || FreePane != null || Front.View is not (null or QuestView), 60);
                if (Front.Dialog is not { } dialog || Front.View is not QuestView)
                    return told;
                told.Add([
                    .. dialog switch
                    {
                        QuestAreaOpenResultDialog areas => areas.Arg.Areas.Select(area => $"area {area.name}"),
                        NewDifficultyAppearDialog harder => harder.Arg.Difficulties.Select(one => $"{one} {harder.areaNameText.Value}"),
                        ContentsUnlockDialog { Arg: var unlock } =>
                        [
                            .. unlock.Areas.Select(area => $"area {area.name}"),
                            .. unlock.Unlocks.Select(UnlockHelper.GetContentsName).Distinct().Select(name => $"unlock {name}"),
                        ],
                        OKDialog message => [message.body.Value],
                        _ => (IEnumerable<string>)[dialog.GetType().Name],
                    },
                ]);
                game.Drive($"tap {(dialog is ContentsUnlockDialog ? answer : "okButton")}");
                game.Until(() => Front.Dialog != dialog);
            }
        }

        /// <summary>Selects an area of any chapter or tab; one more tap enters it.</summary>
        public void SelectArea(int areaId)
        {
            if (FreePane!.Shown == QuestMapPane.ShowSelect.QUEST)
                game.Drive("tap BackButton\nwait 1.1");
            var area = AreaContainer.Get(areaId)!;
            var tab = QuestUtil.GetCategoryButton(area.quest_category);
            if (Store.SelectQuestCategoryButton != tab)
                game.Drive($"tap {tabs[(int)tab]}");
            while (area.quest_category == QuestCategory.Main && area.chapter_id != Store.CurrentChapter!.id)
                game.Drive($"tap {(area.chapter_id > Store.CurrentChapter.id ? "Next" : "Prev")}Chapter\nwait 1.5");
            while (Math.Sign(Store.GetAreaIndex(areaId) - Store.CurrentAreaIndex) is not 0 and int step)
                game.Drive($"tap Area{Store.CurrentAreas[Store.CurrentAreaIndex + step].id}\nwait 0.4");
        }

        /// <summary>Enters the quest's area and selects the quest; one more tap starts it.</summary>
        public void SelectQuest(int questId)
        {
            int areaId = QuestUtil.GetAreaId(questId);
            if (FreePane!.Shown == QuestMapPane.ShowSelect.AREA || Store.CurrentArea!.id != areaId)
            {
                game.SelectArea(areaId);
                game.Drive($"tap Area{areaId}\nwait 1.5");
            }
            if (Store.GetQuestIndex(questId) < 0)
                game.Drive($"tap {QuestUtil.GetQuest(questId)!.Difficulty}Tab\nwait 1");
            Assert.NotEqual(-1, Store.GetQuestIndex(questId));
            while (Math.Sign(Store.GetQuestIndex(questId) - Store.CurrentQuestIndex) is not 0 and int step)
                game.Drive($"tap Quest{Store.CurrentQuests[Store.CurrentQuestIndex + step].Id}\nwait 0.4");
        }
    }
}
