/*
 * Sends HttpRequests to a FileServer on this machine and checks the state they end in, their
 * response and their callback. Run is the usual way through: it sends, then runs posted work on
 * the test's own thread until the request leaves Processing. The default proxy, the connect
 * timeout and the certificate verifier are static, so tests that change them set them back in a
 * finally block, or later requests would run with them.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Engine.Tests;

public sealed class HttpRequestTests : IDisposable
{
    readonly FileServer server = new();

    public void Dispose() => server.Dispose();

    static HttpRequest Run(HttpRequest request)
    {
        request.Send();
        Assert.Equal(HttpRequestState.Processing, request.State);
        // Results come in through RunPosted, so waiting without it would leave the request in
        // Processing. After 20 seconds the request is returned as it is, and the caller's check of
        // the state fails instead of the run hanging.
        for (
            var watch = Stopwatch.StartNew();
            request.State == HttpRequestState.Processing && watch.Elapsed.TotalSeconds < 20;
            Thread.Yield()
        )
            MainThread.RunPosted();
        return request;
    }

    [Fact]
    public void A_post_carries_its_headers_and_raw_body()
    {
        server.Fault = async context =>
        {
            string body = await new StreamReader(context.Request.Body).ReadToEndAsync();
            // An error status is still an answer: the request ends as Finished and the caller
            // reads 503 from the response.
            context.Response.StatusCode = 503;
            context.Response.Headers["X-Time"] = "12";
            await context.Response.WriteAsync(
                $"{context.Request.Method} {context.Request.ContentType} {context.Request.Headers["X-Model"]} {body}"
            );
            return true;
        };
        string? told = null;
        var request = new HttpRequest(new Uri(server.Url + "/x"), HttpMethod.Post, (_, response) => told = response!.Text)
        {
            Body = Encoding.UTF8.GetBytes("{\"名\":1}"),
        };
        request.SetHeader("Content-Type", "application/json");
        request.SetHeader("X-Model", "old");
        // Names of headers ignore case and a later value replaces the earlier one, so the echo
        // holds 端末 and not old.
        request.SetHeader("x-model", "端末");
        Assert.Equal(HttpRequestState.Finished, Run(request).State);
        Assert.Equal("POST application/json 端末 {\"名\":1}", told);
        Assert.Equal(
            (503, "12", null),
            (request.Response!.StatusCode, request.Response.GetHeader("x-time"), request.Response.GetHeader("other"))
        );
        // A request serves once; a second Send throws even after it has finished.
        Assert.Throws<InvalidOperationException>(request.Send);
    }

    [Fact]
    public void A_server_on_this_machine_is_reached_without_the_users_proxy()
    {
        server.Files["/a"] = [1];
        var before = HttpClient.DefaultProxy;
        // A request sent through this proxy would find no server at port 1 and fail, so Finished
        // shows that the proxy was passed by.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:1");
        try
        {
            Assert.Equal(HttpRequestState.Finished, Run(new HttpRequest(new Uri(server.Url + "/a"), HttpMethod.Get)).State);
        }
        finally
        {
            HttpClient.DefaultProxy = before;
        }
    }

    [Fact]
    public void Failures_are_told_apart()
    {
        server.Fault = async context =>
        {
            // A dropped connection gives Error. The other path stays silent for 5 seconds, far
            // beyond the 100 ms allowed, unless the client leaves and so cancels the delay.
            if (context.Request.Path == "/drop")
                context.Abort();
            else
                await Task.Delay(5000, context.RequestAborted);
            return true;
        };
        Assert.Equal(HttpRequestState.Error, Run(new HttpRequest(new Uri(server.Url + "/drop"), HttpMethod.Post)).State);
        Assert.Equal(
            HttpRequestState.TimedOut,
            Run(new HttpRequest(new Uri(server.Url + "/slow"), HttpMethod.Get) { Timeout = TimeSpan.FromMilliseconds(100) }).State
        );

        int calls = 0;
        // Adds 1 for a call without a response and 10 for one with it, so a sum of 1 means one
        // call and no response.
        var aborted = new HttpRequest(new Uri(server.Url + "/slow"), HttpMethod.Get, (_, response) => calls += response == null ? 1 : 10);
        aborted.Send();
        aborted.Abort();
        // The state changes at once, but the callback waits for RunPosted.
        Assert.Equal((HttpRequestState.Aborted, 0), (aborted.State, calls));
        MainThread.RunPosted();
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_server_that_never_greets_is_a_connection_time_out()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        // The system completes connections though nobody accepts them, so it is the TLS handshake
        // that gets no answer; that wait counts against the connect timeout too.
        silent.Start();
        var before = Http.ConnectTimeout;
        Http.ConnectTimeout = TimeSpan.FromMilliseconds(100);
        try
        {
            Assert.Equal(
                HttpRequestState.ConnectionTimedOut,
                Run(new HttpRequest(new Uri($"https://{silent.LocalEndpoint}/"), HttpMethod.Get)).State
            );
        }
        finally
        {
            Http.ConnectTimeout = before;
        }
    }

    [Fact]
    public void The_certificate_check_sees_the_whole_chain_and_decides()
    {
        using var certificate = MakeCertificate();
        using var secure = new FileServer(certificate);
        secure.Files["/a"] = [1];
        var verifier = new Verifier();
        try
        {
            // The certificate is self-signed, so it fails without a verifier; with one, the
            // verifier's answer decides.
            Assert.Equal(HttpRequestState.Error, Run(new HttpRequest(new Uri(secure.Url + "/a"), HttpMethod.Get)).State);
            Http.CertificateVerifier = verifier;
            Assert.Equal(HttpRequestState.Error, Run(new HttpRequest(new Uri(secure.Url + "/a"), HttpMethod.Get)).State);
            verifier.Accepts = true;
            Assert.Equal(HttpRequestState.Finished, Run(new HttpRequest(new Uri(secure.Url + "/a"), HttpMethod.Get)).State);
            Assert.Equal("127.0.0.1", verifier.Host);
            Assert.Equal(certificate.Thumbprint, verifier.First);
        }
        finally
        {
            Http.CertificateVerifier = null;
        }
    }

    /// <summary>
    /// Exported and loaded again, the certificate carries its private key without depending on key
    /// and made, which are disposed here. The caller disposes the result.
    /// </summary>
    static X509Certificate2 MakeCertificate()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var made = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        return X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pkcs12), null);
    }

    sealed class Verifier : ICertificateVerifier
    {
        public bool Accepts;
        public string? Host,
            First;

        public bool IsValid(Uri targetUri, X509Certificate2[] certificates)
        {
            (Host, First) = (targetUri.Host, certificates[0].Thumbprint);
            return Accepts;
        }
    }
}
