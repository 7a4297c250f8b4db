using Microsoft.Extensions.Hosting;

namespace Orvane.Server.Hosting;

/// <summary>The server shares its process with the game, so it must not handle the process's termination signals.</summary>
sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
