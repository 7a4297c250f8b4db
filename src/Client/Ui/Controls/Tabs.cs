namespace Orvane.UI;

/// <summary>Builds rows of tabs of which one is on. A row sits on the upper edge of the panel whose pages it shows.</summary>
public static class Tabs
{
    const float HEIGHT = 62;

    /// <summary>The first tab is on. Each shows its content while it is on.</summary>
    public static RowLayout Row(params ReadOnlySpan<Tab> tabs)
    {
        var row = Stack.Row(4).Named("Tabs");
        var group = row.GameObject.Add<ToggleGroup>();
        foreach (var tab in tabs)
        {
            tab.Need<Toggle>().Group = group;
            row.With(tab.Growing());
        }
        tabs[0].Need<Toggle>().SetSilently(true);
        return row;
    }

    /// <summary>The row with its tabs' pages right below; only the first page is shown. A Growing book needs Growing pages.</summary>
    public static ColumnLayout Book(params ReadOnlySpan<Tab> tabs)
    {
        var book = Stack.Column(0, Row(tabs));
        foreach (var tab in tabs)
        {
            tab.content?.SetActive(tab == tabs[0]);
            book.With(tab.content);
        }
        return book;
    }

    public static Tab Tab(string text, UiPart content = default)
    {
        var face = Skin.Tab.Make().Sized(140, HEIGHT).Named("Tab");
        var toggle = face.GameObject.Add<Toggle>();
        var mark = Skin.TabOn.Make().Filling(0, 0, 0, -4);
        mark.IsTarget = false;
        toggle.Mark = mark.GameObject;
        var tab = face.GameObject.Add<Tab>();
        tab.content = content.Object;
        tab.TabLabel = Label.Of(Theme.OnDark with { OutlineWidth = 2 }, text, TextAlignment.MiddleCenter).Filling(8, 0, 8);
        return tab.With(mark, tab.TabLabel);
    }
}
