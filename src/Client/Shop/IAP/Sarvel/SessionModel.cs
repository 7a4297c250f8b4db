using System.Globalization;
using Orvane.Purchasing;

namespace SarvelClient.Trace;

/// <summary>One traced purchase as it is stored. What is not yet known is null.</summary>
public sealed class SessionEntity
{
    public string? sessionId,
        productId,
        eventType,
        status,
        transactionId,
        purchaseData,
        clientCurrency,
        dataSignature,
        receipt,
        createAt,
        failureReason;
    public float clientPrice;
}

/// <summary>A traced purchase, and how far its report to the tracing service has come.</summary>
sealed class SessionModel(SessionEntity session)
{
    public const int MaxRetryCount = 5,
        RetryTimeInterval = 5;
    public const string BillingSuccessEventLog = "BILLING_SUCCESS",
        BillingFailedEventLog = "BILLING_FAILED";

    int retryCount;
    float timeUntilRetry;
    bool loggingFailed;

    public SessionEntity Session => session;
    public bool IsConnecting { get; set; }
    public bool IsLogged { get; private set; }

    public bool NeedsSessionId => MaySend && string.IsNullOrEmpty(session.sessionId);
    public bool NeedsResultPost => MaySend && HasOutcome && !IsLogged;
    public bool HasOutcome => !string.IsNullOrEmpty(session.eventType);

    bool MaySend => !IsConnecting && !loggingFailed && timeUntilRetry <= 0;

    /// <param name="failure">Null for a success.</param>
    public void SetOutcome(StoreProduct product, PurchaseFailureReason? failure)
    {
        session.eventType = failure == null ? BillingSuccessEventLog : BillingFailedEventLog;
        session.failureReason = failure?.ToString();
        session.transactionId = product.TransactionId;
        session.clientCurrency = product.Metadata.CurrencyCode;
        session.clientPrice = (float)product.Metadata.Price;
        session.createAt = Time.DeviceUtcNow.ToLocalTime().ToString("u", CultureInfo.InvariantCulture);
        session.receipt = product.Receipt;
    }

    public void OnSessionId(string id) => (session.sessionId, retryCount, IsConnecting) = (id, 0, false);

    public void OnPosted() => (IsLogged, retryCount, IsConnecting) = (true, 0, false);

    /// <summary>Each retry waits longer; after the last one the session is given up, and stays stored.</summary>
    public void OnConnectionFailed()
    {
        IsConnecting = false;
        if (retryCount >= MaxRetryCount)
            loggingFailed = true;
        else
            timeUntilRetry = RetryTimeInterval * ++retryCount;
    }

    public void Tick(float seconds) => timeUntilRetry = Math.Max(0, timeUntilRetry - seconds);
}
