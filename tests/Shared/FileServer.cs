using System.Collections.Concurrent;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Engine.Tests;

/// <summary>A web server on loopback that hands out files from memory and can be made to fail.</summary>
sealed class FileServer : IDisposable
{
    readonly WebApplication app;

    /// <summary>By path, "/" first; the path ignores case.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The paths asked for so far.</summary>
    public ConcurrentQueue<string> Asked { get; } = new();

    /// <summary>Answers in place of the files when it returns true.</summary>
    public Func<HttpContext, Task<bool>> Fault { get; set; } = _ => Task.FromResult(false);

    public string Url { get; }

    public FileServer(X509Certificate2? certificate = null)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.Services.AddSingleton<IHostLifetime, Guest>();
        builder.WebHost.ConfigureKestrel(server => server.Listen(System.Net.IPAddress.Loopback, 0, address =>
            {
                if (certificate != null)
                    address.UseHttps(certificate);
            }));
        app = builder.Build();
        app.Run(Answer);
        app.Start();
        Url = app.Urls.Single();
    }

    /// <summary>Leaves signals to the test's process, so that one that hangs can be ended.</summary>
    sealed class Guest : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }

    /// <summary>Breaks the next connections without an answer, then serves again.</summary>
    public void Drop(int count, string path = "") =>
        Fault = context =>
        {
            if (!context.Request.Path.Value!.EndsWith(path, StringComparison.OrdinalIgnoreCase) || Interlocked.Decrement(ref count) < 0)
                return Task.FromResult(false);
            context.Abort();
            return Task.FromResult(true);
        };

    public int Count(string path) => Asked.Count(asked => asked.EndsWith(path, StringComparison.OrdinalIgnoreCase));

    public void Dispose() => ((IDisposable)app).Dispose();

    async Task Answer(HttpContext context)
    {
        string path = context.Request.Path.Value!;
        Asked.Enqueue(path);
        if (await Fault(context))
            return;
        if (Files.TryGetValue(path, out var file))
            await context.Response.Body.WriteAsync(file);
        else
            context.Response.StatusCode = 404;
    }
}
