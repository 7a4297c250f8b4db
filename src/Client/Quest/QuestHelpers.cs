/*
 * Extension methods that turn quest data into positions, icons and bonus rates, and that open the
 * dialogs the quest screens share. The dialogs rest on two methods: Tell shows a message with one
 * label, Ask puts a yes or no question, and the others add the texts and the action that follows.
 * That action runs from the dialog's callback, not before the helper returns.
 */
using System.Numerics;
using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Shop;

namespace Orvane.Quest;

/// <summary>Small operations that several quest screens need.</summary>
static class QuestHelpers
{
    /// <summary>
    /// Depth is 0, so a caller that needs another depth, such as the party's walk, puts in its own
    /// Z.
    /// </summary>
    public static Vector3 MapPosition(this Area area) => new(QuestUtil.GetSymbolPosition(area.SymbolId), 0);

    /// <summary>
    /// Changes the local x only; the dash beside the quest list relies on y and z staying as they
    /// are.
    /// </summary>
    public static void SetX(this Transform place, float x) => place.LocalPosition = place.LocalPosition with { X = x };

    /// <summary>
    /// The bundle is the same for all quest tickets, and the id only picks the file in it.
    /// </summary>
    public static void SetTicketIcon(this SpriteLoader sprites, Image image, int ticketId) =>
        sprites.Set(
            image,
            string.Format(AssetConstant.ITEM_ASSET_BUNDLE, RewardType.QuestTicket),
            string.Format(AssetConstant.ITEM_QUEST_TICKET_FILE, ticketId)
        );

    /// <summary>In percent: what the first clears of the day and a campaign together make of a reward; 0 without either.</summary>
    public static int BonusRate(this IQuest quest, int rewardId, List<int> campaignEffectIds) =>
        QuestUtil.GetDailyBonusRate(quest, rewardId) + QuestUtil.GetCampaignBonusRate(rewardId, campaignEffectIds);

    public static void Tell(this DialogManager dialogs, string title, string body, Action? onClose = null) =>
        dialogs.OpenMessage(title, body, QuestContent.DIALOG_OK_LABEL, onClose);

    /// <summary>
    /// An id without a master row gives a null name, which joins as empty text, so the message then
    /// begins with the shortage text.
    /// </summary>
    public static void TellTicketShortage(this DialogManager dialogs, int ticketId) =>
        dialogs.Tell(
            QuestContent.DIALOG_TITLE_CONFIRM,
            QuestTicketContainer.Get(ticketId)?.name + QuestContent.DIALOG_MESSAGE_QUEST_TICKET_SHOTAGE
        );

    /// <summary>
    /// The shop opens only on yes; Ask hands the dialog no action for the other answer.
    /// </summary>
    public static void OfferStamina(this DialogManager dialogs, ShopHelper shops) =>
        dialogs.Ask(QuestContent.DIALOG_TITLE_STAMINA_SHOTAGE, QuestContent.DIALOG_MESSAGE_STAMINA_SHOTAGE, () =>
            shops.OpenShopDialog(ShopType.Stamina)
        );

    public static void OfferJewels(this DialogManager dialogs, ShopHelper shops) =>
        dialogs.Ask(QuestContent.DIALOG_TITLE_JEWEL_SHOTAGE, QuestContent.DIALOG_MESSAGE_JEWEL_SHOTAGE, () =>
            shops.OpenShopDialog(ShopType.Jewel)
        );

    /// <summary>
    /// The question behind both shop offers. onYes becomes the dialog's onSubmit and isn't run
    /// here.
    /// </summary>
    static void Ask(this DialogManager dialogs, string title, string body, Action onYes) =>
        dialogs.OpenDialog<YesNoDialog, YesNoDialog.Argument>(
            new()
            {
                title = title,
                body = body,
                yesButtonLabel = QuestContent.DIALOG_YES_LABEL,
                noButtonLabel = QuestContent.DIALOG_NO_LABEL,
                onSubmit = onYes,
            }
        );

    /// <summary>Tells that the area has closed, and returns to the town.</summary>
    public static void TellOverPeriod(this DialogManager dialogs, ViewManager views) =>
        dialogs.Tell(QuestContent.DIALOG_TITLE_OVER_PERIOD, QuestContent.DIALOG_MESSAGE_OVER_PERIOD, () => views.ChangeView<HomeView>());
}
