using System.Globalization;
using System.Text.Json;
using Orvane.Model.Api;

namespace Orvane.Network;

public enum ApiResult
{
    Unfinished,
    ConnectionError,
    Success,
    ServerBusy,
    CommonError,
    FatalError,
}

/// <summary>One answer of the game server. Its body is read once, as the record that the first reader asks for.</summary>
public sealed class ApiResponse
{
    const string SERVER_TIME_HEADER_KEY = "X-Orvane-Server-Time";

    readonly HttpResponse? response;
    object? deserialized;

    public ApiResponse(HttpResponse? response)
    {
        this.response = response;
        if (response != null && !IsSuccess)
            Error = Read<Error>();
    }

    /// <summary>The error record of a refusal; null when the body can't be parsed.</summary>
    public Error? Error { get; }

    public bool IsValid => response != null;
    public bool IsSuccess => response?.StatusCode == 200;
    public int StatusCode => response?.StatusCode ?? 0;

    /// <summary>Unix seconds; 0 when the header is missing or not a number.</summary>
    public long GetServerTime() =>
        long.TryParse(
            response?.GetHeader(SERVER_TIME_HEADER_KEY),
            NumberStyles.AllowLeadingSign,
            CultureInfo.InvariantCulture,
            out long time
        )
            ? time
            : 0;

    public T? Get<T>()
        where T : class => (deserialized ??= Read<T>()) as T;

    T? Read<T>()
        where T : class
    {
        try
        {
            return response == null ? null : ApiJson.Read<T>(response.Data);
        }
        catch (Exception error) when (error is JsonException or FormatException or NotSupportedException)
        {
            Log.Info($"An answer can't be read as {typeof(T).Name}: {error.Message}");
            return null;
        }
    }
}
