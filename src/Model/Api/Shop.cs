using System.Text.Json.Serialization;

namespace Orvane.Model.Api;

partial class Records
{
    public BagShopPurchaseResult BagShopPurchaseResult;
    public ConsumeStaminaPotionResult ConsumeStaminaPotionResult;
    public DailyShopListResult DailyShopListResult;
    public DailyShopPurchaseResult DailyShopPurchaseResult;
    public DailyShopRefreshResult DailyShopRefreshResult;
    public EventShopListResult EventShopListResult;
    public EventShopPurchaseResult EventShopPurchaseResult;
    public JewelPurchaseSessionPublishRequest JewelPurchaseSessionPublishRequest;
    public JewelPurchaseSessionStartResult JewelPurchaseSessionStartResult;
    public JewelShopPurchaseRequest JewelShopPurchaseRequest;
    public MonthlyBillingResult MonthlyBillingResult;
    public ShopProductList ShopProductList;
    public ShopPurchaseResult ShopPurchaseResult;
}

public class ShopProductBase
{
    public int ProductId,
        PurchaseCount;
    public bool SoldOut;
}

public class ShopProduct : ShopProductBase;

public class ShopProductListBase
{
    public List<ShopProduct> Products;
}

public class ShopProductList : ShopProductListBase;

public class ShopPurchaseResultBase
{
    public PlayerStatus PlayerStatus;
    public List<ShopProduct> Products;
    public List<StyleReward> StyleRewards;
}

public class ShopPurchaseResult : ShopPurchaseResultBase;

public class DailyShopLineupBase
{
    public int ProductId,
        Price;
    public bool IsDiscounted,
        SoldOut;
}

/// <summary>One slot of the daily shop.</summary>
public class DailyShopLineup : DailyShopLineupBase;

public class DailyShopListResultBase
{
    public List<DailyShopLineup> Products;
    public int RefreshCount;
}

public class DailyShopListResult : DailyShopListResultBase;

public class DailyShopPurchaseResultBase
{
    public PlayerStatus PlayerStatus;
    public List<DailyShopLineup> Products;
    public List<StyleReward> StyleRewards;
}

public class DailyShopPurchaseResult : DailyShopPurchaseResultBase;

public class DailyShopRefreshResultBase
{
    public PlayerStatus PlayerStatus;
    public List<DailyShopLineup> Products;
    public int RefreshCount;
}

public class DailyShopRefreshResult : DailyShopRefreshResultBase;

public class EventShopListResultBase
{
    public List<ItemRef> CurrencyItems;
    public List<ShopProduct> Products;
}

public class EventShopListResult : EventShopListResultBase;

public class EventShopPurchaseResultBase
{
    public List<ItemRef> CurrencyItems;
    public List<ShopProduct> Products;
    public List<StyleReward> StyleRewards;
}

public class EventShopPurchaseResult : EventShopPurchaseResultBase;

public class BagShopPurchaseResultBase
{
    public PlayerStatus PlayerStatus;
    public EquipmentBag EquipmentBag;
}

public class BagShopPurchaseResult : BagShopPurchaseResultBase;

public class ConsumeStaminaPotionResultBase
{
    public PlayerStatus PlayerStatus;
    public List<ItemRef> Items;
}

public class ConsumeStaminaPotionResult : ConsumeStaminaPotionResultBase;

public class JewelPurchaseSessionStartResultBase
{
    public string PurchaseSessionId;
}

public class JewelPurchaseSessionStartResult : JewelPurchaseSessionStartResultBase;

public class JewelShopPurchaseRequestBase
{
    public string Receipt,
        Signature,
        TransactionId,
        ClientCurrency;
    public int ClientPrice;
    public string PurchaseSessionId;
}

/// <summary>A store purchase that the server is to verify.</summary>
public class JewelShopPurchaseRequest : JewelShopPurchaseRequestBase
{
    [JsonIgnore]
    public string? ProductId;
}

public class JewelPurchaseSessionPublishRequestBase
{
    public string EventType,
        ProductId,
        ClientCurrency;
    public int ClientPrice;
    public string FailureReason,
        PurchaseSessionId;

    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? DataSignature,
        TransactionId,
        Receipt;
}

/// <summary>What became of a purchase.</summary>
public class JewelPurchaseSessionPublishRequest : JewelPurchaseSessionPublishRequestBase;

public class MonthlyBillingResultBase
{
    public int Year,
        Month;
    public string Currency;
    public int BillingAmount;
}

/// <summary>What the player has spent in a month.</summary>
public class MonthlyBillingResult : MonthlyBillingResultBase;
