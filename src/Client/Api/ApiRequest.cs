using System.Text;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Title;

namespace Orvane.Network;

/// <summary>
/// One call of the game server. It may be sent several times: the request id stays, so that the server knows a repetition.
/// </summary>
public abstract class ApiRequest : IDisposable
{
    const string REQUEST_ID = "X-Orvane-Request-Id",
        DEVICE_SECRET = "X-Orvane-Device-Secret";

    readonly OrderedDictionary<string, string> headers = [];
    readonly OrderedDictionary<string, object?> bodies = [];

    /// <summary>The headers that the last attempt added. They are removed before the next one, which may go to another host.</summary>
    readonly List<string> ownHeaders = [];
    readonly object[]? pathArguments;
    HttpRequest? request;

    protected ApiRequest() { }

    protected ApiRequest(params object[] pathArguments) => this.pathArguments = pathArguments;

    protected abstract string path { get; }

    /// <summary>
    /// Most calls that only read switch it off: repeated, they get the present state, and the server keeps only its last answers with an
    /// id, which calls that change something need.
    /// </summary>
    protected virtual bool withRequestId => true;
    protected virtual bool IsAuthenticationRequired => true;
    protected virtual bool IsNeedVersionCheck => true;

    public string Path => path;

    /// <summary>The server answers a second request of the same id with what it has answered the first.</summary>
    public string Id { get; init; } = Guid.NewGuid().ToString();

    public bool IsFinished => request?.State == HttpRequestState.Finished;

    string uriString => GameDefine.GameServerUrl + (pathArguments is { Length: > 0 } ? string.Format(path, pathArguments) : path);

    public void AddHeader(string name, string value) => headers[name] = value;

    public void AddBody(string key, object? value) => bodies[key] = value;

    protected virtual void AddAuthenticationHeader()
    {
        if (!IsAuthenticationRequired)
            return;
        AddOwnHeader(DEVICE_SECRET, Authentication.GetDeviceId());
        AddOwnHeader("X-Orvane-Token", Authentication.GetToken());
    }

    protected void AddDeviceSecret(string deviceId) => AddOwnHeader(DEVICE_SECRET, deviceId);

    protected void AddDeviceUUID() => AddOwnHeader("X-Orvane-Device-UUID", Authentication.GetDeviceUUID());

    protected void AddDeviceModel() => AddOwnHeader("X-Orvane-Device-Model", GameDefine.DeviceModel);

    void AddOwnHeader(string name, string value)
    {
        ownHeaders.Add(name);
        headers[name] = value;
    }

    /// <summary>Builds the next attempt. The callback comes on the main thread, with no response when the connection failed.</summary>
    public void Prepare(Action<HttpResponse?> callback)
    {
        var uri = new Uri(uriString);
        request = new HttpRequest(uri, HttpMethod.Post, (_, response) => callback(response));
        PrepareHeader(uri);
        if (bodies.Count > 0)
            request.Body = ApiJson.WriteBody(bodies);
    }

    void PrepareHeader(Uri uri)
    {
        foreach (var name in ownHeaders)
            headers.Remove(name);
        ownHeaders.Clear();

        request!.SetHeader("Content-Type", "application/json");
        if (uri.UserInfo != "")
            AddOwnHeader("Authorization", "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(Uri.UnescapeDataString(uri.UserInfo))));
        if (withRequestId)
            AddOwnHeader(REQUEST_ID, Id);
        AddOwnHeader("X-Orvane-Client-Version", GameSettings.I.ClientVersionHash);
        AddOwnHeader("X-Orvane-Platform", CommonUtil.GetPlatformName()!.ToLowerInvariant());
        if (IsNeedVersionCheck && !TutorialProgress.IsTutorial())
        {
            if (MasterManager.I.CurrentVersion is { Length: > 0 } master)
                AddOwnHeader("X-Orvane-Master-Version", master);
            if (AssetBundleManager.I.CurrentVersion is { Length: > 0 } assets)
                AddOwnHeader("X-Orvane-Assets-Version", assets);
        }
        AddAuthenticationHeader();
        foreach (var (name, value) in headers)
            request.SetHeader(name, value);
    }

    public void Send() => request!.Send();

    /// <summary>Cancels the running attempt without calling its callback.</summary>
    public void Cancel() => request?.Dispose();

    public void Dispose()
    {
        Cancel();
        headers.Clear();
        bodies.Clear();
        GC.SuppressFinalize(this);
    }
}

/// <summary>A call that is answered with this record.</summary>
public abstract class ApiRequest<TReply> : ApiRequest
    where TReply : class
{
    protected ApiRequest(ApiPath<EmptyJSON, TReply> path) => this.path = path;

    private protected ApiRequest(string path) => this.path = path;

    protected sealed override string path { get; }

    /// <summary>The record that an answer holds; null when it can't be read.</summary>
    public TReply? Reply(ApiResponse response) => response.Get<TReply>();
}

/// <summary>The same with a body: each member of the record is sent.</summary>
public abstract class ApiRequest<TBody, TReply> : ApiRequest<TReply>
    where TBody : class
    where TReply : class
{
    protected ApiRequest(ApiPath<TBody, TReply> path, TBody body)
        : base(path.Text)
    {
        foreach (var (key, value) in ApiJson.Members(body))
            AddBody(key, value);
    }
}
