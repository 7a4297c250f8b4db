using System.Net;
using System.Net.Security;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Orvane.Server.Hosting;

/// <summary>HTTPS on the loopback address. It can be stopped and started again on the same ports.</summary>
sealed class WebListener(Task<CertificateChain> certificates, RequestDelegate answer)
{
    /// <summary>Only the first connection waits for it, not the start.</summary>
    readonly Task<SslStreamCertificateContext> identity = Identify(certificates);

    WebApplication? web;

    /// <summary>The ports listened on; 0 takes a free one, which then stays.</summary>
    public int[] Ports { get; private set; } = [0, 0];

    public async Task Start(int[]? ports = null)
    {
        if (web != null)
            return;
        if (ports != null)
            Ports = ports;
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.AddServerHeader = false;
                foreach (int port in Ports)
                    kestrel.Listen(IPAddress.Loopback, port, Secure);
            });
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var started = builder.Build();
        started.Run(answer);
        try
        {
            await started.StartAsync();
        }
        catch
        {
            await started.DisposeAsync();
            throw;
        }
        web = started;
        var addresses = started.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses;
        Ports = [.. addresses.Select(address => new Uri(address).Port)];
    }

    public async Task Stop()
    {
        if (web == null)
            return;
        // Waiting for open connections would hold up a stop that a test has asked for.
        using var now = new CancellationTokenSource(TimeSpan.FromMilliseconds(100));
        await web.StopAsync(now.Token);
        await web.DisposeAsync();
        web = null;
    }

    void Secure(ListenOptions listen)
    {
        listen.Protocols = HttpProtocols.Http1;
        listen.UseHttps(
            new TlsHandshakeCallbackOptions
            {
                // The client starts in the same process, and a slow machine is busy with that first.
                HandshakeTimeout = TimeSpan.FromMinutes(1),
                OnConnection = async _ => new SslServerAuthenticationOptions { ServerCertificateContext = await identity },
            }
        );
    }

    static async Task<SslStreamCertificateContext> Identify(Task<CertificateChain> certificates)
    {
        var chain = await certificates.ConfigureAwait(false);
        return await Task.Run(() => SslStreamCertificateContext.Create(chain.Server, [chain.Authority], offline: true));
    }
}
