using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace Engine;

/// <summary>Turns a page's elements into objects of the engine that stand below each other and can be scrolled.</summary>
sealed class WebPage
{
    const float MARGIN = 16,
        GAP = 20,
        BAR = 8,
        INDENT = 1.3f;

    /// <summary>What stands in a line of text; all else begins a line of its own.</summary>
    static readonly HashSet<string> inline = ["a", "b", "strong", "em", "i", "u", "span", "br", "small", "label"];

    static readonly HashSet<string> unseen = ["script", "style", "template", "title", "head", "noscript"];

    readonly Uri address;
    readonly Action<Uri> follow;
    readonly Action<string, IEnumerable<(string, string)>> post;
    readonly WebControls? controls;

    public GameObject Root { get; } = GameObject.Ui("Page");

    public WebPage(
        IHtmlDocument document,
        Uri address,
        Action<Uri> follow,
        Action<string, IEnumerable<(string, string)>> post,
        bool isTransparent,
        WebControls? controls
    )
    {
        (this.address, this.follow, this.post, this.controls) = (address, follow, post, controls);
        Root.Rect.Stretch();
        var ground = Root.Add<Image>();
        ground.Color = WebStyle.Background(document.Body) ?? (isTransparent ? Color.Clear : Color.White);
        Root.Add<RectMask>();

        float margin = WebStyle.Margin(document.Body, MARGIN);
        var style = document.Body == null ? WebStyle.Plain : WebStyle.Plain.Inside(document.Body);
        var column = Column("Content", new Border(margin, margin * 2, margin, margin));
        (column.Rect.AnchorMin, column.Rect.AnchorMax, column.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        column.Rect.SizeDelta = new(0, 0);
        if (document.Body != null)
            Fill(column.GameObject, document.Body, style, new WebForm());
        column.GameObject.SetParent(Root, false);

        var scroll = Root.Add<ScrollRect>();
        scroll.Content = column.Rect;
        scroll.VerticalBar = Bar(style.Color);
    }

    ScrollBar Bar(Color color)
    {
        var bar = GameObject.Ui("Bar").Add<ScrollBar>();
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (new(1, 0), new(1, 1), new(1, 0.5f));
        bar.Rect.SizeDelta = new(BAR, 0);
        var knob = GameObject.Ui("Knob").Add<Image>();
        knob.Color = color.WithAlpha(0.4f);
        if (controls is { } look)
        {
            bar.GameObject.Add<Image>().Sprite = look.Track;
            (knob.Sprite, knob.Color) = (look.Knob, Color.White);
        }
        else
            bar.GameObject.Add<TouchArea>();
        knob.GameObject.SetParent(bar.GameObject, false);
        bar.Knob = knob.Rect;
        bar.GameObject.SetParent(Root, false);
        return bar;
    }

    /// <summary>An element's content: lines of text are gathered, blocks stand between them.</summary>
    void Fill(GameObject parent, INode element, WebStyle style, WebForm form)
    {
        var text = new WebText(style);
        foreach (var node in element.ChildNodes)
        {
            if (node is IText || node is IElement { LocalName: var name } && inline.Contains(name))
            {
                text.Add(node);
                continue;
            }
            if (node is not IElement block || unseen.Contains(block.LocalName))
                continue;
            End();
            Make(block, style.Inside(block), form)?.SetParent(parent, false);
        }
        End();

        void End()
        {
            if (text.Make(target => follow(new Uri(address, target))) is { } made)
                made.SetParent(parent, false);
            text = new WebText(style);
        }
    }

    GameObject? Make(IElement element, WebStyle style, WebForm form)
    {
        switch (element.LocalName)
        {
            case "h1" or "h2" or "h3" or "h4":
                bool isSized = (element.GetAttribute("style") ?? "").Contains("font-size");
                return Block(
                    element,
                    style with
                    {
                        IsBold = true,
                        Size = isSized ? style.Size : style.Size * (element.LocalName == "h1" ? 1.4f : 1.15f),
                    },
                    form,
                    above: style.Size * 0.5f
                );
            case "li":
                var item = Block(element, style, form, left: style.Size * INDENT);
                var mark = new WebText(style).With("・").Make(_ => { })!;
                mark.Add<LayoutItem>().IsIgnored = true;
                mark.Rect.Hang(0, 1, 0, 0, style.Size * INDENT, style.Size);
                mark.SetParent(item, false);
                return item;
            case "hr":
                var line = GameObject.Ui("Line").Add<Image>();
                (line.Color, line.Rect.SizeDelta) = (style.Color.WithAlpha(0.3f), new(100, 2));
                return line.GameObject;
            case "table":
                return Table(element, style, form);
            case "form":
                var target = new Uri(address, element.GetAttribute("action") ?? "");
                return Block(
                    element,
                    style,
                    new WebForm
                    {
                        Address = target,
                        Post = post,
                        Controls = controls,
                    }
                );
            case "input" or "textarea" or "button":
                return form.Make(element, style);
            default:
                return Block(element, style, form);
        }
    }

    GameObject Block(IElement element, WebStyle style, WebForm form, float left = 0, float above = 0)
    {
        var block = Column(element.LocalName, new Border(left, 0, 0, above));
        Fill(block.GameObject, element, style, form);
        return block.GameObject;
    }

    /// <summary>Columns are as wide as their longest cells ask for.</summary>
    GameObject Table(IElement table, WebStyle style, WebForm form)
    {
        var lines = table.QuerySelectorAll("tr").Select(line => line.Children.ToArray()).Where(cells => cells.Length > 0).ToArray();
        int columns = lines.Length == 0 ? 0 : lines.Max(cells => cells.Length);
        var lengths = Enumerable
            .Range(0, columns)
            .Select(i => (float)Math.Clamp(lines.Max(cells => i < cells.Length ? cells[i].TextContent.Trim().Length : 0), 3, 12))
            .ToArray();
        var made = Column("table", default);
        foreach (var cells in lines)
        {
            var row = GameObject.Ui("tr").Add<WebTableRow>();
            row.Weights = lengths;
            row.GameObject.Add<SizeFitter>().Height = true;
            foreach (var cell in cells)
                Block(cell, style.Inside(cell), form).SetParent(row.GameObject, false);
            row.GameObject.SetParent(made.GameObject, false);
        }
        return made.GameObject;
    }

    static ColumnLayout Column(string name, Border padding)
    {
        var column = GameObject.Ui(name).Add<ColumnLayout>();
        (column.Padding, column.Spacing, column.FillsAcross) = (padding, GAP, true);
        column.GameObject.Add<SizeFitter>().Height = true;
        return column;
    }
}

/// <summary>Cells side by side; the highest decides.</summary>
sealed class WebTableRow : LayoutGroup
{
    const float GAP = 12;

    public float[] Weights = [];

    internal override System.Numerics.Vector2 Measure()
    {
        float room = Inner.X - GAP * (Weights.Length - 1),
            all = Weights.Sum(),
            height = 0;
        int column = 0;
        foreach (var child in Transform.Children)
            if (TakesPart(child, out var cell))
            {
                cell.PutSize(0, room * Weights[Math.Min(column++, Weights.Length - 1)] / all);
                LayoutQueue.Settle(cell);
                height = MathF.Max(height, cell.SettledSize.Y);
            }
        return new(Inner.X, height);
    }

    internal override void Place()
    {
        float left = 0;
        foreach (var child in Transform.Children)
            if (TakesPart(child, out var cell))
            {
                PlaceChild(cell, left, 0);
                left += cell.SettledSize.X + GAP;
            }
    }
}
