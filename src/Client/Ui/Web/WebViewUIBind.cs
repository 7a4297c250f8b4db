using System.Numerics;
using Orvane.Manager;
using R3;

namespace Orvane.UI;

/// <summary>Keeps the web panel on this rectangle, and hidden while it has nothing to show.</summary>
public sealed class WebViewUIBind : Component
{
    const string RETRY = "retry";
    static readonly Vector2[] corners = new Vector2[4];

    public bool transparent;
    public string url = "";

    Canvas? rootCanvas;
    Border? beforeRect;
    bool urlLoaded;
    Action? retry;

    /// <summary>Null until it is first shown.</summary>
    public WebPanel? WebView { get; private set; }

    /// <summary>Messages that pages send to the game.</summary>
    public event Action<string>? OnCallback;

    /// <summary>The address, each time a page has loaded.</summary>
    public event Action<string>? OnLoaded;

    /// <summary>The shared content of dialogs that show a web page.</summary>
    public static UiPart[] Content(out WebViewUIBind webView, out StandardButton closeButton)
    {
        var page = GameObject.Ui("WebView").Add<WebPanel>().Filling(6, 8, 6, 6);
        webView = page.GameObject.Add<WebViewUIBind>();
        return [Skin.Inset.Make(page).Sized(560, 840), closeButton = Buttons.Close().Loose().At(1, 1, 18, 18)];
    }

    protected override void OnCreated()
    {
        WebView = Need<WebPanel>();
        WebView.IsTransparent = transparent;
        WebView.Controls = new(Skin.Field.Sprite, Skin.MainButton.Sprite, Skin.ScrollTrack.Sprite, Skin.ScrollKnob.Sprite);
        WebView.Message = text =>
        {
            if (text == RETRY)
                retry?.Invoke();
            else
                OnCallback?.Invoke(text);
        };
        WebView.Failed = ShowFailure;
        WebView.Loaded = address =>
        {
            urlLoaded = true;
            OnLoaded?.Invoke(address);
        };
        SetUrl(url);
    }

    public void SetUrl(string url)
    {
        this.url = url;
        if (WebView == null || url == "")
            return;
        Request(() => WebView.Load(url));
    }

    /// <summary>Posts a form instead of loading an address, and shows the response.</summary>
    public void Post(string url, params IEnumerable<(string, string)> fields) => Request(() => WebView!.Post(url, fields));

    /// <summary>Shows the panel only while this dialog has come in and is in front: pages lie above everything that the game draws.</summary>
    public void ShowWith(DialogBase dialog, DialogManager dialogManager)
    {
        OnCallback += text => Log.Info($"web page says: {text}");
        Observable.EveryUpdate().Subscribe(_ => Enabled = dialog.HasStarted && dialogManager.CurrentDialog == dialog).AddTo(dialog);
    }

    /// <summary>Hides the panel until the answer has come. The error page offers to send the same again.</summary>
    void Request(Action send)
    {
        retry = () => Request(send);
        urlLoaded = false;
        WebView!.IsShown = false;
        send();
    }

    /// <summary>Otherwise a failed load would show a blank page without a message.</summary>
    void ShowFailure(string reason)
    {
        Log.Info($"web page: {reason}");
        string style = $"background-color:{Theme.Cream.ToHex()}; color:{Theme.Ink.ToHex()}; font-size:26px; margin:28px; text-align:center";
        WebView!.LoadHtml(
            $"<body style=\"{style}\"><p>ページを読みこめませんでした。<br>通信環境の良いところで<br>再度おためしください。</p><p><a href=\"{WebPanel.MESSAGE}:{RETRY}\">もう一度読みこむ</a></p></body>",
            "about:blank"
        );
    }

    protected override void OnUpdate()
    {
        var rect = ScreenRect();
        if (rect != beforeRect)
        {
            beforeRect = rect;
            WebView!.Margins = rect;
        }
        if (!WebView!.IsShown && urlLoaded)
            WebView.IsShown = true;
    }

    /// <summary>The distances of the rectangle's edges from those of the screen, in whole pixels.</summary>
    Border ScreenRect()
    {
        if (rootCanvas == null || !rootCanvas.IsAlive())
        {
            rootCanvas = GameObject.GetInParents<Canvas>();
            while (rootCanvas?.Outer is { } outer)
                rootCanvas = outer;
        }
        var camera = rootCanvas?.Camera.Alive() ?? Camera.Main;
        if (camera == null)
            return default;
        var area = Rect.Area;
        (corners[0], corners[1], corners[2], corners[3]) = (area.Min, new(area.Min.X, area.Max.Y), area.Max, new(area.Max.X, area.Min.Y));
        Vector2 min = new(Screen.Width, Screen.Height),
            max = default;
        foreach (var corner in corners)
        {
            var point = camera.WorldToScreen(Rect.LocalToWorld(new Vector3(corner, 0)));
            var whole = new Vector2((int)point.X, (int)point.Y);
            (min, max) = (Vector2.Min(min, whole), Vector2.Max(max, whole));
        }
        return new Border(min.X, min.Y, Screen.Width - max.X, Screen.Height - max.Y);
    }

    protected override void OnEnabled() => beforeRect = null;

    protected override void OnDisabled()
    {
        if (WebView != null)
            WebView.IsShown = false;
    }

    protected override void OnDestroyed() => (OnCallback, OnLoaded) = (null, null);
}
