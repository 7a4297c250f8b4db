using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Base of the shops that list products for the game's own currencies. It opens once its list has come.</summary>
public abstract class ShopListDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
{
    [Inject]
    protected DialogManager dialogManager = null!;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    protected ShopStore store = null!;

    [Inject]
    protected ShopAction action = null!;

    public ProductShelf shelf = null!;
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>Asks the server for the list.</summary>
    protected abstract void LoadList();

    /// <summary>Limits start afresh, and goods come and go.</summary>
    protected override void OnNewDay() => LoadList();

    /// <summary>Shows the store's list: when it has come, and after each purchase.</summary>
    protected abstract void CreateProducts();

    protected override void DialogPrepare()
    {
        store
            .ShopListLoaded.Subscribe(isLoaded =>
            {
                if (isLoaded)
                    CreateProducts();
                else
                    OnListRefused();
            })
            .AddTo(UntilClosed);
        store.ProductStatusChangeSubject.Subscribe(_ => CreateProducts()).AddTo(UntilClosed);
        closeButton.OnClick(Close);
    }

    protected virtual void OnListRefused()
    {
        dialogManager.OpenMessage("", "商品リストのロードに失敗しました！", "閉じる");
        Close();
    }

    protected override bool DialogStartDelegate() => shelf.IsFilled;

    protected override void OnClosed() => shelf.Clear();
}
