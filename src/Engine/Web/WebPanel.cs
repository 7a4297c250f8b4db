using System.Text;
using AngleSharp.Html.Parser;

namespace Engine;

/// <summary>
/// Shows a web page in a layer above all canvases, as far as its margins leave room. Pages are read without scripts and drawn by
/// the engine, and only those of allowed addresses.
/// </summary>
public sealed class WebPanel : Component
{
    const int DEPTH = 900;

    /// <summary>The scheme of links that tell the game something instead of leading anywhere.</summary>
    public const string MESSAGE = "message";

    /// <summary>Which addresses may be opened. The game names its own hosts here.</summary>
    public static Func<Uri, bool> MayOpen { get; set; } = static _ => false;

    /// <summary>Whether what lies below shows through a page without a background of its own.</summary>
    public bool IsTransparent;

    /// <summary>Without them, fields and buttons are plain areas.</summary>
    [RuntimeOnly]
    public WebControls? Controls;

    readonly Dictionary<string, string> headers = [];
    HttpRequest? request;
    GameObject? stage;
    RectTransform? window;
    WebPage? page;
    Border margins;
    bool isShown;

    /// <summary>The address of the page, once it is there.</summary>
    public Action<string>? Loaded { get; set; }

    /// <summary>Why a page can't be shown.</summary>
    public Action<string>? Failed { get; set; }

    /// <summary>What the page tells the game: it does so by links that begin with "message:".</summary>
    public Action<string>? Message { get; set; }

    public bool IsShown
    {
        get => isShown;
        set
        {
            isShown = value;
            stage?.SetActive(value && IsLive);
        }
    }

    /// <summary>From the edges of the screen, in its pixels.</summary>
    public Border Margins
    {
        get => margins;
        set
        {
            margins = value;
            PlaceWindow();
        }
    }

    /// <summary>Sent with every request of this panel.</summary>
    public void SetHeader(string name, string value) => headers[name] = value;

    public void Load(string url) => Open(url, null);

    /// <summary>Sends a form, and shows the answer.</summary>
    public void Post(string url, params IEnumerable<(string Name, string Value)> fields) =>
        Open(url, string.Join('&', fields.Select(field => $"{Uri.EscapeDataString(field.Name)}={Uri.EscapeDataString(field.Value)}")));

    /// <summary>Shows a page that the game has written itself. Its links are counted from the given address.</summary>
    public void LoadHtml(string html, string baseUrl) => Show(html, new Uri(baseUrl));

    void Open(string url, string? form)
    {
        request?.Dispose();
        request = null;
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https") || !MayOpen(address))
        {
            Fail($"\"{url}\" is not an address that this panel may open");
            return;
        }
        request = new HttpRequest(address, form == null ? HttpMethod.Get : HttpMethod.Post, End);
        foreach (var (name, value) in headers)
            request.SetHeader(name, value);
        if (form != null)
        {
            request.Body = Encoding.UTF8.GetBytes(form);
            request.SetHeader("Content-Type", "application/x-www-form-urlencoded");
        }
        request.Send();
    }

    void End(HttpRequest ended, HttpResponse? response)
    {
        if (ended != request)
            return;
        request = null;
        // An error page is shown like any other.
        if (response is { Data.Length: > 0 })
            Show(response.Text, ended.Uri);
        else
            Fail(ended.Failure ?? $"{ended.Uri} answered {response?.StatusCode}, without a page");
    }

    void Fail(string reason) => MainThread.Post(() => Guard.Run(this, () => Failed?.Invoke(reason)));

    void Show(string html, Uri address)
    {
        page?.Root.Destroy();
        window ??= MakeWindow();
        page = new WebPage(new HtmlParser().ParseDocument(html), address, Follow, Post, IsTransparent, Controls);
        page.Root.SetParent(window.GameObject, false);
        PlaceWindow();
        Guard.Run(this, () => Loaded?.Invoke(address.AbsoluteUri));
    }

    void Follow(Uri target)
    {
        if (target.Scheme == MESSAGE)
            Message?.Invoke(Uri.UnescapeDataString(target.AbsoluteUri[(MESSAGE.Length + 1)..]));
        else
            Load(target.AbsoluteUri);
    }

    RectTransform MakeWindow()
    {
        stage = new GameObject("WebPanel");
        var camera = new GameObject("Camera").Add<Camera>();
        (camera.Depth, camera.Clear, camera.Layers) = (DEPTH, ClearMode.Nothing, Layer.Overlay);
        var canvas = GameObject.Ui("Page").Add<Canvas>();
        (canvas.Camera, canvas.GameObject.Layer) = (camera, Layer.Overlay);
        var inside = GameObject.Ui("Window");
        inside.SetParent(canvas.GameObject, false);
        canvas.GameObject.SetParent(stage, false);
        camera.GameObject.SetParent(stage, false);
        stage.SetActive(isShown && IsLive);
        stage.Place();
        return inside.Rect;
    }

    void PlaceWindow()
    {
        if (window == null)
            return;
        // A canvas measures the smaller side of the screen as its reference has it.
        float scale = 1 / MathF.Min(Screen.Width / Canvas.Width, Screen.Height / Canvas.Height);
        window.Stretch(margins.Left * scale, margins.Bottom * scale, margins.Right * scale, margins.Top * scale);
    }

    protected internal override void OnEnabled() => stage?.SetActive(isShown);

    protected internal override void OnDisabled() => stage?.SetActive(false);

    protected internal override void OnDestroyed()
    {
        request?.Dispose();
        stage?.Destroy();
    }
}
