/*
 * Collects parsed nodes into one tagged string and makes a text object of it, with pressable areas
 * over its links. Add walks a node and its children, writing characters through Write and wrapping
 * whatever differs from the base style in tags. Alongside, it counts the visible characters, and
 * each link remembers its range in that count. Make then hands string and links on; WebLinks asks
 * the laid-out text where those characters stand and rebuilds its areas when the size changes. All
 * text has to be added before Make, which takes the string as it is then.
 */
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using AngleSharp.Dom;

namespace Engine;

/// <summary>Gathers a stretch of running text, with what is bold, coloured or a link in it.</summary>
sealed partial class WebText(WebStyle style)
{
    /// <summary>The distance of lines that a text has by itself, in sizes.</summary>
    const float OWN_HEIGHT = 1.25f;

    static readonly Color linkColor = Color.Hex(0x17707A);

    readonly StringBuilder tagged = new();
    /// <summary>
    /// Ranges in the same count as below, the end being exclusive.
    /// </summary>
    readonly List<WebLink> links = [];
    /// <summary>
    /// Visible characters so far, a line break being one and tags none. Link ranges depend on it,
    /// so whatever writes a visible character must raise it too.
    /// </summary>
    int count;
    /// <summary>
    /// Kept across nodes, so that spaces meeting at the border of two elements become one. It
    /// starts as true to drop spaces at the very beginning.
    /// </summary>
    bool endsWithSpace = true;

    public WebText With(string text)
    {
        Write(text);
        return this;
    }

    public void Add(INode node)
    {
        if (node is IText text)
        {
            Write(text.Data);
            return;
        }
        if (node is not IElement element)
            return;
        // Counted from the base style at each depth, so a nested element that changes nothing
        // opens no colour or size tag and stays under those around it.
        var inner = style.Inside(element);
        var opened = new Stack<string>();
        int first = count;
        switch (element.LocalName)
        {
            case "br":
                tagged.Append("<br>");
                (count, endsWithSpace) = (count + 1, true);
                return;
            case "b" or "strong" or "em":
                Open("b", "");
                break;
            // A link gets the link colour only if its own style has not led to another one.
            case "a" when inner.Color == style.Color:
                inner = inner with { Color = linkColor };
                break;
        }
        if (inner.Color != style.Color)
            Open("color", "=" + inner.Color.ToHex());
        if (inner.Size != style.Size)
            Open("size", FormattableString.Invariant($"={inner.Size}"));
        foreach (var child in element.ChildNodes)
            Add(child);
        // Popping closes the tags in reverse order, as nesting demands: bold, then colour, closes
        // as colour, then bold.
        while (opened.TryPop(out var tag))
            tagged.Append($"</{tag}>");
        // The children are written by now, so count is the end: in "Go on" with a link on "on",
        // the range is 3 to 5.
        if (element is { LocalName: "a" } && element.GetAttribute("href") is { } target)
            links.Add(new WebLink(first, count, target, element.TextContent.Trim()));

        void Open(string tag, string value)
        {
            tagged.Append($"<{tag}{value}>");
            opened.Push(tag);
        }
    }

    /// <summary>The text as an object; none for nothing but spaces.</summary>
    public GameObject? Make(Action<string> follow)
    {
        if (count == 0)
            return null;
        var made = GameObject.Ui("Text").Add<Text>();
        (made.Font, made.Size, made.Color, made.Alignment) = (
            style.IsBold ? Font.Sans : Font.Plain,
            style.Size,
            style.Color,
            style.Alignment
        );
        // The style gives line height in sizes, the text wants a factor of its own distance: 1.5 /
        // 1.25 = 1.2.
        made.LineSpacing = style.LineHeight / OWN_HEIGHT;
        made.Value = tagged.ToString();
        made.IsTarget = false;
        made.GameObject.Add<SizeFitter>().Height = true;
        if (links.Count > 0)
            made.GameObject.Add<WebLinks>().Set(links, follow);
        return made.GameObject;
    }

    void Write(string text)
    {
        // Runes make a character outside the basic plane count as one, not two. Non-breaking
        // spaces are not in the pattern and stay.
        foreach (var rune in Spaces().Replace(text, " ").EnumerateRunes())
        {
            bool isSpace = rune.Value == ' ';
            if (isSpace && endsWithSpace)
                continue;
            endsWithSpace = isSpace;
            tagged.Append(rune.ToString());
            // An empty tag behind it keeps a written "<" from being read as the beginning of one.
            if (rune.Value == '<')
                tagged.Append("<b></b>");
            count++;
        }
    }

    [GeneratedRegex(@"[ \t\r\n]+")]
    private static partial Regex Spaces();
}

/// <summary>The characters that lead somewhere.</summary>
readonly record struct WebLink(int First, int End, string Target, string Words);

/// <summary>Lays something to press over the links of a text, anew whenever its lines break elsewhere.</summary>
sealed class WebLinks : Component
{
    const float LINE = 2;

    readonly List<GameObject> shown = [];
    List<WebLink> links = [];
    Action<string>? follow;
    Vector2 size;

    /// <summary>
    /// Has to come before the first layout, since only a change of size lays the areas again. The
    /// list is kept, not copied.
    /// </summary>
    public void Set(List<WebLink> links, Action<string> follow) => (this.links, this.follow) = (links, follow);

    protected internal override void OnLateUpdate()
    {
        if (Rect.Size == size)
            return;
        size = Rect.Size;
        foreach (var old in shown)
            old.Destroy();
        shown.Clear();
        var text = Need<Text>();
        // Cuts a link wherever the height changes. For 3 to 9 with a break before 6, it lays 3 to
        // 6, goes on from 6, and lays 6 to 9 at the end.
        foreach (var link in links)
            for (int first = link.First, at = first + 1; first < link.End; at++)
                if (at == link.End || text.Block.PlaceOf(at).Y != text.Block.PlaceOf(first).Y)
                {
                    Lay(text, link, first, at);
                    first = at;
                }
    }

    /// <summary>Over one line's part of a link.</summary>
    void Lay(Text text, WebLink link, int first, int end)
    {
        Vector2 start = text.Block.PlaceOf(first),
            last = text.Block.PlaceOf(end - 1),
            next = text.Block.PlaceOf(end);
        // When the character after the part stands on another line, its X says nothing about this
        // one, so the last character is taken to be one size wide.
        float width = (next.Y == last.Y ? next.X : last.X + text.Size) - start.X;
        var area = GameObject.Ui(link.Words).Add<TouchArea>();
        area.Rect.Hang(0, 0, start.X, start.Y - text.Size * 0.3f, width, text.Size * 1.4f);
        area.GameObject.Add<Button>().Clicked += () => follow?.Invoke(link.Target);
        var line = GameObject.Ui("Line").Add<Image>();
        (line.Color, line.IsTarget) = (text.Color.WithAlpha(0.5f), false);
        line.Rect.Hang(0, 0, 0, text.Size * 0.14f, width, LINE);
        line.GameObject.SetParent(area.GameObject, false);
        area.GameObject.SetParent(GameObject, false);
        shown.Add(area.GameObject);
    }
}
