/*
 * Lists the waiting presents and sends the requests to receive them, one by its row's button or
 * many by the button in the foot. Answers don't return to the caller but come through the store's
 * subjects: OnReceived shows the rewards or the reason for a failure, and OnExpired tells of
 * presents past their time. Both then request the waiting list again, which refills the rows
 * through the subscription made in Follow.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>The presents that wait. Receives one or all, and explains what had to stay.</summary>
public sealed class ReceivePresentBox : PresentBoxAbstract
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    HomeAction action = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    ReceiveDialogSelector receiveDialogSelector = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    public StandardButton allGet = null!;

    // The button stands in the page's foot, and belongs to this tab only.
    protected override void OnEnabled() => allGet.GameObject.SetActive(true);

    /// <summary>
    /// When the page is torn down the button may be destroyed before this tab, so it is checked for
    /// being alive first.
    /// </summary>
    protected override void OnDisabled() => allGet.Alive()?.GameObject.SetActive(false);

    public override void Initialize(CompositeDisposable totalDisoposable, SortAndFilterConfig config)
    {
        // The three subscriptions share the pane's container and end together when the player
        // leaves.
        Follow(store.UnOpenedPresentList, store.UnOpenedPresentSubject, RECEIVE_MAX_COUNT, config).AddTo(totalDisoposable);
        store.ReceivePresentSubject.Subscribe(OnReceived).AddTo(totalDisoposable);
        store.ExpiredPresentSubject.Subscribe(_ => OnExpired()).AddTo(totalDisoposable);
        allGet.OnClick(ReceiveAll);
    }

    protected override PresentItem CreateItem(PresentBox present)
    {
        var item = itemFactory.Create(present, HomeConstant.PresentType.RECEIVE);
        // Sends a list of one id, so a single present takes the same path through OnReceived as
        // receiving all.
        item.receiveBtn.OnClick(() => action.ReceivePresent([present.Id]));
        return item;
    }

    /// <summary>
    /// Nothing to receive disables the button, also when presents wait but the filter hides them
    /// all.
    /// </summary>
    protected override void CheckVisiblePresentExist() => allGet.Interactable = PresentList.Shown.Count > 0;

    /// <summary>Of those that pass the filter, the ones that expire first.</summary>
    void ReceiveAll() =>
        action.ReceivePresent([
            .. PresentList
                .Shown.Select(entry => entry.Present)
                .OrderBy(present => present.ExpiredAt)
                .Take(HomeConstant.PRESENT_BOX_ALL_GET_MAX_COUNT)
                .Select(present => present.Id),
        ]);

    /// <summary>
    /// Any reward counts as success, and the result dialog then also gets the number that failed.
    /// Only when nothing was received does an error dialog open. Its presents are looked up by id
    /// before the lists are requested again, since a new list might no longer hold them.
    /// </summary>
    void OnReceived(PresentBoxOpenResult result)
    {
        if (result.Rewards.Count > 0)
        {
            // The player's data is brought up to date before the result dialog opens.
            playerDataAction.UpdateAfterAllReceive(result.Rewards);
            receiveDialogSelector.OpenReceiveResultDialog(
                new()
                {
                    RewardList = result.Rewards,
                    StyleRewardList = result.StyleRewards,
                    FailedCount = result.FailedIds.Count,
                }
            );
        }
        else if (result.FailedIds.Count > 0)
            OpenPresentReceiveErrorDialog(
                result.FailedIds.ConvertAll(id => PresentList.Entries.FirstOrDefault(entry => entry.Present.Id == id)?.Present)
            );
        // Both lists change when a present is opened, as it moves from one to the other.
        action.GetOpenedPresentBox();
        action.GetUnOpenedPresentBox();
    }

    /// <param name="failed">Null stands for a present that the list doesn't hold.</param>
    void OpenPresentReceiveErrorDialog(List<PresentBox?> failed)
    {
        // The first case that fits wins, so the order matters. If all failed presents are known
        // and take bag room, the equipment dialog opens, even for a single one. A single stamina
        // present gets its own dialog, any other single one a plain message, and the rest the
        // common dialog with the count. A null rules out the first two cases: one unknown present
        // gives the plain message, two give the common dialog with 2. An empty list would pass the
        // first test, but the caller excludes it.
        if (failed.TrueForAll(present => present != null && ((RewardType)present.RewardType).TakesBagRoom()))
            dialogManager
                .OpenDialogAsObservable<PresentEquipmentErrorDialog, Unit, PresentEquipmentErrorDialog.NextAction>(default)
                .Subscribe(MakeRoom);
        else if (failed is [{ RewardId: RewardConstant.STAMINA_ID }])
            dialogManager.OpenDialog<PresentStaminaErrorDialog>();
        else if (failed.Count == 1)
            dialogManager.OpenMessage("受け取り上限", "所持枠の上限に達しています。\nこれ以上受け取ることはできません。", "OK");
        else
            dialogManager.OpenDialog<PresentCommonErrorDialog, PresentCommonErrorDialog.Argument>(new(failed.Count));
    }

    /// <summary>
    /// NONE matches neither branch, so closing the dialog leaves the player in the present box.
    /// </summary>
    void MakeRoom(PresentEquipmentErrorDialog.NextAction way)
    {
        if (way == PresentEquipmentErrorDialog.NextAction.OPEN_EXTENSION)
            shopHelper.OpenShopDialog(ShopType.Bag);
        else if (way == PresentEquipmentErrorDialog.NextAction.GO_SMITH)
            viewManager.ChangeView<Smith.SmithView>();
    }

    void OnExpired()
    {
        action.GetUnOpenedPresentBox();
        dialogManager.OpenMessage("期限切れ", "受け取り期限の切れたものがあり、\n受け取れませんでした。", "OK");
    }
}
