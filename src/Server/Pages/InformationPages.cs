/*
 * Answers the web panel's requests with HTML put together from embedded resources. Answer picks
 * the content by path: the support form, a page from the fixed table, the details of one gacha, or
 * else a 404. SupportForm returns its content together with a status, and Send wraps what it gets
 * in the shared layout. Placeholders in braces are filled by plain text replacement, so templates
 * and code must agree on their names.
 */
using System.Collections.Frozen;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Orvane.Server.Home;

namespace Orvane.Server.Pages;

/// <summary>The pages that the game shows in its web panel: plain HTML without scripts. Their texts stand beside this class.</summary>
sealed class InformationPages(Func<World> world, ServerClock clock, string supportSalt)
{
    /// <summary>
    /// Keys match case-sensitively and have no trailing slash, since Answer trims it before the
    /// lookup. File is the short name that Text expands: "help" is read from Pages.help.html.
    /// </summary>
    static readonly FrozenDictionary<string, (string Title, string File)> pages = new Dictionary<string, (string, string)>
    {
        ["/info"] = ("お知らせ", "info"),
        ["/rule/user"] = ("利用規約", "rule-user"),
        ["/rule/payment"] = ("資金決済法に基づく表示", "rule-payment"),
        ["/rule/transactions"] = ("特定商取引法に基づく表示", "rule-transactions"),
        ["/rule/rights"] = ("権利表記", "rule-rights"),
        ["/rule/credit"] = ("クレジット", "rule-credit"),
        ["/help"] = ("ヘルプ", "help"),
        ["/privacy"] = ("プライバシーポリシー", "privacy"),
        ["/store/apps/details"] = ("ストア", "store"),
        ["/store/review"] = ("ストア", "store-review"),
    }.ToFrozenDictionary();

    /// <summary>NOTICES.md as HTML. The file has only headings and paragraphs.</summary>
    static readonly string notices = string.Concat(
        Resource("NOTICES.md")
            .ReplaceLineEndings("\n")
            .Split("\n\n")
            .Select(WebUtility.HtmlEncode)
            .Select(block => block is ['#', ' ', .. var heading] ? $"<h2>{heading}</h2>" : $"<p style=\"font-size:18px\">{block}</p>")
    );

    /// <summary>
    /// The gacha branch cuts off the 19 characters of its prefix, so /info/gacha_detail/12 yields
    /// 12. A rest that is no number, or a null from GachaDetail.Write, ends in the 404. The news is
    /// written for each page of the table, even if its template has no {news}, because Replace
    /// needs its argument first.
    /// </summary>
    public async Task Answer(HttpContext http)
    {
        string path = http.Request.Path.Value!.TrimEnd('/');
        if (path == "/main.php")
        {
            var (content, status) = await SupportForm(http.Request);
            await Send(http, "お問い合わせ", content, status);
        }
        else if (pages.TryGetValue(path, out var page))
            await Send(http, page.Title, Text(page.File).Replace("{notices}", notices).Replace("{news}", News.Write(world(), clock.Now)));
        else if (
            path.StartsWith("/info/gacha_detail/", StringComparison.Ordinal)
            && int.TryParse(path[19..], out int gachaId)
            && GachaDetail.Write(world(), gachaId) is { } detail
        )
            await Send(http, "提供割合と詳細", detail);
        else
            await Send(
                http,
                "ページが見つかりません",
                "<p>お探しのページは、幕の向こうへ行ってしまったようです。</p>",
                StatusCodes.Status404NotFound
            );
    }

    async Task<(string Content, int Status)> SupportForm(HttpRequest request)
    {
        // A request without a posted form gets the error page with status 200; only a form that
        // cannot be read gets 400.
        if (!HttpMethods.IsPost(request.Method) || !request.HasFormContentType)
            return (Text("support-error"), StatusCodes.Status200OK);
        IFormCollection form;
        try
        {
            form = await request.ReadFormAsync();
        }
        catch (Exception error) when (error is InvalidDataException or IOException or NotSupportedException)
        {
            return (Text("support-error"), StatusCodes.Status400BadRequest);
        }
        string player = form["player_id"].ToString();
        // Lower-case hex of the MD5 over the salt and the id exactly as posted, before it is
        // parsed.
        string proof = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(supportSalt + player)));
        byte[] given = Encoding.UTF8.GetBytes(form["k"].ToString());
        // FixedTimeEquals returns false when the lengths differ, so a missing k ends here without
        // an exception.
        if (!long.TryParse(player, out long id) || !CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(proof), given))
            return (Text("support-error"), StatusCodes.Status200OK);
        // An empty or missing message selects the form, other text the thanks.
        string page = Text(form["message"].ToString() == "" ? "support" : "support-thanks")
            .Replace("{player}", $"{id}")
            .Replace("{shownId}", $"{id:#,0}")
            .Replace("{proof}", proof);
        return (page, StatusCodes.Status200OK);
    }

    static Task Send(HttpContext http, string title, string content, int status = StatusCodes.Status200OK)
    {
        // Status and type must be set before the write, which starts the response.
        http.Response.StatusCode = status;
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.WriteAsync(Text("layout").Replace("{title}", title).Replace("{content}", content));
    }

    static string Text(string name) => Resource($"Pages.{name}.html");

    static string Resource(string name)
    {
        // The name must match the embedded resource exactly: for an unknown one the stream is null
        // and StreamReader throws.
        using var stream = typeof(InformationPages).Assembly.GetManifestResourceStream(name)!;
        return new StreamReader(stream).ReadToEnd();
    }
}
