using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Quest;
using R3;
using Obstacle = Orvane.QuestObstacle;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Fighting the same quest again: the area's hours, the daily limit, tickets and stamina are checked first.</summary>
partial class Battle
{
    [Inject]
    Shop.ShopHelper shopHelper = null!;

    /// <summary>The wait for one answer of the server; a new question replaces it.</summary>
    readonly SerialDisposable answer = new();
    LoadingViewHandler? loadingHandler;

    Area? Area => QuestUtil.GetArea(store.StatusQuest!.Id);

    /// <summary>A resumed battle does not know when its area closes.</summary>
    bool IsAgainPossible() =>
        !store.IsResume || Area is { open_days_of_week.Count: 0, end_at: 0, quest_category: not QuestCategory.BattleFes };

    void CheckAgain()
    {
        if (!Passes(null, Obstacle.Closed))
            return;
        if (Area is { daily_clear_limit: > 0 } limited)
            Ask(store.QuestInfoResultLoaded, action.GetQuestInfo, info =>
            {
                if (Passes(info.DailyAreas.Find(daily => daily.AreaId == limited.id), Obstacle.DayLimit, Obstacle.Stamina))
                    RestartBattle();
            });
        else if (store.Quest!.CostsTickets())
            CheckExploreItemBeforeRestart();
        else
            CheckStaminaBeforeRestart();
    }

    /// <summary>The first obstacle is told to the player. Stamina comes last: once there is enough after all, the battle begins.</summary>
    bool Passes(DailyAreaInfo? today, params ReadOnlySpan<Obstacle> order)
    {
        var quest = store.Quest!;
        switch (QuestObstacles.Find(quest, QuestObstacles.IsOver(store.AreaClosedAt), today, playerDataStore, order))
        {
            case null:
                return true;
            case Obstacle.Closed:
                dialogManager.OpenDialogByMaster("Quest_Expired_Attention");
                break;
            case Obstacle.DayLimit:
                OfferOneMoreClear(Area!, today!);
                break;
            case Obstacle.Stamina:
                playerDataAction.CheckStamina(quest.StaminaNow(), RestartBattle, ShowStaminaShortageDialog).IfRefusedShowError();
                break;
            case Obstacle.Tickets:
                dialogManager.TellTicketShortage(quest.QuestTicketId);
                break;
        }
        return false;
    }

    void OfferOneMoreClear(Area area, DailyAreaInfo today)
    {
        if (today.OverflowCount < area.overflow_limit)
            ShowClearLimitOverflowDialog(area, today, () => RaiseClearLimit(area));
        else
            ShowClearLimitOverDialog();
    }

    void RaiseClearLimit(Area area)
    {
        if (playerDataStore.PlayerTotalCoin.Value < area.overflow_jewel)
        {
            ShowJewelShortageDialog();
            return;
        }
        Ask(
            store.ClearCountOverflowSubject,
            () => action.OverflowClearCount(area.id),
            _ =>
            {
                playerDataAction.GetPlayerStatus();
                ShowClearLimitOverflowCompleteDialog(CheckStaminaBeforeRestart);
            }
        );
    }

    void Ask<T>(Observable<T> answers, Func<Network.ApiTaskListener?> send, Action<T> onAnswer)
    {
        answer.Disposable = answers.Take(1).Subscribe(onAnswer);
        send()?.IfRefusedShowError(() => answer.Disposable = null);
    }

    void CheckExploreItemBeforeRestart()
    {
        var quest = store.Quest!;
        if (Passes(null, Obstacle.Tickets))
            QuestTicketUseDialog.Open(dialogManager, quest.QuestTicketQuantity, playerDataStore.TicketsFor(quest)!, () =>
            {
                if (Passes(null, Obstacle.Closed))
                    RestartBattle();
            });
    }

    /// <summary>The area may have closed while a notice was open.</summary>
    void CheckStaminaBeforeRestart()
    {
        if (Passes(null, Obstacle.Closed, Obstacle.Stamina))
            RestartBattle();
    }

    void ShowClearLimitOverflowDialog(Area area, DailyAreaInfo info, Action onSubmit) =>
        QuestClearCountOverflowDialog.Open(dialogManager, area, info, onSubmit);

    void ShowClearLimitOverDialog() =>
        dialogManager.Tell(QuestContent.DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW, QuestContent.DIALOG_MESSAGE_CLEAR_LIMIT_OVER);

    void ShowClearLimitOverflowCompleteDialog(Action onSubmit) =>
        dialogManager.Tell(
            QuestContent.DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW_COMPLETE,
            QuestContent.DIALOG_MESSAGE_CLEAR_LIMIT_OVERFLOW_COMPLETE,
            onSubmit
        );

    void ShowStaminaShortageDialog() => dialogManager.OfferStamina(shopHelper);

    void ShowJewelShortageDialog() => dialogManager.OfferJewels(shopHelper);

    void RestartBattle()
    {
        if (store.Sequence.Value is not (Sequence.RESULT or Sequence.LOSE or Sequence.RETIRE))
            return;
        LoadingViewManager.I.SetPlayerRank(playerDataStore.PlayerRank.Value);
        loadingHandler = LoadingViewManager.I.Show(LoadingType.Battle);
        action.RestartBattle(store.StatusQuest!.Id, store.StatusBattle!.PartyNumber);
        loseObject.Alive()?.Destroy();
        Field.DeleteAllEnemy();
    }
}
