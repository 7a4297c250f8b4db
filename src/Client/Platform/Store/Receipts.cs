using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Purchasing;

/// <summary>A receipt as the store hands it over. The payload is itself a JSON text.</summary>
public sealed record ReceiptData(string Store, string TransactionID, string Payload)
{
    public static ReceiptData Read(string receipt) => JsonSerializer.Deserialize(receipt, ReceiptJson.Default.ReceiptData)!;

    public ReceiptDataAndroid ReadPayload() => JsonSerializer.Deserialize(Payload, ReceiptJson.Default.ReceiptDataAndroid)!;
}

/// <summary>The payload: the purchase as a JSON text, and the store's signature of that text.</summary>
public sealed record ReceiptDataAndroid(string json, string signature)
{
    [JsonIgnore]
    public string Base64EncodedReceipt => Convert.ToBase64String(Encoding.UTF8.GetBytes(json));
}

/// <summary>The purchase that the store signs.</summary>
public sealed record GooglePlayReceiptJson(
    string orderId,
    string packageName,
    string productId,
    long purchaseTime,
    int purchaseState,
    string purchaseToken
);

/// <summary>The purchase as development servers take it, unsigned.</summary>
public sealed record ReceiptJsonForEditor(string purchaseToken, string productId, string pakageName);

/// <summary>A purchase that is paid and not yet confirmed.</summary>
public sealed record PendingPurchase(string ProductId, string TransactionId, string Receipt);

[JsonSourceGenerationOptions(RespectRequiredConstructorParameters = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(ReceiptData)), JsonSerializable(typeof(ReceiptDataAndroid)), JsonSerializable(typeof(GooglePlayReceiptJson))]
[JsonSerializable(typeof(ReceiptJsonForEditor)), JsonSerializable(typeof(List<PendingPurchase>))]
sealed partial class ReceiptJson : JsonSerializerContext;
