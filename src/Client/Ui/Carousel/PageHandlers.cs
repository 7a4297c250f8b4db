namespace Orvane.UI;

/// <summary>One of a carousel's three places: the object there, and the number of the page that it shows.</summary>
public sealed class ScrollablePage
{
    public GameObject Content = null!;
    public int Index;
}

// What a screen hears of its carousel: it implements any of these beside it.

public interface IBeginPageDragHandler
{
    void OnBeginPageDrag();
}

public interface IEndPageDragHandler
{
    void OnEndPageDrag();
}

public interface IBeginPageScrollHandler
{
    void OnBeginPageScroll(ScrollablePage page);
}

public interface IEndPageScrollHandler
{
    void OnEndPageScroll();
}

/// <summary>The page is to show what belongs to its number. It may show something already: release that first.</summary>
public interface IInitializePageHandler
{
    void OnInitializePage(ScrollablePage page);
}

public interface IFinalizePageHandler
{
    void OnFinalizePage(ScrollablePage page);
}

public interface IFadePageHandler
{
    void OnPageFade(ScrollablePage page, float value);
    void OnFadeFinished();
}
