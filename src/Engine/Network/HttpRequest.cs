namespace Engine;

/// <summary>Where a request stands. From <see cref="Finished"/> on it has ended.</summary>
public enum HttpRequestState
{
    Initial,
    Processing,

    /// <summary>An answer arrived, whatever its status.</summary>
    Finished,
    Error,
    Aborted,
    ConnectionTimedOut,
    TimedOut,
}

/// <summary>One HTTP request, sent once. Its state changes and its callback runs on the main thread only, never inside <see cref="Send"/>.</summary>
/// <param name="onEnded">Gets the answer, or null when there is none.</param>
public sealed class HttpRequest(Uri uri, HttpMethod method, Action<HttpRequest, HttpResponse?>? onEnded = null) : IDisposable
{
    readonly List<(string Name, string Value)> headers = [];
    readonly CancellationTokenSource cancel = new();

    public Uri Uri => uri;
    public HttpRequestState State { get; private set; }
    public HttpResponse? Response { get; private set; }

    /// <summary>Why there is no answer, for the log.</summary>
    public string? Failure { get; private set; }

    /// <summary>The raw body; without one a POST is sent empty.</summary>
    public byte[]? Body { get; set; }

    public TimeSpan Timeout { get; set; } = Http.RequestTimeout;

    /// <summary>Sets a header, in place of an earlier value of the same name.</summary>
    public void SetHeader(string name, string value)
    {
        int place = headers.FindIndex(header => header.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (place < 0)
            headers.Add((name, value));
        else
            headers[place] = (name, value);
    }

    public void Send()
    {
        if (State != HttpRequestState.Initial)
            throw new InvalidOperationException($"The request to {uri} was sent before. Make a new one for each attempt.");
        State = HttpRequestState.Processing;
        var message = MakeMessage();
        Workers.RunAsync(() => Run(message));
    }

    /// <summary>Ends a running request; its callback follows without an answer.</summary>
    public void Abort()
    {
        if (State != HttpRequestState.Processing)
            return;
        State = HttpRequestState.Aborted;
        cancel.Cancel();
        MainThread.Post(() => onEnded?.Invoke(this, null));
    }

    /// <summary>Ends a running request without its callback.</summary>
    public void Dispose()
    {
        onEnded = null;
        Abort();
    }

    HttpRequestMessage MakeMessage()
    {
        var message = new HttpRequestMessage(method, uri);
        if (Body != null || method != HttpMethod.Get)
            message.Content = new ByteArrayContent(Body ?? []);
        foreach (var (name, value) in headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    async Task Run(HttpRequestMessage message)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
        limit.CancelAfter(Timeout);
        try
        {
            var response = await Http.Send(message, limit.Token).ConfigureAwait(false);
            MainThread.Post(() => End(HttpRequestState.Finished, response, null));
        }
        catch (TimeoutException e)
        {
            MainThread.Post(() => End(HttpRequestState.ConnectionTimedOut, null, e.Message));
        }
        catch (OperationCanceledException e)
        {
            MainThread.Post(() => End(HttpRequestState.TimedOut, null, e.Message));
        }
        catch (Exception e)
        {
            // The player only reads that the connection has failed.
            Log.Info($"{uri.AbsolutePath} failed: {e.GetBaseException()}");
            MainThread.Post(() => End(HttpRequestState.Error, null, e.GetBaseException().Message));
        }
        finally
        {
            message.Dispose();
        }
    }

    void End(HttpRequestState state, HttpResponse? response, string? failure)
    {
        // An answer that comes after an abort touches nothing.
        if (State != HttpRequestState.Processing)
            return;
        (State, Response, Failure) = (state, response, failure);
        onEnded?.Invoke(this, response);
    }
}
