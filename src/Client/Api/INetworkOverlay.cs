using System.Collections;

namespace Orvane.Manager;

/// <summary>Covers the screen while the request queue works. It is made for each run of the queue, and disposed at its end.</summary>
public interface INetworkOverlay : IDisposable
{
    void Show();

    /// <summary>Takes at least a frame, so that no batch completes before its caller has registered callbacks.</summary>
    IEnumerator WaitForShown();
}
