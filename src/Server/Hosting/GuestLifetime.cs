using Microsoft.Extensions.Hosting;

namespace Orvane.Server.Hosting;

/// <summary>The server is a guest in its process: when that is told to end, the server must not take the signal for itself.</summary>
sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
