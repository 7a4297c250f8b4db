using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Engine;

/// <summary>Decides whether a server is the right one.</summary>
public interface ICertificateVerifier
{
    /// <param name="targetUri">Scheme and host of the connection.</param>
    /// <param name="certificates">The whole chain, the server's own certificate first. Called on any thread.</param>
    bool IsValid(Uri targetUri, X509Certificate2[] certificates);
}

/// <summary>What all HTTP requests of the process share. Set at start-up; a change counts from the next request on.</summary>
public static class Http
{
    static HttpMessageInvoker? connections;

    /// <summary>Replaces the platform's own check of certificates.</summary>
    public static ICertificateVerifier? CertificateVerifier
    {
        get;
        set => (field, connections) = (value, null);
    }

    /// <summary>How long a connection may take, its encryption included.</summary>
    public static TimeSpan ConnectTimeout
    {
        get;
        set => (field, connections) = (value, null);
    } = TimeSpan.FromSeconds(20);

    /// <summary>How long a request may take in all, unless it says otherwise.</summary>
    public static TimeSpan RequestTimeout { get; set; } = TimeSpan.FromSeconds(60);

    /// <summary>Sends a request and reads the whole answer.</summary>
    /// <exception cref="TimeoutException">No connection within <see cref="ConnectTimeout"/>.</exception>
    internal static async Task<HttpResponse> Send(HttpRequestMessage message, CancellationToken cancel)
    {
        try
        {
            using var answer = await (connections ??= Connect()).SendAsync(message, cancel).ConfigureAwait(false);
            byte[] body = await answer.Content.ReadAsByteArrayAsync(cancel).ConfigureAwait(false);
            return new HttpResponse((int)answer.StatusCode, body, answer.Headers, answer.Content.Headers);
        }
        catch (OperationCanceledException e) when (!cancel.IsCancellationRequested && e.InnerException is TimeoutException inner)
        {
            throw inner;
        }
    }

    /// <summary>
    /// Connects to a server that will soon be asked. The first connection of the process takes longer than many requests: besides the
    /// handshake, much of the runtime's code for it is compiled.
    /// </summary>
    public static void ConnectAhead(string address) =>
        Workers.RunAsync(async () =>
        {
            try
            {
                using var message = new HttpRequestMessage(HttpMethod.Head, address);
                await Send(message, CancellationToken.None).ConfigureAwait(false);
            }
            catch (Exception e) when (e is HttpRequestException or IOException or TimeoutException or OperationCanceledException)
            {
                // The request that follows will fail too, and tell the player.
            }
        });

    static HttpMessageInvoker Connect() =>
        new(
            new SocketsHttpHandler
            {
                ConnectTimeout = ConnectTimeout,
                ConnectCallback = Connect,
                // A redirect would carry the caller's own headers to another host.
                AllowAutoRedirect = false,
                UseCookies = false,
                Proxy = new OutwardProxy(),
                RequestHeaderEncodingSelector = (_, _) => Encoding.UTF8,
                SslOptions = new SslClientAuthenticationOptions { RemoteCertificateValidationCallback = IsTrusted },
            }
        );

    /// <summary>
    /// The name of this machine also has an address of IPv6, where the game's server doesn't listen. Windows would try that first, and
    /// give it up only after two seconds.
    /// </summary>
    static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancel)
    {
        var target = context.DnsEndPoint;
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket
                .ConnectAsync(target.Host == "localhost" ? new IPEndPoint(IPAddress.Loopback, target.Port) : target, cancel)
                .ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    static bool IsTrusted(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors)
    {
        if (CertificateVerifier == null)
            return errors == SslPolicyErrors.None;
        return sender is SslStream stream
            && chain != null
            && CertificateVerifier.IsValid(
                new Uri("https://" + stream.TargetHostName),
                [.. chain.ChainElements.Select(element => element.Certificate)]
            );
    }
}

/// <summary>The user's own proxy, but never for servers on this machine: it could not reach them.</summary>
sealed class OutwardProxy : IWebProxy
{
    public ICredentials? Credentials
    {
        get => HttpClient.DefaultProxy.Credentials;
        set => HttpClient.DefaultProxy.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}

/// <summary>The answer of a server, read to its end.</summary>
public sealed class HttpResponse
{
    readonly HttpHeaders[] headers;

    internal HttpResponse(int statusCode, byte[] data, params HttpHeaders[] headers) =>
        (StatusCode, Data, this.headers) = (statusCode, data, headers);

    public int StatusCode { get; }
    public byte[] Data { get; }
    public string Text => Encoding.UTF8.GetString(Data);

    /// <summary>The first value of a header, or null; the name ignores case.</summary>
    public string? GetHeader(string name)
    {
        foreach (var part in headers)
            if (part.NonValidated.TryGetValues(name, out var values))
                return values.First();
        return null;
    }

    public IEnumerable<KeyValuePair<string, IEnumerable<string>>> Headers =>
        headers.SelectMany(part => part.NonValidated, (_, header) => KeyValuePair.Create(header.Key, header.Value.AsEnumerable()));
}
