using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Quest;
using R3;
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
        if (!CheckAreaOpen())
            return;
        if (Area is { daily_clear_limit: > 0 } limited)
            Ask(store.QuestInfoResultLoaded, action.GetQuestInfo, info =>
                CheckClearCount(limited, info.DailyAreas.Find(daily => daily.AreaId == limited.id))
            );
        else if (store.Quest!.CostsTickets())
            CheckExploreItemBeforeRestart();
        else
            CheckStaminaBeforeRestart();
    }

    void CheckFestivalAgain()
    {
        if (CheckAreaOpen())
            CheckStaminaBeforeRestart();
    }

    bool CheckAreaOpen()
    {
        bool isClosed = TimeUtil.ToUnixTime(TimeManager.Now) >= store.AreaClosedAt;
        if (isClosed)
            dialogManager.OpenDialogByMaster("Quest_Expired_Attention");
        return !isClosed;
    }

    void CheckClearCount(Area area, DailyAreaInfo? today)
    {
        if (today == null || today.ClearCount < area.daily_clear_limit + today.OverflowCount)
            CheckStaminaBeforeRestart();
        else if (today.OverflowCount < area.overflow_limit)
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
        var tickets = playerDataStore.TicketsFor(quest);
        if (QuestUtil.IsItemShortage(quest.QuestTicketQuantity, tickets))
            ShowTicketShortageDialog(quest.QuestTicketId);
        else
            QuestTicketUseDialog.Open(dialogManager, quest.QuestTicketQuantity, tickets!, RestartBattle);
    }

    void CheckStaminaBeforeRestart()
    {
        if (playerDataStore.PlayerStamina.Value < store.Quest!.Stamina)
            ShowStaminaShortageDialog();
        else
            RestartBattle();
    }

    void ShowClearLimitOverflowDialog(Area area, DailyAreaInfo info, Action onSubmit) =>
        QuestClearCountOverflowDialog.Open(dialogManager, area, info, onSubmit);

    void ShowClearLimitOverDialog() => Tell(QuestContent.DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW, QuestContent.DIALOG_MESSAGE_CLEAR_LIMIT_OVER);

    void ShowClearLimitOverflowCompleteDialog(Action onSubmit) =>
        Tell(QuestContent.DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW_COMPLETE, QuestContent.DIALOG_MESSAGE_CLEAR_LIMIT_OVERFLOW_COMPLETE, onSubmit);

    void ShowTicketShortageDialog(int questTicketId) =>
        Tell(
            QuestContent.DIALOG_TITLE_CONFIRM,
            QuestTicketContainer.Get(questTicketId)?.name + QuestContent.DIALOG_MESSAGE_QUEST_TICKET_SHOTAGE
        );

    void Tell(string title, string body, Action? onClose = null) =>
        dialogManager.OpenMessage(title, body, QuestContent.DIALOG_OK_LABEL, onClose);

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
