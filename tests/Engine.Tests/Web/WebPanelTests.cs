/*
 * Loads small HTML pages from a local FileServer into a WebPanel and checks the text, buttons and
 * fields it builds in the scene. The constructor allows only the server's addresses and sends the
 * panel's three callbacks into one list, told. Open stores a page, loads it and waits for that
 * list to grow, after which the Find helpers look up what was built by its text or name. Taps and
 * typing go through the Stage, as for other controls.
 */
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Engine.Tests;

/// <summary>Pages are read, laid out and operated without a browser, and only those of allowed hosts.</summary>
public sealed class WebPanelTests : IDisposable
{
    readonly Stage stage = new();
    readonly FileServer server = new();
    readonly WebPanel panel;
    readonly List<string> told = [];

    public WebPanelTests()
    {
        WebPanel.MayOpen = address => address.AbsoluteUri.StartsWith(server.Url);
        panel = new GameObject("Panel").Add<WebPanel>();
        panel.GameObject.Place();
        (panel.Loaded, panel.Failed, panel.Message) = (
            url => told.Add("loaded " + url),
            reason => told.Add("failed"),
            text => told.Add(text)
        );
        (panel.IsShown, panel.Margins) = (true, new Border(60, 100, 60, 100));
    }

    public void Dispose()
    {
        // MayOpen is static and outlives the test, so it goes back to refusing every address.
        WebPanel.MayOpen = static _ => false;
        server.Dispose();
        stage.Dispose();
    }

    void Open(string html, string path = "/page")
    {
        server.Files[path] = Encoding.UTF8.GetBytes(html);
        int before = told.Count;
        panel.Load(server.Url + path);
        // Loading is asynchronous. A failure adds an entry too, so it also ends the wait, and the
        // test then fails at its own checks. The frames after it give the page time to be laid
        // out.
        stage.Await(() => told.Count > before);
        stage.Frames(3);
    }

    /// <summary>
    /// First throws if no text matches, so finding something is already a check.
    /// </summary>
    static Text Find(string text) => Scenes.FindAll<Text>().First(one => one.Value.Contains(text));

    static T Find<T>(string name)
        where T : Component => Scenes.FindAll<T>().First(one => one.Name == name);

    [Fact]
    public void Blocks_stand_below_each_other_inside_the_margins()
    {
        Open(
            "<body style='margin:20px'><h1>題</h1><p>はじめの\n 一段</p><ul><li>点</li></ul><table><tr><th>名</th><td>割合</td></tr></table><script>悪い</script></body>"
        );
        // The line break and the space after it in the source must come out as one space.
        var texts = new[] { "題", "はじめの 一段", "点", "割合" }.Select(Find).ToArray();
        for (int i = 1; i < texts.Length; i++)
            Assert.True(Stage.PlaceOf(texts[i]).Y < Stage.PlaceOf(texts[i - 1]).Y - 10);
        // The screen's 720 less the panel's margins of 60 and the body's of 20, on both sides,
        // leaves 560.
        Assert.Equal(720 - 2 * 60 - 2 * 20, texts[0].Rect.Size.X, 0.1f);
        Assert.True(Stage.PlaceOf(Find("名")).X < Stage.PlaceOf(texts[3]).X);
        Assert.Equal(texts[3].Rect.Size.Y, Find<RectTransform>("tr").Size.Y, 1f);
        Assert.DoesNotContain(Scenes.FindAll<Text>(), text => text.Value.Contains("悪い"));
    }

    [Fact]
    public void What_a_page_writes_is_not_read_as_the_engines_tags()
    {
        Open("<p>&lt;b&gt;は太字、<b>これ</b>も。</p>");
        // The escaped tag counts as three visible characters, while the page's real bold tag adds
        // none. Had the engine read "<b>" as its own markup, the count would be lower.
        Assert.Equal("<b>は太字、これも。".Length, Find("太字").CharacterCount);
    }

    [Fact]
    public void A_link_leads_on_and_another_tells_the_game()
    {
        server.Files["/help"] = "<p>次の頁</p>"u8.ToArray();
        Open("<p>長い文のあとに<a href='/help'>ヘルプ</a>があり、<a href='message:hello'>知らせ</a>もある。</p>");
        stage.Tap(Find<Button>("知らせ"));
        // An address with the message scheme hands the rest of it to the Message callback and
        // loads no page.
        Assert.Contains("hello", told);
        stage.Tap(Find<Button>("ヘルプ"));
        stage.Await(() => told.Contains($"loaded {server.Url}/help"));
        Assert.NotNull(Find("次の頁"));
    }

    [Theory]
    [InlineData("https://example.invalid/")]
    [InlineData("file:///etc/passwd")]
    [InlineData("message")]
    public void Other_hosts_and_schemes_stay_closed(string url)
    {
        panel.Load(url);
        stage.Frames(2);
        Assert.Equal(["failed"], told);
        // The refusal comes before any request, so the server was never asked.
        Assert.Empty(server.Asked);
    }

    [Fact]
    public void A_form_sends_its_fields_and_shows_the_answer()
    {
        string sent = "";
        server.Fault = async context =>
        {
            // Returning false leaves the request to the server's normal files, so only the form's
            // POST is answered here.
            if (!HttpMethods.IsPost(context.Request.Method))
                return false;
            var form = await context.Request.ReadFormAsync();
            sent = $"{form["player_id"]} {form["message"]}";
            await context.Response.WriteAsync("<p>受けとりました</p>");
            return true;
        };
        Open(
            "<form method='post' action='/main.php'><input type='hidden' name='player_id' value='7'><p><textarea name='message' rows='4'></textarea></p><button type='submit'>送る</button></form>"
        );
        stage.Tap(Find<InputField>("message"));
        // An ampersand separates fields in a form body, so it arrives whole only if the panel
        // escapes it. Enter must add a line here and not send the form.
        stage.Type("灯りが&");
        stage.Strike(Key.Enter);
        stage.Type("消えた");
        stage.Tap(Find<Button>("送る"));
        stage.Await(() => sent != "");
        Assert.Equal("7 灯りが&\n消えた", sent);
        // The field sent is set before the answer is written, so the new page needs a wait of its
        // own.
        stage.Await(() => Scenes.FindAll<Text>().Any(text => text.Value.Contains("受けとりました")));
    }

    [Fact]
    public void A_hidden_panel_draws_nothing_and_a_destroyed_one_leaves_nothing()
    {
        Open("<p>頁</p>");
        panel.IsShown = false;
        stage.Frames();
        Assert.Empty(Scenes.FindAll<Text>());
        // Shown again first, so that it is a visible panel that gets destroyed.
        panel.IsShown = true;
        panel.GameObject.Destroy();
        stage.Frames(2);
        Assert.Empty(Scenes.FindAll<Text>());
    }
}
