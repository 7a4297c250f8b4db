/*
 * Runs the shared course of a purchase: the confirm button calls the subclass's Purchase, and the
 * answer comes back through two results of the store. A successful one updates the player's data,
 * opens the reward dialog and closes with true; a refused one goes to LeaveAfterDeadline, and an
 * inventory overflow shows a message. Subclasses supply the product, the request and the data
 * update. Their template has to call BuildHead and BuildBalance, because ShowPrice writes to the
 * fields these set.
 */
using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Base of the confirmations that buy a product. Every answer of the server closes it; the result says whether it was bought.</summary>
public abstract class PurchaseConfirmDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument, bool>
{
    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    protected PlayerDataAction playerDataAction = null!;

    [Inject]
    protected ShopStore store = null!;

    [Inject]
    protected ShopAction action = null!;

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ReceiveDialogSelector receiveDialogSelector = null!;

    public ProductHead head = null!;
    public SwitchCurrency price = null!,
        balance = null!;
    public Text beforeCurrency = null!,
        afterCurrency = null!;
    public StandardButton confirmButton = null!,
        closeButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    protected abstract Model.Master.ShopProduct Product { get; }
    /// <summary>
    /// Multiplies the reward quantities in the result dialog: with a count of 3, a reward of 10 is
    /// shown as 30. ShowPrice does not apply it, so its caller passes the full price.
    /// </summary>
    protected virtual int Count => 1;

    protected abstract void Purchase();

    protected abstract void UpdatePlayerDataAfterPurchase();

    protected ProductHead BuildHead() =>
        head = ProductHead.Build(price = SwitchCurrency.Build(Theme.Number, 260, TextAlignment.MiddleRight));

    protected RowLayout BuildBalance()
    {
        balance = SwitchCurrency.Build(Theme.Remark, 160, TextAlignment.MiddleLeft);
        balance.priceText.Name = "Caption";
        return Row.Spending(balance, out beforeCurrency, out afterCurrency);
    }

    protected void ShowPrice(int price)
    {
        // The head gets the amount, while the balance row gets a caption beside the same currency
        // sign; its numbers stand in beforeCurrency and afterCurrency.
        this.price.Show(Product, price);
        balance.Show(Product, "残高");
    }

    protected override void DialogStart()
    {
        store.PurchaseProductResult.Subscribe(OnResult).AddTo(UntilClosed);
        store.InventoryOverflowResult.Subscribe(_ => OnOverflow()).AddTo(UntilClosed);
        confirmButton.OnClick(Purchase);
        closeButton.OnClick(() => Close(false));
    }

    void OnResult(bool isBought)
    {
        if (!isBought)
        {
            LeaveAfterDeadline();
            return;
        }
        // Called before the reward dialog opens and before Close(true) hands the result back, so
        // that neither comes ahead of the update.
        UpdatePlayerDataAfterPurchase();
        action.ChangeProductStatus();
        receiveDialogSelector.OpenReceiveResultDialog(
            new()
            {
                RewardList = Product.rewards.ConvertAll(reward => new Reward(reward.type, reward.id, reward.quantity * Count)),
                StyleRewardList = store.StyleRewardResult ?? [],
            }
        );
        Close(true);
    }

    void OnOverflow()
    {
        dialogManager.OpenMessage("購入エラー", "所持枠上限に達したため\n購入できません。", "OK");
        Close(false);
    }

    /// <summary>The open list is out of date, so the player is taken out of the shop.</summary>
    protected void LeaveAfterDeadline()
    {
        // The subscription is bound to the component and not to UntilClosed, since Close(false)
        // follows at once and would end it before the player has answered. Any answer leads home,
        // as its value is ignored.
        dialogManager
            .OpenDialogByMasterAsObservable("Shop_Buy_Deadline")
            .Subscribe(_ =>
            {
                dialogManager.CloseAll();
                viewManager.ChangeView<HomeView>(LoadingType.Freeze);
            })
            .AddTo(this);
        Close(false);
    }
}
