using System.Collections;

namespace Orvane.Manager;

/// <summary>Blocks the screen from the first batch that asks for it until the request queue is empty.</summary>
public sealed class NetworkOverlay : INetworkOverlay
{
    LoadingViewHandler? handler;

    public void Show()
    {
        if (handler != null)
            return;
        handler = LoadingViewManager.I.Show(LoadingType.Network);
        handler.SetOnHiddenCallback(ShowAgain);
    }

    /// <summary>The handler joined an overlay that was already hiding. Without a new one, a second tap would send a second request.</summary>
    void ShowAgain()
    {
        if (handler == null)
            return;
        Dispose();
        Show();
    }

    public IEnumerator WaitForShown()
    {
        yield return null;
        if (handler != null)
            yield return handler.WaitForShown();
    }

    public void Dispose()
    {
        handler?.Dispose();
        handler = null;
    }
}
