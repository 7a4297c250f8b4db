namespace Engine;

/// <summary>Fetches one bundle: from the disk cache when it is there, else from its URL and into the cache.</summary>
/// <remarks>A file that is cut short, altered or foreign is thrown away and counts as a transport failure.</remarks>
public sealed class BundleRequest(string url) : Waitable, IDisposable
{
    readonly CancellationTokenSource cancel = new();
    bool isDone;

    public override bool IsDone => isDone;

    /// <summary>The name and version under which the cache keeps the file; without them it is fetched anew each time.</summary>
    public (string Name, Hash128 Version)? CacheKey { get; init; }

    /// <summary>The hash that the file must have, where it is known.</summary>
    public Hash128 ContentHash { get; init; }

    public TimeSpan Timeout { get; init; } = Http.RequestTimeout;

    /// <summary>No usable answer came: no connection, no time left, aborted or a damaged file. Another attempt may succeed.</summary>
    public bool HasTransportFailed { get; private set; }

    /// <summary>The HTTP status of the answer; 200 for a file from the cache, 0 without an answer.</summary>
    public int StatusCode { get; private set; }

    public Bundle? Bundle { get; private set; }

    public BundleRequest Send()
    {
        Workers.RunAsync(async () =>
        {
            var (status, bundle, failure) = await Fetch().ConfigureAwait(false);
            MainThread.Post(() => End(status, bundle, failure));
        });
        return this;
    }

    /// <summary>Ends the request at once, as a transport failure.</summary>
    public void Abort()
    {
        cancel.Cancel();
        End(0, null, null);
    }

    public void Dispose() => Abort();

    void End(int status, Bundle? bundle, string? failure)
    {
        if (isDone)
            return;
        isDone = true;
        (StatusCode, Bundle) = (status, bundle);
        HasTransportFailed = bundle == null && status is 0 or 200;
        if (failure != null)
            Log.Warning($"{url} was not loaded: {failure}");
    }

    async Task<(int Status, Bundle? Bundle, string? Failure)> Fetch()
    {
        int status = 0;
        try
        {
            if (ReadCached() is { } cached)
                return (200, cached, null);
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
            limit.CancelAfter(Timeout);
            using var message = new HttpRequestMessage(HttpMethod.Get, url);
            var answer = await Http.Send(message, limit.Token).ConfigureAwait(false);
            status = answer.StatusCode;
            if (status != 200)
                return (status, null, $"the server answered {status}.");
            var bundle = Checked(new Bundle(CacheKey?.Name ?? url, answer.Data));
            Keep(answer.Data);
            return (200, bundle, null);
        }
        catch (OperationCanceledException)
        {
            return (0, null, $"no answer within {Timeout.TotalSeconds} s.");
        }
        catch (Exception e)
        {
            return (status, null, e.GetBaseException().Message);
        }
    }

    Bundle? ReadCached()
    {
        if (CacheKey is not var (name, version))
            return null;
        try
        {
            return BundleCache.Current.Open(name, version) is { } bundle ? Checked(bundle) : null;
        }
        catch (InvalidDataException damage)
        {
            Log.Info($"The cached \"{name}\" is damaged and is downloaded again: {damage.Message}");
            BundleCache.Current.Remove(name, version);
            return null;
        }
    }

    Bundle Checked(Bundle bundle) =>
        ContentHash.IsZero || bundle.Hash == ContentHash
            ? bundle
            : throw new InvalidDataException("It is another file than the manifest names.");

    void Keep(byte[] file)
    {
        if (CacheKey is not var (name, version))
            return;
        try
        {
            BundleCache.Current.Write(name, version, file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"\"{name}\" can't be kept in {BundleCache.Current.Folder}: {e.Message} It will be downloaded again next time.");
        }
    }
}
