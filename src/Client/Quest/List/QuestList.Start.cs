using System.Collections;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Storyloom;
using Orvane.Title;
using Obstacle = Orvane.QuestObstacle;

namespace Orvane.Quest;

// The checks before a quest, the ways into a story and a battle, and the daily limit.
partial class QuestList
{
    /// <summary>The quest whose request is under way.</summary>
    IQuest? startedQuest;

    public void StartQuest(int index)
    {
        // Also stops a list that is coming to rest on another row.
        scroll.SetScrollIndex(index);
        if (index != store.CurrentQuestIndex)
        {
            Select(index);
            return;
        }
        MediaManager.I.PlaySE("se_decision_normal");
        Start(store.CurrentQuest!);
    }

    void Start(IQuest quest)
    {
        if (!PassesStartChecks(quest))
            return;
        startedQuest = quest;
        if (PlayerSetting.I.UnseenStories.Ids.Contains(quest.Id))
        {
            cover.Set(true);
            StartTask(PlayStory(quest, null));
            return;
        }
        if (quest.QuestType == QuestType.Battle || Area.quest_category == QuestCategory.Daily)
        {
            cover.SetFor(action.GetPartyList(), () => startedQuest = null);
            return;
        }
        bool isNew = !quest.IsClear && !TutorialProgress.IsTutorial();
        cover.SetFor(isNew ? CountedStory.Count(quest.Id, Ask) : Ask(), () => startedQuest = null);

        ApiTaskListener Ask() => action.GetStyoryQuestClearResult(quest.Id);
    }

    /// <summary>The first check that fails tells the player why; a used-up quest says so on its banner.</summary>
    bool PassesStartChecks(IQuest quest)
    {
        switch (FindObstacle(quest, Obstacle.DayLimit, Obstacle.UsedUp, Obstacle.Closed, Obstacle.Stamina, Obstacle.Tickets))
        {
            case null:
                return true;
            case Obstacle.Closed:
                ShowBackHomeDialog();
                break;
            case Obstacle.Stamina:
                playerDataAction
                    .CheckStamina(quest.StaminaNow(), () => Start(quest), () => dialogManager.OfferStamina(shopHelper))
                    .IfRefusedShowError();
                break;
            case Obstacle.Tickets:
                dialogManager.TellTicketShortage(quest.QuestTicketId);
                break;
        }
        return false;
    }

    Obstacle? FindObstacle(IQuest quest, params ReadOnlySpan<Obstacle> order) =>
        QuestObstacles.Find(quest, Area.IsClosed(), store.GetDailyAreaInfo(Area.id), playerDataStore, order);

    bool IsUsedUp(IQuest quest) => FindObstacle(quest, Obstacle.DayLimit, Obstacle.UsedUp) != null;

    void AnswerStart(Func<IQuest, IEnumerator> next)
    {
        if (startedQuest != null)
            StartTask(next(startedQuest));
    }

    /// <param name="result">None for a story that was counted before and cut off.</param>
    IEnumerator PlayStory(IQuest quest, QuestResult? result)
    {
        var back = new QuestView.Argument
        {
            IsClear = true,
            SelectQuestId = quest.Id,
            StoryQuestResult = result,
        };
        var story = new ViewArgument
        {
            script = ScenarioContainer.Get(quest.ScenarioId)!.scenario_script_name,
            Rewards = quest.IsClear ? null : QuestUtil.GetQuestFirstRewards(quest.Id),
            IsPaid = result == null,
            FinishCallback = () => viewManager.ChangeView<QuestView, QuestView.Argument>(back, LoadingType.Diamond),
        };
        yield return Wait.Until(() => LoadingViewManager.I.CurrentView == null);
        CountedStory.Play(quest.Id, viewManager, story, LoadingType.Dot);
    }

    IEnumerator OpenQuestDetailDialog(IQuest quest)
    {
        using var loading = LoadingViewManager.I.Show(LoadingType.Network);
        StopWipe();
        LoadNextSprites();
        yield return Wait.Until(() => characterManager.IsEnemyLoaded && bgManager.IsLoadEnd);
        bgManager.SetQuestSelectBackground();
        characterManager.ResetEnemySprite();
        characterManager.ResetQuestSelectCharactersPosition();
        SetActiveCharacterAndEnemy();
        yield return null;
        dialogManager.OpenDialog<QuestDetailAndPartySelectDialog, QuestDetailAndPartySelectDialog.Argument>(
            new()
            {
                PartyList = store.PartyList!,
                Area = Area,
                Quest = quest,
                AreaClosedAt = Area.ClosedAt,
                BackHomeAction = ShowBackHomeDialog,
                ShowTicketUseDialogAction = ShowTicketUseDialog,
            }
        );
        startedQuest = null;
        cover.Set(false);
    }

    public void ShowBackHomeDialog() => dialogManager.TellOverPeriod(viewManager);

    public void ShowTicketUseDialog(int ticketQuantity, ItemRef ticket, Action onSubmit) =>
        QuestTicketUseDialog.Open(dialogManager, ticketQuantity, ticket, onSubmit);

    /// <summary>Null unless the area can be cleared only so many times a day.</summary>
    DailyAreaInfo? DailyLimit => Area.daily_clear_limit > 0 ? store.GetDailyAreaInfo(Area.id) : null;

    void SetChallengeCount()
    {
        challengeCount.Appear(DailyLimit != null);
        if (DailyLimit is { } info)
            challengeCount.Set(Area, info, ClearLimitOverflow);
    }

    void ClearLimitOverflow()
    {
        var today = DailyLimit!;
        if (Area.IsClosed())
            ShowBackHomeDialog();
        else if (today.OverflowCount >= Area.overflow_limit)
            dialogManager.Tell(QuestContent.DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW, QuestContent.DIALOG_MESSAGE_CLEAR_LIMIT_OVER);
        else if (playerDataStore.PlayerTotalCoin.Value < Area.overflow_jewel)
            dialogManager.OfferJewels(shopHelper);
        else
            QuestClearCountOverflowDialog.Open(dialogManager, Area, today, () => cover.SetFor(action.OverflowClearCount(Area.id)));
    }

    void ShowRaisedLimit()
    {
        ShowConditions();
        SetChallengeCount();
        playerDataAction.GetPlayerStatus();
        dialogManager.Tell(
            QuestContent.DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW_COMPLETE,
            QuestContent.DIALOG_MESSAGE_CLEAR_LIMIT_OVERFLOW_COMPLETE
        );
        cover.Set(false);
    }
}
