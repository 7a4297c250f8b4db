namespace Orvane.UI;

/// <summary>One of a carousel's three slots: its object, and the index of the page that it shows.</summary>
public sealed class ScrollablePage
{
    public GameObject Content = null!;
    public int Index;
}

// The carousel's callbacks. A component on the carousel's object implements any of them.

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

/// <summary>Fills the slot for its index. It may still show another page: release that first.</summary>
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
