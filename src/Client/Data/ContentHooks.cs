namespace Orvane.Manager;

/// <summary>Callbacks from content delivery into the rest of the client; set at start-up.</summary>
public static class ContentHooks
{
    /// <summary>Scheme and host of the asset server, without a trailing "/".</summary>
    public static Func<string> AssetServerHost { get; set; } =
        () => throw new InvalidOperationException("No asset server is set. Set ContentHooks.AssetServerHost at start-up.");

    /// <summary>Asks the player whether failed downloads are to be tried again; all that fail meanwhile share the question.</summary>
    public static Func<AsyncHandler<bool>> AskRetry { get; set; } = () => new AsyncHandler<bool>(false);

    /// <summary>Cancels all requests and returns to the title without a dialog.</summary>
    public static Action ReturnToTitle { get; set; } = () => { };
}
