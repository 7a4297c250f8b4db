using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Quest;

// Whether an area may be entered, and the way into a closed one with a key.
partial class QuestAreaSelect
{
    void Enter(Area area)
    {
        MediaManager.I.PlaySE("se_decision_normal");
        if (area.IsLock || ChackAndDisplayOpenAreaAskDialog(area))
            return;
        // A trial's quests come with the switch.
        if (area.quest_category != QuestCategory.Trial && store.GetDifficultyQuests(Difficulty.Normal, area.id).Count == 0)
            return;
        action.SetDifficulty(store.PreviousQuestIndex?.AreaId == area.id ? store.PreviousDifficulty : Difficulty.Normal);
        SetActiveMapUI(false);
        Entered?.Invoke();
    }

    /// <returns>True when the area is not entered.</returns>
    bool ChackAndDisplayOpenAreaAskDialog(Area area)
    {
        switch (area)
        {
            case { quest_category: QuestCategory.Event }:
                return area.IsClosed();
            case { quest_category: QuestCategory.Daily, IsOpen: true } when area.IsClosed():
                dialogManager.TellOverPeriod(viewManager);
                return true;
            case { quest_category: QuestCategory.Daily, IsOpen: false, open_days_of_week.Count: > 0 }:
                var today = store.GetDailyAreaInfo(area.id);
                if (!AreaRules.HasClearsLeft(area, today) && today!.OverflowCount >= area.overflow_limit)
                {
                    dialogManager.Tell(QuestContent.DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW, QuestContent.DIALOG_MESSAGE_CLEAR_LIMIT_OVER);
                    return true;
                }
                var keys = playerDataStore.FindItem(RewardType.QuestKey, area.quest_key_id);
                if (QuestUtil.IsItemShortage(area.quest_key_quantity, keys))
                    DisplayItemShortageDialog(area);
                else
                    DisplayDayOfWeekAreaOpenDialog(area, keys!);
                return true;
            default:
                return false;
        }
    }

    void DisplayItemShortageDialog(Area area) =>
        dialogManager.OpenDialog<QuestUnlockItemShortageDialog, QuestUnlockItemShortageDialog.Argument>(
            new() { itemName = QuestKeyContainer.Get(area.quest_key_id)?.name ?? "鍵", OnSubmit = OpenKeyShop }
        );

    /// <summary>Keys are sold in the weekly shop, which this way opens together with the daily one.</summary>
    void OpenKeyShop()
    {
        if (PlayerSetting.I.UnlockSetting.DailyShopUnlocked)
            shopHelper.OpenShopDialog(ShopType.Weekly);
        else
            dialogManager.Tell(QuestContent.DIALOG_TITLE_CONTENTS_LOCK, QuestContent.DIALOG_MESSAGE_CONTENTS_LOCK);
    }

    void DisplayDayOfWeekAreaOpenDialog(Area area, ItemRef questKey) =>
        dialogManager.OpenDialog<QuestDayOfWeekAreaOpenDialog, QuestDayOfWeekAreaOpenDialog.Argument>(
            new()
            {
                Item = questKey,
                RequireCount = area.quest_key_quantity,
                OpenPeriod = QuestFormula.KEY_MINUTES,
                ClearsLeft =
                    area.daily_clear_limit > 0 && store.GetDailyAreaInfo(area.id) is { } today ? AreaRules.ClearsLeft(area, today) : null,
                OnSubmit = () => cover.SetFor(action.UnlockDailyArea(area.id)),
            }
        );

    void ShowUnlockedArea(int areaId)
    {
        playerDataAction.GetItems();
        action.SetAllAreas();
        action.SetCurrentAreas();
        action.SetCurrentArea(store.GetAreaIndex(areaId));
        DisplayNewAreaDialog([store.CurrentArea!], () =>
        {
            FillList();
            cover.Set(false);
        });
    }

    void DisplayNewAreaDialog(IEnumerable<Area> areas, Action onClose) =>
        dialogManager.OpenDialog<QuestAreaOpenResultDialog, QuestAreaOpenResultDialog.Argument>(
            new() { Areas = [.. areas], Action = onClose }
        );
}
