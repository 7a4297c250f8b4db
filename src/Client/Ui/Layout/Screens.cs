using System.Numerics;

namespace Orvane.UI;

/// <summary>Builds the templates of views and panes: a canvas that fills the camera's view, and its content.</summary>
public static class Screens
{
    /// <summary>
    /// A pane or view as one column between its header and footer. One part should be Growing: it takes the height that is left.
    /// <code>
    /// Screens.Page&lt;StyleListPane&gt;(p => [p.gridScrollView = ListSheet.Grid(Cells.Labeled).Growing(), Foot.Of(p.okButton = Buttons.Main("決定"))])
    /// </code>
    /// </summary>
    public static GameObject Page<T>(Func<T, UiPart[]> content)
        where T : Component, new() =>
        Free<T>(screen =>
            screen switch
            {
                PaneBase pane => [UI.Page.Build(pane.HeaderMode, pane.FooterMode, content(screen))],
                ViewBase view => [UI.Page.Build(view.HeaderMode, view.FooterMode, content(screen))],
                _ => throw new InvalidOperationException($"{typeof(T).Name} is neither a pane nor a view, so it can't be a page."),
            }
        );

    public static GameObject View<T>(Func<T, UiPart[]> content)
        where T : ViewBase, new() => Free<T>(screen => [Middle(content(screen))]);

    /// <summary>A view that shows one of these panes at a time.</summary>
    public static GameObject ViewWithPanes<T>(params ReadOnlySpan<GameObject> panes)
        where T : ViewBase, new()
    {
        var root = Sheet(typeof(T).Name);
        var installer = root.Add<PaneInstaller>();
        foreach (var pane in panes)
        {
            installer.Panes.Add(pane.Need<PaneBase>());
            // Only the outermost canvas follows the screen's height by itself.
            pane.Rect.Stretch();
        }
        return root.Add<T>().With([.. panes]).GameObject;
    }

    public static GameObject Pane<T>(Func<T, UiPart[]> content)
        where T : PaneBase, new() => Free<T>(screen => [Middle(content(screen))]);

    /// <summary>A view or pane without a layout: its parts anchor themselves.</summary>
    public static GameObject Free<T>(Func<T, UiPart[]> content)
        where T : Component, new()
    {
        var root = Sheet(typeof(T).Name);
        var screen = root.Add<T>();
        return screen.With(content(screen)).GameObject;
    }

    /// <summary>A canvas of its own that fills the camera's view.</summary>
    public static GameObject Sheet(string name, int order = 0)
    {
        var root = GameObject.Ui(name);
        root.Layer = Layer.UI;
        root.Rect.SizeDelta = new Vector2(Canvas.Width, Canvas.Height);
        root.Add<Canvas>().SortingOrder = order;
        root.Add<UICameraSetter>();
        return root;
    }

    static ColumnLayout Middle(UiPart[] content) => Stack.Column(Theme.WideGap, content).Sized(560, 100).At(0.5f, 0.5f);
}
