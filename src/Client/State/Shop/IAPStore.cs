using Orvane.Model.Api;
using Orvane.Purchasing;
using R3;

namespace Orvane.Flux;

/// <summary>The state of purchases for money. It lives as long as the process.</summary>
public sealed class IAPStore : StoreBase
{
    public const int UNKNOWN_AGE = -1;

    public IAPStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<IAPAction>();

    public int PlayerAge { get; private set; } = UNKNOWN_AGE;
    public int ShopId { get; private set; }
    public bool ManagerInitialized { get; private set; }
    public ShopProductList? ProductList { get; private set; }
    public MonthlyBillingResult? MonthlyBillingResult { get; private set; }

    /// <summary>The last verified purchase: the server's reply and the product, which need not be the one last tapped.</summary>
    public ShopPurchaseResult? PurchaseResult { get; private set; }
    public Model.Master.ShopProduct? VerifiedProduct { get; private set; }

    /// <summary>The purchase under way: its id in the master data and in the store.</summary>
    public int productId { get; private set; }
    public string? shopProductId { get; private set; }
    public string? SessionId { get; private set; }

    public OrderedSubject<Unit> ManagerInitializedSubject { get; } = new();
    public OrderedSubject<Unit> ShopListLoaded { get; } = new();
    public OrderedSubject<Unit> MonthlyBillingResultSubject { get; } = new();
    public OrderedSubject<int> ProductCheckResult { get; } = new();
    public OrderedSubject<string> GetSessionId { get; } = new();
    public OrderedSubject<PurchaseFailureReason> PuchaseFailureReasonSubject { get; } = new();
    public OrderedSubject<bool> PurchaseProductResult { get; } = new();
    public OrderedSubject<bool> VerifyUsedReceipt { get; } = new();

    /// <summary>The server's code for a refused check or verification.</summary>
    public OrderedSubject<int> ErrorHandlingSubject { get; } = new();

    public void OnManagerInitializeSuccess()
    {
        ManagerInitialized = true;
        ManagerInitializedSubject.OnNext(Unit.Default);
    }

    public void OnSetPlayerAge(int age) => PlayerAge = age;

    public void OnSetShopId(int id) => ShopId = id;

    public void OnCheckMonthlyPaid(MonthlyBillingResult result)
    {
        MonthlyBillingResult = result;
        MonthlyBillingResultSubject.OnNext(Unit.Default);
    }

    public void OnListJewelShopProduct(ShopProductList list)
    {
        ProductList = list;
        ShopListLoaded.OnNext(Unit.Default);
    }

    public void OnCheckSuccess(int checkedProductId) => ProductCheckResult.OnNext(checkedProductId);

    public void OnErrorHandling(int errorCode) => ErrorHandlingSubject.OnNext(errorCode);

    public void OnSetPurchaseProductInfo(int masterId, string? storeId) => (productId, shopProductId) = (masterId, storeId);

    public void OnSetSessionId(string sessionId)
    {
        SessionId = sessionId;
        GetSessionId.OnNext(sessionId);
    }

    public void OnForgetSessionId() => SessionId = null;

    public void OnPurchaseFailedResult(PurchaseFailureReason reason) => PuchaseFailureReasonSubject.OnNext(reason);

    public void OnPurchaseSuccess(ShopPurchaseResult result, Model.Master.ShopProduct? product)
    {
        (PurchaseResult, VerifiedProduct) = (result, product);
        PurchaseProductResult.OnNext(true);
    }

    public void OnVerifyUsedReceipt() => VerifyUsedReceipt.OnNext(true);
}
